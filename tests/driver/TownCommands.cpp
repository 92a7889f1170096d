#include <algorithm>
#include <stdexcept>

#include "app/MainScene.h"
#include "driver/Builder.h"
#include "driver/Commands.h"
#include "engine/scene/Stage.h"
#include "engine/store/Store.h"
#include "foundation/DataManager.h"
#include "map/MainLayer.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

constexpr std::string_view plainKeys[] = {"KEY_SOCIAL_MEDIA_PROMOTION_SHOW_COUNT", "KEY_SOCIAL_MEDIA_PROMOTION_TIME",
                                          "device_id"};
constexpr std::string_view switchKeys[] = {"KEY_AUDIO", "KEY_AUDIO_BGM", "KEY_AUDIO_SFX", "KEY_HAPTIC", "KEY_NOTIF"};
constexpr std::string_view volumeKeys[] = {"KEY_AUDIO_VOLUME", "KEY_AUDIO_BGM_VOLUME", "KEY_AUDIO_SFX_VOLUME"};

bool isEnciphered(std::string_view key) { return std::ranges::count(plainKeys, key) == 0; }

// The device's own settings are numbers and flags; the save is all texts.
Value readable(const std::string& key, const Value& stored) {
    return stored.text() ? DataManager::get().loadData(key, "", isEnciphered(key)) : stored;
}

Reply get(Session&, Words& words) {
    const std::string key = words.text();
    return {{"value", readable(key, Store::get().read(key))}};
}

Reply set(Session&, Words& words) {
    const std::string key = words.text(), value = words.text();
    Store& store = Store::get();
    // clang-format off
    if (std::ranges::count(switchKeys, key)) store.write(key, numberOf(value) != 0);
    else if (std::ranges::count(volumeKeys, key)) store.write(key, numberOf(value));
    else if (key == "KEY_USER_CONSENT") store.write(key, int64_t(numberOf(value)));
    else DataManager::get().saveData(key, value, isEnciphered(key));
    // clang-format on
    store.commit();
    return {};
}

Reply store(Session&, Words&) {
    Reply entries = Store::get().entries().members();
    for (auto& [key, value] : entries) value = readable(key, value);
    return {{"store", std::move(entries)}};
}

MainScene& mainScene() {
    auto* scene = dynamic_cast<MainScene*>(Stage::get().scenes.running());
    if (!scene) throw std::runtime_error("the town is not on the screen yet");
    return *scene;
}

Value buildings(const GameManager& game) {
    Value::List list;
    for (const Build& build : game.builds)
        list.push_back(Reply{{"type", build.getType()},
                             {"number", build.getNum()},
                             {"tile", build.getLocation()},
                             {"turned", build.getTurn()}});
    return list;
}

// Those that have been built; 18 and 19 are the shops of the area on show.
Value shops(const GameManager& game) {
    constexpr std::pair<int, int> idRanges[] = {{0, 19}, {1000, 1040}, {2000, 2005}};
    Value::List list;
    for (const auto& [first, last] : idRanges)
        for (int id = first; id <= last; ++id)
            if (game.getShopLv(id) > 0)
                list.push_back(Reply{{"id", id}, {"level", game.getShopLv(id)}, {"products", game.getProduct(id)}});
    return list;
}

Value news(const NewsQueue& queue) {
    Value::List list(queue.shown().begin(), queue.shown().end());
    list.insert(list.end(), queue.waiting().begin(), queue.waiting().end());
    return list;
}

Reply town(Session&, Words&) {
    mainScene();
    const GameManager& game = GameManager::get();
    return {{"area", game.nowArea},         {"level", game.progress.townLv}, {"money", game.getMyMoney().toNumString()},
            {"gold", game.getMyGold()},     {"tickets", game.getMyTicket()}, {"pearls", game.getMyPearl()},
            {"night", game.nightMode},      {"event", game.eventId},         {"tutorial", game.currentTutorial},
            {"buildings", buildings(game)}, {"shops", shops(game)},          {"news", news(game.news)}};
}

Reply area(Session&, Words& words) {
    const double number = words.number();
    if (number < 1 || number > areaTotal || number != int(number)) throw std::runtime_error("areas are 1 to 13");
    mainScene().uiLayer->changeArea(int(number));
    return {};
}

Reply night(Session&, Words& words) {
    const double on = words.number();
    if (on != 0 && on != 1) throw std::runtime_error("night is 0 or 1");
    UILayer& hud = *mainScene().uiLayer;
    if (GameManager::get().nightMode != bool(on)) hud.switchNight();
    return {};
}

Reply fill(Session&, Words& words) {
    MainLayer& map = *mainScene().uiLayer->mainLayer;
    map.cancelAllMenu();
    fillArea(uint32_t(words.numberOr(1)));
    map.resetPeople();
    return {};
}

constexpr Command commands[] = {{"get", get},   {"set", set},     {"store", store}, {"town", town},
                                {"area", area}, {"night", night}, {"fill", fill}};

}  // namespace

std::span<const Command> townCommands() { return commands; }
