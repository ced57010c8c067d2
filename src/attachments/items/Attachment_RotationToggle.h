// A part that a swipe swings out about its hinge, and another one back.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_RotationToggle final : public AttachmentBehaviour {
 public:
  // Set on the item.
  std::string rotationObjectname;  // what holds the hinge, and the marker "...Rot" of how far it swings
  float swipeResistance = 0.25f;
  Shared<Sound> foldSound;
  bool getSwipeFromRailDirection = true;                                              // in place of these two
  Direction upSwipeDirection = Direction::Up, downSwipeDirection = Direction::Right;  // out and back
  int rotateRate = 5;                                                                 // swings a second

  void InitAttachment();
  Routine HandleDown();
  void Destroyed() override;

  HAS_OPERATIONS(Attachment_RotationToggle)

 private:
  void ChooseSwipes();
  void FindHinge();
  Routine RotateHinge();

  Ref<SceneObject> hinge_;
  Quaternion resetRotation_ = NoTurn, toggleRotation_ = NoTurn;
  bool isAttachmentCollapsed_ = true, isInitialised_ = false;
  Direction swipeDirectionToTest_ = Direction::Up;  // in the present touch
};
