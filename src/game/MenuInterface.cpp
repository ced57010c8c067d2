/*
 * Starts the menu driver and keeps its buttons in step with the game. Wake publishes the driver,
 * and StartUp, begun in the first frame, binds its fields, loads materials, attaches handlers and
 * connects the sound. After that EveryFrame handles the back key and enables or disables buttons
 * by asking the families whether a tap would be answered. Changes of focus stop and restart the
 * ammo timer.
 */
#include "game/MenuInterface.h"

#include "device/AudioHandler.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Opacity.h"
#include "game/MenuSceneHandler.h"
#include "menu/SaveWatch.h"
#include "range/RangeState.h"
#include "screens/popups/AchievementPopup.h"
#include "state/DebugMode.h"
#include "state/PlayerSettings.h"

namespace {

// A button whose taps are ignored looks like it.
void ShowWhether(const Ref<Button>& button, bool answers) {
  // Asked in every frame, but the button is touched only when the answer changes.
  if (button->IsEnabled() != answers) button->SetEnabled(answers);
}

}  // namespace

Ref<MenuInterface> MenuInterface::GetInstance() { return FindOnce<MenuInterface>(); }

void MenuInterface::Wake() { present_ = menu_ = this; }

Routine MenuInterface::StartUp() {
  LinkTutorialHandler();
  panelManager = object->Get<PanelManager>();
  uiListener = object->Get<SoundListener>();
  // Found before BindFields, which takes it as the second place to bind from.
  popUpParent = Find("/Pop-Ups");
  BindFields(*this, object, popUpParent);
  object->SurviveSceneLoads();
  if (popUpParent) popUpParent->SurviveSceneLoads();
  SetNewDragThreshold(0.377607f);
  object->Get<Camera>()->SetEnabled(false);  // until the interface is warm
  CalcScreenSpriteUI();
  MeasureScreenEdges();

  LoadRankMaterials();
  LoadCharacterMaterial();
  AttachHandlers();
  SetInitialStates();

  AudioHandler::SetUISource(object->Get<SoundSource>());
  AudioHandler::InitUISFX();
  if (const auto music = object->Find("MusicManager")) AudioHandler::SetBGMSource(music->Get<SoundSource>());
  Start(MainFadeInitDelay());

  // Read before multitouch is switched off below, so that maxTouchy keeps the number from the
  // start.
  if (UIMan) maxTouchy = UIMan->Get<InputManager>()->trackedFingers;
  EnableMultitouch(false);
  // The two fields are turned into plain references to share one list; either may be missing.
  for (const Ref<Slider>& slider : {Ref<Slider>(inGameJoySlider), Ref<Slider>(ouiJoySlider)}) {
    if (slider) slider->SetValue(PlayerSettings::JOYSTICK_SENSITIVITY);
  }
  debugDisplay = DebugMode::debugDisplay;
  if (PlayerSettings::RENDERQUALITY == 1) AchievementPopup::SetShowIcon(false);
  SetReflectionWarning();
  Start(SaveWatch::WatchSaves());
  Start(SaveWatch::TellOfDamage());

  // Everything above runs without a pause; only the reload group is left on for another quarter of
  // a second.
  co_await Seconds(0.25f);
  if (reloadGameGroup) reloadGameGroup->SetActive(false);
}

void MenuInterface::EveryFrame() {
  // Stands before the warm-up check, so the key is also heard while the buttons below are not yet
  // kept up to date.
  if (Input::KeyReleased("escape")) {
    DebugLog("MenuInterface - Update() : Android Back Button Pressed!");
    AndroidBackTap();
  }
  WatchProcessing();
  if (!MenuSceneHandler::spriteUIInit) return;
  ShowWhether(tabBarBackBtn, IsWayBackOpen());
  // Read after the button was set, so the arrow changes in the same frame: opaque when the way
  // back is open, 0.35 when not.
  Opacity::Set(*tabBarBackArrow->object, tabBarBackBtn->IsEnabled() ? 1 : 0.35f);
  ShowWhether(tabBarStoreBtn, IsWayToStoreOpen());
  ShowWhether(nameButton, CanChangeName());
  ShowWhether(codeButton, HasCode());
  ShowWhether(pauseButton, CanPause());
  ShowWhether(sightButton, AnswersSights());
  ShowWhether(zoomScopeButton, AnswersSights());
  ShowWhether(reloadButton, AnswersReload());
  ShowWhether(reloadGameBtn, AnswersReload());
}

void MenuInterface::FocusChanged(bool focused) { focused ? OnApplicationResumed() : OnLostFocus(); }

void MenuInterface::OnApplicationResumed() {
  DebugLog("Application focused!");
  if (!loginInitialisation) BeginAmmoTimer();  // the log-in begins it, once the player is loaded
}

void MenuInterface::OnLostFocus() {
  StopAmmoTimer();
  DebugLog("Application lost focus");
  // Pauses only when there is a range handler and the menu of a started run is showing; elsewhere
  // a lost focus just stops the timer.
  if (RangeState::CURRENTRANGEHANDLER && rangeStartedMenu && rangeStartedMenu->IsActive()) PauseMenu();
}
