// Shows an item on the weapon before it is bought, in place of what sits there. The weapon itself, its
// configuration and its ratings stay as they are.
#pragma once

#include "attachments/mounting/WeaponPoints.h"

class Previews : public virtual WeaponPoints {
 public:
  void PreviewAttachment(Row<Attachment> attachmentToPreview);
  void PreviewUpgrade(Row<UpgradeAttachment> upgradeToPreview);
  void RemoveAttachmentPreview();
  void CleanupAttachmentPreview();

 private:
  void HideMounted(const Indicator& point);
  Routine SetPreviewMaterial();

  std::vector<Ref<SceneObject>> hidden_;
  UpgradePoint previewUpgrade_;
};
