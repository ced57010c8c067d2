/*
 * Routes the magazine's touch handlers, access switches and reload steps to NotBuilt under their
 * own names. No state passes between them here, so no order of calls matters, and the bool
 * arguments are ignored.
 */
#include "simulator/LogicMagazine.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void LogicMagazine::FirstFrame() { NotBuilt("LogicMagazine::FirstFrame"); }

void LogicMagazine::HandleDown() { NotBuilt("LogicMagazine::HandleDown"); }

Routine LogicMagazine::HandleRelease() {
  NotBuilt("LogicMagazine::HandleRelease");
  co_return;
}

void LogicMagazine::OnMagRemove() { NotBuilt("LogicMagazine::OnMagRemove"); }

void LogicMagazine::SetMagazineAccess(bool) { NotBuilt("LogicMagazine::SetMagazineAccess"); }

void LogicMagazine::SetMagDetachState(bool) { NotBuilt("LogicMagazine::SetMagDetachState"); }

void LogicMagazine::EnableSimTriggers(bool) { NotBuilt("LogicMagazine::EnableSimTriggers"); }

Routine LogicMagazine::DisplayStripper() {
  NotBuilt("LogicMagazine::DisplayStripper");
  // Keeps this a coroutine, as callers expect a Routine to start or await.
  co_return;
}

void LogicMagazine::CheckForShotgunReload() { NotBuilt("LogicMagazine::CheckForShotgunReload"); }

void LogicMagazine::OnReloadComplete() { NotBuilt("LogicMagazine::OnReloadComplete"); }

// Goes with HAS_OPERATIONS in the class; the touch handlers aren't on the list.
OPERATIONS(LogicMagazine, EnableSimTriggers, DisplayStripper, CheckForShotgunReload, OnReloadComplete)
