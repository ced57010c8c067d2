// A weapon's portrait on a control.
#pragma once

#include "content/pictures/ModelPicture.h"

class WeaponPicture final : public ModelPicture {
 public:
  std::string weapon;  // short name; of one that isn't modelled nothing is seen

 protected:
  std::string Subject() const override { return weapon; }
  Ref<SceneObject> Model(const Ref<SceneObject>& studio) const override;
  bool IsReady() const override;
};
