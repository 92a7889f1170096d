#include "sprites/guests/GuestBook.h"

#include "missions/Books.h"
#include "missions/Collection.h"

using namespace engine;

namespace {

constexpr struct {
    std::string_view frames;
    int book, entry;
} guests[] = {
    {"action_078_", Book::people, 75},        {"action_079_", Book::people, 76},
    {"action_080_", Book::people, 77},        {"animal_front_041_", Book::animals, 24},
    {"animal_front_042_", Book::animals, 25}, {"animal_51_0", Book::animals, 26},
};

}  // namespace

void enterGuests(const Sprite& item) {
    for (const Ref<Node>& part : item.children()) {
        const std::string picture = part->describe().picture;
        for (const auto& guest : guests)
            if (picture.starts_with(guest.frames)) addBook(guest.book, guest.entry);
    }
}
