#pragma once

#include <string>

namespace Script {

// Pictures of each kind of button on the screen in all its states, side by side: untouched, below the mouse,
// pressed by it, pressed by a finger, disabled and chosen. Also tells how much each state differs from the
// first, and what a finger leaves behind.
void PictureStates(const std::string& name);

}  // namespace Script
