/*
 * Ends a clip reload in one go: it requests a feed, marks the slide as returned and the chamber as
 * loaded, and then completes the feed.
 */
#include "simulator/parts/M1GARAND_MagazineLogic.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "simulator/parts/LogicSlide.h"
#include "simulator/weapon/SimWeaponManager.h"

void M1GARAND_MagazineLogic::StripperReloadComplete() {
  Log::Info("Finished loading en bloc clip");
  Receiver().isFeeding = false;
  weaponManager->Start(weaponManager->RequestFeedFromMag(SlidePosition::Returned, false));
  Slide().position = SlidePosition::Returned;
  // The slide's own part is optional, so the shared position above is set even without one.
  if (Slide().logicController) Slide().logicController->ForceSlidePosition(SlidePosition::Returned);
  Slide().boltCycled = false;
  Receiver().chamberState = ChamberState::Loaded;
  weaponManager->CompleteFeed();
}

OPERATIONS(M1GARAND_MagazineLogic, StripperReloadComplete)
