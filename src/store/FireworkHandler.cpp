#include "store/FireworkHandler.h"

#include "engine/Log.h"
#include "engine/object/World.h"

void FireworkHandler::Wake() {
  NotBuilt("FireworkHandler::Wake");
  Destroy(Ref<Component>(this));
}
