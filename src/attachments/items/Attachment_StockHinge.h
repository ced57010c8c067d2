// A stock that follows the finger along the weapon, and swings about its hinge when that moves up and down.
// It may do only one of them.
#pragma once

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_StockHinge final : public AttachmentBehaviour {
 public:
  bool hinged = true;                 // it swings, too
  float rotationAngleMultiplier = 0;  // degrees for each unit that the finger rises

  void InitAttachment();
  void HandleDown();

  HAS_OPERATIONS(Attachment_StockHinge)

 private:
  void FindParts(const SceneObject& root);
  void PushTo(float x);
  void FindSlide(const SceneObject& parent, const char* part, const char* reset, const char* max);

  Ref<SceneObject> hinge_, stock_;             // none where nothing slides
  float stockResetPos_ = 0, stockMaxPos_ = 0;  // the local x of the part that slides
  float hingeMaxRot_ = 0, hingeResetRot_ = 0;  // from and to
  float rotationPrevious_ = 0;                 // when the touch began
  Vector2 touchOffset_{0, 0};
};
