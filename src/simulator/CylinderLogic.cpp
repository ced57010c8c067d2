/*
 * Passes the qualified name of the called member to NotBuilt and touches no cylinder state;
 * HandleLatch does so as a coroutine.
 */
#include "simulator/CylinderLogic.h"

#include <cstdlib>

#include "engine/Log.h"

void CylinderLogic::Wake() { NotBuilt("CylinderLogic::Wake"); }

void CylinderLogic::PhysicsStep() { NotBuilt("CylinderLogic::PhysicsStep"); }

void CylinderLogic::HandleCylinder() { NotBuilt("CylinderLogic::HandleCylinder"); }

Routine CylinderLogic::HandleLatch() {
  NotBuilt("CylinderLogic::HandleLatch");
  // Without a co_ keyword in its body this would be a plain function that owes its caller a
  // Routine.
  co_return;
}
