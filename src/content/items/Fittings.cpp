/*
 * Adds shapes that mountable items share to a part or model of the caller. The functions keep no
 * state: they turn a few measures into outlines, which Part then stretches into a solid or, with
 * Turned, spins around an axis along the weapon. An outline for Turned is a row of distances along
 * the weapon, each with a radius. Lens and AddTorch also add a part of their own, since glass and
 * light are dealt with separately from the body.
 */
#include "content/items/Fittings.h"

using enum Finish;

void Fittings::Clamp(Part& part, Finish finish, float from, float to, float high) {
  // The outline spans the rail and grips it down to -6.5. Its roof has its underside at -1, so it
  // is high + 1 thick, 8 by default.
  part[finish].Bar({{-12.8f, -6.5f, 1},
                    {-10.9f, -6.5f, 0.6f},
                    {-10.9f, -1, 0.3f},
                    {10.9f, -1, 0.3f},
                    {10.9f, -6.5f, 0.6f},
                    {12.8f, -6.5f, 1},
                    {13, 1, 1.5f},
                    {11, high, 1.5f},
                    {-11, high, 1.5f},
                    {-13, 1, 1.5f}},
                   from, to, {0.7f, 0.8f, 2});
  const float bolt = (from + to) / 2;
  // The head starts at 12, inside the clamp's flank, so no gap shows between them. The slot in the
  // next line lies on its outer face at 15.4.
  part[Steel].Plate(Circle(bolt, -3.4f, 3.4f), 12, 15.4f, {0.6f, 0.6f, 2});
  part[Bore].OnLeft(Box(bolt - 2.6f, -3.9f, bolt + 2.6f, -2.9f, 0.2f), 15.4f, 0.05f, {0.02f, 0.02f, 1});
}

void Fittings::Lens(Model& model, Finish glass, float at, float radius, float height, float aside) {
  // Beginning and ending at radius 0 closes the body. It reaches from 0.6 behind at to 1.9 in
  // front of it.
  model.Add("M_Lens")[glass].Turned(
      {{at - 0.6f, 0}, {at - 0.6f, radius}, {at, radius}, {at + 1.4f, radius * 0.5f, 60}, {at + 1.9f, 0}},
      height, aside, 28);
}

void Fittings::Pipe(Part& part, Finish finish, float from, float to, float radius, float wall, float height,
                    float aside) {
  const float inside = radius - wall;
  // As the tube is open, its outline never touches the axis and has to run back along the inside
  // to where it began. It stops 0.01 short, so the first and last points do not coincide. wall has
  // to be less than radius.
  part[finish].Turned({{from, inside, 0.3f},
                       {from, radius, 0.8f},
                       {to, radius, 0.8f},
                       {to, inside, 0.3f},
                       {from + 0.01f, inside, 0.3f}},
                      height, aside, 32);
}

void Fittings::TopKnob(Part& part, Finish finish, float at, float radius, float from, float to) {
  // For a knob from 0 to 10 the neck ends at 3 and the cap starts at 2.8, so they overlap. The
  // ridges run from 4 to 8.8; since they end a fixed 1.2 below the top, the knob has to be more
  // than 2 high.
  part[finish].Sheet(Circle(at, 0, radius * 0.86f), from, to - (to - from) * 0.7f, {0.3f, 0.3f, 1});
  part[finish].Sheet(Circle(at, 0, radius), to - (to - from) * 0.72f, to, {0.8f, 0.9f, 2});
  for (int i = 0; i < 10; ++i) {
    const float angle = glm::radians(36.0f * static_cast<float>(i));
    part[finish].Sheet(Circle(at + radius * std::cos(angle), radius * std::sin(angle), 1),
                       to - (to - from) * 0.6f, to - 1.2f, {0.3f, 0.3f, 1});
  }
}

void Fittings::SideKnob(Part& part, Finish finish, Vector2 at, float radius, float from, float to) {
  // Right is negative across the weapon, so the distances change sign and order: 10 to 20 gives a
  // neck from -13.5 to -10 and a cap from -20 to -13.
  part[finish].Plate(Circle(at.x, at.y, radius * 0.86f), -to + (to - from) * 0.65f, -from, {0.3f, 0.3f, 1});
  part[finish].Plate(Circle(at.x, at.y, radius), -to, -to + (to - from) * 0.7f, {0.8f, 0.9f, 2});
}

void Fittings::AddTorch(Model& model, Part& body, Finish finish, const Torch& torch) {
  const auto [from, to, radius, height, aside] = torch;
  const float head = to - radius * 2, thin = radius * 0.78f;
  body[finish].Turned({{from + 2, 0},
                       {from + 2, thin, 1},
                       {head - radius * 0.5f, thin, 2},
                       {head, radius, 2},
                       {to, radius, 1},
                       {to, radius - 1.6f, 0.3f},
                       {to - 3, radius - 2},
                       {to - 3, 0}},
                      height, aside, 28);
  body[Rubber].Turned(
      {{from - 3, 0}, {from - 3, thin * 0.55f, 1.4f}, {from + 3, thin * 0.55f}, {from + 3, 0}}, height, aside,
      16);
  for (int i = 0; i < 3; ++i) {  // sheds heat
    // The last rib ends 11.8 in front of head, and the head is two radii long, so a radius above
    // 5.9 keeps the ribs on it.
    const float at = head + 3 + 3.6f * static_cast<float>(i);
    body[finish].Turned(
        {{at, 0}, {at, radius + 0.9f, 0.3f}, {at + 1.6f, radius + 0.9f, 0.3f}, {at + 1.6f, 0}}, height, aside,
        28);
  }
  body[Steel].Turned({{to - 3.2f, 0}, {to - 3.2f, radius - 2}, {to - 2.6f, radius - 2}, {to - 2.9f, 0}},
                     height, aside, 20);
  // The lamp sits in the hollow front, 1.2 behind the rim. Handling looks for a part with the name
  // Beam to make the torch work by touch.
  model.Add("Beam")[Lamp].Turned(
      {{to - 2.6f, 0}, {to - 2.6f, radius - 2.1f}, {to - 1.6f, radius - 2.2f}, {to - 1.2f, 0}}, height, aside,
      20);
}

void Fittings::Laser(Part& part, float front, float height, float aside) {
  part[Bore].Turned({{front - 1, 0}, {front - 1, 3}, {front + 0.1f, 3}, {front + 0.1f, 0}}, height, aside,
                    14);
  part[RedPaint].Turned({{front, 0}, {front, 1.5f}, {front + 0.3f, 0.9f}, {front + 0.4f, 0}}, height, aside,
                        12);
}

void Fittings::Handle(Part& part, Finish finish, float middle, float from, float to, float half) {
  const float high = to - from;
  const auto section = [&](float way, float deep, float wide, float lean = 0) {
    return Shape::Section{from + high * way, middle + half * deep + lean, middle - half * deep + lean,
                          half * wide, 2.4f};
  };
  part[finish].Stand({section(0, 0.98f, 0.92f), section(0.12f, 0.9f, 0.86f), section(0.45f, 1, 0.98f),
                      section(0.8f, 0.94f, 0.92f), section(1, 1.08f, 1.02f)},
                     3, 24);
  for (int i = 0; i < 7; ++i) {
    // high is negative for a handle that hangs down, which carries the rings down with it. The
    // thickness needs std::abs, or each ring's lower and upper ends would change places.
    const float at = from + high * (0.22f + 0.095f * static_cast<float>(i)), thick = std::abs(high) * 0.018f;
    part[finish].Sheet(Circle(middle, 0, half * 1.01f), at - thick, at + thick, {0.9f, 0.9f, 2});
  }
}
