// Some items are made differently for some weapons: wider, narrower, or with a joint of their own.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class Attachment_SubstituteMesh final : public Component {
 public:
  Ref<SceneObject> SubstituteMesh();  // adds the item's model and returns it
};
