// The program around the game: opens a window or draws off the screen, and runs one frame after another.
#pragma once

#include "app/Options.h"

namespace Program {

int Run(const Options& options);  // the exit code

}  // namespace Program
