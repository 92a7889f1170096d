#pragma once

#include <string>

// Where a file of this folder lies: testFile("app/saves/level-two.db").
std::string testFile(const std::string& name);
