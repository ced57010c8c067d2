// 1156 mm long, with a barrel of 635 mm. x = 0 is the back of the receiver. The magazine stands on top, so
// the sights are on the left.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// The barrel starts 49 mm inside the receiver; Breech to Muzzle is its full 635 mm. Side is half
// the receiver's width, and +z is left.
constexpr float ReceiverEnd = 300, Breech = 251, Muzzle = 886, Side = 18.5f;
// The magazine's opening in the receiver's top. Receiver, bolt and dark floor all take their
// measures from it, so they move together.
constexpr float WellFrom = 156, WellTo = 253, WellFloor = 10;
constexpr float Gas = -29;       // the height of the tube below the barrel
constexpr float SightSide = 47;  // how far left the sights are: large telescopes clear the magazine

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  receiver[Blued].Plate({{0, -30, 2},
                         {120, -30, 4},
                         {132, -46, 5},
                         {258, -46, 3},
                         {270, -41, 3},
                         {ReceiverEnd, -41, 2},
                         {ReceiverEnd, 8, 2},
                         {272, 14, 4},
                         {WellTo, 14, 1},
                         {WellTo, WellFloor, 0.2f},
                         {WellFrom, WellFloor, 0.2f},
                         {WellFrom, 19, 2},
                         {20, 19, 10},
                         {0, 8, 6}},
                        -Side, Side, {2, 2.4f, 4});
  // Walls beside the well, from 14.4 to 18.4 mm off the middle. They leave room for the magazine's
  // 13 and stay 0.1 mm inside Side, so their faces don't coincide with the receiver's.
  for (const float side : {-1.0f, 1.0f})
    receiver[Blued].Plate(
        {{WellFrom - 4, 0, 1}, {WellTo + 3, 0, 1}, {WellTo + 3, 16, 2}, {WellFrom - 4, 19, 2}},
        side * 16.4f - 2, side * 16.4f + 2, {0.9f, 1, 3});
  // Lies 0.08 mm above the well's floor to make it look like a hole. The bolt's top is higher
  // still, at 11.8, and covers it while the bolt is forward.
  receiver[Bore].Sheet(Box(WellFrom + 1, -13.6f, WellTo - 1, 13.6f, 1), 8, WellFloor + 0.08f,
                       {0.02f, 0.02f, 1});
  receiver[Bore].Sheet(Box(162, -10, 246, 10, 3), -46.06f, -42, {0.02f, 0.02f, 1});  // cases fall out below
  // The slot for the charging handle. The handle's plate goes back from 206 to 112, which is still
  // in front of the slot's end at 106.
  receiver[Bore].OnRight(Box(106, -15, 240, -8, 2), Side, 0.06f, {0.02f, 0.02f, 1});
  receiver[Blued].OnSides(Box(10, -26, 116, -22.5f, 1), Side, 1, {0.8f, 0.8f, 2});
  receiver[Blued].OnSides({{140, -41, 3}, {250, -41, 3}, {250, -26, 3}, {140, -26, 3}}, Side, 0.9f,
                          {1, 0.9f, 3});
  for (const Vector2& at : {Vector2(14, -12), {286, -30}}) Details::Pin(receiver, Steel, at, 3.4f, Side);
  Details::Engrave(receiver, "MK 2", {190, -4}, 5, Side, On::Left);

  // The nut that holds the barrel, with its lever on the left.
  receiver[Blued].Turned({{262, 0}, {262, 18.3f, 1}, {288, 18.3f, 1}, {288, 0}}, 0, 0, 24);
  receiver[Blued].Plate({{266, -6, 3}, {284, -6, 3}, {284, 14, 4}, {266, 14, 4}}, 17, 30, {2, 3, 4});

  Part& frame = model.Add("Frame");  // slides out with the trigger and the grip
  frame[Blued].Plate({{-6, -54, 4}, {20, -60, 6}, {122, -60, 4}, {130, -46, 3}, {130, -26, 1}, {-6, -26, 2}},
                     -15.6f, 15.6f, {2, 2.4f, 4});
  // The guard starts 2 mm above the frame's lower edge so that the two join. The second outline is
  // the hole for the finger.
  frame[Blued].Plate(
      {{52, -58, 1}, {124, -58, 1}, {122, -70, 4}, {114, -88, 8}, {102, -93, 8}, {66, -91, 10}, {52, -78, 8}},
      -7, 7, {0.8f, 0.9f, 3},
      {{{60, -62.5f, 4},
        {118, -62.5f, 3},
        {116, -71, 4},
        {109.5f, -85, 6},
        {100, -89.2f, 6},
        {68, -87.4f, 8},
        {60, -77, 6}}});
  Details::Pin(frame, Steel, {120, -36}, 3, 15.6f);

  Part& grip = model.Add("Grip");
  // Sections from the top down. Both edges move back on the way, the front from 56 to 28 and the
  // rear from 10 to -12, and this gives the grip its slant.
  grip[GripWood].Stand({{-58, 56, 10, 14, 3.2f},
                        {-72, 53, 13, 15.4f, 2.7f},
                        {-94, 45, 7, 16, 2.5f},
                        {-118, 36, -3, 16, 2.5f},
                        {-140, 28, -12, 16.4f, 2.8f}},
                       3, 16);
  Details::Screw(grip, Steel, {26, -98}, 3.4f, 15.8f, On::Sides, 50);

  Part& trigger = model.Add("Trigger", {88, -58, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Steel].Plate(
      {{81, -60, 1}, {94, -60, 1}, {91, -70, 12}, {95, -84, 1.8f}, {91, -85.6f, 1.8f}, {83, -71, 14}}, -4, 4,
      {1.5f, 1.9f, 4});
  Part& selector = model.Add("Selector", {70, -46, 0});
  // Turns about the middle of its own disc, so the disc stays in place and only the lever swings.
  selector.movement = {.turn = {-110, 0, 0}};
  selector[Blued].OnLeft(Circle(70, -46, 6), 15.6f, 2, {0.8f, 0.8f, 3});
  // The lever starts 0.8 mm inside the disc's outer face at 17.6, which joins the two.
  selector[Blued].OnLeft({{67, -46, 2}, {73, -46, 2}, {75, -30, 2}, {68, -30, 2}}, 16.8f, 3, {0.9f, 1, 3});
}

