// The handle of a bolt: lifted it frees the bolt, lowered it holds it.
#pragma once

#include "engine/object/SceneObject.h"
#include "state/WeaponEnums.h"

class BoltLever {
 public:
  BoltLever() = default;
  explicit BoltLever(const Ref<SceneObject>& root);

  explicit operator bool() const { return static_cast<bool>(lever_); }

  // Follows a finger at that height, once it has overcome a resistance.
  void Drag(float height, float degreesForUnit);
  void LetGo() { isHeld_ = false; }
  HingeState State() const;

 private:
  Ref<SceneObject> lever_;
  float up_ = 0, down_ = 0;  // degrees; lifted is the smaller angle
  bool isHeld_ = false, isLoose_ = false;
  float heldAngle_ = 0, heldHeight_ = 0;
};
