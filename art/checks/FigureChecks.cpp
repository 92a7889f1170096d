/*
 * Paints the pictures whose row names the painter "figures" on several threads, then looks at the
 * results one by one in the order of their names. A picture is at fault when a solid pixel touches
 * its border, a numbered frame also when it hardly differs from the one before it. Faults are
 * gathered instead of thrown, so that one run shows them all.
 */
#include <regex>

#include "checks/Checks.h"
#include "core/Runner.h"
#include "pictures/Studio.h"

namespace art {
namespace {

using engine::Pixels;

// Opacity is the top byte, so comparing the whole pixel asks for an opacity of at least 240 of
// 255, whatever the colour.
constexpr uint32_t solid = 0xF0000000;
constexpr int leastChange = 40;  // pixels between two frames of a loop

bool isCutOff(const Pixels& picture) {
    const auto isSolid = [&](int x, int y) { return picture.data[y * picture.width + x] >= solid; };
    for (int x = 0; x < picture.width; ++x)
        if (isSolid(x, 0) || isSolid(x, picture.height - 1)) return true;
    for (int y = 0; y < picture.height; ++y)
        if (isSolid(0, y) || isSolid(picture.width - 1, y)) return true;
    return false;
}

// Frames of different sizes never count as alike. With 39 changed pixels they are alike, with 40
// no longer.
bool areAlike(const Pixels& one, const Pixels& other) {
    if (one.data.size() != other.data.size()) return false;
    int changed = 0;
    for (size_t i = 0; i < one.data.size(); ++i) changed += one.data[i] != other.data[i];
    return changed < leastChange;
}

// "front_057_03_l" follows "front_057_02_l". Empty for what is no frame of a walk or a scene.
std::string frameBefore(const std::string& name, const std::regex& numbered) {
    std::smatch match;
    if (!std::regex_match(name, match, numbered)) return {};
    // Frame 00 gives "front_057_0-1_l", a name that finds no frame, so the first of a loop is
    // compared with none.
    const int number = std::stoi(match.str(2)) - 1;
    return match.str(1) + (number < 10 ? "0" : "") + std::to_string(number) + match.str(3);
}

}  // namespace

std::vector<std::string> faultsOfFigures(Studio& studio, int threads) {
    std::vector<const Picture*> pictures;
    for (const Picture& picture : studio.catalog().pictures())
        if ((*picture.row)["painter"] == "figures") pictures.push_back(&picture);
    std::map<std::string, Pixels> painted;
    // All entries exist before the threads start: each thread then only fills its own, and the map
    // itself does not change under the others.
    for (const Picture* picture : pictures) painted[picture->name];
    inParallel(pictures.size(), threads, [&](size_t i) { painted.at(pictures[i]->name) = studio.paint(*pictures[i]); });

    const std::regex numbered(R"((.*(?:front|back|action).*_)(\d\d)(_l|_r|_ef|))");
    std::vector<std::string> faults;
    for (const auto& [name, pixels] : painted) {
        if (isCutOff(pixels)) faults.push_back(name + " is cut off by its frame");
        const auto before = painted.find(frameBefore(name, numbered));
        if (before != painted.end() && areAlike(pixels, before->second))
            faults.push_back(name + " looks like the frame before it");
    }
    return faults;
}

}  // namespace art
