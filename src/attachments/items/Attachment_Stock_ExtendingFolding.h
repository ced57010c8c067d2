// A stock that folds while it is pushed in, and is drawn out while it is unfolded, each by swipes of its own.
// It is unfolded at every start.
#pragma once

#include "attachments/items/AttachmentBehaviour.h"
#include "state/WeaponEnums.h"

class Attachment_Stock_ExtendingFolding final : public AttachmentBehaviour {
 public:
  // Begins with the unfolded stock.
  std::string foldAnimation;
  Direction deployA = Direction::Left, resetA = Direction::Right;  // unfolds it, and folds it
  float swipeResistanceA = 0.25f;

  // Begins with the stock pushed in.
  std::string extendAnimation;
  Direction deployB = Direction::Left, resetB = Direction::Right;  // draws it out, and pushes it in
  float swipeResistanceB = 0.25f;

  void InitAttachment();
  void HandleDown();
  void HandleRelease() { restrictInputTo_ = Motion::Any; }

  HAS_OPERATIONS(Attachment_Stock_ExtendingFolding)

 private:
  enum class Motion { Any, Fold, Extension };

  bool Swiped(Motion motion, float part = 1) const;  // that part of the way at least
  void FindDirection();
  void TestForA();
  void TestForB();
  Routine HandleFold();
  Routine HandleExtend();

  bool deployedA_ = true;                 // unfolded
  bool deployedB_ = false;                // drawn out
  Motion restrictInputTo_ = Motion::Any;  // until the finger lifts
};
