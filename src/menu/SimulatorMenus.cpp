/*
 * Runs the screens over the simulator: upgrades, options and the weapon list, as well as the
 * settings and the lesson behind their buttons. HandleSimInterface is the switch: it closes the
 * former mode, stores the new one, opens it and then sets the buttons. Most of the steps beneath
 * it are toggles, so they rely on modModeActive, weaponRibbonActive and simOptionsUp to tell which
 * way they go. The weapon's parts are looked up by tag at each use instead of being kept, since
 * the weapon can be exchanged at any time.
 */
#include "menu/SimulatorMenus.h"

#include "attachments/SimGUIFunctions.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "menu/ShowcaseLaunch.h"
#include "screens/ScreenRequests.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/Popups.h"
#include "simulator/ModificationMenu.h"
#include "simulator/SimManager.h"
#include "simulator/view/SimCameraControls.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/TutorialFlags.h"

namespace {

// Gives null when there is no control object, so callers can test one result instead of two.
template <typename T>
Ref<T> OnControlObject() {
  const auto control = SimulatorMenus::GetLocalControl();
  return control ? control->Get<T>() : nullptr;
}

void Click() { AudioHandler::PlayUISound(AudioHandler::aUIButton); }

void SelectOne(bool isFirst, const Ref<RadioButton>& first, const Ref<RadioButton>& second) {
  (isFirst ? first : second)->Select();
}

}  // namespace

// ---- One mode at a time

void SimulatorMenus::HandleSimInterface(ModMode selectedMode) {
  // Choosing a weapon has closed its list already.
  if (activeSimModMode == ModMode::Gun && !weaponRibbonActive) activeSimModMode = ModMode::None;
  // Remembered because the comparison below needs the mode as it was before the change.
  const ModMode former = activeSimModMode;
  Close(former);
  // With Settings open, choosing Settings again gives None and just closes it; choosing Attach
  // closes Settings and opens the upgrades. This must be stored before Open, since ToggleModMode
  // passes it to the camera.
  activeSimModMode = selectedMode == former ? ModMode::None : selectedMode;
  Open(activeSimModMode);
  // Comes after Close and Open because closing the weapon list turns the buttons off on its way.
  SetSimTabBarState(activeSimModMode);
  if (TutorialFlags::SIMTUTORIALON) Menu<TutorialLink>()->tutorialHandler->StartTutorial();
}

// The calls for Gun and Attach are the same toggles that Open uses, so a mode that isn't open must
// not be closed here: it would open instead.
void SimulatorMenus::Close(ModMode mode) {
  if (mode == ModMode::Gun) ToggleSimMyGuns();
  if (mode == ModMode::Settings) ForceExitSimMenu();
  if (mode == ModMode::Attach && modModeActive) ToggleModMode();  // it may have found no weapon to open on
}

void SimulatorMenus::Open(ModMode mode) {
  if (mode == ModMode::Gun) ToggleSimMyGuns();
  if (mode == ModMode::Settings) SimulatorMenu();
  if (mode == ModMode::Attach) ToggleModMode();
}

void SimulatorMenus::HandleSimInterfaceInput(Ref<Control> button) {
  // Without a weapon's control object the tap is dropped and the mode stays as it was.
  if (GetLocalControl()) HandleSimInterface(button->data.As<ModMode>());
}

void SimulatorMenus::SetSimTabBarState(ModMode activeState) {
  const bool areOptionsUp = activeState == ModMode::Settings;
  // Gun and None light neither button.
  simOptionsBtn->SetOn(areOptionsUp);
  simOptionsTab->SetState(areOptionsUp ? Control::State::Active : Control::State::Normal);
  simUpgradeBtn->SetOn(activeState == ModMode::Attach);
}

