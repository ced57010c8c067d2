// What the player sees behind the menu: a workbench with weapons. It is there until something else brings a
// main camera of its own, such as a range, and comes back after that.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Scenes.h"

class MenuBackdrop final : public Component {
 public:
  static std::vector<Scenes::Step> Prepare();  // one weapon after the other
  static void Build();

  void LateFrame() override;

 private:
  Ref<SceneObject> bench_, eye_;
};
