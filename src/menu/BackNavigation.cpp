/*
 * The methods here hand their names to NotBuilt and change nothing themselves.
 */
#include "menu/BackNavigation.h"

#include "engine/Log.h"

void BackNavigation::TabBarBack() { NotBuilt("MenuInterface::TabBarBack"); }

void BackNavigation::AndroidBackTap() { NotBuilt("MenuInterface::AndroidBackTap"); }

Routine BackNavigation::DelayAndroidBackTap() {
  NotBuilt("MenuInterface::DelayAndroidBackTap");
  // Makes this a coroutine, which ends without waiting; a Routine can't be left by simply running
  // off the end of a plain function.
  co_return;
}

void BackNavigation::ExitAndroidBack() { NotBuilt("MenuInterface::ExitAndroidBack"); }

Routine BackNavigation::ExitAndroidBackDelay() {
  NotBuilt("MenuInterface::ExitAndroidBackDelay");
  co_return;
}

void BackNavigation::CloseDialogueCorrectly() { NotBuilt("MenuInterface::CloseDialogueCorrectly"); }

bool BackNavigation::IsActiveTutorialPopupBlocker() const {
  NotBuilt("MenuInterface::IsActiveTutorialPopupBlocker");
  // Empty braces give false for a bool, so no blocker is reported.
  return {};
}

void BackNavigation::CloseTutorialPopupCorrectly() { NotBuilt("MenuInterface::CloseTutorialPopupCorrectly"); }
