#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/sprite/Sprite.h"
#include "kit/Dialogs.h"
#include "town/Item.h"

// A screen that opens over the town and closes again. It lies about its origin, and brings its own veil.
// It is set up by a public `init`, in its place in the tree: by DialogContainers, or by openOver.
class Dialog : public engine::Node {
public:
    enum class Leave { shrink, fade, stay, ignore };  // `stay` plays the close sound, `ignore` does not

    std::function<void()> onClosing, onClosed;  // what follows: as it begins to leave; when it is gone

    // A dialog within a dialog. It pops open by itself, and leaves the tree when it has closed.
    template <class T, class... Args>
    static T& openOver(engine::Node& parent, engine::Vec2 at, int z, Args&&... args) {
        T& dialog = showOver<T>(parent, at, z, std::forward<Args>(args)...);
        popOpen(dialog);
        return dialog;
    }
    // The same, but as it is.
    template <class T, class... Args>
    static T& showOver(engine::Node& parent, engine::Vec2 at, int z, Args&&... args) {
        T& dialog = *parent.add(engine::Ref<T>(new T), at, z);
        dialog.init(std::forward<Args>(args)...);
        return dialog;
    }

    bool settled() const;  // it neither opens nor closes: test this before paying

    // Whether the game may close it, to bring the player home.
    virtual bool mayBeLeft() const { return true; }

    void close();                             // as the player asks: if it is settled and no tutorial forbids it
    bool dismiss(Leave how = Leave::shrink);  // as the game decides, without a sound; false unless it is settled
    void closeAtOnce();

protected:
    static constexpr int frameZ = 20;

    virtual Leave closing() { return Leave::shrink; }  // its last duties in `close`: pay, remember, turn a page

    // These last until the dialog leaves the tree, however often it is cleared and refilled.
    void lease(const std::string& sheet);  // loads it; drops it at the end, unless it was loaded before
    void lease(std::function<void()> release);
    void leaseSheetsOf(Item item);  // likewise; the area on show keeps what it uses

    SmartButton* addBackdrop(uint8_t opacity = dimOpacity);
    SmartButton* addClosingBackdrop(uint8_t opacity = dimOpacity);                    // a tap beside the frame closes
    void addPageBackdrop(std::function<void()> onTap, uint8_t opacity = dimOpacity);  // any tap turns the page
    void addClosingPage();                                                            // any tap closes
    engine::Sprite* addPanel(std::string_view title);                                 // the usual small frame

    engine::Node& mover() const;  // what pops and shrinks: its container, or else the dialog itself

private:
    friend class DialogContainers;

    int container_ = engine::none;
};

// Tells the player something, gives it to him, or asks him. He alone sends it away.
class Message : public Dialog {
public:
    bool mayBeLeft() const override { return false; }
};
