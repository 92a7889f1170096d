/*
 * Gives one login gift a day while a season calendar runs. takeSeasonLogin finds the window that
 * holds today, notes the day, gives what the day's plan says and adds the day to the received
 * list. A plan offers items in order of preference, and the first one not owned is granted; if
 * there is none, a substitute is paid. Days of a calendar count from 0, but the day saved under
 * dayKey is the day of the month.
 */
#include "missions/SeasonLogins.h"

#include "engine/core/Clock.h"
#include "foundation/DataManager.h"
#include "foundation/SavedList.h"
#include "missions/LoginGifts.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/tables/LoginGiftTables.h"
#include "town/tables/SpecialItemTables.h"

using namespace items;

namespace {

constexpr int incomeSeconds = 400;

// A window must lie within one month, as only day numbers are subtracted: 13 June, with firstDay
// 11, is day 2.
struct Window {
    Calendar calendar;
    int year, month, firstDay;
    const char *dayKey, *receivedKey;
};

// Gold and tickets are amounts. `money` stands for the town's income over incomeSeconds, worked
// out when it is paid.
struct Payment {
    int gold = 0, tickets = 0;
    bool money = false;
};

// The first of the items that is not owned yet, with the extra; else the substitute.
struct DayPlan {
    ShortList<Item, 2> items;
    Payment substitute, extra;
};

constexpr Payment money{.money = true};
constexpr Payment tickets(int count) { return {.tickets = count}; }

// clang-format off
constexpr Window windows[] = {
    {Calendar::spring,      2021,  4,  1, "spring_login_day_2021",    "spring_login_ed_2021"},
    {Calendar::june,        2021,  6, 11, "june_login_day_2021",      "june_login_ed_2021"},
    {Calendar::anniversary, 2021,  8,  9, "3rdyear_login_day",        "3rdyear_login_ed"},
    {Calendar::halloween,   2021, 10, 22, "halloween_2021_login_day", "halloween_2021_login_ed"},
    {Calendar::christmas,   2021, 12, 16, "xmas_2021_login_day",      "xmas_2021_login_ed"},
    {Calendar::catDay,      2022,  2, 19, "catday_login_day_2022",    "catday_2022_login_ed"},
};

// A day without items always pays its substitute: day 0 brings 20 gold. Day 2 brings the aquarium,
// or 40 gold if it is owned.
constexpr DayPlan springPlan[calendarDays] = {
    {{}, {20}}, {{}, money}, {{seasideAquarium}, {40}}, {{}, tickets(30)}, {{calicoCatBalloon}, {40}},
    {{tropicalBar}, {40}}, {{}, tickets(30)}, {{}, money}, {{}, tickets(30)}, {{tofuCatHouse}, {40}},
};

// The first choices are those of GIFT_ITEM_DATA.
constexpr struct {
    // On day 0 a player who lacks the item gets it with 20 gold, and one who owns it gets 40 gold
    // instead.
    Payment substitute, extra;
    std::optional<Item> secondChoice = {};
} junePlan[calendarDays] = {
    {{40}, {20}}, {tickets(10)}, {{0, 30, true}, money}, {{50}}, {money},
    {{0, 10, true}, tickets(30)}, {{50, 10}}, {{50}}, {money, {}, seasideAquarium}, {{100}, {}, barbecueGarden},
};

// The prizes of the lotteries that stand for the older calendars' special gifts.
constexpr struct {
    Item item;
    int group, entry;
} specialGifts[] = {{tofuCatHouse, ItemSet::summerFestival, 12}, {seasideAquarium, ItemSet::beachHoliday, 11},
                    {calicoCatBalloon, ItemSet::summerFestival, 11}};

// The number after each of these is its second piece, so both must stay neighbours in the
// numbering.
const ItemList firstPieces = {christmasCampTent, christmasCampTable, giftParcelStack, catMailbox, sittingCatLamp,
                              tallCatScratcher,  cardboardCatBox};
// Second pieces that are still offered when the first is already owned. Others come only along
// with their first piece.
const ItemList piecesGivenAlone = {christmasCampBench, christmasCampfire};
// clang-format on

Payment substituteOf(int code) {
    // Codes 0 to 2 pick a row, and larger ones are the gold itself: 2 gives 50 gold and 10
    // tickets, 40 gives 40 gold.
    constexpr Payment small[] = {money, tickets(30), {50, 10}};
    return code < std::ssize(small) ? small[code] : Payment{code};
}

DayPlan planOf(Calendar calendar, int day) {
    if (calendar == Calendar::spring) return springPlan[day];
    if (calendar != Calendar::june) {
        // The table begins with the anniversary as row 0, so later calendars must follow it in the
        // enum in the order of the rows.
        const LoginGift& gift = LOGIN_GIFT_DATA[int(calendar) - int(Calendar::anniversary)][day];
        return {gift.items, substituteOf(gift.substitute)};
    }
    const auto& [substitute, extra, secondChoice] = junePlan[day];
    DayPlan plan{{GIFT_ITEM_DATA[0][day]}, substitute, extra};
    // Added last, so it is reached only when the first choice is owned.
    if (secondChoice) plan.items.push_back(*secondChoice);
    return plan;
}

bool owns(Item item) { return isRepeatLoginItem(item.type, item.number); }

std::optional<Item> firstNotOwned(const DayPlan& plan) {
    for (const Item item : plan.items) {
        if (!owns(item)) return item;
        // An owned first piece may have left its partner missing; it is offered before the plan's
        // next item.
        const std::optional<Item> second = secondPieceOf(item);
        if (second && isAmong(*second, piecesGivenAlone) && !owns(*second)) return second;
    }
    return {};
}

void grant(Calendar calendar, Item item) {
    // The older calendars give these through their lottery entry and return at once, without a
    // look at a second piece. The comparison relies on spring and june coming before the other
    // calendars in the enum.
    for (const auto& special : specialGifts)
        if (calendar <= Calendar::june && special.item == item) return getSpLogin(special.group, special.entry);
    getLoginItem(item.type, item.number);
    // Brings the second piece along in the same way. The recursion stops at a piece that is owned
    // or is not among firstPieces.
    if (const std::optional<Item> second = secondPieceOf(item); second && !owns(*second)) grant(calendar, *second);
}

SeasonGift give(Calendar calendar, int day) {
    GameManager& game = GameManager::get();
    const DayPlan plan = planOf(calendar, day);
    const std::optional<Item> item = firstNotOwned(plan);
    if (item) grant(calendar, *item);

    // The extra comes on top of an item, the substitute in place of one, so a day never pays both.
    const Payment payment = item ? plan.extra : plan.substitute;
    if (payment.gold > 0) game.addGold(payment.gold);
    if (payment.tickets > 0) game.addTicket(payment.tickets);
    return {item, payment.gold, payment.tickets, payment.money ? game.videoAddMoney(incomeSeconds, true) : 0};
}

// Null unless its gift of that day is still to come.
const Window* windowDue(const engine::LocalTime& today) {
    for (const Window& window : windows) {
        const int day = today.day - window.firstDay;
        if (today.year != window.year || today.month != window.month || day < 0 || day >= calendarDays) continue;
        // Compares days of the month: with 12 saved, the gift is due on the 13th but not again on
        // the 12th. A day that was missed is not made up for.
        return DataManager::get().loadData(window.dayKey, 0) < today.day ? &window : nullptr;
    }
    return nullptr;
}

}  // namespace

bool isSeasonLoginDue() { return windowDue(engine::Clock::get().local()); }

std::optional<SeasonLogin> takeSeasonLogin() {
    const engine::LocalTime today = engine::Clock::get().local();
    const Window* window = windowDue(today);
    if (!window) return {};

    // From here on windowDue finds nothing for today, so a second call returns empty instead of
    // giving twice.
    DataManager::get().saveData(window->dayKey, today.day);
    const int day = today.day - window->firstDay;
    SavedList received = SavedList::load(window->receivedKey);
    // The received days are read before today is added below, so they are the earlier ones. Braces
    // evaluate from left to right, which puts give after that reading.
    const SeasonLogin login{window->calendar, day, received.numbers(), give(window->calendar, day)};
    received.records.push_back({day});
    received.save(window->receivedKey);
    return login;
}

// Empty for an item that is not among firstPieces, which includes the second pieces given alone.
std::optional<Item> secondPieceOf(Item item) {
    if (!isAmong(item, firstPieces)) return {};
    return Item{item.type, item.number + 1};
}
