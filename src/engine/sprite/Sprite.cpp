/*
 * Shows a picture that comes from Pictures by name or path, or straight from the caller. The
 * setters all end in setPicture, which ignores null; picture_ can thus be null only until a first
 * picture arrives, and the methods that use it check for that.
 */
#include "engine/sprite/Sprite.h"

#include "engine/draw/DrawList.h"
#include "engine/sprite/Pictures.h"

namespace engine {

Ref<Sprite> Sprite::frame(std::string_view name) { return make<Sprite>(Pictures::get().frame(name)); }

Ref<Sprite> Sprite::file(std::string_view path) { return make<Sprite>(Pictures::get().file(path)); }

Ref<Sprite> Sprite::file(std::string_view path, const Rect& part) {
    const FrameRef whole = Pictures::get().file(path);
    // The part is a new frame on each call; Pictures keeps only the whole one.
    return make<Sprite>(whole ? whole->part(part) : nullptr);
}

Sprite::Sprite(FrameRef picture) : picture_(std::move(picture)) { anchor = {0.5, 0.5}; }

void Sprite::setPicture(FrameRef picture) {
    if (picture) picture_ = std::move(picture);
}

void Sprite::setFrame(std::string_view name) { setPicture(Pictures::get().frame(name)); }

void Sprite::setFile(std::string_view path) { setPicture(Pictures::get().file(path)); }

bool Sprite::meshCovers(Vec2 world) const {
    // The mesh is in the node's own space, so the point is brought there first.
    return picture_ && covers(world) && picture_->mesh.contains(toLocal(world));
}

Size Sprite::size() const { return picture_ ? picture_->size : Size(); }

Node::Description Sprite::describe() const { return {picture_ ? picture_->name : ""}; }

void Sprite::draw(DrawList& list, const Transform& world) const {
    if (picture_) list.picture(*picture_, world, tint());
}

}  // namespace engine
