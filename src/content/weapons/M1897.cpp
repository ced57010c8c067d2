// 985 mm long, with a barrel of 510 mm. x = 0 is the back of the receiver, where the hammer stands outside.
#include "content/weapons/Details.h"
#include "content/weapons/Furnishings.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Builds a pump-action shotgun with an outside hammer as one Model. The first helper makes the
// receiver and what works inside it, the second the barrel, the tube below it and the shield
// above, the third the sliding fore-end and the stock. These constants tie the helpers together:
// Side is the receiver's half width, Tube the height of the lower tube's axis, which the fore-end
// shares, and Aim the line from notch to bead. Left is positive z, as the port cut into the
// negative side shows.
constexpr float ReceiverEnd = 196, Breech = 172, Muzzle = 692, Side = 16.4f;
constexpr float Tube = -27, TubeEnd = 566, Aim = 30;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline whole{{-20, -34, 4},   {8, -41, 10},   {ReceiverEnd, -41, 2}, {ReceiverEnd, 9, 3},
                      {188, 15.6f, 6}, {88, 15.6f, 6}, {76, 12, 10},          {34, -6, 20},
                      {4, -10, 8},     {-20, -15, 4}};
  const Outline port{{98, -7, 3}, {172, -7, 3}, {172, 10.4f, 2}, {98, 10.4f, 3}};
  // The receiver is one outline drawn in two layers: a solid body from -13.4 to 16.4, and a right
  // wall from -16.4 to -13.2 with the port cut through it. They overlap by 0.2 so that no slit
  // opens, and each is rounded on its outer edge alone, which keeps a groove from showing at the
  // joint.
  receiver[Blued].Plate(whole, -Side + 3, Side, {3.4f, 4.4f, 4}, {}, Shape::Rounded::To);
  receiver[Blued].Plate(whole, -Side, -Side + 3.2f, {3.4f, 3.2f, 4, 0.14f}, {port}, Shape::Rounded::From);
  // Lies on the solid body's right face, which is the floor of the port, 3 deep.
  receiver[Bore].OnRight(port, Side - 3, 0.05f, {0.02f, 0.02f, 1});
  // Reaches 0.06 below the receiver's underside at -41 so that it shows; the carrier, down to
  // -41.6, covers it until it swings away.
  receiver[Bore].Sheet(Box(112, -10, 178, 10, 2), -41.06f, -39, {0.05f, 0.05f, 1});  // where shells go in
  Details::Screw(receiver, Steel, {22, -27}, 3.4f, Side, On::Sides, 15);
  Details::Screw(receiver, Steel, {92, -32}, 3, Side, On::Sides, 70);
  Details::Screw(receiver, Steel, {150, -29}, 2.6f, Side, On::Right, 120);
  Details::Pin(receiver, Steel, {182, -18}, 2.4f, Side);
  Details::Engrave(receiver, "1897", {134, -12}, 6, Side, On::Left);
  // The barrel comes off with this ring.
  receiver[Blued].Bar(
      {{-15.6f, -40, 9}, {15.6f, -40, 9}, {15.6f, 8, 9}, {8, 14.8f, 8}, {-8, 14.8f, 8}, {-15.6f, 8, 9}},
      ReceiverEnd + 0.6f, 212, {1, 1.4f, 3});

  // A notch to aim through stands on its top, behind the room for a rail.
  IronSights::AddNotch(receiver, Blued, 90, 98, {13, Aim, 7, 3.2f});
  model.eye = IronSights::BehindNotch({90, Aim, 0}, 244);

  // The guard, of one bent strip.
  receiver[Blued].Plate(
      {{8, -38, 2},
       {112, -38, 2},
       {106, -45, 5},
       {99, -60, 14},
       {84, -73, 14},
       {46, -74, 16},
       {24, -62, 14},
       {12, -47, 8}},
      -6, 6, {1.4f, 1.8f, 2},
      {{{29, -45, 5}, {94, -45, 6}, {90, -58, 12}, {78, -69, 10}, {48, -70, 14}, {31, -59, 10}}});
  Details::AddTrigger(model, Blued, {62, -40}, 30);

  Part& lifter = model.Add("Carrier", {102, -36, 0});
  lifter.movement = {.turn = {-9, 0, 0}};
  lifter[Steel].Sheet({{96, -9, 3}, {178, -9, 3}, {178, 9, 3}, {96, 9, 3}}, -41.6f, -39.5f, Crisp);

  // The bolt runs out of the receiver's back, over the hammer.
  Part& bolt = model.Add("Bolt");
  // Moves the front from 171 to 85, behind the port's rear edge at 98, so the port opens fully.
  bolt.movement = {.way = {-86, 0, 0}};
  // Set 3 to the right, the bolt reaches z = -14.4. That is 1 beyond the port's floor at -13.4,
  // and without this shift it would stay buried in the solid body.
  bolt[Steel].Turned({{58, 0}, {58, 8, 1.6f}, {70, 11.4f, 3}, {171, 11.4f, 1}, {171, 0}}, 1.4f, -3);
  bolt[Steel].OnRight(Box(138, 1.6f, 171, 5.4f, 0.8f), 14.1f, 0.6f, Crisp);
  Details::Pin(bolt, Blued, {142, 3.5f}, 1.1f, 14.6f, On::Right);

  Part& hammer = model.Add("Hammer", {34, -22, 0});
  hammer.movement = {.turn = {50, 0, 0}};
  hammer[Steel].Plate({{28, -24, 4},
                       {42, -22, 4},
                       {53, -4, 6},
                       {54, 4, 2},
                       {46, 7, 3},
                       {36, 9, 8},
                       {22, 18, 2},
                       {18, 14, 2},
                       {30, 2, 10},
                       {32, -10, 8}},
                      -4.4f, 4.4f, {1.1f, 1.4f, 3});
  for (int i = 0; i < 4; ++i) {  // against a slipping thumb
    // The ridges step down 2.1 for each 3.2 forward, close to the slope of the hammer's edge from
    // (22, 18) to (36, 9).
    const float x = 20.6f + 3.2f * static_cast<float>(i);
    hammer[Steel].Plate(Circle(x, 17.4f - 2.1f * static_cast<float>(i), 0.9f), -5.2f, 5.2f, {0.3f, 0.5f, 1});
  }
  Part& release = model.Add("ActionRelease");  // opens the action without a shot
  // Positive z is inward on the right side. The button stands out to 18.6 and after 2 of travel
  // still shows 0.2 above the receiver.
  release.movement = {.way = {0, 0, 2}};
  release[Steel].OnRight(Box(52, -29, 62, -23, 2.6f), Side - 0.4f, 2.6f, {1, 1.2f, 2});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 12.4f},
                        {216, 13.4f, 2},
                        {260, 12, 20},
                        {440, 10.9f, 20},
                        {Muzzle, 10.7f, 1},
                        {Muzzle, 9.3f, 0.4f},
                        {Muzzle - 14, 9.3f}});
  Details::Bore(barrel, Muzzle, 9.3f);
  // Centred one radius below Aim, so the bead's top, not its middle, is on the line of sight.
  barrel[Brass].Turned({{677, 0}, {677.4f, 1.7f, 1.2f}, {681, 1.7f, 1.2f}, {681.4f, 0}}, Aim - 1.7f, 0, 12);
  barrel[Blued].Plate({{674, 9}, {684, 9}, {682, Aim - 2.6f, 1}, {676, Aim - 2.6f, 1}}, -1.4f, 1.4f, Crisp);

  Part& magazine = model.Add("Magazine");
  magazine[Blued].Turned({{200, 0},
                          {200, 12.4f},
                          {TubeEnd, 12.4f, 0.5f},
                          {TubeEnd, 13.4f, 0.6f},
                          {TubeEnd + 9, 13.4f, 2},
                          {TubeEnd + 10, 0}},
                         Tube);
  magazine[Blued].Plate({{534, Tube - 15, 5}, {546, Tube - 15, 5}, {546, 4, 3}, {534, 4, 3}}, -14, 14,
                        {2, 3, 3});
  Details::Screw(magazine, Steel, {540, -14}, 2.8f, 14, On::Sides, 35);

  // A shield full of holes keeps the hand off the hot barrel, and carries a bayonet.
  Part& shield = model.Add("HeatShield");
  constexpr float From = 396, To = 646, Radius = 17;
  // The outline runs over the top on the outside and comes back on the inside, which leaves a
  // shell about 1.6 thick that is open below y = -5.
  shield[Blued].Bar({{-16.6f, -5, 0.3f},
                     {-Radius, 4, 3},
                     {-12.4f, 12.4f, 9},
                     {-5, Radius, 9},
                     {5, Radius, 9},
                     {12.4f, 12.4f, 9},
                     {Radius, 4, 3},
                     {16.6f, -5, 0.3f},
                     {15.2f, -5, 0.3f},
                     {15.4f, 4, 2.6f},
                     {11.2f, 11.2f, 8},
                     {4.6f, 15.4f, 8},
                     {-4.6f, 15.4f, 8},
                     {-11.2f, 11.2f, 8},
                     {-15.4f, 4, 2.6f},
                     {-15.2f, -5, 0.3f}},
                    From, To, {0.2f, 0.2f, 1});
  for (int row = -2; row <= 2; ++row) {
    for (int i = 0; i < 12; ++i) {
      // Odd rows shift by 9.7, half the spacing, to stagger the holes. Comparing the remainder
      // with 0 also works for row -1, where it is -1 and not 1.
      const float x = From + 17 + 19.4f * static_cast<float>(i) + (row % 2 == 0 ? 0 : 9.7f),
                  degrees = 36 * static_cast<float>(row);
      // Drops the last hole of the odd rows: 396 + 17 + 213.4 + 9.7 = 636.1 is past 634 and would
      // fall under the front clamp, which starts at 635.
      if (x > To - 12) continue;
      // The shield's section isn't a true circle, so the rows need their own distances from the
      // axis: 16.3 on top, 15.7 at 36 degrees and 16.2 at 72.
      const float surface = std::abs(row) == 2 ? 16.2f : row == 0 ? 16.3f : 15.7f;
      Furnishings::Hole(shield, {x, surface}, 4.4f, degrees);
    }
  }
  for (const float x : {From + 3, To - 11}) {
    shield[Blued].Plate({{x, -13, 3}, {x + 9, -13, 3}, {x + 9, 3, 2}, {x, 3, 2}}, -17.8f, 17.8f, {2, 3, 3});
    Details::Screw(shield, Steel, {x + 4.5f, -6}, 2.8f, 17.8f, On::Sides, 40);
  }
  shield[Blued].Plate({{592, -28, 4}, {668, -28, 3}, {672, -22, 3}, {668, -9, 3}, {592, -9, 4}}, -7.4f, 7.4f,
                      {1.8f, 2.4f, 3});
  shield[Blued].Plate({{626, -34, 2}, {666, -34, 2}, {666, -26, 2}, {626, -26, 2}}, -5, 5, {1, 1.4f, 2});
  // The hole of 11 leaves the barrel, about 10.7 here, a little room.
  shield[Blued].Bar(Circle(0, 0, 14.4f), 652, 666, {1, 1.2f, 2}, {Circle(0, 0, 11)});
  RifleDetails::SlingLoop(shield, {604, -27, 0}, 12);
}

