# Shared by ./play and ./check: installs what is missing and builds. Run from the project's root.

install_packages() {
    local wanted missing
    wanted=$(sed 's/#.*//' tools/packages.txt | grep -o '[^[:space:]]\+' | sort -u)
    if ! command -v apt-get >/dev/null; then
        command -v cmake >/dev/null && command -v ninja >/dev/null && cmake -S . -B build -G Ninja >/dev/null && return
        echo "Please install your system's counterparts of these Debian packages:" $wanted >&2
        exit 1
    fi
    missing=$(comm -23 <(echo "$wanted") <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' $wanted 2>/dev/null |
        awk '$1 == "installed" { print $2 }' | sort -u))
    [ -n "$missing" ] || return 0

    echo "== Installing" $missing
    local as_root=()
    if [ "$(id -u)" != 0 ]; then
        as_root=(sudo)
        [ -t 0 ] || as_root+=(--non-interactive)
    fi
    "${as_root[@]}" apt-get update -qq
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends $missing
}

# configure FOLDER [CMAKE OPTION ...]
configure() {
    local folder=$1
    shift
    cmake -S . -B "$folder" -G Ninja --log-level=WARNING "$@" >/dev/null
}

make_assets() {
    echo "== Making pictures, sounds and texts"
    build/art
}
