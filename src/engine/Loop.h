// One frame after another. What happens when is a promise to the whole game.
#pragma once

class Loop {
 public:
  static void Frame(double realSeconds);
};
