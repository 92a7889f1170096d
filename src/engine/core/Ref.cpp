/*
 * Drops one holder and deletes the object after the last.
 */
#include "engine/core/Ref.h"

namespace engine {

void Counted::letGo() const {
    if (--holders_ == 0) delete this;
}

}  // namespace engine
