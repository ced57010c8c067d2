/*
 * Makes a trigger collider for one part, centred on its bounds.
 */
#include "content/armoury/TouchBox.h"

#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"

Ref<SceneObject> TouchBox::Add(const Ref<SceneObject>& triggers, std::string_view name,
                               const Bounds& bounds) {
  const auto touched = NewObject(name, triggers);
  touched->Retag("WeaponCollider");
  touched->SetLocalPosition(bounds.Middle());
  const auto box = touched->Add<BoxCollider>();
  // Sides are widened one by one: 0.1 by 0.5 by 1 becomes 0.24 by 0.5 by 1.
  box->SetSize(glm::max(bounds.Size(), Vector3(Narrowest)));
  box->SetTrigger(true);
  return touched;
}
