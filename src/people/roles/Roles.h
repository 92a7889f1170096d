#pragma once

#include "people/People.h"

// What the figures of items do. Each call turns a fresh figure, already on its parent, into one that follows a script
// for as long as the map keeps it. Points are the middle of the body; on an item they are those of its large picture.
namespace roles {

// Where a performer goes when it has finished, to walk the streets from there.
struct Exit {
    engine::Vec2 point;
    int tile, direction, z;
};

// Performers.cpp
enum class Valentine { couple, onSweets, atBench, onHearts };
inline constexpr int circusActs = 4, circusDuet = 3, circusDuetPartner = 4;
void setCircus(People& artist, engine::Vec2 pos, bool turned, int act);
void setValentineAction(People& figure, engine::Vec2 pos, Valentine type);
void setAthletic(People& athlete, int act, bool turned, engine::Vec2 start, const Exit& exit);
void setBellTower(People& ringer, engine::Vec2 start, const Exit& exit);
void setWorship(People& visitor, engine::Vec2 entry, const Exit& exit);
void setWorship2(People& figure, engine::Vec2 pos);
void setFerris(People& rider, int seat);

// Wildlife.cpp
void setCatWall(People& cat, engine::Vec2 start, engine::Vec2 end);
void setTreeBug(People& insect);
void setFirtree(People& animal, bool owl);
void setDragonfly(People& dragonfly, int row);

// HouseAnimals.cpp
enum class HouseAnimal { squirrel, strollingCat, sleepyCat };
void setJpHouse(People& animal, HouseAnimal type);
void setLibraryRoof(People& squirrel);

// WaterFigures.cpp
void setSeaAnimal(People& animal, engine::Vec2 lowerLeft, engine::Vec2 upperRight);
void setSeaObake(People& ghost, bool big, engine::Vec2 pos);
void setKappa(People& creature);
void setFishing(People& angler, bool back);

// Vehicles.cpp. They stand in for the item on that tile, and are routed like walkers.
void setShirne(People& shrine, int tile);
void setOxCart(People& cart, int tile);
void setReindeert(People& sled, int tile);
void setCanoe(People& rider, int tile);

// Snow.cpp
void setSnowPeople(People& builder, engine::Vec2 pos);
void setSkiChair(People& chair, int seat);
void setSki(People& skier);

// Skaters.cpp. 0 is the figure skater, 1 and 2 go round; 3 to 5 are the same on the mirrored rink.
void setSkatingPeopole(People& skater, int pattern);

}  // namespace roles
