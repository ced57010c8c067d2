// 965 mm long with its stock unfolded, with a barrel of 400 mm. x = 0 is the rear end of the upper receiver,
// one long piece of aluminium that also holds the rails.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::Facing;
using Details::On;

namespace {

// Places along x that several parts share. Breech to Muzzle is 443, more than the barrel's 400,
// since the slotted piece in front counts in it. From 711 to the butt's pad at -255 it is 966
// before corners are rounded, close to the whole length.
constexpr float UpperEnd = 492, Breech = 268, Muzzle = 711;
// Side is half the receiver's width and Top the height of its upper face over the bore, which runs
// along y = 0. Both sights take Aim, so they share one line.
constexpr float Side = 18.5f, Top = 36, Aim = 69;

// Left is positive z. Plate takes an outline seen from the side and fills it across the weapon,
// Bar takes one seen from the end and fills it along x, and Sheet takes one seen from above and
// fills it in height.
void AddUpper(Model& model) {
  Part& upper = model.Add("Receiver");
  RifleDetails::Housing(
      upper, Anodised,
      {{0, -17, 2}, {UpperEnd - 8, -17, 3}, {UpperEnd, -6, 4}, {UpperEnd, Top, 4}, {0, Top, 3}}, Side,
      {3, 4, 3}, Box(186, -9, 276, 12, 4));
  // Rails start half a millimetre inside the face they stand on, so that no gap shows. The lower
  // one does too: 16.5 against an underside at -17.
  Details::Rail(upper, Anodised, 4, UpperEnd - 4, Top - 0.5f);
  IronSights::AddFolding(model, upper, IronSights::End::Rear, 22, Top + 6.2f, Aim);
  for (const Facing facing : {Facing::Left, Facing::Right})
    Details::Rail(upper, Anodised, 362, UpperEnd - 10, Side - 0.5f, facing, 3);
  Details::Rail(upper, Anodised, 326, UpperEnd - 14, 16.5f, Facing::Down);
  // The slots that the charging handle runs in, and the dents in front of them.
  for (const On on : {On::Left, On::Right}) {
    // Nothing is cut out here. A slot is a dark plate that stands 0.06 proud of the wall, since
    // one flush with it would flicker.
    const auto slot = [&](const Outline& outline) {
      on == On::Left ? upper[Bore].OnLeft(outline, Side, 0.06f, {0.02f, 0.05f, 1})
                     : upper[Bore].OnRight(outline, Side, 0.06f, {0.02f, 0.05f, 1});
    };
    slot(Box(176, 19, 312, 25, 2.9f));
    for (int i = 0; i < 3; ++i) {
      const float x = 352 + 44 * static_cast<float>(i);
      // The dents start at 352, 396 and 440, each 26 long, so the last ends at 466, before
      // UpperEnd.
      slot(Box(x, 21, x + 26, 28, 3.4f));
    }
  }
  for (const float x : {330.0f, 480.0f}) Details::Screw(upper, Steel, {x, -9}, 3.2f, Side, On::Sides, x);
  // Stands out 5 just behind the port, which begins at 186, and covers its height of -9 to 12.
  upper[Anodised].OnRight({{168, -11, 2}, {184, -11, 1}, {184, 14, 1}, {178, 14, 4}}, Side, 5, {3, 4.6f, 3});
  Details::Engrave(upper, "MK 17", {236, 2}, 5, Side, On::Left);

  Part& bolt = model.Add("Bolt");
  // The way must clear the port: the bolt's front at 274 goes back to 170, behind the port's rear
  // edge at 186.
  bolt.movement = {.way = {-104, 0, 0}};
  bolt[Steel].Plate({{150, -12, 1}, {274, -12, 1}, {274, 12, 3}, {150, 12, 1}}, -Side + 1, -4,
                    {1.6f, 1.6f, 2});
  bolt[Steel].OnRight(Box(244, -4, 272, 2, 1), Side - 1, 0.5f, Crisp);
  // Its underside at 14 clears the barrel's radius of 13 at the breech, so this part can reach
  // forward over the barrel to 330.
  bolt[Steel].Plate(Box(150, 14, 330, 28, 2), -9, 9, {1, 1, 1});

  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  // Taken from the bolt so that the two ways stay equal. The block at 292 to 306 ends at 188 to
  // 202, inside the slot from 176 to 312.
  handle.movement = bolt.movement;
  handle[Steel].OnLeft(Box(292, 18.6f, 306, 25.4f, 3), Side - 2, 10, {0.9f, 1.2f, 1});
  handle[Steel].Hose({{{299, 22, Side + 4}, 4}, {{299, 22, Side + 14}, 5}, {{301, 22, Side + 32}, 6}}, 14);
}

void AddFrontSight(Model& model) {
  Part& front = model.Add("FrontSight", {532, Top + 2, 0});
  // Folds back around a point 2 above the gas block. The ears end 36 over that point, so their
  // tips come down near x = 496, just in front of the receiver's end at 492.
  front.movement = {.turn = {90, 0, 0}};
  // A fork whose foot goes 3 into the gas block. Its ears rise 5 above Aim and guard the post
  // between them.
  front[Blued].Bar({{-8, Top - 3, 1},
                    {8, Top - 3, 1},
                    {8, Aim - 13, 2},
                    {10, Aim + 5, 2},
                    {7.4f, Aim + 5, 1},
                    {5, Aim - 8, 4},
                    {-5, Aim - 8, 4},
                    {-7.4f, Aim + 5, 1},
                    {-10, Aim + 5, 2},
                    {-8, Aim - 13, 2}},
                   526, 536, {0.8f, 1, 1});
  // The post's top is the aiming point, so it ends exactly at Aim. It starts 5 below the fork's
  // floor at 61 and so cannot float.
  front[Blued].Sheet(Circle(531, 0, 1.2f), Top + 20, Aim, {0.3f, 0.3f, 1});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Each entry is a place along x and a radius, and two radii at one place make a step. The last
  // two entries turn back inside, which leaves a hole 12 deep; its 5.4 must match the bore below.
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 13},
                        {500, 10.4f, 1},
                        {554, 10.4f, 1},
                        {556, 9, 1},
                        {Muzzle - 58, 8.8f, 0.6f},
                        {Muzzle - 58, 11.4f, 1},
                        {Muzzle - 46, 11.4f, 1},
                        {Muzzle - 44, 10.2f, 0.6f},
                        {Muzzle - 40, 11.2f, 1},
                        {Muzzle, 11.2f, 1.4f},
                        {Muzzle, 5.4f, 0.8f},
                        {Muzzle - 12, 5.4f}},
                       0, 0, 20);
  Details::Bore(barrel, Muzzle, 5.4f);
  // The slots need the radius of the piece they lie on, 11.2, and stay within its length from 671
  // to 711.
  Details::Slots(barrel, Muzzle - 36, Muzzle - 5, 11.2f, 6, 3.2f);
  // The gas block, with its regulator in front.
  barrel[Blued].Plate(
      {{508, -12, 3}, {550, -12, 3}, {550, 12, 4}, {542, 20, 3}, {542, Top, 3}, {512, Top, 3}, {508, 24, 3}},
      -11, 11, {2.4f, 3, 2});
  // Runs 24 above the bore and begins at 480, 12 inside the receiver, so that no gap opens at the
  // receiver's front.
  barrel[Steel].Turned(
      {{480, 0}, {480, 7, 0.6f}, {550, 7, 1}, {550, 5.4f, 0.5f}, {560, 5.4f, 1.4f}, {560, 0}}, 24, 0, 14);
  for (const float x : {517.0f, 541.0f}) Details::Pin(barrel, Steel, {x, -7}, 1.8f, 11);
  RifleDetails::SlingLoop(barrel, {528, -10, 0}, 7);
}

