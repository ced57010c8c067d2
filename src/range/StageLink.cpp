/*
 * Keeps a reference to the menu scene's RangeStage and starts the teardown of its scene.
 */
#include "range/StageLink.h"

#include "engine/object/World.h"

void StageLink::LinkSceneHandler() {
  if (SceneHandler) return;
  if (const auto scene = Find("/Constructor")) SceneHandler = scene->Get<RangeStage>();
}

void StageLink::ClearStage() {
  if (SceneHandler) SceneHandler->Start(SceneHandler->DestroyScene());
}
