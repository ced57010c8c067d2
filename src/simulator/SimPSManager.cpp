/*
 * Both the events and the wake-up hand their own qualified name to NotBuilt; the suppressor
 * argument is left unread.
 */
#include "simulator/SimPSManager.h"

#include <cstdlib>

#include "engine/Log.h"

void SimPSManager::Wake() { NotBuilt("SimPSManager::Wake"); }

void SimPSManager::UpdateSuppressor(bool) { NotBuilt("SimPSManager::UpdateSuppressor"); }

void SimPSManager::EmitMuzzle() { NotBuilt("SimPSManager::EmitMuzzle"); }

void SimPSManager::EmitEjection() { NotBuilt("SimPSManager::EmitEjection"); }
