/*
 * Steps a weapon's fire selector and keeps its lever, the fire mode and, in the simulator, the
 * slide's lock in agreement. FirstFrame looks for the selector in the model, and BindPoses ties
 * each position to the child named for its mode. ToggleFireMode then moves to the next position
 * and hands its settings on. Selector decides whose properties are used, the range gun's or the
 * weapon manager's, so the stepping is the same for both.
 */
#include "simulator/parts/FireSelect.h"

#include "engine/Text.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"
#include "simulator/parts/LeverWalk.h"
#include "simulator/parts/PartPose.h"
#include "simulator/weapon/RangeGunState.h"
#include "simulator/weapon/SimWeaponManager.h"

namespace {

// The first listed word found in the name decides; a name with none of them counts as Safe.
FireModes ModeInName(const std::string& name) {
  const std::pair<const char*, FireModes> words[] = {{"Full", FireModes::Full},
                                                     {"Semi", FireModes::Semi},
                                                     {"Safe", FireModes::Safe},
                                                     {"Burst", FireModes::Burst}};
  for (const auto& [word, mode] : words) {
    if (Contains(name, word)) return mode;
  }
  return FireModes::Safe;
}

}  // namespace

int FireSelectProperties::GetNewIndex() {
  return StepLever(currentIndex, static_cast<int>(selectFireStates.size()));
}

const FireSelectState* FireSelectProperties::Present() const {
  // The index can be negative while still naming a position, so -1 means the second entry.
  const auto position = static_cast<size_t>(std::abs(currentIndex));
  return position < selectFireStates.size() ? &selectFireStates[position] : nullptr;
}

std::optional<std::string> FireSelectProperties::GetFireModeName() const {
  const FireSelectState* const present = Present();
  if (!present) return std::nullopt;
  switch (present->fireMode) {
    case FireModes::Safe:
      return "Safe";
    case FireModes::Semi:
      return "Semi\nAuto";
    case FireModes::Full:
      return "Full\nAuto";
    case FireModes::Burst:
      return "Burst";
    case FireModes::None:
      break;
  }
  return std::nullopt;
}

void FireSelectLogic::FirstFrame() {
  if (!rangeMode) LinkTo(object);
  if (const auto root = Find("Z_FMRoot")) BindPoses(root);
}

void FireSelectLogic::BindPoses(const Ref<SceneObject>& root) {
  for (const auto& child : root->Children()) {
    const std::string& name = child->Name();
    if (name == "Z_FMSwitch" || name == "Z_FMLever" || name == "Z_FireModeSwitch") {
      fireModeLever = child;
      LetRide("C_FMSwitch", fireModeLever);  // it may sit on the slide
      continue;
    }
    for (FireSelectState& position : Selector().selectFireStates) {
      // When several children match a mode, the last one becomes its pose.
      if (position.fireMode == ModeInName(name)) position.transNode = child;
    }
  }
  // The lever starts in the pose of the present position, not of the first one.
  if (const FireSelectState* const present = Selector().Present())
    TakePose(fireModeLever, present->transNode);
}

void FireSelectLogic::ToggleFireMode() {
  FireSelectProperties& selector = Selector();
  if (!rangeMode) {
    simManager->LockInputUntilRelease();
    simManager->PlaySound(selector.toggleSound);
  }
  // An empty list would leave nothing to index below. In the simulator the click has already
  // sounded by then.
  if (selector.selectFireStates.empty()) return;
  // GetNewIndex moves the selector as well as returning the index, so it must be called just once
  // per toggle.
  const FireSelectState& position = selector.selectFireStates[static_cast<size_t>(selector.GetNewIndex())];
  if (rangeMode) {
    rangeHandler->fireMode = position.fireMode;
  } else {
    // Only the simulator's weapon has a slide to lock; the range gun takes the mode alone.
    Slide().locked = position.locksSlide;
    Receiver().fireMode = position.fireMode;
  }
  TakePose(fireModeLever, position.transNode);
}

FireSelectProperties& FireSelectLogic::Selector() const {
  return rangeMode ? rangeHandler->fireSelectProps : weaponManager->fireSelectProps;
}
