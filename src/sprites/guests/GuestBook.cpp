#include "sprites/guests/GuestBook.h"

#include "missions/Books.h"
#include "missions/Collection.h"
#include "town/FigureNames.h"
#include "town/tables/FigureTables.h"

using namespace engine;
using namespace figures;

namespace {

constexpr struct {
    std::string_view frames;
    Figure who;
} guests[] = {
    {"action_078_", stageGuitarHero},      {"action_079_", stageKeyboardGirl},   {"action_080_", stageRapStar},
    {"animal_front_041_", hydrangeaSnail}, {"animal_front_042_", greenTreeFrog}, {"animal_51_0", fireflyFairy},
};

}  // namespace

void enterGuests(const Sprite& item) {
    for (const Ref<Node>& part : item.children()) {
        const std::string picture = part->describe().picture;
        for (const auto& [frames, who] : guests) {
            if (!picture.starts_with(frames)) continue;
            addBook(who.isAnimal ? Book::animals : Book::people, pageOf(who));
        }
    }
}
