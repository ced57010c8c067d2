#include "simulator/SimSceneLoader.h"

#include "engine/Log.h"

Routine SimSceneLoader::LoadGun() {
  NotBuilt("SimSceneLoader::LoadGun");
  co_return;
}
