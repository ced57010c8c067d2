#include "simulator/SimTutorial.h"

#include <algorithm>

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "simulator/MountPoints.h"
#include "simulator/SimWeaponManager.h"

namespace {

template <typename State>
bool Lists(const std::vector<State>& states, State state) {
  return std::ranges::find(states, state) != states.end();
}

}  // namespace

void SimTutorial::Begin(bool isEndless) {
  isTutorialActive = true;
  controller_gui->ShowTutorialText(true);
  lesson_.Stop();
  lesson_ = Start(Teach(isEndless));
}

void SimTutorial::EndTutorial() {
  isTutorialActive = false;
  SetTutorialModel(SimTutModel::None);
  controller_gui->ShowTutorialText(false);
}

void SimTutorial::ToggleTutorial() { isTutorialActive ? EndTutorial() : RunEndlessTutorial(); }

int SimTutorial::GetTutorialStep(int minStep) const {
  const int steps = static_cast<int>(controller_simWeaponManager->tutorialSteps.size());
  for (int step = std::max(minStep, 0); step < steps; ++step) {
    if (CheckTutorialCriteria(step)) return step;
  }
  return -1;
}

bool SimTutorial::CheckTutorialCriteria(int step) const {
  const SimWeaponManager& weapon = *controller_simWeaponManager;
  const TutorialStep& asks = weapon.tutorialSteps.at(static_cast<size_t>(step));
  if (asks.requiresAmmo && weapon.GetAmmo() <= 0) return false;
  if (asks.requiresAntiAmmo && weapon.GetAmmo() > 0) return false;
  if (asks.requireNotFireTap && weapon.isFiring) return false;
  if (asks.requireRelease && !weapon.slideClass.releaseEngaged) return false;
  if (asks.requireAntiRelease && weapon.slideClass.releaseEngaged) return false;
  if (asks.requiresChamberState && !Lists(asks.requiredChamberStates, weapon.receiverProperties.chamberState))
    return false;
  if (asks.requiresSlideState && !Lists(asks.requiredSlideStates, weapon.slideClass.position)) return false;
  return !asks.requiresHammerState || Lists(asks.requiredHammerStates, weapon.hammerClass.hammerState);
}

void SimTutorial::UpdateTutorialText(int step) {
  const auto& steps = controller_simWeaponManager->tutorialSteps;
  const bool isKnown = step >= 0 && step < static_cast<int>(steps.size());
  controller_gui->SetTutorialText(isKnown ? steps[static_cast<size_t>(step)].stepText : "Tutorial Error");
}

void SimTutorial::SetTutorialModel(SimTutModel model) {
  Destroy(slideObj);
  Destroy(tapObj);
  slideObj = tapObj = nullptr;
  if (model == SimTutModel::None) return;
  const bool isArrow = model == SimTutModel::Arrow;
  const auto pointer =
      Resources::LoadTemplate(isArrow ? "Tutorial/Prefabs/TutorialArrow" : "Particles/PS_Tutorial_Tap");
  if (pointer) (isArrow ? slideObj : tapObj) = Instantiate(pointer, object);
}

Routine SimTutorial::Teach(bool isEndless) {
  int step = GetTutorialStep(0);
  if (step < 0) co_return;
  bool isReversable = true;
  do {
    const bool isTurningPoint = ShowStep(step);
    if (isTurningPoint && !isEndless) isReversable = false;
    co_await NextFrame();
    step = GetTutorialStep(isReversable ? 0 : step);
  } while (isTutorialActive && step >= 0);
  EndTutorial();
}

bool SimTutorial::ShowStep(int step) {
  const SimWeaponManager& weapon = *controller_simWeaponManager;
  if (weapon.safetyProperties.safetyEngaged) {
    controller_gui->SetTutorialText("Turn safety off.");
    SetTutorialModel(SimTutModel::None);
    return false;
  }
  UpdateTutorialText(step);
  switch (weapon.tutorialSteps[static_cast<size_t>(step)].stepType) {
    case TutorialStepType::Slide:
    case TutorialStepType::SlideBack:
      ShowDrag("TSlidePosA", "TSlidePosB");
      return false;
    case TutorialStepType::SlideForward:
      ShowDrag("TSlidePosB", "TSlidePosA");
      return false;
    case TutorialStepType::HandleUp:
    case TutorialStepType::HandleDown:
      SetTutorialModel(SimTutModel::None);
      return false;
    case TutorialStepType::Fire:
      ShowTap("TTriggerPos");
      return false;
    case TutorialStepType::Reload:
      ShowDrag("TReloadPosA", "TReloadPosB");
      return true;
    case TutorialStepType::SlideRelease:
      ShowTap("TReleasePos");
      return true;
    case TutorialStepType::ShotgunReload:
      return false;
  }
  return false;
}

// The arrow starts again every two seconds, and slows down towards the end of its way.
void SimTutorial::ShowDrag(std::string_view from, std::string_view to) {
  if (!slideObj) SetTutorialModel(SimTutModel::Arrow);
  const auto start = Find(from), end = Find(to);
  if (!slideObj || !start || !end) return;
  const float left = 1 - Repeat(Time::real * 0.5f, 1);
  slideObj->SetPosition(Lerp(start->Position(), end->Position(), 1 - left * left * left - 0.002f));
  slideObj->LookAt(end->Position());
}

void SimTutorial::ShowTap(std::string_view place) {
  if (!tapObj) SetTutorialModel(SimTutModel::Tap);
  const auto tapped = Find(place);
  if (tapObj && tapped) tapObj->SetPosition(tapped->Position());
}
