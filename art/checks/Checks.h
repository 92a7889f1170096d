#pragma once

#include "core/Job.h"

namespace art {

class Catalog;
class Handmade;
class Studio;

// Throws at the first line of the picture, item and figure tables that breaks a rule.
void checkTables(const Catalog& catalog, const std::string& data);

// Throws at an artist's file that stands for nothing, or has not the size of its picture.
void checkHandmade(const Handmade& handmade, const Catalog& catalog, const Jobs& jobs);

// What is wrong with the made set, one sentence each.
std::vector<std::string> faultsOfSet(const Catalog& catalog, const Jobs& jobs, const std::string& artworks);

// Paints every figure anew and tells which are cut off or do not move.
std::vector<std::string> faultsOfFigures(Studio& studio, int threads);

}  // namespace art
