/*
 * Both methods pass a RangeGunHandler label to NotBuilt; neither the number nor the alpha is used.
 */
#include "range_weapon/ScopeReticle.h"

#include "engine/Log.h"

void ScopeReticle::SetReticleTexture(int) { NotBuilt("RangeGunHandler::SetReticleTexture"); }

void ScopeReticle::SetReticleAlpha(float) { NotBuilt("RangeGunHandler::SetReticleAlpha"); }
