#pragma once

namespace engine {

// A GL context that needs no window and no display server. It is current from its construction on.
class OffscreenContext {
public:
    OffscreenContext();
    ~OffscreenContext();
    OffscreenContext(const OffscreenContext&) = delete;
    OffscreenContext& operator=(const OffscreenContext&) = delete;

    bool works() const { return context_; }

private:
    void *display_ = nullptr, *context_ = nullptr;
};

}  // namespace engine
