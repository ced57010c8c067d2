// 1214 mm long, with a barrel of 610 mm. x = 0 is the back of the receiver; the bipod is folded below the
// barrel.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Builds the weapon as a Model of named parts, each filled with plates, bars and turned shapes.
// M1918A2 makes the model and passes it by reference to four functions for the receiver, action,
// barrel and furniture. Measures are millimetres: x runs to the muzzle, y up from the bore's axis,
// z to the left, so the right side is negative. These constants let shapes from different
// functions meet: the stock's plate at -300 and Muzzle at 914 give the overall length, and Breech
// and BarrelEnd give the barrel's.
constexpr float ReceiverEnd = 302, Breech = 259, BarrelEnd = 869, Muzzle = 914, Side = 18.6f;
// The leaf's hole, the eye and the post in AddBarrel all take this height, which keeps the line of
// sight parallel to the bore.
constexpr float Aim = 29;   // the height of the sights
// The bands in AddBarrel are measured from it as well, so they keep their hold if the tube is
// moved.
constexpr float Gas = -26;  // the height of the tube below the barrel

// Makes the body from two plates of the same outline, so that only the thin right one is cut for
// the port, then adds panels, pins, the front block and the rear sight. It also sets model.eye.
void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline whole{{0, -46, 3},           {20, -54, 6},         {262, -54, 2}, {272, -42, 4},
                      {ReceiverEnd, -40, 2}, {ReceiverEnd, 13, 3}, {266, 16, 6},  {196, 16, 8},
                      {166, 23, 10},         {94, 23, 10},         {74, 15, 8},   {0, 13, 3}};
  const Outline port = Box(184, -6, 252, 9, 3);
  // This plate runs in z from -14.6 to 18.6, the next from -18.6 to -14.4. The 0.2 they share
  // leaves no gap, and Rounded names the outer end of each, away from the joint.
  receiver[Phosphated].Plate(whole, -Side + 4, Side, {2.4f, 3, 4}, {}, Shape::Rounded::To);
  receiver[Phosphated].Plate(whole, -Side, -Side + 4.2f, {2.4f, 3, 4, 0.2f}, {port}, Shape::Rounded::From);
  // The port's floor lies on the inner plate, 4 below the outside. It stands 0.05 proud, because
  // two faces in one plane would flicker.
  receiver[Bore].OnRight(port, Side - 4, 0.05f, {0.02f, 0.02f, 1});
  receiver[Bore].OnLeft(Box(148, -20, 268, -13, 2), Side, 0.06f, {0.02f, 0.02f, 1});  // the handle's way
  receiver[Phosphated].OnSides({{164, -53, 2}, {262, -53, 2}, {262, -34, 4}, {164, -34, 4}}, Side, 1.2f,
                               {1, 1.2f, 3});
  // Stands 0.9 proud between x = 26 and 158. The pins, selector and dots on it are measured from
  // Side + 0.8, which is still just inside its face.
  receiver[Phosphated].OnSides({{26, -52, 3}, {158, -52, 2}, {158, -32, 3}, {30, -32, 5}}, Side, 0.9f,
                               {0.9f, 0.9f, 3});
  // The magazine's opening, 0.06 below the underside at -54. At 84 by 23.2 it is slightly larger
  // than the magazine's 82 by 21.6.
  receiver[Bore].Sheet(Box(169, -11.6f, 253, 11.6f, 1), -54.06f, -50, {0.05f, 0.05f, 1});
  receiver[Phosphated].Bar({{-16, -42, 6},
                            {16, -42, 6},
                            {Side, -14, 6},
                            {17, 8, 8},
                            {8, 15, 8},
                            {-8, 15, 8},
                            {-17, 8, 8},
                            {-Side, -14, 6}},
                           296, 312, {1.6f, 2, 3});
  // The pins at 42 and 148 sit on the raised panel and need the extra 0.8; the one at 282 is on
  // the bare side.
  for (const Vector2& at : {Vector2(42, -42), {148, -42}, {282, -28}})
    Details::Pin(receiver, Steel, at, 3, Side + (at.x < 200 ? 0.8f : 0));
  Details::Engrave(receiver, "M1918A2  30", {108, 4}, 5, Side, On::Left);

  // The rear sight: its leaf lies forward; a drum on the right moves it across.
  receiver[Phosphated].Plate({{14, 11, 1}, {72, 11, 1}, {70, 18, 2}, {18, 19, 3}}, -9, 9, {1, 1.2f, 3});
  // Only the centre is mirrored and the thickness is added afterwards, so the lower z comes first
  // on both sides: -11.4 to -8.6, then 8.6 to 11.4.
  for (const float side : {-1.0f, 1.0f})
    receiver[Phosphated].Plate({{14, 14}, {34, 14}, {32, 23, 4}, {27, 27, 4}, {19, 27, 4}, {15, 23, 4}},
                               side * 10 - 1.4f, side * 10 + 1.4f, Crisp);
  IronSights::AddLeaf(receiver, Phosphated, 21, 24.6f, {16, Aim});
  // Uses the leaf's own x of 21 and its Aim; if the leaf is moved, this has to follow.
  model.eye = IronSights::BehindHole({21, Aim, 0});
  receiver[Phosphated].Plate({{28, 19, 1}, {84, 22.6f, 1}, {84, 25, 1}, {28, 22.4f, 1}}, -6, 6, Crisp);
  Details::Knob(receiver, Phosphated, {22, 22}, 6.6f, -19.5f, -11);
}

