// Quietens the weapon for as long as it is mounted.
#pragma once

#include "engine/object/Component.h"

class Attachment_Suppressor final : public Component {
 public:
  void InitAttachment();
  void KillAttachment();

  HAS_OPERATIONS(Attachment_Suppressor)
};
