#include "ui/notices/NoticeLayer.h"

#include "engine/core/Format.h"
#include "engine/widget/ScrollView.h"
#include "ui/notices/NoticeDetail.h"

using namespace engine;

namespace {

constexpr Size rowSize{400, 100};
constexpr float rowStep = rowSize.h + 5;

void createSmallFrame(Node& row, const Notice& notice) {
    Node* icon = row.add(Sprite::frame(fillIn("icon_%s.png", notice.type)), {40, row.middle().y});
    const std::string tagFrame = fillIn("tag_%s.png", notice.type == "event" ? "eventpng" : notice.type);
    Node* tag = row.add(Sprite::frame(inLanguage(tagFrame)), {icon->bounds().right() + 5, icon->bounds().top()});
    tag->anchor = {0, 1};
    const Rect box = tag->bounds();
    addTextBlock(row, plainForMarkup(notice.date), 21, {box.right() + 10, box.y - 3, 150, 30});
    addTextBlock(row, plainForMarkup(notice.title), 23, {box.x, box.y - 45, 310, 42});
}

}  // namespace

void NoticeLayer::init(Notices& notices) {
    notices_ = &notices;
    addBackdrop(0);
    Sprite* frame = add(Sprite::frame("frame_achievement.png"));
    const Size size = frame->size();
    Node* tab = frame->add(Sprite::frame("btn_tab_on.png"), {50, size.h + 5});
    tab->anchor.x = 0;
    tab->add(Sprite::frame(inLanguage("info.png")), tab->middle());
    addCloseButton(*frame, [this] { close(); })->position = {size.w - 10, size.h - 10};

    detailFrame_ = frame->add(Sprite::frame("info_text_frame.png"), {size.w - 30, size.h / 2});
    detailFrame_->anchor.x = 1;
    setLeftScrollview(*frame);
    if (!rows_.empty()) select(0);
}

void NoticeLayer::setLeftScrollview(Node& frame) {
    const Rect pane = detailFrame_->bounds();
    const Size view{pane.w - 120, pane.h};
    ScrollView* list = frame.add(make<ScrollView>(view, Axis::vertical), pane.origin());
    list->anchor = {1, 0};
    list->setContentSize({view.w, rowStep * float(notices_->list().size())});
    for (const Notice& notice : notices_->list())
        addRow(*list, notice, {view.w / 2, list->contentSize().h - rowStep * float(rows_.size())});
}

void NoticeLayer::addRow(Node& list, const Notice& notice, Vec2 top) {
    SmartButton* button = list.add(makeTabButton("menu", [this, index = rows_.size()] { select(index); }), top);
    button->anchor.y = 1;
    createSmallFrame(*button, notice);
    Node* mark = button->add(Sprite::frame(inLanguage("new.png")), {rowSize.w - 42, rowSize.h - 20});
    mark->visible = notices_->isUnread(notice);
    bob(*mark, {0, -10});
    rows_.push_back({notice, button, mark});
}

void NoticeLayer::select(size_t chosen) {
    notices_->markRead(rows_[chosen].notice);
    for (const Row& row : rows_) {
        row.button->setEnabled(&row != &rows_[chosen]);
        row.newMark->visible = notices_->isUnread(row.notice);
    }
    detailFrame_->clear();
    detailFrame_->add(make<NoticeDetail>(rows_[chosen].notice, detailFrame_->size()));
}
