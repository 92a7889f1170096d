/*
 * Checks the long press, the growing and the hit shape of SmartButton, and how SmartSprite is made
 * and hit. The press tests move a finger with down(), move() and up(), let frames pass in between,
 * and read what the listeners wrote into heard: "once " for the start of a long press, a dot for
 * each repeat and "click" for the click. The order of these pieces is therefore part of what is
 * checked.
 */
#include "foundation/widgets/SmartButton.h"

#include "foundation/widgets/SmartSprite.h"
#include "support/engine/WidgetFixture.h"

using namespace engine;

namespace {

constexpr Vec2 spot{300, 300};

class SmartButtonTest : public WidgetFixture {
protected:
    SmartButtonTest() {
        button->addLongPressEventOnceListener([this](SmartButton&) { heard += "once "; });
        button->addLongPressEventListener([this](SmartButton&) { heard += "."; });
    }

    // Members are initialised before the constructor's body runs, so the button exists when the
    // listeners are added there.
    SmartButton* button = addButton<SmartButton>(scene(), spot, "click");
};

TEST_F(SmartButtonTest, ALongPressStartsOnceThenRepeatsEveryFrameAndStillClicks) {
    button->setLongPressTriggerTime(0.49f);
    down(spot);
    step(30);
    EXPECT_EQ(heard, "");
    // Thirty steps are silent. The next four give one "once " and three dots, the release still
    // clicks, and the five steps after it add nothing.
    step(4);
    up(spot);
    step(5);
    EXPECT_EQ(heard, "once ...click");
}

TEST_F(SmartButtonTest, LeavingTheButtonStartsTheCountAnew) {
    down(spot);
    pass(0.9);
    // The finger is held for 0.9 twice, 1.8 in all, but leaving the button in between sets the
    // count back. The 0.2 that follow bring the second hold to 1.1, which is enough.
    move({0, 0});
    move(spot);
    pass(0.9);
    EXPECT_EQ(heard, "");
    pass(0.2);
    EXPECT_TRUE(heard.starts_with("once ."));
}

TEST_F(SmartButtonTest, AListenerThatDisablesTheButtonEndsTheLongPress) {
    button->addLongPressEventOnceListener([](SmartButton& sender) { sender.setEnabled(false); });
    down(spot);
    pass(2);
    up(spot);
    // Not even the click comes, since the button is disabled when the finger is lifted.
    EXPECT_EQ(heard, "");
}

TEST_F(SmartButtonTest, GrowsWhilePressedAndKeepsItsOwnScaleOtherwise) {
    button->setSmartScale(true);
    button->setScale(0.8f);
    down(spot);
    move(spot + Vec2{1, 0});
    EXPECT_FLOAT_EQ(button->scale.x, 0.9f);
    up(spot);
    EXPECT_EQ(button->scale, Vec2(0.8f, 0.8f));
    // A scale set between presses is the new resting scale; disabling the button must not bring
    // back the 0.8 from before.
    button->setScale(2);
    button->setEnabled(false);
    EXPECT_EQ(button->scale, Vec2(2, 2));
}

TEST_F(SmartButtonTest, ButtonsAndSpritesCanBeHitByTheirShapeAlone) {
    // The diamond joins the middles of the sides of a 100 by 100 box, so around the spot it
    // reaches from 250 to 350. The point {340, 340} is 40 + 40 = 80 away along the axes, more than
    // 50: in the box, but off the shape.
    const FrameRef diamond = plain(100, 100)->withMesh({{{0, 50}, {50, 0}, {100, 50}, {50, 100}}, {0, 1, 2, 0, 2, 3}});
    button->setPicture(Button::State::normal, diamond);
    SmartSprite* tile = scene().add(SmartSprite::createWithSpriteFrame(diamond), spot);
    tile->visible = false;
    const struct {
        Vec2 point;
        bool inBox, onShape;
    } cases[] = {{spot, true, true}, {{350, 300}, true, true}, {{340, 340}, true, false}, {{351, 300}, false, false}};
    for (const bool byShape : {false, true}) {
        button->setIgnoreTransparent(byShape);
        tile->setIgnoreTransparent(byShape);
        for (const auto& [point, inBox, onShape] : cases) {
            EXPECT_EQ(button->hits(point), byShape ? onShape : inBox) << point.x;
            EXPECT_EQ(tile->transparentHitTest(point), byShape ? onShape : inBox) << point.x;
        }
    }

    // The button has copied its mesh; the sprite reads its own each time.
    button->setPicture(Button::State::normal, plain(100, 100));
    tile->setPicture(plain(100, 100));
    EXPECT_FALSE(button->hits({340, 340}));
    EXPECT_TRUE(tile->hitTest({340, 340}));
}

TEST_F(SmartButtonTest, ASpriteIsMadeOfAnyPictureOrNotAtAll) {
    const Rect part(10, 5, 20, 30);
    const std::string file = data.path() + "a.png";
    writePng(file, {100, 50, 0xffffffff});
    EXPECT_EQ(SmartSprite::create(file, part)->size(), part.size());
    EXPECT_EQ(SmartSprite::create(plain(7, 8))->size(), Size(7, 8));
    // A picture that cannot be found gives null, not an empty sprite.
    for (const Ref<SmartSprite>& none :
         {SmartSprite::create("none.png"), SmartSprite::create("none.png", part), SmartSprite::create(FrameRef()),
          SmartSprite::createWithSpriteFrameName("none.png"), SmartSprite::createWithTexture(nullptr),
          SmartSprite::createWithTexture(nullptr, part, false)})
        EXPECT_EQ(none, nullptr);

    // Only the lower left corner of that part is black. Turned upright, it lies on the right.
    Pixels pixels(100, 50, 0xffffffff);
    // Rows of pixels count from the top, but the part's y counts from the bottom: y = 5 is row 44
    // of 50.
    pixels.at(10, 50 - 1 - 5) = 0xff000000;
    const ImageRef texture = imageInMemory(pixels);
    EXPECT_EQ(SmartSprite::createWithTexture(texture)->size(), Size(100, 50));
    // Turned, the part of 20 by 30 shows as 30 by 20, and its lower left corner moves to {29, 0},
    // the last column of the bottom row.
    for (const auto& [rotated, size, corner] :
         {std::tuple{false, Size(20, 30), Vec2()}, {true, Size(30, 20), {29, 0}}}) {
        const Ref<SmartSprite> sprite = SmartSprite::createWithTexture(texture, part, rotated);
        EXPECT_EQ(sprite->size(), size);
        const Frame& frame = *sprite->picture();
        // Taking away the image's origin turns a point of the sprite into a point of the image;
        // the row is then flipped once more for reading.
        const Vec2 inImage = corner - frame.imageOrigin;
        const Pixels shown = frame.image->read(0);
        EXPECT_EQ(shown.at(int(inImage.x), shown.height - 1 - int(inImage.y)), 0xff000000);
    }
}

}  // namespace
