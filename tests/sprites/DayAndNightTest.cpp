/*
 * Compares the day and night picture of every item in the table by their pixels, to find pairs
 * that cover different ground or face opposite ways. Each picture is reduced to a small grid of
 * solid and bright cells, so pictures of different sizes or trimming can be laid over each other.
 * One measure then compares the outlines and the other the lines inside them. Sheets are loaded
 * for one picture at a time and released once its grid is filled.
 */
#include "engine/core/Format.h"
#include "sprites/BuildSprites.h"
#include "sprites/sheets/Sheets.h"
#include "support/SpriteFixture.h"
#include "town/ItemTable.h"

using namespace engine;

namespace {

// A sprite's picture in few pixels, mirrored as the sprite is.
class Sketch {
public:
    explicit Sketch(const Sprite& sprite) {
        constexpr int quarterSize = 2;
        const Frame& frame = *sprite.picture();
        const Pixels pixels = frame.image->read(quarterSize);
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x) {
                const Vec2 unit{(x + 0.5f) / side, (y + 0.5f) / side};
                // Sampling happens in the untrimmed frame, so the empty margin around the drawn
                // part counts. In a frame 100 wide with its drawn part at 20, 60 wide and 30
                // pixels across, cell 47 lies at 49.5 and reads column 14; mirrored it lies at
                // 50.5 and reads column 15.
                const Vec2 place{(sprite.mirrored ? 1 - unit.x : unit.x) * frame.size.w, unit.y * frame.size.h};
                // Rows of the image run downwards while places run upwards, hence the 1 - in the
                // row.
                const int column = int((place.x - frame.drawn.x) / frame.drawn.w * pixels.width),
                          row = int((1 - (place.y - frame.drawn.y) / frame.drawn.h) * pixels.height);
                const bool inside = column >= 0 && column < pixels.width && row >= 0 && row < pixels.height;
                const uint32_t color = inside ? pixels.at(column, row) : 0;
                // The top byte is the alpha, so glows and soft edges do not count as solid.
                solid[y][x] = color >> 24 > 200;
                bright[y][x] = float((color >> 16 & 255) + (color >> 8 & 255) + (color & 255)) / 765;
            }
        }
    }

    // The share of this picture that lies on the other, or next to it.
    float coveredBy(const Sketch& other) const {
        int covered = 0, all = 0;
        // The outermost cells are left out because the search for a neighbour reads one cell
        // further on each side.
        for (int y = 1; y < side - 1; ++y) {
            for (int x = 1; x < side - 1; ++x) {
                if (!solid[y][x]) continue;
                ++all;
                bool near = false;
                for (int v = y - 1; v <= y + 1; ++v)
                    for (int u = x - 1; u <= x + 1; ++u) near |= other.solid[v][u];
                covered += near;
            }
        }
        // An empty picture counts as covered, which also avoids dividing by zero.
        return all ? float(covered) / all : 1;
    }

    // How well the lines of one lie on those of the other, or of its mirror image: 1 for the same picture.
    float likeness(const Sketch& other, bool mirrored) const {
        // The tiny start values keep the division below defined when a picture has no lines at
        // all.
        float products = 0, squares = 1e-6f, otherSquares = 1e-6f;
        // contrast() reads two cells away in each direction, so a margin of two keeps it inside
        // the grid.
        for (int y = 2; y < side - 2; ++y) {
            for (int x = 2; x < side - 2; ++x) {
                const float a = contrast(x, y), b = other.contrast(mirrored ? side - 1 - x : x, y);
                products += a * b;
                squares += a * a;
                otherSquares += b * b;
            }
        }
        // Dividing by both magnitudes makes overall strength irrelevant: contrasts of 3 and 4
        // against 6 and 8 give 50 / sqrt(25 * 100) = 1. A night picture that is merely darker
        // therefore still matches.
        return products / std::sqrt(squares * otherSquares);
    }

private:
    static constexpr int side = 96;

    float contrast(int x, int y) const {
        // Adding up a block of 3 x 3 cells lets lines match that lie a cell apart. Only solid
        // cells add to the sum.
        float sum = 0;
        for (int v = y - 1; v <= y + 1; ++v)
            for (int u = x - 1; u <= x + 1; ++u)
                if (solid[v][u])
                    sum +=
                        std::abs(bright[v][u + 1] - bright[v][u - 1]) + std::abs(bright[v + 1][u] - bright[v - 1][u]);
        return sum;
    }

    bool solid[side][side];
    float bright[side][side];
};

class DayAndNight : public SpriteFixture {
protected:
    std::optional<Sketch> sketch(Item item, bool turned, bool night) {
        game().nightMode = night;
        addBuildPlist(item.type, item.number, false);
        const auto sprite = make<Sprite>();
        setBuildSpriteFrame(sprite, item.type, item.number, turned);
        std::optional<Sketch> result;
        // The pixels are read into the sketch here, while the sheets are still loaded; the call
        // below releases them. Without a picture the result stays empty.
        if (sprite->picture()) result.emplace(*sprite);
        addBuildPlist(item.type, item.number, true);
        return result;
    }
};

TEST_F(DayAndNight, EveryItemCoversTheSameTilesAndFacesTheSameWay) {
    constexpr float noise = 0.05f;
    for (const ListedItem& listed : readItemTable()) {
        const auto [type, number] = listed.item;
        game().changeArea(listed.area ? listed.area : firstArea);
        // Counting down leaves a shop at design 1 when its turn is over.
        for (int design = type == BuildType::shop ? 3 : 1; design > 0; --design) {
            if (type == BuildType::shop) setDesign(number, design);
            for (const bool turned : {false, true}) {
                SCOPED_TRACE(
                    fillIn("%s (%d, %d), design %d%s", listed.name, type, number, design, turned ? ", turned" : ""));
                const auto day = sketch(listed.item, turned, false), night = sketch(listed.item, turned, true);
                EXPECT_TRUE(day && night) << "a picture is missing";
                if (!day || !night) continue;
                // Both directions are needed, as a small picture lies wholly on a larger one and
                // would pass alone.
                EXPECT_GT(std::min(day->coveredBy(*night), night->coveredBy(*day)), 0.9f);
                // A nearly symmetrical picture resembles its mirror image as much as itself, so a
                // small lead of the mirrored one is let through: 0.80 against 0.84 passes, 0.80
                // against 0.86 does not.
                EXPECT_GT(day->likeness(*night, false) + noise, day->likeness(*night, true));
            }
        }
    }
}

}  // namespace
