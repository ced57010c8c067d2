// 757 mm long with its wire stock drawn out, with a barrel of 203 mm. x = 0 is the back of the receiver,
// which is pressed from two sheets.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Tube is the receiver's outer radius round the bore's axis, and Wall the thickness of its sheet
// beside the port. The muzzle at 490 and the stock's back at -263, less the wire's 3.9, give the
// stated 757.
constexpr float ReceiverEnd = 292, Muzzle = 490, Tube = 22.5f, Wall = 1.6f;
// Both ends of the ejection port. The receiver's three pieces and the cover are measured from
// these, so the port can be moved in one place, but the bolt, the lug and the lettering have
// numbers of their own.
constexpr float PortFrom = 196, PortTo = 280;

// Builds what stays still: the tube, the magazine's well, the sights, the stock's sleeves, the
// grip and the trigger's guard. It also sets the model's eye from the rear sight.
void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  // The receiver is a solid cylinder up to the port, an open wall along it and a short solid ring
  // in front. Only the middle piece needs to be hollow, since only there can one look in.
  receiver[Phosphated].Turned({{0, 0}, {0, Tube, 6}, {PortFrom, Tube, 0.2f}, {PortFrom, 0}});
  // The wall runs from 78 to 362 degrees and leaves 2 to 78 open, from near the right side to near
  // the top. It reaches 1 mm into the solid pieces at both ends so that no seam opens.
  receiver[Phosphated].Bar(Details::TubeWall(Tube - Wall, Tube, {78, 362}), PortFrom - 1, PortTo + 1,
                           {0.02f, 0.02f, 1});
  receiver[Phosphated].Turned(
      {{PortTo, 0}, {PortTo, Tube, 0.2f}, {ReceiverEnd, Tube, 3.5f}, {ReceiverEnd, 0}});
  // A dark disc on the solid rear piece's end, which makes the tube look hollow once the bolt has
  // gone back. Its radius of 20 fits inside the wall's 20.9.
  receiver[Bore].Turned({{PortFrom, 0}, {PortFrom, 20}, {PortFrom + 0.1f, 20}, {PortFrom + 0.1f, 0}});
  // The seams where its halves are welded.
  receiver[Phosphated].Plate(Box(4, 21, 193, 23.6f, 1), -1.3f, 1.3f, Crisp);
  receiver[Phosphated].Plate(Box(4, -23.8f, 288, -20, 1), -1.3f, 1.3f, Crisp);
  // Pressed ribs that stiffen the sheet.
  for (const float side : {-1.0f, 1.0f})
    receiver[Phosphated].Hose({{{62, 10, side * 19.7f}, 1.7f}, {{176, 10, side * 19.7f}, 1.7f}}, 10);
  Details::EngraveTube(receiver, "M3 45", {222, 2}, 5, Tube, On::Left);

  // The magazine's well, and its catch behind a guard.
  receiver[Phosphated].Plate(
      {{238, -14, 1}, {288, -14, 1}, {288, -62, 2}, {285, -66, 2}, {241, -66, 2}, {238, -62, 2}}, -15.4f,
      15.4f, {2.6f, 3, 4});
  receiver[Phosphated].Plate(Box(237, -66.5f, 289, -62, 1.2f), -16.6f, 16.6f, {1, 1.2f, 3});
  // Lies 0.06 below the lip's bottom at -66.5, just enough for the dark mouth to show.
  receiver[Bore].Sheet(Box(243, -12.5f, 283, 12.5f, 3), -66.56f, -64, {0.05f, 0.05f, 1});
  receiver[Phosphated].OnSides(Box(252, -56, 274, -30, 5), 15.4f, 0.9f, {1.4f, 0.9f, 3});

  // Sights: two bent sheets.
  constexpr float Aim = 35;
  receiver[Phosphated].Plate({{22, 20, 1}, {48, 20, 1}, {48, 24.4f, 1}, {22, 25, 1}}, -8, 8, Crisp);
  // The hole's height, the eye's and the top of the front blade come from Aim, so the line of
  // sight stays level when it changes.
  IronSights::AddLeaf(receiver, Phosphated, 22, 24.6f, {20, Aim, 8});
  model.eye = IronSights::BehindHole({22, Aim, 0});
  receiver[Phosphated].Plate({{268, 20}, {291, 20}, {290, 26, 2}, {284, Aim, 1}, {279, Aim, 1}, {272, 27, 4}},
                             -1.3f, 1.3f, Crisp);
  // The sleeves that hold the stock's wire, and loops for a sling on the left.
  for (const float side : {-1.0f, 1.0f})
    receiver[Phosphated].Turned({{3, 0}, {3, 6.2f, 1}, {40, 6.2f, 1}, {40, 0}}, -11, side * 22, 16);
  // Both ends lie at z = 22, within the tube's side, so the loop seems to grow out of the sheet.
  receiver[Steel].Hose(
      {{{262, 4, 22}, 1.7f}, {{260, 2, 30}, 1.7f}, {{280, 2, 30}, 1.7f}, {{278, 4, 22}, 1.7f}}, 8);
  receiver[Steel].Hose({{{8, 8, 19}, 1.7f}, {{6, 8, 29}, 1.7f}, {{26, 8, 29}, 1.7f}, {{24, 8, 19}, 1.7f}}, 8);

  // The grip is pressed from the same sheets; a band of steel guards the trigger.
  receiver[Phosphated].Plate({{12, -14, 2},
                              {70, -14, 2},
                              {68, -30, 6},
                              {59, -58, 20},
                              {49, -122, 8},
                              {8, -122, 8},
                              {10, -84, 30},
                              {18, -44, 20},
                              {9, -26, 8}},
                             -15.6f, 15.6f, {7, 10, 6});
  // Four slanted ribs 7.5 apart, starting at x = 21. Each leans 7 mm forward on its way up, to
  // follow the grip's slope.
  for (int i = 0; i < 4; ++i) {
    const float x = 21 + 7.5f * static_cast<float>(i);
    receiver[Phosphated].OnSides(
        {{x, -110, 1.2f}, {x + 3, -110, 1.2f}, {x + 10, -56, 1.2f}, {x + 7, -56, 1.2f}}, 15.6f, 0.8f,
        {0.9f, 0.8f, 3});
  }
  // The outline goes along the outside of the band and back along the inside, -66 against -63.4,
  // so the strip is 2.6 thick below. Its ends are sunk into the grip and the tube.
  receiver[Phosphated].Plate({{58, -54, 1},
                              {66, -66, 8},
                              {124, -66, 10},
                              {142, -20, 2},
                              {138, -20, 2},
                              {121, -63.4f, 8},
                              {68, -63.4f, 7},
                              {60, -50, 1}},
                             -7, 7, {0.5f, 0.6f, 2});
}

