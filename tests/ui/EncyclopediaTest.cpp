/*
 * Plays through the encyclopedia and the design page the way a player would, with scripted taps,
 * and compares what is drawn with the game's own data. The tests start a town, open the book from
 * the room through openBook() and then look at the one table on screen through list(). State is
 * set directly on game() where playing up to it would take too long. Several tests end by asking
 * missing() for pictures that could not be found, so they first have to bring every card or sprite
 * of interest into being.
 */
#include <set>

#include "engine/sprite/Pictures.h"
#include "engine/widget/TableView.h"
#include "foundation/LocaleManager.h"
#include "missions/Books.h"
#include "sprites/ShopSprite.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "ui/RoomFixture.h"
#include "ui/room/BookCards.h"
#include "ui/room/DesignPage.h"

using namespace engine;
using testing::IsEmpty;

namespace {

class EncyclopediaTest : public RoomFixture {
protected:
    void openBook() {
        enterRoom();
        tap("btn_databook.png");
    }

    // Takes the first table among the visible nodes, so the book must already be open. Without one
    // it throws, which fails the test with a message instead of returning a reference to nothing.
    static TableView& list() {
        for (Node* node : visibleNodes())
            if (auto* table = dynamic_cast<TableView*>(node)) return *table;
        throw std::logic_error("no list shows");
    }

