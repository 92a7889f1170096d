/*
 * Moves through a paged list by swipe, wheel and slider, and checks that they agree on the page
 * and that entries are made only for pages that were shown. A counter in the entry callback
 * records the work done.
 */
#include "kit/PagedList.h"

#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

using PagedListTest = HudFixture;

TEST_F(PagedListTest, SwipeWheelAndSliderAgreeAndOnlyPagesThatWereSeenAreFilled) {
    launchTown();
    int made = 0;
    const auto addEntry = [&](Node& page, int index, int slot) {
        page.add(makeText(fillIn("entry %d", index), 20), {100, 30.f + 30 * slot});
        ++made;
    };
    PagedList* list = hud().add(make<PagedList>(Size{600, 300}, 134, 6, addEntry), {568, 360}, 30);
    const PageSlider* slider = list->addSlider(hud(), {568, 100}, 30);
    // 134 entries at 6 a page give 22 full pages and a last one with 2.
    EXPECT_EQ(list->pageCount(), 23);
    EXPECT_EQ(made, 6);

    // The swipe leads to page 2 and the wheel to page 3, whose first entry is 2 * 6 = 12. The
    // slider shows 2 of 22 steps, or 9 percent.
    play("drag 800 360 400 360 0.2; wait 0.3; wheel 568 360 -1; wait 0.3");
    EXPECT_EQ(count("entry 12") + count("3"), 2);
    EXPECT_EQ(slider->percent(), 9);

    play(fillIn("tap %f 100; wait 0.3", slider->bounds().right() - 2));
    EXPECT_EQ(count("entry 133") + count("23"), 2);
    EXPECT_EQ(slider->percent(), 100);
    // Pages 1 to 3 and the last were seen; those jumped over cost nothing.
    EXPECT_EQ(made, 3 * 6 + 2);
}

}  // namespace
