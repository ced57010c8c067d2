/*
 * Runs the firing cycle that belongs to the weapon's receiver type. HandleFiring is the way in: it
 * notes whether the trigger is held, stops at a safe weapon and picks a routine. The routines that
 * lock the input for a shot unlock it after a wait, and the open and closed bolt ones then call
 * FireOnWhileHeld, which re-enters HandleFiring for automatic fire. HandleRelease ends the pull by
 * resetting the burst count and, after a delay, isFiring. State is shared with the slide, hammer
 * and cylinder through the weapon manager's properties.
 */
#include "simulator/parts/GunSimReceiverLogic.h"

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"
#include "simulator/parts/CylinderLogic.h"
#include "simulator/parts/HeldTrigger.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

void GunSimReceiverLogic::FirstFrame() {
  LinkTo(object);
  rateOfFire = ActiveEquipment::ACTIVEWEAPON->characteristics->SecondsBetweenShots();
}

// ---- The trigger

bool GunSimReceiverLogic::IsSafe() const {
  return Safety().safetyEngaged || Receiver().fireMode == FireModes::Safe;
}

void GunSimReceiverLogic::EveryFrame() {
  // Renewed in each frame because HeldTrigger lets go by itself soon after the last Hold.
  if (triggerHeldDown && !IsSafe() && weaponManager->trigger) weaponManager->trigger->Hold();
}

Routine GunSimReceiverLogic::HandleFiring(bool triggerHeld) {
  // Set even if the weapon turns out to be safe; only the delay begun by HandleRelease clears it
  // here.
  weaponManager->isFiring = true;
  triggerHeldDown = triggerHeld;
  if (IsSafe()) co_return;
  switch (Receiver().receiverType) {
    case ReceiverType::None:
      break;
    case ReceiverType::OpenBolt:
      Start(HandleOpenBoltReceiver());
      break;
    case ReceiverType::ClosedBolt:
      // Only this cycle is awaited; the others are started as routines of their own.
      co_await HandleClosedBoltReceiver();
      break;
    case ReceiverType::Pistol:
      Start(HandlePistolLogic());
      break;
    case ReceiverType::FG42:
      // This type fires from the open bolt in Full and from the closed bolt in its other modes.
      Start(Receiver().fireMode == FireModes::Full ? HandleOpenBoltReceiver() : HandleClosedBoltReceiver());
      break;
    case ReceiverType::BoltActionRifle:
      Start(FireBoltActionRifle());
      break;
    case ReceiverType::SingleShot:
      Start(FireSingleShot());
      break;
    case ReceiverType::Revolver:
      Start(HandleRevolverLogic());
      break;
  }
}

void GunSimReceiverLogic::HandleRelease() {
  // The burst limit applies to one pull, so the count starts again with each release.
  burstCount = 0;
  Start(FlagDelay());
}

// Whoever leaves while the weapon fires may still hold the finger down.
void GunSimReceiverLogic::EnableSimTriggers(bool enable) {
  if (!enable) triggerHeldDown = false;
}

Routine GunSimReceiverLogic::FlagDelay() {
  // Releases within the 0.4 seconds share the delay already running, so isFiring is cleared 0.4
  // seconds after the first of them, not the last.
  if (std::exchange(waitingForDelay, true)) co_return;
  co_await Seconds(0.4f);
  weaponManager->isFiring = waitingForDelay = false;
}

void GunSimReceiverLogic::FireOnWhileHeld() {
  if (triggerHeldDown && Receiver().fireMode == FireModes::Full) Start(HandleFiring(true));
}

// ---- Whether it fires

FireReturn GunSimReceiverLogic::CheckIfWeaponCanFire() {
  const auto refuse = [](std::string_view reason) {
    DebugLog("{}DidNotFire", reason);
    return FireReturn::DidNotFire;
  };
  ReceiverProperties& receiver = Receiver();
  const bool isBurst = burstToggleEnabled && receiver.fireMode == FireModes::Full;
  const FireModes mode = isBurst ? FireModes::Burst : receiver.fireMode;

  if (receiver.chamberState != ChamberState::Loaded) return refuse(" Weapon isn't chambered ");
  if (weaponManager->weaponIsOpen) return refuse(" Weapon is Open ");
  if (mode == FireModes::Safe) return refuse(" Weapon is Safe ");
  // With a limit of 3, the count reaches 1, 2 and 3 for the shots and 4 for the refusal, which
  // also blocks the input until release. The count comes after the other tests, so a pull refused
  // for an empty chamber or an open weapon doesn't use it up.
  if (mode == FireModes::Burst && ++burstCount > receiver.burstLimit) {
    simManager->LockInputUntilRelease();
    return refuse(" Weapon exhausted Burst limit ");
  }
  // This is what limits Semi to one shot a pull; Full and Burst leave the trigger live.
  if (mode == FireModes::Semi || mode == FireModes::None) simManager->LockInputUntilRelease();
  // A yes already spends the round, so this is no mere query: a caller that gets Fired has to go
  // on and shoot.
  receiver.chamberState = ChamberState::Fired;
  return FireReturn::Fired;
}