void SimulatorMenus::ToggleModMode() {
  const auto simulator = GetSimManager();
  // Leaves before modModeActive is flipped, so the flag stays false when there was no weapon to
  // open on.
  if (!simulator) return;
  Click();
  modModeActive = !modModeActive;
  const auto ribbons = Menu<Ribbons>();
  if (modModeActive) {
    // Takes its view from activeSimModMode, which the caller has to set beforehand.
    GetSimCameraControls()->UpdateCameraForMode(activeSimModMode);
    ribbons->SpawnAttachmentRibbon();
  } else {
    GetSimCameraControls()->UpdateCameraForMode(ModMode::None);
    // The preview on the weapon is removed before the ribbon it was chosen from goes away.
    OnControlObject<SimGUIFunctions>()->CleanupAttachmentPreview();
    ribbons->DestroyRibbon();
  }
  simulator->ToggleModMode();
  const auto ribbon = ribbons->currentSelectionRibbon;
  // The ribbon exists from SpawnAttachmentRibbon on, and its menu is registered only when opening,
  // after the manager has changed its own mode.
  if (modModeActive && ribbon) simulator->RegisterModModeHandler(ribbon->Get<ModificationMenu>());
}

void SimulatorMenus::ToggleSimMyGuns() {
  ToggleWeaponRibbon(false);
  Menu<LandingScreen>()->newGuns->SetActive(false);
}

void SimulatorMenus::ToggleWeaponRibbon(bool isWeaponChosen) {
  weaponRibbonActive = !weaponRibbonActive;
  Click();
  const auto ribbons = Menu<Ribbons>();
  if (weaponRibbonActive) {
    ribbons->currentSelectionRibbon = Instantiate(Resources::LoadTemplate("UI-Prefabs/GunScrollPrefab"));
  } else {
    ribbons->DestroyRibbon();
    // Only the buttons are reset here. activeSimModMode may still say Gun, which
    // HandleSimInterface corrects at its next call.
    SetSimTabBarState(ModMode::None);
    Menu<ScreenRequests>()->ShowNewDelivery();
  }
  const auto simulator = GetSimManager();
  if (isWeaponChosen || !simulator) return;  // another weapon is on its way
  GetSimCameraControls()->UpdateCameraForMode(weaponRibbonActive ? ModMode::Gun : ModMode::None);
  // While the list is up the manager is disabled and takes menu input only; closing the list
  // reverses both.
  simulator->SetEnabled(!weaponRibbonActive);
  simulator->menuInputOnly = weaponRibbonActive;
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  // Flights must not begin while the player is reading the list.
  if (showcase) showcase->SetTimeTracker(!weaponRibbonActive);
}

// He may have opened the list himself, or gone elsewhere.
void SimulatorMenus::OfferWeapons() {
  const bool isInShowcase = GameFlow::CURRENTGAMEMODE == GameMode::Menu &&
                            GameFlow::SHOWCASEMODE == ShowcaseMode::Lobby &&
                            GameFlow::STOREMODE == StoreMode::NoStore;
  // The flag is tested because the call is a toggle and would close a list that is open.
  if (isInShowcase && !weaponRibbonActive) ToggleWeaponRibbon(false);
}

// ---- Options

void SimulatorMenus::SimulatorMenu() {
  using S = PlayerSettings;
  // A second call while the options are up closes them, so the same button can serve for both.
  if (simOptionsUp) return ExitSimulatorMenu();
  Click();
  Menu<Popups>()->HandlePopUp(PanelType::SimOptions, true);
  Menu<Ribbons>()->LockInputBehindRibbon(true);
  simOptionsUp = true;
  // The buttons are set from the stored settings each time the panel opens; a true value selects
  // the first of the two.
  SelectOne(S::SIMULATOR_NORMALMOTION, simMotionStandard, simMotionSlow);
  SelectOne(S::SIMULATOR_LIMITEDAMMO, simAmmoStandard, simAmmoUnlimited);
  // This setting disables the sound, so true selects the button for off.
  SelectOne(S::AUDIO_DISABLE_SFX, simSFXOff, simSFXOn);
  // The setting is a room's index: 0 is the basic room, and any other number counts as live.
  SelectOne(S::SIMULATOR_LIVEFIREBACKGROUND != 0, simEnvironmentLive, simEnvironmentBasic);
}

void SimulatorMenus::ForceExitSimMenu() {
  Menu<Ribbons>()->LockInputBehindRibbon(false);
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  Menu<Popups>()->HandlePopUp(PanelType::SimOptions, false);
  simOptionsUp = false;
}

void SimulatorMenus::ExitSimulatorMenu() {
  ForceExitSimMenu();
  activeSimModMode = ModMode::None;
  SetSimTabBarState(ModMode::None);
}

