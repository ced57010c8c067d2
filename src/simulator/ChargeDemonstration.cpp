#include "simulator/ChargeDemonstration.h"

#include "engine/Log.h"
#include "engine/animation/Animation.h"
#include "engine/object/Operations.h"
#include "simulator/SimManager.h"
#include "simulator/parts/LogicMagazine.h"
#include "simulator/parts/LogicSlide.h"

Routine ChargeDemonstration::TutorialCharge(bool fullCharge) {
  standardSlide->SetActive(false);
  tutorialSlide->SetActive(true);
  const auto animation = WEAPON->Get<Animation>();
  // A slide that is held open has its own clip; where that has no name, the ordinary one is
  // played.
  const bool isHeldOpen = slideClass.releaseEngaged && !animationChargeLocked.empty();
  const std::string& clip = isHeldOpen ? animationChargeLocked : animationCharge;
  if (!clip.empty()) animation->Play(clip);
  co_await controller_simManager->AnimationWait(WEAPON);
  if (const auto slide = slideClass.logicController) {
    slide->OnBoltExtend();
    // Left out for half a charge, so the logic has seen the bolt extend but not return.
    if (fullCharge) slide->OnBoltReturn();
  }
  standardSlide->SetActive(true);
  // After half a charge the real slide takes over where the tutorial one stopped, so the swap
  // doesn't show as a jump.
  if (!fullCharge) standardSlide->SetPosition(tutorialSlide->Position());
  tutorialSlide->SetActive(false);
}

void ChargeDemonstration::TutorialReload() {
  Log::Info(
      " TUTORIAL RELOAD T TUTORIAL RELOAD T TUTORIAL RELOAD TTUTORIAL RELOAD TUTORIAL TUTORIAL RELOAD T "
      "TUTORIAL "
      "RELOAD T TUTORIAL RELOAD TTUTORIAL RELOAD TUTORIAL ");
  if (!controller_magazine) return;
  controller_magazine->OnMagRemove();
  Start(controller_magazine->HandleRelease());
}

OPERATIONS(ChargeDemonstration, TutorialCharge, TutorialReload)
