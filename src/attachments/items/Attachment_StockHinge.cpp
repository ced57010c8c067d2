/*
 * Lets a finger push a stock along x and, if it is hinged, turn it about z. InitAttachment reads
 * the limits of both motions from marker parts in the model. HandleDown notes where the finger
 * took hold, then places the parts relative to that, so nothing jumps to the finger.
 */
#include "attachments/items/Attachment_StockHinge.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/SimulatorModes.h"

void Attachment_StockHinge::InitAttachment() {
  TakeName();
  if (!IsInSimulator()) return;
  LinkToControlObject();
  FindParts(*Find("Z_StockRoot"));
  // The stock starts halfway: limits of 0 and 0.4 put it at 0.2.
  if (stock_) PushTo((stockResetPos_ + stockMaxPos_) / 2);
}

void Attachment_StockHinge::FindParts(const SceneObject& root) {
  if ((hinge_ = root.Find("Z_Hinge"))) {
    // The modelled angle is the lower limit and Z_HingeUpRot the upper, in the order the clamp in
    // HandleDown needs.
    hingeMaxRot_ = hinge_->Angles().z;
    RideOn(hinge_);
    FindSlide(*hinge_, "Z_Slide", "Z_SlideReset", "Z_SlideMax");
  }
  if (const auto limit = root.Find("Z_HingeUpRot")) hingeResetRot_ = limit->Angles().z;
  // A Z_Stock below the root replaces a slide found in the hinge, and its own modelled place is
  // its lower limit.
  FindSlide(root, "Z_Stock", "Z_Stock", "Z_StockMax");
  if (!hinged) RideOn(stock_);
}

void Attachment_StockHinge::FindSlide(const SceneObject& parent, const char* part, const char* reset,
                                      const char* max) {
  const auto found = parent.Find(part);
  if (!found) return;
  stock_ = found;
  stockResetPos_ = parent.Find(reset)->LocalPosition().x;
  stockMaxPos_ = parent.Find(max)->LocalPosition().x;
}

void Attachment_StockHinge::PushTo(float x) {
  stock_->SetLocalPosition(WithX(stock_->LocalPosition(), glm::clamp(x, stockResetPos_, stockMaxPos_)));
}

void Attachment_StockHinge::HandleDown() {
  const Vector2 touch = simManager->GetTriggerHitPoint();
  if (TakesHold()) {
    if (hinged) rotationPrevious_ = hinge_->Angles().z;
    touchOffset_ = {stock_ ? stock_->LocalPosition().x - touch.x : 0, touch.y};
  }
  if (hinged) {
    // With a multiplier of 40, a finger that rises by 0.5 adds 20 degrees to the angle at the
    // start of the touch.
    const float angle = rotationPrevious_ + (touch.y - touchOffset_.y) * rotationAngleMultiplier;
    hinge_->SetAngles(WithZ(hinge_->Angles(), glm::clamp(angle, hingeMaxRot_, hingeResetRot_)));
  }
  if (stock_) PushTo(touch.x + touchOffset_.x);
}

OPERATIONS(Attachment_StockHinge, InitAttachment, HandleDown)
