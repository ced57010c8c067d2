// The handle of a bolt: lifted it frees the bolt, lowered it holds it.
#pragma once

#include "engine/object/SceneObject.h"
#include "state/WeaponEnums.h"

class BoltLever {
 public:
  BoltLever() = default;
  explicit BoltLever(const Ref<SceneObject>& root);

  explicit operator bool() const { return static_cast<bool>(lever_); }

  // Follows a hand up and down, once it has overcome a resistance. False when the hand draws the bolt.
  bool Drag(Vector2 hand, float degreesForUnit);
  bool IsHeld() const { return isHeld_; }
  // The same behind the bolt's rest, where it can be drawn with its handle lowered, too.
  bool DragDrawn(Vector2 hand, float degreesForUnit);
  void LetGo() { isHeld_ = isHeldDrawn_ = false; }
  HingeState State() const;

 private:
  void Turn(float handRises, float resistance, float degreesForUnit);

  Ref<SceneObject> lever_;
  float up_ = 0, down_ = 0;  // degrees; lifted is the smaller angle
  bool isHeld_ = false, isHeldDrawn_ = false;
  bool mayDraw_ = false;  // the hand took it when it was lifted, and hasn't clearly lowered it since
  float heldAngle_ = 0;
  Vector2 heldAt_{0, 0};
};