// Adds the bolt, handle, trigger group and magazine. A way shifts a part, and a turn rotates it
// about the point given to Add. guard is used again after more calls to Add, so Add must leave
// references to earlier parts valid.
void AddAction(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Takes the bolt's front from 251 to 159, behind the port's rear edge at 184, so the port opens
  // fully.
  bolt.movement = {.way = {-92, 0, 0}};
  // The right face at -15.6 is 1 proud of the port's dark floor and 3 inside the outer wall, so
  // the bolt shows in the port without piercing the side.
  bolt[Steel].Plate(Box(120, -14, 251, 10.4f, 2), -15.6f, 4, {1.2f, 1.2f, 3});
  bolt[Steel].OnRight(Box(206, 0, 250, 5, 1), 15.6f, 0.9f, Crisp);

  Part& handle = model.Add("ChargingHandle");
  // Goes further than the bolt: the stem moves from x = 258 to 154, still ahead of the slot's rear
  // end at 148.
  handle.movement = {.way = {-104, 0, 0}};
  handle[Phosphated].OnLeft({{236, -21, 2}, {268, -21, 2}, {268, -12, 2}, {236, -12, 2}}, Side, 3,
                            {0.8f, 1, 3});
  // Each entry is a point and the radius there. z grows from 18 to 44, so the handle stands out to
  // the left.
  handle[Phosphated].Hose(
      {{{258, -16.5f, 18}, 4}, {{258, -17, 27}, 4}, {{255, -19, 37}, 4.8f}, {{252, -22, 44}, 5}}, 12);

  Part& guard = model.Add("TriggerGuard");
  guard[Phosphated].Plate(
      {{62, -50, 1},
       {167, -50, 1},
       {167, -62, 2},
       {160, -80, 8},
       {148, -86, 10},
       {92, -86, 14},
       {76, -72, 12},
       {68, -58, 4},
       {62, -56, 1}},
      -7.4f, 7.4f, {0.9f, 1, 3},
      {{{79, -57, 5}, {159, -57, 4}, {156, -77, 7}, {146, -82.2f, 8}, {94, -82.2f, 11}, {81, -70, 10}}});
  Part& trigger = model.Add("Trigger", {106, -52, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Phosphated].Plate(
      {{99, -54, 1}, {113, -54, 1}, {110, -64, 12}, {115, -78, 1.8f}, {111, -79.6f, 1.8f}, {101, -66, 14}},
      -4, 4, {1.5f, 1.9f, 4});
  Part& selector = model.Add("Selector", {84, -42, 0});
  selector.movement = {.turn = {80, 0, 0}};
  // The disc is centred on the part's pivot, so it stays in place while the lever sweeps round it.
  selector[Phosphated].OnLeft(Circle(84, -42, 6.4f), Side + 0.8f, 2, {0.8f, 0.8f, 3});
  selector[Phosphated].OnLeft({{82, -45, 2}, {104, -41.5f, 2}, {108, -36, 2}, {103, -35, 2}, {82, -38, 2}},
                              Side + 1.8f, 3, {0.9f, 1, 3});
  // The dots belong to guard, not to selector, so they stay still when the lever turns.
  for (const Vector2& at : {Vector2(110, -47), {104, -28}, {82, -27}})
    Details::Pin(guard, Bore, at, 1, Side + 0.8f, On::Left);
  Part& release = model.Add("MagazineRelease");  // a button in the guard
  release.movement = {.way = {3, 0, 0}};
  release[Phosphated].Plate({{150, -60, 2}, {160, -60, 1}, {160, -71, 1}, {150, -70, 2}}, -4.6f, 4.6f,
                            {1, 1.4f, 3});

  Part& magazine = model.Add("Magazine");
  // Lowers the lips from y = -11 to -77, clear of the receiver's underside at -54.
  magazine.movement = {.way = {0, -66, 0}};
  magazine[Phosphated].Plate({{170, -20, 2}, {252, -20, 2}, {252, -146, 3}, {170, -142, 3}}, -10.8f, 10.8f,
                             {3, 3.6f, 4});
  for (const float x : {178.0f, 236.0f})
    magazine[Phosphated].OnSides({{x, -136, 2}, {x + 8, -136, 2}, {x + 8, -60, 2}, {x, -60, 2}}, 10.8f, 0.9f,
                                 {1.4f, 0.9f, 3});
  magazine[Phosphated].OnSides(Box(194, -126, 228, -76, 5), 10.8f, 0.8f, {1.6f, 0.8f, 3});
  magazine[Phosphated].Plate(
      {{168.6f, -140, 1}, {253.4f, -144, 1}, {253.4f, -148.6f, 1}, {168.6f, -144.6f, 1}}, -11.8f, 11.8f,
      {0.7f, 0.8f, 2});
  for (const float side : {-1.0f, 1.0f})
    magazine[Phosphated].Plate({{172, -22}, {226, -22}, {222, -12, 2}, {172, -11, 1}}, side * 8 - 1,
                               side * 8 + 1, Crisp);
  // Added to the magazine's own part, so the cartridge leaves with it.
  Cartridges::Rifle30_06.AddTo(magazine, {170.5f, -15, 0});
}

// Turned shapes take pairs of x and radius, then the height and side offset of their axis: 0 for
// the barrel, Gas for the tube. The bands that join them are bars, with corners in z and y and a
// length along x.
void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Phosphated].Turned({{Breech, 0},
                             {Breech, 12.4f},
                             {330, 13.4f, 4},
                             {420, 11.4f, 10},
                             {BarrelEnd, 9.2f, 0.5f},
                             {BarrelEnd, 0}},
                            0, 0, 22);
  // The flash hider, which carries the bipod.
  barrel[Phosphated].Turned({{858, 0},
                             {858, 12.6f, 1},
                             {880, 12.6f, 1},
                             {882, 11.4f, 0.5f},
                             {Muzzle, 11.4f, 1.2f},
                             {Muzzle, 8.4f, 0.6f},
                             {Muzzle - 12, 8.4f}},
                            0, 0, 24);
  // The hider's profile turns inwards at the muzzle and runs 12 back at radius 8.4, so this radius
  // has to match.
  Details::Bore(barrel, Muzzle, 8.4f);
  // One slot on each side, 44 degrees wide: for 90 it spans 68 to 112. The radius 11.4 is the
  // hider's own, which puts the slot on its surface.
  for (const float angle : {-90.0f, 90.0f})
    Details::TubeSlot(barrel, 894, 906, 11.4f, {angle - 22, angle + 22});

  // Gas from a port near the front drives a piston in the tube below.
  barrel[Phosphated].Turned(
      {{300, 0}, {300, 11.4f}, {664, 11.4f, 0.8f}, {666, 9.8f, 0.6f}, {712, 9.8f, 0.6f}, {712, 0}}, Gas, 0,
      22);
  barrel[Phosphated].Turned(
      {{712, 0}, {712, 11.2f, 0.8f}, {721, 11.2f, 1}, {721, 6, 0.6f}, {725, 6, 1}, {725, 0}}, Gas, 0, 16);
  // Reaches down to Gas - 11 = -37, below a tube of radius 9.8, and up to 11, over a barrel of
  // about 10 here, so it encloses both.
  barrel[Phosphated].Bar({{-9, Gas - 11, 9},
                          {9, Gas - 11, 9},
                          {11.4f, Gas + 4, 6},
                          {12.6f, 0, 8},
                          {9, 11, 9},
                          {-9, 11, 9},
                          {-12.6f, 0, 8},
                          {-11.4f, Gas + 4, 6}},
                         682, 704, {2, 2.4f, 3});
  barrel[Phosphated].Bar(
      {{-8, Gas - 12, 9}, {8, Gas - 12, 9}, {11.6f, 0, 8}, {8, 11.4f, 9}, {-8, 11.4f, 9}, {-11.6f, 0, 8}},
      474, 486, {1.6f, 2, 3});

  barrel[Phosphated].Turned({{832, 0}, {832, 11.2f, 0.8f}, {856, 11.2f, 0.8f}, {856, 0}}, 0, 0, 22);
  barrel[Phosphated].Plate({{834, 9}, {854, 9}, {851, 20, 3}, {837, 20, 3}}, -6.4f, 6.4f, {1.2f, 1.4f, 3});
  // The post ends at Aim. The ears beside it rise to 34, 5 higher, and leave 8.8 open between
  // them.
  barrel[Phosphated].Plate({{840, 17}, {848, 17}, {847, Aim, 0.8f}, {841, Aim, 0.8f}}, -1.2f, 1.2f, Crisp);
  for (const float side : {-1.0f, 1.0f})
    barrel[Phosphated].Plate({{837, 17}, {851, 17}, {850, 30, 3}, {847, 34, 3}, {841, 34, 3}, {838, 30, 3}},
                             side * 5.4f - 1, side * 5.4f + 1, Crisp);
}

