/*
 * Runs a launcher through three parts that ask each other for their state. The catch is swiped
 * aside to unlock the cylinder, the cylinder is swiped open or shut while unlocked, and the
 * trigger works only when the cylinder is shut and the catch is back. A pull turns the cylinder to
 * the next chamber first and then fires what it finds there, marking the chamber as fired and
 * hiding its shell.
 */
#include "simulator/parts/MGLParts.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"

namespace {

constexpr float TurnsPerSecond = 5;
constexpr const char* OwnTouches = "C_Attachment";  // a collider of that name handles its touches itself

}  // namespace

void MGL_MagRelease::Wake() {
  catch_ = Find("Z_MagRelease");
  object->SetParent(catch_);
  resetPosition_ = catch_->LocalPosition();
  if (const auto engaged = Find("Z_MagReleaseEngaged")) engagedPosition_ = engaged->LocalPosition();
}

void MGL_MagRelease::FirstFrame() {
  LinkToControlObject();
  object->Rename(OwnTouches);
}

void MGL_MagRelease::HandleDown() {
  const Direction way = isReleaseEngaged_ ? Direction::Left : Direction::Right;
  // An open cylinder holds the catch, so it can't be put back until the cylinder is shut.
  if (isHeld_ || !simManager->TestForSwipe(swipeResistance, way)) return;
  isReleaseEngaged_ = !isReleaseEngaged_;
  catch_->SetLocalPosition(isReleaseEngaged_ ? engagedPosition_ : resetPosition_);
  simManager->PlaySound(Slide().soundExtended);
}

OPERATIONS(MGL_MagRelease, HandleDown)

void MGL_Magazine::Wake() {
  // The catch and the cylinder are looked up by collider names that their FirstFrame replaces, so
  // these lookups have to happen in Wake, before the renaming.
  if (const auto release = Find("C_MagRelease")) magRelease_ = release->Get<MGL_MagRelease>();
  magazineHinge_ = Find("Z_MagazineHinge");
  object->SetParent(magazineHinge_);
  magazine_ = Find("Z_Magazine");
  const auto shells = Find("Shells");
  shells->SetParent(magazine_);
  for (int i = 0; i < shells->ChildCount() && i < Chambers; ++i) {
    const auto chamber = shells->Child(i);
    const int grenades = chamber->ChildCount();
    // The last child stands for the grenade. A chamber without children keeps a null reference,
    // which FireCurrentChamber checks for.
    if (grenades > 0) chamberShells_[static_cast<size_t>(i)] = chamber->Child(grenades - 1);
  }
}

void MGL_Magazine::FirstFrame() {
  LinkToControlObject();
  object->Rename(OwnTouches);
  magazine_->SetLocalAngles({330, 0, 0});
}

bool MGL_Magazine::GetMagazineState() const { return isMagazineOpen_ || magRelease_->GetReleaseState(); }

Routine MGL_Magazine::HandleDown() {
  constexpr float Swing = 0.8f;
  const Direction way = isMagazineOpen_ ? Direction::Down : Direction::Up;
  if (!magRelease_->GetReleaseState() || !simManager->TestForSwipe(Swing, way)) co_return;
  simManager->LockInputUntilRelease();
  isMagazineOpen_ = !isMagazineOpen_;
  weaponManager->SetAttachmentInteraction(!isMagazineOpen_);
  // Shutting the cylinder only frees the catch. It still has to be swiped back to the left before
  // the trigger works again.
  magRelease_->LockMagRelease(isMagazineOpen_);
  co_await RotateMagazineHinge();
}

Routine MGL_Magazine::RotateMagazineHinge() {
  const float from = magazineHinge_->Angles().x, to = isMagazineOpen_ ? 90 : 0;
  simManager->PlaySound(Slide().soundReturned);
  co_await GraduallyWhileLocked(TurnsPerSecond, [=, this](float part) {
    magazineHinge_->SetAngles(WithX(magazineHinge_->Angles(), Lerp(from, to, part)));
  });
}

Routine MGL_Magazine::RotateMagazine() {
  constexpr float Step = 360.0f / Chambers;
  index_ = (index_ + 1) % Chambers;
  // Chamber 1 turns from 30 to 90 degrees and chamber 5 from 270 to 330. Chamber 0 ends at 390
  // instead of 30, so that the last step also runs forward, from 330.
  const float to = index_ == 0 ? 390 : Step * static_cast<float>(index_) + 30;
  simManager->PlaySound(Slide().leverToggleSound);
  co_await GraduallyWhileLocked(TurnsPerSecond, [=, this](float part) {
    magazine_->SetLocalAngles({Lerp(to - Step, to, part), 0, 0});
  });
}

void MGL_Magazine::FireCurrentChamber() {
  chamberStates_[index_] = ChamberState::Fired;
  if (chamberShells_[index_]) chamberShells_[index_]->SetActive(false);
}

OPERATIONS(MGL_Magazine, HandleDown)

void MGL_Trigger::Wake() {
  if (const auto magazine = Find("C_MGLMagazine")) magController_ = magazine->Get<MGL_Magazine>();
}

void MGL_Trigger::FirstFrame() {
  object->Rename(OwnTouches);
  LinkToControlObject();
}

Routine MGL_Trigger::HandleDown() {
  if (magController_->GetMagazineState()) co_return;
  simManager->LockInputUntilRelease();
  const bool isSafe = Safety().safetyEngaged;
  // The turn comes before the chamber is looked at, so the first pull fires chamber 1 and the
  // sixth fires chamber 0. A pull on a fired chamber still advances the cylinder, but one with the
  // safety on doesn't.
  if (!isSafe) co_await magController_->RotateMagazine();
  if (isSafe || magController_->GetChamberState() != ChamberState::Loaded) {
    Log::Info("Did not fire weapon");
    simManager->PlaySound(weaponManager->fireSounds.empty);
    co_return;
  }
  Log::Info("Fired weapon");
  magController_->FireCurrentChamber();
  weaponManager->Start(weaponManager->PlayFireSound());
}

OPERATIONS(MGL_Trigger, HandleDown)
