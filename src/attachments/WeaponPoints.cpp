/*
 * Reports each lookup through NotBuilt and then gives an empty pointer, so callers find no
 * selected point and no configuration here.
 */
#include "attachments/WeaponPoints.h"

#include <cstdlib>

#include "engine/Log.h"

WeaponPoints::AttachPoint WeaponPoints::SelectedAttachPoint() const {
  NotBuilt("WeaponPoints::SelectedAttachPoint");
  return {};
}

WeaponPoints::UpgradePoint WeaponPoints::SelectedUpgradePoint() const {
  NotBuilt("WeaponPoints::SelectedUpgradePoint");
  return {};
}

WeaponConfig* WeaponPoints::Config() {
  NotBuilt("WeaponPoints::Config");
  return {};
}
