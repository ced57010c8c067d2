/*
 * Starts its clock anew whenever the frame is shown, and clears the name once it is hidden.
 */
#include "range/replays/ReplayUIFrame.h"

#include "engine/time/Time.h"
#include "screens/UtilsHandler.h"

void ReplayUIFrame::Enabled() { startTime_ = Time::now; }

void ReplayUIFrame::EveryFrame() {
  timerLabel->SetText(UtilsHandler::ReturnTimeFloatAsFormattedString(Time::now - startTime_));
}

void ReplayUIFrame::Disabled() {
  if (usernameLabel) usernameLabel->SetText("");
}
