#pragma once

#include "core/Handmade.h"
#include "pictures/Catalog.h"

namespace art {

// Who paints the lines that bear its name in the column `painter`.
struct PainterGroup {
    std::string name;  // of its folder
    Painter (*make)(const std::string& data);
    // What its pictures depend on beyond their own lines and items: files of data/, other folders of art/.
    std::vector<std::string> tables, borrows;
};

// Hands each picture to its painter and turns the results into sheets and image files.
class Studio final : private Portfolio {
public:
    Studio(const std::string& data, const std::vector<PainterGroup>& groups);

    const Catalog& catalog() const { return catalog_; }
    const Handmade& handmade() const { return handmade_; }
    Fonts& fonts() { return fonts_; }
    engine::Pixels paint(const Picture& picture, int density = 1);
    // One job for each sheet and each loose image. They need the studio to outlive them.
    void addJobs(Jobs& jobs);

private:
    struct Group {
        Painter painter;
        std::string inputs;
    };

    const Sample& frame(const std::string& path) override { return sample({&catalog_.at(path)}); }
    const Sample& item(const std::string& name) override { return sample(catalog_.ofItem(name)); }
    const Sample& sample(const std::vector<const Picture*>& layers);
    Job jobFor(const std::vector<const Picture*>& pictures) const;
    void writeSheets(const std::vector<const Picture*>& frames, const std::string& artworks);
    void writeImage(const Picture& image, const std::string& artworks);

    Catalog catalog_;
    Handmade handmade_;
    Fonts fonts_;
    std::map<std::string, Group> groups_;
    std::mutex mutex_;
    std::map<std::vector<const Picture*>, Sample> samples_;
};

}  // namespace art
