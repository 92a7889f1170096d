#pragma once

#include "buildings/Look.h"

namespace art {

// A shop on its lot. It grows with its design level: a hut with a sign, a house with its subject before a
// golden sun, two storeys decked out.
class Shop {
public:
    // `step` counts the frames of an animation from 1; 0 for a still.
    Shop(Canvas& canvas, const Look& look, bool turned, int level, int step);

    void paint() const;
    // Parts that the game lays over or under the shop.
    void paintNeonSign() const;
    void paintPoster(int design) const;
    void paintCinemaPosters() const;
    void paintFairyLights() const;
    void paintBack() const;
    void paintBuilding() const;  // without its lot

    const Iso& iso() const { return iso_; }
    const Box& lot() const { return lot_; }

private:
    bool isTall() const { return level_ == 3; }
    bool isOpenAir() const { return level_ == 1 && look_.has(Extra::OpenAir); }
    void paintGround() const;
    void paintWing() const;
    Spot paintHouse() const;
    void paintRoofExtras(const Box& top) const;
    void paintSubject(Spot foot) const;
    void paintYard() const;
    void paintWallExtras() const;
    void paintOpenAirGrill() const;
    void paintStools() const;
    void paintDecay() const;

    Canvas& c_;
    const Look& look_;
    int level_, step_;
    Iso iso_;
    Box lot_, house_;
};

}  // namespace art
