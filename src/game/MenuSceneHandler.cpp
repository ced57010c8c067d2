/*
 * Keeps one range, one control rig and one range weapon in the menu scene and replaces them on
 * request. Wake loads the player before the rewards and the login go on. SpawnScene brings in a
 * range and takes its SpawnedRangeHandler; InitRange then picks a control type, and SpawnControls
 * sets the rig at the camera point of that range, so the range has to be there first. Spawning and
 * destroying are routines that wait a frame, which is why currentScene is tested again after the
 * wait.
 */
#include "game/MenuSceneHandler.h"

#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "device/QualityHandler.h"
#include "engine/object/World.h"
#include "engine/platform/Device.h"
#include "engine/platform/Memory.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "game/StartupLoader.h"
#include "menu/LoginInterface.h"
#include "profile/Player.h"
#include "profile/backend/SessionDetail.h"
#include "simulator/SimManager.h"
#include "state/BrassmoorEnums.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/Tuning.h"

namespace {

constexpr Vector3 WeaponPlace{0, -100, 0};  // out of sight, with a camera of its own

// Tilt goes before the slide stick, and both are for MarksmanRange only. With TILTCONTROL and
// SNIPESLIDE set on a device without a motion sensor, the first test fails and ThumbstickSlide
// comes out. With SNIPESLIDE off too, CONTROLSTYLE decides: 0 gives Screen, 1 gives Thumbstick.
ControlType WantedControls() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange) {
    if (PlayerSettings::TILTCONTROL && Device::hasMotionSensor) return ControlType::Tilt;
    if (PlayerSettings::SNIPESLIDE) return ControlType::ThumbstickSlide;
  }
  return PlayerSettings::CONTROLSTYLE != 0 ? ControlType::Thumbstick : ControlType::Screen;
}

}  // namespace

void MenuSceneHandler::Wake() {
  DebugLog("MenuSceneHandler - Awake()");
  DebugLog("MenuSceneHandler - getting Instances");
  menuInterface = MenuInterface::GetInstance();
  DebugLog("MenuSceneHandler - Loading Player");
  Player::Load();
  Log::Info("ServerManager.SessionDetail.PreAuth: {}", SessionDetail::PreAuth ? "True" : "False");
  menuInterface->Start(menuInterface->CheckDailyRewardsDelay());  // first of all that may come by itself
  menuInterface->RecallAward();
  const Ref<LoginInterface> login = LoginInterface::GetInstance();
  if (SessionDetail::PreAuth) {
    login->OfflineLogInContinue();
  } else {
    login->OfflineLogInSkip();
  }
  // Reached only if nothing above threw, so a start that breaks off earlier keeps its failures on
  // record.
  PreLoadPostGui();
}

void MenuSceneHandler::PreLoadPostGui() { StartupLoader::ForgetFailures(); }

void MenuSceneHandler::SpawnSceneDelay(const std::string& sceneName, GameMode gameMode) {
  Start(SpawnScene(sceneName, gameMode));
}

// The name is taken by value because the routine outlives the call: it is read again after the
// wait for the next frame, when a reference to the caller's string could be dangling.
Routine MenuSceneHandler::SpawnScene(std::string sceneName, GameMode gameMode) {
  // Set before the early return below, so a reused range gets the new mode too. WantedControls
  // reads it later.
  GameFlow::SetGameMode(gameMode);
  DebugLog("MenuSceneHandler(): SpawnScene receieved: {} & gameMode: {}", sceneName, NameOf(gameMode));
  QualityHandler::GetInstance()->QualityCheck();
  // The name alone isn't enough: CURRENTRANGE keeps its value after DestroyScene, so it could
  // match a range that is gone.
  if (currentScene && CURRENTRANGE == sceneName) {
    DebugLog("SpawnScene() : No need to destroy the range as we are reusing it!");
    spawnedRangeHandler->SetRangeEvent(GameFlow::CURRENTACTIVEEVENT);
    co_return;
  }
  if (currentScene) {
    DebugLog("SpawnScene() : New range, destroy it!");
    Start(DestroyScene());
    co_await NextFrame();
    // DestroyScene clears currentScene before it waits, so a range found here was put there by
    // another SpawnScene, and that one stays.
    if (currentScene) co_return;  // the player chose again meanwhile
  } else {
    DebugLog("SpawnScene() : No range detected, spawn it!");
  }
  CURRENTRANGE = sceneName;
  // Kept in a member because DestroyScene has to unload by the same path.
  fullScenePath = Tuning::RANGEPREFABLOCATION + sceneName;
  currentScene = Instantiate(Resources::LoadTemplate(fullScenePath), Zero);
  if (currentScene) spawnedRangeHandler = currentScene->Get<SpawnedRangeHandler>();
}

