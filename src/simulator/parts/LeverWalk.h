// A lever that each tap moves on by one position, back and forth: 0, 1, 2, 1, 0, 1, ... The counter's
// absolute value is the present position.
#pragma once

inline int StepLever(int& counter, int positions) {
  if (positions < 2) return counter = 0;
  if (counter >= positions - 1) counter = -counter;
  ++counter;
  return counter < 0 ? -counter : counter;
}