void AddWood(Model& model) {
  Part& pump = model.Add("ForeEnd");
  // The wood's rear end goes from 318 to 226 and so stops short of the receiver's ring, which ends
  // at 212.
  pump.movement = {.way = {-92, 0, 0}};
  Outline ribbed{{318, 0}, {318, 16, 2}, {324, 19.4f, 4}};
  for (int i = 0; i < 11; ++i) {
    const float x = 332 + 10.6f * static_cast<float>(i);
    ribbed.push_back({x, 20.6f, 2});
    ribbed.push_back({x + 5.3f, 17.6f, 1.4f});
  }
  // The first corner spells out its type because the loop can't deduce one from bare braces.
  for (const Corner& corner : {Corner{452, 20, 4}, {459, 16, 2}, {459, 0}}) ribbed.push_back(corner);
  const size_t wood = pump.Count();
  pump[Walnut].Turned(ribbed, Tube, 0, 24);
  // Heights above the tube's axis are kept up to 13.4 and cut to a quarter beyond that. A ridge of
  // 20.6 becomes 13.4 + 1.8 = 15.2, which puts it at y = -11.8, just under the barrel, instead of
  // at -6.4 inside it. The metal ring and the bar are added afterwards and keep their shape.
  pump.Bend(wood, [](Vector3 at) {  // flat on top, beside the barrel
    const float up = at.y - Tube;
    return Vector3(at.x, Tube + (up > 0 ? std::min(up, 13.4f + (up - 13.4f) * 0.25f) : up), at.z);
  });
  pump[Blued].Turned({{455, 0}, {455, 15, 0.5f}, {465, 15, 1.4f}, {465, 0}}, Tube);
  // A bar on the left side alone. It starts 4 inside the wood and reaches into the receiver,
  // hidden there because 15.2 is less than Side; pulled back, its end is at 58, still inside.
  pump[Steel].Plate({{150, Tube - 4, 1}, {322, Tube - 4, 1}, {322, Tube + 4, 1}, {150, Tube + 4, 1}}, 13,
                    15.2f, Crisp);

  Part& stock = model.Add("Stock");
  stock[Walnut].Body({{-286, -62, -176, 19.4f, 2.6f},
                      {-262, -59, -169, 20.6f, 2.5f},
                      {-200, -50, -139, 20, 2.4f},
                      {-140, -41.5f, -108, 18.2f, 2.3f},
                      {-98, -34.5f, -92, 16.2f, 2.2f},
                      {-66, -27, -84, 15, 2.2f},
                      {-40, -20, -64, 14.6f, 2.4f},
                      {-12, -16.4f, -44, 15.6f, 2.9f},
                      {4, -14, -39, 15.8f, 3.2f}},
                     1, 32);
  // Overlaps the wood's end at -286 by 0.4 and is slightly larger all round, so no gap shows.
  stock[Blued].Body({{-290, -61, -177, 19, 2.6f},
                     {-288, -61.4f, -176.6f, 19.6f, 2.6f},
                     {-285.6f, -61.6f, -176.4f, 19.8f, 2.6f}},
                    0.8f, 32);
  RifleDetails::SlingLoop(stock, {-222, -147, 0}, 12);
}

}  // namespace

// The helpers share no state but the model, and the eye is set in the first one, together with the
// notch.
Model Tables::M1897() {
  Model model;
  AddReceiver(model);
  AddBarrel(model);
  AddWood(model);
  return model;
}
