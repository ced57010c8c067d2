// A part that one swipe deploys and another one stows, which isn't stored with the weapon. Components beside
// this one hear of it by "OnAttachmentStateChange".
#pragma once

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_SwipeSwipe final : public AttachmentBehaviour {
 public:
  // Set on the item.
  Ref<SceneObject> animatedObject;  // plays its default clip; without one, the item's model does
  float swipeResistance = 0.025f;
  Shared<Sound> toggleSound;
  Direction deployDirection = Direction::Right, resetDirection = Direction::Left;
  bool deployed = false;            // from the beginning; later on, the present state
  Ref<SceneObject> colliderParent;  // on which the touch box rides; without one, on what is animated

  void InitAttachment();
  Routine HandleDown();

  HAS_OPERATIONS(Attachment_SwipeSwipe)
};
