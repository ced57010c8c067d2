/*
 * Keeps the range either lit or dark, with torchState as the one record of which. CheckNightMode
 * decides from the ladder whether the event is a night event, and then either names the target at
 * which the lights go out or goes dark at once. SetTorchState is the only place where the state
 * changes, and it passes the change on to swappers, hidden objects, lights and the range's lamps.
 * Whatever registers later through the Add methods is brought in line with the present state, so
 * the order of registration doesn't matter.
 */
#include "range/NightController.h"

#include <algorithm>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Ratings.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/RangeScenery.h"
#include "range/TorchSwapper.h"
#include "range/targets/RangeExtrasHandler.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

constexpr float TorchRange = 49;  // metres

// How a pack's night events begin.
enum NightMode { Lit = 0, Dark = 1 };

// The torch is as bright as what is mounted on the weapon makes it.
float TorchIntensity() {
  // Linear in the bonus: 0 still gives a faint 0.125, 0.4 gives 1.075 and 1 gives 2.5.
  const float bonus = Ratings::FLASHLIGHTACCURACYBONUS[ActiveEquipment::ACTIVEWEAPON->weaponID];
  return bonus * 2.375f + 0.125f;
}

}  // namespace

// The event's index is a float, so a night counts only on an exact match: nights 3 and 7 take in
// index 7, but not 7.5. A ladder without a list has no nights.
bool NightController::CheckNightMode(int numberOfTargets) {
  const Ladder& ladder = *GameFlow::CURRENTACTIVELADDER;
  const float event = GameFlow::CURRENTACTIVEEVENT->eventListIndex;
  const auto isPresent = [event](int night) { return static_cast<float>(night) == event; };
  if (!ladder.ladderNightEvents || std::ranges::none_of(ladder.ladderNightEvents, isPresent)) return false;
  switch (RangePacks::nightModeType.at(static_cast<size_t>(ladder.ladderPack))) {
    case Lit:
      // Whole division, so 10 targets give 2, and fewer than 4 give 0.
      trigger_ = numberOfTargets / 4;
      break;
    case Dark:
      // It is dark from the start, so no target may set it off.
      trigger_ = -1;
      SetTorchState(true);
      break;
  }
  return true;
}

void NightController::SetTorchState(bool state) {
  // Must come first, since SwitchLights reads it.
  torchState = state;
  // Swappers that are gone have to leave the list before the loop calls the rest.
  std::erase_if(torchSwappers, [](const Ref<TorchSwapper>& swapper) { return !swapper; });
  for (const Ref<TorchSwapper>& swapper : torchSwappers) swapper->TorchToggle(state);
  ToggleExcludedObjects(state);
  SwitchLights();

  const Ref<RangeScenery> range = Range<RangeScenery>();
  if (!range) return;
  for (const Ref<RangeExtrasHandler>& extra : range->rangeExtrasHandlers) {
    // Extras also include alarms, which the dark leaves alone. Lamps are put into their shot state
    // for the night and restored for the day.
    if (!extra || extra->GetMiscInfo() != "light") continue;
    state ? extra->ForcedHit() : extra->Reset();
  }
}

void NightController::SwitchLights() {
  if (currentDirLight) currentDirLight->SetEnabled(!torchState);
  if (!torchLight) return;
  torchLight->SetEnabled(torchState);
  // Worked out at each switch, so it follows the weapon that is active at that moment.
  torchLight->intensity = TorchIntensity();
  torchLight->range = TorchRange;
}

// Kept meanwhile, since nobody finds what is switched off.
void NightController::ToggleExcludedObjects(bool state) {
  if (state) {
    for (const Ref<SceneObject>& object : FindAllTagged("Exclude_NightMode")) {
      object->SetActive(false);
      excluded.push_back(object);
    }
    return;
  }
  // The list is emptied as it is taken, so a second switch to day does nothing. Objects destroyed
  // in the meantime are passed over.
  for (const Ref<SceneObject>& object : std::exchange(excluded, {})) {
    if (object) object->SetActive(true);
  }
}

void NightController::LightExplode() { AudioHandler::PlayUISound(Resources::Load<Sound>("Audio/Lightsout")); }

void NightController::AddTorchObj(Ref<TorchSwapper> torchObj) {
  torchSwappers.push_back(torchObj);
  // In the light nothing is called, and the swapper stays as it came.
  if (torchState) torchObj->TorchToggle(true);
}

void NightController::AddDirLight(Ref<Light> light) {
  currentDirLight = light;
  SwitchLights();
}

void NightController::AddTorchLight(Ref<Light> light) {
  torchLight = light;
  SwitchLights();
}
