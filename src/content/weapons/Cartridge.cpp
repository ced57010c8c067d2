/*
 * Turns a cartridge's few measures into outlines of case and bullet, and builds both into a part
 * at a given place.
 */
#include "content/weapons/Cartridge.h"

#include <algorithm>

Outline Cartridge::Case() const {
  // A rim of 0 gives way to the base, so rimless cases need no special branch.
  const float widest = std::max(rim, base);
  return {{0, 0},
          {0, widest, 0.3f},
          {1.2f, widest, 0.2f},
          {1.6f, base * 0.86f, 0.2f},
          {2.6f, base * 0.86f, 0.2f},
          {3.4f, base * 0.99f, 0.3f},
          {shoulderAt, shoulder, 1},
          {shoulderAt + (length - shoulderAt) * 0.3f, mouth, 0.8f},
          {length, mouth, 0.1f},
          {length, mouth * 0.9f, 0.1f},
          {length - 6, mouth * 0.88f},
          {length - 6, 0}};
}

Outline Cartridge::Bullet() const {
  // The bullet starts 3 mm inside the case, which hides its rear end.
  const float radius = mouth * 0.93f, shown = whole - length;
  return {{length - 3, 0},
          {length - 3, radius},
          {length + shown * 0.3f, radius, shown},
          {whole - shown * 0.12f, radius * 0.4f, 1.2f},
          {whole, radius * 0.15f, 0.4f},
          {whole, 0}};
}

void Cartridge::AddTo(Part& part, Vector3 from, float rise) const {
  constexpr int Sides = 12;
  // Taken first, so that Bend moves only this cartridge. A rise of 0.05 lifts a tip at 93.5 by 4.7
  // mm.
  const size_t first = part.Count();
  part[Finish::Brass].Turned(Case(), 0, 0, Sides);
  part[Finish::Copper].Turned(Bullet(), 0, 0, Sides);
  part.Bend(first, [=](Vector3 at) { return from + Vector3(at.x, at.y + at.x * rise, at.z); });
}
