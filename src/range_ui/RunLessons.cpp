/*
 * The methods pass their own names to NotBuilt and leave the lesson fields untouched.
 */
#include "range_ui/RunLessons.h"

#include "engine/Log.h"

void RunLessons::CalculateTutorialRequirements() { NotBuilt("RunLessons::CalculateTutorialRequirements"); }

void RunLessons::RangeTutorial() { NotBuilt("RunLessons::RangeTutorial"); }

void RunLessons::SetTutCounting(bool, bool) { NotBuilt("RunLessons::SetTutCounting"); }

void RunLessons::StartReloadTutBit() { NotBuilt("RunLessons::StartReloadTutBit"); }

bool RunLessons::CheckTutorial() {
  // The result is false, which by the header's reading means that no lesson goes on in place of
  // the results.
  NotBuilt("RunLessons::CheckTutorial");
  return {};
}
