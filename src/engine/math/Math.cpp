/*
 * Builds, compares and interpolates turns, directions and numbers. Directions go through
 * Normalised first, which gives Zero when there is none, and the turn builders answer that with
 * NoTurn. The interpolations share Clamp01, so a factor outside 0 to 1 stops at an end.
 */
#include "engine/math/Math.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float ShortestDirection = 1e-5f;

// fmod keeps the sign, so -90 becomes 270. A tiny negative such as -1e-9 rounds to 360 when 360 is
// added, which the last line turns into 0.
float WrapAngle(float degrees) {
  float wrapped = std::fmod(degrees, 360.0f);
  if (wrapped < 0) wrapped += 360.0f;
  return wrapped >= 360.0f ? 0.0f : wrapped + 0.0f;  // + 0 turns -0 into 0
}

}  // namespace

Quaternion FromAngles(Vector3 degrees) {
  const Vector3 half = glm::radians(degrees) * 0.5f;
  const Quaternion x{std::cos(half.x), std::sin(half.x), 0, 0};
  const Quaternion y{std::cos(half.y), 0, std::sin(half.y), 0};
  const Quaternion z{std::cos(half.z), 0, 0, std::sin(half.z)};
  return y * x * z;
}

// Reads the angles from where the axes land. Roll leaves forward alone, so pitch and yaw come from
// it; right.y and up.y are the sine and cosine of roll, both scaled by the cosine of pitch, which
// cancels. Looking up by 30 gives -30, wrapped to 330.
Vector3 ToAngles(Quaternion rotation) {
  const Vector3 right = rotation * Right, up = rotation * Up, forward = rotation * Forward;
  // Sharper near straight up and down than the arc sine.
  const float pitch = std::atan2(-forward.y, std::hypot(forward.x, forward.z));
  // Looking straight up or down, yaw and roll turn about the same axis: all of it counts as yaw.
  if (std::abs(forward.y) > 0.999999f) {
    // forward.x and forward.z are almost 0 here and give no usable yaw, so it is read from right.
    return WrapAngles(glm::degrees(Vector3(pitch, std::atan2(-right.z, right.x), 0)));
  }
  return WrapAngles(
      glm::degrees(Vector3(pitch, std::atan2(forward.x, forward.z), std::atan2(right.y, up.y))));
}

Vector3 WrapAngles(Vector3 degrees) {
  return {WrapAngle(degrees.x), WrapAngle(degrees.y), WrapAngle(degrees.z)};
}

Quaternion AroundAxis(Vector3 axis, float degrees) {
  const Vector3 direction = Normalised(axis);
  return direction == Zero ? NoTurn : glm::angleAxis(glm::radians(degrees), direction);
}

Quaternion LookRotation(Vector3 forward, Vector3 up) {
  const Vector3 z = Normalised(forward);
  if (z == Zero) return NoTurn;
  Vector3 x = Normalised(glm::cross(up, z));
  // up was parallel to z or too short. Up replaces it unless z is itself steep, where Forward is
  // far enough from parallel: for z straight up, x becomes (-1, 0, 0).
  if (x == Zero) x = Normalised(glm::cross(std::abs(z.y) < 0.9f ? Up : Forward, z));
  return glm::normalize(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

Quaternion FromTo(Vector3 from, Vector3 to) {
  const Vector3 a = Normalised(from), b = Normalised(to);
  if (a == Zero || b == Zero) return NoTurn;
  const float cosine = glm::dot(a, b);
  // For opposite directions both the cross product and 1 + cosine vanish, so it makes a half turn
  // about an axis square to a, crossing with whichever of Right and Up isn't nearly parallel to
  // it.
  if (cosine < -0.999999f) {
    return AroundAxis(glm::cross(std::abs(a.x) < 0.9f ? Right : Up, a), 180);
  }
  const Vector3 axis = glm::cross(a, b);
  // Before normalising, this is the wanted quaternion times twice the cosine of half the angle. At
  // 90 degrees, 1 and a unit axis shrink to 0.707 each.
  return glm::normalize(Quaternion(1 + cosine, axis.x, axis.y, axis.z));
}

float AngleBetween(Vector3 a, Vector3 b) {
  const Vector3 from = Normalised(a), to = Normalised(b);
  if (from == Zero || to == Zero) return 0;
  return glm::degrees(std::acos(std::clamp(glm::dot(from, to), -1.0f, 1.0f)));
}

// A quaternion and its negative are the same turn, hence the abs; the result is 0 to 180 for unit
// quaternions.
float AngleBetween(Quaternion a, Quaternion b) {
  return glm::degrees(2 * std::acos(std::min(std::abs(glm::dot(a, b)), 1.0f)));
}

Vector3 Normalised(Vector3 vector) {
  const float length = glm::length(vector);
  return length > ShortestDirection ? vector / length : Zero;
}

float Clamp01(float value) { return std::clamp(value, 0.0f, 1.0f); }
float Lerp(float a, float b, float t) { return a + (b - a) * Clamp01(t); }
Vector2 Lerp(Vector2 a, Vector2 b, float t) { return a + (b - a) * Clamp01(t); }
Vector3 Lerp(Vector3 a, Vector3 b, float t) { return a + (b - a) * Clamp01(t); }
Colour Lerp(Colour a, Colour b, float t) {
  return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}
Quaternion Slerp(Quaternion a, Quaternion b, float t) { return glm::slerp(a, b, Clamp01(t)); }

// From 350 to 10 the difference is 20, and halfway gives 360: the result isn't wrapped. From 10 to
// 350, 340 becomes -20.
float LerpAngle(float a, float b, float t) {
  float difference = Repeat(b - a, 360);
  if (difference > 180) difference -= 360;
  return a + difference * Clamp01(t);
}

float InverseLerp(float a, float b, float value) { return a == b ? 0 : Clamp01((value - a) / (b - a)); }

float SmoothStep(float a, float b, float t) {
  const float along = Clamp01(t);
  return a + (b - a) * along * along * (3 - 2 * along);
}

float MoveTowards(float from, float to, float atMost) {
  return std::abs(to - from) <= atMost ? to : from + std::copysign(atMost, to - from);
}

Vector3 MoveTowards(Vector3 from, Vector3 to, float atMost) {
  const Vector3 way = to - from;
  const float length = glm::length(way);
  return length <= atMost || length == 0 ? to : from + way / length * atMost;
}

// floor rounds down, so negatives wrap upwards: -90 over 360 gives 270. The clamp catches rounding
// past either end.
float Repeat(float value, float length) {
  return length == 0 ? 0 : std::clamp(value - std::floor(value / length) * length, 0.0f, length);
}

float PingPong(float value, float length) { return length - std::abs(Repeat(value, length * 2) - length); }

bool AboutEqual(float a, float b) {
  return std::abs(a - b) <= 1e-6f * std::max({1.0f, std::abs(a), std::abs(b)});
}

// Scaling the columns of the turn applies the scale first, along the object's own axes, then the
// turn, then the place.
Matrix4 PoseMatrix(Vector3 place, Quaternion turn, Vector3 scale) {
  glm::mat3 axes = glm::mat3_cast(turn);
  return Matrix4(Vector4(axes[0] * scale.x, 0), Vector4(axes[1] * scale.y, 0), Vector4(axes[2] * scale.z, 0),
                 Vector4(place, 1));
}
