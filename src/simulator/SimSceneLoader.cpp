#include "simulator/SimSceneLoader.h"

#include <cstdlib>

#include "engine/Log.h"

Routine SimSceneLoader::LoadGun() {
  NotBuilt("SimSceneLoader::LoadGun");
  co_return;
}
