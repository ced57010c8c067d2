// What steps of the tutorial share: where the player is, what the event map calls the objective, and what
// leads the eye to the next button.
#pragma once

#include <functional>
#include <string>

#include "engine/object/Routine.h"

struct Hint;

namespace Guidance {

bool IsOnMap();
bool IsAtShowcase();  // in the menu, with the weapon behind it

void EndStep();  // the present one

// Does nothing while the map is closed.
void UpdateMapText(const std::string& text);

void HighlightStart();  // on the map

// These wait until nobody speaks to the player any more, or until the screen has come.
Routine FindStartSpark();
Routine FindBtnDelay();  // in the showcase
Routine PointAtNextSoon(float seconds);

// Only the showcase's way to the range can be touched. False when the player has yet to be called back from
// his weapon's pictures. The pointer opens the map, unless it is given something else to do.
bool PointAtNext(std::function<void()> pressed = nullptr);

void PointAtWorkshop(const char* text);  // at its button in the showcase

extern const Hint ToShowcase;  // from the map

}  // namespace Guidance
