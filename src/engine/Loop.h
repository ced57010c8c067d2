// One frame after another. What happens when is a promise to the whole game.
#pragma once

#include <limits>

class Loop {
 public:
  static void Frame(double realSeconds);

  // In seconds. A frame that takes longer is played in several steps, of which only the last one is drawn.
  static inline double longestStep = std::numeric_limits<double>::infinity();

 private:
  static void Step(double realSeconds, bool isDrawn);
};
