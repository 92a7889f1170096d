/*
 * Shows a finished combination in stages. init waits out the delay behind a backdrop, celebrate
 * puts up the picture with rays and confetti, and a tap swaps these for summarize's panel.
 */
#include "ui/combine/CombineResult.h"

#include "engine/action/Actions.h"
#include "kit/Celebration.h"
#include "kit/Fittings.h"
#include "town/Catalogue.h"
#include "ui/rewards/RewardPanels.h"

using namespace engine;

void CombineResult::init(Item product, double delay) {
    product_ = product;
    addBackdrop(0);
    after(delay, [this] { celebrate(); });
}

void CombineResult::celebrate() {
    leaseSheetsOf(product_);  // not sooner: the closing menu takes its sheets along
    addPageBackdrop([this] { summarize(); });
    Node* rays = addRays(*this, {0, 50});
    rays->setScale(0);
    rays->run(scaleTo(0.3, 1));

    addConfetti(*this, {0, -120}, 0.5, true);
    Sprite* picture =
        addItemPicture(*this, product_, {.at = {0, 20}, .scale = 0.6f, .most = {700, 320}, .turned = true});
    // Bounds and scale are read before the picture shrinks to 0, since the name and the word are
    // placed by its full size. The pop overshoots by a sixth, from 0.6 to 0.7, then settles.
    const Rect box = paintedBounds(*picture);
    const float scale = picture->uniformScale();
    picture->setScale(0);
    picture->run(sequence(scaleTo(0.3, scale * 7 / 6), scaleTo(0.2, scale)));

    addNamePlate(*this, {0, box.y - 45}, getBuildName(product_.type, product_.number));
    keepRising(*add(wordPicture("success.png"), {0, box.top() + 10}, prizeZ), 80, 0.8);
}

void CombineResult::summarize() {
    clear();
    addPageBackdrop([this] { dismiss(); });
    playButtonSound();
    fillWithItem(*addPanel(receivedTitle(product_)), product_);
}
