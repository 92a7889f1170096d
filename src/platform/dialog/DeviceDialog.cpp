/*
 * Builds a modal dialog out of nodes and puts it on top of the running scene. The panel grows
 * upwards: buttons, message and text field each take the height reached so far and answer the new
 * one, and the frame is drawn last, once the total is known. The buttons and the keys of the field
 * end in agree or decline, which remove the dialog and call the matching callback. The dialogs are
 * found again by their key among the scene's children, so no separate list of them is kept.
 */
#include "platform/dialog/DeviceDialog.h"

#include <limits>

#include "engine/action/Actions.h"
#include "engine/scene/Stage.h"
#include "engine/sprite/Shapes.h"
#include "engine/widget/TextField.h"
#include "platform/dialog/DialogButton.h"
#include "platform/dialog/DialogLook.h"
#include "platform/dialog/Plate.h"

using namespace engine;
using dialogLook::ink;
using dialogLook::line;

namespace {

constexpr float panelWidth = 720, margin = 40, gap = 24;
constexpr float messageLineHeight = 33, tallestMessage = 340;
constexpr Size titleBox{440, 60}, fieldBox{480, 68};
constexpr float fieldFontSize = 32;
// 13.4 * 32 = 428.8, just under the 480 - 2 * 24 = 432 that addField leaves for the text.
constexpr float widestName = 13.4f * fieldFontSize;  // fills the field, and in smaller letters the town's plate
constexpr int longestName = 60;                      // some letters have no width

}  // namespace

void DeviceDialog::show(Content content) {
    // An older dialog with this key goes first, without its callbacks being called. An empty key
    // matches any dialog, so such a call replaces the first one found.
    dismiss(content.key);
    // Without a running scene nothing is shown, and neither callback is called.
    if (Scene* scene = Stage::get().scenes.running()) {
        scene->add(make<DeviceDialog>(std::move(content)), std::numeric_limits<int>::max());
    }
}

void DeviceDialog::dismiss(std::string_view key) {
    if (DeviceDialog* dialog = find(key)) dialog->remove();
}

DeviceDialog* DeviceDialog::find(std::string_view key) {
    const Scene* scene = Stage::get().scenes.running();
    if (!scene) return nullptr;
    for (const Ref<Node>& child : scene->children()) {
        auto* dialog = dynamic_cast<DeviceDialog*>(child.get());
        if (dialog && (key.empty() || dialog->content_.key == key)) return dialog;
    }
    return nullptr;
}

bool DeviceDialog::init(Content content) {
    content_ = std::move(content);
    const Size screen = size();
    add(Shapes::rectangle({{}, screen}, hex("2b1a10"), 150));
    // Swallows the touches that no button or field takes, so that they do not reach the scene
    // below.
    listen({.began = [](const Touch&) { return Take::swallow; }});

    // Stacked from the bottom up, round x = 0.
    Node* centre = add(make<Node>(), screen.middle());
    Node* panel = centre->add(make<Node>());
    // The buttons begin at 40 - 6 = 34 and are 64 high, so the message starts at 34 + 64 + 24 =
    // 122.
    float height = addButtons(*panel, margin - 6);
    height = addMessage(*panel, height + gap);
    if (content_.asksText) height = addField(*panel, height + gap / 2);
    // The frame's upper edge runs behind the title box, so only half of the box's height is added
    // here.
    height = std::round(height + gap + titleBox.h / 2);
    addFrame(*panel, height);
    // Centres the whole on the screen. The title box stands out above the frame by about a third
    // of its height, which counts as well.
    panel->position.y = -std::round((height + titleBox.h / 3) / 2);

    centre->setScale(0.9f);
    centre->run(ease(Ease::sineOut, scaleTo(0.12, 1)));
    return true;
}

Size DeviceDialog::size() const { return Stage::get().view.size; }

