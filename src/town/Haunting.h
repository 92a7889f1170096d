#pragma once

// At Halloween, the ghost fires of one area draw a ghost.
class Haunting {
public:
    bool drawsGhost(float dt);  // in this frame; enters it in the book

private:
    float obakeTimer_ = 0;
};
