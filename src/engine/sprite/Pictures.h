#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/NameTable.h"
#include "engine/core/Service.h"
#include "engine/sprite/Frame.h"

namespace engine {

// All frames and image files by name. Only sizes are read here; pixels are read when they are first drawn.
class Pictures : public Service<Pictures> {
public:
    void loadSheet(std::string_view path);  // twice does no harm; a missing one counts as not loaded
    bool isLoaded(std::string_view path) const;
    void dropSheet(std::string_view path);
    void dropFrame(std::string_view name);
    void dropFile(std::string_view path);
    std::vector<std::string> sheets() const;  // sorted

    FrameRef find(std::string_view name) const;   // null for an unknown name, silently
    FrameRef frame(std::string_view name) const;  // the same, but logs the name once
    FrameRef file(std::string_view path);         // PNG or JPEG; null and logged once when missing

private:
    NameTable<std::vector<FrameRef>> sheets_;
    NameTable<FrameRef> frames_, files_;
};

}  // namespace engine
