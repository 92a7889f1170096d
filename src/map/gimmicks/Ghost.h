#pragma once

struct AreaMap;

// At Halloween, the ghost fires of one area draw a ghost, which floats across the map and takes no taps.
class Ghost {
public:
    void process(AreaMap& map, float dt);

private:
    static void showObake(AreaMap& map);

    float obakeTimer_ = 0;
};
