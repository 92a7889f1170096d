/*
 * Clears the dialog for a new page and lays a fresh backdrop that takes the tap, so a page has to
 * call startPage() before it adds anything.
 */
#include "ui/townup/PagedShow.h"

#include "kit/Celebration.h"
#include "services/AudioManager.h"

using namespace engine;

void PagedShow::startPage(std::function<void()> onTap) {
    clear();
    // A page without a tap function needs a button of its own to go on.
    if (!onTap) return void(addBackdrop());
    addPageBackdrop([this, onTap = std::move(onTap)] {
        if (settled()) onTap();
    });
}

void PagedShow::celebrate(const Ref<Sprite>& picture, std::string_view name, std::string_view description) {
    constexpr Vec2 middle{0, 60};
    addRays(*this, middle);
    addConfetti(*this);
    const Rect box = paintedBounds(*addMapPicture(*this, picture, {.at = middle, .scale = 0.75f, .most = {560, 320}}));
    addGetMark(*this, {0, box.top() + 15});

    Sprite* plate = add(Sprite::frame("gift_dec_dialog.png"), prizeZ);
    const auto [width, height] = plate->size();
    // The plate is placed by its middle, with its upper edge 15 below the picture.
    plate->position = {0, box.y - 15 - height / 2};
    plate->add(makeText(name, 22), {width / 2, height - 22})->fitInto({width - 100, 30});
    plate->add(makeText(description, 22), {width / 2, 45})->fitInto({width - 40, 66});
    AudioManager::get().playSfx("RECEIVED_SEF");
}
