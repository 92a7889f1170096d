#pragma once

#include <string>

namespace art {

// Throws, with a line for each fault, unless every text keeps the rules of its row in texts.tsv: placeholders, colour
// spans, a glyph for each letter, room in its box. Both folders end with a slash; the fonts must have been made.
void checkTexts(const std::string& data, const std::string& artworks);

}  // namespace art
