/*
 * The methods pass RangeGunHandler labels to NotBuilt and change no spread. The two routines end
 * at their co_return, without waiting for a frame.
 */
#include "range_weapon/Recoil.h"

#include "engine/Log.h"

void Recoil::BallisticRecoil() { NotBuilt("RangeGunHandler::BallisticRecoil"); }

Routine Recoil::RecoilShrink() {
  NotBuilt("RangeGunHandler::RecoilShrink");
  co_return;
}

Routine Recoil::NudgeRecoil() {
  NotBuilt("RangeGunHandler::NudgeRecoil");
  co_return;
}

void Recoil::LetGoOfTrigger(bool) { NotBuilt("RangeGunHandler::LetGoOfTrigger"); }

void Recoil::CalculateRecoil() { NotBuilt("RangeGunHandler::CalculateRecoil"); }
