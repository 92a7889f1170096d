#pragma once

#include <optional>

#include "engine/widget/Motion.h"
#include "engine/widget/Viewport.h"

namespace engine {

// Content that one finger drags and two fingers, or the wheel, zoom; it never glides. A button inside loses its
// touch to a drag or a pinch; a listener on the content itself hears on. Its anchor is its lower left corner.
class MapView : public Viewport {
public:
    enum class Direction { horizontal, vertical, both };

    explicit MapView(Size size, Ref<Box> content = nullptr);

    Direction direction = Direction::both;
    float minZoom = 1, maxZoom = 1;
    std::function<void()> onMove;       // offset or zoom has changed, by whatever means
    std::function<void()> onWheelZoom;  // the player has zoomed without a touch; the zoom is still under way

    void setContentSize(Size size) { content_->extent = size; }

    void setOffset(Vec2 offset);                // as given; a slide goes on
    void slideTo(Vec2 offset, double seconds);  // in place of the running one
    virtual Vec2 minOffset() const;             // the largest is (0, 0)
    Vec2 heldInside(Vec2 offset) const;

    float zoom() const { return content_->scale.x; }
    void setZoom(float zoom, double seconds = 0);  // held in range; about the middle of the view
    bool dragging() const { return dragging_; }
    bool pinching() const { return fingers_.size() > 1; }

protected:
    // What the gestures do, for a view with rules of its own.
    virtual bool mayDrag() const { return true; }
    virtual bool mayZoom() const { return true; }
    virtual void dragged(Vec2 way) { setOffset(heldInside(offset() + way)); }
    virtual void zoomed(bool byPinch) {}
    virtual void fingerLifted(bool last) {}

    void drawWithChildren(DrawList& list, const Transform& world) const override;
    void tick(float dt) override;
    Take touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override { touchEnded(touch); }
    bool watchesTouches() const override { return true; }
    bool wheelTurned(Vec2 world, float notches) override;

    Vec2 lastWay_;  // of the latest drag step

private:
    void drag();
    void pinch();
    void claimFingers();
    Vec2 resisted(Vec2 way) const;
    float fingerDistance() const;  // on the content
    float allowed(float zoom) const { return std::min(std::max(zoom, minZoom), maxZoom); }
    void zoomAbout(Vec2 pivot, float zoom);

    std::vector<Ref<const Touch>> fingers_;
    bool dragging_ = false;  // one finger is down
    bool underWay_ = false;  // and has come far enough
    Vec2 grip_;              // the finger's last place in the view, or the middle between two
    float pinchLength_ = 0;

    std::optional<Slide<Vec2>> slide_;
    std::optional<Slide<float>> zoomSlide_;
    Vec2 zoomPivot_;
};

}  // namespace engine
