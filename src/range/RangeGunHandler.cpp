/*
 * Keeps the list of grenade launchers mounted on the weapon, and sets launchersIndex to suit how
 * many there are. The other methods do no more than hand their own name to NotBuilt.
 */
#include "range/RangeGunHandler.h"

#include "engine/Log.h"

void RangeGunHandler::Init() { NotBuilt("RangeGunHandler::Init"); }

void RangeGunHandler::SwitchUnsighted() { NotBuilt("RangeGunHandler::SwitchUnsighted"); }

void RangeGunHandler::AlterMagazineCapacity(int) { NotBuilt("RangeGunHandler::AlterMagazineCapacity"); }

void RangeGunHandler::AttachSuppresor() { NotBuilt("RangeGunHandler::AttachSuppresor"); }

void RangeGunHandler::AddLauncher(Ref<Attachment_GrenadeLauncher> thisLauncher) {
  launchers.push_back(thisLauncher);
  // A single launcher is chosen directly with 0. From the second one on the index is -1, so that a
  // step forward lands on launcher 0. Each further launcher sets it back to -1, so adding one in
  // the middle of a run starts the turn afresh.
  launchersIndex = launchers.size() > 1 ? -1 : 0;
}

void RangeGunHandler::TriggerMagazineSound(MagazineSound) {
  NotBuilt("RangeGunHandler::TriggerMagazineSound");
}

void RangeGunHandler::RequestSlideSound(SlidePosition) { NotBuilt("RangeGunHandler::RequestSlideSound"); }

void RangeGunHandler::RequestMuzzleFlash() { NotBuilt("RangeGunHandler::RequestMuzzleFlash"); }

void RangeGunHandler::RequestShellEjection() { NotBuilt("RangeGunHandler::RequestShellEjection"); }

void RangeGunHandler::ResetAmmoBelt() { NotBuilt("RangeGunHandler::ResetAmmoBelt"); }

void RangeGunHandler::PlayFireSound() { NotBuilt("RangeGunHandler::PlayFireSound"); }

void RangeGunHandler::RaycastBullet() { NotBuilt("RangeGunHandler::RaycastBullet"); }

void RangeGunHandler::SubtractAmmo(int) { NotBuilt("RangeGunHandler::SubtractAmmo"); }

void RangeGunHandler::SetAmmoBeltHelper(Ref<AmmoBeltHelper>) {
  NotBuilt("RangeGunHandler::SetAmmoBeltHelper");
}
