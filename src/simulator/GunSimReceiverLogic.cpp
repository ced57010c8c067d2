/*
 * Gives the receiver's firing entry points and its routines for the receiver types one shape: pass
 * the member's name to NotBuilt, then finish. The fields of the class, such as triggerHeldDown and
 * waitingForDelay, are neither read nor changed here.
 */
#include "simulator/GunSimReceiverLogic.h"

#include <cstdlib>

#include "engine/Log.h"

void GunSimReceiverLogic::FirstFrame() { NotBuilt("GunSimReceiverLogic::FirstFrame"); }

Routine GunSimReceiverLogic::HandleFiring(bool) {
  NotBuilt("GunSimReceiverLogic::HandleFiring");
  // The co_return makes the body a coroutine, so the caller gets a Routine it can start or await;
  // the routines below rely on the same.
  co_return;
}

void GunSimReceiverLogic::HandleRelease() { NotBuilt("GunSimReceiverLogic::HandleRelease"); }

FireReturn GunSimReceiverLogic::CheckIfWeaponCanFire() {
  NotBuilt("GunSimReceiverLogic::CheckIfWeaponCanFire");
  // A value-initialized FireReturn, which doesn't depend on the state of the weapon.
  return {};
}

void GunSimReceiverLogic::DontFire() { NotBuilt("GunSimReceiverLogic::DontFire"); }

Routine GunSimReceiverLogic::FlagDelay() {
  NotBuilt("GunSimReceiverLogic::FlagDelay");
  co_return;
}

Routine GunSimReceiverLogic::HandleOpenBoltReceiver() {
  NotBuilt("GunSimReceiverLogic::HandleOpenBoltReceiver");
  co_return;
}

Routine GunSimReceiverLogic::HandleClosedBoltReceiver() {
  NotBuilt("GunSimReceiverLogic::HandleClosedBoltReceiver");
  co_return;
}

Routine GunSimReceiverLogic::HandleRevolverLogic() {
  NotBuilt("GunSimReceiverLogic::HandleRevolverLogic");
  co_return;
}

Routine GunSimReceiverLogic::HandlePistolLogic() {
  NotBuilt("GunSimReceiverLogic::HandlePistolLogic");
  co_return;
}

Routine GunSimReceiverLogic::FireBoltActionRifle() {
  NotBuilt("GunSimReceiverLogic::FireBoltActionRifle");
  co_return;
}

Routine GunSimReceiverLogic::FireSingleShot() {
  NotBuilt("GunSimReceiverLogic::FireSingleShot");
  co_return;
}
