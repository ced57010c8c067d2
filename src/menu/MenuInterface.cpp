/*
 * Looks the driver up through FindOnce and leaves selfReference alone.
 */
#include "menu/MenuInterface.h"

#include "engine/object/World.h"

Ref<MenuInterface> MenuInterface::GetInstance() { return FindOnce<MenuInterface>(); }
