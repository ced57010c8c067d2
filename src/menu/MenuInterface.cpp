#include "menu/MenuInterface.h"

#include "engine/object/World.h"

Ref<MenuInterface> MenuInterface::GetInstance() {
  static Ref<MenuInterface> instance;
  if (!instance) instance = FindFirst<MenuInterface>();
  return instance;
}
