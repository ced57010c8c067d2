// A torch that each touch switches on or off.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_TorchControl final : public AttachmentBehaviour {
 public:
  Shared<Sound> toggleSound;
  Ref<SceneObject> torchLight;  // without one, the part of the item's model that has this name or path:
  std::string torchLightName;

  void InitAttachment();
  void HandleDown();

  HAS_OPERATIONS(Attachment_TorchControl)
};
