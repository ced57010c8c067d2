/*
 * Runs the weapon's showcase behind the menus: its scene, cameras, lamps and modes. Wake finds the
 * lamp and the flight camera, and LinkSimHandler later adds the simulator with its own camera and
 * a copy of the lamp. Until then the simulator's references are empty, which is why many steps
 * check them. ChangeShowcaseMode records the new mode and lets Enter set up panels, lamps and
 * flights for it.
 */
#include "menu/ShowcaseHandler.h"

#include "device/QualityHandler.h"
#include "engine/audio/SoundListener.h"
#include "engine/object/World.h"
#include "engine/render/Screen.h"
#include "menu/Rotators.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/SimulatorMenus.h"
#include "screens/guidance/TutorialLink.h"
#include "simulator/SimManager.h"
#include "simulator/SimSceneLoader.h"
#include "simulator/view/SimCameraControls.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

void Switch(const Ref<SceneObject>& object, bool isOn) {
  // A part may not exist yet, such as simLight before LinkSimHandler has run.
  if (object) object->SetActive(isOn);
}

}  // namespace

// ---- The showcase and its weapon

void ShowcaseHandler::Wake() {
  LoadShowcaseScene("ShowcaseScenes/Showcase_Default");
  showcaseLight = Find("Point light");
  // Kept because the flights carry the lamp away; the simulator's copy is made at this place.
  cameraResetPoint = showcaseLight->Position();
  showcaseLight->SetActive(false);
  altShowcaseCamera = Find("ShowcaseCamera")->Get<Camera>();
  altShowcaseCamera->object->SetActive(false);
  loaderObject = object->Find("Loader");
  resWidth = Screen::width;
  resHeight = Screen::height;
}

void ShowcaseHandler::LinkSimHandler(Ref<SimManager> thisHandler) {
  simHandler = thisHandler;
  simCamHandler = thisHandler->object->Get<SimCameraControls>();
  simCamera = Camera::Main();
  simLight = Instantiate(showcaseLight, cameraResetPoint);
  simLight->Rename("Sim Light");
  simLight->SetParent(simCamera->object->Parent());
  // With reflection shaders neither lamp is used, so the copy stays off.
  simLight->SetActive(!PlayerSettings::USEREFLECTIONSHADERS);
  const ShowcaseMode mode = GameFlow::SHOWCASEMODE;
  // The mode may have been entered before the simulator was linked, when SetTimeTracker had
  // nothing to act on, so this is made up for here.
  if (mode == ShowcaseMode::Lobby || mode == ShowcaseMode::Photo) SetTimeTracker(true);
  BuildCameraNodes();
}

void ShowcaseHandler::SetShowcaseSceneActive(bool turnOn) {
  if (turnOn) {
    loaderObject->SetActive(true);
    const auto loader = loaderObject->Get<SimSceneLoader>();
    loader->Start(loader->LoadGun());
    LightForFlights(false);
    // The game mode decides where a reopened showcase begins; outside the simulator that is the
    // lobby.
    const bool isInSimulator = GameFlow::CURRENTGAMEMODE == GameMode::Simulator;
    return ChangeShowcaseMode(isInSimulator ? ShowcaseMode::Simulator : ShowcaseMode::Lobby);
  }
  if (!PlayerSettings::USEREFLECTIONSHADERS) {
    Switch(showcaseLight, false);
    Switch(simLight, false);
  }
  Destroy(FindTagged("LocalControl"));
  for (const Ref<SceneObject>& part :
       {Ref(altShowcaseCamera->object), loaderObject, showcaseScene, simScene}) {
    Switch(part, false);
  }
}

void ShowcaseHandler::DestroyShowcaseHandler() { Destroy(object); }

// ---- Modes

void ShowcaseHandler::ChangeShowcaseMode(ShowcaseMode newMode) {
  if (simHandler) {
    simHandler->LockInput(true);
    simHandler->LockInputUntilRelease();
  }
  // Recorded before the new mode is set. Animated isn't remembered: from the lobby into the
  // flights and back, the previous mode is still the lobby, so ReturnToPreviousMode never leads
  // into the flights.
  if (GameFlow::SHOWCASEMODE != ShowcaseMode::Animated) previousShowcaseMode = GameFlow::SHOWCASEMODE;
  GameFlow::EnterShowcase(newMode);
  if (simCamHandler) simCamHandler->UpdateCameraForShowcaseMode(newMode);
  Enter(newMode);
  if (simHandler) {
    simHandler->LockInput(false);
    simHandler->SetCameraLocks();
  }
  QualityHandler::GetInstance()->UpdateCubemaps();
}

