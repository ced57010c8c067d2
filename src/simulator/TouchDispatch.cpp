/*
 * Turns a press on the weapon into calls on its parts. HandleDown uses the first served frame to
 * find out whether the touched object handles touches itself, and later frames pass the press to
 * that object or to the part named by the collider. HandleRelease clears the press and tells the
 * same receiver. The attachmentCheckDone flag ties the two together: it marks a press that was
 * served.
 */
#include "simulator/TouchDispatch.h"

#include "engine/Log.h"
#include "engine/Text.h"
#include "profile/Achievements.h"
#include "simulator/SimManager.h"
#include "simulator/parts/CylinderLogic.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/parts/LogicHammer.h"
#include "simulator/parts/LogicLidAccessMagazine.h"
#include "simulator/parts/LogicMagazine.h"
#include "simulator/parts/LogicSafety.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/parts/LogicSlidingTrigger.h"
#include "simulator/parts/LogicVerticalIronSights.h"
#include "simulator/weapon/WeaponClips.h"
#include "state/Tuning.h"

void TouchDispatch::HandleDown() {
  const std::string touched = controller_simManager->GetTriggerHit();
  // Stands before the flag is set, so that a refused press leaves it down and HandleRelease can
  // tell.
  if (isInputRestricted && touched != inputRestrictedTo) return Log::Info(" returning due to restriction");
  if (!attachmentCheckDone) {
    attachmentCheckDone = true;
    return CheckForAttachment();
  }
  if (!hitCustomController) {
    // Runs again in each further frame of the press, so a part must expect repeated calls, and an
    // interaction that waits may overlap with the next.
    Start(HandleWeaponInteraction(touched));
  } else if (attachmentObject && (attachmentsInteractive || !hitAttachment)) {
    // Switching off attachmentsInteractive silences mounted items; an object tagged WeaponCollider
    // that handles its own touches is still served.
    attachmentObject->Send("HandleDown");
  }
}

// The tag decides hitAttachment, but the name decides who is served: without "Attachment" in it,
// the touch goes on to the parts by collider name.
void TouchDispatch::CheckForAttachment() {
  const Ref<SceneObject> touched = controller_simManager->GetTriggerObjectHit();
  if (!touched) return;
  if (touched->Tag() == "AttachmentCollider") {
    hitAttachment = true;
  } else if (touched->Tag() != "WeaponCollider") {
    return;
  }
  if (!Contains(touched->Name(), "Attachment")) return;
  attachmentObject = touched;
  hitCustomController = true;
}

// Takes the name by value, since the coroutine may outlive the caller's string while it waits.
Routine TouchDispatch::HandleWeaponInteraction(std::string objectHit) {
  // With sliding triggers off, this collider falls through to the next branch and fires as
  // C_Trigger does.
  if (objectHit == "C_SlidingTrigger" && Tuning::USESLIDINGTRIGGERS) {
    controller_SlidingTrigger->HandleDown();
  } else if (objectHit == "C_Trigger" || objectHit == "C_SlidingTrigger") {
    co_await receiverProperties.logicController->HandleFiring(true);
  } else if (objectHit == "C_FMSwitch") {
    fireSelectProps.logicController->ToggleFireMode();
  } else if (objectHit == "C_Magazine") {
    controller_magazine->HandleDown();
  } else if (objectHit == "C_Hammer") {
    hammerClass.logicController->HandleDown();
  } else if (objectHit == "C_Safety") {
    safetyProperties.logicController->HandleDown();
  } else if (objectHit == "C_VerticalIronSights") {
    co_await controller_VerticalIronSights->HandleDown();
  } else if (objectHit == "C_Slide") {
    // The hammer hears of the press before the slide, on weapons that have one.
    if (hammerClass.logicController) hammerClass.logicController->HandleDown();
    slideClass.logicController->HandleDown(objectHit);
  } else if (objectHit == "C_SlideRelease") {
    slideClass.logicController->HandleDown(objectHit);
  } else if (objectHit == "C_CylinderLatch") {
    co_await cylinderLogic->HandleLatch();
  } else if (objectHit == "C_Cylinder") {
    cylinderLogic->HandleCylinder();
  } else if (objectHit == "C_Lid") {
    controller_Lid->HandleDown();
  }
}

void TouchDispatch::HandleRelease() {
  // Both flags are read and cleared before the early return, so even a refused press leaves a
  // fresh start for the next. attachmentObject keeps its old value, which counts only while
  // hitCustomController is set.
  const bool isCustom = std::exchange(hitCustomController, false);
  const bool wasServed = std::exchange(attachmentCheckDone, false);
  hitAttachment = false;
  // Reached at 10000 shots, earlier ones included: 9990 + 10 unlocks it.
  if (initialShotsFired + shotsFired > 9999) Achievements::ForceUnlock("force_10000");
  if (!wasServed) return;  // the press was restricted, and so is letting go
  if (!isCustom) {
    ReleasePart(controller_simManager->GetTriggerHit());
  } else if (attachmentObject) {
    attachmentObject->Send("HandleRelease");
  }
}

// Colliders that act on the press alone, such as C_Safety or C_Cylinder, have no branch here.
void TouchDispatch::ReleasePart(const std::string& touched) {
  if (touched == "C_Magazine") {
    Start(controller_magazine->HandleRelease());
  } else if (touched == "C_Trigger" || touched == "C_SlidingTrigger") {
    if (Tuning::USESLIDINGTRIGGERS) controller_SlidingTrigger->HandleRelease();
    receiverProperties.logicController->HandleRelease();
    // A looping fire clip needs this closing one; it follows the receiver's own release.
    if (loopStarted) As<WeaponClips>()->PlayFireAnimation(FireAnimation::EndFire);
  } else if (touched == "C_Slide") {
    Start(slideClass.logicController->HandleRelease());
    if (hammerClass.logicController) Start(hammerClass.logicController->HandleRelease());
  } else if (touched == "C_Hammer") {
    Start(hammerClass.logicController->HandleRelease());
  } else if (touched == "C_Lid") {
    controller_Lid->HandleRelease();
  }
}

// Acts from the next HandleDown on. A press already served still gets its release, as
// attachmentCheckDone stays set.
void TouchDispatch::RestrictInput(const std::string& triggerName) {
  isInputRestricted = true;
  inputRestrictedTo = triggerName;
}
