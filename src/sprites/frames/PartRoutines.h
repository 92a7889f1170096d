#pragma once

#include "sprites/Part.h"

// Parts of still looks that chance chooses, or that do more than loop.

void addShopkeeper(engine::Sprite& shop, const Look& look);
void addHauntedGround(engine::Sprite& shop, const Look& look);
void addWhirlwind(engine::Sprite& shop, const Look& look);
void addReadingRoom(engine::Sprite& library, const Look& look);
void addReaders(engine::Sprite& library, const Look& look);
void addAcornAndPinecone(engine::Sprite& tree, const Look& look);
void addDancers(engine::Sprite& stage, const Look& look);
void addSoloist(engine::Sprite& stage, const Look& look);
void addDuet(engine::Sprite& stage, const Look& look);
void addStableAnimals(engine::Sprite& stable, const Look& look);

// The picture of another property; turned, `at` counts back from that picture's own width.
void addCompanion(engine::Sprite& host, const Look& look, int property, engine::Vec2 at);
