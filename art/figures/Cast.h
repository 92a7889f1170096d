#pragma once

#include <map>

#include "core/Table.h"
#include "figures/Phrase.h"

namespace art {

// What one frame shows of a figure of kinds.tsv.
struct Shot {
    enum class Use { View, Portrait, Scene };

    const Row* figure = nullptr;
    Use use = Use::View;
    std::string name;
    Phrase words;  // of the name
    Phrase scene;  // what holds for all frames of the scene
    Phrase beat;   // what the scene says of this frame
    int frame = 0, frames = 1;
    int sinceBeat = 0;  // frames since the beat began

    bool back() const { return words.has("back") || scene.has("seen from behind") || beat.has("from behind"); }
    // Figures are drawn facing left; some have frames of their own for the other way.
    bool mirrored() const;

    // Between -1 and 1 and never the same twice in a row: what keeps a loop moving.
    double swing() const;
    // 1 or -1 with a foot forward, 0 in the frame in which the figure stands.
    double stride(int standingFrame) const;
};

// Every frame that kinds.tsv names.
class Cast {
public:
    explicit Cast(const std::string& data);
    Cast(const Cast&) = delete;

    const Shot* find(const std::string& name) const;

private:
    void add(const Row& figure, Shot::Use use, const std::string& pattern, const std::string& scene = {});

    Table figures_;
    std::map<std::string, Shot> shots_;
};

}  // namespace art
