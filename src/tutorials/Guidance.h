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

Routine FindStartSpark(bool afterDialogue = false);
Routine FindBtnDelay(float seconds = 0);  // in the showcase
Routine PointAtNextSoon(float seconds);   // once the screen has come and nobody speaks

// Only the showcase's way to the range can be touched. False when the player has yet to be called back from
// his weapon's pictures. The pointer opens the map, unless it is given something else to do.
bool PointAtNext(std::function<void()> pressed = nullptr);

void PointAtWorkshop(const char* text);  // at its button in the showcase

extern const Hint ToShowcase;  // from the map

}  // namespace Guidance
