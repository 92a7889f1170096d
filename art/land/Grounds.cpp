/*
 * Builds the table of ground tiles, from a number to a Ground, which is a base colour or none and
 * a list of patterns laid over it. The small functions here are recipes for families of grounds:
 * they set the base colour, put the layers common to the family first and add what the entry asks
 * for. Order in a list is order of painting, from the bottom up. makeGrounds gathers the entries,
 * some through a recipe and some written out layer by layer.
 */
#include "land/Grounds.h"

#include "land/Waterways.h"

namespace art {
namespace {

using namespace color;
using namespace pattern;

// The arms of a road are bits joined with |, and this pair makes the straight one. Adding
// LowerRight gives a junction of three, and UpperLeft as well a crossing of four.
constexpr int through = UpperRight | LowerLeft;
constexpr Color chocolate = 0x8A573C, nightBlue = 0x39477F, drift = 0xDFEBF8, kerb = 0xD9D3C9, lacquer = 0xD9483F;
// Takes the place of the base colour in a Ground that has none, such as the rails, the rugs and
// the stacks of discs, so that the entry consists of its layers alone.
constexpr std::nullopt_t loose = std::nullopt;

// Soft ground: gently mottled, with just enough of an edge to count tiles by.
Ground soil(Color color, std::vector<Pattern> layers) {
    // The common layers go in at the front to keep the entry's own on top; added at the end, the
    // mottling and the tile edge would run over pebbles and tufts. An entry with one layer, such
    // as 1013, ends up with four. The edge is darkened by .17 and the patches only by .05, so it
    // is the edge that stands out.
    layers.insert(layers.begin(),
                  {patches(color.lighter(.09)), patches(color.darker(.05), 4, 20), lattice(1, color.darker(.17), 3.5)});
    return {color, layers};
}

// The colour of the joints is the base of the tile, and the stones are a pattern over it: the
// joints are simply what the stones leave uncovered.
Ground paving(Color joints, Pattern stones, std::vector<Pattern> layers = {}) {
    // The stones go beneath the extra layers, so moss, chips or a road lie on them and not under
    // them.
    layers.insert(layers.begin(), stones);
    return {joints, layers};
}

// arms says which sides the road leads to: one bit gives a dead end, as in 18, and two that are
// not opposite give a bend, as in 15.
Ground street(int arms, bool zebra = false) {
    // The road is a layer over a full tile of kerb stones, so the pavement shows wherever the arms
    // leave it free.
    return paving(kerb.darker(.2), squares(4, {kerb}, 2), {road(arms, zebra)});
}
// The joints are a darker shade of the first colour, so the list must hold at least one.
Ground sweets(Colors colors) { return paving(colors[0].darker(.45), squares(3, colors, 8, 7)); }
// No mottling and no tile edge here, unlike soil: the trim is what marks the tile. The design
// comes after it and may run over it. 1005 passes a second border as its design and so gets a
// double line.
Ground carpet(Color color, Color trim, Pattern design) { return {color, {border(trim), design}}; }
// One slab to a tile, with the joint a darker shade of the same colour. Three layers result: the
// slab, the border, and the design on top of both.
Ground emblem(Color color, Color trim, Pattern design) {
    return paving(color.darker(.3), squares(1, {color}, 4), {border(trim, 14, 4), design});
}
// The base is black, so what the squares leave free stays dark whatever the colour.
Ground lights(Color color, int steps) { return {black, {lightSquares(color, steps)}}; }

}  // namespace

// Makes the whole table anew on each call. The numbers are keys with gaps between them, such as 27
// to 39, 2010 and 3004, so a number has to be looked up and not counted to. Each may be given only
// once: a map keeps a single entry for a repeated key, and the compiler does not complain. Within
// an entry the larger shape comes first, as in 1019, where the discs shrink from 84 to 16; turned
// round, the first would hide the rest. shining() wraps single layers, so an entry can mix shining
// and plain ones: in 12 the cracks shine and the pebbles do not.
std::map<int, Ground> makeGrounds() {
    // Lists that patterns take as their colours. The greys serve three entries, 1009, 1014 and
    // 2054, so a change here alters all of them; the pastels are copied from their array for the
    // discs of 1035.
    const Colors pastel(std::begin(pastels), std::end(pastels)), greys{stone, grey, silver};
    // clang-format off
    return {
        {0, soil(grass, {tufts(grass.darker(.22), 7), tufts(grass.lighter(.35), 4, 9)})},
        {1, soil(0xDDBB88, {specks({earth, cream}, 22), pebbles({beige}, 3, 4)})},
        {2, soil(0xDEBC8E, {patches(0xD2C68A, 5, 26), specks({0xC49A6C}, 12), tufts(0x86B85A, 10)})},
        {3, paving(0xCDB9A8, squares(3, {0xEFE3D3, 0xE7D8C6}))},
        {4, paving(timber, bricks(6, 1, wood, 1), {chips({wood.darker(.14)}, 14, 12)})},
        {5, street(through)},
        {6, paving(beige, bricks(8, 4, 0xD67E62))},
        {7, paving(0x8FB868, bricks(4, 3, stone, 17), {tufts(leaf, 4, 8)})},
        {8, soil(sand, {ripples(sand.darker(.14), 7), specks({white, straw}, 14)})},
        {9, soil(0xD2AA78, {furrows(4, 0xC79E6C, 12, 1.5), specks({0xE6C898}, 14), tufts(0x8CC460, 7, 10)})},
        {10, soil(0xF7ECD4, {furrows(6, 0xE6D5B6, 6, 2), specks({white, beige}, 26, 1.6), chips({coral, gold}, 2, 17)})},
        {11, paving(white, squares(2, {0xF7A9BE, 0x92D8DC, 0xFBDC8A, 0xC6B0EC}, 5, 12), {shining(border(0xFF8FC4, 8, 5)), shining(border(0xB8F6FF, 48, 5)), shining(star(0xFFF3B0, 24))})},
        {12, soil(0xE3B59A, {patches(0xEFCBA8, 4, 26), shining(cracks(0xF29A62, 2.4)), pebbles({0xA9918E}, 3, 5), tufts(0x8FB866, 4, 9)})},
        {13, soil(0xFBF0D6, {specks({beige, white}, 18), chips({pink, coral, white}, 5, 12)})},
        {14, soil(0xA8D873, {tufts(grass.darker(.2), 5), blossoms({white}, 6)})},
        {15, street(UpperRight | LowerRight)},
        {16, street(through | LowerRight)},
        {17, street(through | LowerRight | UpperLeft)},
        {18, street(LowerLeft)},
        {19, street(through, true)},
        {20, soil(0xFBDFDF, {specks({white, pink}, 20), sparkles(white, 5)})},
        {21, {0xA4D46E, {terraces(2, 0xA4D46E), lattice(1, 0x92C262, 3), tufts(0x86BE5E, 8, 8), shining(specks({0xF4F7B0}, 6, 2.4))}}},
        {22, {grass, {stripes(4, {0x98D068, 0xABDA7B}), tufts(grass.darker(.15), 3, 7)}}},
        {23, {0xB0AEB6, {specks({0xA3A1AB, 0xBFBDC4}, 36), border(kerb, 2, 12), lattice(1, grey, 2)}}},
        {24, {loose, {rails(brown)}}},
        {25, soil(0xB7DD92, {furrows(3, 0xCFE3A8, 26), crops(0x8CCB70), blossoms({yellow}, 3, 5)})},
        {26, paving(0xA9C79A, bricks(3, 3, 0x9099B0, 20), {chips({0xAAB3C6}, 7, 16), tufts(0x86BE6C, 3, 8)})},
        {40, soil(0xE4CF9F, {patches(0xD9C292, 4, 24), furrows(1, 0xD3BA88, 44, 9), surf(0x6FD8FF), specks({white}, 12, 2.2)})},

        {1000, paving(silver, squares(7, {blue, white, sky}, 3, 2))},
        {1001, paving(cream, hexagons(0x7CC494))},
        {1002, paving(beige, herringbone(0xB9825A))},
        {1003, emblem(nightBlue, blue, shining(strewn("⭐", 6, 30)))},
        {1004, soil(ice, {cracks(white), sparkles(white, 3)})},
        {1005, carpet(lacquer, gold, border(gold, 24, 2))},
        {1006, carpet(0x4570BD, gold, border(gold, 24, 2))},
        {1007, paving(cream, squares(4, {0xE59A62}, 4))},
        {1008, paving(grey, squares(2, {0xC9C6C8}), {specks({grey, white, slate}, 70, 1.6)})},
        {1009, {0xA9A4A4, {pebbles(greys, 80, 9)}}},
        {1010, emblem(cream, beige, motif("🐾", 110, brown))},
        {1011, paving(cream, bricks(8, 4, 0xF2CD6B))},
        {1012, soil(0xA9774D, {chips({wood, timber, beige}, 110, 20)})},
        {1013, soil(0xD58662, {specks({0xC47757}, 14)})},
        {1014, soil(0xB5B0AC, {pebbles(greys, 30, 7)})},
        {1015, paving(white, squares(3, {glass}, 5), {chips({white}, 9, 22)})},
        {1016, {loose, {rug(red, gold)}}},
        {1017, {loose, {rug(blue, cream)}}},
        {1018, {loose, {rug(green, cream)}}},
        {1019, {loose, {disc(coral, 84), disc(cream, 70), disc(teal, 57), disc(yellow, 43), disc(cream, 29), disc(rose, 16)}}},
        {1020, {0xDDD590, {furrows(16, 0xCCC37C, 2), furrows(1, pine, 12), lattice(1, pine, 10)}}},
        {1021, paving(pine, logs(8, 0xB9D884, true))},
        {1022, paving(black, squares(4, {white, 0x55505E}, 0, 0))},
        {1023, emblem(0xFFF3EE, pink, blossoms({pink, rose}, 7, 16))},
        {1024, sweets({0xC08B5F})},
        {1025, sweets({pink})},
        {1026, sweets({0x6E4535})},
        {1027, emblem(0xEDC583, wood, motif("❤", 90))},
        {1028, paving(timber.darker(.4), squares(3, {chocolate}, 8, 7), {pebbles({beige, wood}, 14, 6)})},
        {1029, {0xD9993F, {lattice(5, 0xC4832F, 17), lattice(5, 0xF3C56C, 11)}}},
        {1030, sweets({cream})},
        {1031, sweets({mint})},
        {1032, sweets({0xFCE07E})},
        {1033, paving(0xEFC9D2, squares(4, {white, 0xFCC6D6}, 4, 15))},
        {1034, sweets({0xA9DCF5})},
        {1035, {cream, {discs(3, pastel)}}},
        {1036, {red, {stripes(7, {std::begin(rainbow), std::end(rainbow)})}}},
        {1037, emblem(0x6FA9E0, white, fishBone(white))},
        {1038, {cream, {jigsaw()}}},

        {2000, soil(0xECE8DF, {rings(0xD2CBC3, 6, 4), specks({white, stone}, 22, 1.6)})},
        {2001, soil(0x86B964, {tufts(leaf, 8, 7), discs(2, {stone, silver}, .68)})},
        {2002, soil(0x86684E, {patches(0x7DAE5C, 6, 26), specks({lime}, 18)})},
        {2003, soil(0x6B5385, {specks({lilac}, 12), motif("🦴", 70)})},
        {2004, paving(slate, squares(2, {0x8F8D9F}), {shining(motif("🕸", 150))})},
        {2005, soil(snow, {patches(drift, 3, 20), sparkles(white, 4)})},
        {2006, paving(beige, bricks(8, 4, brick), {patches(snow, 5, 36)})},
        {2007, {white, {stripes(6, {red, white})}}},
        {2008, emblem(lacquer, gold, shining(motif("🪭", 110, gold)))},
        {2009, emblem(gold, cream, shining(motif("🕊", 110, white)))},
        {2012, paving(white, squares(2, {coral, yellow, sky, lime}, 3, 8))},
        {2013, soil(0x8E8F9E, {hopscotch()})},
        {2014, emblem(lacquer, gold, motif("🐉", 120, gold))},
        {2015, {lacquer, {lattice(4, wine, 8, true), lattice(4, gold, 2.5, true)}}},
        {2016, emblem(white, silver, motif("🐼", 110))},
        {2017, emblem(0x9AD08A, pine, motif("🐼", 84))},
        {2018, {loose, {disc(kerb, 93), disc(0xD67E62, 87), rays(0xDF9073, 16), rings(beige, 6, 1.2), disc(cream, 40), star(gold, 34)}}},
        {2019, lights(red, 4)},
        {2020, lights(blue, 2)},
        {2021, lights(green, 4)},
        {2022, lights(gold, 2)},
        {2023, paving(slate, squares(2, {0xAAA6AD}), {cracks(slate, 2), tufts(0x86A55A, 6)})},
        {2024, carpet(pine, gold, shining(pebbles({red}, 12, 6)))},
        {2025, carpet(blue, white, shining(strewn("❄", 5, 40, white)))},
        {2026, {white, {stripes(6, {red, white}, true)}}},
        {2027, carpet(nightBlue, gold, shining(strewn("⭐", 8, 24, gold)))},
        {2028, emblem(lacquer, gold, shining(blossoms({white}, 6, 16)))},
        {2029, emblem(0x8CC48A, gold, tufts(pine, 7, 20))},
        {2030, emblem(0xF1F2D8, lime, chips({green, leaf}, 10, 46))},
        {2031, {cream, {rays(gold, 12), border(gold), shining(disc(red, 40))}}},
        {2032, soil(0xDAD7D4, {specks({white, grey, stone}, 130, 1.8)})},
        {2033, soil(0xB79368, {chips({brown, 0x8FA05A}, 34, 14)})},
        {2034, soil(0xDAD7D4, {specks({white, grey}, 60, 1.8), furrows(1, grey, 106), furrows(1, stone, 100), lattice(2, grey, 2)})},
        {2035, paving(slate, logs(4, stone, true), {patches(0x8FB868, 5, 12)})},
        {2036, soil(0x8CE0DA, {patches(0xB7E8CF, 4, 26), ripples(white, 6)})},
        {2037, soil(0xD5BD88, {shining(ripples(0xE8FAFF, 6)), specks({white}, 16)})},
        {2038, soil(0x8AC860, {tufts(leaf, 18, 17), strewn("☘", 4, 20)})},
        {2039, paving(timber, logs(5, 0xB9854F, false), {chips({brown}, 12, 14)})},
        {2040, emblem(orange, purple, strewn("🦇", 4, 52, black))},
        {2041, emblem(0x7C55AD, orange, shining(strewn("⭐", 6, 28)))},
        {2042, emblem(chocolate, orange, shining(strewn("🌙", 4, 38)))},
        {2043, {white, {stripes(8, {red, cream}), shining(star(gold, 42))}}},
        {2044, paving(black, bricks(4, 3, 0x6F6884, 8), {strewn("🕸", 2, 66)})},
        {2045, {loose, {disc(lacquer, 93), rays(white, 14), disc(wine, 79), disc(0xE39A72, 76), star(gold, 44)}}},
        {2046, {loose, {disc(leaf, 93), disc(0xA57B55, 88), rings(0x976D4B, 4, 7), pumpkins()}}},
        {2047, {loose, {disc(0x54407F, 92), shining(rings(lilac, 2, 2)), shining(star(0xF9E9A0, 80, true))}}},
        {2048, soil(snow, {patches(0xCFDFF3, 6, 18), sparkles(white, 3)})},
        {2049, soil(snow, {furrows(1, drift, 100, 4), sparkles(sky, 7), sparkles(lamp, 4)})},
        {2050, emblem(white, gold, disc(red, 46))},
        {2051, paving(0x8E847F, bricks(6, 6, 0xBDB0A4, 11))},
        {2052, paving(brown, squares(4, {cream, 0xAD7A52}, 0, 0))},
        {2053, paving(grey, bricks(6, 4, stone), {rails(stone.darker(.12))})},
        {2054, soil(0xB5B0AC, {specks(greys, 80), patches(0xA5D0E6, 2, 26)})},
        {2055, {white, {discs(7, {sky, blue, ice})}}},
        {2056, soil(0x8E8F9E, {blossoms({pink, white}, 3, 17), strewn("⭐", 2, 34, cream), ripples(sky, 3)})},
        {2057, {loose, {shining(rays(cream, 10)), disc(wine, 56), shining(rings(red, 1, 3)), shining(star(cream, 46, true))}}},
        {2058, soil(snow, {patches(ice.darker(.1), 3, 32), cracks(white, 2)})},
        {2059, soil(snow, {tracks(0xC6D8EF, true)})},
        {2060, soil(snow, {tracks(0xC6D8EF, false)})},
        {2061, paving(slate, squares(2, {0xB7B6C2}), {lamps()})},
        {2062, {lacquer, {cross(gold, 26), cross(pine, 20), motif("🎀", 70, green)}}},
        {2063, emblem(yellow, orange, furrows(4, black, 13, 7))},
        {2064, emblem(white, gold, strewn("☁", 4, 58, gold))},
        {2065, emblem(0xFFE9E2, red, paperCrane(red))},

        {3000, soil(0xEEDDC2, {pebbles({white, 0xFDE6EE}, 10, 6)})},
        {3001, paving(white, squares(4, {0xFCCFDD, white}, 2), {sparkles(white, 5)})},
        {3002, soil(earth, {strewn("🐚", 5, 28, white)})},
        {3003, paving(white, squares(6, {0xFBDDEB, 0xDDF1F6, 0xE9DFF8, 0xE3F6E8, cream}, 3, 6))},
        {3005, carpet(0x4570BD, sky, discs(3, {white}, .26))},
        {3006, carpet(lacquer, pink, discs(3, {white}, .26))},
        {3007, soil(ice, {furrows(2, mint.faded(.8), 24, 12), furrows(3, lilac.faded(.7), 13, 10), sparkles(white, 5)})},
    };
    // clang-format on
}

}  // namespace art