void AddAction(Model& model) {
  Part& bolt = model.Add("Bolt");
  // The bolt's face goes from 248 to 154, just behind WellFrom, so the whole floor of the well is
  // seen when it is back.
  bolt.movement = {.way = {-94, 0, 0}};
  bolt[Steel].Plate(
      {{128, -12, 1}, {248, -12, 1}, {248, WellFloor + 1.8f, 1}, {140, WellFloor + 1.8f, 3}, {128, 4, 3}},
      -11.4f, 11.4f, {1.2f, 1.4f, 2});
  bolt[Bore].Sheet(Box(236, -4, 248.1f, 4, 0.2f), 8, WellFloor + 1.86f, {0.02f, 0.02f, 1});

  Part& handle = model.Add("ChargingHandle");
  // Copied from the bolt so that both travel equally far. The bolt is read after another part was
  // added, so references to parts must stay valid while the model grows.
  handle.movement = bolt.movement;
  handle[Steel].OnRight({{206, -16, 2}, {238, -16, 2}, {238, -7, 2}, {206, -7, 2}}, Side, 3, {0.9f, 1, 3});
  // Starts at z = -19, inside the plate that ends at -21.5, and leads out to the right.
  handle[Steel].Hose(
      {{{228, -11.5f, -19}, 4.4f}, {{228, -11.6f, -29}, 4}, {{228, -12, -42}, 5}, {{228, -12.2f, -54}, 5.4f}},
      14);

  Part& release = model.Add("MagazineRelease", {148, 20, 0});
  release.movement = {.turn = {12, 0, 0}};
  release[Blued].Plate(
      {{138, 17, 2}, {155, 17, 1}, {155.5f, 36, 1}, {151, 37, 2}, {147, 26, 4}, {132, 30, 2}, {130, 26, 2}},
      -8, 8, {1, 1.4f, 3});

  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {14, 84, 0}};
  // Radii and angles in degrees about a point far in front. Near zero degrees the radii 490 and
  // 402 meet the well at x = 158 and 246, inside WellFrom and WellTo; at -23.5 the magazine's top
  // has moved up and forward along the curve.
  constexpr float Inner = 402, Outer = 490, Top = -23.5f;
  const Vector2 middle(648, 12);
  magazine[Blued].Plate(Bow(middle, Inner, Outer, Top, -0.2f, 3), -12, 12, {2.6f, 3.4f, 3});
  // Each rib is 12 mm wide: 414 to 426, 438 to 450 and 462 to 474. They end short of the body's
  // edges and of its top.
  for (const float rib : {12.0f, 36.0f, 60.0f})
    magazine[Blued].OnSides(Bow(middle, Inner + rib, Inner + rib + 12, Top + 2, -5.4f, 5), 12, 1.3f,
                            {1.3f, 1.3f, 2});
  // The cap overlaps the body by 0.2 degrees and stands out 1.6 mm in front and behind and 1 mm at
  // the sides.
  magazine[Blued].Plate(Bow(middle, Inner - 1.6f, Outer + 1.6f, Top - 0.7f, Top + 0.2f, 1), -13, 13,
                        {0.7f, 0.8f, 2});
  // The lips reach down into the well. Their inner faces are 7.4 mm off the middle, so the
  // cartridge's rim of 6.8 fits between them.
  for (const float side : {-1.0f, 1.0f})
    magazine[Blued].Plate({{161, 16}, {222, 16}, {216, 5, 2}, {161, 4, 1}}, side * 8.4f - 1, side * 8.4f + 1,
                          Crisp);
  // Added to the magazine's own part, so it leaves with the magazine. Its 77 mm reach from 163 to
  // 240.
  Cartridges::Rifle303.AddTo(magazine, {163, 8, 0});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 13},
                        {292, 16.4f, 1},
                        {318, 16, 6},
                        {346, 13.4f, 6},
                        {560, 11.6f, 10},
                        {824, 9.8f, 1},
                        {824, 0}},
                       0, 0, 20);
  // The profile widens to 17.4 at the muzzle and then turns back inside to 866, which makes a
  // hollow cone with a floor.
  barrel[Steel].Turned({{820, 0},
                        {820, 12.4f, 1},
                        {832, 12.4f, 2},
                        {840, 11, 3},
                        {Muzzle, 17.4f, 1},
                        {Muzzle, 15.6f, 0.5f},
                        {Muzzle - 20, 8, 0.5f},
                        {Muzzle - 20, 0}},
                       0, 0, 24);
  // Placed 0.1 mm in front of the cone's floor; further back the steel would hide it.
  Details::Bore(barrel, Muzzle - 19.9f, 4);

  // The gas block, with its regulator on the left.
  barrel[Blued].Bar(
      {{-10, -24, 4}, {10, -24, 4}, {13.4f, 0, 8}, {9, 12.6f, 9}, {-9, 12.6f, 9}, {-13.4f, 0, 8}}, 676, 712,
      {2, 2.4f, 4});
  Details::Knob(barrel, Steel, {694, -15}, 7, 8, 17);
  Part& tube = model.Add("GasCylinder");
  tube[Blued].Turned({{298, 0}, {298, 13.4f, 1}, {330, 13.4f, 2}, {336, 11.6f, 2}, {716, 11.6f, 1}, {716, 0}},
                     Gas, 0, 14);
  // Three slots 4 mm wide, starting at 642, 650 and 658, on the tube's own radius and height.
  for (int i = 0; i < 3; ++i)
    Details::TubeSlot(tube, 642 + 8 * static_cast<float>(i), 646 + 8 * static_cast<float>(i), 11.6f,
                      {68, 112}, Gas);
  tube[Blued].Plate({{300, -36, 2}, {330, -36, 2}, {330, -14, 3}, {300, -10, 3}}, -9, 9, {1.6f, 2, 3});
  Details::SlingLoop(tube, Steel, {600, Gas - 10}, 9, 16, -4);

  // Carried by a wooden handle beside the magazine.
  Part& handle = model.Add("CarryHandle");
  handle[Blued].Turned({{322, 0}, {322, 17.6f, 1}, {344, 17.6f, 1}, {344, 0}}, 0, 0, 20);
  // The rod begins inside the ring on the barrel and ends at 356, 4 mm inside the wooden grip,
  // which has the same height and side as the rod's last point.
  handle[Steel].Hose({{{333, 12, -6}, 4.6f},
                      {{333, 30, -14}, 4.4f},
                      {{334, 48, -20}, 4.4f},
                      {{342, 58, -22}, 4.4f},
                      {{356, 60, -22}, 4.4f}},
                     12);
  handle[Walnut].Turned(
      {{352, 0}, {352, 9, 2}, {362, 11.4f, 8}, {400, 12.6f, 30}, {440, 11.4f, 8}, {450, 9, 2}, {450, 0}}, 60,
      -22, 20);
  handle[Steel].Turned({{448, 0}, {448, 6, 0.6f}, {453, 6, 1.4f}, {453, 0}}, 60, -22, 10);
}

