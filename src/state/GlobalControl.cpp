/*
 * Finds the scene's GlobalControl and remembers it, searching again only while the remembered
 * reference is empty.
 */
#include "state/GlobalControl.h"

#include "engine/object/World.h"

Ref<GlobalControl> GlobalControl::GetInstance() {
  static Ref<GlobalControl> instance;
  if (!instance) instance = FindFirst<GlobalControl>();
  return instance;
}
