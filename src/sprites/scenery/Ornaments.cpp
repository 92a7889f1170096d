#include "sprites/scenery/Ornaments.h"

#include "sprites/night/NightLook.h"
#include "sprites/scenery/Hosts.h"

using namespace engine;

namespace {

struct Match {
    const Build* host = nullptr;
    const Fit* fit = nullptr;
    Look look;
};

Match matchOf(const Ornament& ornament, const Build& target) {
    std::vector<const Build*> hosts = itemsUnder(target);
    if (ornament.rule == HostRule::lastThatFits) std::ranges::reverse(hosts);
    if (ornament.rule == HostRule::lowest && !hosts.empty()) hosts.resize(1);
    for (const Build* host : hosts) {
        Look look = Look::of(host->getItem(), host->getTurn());
        look.item = target.getItem();
        for (const Fit& fit : ornament.fits)
            if (fit.hosts.contains(host->getItem()) && fit.base.appliesTo(look) && happens(fit.base.chance))
                return {host, &fit, look.within(ornament.items)};
    }
    return {};
}

}  // namespace

int fitToHost(Sprite& sprite, Build& target) {
    const auto ornament =
        std::ranges::find_if(ornaments, [&](const Ornament& each) { return each.items.contains(target.getItem()); });
    if (ornament == ornaments.end()) return SceneryCode::none;
    const auto [host, fit, look] = matchOf(*ornament, target);
    if (!host) return SceneryCode::none;

    strip(sprite);
    if (sprite.opacity == 0) sprite.opacity = 255;  // its host may have grown a wall for it
    darken(sprite, look, fit->base.night, dress(sprite, look, fit->base));
    addParts(sprite, look, fit->parts);
    return look.turned ? fit->code.turned : fit->code.unturned;
}
