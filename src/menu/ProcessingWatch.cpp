/*
 * Clears the backend's processing flag once it has stayed up for a minute of real time.
 */
#include "menu/ProcessingWatch.h"

#include "engine/Log.h"
#include "engine/time/Time.h"
#include "profile/backend/BR3WebClient.h"

namespace {
constexpr double Longest = 60;  // seconds
}

void ProcessingWatch::SimulateProcessing() {
  Log::Info(" Here we go");
  BR3WebClientAsync::Processing = true;
}

void ProcessingWatch::WatchProcessing() {
  // A frame that finds the flag down forgets the start, so the next transaction gets its full
  // minute.
  if (!BR3WebClientAsync::Processing) return begin_.reset();
  if (!begin_) {
    begin_ = Time::exactReal;
    Log::Warning(" Processing Initiated {}", Time::real);
  }
  if (Time::exactReal - *begin_ < Longest) return;
  Log::Warning(" We had to cancel the processing as it had hung.");
  BR3WebClientAsync::Processing = false;
}
