#pragma once

#include "kit/Dialog.h"

// The parents have a word to say: over the whole screen, a page for each tap. Both have the screen's coordinates.

// About the town's first rise. Page 0 stands alone; pages 1 to 3 follow each other.
class TownUpGuide : public Message {
public:
    void init(int page);

private:
    void townUpParentCallback(int page);
};

// About the name that the player has given the town. The cat agrees.
class TownNameGuide : public Message {
public:
    void init(int page = 0);

private:
    void tutorNameBtnCallback(int page);
};
