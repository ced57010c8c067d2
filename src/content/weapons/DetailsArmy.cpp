/*
 * Adds fittings that are bent around tubes or made of wire. EngraveTube lets Engrave write flat
 * letters, then bends those letters onto the curve. TubeWall makes the outline of a wall between
 * two angles, and TubeSlot draws a thin dark one as an opening.
 */
#include "content/weapons/DetailsArmy.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "engine/math/Numbers.h"

void Details::SlingLoop(Part& part, Finish finish, Vector2 top, float halfWidth, float high, float lean) {
  constexpr float Wire = 1.7f;
  const auto at = [&](float down, float aside) {
    return Shape::Knot{{top.x + lean * down, top.y - high * down, aside * halfWidth}, Wire};
  };
  part[finish].Hose({at(0, 0.4f), at(0.1f, 0.95f), at(0.9f, 0.95f), at(1, 0), at(0.9f, -0.95f),
                     at(0.1f, -0.95f), at(0, -0.4f)},
                    6);
}

void Details::EngraveTube(Part& part, std::string_view text, Vector2 at, float height, float radius, On on) {
  // The second term is the arc's rise above a chord as long as the letters are high: height 5 on
  // radius 20 gives 0.16, so the letters start 0.28 mm out.
  const float proud = 0.12f + height * height / (8 * radius);  // straight strokes stay above it
  const size_t letters = part.Count();
  Engrave(part, text, at, height, radius + proud, on);
  part.Bend(letters, [radius](Vector3 point) {
    // The tube's axis is taken to be at y = 0. Letters must stay within the radius in height, or
    // the root has no real value.
    const float away = radius - std::sqrt(radius * radius - point.y * point.y);
    return WithZ(point, point.z - std::copysign(away, point.z));
  });
}

void Details::Knob(Part& part, Finish finish, Vector2 at, float radius, float from, float to) {
  constexpr int Teeth = 9;
  Outline rim;
  for (int i = 0; i < 2 * Teeth; ++i) {
    // Eighteen points, 20 degrees apart, switch between the full radius and 0.9 mm less, which
    // makes nine teeth.
    const float angle = glm::pi<float>() * static_cast<float>(i) / Teeth, away = radius - (i % 2 ? 0.9f : 0);
    rim.push_back({at.x + away * std::cos(angle), at.y + away * std::sin(angle), 0.2f});
  }
  part[finish].Plate(rim, from, to, {0.6f, 0.6f, 2});
}

Outline Details::TubeWall(float inner, float outer, Vector2 degrees, float height, float aside) {
  constexpr float Longest = 20, Crisp = 0.1f;
  // Pieces span at most 20 degrees, as one round corner covers one piece: 90 degrees make five of
  // 18. Equal angles still give one piece.
  const int pieces = std::max(1, Ceil(std::abs(degrees.y - degrees.x) / Longest));
  const float step = (degrees.y - degrees.x) / static_cast<float>(pieces);
  Outline wall;
  const auto add = [&](float angle, float away, float round) {
    const float turn = glm::radians(angle);
    wall.push_back({aside - away * std::sin(turn), height + away * std::cos(turn), round});
  };
  // Corners outside the circle, as round as the circle itself, leave just its arc.
  const float beyond = 1 / std::cos(glm::radians(step / 2));
  add(degrees.x, outer, Crisp);
  for (int i = 0; i < pieces; ++i)
    add(degrees.x + step * (static_cast<float>(i) + 0.5f), outer * beyond, outer);
  add(degrees.y, outer, Crisp);
  add(degrees.y, inner, Crisp);
  // The inner arc runs backwards so that the outline closes without crossing itself.
  for (int i = pieces - 1; i >= 0; --i)
    add(degrees.x + step * (static_cast<float>(i) + 0.5f), inner * beyond, inner);
  add(degrees.x, inner, Crisp);
  return wall;
}

void Details::TubeSlot(Part& part, float from, float to, float radius, Vector2 degrees, float height) {
  part[Finish::Bore].Bar(TubeWall(radius - 1, radius + 0.1f, degrees, height), from, to, {0.02f, 0.02f, 1});
}
