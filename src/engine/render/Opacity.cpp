#include "engine/render/Opacity.h"

#include "engine/object/SceneObject.h"

// Multiplies the opacities from an object up through its parents: 0.5 below 0.5 gives 0.25.
float Opacity::Of(const SceneObject& object) {
  float product = 1;
  for (const SceneObject* above = &object; above; above = above->Parent().Get()) {
    if (const Ref<Opacity> own = above->Get<Opacity>()) product *= own->value_;
  }
  return product;
}

void Opacity::Set(SceneObject& object, float value) {
  Ref<Opacity> opacity = object.Get<Opacity>();
  // Without a component the value is 1 already, so none is added.
  if (!opacity && value == 1) return;
  if (!opacity) opacity = object.Add<Opacity>();
  opacity->value_ = value;
}
