/*
 * Holds the look of each calendar as one constant row: picture names, scale, caption size, cell
 * grid, stamp frames, times and sounds. SeasonBoard reads its differences from here, so a row can
 * be tuned without touching the board's code.
 */
#include "ui/login/SeasonLooks.h"

namespace {

// In the order of Calendar.
// clang-format off
constexpr SeasonLook looks[] = {
    {"%sspring_bonus_01.png", 0.9f, 22, {122.5f, 130, 328.75f, 122.5f}, "", "%scomplete_spring.png",
     {"%sget_0%d.png", 3, 0.3}, {0.5, 0, 0.7, 0.8}},
    {"%sloginbonus_june.png", 0.9f, 25, {127.5f, 110, 298.75f, 142.5f}, "", "ef_get_09.png",
     {"ef_get_0%d.png", 9, 0.3}, {0.5, 0, 0.7, 0.8}},
    {"%sframe_loginbonus_3rd.png", 0.9f, 25, {180, 20, 310, 120}, "btn_day_%02d_off.png", "btn_day_%02d_on.png",
     {"3rd_get_0%d.png", 8, 0.3, 5}, {1.0, 2.2, 0.7, 0.8}},
    {"%sframe_2021_hw_loginbonus.png", 1, 25, {150, 70, 290, 130}, "btn_%dday_off.png", "btn_%dday_clear.png",
     {"clear_0%d.png", 8, 0.2}, {1.4, 2.6, 2.6, 3.1}, "HALLOWEEN2021_LOGINBONUS_SFX2", "HALLOWEEN2021_LOGINBONUS_SFX"},
    {"%sframe_loginbonus_xmas_2021.png", 1, 22, {136, 110, 240, 95}, "xmas2021_day_%02d_off.png", "xmas2021_day_%02d_on.png",
     {"xmas2021_clear_ef_0%d.png", 7, 0.3}, {1.4, 1.4, 2.6, 3.1}, "XMAS2021_LOGINBONUS_SFX"},
    {"%scatday_loginbonus_frame.png", 1, 22, {136, 110, 250, 110}, "catday/day_%02d_off.png", "catday/day_%02d_clear.png",
     {"catday/get_ef_0%d.png", 3, 0.3}, {1.5, 2.4, 2.4, 2.9}, "", "GOOD_GIMMICK_SEF37"},
};
// clang-format on

}  // namespace

// The calendar's own number is the index, so a new Calendar value needs its row at the same place
// in the table.
const SeasonLook& lookOf(Calendar calendar) { return looks[int(calendar)]; }
