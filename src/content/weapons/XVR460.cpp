// 381 mm long, with a barrel of 213 mm and five chambers. x = 0 is the back of the frame, behind the hammer.
#include <glm/gtc/constants.hpp>

#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// The same distance serves as the radius of the ring of chambers, so the top chamber comes to y =
// -14.8 + 14.8 = 0, in line with the barrel.
constexpr float Axis = -14.8f;  // of the cylinder, which is as far from that of its chambers
constexpr float CylinderBack = 45, CylinderFront = 103.5f, CylinderRadius = 24.4f;
constexpr float BarrelStart = 121, Brake = 292, Muzzle = 335;
// The rear notch, the eye and the top of the front sight all take their height from Aim, which
// keeps the line of sight level.
constexpr float FrameSide = 10, Aim = 26;
constexpr int Chambers = 5;

// Zero degrees points straight up and 90 along the first coordinate. The second chamber, with
// radius 14.8 at 72 degrees, comes to about (14.1, -10.2).
Vector2 AroundAxis(float radius, float degrees) {
  return {radius * std::sin(glm::radians(degrees)), Axis + radius * std::cos(glm::radians(degrees))};
}

void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  // The inner outline is the window for the cylinder. It spans x 43.8 to 107 around the cylinder's
  // 45 to 103.5, and y -40.8 to 10.4 around its -39.2 to 9.6, so a larger cylinder needs a larger
  // window.
  frame[Stainless].Plate({{BarrelStart, 16.5f, 1},
                          {22, 17.5f, 5},
                          {7, 9, 8},
                          {-1, -7, 14},
                          {-13, -21, 6},
                          {-12, -50, 6},
                          {36, -55, 8},
                          {62, -47.5f, 10},
                          {BarrelStart, -45, 5}},
                         -FrameSide, FrameSide, {2, 2.4f, 4},
                         {{{43.8f, 10.4f, 2.5f}, {107, 10.4f, 2.5f}, {107, -40.8f, 4}, {43.8f, -40.8f, 4}}});
  // Shields the back of the cylinder.
  frame[Stainless].Turned({{27, 0}, {28, 13, 9}, {35.5f, 23.6f, 7}, {43.6f, 23.6f, 0.9f}, {43.6f, 0}}, Axis);
  // The trigger guard. Its opening goes down to y = -75.8, below the trigger's tip at -71.2, and
  // its half width of 5.2 is 1 more than the trigger's.
  frame[Stainless].Plate({{30, -44, 2},
                          {32, -60, 20},
                          {42, -75, 16},
                          {60, -81.5f, 22},
                          {80, -80, 22},
                          {97, -68, 22},
                          {105, -52, 18},
                          {108, -40, 3}},
                         -5.2f, 5.2f, {2, 2.6f, 4},
                         {{{40, -52, 5},
                           {42, -63, 14},
                           {49, -71.5f, 12},
                           {62, -75.8f, 18},
                           {79, -74.2f, 18},
                           {92, -64, 18},
                           {98, -52, 12},
                           {98.5f, -46, 3},
                           {62, -49, 6}}});
  Details::Screw(frame, Stainless, {20, -27}, 2.7f, FrameSide, On::Right, 30);
  Details::Screw(frame, Stainless, {34, -49}, 2.3f, FrameSide, On::Right, -15);
  Details::Screw(frame, Stainless, {112, -33}, 2.7f, FrameSide, On::Right, 60);
  // The two pins sit on the hinges that AddControls gives the trigger and the hammer, so a hinge
  // that is moved must take its pin along.
  Details::Pin(frame, Steel, {64, -44.5f}, 1.4f, FrameSide);
  Details::Pin(frame, Steel, {14, -15}, 1.6f, FrameSide);
  // The rear sight: a long leaf, its blade, and the screws that move them.
  frame[Blued].Sheet({{10, -5, 1.5f}, {62, -4.2f, 2}, {62, 4.2f, 2}, {10, 5, 1.5f}}, 16.5f, 19.2f,
                     {0.6f, 0.6f, 2});
  IronSights::AddNotch(frame, Blued, 9, 15, {17, Aim, 7.5f});
  // Starts from the notch's own place, 9 along and Aim high, so the two must be moved together.
  model.eye = IronSights::AtArmsLength({9, Aim, 0});
  frame[Steel].Sheet(Circle(50, 0, 2.2f), 18.5f, 19.6f, Crisp);
  Details::Screw(frame, Steel, {12, 20.4f}, 1.4f, 7.5f, On::Right, 0);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // The rear end stands 2.8 into the frame's window and stops at 104.2, which leaves 0.7 to the
  // cylinder's front at 103.5. The front end stops at 291.6 and the brake begins at 292.3, so a
  // narrow seam shows between them.
  barrel[Stainless].Turned({{104.2f, 0},
                            {104.2f, 9, 0.8f},
                            {BarrelStart, 9},
                            {BarrelStart, 12.2f, 0.6f},
                            {Brake - 0.4f, 12.2f, 0.7f},
                            {Brake - 0.4f, 0}});
  // The brake, screwed on, whose slots blow backwards.
  barrel[Stainless].Turned({{Brake + 0.3f, 0},
                            {Brake + 0.3f, 12.4f, 0.7f},
                            {Muzzle - 4, 12.4f, 2},
                            {Muzzle, 10.4f, 1.2f},
                            {Muzzle, 6.6f, 0.9f},
                            {Muzzle - 12, 6.6f}});
  // Repeats the radius of the brake's inner edge, so that the bore meets the opening without a
  // step.
  Details::Bore(barrel, Muzzle, 6.6f);
  for (int i = 0; i < 3; ++i) {
    const float x = 301 + 8.5f * static_cast<float>(i);
    for (const float side : {-1.0f, 1.0f}) {
      // Taken before the plate is added, so it is the index of the plate that Bend is to shape.
      const size_t slot = barrel.Count();
      barrel[Bore].Plate(
          {{x, -6.5f, 1.8f}, {x + 3.8f, -6.5f, 1.8f}, {x + 6.2f, 6.5f, 1.8f}, {x + 2.4f, 6.5f, 1.8f}}, 0, 1,
          {0.1f, 0.1f, 1});
      barrel.Bend(slot, [side](Vector3 at) {  // onto the round side
        // The flat plate's y is read as a length along the round surface: 6.5 / 12.4 is 0.52
        // radians, so a slot covers 30 degrees to either side. Its depth of 0 to 1 becomes a
        // radius of 11.6 to 12.6, which lifts it 0.2 out of the brake's 12.4 and keeps it visible.
        const float angle = at.y / 12.4f;
        return Vector3(at.x, (11.6f + at.z) * std::sin(angle), side * (11.6f + at.z) * std::cos(angle));
      });
    }
  }
  // The rib along the top begins at y = 6, well inside the round barrel, so no gap opens beneath
  // its flat sides. The brake has its own piece of rib, with the same seam between.
  barrel[Stainless].Plate(
      {{BarrelStart, 6}, {Brake - 0.4f, 6}, {Brake - 0.4f, 15.8f, 0.6f}, {BarrelStart, 16.3f, 0.6f}}, -4.6f,
      4.6f, {1, 1.4f, 3});
  barrel[Stainless].Plate({{Brake + 0.3f, 6},
                           {Muzzle - 5, 6},
                           {Muzzle - 5, 13, 3},
                           {Muzzle - 9, 15.8f, 2},
                           {Brake + 0.3f, 15.8f, 0.6f}},
                          -4.6f, 4.6f, {1, 1.4f, 3});
  // The opening in this lower block surrounds the rod that AddCylinder makes. The rod's thick end
  // covers y -18.8 to -10.8 and stops at x = 172, within the opening's -21 to -9 and 176.
  barrel[Stainless].Plate(
      {{BarrelStart, 1},
       {Brake - 0.4f, 1},
       {Brake - 0.4f, -17, 9},
       {Brake - 14, -30.5f, 9},
       {BarrelStart, -33, 1.5f}},
      -9.4f, 9.4f, {3.4f, 4, 5, 0.3f},
      {{{BarrelStart + 5, -9, 2.5f}, {176, -9, 6}, {176, -21, 6}, {BarrelStart + 5, -21, 2.5f}}});
  // The 9.4 is the half width of the block above, and has to follow it for the letters to lie on
  // its sides.
  Details::Engrave(barrel, "460 XVR", {230, -14}, 6.5f, 9.4f, On::Sides);
  for (int i = 0; i < 16; ++i) {  // against glare
    // The ridges run from 126 to 250.4, short of the front sight at 258. Their tops at 16.7 stand
    // 0.4 to 0.8 above the rib, which slopes down towards the muzzle.
    const float x = 126 + 8 * static_cast<float>(i);
    barrel[Stainless].Plate(Box(x, 15, x + 4.4f, 16.7f, 0.3f), -3.2f, 3.2f, {0.3f, 0.3f, 1});
  }
  barrel[Blued].Plate(
      {{258, 15}, {288, 15}, {288, 24.5f, 0.8f}, {284, Aim, 1}, {278, Aim - 0.4f, 1}, {264, 17.5f, 4}}, -1.6f,
      1.6f, Crisp);
  // The axis lies one radius below Aim, so the red insert touches the line of sight from beneath.
  // It begins at 277, a little behind the blade's upper corner at 278, so that some red shows
  // towards the eye.
  barrel[RedPaint].Turned({{277, 0}, {277, 1.3f, 0.3f}, {287.5f, 1.3f, 0.3f}, {287.5f, 0}}, Aim - 1.3f, 0,
                          12);
}

