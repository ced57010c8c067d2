/*
 * Fills the bound fields with scene objects, looking below the driver's own object or below the
 * popup layer. A missing popup layer isn't fatal: each field that needs it is logged as missing
 * and the loop goes on.
 */
#include "menu/MenuDriver.h"

#include "engine/object/World.h"

void MenuDriver::Bind() {
  popUpParent = Find("/Pop-Ups");
  for (Binding* const binding : bindings_) {
    const Ref<SceneObject> root = binding->root == Screens ? object : popUpParent;
    const Ref<SceneObject> found = root ? root->Find(binding->path) : nullptr;
    if (!found) {
      Log::Error("The interface has no \"{}\".", binding->path);
    } else if (!binding->Bind(found)) {
      Log::Error("\"{}\" of the interface is of another kind.", binding->path);
    }
  }
}
