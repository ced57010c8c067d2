/*
 * Opens and shuts a top cover by swipes, up to open and left to shut. A model with a lid starts
 * with its magazine out of reach, one without a lid has it in reach.
 */
#include "simulator/parts/LogicLidAccessMagazine.h"

#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/LogicMagazine.h"
#include "simulator/weapon/SimWeaponManager.h"

void LogicLidAccessMagazine::FirstFrame() {
  LinkTo(object);
  const auto lid = Find("Z_TopLidRoot");
  if (lid) {
    LetRide("C_Lid", lid);
  } else {
    Log::Warning("TopLidRoot Not Found");
  }
  if (const auto magazine = object->Get<LogicMagazine>()) magazine->SetMagazineAccess(!lid);
}

void LogicLidAccessMagazine::HandleDown() {
  constexpr float SwipeResistance = 0.25f;
  if (lidAnimating_) return;
  const Direction way = lidOpen_ ? Direction::Left : Direction::Up;
  if (simManager->TestForSwipe(SwipeResistance, way)) Start(MoveLid());
}

Routine LogicLidAccessMagazine::MoveLid() {
  simManager->LockInputUntilRelease();
  // HandleDown ignores touches while this is set; lidOpen_ turns over only after the clip, so the
  // awaited swipe changes with it.
  lidAnimating_ = true;
  co_await (lidOpen_ ? weaponManager->PlayLidCloseAnimation() : weaponManager->PlayLidOpenAnimation());
  lidOpen_ = !lidOpen_;
  lidAnimating_ = false;
}

void LogicLidAccessMagazine::HandleRelease() { simManager->LockInput(false); }
