/*
 * Hands back a running warm-up that waits one frame before it ends.
 */
#include "menu/InterfaceWarmUp.h"

#include "engine/Log.h"

Running InterfaceWarmUp::InitSpriteUI() { return Start(WarmUp()); }

Routine InterfaceWarmUp::WarmUp() {
  NotBuilt("MenuInterface::InitSpriteUI");
  co_await NextFrame();
}
