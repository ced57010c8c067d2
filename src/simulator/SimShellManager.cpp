/*
 * Hands the qualified name of the called method to NotBuilt, from the two start-up hooks to the
 * shell and magazine events; arguments are left unread.
 */
#include "simulator/SimShellManager.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void SimShellManager::Wake() { NotBuilt("SimShellManager::Wake"); }

void SimShellManager::FirstFrame() { NotBuilt("SimShellManager::FirstFrame"); }

void SimShellManager::EjectShell(ChamberState) { NotBuilt("SimShellManager::EjectShell"); }

void SimShellManager::HideAllShells() { NotBuilt("SimShellManager::HideAllShells"); }

void SimShellManager::OnMagEmpty() { NotBuilt("SimShellManager::OnMagEmpty"); }

void SimShellManager::OnMagReload() { NotBuilt("SimShellManager::OnMagReload"); }

void SimShellManager::OnFeedComplete() { NotBuilt("SimShellManager::OnFeedComplete"); }

void SimShellManager::ToggleShotgunLoading(bool) { NotBuilt("SimShellManager::ToggleShotgunLoading"); }

// Pairs with HAS_OPERATIONS in the class, and lists ToggleShotgunLoading alone.
OPERATIONS(SimShellManager, ToggleShotgunLoading)
