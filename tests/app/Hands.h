#pragma once

#include <stdexcept>

#include "engine/node/Node.h"
#include "support/Pupil.h"

// Finds things on the screen and touches them. It waits for what is still opening, and throws when it waits in vain.
class Hands : public Pupil {
protected:
    using Look = std::function<const engine::Node*()>;  // null while the thing is not there

    // A rank dialog or a tutorial has taken the screen.
    struct Interrupted {};

    void press(const std::string& picture);
    void press(const Look& button, const std::string& what);
    void holdWhile(const Look& button, const std::function<bool()>& goOn);
    void tap(engine::Vec2 point);
    void scrollTo(const Look& button, const std::string& what);  // in the front-most list

    static Look pictured(const std::string& picture);  // a part of its name is enough
    static Look onCardOf(const std::string& name);     // the lowest button beside that text
    static bool isClear(engine::Vec2 point);           // a touch there would come to the map

    void wait(double seconds);
    void photograph(const std::string& name);  // only when $PLAY_PICTURES names a folder
    [[noreturn]] void giveUp(const std::string& why);

private:
    engine::Vec2 await(const Look& button, const std::string& what);

    int photographs_ = 0;
};
