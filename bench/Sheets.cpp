// Registering as many sheets as the main scene loads.
#include <filesystem>

#include "Measure.h"
#include "Rig.h"
#include "Samples.h"
#include "engine/core/Format.h"
#include "engine/picture/SheetWriter.h"

using namespace engine;

// The sheets are written once, untimed. Five runs then register them all, and the median is
// reported.
void benchSheets() {
    constexpr int sheetCount = 164, frameCount = 7000;
    Rig rig;
    std::vector<std::string> paths;
    for (int sheet = 0; sheet < sheetCount; ++sheet) {
        SheetWriter writer;
        // Frames are dealt out in turn: sheet 0 gets 0, 164, 328 and so on. As 7000 is 42 * 164 +
        // 112, sheets 0 to 111 hold 43 frames and the others 42.
        for (int frame = sheet; frame < frameCount; frame += sheetCount)
            writer.add(fillIn("mat_sample_picture_%04d.png", frame), paintShape(Shape::ball, {20, 20}, frame), {});
        writer.write(rig.folder.path() + paths.emplace_back(fillIn("sheet_%d.plist", sheet)));
        // Without its texture, registering cannot have read it.
        std::filesystem::remove(fillIn("%ssheet_%d.pixels", rig.folder.path(), sheet));
    }

    std::vector<double> times;
    for (int run = 0; run < 5; ++run) {
        // Dropping stays outside the timing, and makes each run register every sheet anew.
        for (const std::string& path : paths) rig.layer.pictures.dropSheet(path);
        times.push_back(millisecondsOf([&] {
            for (const std::string& path : paths) rig.layer.pictures.loadSheet(path);
        }));
    }
    report("sheets registered", double(rig.layer.pictures.sheets().size()));
    report("registering 164 sheets with 7000 frames", medianOf(times), "ms");
}
