#pragma once

#include <functional>
#include <span>
#include <vector>

#include "engine/core/Color.h"
#include "engine/core/Geometry.h"
#include "engine/draw/Shade.h"
#include "engine/scene/View.h"
#include "engine/sprite/Frame.h"

namespace engine {

// What one frame shows, back to front. The tree writes it, a display paints it, a test can read it.
// It points at frames without holding them, and is painted before any of them can go.
class DrawList {
public:
    // A stencil opens the next depth for what it clips, and closes it again afterwards.
    enum class Role : uint8_t { shown, opensStencil, closesStencil };

    struct Item {
        const Frame* frame;  // null for a solid rectangle
        Rect rect;
        Transform world;
        Tint tint;
        Rect clip;  // design points
        Shade shade = Shade::none;
        Role role = Role::shown;
        uint8_t depth = 0;  // it counts only where so many stencils are open
        float alphaThreshold = 0;
    };

    DrawList() { reset({}); }

    void reset(const View& view);
    const View& view() const { return view_; }
    const std::vector<Item>& items() const { return items_; }
    // The first items, which seldom change but for sliding with their origin.
    std::span<const Item> groundItems() const { return std::span(items_).first(groundItems_); }
    Vec2 groundOrigin() const { return groundOrigin_; }
    // The ground and what stands on it.
    std::span<const Item> mapItems() const { return std::span(items_).first(mapItems_); }
    bool usesStencil() const;

    // `world` leads from the frame's untrimmed box to design points. What lies off the screen is left out.
    void picture(const Frame& frame, const Transform& world, Tint tint);
    // Only that part of the box, in its place.
    void picture(const Frame& frame, const Rect& part, const Transform& world, Tint tint);
    void solid(const Rect& rect, const Transform& world, Tint tint);

    // What `paintGround` writes is ground, with all before it, up to the first item that is clipped. It is listed up
    // to `groundMargin` pixels beyond the screen.
    static constexpr int groundMargin = 64;
    void ground(Vec2 origin, const std::function<void()>& paintGround);
    void endMap();  // what follows lies over the map

    // Until the matching popClip, only what lies inside shows. Clips nest.
    void pushClip(const Rect& worldRect);
    // The same for the inside of what `paintStencil` writes: pixels with an alpha above the threshold, whatever their
    // tint. One upright solid rectangle is as cheap as pushClip.
    void pushStencil(float alphaThreshold, const std::function<void()>& paintStencil);
    void popClip();

private:
    struct Region {
        Rect rect;
        uint8_t depth = 0;
        size_t firstOpener = 0, openers = 0;  // the items of its own stencil
    };

    void add(const Frame* frame, const Rect& rect, const Transform& world, Tint tint);
    bool foldOverlay(const Item& overlay);

    View view_;
    std::vector<Item> items_;
    std::vector<Region> regions_;
    size_t groundItems_ = 0, mapItems_ = 0;
    Vec2 groundOrigin_;
    bool inStencil_ = false;
};

}  // namespace engine
