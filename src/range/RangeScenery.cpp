/*
 * Sets up the surroundings of a range and the player's view of them. SetupCamera fills the camera,
 * control rig and player fields of the shared RangeState, and its order matters: the main camera
 * must be known before the light cards turn by it, and the player before InitTarget places a
 * target relative to him. Objects given to AddExtraObject wait in one of two lists until
 * ToggleExtraObjects compares the present mode with them.
 */
#include "range/RangeScenery.h"

#include "catalogue/Ladder.h"
#include "catalogue/RangePacks.h"
#include "engine/object/World.h"
#include "engine/render/Light.h"
#include "engine/resources/Resources.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/TargetHandler.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangePack.h"

void RangeScenery::PrepareScenery() {
  object->SetAngles(idealRotation);
  for (const Ref<SceneObject>& extra : FindAllTagged("RangeExtra")) {
    rangeExtrasHandlers.push_back(extra->Get<RangeExtrasHandler>());
  }
  const Ref<SceneObject> rangeLight = object->Find("Directional light");
  if (!rangeLight) {
    Log::Warning(" Light Not Found, can be a problem for legacy lighting preference");
  } else if (!PlayerSettings::USEREFLECTIONSHADERS) {
    // Switched on only without reflection shaders; with them the light stays as the template has
    // it.
    rangeLight->SetActive(true);
  }
}

void RangeScenery::SetupCamera(Ref<SceneObject> playerControls) {
  mainCam = Camera::Main();
  lightCards_ = FindAllTagged("Billboard");
  TurnLightCards();
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  mainCam->farPlane = mode == GameMode::ShootingAlley ? 100 : mode == GameMode::MarksmanRange ? 500 : 150;
  // Depth precision falls as the ratio of far to near grows. With 1 and 500 it is 500 for
  // marksmen; a near plane of 0.3 would make it about 1667.
  mainCam->nearPlane = mode == GameMode::MarksmanRange ? 1 : 0.3f;
  playerCamera = playerControls;
  playerCameraControls = playerControls->Find("First Person Controls/Player");
  if (!layout.initTargetToSpawn.empty()) InitTarget();
}

// Drawn once out of the player's sight, a target is ready to rise without a hitch.
void RangeScenery::InitTarget() {
  constexpr Vector3 OutOfSight{0, -20, 125};
  DebugLog(" InitTargetToSpawn is {}", layout.initTargetToSpawn);
  layout.initTarget = Instantiate(Resources::LoadTemplate(layout.initTargetToSpawn),
                                  playerCameraControls->ToWorld(OutOfSight));
  const Ref<TargetHandler> target = layout.initTarget->Get<TargetHandler>();
  // Set before TargetPopup, so that the target already carries the flag when it is told to rise.
  target->isInitTarget = true;
  layout.initTarget->Rename("Init_Target_" +
                            RangePacks::rangePrefix.at(static_cast<size_t>(currentLadder->ladderPack)));
  if (currentLadder->ladderName != "Shooting Alley") target->TargetPopup(false);
}

// Only files the object; its visibility stays as it is until ToggleExtraObjects runs next.
void RangeScenery::AddExtraObject(Ref<SceneObject> objectToAdd, bool isForMarksman) {
  (isForMarksman ? extraObjects_Marksman : extraObjects_Standard).push_back(objectToAdd);
}

void RangeScenery::ToggleExtraObjects() {
  const bool isForMarksman = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  RenderExterior(isForMarksman);
  for (const Ref<SceneObject>& extra : extraObjects_Marksman) extra->SetActive(isForMarksman);
  for (const Ref<SceneObject>& extra : extraObjects_Standard) extra->SetActive(!isForMarksman);
}

// The alley's exterior is left untouched, and a part that this range doesn't have is skipped.
void RangeScenery::RenderExterior(bool state) {
  if (GameFlow::CURRENTGAMEMODE == GameMode::ShootingAlley) return;
  const auto show = [&](const char* path) {
    if (const Ref<SceneObject> part = object->Find(path)) part->SetActive(state);
  };
  if (currentLadder->ladderPack == RangePack::Default) show("Mesh_DefaultRange/Sign");
  show("RangeExterior");
}

void RangeScenery::TurnLightCards() {
  const float yaw = mainCam->object->Angles().y;
  for (const Ref<SceneObject>& card : lightCards_) {
    // Only the yaw is replaced, so a card keeps its own tilt. One that is inactive now keeps its
    // old direction until a later call finds it active.
    if (card && card->IsActive()) card->SetAngles(WithY(card->Angles(), yaw));
  }
}
