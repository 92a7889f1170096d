/*
 * Reads and changes the save and the town behind the screen. The commands get, set and store work
 * on the store alone and need no town, while those that touch the map or the heads-up display go
 * through mainScene, which throws until the town is running. The settle command serves both cases
 * and checks for itself which one it is in. Replies are built from the live game objects at the
 * moment of the call.
 */
#include <algorithm>
#include <stdexcept>

#include "app/MainScene.h"
#include "app/OpeningScene.h"
#include "driver/Builder.h"
#include "driver/Commands.h"
#include "engine/scene/Stage.h"
#include "engine/store/Store.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/Today.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "map/crowd/Population.h"
#include "missions/DailyMissions.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/Tiles.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// Texts under these keys are saved as they are; every other text is enciphered. Reading and
// writing both ask isEnciphered, so they agree on each key.
constexpr std::string_view plainKeys[] = {"KEY_SOCIAL_MEDIA_PROMOTION_SHOW_COUNT", "KEY_SOCIAL_MEDIA_PROMOTION_TIME",
                                          "device_id"};
// These two lists decide the type that set writes: a flag for a switch, a number for a volume.
constexpr std::string_view switchKeys[] = {"KEY_AUDIO", "KEY_AUDIO_BGM", "KEY_AUDIO_SFX", "KEY_HAPTIC", "KEY_NOTIF"};
constexpr std::string_view volumeKeys[] = {"KEY_AUDIO_VOLUME", "KEY_AUDIO_BGM_VOLUME", "KEY_AUDIO_SFX_VOLUME"};

bool isEnciphered(std::string_view key) { return std::ranges::count(plainKeys, key) == 0; }

// The device's own settings are numbers and flags; the save is all texts.
Value readable(const std::string& key, const Value& stored) {
    // A text is loaded again by its key through DataManager, which deciphers it where needed; any
    // other value is returned as stored.
    return stored.text() ? DataManager::get().loadData(key, "", isEnciphered(key)) : stored;
}

Reply get(Session&, Words& words) {
    const std::string key = words.text();
    return {{"value", readable(key, Store::get().read(key))}};
}

// The key decides the type: KEY_AUDIO with 0 writes false, a volume its number, the consent a
// whole number, and anything else a text through DataManager. A value that should be a number but
// is none throws before anything is written. The commit at the end saves the change at once.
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
    // A copy, so that making the values readable leaves the store itself enciphered.
    Reply entries = Store::get().entries().members();
    for (auto& [key, value] : entries) value = readable(key, value);
    return {{"store", std::move(entries)}};
}

MainScene& mainScene() {
    // Null while another scene runs, such as the opening or the gallery.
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
    Value::List list;
    for (const int id : allShopIds)
        if (getShopLv(id) > 0)
            list.push_back(Reply{{"id", id}, {"level", getShopLv(id)}, {"products", getProduct(id)}});
    return list;
}

// What is on show comes first, then what still waits, each in the order of the queue.
Value news(const NewsQueue& queue) {
    Value::List list(queue.shown().begin(), queue.shown().end());
    list.insert(list.end(), queue.waiting().begin(), queue.waiting().end());
    return list;
}

Reply describe(const People& figure, bool walker) {
    // Indexed by the number of the activity, so the order must follow that enum; its first two
    // values both count as standing.
    constexpr const char* states[] = {"standing", "standing", "walking", "indoors", "acting"};
    const Vec2 middle = figure.body->toWorld(figure.body->middle());
    // A body that is not shown reports "hidden" whatever its activity, and the mood is -1 while
    // its balloon is not visible. The place is the middle of the body in the world.
    return {{"kind", figure.kind},
            {"animal", figure.isAnimal},
            {"hindrance", figure.isHindrance},
            {"walker", walker},
            {"tile", figure.tile},
            {"direction", figure.direction},
            {"state", figure.body->shown() ? states[int(figure.activity)] : "hidden"},
            {"action", figure.playedAction},
            {"mood", figure.balloon->visible ? figure.mood : -1},
            {"picture", figure.body->describe().picture},
            {"mirrored", figure.body->mirrored},
            {"x", middle.x},
            {"y", middle.y}};
}

Value people(const Crowd& crowd) {
    Value::List list;
    for (const People* walker : crowd.walkers) list.push_back(describe(*walker, true));
    for (const People* companion : crowd.companions) list.push_back(describe(*companion, false));
    return list;
}

Reply town(Session&, Words&) {
    // Comes first, so the command throws before it reads anything when there is no town.
    const UILayer& hud = *mainScene().uiLayer;
    const GameManager& game = GameManager::get();
    return {{"area", game.nowArea},
            {"level", game.progress.townLv},
            {"money", game.getMyMoney().toNumString()},
            {"gold", game.getMyGold()},
            {"tickets", game.getMyTicket()},
            {"pearls", game.getMyPearl()},
            {"night", game.nightMode},
            {"event", game.eventId},
            {"home", hud.isHome()},
            {"tutorial", game.currentTutorial},
            {"tutorialPage", Tutorial::get().page},
            {"pendingTutorial", game.pendingTutorial},
            {"hindrance", getGimmickNum()},
            {"buildings", buildings(game)},
            {"shops", shops(game)},
            {"people", people(hud.mainLayer->map().crowd)},
            {"news", news(game.news)}};
}

