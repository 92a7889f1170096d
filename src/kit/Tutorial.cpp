/*
 * Runs one script at a time, a page after the other. Pages turn by a tap on the backdrop, by a
 * reported cue or by another call of step, and all three go through turnPage. That clears what the
 * old page left, moves the count on and either shows the next page or ends the script.
 */
#include "kit/Tutorial.h"

#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/TutorialGates.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr double readingSeconds = 1;

}  // namespace

void Tutorial::step(TutorialScript script, Node& hud) {
    // With the script's id already running, the script and HUD passed in are ignored and the
    // stored ones go on. A new script starts at 0, which turnPage raises to 1.
    if (!script_ || script_->id != script.id) {
        script_ = std::make_shared<const TutorialScript>(std::move(script));
        hud_ = &hud;
        page = 0;
    }
    turnPage();
}

void Tutorial::report(Cue cue) {
    if (script_ && isIn(cue, script_->pages[page - 1].until)) turnPage();
}

int Tutorial::pageOf(int id) const { return GameManager::get().currentTutorial == id ? page : 0; }

bool Tutorial::passes(Control control, int which) const {
    return passesGates(control, which, GameManager::get().currentTutorial, page);
}

// By places alone: a container may be in the middle of growing.
void Tutorial::moveOverlay(Node& parent, int z) {
    Vec2 origin;
    for (const Node* node = &parent; node; node = node->parent()) origin += node->position;
    parent.add(overlay_, -origin, z);
}

void Tutorial::atPageEnd(std::function<void()> undo) { undos_.push_back(std::move(undo)); }

void Tutorial::turnPage() {
    const std::shared_ptr<const TutorialScript> script = script_;  // a page's deeds may end it
    if (overlay_) overlay_->remove();
    // The list is emptied before the deeds run, so whatever they register is kept for the next
    // page end.
    for (const auto& undo : std::exchange(undos_, {})) undo();
    ripe_ = false;
    GameManager::get().currentTutorial = script->id;
    page = script->correct ? script->correct(page + 1) : page + 1;
    // Pages count from 1: of three pages, page 3 is still shown and 4 ends the script.
    if (page > std::ssize(script->pages)) return end();
    show(*script, script->pages[page - 1]);
}

void Tutorial::show(const TutorialScript& script, const TutorialPage& shown) {
    overlay_ = hud_->add(make<Node>(), overlayZ);
    Node& overlay = *overlay_;
    overlay.after(readingSeconds, [this] { ripe_ = true; });
    if (shown.dim) overlay.add(makeDimming());
    if (shown.until.empty()) {
        const auto turn = [this] {
            if (!ripe_) return;
            playButtonSound();
            turnPage();
        };
        overlay.add(makePageBackdrop(turn, 0), catcherZ);
    }
    if (!shown.guide.empty()) {
        const std::string words = shown.text < 0 ? "" : LocalizedString(script.textKey, {shown.text});
        const Guide guide = addGuide(overlay, shown.guide, words);
        if (!shown.cat.empty()) showCat(guide, shown.cat);
    }
    if (shown.extra) shown.extra(overlay);
}

void Tutorial::end() {
    // The script is cleared before its last callback runs, so that this may start another one
    // through step without having it wiped here.
    const std::shared_ptr<const TutorialScript> script = std::exchange(script_, nullptr);
    overlay_ = nullptr;
    page = 0;
    endTutor(script->id);
    if (script->ended) script->ended();
}
