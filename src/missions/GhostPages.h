#pragma once

// The ghosts of Halloween 2021 are pages of the book of people.
inline constexpr int firstGhostEntry = 155, ghostCount = 13;

// The list of those that the ghost book has shown.
inline constexpr auto shownGhostsKey = "obake_book_2021";
