// Sights that magnify.
#include "content/items/Fittings.h"
#include "content/items/Optics.h"

using enum Finish;
using Fittings::Clamp;
using Optics::Telescope;

// Turns the body around an axis at height and aside, with x along the weapon and the eye at from.
// Everything between the ends follows from the length and the radii.
void Optics::AddTelescope(Model& model, const Telescope& scope) {
  // Bound by position, so the order must be that of Telescope's fields. Two floats that change
  // places there would still compile here.
  const auto [from, to, ocular, objective, tube, height, aside, turret, knob, finish, hasRings] = scope;
  constexpr float Wall = 2.4f;
  // The cones are longer where the radii differ more, which keeps their slope the same. For -105
  // to 112 with radii 20, 19 and 15, the eyepiece ends at -61.6, the front cone runs from 57.46 to
  // 64.26, and a turret of 0.5 lies at 3.5.
  const float length = to - from, eyeEnd = from + length * 0.2f, bell = to - length * 0.22f,
              narrow = bell - (objective - tube) * 1.7f, at = from + length * turret;
  Part& body = model.Add("Body");
  // The outline starts on the axis inside the eyepiece, goes around the outside and returns into
  // the front. This leaves a recess 5 deep at the eye and 9 deep in front, where the lenses sit.
  body[finish].Turned({{from + 5, 0},
                       {from + 5, ocular - Wall},
                       {from, ocular - Wall, 0.4f},
                       {from, ocular, 1.2f},
                       {from + 16, ocular, 0.8f},
                       {from + 17, ocular - 0.9f, 0.3f},
                       {from + 19, ocular - 0.9f, 0.3f},
                       {from + 20, ocular, 0.8f},
                       {eyeEnd, ocular, 5},
                       {eyeEnd + (ocular - tube) * 1.6f, tube, 6},
                       {narrow, tube, 8},
                       {bell, objective, 8},
                       {to, objective, 1.2f},
                       {to, objective - Wall, 0.4f},
                       {to - 9, objective - Wall},
                       {to - 9, 0}},
                      height, aside, 40);
  // The ring that changes the magnification.
  body[Rubber].Turned(
      {{eyeEnd - 12, 0}, {eyeEnd - 12, ocular + 1.2f, 1}, {eyeEnd - 3, ocular + 1.2f, 1}, {eyeEnd - 3, 0}},
      height, aside, 32);
  body[finish].Turned({{at - 17, 0},
                       {at - 17, tube + 1.5f, 2},
                       {at - 12, tube + 4, 3},
                       {at + 12, tube + 4, 3},
                       {at + 17, tube + 1.5f, 2},
                       {at + 17, 0}},
                      height, aside, 32);
  // The knobs are made as if the axis were over the middle, and only they are then moved aside.
  // What came before the count already has its place.
  const size_t knobs = body.Count();
  Fittings::TopKnob(body, finish, at, 10.5f, height + tube, height + tube + knob);
  Fittings::SideKnob(body, finish, {at, height}, 10, tube, tube + knob);
  body.Bend(knobs, [aside](Vector3 place) { return place + Vector3(0, 0, aside); });
  // Half a millimetre in front of the recess's floor, and 0.1 wider than the recess, so that no
  // gap shows around the glass.
  Fittings::Lens(model, CoatedGlass, to - 8.5f, objective - Wall + 0.1f, height, aside);
  Part& eye = model.Add("EyeLens");
  // Its middle bulges towards the eye, and its rear face goes 0.4 past the recess's floor.
  eye[CoatedGlass].Turned({{from + 3, 0},
                           {from + 4, ocular - Wall + 0.1f},
                           {from + 5.4f, ocular - Wall + 0.1f},
                           {from + 5.4f, 0}},
                          height, aside, 28);
  // The rings and their base are made around the middle and take no account of aside, so a
  // telescope that hangs to one side must come without them.
  if (!hasRings) return;
  // One base carries both rings, since many rails are shorter than the way between them.
  const float rear = std::min(eyeEnd + (ocular - tube) * 1.6f + 14, at - 30),
              front = std::max(narrow - 14, at + 32);
  Clamp(body, finish, -27, 27, 8);
  // The rings stand at least 30 behind and 32 before the turret, clear of its housing, which
  // reaches 17 both ways. In the example above they come to -39.6 and 43.46, and the base goes 12
  // past each.
  body[finish].Bar({{-9.5f, 1, 1}, {9.5f, 1, 1}, {9.5f, 11, 2}, {-9.5f, 11, 2}}, rear - 12, front + 12,
                   {1.2f, 1.4f, 2});
  for (const float ring : {rear, front}) {
    // The inner radius is 0.1 less than the tube's, so the ring closes on it.
    Fittings::Pipe(body, finish, ring - 10, ring + 10, tube + 3.6f, 3.7f, height);
    body[finish].Bar({{-10, 6, 1}, {10, 6, 1}, {12, height - tube * 0.6f, 3}, {-12, height - tube * 0.6f, 3}},
                     ring - 10, ring + 10, {0.9f, 1, 2});
    for (const float side : {-1.0f, 1.0f})
      body[finish].Bar(Box(side * (tube + 5) - 3.4f, height - 4, side * (tube + 5) + 3.4f, height + 4, 1),
                       ring - 9, ring + 9, {0.7f, 0.8f, 2});
  }
}