Reply area(Session&, Words& words) {
    const double number = words.number();
    // The limits are tested first, so the conversion to int only sees small numbers; it then
    // refuses fractions such as 2.5.
    if (number < 1 || number > areaTotal || number != int(number)) throw std::runtime_error("areas are 1 to 13");
    mainScene().uiLayer->changeArea(int(number));
    isFirstEnter(int(number));  // its story counts as told
    return {};
}

Reply night(Session&, Words& words) {
    const double on = words.number();
    if (on != 0 && on != 1) throw std::runtime_error("night is 0 or 1");
    UILayer& hud = *mainScene().uiLayer;
    // switchNight only toggles, so it is called just when the mode differs; asking for night twice
    // leaves it night.
    if (GameManager::get().nightMode != bool(on)) hud.switchNight();
    return {};
}

Reply fill(Session&, Words& words) {
    MainLayer& map = *mainScene().uiLayer->mainLayer;
    map.cancelAllMenu();
    // Counted before the area is filled, because the crowd is given only the difference: growing
    // from 40 to 65 adds 25 people.
    const int before = populationSize();
    fillArea(uint32_t(words.numberOr(1)));
    map.map().crowd.addPeople(populationSize() - before);
    map.resetPeople();
    return {};
}

Reply tile(Session&, Words& words) {
    const int number = words.integer();
    // Throws for a number outside the grid, before the grid is asked about it.
    const Vec2 at = placeOfTile(number);
    const GameManager& game = GameManager::get();
    // Free means that the grid does not disable the tile and nothing is built on it.
    return {{"x", at.x}, {"y", at.y}, {"free", !Grid(game.nowArea).isDisabled(number) && !isBuiltTile(number)}};
}

// Whole rounds, with the factors of this moment.
Reply earn(Session& session, Words& words) {
    // Called only for its check: without a running town this throws before any money is paid.
    mainScene();
    const double seconds = words.seconds();
    // 100 seconds with a gain time of 30 make 3 rounds, and the 10 left over pay nothing. A gain
    // time of 0 gives no rounds instead of a division by zero.
    const auto rounds = [&](float gainTime) { return gainTime > 0 ? float(std::floor(seconds / gainTime)) : 0.f; };
    GameManager& game = GameManager::get();
    const auto pay = [&](const TrillionNumber& amount) {
        if (amount > 0) game.addMoney(amount, true, false);
    };
    // Each copy of a shop pays in every round: 2 copies over 3 rounds bring 6 times its gain.
    for (int shop : allShopIds) {
        const int copies = getShopNum(shop);
        if (copies > 0) pay(game.getGain(shop, true) * (float(copies) * rounds(getShopGainTime(shop))));
    }
    // The income of the other areas is paid by slot, with the gain time of that slot.
    for (int slot = 0; slot < shopSlotCount; ++slot)
        pay(game.gainOtherArea(slot) * rounds(ShopManager::get().getGainTime(slot, true)));
    // Only the clock moves on; no frame runs, so nothing in the town is animated for this time.
    session.clock.advance(seconds);
    return {};
}

// For the start that is under way on the splash, or else for the next one.
Reply settle(Session& session, Words& words) {
    constexpr int lastTutorial = 25;
    // The numbers given are tutorials to leave open: with 5 and 6, all others up to the last are
    // marked as done.
    std::vector<int> stillToCome;
    while (!words.atEnd()) stillToCome.push_back(words.integer());

    GameManager& game = GameManager::get();
    DataManager& data = DataManager::get();
    // A language that was chosen before is kept.
    const bool languageChosen = !Store::get().read(saveKey::languageFolder).isNull();
    if (!languageChosen) LocaleManager::get().setLanguage(LocaleManager::deviceLanguage());  // as the opening offers
    // A town that is already running keeps its data; only before that is it initialized here.
    if (!dynamic_cast<MainScene*>(Stage::get().scenes.running())) game.initData();           // lays the first ruins
    for (int id = 1; id <= lastTutorial; ++id) {
        // Those already finished are passed over, so the command can be repeated without ending
        // them again.
        if (isIn(id, stillToCome) || getTutor(id)) continue;
        // The end of that one would open the island's missions.
        id == TutorialId::pearlIsland ? data.saveData(saveKey::tutorial(id), true) : endTutor(id);
    }
    addDaily();
    data.saveData(saveKey::openingSeen, true);
    data.saveData(saveKey::loginDay, todayText());
    data.saveData(saveKey::pearlVideoTime, session.clock.now());
    // One commit for everything written above.
    Store::get().commit();
    return {};
}

constexpr Command commands[] = {{"get", get},     {"set", set},   {"store", store}, {"town", town}, {"area", area},
                                {"night", night}, {"fill", fill}, {"tile", tile},   {"earn", earn}, {"settle", settle}};

}  // namespace

// Valid tiles run from 0 to one below the tile count. It needs the running town, since the place
// comes from its map, and the tap command uses it as well.
Vec2 placeOfTile(int tile) {
    const AreaMap& map = mainScene().uiLayer->mainLayer->map();
    if (tile < 0 || tile >= map.layout.grid.tileCount()) throw std::runtime_error("no such tile");
    return map.tileToPos(tile);
}

std::span<const Command> townCommands() { return commands; }
