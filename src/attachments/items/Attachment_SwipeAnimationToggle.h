// An item that a swipe deploys and another one stows: its model's default clip plays there or back.
#pragma once

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_SwipeAnimationToggle final : public AttachmentBehaviour {
 public:
  // Set on the item.
  float swipeResistance = 0.025f;
  Shared<Sound> toggleSound;
  Direction deployDirection = Direction::Right, resetDirection = Direction::Left;

  void InitAttachment();
  Routine HandleDown();

  HAS_OPERATIONS(Attachment_SwipeAnimationToggle)

 private:
  bool isInitialised_ = false;
};
