// The places of a loaded weapon that take attachments, rail mounts and side mounts, and the selected one.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "attachments/BarrelExtension.h"
#include "attachments/Indicator.h"
#include "engine/object/Component.h"
#include "profile/WeaponConfig.h"
#include "state/BrassmoorEnums.h"

class WeaponPoints : public Component {
 public:
  using AttachPoint = std::shared_ptr<AttachmentIndicator>;  // none where the model has no such point
  using UpgradePoint = std::shared_ptr<UpgradeIndicator>;
  static constexpr int Stock = 0, Barrel = 1, Magazine = 2, FirstRail = 3;

  Row<Attachment> requestedAttachment;  // to be mounted next
  AttachmentConnectionType activeAttachmentConnectionType = AttachmentConnectionType::None;
  int activeAttachPointIndex = -1, activeUpgradePointIndex = 0;
  std::vector<AttachPoint> attachIndicators;
  std::vector<UpgradePoint> upgradeIndicators;

  bool useSimControls = true;  // in the simulator and the showcase, where marks and colliders exist
  bool didChangeConfig = false;

  bool hasNativeStock = false, nativeStockActive = false;
  Ref<SceneObject> nativeStockRoot;
  bool hasNativeMagazine = false, nativeMagazineActive = false;
  bool magazineOverride = false;  // the magazine has no levels of its own
  std::vector<Ref<SceneObject>> nativeMagazineLevels;
  std::vector<Row<Attachment>> compatibleStocks;

  std::vector<BarrelExtension> barrelExtensions;
  Ref<SceneObject> barrelAttachmentTransform;
  Vector3 barrelExtensionOffset{0, 0, 0};  // of the barrel that is shown
  int activeBarrelLevel = -1;
  std::optional<int> configBarrelRef;  // where the configuration's own parts name the barrel

  UpgradePoint warsawRailPoint;
  Ref<SceneObject> rotationOverride;  // how magazines are turned on this model
  bool attachmentRemoved = false;     // the last mount replaced another

  bool previewAttachment = false;  // what is mounted now is only shown, not kept
  Ref<SceneObject> previewItem;

  bool HasBarrelExtensions() const { return !barrelExtensions.empty(); }

 protected:
  AttachPoint SelectedAttachPoint() const;  // none when nothing is selected
  UpgradePoint SelectedUpgradePoint() const;
  static WeaponConfig* Config();  // of the weapon in hand, which mounting changes; null before it is known
};
