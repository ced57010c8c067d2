/*
 * Passes each method's qualified name to NotBuilt and leaves the arguments unread; the one method
 * with a result returns false.
 */
#include "attachments/RailMounts.h"

#include <cstdlib>

#include "engine/Log.h"

// FitMount in WeaponInit uses this overload, with the catalogue row already looked up and the
// point already selected.
void RailMounts::AddUpgrade(Row<UpgradeAttachment>) { NotBuilt("RailMounts::AddUpgrade"); }

void RailMounts::AddUpgrade(const std::string&) { NotBuilt("RailMounts::AddUpgrade"); }

void RailMounts::AddNewIndicators(Array<std::string>, Ref<SceneObject>) {
  NotBuilt("RailMounts::AddNewIndicators");
}

void RailMounts::RemoveUpgrade() { NotBuilt("RailMounts::RemoveUpgrade"); }

void RailMounts::RemoveFromCachedArrays(const std::vector<std::string>&) {
  NotBuilt("RailMounts::RemoveFromCachedArrays");
}

bool RailMounts::DoesUpgradeDisableMesh(const UpgradeIndicator&, Row<UpgradeAttachment>) {
  NotBuilt("RailMounts::DoesUpgradeDisableMesh");
  return {};
}
