// A part that swipes move on and back in steps, each of which shows the next part of a clip.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_AnimationScrub final : public AttachmentBehaviour {
 public:
  // Set on the item.
  std::string animatedObjectName;  // plays its default clip; one of this item goes before others
  int frameCount = 1;              // steps
  float swipeResistance = 0.1f;    // of each step
  Direction forwardDirection = Direction::Right, backwardsDirection = Direction::Left;
  Shared<Sound> clickSound;
  Ref<SceneObject> colliderParent;  // on which the touch box rides, if on any

  void InitAttachment();
  void HandleDown();

  HAS_OPERATIONS(Attachment_AnimationScrub)

 private:
  int currentIndex_ = 0;  // the present step
};
