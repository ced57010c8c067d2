/*
 * Turns each sight between its folded and its raised angle on a tap. Setup keeps only sights that
 * come with a raised pose, and a tap turns them one after another, because the loop waits for
 * each.
 */
#include "simulator/parts/LogicVerticalIronSights.h"

#include "engine/object/World.h"
#include "simulator/SimManager.h"

void LogicVerticalIronSights::FirstFrame() {
  LinkTo(object);
  AddSight("Z_IronSight");
  AddSight("Z_FrontSight");
}

void LogicVerticalIronSights::AddSight(std::string_view name) {
  const auto sight = Find(name), raised = Find(std::string(name) + "UpRot");
  if (sight && raised) sights_.push_back({sight, sight->LocalAngles().x, raised->LocalAngles().x});
}

Routine LogicVerticalIronSights::HandleDown() {
  // The test also claims the flag, so a tap during the animation is dropped. Without sights the
  // flag stays untouched.
  if (sights_.empty() || std::exchange(sightsAreAnimating_, true)) co_return;
  simManager->LockInputUntilRelease();
  for (const auto& [sight, folded, raised] : sights_) {
    const float from = sightsAreVertical_ ? raised : folded, to = sightsAreVertical_ ? folded : raised;
    co_await Gradually(3, [sight, from, to](float done) {
      sight->SetLocalAngles(WithX(sight->LocalAngles(), LerpAngle(from, to, done)));
    });
  }
  sightsAreVertical_ = !sightsAreVertical_;
  sightsAreAnimating_ = false;
}
