// Vectors, turns and interpolation. y is up, z is forward, the system is left-handed, angles are degrees:
// positive yaw turns right, negative pitch looks up, and turns apply about z, then x, then y.
#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Matrix4 = glm::mat4;
using Quaternion = glm::quat;

struct Colour {
  float r = 1, g = 1, b = 1, a = 1;
  friend bool operator==(const Colour&, const Colour&) = default;
  friend Colour operator*(Colour a, Colour b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }
};

inline constexpr Vector3 Zero{0, 0, 0}, One{1, 1, 1}, Up{0, 1, 0}, Right{1, 0, 0}, Forward{0, 0, 1};
inline constexpr Quaternion NoTurn{1, 0, 0, 0};

// A vector with one component written alone.
inline Vector3 WithX(Vector3 vector, float x) { return {x, vector.y, vector.z}; }
inline Vector3 WithY(Vector3 vector, float y) { return {vector.x, y, vector.z}; }
inline Vector3 WithZ(Vector3 vector, float z) { return {vector.x, vector.y, z}; }

Quaternion FromAngles(Vector3 degrees);
Vector3 ToAngles(Quaternion rotation);  // each in 0 up to 360
Vector3 WrapAngles(Vector3 degrees);    // each in 0 up to 360
Quaternion AroundAxis(Vector3 axis, float degrees);
Quaternion LookRotation(Vector3 forward, Vector3 up = Up);
Quaternion FromTo(Vector3 from, Vector3 to);  // turns one direction onto another, the shorter way
float AngleBetween(Vector3 a, Vector3 b);     // 0 to 180
float AngleBetween(Quaternion a, Quaternion b);

// Zero for a vector too short to have a direction.
Vector3 Normalised(Vector3 vector);

// Interpolation clamps its factor to 0..1.
float Clamp01(float value);
float Lerp(float a, float b, float t);
Vector2 Lerp(Vector2 a, Vector2 b, float t);
Vector3 Lerp(Vector3 a, Vector3 b, float t);
Colour Lerp(Colour a, Colour b, float t);
Quaternion Slerp(Quaternion a, Quaternion b, float t);
float LerpAngle(float a, float b, float t);  // the shorter way round
float InverseLerp(float a, float b, float value);
float SmoothStep(float a, float b, float t);

float MoveTowards(float from, float to, float atMost);
Vector3 MoveTowards(Vector3 from, Vector3 to, float atMost);
float Repeat(float value, float length);    // wraps into 0 up to length
float PingPong(float value, float length);  // runs up to length and back
bool AboutEqual(float a, float b);          // within 1e-6, or within 1e-6 of the larger value

Matrix4 PoseMatrix(Vector3 place, Quaternion turn, Vector3 scale);
