#pragma once

#include <map>

#include "core/Job.h"

namespace art {

// An artist's files in data/handmade/. Each takes the place of the frame, image, sound or font of its name.
class Handmade {
public:
    explicit Handmade(const std::string& data);

    std::vector<std::string> names() const;
    bool has(const std::string& name) const { return hashes_.contains(name); }
    std::string pathOf(const std::string& name) const { return folder_ + name; }
    // As a job's input: of one file, empty if there is none, and of all.
    std::string hashOf(const std::string& name) const;
    std::string hashOfAll() const;

    // A job whose one file is here copies it instead.
    void takeOver(Jobs& jobs) const;

private:
    std::string folder_;
    std::map<std::string, std::string> hashes_;
};

}  // namespace art