namespace {

// Short sights with a prism: a solid housing between two lenses.
struct Prism {
  float from, to, ocular, objective;
  float height;
  // Since low is measured from the axis, it is negative: a height of 40 with -20 and 21 gives a
  // housing from 20 to 61.
  float halfWidth, low, top;  // of the housing, from the axis
  Finish finish = Anodised;
};

// The body is returned so that each sight can add its own knobs and covers. Its rail clamp is part
// of it.
Part& AddPrism(Model& model, const Prism& prism) {
  const auto [from, to, ocular, objective, height, wide, low, top, finish] = prism;
  // The housing takes the middle half of the length: from -72 to 76 it lies between -42.4 and
  // 31.6.
  const float length = to - from, back = from + length * 0.2f, front = to - length * 0.3f;
  constexpr float Wall = 2.4f;
  Part& body = model.Add("Body");
  Clamp(body, finish, from + length * 0.25f, to - length * 0.3f, 8);
  // The foot starts inside the clamp and goes 4 into the housing.
  body[finish].Bar(
      {{-9, 5, 1}, {9, 5, 1}, {wide * 0.7f, height + low + 4, 2}, {-wide * 0.7f, height + low + 4, 2}},
      from + length * 0.27f, to - length * 0.32f, {1, 1.4f, 2});
  // Four cross-sections along the weapon; the outer two are smaller, so that the housing narrows
  // towards both tubes.
  body[finish].Body({{back, height + top * 0.8f, height + low * 0.8f, wide * 0.86f, 3.4f},
                     {back + length * 0.08f, height + top, height + low, wide, 3.6f},
                     {front - length * 0.06f, height + top, height + low, wide, 3.6f},
                     {front, height + top * 0.9f, height + low * 0.9f, wide * 0.94f, 3.2f}},
                    2.4f, 32);
  // Reaches 8 into the housing, as the front tube does from the other side, since the housing's
  // ends are drawn in and a shorter tube could leave a gap.
  body[finish].Turned({{from + 4, 0},
                       {from + 4, ocular - Wall},
                       {from, ocular - Wall, 0.4f},
                       {from, ocular, 1.2f},
                       {back + 8, ocular, 2},
                       {back + 8, 0}},
                      height, 0, 32);
  body[finish].Turned({{front - 8, 0},
                       {front - 8, objective * 0.9f, 2},
                       {front + 4, objective, 3},
                       {to, objective, 1.2f},
                       {to, objective - Wall, 0.4f},
                       {to - 7, objective - Wall},
                       {to - 7, 0}},
                      height, 0, 32);
  model.Add("EyeLens")[CoatedGlass].Turned(
      {{from + 2.6f, 0}, {from + 3.4f, ocular - Wall}, {from + 4.2f, ocular - Wall}, {from + 4.2f, 0}},
      height, 0, 24);
  Fittings::Lens(model, CoatedGlass, to - 6.5f, objective - Wall + 0.1f, height);
  return body;
}

// A glowing fibre on top gathers light for the dot.
void AddAcog(Model& model) {
  Part& body = AddPrism(model, {-72, 76, 15.5f, 20, 40, 19, -20, 21});
  // The housing's top is at 61, so the fibre lies 1 deep in it and shows 1.6.
  body[RedPaint].Plate(Box(-26, 60, 22, 62.6f, 1.2f), -2, 2, {1, 1, 2});
  Fittings::TopKnob(body, Anodised, -34, 7.5f, 58, 66);
  Fittings::SideKnob(body, Anodised, {-30, 42}, 7.5f, 17, 26);
}

void AddC79(Model& model) {
  Part& body = AddPrism(model, {-78, 70, 17, 20, 44, 17, -17, 17, Phosphated});
  // Inner radius 14.4 against the eyepiece's 17, so the rubber closes around it and stands 4 out
  // behind.
  Fittings::Pipe(body, Rubber, -82, -56, 19, 4.6f, 44);
  body[Rubber].Turned({{34, 0}, {34, 21.4f, 1}, {62, 21.4f, 1}, {62, 0}}, 44, 0, 32);
  body[Phosphated].Plate({{-46, 6, 2}, {10, 6, 2}, {4, 26, 4}, {-40, 26, 4}}, -16, 16, {2, 3, 3});
  Fittings::SideKnob(body, Phosphated, {-40, 16}, 8, 15, 23);
}

void AddSpecter(Model& model) {
  Part& body = AddPrism(model, {-70, 84, 18, 24, 42, 25, -24, 24});
  // Starts 0.4 inside the housing's side at 25 and stands 1.4 out of it.
  body[Anodised].OnSides({{-28, 24, 3}, {28, 24, 3}, {24, 58, 5}, {-22, 58, 5}}, 24.6f, 1.8f,
                         {1.4f, 1.6f, 2});
  body[Anodised].Plate({{-10, 30, 3}, {-2, 28, 3}, {10, 52, 3}, {4, 56, 3}}, 25, 32,
                       {1.6f, 2, 2});  // 1x or 4x
  Fittings::TopKnob(body, Anodised, -18, 8, 65, 73);
}

void AddRangefinder(Model& model) {
  Part& body = AddPrism(model, {-74, 78, 17, 21, 38, 20, -20, 20});
  // Its floor at 52 is 6 below the housing's top at 58, so the two grow together.
  body[Anodised].Plate({{-40, 52, 4}, {44, 52, 3}, {44, 84, 5}, {-28, 84, 8}, {-40, 72, 5}}, -21, 21,
                       {4, 5, 4});
  for (const float aside : {-9.0f, 9.0f}) {
    // The box ends at 44. The dark disc comes 0.3 out of it, and the smaller glass 0.1 further at
    // its edge, so that a dark rim is left around each lens.
    body[Bore].Turned({{42, 0}, {42, 7}, {44.3f, 7}, {44.3f, 0}}, 69, aside, 24);
    body[CoatedGlass].Turned({{43, 0}, {43, 6}, {44.4f, 6}, {45.2f, 0}}, 69, aside, 24);
  }
  for (const float at : {-18.0f, -4.0f, 10.0f})
    body[Rubber].OnLeft(Circle(at, 70, 4), 21, 1.6f, {1, 1.2f, 2});
}

void AddTacticalSight(Model& model) {
  Part& body = AddPrism(model, {-66, 66, 16, 19, 38, 19, -19, 19, Phosphated});
  // Bridges the way to the torch: it begins at 16, inside the housing's half width of 19, and ends
  // at 25.
  body[Phosphated].Bar(Box(16, 26, 25, 42, 2), -30, 20, {1.2f, 1.4f, 2});
  Fittings::AddTorch(model, body, Anodised, {-34, 50, 12, 34, 34});
}

// A camera with a screen behind its eyepiece.
void AddDigiSight(Model& model) {
  Part& body = model.Add("Body");
  Clamp(body, Polymer, -50, 40, 10);
  body[Polymer].Body(
      {{-66, 58, 22, 20, 3}, {-52, 66, 12, 27, 3.6f}, {30, 68, 10, 28, 3.8f}, {52, 62, 16, 25, 3}}, 3, 32);
  body[Polymer].Turned({{44, 0}, {44, 23, 3}, {104, 26, 2}, {104, 23, 0.5f}, {96, 22}, {96, 0}}, 39, 0, 36);
  body[Rubber].Turned(
      {{-104, 15, 0.6f}, {-104, 22, 2}, {-84, 18, 3}, {-60, 17, 1}, {-60, 15}, {-103.99f, 15}}, 40, 0, 32);
  // Its radius is 1 more than the cup's inner 15, which hides its edge in the rubber.
  model.Add("EyeLens")[CoatedGlass].Turned({{-94, 0}, {-94, 16}, {-93, 16}, {-93, 0}}, 40, 0, 24);
  for (const float at : {-36.0f, -20.0f, -4.0f})
    body[Rubber].Sheet(Circle(at, 0, 5), 66, 69.6f, {1.4f, 1.6f, 2});
  body[Polymer].OnRight({{-40, 26, 4}, {20, 26, 4}, {20, 52, 4}, {-40, 52, 4}}, 27, 3, {2, 2.4f, 3});
  Fittings::TopKnob(body, Rubber, 74, 6, 62, 70);
  Fittings::Lens(model, CoatedGlass, 97, 22.2f, 39);
}

// Over the front lens: a ring, and a lid that springs up.
void AddCap(Model& model, float front, float radius, float height) {
  // front, radius and height must be those of the telescope it sits on. For 28.5 at 44, outer is
  // 31.1 and the hinge lies at 76.6.
  const float outer = radius + 2.6f, hinge = height + outer + 1.5f;
  Part& ring = model.Add("Ring");
  Fittings::Pipe(ring, Polymer, front - 13, front + 1.5f, outer, 2.4f, height);
  ring[Polymer].Bar(Box(-7, height + radius, 7, hinge + 1, 1.5f), front - 5, front + 2, {0.7f, 0.8f, 2});
  // The piece's place is the hinge, so that the lid turns about it and not about the weapon's
  // origin.
  Part& cap = model.Add("Cap", {front + 2.5f, hinge, 0});
  cap.movement = {.turn = {-178, 0, 0}};
  // Modelled open, standing above the hinge. Its middle is 32.1 up from there, so a turn of nearly
  // half a circle brings it to about 44.5, in front of the lens at 44.
  cap[Polymer].Bar(Circle(0, hinge + outer + 1, outer), front + 1, front + 4, {1, 1.2f, 2});
  cap[Polymer].Bar(Box(-6, hinge - 1.5f, 6, hinge + 6, 1.2f), front + 1, front + 4, {0.7f, 0.8f, 2});
}

const Item Rows[] = {
    {"ACOG", AddAcog},
    {"C79", AddC79},
    {"4xSpecter", AddSpecter},
    {"AimRangefinder", AddRangefinder},
    {"TacticalRedDotSight", AddTacticalSight},
    {"DigiSight", AddDigiSight},
    {"CompactVariable", [](Model& m) { Optics::AddTelescope(m, {-105, 112, 20, 19, 15, 36, 0, 0.5f, 11}); }},
    {"PST4x",
     [](Model& m) { Optics::AddTelescope(m, {-98, 104, 19, 15.5f, 12.7f, 33, 0, 0.5f, 9, Phosphated}); }},
    {"UTGScope", [](Model& m) { Optics::AddTelescope(m, {-150, 166, 21, 26, 15, 42, 0, 0.47f, 17}); }},
    {"PST_RifleScope",
     [](Model& m) {
       Optics::AddTelescope(m, {-158, 182, 21.5f, 28.5f, 15, 44, 0, 0.46f, 21, Phosphated});
       // Repeats the end, the front radius and the height from the line above; they must be
       // changed together.
       AddCap(m, 182, 28.5f, 44);
     },
     .handled = Handled::AsLensCap, .isOpen = true},
    {"NXS_RifleScope",
     [](Model& m) {
       Optics::AddTelescope(m, {-166, 214, 22.5f, 32, 17, 48, 0, 0.44f, 26});
       // Starts 2 before the telescope's end at 214 and has the same radius of 32, so it looks
       // like one tube with it.
       Fittings::Pipe(m.Add("Sunshade"), Anodised, 212, 262, 32, 2.4f, 48);
     }},
};

}  // namespace

std::span<const Item> ItemTables::Scopes() { return Rows; }