void AddCylinder(Model& model) {
  // The arm that the cylinder swings out on, to the left.
  constexpr float Swing = -38;
  // Hinged at Swing, below the cylinder, on an axis along the barrel. The name matters: Build in
  // Weapons.cpp looks for "Crane" when it lightens the parts that come out into the open.
  Part& crane = model.Add("Crane", {0, Swing, 0});
  crane.movement = {.turn = {0, 0, -88}};
  crane[Stainless].Bar({{-5.5f, Swing - 4.5f, 5},
                        {5.5f, Swing - 4.5f, 5},
                        {8.4f, Axis + 3, 7},
                        {0, Axis + 9.5f, 9},
                        {-8.4f, Axis + 3, 7}},
                       CylinderFront + 0.8f, 110, {0.8f, 0.8f, 3});
  // The hinge's tube lies on the same height as the part's origin, so it turns in place while the
  // arm swings. It ends 1 short of the frame's front.
  crane[Steel].Turned({{108, 0}, {108, 4.2f, 0.4f}, {BarrelStart - 1, 4.2f, 0.6f}, {BarrelStart - 1, 0}},
                      Swing);

  Part& cylinder = model.Add("Cylinder", {0, Axis, 0}, "Crane");
  // One step is 360 / 5 = 72 degrees, which brings the next chamber to the top. It doesn't follow
  // Chambers by itself.
  cylinder.movement = {.turn = {0, 0, 72}};
  Shape::Holes chambers;
  Outline fluted;
  for (int i = 0; i < Chambers; ++i) {
    const float degrees = 360.0f / Chambers * static_cast<float>(i);
    const Vector2 middle = AroundAxis(-Axis, degrees);
    chambers.push_back(Circle(middle.x, middle.y, 5.95f));
    // Adds one corner of the fluted outline. The angles must rise from call to call, or the
    // outline would cross itself: -9, 9, 23.5, 36, 48.5, and then 63 for the next chamber.
    const auto add = [&](float radius, float beside, float round) {
      const Vector2 at = AroundAxis(radius, degrees + beside);
      fluted.push_back({at.x, at.y, round});
    };
    // An edge between corners at 9 degrees to either side touches the circle when they stand 1 /
    // cos 9 = 1.0125 radii out. Rounding them with the cylinder's own radius then brings the
    // outline back to the circle.
    add(CylinderRadius * 1.013f, -9, CylinderRadius);
    add(CylinderRadius * 1.013f, 9, CylinderRadius);
    add(CylinderRadius, 23.5f, 0.9f);
    // The bottom of the flute lies at 36 degrees, halfway between two chambers, where the metal is
    // thickest.
    add(18.2f, 36, 6);
    add(CylinderRadius, 48.5f, 0.9f);
  }
  const Outline round = Circle(0, Axis, CylinderRadius);
  cylinder[Stainless].Bar(round, CylinderBack, 66, {0.9f, 0.9f, 3}, chambers);
  // Begins at 64, inside the plain rear section that ends at 66, so no gap opens between them. The
  // flutes thus stay clear of the notches, which end at 56.3.
  cylinder[Stainless].Bar(fluted, 64, CylinderFront, {1.3f, 1.8f, 3}, chambers, Shape::Rounded::To);
  for (int i = 0; i < Chambers; ++i) {  // the notches that stop it under the hammer
    const float degrees = 360.0f / Chambers * static_cast<float>(i) + 13;
    // Each notch is a dark body of radius 2 centred 22.5 out. It reaches 24.5, so just 0.1 of it
    // shows above the cylinder's surface.
    const Vector2 at = AroundAxis(CylinderRadius - 1.9f, degrees);
    cylinder[Bore].Turned({{50, 0}, {50.3f, 2, 0.9f}, {56, 2, 0.9f}, {56.3f, 0}}, at.y, at.x, 10);
  }
  // Starts at 43.9, which leaves 0.3 to the shield's face at 43.6 when the cylinder turns.
  cylinder[Steel].Turned(
      {{43.9f, 0}, {43.9f, 5, 0.4f}, {CylinderBack + 0.4f, 8, 0.3f}, {CylinderBack + 0.4f, 0}}, Axis, 0, 10);
  cylinder[Steel].Turned({{CylinderFront - 1, 0},
                          {CylinderFront - 1, 5.5f},
                          {CylinderFront + 0.6f, 5.5f, 0.5f},
                          {CylinderFront + 0.6f, 2.9f},
                          {158, 2.9f, 0.2f},
                          {158, 4, 0.4f},
                          {172, 4, 1},
                          {172, 0}},
                         Axis);

  Part& cartridges = model.Add("Cartridges", {0, Axis, 0}, "Cylinder");
  // A cartridge reaches from 44 to 100.7, so 58 backwards brings its tip to 42.7, clear of the
  // cylinder's back at 45.
  cartridges.movement = {.way = {-58, 0, 0}};
  for (int i = 0; i < Chambers; ++i) {
    const Vector2 at = AroundAxis(-Axis, 360.0f / Chambers * static_cast<float>(i));
    // The case has a radius of 5.8 in a chamber of 5.95, while the rim's 6.6 is too wide to enter.
    // The angles must match those of the chambers.
    cartridges[Brass].Turned({{44, 0}, {44, 6.6f, 0.3f}, {45.4f, 6.6f, 0.3f}, {45.4f, 5.8f}, {90, 5.8f}},
                             at.y, at.x, 14);
    // Begins 1 inside the case, so the joint is closed, and ends 2.8 short of the cylinder's
    // front.
    cartridges[Copper].Turned({{89, 5.7f}, {96, 4, 9}, {100.5f, 1.4f, 1.2f}, {100.7f, 0}}, at.y, at.x, 12);
  }
}

