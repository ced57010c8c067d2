// Which of a weapon's points is selected, and where it faces.
#pragma once

#include "attachments/mounting/WeaponPoints.h"

class PointSelection : public virtual WeaponPoints {
 public:
  // Searches the attach points alone, so a place found only among the upgrade points gives false.
  bool IsAttachPoint(Ref<SceneObject> place) const;
  void SetAttachmentIndex(Ref<SceneObject> indicatorHit) override;
  void SetUpgradeAttachmentIndex(Ref<SceneObject> indicatorHit) override;
  // Keeps both indices, so SetAttachmentIndex can restore the type from the old one even when it
  // is given an unknown place.
  void DeselectActiveIndex() { activeAttachmentConnectionType = AttachmentConnectionType::None; }
  AttachmentConnectionType GetActiveConnectionType() const override { return activeAttachmentConnectionType; }
  Ref<SceneObject> GetActiveRail() const;
  Row<Attachment> GetAttachmentOnRail() const;
  Row<UpgradeAttachment> GetUpgradeOnRail() const;
  static Direction GetRailDirection(Ref<SceneObject> rail);
  Direction GetActiveRailDirection() const override;
};
