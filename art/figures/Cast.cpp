/*
 * Turns the table of figures into a map from frame name to what that frame shows. While loading,
 * each row's look is tried out, its name patterns are filled in, and the text about numbered
 * frames is cut into beats that are matched to the frames. Painters then find a shot by name and
 * ask it for direction and movement, which it works out from its frame number and the row it
 * points to. These pointers lead into the table held by the same object, so that table must not
 * change after loading.
 */
#include "figures/Cast.h"

#include <regex>

#include "core/Braces.h"
#include "core/Strings.h"
#include "figures/animals/Animal.h"
#include "figures/people/Person.h"

namespace art {
namespace {

struct Beat {
    int first, last;  // frames, from 1
    std::string text;
};

// Of "eats a cone: 1 admires it, 2-7 licks".
std::vector<Beat> beatsOf(const std::string& scene) {
    // The text after the numbers may hold commas but no digits or semicolons. It ends before a
    // comma followed by a number, and the lookahead leaves that comma for the next match. The
    // example above gives {1, 1, "admires it"} and {2, 7, "licks"}.
    const std::regex numbered(R"([:,;] (\d+)(?:-(\d+))? ([^\d;]+?)(?=[,;] \d|;|$))");
    std::vector<Beat> beats;
    for (std::sregex_iterator match(scene.begin(), scene.end(), numbered), end; match != end; ++match) {
        const int first = std::stoi(match->str(1));
        beats.push_back({first, (*match)[2].matched ? std::stoi(match->str(2)) : first, match->str(3)});
    }
    return beats;
}

// Built only to be dropped: whatever the constructor throws is blamed on the table's row at
// loading, not met while a frame is drawn.
void checkLook(const std::string& look) { isPersonLook(look) ? void(Person(look)) : void(Animal(look)); }

}  // namespace

bool Shot::mirrored() const {
    const std::string& rule = (*figure)["rule"];
    // Usually the "r" frames are the mirrored ones. Where the rule says that "_r" goes or faces
    // left, it is the "l" frames instead.
    return words.has(contains(rule, "_r walks down left") || contains(rule, "_r faces left") ? "l" : "r");
}

double Shot::swing() const {
    constexpr double loop[] = {-1, .35, 1, -.35};
    if (frames == 1) return 0;
    // Two frames give -1 and 1; longer loops take the four values in turn.
    return frames == 2 ? 2 * frame - 1 : loop[frame % 4];
}

double Shot::stride(int standingFrame) const {
    constexpr double loop[] = {0, -1, .25, 1};
    if (frames == 1) return 0;
    if (frames == 2) return swing();
    // Frames since the standing one; adding `frames` keeps the remainder from being negative. With
    // four frames and standingFrame 1, frames 0 to 3 give 1, 0, -1 and .25.
    const int step = (frame - standingFrame + frames) % frames;
    // Three frames have no room for the passing step of .25, so they go 0, -1, 1.
    return frames == 3 && step == 2 ? 1 : loop[step % 4];
}

Cast::Cast(const std::string& data) : figures_(readTable(data + "kinds.tsv")) {
    forEachRow(figures_, [&](const Row& figure) {
        checkLook(figure["look"]);
        for (const std::string& pattern : figure.list("views")) add(figure, Shot::Use::View, pattern);
        for (const std::string& pattern : figure.list("portraits")) add(figure, Shot::Use::Portrait, pattern);
        for (const std::string& action : figure.list("actions", " | ")) {
            const std::vector<std::string> halves = split(action, " = ");
            if (halves.size() != 2) figure.fail("an action reads \"frames = scene\"");
            add(figure, Shot::Use::Scene, halves[0], halves[1]);
        }
    });
}

void Cast::add(const Row& figure, Shot::Use use, const std::string& pattern, const std::string& scene) {
    // The rule of a figure may tell the frames of its view.
    const std::string& told = use == Shot::Use::View ? figure["rule"] : scene;
    const std::vector<Beat> beats = contains(told, ":") ? beatsOf(told) : std::vector<Beat>();
    // Keeps what stands before the numbered beats: "eats a cone: 1 admires it" leaves "eats a
    // cone". Without ": 1" the whole scene stays.
    const Phrase whole(scene.substr(0, scene.find(": 1")));
    for (const Filling& filling : fillings(pattern)) {
        Shot shot{.figure = &figure, .use = use, .name = filling.text, .words = Phrase(filling.text), .scene = whole};
        if (filling.position.contains('i')) {
            shot.frame = filling.position.at('i');
            shot.frames = filling.length.at('i');
        }
        for (const Beat& beat : beats) {
            // Beats count frames from 1, shots from 0. For the beat "2-7", frame 3 is the fourth
            // and gets a sinceBeat of 2. Where beats overlap, the later one wins.
            if (shot.frame + 1 < beat.first || shot.frame + 1 > beat.last) continue;
            shot.beat = Phrase(beat.text);
            shot.sinceBeat = shot.frame + 1 - beat.first;
        }
        // emplace keeps the first shot of a name, so an earlier row, or a view before a portrait
        // or scene, wins over a repeat.
        shots_.emplace(filling.text, std::move(shot));
    }
}

// Null for a name that no row gives. The pointer is good as long as the Cast lives.
const Shot* Cast::find(const std::string& name) const {
    const auto found = shots_.find(name);
    return found == shots_.end() ? nullptr : &found->second;
}

}  // namespace art