void GunSimReceiverLogic::DontFire() {
  simManager->LockInputUntilRelease();
  simManager->PlaySound(weaponManager->fireSounds.empty);
}

void GunSimReceiverLogic::Shoot(FireAnimation clip) {
  weaponManager->PlayFireAnimation(clip);
  Start(weaponManager->PlayFireSound());
}

// ---- Rifles and submachine-guns

Routine GunSimReceiverLogic::HandleClosedBoltReceiver() {
  const Shared<Sound> lastShot = weaponManager->fireSounds.emptyFireSound;
  if (CheckIfWeaponCanFire() == FireReturn::DidNotFire) {
    if (lastShot) simManager->PlaySound(lastShot);
    // What stays in the chamber still has to be thrown out before the next round comes, and what a drawn slide
    // has taken from the magazine still gets there.
    if (Receiver().chamberState == ChamberState::Empty && !Slide().boltCycled) Receiver().isFeeding = false;
    DontFire();
    co_return;
  }
  simManager->LockInput(true);
  // Spending the chambered round didn't change the ammo count, so zero here means that no round
  // follows this one.
  if (weaponManager->hasEmptyFire() && weaponManager->GetAmmo() == 0) {
    Shoot(FireAnimation::EmptyFire);
    if (lastShot) simManager->PlaySound(lastShot);
    if (Receiver().ejectsMagazineOnLastRound && weaponManager->magazineAutoEject) {
      Log::Info(" last shot registered on special weapon");
      simManager->PlaySound(weaponManager->magazineAutoEject);
    }
    co_await WeaponClipEnds();
    object->Broadcast("DisplayStripper");
  } else {
    Shoot(FireAnimation::Fire);
    // Automatic fire is paced by this wait, not by the clip's length: 0.1 seconds allows at most
    // ten shots a second.
    co_await Seconds(rateOfFire);
  }
  simManager->LockInput(false);
  // Comes after the unlocking, since the next cycle locks the input anew.
  FireOnWhileHeld();
}

// Fires from the held-back position, straight from the magazine.
Routine GunSimReceiverLogic::HandleOpenBoltReceiver() {
  // A bolt that isn't held back can't fire, and such a pull ends without a click.
  if (Slide().position != SlidePosition::Extended) co_return;
  simManager->LockInput(true);
  if (weaponManager->GetAmmo() <= 0 || weaponManager->weaponIsOpen) {
    DontFire();
    if (!Slide().logicController) weaponManager->PlayFireAnimation(FireAnimation::DryFire);
    CloseBolt();
    // Without slide logic the dry-fire clip plays instead, and the slide's sound waits for its
    // end.
    if (!Slide().logicController) co_await WeaponClipEnds();
    weaponManager->PlaySlideSound();
  } else {
    // This cycle doesn't go through CheckIfWeaponCanFire, so it has to limit Semi to one shot
    // itself.
    if (Receiver().fireMode == FireModes::Semi) simManager->LockInputUntilRelease();
    // Counted down before the test for the last shot: from 2 rounds 1 remains and the bolt stays
    // back for the next shot, while from 1 none remains and the bolt closes.
    weaponManager->SetAmmo(weaponManager->GetAmmo() - 1);
    Receiver().chamberState = ChamberState::Fired;
    const bool wasLast = weaponManager->GetAmmo() == 0;
    if (wasLast) {
      CloseBolt();
      weaponManager->PlaySlideSound();
    }
    Shoot(wasLast ? FireAnimation::EmptyFire : FireAnimation::Fire);
  }
  co_await Seconds(rateOfFire);
  simManager->LockInput(false);
  FireOnWhileHeld();
}

void GunSimReceiverLogic::CloseBolt() {
  // Slide logic, where present, is asked to make the move; otherwise the shared state is set
  // directly.
  if (const auto slide = Slide().logicController) {
    slide->ForceSlidePosition(SlidePosition::Returned);
  } else {
    Slide().position = SlidePosition::Returned;
    Slide().slideLocked = false;
  }
}

