#include "range/HitScoring.h"

#include "engine/Log.h"

void HitScoring::HitTarget(int, Vector3, int, std::string, TypeOfTargetHit) {
  NotBuilt("SpawnedRangeHandler::HitTarget");
}

float HitScoring::GetStreakMultiplier() const {
  NotBuilt("SpawnedRangeHandler::GetStreakMultiplier");
  return {};
}

void HitScoring::CheckStreak(int) { NotBuilt("SpawnedRangeHandler::CheckStreak"); }

void HitScoring::BreakScoreStreak() { NotBuilt("SpawnedRangeHandler::BreakScoreStreak"); }

void HitScoring::TrackHeadshots() { NotBuilt("SpawnedRangeHandler::TrackHeadshots"); }

void HitScoring::IncreaseTotalShots() { NotBuilt("SpawnedRangeHandler::IncreaseTotalShots"); }

void HitScoring::TrackShotsFired() { NotBuilt("SpawnedRangeHandler::TrackShotsFired"); }

void HitScoring::GrenadeHitThisManyTargets(int) {
  NotBuilt("SpawnedRangeHandler::GrenadeHitThisManyTargets");
}

void HitScoring::RegisterBullseye() { NotBuilt("SpawnedRangeHandler::RegisterBullseye"); }

void HitScoring::RegisterMiscHit(const std::string&) { NotBuilt("SpawnedRangeHandler::RegisterMiscHit"); }

void HitScoring::ResetMiscObjects() { NotBuilt("SpawnedRangeHandler::ResetMiscObjects"); }
