/*
 * Plays touches, wheel notches and passing time against scrolling lists, a table, pages and a
 * slider, and compares where they come to rest and what they reported. Handlers write into shared
 * state: scroll events into events, clicks and page numbers as text into heard. Both pile up
 * through a test, so a test clears them before a phase that it judges alone. Glides and turns need
 * time to run, which is why pass often stands between a gesture and the check of the final offset.
 */
#include <gmock/gmock.h>

#include "engine/widget/PageView.h"
#include "engine/widget/Slider.h"
#include "engine/widget/TableView.h"
#include "support/engine/WidgetFixture.h"

using namespace engine;
using testing::ElementsAre;

namespace {

// Every list stands in the lower left corner and is 400 x 200.
class ListTest : public WidgetFixture {
protected:
    static constexpr Size viewSize{400, 200};

    ScrollView* addList(Axis axis, Size content) {
        ScrollView* list = scene().add(make<ScrollView>(viewSize, axis), viewSize.middle());
        list->setContentSize(content);
        // A run of equal events is kept as one, so a test can name the exact sequence however many
        // frames a drag or glide takes.
        list->onScroll = [this](ScrollEvent event) {
            if (events.empty() || events.back() != event) events.push_back(event);
        };
        return list;
    }

    PageView* addPages(int count) {
        PageView* pages = scene().add(make<PageView>(viewSize), viewSize.middle());
        for (int i = 0; i < count; ++i) pages->addPage();
        // Set after the pages were added, so nothing that adding them might report gets into
        // heard.
        pages->onTurn = [this](int page) { heard += std::to_string(page); };
        return pages;
    }

    // The half second at rest before the finger lifts takes the speed out of the drag, so no glide
    // follows and the offset is that of the drag alone.
    void dragAndRest(Vec2 from, Vec2 to) {
        down(from);
        move(to);
        pass(0.5);
        up(to);
    }