void ShowcaseHandler::Enter(ShowcaseMode mode) {
  const auto menu = Menu<ShowcaseLaunch>();
  switch (mode) {
    case ShowcaseMode::Lobby:
      HandleSceneDisplay();
      menu->RequestShowcaseUI();
      object->Broadcast("EnableSimTriggers", false);
      // Also run when no flight was on; it then just confirms the simulator's camera and lamp and
      // starts the time tracker.
      return ExitAnimatedShowcase();
    case ShowcaseMode::Simulator:
      SetTimeTracker(false);
      HandleSceneDisplay();
      object->Broadcast("EnableSimTriggers", true);
      return Menu<SimulatorMenus>()->LinkSimAttachmentGUI();
    case ShowcaseMode::Photo:
      menu->RequestShowcaseUI();
      return ExitAnimatedShowcase();
    case ShowcaseMode::Animated:
      SetTimeTracker(false);
      menu->RequestShowcaseUI();
      LightForFlights(true);
      // The cameras change places inside this routine, after its fade, so the simulator's view
      // stays on until the screen is dark.
      Start(PlayRandomCameraPath());
      return;
    case ShowcaseMode::NoShowcase:
      return;
  }
}

void ShowcaseHandler::ReturnToPreviousMode() {
  if (simHandler) simHandler->LockInputUntilRelease();
  // The mode being left is recorded in turn, so from the lobby or a photo a second call leads back
  // again.
  ChangeShowcaseMode(previousShowcaseMode);
}

void ShowcaseHandler::ExitAnimatedShowcase() {
  altShowcaseCamera->object->SetActive(false);
  if (simCamera) simCamera->object->SetActive(true);
  LightForFlights(false);
  SetTimeTracker(true);
}

void ShowcaseHandler::LightForFlights(bool areOn) {
  // One lamp is lit at a time, the simulator's or that of the flights. With reflection shaders
  // both are left alone.
  if (PlayerSettings::USEREFLECTIONSHADERS) return;
  Switch(simLight, !areOn);
  Switch(showcaseLight, areOn);
}

void ShowcaseHandler::SetTimeTracker(bool trackTime) {
  if (!simHandler) return;
  // The tracker can be switched off at any time but on only after the tutorial has ended.
  simHandler->SetTimeTracker(trackTime && Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded());
}

// ---- Behind other screens

void ShowcaseHandler::SetShowcaseForUpgrades(bool entering) {
  // Camera and scene are set to fixed places, not moved by steps, so a repeated call changes
  // nothing: 200 while the upgrades are open, 0 afterwards.
  const float aside = entering ? 200 : 0;
  if (simCamera) simCamera->object->SetLocalPosition(WithX(simCamera->object->LocalPosition(), aside));
  if (simScene) simScene->SetPosition(WithY(simScene->Position(), aside));
  if (!entering && simCamHandler) simCamHandler->UpdateCameraForMode(ModMode::None);
}

void ShowcaseHandler::SetShowcaseToMapView(bool enterMapView) {
  // Unlike the methods above, this one needs a linked simulator, with its camera and controls.
  simHandler->LockInput(enterMapView);
  simHandler->LockCameraForMapView();
  simCamera->depth = enterMapView ? 5 : -1;
  // Clearing depth alone keeps the picture of the cameras drawn before, so the weapon appears over
  // the map instead of over a sky.
  simCamera->clear = enterMapView ? Camera::Clear::Depth : Camera::Clear::Sky;
  if (const auto ears = simCamera->object->Get<SoundListener>()) ears->SetEnabled(!enterMapView);
  simCamHandler->ForceResetCameraRig();
  Switch(showcaseScene, !enterMapView);

  const float length = simCamHandler->GetWeaponLength(), way = enterMapView ? 1 : -1;
  const Ref<SceneObject> eye = simCamera->object, pivot = simCamHandler->centrePivot;
  // These are steps from the present place. With a weapon length of 2 and an offset of 0.5,
  // entering lifts the eye by 1 * 0.5 * 2 + 1 = 2, and leaving lowers it by 1.
  const float higher = way * mapViewXOffset * length + (enterMapView ? 1 : 0);
  eye->SetLocalPosition(eye->LocalPosition() + Up * higher);
  pivot->Move(Forward * (-way * mapViewZOffset * length));
  if (!enterMapView) return;
  // The weapon turns at 6 degrees a second at most, so one swing spans 2 * 6 / 0.6 = 20 degrees.
  Find("Z_Weapon")->Add<LimitedAutoRotater>()->Init({0, 6, 0}, 0.6f);
  simCamHandler->SetGunPosition(Zero);
}

void ShowcaseHandler::SetLayerRecursively(const Ref<SceneObject>& whole, int newLayer) {
  // The layer is set on the whole and on each part that exists now; a part added later needs
  // another call.
  whole->layer = newLayer;
  for (const Ref<SceneObject>& part : whole->AllBelow()) part->layer = newLayer;
}