void AddControls(Model& model) {
  Part& latch = model.Add("CylinderLatch");
  latch.movement = {.way = {4, 0, 0}};
  latch[Stainless].OnLeft({{13, -12, 4}, {32, -9, 3}, {33, -17, 3}, {20, -23, 5}, {12, -20, 4}}, FrameSide, 3,
                          {1.2f, 1.4f, 3});
  for (int i = 0; i < 5; ++i) {
    const float x = 14.5f + 2.4f * static_cast<float>(i);
    // Sunk 0.1 into the latch, which is 3 thick, so each ridge stands out by 0.3.
    latch[Stainless].OnLeft(
        {{x, -19.5f, 0.2f}, {x + 1.1f, -19.5f, 0.2f}, {x + 1.1f, -12.5f, 0.2f}, {x, -12.5f, 0.2f}},
        FrameSide + 2.9f, 0.4f, {0.3f, 0.3f, 1});
  }

  Part& hammer = model.Add("Hammer", {14, -15, 0});
  // The hammer stands above its hinge and the trigger hangs below its own, so their turns have
  // opposite signs although both are drawn backwards.
  hammer.movement = {.turn = {42, 0, 0}};
  hammer[Steel].Plate({{9, -18, 3},
                       {20, -16, 3},
                       {21, 4, 3},
                       {15, 12.5f, 3},
                       {5, 14, 8},
                       {-8, 22, 1.6f},
                       {-11.5f, 18.6f, 1.6f},
                       {-1, 8, 8},
                       {5, -5, 8}},
                      -3.8f, 3.8f, {1, 1.2f, 3});
  for (int i = 0; i < 5; ++i) {  // against a slipping thumb
    // Steps down 1.3 for every 2.1 along, the slope of the hammer's upper edge from (-8, 22) to
    // (5, 14). A change to that edge has to be repeated here.
    const float x = -9.6f + 2.1f * static_cast<float>(i), y = 21.6f - 1.3f * static_cast<float>(i);
    hammer[Steel].Plate(Circle(x, y, 0.8f), -4.6f, 4.6f, {0.3f, 0.5f, 2});
  }

  Part& trigger = model.Add("Trigger", {64, -44.5f, 0});
  trigger.movement = {.turn = {-20, 0, 0}};
  // The top, at y = -43, is hidden in the frame, whose underside is near -47 here, so no gap
  // appears when the trigger turns.
  trigger[Steel].Plate(
      {{58, -43, 2}, {71, -43, 2}, {70, -53, 12}, {78.5f, -69, 1.6f}, {74.5f, -71.2f, 1.6f}, {63, -57, 14}},
      -4.2f, 4.2f, {1.6f, 2, 4});
}

