// The screens over the weapon simulator.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"
#include "state/BrassmoorEnums.h"

class SimulatorMenus : public virtual MenuDriver {
 public:
  Bound<SceneObject> simuiMain{Screens, "SimulatorUI"};
  Bound<SceneObject> simuiExit{Screens, "SimulatorUI/SIMUI_BackButton"};
  Bound<ToggleButton> simUpgradeBtn{Screens, "SimulatorUI/SIMUI_Upgrades"};
  Bound<ToggleButton> simOptionsBtn{Screens, "SimulatorUI/SIMUI_Options"};
  Bound<Button> simOptionsTab{Screens, "SimulatorUI/SIMUI_Options/TB_BackButtonCap_Settings"};
  Bound<TwoStatePanel> simOptionsPopup{PopUps, "SimulatorOptions"};
  Bound<RadioButton> simMotionSlow{PopUps,
                                   "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_Motion_Slow"};
  Bound<RadioButton> simMotionStandard{
      PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_Motion_Standard"};
  Bound<RadioButton> simAmmoUnlimited{
      PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_Ammo_Unlimited"};
  Bound<RadioButton> simAmmoStandard{
      PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_Ammo_Standard"};
  Bound<RadioButton> simSFXOn{PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_SFX_On"};
  Bound<RadioButton> simSFXOff{PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_SFX_Off"};
  Bound<RadioButton> simEnvironmentBasic{
      PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_Env_Basic"};
  Bound<RadioButton> simEnvironmentLive{
      PopUps, "SimulatorOptions/ScreenBottomAlign/SMO_ToggleHolder/SMO_Btn_Env_Adv"};

  ModMode activeSimModMode = ModMode::None;
  bool simOptionsUp = false;

  void HandleSimInterface(ModMode mode);
  void SetSimTabBarState(ModMode mode);
  void ToggleSimMyGuns();  // from a button
  void ToggleWeaponRibbon(bool isWeaponChosen);
  void ExitSimulatorMenu();
  void RunSimTutorial();
  void EndSimTutorial();

  HAS_OPERATIONS(SimulatorMenus)
};
