/*
 * Paints shops and hands public buildings to their own code. A picture's name decides everything:
 * it finds the look in the table, the level, and which layer of the building is wanted, such as a
 * poster, a sign or the back. A name that leads to no look is answered with false.
 */
#include "buildings/BuildingPainter.h"

#include "buildings/Facilities.h"
#include "buildings/Shop.h"
#include "buildings/Yard.h"

namespace art {
namespace {

using Looks = std::map<std::string, Look>;

// The look with the longest name that the picture's begins with.
const Look* lookFor(const Looks& looks, std::string name) {
    // Drops one part after the last underscore at a time: shop_16_rtr_1, shop_16_rtr, shop_16,
    // shop. Only whole parts count, so shop_1 is not found for shop_16.
    for (; !looks.contains(name); name.erase(name.rfind('_')))
        if (name.find('_') == name.npos) return nullptr;
    return &looks.at(name);
}

void paintWhirlwind(Canvas& c, Point foot) {
    // Five open rings, each 13 higher, 6 wider in radius and turned a little further than the one
    // below.
    for (int i = 0; i < 5; ++i)
        c.arc(foot + Point{i % 2 * 6, i * -13}, 8 + i * 6, 4 + i * 1.5, -.5 + i, 4.4 + i).tube(color::ice, 5);
}

// The ghost tavern is put together from its ground, the house and what haunts it.
void paintHaunting(Canvas& c, const Picture& picture, const Shop& shop) {
    const Iso& iso = shop.iso();
    const auto [low, high] = shop.lot();
    const int step = picture.number('i');
    if (picture.has("bonfire")) {
        const Spot foot{high.x - 16, 10, 0};
        iso.taper(foot, 8, 14, 26, color::black);
        paintFlame(c, iso.at(foot) - Point{0, 24}, 46, color::orange, step);
    } else if (picture.has("fireball")) {
        for (const Spot at : {Spot{low.x + 20, high.y - 4, 140}, Spot{high.x, -80, 150}})
            paintFlame(c, iso.at(at + Spot{0, 0, step * 6}), 50, color::blue, step);
    } else if (picture.has("kamaitachi")) {
        // One place for each step, which must be from 1 to 4.
        const Spot rounds[] = {
            {high.x - 24, low.y + 30, 0}, {high.x, 0, 0}, {high.x - 8, high.y - 8, 6}, {low.x + 40, high.y, 0}};
        paintWhirlwind(c, iso.at(rounds[step - 1]));
    } else if (picture.choice('i').empty()) {
        paintPaving(iso, shop.lot(), 0x77708F);
        for (const double y : {-140, -96, -52}) iso.box(Box::on({high.x - 14, y, 0}, 8, 18, 28), color::grey);
    } else {
        // Steps 1 and 2 show the ghost, later ones the skull at another place. Even steps are
        // raised by 10 and larger, so step 2 is a ghost of size 36 and step 3 a skull of size 28
        // on the ground.
        const Spot grave = step < 3 ? Spot{high.x - 10, -118, 0} : Spot{0, high.y - 8, 0};
        c.emojiOn(step < 3 ? "👻" : "💀", iso.at(grave + Spot{0, 0, step % 2 ? 0 : 10}), step % 2 ? 28 : 36);
    }
}

int levelOf(const Picture& picture, const Look& look) {
    if (look.has(Extra::Public)) return look.tilesX == 1 ? 3 : 2;  // as high as its frame allows
    return picture.has("lv3") ? 3 : picture.has("lv2") ? 2 : picture.number('d');
}

bool paintShop(Canvas& c, const Picture& picture, const Look& look) {
    const bool poster = picture.has("rtr"), haunted = picture.name.starts_with("pearl_shop_57");
    const int level = levelOf(picture, look);
    const Shop shop(c, look, picture.turned(), level,
                    picture.has("sign") ? picture.number('i') : picture.number('i', 0));
    // Stands before the general posters, because this name contains "rtr" as well.
    if (picture.name.starts_with("shop_16_rtr"))
        shop.paintCinemaPosters();
    else if (poster)
        shop.paintPoster(picture.number('j'));
    else if (picture.has("back"))
        c.isNight() ? shop.paintFairyLights() : shop.paintBack();
    else if (haunted)
        picture.choice('d').empty() ? paintHaunting(c, picture, shop) : shop.paintBuilding();
    else
        shop.paint();
    // Goes on top of what was painted above, and is not a layer instead of it.
    if (picture.has("sign")) shop.paintNeonSign();
    return true;
}

}  // namespace

Painter makeBuildingPainter(const std::string& data) {
    // The table is read once, when the painter is made. The painter owns it, so the pointers from
    // lookFor() hold during a call.
    return [looks = readLooks(data + "shops.tsv")](Canvas& c, const Picture& picture) {
        // Night must fall before the first stroke, since glass and lights ask for it as they are
        // painted.
        if (picture.has("ef")) c.nightfall();
        if (picture.name.starts_with("public_") && paintFacility(c, picture)) return true;
        const Look* look = lookFor(looks, picture.name);
        return look && paintShop(c, picture, *look);
    };
}

}  // namespace art
