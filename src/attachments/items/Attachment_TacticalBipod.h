// A bipod with two clips, one that folds its legs out and one that makes them longer. The direction of a
// swipe chooses between them.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_TacticalBipod final : public AttachmentBehaviour {
 public:
  // Set on the item.
  std::string foldAnimation, extendAnimation;
  float swipeResistance = 0.1f;
  bool reverseSwipeDirection = false;  // as if it hung on the opposite rail
  bool foldsTowardsWeapon = false;     // which of the swipes along the weapon is meant
  std::string parentObj = "Z_LHinge";  // the part of the model that the finger holds

  void InitAttachment();
  void HandleDown();

  HAS_OPERATIONS(Attachment_TacticalBipod)

 private:
  Direction GetSwipeDirectionA() const;  // folds
  Direction GetSwipeDirectionB() const;  // extends
  bool IsUpright() const;
  Direction AlongWeapon() const;
  Routine HandleFold();
  Routine HandleExtend();

  Direction railDirection_ = Direction::Up;
  bool deployedA_ = false, deployedB_ = false;  // folded out, and extended
  bool isInitialised_ = false;
};
