/*
 * Counts the frames drawn in five windows of at least a second each and shows a warning when there
 * were too few. The mark that it was given is stored only after it was shown, so a check that fell
 * outside the menus or under another popup can be made again.
 */
#include "screens/FrameRateWatch.h"

#include "economy/TimegateController.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/Time.h"
#include "screens/TabBar.h"
#include "screens/popups/LargePopup.h"
#include "screens/popups/Popups.h"

Routine FrameRateWatch::MonitorFrameRate() {
  // 125 frames in five seconds are 25 a second.
  constexpr int windows = 5, fewestFrames = 125;
  if (StoredSettings::GetInt("HasGivenPerformanceWarning") == 1) co_return;
  int frames = 1;  // this one
  for (int window = 0; window < windows; ++window) {
    const float begin = Time::now;
    do {
      co_await NextFrame();
      ++frames;
    } while (Time::now - begin <= 1);
  }
  if (frames >= fewestFrames || Menu<TabBar>()->IsTutorialPopupActive()) co_return;
  // Next time, rather than over another popup or a run.
  if (StoredSettings::GetInt("HasGivenPerformanceWarning") == 1) co_return;  // by an earlier watch
  if (!TimegateController::IsPlayerInMenus() || !Menu<Popups>()->IsFree()) co_return;
  Menu<LargePopup>()->ShowGenericLargePopup(
      "LOW PERFORMANCE WARNING",
      "Your device's performance is low. You can lower the gfx quality from the Options menu.");
  StoredSettings::SetInt("HasGivenPerformanceWarning", 1);
}
