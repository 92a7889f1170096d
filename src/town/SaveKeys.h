#pragma once

#include <string>

// Keys of the save that more than one file of the rules reads or writes. Their spelling is that of existing saves.
namespace saveKey {

inline constexpr auto area = "nowArea";
inline constexpr auto townLevel = "townLv";
inline constexpr auto openAreas = "open_area_count";
inline constexpr auto money = "save_money";
inline constexpr auto totalMoney = "all_money";
inline constexpr auto newestAreaMoney = "newest_area_money";
inline constexpr auto newestAreaNews = "newest_area_news";
inline constexpr auto videosSeen = "see_video_time";
inline constexpr auto mayRecordLeaving = "can_save_out";
inline constexpr auto tutorialStart = "tutoral_";

inline std::string tutorial(int id) { return tutorialStart + std::to_string(id); }
inline std::string gimmick(int area) { return "bad_gicmmick_" + std::to_string(area); }

}  // namespace saveKey
