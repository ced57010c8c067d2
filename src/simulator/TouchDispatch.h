// Hands touches on the weapon to the part that they belong to, by the name of the touched collider.
#pragma once

#include "simulator/weapon/WeaponState.h"

class TouchDispatch : public virtual WeaponState {
 public:
  bool hitAttachment = false;        // the touch began on a mounted item
  bool hitCustomController = false;  // ... or on something that handles its touches itself
  bool attachmentsInteractive = true;
  Ref<SceneObject> attachmentObject;
  bool attachmentCheckDone = false;
  bool isInputRestricted = false;  // only the collider of that name is served
  std::string inputRestrictedTo;

  void HandleDown();     // in every frame of a touch on the weapon
  void HandleRelease();  // once at its end
  Routine HandleWeaponInteraction(std::string objectHit);
  void CheckForAttachment();
  void RestrictInput(const std::string& triggerName);
  void ReleaseInputRestrict() { isInputRestricted = false; }
  void SetAttachmentInteraction(bool interactive) { attachmentsInteractive = interactive; }

 private:
  void ReleasePart(const std::string& touched);
};
