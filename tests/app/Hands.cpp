/*
 * Finds nodes in the running game's tree and touches them at their place on the screen, polling
 * until they can be reached. A press goes through await(), which looks again after each short
 * pause, and then through tap(), which lets the screen settle. Pauses are made by wait(), which
 * throws Interrupted when a tutorial or rank dialog has come up, so callers must be ready to start
 * over. When something cannot be reached, giveUp() saves a picture and throws.
 */
#include "app/Hands.h"

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "engine/widget/ScrollView.h"
#include "people/FigureSprite.h"
#include "services/Game.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

constexpr double glanceSeconds = 0.1, settlingSeconds = 0.4;
// With 0.1 seconds a glance, await() gives up after about four seconds of game time.
constexpr int patience = 40;  // glances

Vec2 middleOf(const Node& node) { return node.toWorld(node.middle()); }

// Null counts as out of reach, so the result of a look can be passed in unchecked.
bool isInReach(const Node* node) {
    return node && Rect{{}, Game::SCREEN_SIZE}.contains(middleOf(*node)) && isReached(*node);
}

const ScrollView* frontList() {
    for (const Node* node : visibleNodes())
        if (auto* list = dynamic_cast<const ScrollView*>(node)) return list;
    return nullptr;
}

}  // namespace

Hands::Look Hands::pictured(const std::string& picture) {
    // The name is captured by value because the look outlives this call.
    return [picture]() -> const Node* {
        for (const Node* node : visibleNodes()) {
            if (node->touchable() && node->describe().picture.find(picture) != picture.npos && isInReach(node))
                return node;
        }
        return nullptr;
    };
}

Hands::Look Hands::onCardOf(const std::string& name) {
    return [name] {
        const Node* lowest = nullptr;
        for (const Node* text : visibleNodes(name)) {
            for (const Node* part : text->parent()->children()) {
                if (dynamic_cast<const Button*>(part) && (!lowest || part->position.y < lowest->position.y))
                    lowest = part;
            }
        }
        return lowest;
    };
}

bool Hands::isClear(Vec2 point) {
    // Only touchable buttons and figures take a touch away from the map; other nodes over the
    // point are ignored.
    const auto takesIt = [&](Node& node) {
        const bool control = dynamic_cast<Button*>(&node) || dynamic_cast<FigureSprite*>(&node);
        return control && node.touchable() && node.covers(point);
    };
    return Rect{{}, Game::SCREEN_SIZE}.contains(point) && !hud().visitFromFront(takesIt);
}

Vec2 Hands::await(const Look& button, const std::string& what) {
    for (int glance = 0; glance < patience; ++glance) {
        // The look is asked anew at each glance, so no node pointer is kept while the game runs
        // on.
        if (const Node* node = button(); isInReach(node)) return middleOf(*node);
        wait(glanceSeconds);
    }
    giveUp("cannot reach " + what);
}

void Hands::press(const std::string& picture) { press(pictured(picture), picture); }

void Hands::press(const Look& button, const std::string& what) { tap(await(button, what)); }

void Hands::tap(Vec2 point) {
    play(fillIn("tap %f %f", point.x, point.y));
    wait(settlingSeconds);
}

void Hands::holdWhile(const Look& button, const std::function<bool()>& goOn) {
    constexpr int mostFrames = 600;
    const Vec2 point = await(button, "the button to hold");
    session->send({Event::Kind::down, 0, point});
    // The frames are stepped directly, as wait() could throw here and leave the finger down. At 60
    // frames a second the hold lasts ten seconds at most.
    for (int frame = 0; frame < mostFrames && goOn(); ++frame) session->step();
    session->send({Event::Kind::up, 0, point});
    wait(glanceSeconds);
}

// To the list's end, and from there back to its beginning.
void Hands::scrollTo(const Look& button, const std::string& what) {
    for (const float way : {-0.75f, 0.75f}) {
        while (!isInReach(button())) {
            const Ref<const ScrollView> list = frontList();
            if (!list) giveUp("no list shows " + what);
            const Vec2 before = list->offset(), middle = middleOf(*list);
            // Each turn covers three quarters of size().w: with 400 and 40 points per notch that
            // is 7.5 notches.
            play(fillIn("wheel %f %f %f", middle.x, middle.y, way * list->size().w / list->pointsPerNotch));
            wait(0.25);
            // An unchanged offset means that the list has reached its end, so the other way is
            // tried.
            if (list->offset() == before) break;
        }
    }
    await(button, what);
}

void Hands::wait(double seconds) {
    session->step(std::lround(seconds * 60));
    if (tutorial() != 0 || hud().dialogs[Container::townUp].visible) throw Interrupted{};
}

void Hands::photograph(const std::string& name) {
    if (const char* folder = std::getenv("PLAY_PICTURES"))
        play(fillIn("shot \"%s/%03d-%s.png\"", folder, photographs_++, name));
}

void Hands::giveUp(const std::string& why) {
    const std::string picture = testing::TempDir() + "stuck.png";
    play("shot \"" + picture + '"');
    throw std::runtime_error(why + "; see " + picture);
}
