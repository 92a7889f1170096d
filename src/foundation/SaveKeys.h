#pragma once

#include <string>

// Keys of the save that more than one file reads or writes. Their spelling is that of existing saves.
namespace saveKey {

inline constexpr auto area = "nowArea";
inline constexpr auto townLevel = "townLv";
inline constexpr auto openAreas = "open_area_count";
inline constexpr auto money = "save_money";
inline constexpr auto totalMoney = "all_money";
inline constexpr auto totalSpent = "all_use_money";
inline constexpr auto totalGold = "all_gold";
inline constexpr auto gimmicksTapped = "tap_gimmick";
inline constexpr auto hindrancesFought = "ojama_fight";
inline constexpr auto newestAreaMoney = "newest_area_money";
inline constexpr auto newestAreaNews = "newest_area_news";
inline constexpr auto videosSeen = "see_video_time";
inline constexpr auto language = "KEY_LANGUAGE";
inline constexpr auto languageFolder = "language_name";
inline constexpr auto openingSeen = "over_OP";
inline constexpr auto gender = "player_gender";  // 0 is the girl
inline constexpr auto night = "night_mode";
inline constexpr auto mayRecordLeaving = "can_save_out";
inline constexpr auto returned = "out_game_check";  // the player has been away, and is to be greeted
inline constexpr auto anniversarySeen = "one_year_townbutton";
inline constexpr auto newShopTold = "new_materialya_1";  // and what its ruins are for
inline constexpr auto ticketExchangeUnseen = "first_open_xmas2021_event";
inline constexpr auto seasonNoticeDue = "season_notice";
inline constexpr auto shownGhosts = "obake_book_2021";  // the list of those that the ghost book has shown
inline constexpr auto tutorialStart = "tutoral_";
inline constexpr auto shopMissionStart = "shop_mission_percent_";

inline constexpr auto loginDay = "login_time";  // as todayText() writes it

// When something happened last, in epoch seconds (foundation/Moments.h). town/WrongDate.cpp mends them.
inline constexpr auto leaveTime = "out_game_time";
inline constexpr auto badGimmickTime = "Bad_Gimmick_Time";
inline constexpr auto happyTime = "Good_Gimmick_Time";
inline constexpr auto santaTime = "Santa_Gimmick_Time";
inline constexpr auto videoTime = "video_time";
inline constexpr auto circusVideoTime = "circus_video_time";
inline constexpr auto pearlVideoTime = "pearl_video_time";
inline constexpr auto ticketVideoTime = "xmas_video_time";
inline constexpr auto piggyBankTime = "pigTime";
inline constexpr auto gainFever = "gain_fever";
inline constexpr auto pearlFever = "pearl_fever";
inline std::string pearlSpot(int spot) { return "pearl_time_" + std::to_string(spot); }

inline std::string townName(int area) { return "playername_" + std::to_string(area); }
inline std::string tutorial(int id) { return tutorialStart + std::to_string(id); }
inline std::string shopMission(int id) { return shopMissionStart + std::to_string(id); }
inline std::string rain(int area) { return "rain_mode_" + std::to_string(area); }
inline std::string snow(int area) { return "snow_mode_" + std::to_string(area); }
inline std::string gimmick(int area) { return "bad_gicmmick_" + std::to_string(area); }

}  // namespace saveKey
