/*
 * Adds details to a part that the caller already has: crossed grooves on a grip, lugged rails on
 * both sides, and a slotted sleeve at the muzzle. Nothing is kept between calls. Checkering sends
 * parallel lines over the field in two mirrored directions and uses Crossings to find the
 * stretches that lie inside it. FlashHider lays each slot out flat and then bends it around the
 * sleeve.
 */
#include "content/weapons/Handguns.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/weapons/Details.h"

namespace {

// Where a line crosses an outline, as distances along the line.
std::vector<float> Crossings(const Outline& field, Vector2 from, Vector2 way) {
  const Vector2 across(-way.y, way.x);
  std::vector<float> crossings;
  for (size_t i = 0; i < field.size(); ++i) {
    const Corner &corner = field[i], &next = field[(i + 1) % field.size()];
    const Vector2 a = Vector2(corner.x, corner.y) - from, b = Vector2(next.x, next.y) - from;
    const float before = glm::dot(a, across), after = glm::dot(b, across);
    // Zero counts as below, so a line through a corner is not counted twice where the outline
    // passes from one side to the other. A closed outline thus gives an even number of crossings,
    // and the division below never meets equal values.
    if ((before > 0) == (after > 0)) continue;
    // With before = 3 and after = -1 the crossing is 0.75 of the way from a to b. The result is a
    // true distance only if way has length 1.
    crossings.push_back(glm::dot(glm::mix(a, b, before / (before - after)), way));
  }
  std::ranges::sort(crossings);
  return crossings;
}

}  // namespace

void Handguns::Checkering(Part& part, const Outline& field, float surface, float apart, float steep) {
  constexpr float Shortest = 1.5f, Wide = 0.17f, Deep = 0.03f, Farthest = 100;
  // The field's first corner serves as the middle, so whatever lies more than 100 from it,
  // measured across the lines, gets no grooves.
  const Vector2 middle(field.front().x, field.front().y);
  for (const float degrees : {steep, 180 - steep}) {
    const Vector2 way(std::cos(glm::radians(degrees)), std::sin(glm::radians(degrees))),
        across(-way.y, way.x);
    for (float aside = -Farthest; aside < Farthest; aside += apart) {
      const Vector2 from = middle + across * aside;
      const std::vector<float> crossings = Crossings(field, from, way);
      // Sorted crossings alternate between entering and leaving the field, so a line over a notch
      // gives four of them and two separate grooves.
      for (size_t i = 0; i + 1 < crossings.size(); i += 2) {
        if (crossings[i + 1] - crossings[i] < Shortest) continue;
        const Vector2 start = from + way * crossings[i], end = from + way * crossings[i + 1];
        Outline groove;
        for (const Vector2& at :
             {start - across * Wide, end - across * Wide, end + across * Wide, start + across * Wide})
          groove.push_back({at.x, at.y, 0.02f});
        part[Finish::Bore].OnSides(groove, surface, Deep, {0.01f, 0.02f, 1});
      }
    }
  }
}

void Handguns::SideRails(Part& part, Finish finish, float from, float to, float height, float surface) {
  constexpr float Pitch = 10, Lug = 5.4f, Low = 1.4f;
  part[finish].OnSides(Box(from, height - 7, to, height + 7, 1.5f), surface, Low, {0.6f, 0.6f, 2});
  for (float x = from + 3; x + Lug < to; x += Pitch) {
    part[finish].OnSides(Box(x, height - 5.8f, x + Lug, height + 5.8f, 0.6f), surface + Low - 0.2f, 2.6f,
                         {0.6f, 0.6f, 1});
  }
}

void Handguns::FlashHider(Part& barrel, const Sleeve& sleeve) {
  const auto [from, to, radius, bore, slots] = sleeve;
  barrel[Finish::Blued].Turned({{from, 0},
                                {from, radius - 0.6f, 0.5f},
                                {from + 5, radius - 0.6f, 0.3f},
                                {from + 5.6f, radius, 0.4f},
                                {to, radius, 1.4f},
                                {to, bore, 0.8f},
                                {to - 12, bore}});
  Details::Bore(barrel, to, bore);
  for (int i = 0; i < slots; ++i) {
    // Five slots come to 18, 90, 162, 234 and 306 degrees, so one faces straight up and none
    // straight down.
    const float angle = glm::two_pi<float>() * (static_cast<float>(i) + 0.25f) / static_cast<float>(slots);
    // Taken before the slot is added, so that the bend leaves the sleeve and the slots already
    // bent alone.
    const size_t slot = barrel.Count();
    barrel[Finish::Bore].Plate(Box(from + 9, -1.7f, to - 4, 1.7f, 1.6f), 0, 1, {0.1f, 0.1f, 1});
    barrel.Bend(slot, [&](Vector3 at) {  // onto the round side
      // at.y becomes an arc on the sleeve, and at.z from 0 to 1 spans radius - 0.9 to radius +
      // 0.1, so the slot shows just above the surface.
      const float around = angle + at.y / radius, out = radius - 0.9f + at.z;
      return Vector3(at.x, out * std::sin(around), out * std::cos(around));
    });
  }
}
