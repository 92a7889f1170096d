/*
 * Builds speakers, bubbles, note panels, arrows and fingers as children of a given node, and
 * answers plain pointers to nodes that stay in the tree. Guide words and note bodies both pass
 * through addWords, which fits, spaces and colours them. showCat works on a guide that addGuide
 * has made and takes its arrow out of the tree, so call it once for a guide and leave `arrow`
 * alone afterwards.
 */
#include "kit/Guide.h"

#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

constexpr int frameZ = 10, wordsZ = 15, panelZ = 20;
constexpr Vec2 leftMiddle{0, 0.5f};

struct MarkColor {
    std::string_view tag;
    Color color;
};

constexpr MarkColor markColors[] = {
    {"color1", hex("ff6c00")}, {"color2", hex("ff0000")}, {"color3", hex("0859ff")},
    {"color4", hex("ffb400")}, {"color5", hex("01a61c")}, {"color6", hex("0042ff")},
    {"color7", hex("fe7379")}, {"color8", hex("30aaff")}, {"colorB", hex("329cff")},
};

SmartText* addWords(Node& parent, std::string_view words, float size, Size box, Vec2 at, int z) {
    SmartText* text = parent.add(makeText(words, size), at, z);
    text->fitInto(box, Align::left);
    text->setLineSpacing(getLanguageLineSpace());
    colorMarkedWords(*text);
    return text;
}

}  // namespace

Guide addGuide(Node& parent, std::string_view speaker, std::string_view words) {
    Guide guide{parent.add(Sprite::frame(speaker)), parent.add(Sprite::frame("frame.png"), frameZ)};
    const Size person = guide.speaker->size(), frame = guide.frame->size();
    // The speaker's left edge stands at x = 100. One 200 wide has its middle at 200, so the bubble
    // begins at 300 and the words at 360. Dividing by 2.5 instead of 2 sinks the lowest tenth of
    // the picture below the parent's zero line.
    guide.speaker->position = {100 + person.w / 2, person.h / 2.5f};
    const Vec2 beside = guide.speaker->position + Vec2{person.w / 2, 0};
    guide.frame->position = beside + Vec2{frame.w / 2, 0};

    guide.text = addWords(parent, words, 21, {frame.w - 80, frame.h - 50}, beside + Vec2{60, 0}, wordsZ);
    guide.text->anchor = leftMiddle;
    guide.arrow = addNextArrow(*guide.frame);
    // addNextArrow anchors by the upper right corner; here the place is meant for the arrow's
    // middle.
    guide.arrow->anchor = {0.5f, 0.5f};
    guide.arrow->position = {frame.w - 50, guide.arrow->middle().y + 20};
    return guide;
}

// Only in Japanese the cat has more than one thing to say.
Sprite* showCat(const Guide& guide, std::string_view picture) {
    const bool japanese = getLanguageFile().empty();
    // Added beside the frame, not in it, because the frame is hidden below. An empty language file
    // name stands for Japanese; elsewhere `picture` is ignored.
    Sprite* cat = guide.frame->parent()->add(Sprite::frame(japanese ? picture : inLanguage("cat_voice.png")), wordsZ);
    cat->anchor = leftMiddle;
    cat->position = {guide.speaker->bounds().right(), guide.speaker->position.y - 35};

    guide.text->visible = false;
    guide.arrow->remove();
    guide.frame->visible = false;  // the picture has a bubble of its own
    AudioManager::get().playSfx("ANIMAL_SEF2");
    return cat;
}

NotePanel addNotePanel(Node& parent, Vec2 at, std::string_view title, std::string_view body) {
    Sprite* panel = parent.add(Sprite::frame("small_dialog.png"), at, panelZ);
    SmartText* heading = panel->add(makeText(title, 24), {panel->middle().x, panel->size().h - 20}, 5);
    heading->fitInto({280, 32});
    SmartText* lines = addWords(*panel, body, 22, {460, 150}, panel->middle() - Vec2{0, 30}, 0);
    return {panel, heading, lines, addNextArrow(*panel, 0.7)};
}

Node* addNextArrow(Node& panel, double hiddenSeconds) {
    Sprite* arrow = panel.add(Sprite::frame("btn_next.png"), {panel.size().w - 10, 40}, 10);
    arrow->anchor = {1, 1};
    arrow->visible = false;
    // The wait and the bobbing run side by side, so the arrow is already moving when it appears.
    arrow->run(sequence(wait(hiddenSeconds), show()));
    bob(*arrow, {0, 10}, 0.2);
    return arrow;
}

Sprite* addFinger(Node& parent, Finger finger, Vec2 at, Vec2 bobBy, int z) {
    // In the order of Finger, whose value is the index.
    constexpr const char* pictures[] = {"finger-object_under.png", "finger-object_l.png", "finger-object_r.png"};
    Sprite* sprite = parent.add(Sprite::frame(pictures[int(finger)]), at, z);
    if (bobBy != Vec2{}) bob(*sprite, bobBy);
    return sprite;
}

Sprite* addCopy(Node& parent, const Button& button) {
    // Goes through world coordinates, since the button may sit in another branch of the tree than
    // `parent`.
    Sprite* copy = parent.add(make<Sprite>(button.picture()), parent.toLocal(button.toWorld(button.middle())));
    copy->scale = button.scale;
    return copy;
}

void colorMarkedWords(SmartText& text) {
    for (const auto& [tag, color] : markColors) text.setTextColor(tag, color);
}
