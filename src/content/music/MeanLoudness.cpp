#include "content/music/MeanLoudness.h"

#include <cmath>

float Music::MeanLoudness(std::span<const float> samples) {
  double sum = 1e-12;
  for (const size_t side : {0, 1}) {
    double last = 0, previous = 0, lastHigh = 0, previousHigh = 0;
    for (size_t i = side; i < samples.size(); i += 2) {
      // The head raises high tones by 4 decibels…
      const double first = samples[i] + 1.5390450962506403 * last - 0.626966855981559 * previous;
      const double shelf =
          1.5111778995687646 * first - 2.464889413360141 * last + 1.0416332735222955 * previous;
      previous = last, last = first;
      // … and the ear hardly hears the lowest.
      const double second = shelf + 1.9850896689886883 * lastHigh - 0.9851453206695515 * previousHigh;
      const double heard = second - 2 * lastHigh + previousHigh;
      previousHigh = lastHigh, lastHigh = second;
      sum += heard * heard;
    }
  }
  return static_cast<float>(-0.691 + 10 * std::log10(sum / (static_cast<double>(samples.size()) / 2)));
}
