// 1230 mm long, with a barrel of 686 mm. x = 0 is the receiver's rear end; it lies in a chassis with shells
// of green plastic.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Places along x that several parts share. The barrel starts at Breech, 20 mm behind ReceiverEnd,
// so the two overlap and leave no gap.
constexpr float ReceiverEnd = 232, Breech = 212, Muzzle = 888;
constexpr float PortBack = 92, PortFront = 196;
// Both hinge halves meet at HingeAt. Side is half the width of chassis and stock; +z is the
// weapon's left.
constexpr float HingeAt = -122, Side = 23.5f;

// The steel disc is sunk 0.2 mm and ends at Side + 1. The dark one starts there and rises 0.06 mm,
// since two faces in one plane would flicker.
void AddSlingCup(Part& part, float at) {
  part[Steel].OnLeft(Circle(at, -22, 6), Side - 0.2f, 1.2f, {0.6f, 0.6f, 1});
  part[Bore].OnLeft(Circle(at, -22, 3.6f), Side + 1, 0.06f, {0.02f, 0.02f, 1});
}

// A shell on either side, from the hinge behind the thumb's hole to the fore-end.
void AddChassis(Model& model) {
  Part& chassis = model.Add("Chassis");
  chassis[GreenPaint].Plate(
      {{460, 1, 10},
       {456, -32, 14},
       {410, -39, 60},
       {206, -46, 20},
       {84, -46, 10},
       {76, -38, 8},
       {12, -38, 12},
       {2, -56, 20},
       {-16, -116, 12},
       {-22, -127, 10},
       {-64, -130, 12},
       {-78, -108, 18},
       {HingeAt + 4, -100, 9},
       {HingeAt + 4, 0, 9},
       {-66, -11, 26},
       {-24, -12, 16},
       {-8, 1, 10}},
      -Side, Side, {9, 12, 4, 0.6f},
      {{{-42, -37, 12}, {-66, -33, 14}, {-95, -36, 18}, {-94, -68, 20}, {-74, -82, 14}, {-56, -78, 12}}});
  // Starting from 0, this bends all the chassis holds so far. At x = -38 near is 1 and half the
  // width shrinks from 23.5 to 17.4; at x = -3 near is 0.5 and it is 20.4. Behind -108 and in
  // front of 32 nothing changes, so the hinge and the screws still fit the full Side.
  chassis.Bend(0, [](Vector3 at) {  // slimmer at the grip
    const float near = std::max(0.0f, 1 - std::abs(at.x + 38) / 70);
    return WithZ(at, at.z * (1 - 0.26f * near * near * (3 - 2 * near)));
  });
  // The loop takes its element type from the first entry, so that one must name Vector2 for the
  // bare pairs to work.
  for (const Vector2& at : {Vector2(430, -18), {318, -20}, {232, -28}, {66, -24}})
    Details::Screw(chassis, Phosphated, at, 3.6f, Side - 0.1f, On::Sides, at.x);
  // Reaches 0.2 mm below the chassis's underside at -46, or the green plate would hide it.
  chassis[Bore].Sheet(Box(88, -12.5f, 202, 12.5f, 2), -46.2f, -40, {0.05f, 0.05f, 1});  // without a magazine
  AddSlingCup(chassis, 390);
  // Legs are put on this stud.
  chassis[Phosphated].Sheet(Box(424, -7, 448, 7, 3), -41, -34, {0.8f, 0.8f, 1});
  chassis[Phosphated].Turned({{446, 0}, {446, 5, 0.6f}, {474, 5, 1}, {474, 0}}, -24);
  // Its half of the hinge.
  chassis[Anodised].Bar(Box(-Side + 0.6f, -97, Side - 0.6f, -3, 9), HingeAt, HingeAt + 14, {0.6f, 0.8f, 1});
  chassis[Anodised].Sheet(Circle(HingeAt, Side + 1, 5), -62, -34, {0.8f, 1, 1});
}

