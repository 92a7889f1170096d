#include "buildings/Facilities.h"
namespace art {
bool paintFacility(Canvas& c, const Picture& picture) { return false; }
}  // namespace art
