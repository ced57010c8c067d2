/*
 * Teaches by comparing the weapon's state with the criteria of its tutorial steps, frame by frame.
 * Begin starts the Teach coroutine, which shows the text and pointer of the current step and moves
 * to another step once the state has fitted that one for a while. Safety comes before the steps:
 * while it is on, its own instruction is shown and the step stays. The isTutorialActive flag is
 * what ends the coroutine, and SetTutorialModel keeps at most one pointer in the scene.
 */
#include "simulator/SimTutorial.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/physics/Physics.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "simulator/InputLocks.h"
#include "simulator/MountPoints.h"
#include "simulator/parts/GunSimReceiverLogic.h"
#include "simulator/weapon/SimWeaponManager.h"

namespace {

// Places stand before the side that is seen first, and the player may have gone to the other.
Vector3 OnSeenSide(Vector3 place) {
  // Mirrors places with a negative x alone: x = -0.3 becomes 0.3 when the camera stands at a
  // positive x. A place with a positive x stays as it is.
  const bool isOtherSide = place.x < 0 && SimLinks::simCamera->object->Position().x > 0;
  return isOtherSide ? WithX(place, -place.x) : place;
}

template <typename State>
bool Lists(const std::vector<State>& states, State state) {
  return std::ranges::find(states, state) != states.end();
}

}  // namespace

// The flag must be up before Teach tests it at the end of its first round. The former lesson is
// stopped first, as two would move the same pointer and text.
void SimTutorial::Begin(bool isEndless) {
  isTutorialActive = true;
  controller_gui->ShowTutorialText(true);
  lesson_.Stop();
  lesson_ = Start(Teach(isEndless));
}

// Does not stop the coroutine: Teach finds the flag down when it next wakes, leaves its loop
// before showing another step, and calls this once more.
void SimTutorial::EndTutorial() {
  isTutorialActive = false;
  SetTutorialModel(SimTutModel::None);
  controller_gui->ShowTutorialText(false);
}

void SimTutorial::ToggleTutorial() { isTutorialActive ? EndTutorial() : RunEndlessTutorial(); }

// The order of the steps is their priority, since the first that fits wins. With four steps and
// minStep 2, steps 2 and 3 are tried; a negative minStep counts as 0.
int SimTutorial::GetTutorialStep(int minStep) const {
  const int steps = static_cast<int>(controller_simWeaponManager->tutorialSteps.size());
  for (int step = std::max(minStep, 0); step < steps; ++step) {
    if (CheckTutorialCriteria(step)) return step;
  }
  return -1;
}

// A criterion counts only if its flag is set, and those that are set must hold together, so a step
// without flags fits whatever the weapon does. The step must be an index into tutorialSteps.
bool SimTutorial::CheckTutorialCriteria(int step) const {
  const SimWeaponManager& weapon = *controller_simWeaponManager;
  const TutorialStep& asks = weapon.tutorialSteps.at(static_cast<size_t>(step));
  if (asks.requiresAmmo && weapon.GetAmmo() <= 0) return false;
  if (asks.requiresAntiAmmo && weapon.GetAmmo() > 0) return false;
  if (asks.requireNotFireTap && weapon.isFiring) return false;
  if (asks.requireRelease && !weapon.slideClass.releaseEngaged) return false;
  if (asks.requireAntiRelease && weapon.slideClass.releaseEngaged) return false;
  // One match in the list is enough. A flag that is set with an empty list can't be met; the same
  // goes for the slide, lever and hammer lists.
  if (asks.requiresChamberState && !Lists(asks.requiredChamberStates, weapon.receiverProperties.chamberState))
    return false;
  if (asks.requiresSlideState && !Lists(asks.requiredSlideStates, weapon.slideClass.position)) return false;
  if (asks.requiresLeverState && !Lists(asks.requiredLeverStates, weapon.slideClass.leverState)) return false;
  if (asks.requireOpen && !weapon.weaponIsOpen) return false;
  if (asks.requireShut && weapon.weaponIsOpen) return false;
  return !asks.requiresHammerState || Lists(asks.requiredHammerStates, weapon.hammerClass.hammerState);
}

void SimTutorial::UpdateTutorialText(int step) {
  const auto& steps = controller_simWeaponManager->tutorialSteps;
  const bool isKnown = step >= 0 && step < static_cast<int>(steps.size());
  controller_gui->SetTutorialText(isKnown ? steps[static_cast<size_t>(step)].stepText : "Tutorial Error");
}

// Both references are cleared as well as destroyed, because ShowDrag and ShowTap take an empty one
// as the sign to create the pointer. If the template isn't found it stays empty, and they try
// again in the next frame.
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

