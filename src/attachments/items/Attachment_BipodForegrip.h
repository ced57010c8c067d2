// A grip with legs in it: a tap moves one clip of its model there or back, and a swipe another.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_BipodForegrip final : public AttachmentBehaviour {
 public:
  // Set on the item.
  std::string tapAnimation, swipeAnimation;
  float swipeResistance = 0.1f;

  void InitAttachment();
  void HandleDown();
  void HandleRelease();

  HAS_OPERATIONS(Attachment_BipodForegrip)

 private:
  Direction GetSwipeDirection() const;
  Routine HandleTap();
  Routine HandleSwipe();

  bool deployedA_ = false, deployedB_ = false;  // by taps, and by swipes
  bool didSwipe_ = false;                       // in the present touch
};
