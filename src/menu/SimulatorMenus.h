// The screens over the weapon simulator. One of its modes is open at a time: the ribbon of upgrades, the
// options, or the list of the player's weapons.
#pragma once

#include "attachments/SimulatorLink.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "events/AroundEvents.h"
#include "state/ItemEnums.h"

// Named here only in Ref return types, so their headers are left to the .cpp file.
class SimCameraControls;
class SimManager;
class SimWeaponManager;

// Holds the open mode, a flag for each of the three screens, and the buttons that show them.
// Buttons should go through HandleSimInterface to change modes; calling a toggle directly changes
// its flag but leaves activeSimModMode alone.
class SimulatorMenus : public virtual AroundEvents, public virtual SimulatorLink {
 public:
  // Each of these is found by its path below Screens or PopUps, so a renamed object in the layout
  // needs its path changed here too.
  Bound<SceneObject> simuiMain{Screens, "SimulatorUI"};
  Bound<SceneObject> simuiExit{Screens, "SimulatorUI/SIMUI_BackButton"};
  Bound<ToggleButton> simUpgradeBtn{Screens, "SimulatorUI/SIMUI_Upgrades"};
  Bound<ToggleButton> simOptionsBtn{Screens, "SimulatorUI/SIMUI_Options"};
  Bound<Button> simOptionsTab{Screens, "SimulatorUI/SIMUI_Options/TB_BackButtonCap_Settings"};
  Bound<ToggleButton> simLockButton{Screens, "SimulatorUI/SIMUI_LockView"};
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

  // The mode that was last chosen, which isn't proof that its screen is up: Attach may have found
  // no weapon, and Gun stays here after a weapon is picked.
  ModMode activeSimModMode = ModMode::None;
  // What is really open. OfferWeapons can raise the list from the menu, so weaponRibbonActive may
  // be true while the mode is None.
  bool modModeActive = false, weaponRibbonActive = false, simOptionsUp = false;

  // ---- Modes
  void HandleSimInterface(ModMode selectedMode);  // opens it, or closes it when it is open
  void HandleSimInterfaceInput(Ref<Control> button);
  void SimModify() { HandleSimInterface(ModMode::Attach); }
  void SimOptions() { HandleSimInterface(ModMode::Settings); }
  void SetSimTabBarState(ModMode activeState);
  ModMode GetActiveSimModMode() const { return activeSimModMode; }
  bool GetModModeActive() const { return modModeActive; }
  // Flips modModeActive, or does nothing while GetSimManager gives null.
  void ToggleModMode();
  void ToggleSimMyGuns();  // from a button
  // Pass true when the list closes because a weapon was picked: the camera, the manager and the
  // flights' timer are then left alone.
  void ToggleWeaponRibbon(bool isWeaponChosen) override;
  void OfferWeapons() override;

  // ---- Options
  void SimulatorMenu();
  // Takes the panel down but leaves activeSimModMode and the buttons to the caller, as a change of
  // mode sets them itself.
  void ForceExitSimMenu();
  // For leaving the options without choosing another mode: it also resets the mode to None and
  // turns the buttons off.
  void ExitSimulatorMenu();
  void SetMotionNormal() { SetMotion(true); }
  void SetMotionSlow() { SetMotion(false); }
  void SetAmmoLimited() { SetAmmo(true); }
  void SetAmmoUnlimited() { SetAmmo(false); }
  // The number is stored as the setting and names the room's template, so 0 stands for SimScene_0
  // and 1 for SimScene_1.
  void TurnBasicBackgroundOn() { SetBackground(0); }
  void TurnAdvancedBackgroundOn() { SetBackground(1); }
  void LockSimCamera();

  // ---- The lesson
  void RunSimTutorial();
  void RunEndlessSimTutorial();
  void EndSimTutorial();
  void ToggleTutorial();
  bool GetSimTutorialActive() const;

  // ---- The weapon's control object and what stands on it; none while there is no weapon
  static Ref<SceneObject> GetLocalControl();
  // Null for longer than GetLocalControl: also while a new weapon hasn't been handed over yet.
  static Ref<SimManager> GetSimManager();
  static Ref<SimWeaponManager> GetSimWeaponManager();
  static Ref<SimCameraControls> GetSimCameraControls();
  static Ref<SceneObject> GetSimWeapon();
  static Ref<SceneObject> GetSimTriggers();
  void LinkSimAttachmentGUI() override;

  HAS_OPERATIONS(SimulatorMenus)

 private:
  // Close and Open must be called in pairs by HandleSimInterface, which keeps their toggles in
  // step with the mode.
  void Close(ModMode mode);
  void Open(ModMode mode);
  // These three touch no member of the menus: they work on the stored settings and on what they
  // look up at the call.
  static void SetMotion(bool isNormal);
  static void SetAmmo(bool isLimited);
  static void SetBackground(int scene);
};
