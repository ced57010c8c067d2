/*
 * Folds and extends a stock by two clips, with the first part of a swipe deciding which motion the
 * touch is for. FindDirection sets restrictInputTo_, and later calls of HandleDown test only that
 * motion until the release resets it. Each motion changes its state only while the other allows
 * it, so the stock is never both folded and drawn out.
 */
#include "attachments/items/Attachment_Stock_ExtendingFolding.h"

#include "engine/object/Operations.h"
#include "simulator/SimManager.h"

void Attachment_Stock_ExtendingFolding::InitAttachment() {
  if (LinkToItem()) RideOn(PartOfModel("Z_Hinge"));
  TakeName();
}

void Attachment_Stock_ExtendingFolding::HandleDown() {
  switch (restrictInputTo_) {
    case Motion::Any:
      return FindDirection();
    case Motion::Fold:
      return TestForA();
    case Motion::Extension:
      return TestForB();
  }
}

bool Attachment_Stock_ExtendingFolding::Swiped(Motion motion, float part) const {
  // A part of 0.5 turns a resistance of 0.25 into 0.125, so the motion is picked before the swipe
  // is long enough to play it.
  if (motion == Motion::Fold)
    return simManager->TestForSwipe(swipeResistanceA * part, deployedA_ ? resetA : deployA);
  return simManager->TestForSwipe(swipeResistanceB * part, deployedB_ ? resetB : deployB);
}

void Attachment_Stock_ExtendingFolding::FindDirection() {
  for (const Motion motion : {Motion::Fold, Motion::Extension}) {
    // If both motions match, Extension wins, being tested last.
    if (Swiped(motion, 0.5f)) restrictInputTo_ = motion;
  }
}

void Attachment_Stock_ExtendingFolding::TestForA() {
  // A stock that is drawn out cannot fold, so the touch is handed over to the other motion.
  if (deployedB_) {
    restrictInputTo_ = Motion::Extension;
  } else if (Swiped(Motion::Fold)) {
    Start(HandleFold());
  }
}

void Attachment_Stock_ExtendingFolding::TestForB() {
  if (!deployedA_) {
    restrictInputTo_ = Motion::Fold;
  } else if (Swiped(Motion::Extension)) {
    Start(HandleExtend());
  }
}

Routine Attachment_Stock_ExtendingFolding::HandleFold() {
  deployedA_ = !deployedA_;
  // The clip begins unfolded, so it runs to its finish when the stock has just been folded.
  return PlayWithinTouch(foldAnimation, FinishIf(!deployedA_));
}

Routine Attachment_Stock_ExtendingFolding::HandleExtend() {
  deployedB_ = !deployedB_;
  return PlayWithinTouch(extendAnimation, FinishIf(deployedB_));
}

OPERATIONS(Attachment_Stock_ExtendingFolding, InitAttachment, HandleDown, HandleRelease)
