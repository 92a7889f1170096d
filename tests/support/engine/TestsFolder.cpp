/*
 * Puts TESTS_FOLDER before the name, with no slash added between.
 */
#include "support/engine/TestsFolder.h"

std::string testFile(const std::string& name) { return TESTS_FOLDER + name; }
