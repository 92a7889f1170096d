/*
 * Draws a text in three stages, each kept until something makes it stale: the layout gives a cell
 * per letter, the stamps are glyph pictures placed by those cells for one pixel density, and
 * drawing sends the stamps to the list. Letters, faces, cells and letter colours share one index.
 * A letter can be given a node of its own, which then moves, colours, fades or hides its stamps.
 */
#include "engine/text/Label.h"

#include <algorithm>

#include "engine/core/Utf8.h"
#include "engine/draw/DrawList.h"
#include "engine/text/Fonts.h"
#include "engine/text/Typeface.h"

namespace engine {

namespace {

constexpr float glowStroke = 1.5f, glowBlur = 4;

Vec2 onPixels(Vec2 point, float pixelsPerPoint) {
    return Vec2{std::round(point.x * pixelsPerPoint), std::round(point.y * pixelsPerPoint)} / pixelsPerPoint;
}

// Unscaled text is crisp only when its pixels are those of the screen.
Transform onPixels(const Transform& world, float pixelsPerPoint) {
    if (!world.upright() || world.a != 1 || world.d != 1) return world;
    // With 2 pixels per point, 10.3 becomes 20.6 pixels, rounds to 21 and comes back as 10.5
    // points.
    const Vec2 origin = onPixels(Vec2{world.tx, world.ty}, pixelsPerPoint);
    return {1, 0, 0, 1, origin.x, origin.y};
}

// Kana and Chinese characters.
bool isEastAsian(char32_t letter) { return letter >= 0x3040 && letter <= 0x9fff; }

// A word in two hands looks broken: where a face lacks one of these characters, all of them take the system font.
Typeface& eastAsianFace(const std::u32string& letters, Typeface& wanted) {
    const auto isLacking = [](const Typeface& face) {
        return [&](char32_t letter) { return isEastAsian(letter) && !face.has(letter); };
    };
    if (std::ranges::none_of(letters, isLacking(wanted))) return wanted;
    Typeface& system = Fonts::get().face(systemFont);
    // If the system font lacks one of them too, the wanted face stays, and faceFor() decides
    // letter by letter.
    return std::ranges::none_of(letters, isLacking(system)) ? system : wanted;
}

}  // namespace

Ref<Label> Label::make(std::string_view text, std::string_view font, float fontSize) {
    return engine::make<Label>(text, TextStyle{std::string(font), fontSize});
}

Label::Label(std::string_view text, TextStyle style) : style_(std::move(style)) {
    anchor = {0.5f, 0.5f};
    setText(text);
}

void Label::setText(std::string_view text) {
    if (text == text_) return;
    std::optional<std::u32string> letters = decodeUtf8(text);
    // Text that is not valid UTF-8 leaves the label as it was.
    if (!letters) return;
    text_ = text;
    letters_ = std::move(*letters);
    resetLetters();
    changed();
}

void Label::setStyle(const TextStyle& style) { restyle(style_, style); }

void Label::fitInto(Size box, Align align) {
    setBox(box);
    setShrinkToFit(true);
    setAlign(align);
    setVerticalAlign(VerticalAlign::center);
}

void Label::colorLetters(int begin, int end, Color color) {
    letterColors_.resize(letters_.size());
    // The end is exclusive and the range is clipped: from -2 to 3 colours letters 0, 1 and 2.
    for (int i = std::max(begin, 0); i < std::min(end, length()); ++i) {
        letterColors_[i] = color;
        if (standIn(i)) standIns_[i]->color = color;
    }
}

Color Label::letterColor(int index) const {
    if (const Node* node = standIn(index)) return node->color;
    // A negative index turns into a huge size_t and so gets the ink colour, as do letters without
    // a colour of their own.
    return size_t(index) < letterColors_.size() ? letterColors_[index].value_or(ink.color) : ink.color;
}

Node* Label::letter(int index) {
    if (index < 0 || index >= length() || letters_[index] == U'\n') return nullptr;
    // A node that was taken out of the label no longer counts, so a new one replaces it here.
    if (!standIn(index)) {
        const Ref<Node> node = engine::make<Node>();
        node->color = letterColor(index);
        standIns_[index] = add(node, layout().cells[index].middle());
    }
    return standIns_[index];
}

void Label::resetLetters() {
    for (const auto& [index, node] : standIns_) node->remove();
    standIns_.clear();
    letterColors_.clear();
}

const Node* Label::standIn(int index) const {
    const auto found = standIns_.find(index);
    return found != standIns_.end() && found->second->parent() == this ? found->second.get() : nullptr;
}

void Label::changed() {
    layout_.reset();
    stamps_.reset();
    // Puts the nodes back on their letters, so a new layout undoes any shift they had.
    for (const auto& [index, node] : standIns_) node->position = layout().cells[index].middle();
}

const TextLayout& Label::layout() const {
    if (layout_) return *layout_;
    Fonts& fonts = Fonts::get();
    Typeface& face = fonts.face(style_.font);
    // The line height comes from the named face alone, even where letters fall back to another.
    TextMetrics metrics{{}, face.ascent(), face.lineHeight()};
    faces_.clear();
    Typeface& eastAsian = eastAsianFace(letters_, face);
    for (const char32_t letter : letters_) {
        faces_.push_back(&fonts.faceFor(letter, isEastAsian(letter) ? eastAsian : face));
        metrics.advances.push_back(faces_.back()->advance(letter));
    }
    return layout_.emplace(layOutText(letters_, metrics, style_));
}

void Label::makeStamps(float pixelsPerPoint) const {
    const auto look = [&](float stroke, float blur) {
        return GlyphLook{layout().fontSize * pixelsPerPoint, style_.bold, stroke * pixelsPerPoint,
                         int(std::lround(blur * pixelsPerPoint))};
    };
    const Outline& outline = style_.outline;
    const Shadow& shadow = style_.shadow;
    stamps_.emplace();
    stampsPixelsPerPoint_ = pixelsPerPoint;
    // Layers go from back to front. With 2 pixels per point and an outline of 2, the glow gets a
    // stroke of (2 + 1.5) * 2 = 7 pixels and a blur of 8.
    if (shadow.tint.opacity > 0) addLayer(look(outline.width, shadow.blur), shadow.offset, shadow.tint, pixelsPerPoint);
    if (style_.glow.opacity > 0) addLayer(look(outline.width + glowStroke, glowBlur), {}, style_.glow, pixelsPerPoint);
    if (outline.width > 0) addLayer(look(outline.width, 0), {}, outline.tint, pixelsPerPoint);
    // Without a tint, the colour is looked up at each drawing, so recolouring needs no new stamps.
    addLayer(look(0, 0), {}, std::nullopt, pixelsPerPoint);
}

void Label::addLayer(const GlyphLook& look, Vec2 shift, std::optional<Tint> tint, float pixelsPerPoint) const {
    for (int i = 0; i < length(); ++i) {
        const Rect& cell = layout().cells[i];
        const Glyph& glyph = faces_[i]->glyph(letters_[i], look);
        if (!glyph.picture) continue;
        const Vec2 pen = onPixels(Vec2{cell.x, cell.y + layout().baseline} + shift, pixelsPerPoint);
        // The corner is in pixels, hence the division. The stamp does not own the picture, which
        // must outlive it.
        stamps_->push_back({glyph.picture.get(), pen + glyph.corner / pixelsPerPoint, i, tint});
    }
}

void Label::draw(DrawList& list, const Transform& world) const {
    if (opacity == 0) return;
    const float pixelsPerPoint = list.view().pixelsPerPoint;
    if (!stamps_ || stampsPixelsPerPoint_ != pixelsPerPoint) makeStamps(pixelsPerPoint);
    const Transform base = onPixels(world, pixelsPerPoint);
    const float pixel = 1 / pixelsPerPoint;
    for (const Stamp& stamp : *stamps_) {
        Tint shade = stamp.tint.value_or(Tint{letterColor(stamp.letter), ink.opacity}) * tint();
        Transform place{pixel, 0, 0, pixel, stamp.corner.x, stamp.corner.y};
        if (const Node* node = standIn(stamp.letter)) {
            if (!node->visible) continue;
            const Vec2 home = layout().cells[stamp.letter].middle();
            // Read from the right: pixels become points, the letter's middle moves to the origin,
            // and the node's transform places it. A node still at home, neither turned nor scaled,
            // thus changes nothing.
            place = node->transform() * Transform{1, 0, 0, 1, -home.x, -home.y} * place;
            // Just the opacity, for letterColor() has already brought in the node's colour;
            // shadow, glow and outline keep their own tints but fade along.
            shade = shade * Tint{white, node->opacity};
        }
        list.picture(*stamp.picture, base * place, shade);
    }
}

}  // namespace engine
