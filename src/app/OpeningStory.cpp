/*
 * Plays the opening from a table of pages over one fixed set of sprites. playOP() changes the
 * pictures that a row names, then runs the row's method, which moves sprites on from where earlier
 * pages left them, so pages must be played in order from 0. A tap on the backdrop turns a page
 * that waits for it; the others turn themselves with nextPage() inside an action.
 */
#include "app/OpeningStory.h"

#include "app/Scenery.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/sprite/Clip.h"
#include "engine/sprite/Shapes.h"
#include "kit/Dialogs.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/tables/SoundTables.h"

using namespace engine;

namespace {

constexpr int lastPage = 15;

// It never ends, so it must come last in a sequence and be stopped before the sprite is given
// other moves.
Action pulse() { return forever(sequence(scaleTo(0.6, 1.1f, 1), scaleTo(0.6, 0.95f))); }

}  // namespace

// An empty name keeps the picture of the page before; "%s" is the child.
struct OpeningStory::Page {
    std::string_view child, parent, text;
    // Runs after the pictures have changed, so it can rely on their new sizes.
    void (OpeningStory::*play)() = nullptr;
    // When false, taps are ignored and the page's own method must run nextPage(), or the story
    // stands still. Pages 0, 4 and 10 do so.
    bool waitsForTap = true;
};

// The index is not checked. Taps stop at lastPage, and nextPage() is used only on pages well
// before it.
const OpeningStory::Page& OpeningStory::pageAt(int index) {
    // clang-format off
    static constexpr Page pages[lastPage + 1] = {
        {"%s_02.png", "",                       "tx_01.png",    &OpeningStory::childRunsIn, false},
        {"%s_03.png", "mother_01.png",          "",             &OpeningStory::motherAppears},
        {"%s_04.png", "",                       "tx_03.png",    &OpeningStory::childJumps},
        {"",          "",                       "tx_04.png"},
        {"",          "",                       "",             &OpeningStory::nightFalls, false},
        {"%s_05.png", "father_01.png",          "tx_05.png",    &OpeningStory::fatherAppears},
        {"",          "tutorial_father_02.png", "tx_06.png",    &OpeningStory::dayHasCome},
        {"",          "",                       "tx_07.png"},
        {"",          "",                       "tx_08.png"},
        {"",          "",                       "tx_09.png"},
        {"%s_06.png", "",                       "",             &OpeningStory::childHasAnIdea, false},
        {"",          "tutorial_father_03.png", "tx_10_%s.png", &OpeningStory::speechReturns},
        {"",          "tutorial_father_02.png", "tx_11.png"},
        {"%s_01.png", "father_01.png",          "tx_12.png"},
        {"%s_07.png", "mother_02.png",          "tx_13.png"},
        {"",          "father_04.png",          "cat_voice.png", &OpeningStory::catSpeaks},
    };
    // clang-format on
    return pages[index];
}

bool OpeningStory::init(std::string who, std::function<void()> onEnd) {
    who_ = std::move(who);
    onEnd_ = std::move(onEnd);
    setupOPSprite();
    playOP(0);
    return true;
}

void OpeningStory::setupOPSprite() {
    const Size screen = Game::SCREEN_SIZE;
    add(makeScenery("UI/bg_02.png"));
    // The stencil starts one screen to the left, so nothing of the second background shows yet.
    // Moving it right uncovers that background from the left edge.
    wipeStencil = Shapes::rectangle({{}, screen});
    wipeStencil->position = {-screen.w, 0};
    add(make<Clip>(wipeStencil), 5)->add(makeScenery("UI/bg_03.png"));

    childSprite = add(Sprite::frame("boy_01.png"), 10);
    childSprite->position = {screen.w + childSprite->size().w, childSprite->size().h / 2 + 20};
    parentSprite = add(Sprite::frame("mother_01.png"), 10);
    parentSprite->position.x = -parentSprite->size().w;

    separateLine = add(Sprite::frame("separate_line.png"), {-screen.w / 2, screen.h / 2}, 10);
    // Stretches the line to the height of the screen; the lower limit of 1 avoids a division by
    // zero for an empty picture.
    separateLine->setScale(screen.h / std::max(1.f, separateLine->size().h));
    speechFrame = add(Sprite::frame("frame_story.png"), 10);
    speechFrame->setScale(0);
    nextSign = speechFrame->add(Sprite::frame("btn_next.png"), 10);
    storyText = add(make<Sprite>(), 15);
    // Anchored at the left, texts of different widths all begin at the same x.
    storyText->anchor = {0, 0.5};
    storyText->visible = false;

    blackCover = add(makeScenery("UI/bg_03.png"), 20);
    blackCover->color = black;
    blackCover->opacity = 0;
    add(makeBackdrop(0), Game::SCREEN_CENTER, 10)->onClick = [this](Button&) { opBtnCallback(); };
}

void OpeningStory::playOP(int index) {
    page = index;
    const Page& shown = pageAt(index);
    storyText->stopAll();
    if (!shown.child.empty()) childSprite->setFrame(fillIn(shown.child, who_));
    if (!shown.text.empty()) storyText->setFrame(inLanguage(fillIn(shown.text, who_)));
    if (!shown.parent.empty()) {
        parentSprite->setFrame(shown.parent);
        // Mother's picture is the taller one; she stands lower.
        parentSprite->position.y = parentSprite->size().h / 2 + (shown.parent.starts_with("mother") ? -40 : 20);
    }
    if (shown.play) (this->*shown.play)();
}