Routine GunSimReceiverLogic::FireBoltActionRifle() {
  simManager->LockInputUntilRelease();
  // The bolt must be home and its handle lowered. The input is already locked until release, so a
  // pull at a half-closed bolt can't fire later when the bolt closes under a held finger.
  if (Slide().leverState != HingeState::Down || Slide().position != SlidePosition::Returned) co_return;
  if (CheckIfWeaponCanFire() == FireReturn::DidNotFire) {
    DontFire();
    co_return;
  }
  simManager->LockInput(true);
  Shoot(FireAnimation::Fire);
  weaponManager->MuzzleFlash();
  co_await WeaponClipEnds();
  simManager->LockInput(false);
}

Routine GunSimReceiverLogic::FireSingleShot() {
  // A reference, so setting it to Fired below changes the receiver itself.
  ChamberState& chamber = Receiver().chamberState;
  if (Slide().position != SlidePosition::Returned || chamber != ChamberState::Loaded) {
    DontFire();
    co_return;
  }
  simManager->LockInput(true);
  chamber = ChamberState::Fired;
  Shoot(FireAnimation::Fire);
  co_await WeaponClipEnds();
  simManager->LockInput(false);
}

// ---- Weapons with a hammer

Routine GunSimReceiverLogic::CockByTrigger() {
  // Down means cocked. A single-action weapon is left as it is, so callers must test the hammer
  // again afterwards and give up if it isn't Down.
  if (Hammer().hammerState == HingeState::Down || !Hammer().doubleAction) co_return;
  SetHammer(HingeState::Down);
  simManager->LockInput(true);  // the finger's next frame would fire before this shot
  co_await NextFrame();
  simManager->LockInput(false);
}

Routine GunSimReceiverLogic::HandlePistolLogic() {
  if (Slide().position == SlidePosition::Extended) co_return;
  co_await CockByTrigger();
  if (Hammer().hammerState != HingeState::Down) co_return;
  if (CheckIfWeaponCanFire() == FireReturn::DidNotFire) {
    DontFire();
    // The hammer falls on a refused shot, but not while the slide release is engaged.
    if (Hammer().logicController && !Slide().releaseEngaged) SetHammer(HingeState::Up);
    co_return;
  }
  const bool wasLast = weaponManager->GetAmmo() == 0;
  // The slide has to be marked as held open before the shot is played; later pulls then end at the
  // Extended test at the top.
  if (wasLast) HoldSlideOpen();
  Shoot(wasLast ? FireAnimation::EmptyFire : FireAnimation::Fire);
}

void GunSimReceiverLogic::HoldSlideOpen() {
  if (const auto slide = Slide().logicController) {
    slide->HandleSlideRelease();
  } else {
    Slide().releaseEngaged = true;
  }
  // Nothing is on its way to the chamber any more. These values are set after HandleSlideRelease,
  // so they hold whatever that call left behind.
  Receiver().isFeeding = Receiver().roundFed = false;
  Slide().boltCycled = true;
  Slide().position = SlidePosition::Extended;
}

Routine GunSimReceiverLogic::HandleRevolverLogic() {
  simManager->LockInputUntilRelease();
  const auto cylinder = weaponManager->cylinderProperties;
  if (!cylinder || weaponManager->cylinderLogic->cylinderOpen) co_return;
  co_await CockByTrigger();
  if (Hammer().hammerState != HingeState::Down) co_return;
  // The hammer falls before the chamber is looked at, so a pull on a spent chamber uncocks the
  // weapon too.
  SetHammer(HingeState::Up);
  if (cylinder->GetActiveChamberState() == ChamberState::Loaded) {
    cylinder->SetActiveChamberState(ChamberState::Fired);
    Shoot(FireAnimation::Fire);
  } else {
    simManager->PlaySound(weaponManager->fireSounds.empty);
  }
  simManager->LockInput(true);  // the next pull would find the same chamber
  co_await Seconds(rateOfFire);
  // Spent chambers are passed over as well, so each completed pull moves on by one. From index 5
  // of six it wraps to 0, and the receiver then takes over the new chamber's state.
  cylinder->IncrementCylinder();
  cylinder->SetCylinderRotation();
  Receiver().chamberState = cylinder->GetActiveChamberState();
  simManager->LockInput(false);
}

OPERATIONS(GunSimReceiverLogic, EnableSimTriggers)
