/*
 * Shows the shops and the books as tabs over one scrolling row of cards. A tab sets cardCount_ and
 * makeCard_, and showList then has the row ask for cards by index as they come into view. The row
 * and the slider below move each other, with following_ stopping the echo. The design page takes
 * the place of both while it is open, and saving there brings the row back with fresh cards.
 */
#include "ui/room/Encyclopedia.h"

#include "engine/core/Format.h"
#include "missions/Books.h"
#include "sprites/ShopSprite.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "ui/room/BookCards.h"
#include "ui/room/DesignPage.h"

using namespace engine;

namespace {

constexpr const char* tabPictures[] = {
    "shop", "people", "animal", "area_limited_gift", "area_limited_gimmick", "hindrance_gimmick"};
constexpr Rect listBox{25, 90, 990, 390};  // with room for the marks above the cards
constexpr float cardGap = 10;

int pageCountOf(int cards) {
    const int whole = int(float(cards) / (listBox.w / cardSize.w));
    // At least one page, even for an empty list, so that the highest page number in showPageNumber
    // is not negative.
    return std::max(1, whole % 4 == 0 ? whole : whole + 1);
}

}  // namespace

void Encyclopedia::init() {
    addBackdrop(0);
    frame_ = add(Sprite::file("UI/frame_operaton.png"));
    frame_->setScale(0.9f);
    const Size frame = frame_->size();
    const bool japanese = getLanguageFile().empty();
    frame_->add(japanese ? Sprite::file("missing_plist/book.png") : Sprite::frame(inLanguage("book.png")),
                {frame.w / 2, frame.h - 36});
    addCloseButton(*frame_, [this] { close(); })->position = {frame.w - 10, frame.h - 50};

    // Tabs, list and slider must exist before setupScrollView, which uses them without a check.
    for (int tab = 0; tab < tabCount; ++tab) addTab(tab);
    addList();
    addSlider();
    setupScrollView(shopTab);
}

void Encyclopedia::addTab(int tab) {
    const std::string stem = inLanguage(fillIn("btn_%s", tabPictures[tab]));
    SmartButton* button = frame_->add(makeTabButton(stem, withButtonSound([this, tab] { setupScrollView(tab); })));
    tabs_[tab] = button;
    // Spreads the tabs evenly around the middle: with six, from -2.5 to 2.5 steps.
    const float fromMiddle = float(tab) - (tabCount - 1) / 2.f;
    button->position = {frame_->middle().x + fromMiddle * (button->size().w + 10), frame_->size().h - 110};
    // Books are numbered one below their tabs, as the shops come first and have no unseen marks.
    if (tab != shopTab && hasUnseenEntry(tab - 1)) addUnseenMark(*button, {0, button->size().h});
}

void Encyclopedia::addList() {
    // Reads makeCard_ at the time of the call, so a change of tab replaces the maker while the row
    // stays the same.
    const auto makeCard = [this](int index) { return makeCard_(index); };
    list_ =
        frame_->add(make<CardRow>(listBox.size(), Size{cardSize.w + cardGap, listBox.h}, makeCard), listBox.origin());
    list_->onScroll = [this](ScrollEvent) { scrollViewCallback(); };
}

void Encyclopedia::addSlider() {
    slider_ = frame_->add(make<PageSlider>(), {frame_->middle().x, 44}, 10);
    slider_->onSlide = [this](SliderEvent event) { bookSliderCallback(event); };
}

void Encyclopedia::setupScrollView(int tab) {
    // The open tab is disabled, so a second tap does not build its list again.
    for (int each = 0; each < tabCount; ++each) tabs_[each]->setEnabled(each != tab);
    tabs_[tab]->clear();  // its mark

    list_->show(0);  // back to the left end
    tab == shopTab ? setupShopPageView() : setupOtherScrollView(tab - 1);
    showList(true);
}

void Encyclopedia::setupShopPageView() {
    const std::vector<BookShop> shops = shopsOfBook();
    cardCount_ = int(shops.size());
    // The lambda keeps its own copy of the shops, as it is called long after this method has
    // ended. Level and design are read when a card is made, which is how a newly saved design
    // reaches the row.
    makeCard_ = [this, shops](int index) {
        const BookShop shop = shops[index];
        std::function<void()> onDesigns;
        // Below this level there is just the first design, so the card gets no button.
        if (shop.level() >= secondDesignLevel) onDesigns = [this, shop] { createAllShopLv(shop); };
        return makeShopCard(shop, makeShopPicture(shop, shop.design(), GameManager::get().nightMode), onDesigns);
    };
}

// All its entries count as seen from now on, and keep their marks for this visit.
void Encyclopedia::setupOtherScrollView(int book) {
    const std::vector<BookEntry> entries = entriesOfBook(book);
    std::vector<int> pages;
    // The states are kept from this one pass. Cards are made again while scrolling, and asking
    // then would find the entries already seen and lose their marks.
    for (const BookEntry& entry : entries) pages.push_back(isBooked(book, entry.id, true));
    cardCount_ = int(entries.size());
    makeCard_ = [=](int index) { return makeEntryCard(book, entries[index], pages[index]); };
}

void Encyclopedia::createAllShopLv(const BookShop& shop) {
    playButtonSound();
    showList(false);
    // By day whatever the hour in the town, unlike the pictures on the cards.
    const auto makePicture = [this, shop](int design) { return makeShopPicture(shop, design, false); };
    designPage_ = frame_->add(make<DesignPage>(shop, makePicture, [this] { showList(true); }),
                              {frame_->middle().x, listBox.y - 5});
    designPage_->anchor.y = 0;
}

// The list comes back with new cards, at the place where it was.
void Encyclopedia::showList(bool shown) {
    // The pointer is cleared as the page goes, so a later call does not remove it twice.
    if (designPage_) std::exchange(designPage_, nullptr)->remove();
    list_->visible = slider_->visible = shown;
    if (!shown) return;
    list_->show(cardCount_);
    scrollViewCallback();
}

Ref<Sprite> Encyclopedia::makeShopPicture(const BookShop& shop, int design, bool night) {
    const ShopVariant variant{shop.id, shop.area, design, night, ShopVariant::onShow(shop.id).extraLook};
    // The sheets come before the sprite that is made from them.
    for (const std::string& sheet : sheetsOf(variant)) lease(sheet);
    return makeShopSprite(variant);
}

void Encyclopedia::scrollViewCallback() {
    // Moving the slider can report back as a change, which would scroll the list in turn. The flag
    // is already true then, and the inner call leaves at once.
    if (std::exchange(following_, true)) return;
    slider_->setPercent(int(list_->percent()));
    showPageNumber();
    following_ = false;
}

void Encyclopedia::bookSliderCallback(SliderEvent event) {
    // A finger on the slider ends a scroll that is still running, which would otherwise pull
    // against it.
    if (event == SliderEvent::pressed) list_->stopScrolling();
    // The event is tested first, so that other events do not set the flag and leave it set.
    if (event != SliderEvent::changed || std::exchange(following_, true)) return;
    list_->scrollToPercent(float(slider_->percent()));
    showPageNumber();
    following_ = false;
}

void Encyclopedia::showPageNumber() {
    const int pages = pageCountOf(cardCount_);
    // Pages count from 0. With three pages, halfway gives 1; the far end would give 3 and is cut
    // to 2.
    slider_->showNumber(std::min(pages - 1, slider_->percent() * pages / slider_->maxPercent()));
}
