// 757 mm long, with a barrel of 488 mm: the action lies in the butt. x = 0 is the butt's rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float Breech = 272, Muzzle = 757;
// Side is half the stock's width. The handguard takes 0.6 mm off it, so their sides do not
// coincide where the two overlap.
constexpr float Side = 22, HandleTop = 104;

// Besides the stock, this adds the bolt and the charging handle that names the bolt as its parent.
void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  RifleDetails::Housing(stock, Polymer,
                        {{10, -90, 8},
                         {70, -80, 30},
                         {150, -54, 40},
                         {196, -52, 6},
                         {200, -76, 5},
                         {280, -76, 6},
                         {286, -42, 10},
                         {310, -38, 4},
                         {310, 32, 4},
                         {190, 36, 20},
                         {150, 44, 30},
                         {10, 40, 10}},
                        Side, {5, 7, 3}, Box(208, -2, 268, 20, 5), 7.2f);
  // The butt plate reaches from 1 mm behind x = 0 to 14 and overlaps the stock, which starts at
  // 10.
  stock[Rubber].Plate({{14, -95, 6}, {14, 44, 4}, {2, 42, 8}, {-1, -20, 80}, {2, -92, 8}}, -21, 21,
                      {4, 7, 3});
  // The left port is closed: cases leave on the side that the bolt's claw was set to.
  stock[Polymer].OnLeft(Box(206, -4, 270, 22, 6), Side, 2.4f, {2, 2, 2});
  stock[Polymer].OnSides({{40, -62, 10}, {140, -34, 14}, {186, -32, 6}, {186, 20, 8}, {40, 22, 10}}, Side,
                         1.2f, {2.2f, 1.2f, 1});  // for the cheek
  // The dark mouth of the magazine well, 0.06 mm below the stock's underside at -76. It leaves 1.8
  // mm to either side of the magazine, and 4 mm behind and 2 mm before it.
  stock[Bore].Sheet(Box(206, -13, 274, 13, 2), -76.06f, -70, {0.05f, 0.05f, 1});
  for (const Vector2& at : {Vector2(296, -20), {296, 18}, {194, -22}})
    Details::Pin(stock, Steel, at, 3.4f, Side);
  // Ribs 7 mm wide and 16 mm apart beside the well; the last one ends at 267.
  for (int i = 0; i < 4; ++i)
    stock[Polymer].OnSides(
        Box(212 + 16 * static_cast<float>(i), -70, 219 + 16 * static_cast<float>(i), -20, 3), Side, 1,
        {1.2f, 1, 1});
  RifleDetails::SlingLoop(stock, {60, -80, 0}, 9);

  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-86, 0, 0}};
  // The bolt's right face lies 2 mm inside the stock's side. Moved back by 86 mm, its rear end is
  // at 74, still within the stock.
  bolt[Steel].Plate({{160, -12, 1}, {266, -12, 1}, {266, 16, 4}, {160, 16, 1}}, -Side + 2, 12,
                    {1.4f, 1.6f, 2});
  bolt[Steel].OnRight(Box(236, 3, 264, 8, 1), Side - 2, 0.6f, Crisp);
  // The bolt's head ends at 271, 1 mm short of the barrel's breech.
  bolt[Steel].Turned({{262, 0}, {262, 8, 0.5f}, {271, 8, 1}, {271, 0}});

  // Between the receiver and the carrying handle, where either hand reaches it.
  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  // Copies the movement as it stands here. A later change to the bolt's would not reach the
  // handle.
  handle.movement = bolt.movement;
  // A narrow stem with a wider bar on top. It must fit the opening of the carrying handle over its
  // whole way: 86 mm back, its rear edge comes to 312, and the opening starts at about 238.
  handle[Blued].Plate({{398, 30, 1}, {428, 30, 1}, {426, 38, 3}, {418, 50, 4}, {408, 50, 4}, {402, 38, 4}},
                      -6, 6, {1.6f, 2, 2});
  handle[Blued].Plate({{406, 40, 2}, {421, 40, 2}, {418, 50, 4}, {409, 50, 4}}, -12, 12, {1.4f, 2, 2});
}

