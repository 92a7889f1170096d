#pragma once

#include "kit/Canvas.h"

// The one face that people, animals and spirits share. Its origin lies between the eyes.
namespace art {

enum class Eyes { Open, Happy, Shut, Wide, Wink, Sad, Sly, Starry };
enum class Mouth { Smile, Laugh, Oh, Flat, Frown, Full, Tongue, Teeth };

struct Mood {
    Eyes eyes = Eyes::Open;
    Mouth mouth = Mouth::Smile;
};

namespace mood {
inline constexpr Mood calm{}, glad{Eyes::Open, Mouth::Laugh}, merry{Eyes::Happy, Mouth::Laugh},
    content{Eyes::Happy, Mouth::Smile}, startled{Eyes::Wide, Mouth::Oh}, sad{Eyes::Sad, Mouth::Frown},
    asleep{Eyes::Shut, Mouth::Smile}, singing{Eyes::Shut, Mouth::Oh}, chewing{Eyes::Happy, Mouth::Full},
    cheeky{Eyes::Wink, Mouth::Laugh}, sly{Eyes::Sly, Mouth::Teeth}, intent{Eyes::Open, Mouth::Flat};
}

inline constexpr Color ink = 0x432822, hazel = 0x8A5334;

constexpr bool isDark(Color coat) { return coat.r + coat.g + coat.b < 1.15; }

void drawEyes(Canvas& c, Eyes eyes, double spread, Color iris = hazel, Color lines = ink);
void drawMouth(Canvas& c, Mouth mouth, Point at);
void drawCheeks(Canvas& c, double spread, double y, double strength = .5);
// Eyes and cheeks that show on a coat of this colour, however dark.
void drawEyesOn(Canvas& c, Color coat, Eyes eyes, double spread, std::optional<Color> iris = {});
void drawFaceOn(Canvas& c, Color coat, Mood mood);
// Eyes, cheeks and mouth at once; at a scale of 1 it suits a head 60 wide.
void drawFace(Canvas& c, Point at, double scale, Mood mood = {});

}  // namespace art
