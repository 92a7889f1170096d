/*
 * Switches the game's language and answers what depends on it, such as the font, the line spacing
 * and where a hashtag search opens. setLanguage() hands the choice to LocaleManager, then
 * adoptSavedLanguage() reads the language folder from the save and sets how large numbers are
 * split into units. Sums already in memory are renewed after that, except at the start. The text
 * and search methods look up the row of the folder in use.
 */
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"

namespace {

constexpr Language languageOfPage[] = {Language::japanese, Language::simplifiedChinese, Language::traditionalChinese,
                                       Language::english};
constexpr int leastMemoryForLargePictures = 1850;

const LanguageInfo& languageOfFolder(std::string_view folder) { return languageWith(&LanguageInfo::folder, folder); }

}  // namespace

void GameManager::setLanguage(int page, bool starting) {
    // A page outside 0 to 3 leaves LocaleManager alone, but the steps below still run.
    if (page >= 0 && page < std::ssize(languageOfPage)) LocaleManager::get().setLanguage(languageOfPage[page]);
    const std::string oldFolder = languageFolder_;
    // Must be written out before adoptSavedLanguage() changes the unit type; it is read in again
    // below.
    const std::string target = progress.targetMoney.toNumString();
    adoptSavedLanguage();

    // The unit style may have changed under every sum of money.
    if (!starting) {
        ShopManager::get().resetAllGain();
        wallet.loadMoney();
        progress.newestAreaMoney = loadAmount(saveKey::newestAreaMoney);
        progress.targetMoney = target;
        hud.lastMoneyChange = 0;
    }
    // With the same folder as before, the news that show are not sent back to the queue.
    if (languageFolder_ == oldFolder) return;
    hud.headerChanged = true;
    news.showAgain();
}

void GameManager::adoptSavedLanguage() {
    languageFolder_ = languageOfFolder(DataManager::get().loadData(saveKey::languageFolder, "")).folder;
    TrillionNumber::setUnitType(isEnglish() ? UnitSeparatorType::thousands : UnitSeparatorType::myriads);
}

std::string GameManager::getTextFile() const { return std::string(languageOfFolder(languageFolder_).font); }

int GameManager::getLanguageLineSpace() const { return languageOfFolder(languageFolder_).lineSpace; }

bool GameManager::isLowRes() const { return memorySize_ < leastMemoryForLargePictures; }

void GameManager::showTwitterWithSearch() const {
    const std::string hashtag = LocalizedString("TEXT_SHARE_HASHTAG2");
    // Traditional Chinese takes the other branch, like Japanese and English.
    if (languageOfFolder(languageFolder_).language == Language::simplifiedChinese) {
        CommonFunction::get().showWeiboWithSearch(hashtag);
    } else {
        CommonFunction::get().showTwitterWithSearch(hashtag);
    }
}