float DeviceDialog::addButtons(Node& panel, float bottom) {
    constexpr Size box = DialogButton::box;
    // With two buttons the centres lie (240 + 24) / 2 = 132 to either side; a single one stands at
    // 0.
    const Vec2 right{content_.no.empty() ? 0 : (box.w + gap) / 2, bottom + box.h / 2};
    if (!content_.no.empty()) {
        Button* no = panel.add(make<DialogButton>(content_.no, DialogButton::Role::decline), {-right.x, right.y});
        no->onClick = [this](Button&) { decline(); };
    }
    yes_ = panel.add(make<DialogButton>(content_.yes, DialogButton::Role::agree), right);
    yes_->onClick = [this](Button&) { agree(); };
    // With one button, agreeing is also the way to close the dialog.
    yes_->isWayOut = content_.no.empty();
    return bottom + box.h;
}

float DeviceDialog::addMessage(Node& panel, float bottom) {
    constexpr float width = panelWidth - 2 * margin;
    constexpr int fewLines = 3;
    const auto label = Label::make(content_.message, dialogLook::font(), content_.asksText ? 20 : 24);
    label->ink = {ink};
    label->setLineHeight(messageLineHeight);
    label->setBox({width, 0});
    // The lines can only be counted after the box's width has been set, since that is what wraps
    // the text.
    const Align align = label->lineCount() > fewLines ? Align::left : Align::center;
    label->setAlign(align);
    // Longer messages are fitted into 340, so that the panel cannot outgrow the screen through its
    // text.
    if (label->size().h > tallestMessage) label->fitInto({width, tallestMessage}, align);
    panel.add(label, {0, bottom + label->size().h / 2});
    return bottom + label->size().h;
}

// Needs yes_, so the buttons have to be added before the field.
float DeviceDialog::addField(Node& panel, float bottom) {
    const Vec2 place{0, bottom + fieldBox.h / 2};
    panel.add(makePlate(fieldBox, 16, {{0, hex("c99a62"), hex("dfb784")}, {3, hex("f6efe2"), white}}), place);
    field_ =
        panel.add(make<TextField>(Size{fieldBox.w - 2 * gap, fieldBox.h}, dialogLook::font(), fieldFontSize), place);
    field_->color = ink;
    field_->selection = hex("ffd994");
    field_->maxLength = longestName;
    field_->maxWidth = widestName;
    field_->onChange = [this] { yes_->setEnabled(!typed().empty()); };
    field_->onEnter = [this] { agree(); };
    field_->onBack = [this] { decline(); };
    field_->setText(content_.text);
    field_->selectAll();
    field_->focus();
    // Sets the button for the text that the field starts with; later changes go through onChange.
    yes_->setEnabled(!typed().empty());
    return bottom + fieldBox.h;
}

void DeviceDialog::addFrame(Node& panel, float height) {
    // Added after the contents, so it needs the order -1 to lie behind them.
    panel.add(makePlate({panelWidth, height}, 30,
                        {{0, line, line},
                         {3, hex("dca468"), hex("bb7c44")},
                         {12, hex("8f5c34"), hex("8f5c34")},
                         {14, hex("fffcf2"), hex("fdedcc")}}),
              {0, height / 2}, -1);

    const Vec2 top{0, height - 8};
    const Color shade = hex("c9564e");
    panel.add(makePlate(titleBox, 16, {{0, line, line}, {3, shade, shade}, {3, hex("ffa795"), hex("f47c6c"), 4}}), top);
    panel.add(dialogLook::caption(content_.title, 28, {titleBox.w - 2 * gap, titleBox.h - 12}, shade),
              top + Vec2{0, 2});
}

std::string DeviceDialog::typed() const { return field_ ? field_->visibleText() : ""; }

void DeviceDialog::agree() {
    // The field's enter key comes here without passing the button, so an empty text has to be
    // stopped here too.
    if (!yes_->enabled()) return;
    remove();
    if (content_.onYes) content_.onYes(typed());
}

void DeviceDialog::decline() {
    remove();
    if (content_.onNo) content_.onNo();
}
