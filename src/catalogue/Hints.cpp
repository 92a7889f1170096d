/*
 * Lays notes over a catalogue window, one page at a time. Each of the show functions puts together
 * a list of pages and hands it to open, which adds a HintPages node and shows page 0. A tap on the
 * backdrop leads to the next page; after the last one the hint is recorded as read and the node
 * removes itself. isDue asks for that record, so callers check it before they show a hint.
 */
#include "catalogue/Hints.h"

#include "catalogue/EntryParts.h"
#include "catalogue/EntryPictures.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Fittings.h"
#include "kit/Guide.h"
#include "kit/Motions.h"
#include "sprites/sheets/Sheets.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Tutorials.h"

using namespace engine;
using namespace items;

namespace {

constexpr int hintZ = 20, fingerZ = 25;
constexpr double readingSeconds = 1;

struct HintPage {
    Vec2 panelPlace;
    // May be empty. It runs after the panel is added and gets the HintPages node itself as the
    // page.
    std::function<void(Node& page)> extra;
};

// The first of its texts is the title, the others are the pages'.
class HintPages : public Node {
public:
    bool init(Hint hint, std::string_view textKey, double popIn, std::vector<HintPage> pages) {
        hint_ = hint;
        textKey_ = textKey;
        popIn_ = popIn;
        pages_ = std::move(pages);
        return true;
    }

    void show(int page) {
        clear();
        ripe_ = false;
        after(readingSeconds, [this] { ripe_ = true; });
        add(makePageBackdrop([this, page] { tutorBtnCallback(page + 1); }));
        // Text 0 is the title on every page, so page 0 shows text 1 and page 1 shows text 2.
        const NotePanel note = addNotePanel(*this, pages_[page].panelPlace, LocalizedString(textKey_, {0}),
                                            LocalizedString(textKey_, {page + 1}));
        if (page == 0) popOpen(*note.panel, popIn_);
        if (pages_[page].extra) pages_[page].extra(*this);
    }

private:
    void tutorBtnCallback(int next) {
        playButtonSound();
        // A tap within the first second of a page still sounds but does not turn it, so a hasty
        // double tap skips nothing unread.
        if (!ripe_) return;
        // With two pages, the tap on page 0 brings next = 1 and shows page 1; the tap there brings
        // 2, which is past the end.
        if (next < std::ssize(pages_)) return show(next);
        // Recorded only here, so a hint whose window closes earlier stays due.
        endTutor(int(hint_));
        remove();
    }

    Hint hint_{};
    std::string_view textKey_;
    double popIn_ = 0;
    std::vector<HintPage> pages_;
    bool ripe_ = false;
};

Node* open(Node& window, Hint hint, std::string_view textKey, double popIn, std::vector<HintPage> pages) {
    HintPages* node = window.add(make<HintPages>(hint, textKey, popIn, std::move(pages)), hintZ);
    node->show(0);
    return node;
}

// The picture stands out above the veil, with a finger on it.
Sprite* pointAt(Node& parent, std::string_view picture, Vec2 at) {
    parent.add(Sprite::frame(picture), at, 5);
    Sprite* finger = addFinger(parent, Finger::left, at, {}, fingerZ);
    // For a finger 80 high, middle().y is 40, so it moves 35 to the right and 30 down.
    finger->position += Vec2{35, 10 - finger->middle().y};
    bob(*finger, {0, -20});
    return finger;
}

// A card like those of the list, but it does nothing.
void addSampleCard(Node& page) {
    constexpr Item sample = meadowGround;
    Sprite* card = page.add(Sprite::frame(underSky("common_list_frame")), {-140, -40}, 5);
    addEntryName(*card, sample);
    // Loads the sample's sheet before its picture is made; the list below may not hold that item.
    addBuildPlist(sample.type, sample.number, false);
    addListPicture(*card, sample, -1);
    Sprite* button = card->add(Sprite::frame("btn_buy.png"));
    button->position = {card->middle().x, button->middle().y + 20};
    addPrice(*button, sample, false);

    constexpr auto star = "btn_bookmark_off.png";
    // The star belongs to the page and not to the card, so its place comes from the card's bounds.
    pointAt(page, star, {card->bounds().right() - 10 - Sprite::frame(star)->middle().x, card->bounds().top() - 80});
}

}  // namespace

bool isDue(Hint hint) {
    const GameManager& game = GameManager::get();
    return !getTutor(int(hint)) && game.currentTutorial == TutorialId::none;
}

Node* showThumTutor(Node& window, const Button& thumbnailButton) {
    const auto point = [at = thumbnailButton.position](Node& page) {
        // pointAt returns the finger, so only the finger is held back; the picture of the button
        // is there at once.
        showAfter(*pointAt(page, "btn_thumbnail_off.png", at), 0.4);
    };
    return open(window, Hint::layouts, "TUTORIAL_THUM", 0.2, {{.extra = point}});
}

Node* showBookMarkTutor(Node& window, const Button* bookmarkButton) {
    std::vector<HintPage> pages = {{{280, 0}, addSampleCard}};
    if (bookmarkButton) {  // not every window has one
        // The position is copied into the function, which the page keeps and calls only after this
        // method has returned.
        pages.push_back(
            {.extra = [at = bookmarkButton->position](Node& page) { pointAt(page, "btn_page_bookmark_off.png", at); }});
    }
    return open(window, Hint::bookmarks, "TUTORIAL_BOOKMARK", 0.2, std::move(pages));
}

Node* showShopUpgradeTutor(Node& window) {
    // Two pages with neither extras nor a panel offset: just texts 1 and 2 of the key.
    return open(window, Hint::extraLooks, "SHOP_UPGRADE_TUTOR_TEXT", 0.3, std::vector<HintPage>(2));
}
