// The lines that all screens keep to. Places across are given for a picture of 16 to 9, and spread or close
// up with others.
#pragma once

namespace ScreenGrid {

inline constexpr float HalfWidth = 16.0f / 9;  // of the picture, whose half height is 1
inline constexpr float Edge = 1.7f;  // where a screen's plates begin and end, to both sides of the middle
inline constexpr float Gap = 0.02f;  // between them

// Beside the plates, on a picture of that half width.
constexpr float Margin(float halfWidth) { return halfWidth * (1 - Edge / HalfWidth); }

}  // namespace ScreenGrid
