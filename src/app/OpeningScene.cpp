/*
 * Leads a first start through language, gender and story, all on mainNode, where each step clears
 * the one before. The outcome of a cloud load opens as a dialog on dialogNode, above whatever page
 * is showing. A choice redraws its page: the language is kept in language_, while the gender
 * travels as an argument until the story begins. Both the end of the story and the closing of a
 * successful load lead to goToMain().
 */
#include "app/OpeningScene.h"

#include "app/MainScene.h"
#include "app/OpeningStory.h"
#include "app/SceneSheets.h"
#include "app/Scenery.h"
#include "engine/action/Actions.h"
#include "engine/core/Log.h"
#include "engine/sprite/Pictures.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "platform/CommonFunction.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

struct LanguageChoice {
    Language language;
    const char *button, *title, *decide;
};

// By LanguagePage.
constexpr LanguageChoice languageChoices[] = {
    {Language::japanese, "jp", "select_language_jp.png", "btn_decide_jp"},
    {Language::simplifiedChinese, "ch1", "select_language_sh.png", "btn_decide_jp"},
    {Language::traditionalChinese, "ch2", "select_language_zh.png", "btn_decide_jp"},
    {Language::english, "btn_english", "select_language_en.png", "btn_decide_en"},
};
constexpr int languageCount = std::size(languageChoices);

// A language without a page gives the fallback: English for the device's language, the page
// already chosen for a restored save.
int pageOf(Language language, int fallback) {
    for (int page = 0; page < languageCount; ++page)
        if (languageChoices[page].language == language) return page;
    return fallback;
}

Vec2 titlePlace(const Node& frame) { return {frame.size().w / 2, frame.size().h - 35}; }

}  // namespace

bool OpeningScene::init() {
    AudioManager::get().playBgm("OP_BGM");
    loadOpeningSheets();
    mainNode = add(make<Node>(), 10);
    dialogNode = add(make<Node>(), Game::SCREEN_CENTER, 10);
    chooseLanguage(pageOf(LocaleManager::deviceLanguage(), LanguagePage::english));
    return true;
}

void OpeningScene::arrived() { DataManager::get().setDataStorageListener(this); }

void OpeningScene::left() {
    DataManager& data = DataManager::get();
    // Someone else may have registered by now, and their listener must stay.
    if (data.getDataStorageListener() == this) data.setDataStorageListener(nullptr);
    for (const char* file : {"UI/bg_01.png", "UI/bg_02.png", "UI/bg_03.png"}) Pictures::get().dropFile(file);
}

// Takes the place of the page before, and answers its empty frame.
Node* OpeningScene::showPage(std::string_view title) {
    mainNode->clear();
    mainNode->add(makeScenery("UI/bg_01.png"));
    Sprite* frame = mainNode->add(Sprite::frame("frame_m.png"), Game::SCREEN_CENTER);
    frame->add(Sprite::frame(title), titlePlace(*frame));
    return frame;
}

void OpeningScene::chooseLanguage(int page) {
    language_ = page;
    setLanguage(page, false);
    createLanguageFrame();
}

void OpeningScene::createLanguageFrame() {
    const LanguageChoice& chosen = languageChoices[language_];
    Node* frame = showPage(chosen.title);
    const Vec2 title = titlePlace(*frame);

    for (int page = 0; page < languageCount; ++page) {
        SmartButton* button = frame->add(makeButton("", withButtonSound([=, this] { chooseLanguage(page); })));
        showOnOff(*button, languageChoices[page].button, page == language_);
        const auto [w, h] = button->size();
        // Even pages stand left and odd ones right, with pages 0 and 1 in the upper row. For a
        // button of 200 by 80, page 0 lies at (-120, -100) from the title and page 3 at (120,
        // -210).
        button->position = title + Vec2((page % 2 ? 1 : -1) * (w / 2 + 20), page < 2 ? -h / 2 - 60 : -h - 130);
    }

    SmartButton* decide =
        frame->add(makeOnOffButton(chosen.decide, withButtonSound([this] { createGenderFrame(undecided); })));
    decide->position = {title.x, decide->size().h / 2 + 35};

    SmartButton* load =
        frame->add(makeOnOffButton(inLanguage("btn_data_road"), withButtonSound([this] { restore(); })));
    load->position = {frame->size().w - 40 - load->size().w / 2, load->size().h / 2 + 35};
    load->visible = !CommonFunction::get().isChinaRelease();
}

