#pragma once

#include "engine/sprite/Frame.h"
#include "engine/widget/ScrollView.h"
#include "ui/notices/Notices.h"

// One notice in full. Its picture joins the text when it has come; a download ends with the notice that began it.
class NoticeDetail : public engine::Node {
public:
    bool init(const Notice& notice, engine::Size pane);

private:
    void setDetailScrollview(const engine::FrameRef& picture);
    engine::Ref<engine::Node> makeParagraph(std::string_view words, engine::Color color) const;
    void makeLink(engine::Node& node) const;

    Notice notice_;
    engine::ScrollView* page_ = nullptr;
    engine::Downloader downloader_;
};