void SimulatorMenus::SetMotion(bool isNormal) {
  Click();
  const auto simulator = GetSimManager();
  // A tap on the choice that is already set must stop here, because ToggleSlowMo would switch the
  // motion to the other one.
  if (!simulator || PlayerSettings::SIMULATOR_NORMALMOTION == isNormal) return;
  PlayerSettings::SIMULATOR_NORMALMOTION.Choose(isNormal);
  simulator->ToggleSlowMo();
}

void SimulatorMenus::SetAmmo(bool isLimited) {
  Click();
  const auto weapon = GetSimWeaponManager();
  if (!weapon || PlayerSettings::SIMULATOR_LIMITEDAMMO == isLimited) return;
  PlayerSettings::SIMULATOR_LIMITEDAMMO.Choose(isLimited);
  // Passes the wanted state itself, unlike the slow motion, which is toggled.
  weapon->LimitAmmo(isLimited);
}

void SimulatorMenus::SetBackground(int scene) {
  // Stored first, because ChangeSimScene reads the room's index from this setting.
  PlayerSettings::SIMULATOR_LIVEFIREBACKGROUND.Choose(scene);
  const auto showcase = Menu<ShowcaseLaunch>()->showcaseHandler;
  if (showcase) showcase->ChangeSimScene();
}

void SimulatorMenus::LockSimCamera() {
  Click();
  const auto simulator = GetSimManager();
  if (simulator) simulator->ToggleCameraInput();
  // Read after the toggle, so the button shows the new state; without a weapon it goes off.
  simLockButton->SetOn(simulator && simulator->pivotLocked);
}

// ---- The lesson

void SimulatorMenus::RunSimTutorial() {
  if (const auto simulator = GetSimManager()) simulator->RunTutorial();
}

void SimulatorMenus::RunEndlessSimTutorial() {
  if (const auto simulator = GetSimManager()) simulator->RunEndlessTutorial();
}

void SimulatorMenus::EndSimTutorial() {
  if (const auto simulator = GetSimManager()) simulator->EndTutorial();
}

void SimulatorMenus::ToggleTutorial() {
  Click();
  if (const auto simulator = GetSimManager()) simulator->ToggleTutorial();
}

bool SimulatorMenus::GetSimTutorialActive() const {
  const auto simulator = GetSimManager();
  // No weapon counts as no lesson.
  return simulator && simulator->GetTutorialActive();
}

// ---- The weapon

Ref<SceneObject> SimulatorMenus::GetLocalControl() { return FindTagged("LocalControl"); }

// A new weapon is handed over in its first frame. Until then taps don't reach it.
Ref<SimManager> SimulatorMenus::GetSimManager() {
  const auto simulator = OnControlObject<SimManager>();
  // controller_gui is null until that handover, and the manager is reported as missing for as
  // long.
  return simulator && simulator->controller_gui ? simulator : nullptr;
}

Ref<SimWeaponManager> SimulatorMenus::GetSimWeaponManager() { return OnControlObject<SimWeaponManager>(); }

// Doesn't wait for the handover. The callers here ask for it after GetSimManager has found the
// same control object.
Ref<SimCameraControls> SimulatorMenus::GetSimCameraControls() { return OnControlObject<SimCameraControls>(); }

Ref<SceneObject> SimulatorMenus::GetSimWeapon() {
  if (const auto control = GetLocalControl())
    return control->Find(ActiveEquipment::ACTIVEWEAPON->shortNameOfItem);
  // Logged only when the control object itself is missing.
  Log::Warning(" GETSIMWEAPON - No Weapon Found");
  return nullptr;
}

Ref<SceneObject> SimulatorMenus::GetSimTriggers() {
  const auto control = GetLocalControl();
  return control ? control->Find("Triggers") : nullptr;
}

// Every weapon, and every visit to the simulator, begins with a free camera.
void SimulatorMenus::LinkSimAttachmentGUI() {
  if (simLockButton) simLockButton->SetOn(false);
}

OPERATIONS(SimulatorMenus, HandleSimInterfaceInput, SimModify, SimOptions, ToggleSimMyGuns, SimulatorMenu,
           ExitSimulatorMenu, SetMotionNormal, SetMotionSlow, SetAmmoLimited, SetAmmoUnlimited,
           TurnBasicBackgroundOn, TurnAdvancedBackgroundOn, LockSimCamera, RunSimTutorial, ToggleTutorial)
