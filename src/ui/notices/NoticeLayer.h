#pragma once

#include "kit/Dialog.h"
#include "ui/notices/Notices.h"

// The window of the notices: their list on the left, the chosen one on the right.
class NoticeLayer : public Dialog {
public:
    void init(Notices& notices);

private:
    struct Row {
        Notice notice;  // as it was at the opening, whatever the server sends meanwhile
        SmartButton* button;
        engine::Node* newMark;
    };

    void setLeftScrollview(engine::Node& frame);
    void addRow(engine::Node& list, const Notice& notice, engine::Vec2 top);
    void select(size_t chosen);

    Notices* notices_ = nullptr;
    engine::Sprite* detailFrame_ = nullptr;
    std::vector<Row> rows_;
};
