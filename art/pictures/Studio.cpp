/*
 * Paints pictures, from a handmade file where there is one and otherwise through the row's
 * painter, and describes the writing of sheets and images as jobs. Painters may ask for other
 * finished pictures, which leads back through sample() to paint(), so samples are cached under a
 * mutex that is not held while painting. Each job also gathers the texts and hashes that its
 * result depends on. The constructor settles densities and checks painters before any of this
 * starts.
 */
#include "pictures/Studio.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "core/Files.h"
#include "core/Strings.h"
#include "engine/picture/SheetWriter.h"
#include "kit/Canvas.h"

namespace art {
namespace {

constexpr int jpegQuality = 92;
// What stands on the map is most of the set by far, and is mostly seen small.
constexpr engine::Tolerance mapTolerance{4, 22};
// Serves only to estimate the cost of a job.
constexpr double pixelsPerMillisecond = 10'000;

// The tile at the foot of a frame: what a touch on flat ground hits.
engine::Mesh diamondOf(const Pixels& frame) {
    // Keeps the proportions of a tile 380 wide and 180 high. The two triangles share the line
    // between the first and third corners.
    const float w = frame.width, h = w * 180 / 380;
    return {{{w / 2, 0}, {w, h / 2}, {w / 2, h}, {0, h / 2}}, {0, 1, 2, 0, 2, 3}};
}

void addFrame(engine::SheetWriter& sheet, const Picture& frame, const Pixels& pixels) {
    const std::string& form = (*frame.row)["form"];
    // Only frames with an HD sheet have a second one, so two sheets mark what belongs to the map.
    // Diamonds are left out because they bring their own mesh.
    const bool standsOnMap = frame.sheets.size() > 1 && form != "diamond";
    sheet.add(frame.path, pixels,
              {form == "diamond" ? diamondOf(pixels) : engine::Mesh(), form != "whole",
               standsOnMap ? mapTolerance : engine::Tolerance(), frame.density});
}

Pixels readHandmade(const std::string& path) {
    std::optional<Pixels> pixels = engine::readPicture(path);
    if (!pixels) throw std::runtime_error("cannot read " + path);
    return std::move(*pixels);
}

void writePicture(const std::string& path, const Pixels& pixels) {
    if (!(path.ends_with(".png") ? writePng(path, pixels) : writeJpeg(path, pixels, jpegQuality)))
        throw std::runtime_error("cannot write " + path);
}

}  // namespace

Studio::Studio(const std::string& data, const std::vector<PainterGroup>& groups) : catalog_(data), handmade_(data) {
    catalog_.lend(*this);
    catalog_.adopt(handmade_);
    for (const PainterGroup& group : groups) {
        std::string inputs;
        for (const std::string& table : group.tables) inputs += std::to_string(hashOf(readFile(data + table)));
        for (const std::string& folder : group.borrows) inputs += sourceHash(folder);
        // A group that borrows depends on every handmade picture, not just on those that replace
        // its own, which jobFor() adds one by one.
        if (!group.borrows.empty()) inputs += handmade_.hashOfAll();
        for (const char* shared : {"kit", "pictures", "picture"}) inputs += sourceHash(shared);
        groups_[group.name] = {group.make(data), inputs};
    }
    // Checked once here, so that looking up a row's group in paint() and jobFor() cannot miss.
    for (const Picture& picture : catalog_.pictures())
        if (!groups_.contains((*picture.row)["painter"])) picture.row->fail("there is no such painter");
}

Pixels Studio::paint(const Picture& picture, int density) {
    try {
        // A handmade picture is returned with the pixels it has, whatever density is asked for.
        if (handmade_.has(picture.path)) return readHandmade(handmade_.pathOf(picture.path));
        Canvas canvas(picture.width, picture.height, fonts_, density);
        // A painter returns false for a picture it does not know; control then leaves the try
        // block and reaches the last line, so that message isn't wrapped a second time.
        if (groups_.at((*picture.row)["painter"]).painter(canvas, picture)) return canvas.finish();
    } catch (const std::exception& error) {
        picture.row->fail(picture.path + ": " + error.what());
    }
    picture.row->fail("its painter does not know " + picture.path);
}

// Paints the layers from back to front at the size and density of the first, and keeps the trimmed
// result. The reference stays valid, as later insertions into a map don't move its entries.
const Portfolio::Sample& Studio::sample(const std::vector<const Picture*>& layers) {
    {
        const std::lock_guard lock(mutex_);
        if (samples_.contains(layers)) return samples_.at(layers);
    }
    // The lock is released by now: a painter may ask for another sample, and locking the same
    // mutex twice in one thread would hang.
    const int density = layers.front()->density;
    Pixels pixels(layers.front()->width * density, layers.front()->height * density);
    for (const Picture* layer : layers) layOver(pixels, paint(*layer, density));
    const std::lock_guard lock(mutex_);
    // Two threads may have painted the same layers meanwhile. The first result stays and both get
    // a reference to it.
    return samples_.try_emplace(layers, Sample{trimmed(pixels), density}).first->second;
}

void Studio::addJobs(Jobs& jobs) {
    for (const auto& [path, frames] : catalog_.sheets()) {
        Job& job = jobs.emplace_back(jobFor(frames));
        job.files = frames.front()->sheets;
        for (const std::string& sheet : frames.front()->sheets)
            job.files.push_back(replaced(sheet, ".plist", ".pixels"));
        // The list of frames is copied into the job, because the map it comes from ends with this
        // loop. The pictures themselves stay in the catalog.
        job.make = [this, frames = frames](const std::string& artworks) { writeSheets(frames, artworks); };
    }
    for (const Picture& image : catalog_.pictures()) {
        if (!image.sheets.empty()) continue;
        Job& job = jobs.emplace_back(jobFor({&image}));
        job.files = {image.path};
        if (image.density > 1) job.files.push_back(engine::twinPathOf(image.path));
        job.make = [this, &image](const std::string& artworks) { writeImage(image, artworks); };
    }
}

Job Studio::jobFor(const std::vector<const Picture*>& pictures) const {
    Job job;
    const Row* lastRow = nullptr;
    for (const Picture* picture : pictures) {
        // A picture of 1000 by 500 at density 2 has 2,000,000 pixels and costs 2 + 200.
        job.cost += 2 + picture->width * picture->height * picture->density * picture->density / pixelsPerMillisecond;
        job.inputs += handmade_.hashOf(picture->path);
        // Sets lastRow to this row and compares with the one before, so a run of pictures from one
        // row adds its texts once.
        if (std::exchange(lastRow, picture->row) == picture->row) continue;
        job.inputs += lastRow->text();
        for (const Row* item : picture->items) job.inputs += item->text();
        const std::string& group = (*lastRow)["painter"];
        if (std::ranges::count(job.groups, group)) continue;
        job.groups.push_back(group);
        job.inputs += groups_.at(group).inputs;
    }
    return job;
}

// Paints each frame once and shrinks it for the second sheet, where a side of 101 becomes 71. The
// frames were grouped by their first sheet, so the paths of the first frame serve for all.
void Studio::writeSheets(const std::vector<const Picture*>& frames, const std::string& artworks) {
    const std::vector<std::string>& paths = frames.front()->sheets;
    std::vector<engine::SheetWriter> sheets(paths.size());
    for (const Picture* frame : frames) {
        const Pixels pixels = paint(*frame, frame->density);
        addFrame(sheets[0], *frame, pixels);
        if (sheets.size() > 1)
            addFrame(sheets[1], *frame, shrunk(pixels, sdLength(pixels.width), sdLength(pixels.height)));
    }
    for (size_t i = 0; i < paths.size(); ++i)
        if (!sheets[i].write(artworks + paths[i])) throw std::runtime_error("cannot write " + paths[i]);
}

void Studio::writeImage(const Picture& image, const std::string& artworks) {
    const Pixels pixels = paint(image, image.density);
    const std::string path = artworks + image.path;
    if (image.density == 1) return writePicture(path, pixels);
    // One painting serves both files: the twin gets all its pixels, the plain file the halved
    // ones.
    writePicture(engine::twinPathOf(path), pixels);
    writePicture(path, halved(pixels));
}

}  // namespace art
