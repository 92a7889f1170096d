/*
 * Shows the recipes of one kind as a sideways row under three tabs, and carries out the one that
 * is tapped. showTab clears the dialog and builds it anew, so the pearls, marks and recipes are
 * read afresh on each change of tab. Combining ends the dialog: combineBtnCallback has the game
 * make the product, then hands it and the used-up builds to the caller's exits_.combined.
 */
#include "ui/combine/CombineMenu.h"

#include "engine/widget/ScrollView.h"
#include "kit/Fittings.h"
#include "kit/MoneyRow.h"
#include "missions/Recipes.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"

using namespace engine;

void CombineMenu::init(int tab, Exits exits) {
    exits_ = std::move(exits);
    showTab(tab);
}

void CombineMenu::showTab(int tab) {
    clear();
    addBackdrop();
    Sprite* panel = add(Sprite::file("UI/frame_operaton.png"));
    addHeader(*panel);
    addTabs(*panel, tab);
    const std::vector<ListedRecipe> recipes = listRecipes(tab);
    if (recipes.empty()) panel->add(wordPicture("tx_not_synthesis.png"), panel->middle() - Vec2{0, 20});
    addRecipes(*panel, recipes);
    checkAllCombine();
}

void CombineMenu::addHeader(Node& panel) {
    const float y = panel.size().h - 42, right = panel.size().w;
    panel.add(wordPicture("synthesis.png"), {right / 2, y});
    panel.add(makeWayOut("btn_close.png", [this] { close(); }), {right - 20, y}, 10);

    Node* purse = addFromLeft(panel, Sprite::frame("pearl_amount.png"), {40, y});
    const std::string pearls = std::to_string(GameManager::get().getMyPearl());
    Node* count = addFromRight(*purse, moneyStrip.make(pearls), {purse->size().w - 12, purse->middle().y});
    // A long number is shrunk to 95 wide, while a short one keeps its size: 190 wide gives a scale
    // of 0.5.
    count->setScale(std::min(1.f, 95 / count->size().w));

    const auto toShop = [this] {
        if (!settled()) return;
        playButtonSound();
        exits_.materialShop();
    };
    addFromRight(panel, makeOnOffButton(inLanguage("btn_matshop"), toShop), {right - 85, y});
}

void CombineMenu::addTabs(Node& panel, int shown) {
    constexpr std::pair<int, const char*> tabs[] = {{RecipeKind::shop, "btn_sml_shop"},
                                                    {RecipeKind::material, "btn_sml_townmat"},
                                                    {RecipeKind::facility, "btn_sml_public"}};
    GameManager& game = GameManager::get();
    Vec2 at{panel.middle().x - 170, panel.size().h - 112};
    for (const auto& [kind, stem] : tabs) {
        const auto choose = [this, tab = kind] {
            playButtonSound();
            showTab(tab);
        };
        SmartButton* button = panel.add(makeButton("", choose), at, 5);
        showOnOff(*button, inLanguage(stem), kind == shown);
        // The tab on show is disabled, so tapping it doesn't rebuild the dialog.
        button->setEnabled(kind != shown);
        if (game.collection.newCombineMarks[kind] || game.isNewCombineShop(kind, -1, false))
            addAttentionMark(*button, {button->size().w - 5, button->size().h - 10});
        at.x += 170;
    }
}

void CombineMenu::addRecipes(Node& panel, const std::vector<ListedRecipe>& recipes) {
    const Size view{panel.size().w - 50, panel.size().h - 160};
    ScrollView* row = panel.add(make<ScrollView>(view, Axis::horizontal), {25, 20});
    row->anchor = {};
    float x = 0;
    // Where the first recipe that can be made begins; it stays empty if there is none.
    std::optional<float> firstReady;
    for (const ListedRecipe listed : recipes) {
        leaseSheetsOf(listed.product());
        for (const Ingredient& need : listed.recipe().needs) leaseSheetsOf(need.item);
        Node* frame = addFromLeft(*row, Sprite::frame("frame_synthesis.png"), {x + 5, view.h / 2});
        createCombineSmallFrame(*frame, listed, [this, listed] { combineBtnCallback(listed); });
        // This is noted before x moves on, so it is the left end of this frame's slot.
        if (!firstReady && GameManager::get().canCombine(listed.kind, listed.index)) firstReady = x;
        // One notch moves the row by one frame and its gap.
        row->pointsPerNotch = frame->size().w + 10;
        x += row->pointsPerNotch;
    }
    row->setContentSize({x, view.h});
    // The row opens at the first recipe that can be made. With frames 200 wide a slot takes 210,
    // so if that is the third recipe the offset is -420; with none ready the row starts at 0.
    row->setOffset({-firstReady.value_or(0), 0});
}

void CombineMenu::combineBtnCallback(ListedRecipe listed) {
    GameManager& game = GameManager::get();
    // Recipes that can't be made are listed too, so the tap has to ask again before anything is
    // used up.
    if (!settled() || !game.canCombine(listed.kind, listed.index)) return;
    playButtonSound();
    // The used-up builds are known just from this result, so it is kept until the caller gets it
    // below.
    const std::vector<ConsumedBuild> consumed = game.combine(listed.kind, listed.index);
    dismiss();
    AudioManager::get().playSfx("RECEIVED_SEF");
    exits_.combined(listed.product(), consumed);
}
