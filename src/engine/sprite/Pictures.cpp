/*
 * Keeps frames under their names and image files under their paths. loadSheet stores a sheet's
 * frames in sheets_ and also enters each in frames_, where find looks them up; file fills files_
 * on first use. Dropping removes entries from these tables only, so a frame that someone still
 * holds lives on.
 */
#include "engine/sprite/Pictures.h"

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/picture/SheetFile.h"

namespace engine {
namespace {

FrameRef frameOf(SheetFrame entry, const std::shared_ptr<SheetTexture>& texture) {
    const float points = 1 / float(entry.density);
    const Size size = Size(entry.size.width, entry.size.height) * points;
    const PixelRect& stored = entry.stored;
    // The sheet counts y from the top, a frame from the bottom. With a height of 100 pixels, a
    // stored part at y 10 that is 60 high and density 2, the part begins (100 - 10 - 60) / 2 = 15
    // points up.
    const Rect drawn(Vec2(stored.x, entry.size.height - stored.y - stored.height) * points,
                     Size(stored.width, stored.height) * points);
    auto frame = std::make_shared<Frame>(Frame{std::move(entry.name), size, drawn});
    frame->mesh = entry.mesh.empty() ? Mesh::rectangle(size) : std::move(entry.mesh);
    // Comes after the name and mesh have moved out of the entry, so the image's copy does not
    // duplicate them.
    frame->image = imageInSheet(texture, entry);
    frame->imageOrigin = drawn.origin();
    return frame;
}

std::optional<std::vector<FrameRef>> readSheet(const std::string& fullPath) {
    auto sheet = readSheetFile(fullPath);
    if (!sheet) return {};
    // One texture for the whole sheet, so that a picture decoded for one frame serves the others.
    const auto texture = sheetTexture(pathBeside(fullPath, sheet->textureName));
    std::vector<FrameRef> frames;
    for (SheetFrame& entry : sheet->frames) frames.push_back(frameOf(std::move(entry), texture));
    return frames;
}

void erase(NameTable<FrameRef>& table, std::string_view name) {
    if (const auto found = table.find(name); found != table.end()) table.erase(found);
}

}  // namespace

void Pictures::loadSheet(std::string_view path) {
    auto sheet = sheets_.find(path);
    if (sheet == sheets_.end()) {
        auto frames = readSheet(Files::get().fullPath(path));
        if (!frames) return logMissing("sheet", path);
        sheet = sheets_.emplace(path, std::move(*frames)).first;
    }
    // The first sheet to bring a name keeps it. This runs for a known sheet too, and so brings
    // back names that dropFrame took out.
    for (const FrameRef& frame : sheet->second) frames_.try_emplace(frame->name, frame);
}

bool Pictures::isLoaded(std::string_view path) const { return sheets_.contains(path); }

void Pictures::dropSheet(std::string_view path) {
    const auto sheet = sheets_.find(path);
    if (sheet == sheets_.end()) return;
    // A name may belong to another sheet's frame, which must stay, so the frames themselves are
    // compared. The sheet goes last, as it keeps the names alive that are passed here.
    for (const FrameRef& frame : sheet->second)
        if (find(frame->name) == frame) dropFrame(frame->name);
    sheets_.erase(sheet);
}

void Pictures::dropFrame(std::string_view name) { erase(frames_, name); }

void Pictures::dropFile(std::string_view path) { erase(files_, path); }

std::vector<std::string> Pictures::sheets() const {
    std::vector<std::string> paths;
    for (const auto& [path, frames] : sheets_) paths.push_back(path);
    std::ranges::sort(paths);
    return paths;
}

FrameRef Pictures::find(std::string_view name) const {
    const auto found = frames_.find(name);
    return found == frames_.end() ? nullptr : found->second;
}

FrameRef Pictures::frame(std::string_view name) const {
    FrameRef found = find(name);
    if (!found) logMissing("frame", name);
    return found;
}

FrameRef Pictures::file(std::string_view path) {
    if (const auto known = files_.find(path); known != files_.end()) return known->second;
    ImageRef image = imageOfFile(Files::get().fullPath(path));
    if (!image) {
        logMissing("file", path);
        return nullptr;
    }
    // A missing file is not remembered, so the next call looks for it again.
    return files_[std::string(path)] = Frame::fromImage(std::move(image), std::string(path));
}

}  // namespace engine
