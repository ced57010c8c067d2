/*
 * Switches the receiver's burst limit on and off and poses the model's switch to match. FirstFrame
 * finds the switch and its two poses, but only where a LocalControl object exists.
 */
#include "simulator/parts/Famas_BurstToggle.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/parts/PartPose.h"

void Famas_BurstToggle::Wake() { object->Rename("C_Attachment"); }

void Famas_BurstToggle::FirstFrame() {
  if (!FindTagged("LocalControl")) return;  // on a range
  LinkToControlObject();
  const auto root = Find("Z_BurstToggleRoot");
  toggleObj_ = root->Find("Z_BurstToggle");
  togglePosA_ = root->Find("Z_ToggleOn");
  togglePosB_ = root->Find("Z_ToggleOff");
}

void Famas_BurstToggle::HandleDown() {
  simManager->LockInputUntilRelease();
  // Bound by reference, so the flip reaches the receiver logic, where CheckIfWeaponCanFire reads
  // it.
  bool& isOn = Receiver().logicController->burstToggleEnabled;
  isOn = !isOn;
  simManager->PlaySound(toggleSound);
  TakePose(toggleObj_, isOn ? togglePosA_ : togglePosB_);
}

OPERATIONS(Famas_BurstToggle, HandleDown)
