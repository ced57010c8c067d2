/*
 * Works out the ten points between which a falling round flies straight, from tables of its drop
 * and of the time it takes.
 */
#include "range/weapon/BallisticPath.h"

namespace {

constexpr float InchesInAMetre = 39.37f;
constexpr std::array<float, BallisticPath::Pieces + 1> Drop = {0,      0,      5.7f,   19.7f, 43.7f, 79.4f,
                                                               129.1f, 195.6f, 282.5f, 393.6f};  // inches
constexpr std::array<float, BallisticPath::Pieces> Reached = {0,    0.1f, 0.3f, 0.4f, 0.6f,
                                                              0.8f, 1,    1.2f, 1.5f};  // seconds

}  // namespace

BallisticPath::BallisticPath(const SceneObject& eye, float pieceLength, Vector3 deviation) {
  const Vector3 from = eye.Position(), ahead = eye.Rotation() * Forward * pieceLength;
  for (size_t i = 0; i < points_.size(); ++i) {
    const float n = static_cast<float>(i);
    // The drop follows the world's vertical, however the eye is tilted. With pieces of 100 metres,
    // point 2 lies 200 metres ahead and 5.7 inches, or 0.145 metres, lower. The deviation grows
    // with n.
    points_[i] = from + (ahead + deviation) * n - Up * (Drop[i] / InchesInAMetre);
  }
}

float BallisticPath::SecondsAfter(int piece) {
  const auto i = static_cast<size_t>(piece);
  // The table holds times since the shot, so piece 2 gives 0.3 - 0.1 = 0.2 seconds. Pieces run
  // from 0 to 8.
  return i == 0 ? 0 : Reached[i] - Reached[i - 1];
}
