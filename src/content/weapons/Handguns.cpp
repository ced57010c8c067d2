#include "content/weapons/Handguns.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

namespace {

// Where a line crosses an outline, as distances along the line.
std::vector<float> Crossings(const Outline& field, Vector2 from, Vector2 way) {
  const Vector2 across(-way.y, way.x);
  std::vector<float> crossings;
  for (size_t i = 0; i < field.size(); ++i) {
    const Corner &corner = field[i], &next = field[(i + 1) % field.size()];
    const Vector2 a = Vector2(corner.x, corner.y) - from, b = Vector2(next.x, next.y) - from;
    const float before = glm::dot(a, across), after = glm::dot(b, across);
    if ((before > 0) == (after > 0)) continue;
    crossings.push_back(glm::dot(glm::mix(a, b, before / (before - after)), way));
  }
  std::ranges::sort(crossings);
  return crossings;
}

}  // namespace

void Handguns::Checkering(Part& part, const Outline& field, float surface, float apart, float steep) {
  constexpr float Shortest = 1.5f, Wide = 0.17f, Deep = 0.03f, Farthest = 100;
  const Vector2 middle(field.front().x, field.front().y);
  for (const float degrees : {steep, 180 - steep}) {
    const Vector2 way(std::cos(glm::radians(degrees)), std::sin(glm::radians(degrees))),
        across(-way.y, way.x);
    for (float aside = -Farthest; aside < Farthest; aside += apart) {
      const Vector2 from = middle + across * aside;
      const std::vector<float> crossings = Crossings(field, from, way);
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

void Handguns::Rail(Part& part, Finish finish, float from, float to, float root, Hangs hangs) {
  constexpr float Pitch = 10, Lug = 5.3f;
  const float up = hangs == Hangs::Above ? 1.0f : -1.0f;
  const auto profile = [&](float top) {
    return Outline{{-7.6f, root - up, 0.2f},
                   {7.6f, root - up, 0.2f},
                   {7.6f, root + up * top, 0.3f},
                   {-7.6f, root + up * top, 0.3f}};
  };
  part[finish].Bar(profile(3.2f), from, to, {0.3f, 0.4f, 2});
  const Outline lug{{-7.6f, root + up * 0.8f, 0.3f}, {7.6f, root + up * 0.8f, 0.3f},
                    {10.5f, root + up * 3.6f, 0.4f}, {8.2f, root + up * 6.2f, 0.4f},
                    {-8.2f, root + up * 6.2f, 0.4f}, {-10.5f, root + up * 3.6f, 0.4f}};
  for (float x = from; x + Lug <= to + 0.1f; x += Pitch) part[finish].Bar(lug, x, x + Lug, {0.4f, 0.5f, 2});
}

void Handguns::RearSight(Part& part, Finish finish, float from, float to, const Notch& notch) {
  part[finish].Bar({{-notch.halfWidth, notch.bottom},
                    {notch.halfWidth, notch.bottom},
                    {notch.halfWidth, notch.top, 0.8f},
                    {notch.halfNotch, notch.top, 0.2f},
                    {notch.halfNotch, notch.top - notch.deep, 0.2f},
                    {-notch.halfNotch, notch.top - notch.deep, 0.2f},
                    {-notch.halfNotch, notch.top, 0.2f},
                    {-notch.halfWidth, notch.top, 0.8f}},
                   from, to, Crisp);
}

void Handguns::TopRound(Part& magazine, const Round& round, Vector2 base, float rise) {
  const size_t first = magazine.Count();
  const float x = base.x, bullet = round.length - round.mouth, calibre = round.neck - 0.3f;
  magazine[Finish::Brass].Turned({{x, 0},
                                  {x, round.radius, 0.4f},
                                  {x + round.shoulder, round.radius - 0.05f, 1},
                                  {x + std::min(round.shoulder + 3, round.mouth - 1), round.neck, 1},
                                  {x + round.mouth, round.neck, 0.2f},
                                  {x + round.mouth, calibre}},
                                 base.y, 0, 18);
  magazine[Finish::Copper].Turned({{x + round.mouth - 0.5f, calibre},
                                   {x + round.mouth + bullet * 0.3f, calibre, 8},
                                   {x + round.mouth + bullet * 0.75f, calibre * 0.65f, 4},
                                   {x + round.length, calibre * 0.18f, 0.8f},
                                   {x + round.length + 0.2f, 0}},
                                  base.y, 0, 18);
  magazine.Bend(first, [&](Vector3 at) { return WithY(at, at.y + (at.x - x) * rise); });
}
