// The places of a loaded weapon that take attachments, rail mounts and side mounts, and the selected one.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "attachments/items/BarrelExtension.h"
#include "attachments/mounting/ConfigPoints.h"
#include "attachments/mounting/Indicator.h"
#include "simulator/MountPoints.h"
#include "state/WeaponEnums.h"

class WeaponPoints : public MountPoints {
 public:
  using AttachPoint = std::shared_ptr<AttachmentIndicator>;  // none where the model has no such point
  using UpgradePoint = std::shared_ptr<UpgradeIndicator>;
  static constexpr int Stock = 0, Barrel = 1, Magazine = 2, FirstRail = 3;

  Row<Attachment> requestedAttachment;  // to be mounted next
  AttachmentConnectionType activeAttachmentConnectionType = AttachmentConnectionType::None;
  int activeAttachPointIndex = -1, activeUpgradePointIndex = 0;
  // At the index that each has in the weapon's configuration.
  std::vector<AttachPoint> attachIndicators;
  std::vector<UpgradePoint> upgradeIndicators;

  bool useSimControls = true;  // in the simulator and the showcase, where marks and colliders exist
  bool didChangeConfig = false;

  bool hasNativeStock = false, nativeStockActive = false;
  Ref<SceneObject> nativeStockRoot;
  bool hasNativeMagazine = false, nativeMagazineActive = false;
  bool magazineOverride = false;  // the magazine has no levels of its own
  std::vector<Ref<SceneObject>> nativeMagazineLevels;
  int activeMagazineLevel = 0;  // of those, while one is in use
  std::vector<Row<Attachment>> compatibleStocks;

  std::vector<BarrelExtension> barrelExtensions;
  Ref<SceneObject> barrelAttachmentTransform;
  Vector3 barrelExtensionOffset{0, 0, 0};  // of the barrel that is shown
  int activeBarrelLevel = -1;
  std::optional<int> configBarrelRef;  // where the configuration's own parts name the barrel

  float colliderRadius = 0.13f;  // of the sphere that takes a point's touches
  Vector3 colliderOffset{0, 0.06f, 0};
  float initialColliderObjectScale = 1;  // of the model, when its points are enlarged

  UpgradePoint warsawRailPoint;
  Ref<SceneObject> weaponModel;
  Ref<SceneObject> rotationOverride;  // how magazines are turned on this model
  bool attachmentRemoved = false;     // the last mount replaced another

  bool previewAttachment = false;  // what is mounted now is only shown, not kept
  Ref<SceneObject> previewItem;

  bool HasBarrelExtensions() const { return !barrelExtensions.empty(); }
  bool HasRails() const;
  bool HasUpgradePoints() const;

 protected:
  // None where the model has no such point, or nothing is selected.
  AttachPoint AttachPointAt(int index) const;
  AttachPoint SelectedAttachPoint() const;
  UpgradePoint SelectedUpgradePoint() const;
  std::shared_ptr<Indicator> SelectedPoint() const;  // whichever of the two is selected
  void ShowNativeMagazine(int level);                // and no other; none for a level that there isn't
  void ShowNativeParts();                            // those in use
  static ConfigPoints Config();                      // of the weapon in hand, which mounting changes
};
