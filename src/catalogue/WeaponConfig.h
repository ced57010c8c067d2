// How one weapon is assembled: what sits on its attachment points and rail mounts, its own parts that are
// switched on, its ammunition and camouflage, and the numbers that its training set. Shared by identity.
#pragma once

#include <optional>
#include <string>

#include "engine/object/Array.h"

struct WeaponConfig {
  using Text = std::optional<std::string>;
  using Texts = Array<Text>;

  bool isNew = false;  // made because no file existed
  int versionReference = 1;
  int weaponIndex = 0;  // in the weapon table

  // Texts of one list belong to those at the same index of the other. A leading "!" marks a part as deployed,
  // a trailing "#" as painted with the weapon's camouflage.
  Texts railNames, railAttachmentNames;
  Texts upgradeNames, upgradeRails;
  Texts upgradeRailAttachmentNames;  // always empty
  Texts customComponents;            // the weapon's own parts that are switched on, and the fitted barrel
  Text nativeStock;                  // the weapon's own stock

  Text ammunitionUpgrade;  // short name; empty for the standard cartridge
  Text camouflageTexture;  // "none" or empty for no camouflage
  float camouflageTiling = 0;

  float reloadSpeedMultiplier = 0;
  float sightingSpeedMultiplier = 0;
  float actionSpeedMultiplier = 0;
  float accuracyMultiplier = 0;
  float holdBreathMultiplier = 0;

  static constexpr std::string_view NameInFiles = "StorageManager+WeaponConfig";
  static constexpr bool IsListed = true;
  void Members(auto& member) {
    member("isNew", isNew);
    member("versionReference", versionReference);
    member("weaponIndex", weaponIndex);
    member.Typed("railNames", railNames);
    member.Typed("railAttachmentNames", railAttachmentNames);
    member.Typed("upgradeNames", upgradeNames);
    member.Typed("upgradeRails", upgradeRails);
    member.Typed("upgradeRailAttachmentNames", upgradeRailAttachmentNames);
    member.Typed("customComponents", customComponents);
    member("nativeStock", nativeStock);
    member("ammunitionUpgrade", ammunitionUpgrade);
    member("camouflageTexture", camouflageTexture);
    member("camouflageTiling", camouflageTiling);
    member("reloadSpeedMultiplier", reloadSpeedMultiplier);
    member("sightingSpeedMultiplier", sightingSpeedMultiplier);
    member("actionSpeedMultiplier", actionSpeedMultiplier);
    member("accuracyMultiplier", accuracyMultiplier);
    member("holdBreathMultiplier", holdBreathMultiplier);
  }
};
