// The positions of a weapon's fire selector, and the part that steps through them.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "simulator/parts/WeaponPart.h"

class FireSelectLogic;
class RangeGunState;

struct FireSelectState {
  FireModes fireMode = FireModes::Safe;
  Ref<SceneObject> transNode = nullptr;  // shows how the lever stands, once the model is known
  bool locksSlide = false;
};

struct FireSelectProperties {
  Shared<Sound> toggleSound;
  int currentIndex = 0;  // its absolute value is the present position
  std::vector<FireSelectState> selectFireStates;
  Ref<FireSelectLogic> logicController;

  int GetNewIndex();                       // steps on: back and forth over the positions
  const FireSelectState* Present() const;  // none without a selector
  std::optional<std::string> GetFireModeName() const;
};

class FireSelectLogic final : public WeaponPart {
 public:
  bool rangeMode = false;  // the selector of the range's weapon
  Ref<RangeGunState> rangeHandler;
  Ref<SceneObject> fireModeLever;

  void FirstFrame() override;
  void ToggleFireMode();

 private:
  FireSelectProperties& Selector() const;
  void BindPoses(const Ref<SceneObject>& root);
};