void AddHandguard(Model& model) {
  Part& handguard = model.Add("Handguard");
  // Starts 2 mm inside the stock, which ends at 310, so the joint shows no gap.
  handguard[Polymer].Plate({{308, -40, 4},
                            {470, -41, 20},
                            {552, -41, 8},
                            {560, -20, 10},
                            {560, 18, 8},
                            {540, 30, 8},
                            {308, 31, 4}},
                           -Side + 0.6f, Side - 0.6f, {5, 7, 3});
  for (int i = 0; i < 4; ++i) {  // grooves for the second hand
    // Raised strips of 5.5 mm every 13 mm; the spaces of 7.5 mm between them look like the
    // grooves.
    const float x = 496 + 13 * static_cast<float>(i);
    handguard[Polymer].OnSides(Box(x, -26, x + 5.5f, 8, 2.6f), Side - 0.6f, 1.2f, {1.4f, 1.2f, 1});
  }
  for (const Vector2& at : {Vector2(322, 18), {322, -24}, {470, 16}})
    Details::Screw(handguard, Steel, at, 3.2f, Side - 0.6f);
  // Written on the left alone. At a height of 5 mm the six characters take 25 mm, from 391.5 to
  // 416.5.
  Details::Engrave(handguard, "G2 556", {404, 8}, 5, Side - 0.6f, On::Left);

  // The guard takes the whole hand, down to the foot of the grip.
  Part& grip = model.Add("Grip");
  // The inner outline is the opening for the hand. The trigger's blade and the pistol grip have to
  // fit into it.
  grip[Polymer].Plate({{338, -36, 3},
                       {472, -40, 3},
                       {476, -62, 20},
                       {464, -112, 40},
                       {436, -142, 24},
                       {400, -148, 12},
                       {318, -148, 6},
                       {318, -140, 4}},
                      -9, 9, {2.4f, 3, 2},
                      {{{372, -50, 8},
                        {460, -52, 8},
                        {463, -66, 14},
                        {454, -106, 36},
                        {430, -132, 20},
                        {398, -138, 10},
                        {344, -138, 4}}});
  RifleDetails::PistolGrip(grip, Polymer, {386, -38}, 112, 38, 16);

  // A lever in front of the trigger that turns sideways.
  Part& selector = model.Add("Selector", {466, -46, 0});
  // The lever lies flat, so it turns around the upright axis, the second number. The round base is
  // centred on the pivot and stays in place while the arm of 26 mm swings.
  selector.movement = {.turn = {0, 100, 0}};
  selector[Blued].Sheet(Circle(466, 0, 7), -53, -42, {1, 1.2f, 2});
  selector[Blued].Sheet({{440, -2, 2}, {468, -5, 2}, {468, 5, 2}, {440, 2, 2}}, -57, -51, {1, 1.4f, 2});
  // Another one behind the magazine ends automatic fire after a burst.
  Part& burst = model.Add("BurstSwitch", {184, -54, 0});
  burst.movement = {.turn = {0, 90, 0}};
  burst[Blued].Sheet(Circle(184, 0, 6.5f), -66, -46, {1, 1.2f, 2});
  burst[Blued].Sheet({{154, -2.4f, 2}, {186, -5, 2}, {186, 5, 2}, {154, 2.4f, 2}}, -68, -61, {1, 1.4f, 2});
  Part& release = model.Add("MagazineRelease", {284, -54, 0});
  release.movement = {.turn = {-12, 0, 0}};
  release[Blued].Plate({{280, -50, 1}, {288, -50, 1}, {290, -70, 3}, {286, -82, 2}, {281, -82, 2}}, -9, 9,
                       {1, 1.2f, 1});
  // With its pin at y = -43 and a length of 33, the blade ends at -76, well inside the guard's
  // opening.
  Details::AddTrigger(model, Blued, {418, -43}, 33);
}

