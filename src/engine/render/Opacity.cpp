#include "engine/ui/Opacity.h"

#include "engine/object/SceneObject.h"
#include "engine/ui/Sprite.h"

float Opacity::Of(const SceneObject& object) {
  float product = 1;
  for (const SceneObject* above = &object; above; above = above->Parent().Get()) {
    if (const Ref<Opacity> own = above->Get<Opacity>()) product *= own->value_;
  }
  return product;
}

void Opacity::Set(SceneObject& object, float value) {
  Ref<Opacity> opacity = object.Get<Opacity>();
  if (value == (opacity ? opacity->value_ : 1)) return;
  if (!opacity) opacity = object.Add<Opacity>();
  opacity->value_ = value;
  for (const Ref<Sprite>& sprite : object.GetAllBelow<Sprite>()) sprite->Refresh();
}