    // Works from the width of the whole content, one card and a gap of 10 for each entry, so cards
    // outside the view count too.
    static int cardCount() { return int(list().contentSize().w / (cardSize.w + 10)); }
};

TEST_F(EncyclopediaTest, EveryCardOfEveryBookHasItsOwnPictureAndAName) {
    const std::pair<const char*, int> books[] = {{"people", 175},
                                                 {"animal", 98},
                                                 {"area_limited_gift", 12},
                                                 {"area_limited_gimmick", 37},
                                                 {"hindrance_gimmick", 9}};
    launchTown();
    openBook();
    for (int book = 0; book < Book::count; ++book) {
        game().collection.books[book].replace({});  // without those who have walked by
        play(fillIn("tap btn_%s_off.png", books[book].first));
        // The number of cards must not depend on what has been found: the book was emptied just
        // above.
        EXPECT_EQ(cardCount(), books[book].second);
        EXPECT_EQ(list().percent(), 0);
        // Five is the number of cards in view, not of entries: a book of 175 shows as many
        // placeholders as one of 9.
        EXPECT_EQ(count("?????"), 5);
        play("drag 300 80 900 80 0.1");  // the slider
        EXPECT_EQ(list().percent(), 100);

        std::set<std::string> frames;
        // The set starts anew for each book, so a frame may return in another book but not twice
        // in the same one. A name that still ends in _NAME is a text key for which no text was
        // found.
        for (const BookEntry& entry : entriesOfBook(book)) {
            EXPECT_TRUE(frames.insert(entry.frame).second) << entry.frame;
            EXPECT_FALSE(entry.name.ends_with("_NAME")) << entry.frame;
            // Makes the card as if its entry had been seen. That asks for the pictures of entries
            // that were never scrolled into view, and missing() reports them at the end.
            makeEntryCard(book, entry, BookPage::seen);
        }
    }
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(EncyclopediaTest, WhatWasFoundIsNewAtTheFirstLookOnly) {
    launchTown();
    // Counts the marks inside one node, so that the mark on the book's button and those on the
    // cards can be told apart.
    const auto marksOn = [](const Node* node) {
        return std::ranges::count_if(visibleNodes("new.png"), [&](Node* mark) { return mark->isWithin(*node); });
    };
    addBook(Book::badGimmicks, 1);
    addBook(Book::badGimmicks, 8);  // out of view
    openBook();
    // The first round finds the marks, the second finds them gone. The button's mark goes as well,
    // although entry 8 was never scrolled into view.
    for (int marks : {1, 0}) {
        EXPECT_EQ(marksOn(visibleNodes("btn_hindrance_gimmick_off.png").at(0)), marks);
        tap("btn_hindrance_gimmick_off.png");
        EXPECT_EQ(marksOn(&list()), marks);
        // Entries count from 0 and pictures from 1, so entry 1 has picture 02. Picture 01 belongs
        // to entry 0, which was not added.
        EXPECT_EQ(count(LocalizedString("OJAMA_NAME", {1})) + count("hindrance_gimmick_02.png"), 2);
        EXPECT_EQ(count("hindrance_gimmick_01.png"), 0);
        tap("btn_close.png");
        tap("btn_databook.png");
    }
    EXPECT_EQ(saved("book_4"), "1_1!8_1!");
}

TEST_F(EncyclopediaTest, AShopOffersTheDesignsOfItsLevelAndKeepsTheChosenOne) {
    // Level 99 lies just below the first choice, 100 just on it. The last round leaves the design
    // page of the shop at level 500 open for the steps after the loop.
    for (const auto& [level, designs] : {std::pair{99, 0}, {100, 2}, {500, 3}}) {
        launchWithShop(level);
        openBook();
        ASSERT_EQ(count("btn_designchange_off.png"), designs > 0);
        if (designs == 0) continue;
        tap("btn_designchange_off.png");
        // Counts the areas a finger can really reach, not those that are merely there.
        EXPECT_EQ(std::ranges::count_if(visibleNodes("Ads/none.png"), [](Node* area) { return isReached(*area); }),
                  designs);
    }
    play("tap 285 290");
    tap("btn_designchange_off.png");
    tap("btn_close.png");
    leaveRoom();
    EXPECT_EQ(count("shop_01_r_lv1.png"), 1);
    // The start after the kill has to read the choice back from what was saved.
    play("kill; wait 1.7");
    EXPECT_EQ(count("shop_01_r_lv1.png"), 1);
}

TEST_F(EncyclopediaTest, AShopOfAnotherAreaShowsTheDesignOfItsOwnLevel) {
    launchTown();
    game().progress.townLv = 23;
    while (getShopLv(firstAreaShop.number) < 100) ShopManager::get().lvup(firstAreaShop.number);
    int areaShops = 0;
    for (const BookShop& shop : shopsOfBook()) {
        if (!isAreaShop(shop.id)) continue;
        ++areaShops;
        // One shop in one area was raised to level 100, so that pair alone has design 2. The same
        // shop number in another area must still answer 1.
        EXPECT_EQ(shop.design(), shop.id == firstAreaShop.number && shop.area == firstArea ? 2 : 1) << shop.area;
    }
    // Keeps the loop from passing because it met too few area shops.
    EXPECT_EQ(areaShops, areaShopCount);

    game().setNight();
    openBook();
    // Eleven stops, from 0 to 100, bring the cards into view bit by bit, so that the night
    // pictures are asked for.
    for (int percent = 0; percent <= 100; percent += 10) list().scrollToPercent(float(percent));
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(EncyclopediaTest, OnAllDesignPagesThePicturesStayInThePanelAndApart) {
    launchTown();
    std::vector<BookShop> shops;
    // An area shop stands once in each area except the island, while another shop is needed for
    // the first area only.
    for (int id : allShopIds)
        for (int area = 1; area <= areaTotal; ++area)
            if (isAreaShop(id) ? area != pearlIsland : area == firstArea) shops.push_back({id, area});
    ASSERT_EQ(std::ssize(shops), shopSlotCount);

    for (const BookShop& shop : shops) {
        std::map<int, Ref<Sprite>> pictures;
        // The page calls this for each design it draws. Keeping the sprite under its design number
        // lets the test measure it afterwards; the sheets are loaded before the sprite is made
        // from them.
        const auto makePicture = [&](int design) {
            const ShopVariant variant{shop.id, shop.area, design, false, false};
            for (const std::string& sheet : sheetsOf(variant)) Pictures::get().loadSheet(sheet);
            return pictures[design] = makeShopSprite(variant);
        };
        const Ref<DesignPage> page = make<DesignPage>(shop, makePicture, [] {});
        // The space still free, from which each picture takes its share. The map hands the designs
        // out in rising order, so they are expected from left to right.
        Rect free = page->worldBounds();
        for (const auto& [design, picture] : pictures) {
            ASSERT_TRUE(picture->picture()) << shop.id;
            const Rect painted = paintedOnScreen(*picture, picture->picture());
            EXPECT_TRUE(liesIn(painted, free)) << shop.id << " in " << shop.area << ", design " << design;
            // Moves the left edge to where the picture ends and cuts off what would stick out on
            // the right. If a picture ends at 200, the next one must begin at 200 or later.
            free = free.cutTo({painted.right(), free.y, free.w, free.h});
        }
    }
    EXPECT_THAT(missing(), IsEmpty());
}

}  // namespace
