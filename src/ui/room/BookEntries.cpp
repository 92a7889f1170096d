#include "ui/room/BookEntries.h"

#include <span>

#include "foundation/LocaleManager.h"
#include "missions/Books.h"
#include "missions/Recipes.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ShopLevels.h"
#include "town/ShopLists.h"
#include "town/ShopManager.h"
#include "ui/room/Gifts.h"

using namespace engine;

namespace {

// Each table is by the position in its book, and its first row that fits counts.
struct Positions {
    int first, last = first;
};

// The id, and the place of the name in its list, lie so far from the position.
struct Naming {
    Positions positions;
    int toId;
    std::string_view nameKey;
    int toName;
};

struct Picture {
    Positions positions;
    std::string_view pattern;
    int toNumber;
};

struct Set {
    Positions positions;
    int set;
};

struct Contents {
    std::span<const Naming> namings;
    std::span<const Picture> pictures;
    std::span<const Set> sets;

    int count() const { return namings.back().positions.last + 1; }
};

constexpr auto person = "front_%03d_01.png", personLeft = "front_%03d_01_l.png", animal = "animal_front_%03d_01.png";

// clang-format off
constexpr Naming peopleNamings[] = {
    {{0, 15}, 0, "PEOPLE_NAME", 0}, {{16, 147}, 7, "SP_PEOPLE_NAME", -16}, {{148, 173}, 20, "SP_PEOPLE_NAME", -3}};
constexpr Picture peoplePictures[] = {
    {{0, 15},    person, 1},
    {{64, 67},   person, 10},
    {{68, 70},   "action_%03d_01.png", 10},
    {{73, 83},   person, 8},
    {{84, 86},   person, -13},
    {{92, 93},   "front_%03d_01_r.png", 7},
    {{16, 116},  person, 7},
    {{117, 119}, "front_%03d_02_l.png", 8},
    {{120, 122}, person, 8},
    {{131, 132}, personLeft, 9},
    {{138, 139}, personLeft, 9},
    {{141, 142}, personLeft, 9},
    {{144, 145}, personLeft, 9},
    {{123, 143}, person, 9},
    {{146},      "front_%03d_14.png", 9},
    {{147},      "front_%03d_4_04.png", 9},
    {{150, 152}, personLeft, 22},
    {{148, 173}, person, 22},
};
constexpr Set peopleSets[] = {
    {{44, 49}, 1}, {{73}, 1}, {{53, 54}, 2}, {{55, 57}, 3}, {{83}, 3}, {{117, 119}, 3}, {{150, 153}, 3},
    {{102, 111}, 16}, {{112, 116}, 18}, {{123, 134}, 21}, {{135, 147}, 22}, {{148, 149}, 23}};

constexpr Naming animalNamings[] = {{{0, 78}, 0, "ANIMAL_NAME", 0}, {{79, 97}, 1, "ANIMAL_NAME", 1}};
constexpr Picture animalPictures[] = {
    {{0, 5},   person, 17},
    {{23},     "animal_%03d_stop_01.png", 17},
    {{26},     "animal_%d_01.png", 25},
    {{35, 36}, "animal_front_%03d_1.png", 25},
    {{27, 37}, animal, 25},
    {{38, 45}, animal, 5},
    {{49},     "animal_front_%03d_water_01.png", 17},
    {{54, 57}, "animal_front_%03d.png", 17},
    {{6, 78},  animal, 17},
    {{79, 97}, animal, 18},
};
constexpr Set animalSets[] = {
    {{8, 9}, 1}, {{32, 34}, 1}, {{10, 11}, 2}, {{61, 71}, 16}, {{72, 74}, 18}, {{75}, 21}, {{76}, 22}, {{77, 97}, 23}};

constexpr Naming giftNamings[] = {{{0, giftCount - 1}, 0, "PERESENT_NAME", 0}};
constexpr Naming goodNamings[] = {{{0, 36}, 0, "GIMMICK_NAME", 0}};
constexpr Picture goodPictures[] = {{{0, 36}, "happy_gimmick_%02d.png", 1}};
constexpr Naming badNamings[] = {{{0, gimmickKindCount - 1}, 0, "OJAMA_NAME", 0}};
constexpr Picture badPictures[] = {{{0, gimmickKindCount - 1}, "hindrance_gimmick_%02d.png", 1}};

constexpr Contents books[Book::count] = {
    {peopleNamings, peoplePictures, peopleSets},
    {animalNamings, animalPictures, animalSets},
    {giftNamings},
    {goodNamings, goodPictures},
    {badNamings, badPictures},
};
// clang-format on

// Two people who come together have a card of their own among the others.
constexpr int pairId = -2, pairSlot = 53;

template <class Row>
const Row* rowAt(int position, std::span<const Row> rows) {
    for (const Row& row : rows)
        if (position >= row.positions.first && position <= row.positions.last) return &row;
    return nullptr;
}

BookEntry entryAt(int position, const Contents& book) {
    const Naming& naming = *rowAt(position, book.namings);
    const Picture* picture = rowAt(position, book.pictures);
    const Set* set = rowAt(position, book.sets);
    return {position + naming.toId, LocalizedString(naming.nameKey, {position + naming.toName}),
            picture ? format(picture->pattern, position + picture->toNumber) : giftFrame(position, 'l'),
            set ? set->set : -1};
}

}  // namespace

std::vector<BookEntry> entriesOfBook(int book) {
    std::vector<BookEntry> entries;
    for (int position = 0; position < books[book].count(); ++position)
        entries.push_back(entryAt(position, books[book]));
    if (book == Book::people)
        entries.insert(entries.begin() + pairSlot,
                       {pairId, LocalizedString("DOUBLE_SP_PEOPLE_NAME"), "front_60_01.png"});
    return entries;
}

bool hasUnseenEntry(int book) {
    for (int id = 0; id < books[book].count(); ++id)
        if (isBooked(book, id, false) == BookPage::unseen) return true;
    return false;
}

int BookShop::level() const { return getBookShopLv(ShopManager::getArrayShopOrder(id, area)); }

int BookShop::design() const { return getShopDesignLv(id, area); }

std::vector<BookShop> shopsOfBook() {
    const GameManager& game = GameManager::get();
    std::vector<BookShop> shops;
    for (int id : commonShopsInOrder())
        if (id == 0 || isUnlocked(BuildType::shop, id)) shops.push_back({id, game.nowArea});
    for (int level = 0; level <= game.progress.townLv && level < areaShopCount; ++level)
        shops.push_back({firstAreaShop.number + level % 2, areaOpenedAs(level / 2 + 1)});
    for (int id : getCombinedNumbers(BuildType::shop, false)) shops.push_back({id, game.nowArea});
    return shops;
}
