/*
 * Plays through the shop for town materials, its lottery machines and the Christmas presents, and
 * checks what is offered, what is paid and what the screen shows. The fixture launches a town
 * before each test; a test then hands out gold or tickets, opens a menu and taps its way through.
 * Purchases run from a card to a question to a prize, and many checks aim at a second tap or a
 * resting finger between those stages. Expected contents come mostly from the game's own tables,
 * while prices and waits are written out in the tests.
 */
#include "missions/MaterialShop.h"

#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/files/Json.h"
#include "missions/EventPresents.h"
#include "missions/NewMarks.h"
#include "missions/ShopMissions.h"
#include "sprites/sheets/Sheets.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "town/ItemTable.h"
#include "town/tables/SpecialItemTables.h"
#include "ui/HudFixture.h"

using namespace engine;
using namespace items;
using testing::IsEmpty;

namespace {

constexpr auto agree = "UI/btn_opne.png", draw = "btn_kuji.png", prize = "get.png";

class MaterialShopTest : public HudFixture {
protected:
    MaterialShopTest() { launchTown(); }

    void openShop() {
        hud().openMaterialShop();
        play("wait 0.3");
    }
    // Puts the season in force by hand before it gives the tickets and opens the menu. Zero
    // tickets will do, as the video test shows.
    void openPresents(int tickets) {
        play("set see_event_23 1");
        game().eventId = SeasonEventId::christmas2021;
        game().addEventItem(tickets);
        hud().openEventMenu();
        play("wait 0.3");
    }
    // On the button of the card with that name.
    void press(const std::string& name) {
        // The search runs in one direction only, so it first winds the list back to its start,
        // then goes on notch by notch, at most 400 times, with a wait for the list to settle. A
        // card that is already in view is pressed without moving the list.
        if (!isInView(name)) play("wheel 568 300 400; wait 1");
        for (int notches = 0; notches < 400 && !isInView(name); ++notches) play("wheel 568 300 -1; wait 0.3");
        ASSERT_TRUE(isInView(name));
        const Node* card = visibleNodes(name).at(0)->parent();
        // The label's parent is the card. Its button is taken to be in the middle across and at
        // height 45 in the card's own coordinates, then brought to the screen.
        const Vec2 button = card->toWorld({card->middle().x, 45});
        play(fillIn("tap %f %f; wait 0.3", button.x, button.y));
    }
    // The middle of the first label must lie strictly between 180 and 950, so a card that is half
    // off either end of the list is not pressed.
    static bool isInView(const std::string& name) {
        const auto labels = visibleNodes(name);
        return !labels.empty() && labels[0]->worldBounds().middle().x < 950 &&
               labels[0]->worldBounds().middle().x > 180;
    }
    static bool isOffered(Item item) { return rowOf(item, materialOffers(item.type)) != nullptr; }
};

TEST_F(MaterialShopTest, ANewPlayerFindsEveryCategoryWithASetAsOneCard) {
    const ItemList locked = {noodleShopSign.to(fishMarketSign)};
    for (const ListedItem& listed : readItemTable()) {
        const Item item = listed.item;
        // Keeps the numbers from 1000 to 1999: 1009 / 1000 is 1 and stays, while 2003 / 1000 is 2
        // and is passed over.
        if (!isMaterialType(item.type) || item.number / 1000 != 1) continue;
        // Pieces sold "with set" have no card of their own, and the signs from the noodle shop to
        // the fish market wait for an order to be taken on.
        const bool hasCard = !isAmong(item, locked) && !listed.price.starts_with("with set");
        EXPECT_EQ(isOffered(item), hasCard) << listed.name;
    }
    EXPECT_FALSE(isOffered(noodleShopSign));
    // An order has to be opened before it can be taken on. The second step frees the sign.
    shopMissionFinish(1, ShopMissionStep::open);
    shopMissionFinish(1, ShopMissionStep::takeOn);
    EXPECT_TRUE(isOffered(noodleShopSign));

    const Value sheets = play("sheets");
    openShop();
    // Winding each category to its end lets its cards show, after which nothing may count as new.
    // The sheets must be the same as before the visit, or the shop would keep hold of some of
    // them.
    for (const char* category : {"nature", "public_property", "object", "ground"})
        play(fillIn("tap btn_%s_off.png; wheel 568 300 -400; wait 1", category));
    play("tap btn_close.png; wait 0.3");
    EXPECT_FALSE(isNewLockMaterial(-1));
    EXPECT_EQ(play("sheets"), sheets);
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MaterialShopTest, CardsKeepTheirPicturesWhenTheMapIsBuiltAnewBehindThem) {
    openShop();
    removeAllBuildPlist();
    // Brings up further cards after the sheets of the buildings were dropped, and these must still
    // find their pictures.
    play("wheel 568 300 -8; wait 1");
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MaterialShopTest, AFingerThatRestsOnATabDoesNotTakeThePageFromUnderItsQuestion) {
    const MaterialOffer offer = materialOffers(BuildType::ground).front();
    game().addGold(offer.price);
    openShop();
    const Vec2 tab = visibleNodes("special_text_off.png").at(0)->worldBounds().middle();
    // A second finger goes down on the tab and is lifted when the question is already open. No
    // draw button may show then, which means that the page did not change, and the purchase must
    // still go through.
    play(fillIn("down 1 %f %f; step", tab.x, tab.y));
    press(offer.name);
    play(fillIn("up 1 %f %f; step", tab.x, tab.y));
    ASSERT_EQ(count(draw), 0);
    play(std::string("tap ") + agree);
    EXPECT_FALSE(isOffered(offer.item));
}

TEST_F(MaterialShopTest, AMaterialIsPaidOnceAndOnlyWhenItCanBe) {
    const std::string name = materialOffers(BuildType::ground).front().name;
    game().addGold(19);
    openShop();
    // Clears the sounds so far. With 19 gold the press must then stay silent, as the price is 20.
    play("sounds");
    press(name);
    EXPECT_THAT(namesOf("sounds"), testing::Not(testing::Contains("BTN_SEF")));

    game().addGold(1);
    press(name);
    // The tap on the agreeing button right after the close must find no question to answer, so the
    // 20 gold stay.
    play(fillIn("tap btn_close.png; tap %s; wait 0.3", agree));
    EXPECT_EQ(game().getMyGold(), 20);
    press(name);
    // A hasty double tap pays once, and its second half must not dismiss the prize that has just
    // come.
    play(fillIn("tap %s; tap %s; wait 0.3", agree, agree));
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_TRUE(ownsMaterial(blueMosaic));
    EXPECT_EQ(count(prize), 1) << "the second tap did not put it away";
}

TEST_F(MaterialShopTest, TicketsBuyWhatCostsTicketsAndTheListKeepsItsPlace) {
    game().addTicket(50);
    game().addGold(50);
    openShop();
    play("tap btn_nature_off.png");
    press(getBuildName(BuildType::nature, 1009));
    const float left = visibleNodes("common_list_frame.png").back()->worldBounds().x;
    play("tap UI/btn_catticket.png; wait 0.3; tap 5 5; wait 0.3");
    EXPECT_EQ(game().getMyTicket(), 0);
    EXPECT_EQ(game().getMyGold(), 50);
    // The first card is out of sight, so the list did not jump back to its start after the
    // purchase.
    EXPECT_EQ(count(materialOffers(BuildType::nature).front().name), 0);
    // With one card gone the others may shift, but only by whole cards of 280. The remainder lies
    // between -140 and 140, so a shift of 560 gives 0 and one of 279.95 gives -0.05.
    EXPECT_NEAR(std::remainder(visibleNodes("common_list_frame.png").back()->worldBounds().x - left, 280), 0, 0.1);
}

TEST_F(MaterialShopTest, TenDrawsShowEveryPieceOfTenPrizesAndCompleteTheMachine) {
    game().addGold(500);
    openShop();
    play("tap btn_tab_off.png");
    int pieces = 0, shown = 0;
    for (int item = 0; item < 10; ++item) {
        // A prize can consist of several pieces that are shown one after another. Chance decides
        // the order of the prizes, so the sums are compared only after all ten draws.
        pieces += SP_ITEM_DATA[21][item].size();
        // The first draw is watched to its end. In the later ones two taps cut it short, which
        // explains the smaller waits. Either way no prize may show yet, and the first must be
        // there 0.45 later.
        play(item == 0 ? "tap 438 95; wait 7.15" : "tap 438 95; wait 1; tap 5 5; tap 5 5; wait 2.37");
        EXPECT_EQ(count(prize), 0);
        for (play("wait 0.45"); count(prize) > 0; ++shown) play("tap 1130 635; wait 0.35");
    }
    EXPECT_EQ(shown, pieces);
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_EQ(game().getCompleteSpItemBonus(), 1);
    EXPECT_EQ(count("complete_bonus_base.png"), 1);
    EXPECT_FALSE(visibleNodes(draw).back()->touchable());
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MaterialShopTest, ASeasonPutsItsMachinesFirst) {
    EXPECT_EQ(lotteryMachines().size(), 13u);
    game().eventId = SeasonEventId::christmas2021;
    std::vector<int> groups;
    for (const LotteryMachine& machine : lotteryMachines()) groups.push_back(machine.group);
    // The season adds four machines to the usual thirteen: 23, 18, 11 and 2 come first, then the
    // others from 21 down to 0.
    EXPECT_THAT(groups, testing::ElementsAre(23, 18, 11, 2, 21, 20, 17, 15, 14, 13, 9, 8, 7, 6, 5, 4, 0));
}

TEST_F(MaterialShopTest, NineHundredTicketsBuyAllFifteenPresents) {
    openPresents(900);
    // Drops the calls made so far, so that the message about the end is counted from the purchases
    // alone.
    session->device.takeCalls();
    for (int left = 15; left > 0; --left) {
        ASSERT_EQ(std::ssize(presentsLeft()), left);
        // The first card is taken each time, and the second agreeing tap must not buy another: the
        // number left has to fall by exactly one per round.
        play(fillIn("tap 250 145; wait 0.3; tap %s; tap %s; wait 0.3", agree, agree));
        while (count(prize) + count("btn_next.png") + count("small_dialog.png") > 0) play("tap 5 5; wait 0.3");
    }
    EXPECT_EQ(game().getMyEventItem(), 0);
    EXPECT_TRUE(ownsMaterial(christmasToyShop));
    EXPECT_EQ(count("all_buyted.png"), 1);
    const auto tellsOfTheEnd = [](const DeviceCall& call) {
        return toJson(call.arguments).find("Xmas2021compleate") != std::string::npos;
    };
    EXPECT_EQ(std::ranges::count_if(session->device.takeCalls(), tellsOfTheEnd), 1);
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MaterialShopTest, TheTicketVideoPaysAgainAfterFourHoursAndNoSooner) {
    openPresents(0);
    constexpr auto ask = "tap btn_ad_xmas20_ticketget.png; wait 0.3", gift = "missing_plist/btn_recive.png";
    play(fillIn("%s; tap UI/btn_yes.png; wait 0.8; tap %s; step", ask, gift));
    EXPECT_EQ(game().getMyEventItem(), 30);
    const int64_t paid = std::stoll(saved("xmas_video_time"));
    // Four hours are 14,400 seconds. One second earlier the yes must bring no gift. The question
    // stays open after that, so the second round just moves the clock and answers it again.
    for (int later : {14'399, 14'400}) {
        play(fillIn("%s; clock %lld; tap UI/btn_yes.png; wait 0.4", later < 14'400 ? ask : "step", paid + later));
        EXPECT_EQ(count(gift), later == 14'400);
    }
}

}  // namespace
