#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Service.h"
#include "engine/node/Node.h"
#include "kit/Controls.h"

struct TutorialPage {
    std::string_view guide, cat;  // the speaker's picture, if any; the cat's words in place of a text
    int text = -1;                // an entry of the script's texts
    bool dim = false;
    std::function<void(engine::Node& overlay)> extra;  // fingers, copies, panels, deeds
    std::vector<Cue> until;                            // empty: any tap, after one second
};

struct TutorialScript {
    int id = 0;
    std::string_view textKey;
    std::vector<TutorialPage> pages;
    std::function<int(int page)> correct;  // answers the page to show in its place; they count from 1
    std::function<void()> ended;           // once it is saved as done
};

// Runs the one tutorial that may be under way, for the map and the HUD alike. Nothing of it is saved but its end.
class Tutorial : public engine::Service<Tutorial> {
public:
    static constexpr int overlayZ = 20, catcherZ = 20;  // in the HUD, above all dialogs; in the overlay

    int page = 0;  // 0 while none shows

    void step(TutorialScript script, engine::Node& hud);  // its first page, or its next one if it runs
    void report(Cue cue);                                 // turns the page if that waits for it
    bool isRipe() const { return ripe_; }                 // the page has stood for a second

    // The first line of every handler that a tutorial may lock.
    template <class Which = int>
    bool mayAct(Control control, Which which = {}) const {
        return passes(control, int(which));
    }
    int pageOf(int id) const;  // 0 unless it runs; for a menu that shows a finger of its own

    // Each page has a new one, with the screen's coordinates. Only while a page shows.
    engine::Node& overlay() const { return *overlay_; }
    void moveOverlay(engine::Node& parent, int z);  // among the controls that it points at; it keeps its coordinates
    void atPageEnd(std::function<void()> undo);     // for what a page does outside its overlay

private:
    bool passes(Control control, int which) const;
    void turnPage();
    void show(const TutorialScript& script, const TutorialPage& shown);
    void end();

    std::shared_ptr<const TutorialScript> script_;
    engine::Node* hud_ = nullptr;
    engine::Ref<engine::Node> overlay_;
    std::vector<std::function<void()>> undos_;
    bool ripe_ = false;
};
