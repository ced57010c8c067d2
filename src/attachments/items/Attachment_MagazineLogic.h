// A magazine that holds another number of rounds than the weapon's own.
#pragma once

#include "engine/object/Component.h"

class Attachment_MagazineLogic final : public Component {
 public:
  int myMagazineCapacity = 0;
  bool isNativeMag = false;  // so many more than the weapon's own

  void InitAttachment();
  void KillAttachment();

  HAS_OPERATIONS(Attachment_MagazineLogic)

 private:
  int CapacityBeside(int native) const { return myMagazineCapacity + (isNativeMag ? native : 0); }
  void TakeNextRound();

  Ref<SceneObject> nextRound_;  // the weapon's, which is gone with the last one
  Vector3 ownPlace_{0, 0, 0};   // in the weapon's magazine
  Quaternion ownTurn_ = NoTurn;
};
