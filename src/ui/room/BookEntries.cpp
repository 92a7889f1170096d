/*
 * Turns the game's tables into the lists that the encyclopedia shows. For people and animals it
 * walks through the figure table, drops those without a page, and looks up exceptions for picture
 * and season in the small tables below. Gimmicks and gifts are plain counted lists, and shops are
 * gathered from three groups according to the town's progress. Entries carry the id under which
 * the saved book knows them, so a list's order may differ from its ids.
 */
#include "ui/room/BookEntries.h"

#include <span>

#include "engine/core/Format.h"
#include "foundation/LocaleManager.h"
#include "missions/Books.h"
#include "missions/Recipes.h"
#include "missions/Unlocks.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/ShopOrder.h"
#include "town/tables/FigureTables.h"
#include "ui/room/Gifts.h"

using namespace engine;
using namespace figures;

namespace {

// How the picture of a few is named, in place of the rule of their book.
struct Portrait {
    // Figures in no row take the usual pattern of their kind, chosen in entryOf.
    FigureList figures;
    std::string_view pattern;
};

struct Season {
    // A figure in no row belongs to no set: its entry gets -1, and its card no tag.
    FigureList figures;
    int set;
};

// The books about things count through a list of names and of pictures.
struct Catalogue {
    // Ids run from 0 to count - 1, while the pictures are numbered from 1 to count.
    int count;
    std::string_view nameKey, pattern;
};

// clang-format off
const Portrait portraits[] = {
    {{stageGuitarHero.to(stageRapStar)},                "action_%s_01.png"},
    {{shrineSweepingMaiden, templeBellRinger},          "front_%s_01_r.png"},
    {{blueKimonoWorshipper.to(greenKimonoWorshipper)},  "front_%s_02_l.png"},
    {{modernBobLady, hulaHoopGirl, longNeckLady, paperLanternGhost, oneEyedTofuBoy, twoMouthedLady, wolfSuitFather,
      puppetShowMother, newYearFather.to(bambooStiltsBoy)}, "front_%s_01_l.png"},
    {{shySeaMaiden},                                    "front_%s_14.png"},
    {{giantSeaShadow},                                  "front_%s_4_04.png"},
    {{proudTownGoose.to(whiteCabbageButterfly)},        "front_%s_01.png"},
    {{riverOtter},                                      "animal_%s_stop_01.png"},
    {{fireflyFairy},                                    "animal_%s_01.png"},
    {{redDragonfly, blueDragonfly},                     "animal_front_%s_1.png"},
    {{spoutingLittleWhale},                             "animal_front_%s_water_01.png"},
    {{orangeStarfish.to(hermitCrab)},                   "animal_front_%s.png"},
};

const Season seasons[] = {
    {{littleBroomWitch.to(bedSheetGhost), midnightClockVampire, hauntedTreeBat, pumpkinPiglet,
      floatingLittleGhost.to(pumpkinPatchMoth)}, ItemSet::halloween},
    {{longScarfStudent, reindeerSuitHelper, littleReindeerCalf, snowHutPenguin}, ItemSet::christmas},
    {{newYearKimonoGirl.to(riceCakeGuest), lionDancePerformer, blueKimonoWorshipper.to(greenKimonoWorshipper),
      newYearFather.to(paperKiteGranddad)}, ItemSet::newYear},
    {{ringJugglingClown.to(assistantMother), batWingCat.to(lionManeCat)}, ItemSet::halloweenCircus},
    {{woodenToyCarver.to(blanketWrappedKid), whiteSnowHare.to(whiteSnowGrouse)}, ItemSet::christmasMarket},
    {{marblePlayingBoy.to(retroMother), retroCalicoCat}, ItemSet::retroStreet},
    {{riverImp.to(giantSeaShadow), twoTailedCalicoCat}, ItemSet::ghostNight},
    {{santaFather, santaMother, bigForestBear.to(newYearCalicoCat)}, ItemSet::christmasTown},
};

// They have a book of their own, or none.
const FigureList unlisted = {redHairedTreeSprite.to(neonSignGhost), firTreeOwl};

// A count here must match the names and pictures that exist, since entriesOf asks for them without
// a check. With 37, the last entry has id 36 and happy_gimmick_37.png.
constexpr Catalogue goodGimmicks{37, "GIMMICK_NAME", "happy_gimmick_%02d.png"},
                    badGimmicks{gimmickKindCount, "OJAMA_NAME", "hindrance_gimmick_%02d.png"};
// clang-format on

// Two people who come together have a card of their own among the others.
constexpr int pairSlot = 53;

// Answers the first row that lists the figure, so an earlier row wins over a later one. The
// pointer leads into the table itself and is null when no row fits.
template <class Row>
const Row* rowAbout(Figure who, std::span<const Row> rows) {
    const auto row = std::ranges::find_if(rows, [&](const Row& each) { return who.is(each.figures); });
    return row == rows.end() ? nullptr : &*row;
}

// Joins three sources: the line gives page and name, the portrait row the file pattern, the season
// row the set. A line with a name number takes that one from the list under its key; without one,
// the key alone names it.
BookEntry entryOf(const FigureLine& line) {
    const Portrait* portrait = rowAbout<Portrait>(line.who, portraits);
    const Season* season = rowAbout<Season>(line.who, seasons);
    const std::string_view usual = line.who.isAnimal ? "animal_front_%s_01.png" : "front_%s_01.png";
    return {line.page,
            line.name.empty() ? LocalizedString(line.nameKey) : LocalizedString(line.nameKey, {line.name[0]}),
            fillIn(portrait ? portrait->pattern : usual, line.frame), season ? season->set : -1};
}

std::vector<BookEntry> figuresOfBook(int book) {
    std::vector<BookEntry> entries;
    for (const FigureLine& line : FIGURE_DATA) {
        // Left out before the choice of book, so these figures appear neither among the people nor
        // among the animals.
        if (line.page == noPage || line.who.is(unlisted)) continue;
        // Both sides are compared as booleans: the book of animals takes the animals, and any
        // other number that comes here takes the people.
        if (line.who.isAnimal == (book == Book::animals)) entries.push_back(entryOf(line));
    }
    std::ranges::sort(entries, {}, &BookEntry::id);
    // After sorting, the card with the lowest id is first. The rotation moves it to index 53 and
    // shifts the 53 cards after it one place forward; from index 54 on, nothing moves. The list
    // must hold at least 54 people, or the range would run past its end.
    if (book == Book::people) std::rotate(entries.begin(), entries.begin() + 1, entries.begin() + pairSlot + 1);
    return entries;
}

std::vector<BookEntry> entriesOf(const Catalogue& book) {
    std::vector<BookEntry> entries;
    // The name is looked up with i and the picture with i + 1, so entry 0 shows picture 01.
    for (int i = 0; i < book.count; ++i)
        entries.push_back({i, LocalizedString(book.nameKey, {i}), fillIn(book.pattern, i + 1)});
    return entries;
}

std::vector<BookEntry> gifts() {
    std::vector<BookEntry> entries;
    for (int gift = 0; gift < giftCount; ++gift)
        entries.push_back({gift, LocalizedString("PERESENT_NAME", {gift}), giftFrame(gift, 'l')});
    return entries;
}

}  // namespace

