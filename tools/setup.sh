# Shared by ./play and ./check: installs what is missing and builds. Run from the project's root.

unset OMP_NUM_THREADS OMP_THREAD_LIMIT # by which nproc would count
lock=

# Two starts at once would spoil each other's build: the second waits for the first. It needs no file of its own, and a
# system that can't lock a folder goes on without.
lock_folder() {
    local status=0
    exec {lock}<. || return 0
    flock -n "$lock" 2>/dev/null || status=$?
    [ $status = 1 ] || return 0
    echo "== Waiting for another ./play or ./check, which is building in this folder"
    flock "$lock" || true
}

# What the build leaves running has inherited the lock: it would be kept if it were only closed here.
unlock_folder() {
    [ -n "$lock" ] || return 0
    flock -u "$lock" 2>/dev/null || true
    exec {lock}<&-
    lock=
}

end_with() {
    unlock_folder
    printf '%s\n' "" "$@" >&2
    exit 1
}

[[ $PWD != *[][\"\\\;\#\|\<\>*?{[:cntrl:]]* ]] ||
    end_with "CMake can't build in $PWD" \
        "Rename the folder without [ ] { \" \\ ; # | < > * ? tabs and line breaks, and start $0 again."

# Root would leave files in the player's own folder that he can't replace.
[ -O . ] || [ "${SUDO_USER:-}" != "$(stat -c %U .)" ] ||
    end_with "Please start $0 without sudo: it asks for your password when it has to install something."

# as_root COMMAND: with sudo, or else the last line is what root has to run.
as_root() {
    local sudo=()
    if [ "$(id -u)" != 0 ]; then
        sudo=(sudo)
        [ -t 0 ] || sudo+=(--non-interactive)
        command -v sudo >/dev/null && "${sudo[@]}" true || end_with \
            "This needs root, and sudo does not lead there. Use 'su -', or ask who looks after this computer, to run" \
            "the line below as root. Then start $0 again as yourself: it goes on from there." "$1"
    fi
    "${sudo[@]}" env DEBIAN_FRONTEND=noninteractive bash -c "$1" ||
        end_with "This did not work, for the reason above. Once that is mended, start $0 again."
}

# install_packages [PACKAGE ...]: those of tools/packages.txt and these
install_packages() {
    local wanted missing
    wanted=$({ sed 's/#.*//' tools/packages.txt; echo "$@"; } | grep -o '[^[:space:]]\+' | sort -u)
    if ! command -v apt-get >/dev/null; then
        command -v cmake >/dev/null && command -v ninja >/dev/null && prepare_build && (configure build) && return
        end_with "Please install your system's counterparts of these Debian packages:" "$(echo $wanted)"
    fi
    missing=$(comm -23 <(echo "$wanted") <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' $wanted 2>/dev/null |
        awk '$1 == "installed" { print $2 }' | sort -u))
    [ -n "$missing" ] || return 0

    echo "== Installing" $missing
    # A package source that is out of order need not matter: only the installation decides. Without an input, apt does not
    # insist on the DVD that Debian was installed from.
    as_root "apt-get update -qq; apt-get install -y --no-install-recommends $(echo $missing) </dev/null"
}

# Does build/ still fit? Not after the folder was moved or copied, the system upgraded, or CXX set to another compiler.
build_fits() {
    local cache=build/CMakeCache.txt home=CMAKE_HOME_DIRECTORY:INTERNAL compiler version
    compiler=${CXX:-$(sed -n 's/^CMAKE_CXX_COMPILER\(_ARG1\)\?:[A-Z]*=//p' $cache)}
    # CMake quotes a name that ends with a blank, and after its upgrade the notes of the older one stay beside its own.
    grep -qxF -e "$home=$PWD" -e "$home='$PWD'" $cache &&
        version=$(grep -ohP '^set\(CMAKE_CXX_COMPILER_VERSION "\K[^"]+' build/CMakeFiles/*/CMakeCXXCompiler.cmake |
            sort -u) &&
        [[ $($compiler --version) = *"$version"* ]] &&
        ls $(sed -n 's/^pkgcfg_lib_.*:FILEPATH=//p' $cache) >/dev/null
} 2>/dev/null

prepare_build() {
    local build=$PWD/build unwritable=(find build ! -type l ! -writable)
    if [ -n "$("${unwritable[@]}" ! -user $EUID -print -quit 2>/dev/null)" ]; then
        echo "== Taking back build/, parts of which belong to another user"
        as_root "chown -R $(id -u):$(id -g) ${build@Q}"
    fi
    mkdir -p build && "${unwritable[@]}" -exec chmod -f u+w {} + ||
        end_with "You may not write in this folder. Make a copy of your own, and start $0 there."
    build_fits && return
    # The pictures and sounds stay: build/art remakes what has changed.
    find build -mindepth 1 -maxdepth 1 ! -name assets -exec rm -rf {} +
}

# configure FOLDER [CMAKE OPTION ...]
configure() {
    cmake -S . -G Ninja --log-level=WARNING -B "$@" >/dev/null ||
        end_with "CMake could not prepare the build, for the reason above. Once that is mended, start $0 again."
}

# build FOLDER [TARGET ...]
build() {
    # As many compilers as ninja starts by itself, but no more than memory has room for.
    ninja -j "$(tools/jobs 250 $(($(nproc) + 2)))" -C "$@" ||
        end_with "The build stopped, for the reason above. If you see none, remove the folder build/ and start $0 again."
}

make_assets() {
    local status=0
    echo "== Making pictures, sounds and texts"
    build/art || status=$?
    [ $status != 137 ] || end_with "The making of pictures and sounds was killed: most likely, memory ran short." \
        "Close other programs, or allow more memory here, and start $0 again: it goes on from there."
    [ $status = 0 ] ||
        end_with "Not all could be made, for the reason above. Once that is mended, start $0 again: it goes on from there."
}
