#pragma once

#include "people/tables/Looks.h"

class People;

// What some special actions do besides showing frames. Each is called as the action starts, and may change its frames.
namespace routines {

void leapUp(People&, FrameNames&);
void duckDown(People&, FrameNames&);
void hangOnString(People&, FrameNames&);
void rise(People&, FrameNames&);
void sink(People&, FrameNames&);
void walkOffAndBack(People&, FrameNames&);
void vanishAWhile(People&, FrameNames&);
void faceItem(People&, FrameNames&);
void hideBalloon(People&, FrameNames&);

void gatherBirds(People&, FrameNames&);
void meetCat(People&, FrameNames&);

void goOnALittle(People&, FrameNames&);
void goOnAndUnwind(People&, FrameNames&);

}  // namespace routines
