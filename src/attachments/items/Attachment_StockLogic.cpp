/*
 * Works a stock that either slides under the finger or plays a folding clip after a swipe, as
 * stockType says. The deployed state lives in the base logic, and the methods here read it to
 * choose the swipe, the end of the clip and the sliding limit. InitAttachment has to find the
 * parts first, and ForceState waits for that before it poses the stock.
 */
#include "attachments/items/Attachment_StockLogic.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"
#include "simulator/parts/PartPose.h"
#include "state/DebugMode.h"

Routine Attachment_StockLogic::InitAttachment() {
  if (isInitDone_) co_return;
  DebugLog("Setting up the stock {}", object->PathName());
  LinkToItem();
  if (!baseLogic) {
    Log::Warning(" Base Logic not in parent, has this already been moved?");
    co_return;
  }
  FindParts();
  // Set before the wait, so a second call in the meantime returns at once, but after FindParts,
  // because ForceState goes ahead as soon as it is true.
  isInitDone_ = true;
  co_await NextFrame();
  TakeName();
}

void Attachment_StockLogic::FindParts() {
  switch (stockType) {
    case StockType::Sliding:
      stock_ = PartOfModel("Z_Stock");
      stockResetZ_ = Along(stock_);
      stockMaxZ_ = Along(PartOfModel("Z_StockMax"));
      return RideOn(stock_);
    case StockType::Animated:
      if (!myAnimation->Has(toggleAnimation)) toggleAnimation = myAnimation->DefaultName();
      return RideOn(PartOfModel("Z_Hinge"));
    case StockType::Rotating:
      return Log::Error("Hinge deprecated: {}", object->PathName());
  }
}

void Attachment_StockLogic::HandleDown() {
  if (stockType == StockType::Sliding) HandleSlidingStock();
  if (stockType == StockType::Animated && ListenForSwipe()) Start(TriggerAnimation());
}

void Attachment_StockLogic::HandleRelease() {
  // However often the stock met its ends during the touch, the change of position is reported
  // once, when the finger lifts.
  if (std::exchange(positionChanged_, false)) baseLogic->OnPositionChange();
}

// The assembly calls it for a stock that was left otherwise than it is modelled.
Routine Attachment_StockLogic::ForceState() {
  while (!isInitDone_) co_await NextFrame();
  const bool isInHand = baseLogic->useSimControls;
  // Without the simulator's controls, a sliding stock that is deployed stays as it is modelled;
  // only a stock pushed in is moved.
  if (stockType == StockType::Animated) {
    PoseAt(toggleAnimation, RestingEnd());
  } else if (stockType == StockType::Sliding && (isInHand || !baseLogic->isDeployed)) {
    MoveAlong(stock_, baseLogic->isDeployed ? stockMaxZ_ : stockResetZ_);
  }
  if (isInHand) baseLogic->OnPositionChange();
}

// ---- Folding

bool Attachment_StockLogic::ListenForSwipe() const {
  Direction direction = Direction::Up;
  if (foldDirection == Direction::Left || foldDirection == Direction::Right) {
    // With foldDirection Left, a deployed stock wants Left and a folded one Right. With Right it
    // is the other way round, and any other direction means Up both ways.
    const bool isLeft = (foldDirection == Direction::Left) == baseLogic->isDeployed;
    direction = isLeft ? Direction::Left : Direction::Right;
  }
  return simManager->TestForSwipe(swipeResistance, direction);
}

AttachmentBehaviour::End Attachment_StockLogic::RestingEnd() const {
  // Without swapDeploy the clip begins unfolded, so a folded stock rests at its finish and a
  // deployed one at its start.
  return FinishIf(baseLogic->isDeployed == swapDeploy);
}

Routine Attachment_StockLogic::TriggerAnimation() {
  // Comes before RestingEnd, which reads the deployed state to choose where the clip ends.
  baseLogic->OnDeploy();
  co_await PlayWhileLocked(toggleAnimation, RestingEnd(), toggleSound);
  baseLogic->OnPositionChange();
}

// ---- Sliding

void Attachment_StockLogic::HandleSlidingStock() {
  // A stock at 0.1 held at 0.5 gives an offset of -0.4, so a finger at 0.7 puts it at 0.3.
  if (TakesHold()) offset_ = Along(stock_) - simManager->GetInitialHitPoint().x;
  const float z = glm::clamp(offset_ + simManager->GetTriggerHitPoint().x, stockResetZ_, stockMaxZ_);
  MoveAlong(stock_, z);
  const SlidePosition reached = AboutEqual(z, stockMaxZ_)     ? SlidePosition::Extended
                                : AboutEqual(z, stockResetZ_) ? SlidePosition::Returned
                                                              : SlidePosition::Moving;
  // Only the moment of arriving at an end counts, not resting there or being on the way.
  if (std::exchange(stockPosition_, reached) == reached || reached == SlidePosition::Moving) return;
  // A stock drawn halfway and pushed back arrives at Returned again, but was never deployed, so
  // nothing is toggled.
  if (baseLogic->isDeployed == (reached == SlidePosition::Extended)) return;
  baseLogic->OnDeploy();
  positionChanged_ = true;
  simManager->PlaySound(toggleSound);
}

OPERATIONS(Attachment_StockLogic, InitAttachment, HandleDown, HandleRelease, ForceState)