void OpeningScene::createGenderFrame(Gender chosen) {
    Node* frame = showPage(inLanguage("player_select.png"));
    // The title is the only child so far, so the front one is it.
    const float titleHeight = frame->children().front()->size().h;
    const Vec2 question = titlePlace(*frame) - Vec2(0, titleHeight / 2 + 40);
    frame->add(makeText(LocalizedString("PLAYER_CHOICE"), 28), question);

    Rect choices;
    for (Gender gender : {girl, boy}) {
        SmartButton* button = frame->add(makeButton("", withButtonSound([=, this] { createGenderFrame(gender); })));
        showOnOff(*button, gender == girl ? "btn_girl" : "btn_boy", gender == chosen);
        // The girl's button comes first and the boy's is moved right by its width plus 60, which
        // leaves a gap of 60 between them. After the loop `choices` holds the boy's bounds, and
        // the button below is placed from their lower edge.
        button->position = question - Vec2(40, 40) - button->middle();
        if (gender == boy) button->position.x += button->size().w + 60;
        choices = button->bounds();
    }

    // The button can be pressed even without a choice, so the check is here; the shade added below
    // only makes it look inactive.
    SmartButton* decide = frame->add(makeButton(inLanguage("btn_decide.png"), withButtonSound([=, this] {
                                                    if (chosen != undecided) playStory(chosen);
                                                })));
    decide->position = {question.x, choices.y - 20 - decide->size().h / 2};
    if (chosen == undecided) decide->add(makeShade(decide->picture()), decide->middle());
}

// The gender is saved as the story starts, but openingSeen only when it ends, so a run broken off
// midway leaves openingSeen unwritten.
void OpeningScene::playStory(Gender gender) {
    mainNode->clear();
    mainNode->add(make<OpeningStory>(gender == girl ? "girl" : "boy", [this] {
        DataManager::get().saveData(saveKey::openingSeen, true);
        goToMain();
    }));
    DataManager::get().saveData(saveKey::gender, int(gender));
}

void OpeningScene::goToMain() {
    // The last page can end by a tap and by its timer. The first call finds false and starts the
    // fade; later calls find true and do nothing.
    if (!std::exchange(leaving_, true)) MainScene::fadeIn();
}

void OpeningScene::restore() {
    if (!Game::get().isSignedInGameCenter()) Game::get().signInGameCenter();
    DataManager::get().loadFromCloud(0);
}

// The managers take over the loaded data before the language is read from it, and the texts of the
// dialog are made only after that, so they appear in the restored language. After a failure the
// chosen language stays.
void OpeningScene::onDataLoaded(bool success, const std::string& text) {
    if (success) {
        GameManager::get().initData();
        language_ = pageOf(Language(DataManager::get().loadData(saveKey::language, 0)), language_);
        setLanguage(language_, false);
    } else {
        logLine(text);  // the dialog only says that it failed
    }
    createLoadDataFrame(success);
}

void OpeningScene::createLoadDataFrame(bool success) {
    // A dialog that is still closing would end by clearing the node, and the new one with it, so
    // its actions are stopped first.
    dialogNode->stopAll();
    dialogNode->clear();
    popOpen(*dialogNode);
    dialogNode->add(makeBackdrop());
    Sprite* frame = dialogNode->add(Sprite::frame("data_bk_frame.png"));
    addCloseButton(*frame, [=, this] { loadBtnCallback(success); });
    frame->add(makeText(LocalizedString("CLOUD_LOAD_TITLE"), success ? 18 : 22),
               {frame->size().w / 2, frame->size().h - 22});

    const std::string words = LocalizedString(success ? "CLOUD_LOAD_SUCCESS_TEXT" : "CLOUD_LOAD_FAIL_TITLE");
    SmartText* message = frame->add(makeText(words, 20), frame->middle());
    message->setLineSpacing(10);
    message->setAlign(Align::center);
    message->setTextColor("blue", hex("00aeff"));
    message->setTextColor("red", hex("fb3c45"));
}

void OpeningScene::loadBtnCallback(bool success) {
    // Taps are ignored while the dialog is opening or closing. After a failure it just closes, and
    // the page beneath can be used again.
    if (dialogNode->busy()) return;
    playButtonSound();
    if (success) return goToMain();
    popShut(*dialogNode, change(&Node::clear));
}
