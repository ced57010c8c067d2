// What steps of the tutorial share: where the player is, what the event map calls the objective, and what
// leads the eye to the next button.
#pragma once

#include <string>
#include <string_view>

#include "engine/object/Routine.h"

namespace Guidance {

bool IsOnMap();
bool IsAtShowcase();  // in the menu, with the weapon behind it

void EndStep();  // the present one

// Does nothing while the map is closed.
void SetObjective(const std::string& text);

// Sparks around a control, unless it is missing or has some.
void Highlight(std::string_view path);
void HighlightStart();  // on the map
void HighlightNext();   // in the showcase

// These wait until nobody speaks to the player any more, or until the screen has come.
Routine HighlightStartSoon();
Routine PointAtNextSoon();

// Only the showcase's way to the range can be touched. False when it isn't there.
bool PointAtNext();

}  // namespace Guidance
