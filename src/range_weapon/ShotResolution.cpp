/*
 * The methods pass RangeGunHandler labels to NotBuilt. The ray hit and the playback number are not
 * read, and the ballistic routine ends without waiting.
 */
#include "range_weapon/ShotResolution.h"

#include "engine/Log.h"

void ShotResolution::RaycastBullet() { NotBuilt("RangeGunHandler::RaycastBullet"); }

Routine ShotResolution::FireBallisticRound() {
  NotBuilt("RangeGunHandler::FireBallisticRound");
  co_return;
}

void ShotResolution::BulletImpact(const RayHit&) { NotBuilt("RangeGunHandler::BulletImpact"); }

void ShotResolution::PlaybackHit(int) { NotBuilt("RangeGunHandler::PlaybackHit"); }
