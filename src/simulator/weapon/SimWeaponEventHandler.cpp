/*
 * Hands each request of a weapon's clips to one of two managers, which Wake has to choose
 * beforehand: the simulator's if an object is tagged LocalControl, otherwise the one on the object
 * tagged Gun. Some requests count on one side alone and are dropped on the other: chambering
 * belongs to the simulator, slide sounds, the belt and extra rounds to the range.
 */
#include "simulator/weapon/SimWeaponEventHandler.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/weapon/RangeGunState.h"
#include "simulator/weapon/SimWeaponManager.h"

void SimWeaponEventHandler::Wake() {
  const auto simulator = FindTagged("LocalControl");
  useSimEvents_ = static_cast<bool>(simulator);
  if (useSimEvents_) {
    managerSim_ = simulator->Get<SimWeaponManager>();
  } else if (const auto gun = FindTagged("Gun")) {
    managerRange_ = gun->Get<RangeGunState>();
  }
}

void SimWeaponEventHandler::RequestReloadSound(MagazineSound sound) {
  useSimEvents_ ? managerSim_->TriggerMagazineSound(sound) : managerRange_->TriggerMagazineSound(sound);
}

void SimWeaponEventHandler::RequestSlideSound(SlidePosition position) {
  if (!useSimEvents_) managerRange_->RequestSlideSound(position);
}

void SimWeaponEventHandler::FlashMuzzle() {
  useSimEvents_ ? managerSim_->RequestMuzzleFlash() : managerRange_->RequestMuzzleFlash();
}

void SimWeaponEventHandler::EjectShell() {
  useSimEvents_ ? managerSim_->RequestShellEjection() : managerRange_->RequestShellEjection();
}

void SimWeaponEventHandler::ChamberRound() {
  if (useSimEvents_) managerSim_->ChamberRound();
}

void SimWeaponEventHandler::EjectAndChamber() {
  // On a range this only ejects, since ChamberRound does nothing there.
  EjectShell();
  ChamberRound();
}

void SimWeaponEventHandler::ResetAmmoBelt() {
  if (!useSimEvents_) managerRange_->ResetAmmoBelt();
}

void SimWeaponEventHandler::PlayFireSound() {
  if (useSimEvents_) {
    // The simulator's sound is a routine, and it runs on the manager instead of on this component;
    // the range's is a plain call.
    managerSim_->Start(managerSim_->PlayFireSound());
  } else {
    managerRange_->PlayFireSound();
  }
}

void SimWeaponEventHandler::FireExtraRound() {
  if (useSimEvents_) return;
  // Bullet and count go together, so a clip that asks for this twice costs two rounds.
  managerRange_->RaycastBullet();
  managerRange_->SubtractAmmo(1);
}

OPERATIONS(SimWeaponEventHandler, RequestReloadSound, RequestSlideSound, FlashMuzzle, EjectShell,
           ChamberRound, EjectAndChamber, ResetAmmoBelt, PlayFireSound, FireExtraRound)