std::vector<BookEntry> entriesOfBook(int book) {
    switch (book) {
    case Book::gifts: return gifts();
    case Book::goodGimmicks: return entriesOf(goodGimmicks);
    case Book::badGimmicks: return entriesOf(badGimmicks);
    // The books of people and of animals both end here; figuresOfBook tells them apart.
    default: return figuresOfBook(book);
    }
}

// Looks at as many ids as the book has cards of its own; those of the cards go further.
bool hasUnseenEntry(int book) {
    // Entries with a negative id are not counted, since they would make the search below one id
    // too long.
    const auto cards = std::ranges::count_if(entriesOfBook(book), [](const BookEntry& entry) { return entry.id >= 0; });
    for (int id = 0; id < cards; ++id)
        if (isBooked(book, id, false) == BookPage::unseen) return true;
    return false;
}

// Levels are looked up by the place in the shop order, which takes the id together with the area.
int BookShop::level() const { return getBookShopLv(ShopManager::getArrayShopOrder(id, area)); }

int BookShop::design() const { return getShopDesignLv(id, area); }

std::vector<BookShop> shopsOfBook() {
    const GameManager& game = GameManager::get();
    std::vector<BookShop> shops;
    // The ramen shop is listed even when isUnlocked would not name it; the other common shops must
    // be unlocked.
    for (int id : commonShopsInOrder())
        if (id == items::ramenShop.number || isUnlocked(BuildType::shop, id)) shops.push_back({id, game.nowArea});
    // Two area shops belong to each area, and one more joins with each town level. Level 3 adds
    // the second shop of the area opened as number 2, as 3 % 2 = 1 and 3 / 2 + 1 = 2. The second
    // condition ends the list when the area shops run out, however high the town has risen.
    for (int level = 0; level <= game.progress.townLv && level < areaShopCount; ++level)
        shops.push_back({firstAreaShop.number + level % 2, areaOpenedAs(level / 2 + 1)});
    for (int id : getCombinedNumbers(BuildType::shop, false)) shops.push_back({id, game.nowArea});
    return shops;
}
