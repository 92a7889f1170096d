#pragma once

#include "kit/Dialogs.h"
#include "ui/settings/Links.h"

// What the two pages of settings have in common. Every choice takes effect at once.

// The music's icon and slider, with those of the effects below. `left` is the middle of the first icon's left edge.
struct VolumeLook {
    std::string_view bar, fill;  // image files
    float rowHeight;
};
void addVolumeSliders(engine::Node& parent, engine::Vec2 left, const VolumeLook& look);

// Two rows of two. The page has to be made anew once one is chosen.
void addLanguageButtons(engine::Node& parent, engine::Vec2 topLeft, const std::function<void()>& onChosen);

SmartText* addHeading(engine::Node& parent, std::string_view words, float size, engine::Vec2 left);

void dim(engine::Node& node);  // as what leads nowhere

// Dim if the link leads nowhere. Without a handler a click sounds, and follows it.
engine::Ref<SmartButton> makeLinkButton(Link link, std::function<void()> onClick = {});
