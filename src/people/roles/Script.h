#pragma once

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/Chance.h"
#include "people/roles/Roles.h"
#include "people/tables/Looks.h"

// What the roles are written with.
namespace roles {

// The opening of a role. While it is acting, a tap does not make the figure hop off its path.
inline void cast(People& figure, Figure who, engine::Vec2 at = {}) {
    figure.takeRole(who);
    figure.activity = People::Activity::acting;
    figure.body->position = at;
}

inline void loop(People& figure, const FrameNames& names, double delay) {
    figure.show(names.front());
    figure.play(engine::forever(engine::frames(names, delay)));
}

// Of the item that the figure is on.
inline float hostWidth(const People& figure) { return figure.parent()->size().w / figure.scale.x; }

// Of a free move across an item, on the screen.
struct Heading {
    bool right, up;

    Heading(engine::Vec2 from, engine::Vec2 to) : right(to.x > from.x), up(to.y > from.y) {}
    bool mirrorsBothViews() const { return right != up; }  // the front view heads down left, the back view up right
};

}  // namespace roles
