// The program around the game: opens a window or draws off the screen, and runs one frame after another.
#pragma once

#include "app/Options.h"

namespace Program {

// The exit code. Once the player closes the window, the process ends here.
int Run(const Options& options);

}  // namespace Program
