// Four numbers or places that are computed at once, in the time that one would take.
#pragma once

#include <cstdint>

#include "engine/math/Math.h"

using Four = float __attribute__((ext_vector_type(4)));
// What comparisons of them give: -1 where they hold, else 0.
using FourWhole = std::int32_t __attribute__((ext_vector_type(4)));

using FourBits = std::uint32_t __attribute__((ext_vector_type(4)));

// The values are converted, not the bits: a mask lane of -1 becomes -1.0f.
inline Four ToFour(FourWhole of) { return __builtin_convertvector(of, Four); }
inline FourWhole ToWhole(Four of) { return __builtin_convertvector(of, FourWhole); }  // towards 0
inline bool Any(FourWhole of) { return __builtin_reduce_or(of) != 0; }
// A comparison with NaN is false, so b is taken there, as in Most. Between01 relies on this order:
// NaN fails against 0, becomes 0 and stays 0.
inline Four Least(Four a, Four b) { return a < b ? a : b; }
inline Four Most(Four a, Four b) { return a > b ? a : b; }
inline Four Between01(Four a) { return Least(Most(a, 0.0f), 1.0f); }
inline Four Size(Four a) { return __builtin_elementwise_abs(a); }
inline float Sum(Four a) { return a[0] + a[1] + a[2] + a[3]; }
inline Four Root(Four a) { return __builtin_elementwise_sqrt(a); }

struct FourPlaces {
  Four x, y, z;

  FourPlaces(Four x, Four y, Four z) : x(x), y(y), z(z) {}
  // Repeats one place in all four lanes. It converts implicitly, so that a single Vector3 can
  // stand in for four, as the columns of a matrix do in Dot below.
  FourPlaces(Vector3 all) : x(all.x), y(all.y), z(all.z) {}
  FourPlaces(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
      : x{a.x, b.x, c.x, d.x}, y{a.y, b.y, c.y, d.y}, z{a.z, b.z, c.z, d.z} {}

  // Gathers lane i into a new Vector3, so writing to the result changes nothing here; Set writes a
  // lane back.
  Vector3 operator[](int i) const { return {x[i], y[i], z[i]}; }
  void Set(int i, Vector3 place) { x[i] = place.x, y[i] = place.y, z[i] = place.z; }

  friend FourPlaces operator+(const FourPlaces& a, const FourPlaces& b) {
    return {a.x + b.x, a.y + b.y, a.z + b.z};
  }
  friend FourPlaces operator-(const FourPlaces& a, const FourPlaces& b) {
    return {a.x - b.x, a.y - b.y, a.z - b.z};
  }
  friend FourPlaces operator*(const FourPlaces& a, Four by) { return {a.x * by, a.y * by, a.z * by}; }
  friend FourPlaces operator*(const FourPlaces& a, Vector3 by) {
    return {a.x * by.x, a.y * by.y, a.z * by.z};
  }
  // As of a single place: by the columns of the one, and by its rows.
  friend FourPlaces operator*(const FourPlaces& a, const glm::mat3& turn) {
    // A row times a matrix is its dot product with each column. For a pure rotation this turns the
    // places the opposite way to turn * a.
    return {Dot(a, turn[0]), Dot(a, turn[1]), Dot(a, turn[2])};
  }
  // A matrix times a column takes the rows, which the transpose turns into the columns that the
  // product above reads.
  friend FourPlaces operator*(const glm::mat3& turn, const FourPlaces& a) { return a * glm::transpose(turn); }

  friend Four Dot(const FourPlaces& a, const FourPlaces& b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
  friend FourPlaces Cross(const FourPlaces& a, const FourPlaces& b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
  }
  friend Four Length(const FourPlaces& a) { return Root(Dot(a, a)); }
};