void AddSights(Model& model) {
  Part& sights = model.Add("Sights");
  sights[Blued].Plate({{8, 4, 3}, {150, 4, 3}, {150, 26, 3}, {146, 30, 2}, {12, 30, 2}, {8, 26, 3}}, Side - 1,
                      SightSide + 9, {1.6f, 2, 3});
  Details::Knob(sights, Steel, {92, 14}, 6, SightSide + 8, SightSide + 14);
  // The leaf folds forward, and makes room for a telescope.
  constexpr float Foot = 27, Aim = 44;
  Part& leaf = model.Add("RearSight", {76, Foot, SightSide});
  leaf.movement = {.turn = {-88, 0, 0}};
  leaf[Blued].Bar(Box(SightSide - 7, Foot - 3, SightSide + 7, 36, 0.2f), 74, 77.4f, Crisp,
                  {Box(SightSide - 4, Foot + 4, SightSide + 4, 34, 1)});
  IronSights::AddLeaf(leaf, Blued, 74, 77.4f, {35, Aim, 7, SightSide});
  for (const float side : {-7.0f, 7.0f})
    leaf[Blued].Plate(Box(72, 31, 79, 38, 1), SightSide + side - 1.4f, SightSide + side + 1.4f, Crisp);
  // Set from the same hole that the leaf carries, so the eye follows when the sights are moved.
  model.eye = IronSights::BehindHole({74, Aim, SightSide});
  // The front sight on its arm, a blade between two ears.
  sights[Blued].Turned({{778, 0}, {778, 12.4f, 1}, {800, 12.4f, 1}, {800, 0}}, 0, 0, 22);
  // The arm grows out of the ring on the barrel, 2 mm shorter at either end, and reaches past
  // SightSide to carry the blade.
  sights[Blued].Bar({{0, 2, 2},
                     {12, -2, 3},
                     {SightSide + 6, 26, 3},
                     {SightSide + 6, 34, 1},
                     {SightSide - 6, 34, 1},
                     {SightSide - 8, 27, 4},
                     {2, 12, 3}},
                    780, 798, {1.4f, 1.8f, 2});
  sights[Blued].Plate({{785, 32}, {793, 32}, {792, Aim, 0.8f}, {786, Aim, 0.8f}}, SightSide - 1.2f,
                      SightSide + 1.2f, Crisp);
  // The ears' inner faces are 4.1 mm from the middle, and they rise 3 mm above the blade.
  for (const float side : {-1.0f, 1.0f})
    sights[Blued].Plate({{781, 32}, {797, 32}, {795, 42, 4}, {791, 47, 3}, {786, 47, 3}, {783, 42, 4}},
                        SightSide + side * 5 - 0.9f, SightSide + side * 5 + 0.9f, Crisp);
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  stock[Walnut].Body({{-264, -15, -146, 20.4f, 2.8f},
                      {-214, -11, -134, 21.4f, 2.7f},
                      {-150, -6, -108, 20.6f, 2.6f},
                      {-104, -2, -80, 19, 2.6f},
                      {-64, 2, -62, 18, 2.8f},
                      {-8, 5, -53, 17.4f, 3.4f}},
                     2, 20);
  // Overlaps the wood by 1 mm. Its end at -270 and Muzzle at 886 give the whole 1156 mm.
  stock[Blued].Body({{-270, -15.4f, -146.6f, 20.6f, 2.8f}, {-263, -14.4f, -145.6f, 21, 2.8f}}, 1, 20);
  // The wood ends at -8 and the receiver begins at 0; this slightly larger sleeve covers the gap.
  stock[Blued].Body({{-16, 7, -55, 18.4f, 3.6f}, {4, 8, -55.4f, 18.4f, 3.8f}}, 1.4f, 22);
  Details::Screw(stock, Steel, {-40, -28}, 3.6f, 17.6f, On::Sides, 15);
  stock[Blued].Plate({{-222, -132, 2}, {-184, -118, 2}, {-184, -122, 2}, {-222, -138, 2}}, -7, 7, Crisp);
  Details::SlingLoop(stock, Steel, {-202, -128}, 16, 19, -5);

  // The height of the folded legs and of their pivot. It depends on Gas, so the bipod follows the
  // tube.
  constexpr float Low = Gas - 15;
  Part& collar = model.Add("Collar");
  collar[Blued].Turned({{700, 0}, {700, 14.6f, 1}, {722, 14.6f, 1}, {722, 0}}, Gas, 0, 22);
  collar[Blued].Plate({{702, Gas - 24, 4}, {722, Gas - 24, 4}, {722, Gas, 4}, {702, Gas, 4}}, -19, 19,
                      {1.8f, 2.4f, 3});
  Part& bipod = model.Add("Bipod", {712, Low, 0});  // folded back along the gas cylinder
  // The legs are modelled lying back, so 95 degrees brings them down and a little past upright.
  bipod.movement = {.turn = {95, 0, 0}};
  for (const float side : {-1.0f, 1.0f}) {
    // The legs lie 13 mm off the middle. Their feet are 7 mm wide to each side and so keep 12 mm
    // between them.
    const float across = side * 13;
    bipod[Blued].Plate(Circle(712, Low, 8), across - 6, across + 6, {1.2f, 1.4f, 2});
    Part& leg = RifleDetails::AddLeg(model, side, {712, Low, across}, true);
    // A thin lower leg of radius 5 that goes into a sleeve of 7.4 at 580.
    leg[Blued].Turned({{462, 0}, {462, 5, 0.8f}, {580, 5}, {580, 7.4f, 0.8f}, {710, 7.4f, 1}, {710, 0}}, Low,
                      across, 10);
    // The pin goes on the outer face: the left for positive z, the right for the other leg.
    Details::Pin(leg, Steel, {586, Low}, 3, 20, side > 0 ? On::Left : On::Right);
    leg[Blued].Plate(
        {{446, Low - 12, 5}, {464, Low - 8, 3}, {464, Low + 8, 3}, {446, Low + 12, 5}, {442, Low, 4}},
        across - 7, across + 7, {1.4f, 1.8f, 2});
  }
}

}  // namespace

// AddSights also sets the eye, so a model built without it would lack its aiming point.
Model Tables::BrenMkII() {
  Model model;
  AddReceiver(model);
  AddAction(model);
  AddBarrel(model);
  AddSights(model);
  AddStock(model);
  return model;
}
