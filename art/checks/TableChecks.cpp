/*
 * Checks the tables before anything is painted from them, and throws at the first broken rule with
 * the row that breaks it. The pictures come first, because their check also builds the map from
 * path to picture in which items and kinds then look up their frames. Items are checked row by
 * row, and their sets afterwards over the whole table. An artist's files are held against the
 * catalog and the jobs in the same way.
 */
#include <algorithm>
#include <cctype>
#include <map>
#include <set>

#include "checks/Checks.h"
#include "core/Handmade.h"
#include "core/Strings.h"
#include "kit/Iso.h"
#include "pictures/Catalog.h"

namespace art {
namespace {

using Pictures = std::map<std::string, const Picture*, std::less<>>;

// The rules for sets and prices in checkSets hold for numbers from 1000 to 1999 of all types but
// the shop's.
constexpr int shopType = 0, firstLockedNumber = 1000, firstSpecialNumber = 2000;
// The most a thing on one tile may measure on the map, where its width need not match the tile.
constexpr double widestSingleTile = 400;
// The words of C++ that could be the name of a thing.
constexpr std::string_view keywords[] = {"auto",     "break",  "case",   "char",   "class", "double",
                                         "export",   "float",  "friend", "int",    "long",  "new",
                                         "register", "return", "short",  "switch", "union"};

// The map points into the catalog, which must outlive it.
Pictures checkPictures(const Catalog& catalog) {
    Pictures byPath;
    for (const Picture& picture : catalog.pictures()) {
        const Row& row = *picture.row;
        if (!byPath.emplace(picture.path, &picture).second) row.fail(picture.path + " is named a second time");
        // Without a sheet the picture is a file of its own, so the rules for sheets and forms
        // below do not concern it.
        if (picture.sheets.empty()) {
            if (!picture.path.ends_with(".png") && !picture.path.ends_with(".jpeg"))
                row.fail("an image is a .png or a .jpeg");
            continue;
        }
        if (!picture.sheets.front().ends_with(".plist")) row.fail("a sheet is a .plist");
        if (row.has("form") && row["form"] != "diamond" && row["form"] != "whole")
            row.fail("form is diamond, whole or -");
    }
    return byPath;
}

// A missing name is blamed on the row that uses it, since that is the line to look at.
const Picture& pictureNamed(const Pictures& pictures, std::string_view name, const Row& user) {
    const auto found = pictures.find(name);
    if (found == pictures.end()) user.fail("frames.tsv has no " + std::string(name));
    return *found->second;
}

// Sheets are numbered at the end of their name; a split one goes on with "-0" or "_1".
bool liesInSheet(const Picture& frame, const Row& item) {
    // Only the first sheet is looked at, without its folders.
    const std::string& path = frame.sheets.front();
    const std::string name = path.substr(path.rfind('/') + 1);
    // The character after the name matters: "tree" accepts "tree.plist" and "tree_lv2.plist", but
    // not "trees.plist".
    if (!item.has("plist_row")) return name.starts_with(item["sheet"] + ".") || name.starts_with(item["sheet"] + "_lv");
    // With a plist_row the sheet is known by the first number in its name, so "12-0.plist" belongs
    // to sheet 12.
    const std::vector<int> numbers = numbersIn(name);
    return !numbers.empty() && numbers.front() == item.number("sheet");
}

void checkItemFrames(const Row& item, const Pictures& pictures) {
    // The first frame stands for all: "oak_%02d_%s.png" is looked up as "oak_01_l.png" and
    // "oak_01_r.png". A pattern without "%s" looks up the same picture twice.
    const std::string pattern = replaced(replaced(item["frame"], "%d", "1"), "%02d", "01");
    for (const char* facing : {"l", "r"}) {
        const Picture& frame = pictureNamed(pictures, replaced(pattern, "%s", facing), item);
        // The sizes are compared as text, so both tables must write them alike.
        if ((*frame.row)["size"] != item["picture"])
            item.fail(frame.path + " is " + (*frame.row)["size"] + " in frames.tsv");
        // A picture too large to share a sheet with its other facing has a sheet for each.
        const bool ownSheets = contains((*frame.row)["sheet"], "{f:");
        // Shop items and pictures with a sheet for each facing are exempt from the rule on sheets,
        // but not from the one on size.
        if (item.number("type") != shopType && !ownSheets && !liesInSheet(frame, item))
            item.fail(frame.path + " lies in " + frame.sheets.front() + ", which is not loaded for this item");
    }
}

void checkItemWidth(const Row& item) {
    const auto [wide, deep] = item.sides("tiles");
    const std::vector<int> drawn = numbersIn(item["drawn"]);
    // An empty column must yield no numbers and a filled one exactly two, so that the line below
    // can tell the cases by the count alone.
    if (drawn.size() != (item.has("drawn") ? 2 : 0)) item.fail("drawn is where its tiles begin and end, or -");
    // "30-430" makes 400 pixels, which a map_scale of 0.5 turns into 200 on the map. Without
    // "drawn" the whole picture counts, its width being the first number in "picture".
    const int pixels = drawn.size() == 2 ? drawn[1] - drawn[0] : numbersIn(item["picture"]).front();
    // Seen at a slant, the two sides of the footprint lie one after the other across the screen,
    // so their lengths add up: 2 by 3 tiles are 5 sides wide.
    const double width = pixels * item.decimal("map_scale"), footprint = tileSide * (wide + deep);
    // A single tile has only an upper limit. Larger things must fit their tiles to within 1, in
    // both directions.
    if (wide * deep == 1 ? width > widestSingleTile : std::abs(width - footprint) > 1)
        item.fail("it is " + std::to_string(int(width)) + " wide on the map, its tiles " +
                  std::to_string(int(footprint)));
}

// The material shop shows a set as one offer, read from consecutive lines.
void checkSets(const Table& items) {
    // `seen` holds the sets that have begun, `last` the set of the row before.
    std::set<std::string> seen;
    std::string last;
    for (const Row& item : items) {
        const int number = item.number("number");
        // Rows skipped here leave `last` as it is, so they may stand between the lines of a set.
        if (item.number("type") == shopType || number < firstLockedNumber || number >= firstSpecialNumber) continue;
        const std::string& price = item["price_text"];
        // "250" and "3t" pass. "0250" does not, because the number is written back and compared.
        if (numbersIn(price).size() != 1 || (price != std::to_string(numbersIn(price)[0]) && !price.ends_with('t')))
            item.fail("price_text is a number of gold, or of tickets with a \"t\" behind it");
        if ((item["kind"] == "set") != item.has("set"))
            item.fail("items of the kind \"set\", and only they, name a set");
        // The type belongs to the key, so two types may each have a set of the same name.
        const std::string set = item["type"] + item["set"];
        const bool begins = item.has("set") && set != last;
        // A set that begins again after another row was already entered, which shows that its
        // lines are torn apart.
        if (begins && !seen.insert(set).second) item.fail("the lines of a set must follow each other");
        // Each column must be filled exactly where a set begins: missing there is as wrong as
        // present elsewhere.
        if (item.has("icon") != begins || item.has("set_title") != begins)
            item.fail("the first item of a set, and only that, has the icon and the title");
        last = set;
    }
}

// What the code calls the items of one type, or the figures.
class Ids {
public:
    void add(const Row& row, const std::string& owner) {
        const std::string& id = row["id"];
        // The character is taken as unsigned because isalnum is undefined for negative values.
        const bool isWord = std::ranges::all_of(id, [](unsigned char c) { return std::isalnum(c); });
        if (!isWord || !std::islower(static_cast<unsigned char>(id.front())) || std::ranges::count(keywords, id) > 0)
            row.fail("the id \"" + id + "\" is no name in camelCase");
        // The first owner stays in the map, so a later row may repeat an id only for the same
        // owner.
        if (owners_.emplace(id, owner).first->second != owner) row.fail("the id \"" + id + "\" is taken");
    }

private:
    std::map<std::string, std::string> owners_;
};

void checkItems(const Table& items, const Pictures& pictures) {
    std::set<std::string> numbers, names;
    std::map<std::string, Ids> ids;
    forEachRow(items, [&](const Row& item) {
        // Each type has its own Ids, so an id may recur in another type. The owner is the number,
        // so rows that share a number across areas may share the id too.
        ids[item["type"]].add(item, item["number"]);
        // The blanks keep the parts of the key apart: type 1 with number 12 must not look like
        // type 11 with number 2.
        if (!numbers.insert(item["type"] + " " + item["number"] + " " + item["area"]).second)
            item.fail("this number is taken");
        if (!names.insert(item["name_array"] + " " + item["index"]).second)
            item.fail("this entry of " + item["name_array"] + " is taken");
        checkItemFrames(item, pictures);
        checkItemWidth(item);
    });
    // Needs the rows in the order of the table, since it compares each with the one before.
    checkSets(items);
}

// Blanks part the patterns, but the picnickers have one in their name, after "random".
std::vector<std::string> framePatternsOf(const Row& kind) {
    std::string all = kind["views"] + " " + kind["portraits"];
    // Only what stands before " = " names frames: "a_01 = x | b_02 = y" adds "a_01" and "b_02".
    for (const std::string& action : split(kind["actions"], " | ")) all += " " + split(action, " = ").front();
    std::vector<std::string> patterns;
    for (const std::string& piece : split(all, " ")) {
        // A piece after "_random" is joined to it again: "a_random 3 b" becomes "a_random 3" and
        // "b".
        if (!patterns.empty() && patterns.back().ends_with("_random"))
            patterns.back() += " " + piece;
        else if (piece != "-")
            patterns.push_back(piece);
    }
    return patterns;
}

void checkKinds(const std::string& data, const Pictures& pictures) {
    // "-" is entered from the start, so a kind without a sound passes the lookup below.
    std::set<std::string> sounds{"-"}, numbers;
    Ids ids;
    forEachRow(readTable(data + "sounds.tsv"), [&](const Row& sound) {
        for (const std::string& key : expand(sound["key"])) sounds.insert(key);
    });
    forEachRow(readTable(data + "kinds.tsv"), [&](const Row& kind) {
        if (!numbers.insert(kind["group"] + " " + kind["kind"]).second) kind.fail("this number is taken");
        ids.add(kind, kind["group"] + " " + kind["kind"]);
        if (!sounds.contains(kind["sound"])) kind.fail("sounds.tsv has no " + kind["sound"]);
        // Each pattern is expanded in full, so a single missing frame fails the kind.
        for (const std::string& pattern : framePatternsOf(kind))
            for (const std::string& name : expand(pattern)) pictureNamed(pictures, name + ".png", kind);
    });
}

}  // namespace

void checkTables(const Catalog& catalog, const std::string& data) {
    const Pictures pictures = checkPictures(catalog);
    checkItems(catalog.items(), pictures);
    checkKinds(data, pictures);
}

void checkHandmade(const Handmade& handmade, const Catalog& catalog, const Jobs& jobs) {
    for (const std::string& name : handmade.names()) {
        const std::string path = handmade.pathOf(name);
        const auto picture = std::ranges::find(catalog.pictures(), name, &Picture::path);
        if (picture == catalog.pictures().end()) {
            // Only a job with this one file counts, as Handmade::takeOver replaces no others. A
            // file that is one of several in a job would never be used, so it is refused here.
            if (std::ranges::count(jobs, std::vector{name}, &Job::files) == 0)
                throw std::runtime_error(path + ": the game has no frame, image, sound or font of this name");
        } else if (engine::readPictureSize(path) != engine::PixelSize{picture->width, picture->height}) {
            picture->row->fail(path + " is no picture of " + (*picture->row)["size"]);
        }
    }
}

}  // namespace art
