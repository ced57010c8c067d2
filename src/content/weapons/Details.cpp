/*
 * Builds the small fittings of weapons by adding shapes to a part that the caller owns. Fittings
 * on the sides go through Put, which picks the right, the left or both. Engrave turns text into
 * strokes from a table and mirrors them for the left side. Rail and Slots build their shapes in a
 * plain position first, then use Part::Bend to turn what they have just added. Dark openings are
 * thin bodies in the Bore finish and remove no material.
 */
#include "content/weapons/Details.h"

#include <algorithm>
#include <cmath>

namespace {

// Sides passes both tests and so yields two shapes with the same outline. The outline is not
// mirrored, so anything that must read correctly from either side needs a call for each.
void Put(Shape& shape, Details::On on, const Outline& outline, float surface, float height, Edge edge) {
  if (on != Details::On::Left) shape.OnRight(outline, surface, height, edge);
  if (on != Details::On::Right) shape.OnLeft(outline, surface, height, edge);
}

// Strokes between points of a grid, three wide and five high: "0025" runs from the bottom left to (2, 5).
struct Letter {
  char letter;
  // Four digits to a stroke: x and y of its start, then x and y of its end. Engrave reads them
  // without checking, so an entry needs exactly four digits and two different ends.
  std::vector<const char*> strokes;
};

// clang-format off
const Letter Letters[] = {
    {'0', {"0030", "3035", "3505", "0500"}}, {'1', {"2025", "1425"}},
    {'2', {"3000", "0033", "3335", "3505"}}, {'3', {"0030", "3035", "3505", "1333"}},
    {'4', {"2025", "2502", "0232"}},         {'5', {"0030", "3033", "3303", "0305", "0535"}},
    {'6', {"0030", "3033", "3303", "0005", "0535"}}, {'7', {"0535", "3510"}},
    {'8', {"0030", "3035", "3505", "0500", "0333"}}, {'9', {"0030", "3035", "3505", "0502", "0232"}},
    {'A', {"0015", "1530", "0222"}},         {'G', {"3505", "0500", "0030", "3032", "3222"}},
    {'M', {"0005", "0512", "1235", "3530"}}, {'R', {"0005", "0535", "3532", "3202", "1230"}},
    {'V', {"0510", "1035"}},                 {'X', {"0035", "0530"}},
    {'x', {"0033", "0330"}},                 {'K', {"0005", "0235", "1330"}},
};
// clang-format on

Outline Stroke(Vector2 from, Vector2 to, float wide) {
  // Half the stroke's width, in the stroke's direction. Both ends are lengthened by it, so strokes
  // that meet at a corner fill it. Equal ends would have no direction and give invalid numbers.
  const Vector2 along = glm::normalize(to - from) * wide / 2.0f, across(-along.y, along.x);
  Outline stroke;
  // Across is taken from the stroke's own direction, so the corners run the same way round for
  // mirrored letters too.
  for (const Vector2& corner :
       {from - along - across, to + along - across, to + along + across, from - along + across}) {
    stroke.push_back({corner.x, corner.y, 0.02f});
  }
  return stroke;
}

}  // namespace

void Details::Engrave(Part& part, std::string_view text, Vector2 at, float height, float surface, On on) {
  // The two sides need different x directions, so the left is done by a call of its own and the
  // rest of this one does the right.
  if (on == On::Sides) {
    Engrave(part, text, at, height, surface, On::Left);
    on = On::Right;
  }
  constexpr float Apart = 4.4f, Deep = 0.04f;                            // of the grid; millimetres
  const float grid = height / 5, along = on == On::Left ? -grid : grid;  // the left side is read backwards
  // A letter is 3 wide with a gap of 1.4, and the last gap does not count. "50 MAG" is 6 * 4.4 -
  // 1.4 = 25 wide and starts at -12.5; at a height of 5 mm that makes 25 mm.
  float x = -(static_cast<float>(text.size()) * Apart - 1.4f) / 2;
  for (const char letter : text) {
    // A character that the table lacks gets no strokes but still takes up its width. This is how a
    // space works, and a misspelt or unsupported letter leaves a gap without any error.
    const auto found = std::ranges::find(Letters, letter, &Letter::letter);
    for (const char* stroke : found != std::end(Letters) ? found->strokes : std::vector<const char*>()) {
      const auto point = [&](int i) {
        const float right = x + static_cast<float>(stroke[i] - '0'),
                    up = static_cast<float>(stroke[i + 1] - '0') - 2.5f;
        return at + Vector2(right * along, up * grid);
      };
      Put(part[Finish::Bore], on, Stroke(point(0), point(2), height * 0.11f), surface, Deep,
          {0.01f, 0.02f, 1});
    }
    x += Apart;
  }
}

