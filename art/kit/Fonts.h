#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <string_view>

#include "engine/picture/Pixels.h"
#include "kit/Point.h"

namespace art {

enum class Language { Japanese, English, Simplified, Traditional };

// One text in the four languages.
struct Words {
    std::string_view ja, en, sh, zh;

    constexpr std::string_view in(Language language) const {
        const std::string_view all[] = {ja, en, sh, zh};
        return all[int(language)];
    }
};

// The installed typefaces, opened at first use and shared by all threads. A missing glyph throws.
class Fonts {
public:
    // At a size of 1, from the origin on the baseline, y downwards.
    struct Glyph {
        std::vector<Points> contours;
        double advance = 0;
    };

    Fonts();
    ~Fonts();

    const Glyph& glyph(char32_t letter, Language language);
    // Cut to what is drawn, about 125 pixels across. Sequences of several code points are not joined.
    const engine::Pixels& emoji(char32_t symbol);

private:
    struct Faces;
    Faces& faces();

    std::mutex mutex_;
    std::unique_ptr<Faces> faces_;
    std::map<std::pair<char32_t, Language>, Glyph> glyphs_;
    std::map<char32_t, engine::Pixels> emoji_;
};

}  // namespace art