Routine MenuSceneHandler::DestroyScene() {
  DebugLog("MenuSceneHandler - DestroyScene().");
  // The exchange empties the member in the same step, so a range on its way out is no longer found
  // through currentScene.
  Destroy(std::exchange(currentScene, nullptr));
  if (!fullScenePath.empty()) Resources::Unload(fullScenePath);  // a range is heavy
  DestroyController();
  AudioHandler::ReleasePool();
  ++Graphics::placesLeft;
  co_await NextFrame();  // whoever waits goes on without the range
  Memory::GiveBackAll();
}

// The argument isn't used: the mode comes from GameFlow, where SpawnScene has put it.
void MenuSceneHandler::InitRange(GameMode) {
  DebugLog("MenuSceneHandler - InitRange().");
  controlType_ = WantedControls();
  SpawnControls(controlType_);
}

void MenuSceneHandler::SpawnControls(ControlType controlType) {
  DebugLog("MenuSceneHandler - SpawnControls().");
  if (!spawnedRangeHandler) spawnedRangeHandler = currentScene->Get<SpawnedRangeHandler>();
  Destroy(spawnedControlSystem);
  DestroyNow(playerControls);  // or its camera would still be found

  const Ref<SceneObject> point = FindCameraPoint();
  if (const auto camera = point ? point->Get<Camera>() : nullptr) {
    // Without a point or a camera on it, the field of view stays as it was.
    fieldOfView_ = camera->fieldOfView;
  }
  const bool isGunRack = controlType == ControlType::GunSelection;
  // A range without a camera point gets the rig at its own position and rotation.
  const Ref<SceneObject> place = point ? point : spawnedRangeHandler->object;
  playerControls = Instantiate(
      Resources::LoadTemplate(isGunRack ? "Interface/GunSelectionParent" : "Interface/FirstPersonControls"),
      place->Position(), place->Rotation());
  if (playerControls) spawnedRangeHandler->SetupCamera(playerControls);
}

// Gives null if the layout has no container or the container has no such point; SpawnControls
// copes with both. In an action range the container holds the stages, so the search goes one level
// down first.
Ref<SceneObject> MenuSceneHandler::FindCameraPoint() const {
  DebugLog("LinkControlSpawns()");
  const RangeLayout& layout = spawnedRangeHandler->layout;
  Ref<SceneObject> places = layout.spawnContainer;
  if (places && layout.isActionRange) places = places->Child(0);  // of the first stage
  const Ref<SceneObject> point = places ? places->Find("SPAWNPOINT_StaticRangeCamera") : nullptr;
  if (!point) {
    DebugLog("LinkControlSpawns() : Was unable to find a camera spawn with the {} game type.",
             NameOf(GameFlow::CURRENTGAMEMODE));
  } else {
    DebugLog("LinkControlSpawns() : Returning {}", point->Name());
  }
  return point;
}

void MenuSceneHandler::SpawnGun(Row<Weapon> gunToSpawn) {
  DebugLog("MenuSceneHandler - SpawnGun().");
  DestroyGun();
  const std::string path =
      Tuning::RANGEWEAPONPREFABLOCATION + "RangeWeapon_" + gunToSpawn->Original().shortNameOfItem;
  DebugLog("SpawnGun(): Spawning This Gun {}", path);
  spawnedGun = Instantiate(Resources::LoadTemplate(path), WeaponPlace, FromAngles({0, 180, 0}));
  // Assigned before the test, so gun_ doesn't go on pointing to the former weapon when nothing was
  // spawned.
  gun_ = spawnedGun;
  if (!spawnedGun) return;
  const auto handler = spawnedGun->Get<RangeGunHandler>();
  handler->SetEnabled(true);
  handler->Init();
}

void MenuSceneHandler::StartRange() {
  menuInterface->RequestUI("RangeUI-Started");
  spawnedRangeHandler->RangeCountDown();
}

void MenuSceneHandler::DestroyController() { Destroy(playerControls); }

void MenuSceneHandler::DestroyGun() {
  DebugLog("MenuSceneHandler - DestroyGun().");
  if (!spawnedGun) return;
  if (const auto handler = spawnedGun->Get<RangeGunHandler>()) {
    // The pivot and the reticle are reached through the handler, so they have to go before the gun
    // takes the handler with it.
    Destroy(handler->sightedPivot);
    Destroy(handler->reticleParent);
  }
  DestroyNow(spawnedGun);
}

void MenuSceneHandler::LockSimCamera() { FindTagged("LocalControl")->Get<SimManager>()->ToggleCameraInput(); }
