// The ways from a float to a whole number. NaN becomes 0, and what doesn't fit becomes the nearest int.
#pragma once

#include <cmath>
#include <limits>

namespace numbers {

inline int Saturate(double whole) {
  if (std::isnan(whole)) return 0;
  if (whole >= std::numeric_limits<int>::max()) return std::numeric_limits<int>::max();
  if (whole <= std::numeric_limits<int>::min()) return std::numeric_limits<int>::min();
  return static_cast<int>(whole);
}

}  // namespace numbers

inline int Truncate(double value) { return numbers::Saturate(std::trunc(value)); }
inline int RoundHalfEven(double value) { return numbers::Saturate(std::nearbyint(value)); }
inline int Floor(double value) { return numbers::Saturate(std::floor(value)); }
inline int Ceil(double value) { return numbers::Saturate(std::ceil(value)); }
