#pragma once

#include "engine/sprite/Sprite.h"
#include "foundation/widgets/SmartButton.h"

enum class TutorFingerStep { create, hide, show };

// A bonus that shows on the screen now and then, and waits there for its tap: a happy picture of the area with some
// gold, or Santa with tickets. It has the screen's coordinates.
class GoodGimmick : public engine::Node {
public:
    enum class Kind { happy, santa };

    bool gimmickEnded = false;           // it has been tapped or hidden since it last came
    const GoodGimmick* other = nullptr;  // the two keep out of each other's way

    explicit GoodGimmick(Kind kind) : gimmickKind_(kind) {}

    bool gimmickShown() const { return bool(gimmickButton_); }
    void showGoodGimmick();  // until it has been explained, this asks for its tutorial instead
    void hideGoodGimmick();
    void setTutorFinger(TutorFingerStep step);

private:
    bool isTaken(engine::Vec2 point) const;
    void addHappyPicture();
    void addSanta();
    void gimmickBtnCallback(int picture);
    void eventGimmickBtnCallback();
    void sendFlying(std::string_view prize, engine::Vec2 to);

    const Kind gimmickKind_;
    engine::Ref<SmartButton> gimmickButton_;
    engine::Ref<engine::Node> gimmickTutorDimmer_, gimmickTutorFinger_;
};