void OpeningStory::opBtnCallback() {
    // A text that is still waiting to appear is busy, so its page cannot be skipped before it has
    // been shown.
    if (!pageAt(page).waitsForTap || storyText->busy()) return;
    playButtonSound();
    page == lastPage ? onEnd_() : playOP(page + 1);
}

Action OpeningStory::nextPage() {
    // The page number is read when the action runs, not when it is built.
    return call([this] { playOP(page + 1); });
}

Sprite* OpeningStory::addEffect(std::string_view frame, Vec2 at) {
    Sprite* effect = add(Sprite::frame(frame), at, 15);
    effect->opacity = 0;
    return effect;
}

// How far child and parent stand from their sides of the screen.
float OpeningStory::margin() const { return childSprite->size().w / 2 + 60; }

void OpeningStory::childRunsIn() {
    const float right = Game::SCREEN_SIZE.w, y = childSprite->position.y;
    childSprite->run(sequence(moveTo(1.0, {right - margin(), y}), pulse()));
    const Action flash = sequence(fadeIn(0.3), wait(0.5), fadeOut(0.3));
    addEffect("op_ef.png", {right - 30, y + 100})
        ->run(sequence(wait(1.5), AudioManager::playSfxWithAction("OP_SEF1"), flash, removeSelf()));
    // This flash ends last, so it turns the page: 1.8 + 0.3 + 0.5 + 0.3 = 2.9 seconds after the
    // start.
    addEffect("op_ef.png", {right - 300, y})->run(sequence(wait(1.8), flash, nextPage(), removeSelf()));
}

void OpeningStory::motherAppears() {
    const Vec2 center = Game::SCREEN_CENTER;
    AudioManager::get().stopSfx();
    childSprite->stopAll();
    childSprite->run(pulse());
    // The right edge of the stencil goes from 0 to the middle of the screen in 1.5 seconds. The
    // line starts at 0 and takes the same time, so it stays on the edge between the two
    // backgrounds.
    wipeStencil->run(moveTo(1.5, {-center.x, 0}));
    separateLine->position.x = 0;
    separateLine->run(moveTo(1.5, center));

    const Vec2 stand{margin(), parentSprite->position.y};
    const Vec2 beside = stand + Vec2(parentSprite->size().w / 2, 80);
    parentSprite->run(sequence(wait(0.5), moveTo(1.0, stand), pulse()));
    speechFrame->position = stand;
    // Mother arrives after 0.5 + 1.0 = 1.5 seconds. Only then does the speech frame grow out of
    // her place, moving by half its width so that its left edge ends at `beside`.
    speechFrame->run(
        sequence(wait(1.5), together(moveTo(0.5, beside + Vec2(speechFrame->size().w / 2, 0)), scaleTo(0.5, 1))));
    storyText->position = beside + Vec2(60, 0);
    // Page 0 has already set this picture while the text was hidden, which is why page 1 names
    // none. It appears at 2.0 seconds, when the frame has reached full size.
    storyText->run(sequence(wait(2.0), show()));

    nextSign->position = {speechFrame->size().w - 50, nextSign->size().h / 2 + 20};
    nextSign->run(forever(sequence(moveTo(0.2, nextSign->position + Vec2(0, 10)), moveTo(0.2, nextSign->position))));
}

void OpeningStory::childJumps() {
    parentSprite->stopAll();
    parentSprite->run(pulse());

    // The pulse changes only the scale, so this is the child's standing place, and the jump comes
    // back to it exactly.
    const Vec2 stand = childSprite->position;
    childSprite->stopAll();
    childSprite->run(sequence(moveTo(0.2, stand + Vec2(0, 50)), AudioManager::playSfxWithAction("OP_SEF2"),
                              moveTo(0.2, stand), pulse()));
    addEffect("op_ef_2.png", stand + Vec2(-childSprite->size().w / 2, 120))
        ->run(sequence(together(fadeIn(0.2), moveBy(0.4, {-100, 0})), removeSelf()));
}

// The page turns when the screen is fully black, so the next page can change pictures and
// background unseen.
void OpeningStory::nightFalls() { blackCover->run(sequence(fadeIn(1.0), nextPage())); }

void OpeningStory::fatherAppears() {
    blackCover->run(fadeOut(1.0));
    // At the origin the stencil covers the whole screen, so the second background is now seen in
    // full and the dividing line has no more use.
    wipeStencil->position = {};
    separateLine->visible = false;
}

// The player may tap before the one-second fade has ended; this finishes it at once.
void OpeningStory::dayHasCome() {
    blackCover->stopAll();
    blackCover->opacity = 0;
}

void OpeningStory::childHasAnIdea() {
    AudioManager::get().playSfx("OP_SEF3");
    speechFrame->visible = storyText->visible = false;
    Sprite* idea =
        addEffect("inspration.png", {Game::SCREEN_SIZE.w - 80 - childSprite->size().w, childSprite->position.y + 200});
    idea->setScale(1.4f);
    // The move takes 0.6 seconds, longer than the fade, and then the page turns. Speech stays
    // hidden until speechReturns() on the next page.
    idea->run(sequence(together(fadeIn(0.2), moveBy(0.6, {-80, 50})), nextPage(), removeSelf()));
}

void OpeningStory::speechReturns() { speechFrame->visible = storyText->visible = true; }

void OpeningStory::catSpeaks() {
    AudioManager::get().playSfx(ANIMAL_SEF[1]);
    speechFrame->visible = false;
    storyText->position = {parentSprite->size().w + 80, parentSprite->position.y - 30};
    // A tap within these two seconds ends the story first, and the timer may then call onEnd_
    // again.
    after(2.0, onEnd_);
}
