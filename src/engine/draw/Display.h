#pragma once

#include <functional>
#include <memory>

#include "engine/core/Geometry.h"
#include "engine/core/Service.h"
#include "engine/picture/Pixels.h"
#include "engine/scene/View.h"

namespace engine {

class DrawList;

// Where draw lists become pictures: a window, or nowhere until somebody asks.
class Display : public Service<Display> {
public:
    virtual ~Display() = default;

    virtual bool live() const = 0;  // wants this frame
    // The same points on as many pixels as it has for them now.
    virtual View frameFor(const View& view) const { return view; }
    virtual void show(const DrawList& list) = 0;
    virtual Pixels read(const DrawList& list) = 0;  // paints it whole, nothing standing in; empty when it cannot

    // Typed text is wanted for a field, which tells where it stands (in design points), or no longer.
    virtual void startTyping(std::function<Rect()> field) {}
    virtual void stopTyping() {}
};

// Makes its painter when the first picture is asked for.
std::unique_ptr<Display> makeOffscreenDisplay();

}  // namespace engine
