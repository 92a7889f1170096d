#include "figures/FigurePainter.h"

#include <memory>

#include "figures/Story.h"
#include "figures/animals/Animals.h"
#include "figures/people/People.h"
#include "figures/people/Person.h"

namespace art {

Painter makeFigurePainter(const std::string& data) {
    return [cast = std::make_shared<const Cast>(data)](Canvas& c, const Picture& picture) {
        const Shot* shot = cast->find(picture.name);
        if (!shot) return false;
        const Row& f = *shot->figure;
        if (f["group"] == "family")
            paintFamily(c, *shot);
        else if (isPersonLook(f["look"]))
            paintPerson(c, *shot);
        else
            try {
                paintAnimal(c, *shot);
            } catch (...) {
                return false;
            }
        return true;
    };
}

}  // namespace art
