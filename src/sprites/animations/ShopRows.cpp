/*
 * Ties moving shop pictures to the shops and to the looks under which they play; day and night
 * series that are named differently have separate rows. Both rows of the charcoal grill bar also
 * run a routine that seats guests: chance picks who comes, while the design level, the seat and
 * the facing pick the spot from fixed tables. Whether the sign shows is asked of ShopManager when
 * the condition is tested.
 */
#include "sprites/animations/AnimationRows.h"
#include "town/ItemNames.h"
#include "town/ShopManager.h"

using namespace engine;

namespace {

using namespace items;

// Where a guest of the charcoal grill bar sits. A negative x counts from the right edge.
struct Seat {
    Vec2 unturned, turned;
    Flip flip;
};

struct Guest {
    std::string_view frames;
    int frameCount;
    std::array<double, 2> delays;  // by seat
};

constexpr Guest guests[] = {{"shop_21_chara_1_0{i}.png", 2, {1.2, 2}},
                            {"shop_21_chara_2_0{i}.png", 2, {1.2, 2}},
                            {"action_2_139_0{i}.png", 6, {0.3, 0.5}}};
// Also the count of guests before it, so it must stay the last index of guests: dice(2) draws from
// 0 and 1, dice(3) lets in 2 as well.
constexpr int lateGuest = 2;  // comes from the second design on, and has seats of its own

// clang-format off
// By design level, then seat.
constexpr Seat seats[3][2] = {
    {{{-195, 200}, {190, 200},  Flip::unturned}, {{255, 180}, {-265, 180}, Flip::unturned}},
    {{{220, 135},  {-225, 135}, Flip::turned},   {{290, 140}, {-300, 140}, Flip::unturned}},
    {{{215, 135},  {-215, 135}, Flip::turned},   {{275, 135}, {-280, 135}, Flip::unturned}},
};
constexpr Seat lateGuestSeats[2][2] = {
    {{{230, 120},  {-230, 125}, Flip::unturned}, {{285, 130}, {-295, 130}, Flip::turned}},
    {{{220, 120},  {-215, 120}, Flip::unturned}, {{270, 120}, {-280, 120}, Flip::turned}},
};
// clang-format on

void addGuest(Sprite& host, const Look& look, int seatNumber) {
    const int design = std::clamp(look.design, 1, 3);
    const int kind = dice(design == 1 ? lateGuest : lateGuest + 1);
    const Guest& guest = guests[kind];
    // The late guest's table starts at design 2, so at design 3 he reads its row 1, while other
    // guests read row 2 of seats. Design 1 never draws kind 2, which keeps design - 2 from falling
    // below 0.
    const Seat& seat = (kind == lateGuest ? lateGuestSeats[design - 2] : seats[design - 1])[seatNumber];
    const Vec2 offset = look.turned ? seat.turned : seat.unturned;
    const Loop loop{upTo(guest.frameCount), guest.delays[seatNumber]};
    // An offset of {-195, 200} gets the anchor {1, 0} and so lies 195 in from the right edge;
    // {190, 200} gets {0, 0} and counts from the left.
    addPart(host, look, {guest.frames, loop, Night::lit, seat.flip, {{offset.x < 0 ? 1 : 0, 0}, offset}, 0, true});
}

void addGuests(Sprite& host, const Look& look) {
    for (int seat : {0, 1})
        if (look.extras && !happens(71)) addGuest(host, look, seat);
}

bool showsSign(const Look& look) { return ShopManager::get().isUsingExtraLook(look.item.number); }
// areaShopPattern tests the same things before it rests on frame 01 of this series, so the two
// must change together.
bool isGrandByDayInArea11(const Look& look) { return byDay<3>(look) && look.area == 11; }

constexpr Part loop(std::string_view frames, const Loop& loop, Condition when) {
    return {.frame = frames, .loop = loop, .when = when};
}

constexpr Loop nowAndThen{{1, 2, 3, 2, 3, 1}, 0.3, {5, 9}};

// clang-format off
const AnimationRow rows[] = {
    {ramenShop,        loop("shop_01_{f}_lv{d}{n}_sign_0{i}.png", {upTo(2), 0.5}, showsSign)},
    {secondAreaShop,   loop("shop_11_29_lv3_{f}_0{i}.png",        {upTo(3), 0.5}, isGrandByDayInArea11)},
    {charcoalGrillBar, loop("shop_21_0{i}_{f}_lv{d}.png",         {upTo(2), 0.3}, byDay),   {{.routine = addGuests}}},
    {charcoalGrillBar, loop("shop_21_{f}_lv{d}_0{i}_ef.png",      {upTo(2), 0.3}, atNight), {{.routine = addGuests}}},
    {fitnessGym,       loop("shop_30_0{i}_{f}_lv3.png",           {upTo(3), 0.3}, byDay<3>)},
    {fitnessGym,       loop("shop_30_{f}_lv3_0{i}_ef.png",        {upTo(3), 0.3}, atNight<3>)},
    {seafoodBoat,      loop("shop_34_0{i}_{f}_lv3.png",           nowAndThen,     byDay<3>)},
    {seafoodBoat,      loop("shop_34_{f}_lv3_0{i}_ef.png",        nowAndThen,     atNight<3>)},
    {catCafe,          loop("shop_39_0{i}_{f}_lv{d}.png",         {upTo(2), 0.5}, byDay<2>)},
    {catCafe,          loop("shop_39_{f}_lv{d}_0{i}_ef.png",      {upTo(2), 0.5}, atNight<2>)},
    {barbecueGarden,   loop("pearl_shop_49_{f}_lv3_0{i}.png",     {upTo(2), 0.5}, byDay<3>)},
    {barbecueGarden,   loop("pearl_shop_49_{f}_lv3_0{i}_ef.png",  {upTo(2), 0.5}, atNight<3>)},
};
// clang-format on

}  // namespace

const AnimationRows shopRows = rows;
