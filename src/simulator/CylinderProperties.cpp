/*
 * Hands the name of the called member to NotBuilt; the constructor and SetActiveChamberState leave
 * their parameters unnamed because they read none of them.
 */
#include "simulator/CylinderProperties.h"

#include <cstdlib>

#include "engine/Log.h"

CylinderProperties::CylinderProperties(Ref<SceneObject>, int, std::string_view) {
  NotBuilt("CylinderProperties::CylinderProperties");
}

void CylinderProperties::IncrementCylinder() { NotBuilt("CylinderProperties::IncrementCylinder"); }

void CylinderProperties::ResetChamberStates() { NotBuilt("CylinderProperties::ResetChamberStates"); }

void CylinderProperties::SetCylinderRotation() { NotBuilt("CylinderProperties::SetCylinderRotation"); }

void CylinderProperties::SetActiveChamberState(ChamberState) {
  NotBuilt("CylinderProperties::SetActiveChamberState");
}

ChamberState CylinderProperties::GetActiveChamberState() const {
  NotBuilt("CylinderProperties::GetActiveChamberState");
  // A value-initialized ChamberState, the same for any cylinder, so it says nothing about a real
  // chamber.
  return {};
}
