// Some items are made differently for some weapons: wider, narrower, or with a joint of their own.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

struct Weapon;

class Attachment_SubstituteMesh final : public Component {
 public:
  // The one made for a weapon, by the name of that for all others.
  static std::string ModelFor(const std::string& model, const Weapon& weapon);

  Ref<SceneObject> SubstituteMesh();  // adds the item's model and returns it
};
