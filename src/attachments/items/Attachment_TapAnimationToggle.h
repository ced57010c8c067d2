// An item that each tap deploys or stows, and a hand that leads it there: a clip of its model plays there or
// back.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_TapAnimationToggle final : public AttachmentBehaviour {
 public:
  // Set on the item.
  Shared<Sound> toggleSound;
  bool parentObject = true;   // the touch box rides on the model's hinge
  bool findAnimation = true;  // the model's default clip, in place of this one
  std::string toggleAnimation;

  void InitAttachment();
  void HandleRelease();

  HAS_OPERATIONS(Attachment_TapAnimationToggle)
};
