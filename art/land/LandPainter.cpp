/*
 * Turns the name of a land picture into a drawing. makeLandPainter() builds the table of grounds
 * once and hands it to paint(), which sets outline and night, tries the name first and the item
 * number after it, and returns false when nothing fits. A ground is a stack of patterns run in
 * order over one Floor inside the clipped tile. Names or items that do not fit their scheme end in
 * a runtime_error.
 */
#include "land/LandPainter.h"

#include <stdexcept>

#include "core/Strings.h"
#include "land/Backgrounds.h"
#include "land/Grounds.h"
#include "land/Waterways.h"

namespace art {
namespace {

constexpr int steppingStumps = 2010, steppingStones = 2011, pearlStones = 3004;

void paintTarget(Canvas& c) {
    onTileFloor(c, false, [&] {
        c.rect(17, 17, tileSide - 34, tileSide - 34, 12)
            .fill(Color(0xFFF6B0).faded(.8))
            .stroke(0xFF7A1A, 32)
            .stroke(0xFFE92E, 22)
            .stroke(color::white, 8);
    });
}

// Three in a row across the river. The game asks for stumps and stones by the facing opposite to the river's.
void paintSteps(Canvas& c, const Picture& picture, int item) {
    // Pearl stones follow the picture's own facing; for stumps and stones the comparison negates
    // turned().
    const Iso iso = Iso::onTiles(c, picture.turned() == (item == pearlStones));
    const int variant = picture.number('i');
    // The third row leads across the arm that its bends have in common.
    const double arm = variant == 3 && item != pearlStones ? (picture.turned() ? 34 : -34) : 0;
    // The middle step moves by bow and the outer two move back by half of it, so the row stays
    // centred: variant 1 is straight, variant 2 gives 14 against -7 twice, variant 3 gives -14
    // against 7 twice.
    const double bow = (variant % 3 - 1) * 14;
    c.setOutline(2);
    for (const int place : {-1, 0, 1}) {
        const Spot foot{place * 50, arm + (place ? -bow / 2 : bow), -4};
        const Color color = item == steppingStumps   ? color::brown
                            : item == steppingStones ? color::stone
                                                     : color::pastels[place + 1].lighter(.5);
        iso.disc(foot, 26).shadow(.15);
        iso.taper(foot, 21, 19, item == steppingStumps ? 20 : 11, color);
        if (item != steppingStumps) continue;
        iso.disc(foot + Spot{0, 0, 20}, 17).fill(color::beige);
        iso.disc(foot + Spot{0, 0, 20}, 9).stroke(color::wood);
    }
}

void paintGround(Canvas& c, const Picture& picture, const Ground& ground, int item) {
    // The seed is the item, so all pictures of one ground scatter alike and only what reads
    // floor.step differs between them.
    Floor floor{c, Random(item), picture.number('j', picture.number('i'))};
    const auto layers = [&] {
        for (const Pattern& layer : ground.layers) layer(floor);
    };
    // Whole tiles across the picture. The layers are not repeated for them but drawn once,
    // enlarged by this number.
    const int tiles = c.width() / int(2 * tileSide);
    onTileFloor(
        c, picture.turned(), [&] { ground.base ? fillTile(c, *ground.base, layers) : clipToTile(c, layers); }, tiles);
}

// Lines that stand for several items list them in the order of their braces.
int itemOf(const Picture& picture) try {
    // A missing 'i' and an index past the list both throw out_of_range, which the handler turns
    // into one message.
    const size_t index = picture.items.size() > 1 ? picture.filling.position.at('i') : 0;
    return picture.items.at(index)->number("number");
} catch (const std::out_of_range&) {
    throw std::runtime_error("its braces do not run through the items that its description begins with");
}

bool paint(Canvas& c, const Picture& picture, const std::map<int, Ground>& grounds) {
    c.setOutline(0);
    // Comes before all painting, since patterns such as surf and lamps ask isNight() while they
    // draw.
    if (picture.has("ef") || picture.has("EF") || picture.has("night")) c.nightfall(color::midnight.lighter(.06));
    const std::vector<int> numbers = numbersIn(picture.name);
    const bool isWater = picture.name.starts_with("mat_river") || picture.name.starts_with("mat_sea");
    if (isWater && numbers.size() < 2) throw std::runtime_error("a river or sea tile has two numbers in its name");
    // The tests by name stand before itemOf(), which throws for a picture without items.
    if (picture.name.starts_with("1_Area_bg"))
        paintBackground(c, picture);
    else if (picture.name == "ground_target")
        paintTarget(c);
    else if (picture.name.starts_with("mat_river"))
        paintRiver(c, numbers[0], picture.turned(), numbers[1]);
    else if (picture.name.starts_with("mat_sea"))
        paintSea(c, numbers[0], numbers[1]);
    else if (const int item = itemOf(picture); item == steppingStumps || item == steppingStones || item == pearlStones)
        paintSteps(c, picture, item);
    else if (grounds.contains(item))
        paintGround(c, picture, grounds.at(item), item);
    else
        return false;
    return true;
}

}  // namespace

Painter makeLandPainter(const std::string& data) {
    return [grounds = makeGrounds()](Canvas& c, const Picture& picture) { return paint(c, picture, grounds); };
}

}  // namespace art
