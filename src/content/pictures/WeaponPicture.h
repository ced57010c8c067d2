// A weapon's portrait on a control.
#pragma once

#include "content/pictures/ModelPicture.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Weapon;
struct WeaponConfig;

class WeaponPicture final : public ModelPicture {
 public:
  std::string weapon;      // short name; of one that isn't modelled nothing is seen
  bool isPlayers = false;  // with all that the player has put on it, once it is his

 protected:
  std::string Subject() const override { return isPlayers ? "Own " + weapon : weapon; }
  std::string State() const override;
  Ref<SceneObject> Model(const Ref<SceneObject>& studio) const override;
  std::vector<std::string> Models() const override;

 private:
  Shared<WeaponConfig> Fittings() const;  // none for a weapon that is as it was sold
};
