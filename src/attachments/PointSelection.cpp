/*
 * Gives the selection methods one common body: the qualified name goes to NotBuilt, the arguments
 * are left unread, and getters return an empty value.
 */
#include "attachments/PointSelection.h"

#include <cstdlib>

#include "engine/Log.h"

void PointSelection::SetAttachmentIndex(Ref<SceneObject>) { NotBuilt("PointSelection::SetAttachmentIndex"); }

void PointSelection::SetUpgradeAttachmentIndex(Ref<SceneObject>) {
  NotBuilt("PointSelection::SetUpgradeAttachmentIndex");
}

// WeaponInit compares this with the point it has just selected and mounts nothing when they
// differ, as an empty Ref does from a found point.
Ref<SceneObject> PointSelection::GetActiveRail() const {
  NotBuilt("PointSelection::GetActiveRail");
  return {};
}

Row<Attachment> PointSelection::GetAttachmentOnRail() const {
  NotBuilt("PointSelection::GetAttachmentOnRail");
  return {};
}

Row<UpgradeAttachment> PointSelection::GetUpgradeOnRail() const {
  NotBuilt("PointSelection::GetUpgradeOnRail");
  return {};
}

Direction PointSelection::GetRailDirection(Ref<SceneObject>) {
  NotBuilt("PointSelection::GetRailDirection");
  return {};
}

Direction PointSelection::GetActiveRailDirection() const {
  NotBuilt("PointSelection::GetActiveRailDirection");
  return {};
}
