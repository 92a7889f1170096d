// The names of the figures' frames. They grew with every season's newcomers, and so did the exceptions.
#include "people/tables/Looks.h"

#include "engine/core/Format.h"
#include "people/tables/Poses.h"

using engine::format;

namespace {

constexpr int firstLaterAnimal = 23;  // those before it are named like people

// The number in a person's walking frames.
std::string personNumber(int kind) {
    struct Shift {
        int first, last, by;
    };
    constexpr Shift shifts[] = {{71, 74, 3}, {80, 92, 1}, {93, 95, -22}, {96, 125, -2}, {126, 131, -1}};
    if (kind == PersonKind::rabbit) return "60";
    for (const auto& [first, last, by] : shifts) {
        if (kind >= first && kind <= last) return format("%03d", kind + by);
    }
    return format("%03d", kind);
}

int animalNumber(Figure who) {
    if (who.isBeast({44, 49, 50, 51, 54})) return who.kind + 8;
    return who.isBeastFrom(55, 62) ? who.kind - 12 : who.kind;
}

bool hasBack(const Appearance& who) {
    if (who.isBeast({20, 21, 22, 96, AnimalKind::fireSoul}) || who.isAfloat()) return false;
    if (who.isBeastFrom(40, 76)) return who.isBeast({52, 57, 58, 59, 62});
    return !(who.variant && who.isPerson({84, 87}));
}

// With something on one side only, they have front frames for each way that they go.
bool isLopsided(const Appearance& who) {
    return who.isPerson({-1,  57,  59,  101, 102, 126, 127, 128, 140, 141, 147,
                         148, 150, 151, 153, 154, 159, 163, 164, 172, 173}) ||
           (who.isPerson({174}) && !who.variant);
}

std::string_view sideOf(const Appearance& who, int direction) {
    if (!facesViewer(direction) || !isLopsided(who)) return "";
    return headsRight(direction) == (who.kind < 126) ? "_l" : "_r";
}

// What its variant look makes of a figure's frames; empty when nothing.
std::string variantPattern(const Appearance& who, bool front, bool walking) {
    const std::string_view view = front ? "front" : "back";
    if (!who.variant) return "";
    if (who.isPerson({9})) return format("action_7_%s_009_0%%d.png", view);
    if (who.isPerson({130})) return format("%s_action_01_129_0%%d.png", view);
    if (!front) return "";
    if (who.isPerson({84})) return "action_4_084_0%d.png";
    if (who.isPerson({86}) && walking) return "action_1_086_0%d.png";
    if (who.isPerson({87})) return "action_w_087_0%d.png";
    if (who.isPerson({88})) return "action_6_088_0%d.png";
    if (who.isPerson({174})) return "action_1_174_0%d.png";
    if (who.isBeast({28, 94, 95, 114}) || who.isBeastFrom(103, 112))
        return format("action_animal_1_%03d_0%%d.png", who.kind);
    return "";
}

bool glows(const Appearance& who, bool front, bool walking) {
    if (!who.night) return false;
    if (who.isBeast({AnimalKind::fireSoul, 26, AnimalKind::ghost}) || who.isPerson({52, 56})) return true;
    if (who.isPerson({48})) return !front || !walking;
    return front && (who.isPerson({54, 55}) || (walking && who.isPerson({PersonKind::floatingChild})));
}

std::string framePattern(const Appearance& who, int direction, bool front, bool walking) {
    const std::string_view view = front ? "front" : "back", light = glows(who, front, walking) ? "_ef" : "";
    if (const std::string pattern = variantPattern(who, front, walking); !pattern.empty()) return pattern;
    if (who.isBeast({AnimalKind::fireSoul})) return format("mat_firesoul_0%%d%s.png", light);
    if (who.isBeast({AnimalKind::ticketCat}) && who.hasTicket) return format("%s_animal_052_ticket_0%%d.png", view);
    if (who.isBeastFrom(firstLaterAnimal, AnimalKind::last))
        return format("animal_%s_%03d_0%%d%s.png", view, animalNumber(who), light);
    if (who.isPerson({PersonKind::shopMascot})) return format("shop_03_ef_%s_0%%d.png", view);
    if (who.isAfloat() && who.night && walking) return "action_2_051_ef_0%d.png";
    if (who.inRain && (front || walking)) return format("action_2_%s_%s_0%%d.png", view, personNumber(who.kind));
    return format("%s_%s_0%%d%s%s.png", view, personNumber(who.kind), sideOf(who, direction), light);
}

int walkFrameCount(const Appearance& who, bool front) {
    if (who.isBeast({21, 50, 51, AnimalKind::fireSoul}) || who.isPerson({114, 148, 163, 166})) return 2;
    if (who.isAfloat() || (who.variant && who.isPerson({130}))) return 2;
    if (who.variant && front && who.isBeast({28, 95})) return who.kind == 28 ? 4 : 2;
    return who.isAnimal || who.isPerson({146, 157, 161, 165, 167}) ? 3 : 4;
}

int stillFrameNumber(const Appearance& who, bool front) {
    if (who.isAnimal) return who.isBeastFrom(17, firstLaterAnimal - 1) ? 2 : 1;
    const bool dressedUp = !variantPattern(who, front, false).empty() && !who.isPerson({9});
    return dressedUp || glows(who, front, false) || (front && who.isPerson({146})) ? 1 : 2;
}

}  // namespace

