#include "range/RangeScenery.h"

#include "engine/Log.h"

void RangeScenery::SetupCamera(Ref<SceneObject>) { NotBuilt("SpawnedRangeHandler::SetupCamera"); }

void RangeScenery::AddExtraObject(Ref<SceneObject>, bool) { NotBuilt("SpawnedRangeHandler::AddExtraObject"); }

void RangeScenery::ToggleExtraObjects() { NotBuilt("SpawnedRangeHandler::ToggleExtraObjects"); }

void RangeScenery::RenderExterior(bool) { NotBuilt("SpawnedRangeHandler::RenderExterior"); }

void RangeScenery::TurnLightCards() { NotBuilt("SpawnedRangeHandler::TurnLightCards"); }

void RangeScenery::DestroyZombieScratches() { NotBuilt("SpawnedRangeHandler::DestroyZombieScratches"); }
