/*
 * Each decal call passes a name to NotBuilt; the hit and the number aren't read.
 */
#include "range/ShotDecals.h"

#include "engine/Log.h"

void ShotDecals::InitDecalPool() { NotBuilt("SpawnedRangeHandler::InitDecalPool"); }

void ShotDecals::CreateShotDecal(const RayHit&, float) { NotBuilt("SpawnedRangeHandler::CreateShotDecal"); }

void ShotDecals::RemoveDecalPool() { NotBuilt("SpawnedRangeHandler::RemoveDecalPool"); }
