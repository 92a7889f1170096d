#pragma once

#include <string>

namespace art {

class Studio;

struct ContactOptions {
    std::string group;    // a painter, or "all"
    std::string pattern;  // a regular expression, looked for in names and descriptions
    std::string folder;
    double scale = .5;
    bool firstOnly = false;  // one picture for each line of the tables
    int threads = 1;
};

// Paints the chosen pictures side by side with their names, on as many pages as it takes.
void writeContactSheets(Studio& studio, const ContactOptions& options);

}  // namespace art