// What the weapon goes through under a finger, or on its way back to rest, is no reason to teach something
// else. Only the last step ends at once.
Routine SimTutorial::Teach(bool isEndless) {
  // In seconds of Time::now: how long another step must fit, with no finger on the weapon and
  // safety off, before the lesson turns to it.
  constexpr float Rest = 0.35f;
  int step = GetTutorialStep(0);
  if (step < 0) co_return;
  // While this holds, the search starts at step 0, so the lesson can fall back. After a turning
  // point in a lesson that isn't endless, it starts at the current step.
  bool isReversable = true;
  float fitted = Time::now;
  do {
    const bool isTurningPoint = !IsSetAside() && ShowStep(step);
    if (isTurningPoint && !isEndless) isReversable = false;
    co_await NextFrame();
    const int next = GetTutorialStep(isReversable ? 0 : step);
    // TouchDispatch raises attachmentCheckDone when it serves a press and lowers it at the
    // release, so a finger that the weapon doesn't serve holds nothing up.
    const bool isHeld = controller_simWeaponManager->attachmentCheckDone && Input::TouchCount() > 0;
    // Past the turning point, no fitting step means that the lesson is done. Before it, the same
    // result may be passing, and has to last the full rest before -1 ends the loop.
    const bool isOver = next < 0 && !isReversable;
    // Marks the last moment at which the shown step was still right. If step 2 is shown and step 0
    // begins to fit at 10.0 s, step 0 takes over at about 10.35 s; a touch in between starts the
    // count again.
    if (next == step || isHeld || IsSafe()) fitted = Time::now;
    if (Time::now - fitted >= Rest || (isOver && !IsSafe())) step = next;
  } while (isTutorialActive && step >= 0);
  EndTutorial();
}

// While a list lies before the weapon, that stands elsewhere, and nothing is done with it.
bool SimTutorial::IsSetAside() {
  const bool isBehindList = As<InputLocks>()->menuInputOnly;
  if (isBehindList) SetTutorialModel(SimTutModel::None);
  return isBehindList;
}

bool SimTutorial::IsSafe() const {
  return controller_simWeaponManager->receiverProperties.logicController->IsSafe();
}

// Called in every frame that isn't set aside, so the pointer follows places that move with the
// weapon. Reload and SlideRelease return true, which is what makes Teach stop looking back.
bool SimTutorial::ShowStep(int step) {
  if (IsSafe()) {
    ShowSafety();
    return false;
  }
  UpdateTutorialText(step);
  switch (controller_simWeaponManager->tutorialSteps[static_cast<size_t>(step)].stepType) {
    case TutorialStepType::Slide:
    case TutorialStepType::SlideBack:
      ShowDrag("TSlidePosA", "TSlidePosB");
      return false;
    case TutorialStepType::SlideForward:
      ShowDrag("TPushPosA", "TPushPosB");
      return false;
    case TutorialStepType::HandleUp:
      ShowDrag("TLiftPosA", "TLiftPosB");
      return false;
    case TutorialStepType::HandleDown:
      ShowDrag("TLowerPosA", "TLowerPosB");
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

// A cover over the action is swung open, and a lever tapped where it is now.
void SimTutorial::ShowSafety() {
  controller_gui->SetTutorialText("Turn safety off.");
  // A weapon that has this place gets a drag, and the levers below are not looked for.
  if (Find("TSafetyPosA")) return ShowDrag("TSafetyPosA", "TSafetyPosB");
  // IsSafe can hold without safetyEngaged; then the fire mode switch is the one to point at.
  const bool isLever = controller_simWeaponManager->safetyProperties.safetyEngaged;
  const auto lever = Find(isLever ? "C_Safety" : "C_FMSwitch");
  if (!lever) return SetTutorialModel(SimTutModel::None);
  // Casts from the camera through the lever's place on the screen. If something else is hit first,
  // the lever is hidden from this side, and the text says so in place of a mark.
  const auto seen = Physics::Cast(simCamera->ScreenRay(simCamera->WorldToScreen(lever->Position())), 200);
  if (seen && seen->collider->object == lever) return ShowTap(seen->point);
  controller_gui->SetTutorialText("Turn safety off.\nIt is on the other side.");
  SetTutorialModel(SimTutModel::None);
}

// The arrow starts again every two seconds, and slows down towards the end of its way.
void SimTutorial::ShowDrag(std::string_view first, std::string_view last) {
  const auto start = Find(first), end = Find(last);
  if (!start || !end) return SetTutorialModel(SimTutModel::None);
  if (!slideObj) SetTutorialModel(SimTutModel::Arrow);
  if (!slideObj) return;
  // The remaining share of the way, from 1 to 0 in two seconds. Half a second in it is 0.75, and
  // its cube of about 0.42 puts the arrow 58% along; after one second it is at 87%.
  const float left = 1 - Repeat(Time::real * 0.5f, 1);
  const Vector3 to = OnSeenSide(end->Position());
  // The 0.002 keeps the arrow just short of the end, so that LookAt still has a direction to turn
  // to.
  slideObj->SetPosition(Lerp(OnSeenSide(start->Position()), to, 1 - left * left * left - 0.002f));
  slideObj->LookAt(to);
}

// Mirrors a named place to the side in view. ShowSafety calls the other overload directly, since
// its point was hit by a ray from the camera and is already on that side.
void SimTutorial::ShowTap(std::string_view place) {
  const auto tapped = Find(place);
  tapped ? ShowTap(OnSeenSide(tapped->Position())) : SetTutorialModel(SimTutModel::None);
}

void SimTutorial::ShowTap(Vector3 place) {
  if (!tapObj) SetTutorialModel(SimTutModel::Tap);
  if (tapObj) tapObj->SetPosition(place);
}
