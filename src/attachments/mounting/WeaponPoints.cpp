/*
 * Gives checked access to a weapon's points and shows or hides its native parts. The lookups go
 * through At, so a bad index and a missing point both come back as null, and callers need a single
 * test.
 */
#include "attachments/mounting/WeaponPoints.h"

#include "engine/render/MeshRenderer.h"
#include "profile/StorageManager.h"

namespace {

template <typename Point>
Point At(const std::vector<Point>& points, int index) {
  // An index of -1, which stands for no selection, gives null like one past the end.
  return index >= 0 && index < std::ssize(points) ? points[static_cast<size_t>(index)] : nullptr;
}

}  // namespace

WeaponPoints::AttachPoint WeaponPoints::AttachPointAt(int index) const { return At(attachIndicators, index); }

WeaponPoints::AttachPoint WeaponPoints::SelectedAttachPoint() const {
  return AttachPointAt(activeAttachPointIndex);
}

WeaponPoints::UpgradePoint WeaponPoints::SelectedUpgradePoint() const {
  return At(upgradeIndicators, activeUpgradePointIndex);
}

// Any type but Upgrade, None included, means the attach point.
std::shared_ptr<Indicator> WeaponPoints::SelectedPoint() const {
  if (activeAttachmentConnectionType == AttachmentConnectionType::Upgrade) return SelectedUpgradePoint();
  return SelectedAttachPoint();
}

bool WeaponPoints::HasRails() const {
  for (int i = FirstRail; i < std::ssize(attachIndicators); ++i) {
    if (AttachPointAt(i)) return true;
  }
  return false;
}

bool WeaponPoints::HasUpgradePoints() const {
  return std::ranges::any_of(upgradeIndicators, [](const UpgradePoint& point) { return point != nullptr; });
}

// A level outside the list hides them all, which is how ShowNativeParts passes -1.
void WeaponPoints::ShowNativeMagazine(int level) {
  for (int i = 0; i < std::ssize(nativeMagazineLevels); ++i) {
    const auto& magazine = nativeMagazineLevels[static_cast<size_t>(i)];
    // Only the renderers are switched; the objects stay active.
    for (const auto& renderer : magazine->GetAllBelow<MeshRenderer>()) renderer->SetEnabled(i == level);
  }
}

void WeaponPoints::ShowNativeParts() {
  ShowNativeMagazine(nativeMagazineActive ? activeMagazineLevel : -1);
  if (nativeStockRoot) nativeStockRoot->SetActive(nativeStockActive);
}

// Built anew on each call, so it follows the configuration that is current.
ConfigPoints WeaponPoints::Config() { return ConfigPoints(StorageManager::weaponConfig); }
