#include "sprites/animations/AnimationRows.h"

namespace {

using itemWords::property;
using enum Night;
using enum Flip;

// clang-format off
const AnimationRow rows[] = {
    {property(5),          {"mat_plaza_fountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {property(15),         {"mat_steam_vent_{f}_0{i}.png",          {upTo(2), 0.2}, dark}},
    {property(16),         {"mat_windmil_{F}_0{i}.png",             {upTo(4), 0.2}, dark}},
    {property(1015),       {"mat_construction_{f}_0{i}.png",        {upTo(9), 0.15}, dark}},
    {property(1030),       {"mat_cattable_{f}_0{i}.png",            {upTo(2), 0.5}, dark}},
    {property(1037),       {"mat_butter_potato_stand_0{i}_{f}.png", {upTo(3), 0.3}, dark}},
    {property(1059),       {"mat_frog_fountain_0{i}.png",           {upTo(3), 0.3}, dark, turned}},
    {property(1086, 1087), {"mat_cat_light_0{k}_0{i}.png",          {upTo(2), 0.3}, lit, turned}},
    {property(1089, 1090), {"mat_lantan_sink_0{k}_0{i}.png",        {upTo(2), 0.3}, lit, turned}},
    {property(1091),       {"mat_nagashi_hina_0{i}.png",            {upTo(2), 0.3}, frozen, turned}},
    {property(2009),       {"mat_halo_arch_0{i}_{F}.png",           {upTo(3), 0.3}, dark}},
    {property(2022),       {"mat_otiba_{f}_0{i}.png",               {upTo(3), 0.5}, dark}},
    {property(2023),       {"mat_yakiimo_{f}_0{i}.png",             {upTo(4), 0.3}, dark}},
    {property(2024),       {"mat_waterfall_l_0{i}.png",             {upTo(3), 0.2}, dark, unturned}},
    {property(2025),       {"mat_small_fountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {property(2026),       {"mat_groundfountain_{f}_0{i}.png",      {upTo(3), 0.2}, dark}},
    {property(2027),       {"mat_candle_{f}_0{i}.png",              {upTo(2), 0.3}, dark}},
    {property(2028),       {"mat_waterrilly_candle_{f}_0{i}.png",   {upTo(2), 0.3}, dark}},
    {property(2035),       {"mat_waterstand_0{i}.png",              {upTo(3), 0.3}, dark, turned}},
    {property(2036),       {"mat_waterstand_frog_0{i}.png",         {upTo(3), 0.3}, dark, turned}},
    {property(2038),       {"mat_rotate_junglegym_0{i}.png",        {upTo(2), 0.3}, dark, turned}},
    {property(2054),       {"mat_dragon_water_{f}_0{i}.png",        {upTo(3), 0.2}, dark}},
    {property(2057),       {"mat_sprinkler_0{i}.png",               {upTo(2), 0.2}, dark, turned}},
    {property(2058),       {"mat_fountain_02_0{i}.png",             {upTo(4), 0.3}, dark, turned}},
    {property(2059, 2061), {"mat_water_place_0{k}_0{i}.png",        {upTo(2), 0.2}, dark, turned}},
    {property(2082),       {"mat_water_channel_0{i}.png",           {upTo(2), 0.3}, dark, turned}},
    {property(2094),       {"mat_drink_stand_{f}_0{i}.png",         {upTo(2), 0.3}, dark}},
    {property(2096),       {"mat_goldfish_stand_{f}_0{i}.png",      {upTo(2), 0.3}, dark}},
    {property(2097),       {"mat_windbell_stand_{f}_0{i}.png",      {upTo(2), 0.3}, dark}},
    {property(2099),       {"mat_ikayaki_stand_{f}_0{i}.png",       {upTo(3), 0.3}, dark}},
    {property(2108),       {"mat_paper_lantern_0{i}.png",           {upTo(2), 0.3}, frozen, turned}},
    {property(2119),       {"mat_xmas_star_light_0{i}.png",         {upTo(2), 0.3}, frozen, turned}},
    {property(2120, 2125), {"mat_xmas_candle_0{k}_0{i}.png",        {upTo(2), 0.3}, frozen, turned}},
    {property(2132),       {"mat_hand_wash_place_0{i}.png",         {upTo(2), 0.3}, dark, turned}},
    {property(2155),       {"mat_tocotoucan_water_0{i}.png",        {upTo(3), 0.4}, dark, turned}},
    {property(2159),       {"mat_sea_cottage_sea_0{i}.png",         {upTo(2), 0.3}, dark, turned}},
    {property(2180, 2181), {"mat_cook_place_0{k}_0{i}.png",         {upTo(3), 0.3}, dark, turned}},
    {property(2184),       {"mat_vinyl_pool_0{i}.png",              {upTo(2), 0.3}, dark, turned}},
    {property(2186),       {"mat_theater_0{i}_{f}.png",             {upTo(4), 0.3}, dark}},
    {property(2205),       {"mat_jp_well_0{i}.png",                 {upTo(3), 0.3}, dark, turned}},
    {property(2210),       {"mat_wood_arch_0{i}.png",               {upTo(2), 0.3}, dark, turned}},
    {property(2218),       {"mat_xmas_camp_01_0{i}.png",            {upTo(2), 0.3}, dark, turned}},
    {property(2233),       {"mat_3rd_arch_{f}_0{i}.png",            {upTo(2), 0.3}, frozen}},
    {property(2248),       {"mat_xmas_streetlight_0{i}.png",        {upTo(2), 0.3}, dark, turned}},
    {property(2252),       {"mat_red_small_lamp_0{i}.png",          {upTo(2), 0.3}, dark, turned}},
    {property(3003),       {"mat_pearl_water_place_0{i}.png",       {upTo(2), 0.3}, dark, turned}},
    {property(3004, 3005), {"mat_pearl_candle_0{k}_0{i}.png",       {upTo(2), 0.3}, dark, turned}},
    {property(3014),       {"mat_shell_coral_fountain_0{i}.png",    {upTo(2), 0.3}, frozen, turned}},
};
// clang-format on

}  // namespace

const AnimationRows propertyRows = rows;
