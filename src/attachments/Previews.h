// Shows an item on the weapon before it is bought.
#pragma once

#include "attachments/WeaponPoints.h"

class Previews : public virtual WeaponPoints {
 public:
  void PreviewAttachment(Row<Attachment> attachmentToPreview);
  void PreviewUpgrade(Row<UpgradeAttachment> upgradeToPreview);
  void RemoveAttachmentPreview();
  void CleanupAttachmentPreview();

 private:
  void CachePreviewItem();
  void SetActiveAttachmentVisibility(bool display);
  void CleanupUpgradePreview();
  Routine SetPreviewMaterial();

  Ref<SceneObject> previewResetItem_;  // hidden for the preview
  bool previewResetNative_ = false;
  AttachmentConnectionType previewType_ = AttachmentConnectionType::None;
  UpgradePoint previewUpgrade_;
};
