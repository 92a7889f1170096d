#pragma once

#include <functional>
#include <string_view>

#include "catalogue/EntryList.h"
#include "engine/widget/Button.h"

// What all windows of the catalogue share: the frame with its list, buying, and closing. It lies about its origin.
class MenuWindow : public engine::Node, public EntryListener {
public:
    std::function<void()> onClosed;

    void close();  // as the player asks
    void closeAtOnce();
    void holdListForTutorial();

protected:
    void build(std::string_view title, const EntrySetting& setting);
    bool takesOrders() const;  // not while it opens or closes, asks something, or its list is dragged

    virtual void showRows(std::optional<float> offset) = 0;  // without an offset, from the first new one
    virtual void closing() = 0;                              // gives the sheets back
    virtual const engine::Button* bookmarkFilter() const { return nullptr; }
    virtual bool showsBookmarkedOnly() const { return false; }
    bool explainsBookmarksFirst();

    static constexpr engine::Vec2 listCorner{25, 20};  // in the frame
    float fullListWidth() const { return frame_->size().w - 2 * listCorner.x; }

    engine::Sprite* frame_ = nullptr;
    EntryList* list_ = nullptr;
    engine::Ref<engine::Node> dialog_;  // or a hint

private:
    void buy(Item item) override;
    void toggleBookmark(Item item) override;
    void toggleExtraLook(Item item) override;

    void askForGold(Item item, int gold);
    void takeInHand(Item item);
    void shrinkAway();
    void refresh() { showRows(list_->offset()); }
};