void AddLower(Model& model) {
  Part& lower = model.Add("Lower");
  // Narrower than the upper receiver by 0.4 on each side and 1 up into it, so their faces never
  // lie in the same plane.
  lower[Polymer].Plate({{2, -16, 2},
                        {2, -26, 6},
                        {36, -46, 14},
                        {176, -46, 8},
                        {180, -74, 4},
                        {288, -74, 5},
                        {292, -30, 6},
                        {310, -16, 3}},
                       -Side + 0.4f, Side - 0.4f, {3.4f, 4, 3});
  // The dark mouth of the well, 0.06 below its edge. The magazine, 12 to each side, passes through
  // its 13.
  lower[Bore].Sheet(Box(188, -13, 282, 13, 2), -74.06f, -68, {0.05f, 0.05f, 1});
  for (int i = 0; i < 4; ++i)  // the well's raised lines
    lower[Polymer].OnSides(
        Box(194 + 22 * static_cast<float>(i), -66, 206 + 22 * static_cast<float>(i), -24, 4), Side - 0.4f,
        0.9f, {1.3f, 0.9f, 1});
  RifleDetails::TriggerGuard(lower, Polymer, 78, 182, -44, -78, 6.5f);
  RifleDetails::PistolGrip(lower, Polymer, {72, -40}, 104, 30, 15);
  // Only the first entry names its type. The bare pairs after it give the compiler nothing to
  // deduce from and take the type of the first.
  for (const Vector2& at : {Vector2(14, -23), {300, -22}, {126, -24}, {92, -24}})
    Details::Pin(lower, Steel, at, 3, Side - 0.4f);

  Part& selector = model.Add("Selector", {78, -36, 0});
  // Turns around the round end of its lever, from pointing forward to pointing down. The point
  // given to Add has to stay the middle of that end.
  selector.movement = {.turn = {-90, 0, 0}};
  selector[Polymer].OnSides({{71, -36, 6}, {78, -29, 6}, {102, -32, 3}, {102, -38, 3}, {78, -43, 6}},
                            Side - 0.4f, 3, {1.1f, 1.6f, 1});
  Part& release = model.Add("MagazineRelease");
  // Pressed from the right towards the left. It stands 2.8 out of the lower, so 1.2 still shows
  // when it is pressed.
  release.movement = {.way = {0, 0, 1.6f}};
  release[Steel].OnRight(Circle(172, -36, 5), Side - 0.6f, 3, {0.9f, 0.9f, 1});
  Part& stop = model.Add("SlideStop", {170, -28, 0});
  stop.movement = {.turn = {10, 0, 0}};
  stop[Steel].OnLeft({{160, -24, 3}, {176, -24, 3}, {174, -42, 4}, {164, -42, 4}}, Side - 0.6f, 2.6f,
                     {0.9f, 1, 1});
  Details::AddTrigger(model, Steel, {122, -40}, 32);
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock", {-4, 0, -17});
  // The hinge is on the right at z = -17, so folding brings the stock's middle from 0 to about
  // -34, beside the receiver. The pin below is drawn around the same x and z.
  stock.movement = {.turn = {0, -176, 0}};
  // Shaped like a boot, with a cheek rest that is set up and a butt that is drawn out.
  stock[Polymer].Plate({{-8, 34, 4},
                        {-8, -34, 5},
                        {-26, -38, 8},
                        {-118, -40, 24},
                        {-164, -94, 16},
                        {-196, -102, 12},
                        {-212, -100, 8},
                        {-212, 30, 10},
                        {-70, 32, 12},
                        {-50, 28, 12}},
                       -17, 17, {5, 8, 3});
  // Goes 4 into the body, which ends at -212, and is 2 narrower on each side.
  stock[Polymer].Plate({{-208, -104, 7}, {-208, 26, 7}, {-244, 26, 8}, {-248, -40, 40}, {-242, -106, 8}}, -15,
                       15, {5, 7, 3});
  stock[Rubber].Plate({{-240, -108, 6}, {-240, 28, 6}, {-252, 26, 7}, {-255, -40, 50}, {-250, -106, 7}}, -16,
                      16, {4, 6, 3});
  stock[Polymer].OnSides(
      {{-30, -22, 6}, {-112, -24, 14}, {-160, -72, 10}, {-196, -80, 10}, {-196, -12, 8}, {-30, -10, 5}}, 17,
      1.4f, {2.4f, 1.4f, 2});
  // The front ends go from -152 to -128 as the lines rise, along the slanting edge of the panel.
  for (int i = 0; i < 3; ++i)
    stock[Polymer].OnSides(Box(-190, -70 + 14 * static_cast<float>(i), -152 + 12 * static_cast<float>(i),
                               -65 + 14 * static_cast<float>(i), 2.2f),
                           18.3f, 0.8f, {1, 0.8f, 1});
  stock[Polymer].OnRight(Circle(-146, -24, 6), 18, 2, {1.2f, 1.2f, 1});
  stock[Anodised].Plate(Box(-12, -32, 1, 32, 3), -18, 14, {1.6f, 2, 2});
  stock[Blued].Sheet(Circle(-4, -17, 4), -34, 34, {0.8f, 0.8f, 1});
  stock[Bore].OnSides(Box(-204, -6, -176, 2, 3.8f), 17, 0.06f, {0.02f, 0.05f, 1});  // for the sling

  Part& cheek = model.Add("CheekPiece", {0, 0, 0}, "Stock");
  // Raised by 12, its lower edge comes to 20, still under the stock's top at about 30, so no gap
  // opens. It is wider than the stock and slides outside it.
  cheek.movement = {.way = {0, 12, 0}};
  cheek[Polymer].Plate(
      {{-196, 8, 6}, {-74, 8, 6}, {-62, 30, 10}, {-76, 41, 9}, {-194, 41, 9}, {-202, 26, 10}}, -18.2f, 18.2f,
      {6, 9, 3});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {6, -150, 0}};
  const Vector2 middle(1290, -30);
  constexpr float Inner = 1012, Outer = 1096, End = 8;
  // A piece of a ring around a point far in front, which makes the magazine curve forward. At the
  // height of that point it reaches from 1290 - 1096 = 194 to 1290 - 1012 = 278, inside the well's
  // mouth. Eight degrees at the inner radius are about 141 of length.
  magazine[Phosphated].Plate(Bow(middle, Inner, Outer, -0.5f, End, 3), -12, 12, {2.4f, 3, 2});
  for (int i = 0; i < 3; ++i) {
    const float rib = Inner + 14 + 22 * static_cast<float>(i);
    // Begins at 3 degrees, about y = -84, below the well's edge at -74, so the ribs never enter
    // it.
    magazine[Phosphated].OnSides(Bow(middle, rib, rib + 11, 3, End - 0.8f, 4), 12, 1.2f, {2, 1.2f, 1});
  }
  magazine[Phosphated].Plate(Bow(middle, Inner - 2, Outer + 2, End - 0.1f, End + 0.25f, 1), -13.4f, 13.4f,
                             {0.9f, 1.2f, 1});
  RifleDetails::TopCartridge(magazine, Phosphated, Cartridges::Rifle762x51, {199, -18});
}

}  // namespace

// Parts that name another one, such as CheekPiece, are added in the same function as that part and
// after it.
Model Tables::SCARH() {
  Model model;
  AddUpper(model);
  AddFrontSight(model);
  AddBarrel(model);
  AddLower(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
