/*
 * Inspects the made files on disk against the tables and collects a sentence for each fault. It
 * first makes sure that the files of all jobs are there and not empty, and stops if one is not.
 * Then it goes through the sheets with their frames, the images that lie in no sheet, and last the
 * room the whole set takes. An Inspection carries the faults and the frame names met so far from
 * one check to the next.
 */
#include <algorithm>
#include <filesystem>

#include "checks/Checks.h"
#include "core/Files.h"
#include "core/Strings.h"
#include "engine/picture/Piece.h"
#include "engine/picture/SheetFile.h"
#include "pictures/Catalog.h"

namespace art {
namespace {

using engine::PixelSize;
using engine::SheetFile;
using engine::SheetFrame;
namespace fs = std::filesystem;

// In bytes, with a megabyte of 1,000,000: the message rounds down, so 450,900,000 bytes are told
// as 450 MB.
constexpr uintmax_t mostBytes = 450'000'000;

// Whether it runs straight along the top, were it but smoke, or its outline along a side, where fences may end: the
// frame is too small for the thing.
bool isCut(const engine::Pixels& stored, const SheetFrame& frame) {
    // In pixels along one edge: 26 may touch it, the 27th makes a cut.
    constexpr int longestEnd = 26;
    const auto opacity = [&](int x, int y) { return stored.at(x, y) >> 24; };
    int top = 0, left = 0, right = 0;
    for (int x = 0; x < stored.width; ++x) top += opacity(x, 0) > 60;
    for (int y = 0; y < stored.height; ++y) {
        left += opacity(0, y) > 200;
        right += opacity(stored.width - 1, y) > 200;
    }
    // The stored piece may be smaller than its frame, so an edge of the piece counts only where it
    // is also the frame's. A piece at x = 10 that is 90 wide reaches the right edge of a frame 100
    // wide, but not the left one. The bottom is not looked at.
    return (frame.stored.y == 0 && top > longestEnd) || (frame.stored.x == 0 && left > longestEnd) ||
           (frame.stored.x + frame.stored.width == frame.size.width && right > longestEnd);
}

struct Inspection {
    std::string artworks;
    std::vector<std::string> faults;
    std::map<std::string, std::string> sheetOfFrame[2];  // in the HD set and in the SD set

    void checkImage(const Picture& image) {
        if (engine::readPictureSize(artworks + image.path) != PixelSize{image.width, image.height})
            faults.push_back(image.path + " is unreadable or not " + (*image.row)["size"]);
    }

    void checkFrame(const Picture& picture, const SheetFrame& frame, PixelSize size, std::string_view texture) {
        const auto fault = [&](const char* what) { faults.push_back(picture.path + what); };
        if (frame.size != size) fault(" has the wrong size");
        if ((*picture.row)["form"] == "diamond" && frame.mesh.empty()) fault(" has no mesh");
        // What follows unpacks pixels, so a frame that is not packed is done after its size and
        // mesh.
        if (!frame.packed()) return;
        // The last offset stands for all of them, which holds as long as they ascend. It is
        // compared first because substr throws when it starts behind the end of the texture. Only
        // the first piece is unpacked.
        if (frame.pieces.back() > texture.size()) return fault(" cannot be unpacked");
        const auto stored = engine::unpackPiece(texture.substr(frame.pieces[0], frame.pieces[1] - frame.pieces[0]),
                                                frame.stored.size());
        if (!stored) return fault(" cannot be unpacked");
        if ((*picture.row)["painter"] == "things" && isCut(*stored, frame)) fault(" is cut by its frame");
    }

    void checkNamesAreNew(const std::string& path, const SheetFile& sheet) {
        for (const int set : {0, 1}) {
            // A sheet below /HD/ is entered in the first map only, one below /SD/ in the second
            // only, so the same frame may lie once in each set. A sheet in neither folder counts
            // for both.
            if (contains(path, set ? "/HD/" : "/SD/")) continue;
            // A name that is already there keeps its first sheet, so the fault can tell both
            // places.
            for (const SheetFrame& frame : sheet.frames)
                if (const auto [other, isNew] = sheetOfFrame[set].emplace(frame.name, path); !isNew)
                    faults.push_back(frame.name + " lies in " + path + " and in " + other->second);
        }
    }

    void checkSheet(const std::string& path, const std::vector<const Picture*>& pictures) {
        const auto sheet = engine::readSheetFile(artworks + path);
        // The texture is sought beside its sheet. An unreadable sheet leaves the path empty, so
        // the test below catches both cases, and `sheet` may be dereferenced after it.
        const std::string texturePath = sheet ? fs::path(artworks + path).replace_filename(sheet->textureName) : "";
        if (!fileExists(texturePath)) return faults.push_back(path + " or its texture is unreadable");
        const std::string texture = readFile(texturePath);
        checkNamesAreNew(path, *sheet);
        for (const Picture* picture : pictures) {
            // The tables give the size before density: a picture 100 wide with density 2 must be
            // 200 wide in the HD sheet.
            PixelSize size{picture->width * picture->density, picture->height * picture->density};
            if (contains(path, "/SD/")) size = {sdLength(size.width), sdLength(size.height)};
            const auto frame = std::ranges::find(sheet->frames, picture->path, &SheetFrame::name);
            if (frame == sheet->frames.end())
                faults.push_back(picture->path + " is missing from " + path);
            else
                checkFrame(*picture, *frame, size, texture);
        }
    }

    void checkRoom() {
        uintmax_t bytes = 0;
        for (const auto& entry : fs::recursive_directory_iterator(artworks))
            if (entry.is_regular_file()) bytes += entry.file_size();
        if (bytes > mostBytes) faults.push_back("the set takes " + std::to_string(bytes / 1'000'000) + " MB, too much");
    }
};

}  // namespace

// No side can exceed what a texture may have: the tables refuse such sizes, and sizes must match the tables.
std::vector<std::string> faultsOfSet(const Catalog& catalog, const Jobs& jobs, const std::string& artworks) {
    // The braces set `artworks`, the first member; the others start empty.
    Inspection inspection{artworks};
    for (const Job& job : jobs)
        for (const std::string& file : job.files)
            if (!fileExists(artworks + file) || fs::is_empty(artworks + file))
                inspection.faults.push_back(file + " is missing");
    // The checks below open these files, so they run only on a complete set.
    if (!inspection.faults.empty()) return inspection.faults;

    // The sheets of the first frame stand for the whole group, so all frames of a group must share
    // them.
    for (const auto& [name, frames] : catalog.sheets())
        for (const std::string& path : frames.front()->sheets) inspection.checkSheet(path, frames);
    for (const Picture& picture : catalog.pictures())
        if (picture.sheets.empty()) inspection.checkImage(picture);
    inspection.checkRoom();
    return inspection.faults;
}

}  // namespace art
