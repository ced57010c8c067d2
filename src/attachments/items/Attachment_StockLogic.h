// A stock that is drawn out along the weapon, or folded by a swipe. The weapon remembers how it was left.
#pragma once

#include "attachments/items/AttachmentBehaviour.h"
#include "state/WeaponEnums.h"

class Attachment_StockLogic final : public AttachmentBehaviour {
 public:
  StockType stockType = StockType::Sliding;
  Shared<Sound> toggleSound;

  // Of a stock that folds.
  Direction foldDirection = Direction::Left;  // the other way unfolds it
  float swipeResistance = 0.25f;
  std::string toggleAnimation;  // the model's default clip when empty
  bool swapDeploy = false;      // the clip begins with the folded stock

  Routine InitAttachment();
  void HandleDown();
  void HandleRelease();
  Routine ForceState();

  HAS_OPERATIONS(Attachment_StockLogic)

 private:
  void FindParts();
  bool ListenForSwipe() const;
  Routine TriggerAnimation();
  End RestingEnd() const;
  void HandleSlidingStock();

  bool isInitDone_ = false, positionChanged_ = false;
  Ref<SceneObject> stock_;                 // the part that slides
  float stockResetZ_ = 0, stockMaxZ_ = 0;  // pushed in and drawn out
  SlidePosition stockPosition_ = SlidePosition::Returned;
  float offset_ = 0;  // from the finger to the stock
};
