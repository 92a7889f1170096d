/*
 * Lists the items that give the current area a bonus, a few to a page, with their percentages.
 * init picks the area's entry in the bonus table, fillPages deals it out over the pages through
 * addRow, and addDots then makes one dot for each page, so the pages must exist before it runs.
 * The rows are worked out once, when the dialog opens.
 */
#include "ui/areas/AreaBonus.h"

#include "engine/core/Format.h"
#include "engine/widget/PageView.h"
#include "kit/Tutorial.h"
#include "missions/StandingItems.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/tables/ShopTables.h"

using namespace engine;

namespace {

constexpr float rowHeight = 50;
constexpr int mostPages = 2, listZ = 5;
constexpr Color counted = hex("169d00");

void addRow(Node& page, int row, const ItemBonus& bonus) {
    const auto [width, height] = page.size();
    // The middle of the row, counted down from the top: on a page 260 high, row 0 lies at 235 and
    // row 1 at 185.
    const float y = height - rowHeight * (float(row) + 0.5f);
    Sprite* check = page.add(Sprite::frame("btn_check.png"));
    check->position = {check->middle().x, y};
    // This must be set before the texts are added, because addText reads it to choose their
    // colour.
    check->visible = isTargeted(bonus.item.type, 1, bonus.item.number, 0, -1, -1);

    const auto addText = [&](const std::string& text, float left, float room, Align align) {
        SmartText* label = page.add(makeText(text, 24), {left + room / 2, y});
        label->fitInto({room, 34}, align);
        if (check->visible) label->setTextColor({counted});
    };
    const float left = check->size().w;
    addText(getBuildName(bonus.item.type, bonus.item.number), left, width - 96 - left, Align::left);
    addText(fillIn("+ %d%%", bonus.percent), width - 125, 125, Align::right);
}

void fillPages(PageView& view, const AreaBonuses& bonuses) {
    // Part rows are dropped: a view 260 high takes 5 rows, so two pages show 10 bonuses and an
    // eleventh would be left out.
    const int perPage = int(view.size().h / rowHeight);
    for (int i = 0; i < std::min(int(bonuses.size()), mostPages * perPage); ++i) {
        if (i % perPage == 0) view.addPage();
        addRow(*view.pageAt(i / perPage), i % perPage, bonuses[i]);
    }
}

void addDots(Node& frame, PageView& view) {
    std::vector<Sprite*> dots;
    for (int page = 0; page < view.pageCount(); ++page)
        dots.push_back(
            frame.add(make<Sprite>(), {frame.middle().x + 30 * page - 15 * (view.pageCount() - 1), 50}, listZ));
    // The list of dots is copied into the handler, which is called on later page turns, after this
    // function has returned.
    view.onTurn = [dots](int shown) {
        for (int page = 0; page < std::ssize(dots); ++page)
            dots[page]->setFrame(page == shown ? "indicator_on.png" : "indicator_off.png");
    };
    // The dots are made without a picture and get their first one from this call.
    view.onTurn(0);
}

}  // namespace

void AreaBonus::init() {
    const int area = GameManager::get().nowArea;
    addBackdrop(Tutorial::get().pageOf(TutorialId::levelUp) > 0 ? 0 : dimOpacity);
    Sprite* frame = add(Sprite::frame("roulette_frame_base.png"));
    const auto [width, height] = frame->size();
    addCornerCloseButton(*frame, {20, -30}, [this] { close(); });
    frame->add(Sprite::frame(inLanguage("area_effect_material.png")), {width / 2, height - 35});
    frame->add(Sprite::frame(inLanguage(fillIn("title_area_%02d.png", area))), {width / 2, height - 100});

    PageView* view = frame->add(make<PageView>(Size{width - 100, height - 180}), {width / 2, 40}, listZ);
    view->anchor = {0.5f, 0};
    // Areas count from 1 and the table from 0.
    fillPages(*view, AREA_MATERIAL_SHOP_BONUS[area - 1]);
    addDots(*frame, *view);
}
