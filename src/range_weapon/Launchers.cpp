/*
 * Keeps the list of launchers and the index that decides whose turn it is; the firing and
 * reloading methods only pass a label to NotBuilt.
 */
#include "range_weapon/Launchers.h"

#include "engine/Log.h"

void Launchers::AddLauncher(Ref<Attachment_GrenadeLauncher> thisLauncher) {
  launchers.push_back(thisLauncher);
  // The first launcher gives 0. A second gives -1, so that stepping on by one lands on launcher 0;
  // each further one starts the turns afresh in the same way.
  launchersIndex = launchers.size() > 1 ? -1 : 0;
}

void Launchers::FireGrenade() { NotBuilt("RangeGunHandler::FireGrenade"); }

void Launchers::FireLauncher() { NotBuilt("RangeGunHandler::FireLauncher"); }

Routine Launchers::ReloadLauncher() {
  NotBuilt("RangeGunHandler::ReloadLauncher");
  co_return;
}
