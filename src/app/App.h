#pragma once

#include "ads/AdsManager.h"
#include "app/SaveNotices.h"
#include "engine/Engine.h"
#include "kit/Tutorial.h"
#include "services/Services.h"
#include "town/Town.h"

// One run of the game. It owns the layer and all managers, so a new App finds nothing of the one before.
// The backends of the layer, the Device and the GameServices must be there before it, and outlive it.
class App {
public:
    static constexpr engine::Size designSize{1136, 640};

    explicit App(const engine::Engine::Setup& setup);
    ~App();  // like a crash, unless it is in the background: there everything is saved

    void launch();
    void enterBackground();
    void enterBackground(int64_t leaveTime);  // the player has been away since then
    void enterForeground();
    bool refusedToStart() const { return saveNotices_.refused(); }  // and has told the player why

    int sessionCount = 0;  // returns to the foreground that found no session under way

private:
    struct Layer : engine::Engine {
        explicit Layer(const Setup& setup);
    };

    void recordLeaving(int64_t leaveTime);
    void recordSuddenEnd();

    Layer layer_;
    Services services_;
    AdsManager ads_;
    Town town_;
    Tutorial tutorial_;
    SaveNotices saveNotices_;
    int64_t returnTime_ = 0;  // of the start, or of the last return from the background
};
