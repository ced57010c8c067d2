/*
 * Collects the bound fields of a component and points each at its object or component below one of
 * the two roots.
 */
#include "engine/ui/Binding.h"

#include "engine/Log.h"

std::vector<Binding*> Binding::Of(Component& component) {
  std::vector<Binding*> found;
  // The fields come as void pointers, so only a Binding may be registered through LearnBound.
  for (void* const field : component.BoundFields()) found.push_back(static_cast<Binding*>(field));
  return found;
}

void BindFields(Component& component, const Ref<SceneObject>& screens, const Ref<SceneObject>& popUps) {
  for (Binding* const binding : Binding::Of(component)) {
    const Ref<SceneObject>& root = binding->root == InterfaceRoot::Screens ? screens : popUps;
    // A root that is none counts as a missing object.
    const Ref<SceneObject> found = root ? root->Find(binding->path) : nullptr;
    if (!found) {
      Log::Error("The interface has no \"{}\".", binding->path);
    } else if (!binding->Bind(found)) {
      Log::Error("\"{}\" of the interface is of another kind.", binding->path);
    }
  }
}
