#pragma once

#include "figures/Cast.h"
#include "kit/Canvas.h"

// Those who drop in to be tapped.
namespace art {

void paintLuckyVisitor(Canvas& c, const Shot& shot);
void paintTroublemaker(Canvas& c, const Shot& shot);

}  // namespace art
