/*
 * Decides which weather runs in the area on show and keeps layers, buttons, saved switches and
 * music in line with it. checkWeather compares the present state with the last one it saw, so it
 * can be called again and again and acts only on a change. Snow, rain and fireworks go through
 * followOffer and setRunning, and a click takes the shorter way through weatherBtnCallback;
 * blossoms and plankton have no switch and simply follow their conditions.
 */
#include "ui/weather/Weather.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "ui/weather/Falling.h"
#include "ui/weather/Fireworks.h"

using namespace engine;
using namespace items;

namespace {

using Town = const GameManager&;

bool stands(Town town, ItemList any) { return countStanding(town, any) > 0; }
bool hasSnow(Town town) { return stands(town, {whiteLightTree, giantSnowGlobe, christmasPyramid, snowCannon}); }
bool hasRain(Town town) { return stands(town, {blueHydrangeaBush, pinkHydrangeaBush.to(rainbowHydrangeaBush)}); }

std::string fireworksKey(int area) { return fillIn("fireworks_3rd_mode_%d", area); }

// By Weather::Kind.
constexpr struct {
    const char* button;
    // The key is made from the area, so each area remembers its own switch.
    std::string (*switchKey)(int area);
    void (*start)(Node& layer);
    bool (*isOffered)(Town);
} kinds[] = {
    {"btn_snow", saveKey::snow, showSnow, hasSnow},
    {"btn_rain", saveKey::rain, showRain, hasRain},
    {"btn_fireworks", fireworksKey, showFireworks,
     [](Town town) { return isInEvent() == SeasonEventId::summer2021 && town.nightMode; }},
};

std::string keyOf(Weather::Kind kind) { return kinds[kind].switchKey(GameManager::get().nowArea); }
bool isSwitchedOn(Weather::Kind kind) { return DataManager::get().loadData(keyOf(kind), false); }

// The layer's children tell whether it is filled, so repeated calls neither fill it twice nor
// restart what is falling.
void keepFilled(Node& layer, bool wanted, void (*fill)(Node&)) {
    if (wanted == (layer.childCount() > 0)) return;
    wanted ? fill(layer) : layer.clear();
}

void showSwarm(Node& layer) {
    for (int i = 0; i < planktonSwarm; ++i) showEsa(layer);
}

}  // namespace

bool Weather::init(const Buttons& buttons, std::function<void(bool)> onRain) {
    buttons_ = buttons;
    onRain_ = std::move(onRain);
    area_ = GameManager::get().nowArea;
    planktonLayer = add(make<Node>());
    for (Kind kind : {snow, rain, fireworks}) {
        layers[kind] = add(make<Node>());
        // The callback holds this, so a button must not be clicked once the Weather is gone.
        buttons_[kind]->onClick = [this, kind](Button&) { weatherBtnCallback(kind); };
    }
    blossomLayer = add(make<Node>());
    return true;
}

void Weather::checkWeather(bool zoomedOut) {
    const GameManager& game = GameManager::get();
    // The exchange stores the new area while it compares the old one, so a journey is noticed
    // once.
    const bool travelled = std::exchange(area_, game.nowArea) != game.nowArea;
    for (Kind kind : {snow, rain, fireworks}) {
        if (travelled) {
            // Leaves the saved switch alone, so the weather is there again on the next visit. With
            // the button hidden, followOffer takes an offer in the new area for a fresh one.
            setRunning(kind, false);
            buttons_[kind]->visible = false;
        }
        followOffer(kind);
    }
    layers[fireworks]->visible = zoomedOut;
    keepFilled(*blossomLayer, stands(game, {weepingCherryTree, cherryBlossomTree}) && !game.inRoom, showSakura);
    keepFilled(*planktonLayer, game.fevers.pearlFever && game.nowArea == pearlIsland, showSwarm);
}

// The button's visibility is the memory of the last offer. A change that comes while an item is
// being moved is left for a later call.
void Weather::followOffer(Kind kind) {
    const GameManager& game = GameManager::get();
    const bool offered = kinds[kind].isOffered(game) && !game.inRoom;
    // A lifted item has left the counts, but not the town.
    if (offered == buttons_[kind]->visible || game.placement.isMoving) return;
    buttons_[kind]->visible = offered;
    if (!isSwitchedOn(kind)) return;
    setRunning(kind, offered);
    // A room merely interrupts the weather: the switch stays on, and leaving the room starts it
    // again.
    if (game.inRoom) return;
    // Outside a room the end of the offer also turns the switch off, so an item that is put back
    // does not start the weather by itself.
    if (!offered) DataManager::get().saveData(keyOf(kind), false);
    game.setBGM();
}

void Weather::weatherBtnCallback(Kind kind) {
    playButtonSound();
    const bool on = !isSwitchedOn(kind);
    DataManager::get().saveData(keyOf(kind), on);
    setRunning(kind, on);
    GameManager::get().setBGM();
}

void Weather::setRunning(Kind kind, bool running) {
    if (std::exchange(running_[kind], running) == running) return;
    showOnOff(*buttons_[kind], kinds[kind].button, running);
    Node& layer = *layers[kind];
    // The fireworks chain through actions of the layer itself, so removing the children would not
    // end them.
    layer.stopAll();
    layer.clear();
    if (running) kinds[kind].start(layer);
    if (kind == rain) onRain_(running);
    if (kind == fireworks && !running) AudioManager::get().stopSfx();
}
