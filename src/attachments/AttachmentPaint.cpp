/*
 * Passes the qualified name of the called method to NotBuilt and uses none of the arguments. No
 * state is read or changed here, so the methods can be called in any order as far as this code
 * goes. The two queries are written to answer false after that call.
 */
#include "attachments/AttachmentPaint.h"

#include <cstdlib>

#include "engine/Log.h"

void AttachmentPaint::SetAttachmentCamouflage(bool) { NotBuilt("AttachmentPaint::SetAttachmentCamouflage"); }

void AttachmentPaint::RemoveCamoItem(Ref<SceneObject>) { NotBuilt("AttachmentPaint::RemoveCamoItem"); }

void AttachmentPaint::UpdateAttachmentCamouflage(const std::string&) {
  NotBuilt("AttachmentPaint::UpdateAttachmentCamouflage");
}

void AttachmentPaint::UpdateAttachmentCamouflageTiling(float) {
  NotBuilt("AttachmentPaint::UpdateAttachmentCamouflageTiling");
}

bool AttachmentPaint::CheckIfAttachmentHasCamo(const WeaponConfig::Text&) {
  NotBuilt("AttachmentPaint::CheckIfAttachmentHasCamo");
  return {};
}

bool AttachmentPaint::CheckIfActiveItemHasCamo() const {
  NotBuilt("AttachmentPaint::CheckIfActiveItemHasCamo");
  return {};
}

void AttachmentPaint::HandleAttachmentShaderPreference(Ref<SceneObject>) {
  NotBuilt("AttachmentPaint::HandleAttachmentShaderPreference");
}