void Details::Pin(Part& part, Finish finish, Vector2 at, float radius, float surface, On on) {
  Put(part[finish], on, Circle(at.x, at.y, radius), surface, 0.3f, {0.35f, 0.3f, 1});
}

void Details::Screw(Part& part, Finish finish, Vector2 at, float radius, float surface, On on,
                    float degrees) {
  constexpr float Height = 0.6f;
  Put(part[finish], on, Circle(at.x, at.y, radius), surface, Height, {0.5f, 0.4f, 2});
  const float angle = glm::radians(degrees);
  // The slot spans 86% of the head's radius. Its half width is 16% of it but at least 0.35 mm: a
  // radius of 4 gives 0.64, while a radius of 2 would give 0.32 and gets 0.35.
  const Vector2 along = Vector2(std::cos(angle), std::sin(angle)) * radius * 0.86f,
                across = Vector2(-std::sin(angle), std::cos(angle)) * std::max(0.35f, radius * 0.16f);
  Outline slot;
  for (const Vector2& corner : {along + across, across - along, -along - across, along - across}) {
    slot.push_back({at.x + corner.x, at.y + corner.y, 0.1f});
  }
  // Measured from the same surface as the head, the slot ends 0.04 mm above it, so it is not
  // hidden inside.
  Put(part[Finish::Bore], on, slot, surface, Height + 0.04f, {0.03f, 0.03f, 1});
}

void Details::Ridges(Part& part, Finish finish, float from, float to, int count, Vector2 bottomAndTop,
                     float surface, float lean, On on) {
  // The last ridge ends before the given end, by 45% of a step. From 35 to 64 with ten ridges, the
  // step is 2.9, a ridge is 1.6 wide and the last one ends at about 62.7.
  const float apart = (to - from) / static_cast<float>(count), wide = apart * 0.55f;
  for (int i = 0; i < count; ++i) {
    const float x = from + apart * static_cast<float>(i);
    Put(part[finish], on,
        {{x, bottomAndTop.x, 0.3f},
         {x + wide, bottomAndTop.x, 0.3f},
         {x + wide + lean, bottomAndTop.y, 0.3f},
         {x + lean, bottomAndTop.y, 0.3f}},
        surface, 0.45f, {0.4f, 0.45f, 2});
  }
}

void Details::SightDot(Part& part, Finish finish, Vector3 at, float radius) {
  // A disc that faces the rear, 0.12 mm behind the given x. Its front is left open and has to lie
  // inside the sight.
  part[finish].Turned({{at.x - 0.12f, 0}, {at.x - 0.12f, radius, 0.05f}, {at.x + 0.5f, radius}}, at.y, at.z,
                      12);
}

void Details::Bore(Part& part, float mouth, float radius) {
  // A dark plug whose front closes the bore 3 mm behind the mouth. It is 0.3 mm wider than the
  // bore, so no gap shows around it.
  part[Finish::Bore].Turned(
      {{mouth - 8, 0}, {mouth - 8, radius + 0.3f}, {mouth - 3, radius + 0.3f}, {mouth - 3, 0}});
}

void Details::Spring(Part& part, Finish finish, float from, float to, float radius, float height, int coils) {
  Outline profile{{from, 0}};
  const float apart = (to - from) / static_cast<float>(coils);
  // The coils are separate rings of one turned profile, not a helix: each adds a valley at a tenth
  // of its step and a crest at half. The radius must exceed 1.2, or the valleys would reach the
  // axis.
  for (int i = 0; i < coils; ++i) {
    const float x = from + apart * static_cast<float>(i);
    profile.push_back({x + apart * 0.1f, radius - 1.2f, 0});
    profile.push_back({x + apart * 0.5f, radius + 0.4f, apart * 0.3f});
  }
  profile.push_back({to, 0});
  part[finish].Turned(profile, height, 0, 12);
}

