/*
 * Declares a scene that swaps pages on one node and shows load results on another, and listens to
 * the data storage to learn how a load ended.
 */
#pragma once

#include "engine/scene/Scene.h"
#include "foundation/DataManager.h"
#include "town/Ids.h"

// The first start: language, perhaps an old save from the cloud, girl or boy, and the story.
class OpeningScene : public engine::Scene, private DataStorageListener {
public:
    bool init();

private:
    // Girl is saved as 0 and boy as 1; undecided is never saved, as the story starts only after a
    // choice.
    enum Gender { undecided = -1, girl, boy };

    void arrived() override;
    void left() override;

    engine::Node* showPage(std::string_view title);
    void chooseLanguage(int page);
    void createLanguageFrame();
    void createGenderFrame(Gender chosen);
    void playStory(Gender gender);
    void goToMain();

    void restore();
    void onDataLoaded(bool success, const std::string& text) override;
    void onDataSaved(bool success, const std::string& text) override {}
    void createLoadDataFrame(bool success);
    void loadBtnCallback(bool success);

    engine::Node* mainNode = nullptr;
    engine::Node* dialogNode = nullptr;
    int language_ = LanguagePage::english;
    // Set by the first goToMain() and never reset.
    bool leaving_ = false;
};
