#pragma once

#include <map>

#include "core/Handmade.h"
#include "kit/Picture.h"

namespace art {

inline constexpr double sdScale = .7;
inline int sdLength(int hd) { return std::max(1, int(std::lround(hd * sdScale))); }

// Every picture that the tables name.
class Catalog {
public:
    explicit Catalog(const std::string& data);
    Catalog(const Catalog&) = delete;  // pictures point into the tables

    const std::vector<Picture>& pictures() const { return pictures_; }
    void lend(Portfolio& portfolio);
    // An artist's picture has as many pixels as its line says.
    void adopt(const Handmade& handmade);
    const Picture& at(const std::string& path) const;
    // The frames that make up an item, from back to front.
    std::vector<const Picture*> ofItem(const std::string& name) const;
    const Table& items() const { return items_; }
    // Frames by the path of their sheet, the HD one where there are two.
    std::map<std::string, std::vector<const Picture*>> sheets() const;

private:
    void add(const Row& row, bool isFrame);
    std::vector<const Row*> itemsOf(const Row& row) const;

    Table items_, frames_, images_;
    std::multimap<std::pair<int, int>, const Row*> itemsByNumber_;
    std::vector<Picture> pictures_;
};

}  // namespace art
