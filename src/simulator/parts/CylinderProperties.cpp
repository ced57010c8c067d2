/*
 * Keeps the state of a revolver's chambers in step with the cartridges shown in its model. The
 * constructor loads the rounds; for each shot the firing code reads and sets the active chamber,
 * then calls IncrementCylinder and SetCylinderRotation, in that order, since the rotation is
 * worked out from the new index.
 */
#include "simulator/parts/CylinderProperties.h"

#include <algorithm>
#include <string>

#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

CylinderProperties::CylinderProperties(Ref<SceneObject> cylinder, int capacity, std::string_view ammoToLoad)
    : cylinder(cylinder),
      increment(capacity > 0 ? 360 / capacity : 0),
      chamberStates(static_cast<size_t>(std::max(0, capacity)), ChamberState::Loaded) {
  const auto round = Resources::LoadTemplate("Ammunition/" + std::string(ammoToLoad));
  for (const auto& chamber : cylinder->Children()) {
    // There are never more shells than chambers, but there can be fewer: without a template, or
    // with too few matching children. Hence the separate bounds checks in SetActiveChamberState.
    if (!round || shells.size() == chamberStates.size()) break;
    if (!Contains(chamber->Name(), "Bullet")) continue;
    const auto loaded = Instantiate(round, chamber);
    loaded->SetLocalPosition(Zero);
    shells.emplace_back(loaded);
  }
  ResetChamberStates();
}

void CylinderProperties::IncrementCylinder() {
  ++activeChamber;
  if (activeChamber >= static_cast<int>(chamberStates.size())) activeChamber = 0;
}

void CylinderProperties::ResetChamberStates() {
  std::ranges::fill(chamberStates, ChamberState::Loaded);
  for (Shell& shell : shells) shell.SetState(ChamberState::Loaded);
}

void CylinderProperties::SetCylinderRotation() {
  // The angle is absolute: with six chambers and index 2 it is 120, whatever angle a spin left
  // behind.
  cylinder->SetLocalAngles(WithX(cylinder->LocalAngles(), static_cast<float>(increment * activeChamber)));
}

void CylinderProperties::SetActiveChamberState(ChamberState newState) {
  const auto active = static_cast<size_t>(activeChamber);
  if (active < chamberStates.size()) chamberStates[active] = newState;
  if (active < shells.size()) shells[active].SetState(newState);
}

ChamberState CylinderProperties::GetActiveChamberState() const {
  const auto active = static_cast<size_t>(activeChamber);
  // A cylinder without chambers reads as Empty, so it can't fire.
  return active < chamberStates.size() ? chamberStates[active] : ChamberState::Empty;
}
