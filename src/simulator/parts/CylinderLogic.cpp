/*
 * Opens, spins and reloads a revolver's cylinder. HandleLatch swings it out and, when the clip has
 * ended, lets PhysicsStep wait for a shake or the R key; either starts ReloadCylinder, whose two
 * clips lead to ReloadComplete, which refills the chambers and closes the weapon. HandleCylinder
 * turns a vertical swipe into a spin, during which input stays locked.
 */
#include "simulator/parts/CylinderLogic.h"

#include <utility>

#include "engine/input/Input.h"
#include "engine/time/Time.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"

void CylinderLogic::Wake() {
  if (object->Tag() != "LocalControl") return;  // elsewhere it only holds cartridges
  LinkTo(object);
  const auto crane = weaponManager->cylinderProperties->cylinder->Parent();  // it swings, but doesn't spin
  LetRide("C_Cylinder", crane);
  Receiver().chamberState = ChamberState::Loaded;
}

Routine CylinderLogic::HandleLatch() {
  if (cylinderOpen) co_return;
  cylinderOpen = weaponManager->weaponIsOpen = true;
  weaponManager->RequestReloadAnimation(0);
  co_await WeaponClipEnds();
  pollForShake_ = true;
}

void CylinderLogic::HandleCylinder() {
  constexpr float Flick = 0.25f;
  const bool isDown = simManager->TestForSwipe(Flick, Direction::Down);
  if (!isDown && !simManager->TestForSwipe(Flick, Direction::Up)) return;
  simManager->LockInputUntilRelease();
  simManager->LockInput(true);
  weaponManager->TriggerMagazineSound(MagazineSound::MagBump);
  // A swipe down seen from the right and a swipe up seen from elsewhere both invert the spin.
  invertSpin_ = isDown == (simManager->GetActiveViewSide() == Direction::Right);  // with the finger
  rotationLeft_ = 360;
  Start(SpinCylinder());
}

Routine CylinderLogic::SpinCylinder() {
  constexpr float ChambersPerSecond = 16;
  // A second call leaves the work to the loop already running, which picks up the refilled
  // rotationLeft_ and unlocks the input at its end.
  if (doSpin_) co_return;
  doSpin_ = true;
  const CylinderProperties& cylinder = *weaponManager->cylinderProperties;
  // Fixed for the whole spin: six chambers give an increment of 60, so a frame of 1/60 s turns it
  // by 16 degrees. A step of zero skips the loop, which could otherwise never end.
  const float step = Time::frame * static_cast<float>(cylinder.increment) * ChambersPerSecond;
  while (step > 0 && rotationLeft_ > 0) {
    co_await NextFrame();
    rotationLeft_ -= step;
    const Vector3 angles = cylinder.cylinder->LocalAngles();
    cylinder.cylinder->SetLocalAngles(WithX(angles, angles.x + (invertSpin_ ? -step : step)));
  }
  doSpin_ = false;
  simManager->LockInput(false);
}

// A key may be let go between two physics steps.
void CylinderLogic::EveryFrame() {
  if (Input::KeyReleased("r")) keyReleased_ = true;
}

void CylinderLogic::PhysicsStep() {
  constexpr float Shaken = 2.2f;  // g
  // Taken before the early return, so a key released while no reload is awaited is dropped and
  // can't trigger one later.
  const bool isAskedFor = std::exchange(keyReleased_, false);
  if (!pollForShake_) return;
  const Vector3 felt = Input::Acceleration();
  const Vector3 usual(0.1f * felt.x);
  const bool isShaken = glm::length(felt - usual) >= Shaken || isAskedFor;
  if (!isShaken || !cylinderOpen) return;
  // Cleared before the reload starts, or the next physics step could start a second one.
  pollForShake_ = false;
  Start(ReloadCylinder());
}

Routine CylinderLogic::ReloadCylinder() {
  for (const int clip : {1, 2}) {
    weaponManager->RequestReloadAnimation(clip);
    co_await WeaponClipEnds();
  }
  ReloadComplete();
}

void CylinderLogic::ReloadComplete() {
  // The magazine's count, the chambers and the receiver are all reset before the weapon counts as
  // closed, so a closed cylinder is a loaded one.
  weaponManager->SetAmmoFromCurrentMag();
  weaponManager->cylinderProperties->ResetChamberStates();
  Receiver().chamberState = ChamberState::Loaded;
  cylinderOpen = weaponManager->weaponIsOpen = false;
  simManager->LockInput(false);
}
