// Paints what is mounted on a weapon as the weapon is painted.
#pragma once

#include "attachments/mounting/WeaponPoints.h"
#include "attachments/paint/CamoItem.h"

class AttachmentPaint : public virtual WeaponPoints {
 public:
  float camoBlend = 0, camoTiling = 0;
  std::vector<CamoItem> camoItems;  // one for each painted item

  void SetAttachmentCamouflage(bool apply);
  void RemoveCamoItem(Ref<SceneObject> itemToRemove);
  void UpdateAttachmentCamouflage(const std::string& textureName);
  void UpdateAttachmentCamouflageTiling(float newTiling);
  static bool CheckIfAttachmentHasCamo(const WeaponConfig::Text& objectName);
  bool CheckIfActiveItemHasCamo() const;
  void HandleAttachmentShaderPreference(Ref<SceneObject> attachment);

 private:
  void Paint(const Ref<SceneObject>& item);
};
