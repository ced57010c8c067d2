// Badges on buttons whose item is new.
#pragma once

#include "engine/object/Component.h"

// A delivered item. The badge holds its picture at three places, of which one is shown.
class NewIconController final : public Component {
 public:
  Ref<SceneObject> planePos1, planePos2, planePos3;

  void ToggleButtonState(int stage);  // 0 to 2
};

// A new item. The kind of button says where the badge stands.
class NewIconHandler final : public Component {
 public:
  Ref<SceneObject> newIcon;

  void PositionElement(int iconType);
};