void AddStock(Model& model) {
  // The pivot is the axis of the hinge's knuckles, 1 mm outside the left side. A full half-turn
  // would carry the stock from z -23.5..23.5 to 25.5..72.5, beside the chassis and not into it.
  Part& stock = model.Add("Stock", {HingeAt, 0, Side + 1});
  stock.movement = {.turn = {0, 176, 0}};
  stock[GreenPaint].Plate({{HingeAt - 4, -100, 9},
                           {-240, -102, 40},
                           {-268, -128, 14},
                           {-312, -130, 10},
                           {-312, 0, 10},
                           {HingeAt - 4, 0, 9}},
                          -Side, Side, {9, 12, 4});
  // Ends 0.8 mm short of HingeAt, where the chassis's half begins, so a thin seam shows between
  // them.
  stock[Anodised].Bar(Box(-Side + 0.6f, -97, Side - 0.6f, -3, 9), HingeAt - 14, HingeAt - 0.8f,
                      {0.6f, 0.8f, 1});
  // These knuckles fill -86 to -64 and -30 to -8; the chassis's own, from -62 to -34, fits between
  // them on the same axis.
  for (const float y : {-86.0f, -30.0f})
    stock[Anodised].Sheet(Circle(HingeAt, Side + 1, 5), y, y + 22, {0.8f, 1, 1});
  stock[Steel].OnRight(Box(HingeAt - 11, -58, HingeAt - 3, -40, 2), Side - 1, 2.4f,
                       {0.9f, 1, 1});  // lets it fold
  Details::Screw(stock, Phosphated, {-288, -104}, 3.6f, Side - 0.1f, On::Sides, 40);
  AddSlingCup(stock, -285);
  // The cheek's rest, and rubber behind the plates that make it longer.
  stock[GreenPaint].Plate({{-268, -30, 10}, {-268, 12, 10}, {-148, 12, 12}, {-138, -4, 12}, {-148, -30, 10}},
                          -Side - 1.1f, Side + 1.1f, {8, 13, 4});
  // The cheek's rest stands 1.1 mm out from the stock, so its screws sit at Side + 1, again sunk
  // by 0.1 mm.
  for (const float x : {-240.0f, -170.0f})
    Details::Screw(stock, Phosphated, {x, -18}, 3.4f, Side + 1, On::Right);
  stock[Polymer].Plate(Box(-322, -129, -311, -1, 8), -22, 22, {6, 7, 3});
  for (const float x : {-313.0f, -320.0f})
    stock[Bore].Bar(Box(-21, -128, 21, -2, 9), x, x + 0.9f, {0.1f, 0.1f, 1});
  // The rearmost point, -344, and Muzzle at 888 make up the whole length of about 1230 mm.
  stock[Rubber].Plate({{-322, -130, 9}, {-320, 0, 9}, {-340, -2, 12}, {-344, -60, 60}, {-340, -126, 12}},
                      -22.5f, 22.5f, {7, 8, 4});
}

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  constexpr float Half = 17.2f, Top = 18.5f;
  RifleDetails::OpenReceiver(receiver, Anodised, {0, PortBack, PortFront, ReceiverEnd, Half, -16, Top, 2});
  // Sunk 0.4 mm into the receiver's top so that no light shows below the rail.
  Details::Rail(receiver, Anodised, 6, 230, Top - 0.4f);
  for (const float x : {22.0f, 78.0f, 214.0f})
    Details::Screw(receiver, Steel, {x, -6}, 2.2f, Half, On::Left, x);
  Details::Engrave(receiver, "AM 338", {140, 4}, 4.6f, Half, On::Left);

  // In front of the trigger the magazine's catch; the guard is a bent band.
  RifleDetails::TriggerGuard(receiver, Anodised, 4, 86, -36, -75, 7);

  Part& release = model.Add("MagazineRelease", {84, -46, 0});
  release.movement = {.turn = {-12, 0, 0}};
  release[Phosphated].Plate({{79, -44, 1}, {86, -44, 1}, {85, -60, 2}, {80, -66, 2}, {76.5f, -64, 1.5f}}, -6,
                            6, {0.8f, 0.8f, 1});
  Details::AddTrigger(model, Steel, {42, -37}, 32);
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Drawn back, the nose goes from 210 to 98, close to PortBack, and leaves nearly the whole port
  // open.
  bolt.movement = {.way = {-112, 0, 0}};
  bolt[Steel].Turned({{-8, 0}, {-8, 10.8f, 0.6f}, {198, 10.8f, 0.8f}, {198, 0}});
  for (int i = 0; i < 3; ++i) {  // the lugs that lock it
    // Each lug is built upright and then rolled about the bore by 0, 120 or 240 degrees. The count
    // is taken anew each time so that Bend leaves the bolt and the earlier lugs alone. At 120
    // degrees a point at y = 13.6, z = 0 comes to y = -6.8, z = 11.8.
    const size_t lug = bolt.Count();
    bolt[Steel].Plate(Box(199, 5, 209, 13.6f, 1), -4.5f, 4.5f, {0.6f, 0.6f, 1});
    bolt.Bend(lug, [angle = glm::radians(120.0f * static_cast<float>(i))](Vector3 at) {
      return Vector3(at.x, at.y * std::cos(angle) - at.z * std::sin(angle),
                     at.y * std::sin(angle) + at.z * std::cos(angle));
    });
  }
  bolt[Steel].Turned({{197, 0}, {197, 8, 0.4f}, {210, 8, 0.8f}, {210, 0}});
  // The shroud at its end, out of which the striker shows when it is cocked.
  bolt[Phosphated].Turned({{-36, 0}, {-36, 8, 2}, {-30, 13, 4}, {-2, 14.4f, 1}, {-2, 0}});
  bolt[Steel].Turned({{-41, 0}, {-41, 3.6f, 0.8f}, {-34, 3.6f}, {-34, 0}});
  // A ring 0.1 mm wider than the striker, or the steel would cover it; it lies behind the shroud's
  // end at -36.
  bolt[RedPaint].Turned({{-38.4f, 0}, {-38.4f, 3.7f}, {-37, 3.7f}, {-37, 0}});

  RifleDetails::AddBoltHandle(model, 40, {30, -42, -58}, 10);

  // The last argument is the name given to the bolt's part above, so the two spellings must agree.
  Part& safety = model.Add("Safety", {-14, 4, 0}, "Bolt");
  safety.movement = {.turn = {-55, 0, 0}};
  safety[Steel].OnRight({{-18, 2, 3}, {-10, 1, 3}, {-11, 9, 3}, {-16, 20, 2}, {-21, 19, 2}, {-18, 9, 3}},
                        13.4f, 2.4f, {0.8f, 0.8f, 1});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  constexpr float Brake = Muzzle - 52, FlutesFrom = 470, FlutesTo = 800;
  // Between the flutes' ends the barrel is only a core of radius 8, hidden in the fluted bar,
  // whose grooves go no deeper than 9.8.
  barrel[Anodised].Turned({{Breech, 0},
                           {Breech, 14.6f},
                           {286, 14.6f, 2},
                           {FlutesFrom, 12.4f, 2},
                           {FlutesFrom, 8},
                           {FlutesTo, 8},
                           {FlutesTo, 12.2f, 2},
                           {Brake, 11.6f, 0.6f},
                           {Brake, 0}});
  Outline fluted;
  for (int i = 0; i < 6; ++i) {
    const auto add = [&](float radius, float degrees, float round) {
      const float angle = glm::radians(60.0f * static_cast<float>(i) + degrees);
      fluted.push_back({radius * std::sin(angle), radius * std::cos(angle), round});
    };
    // Four points to each sixth of the circle, added in order of angle: a rib from -18 to 18
    // degrees and a groove at 30. Zero degrees points up.
    add(12.4f, 0, 12), add(12.4f, 18, 0.6f), add(9.8f, 30, 3), add(12.4f, 42, 0.6f);
  }
  // Runs 1 mm into the plain barrel at either end to close the joints.
  barrel[Anodised].Bar(fluted, FlutesFrom - 1, FlutesTo + 1, {0.5f, 1.5f, 1});
  // The brake has flat sides with three ports each.
  barrel[Anodised].Bar(Box(-12.6f, -13.6f, 12.6f, 13.6f, 7), Brake, Muzzle - 2, {1.2f, 1.4f, 2});
  barrel[Anodised].Turned(
      {{Muzzle - 8, 0}, {Muzzle - 8, 10}, {Muzzle, 10, 1}, {Muzzle, 5, 0.8f}, {Muzzle - 12, 5}});
  Details::Bore(barrel, Muzzle, 5);
  for (int i = 0; i < 3; ++i) {
    // The ports start at 844, 857 and 870. The last ends at 879, just behind the round front that
    // begins at 880.
    const float x = Brake + 8 + 13 * static_cast<float>(i);
    barrel[Bore].OnSides({{x, -6, 2}, {x + 7, -6, 2}, {x + 9, 6, 2}, {x + 2, 6, 2}}, 12.6f, 0.06f,
                         {0.02f, 0.05f, 1});
  }
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Takes the body's top from -14 to -124, well clear of the chassis's underside.
  magazine.movement = {.way = {0, -110, 0}};
  magazine[Anodised].Plate({{90, -14, 1}, {200, -14, 1}, {200, -84, 3}, {90, -88, 3}}, -11.5f, 11.5f,
                           {2, 2.4f, 2});
  magazine[Anodised].Plate({{88, -86, 2}, {202, -82, 2}, {202, -87.5f, 2}, {88, -92, 2}}, -12.8f, 12.8f,
                           {1.4f, 1.6f, 2});
  for (const float x : {112.0f, 140.0f, 168.0f})
    magazine[Anodised].OnSides(Box(x, -78, x + 9, -24, 4), 11.5f, 0.9f, {1.4f, 0.9f, 1});
  // The cartridge is 93.5 mm long, so from 96 it ends at 189.5, inside the body's 90 to 200.
  RifleDetails::TopCartridge(magazine, Anodised, Cartridges::Rifle338, {96, -10}, 0.05f);
}

}  // namespace

// The eye is set here because none of the helpers sets it.
Model Tables::AWSM() {
  Model model;
  AddChassis(model);
  AddStock(model);
  AddReceiver(model);
  AddBolt(model);
  AddBarrel(model);
  AddMagazine(model);
  model.eye = {-110, 34, 0};  // over the rail, for want of sights
  return model;
}