void Details::Rail(Part& part, Finish finish, float from, float to, float surface, Facing facing,
                   float aside) {
  constexpr float Apart = 10, Tooth = 4.8f;
  // The part may already hold other shapes. Remembering the count limits the turn below to what is
  // added from here on.
  const size_t first = part.Count();
  const Edge edge{0.25f, 0.25f, 1};
  part[finish].Bar({{-7.6f, surface - 1},
                    {7.6f, surface - 1},
                    {7.6f, surface + 2.4f},
                    {10.2f, surface + 4.6f},
                    {10.2f, surface + 5.2f},
                    {-10.2f, surface + 5.2f},
                    {-10.2f, surface + 4.6f},
                    {-7.6f, surface + 2.4f}},
                   from, to, edge);
  // A tooth is added if it fits as a whole; the 0.01 allows for rounding. From 0 to 24.8, teeth
  // start at 0, 10 and 20.
  for (float x = from; x + Tooth <= to + 0.01f; x += Apart) {
    part[finish].Bar({{-10.6f, surface + 4.8f, 0.4f},
                      {10.6f, surface + 4.8f, 0.4f},
                      {8, surface + 8.4f, 0.2f},
                      {-8, surface + 8.4f, 0.2f}},
                     x, x + Tooth, edge, {}, Shape::Rounded::From);
  }
  // The rail was built facing up. These are rotations around the bore and not mirrorings, so the
  // faces keep their outward side. For rails on the sides, aside shifts the height instead of z.
  part.Bend(first, [=](Vector3 at) {
    switch (facing) {
      case Facing::Down:
        return Vector3(at.x, -at.y, aside - at.z);
      case Facing::Left:
        return Vector3(at.x, aside - at.z, at.y);
      case Facing::Right:
        return Vector3(at.x, aside + at.z, -at.y);
      default:
        return Vector3(at.x, at.y, at.z + aside);
    }
  });
}

Part& Details::AddTrigger(Model& model, Finish finish, Vector2 pin, float length, float halfWidth) {
  Part& trigger = model.Add("Trigger", {pin, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  const float x = pin.x, y = pin.y;
  trigger[finish].Plate({{x - 6, y + 2, 1},
                         {x + 6, y + 2, 1},
                         {x + 4.5f, y - length * 0.5f, 12},
                         {x + 10, y - length + 2, 1.6f},
                         {x + 6, y - length, 1.6f},
                         {x - 3.5f, y - length * 0.55f, 14}},
                        -halfWidth, halfWidth, {1.5f, 1.9f, 2});
  return trigger;
}

void Details::Slots(Part& part, float from, float to, float radius, int count, float width) {
  for (int i = 0; i < count; ++i) {
    // The half step puts the slots between the even divisions: six slots lie at 30, 90, 150
    // degrees and so on, the second one on top.
    const float angle = glm::radians(360.0f * (static_cast<float>(i) + 0.5f) / static_cast<float>(count));
    const size_t first = part.Count();
    part[Finish::Bore].Plate(Box(from, -width / 2, to, width / 2, width * 0.24f), radius - 2, radius + 0.06f,
                             {0.05f, 0.05f, 1}, {}, Shape::Rounded::To);
    // The slot was built on the left at z = radius. Turning it by the angle moves its middle to a
    // height of radius * sin and a z of radius * cos.
    part.Bend(first, [=](Vector3 at) {
      return Vector3(at.x, at.z * std::sin(angle) + at.y * std::cos(angle),
                     at.z * std::cos(angle) - at.y * std::sin(angle));
    });
  }
}

void Details::CountingHoles(Part& magazine, Vector2 first, Vector2 step, int count, float radius,
                            float surface) {
  for (int i = 0; i < count; ++i) {
    const Vector2 at = first + step * static_cast<float>(i);
    magazine[Finish::Bore].OnSides(Circle(at.x, at.y, radius), surface, 0.06f, {0.05f, 0.05f, 1});
  }
}
