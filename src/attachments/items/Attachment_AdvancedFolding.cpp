/*
 * Works a stock whose fold and draw share one pair of swipes, while a second pair moves another
 * part in steps. HandleDown runs the tests that the present restriction allows, and a swipe of
 * half the needed length already claims the touch for one motion, until HandleRelease lifts the
 * restriction. Whether the stock is unfolded is kept in the item's isDeployed, and whether it is
 * drawn out in deployedA_.
 */
#include "attachments/items/Attachment_AdvancedFolding.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_AdvancedFolding::InitAttachment() {
  if (LinkToItem()) RideOn(PartOfModel("Z_Hinge"));
  TakeName();
}

void Attachment_AdvancedFolding::HandleDown() {
  const Motion allowed = inputRestrictedTo_;
  if (allowed != Motion::Scrub) TestForSwipe();
  if (allowed != Motion::Stock) TestForScrub();
}

// ---- Folded, unfolded, drawn out, and back

void Attachment_AdvancedFolding::TestForSwipe() {
  const bool isUnfolded = baseLogic->isDeployed;
  const auto swiped = [&](float resistance) {
    if (isUnfolded && simManager->TestForSwipe(resistance, swipeReset)) return swipeReset;
    if (!deployedA_ && simManager->TestForSwipe(resistance, swipeDeploy)) return swipeDeploy;
    return Direction::None;
  };
  if (swiped(swipeResistanceA / 2) != Direction::None) inputRestrictedTo_ = Motion::Stock;
  const Direction direction = swiped(swipeResistanceA);
  if (direction == Direction::None) return;
  // From folded, swipeDeploy first unfolds and then draws out; swipeReset first pushes in and then
  // folds. So a reset swipe moves the draw only while it is out, and a deploy swipe only once the
  // stock is unfolded.
  const bool extends = direction == swipeReset ? deployedA_ : isUnfolded;
  Start(extends ? ToggleExtendAnimation() : ToggleFoldAnimation());
}

Routine Attachment_AdvancedFolding::ToggleFoldAnimation() {
  baseLogic->OnDeploy();
  // The clip begins unfolded, so the condition is negated: folding clears isDeployed and plays to
  // the finish.
  return PlayWithinTouch(animationA, FinishIf(!baseLogic->isDeployed), soundSwipe);
}

Routine Attachment_AdvancedFolding::ToggleExtendAnimation() {
  deployedA_ = !deployedA_;
  return PlayWithinTouch(animationExtend, FinishIf(deployedA_), soundSwipe);
}

// ---- In steps

void Attachment_AdvancedFolding::TestForScrub() {
  if (simManager->TestForSwipe(swipeResistanceA / 2, swipeAdvance) ||
      simManager->TestForSwipe(swipeResistanceB / 2, swipeRewind)) {
    inputRestrictedTo_ = Motion::Scrub;
  }
  StepBySwipes({.clip = animationB,
                .count = frameCount,
                .on = swipeAdvance,
                .back = swipeRewind,
                .resistance = swipeResistanceB,
                .click = soundScrub},
               currentIndex_);
}

OPERATIONS(Attachment_AdvancedFolding, InitAttachment, HandleDown, HandleRelease)
