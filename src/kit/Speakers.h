#pragma once

// The pictures of the parents, as they speak in the tutorials.
inline constexpr auto father = "father_01.png", fatherExplains = "father_04.png", fatherLaughs = "father_05.png";
inline constexpr auto fatherWorries = "tutorial_father_02.png", fatherWonders = "tutorial_father_03.png";
inline constexpr auto mother = "mother_03.png", motherSmiles = "mother_02.png";
