/*
 * Hands the qualified name of the called method to NotBuilt, whether it is the wake-up or one of
 * the weapon's sound, muzzle, shell, belt and firing events. The sound and slide arguments are
 * unnamed and go unread.
 */
#include "simulator/SimWeaponEventHandler.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void SimWeaponEventHandler::Wake() { NotBuilt("SimWeaponEventHandler::Wake"); }

void SimWeaponEventHandler::RequestReloadSound(MagazineSound) {
  NotBuilt("SimWeaponEventHandler::RequestReloadSound");
}

void SimWeaponEventHandler::RequestSlideSound(SlidePosition) {
  NotBuilt("SimWeaponEventHandler::RequestSlideSound");
}

void SimWeaponEventHandler::FlashMuzzle() { NotBuilt("SimWeaponEventHandler::FlashMuzzle"); }

void SimWeaponEventHandler::EjectShell() { NotBuilt("SimWeaponEventHandler::EjectShell"); }

void SimWeaponEventHandler::ChamberRound() { NotBuilt("SimWeaponEventHandler::ChamberRound"); }

void SimWeaponEventHandler::EjectAndChamber() { NotBuilt("SimWeaponEventHandler::EjectAndChamber"); }

void SimWeaponEventHandler::ResetAmmoBelt() { NotBuilt("SimWeaponEventHandler::ResetAmmoBelt"); }

void SimWeaponEventHandler::PlayFireSound() { NotBuilt("SimWeaponEventHandler::PlayFireSound"); }

void SimWeaponEventHandler::FireExtraRound() { NotBuilt("SimWeaponEventHandler::FireExtraRound"); }

// Lists the nine event methods and leaves out Wake. A method that is renamed must be renamed here
// too, as the list goes by the methods' names.
OPERATIONS(SimWeaponEventHandler, RequestReloadSound, RequestSlideSound, FlashMuzzle, EjectShell,
           ChamberRound, EjectAndChamber, ResetAmmoBelt, PlayFireSound, FireExtraRound)
