#include "ui/notices/NoticeDetail.h"

#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"
#include "platform/CommonFunction.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

constexpr float margin = 10;

struct LinkedText {
    std::string_view before, label, after;
};

// A text may hold `"linktext""the label"`. The label gets lines of its own.
LinkedText splitAtLink(std::string_view text) {
    if (text.find("linktext") == text.npos || std::ranges::count(text, '"') < 3) return {text};
    const size_t first = text.find('"'), last = text.rfind('"'), opening = text.rfind('"', last - 1);
    LinkedText parts{text.substr(0, first), text.substr(opening + 1, last - opening - 1), text.substr(last + 1)};
    if (parts.before.ends_with('\n')) parts.before.remove_suffix(1);
    if (parts.after.starts_with('\n')) parts.after.remove_prefix(1);
    return parts;
}

}  // namespace

bool NoticeDetail::init(const Notice& notice, Size pane) {
    notice_ = notice;
    const Rect bar = add(Sprite::frame("title_bar.png"), {pane.w / 2, pane.h - 54})->bounds();
    addTextBlock(*this, plainForMarkup(notice.title), 23, {bar.x, bar.top(), bar.w, 38})->setAlign(Align::center);
    page_ = add(make<ScrollView>(Size{bar.w, bar.y - margin}, Axis::vertical), {bar.x, margin});
    page_->anchor = {};
    setDetailScrollview(nullptr);

    if (notice.image.empty()) return true;
    downloader_.onSuccess = [this](const std::string& name, const std::string& bytes) {
        if (const FrameRef picture = Frame::fromBytes(bytes, name)) setDetailScrollview(picture);
    };
    downloader_.fetch(notice.image, "info.png");
    return true;
}

void NoticeDetail::setDetailScrollview(const FrameRef& picture) {
    page_->clear();
    const auto [before, label, after] = splitAtLink(notice_.text);
    if (!before.empty()) page_->add(makeParagraph(before, getLabelColor()));
    if (!label.empty()) makeLink(*page_->add(makeParagraph(label, hex("21cfe4"))));
    if (!after.empty()) page_->add(makeParagraph(after, getLabelColor()));
    if (picture) {
        Sprite* shown = page_->add(make<Sprite>(picture));
        shown->setScale(std::min(page_->size().w / picture->size.w, 1.f));
        makeLink(*shown);
    }

    float height = margin;
    for (const Ref<Node>& block : page_->children()) height += block->bounds().h + margin;
    page_->setContentSize({page_->size().w, height});
    float top = page_->contentSize().h - margin;
    for (const Ref<Node>& block : page_->children()) {
        block->anchor = {0.5f, 1};
        block->position = {page_->middle().x, top};
        top -= block->bounds().h + margin;
    }
}

Ref<Node> NoticeDetail::makeParagraph(std::string_view words, Color color) const {
    const Ref<SmartText> text = makeText(plainForMarkup(words), 24);
    text->setBox({page_->size().w, 0});
    text->setLineSpacing(float(getLanguageLineSpace()));
    text->setTextColor({color});
    return text;
}

void NoticeDetail::makeLink(Node& node) const {
    if (notice_.link.empty()) return;
    node.add(makeTapArea(node.size(), [link = notice_.link] { CommonFunction::get().openURL(link); }), node.middle());
}