// Builds the bolt, the port's cover and the crank, each a part with its own movement. The bolt's
// patch and the cover's lug are drawn for the closed, forward position and must be kept in line by
// hand.
void AddAction(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Sliding back 108 brings the bolt's face from 278 to 170, behind the port's rear edge at 196,
  // so the port is wholly open.
  bolt.movement = {.way = {-108, 0, 0}};
  // The profile turns back in at the front, from 278 to 274, which leaves a recess 4 deep in the
  // face.
  bolt[Steel].Turned(
      {{150, 0}, {150, 19.4f, 1.5f}, {278, 19.4f, 1.2f}, {278, 8, 0.8f}, {274, 7, 0.4f}, {274, 0}});
  // Stands 0.9 out of the bolt's radius of 19.4 but stays under the wall's inner radius of 20.9,
  // so it can slide past.
  bolt[Steel].Bar(Details::TubeWall(17, 20.3f, {36, 50}), 244, 277.5f, Crisp);  // the extractor
  // Lies 0.1 above the bolt's surface so that it shows. It is slightly larger than the lug, by 2
  // mm at each end and by 1 degree at each edge.
  bolt[Bore].Bar(Details::TubeWall(17, 19.5f, {58, 68}), 210, 226, Crisp);  // where the cover's lug locks it

  // The hinge lies at y = 24.4, z = 2, where the hinge's rod is drawn below; both must move
  // together.
  Part& cover = model.Add("EjectionCover", {238, 24.4f, 2});
  cover.movement = {.turn = {0, 0, -172}};  // beside the sights
  // Spans -3 to 84 degrees over an opening of 2 to 78, and 4 mm more at each end, so it overlaps
  // the edges all round. It floats 0.3 above the tube.
  cover[Phosphated].Bar(Details::TubeWall(Tube + 0.3f, Tube + 1.7f, {-3, 84}), PortFrom - 4, PortTo + 4,
                        {0.4f, 0.4f, 2});
  cover[Phosphated].Turned(
      {{PortFrom - 2, 0}, {PortFrom - 2, 2.4f, 0.5f}, {PortTo + 2, 2.4f, 0.5f}, {PortTo + 2, 0}}, 24.4f, 2,
      12);
  cover[Phosphated].Bar(Details::TubeWall(Tube + 1, Tube + 2.5f, {22, 66}), PortFrom + 8, PortTo - 8,
                        {1.2f, 1.2f, 3});
  // Reaches in to a radius of 18.4, 1 below the bolt's surface. As a shape of the cover it lifts
  // out when the cover opens.
  cover[Phosphated].Bar(Details::TubeWall(18.4f, Tube + 1, {59, 67}), 212, 224, Crisp);  // the lug: a safety
  cover[Phosphated].Bar({{-26.5f, 1, 0.5f}, {-22.6f, 1, 0.5f}, {-22.6f, 3.2f, 0.5f}, {-26.5f, 3.6f, 0.5f}},
                        224, 252,
                        Crisp);  // a lip for the finger

  // A crank on the right draws the bolt.
  Part& handle = model.Add("ChargingHandle", {166, -25, -22});
  // A part of its own, so that the housing stays still while the crank turns.
  Part& receiver = model.Add("CrankHousing");
  receiver[Phosphated].Plate(
      {{142, -14, 2}, {196, -14, 2}, {196, -28, 5}, {182, -37, 8}, {150, -37, 8}, {142, -28, 5}}, -20, 13,
      {2, 2.4f, 4});
  Details::Screw(receiver, Steel, {188, -24}, 2.6f, 20, On::Right);
  // Turns about the hub at x = 166, y = -25. The arm points up and slightly forward at rest, and
  // 62 degrees swing its end to the rear.
  handle.movement = {.turn = {62, 0, 0}};
  handle[Phosphated].OnRight(Circle(166, -25, 9), 20, 3, {0.8f, 0.8f, 3});
  handle[Steel].OnRight(Circle(166, -25, 3.4f), 23, 0.8f, Crisp);
  handle[Phosphated].Plate({{159, -26, 4}, {173, -26, 4}, {187, 11, 4}, {177, 15, 4}}, -29, -25.6f,
                           {0.8f, 0.8f, 3});
  // Starts at z = -26, inside the arm's thickness of -29 to -25.6, and stands out to -46.
  handle[Phosphated].Plate({{176, 5, 2}, {184.5f, 2, 2}, {190, 14, 3}, {180, 18, 3}}, -46, -26, {1.6f, 2, 4});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Starts at 281, inside the receiver's front ring and 3 mm ahead of the bolt's face. It turns in
  // at the muzzle for a hollow mouth 12 deep.
  barrel[Phosphated].Turned({{281, 0},
                             {281, 8},
                             {300, 8},
                             {318, 11.4f, 2},
                             {326, 11.4f, 1.5f},
                             {329, 9.4f, 1},
                             {Muzzle, 8.8f, 1.4f},
                             {Muzzle, 5.8f, 0.5f},
                             {Muzzle - 12, 5.8f}});
  Details::Bore(barrel, Muzzle, 5.8f);
  // The nut that holds it, notched for the hand.
  barrel[Phosphated].Turned(
      {{290, 0}, {290, 18.4f, 1}, {295, 18.4f, 1}, {296, 16.2f, 0.4f}, {318, 15.8f, 1.6f}, {318, 0}});
  // Twelve ridges, one each 30 degrees and 16 wide, leave notches of 14 between them. They start
  // at a radius of 15, below the nut's surface, and stand out to 17.8.
  for (int i = 0; i < 12; ++i) {
    const float angle = 30 * static_cast<float>(i);
    barrel[Phosphated].Bar(Details::TubeWall(15, 17.8f, {angle, angle + 16}), 298, 316, {0.8f, 1.2f, 3});
  }
}

