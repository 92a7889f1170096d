#pragma once

#include <array>
#include <string_view>

// Music by area - 1.
extern const std::array<std::string_view, 13> AREA_BGM;

// Sounds of the good gimmicks, by picture.
extern const std::array<std::string_view, 37> GOOD_GIMMICK_SEF;

// Sounds of the bad gimmicks, by kind.
extern const std::array<std::string_view, 9> BAD_GIMMICK_SEF;

// Voices of the animals, by kind.
extern const std::array<std::string_view, 53> ANIMAL_SEF;
