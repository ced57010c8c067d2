/*
 * Sets the event map up in the order that its families need: the tutorial's state decides what is
 * open, the pages and icons are built by it, and the selection is restored last, as it scrolls to
 * and lights what has been built.
 */
#include "events/MapViewController.h"

#include "economy/ActiveWeaponHandler.h"
#include "screens/guidance/TutorialLink.h"

void MapViewController::FirstFrame() {
  present_ = this;
  isTutorialFinished = Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded();
  ActiveWeaponHandler::CheckActiveWeapon();
  if (!AreTabsOpen()) CheckTutorialIndex();
  SetupPrefabs();
  GenerateLadderButtons();
  scrollList->fingerScrolls = AreTabsOpen();
  if (isTutorialFinished) Start(CheckPrompts());
  if (!EventRules::unlockAllDailyEvents) GenerateDailyEvents();
  RestoreSelection();
}
