#include "engine/platform/Processors.h"

#include <unistd.h>

void Processors::StandBack() {
  constexpr int Steps = 10;  // of 19
  if (gettid() == getpid()) return;
  [[maybe_unused]] const int priority = nice(Steps);  // on Linux of this thread alone
}

void Processors::End() {
  hasEnded = true;
  const std::scoped_lock nobodyWorks(work_);
}
