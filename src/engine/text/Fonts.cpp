/*
 * Gives a typeface for a font name and keeps what it has opened. One table owns the typefaces by
 * region and path, the other remembers the answer for a name until the language is set again. A
 * name that cannot be opened takes the system font, and failing that an empty typeface, so callers
 * get a reference in any case.
 */
#include "engine/text/Fonts.h"

#include <cstdlib>
#include <filesystem>
#include <vector>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/text/Typeface.h"

namespace engine {

namespace {

constexpr std::string_view systemFontFile = "NotoSansCJK-Regular.ttc";

// Every distribution has a folder of its own for it.
std::string findSystemFont() {
    namespace fs = std::filesystem;
    std::vector<std::string> folders{"/usr/share/fonts", "/usr/local/share/fonts"};
    if (const char* home = std::getenv("HOME")) folders.push_back(std::string(home) + "/.local/share/fonts");
    for (const std::string& folder : folders) {
        std::error_code error;
        fs::recursive_directory_iterator entry(folder, fs::directory_options::skip_permission_denied, error);
        // An error, such as a missing folder, ends the search here but not in the next folder.
        for (; !error && entry != fs::recursive_directory_iterator(); entry.increment(error)) {
            if (entry->path().filename() == systemFontFile) return entry->path();
        }
    }
    return "";
}

}  // namespace

Fonts::Fonts() = default;
Fonts::~Fonts() = default;

void Fonts::setLanguage(std::string_view code) {
    region_ = code == "zh" ? "TC" : code == "sh" ? "SC" : "JP";
    // These answers belong to the old region. The typefaces stay in opened_, so references handed
    // out before remain good.
    named_.clear();
}

Typeface& Fonts::face(std::string_view name) {
    if (const auto known = named_.find(name); known != named_.end()) return *known->second;
    Typeface* found = name == systemFont ? &openSystemFont() : open(Files::get().fullPath(name));
    if (!found) {
        logMissing("font", name);
        // This goes one level deep, as openSystemFont() has an answer in any case. Stored under
        // the missing name, it also keeps the log to one line until the next setLanguage().
        found = &face(systemFont);
    }
    named_.emplace(name, found);
    return *found;
}

Typeface& Fonts::faceFor(char32_t letter, Typeface& wanted) {
    if (wanted.has(letter)) return wanted;
    Typeface& fallback = face(systemFont);
    return fallback.has(letter) ? fallback : wanted;
}

Typeface* Fonts::open(const std::string& path) {
    std::unique_ptr<Typeface>& face = opened_[region_ + path];
    if (!face) face = Typeface::open(path, region_);
    return face.get();
}

Typeface& Fonts::openSystemFont() {
    if (Typeface* found = open(findSystemFont())) return *found;
    logMissing("font", systemFontFile);
    std::unique_ptr<Typeface>& boxes = opened_[""];
    if (!boxes) boxes = std::make_unique<Typeface>();
    return *boxes;
}

}  // namespace engine