    std::vector<ScrollEvent> events;
};

TEST_F(ListTest, ADragThatBeginsOnAButtonScrollsInsteadOfClicking) {
    ScrollView* list = addList(Axis::horizontal, {1000, 200});
    addButton(*list, {200, 100}, "click");

    // Only 6 of this way lies along the horizontal axis; the 30 upwards do not count, and the
    // touch remains a click. The next drag goes 30 along the axis and scrolls.
    dragAndRest({200, 100}, {194, 130});
    EXPECT_EQ(heard, "click");
    EXPECT_EQ(list->offset(), Vec2(0, 0));

    dragAndRest({200, 100}, {170, 100});
    pass(1);
    EXPECT_EQ(heard, "click");
    EXPECT_EQ(list->offset(), Vec2(-30, 0));
    EXPECT_THAT(events, ElementsAre(ScrollEvent::began, ScrollEvent::moved, ScrollEvent::settled));

    list->takesTouches = false;
    dragAndRest({200, 100}, {170, 100});
    EXPECT_EQ(heard, "clickclick");
    EXPECT_EQ(list->offset(), Vec2(-30, 0));
}

TEST_F(ListTest, AQuickDragGlidesOnUntilItTiresIsTouchedOrMeetsTheEnd) {
    ScrollView* list = addList(Axis::horizontal, {1000, 200});
    drag({300, 100}, {200, 100});  // 10 points a frame, of which each frame keeps 0.95
    pass(3);
    // The glide adds 10 * (0.95 + 0.95² + ...) = 190 to the 100 dragged, so the list rests near
    // -290.
    EXPECT_NEAR(list->offset().x, -100 - 10 * 0.95 / 0.05, 10);
    EXPECT_THAT(events, ElementsAre(ScrollEvent::began, ScrollEvent::moved, ScrollEvent::settled));

    drag({300, 100}, {200, 100});
    const Vec2 caught = list->offset();
    tap({300, 100});
    pass(1);
    EXPECT_EQ(list->offset(), caught);

    drag({300, 100}, {200, 100}, 3);
    pass(0.3);
    // The content is 1000 wide and the view 400, so the offset ends at 400 - 1000 = -600.
    EXPECT_EQ(list->offset().x, -600);
    EXPECT_EQ(events.back(), ScrollEvent::settled);
}

TEST_F(ListTest, WhatRushesByIsNotMeantByTheFingerThatStopsIt) {
    const auto fill = [this](ScrollView& list) {
        for (float x = 50; x < 4000; x += 100) addButton(list, {x, 100}, "x");
    };
    ScrollView* list = addList(Axis::horizontal, {4000, 200});
    fill(*list);
    // How long the list glides before the tap, and what the tap then clicks: after 0.4 seconds it
    // still just stops the list, after 1 second the list is slow enough for the button to be
    // meant.
    const struct {
        double glides;
        const char* clicked;
    } cases[] = {{0.1, ""}, {0.4, ""}, {1, "x"}, {3, "x"}};  // from about 1000 points a second
    for (const auto& [glides, clicked] : cases) {
        heard.clear();
        list->setOffset({});
        drag({300, 100}, {120, 100});
        pass(glides);
        tap({200, 100});
        EXPECT_EQ(heard, clicked) << glides;
        heard.clear();
        // A second tap right after the first shares its fate; only after a pause of half a second
        // does a tap click in all four cases.
        tap({200, 100});
        EXPECT_EQ(heard, clicked) << glides << ", a double click";
        heard.clear();
        pass(0.5);
        tap({200, 100});
        EXPECT_EQ(heard, "x") << glides;
    }
    drag({300, 100}, {120, 100});
    pass(0.1);
    const float caught = list->offset().x;
    dragAndRest({300, 100}, {200, 100});  // the same finger drags on
    // The touch that caught the glide still scrolls: its 100 points are added to where the list
    // was caught, within 20.
    EXPECT_NEAR(list->offset().x, caught - 100, 20);

    scene().clear();
    PageView* pages = addPages(3);
    for (int page = 0; page < 3; ++page)
        for (float x = 50; x < 400; x += 100) addButton(*pages->pageAt(page), {x, 100}, "p");
    heard.clear();
    drag({310, 100}, {150, 100});
    pass(0.05);
    tap({200, 100});
    tap({200, 100});
    // The 1 is the turn to the second page. Neither tap during the turn adds a p, nor do they stop
    // the turn.
    EXPECT_EQ(heard, "1");
    pass(1);  // the turn ends, and the page lies there
    tap({200, 100});
    EXPECT_EQ(heard, "1p");

    // A click that slips turns no page, and the next one is meant.
    pass(1);
    heard.clear();
    drag({210, 100}, {195, 100});
    tap({200, 100});
    EXPECT_EQ(heard, "p");
}

TEST_F(ListTest, AVerticalListStartsAtItsTopAndStaysInItsRange) {
    // Across its axis the content is widened from 10 to the 400 of the view. Along it the range is
    // 200 - 1200 = -1000, the top, up to 0, the bottom.
    ScrollView* list = addList(Axis::vertical, {10, 1200});
    EXPECT_EQ(list->contentSize(), Size(400, 1200));
    EXPECT_EQ(list->offset(), Vec2(0, -1000));

    list->scrollToPercent(50, 1);
    pass(0.5);
    // Half of the second has passed, so the list is halfway to 50 percent. At 50 percent the
    // offset is -1000 + 500 = -500.
    EXPECT_NEAR(list->percent(), 25, 0.1);
    pass(0.6);
    EXPECT_EQ(list->offset().y, -500);

    send({.kind = Event::Kind::wheel, .position = {100, 100}, .notches = -1, .sideways = true});  // not its way
    wheel({100, 100}, -1);
    wheel({100, 100}, -1);
    pass(0.3);
    // The two notches down add 110 each to -500; the sideways one adds nothing to a vertical list.
    EXPECT_EQ(list->offset().y, -280);

    list->setOffset({-50, 70});
    EXPECT_EQ(list->offset(), Vec2(0, 0));
}

TEST_F(ListTest, AListThatHasLeftTheSceneCallsNoHandler) {
    // The Ref keeps the list alive after remove, so that it can still be called and added again.
    const Ref<ScrollView> list = addList(Axis::horizontal, {1000, 200});
    down({300, 100});
    move({200, 100});
    // Forgets what the drag reported while the list was in the scene; from here on silence is
    // expected.
    events.clear();
    list->remove();
    up({200, 100});
    list->scrollToPercent(100);
    EXPECT_TRUE(events.empty());

    scene().add(list);
    drag({100, 100}, {200, 100});
    pass(3);
    // Even from the far end at -600, a drag of 100 and a glide of about 190 lead back to some
    // -310, or 52 percent. The drag alone would leave 83 percent, so the limit asks for the glide
    // too.
    EXPECT_LT(list->percent(), 60);
    EXPECT_EQ(events.back(), ScrollEvent::settled);
}

TEST_F(ListTest, ATableHoldsJustTheCellsThatShowAndUsesThemAgain) {
    int count = 50, made = 0;
    const auto cell = [&](int index, Ref<Node> used) {
        // Counts the nodes really created: used is null when the table has no cell to hand back.
        made += !used;
        const Ref<Node> node = used ? used : make<Node>();
        node->tag = index;
        return node;
    };
    // Inside a list that has nothing to scroll, as the catalogue has it.
    TableView* table = addList(Axis::horizontal, {})
                           ->add(make<TableView>(viewSize, TableView::Source{[] {
                                                                                 return Size{100, 200};
                                                                             },
                                                                             [&] { return count; }, cell}));
    table->onCellTouched = [this](int index) { heard += std::to_string(index); };
    const auto shown = [&] {
        std::vector<int> tags;
        for (const Ref<Node>& child : table->children()) tags.push_back(child->tag);
        // The order of the children depends on which cells were used again, so the tags are sorted
        // before they are compared.
        std::ranges::sort(tags);
        return tags;
    };

    table->reload();
    EXPECT_THAT(shown(), ElementsAre(0, 1, 2, 3));
    dragAndRest({300, 100}, {150, 100});
    // At -150 the view shows 150 to 550 of the content, which touches five cells of 100. A tap at
    // 60 then hits 150 + 60 = 210, in cell 2.
    EXPECT_THAT(shown(), ElementsAre(1, 2, 3, 4, 5));
    tap({60, 100});
    EXPECT_EQ(heard, "2");

    table->setOffset({-9999, 0});
    // Held to the end of the range, 400 - 50 * 100 = -4600, where cell 49 begins at 4900 - 4600 =
    // 300.
    EXPECT_THAT(shown(), ElementsAre(46, 47, 48, 49));
    EXPECT_EQ(table->cell(49)->toWorld({}), Vec2(300, 0));
    EXPECT_EQ(made, 5);

    count = 2;
    table->reload();
    EXPECT_THAT(shown(), ElementsAre(0, 1));
    EXPECT_EQ(table->offset(), Vec2(0, 0));
}

TEST_F(ListTest, ASwipeOfAFifthOfTheWidthTurnsThePage) {
    PageView* pages = addPages(3);
    // Each swipe with the page expected after it. A fifth of 400 is 80, so 70 springs back and 90
    // turns; 300 turns one page and no more, and at the last page none.
    const std::pair<float, int> swipes[] = {{-70, 0}, {-90, 1}, {-300, 2}, {-300, 2}, {70, 2}, {90, 1}};
    for (const auto& [way, page] : swipes) {
        drag({310, 100}, {310 + way, 100});
        pass(0.25);
        EXPECT_EQ(pages->page(), page) << way;
        EXPECT_EQ(pages->offset().x, -400 * page) << way;
    }
    // There is no page 3, so this call turns nothing and leaves no 3 in heard.
    pages->setPage(3);
    pages->setPage(0);
    EXPECT_EQ(pages->offset().x, 0);

    wheel({100, 100}, -1);
    tap({100, 100});  // in the middle of the turn
    pass(0.25);
    EXPECT_EQ(pages->offset().x, -400);
    EXPECT_EQ(heard, "12101");
}

TEST_F(ListTest, ASliderAndPagesCanFollowEachOther) {
    using enum SliderEvent;
    PageView* pages = addPages(3);
    Slider* slider = scene().add(make<Slider>(Slider::Look{plain(200, 10), plain(30, 30)}), Vec2{600, 100});
    std::vector<SliderEvent> slid;
    // Each handler sets the other widget, yet one tap gives just one changed event, so the two do
    // not set each other off without end.
    pages->onTurn = [&](int page) { slider->setPercent(page * 50); };
    slider->onSlide = [&](SliderEvent event) {
        slid.push_back(event);
        // Adding 25 rounds to the nearest page: 100 percent gives 125 / 50, cut to 2, and 24
        // percent gives 0.
        pages->setPage((slider->percent() + 25) / 50);
    };

    // The bar is 200 wide about x = 600, so 700 is its right end, or 100 percent.
    tap({700, 100});
    EXPECT_EQ(pages->page(), 2);
    EXPECT_THAT(slid, ElementsAre(pressed, changed, released));

    slid.clear();
    tap({710, 110});  // on the ball, beside the bar
    EXPECT_THAT(slid, ElementsAre(pressed, released));

    drag({100, 100}, {250, 100});
    // The swipe to the right turns from page 2 back to page 1, which sets the slider to 1 * 50.
    EXPECT_EQ(slider->percent(), 50);
    EXPECT_EQ(slider->ball().toWorld({15, 15}), Vec2(600, 100));
}

}  // namespace
