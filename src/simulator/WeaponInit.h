// Assembles a weapon from its saved, lent, replayed or default configuration, and leaves.
#pragma once

#include "attachments/SimGUIFunctions.h"
#include "engine/object/Component.h"
#include "profile/WeaponConfig.h"

class WeaponInit final : public Component {
 public:
  Ref<SceneObject> loadedObject;  // the weapon's model
  Ref<SimGUIFunctions> guiFunctions;
  Shared<WeaponConfig> weaponConfig;
  bool playbackWeapon = false, loanedWeapon = false;
  bool isRange = true;

  void Wake() override;
  void FirstFrame() override;

  void InitAttachments();  // the range's weapon calls this itself
  static bool TestForConfigErrors(WeaponConfig& savedConfig, const WeaponConfig& defaultConfig);
  void InitCamouflage(const std::string& camoToApply);
  bool RestoreTrainingMultipliers();
};
