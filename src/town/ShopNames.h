#pragma once

#include <string>

// In the language in force; the area tells apart the shops 18 and 19. Empty for an unknown shop.
std::string shopName(int id, int area);