// Draws the stock as one bent wire, built from two mirrored halves.
void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  // It is drawn pulled out. Pushing it in brings its back from -263 to -85.
  stock.movement = {.way = {178, 0, 0}};
  // Wide and High repeat the sleeves' place in the receiver, z = 22 and y = -11. If they differ,
  // the wire no longer runs through them.
  constexpr float Wire = 3.9f, Wide = 22, High = -11, Back = -263;
  std::vector<Shape::Knot> wire;
  // Appends one side's nine knots to the wire. A half is listed from the front to the bottom of
  // the shoulder piece, where the last knot bends in to 0.66 of the width, about 14.5.
  const auto add = [&](float side) {
    std::vector<Shape::Knot> half;
    for (const Vector2& at : {Vector2(36, High),
                              {-90, High},
                              {-200, High},
                              {-234, High},
                              {-253, High - 4},
                              {Back, High - 20},
                              {Back, High - 58},
                              {Back, High - 102}})
      half.push_back({{at, side * Wide}, Wire});
    half.push_back({{Back, High - 121, side * Wide * 0.66f}, Wire});
    // The left half is turned round so that the wire goes down the right side, across the bottom
    // and back up the left.
    if (side > 0) std::ranges::reverse(half);
    wire.insert(wire.end(), half.begin(), half.end());
  };
  // The right half has to come first. In the other order the hose would join the two front ends
  // and leave the shoulder piece open.
  add(-1);
  add(1);
  stock[Phosphated].Hose(wire, 12);
}

