// Frees the interface from a backend transaction that hangs.
#pragma once

#include <optional>

#include "state/MenuDriver.h"

class ProcessingWatch : public virtual MenuDriver {
 public:
  void SimulateProcessing();

 protected:
  void WatchProcessing();  // in every frame

 private:
  std::optional<double> begin_;  // real time
};
