#include "ui/combine/CombineResult.h"

#include "engine/action/Actions.h"
#include "foundation/LocaleManager.h"
#include "kit/Celebration.h"
#include "kit/Guide.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

void addSuccessMark(Node& parent, Vec2 at) {
    Node* mark = parent.add(Sprite::frame(inLanguage("success.png")), at, prizeZ);
    mark->opacity = 0;
    const Action rise = together(moveBy(0.8, {0, 80}), fadeIn(0.8));
    mark->run(forever(sequence(rise, wait(0.4), together(moveBy(0, {0, -80}), fadeOut(0)))));
}

const char* titleKeyOf(Item item) {
    return item.type == BuildType::shop ? "GET_SHOP" : item.type == BuildType::facility ? "GET_PUBLIC" : "GET_MATERIAL";
}

}  // namespace

void CombineResult::init(Item product, double delay) {
    product_ = product;
    addBackdrop(0);
    after(delay, [this] { celebrate(); });
}

void CombineResult::celebrate() {
    leaseSheetsOf(product_);  // not sooner: the closing menu takes its sheets along
    addBackdrop()->onClick = [this](Button&) { summarize(); };
    Node* rays = addRays(*this, {0, 50});
    rays->setScale(0);
    rays->run(scaleTo(0.3, 1));

    addConfetti(*this, {0, -120}, 0.5);
    Sprite* picture =
        addItemPicture(*this, product_, {.at = {0, 20}, .scale = 0.6f, .most = {700, 320}, .turned = true});
    const Rect box = paintedBounds(*picture);
    const float scale = picture->uniformScale();
    picture->setScale(0);
    picture->run(sequence(scaleTo(0.3, scale * 7 / 6), scaleTo(0.2, scale)));

    addNamePlate(*this, {0, box.y - 45}, GameManager::get().getBuildName(product_.type, product_.number));
    addSuccessMark(*this, {0, box.top() + 10});
}

void CombineResult::summarize() {
    clear();
    addBackdrop()->onClick = [this](Button&) { dismiss(); };
    playButtonSound();
    Sprite* panel = addPanel(LocalizedString(titleKeyOf(product_)));
    const float x = panel->middle().x;
    addCaption(*panel, {x, 36}, {380, 30}, GameManager::get().getBuildName(product_.type, product_.number), 22);
    addItemPicture(*panel, product_, {.at = {x, 138}, .most = {440, 165}, .turned = true});
    addNextArrow(*panel);
}