FrameNames frameNames(std::string_view pattern, const std::vector<int>& numbers) {
    FrameNames names;
    for (int number : numbers) names.push_back(format(pattern, number));
    return names;
}

FrameNames frameNames(std::string_view pattern, int first, int last) {
    FrameNames names;
    for (int number = first; number <= last; ++number) names.push_back(format(pattern, number));
    return names;
}

bool showsFront(const Appearance& who, int direction) { return facesViewer(direction) || !hasBack(who); }

bool isMirrored(const Appearance& who, int direction) {
    if (facesViewer(direction) && isLopsided(who)) return false;
    return hasBack(who) ? direction >= Direction::nextRow : headsRight(direction);
}

std::string stillFrame(const Appearance& who, int direction) {
    if (who.isPerson({PersonKind::sled})) return "mat_reindeer_sled_01.png";
    if (who.isPerson({PersonKind::oxCart})) return "mat_ox_cart_02.png";
    if (who.isPerson({PersonKind::portableShrine}))
        return format("mat_portable_shrine_%s_03.png", headsRight(direction) ? "r" : "l");
    if (who.isPerson({PersonKind::smallSeaGhost})) return "front_155_02.png";
    if (who.isPerson({PersonKind::seaGhost})) return "front_156_3_04.png";
    if (who.isBeast({40})) return "animal_040_stop_01.png";
    if (who.isBeastFrom(71, 74)) return format("animal_front_%03d.png", who.kind);
    const bool front = showsFront(who, direction) || who.isBeastFrom(55, 61) || who.isBeastFrom(63, AnimalKind::last);
    return format(framePattern(who, direction, front, false), stillFrameNumber(who, front));
}

FrameNames walkFrames(const Appearance& who, int direction) {
    const bool front = showsFront(who, direction);
    return frameNames(framePattern(who, direction, front, true), 1, walkFrameCount(who, front));
}

FrameNames swimFrames(Figure who, int direction) {
    const auto pair = [](const std::string& pattern) { return frameNames(pattern, 1, 2); };
    if (who.isPerson({5, 7})) return pair(format("action_11_%03d_0%%d.png", who.kind));
    if (who.isPerson({57})) return pair(format("action_1_057_0%%d_%s.png", headsRight(direction) ? "l" : "r"));
    if (who.isPerson({104, 105})) return pair(format("action_2_%03d_0%%d.png", who.kind - 2));
    if (who.isBeast({17})) return pair("action_3_017_0%d.png");
    if (who.isBeast({23})) return frameNames("action_1_023_0%d.png", 4, 5);
    if (who.isBeast({66})) return frameNames("animal_front_066_water_0%d.png", 1, 3);
    if (who.isBeastFrom(55, 70)) return pair(format("animal_front_%03d_0%%d.png", animalNumber(who)));
    if (who.isBeast({101})) return pair(format("animal_%s_101_0%%d.png", facesViewer(direction) ? "front" : "back"));
    return pair("animal_040_swim_0%d.png");
}

std::string actionPattern(SpecialAction id, int frameCount, std::string_view side) {
    const Figure who{id.isAnimal, id.kind};
    const std::string suffix = id.action <= 0 ? "" : format(who.isPerson({129, 131}) ? "_%02d" : "_%d", id.action);
    if (who.isBeastFrom(93, AnimalKind::last)) return format("action_animal%s_%03d_%%02d.png", suffix, id.kind);
    const std::string number =
        id.isAnimal || who.isPersonFrom(80, 95) ? format("%03d", id.kind) : personNumber(id.kind);
    if (frameCount == 1) return format("action%s_%s.png", suffix, number);
    return format("action%s_%s_%%02d%s.png", suffix, number, side);
}

FrameNames walkActionFrames(SpecialAction id, int direction) {
    const Figure who{id.isAnimal, id.kind};
    const std::string_view side = !who.isPerson({147, 148, 150, 151}) ? "" : headsRight(direction) ? "_r" : "_l";
    const int count = frameCountOf(id);
    if (who.isPerson({8})) return frameNames("action_4_front_008_%02d.png", 1, count);
    const std::string pattern = actionPattern(id, count, side);
    if (who.isPerson({30})) return frameNames(pattern, {1, 2, 3, 4, 3, 4, 3, 4, 2, 1});
    if (who.isPerson({147})) return frameNames(pattern, {1, 2, 3, 4, 3, 2, 1});
    return frameNames(pattern, 1, count);
}
