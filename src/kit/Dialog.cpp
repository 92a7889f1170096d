/*
 * Runs the closing of a dialog and gives back what it has borrowed. close asks the tutorial and
 * the dialog's own closing step, dismiss plays the motion, and closeAtOnce ends it by leaving the
 * tree. The motion runs on mover, and while that is busy the dialog is not settled, which holds
 * off a second close. Leases are child nodes, so leaving the tree releases them.
 */
#include "kit/Dialog.h"

#include "engine/action/Actions.h"
#include "engine/sprite/Pictures.h"
#include "kit/Motions.h"
#include "kit/Tutorial.h"
#include "services/AudioManager.h"
#include "sprites/sheets/Sheets.h"

using namespace engine;

namespace {

class Lease : public Node {
public:
    explicit Lease(std::function<void()> release) : release_(std::move(release)) {}

private:
    void left() override {
        // The function is taken out before it is called, so it runs once even if the node leaves
        // again.
        if (release_) std::exchange(release_, nullptr)();
    }

    std::function<void()> release_;
};

}  // namespace

Node& Dialog::mover() const { return container_ != none && parent() ? *parent() : const_cast<Dialog&>(*this); }

bool Dialog::settled() const { return parent() && !mover().busy(); }

void Dialog::close() {
    if (!settled() || !Tutorial::get().mayAct(Control::closeDialog, container_)) return;
    // The duties in closing come after the check above, so a second tap during the motion cannot
    // repeat them.
    const Leave how = closing();
    if (how == Leave::ignore) return;
    if (how != Leave::stay) dismiss(how);
    AudioManager::get().playSfx("CLOSE_SEF");
}

bool Dialog::dismiss(Leave how) {
    if (!settled()) return false;
    if (how == Leave::fade) fadeAll(*this, popSeconds);
    const Action leave = how == Leave::fade ? wait(popSeconds) : scaleTo(popSeconds, 0);
    mover().run(sequence(leave, call([this] { closeAtOnce(); })), popTag);
    // The motion has begun by now, so within onClosing the dialog is no longer settled.
    if (onClosing) onClosing();
    return true;
}

void Dialog::closeAtOnce() {
    if (!parent()) return;
    if (Node& container = mover(); &container != this) {
        container.stop(popTag);
        container.clear();
        // The container itself stays in the tree, empty and hidden, ready for the next dialog.
        container.visible = false;
    }
    remove();
    if (onClosed) onClosed();
}

void Dialog::lease(const std::string& sheet) {
    // A sheet that was there before gets no lease, or this dialog would drop it while others still
    // use it.
    if (Pictures::get().isLoaded(sheet)) return;
    Pictures::get().loadSheet(sheet);
    lease([sheet] { Pictures::get().dropSheet(sheet); });
}

void Dialog::lease(std::function<void()> release) { addPart(make<Lease>(std::move(release))); }

void Dialog::leaseSheetsOf(Item item) {
    // A grown number of sheets shows that the call loaded something; only then is there anything
    // to give back.
    const size_t before = Pictures::get().sheets().size();
    addBuildPlist(item.type, item.number, false);
    if (Pictures::get().sheets().size() > before) lease([item] { addBuildPlist(item.type, item.number, true); });
}

SmartButton* Dialog::addBackdrop(uint8_t opacity) { return add(makeBackdrop(opacity)); }

SmartButton* Dialog::addClosingBackdrop(uint8_t opacity) {
    SmartButton* backdrop = addBackdrop(opacity);
    backdrop->onClick = [this](Button&) { close(); };
    backdrop->isWayOut = true;
    return backdrop;
}

void Dialog::addPageBackdrop(std::function<void()> onTap, uint8_t opacity) {
    add(makePageBackdrop(std::move(onTap), opacity));
}

void Dialog::addClosingPage() {
    add(makePageBackdrop([this] { close(); }))->isWayOut = true;
}

Sprite* Dialog::addPanel(std::string_view title) {
    Sprite* panel = add(Sprite::frame("small_dialog.png"), frameZ);
    addTitle(*panel, title);
    return panel;
}
