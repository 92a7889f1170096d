// The fullest town under all that can fall on it, with its news.
#include <stdexcept>

#include "GameRig.h"
#include "Measure.h"
#include "driver/Builder.h"
#include "map/MainLayer.h"
#include "town/ItemNames.h"
#include "ui/UILayer.h"
#include "ui/weather/Weather.h"

void benchWeather() {
    GameRig rig;
    rig.enterFullTown();
    makeRoomFor({items::snowCannon, items::blueHydrangeaBush, items::cherryBlossomTree});
    rig.hud().mainLayer->changeArea();
    // The last wait gives the weather five seconds to fill the screen before pieces are counted
    // and frames timed.
    for (const char* command : {"wait 1", "tap btn_snow_off.png", "tap btn_rain_off.png", "wait 5"}) rig.play(command);

    int pieces = 0;
    for (const engine::Node* layer : rig.hud().weather->layers) pieces += layer->childCount();
    // Frames without any weather would give good times that say nothing, so an empty count ends
    // the run.
    if (pieces == 0) throw std::runtime_error("nothing falls");
    report("pieces of weather", pieces);

    std::vector<double> times;
    // Each frame is timed by itself, so the median and the worst come from the same 600 frames.
    for (int frame = 0; frame < 600; ++frame) times.push_back(millisecondsOf([&] { rig.step(); }));
    report("fullest town in snow, rain and petals, median frame", medianOf(times), "ms");
    report("fullest town in snow, rain and petals, worst frame", std::ranges::max(times), "ms");
}
