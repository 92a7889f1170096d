#pragma once

// The wind bells and insects that some items bring to an area.
class Ambience {
public:
    void process(float dt, bool bells, bool insects, bool inRoom);
    void ringSoon();
    void chirpSoon();

private:
    float bellTimer_ = 0, bellStopTimer_ = -1, insectTimer_ = 0;
};