void AddCarryingHandle(Model& model) {
  Part& handle = model.Add("CarryingHandle");
  const Outline side{{150, 34, 4},
                     {186, 40, 20},
                     {220, HandleTop - 6, 16},
                     {240, HandleTop, 10},
                     {570, HandleTop - 4, 8},
                     {590, HandleTop - 14, 8},
                     {584, 52, 14},
                     {556, 22, 4}};
  // The middle plate and both walls share this hole, so the opening goes straight through. A hole
  // changed in one of them would leave a wall standing in it.
  const Shape::Holes gap{{{238, 42, 9}, {536, 38, 12}, {556, 56, 12}, {546, 66, 8}, {252, 70, 10}}};
  handle[Polymer].Plate(
      {{150, 34, 4}, {186, 40, 20}, {212, 84, 16}, {580, 80, 8}, {584, 52, 14}, {556, 22, 4}}, -13, 13,
      {2, 3, 2}, gap);
  // The walls reach from 10.5 to 16.5 on either side and overlap the middle plate, which ends at
  // 13. Above that plate they leave a channel 21 mm wide for the sights.
  for (const float wall : {-16.5f, 10.5f})
    handle[Polymer].Plate(side, wall, wall + 6, {2.4f, 2.8f, 2, 0.6f}, gap);
  for (int i = 0; i < 6; ++i) {
    const float x = 300 + 36 * static_cast<float>(i);
    handle[Polymer].OnSides(Box(x, 80, x + 8, 95, 3), 16.5f, 0.9f, {1.2f, 0.9f, 1});
  }
  // The sights stand between its walls.
  constexpr float Aim = 95;
  // The eye, the rear leaf and the tip of the front post share the height Aim, which gives a level
  // line of sight. At 95 it stays below the walls' tops, which are at 100 to 104 between the
  // sights.
  model.eye = IronSights::BehindHole({250, Aim, 0});
  Part& sights = model.Add("Sights");
  IronSights::AddLeaf(sights, Blued, 250, 254, {78, Aim});
  sights[Blued].Sheet(Circle(253, 0, 8), 78, 86, {0.8f, 1, 1});
  // The front post: its tip must end at Aim. The wider disc below is its foot and stops at 86, out
  // of the line of sight.
  sights[Blued].Sheet(Circle(556, 0, 1.3f), 76, Aim, {0.3f, 0.3f, 1});
  sights[Blued].Sheet(Circle(556, 0, 4.6f), 76, 86, {0.8f, 1, 1});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // The profile runs from the breech to the muzzle and is added to in order of x. Points inserted
  // out of order would fold the barrel's surface back on itself.
  Outline profile{{Breech, 0}, {Breech, 12}, {552, 10, 1}, {600, 9.2f, 1}};
  for (int i = 0; i < 4; ++i) {  // rings that guide rifle grenades
    // Rings start at 606, 615, 624 and 633, each 4.5 mm wide with as much space between. The last
    // ends at 637.5, before the next step at 676.
    const float x = 606 + 9 * static_cast<float>(i);
    profile.insert(profile.end(),
                   {{x, 9, 0.4f}, {x, 10.9f, 0.6f}, {x + 4.5f, 10.9f, 0.6f}, {x + 4.5f, 9, 0.4f}});
  }
  // After the muzzle's rim the profile turns back inside for 12 mm, which makes the mouth hollow.
  // Details::Bore then closes it with a dark face 3 mm in.
  profile.insert(profile.end(), {{676, 8.6f, 0.4f},
                                 {676, 10.9f, 0.6f},
                                 {684, 10.9f, 0.6f},
                                 {684, 9.4f, 0.4f},
                                 {702, 9.4f, 0.4f},
                                 {702, 11, 1},
                                 {Muzzle, 11, 1.6f},
                                 {Muzzle, 5, 0.8f},
                                 {Muzzle - 12, 5}});
  barrel[Blued].Turned(profile, 0, 0, 20);
  Details::Bore(barrel, Muzzle, 5);
  // The slots lie on the flash hider, whose radius is 11 from 702 onwards, and stop 6 mm before
  // the muzzle. Their radius has to match it, or they sink in or float.
  Details::Slots(barrel, 712, Muzzle - 6, 11, 6, 3);
  barrel[Blued].Plate({{556, -10, 3}, {574, -10, 3}, {576, 20, 4}, {566, 34, 4}, {552, 34, 2}}, -9, 9,
                      {2, 3, 2});

  Part& bipod = RifleDetails::AddBipod(model, Blued, {548, 36}, -226, 21.5f);
  // Discs around the same point that the bipod was given, on both sides.
  bipod[Blued].OnSides(Circle(548, 36, 7.5f), 25, 2, {1, 1.2f, 1});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {8, -150, 0}};
  // The curve's centre lies ahead of the magazine, at the height where the straight upper piece
  // ends. 640 - 430 = 210 and 640 - 368 = 272 are that piece's rear and front edges, so changing
  // one number here breaks the joint.
  const Vector2 middle(640, -60);
  constexpr float Inner = 368, Outer = 430, End = 19;
  magazine[Anodised].Plate({{210, -20, 1}, {272, -20, 1}, {272, -66, 1}, {210, -66, 1}}, -11.2f, 11.2f,
                           {2.4f, 3, 2});
  // Starting at -0.5 degrees makes the curved body overlap the straight one, which also reaches 6
  // mm below the centre's height.
  magazine[Anodised].Plate(Bow(middle, Inner, Outer, -0.5f, End, 3), -11.2f, 11.2f, {2.4f, 3, 2});
  for (int i = 0; i < 2; ++i) {
    // Two ribs, at radii 382 to 394 and 402 to 414, follow the same curve between the edges at 368
    // and 430.
    const float rib = Inner + 14 + 20 * static_cast<float>(i);
    magazine[Anodised].OnSides(Bow(middle, rib, rib + 12, 3, End - 2, 4), 11.2f, 1, {2, 1, 1});
  }
  // The floor plate is 1.5 mm larger than the body in front and behind and 1.2 mm on either side.
  // It starts 0.3 degrees before the body's end, so they overlap.
  magazine[Anodised].Plate(Bow(middle, Inner - 1.5f, Outer + 1.5f, End - 0.3f, End + 0.5f, 1), -12.4f, 12.4f,
                           {0.9f, 1.2f, 1});
  RifleDetails::TopCartridge(magazine, Anodised, Cartridges::Rifle556x45, {213, -14});
}

}  // namespace

Model Tables::FAMASG2() {
  Model model;
  AddStock(model);
  AddHandguard(model);
  AddCarryingHandle(model);
  AddBarrel(model);
  AddMagazine(model);
  return model;
}
