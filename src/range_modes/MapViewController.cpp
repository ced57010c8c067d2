/*
 * Opens the map in a fixed order: present and isTutorialFinished are set first, prompts wait for a
 * finished tutorial, and the selection is restored last.
 */
#include "range_modes/MapViewController.h"

#include "menu/TutorialLink.h"
#include "state/ActiveWeaponHandler.h"

void MapViewController::FirstFrame() {
  present = this;
  isTutorialFinished = Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded();
  ActiveWeaponHandler::CheckActiveWeapon();
  if (!AreTabsOpen()) CheckTutorialIndex();
  SetupPrefabs();
  GenerateLadderButtons();
  scrollList->fingerScrolls = AreTabsOpen();
  if (isTutorialFinished) CheckPrompts();
  GenerateDailyEvents();
  RestoreSelection();
}
