/*
 * Paints the boards, banners, stamps and small scenes of events, from back to front, so that a
 * later call covers an earlier one. The functions in the table at the end get one Face and take
 * their words from part or words, their symbols from icon and their movement from frame or
 * progress. No pose is stored between two paintings, so the frame number alone must settle it.
 * Some places are shares of the frame and others are fixed numbers, which suit one picture size.
 */
#include "figures/Framing.h"
#include "figures/people/Act.h"
#include "kit/Random.h"
#include "ui/Pieces.h"
#include "ui/Scenery.h"
#include "ui/Symbols.h"

// Login calendars, event banners, the ghost book and the offers of a video.
namespace art::ui {
namespace {

// Animated boards and banners rock their ornaments to and fro.
void ornament(const Face& f, const std::string& name, Point at, double size, int index) {
    // The parity of index plus frame picks the side, so neighbours lean against each other and
    // swap on the next frame: in frame 1, index 0 leans by .12 and index 1 by -.12.
    f.c.rotated(at, (index + f.frame()) % 2 ? .12 : -.12, [&] { symbol(f, name, at, size); });
}

void specks(const Face& f, Rect r, int count, Color color) {
    // Made anew from the same word on each call. The frame number does not enter the places, only
    // the sizes below.
    Random random("specks");
    for (int i = 0; i < count; ++i) {
        const Point at = r.centre() + random.inBox(r.w / 2, r.h / 2);
        sparkle(f.c, at, (i + f.frame()) % 2 ? 4 : 8, color);
    }
}

// The game writes the day's gift on the white band and sets the days below it.
void board(const Face& f, Rect band) {
    // The 14 left free at the top let the ribbon stand out: the sheet starts at 17, the ribbon at
    // 39 - 35 = 4.
    const Rect sheet = panel(f, f.body().cut(0, 14, 0, 0), f.color, 0, f.color.lighter(.78), 10);
    specks(f, sheet.inset(14), 50, shine);
    // The two strings leave the middle free. The ribbon reaches from .2 to .8 of the width and is
    // painted later, so it covers their inner ends.
    bunting(f, sheet.at(.01, .01), sheet.at(.3, .01), 7);
    bunting(f, sheet.at(.7, .01), sheet.at(.99, .01), 7, 3);
    f.pill(band).fill(card).stroke(f.color.lighter(.3), 2);
    ribbon(f, Rect::around({f.w() / 2, 39}, f.w() * .6, 70), f.color, f.part(0));
    // The line of text keeps 130 clear on either side, where both callers put symbols after this
    // returns.
    write(f, f.part(1), Rect::around({f.w() / 2, f.h() - 42}, f.w() - 260, 30), 22);
}

void dailyBoard(const Face& f) {
    // The band starts at 86, below the ribbon's lower edge at 74.
    board(f, {30, 86, f.w() - 60, 68});
    for (const double x : {70., f.w() - 70}) symbol(f, f.icon(), {x, f.h() - 42}, 44);
}

void calendar(const Face& f) {
    // The band is narrower than on the daily board, for the upper ornaments, 80 wide around x =
    // 66, need the space up to about 110.
    board(f, {120, 94, f.w() - 240, 68});
    const Point corners[] = {{66, 122}, {f.w() - 66, 122}, {62, f.h() - 56}, {f.w() - 62, f.h() - 56}};
    // The index chooses the icon and also the side to which it leans. With fewer than four icons
    // the remaining names are empty.
    for (int i = 0; i < 4; ++i) ornament(f, f.icon(i), corners[i], 80, i);
}

void daySlot(const Face& f) {
    const Rect sheet = panel(f, f.body(), f.color.lighter(.2), 0, card, 4);
    f.c.circle(sheet.centre(), sheet.h * .38).fill(f.color.lighter(.75));
    symbolIn(f, f.icon(), sheet.inset(22));
}

void rosette(const Face& f, Point centre, double radius, const std::string& sign) {
    // Grouped so that the scalloped edge and the white disc are outlined together; the sign
    // follows outside the group.
    f.c.outlined([&] {
        f.c.puff(centre, radius, radius, 12).ball(f.color);
        f.c.circle(centre, radius * .68).paint(color::white);
    });
    symbol(f, sign, centre, radius * 1.05);
}

// Shows the day's gift and number; a day that is received is greyed and stamped.
void day(const Face& f) {
    const Rect sheet = panel(f, f.body(), f.color.lighter(.2), 0, card, 4);
    // One hop takes eight frames: frame 2 gives 8, frame 6 gives -8. Without "ef" the gift stays
    // at rest.
    const double hop = f.picture.has("ef") ? 8 * std::sin(f.frame() * pi / 4) : 0;
    if (hop > 0) rays(f.c, sheet.centre(), sheet.h / 2, 10, color::yellow, f.frame() * .2);
    // What the hop takes from the top margin it adds to the bottom one, so the gift moves without
    // changing size: at 8 the margins are 1 and 11. The wider left margin makes room for the
    // number.
    symbolIn(f, f.icon(), sheet.cut(16, 9 - hop, 6, 3 + hop));
    f.c.circle({21, 21}, 17).fill(f.color).stroke(color::outline, 2);
    label(f, std::to_string(f.picture.number('d')), Rect::around({21, 21}, 26, 24), 20, f.color);
    if (!f.on() && !f.picture.has("clear")) return;
    // The veil must follow the gift and the number to dim them, and precede the rosette, which
    // stays bright.
    f.shape(sheet, 12).fill(color::outline.faded(.3));
    rosette(f, sheet.centre(), 36, "tick");
}

// Comes down large, lands in a burst of stars and stays. In a tall frame the cell is at the foot.
void fallingStamp(const Face& f) {
    f.c.setOutline(0);
    // Without a frame count the stamp is painted as landed. Otherwise fall drops from 1 to 0 in
    // the first half of the time and then stays 0.
    const double t = f.picture.filling.length.contains('i') ? f.progress() : 1, fall = std::max(0., 1 - t * 2);
    const double room = std::min(f.w(), f.h()) / 2 - 3, rest = f.h() > f.w() * 1.5 ? f.h() - 44 : f.h() / 2;
    // At the start the centre is half the shorter side below the top. In a frame of 100 by 300 it
    // sinks from 50 to 256; in a square one it stays where it is, and only size and opacity
    // change.
    const Point centre{f.w() / 2, rest + (room + 3 - rest) * fall};
    f.c.translucent(1 - fall * .6, [&] { rosette(f, centre, 36 + (room - 38) * fall, f.icon()); });
    // Stars fly in the second half only. The last frame has none, so it equals the still picture.
    if (t < .5 || t == 1) return;
    for (int i = 0; i < 8; ++i) {
        // The ring widens from .73 of the room at the landing to nearly .86, turning a little as
        // it grows.
        const Point star = centre + polar(room * (.6 + t * .26), i * pi / 4 + t);
        // Stars that would cross the lower edge are left out, which matters when the stamp rests
        // at the foot.
        if (star.y + 10 < f.h()) f.c.star(star, 7).paint(color::yellow);
    }
}

// The icons: one or two ornaments for the sky, then what stands on the ground.
void bannerScene(const Face& f, double groundY) {
    const bool snowy = f.icon() == "❄";
    f.shape(f.whole()).vertical(f.color.darker(.15), f.color.lighter(.7));
    rays(f.c, f.whole().at(.5, .75), f.w() * .6, 16, shine.faded(.3), f.frame() * pi / 16);
    specks(f, f.whole().cut(0, 0, 0, f.h() - groundY), 36, color::cream);
    hills(f, f.whole().cut(0, groundY, 0, 0), snowy ? color::snow : color::grass.mixed(f.color, .25), 2);
    for (const int side : {0, 1}) ornament(f, f.icon(), f.whole().at(side ? .925 : .075, .14), 58, side);
    // Subtracting a floating-point 1 turns an empty list into -1 instead of a huge unsigned
    // number. With a single icon the division is by zero, but the loop then does not run and the
    // width is not used.
    const double count = f.icons.size() - 1., width = (f.w() - 40) / count, height = std::min(170., f.h() * .62);
    for (int i = 0; i < count; ++i) {
        // Only an odd number has a middle one, which gets the full height: of three, i = 1 gives 2
        // * 1 + 1 = 3. With an even number all have .8.
        const double size = height * (2 * i + 1 == count ? 1 : .8);
        // Half the size is taken off so that large and small figures stand on the same line, 50
        // below the start of the ground.
        symbolIn(f, f.icon(i + 1), Rect::around({20 + (i + .5) * width, groundY + 50 - size / 2}, width + 16, size));
    }
}

void banner(const Face& f) {
    const bool tall = f.h() > 300;
    // In a tall banner the feet are at h - 135 + 50 = h - 85, just above the note, which starts at
    // h - 82. A change to one needs a change to the other.
    f.shape(f.body(), 16).clip([&] { bannerScene(f, f.h() - (tall ? 135 : 58)); });
    headline(f, f.part(0), {88, 12, f.w() - 176, tall ? 84 : 56}, 56, color::orange);
    if (!tall) return;
    const Rect note{18, f.h() - 82, f.w() - 36, 66};
    f.shape(note, 16).fill(card.faded(.94)).stroke(color::outline, 2);
    write(f, f.part(1), note.cut(14, 5, 14, 5), 23);
}

// Its list starts 140 below the top; the tickets are counted above it.
void exchangeWindow(const Face& f) {
    const Rect sheet = panel(f, f.body().cut(10, 84, 10, 50), f.color, 0, paper, 12);
    ribbon(f, Rect::around({f.w() / 2, 88}, 460, 68), color::red, f.words);
    well(f, {445, 130, 150, 40}, card, 20);
    // Painted after the well, whose left end it covers.
    symbol(f, "eventTicket", {455, 150}, 58);
    for (int i = 0; i < 3; ++i) symbol(f, f.icon(i), {700 + i * 80, 150}, 56);
    for (const double across : {.02, .98}) symbol(f, "🎄", sheet.at(across, .96), 84);
}

// The ghosts that are found gather in the moonlit lane.
void ghostBook(const Face& f) {
    const Rect page = panel(f, f.body().cut(30, 20, 50, 10), f.color, 0, paper, 12).inset(10);
    f.shape(page, 10).clip([&] {
        f.shape(page).vertical(0x2E2A5C, 0xB08AD0);
        specks(f, page.cut(0, 0, 0, 280), 50, color::cream.faded(.8));
        f.c.circle({640, 130}, 56).ball(color::lamp);
        hills(f, page.cut(0, 250, 0, 0), 0x57508C, 3);
        hills(f, page.cut(0, 330, 0, 0), 0x6F7CA0, 5);
        // The tint holds for these two icons only; the lanterns come after it and keep their own
        // colours.
        f.c.tinted(color::dusk.lighter(.3), [&] {
            symbolIn(f, f.icon(0), {70, 225, 230, 230});
            symbolIn(f, f.icon(1), {790, 210, 150, 230});
        });
        for (const Point at : {Point{110, 530}, {885, 530}}) symbol(f, "🏮", at, 64);
    });
    headline(f, f.part(0), {200, 462, 600, 72}, 54, color::purple);
    label(f, f.part(1), {170, 534, 660, 34}, 22, color::navy);
}

void hotAirBalloon(const Face& f) {
    Canvas& c = f.c;
    // Frame 2 is upright, and frames 1 and 3 lean by .04 to either side. The ribbon is painted
    // outside the turn, so its words stay level.
    c.rotated({130, 120}, (f.frame() - 2) * .04, [&] {
        for (const int side : {-1, 1})
            c.line({{130 + side * 30, 205}, {130 + side * 26, 250}}).stroke(color::timber, 3);
        // From the widest to the narrowest, 108, 68 and 28, so that each leaves a stripe of the
        // one before it at both sides.
        for (int i = 0; i < 3; ++i) {
            const double half = 108 - i * 40;
            c.path({130 - half * .3, 212})
                .curveTo({130 - half * 1.45, 120}, {130 - half, 10}, {130, 10})
                .curveTo({130 + half, 10}, {130 + half * 1.45, 120}, {130 + half * .3, 212})
                .close()
                .ball(i % 2 ? color::white : f.color);
        }
        // The gold comes before the basket, which hides its lower part, so it seems to lie inside.
        symbol(f, "goldHeap", {130, 240}, 52);
        c.rect(94, 250, 72, 42, 9).column(color::wood);
        symbol(f, "🎁", {130, 100}, 72);
    });
    ribbon(f, {22, 278, 216, 48}, color::orange, f.words);
}

void presentSign(const Face& f, Point centre, double size) {
    // The key is painted while the arguments are worked out, hence before the gift, which is
    // centred on the rectangle that key returns.
    f.c.outlined(
        [&] { symbol(f, "🎁", key(f, Rect::around(centre, size * 1.3, size), color::rose).centre(), size * .7); });
}

// The icons are the instruments.
void streetBand(const Face& f) {
    const struct {
        std::string_view look;
        Pair hands;
        Point instrument;  // from the feet
        double size;
    } players[] = {
        {"man, slim; light; brown short; small red hat; red coat, white trousers, black boots; -",
         hands::bothAtMouth,
         {-30, -60},
         44},
        {"man, round; tan; black short; white headband; blue festival coat, white shorts, straw sandals; -",
         hands::fists,
         {-6, -32},
         46},
        {"woman, slim; fair; black bun; feather headband; pink kimono, white socks; -", hands::chest, {-7, -38}, 42},
    };
    f.c.setOutline(5);
    for (int i = 0; i < 3; ++i) {
        const bool onBeat = (i + f.frame()) % 2;
        const Person player(players[i].look);
        Act act = stroll(player, onBeat ? 1 : -1, false);
        // These lines replace parts of the pose that stroll made, so they must follow it.
        act.pose.hands = players[i].hands;
        // The first player has both hands at the mouth and keeps one mood; the others change
        // theirs with the beat.
        act.pose.mood = i == 0 ? mood::content : onBeat ? mood::singing : mood::merry;
        act.pose.tilt = onBeat ? .07 : -.07;
        const Point foot{150 + i * 205, 394};
        drawAt(f.c, foot, 2.3, [&] {
            groundShadow(f.c, 34);
            perform(f.c, player, act);
            f.c.emoji(f.icon(i), players[i].instrument, players[i].size, {.outline = 1.2});
        });
        // The middle player gets no note, for the present sign hangs above him at x = 355. The
        // outer notes are at 62 and 648.
        if (i != 1) ornament(f, "🎵", {foot.x + (i - 1) * 88, onBeat ? 58 : 76}, 76, i);
    }
    presentSign(f, {355, 50}, 84);
}

void offer(const Face& f) {
    f.c.setOutline(0);
    f.c.below([&] { rays(f.c, f.middle(), f.w() / 2 - 1, 10, color::lamp, f.frame() * pi / 10); });
    ornament(f, f.icon(), f.whole().at(.48, .46), f.w() * .74, 0);
    presentSign(f, f.whole().at(.74, .8), f.w() * .3);
}

}  // namespace

// The keys must differ, since a map holds one entry for each. Only functions that take a Face
// alone fit, so helpers with further parameters are called through one of these.
Looks eventLooks() {
    return {{"dailyBoard", dailyBoard},
            {"calendar", calendar},
            {"daySlot", daySlot},
            {"day", day},
            {"fallingStamp", fallingStamp},
            {"banner", banner},
            {"exchangeWindow", exchangeWindow},
            {"ghostBook", ghostBook},
            {"hotAirBalloon", hotAirBalloon},
            {"streetBand", streetBand},
            {"offer", offer}};
}

}  // namespace art::ui
