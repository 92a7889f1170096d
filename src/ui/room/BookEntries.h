#pragma once

#include <string>
#include <vector>

// What the encyclopedia lists, in its order.

struct BookEntry {
    int id;  // in the saved book
    std::string name, frame;
    int set = -1;  // of the special items that it comes with
};

std::vector<BookEntry> entriesOfBook(int book);  // a Book
bool hasUnseenEntry(int book);

struct BookShop {
    int id, area;  // the area tells apart the shops 18 and 19

    int level() const;
    int design() const;
};

std::vector<BookShop> shopsOfBook();
