#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/core/NameTable.h"
#include "engine/core/Service.h"

namespace engine {

class Typeface;

inline constexpr std::string_view systemFont = "";

// Font files and their glyphs, by name.
class Fonts : public Service<Fonts> {
public:
    Fonts();
    ~Fonts();

    // "ja", "en", "zh" or "sh": picks the face of a collection, for the same code point looks different in each.
    // Text that is laid out already keeps its face.
    void setLanguage(std::string_view code);

    // A name that is no font file gives the system font. The answer lives as long as this object.
    Typeface& face(std::string_view name);
    // The face that shows a letter: the named one, else the system font if that has it.
    Typeface& faceFor(char32_t letter, Typeface& wanted);

private:
    Typeface* open(const std::string& path);
    Typeface& openSystemFont();

    std::string region_ = "JP";
    NameTable<std::unique_ptr<Typeface>> opened_;  // by region and path
    NameTable<Typeface*> named_;                   // for the present language
};

}  // namespace engine
