#include "sprites/guests/GuestBook.h"

#include "missions/Books.h"
#include "missions/Collection.h"
#include "town/tables/FigureTables.h"

using namespace engine;

namespace {

constexpr int tagsPerBook = 1000;  // a guest's tag is the page, after the tags that other parts have

}  // namespace

void introduce(Sprite* guest, Figure who) {
    if (guest) guest->tag = tagsPerBook * (1 + (who.isAnimal ? Book::animals : Book::people)) + pageOf(who);
}

void enterGuests(const Sprite& item) {
    for (const Ref<Node>& part : item.children())
        if (part->tag >= tagsPerBook) addBook(part->tag / tagsPerBook - 1, part->tag % tagsPerBook);
}
