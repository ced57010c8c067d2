// A stock that folds and is drawn out by the same swipes, one after the other, and has a part that swipes
// across them move in steps. It is unfolded at every start.
#pragma once

#include "attachments/items/AttachmentBehaviour.h"
#include "state/WeaponEnums.h"

class Attachment_AdvancedFolding final : public AttachmentBehaviour {
 public:
  std::string animationA;       // begins with the unfolded stock
  std::string animationExtend;  // begins with the stock pushed in
  Direction swipeDeploy = Direction::Right, swipeReset = Direction::Left;
  float swipeResistanceA = 0.025f;
  Shared<Sound> soundSwipe;

  std::string animationB;
  int frameCount = 4;  // steps
  Direction swipeAdvance = Direction::Up, swipeRewind = Direction::Down;
  float swipeResistanceB = 0.025f;  // of each step
  Shared<Sound> soundScrub;

  void InitAttachment();
  void HandleDown();
  void HandleRelease() { inputRestrictedTo_ = Motion::Any; }

  HAS_OPERATIONS(Attachment_AdvancedFolding)

 private:
  enum class Motion { Any, Stock, Scrub };

  void TestForSwipe();
  void TestForScrub();
  Routine ToggleFoldAnimation();
  Routine ToggleExtendAnimation();

  bool deployedA_ = false;                  // drawn out; the item itself is deployed while it is unfolded
  int currentIndex_ = 0;                    // the present step
  Motion inputRestrictedTo_ = Motion::Any;  // until the finger lifts
};
