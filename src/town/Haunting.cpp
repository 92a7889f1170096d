/*
 * Lets a ghost appear by chance in area 6 once the Halloween count is at least 1. A timer fed by
 * each frame spaces the rolls, and a roll that succeeds enters the ghost in the book.
 */
#include "town/Haunting.h"

#include "foundation/Chance.h"
#include "missions/Books.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/tables/FigureTables.h"

namespace {

constexpr int hauntedArea = 6, percentOfRolls = 40;
constexpr float secondsBetweenRolls = 40, longestCount = 60;

}  // namespace

bool Haunting::drawsGhost(float dt) {
    const GameManager& game = GameManager::get();
    if (game.counts.halloween2021Count < 1) return false;
    // The timer also runs in other areas, up to about 60, so a player who comes to area 6 after a
    // long absence gets a roll at once, but never several in a row.
    if (obakeTimer_ <= secondsBetweenRolls || game.nowArea != hauntedArea) {
        if (obakeTimer_ < longestCount) obakeTimer_ += dt;
        return false;
    }
    // Reset before the roll, so a failed one also costs a new wait.
    obakeTimer_ = 0;
    if (!happens(percentOfRolls)) return false;
    addBook(Book::people, pageOf(figures::flyingWhiteCloth));
    return true;
}