void AddGrip(Model& model) {
  Part& grip = model.Add("Grip");
  // The rows go down from y = -22, and the second number is the front edge. It falls back to 23.5,
  // 17.5 and 11.5 at -68, -89 and -110, which makes grooves 21 apart.
  grip[Rubber].Stand({{-22, 14, -17, 13.5f, 2.6f},
                      {-34, 27, -15.5f, 15.5f, 2.7f},
                      {-47, 36.5f, -16.5f, 16.5f, 2.6f},
                      {-57, 30, -19.5f, 16.2f, 2.4f},
                      {-68, 23.5f, -23, 15.6f, 2.3f},  // the grooves of three fingers
                      {-78, 27.5f, -26.5f, 16, 2.4f},
                      {-89, 17.5f, -30, 15.8f, 2.3f},
                      {-99, 21.5f, -33, 16.4f, 2.4f},
                      {-110, 11.5f, -36, 16.6f, 2.4f},
                      {-122, 15, -39.5f, 17.4f, 2.6f},
                      {-133, 17, -43, 17.6f, 2.8f}},
                     4.5f, 36);
  grip[Steel].OnSides(Circle(4, -52, 3.6f), 15.8f, 0.6f, {0.8f, 0.5f, 3});
}

}  // namespace

Model Tables::XVR460() {
  Model model;
  AddFrame(model);
  AddBarrel(model);
  AddCylinder(model);
  AddControls(model);
  AddGrip(model);
  return model;
}