// Adds the wood and the bipod. Bodies are lists of sections from back to front, each with x, top,
// bottom and half width first.
void AddFurniture(Model& model) {
  Part& handguard = model.Add("Handguard");
  // Spans -53 to -1 in height, which wraps the tube at Gas and the lower half of the barrel. It
  // begins at 312, where the receiver's front block ends.
  handguard[Walnut].Body({{312, -2, -50, 22, 3.2f},
                          {330, -1, -53, 24, 2.9f},
                          {390, -1.6f, -52.4f, 24, 2.8f},
                          {450, -4, -49, 22.6f, 2.9f},
                          {470, -7, -45, 20, 3.2f}},
                         2.4f, 24);
  Details::Screw(handguard, Steel, {456, -26}, 3, 21.8f, On::Sides, 30);
  Details::SlingLoop(handguard, Phosphated, {478, -40}, 15, 18, -4);

  Part& stock = model.Add("Stock");
  stock[Walnut].Body({{-294, -32, -160, 21, 2.7f},
                      {-240, -29, -147, 22.4f, 2.6f},
                      {-165, -23, -120, 21.6f, 2.5f},
                      {-116, -19, -101, 20, 2.4f},
                      {-84, -16.5f, -95, 19, 2.3f},
                      {-52, -10, -82, 18.6f, 2.4f},
                      {-20, 1, -64, 18.6f, 2.8f},
                      {14, 8, -54, 18, 3.6f}},
                     2, 24);
  // Overlaps the wood by 1, from -294 to -293, and is slightly wider, so it covers the wood's
  // edge.
  stock[Phosphated].Body({{-300, -32.4f, -160.6f, 21.2f, 2.7f}, {-293, -31.4f, -159.6f, 21.6f, 2.7f}}, 1, 24);
  // A rest for the shoulder, folded against the plate.
  stock[Phosphated].Plate({{-304, -40, 1}, {-300, -40, 1}, {-300, -96, 2}, {-304, -92, 2}}, -15, 15,
                          {1, 1.2f, 3});
  stock[Phosphated].Plate(Circle(-300, -36, 4.4f), -16, 16, {0.8f, 0.8f, 2});
  stock[Phosphated].Plate({{-238, -141, 2}, {-200, -127, 2}, {-200, -131, 2}, {-238, -147, 2}}, -7, 7, Crisp);
  Details::SlingLoop(stock, Phosphated, {-218, -137}, 17, 19, -5);
  Details::Screw(stock, Steel, {-10, -34}, 3.4f, 18.6f, On::Sides, 60);

  constexpr float Low = -20;
  Part& collar = model.Add("Collar");
  collar[Phosphated].Turned({{884, 0}, {884, 15, 1}, {898, 15, 1}, {898, 0}}, 0, 0, 22);
  collar[Phosphated].Plate({{880, -8, 3}, {898, -8, 3}, {898, -27, 5}, {880, -27, 5}}, -14, 14, {1.6f, 2, 3});
  Part& bipod = model.Add("Bipod", {888, Low, 0});
  // The folded legs point back from x = 888; 95 swings them a little past a right angle to the
  // barrel.
  bipod.movement = {.turn = {95, 0, 0}};
  for (const float side : {-1.0f, 1.0f}) {
    const float across = side * 20.4f;
    // Each hub starts 20.4 - 7 = 13.4 from the middle, 0.6 inside the collar's block, so the two
    // join.
    bipod[Phosphated].Plate(Circle(888, Low, 7.6f), across - 7, across + 7, {1.2f, 1.4f, 3});
    // Each leg is a part of its own, pivoting at its hub's centre. bipod is used again on the
    // second pass, so its reference must outlast this call.
    Part& leg = RifleDetails::AddLeg(model, side, {888, Low, across}, true);
    // The leg steps from radius 5.4 to 7.2 at x = 760, and the lock below it spans that step from
    // 757 to 768.
    leg[Phosphated].Turned(
        {{668, 0}, {668, 5.4f, 0.8f}, {760, 5.4f}, {760, 7.2f, 0.8f}, {884, 7.2f, 1}, {884, 0}}, Low, across,
        14);
    leg[Phosphated].Sheet(
        {{757, across - 3, 1}, {768, across - 3, 1}, {768, across + 3, 1}, {757, across + 3, 1}}, Low - 12,
        Low - 4, Crisp);  // locks its length
    leg[Phosphated].Plate(
        {{652, Low - 6, 4}, {674, Low - 7, 3}, {674, Low + 7, 3}, {652, Low + 14, 4}, {646, Low + 4, 4}},
        across - 8, across + 8, {1.4f, 1.6f, 3});
  }
}

}  // namespace

// The functions fill one local model, which is returned by value. None of them looks up a part
// added by another.
Model Tables::M1918A2() {
  Model model;
  AddReceiver(model);
  AddAction(model);
  AddBarrel(model);
  AddFurniture(model);
  return model;
}
