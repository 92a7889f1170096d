/*
 * Switches the language and answers what depends on it. setLanguage() hands the choice to
 * LocaleManager, then adoptSavedLanguage() reads the folder back from the saved data; that folder
 * is the key to the font, line spacing and unit style.
 */
#include "town/GameLanguage.h"

#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"

namespace {

// Indexed by page, so the order must match the pages.
constexpr Language languageOfPage[] = {Language::japanese, Language::simplifiedChinese, Language::traditionalChinese,
                                       Language::english};
constexpr int leastMemoryForLargePictures = 1850;

const LanguageInfo& languageOfFolder(std::string_view folder) { return languageWith(&LanguageInfo::folder, folder); }

}  // namespace

void setLanguage(int page, bool starting) {
    GameManager& game = GameManager::get();
    // A page outside the table keeps the language, but the steps below still run.
    if (page >= 0 && page < std::ssize(languageOfPage)) LocaleManager::get().setLanguage(languageOfPage[page]);
    const std::string oldFolder = game.languageFolder;
    // Taken as text before adoptSavedLanguage() can change the unit style, and put back
    // afterwards.
    const std::string target = game.progress.targetMoney.toNumString();
    adoptSavedLanguage();

    // The unit style may have changed under every sum of money.
    if (!starting) {
        ShopManager::get().resetAllGain();
        game.wallet.loadMoney();
        game.progress.newestAreaMoney = loadAmount(saveKey::newestAreaMoney);
        game.progress.targetMoney = target;
        game.hud.lastMoneyChange = 0;
    }
    // Without a change of folder, the header and the news stay as they are.
    if (game.languageFolder == oldFolder) return;
    game.hud.headerChanged = true;
    game.news.showAgain();
}

void adoptSavedLanguage() {
    GameManager::get().languageFolder =
        languageOfFolder(DataManager::get().loadData(saveKey::languageFolder, "")).folder;
    // isEnglish() reads languageFolder, so the folder must be set first.
    TrillionNumber::setUnitType(isEnglish() ? UnitSeparatorType::thousands : UnitSeparatorType::myriads);
}

std::string getTextFile() { return std::string(languageOfFolder(GameManager::get().languageFolder).font); }

int getLanguageLineSpace() { return languageOfFolder(GameManager::get().languageFolder).lineSpace; }

// A memorySize of 1849 is low and 1850 is not; getGraphicFile() picks the picture folder by this.
bool isLowRes() { return GameManager::get().memorySize < leastMemoryForLargePictures; }

void showTwitterWithSearch() {
    const std::string hashtag = LocalizedString("TEXT_SHARE_HASHTAG2");
    if (languageOfFolder(GameManager::get().languageFolder).language == Language::simplifiedChinese) {
        CommonFunction::get().showWeiboWithSearch(hashtag);
    } else {
        CommonFunction::get().showTwitterWithSearch(hashtag);
    }
}

const std::string& getLanguageFile() { return GameManager::get().languageFolder; }

bool isEnglish() { return GameManager::get().languageFolder == "en/"; }

std::string getGraphicFile() { return isLowRes() ? "SD/" : "HD/"; }
