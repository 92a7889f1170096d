/*
 * Extends the shared tab window with view buttons and a category panel, and answers the questions
 * that the base asks about rows and bookmarks.
 */
#pragma once

#include "catalogue/CategoryTicks.h"
#include "catalogue/TabWindow.h"

class CategoryPanel;

// The town materials: a tab for each type, categories to tick, bookmarks, and two layouts.
class MaterialWindow : public TabWindow {
public:
    bool init(CatalogueMemory& memory, bool riverOnly);

private:
    SmartButton* addViewButton(int index, std::function<void()> choose);

    void chooseTab(int tab);
    void chooseLayout(bool thumbnails);
    void toggleBookmarkMode();
    void toggleCategory(int category);
    void togglePanel();

    void showTab();
    void showViewButtons();
    void showNewMarks();
    void makeRoomForPanel(double seconds);
    void showRows(std::optional<float> offset) override;
    const engine::Button* bookmarkFilter() const override;
    bool showsBookmarkedOnly() const override { return bookmarkMode_; }

    bool riverOnly_ = false, bookmarkMode_ = false, thumbnailMode_ = false;
    // Empty until showTab makes them for the current tab; listing rows needs them.
    std::optional<CategoryTicks> ticks_;
    // In the order of materialTypes, so an index serves both.
    std::vector<TabButton> tabs_;
    // Set in init, in this order from left to right; the window's node tree holds the buttons.
    SmartButton *bookmarkButton_ = nullptr, *thumbnailButton_ = nullptr, *listButton_ = nullptr;
    CategoryPanel* panel_ = nullptr;
};
