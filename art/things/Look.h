#pragma once

#include <map>
#include <string>
#include <vector>

#include "kit/Color.h"
#include "kit/Picture.h"

namespace art::things {

class Thing;
using Model = void (*)(Thing&);
using Models = std::map<std::string, Model, std::less<>>;

// A line of things.tsv: how one item, or one of its extra frames, is drawn.
struct Look {
    Model model = nullptr;
    std::vector<Color> colors;
    std::vector<std::string> emoji;
    std::map<std::string, std::string, std::less<>> options;
    std::string seed;  // of its random shapes, which keep them when the item gets another id
    int tilesX = 1, tilesY = 1;
    double mapScale = 1;

    bool has(std::string_view option) const { return options.contains(option); }
    std::string_view word(std::string_view option) const;
    double number(std::string_view option, double otherwise = 0) const;
};

class Looks {
public:
    Looks(const std::string& data, const Models& models);

    // The line that names the frame, else that of its item; null without either.
    const Look* find(const Picture& picture) const;
    // What an overlay lies on; null for other looks.
    const Look* hostOf(const Look& look) const;

private:
    void add(const Row& row, const Models& models);

    std::map<std::string, Look, std::less<>> items_, frames_;
};

}  // namespace art::things
