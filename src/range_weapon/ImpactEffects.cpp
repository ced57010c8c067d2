/*
 * Both methods pass a RangeGunHandler label to NotBuilt; the hit is not examined.
 */
#include "range_weapon/ImpactEffects.h"

#include "engine/Log.h"

void ImpactEffects::InitImpacts() { NotBuilt("RangeGunHandler::InitImpacts"); }

void ImpactEffects::ImpactParticle(const RayHit&) { NotBuilt("RangeGunHandler::ImpactParticle"); }
