/*
 * Reports construction and state changes to NotBuilt, and stores neither argument.
 */
#include "simulator/Shell.h"

#include <cstdlib>

#include "engine/Log.h"

Shell::Shell(Ref<SceneObject>) { NotBuilt("Shell::Shell"); }

void Shell::SetState(ChamberState) { NotBuilt("Shell::SetState"); }
