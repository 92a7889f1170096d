#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Service.h"

namespace engine {

// Font files and their glyphs, by name.
class Fonts : public Service<Fonts> {
public:
    Fonts();
    ~Fonts();

    // "ja", "en", "zh" or "sh": picks the face of a collection, for the same code point looks different in each.
    void setLanguage(std::string_view code);
};

}  // namespace engine
