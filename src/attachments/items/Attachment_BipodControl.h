// A bipod that a swipe swings out or back, and whose legs a tap opens or closes. Or, without such taps, one
// that swipes open and close. It steadies the weapon while it stands out and open.
#pragma once

#include <string>

#include "attachments/items/AttachmentBehaviour.h"

class Attachment_BipodControl final : public AttachmentBehaviour {
 public:
  // Set on the item.
  std::string bipodName;  // of the model that has the hinge and, as its default clip, the legs' motion
  bool nativeAttachment = false;  // it belongs to the weapon
  float swipeResistance = 0.1f;
  Shared<Sound> collapseSound, foldSound;       // of the legs, and of the hinge
  Direction resetDirection = Direction::Right;  // the swipe back
  bool tapTriggersAnimation = true;
  int rotateRate = 5;                         // swings a second
  Direction railDirection = Direction::Down;  // the side of the weapon; mounted ones know it themselves

  void InitAttachment();
  Routine HandleDown();
  void HandleRelease();

  HAS_OPERATIONS(Attachment_BipodControl)

 private:
  Ref<SceneObject> FindBipod();
  void FindHinge(const SceneObject& bipod);
  Direction SwipeToTest() const;
  Routine RotateBipod();
  Routine ToggleBipodState();
  void HandleStateChange();

  Ref<SceneObject> hinge_;
  Quaternion resetRotation_ = NoTurn, toggleRotation_ = NoTurn;
  bool isBipodOpen_ = false, isBipodCollapsed_ = true;
  bool userSwiped_ = false;  // the present touch swung it
  bool isInitialised_ = false;
};
