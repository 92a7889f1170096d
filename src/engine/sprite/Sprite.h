#pragma once

#include <string_view>

#include "engine/node/Node.h"
#include "engine/sprite/Frame.h"

namespace engine {

// Shows one picture. A missing one never fails: a new sprite is empty, an old one keeps what it has.
class Sprite : public Node {
public:
    static Ref<Sprite> frame(std::string_view name);
    static Ref<Sprite> file(std::string_view path);
    static Ref<Sprite> file(std::string_view path, const Rect& part);  // from the picture's lower left corner

    explicit Sprite(FrameRef picture = nullptr);

    const FrameRef& picture() const { return picture_; }
    void setPicture(FrameRef picture);
    void setFrame(std::string_view name);
    void setFile(std::string_view path);

    bool meshCovers(Vec2 world) const;  // a triangle of its picture does; hidden or not

    Size size() const override;
    Description describe() const override;

protected:
    void draw(DrawList& list, const Transform& world) const override;

private:
    FrameRef picture_;
};

}  // namespace engine