// Builds the magazine with its top round, then the catch and the trigger, which are parts of their
// own and stay behind when the magazine drops.
void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Dropping 110 takes the lips' highest point from -7.5 to -117.5, clear below the well's mouth
  // at -66.5.
  magazine.movement = {.way = {0, -110, 0}};
  // Spans 245 to 281 and 11.8 to each side, so it fits the dark mouth of 243 to 283 and 12.5 with
  // a little to spare.
  magazine[Blued].Plate({{245, -18, 6}, {281, -18, 2}, {281, -232, 2}, {245, -232, 2}}, -11.8f, 11.8f,
                        {3, 3.6f, 4});
  for (const float x : {251.0f, 266.0f})
    magazine[Blued].OnSides(Box(x, -222, x + 8, -74, 3), 11.8f, 0.8f, {1.4f, 0.8f, 3});
  magazine[Blued].Plate(Box(243.5f, -235.5f, 282.5f, -231, 1), -12.8f, 12.8f, {0.7f, 0.8f, 2});
  for (const float side : {-1.0f, 1.0f})
    magazine[Blued].Plate({{247, -20}, {273, -20}, {268, -8.5f, 2}, {247, -7.5f, 1}}, side * 7.8f - 1,
                          side * 7.8f + 1, Crisp);
  Cartridges::Auto45.AddTo(magazine, {248, -11, 0});

  Part& release = model.Add("MagazineRelease");
  // Pressed to the right, into the well. It stands out to 19, so at 2 mm in it can still be seen.
  release.movement = {.way = {0, 0, -2}};
  release[Steel].OnLeft(Box(256, -28, 270, -18, 2), 16, 3, {1, 1, 3});
  Details::Ridges(release, Steel, 258, 269, 4, {-26.5f, -19.5f}, 19, 0, On::Left);

  Part& trigger = model.Add("Trigger", {94, -22, 0});
  // Hinged near its top at y = -22, so the tip swings back towards the grip.
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Phosphated].Plate(
      {{87, -20, 1}, {102, -20, 1}, {99, -36, 14}, {104, -52, 1.8f}, {99, -54, 1.8f}, {89, -38, 14}}, -4.6f,
      4.6f, {1.5f, 1.9f, 4});
}

}  // namespace

// Adds the parts to an empty model and returns it by value. The helpers share nothing but the
// model and the constants above.
Model Tables::M3() {
  Model model;
  AddReceiver(model);
  AddAction(model);
  AddBarrel(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
