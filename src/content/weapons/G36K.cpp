// 860 mm long with its stock unfolded, with a barrel of 318 mm. x = 0 is the receiver's rear end. All outer
// parts are of plastic.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// The barrel proper ends at Muzzle - 46, or 569, which is 319 from Breech; the rest up to Muzzle
// is the flash hider.
constexpr float ReceiverEnd = 276, Breech = 250, Muzzle = 615;
constexpr float Side = 21;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline port{{168, 1, 1}, {240, 1, 1}, {240, 20, 4}, {168, 20, 4}};
  RifleDetails::Housing(receiver, Polymer,
                        {{-2, -22, 5},
                         {8, -40, 6},
                         {150, -40, 4},
                         {154, -62, 4},
                         {236, -62, 5},
                         {242, -42, 8},
                         {ReceiverEnd, -40, 4},
                         {ReceiverEnd, 26, 4},
                         {246, 33, 8},
                         {20, 33, 8},
                         {-2, 24, 8}},
                        Side, {4, 5, 3}, port);
  // Throws cases away from left-handed shooters.
  receiver[Polymer].OnRight({{146, -2, 2}, {167, -2, 1}, {167, 24, 1}, {158, 24, 4}}, Side, 7, {4, 6.5f, 3});
  // Raised edges of the magazine's well, and a long dent above it.
  for (const float x : {158.0f, 226.0f})
    receiver[Polymer].OnSides(Box(x, -59, x + 6, -12, 3), Side, 1.2f, {1, 1.2f, 1});
  receiver[Polymer].OnSides(Box(20, -8, 140, -2, 3), Side, 1, {1, 1, 1});
  // Reaches 0.06 below the housing at -62, so the dark mouth doesn't share a face with it. The
  // magazine's top spans 164 to 226, which leaves 2 free at both ends.
  receiver[Bore].Sheet(Box(162, -13, 230, 13, 2), -62.06f, -58, {0.05f, 0.05f, 1});
  Details::Engrave(receiver, "G36K", {84, 12}, 5, Side, On::Left);
  for (const Vector2& at : {Vector2(14, -30), {144, -30}, {258, -28}})
    Details::Pin(receiver, Steel, at, 3, Side);

  Part& bolt = model.Add("Bolt");
  // Going back by 92 brings the bolt's round front from 248 to 156, behind the port's rear edge at
  // 168.
  bolt.movement = {.way = {-92, 0, 0}};
  // The right side has negative z: this plate lies from 19.8 to 6 right of the middle, just behind
  // the port.
  bolt[Steel].Plate({{150, -8, 1}, {240, -8, 1}, {240, 17, 3}, {150, 17, 1}}, -Side + 1.2f, -6,
                    {1.2f, 1.2f, 1});
  bolt[Steel].OnRight(Box(212, 5, 238, 10, 1), Side - 1.2f, 0.6f, Crisp);
  bolt[Steel].Turned({{236, 0}, {236, 8, 0.5f}, {248, 8, 1}, {248, 0}});

  // Lies in the middle below the carrying handle; either hand swings it out.
  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  // Copied from the bolt, so that one number serves both. The bolt is read after another Add, so
  // its reference has to stay valid.
  handle.movement = bolt.movement;
  handle[Polymer].Plate({{206, 30, 1}, {252, 30, 1}, {252, 40, 3}, {214, 42, 3}, {206, 38, 2}}, -6, 6,
                        {2, 2.4f, 2});
  handle[Polymer].Plate({{214, 34, 2}, {226, 34, 2}, {224, 46, 4}, {216, 46, 4}}, -9, 9, {2, 3, 2});
}

void AddGrip(Model& model) {
  Part& grip = model.Add("Grip");
  // One piece with the guard in front of it, wide enough for gloves.
  grip[Polymer].Plate(
      {{28, -34, 3},
       {154, -34, 3},
       {156, -62, 4},
       {148, -74, 10},
       {86, -76, 12},
       {66, -62, 12},
       {40, -52, 8}},
      -9.5f, 9.5f, {2, 2.4f, 2},
      {{{82, -44, 6}, {148, -44, 5}, {149, -60, 4}, {144, -69, 7}, {90, -71, 9}, {79, -60, 9}}});
  grip[Polymer].Plate({{30, -36, 3}, {150, -36, 3}, {150, -46, 4}, {30, -50, 4}}, -Side + 2, Side - 2,
                      {2, 3, 2});
  RifleDetails::PistolGrip(grip, Polymer, {74, -42}, 96, 30, 16.5f);

  // Turns around the hub at (60, -30). The red point drawn there keeps its place as the lever
  // swings.
  Part& selector = model.Add("Selector", {60, -30, 0});
  selector.movement = {.turn = {-90, 0, 0}};
  selector[Polymer].OnSides(
      {{54, -30, 6}, {60, -24, 6}, {86, -25, 3}, {86, -31, 3}, {66, -35, 6}, {58, -36, 6}}, Side, 3,
      {1.2f, 1.6f, 1});
  Details::Pin(selector, RedPaint, {60, -30}, 1.8f, Side + 3);

  // The pivot is at the paddle's upper end, so a turn of 12 degrees moves its tip, 28 below, by
  // almost 6.
  Part& release = model.Add("MagazineRelease", {156, -60, 0});
  release.movement = {.turn = {-12, 0, 0}};
  release[Polymer].Plate(
      {{151, -58, 1}, {157, -58, 1}, {156, -84, 2}, {148, -88, 2}, {146, -85, 1.5f}, {152, -78, 6}}, -8, 8,
      {1, 1.2f, 1});
  Details::AddTrigger(model, Polymer, {108, -38}, 31);
}

void AddCarryingHandle(Model& model) {
  Part& handle = model.Add("CarryingHandle");
  handle[Polymer].Plate({{2, 28, 2},
                         {282, 20, 3},
                         {290, 32, 8},
                         {284, 76, 8},
                         {276, 84, 8},
                         {262, 91, 6},
                         {6, 91, 3},
                         {-4, 84, 5},
                         {-4, 56, 5},
                         {6, 50, 3}},
                        -13, 13, {3.2f, 4.5f, 3, 0.8f},
                        {{{70, 38.5f, 4},
                          {262, 38, 8},
                          {268, 48, 10},
                          {262, 74, 8},
                          {138, 76, 8},
                          {124, 54, 10},
                          {72, 50, 8}}});
  // The telescope in its back; more goes onto the rail above it.
  constexpr float Height = 70;
  // Turned around an axis at Height rather than the bore. Both ends are hollow: the eyepiece's
  // profile goes in from -30 to -16, the front's from 142 to 130.
  handle[Polymer].Turned({{-16, 0},
                          {-16, 11.4f},
                          {-30, 12, 0.8f},
                          {-30, 17, 2.5f},
                          {-10, 18, 4},
                          {4, 17.5f, 3},
                          {112, 17.5f, 3},
                          {128, 19, 4},
                          {142, 19, 1.4f},
                          {142, 15, 0.8f},
                          {130, 15},
                          {130, 0}},
                         Height, 0, 26);
  // The glass has a radius of 11.6 against the eyepiece's 11.4 and starts 1.5 behind its floor at
  // -16, so it covers that floor without a gap.
  model.Add("EyeLens")[Bore].Turned({{-17.5f, 0}, {-17.5f, 11.6f}, {-14, 11.6f}, {-14, 0}}, Height);
  // On the telescope's axis, 118 behind the eyepiece's end at -30.
  model.eye = {-148, Height, 0};
  handle[Bore].Turned({{128, 0}, {128, 15.1f}, {131, 15.1f}, {131, 0}}, Height);
  Details::Rail(handle, Polymer, 4, 259, 90.4f);
  for (const float x : {34.0f, 92.0f}) {  // adjusting screws
    // A knob starts at 16, inside the tube's radius of 17.5, and ends at 20, where its screw is
    // set.
    handle[Polymer].OnRight(Circle(x, Height, 8), 16, 4, {0.9f, 1.2f, 1});
    Details::Screw(handle, Steel, {x, Height}, 3.4f, 20, On::Right, x);
  }
  Details::Screw(handle, Steel, {16, 40}, 3.6f, 13);
  Details::Screw(handle, Steel, {276, 34}, 3.6f, 13);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 11},
                        {480, 9, 1},
                        {Muzzle - 46, 8.4f, 0.5f},
                        {Muzzle - 46, 10.8f, 1},
                        {Muzzle - 39, 10.8f, 1},
                        {Muzzle - 39, 9.6f, 0.6f},
                        {Muzzle - 35, 9.6f, 0.6f},
                        {Muzzle - 35, 11, 1},
                        {Muzzle, 11, 2},
                        {Muzzle, 5, 0.6f},
                        {Muzzle - 12, 5}},
                       0, 0, 20);
  Details::Bore(barrel, Muzzle, 5);
  Details::Slots(barrel, Muzzle - 30, Muzzle - 4, 11, 6, 3.4f);

  Part& handguard = model.Add("Handguard");
  Shape::Holes vents;
  for (int i = 0; i < 5; ++i) {
    const float x = 304 + 34 * static_cast<float>(i);
    vents.push_back({{x, -3, 5}, {x + 23, -3, 5}, {x + 23, 8, 5}, {x, 8, 5}});
  }
  const size_t body = handguard.Count();
  handguard[Polymer].Plate({{ReceiverEnd + 0.5f, -40, 6},
                            {300, -45, 30},
                            {380, -43, 80},
                            {478, -30, 10},
                            {486, -20, 10},
                            {486, 16, 10},
                            {470, 23, 12},
                            {ReceiverEnd + 0.5f, 27, 10}},
                           -25, 25, {9, 11, 4, 0.12f}, vents);
  // Narrows the front: the factor is 1 up to x = 300 and 0.82 at 486, which makes 20.5 of 25.
  // Without the max the part behind 300 would grow wider. The count taken before the plate keeps
  // the bend to this body, vents included.
  handguard.Bend(body,
                 [](Vector3 at) { return WithZ(at, at.z * (1 - 0.18f * std::max(0.0f, at.x - 300) / 186)); });
  // The dark core seen through the vents. At its front end, 474, the narrowed guard still reaches
  // 20.8 aside, so 19 stays inside.
  handguard[Bore].Plate(Box(298, -8, 474, 13, 2), -19, 19, {0.4f, 0.4f, 1});
  RifleDetails::SlingLoop(handguard, {470, -32, 0}, 8);
}

void AddStock(Model& model) {
  // The hinge is at the right, and its pin is drawn below at the same x and z. A turn of 176
  // degrees around it brings the frame's end from -240 to about 233, beside the receiver.
  Part& stock = model.Add("Stock", {-3, 0, -22});
  stock.movement = {.turn = {0, -176, 0}};
  stock[Polymer].Plate(
      {{-4, 26, 4},
       {-4, -26, 4},
       {-30, -30, 8},
       {-222, -104, 12},
       {-238, -106, 8},
       {-240, 22, 8},
       {-200, 25, 20},
       {-60, 22, 20}},
      -13, 13, {4.5f, 6, 3, 0.9f},
      {{{-58, -8, 10}, {-196, -6, 12}, {-208, -16, 12}, {-208, -72, 12}, {-194, -74, 14}, {-62, -22, 10}}});
  stock[Rubber].Plate({{-236, -110, 7}, {-236, 25, 7}, {-247, 22, 7}, {-249, -50, 60}, {-246, -108, 7}}, -17,
                      17, {4, 6, 3});
  stock[Polymer].Turned({{-9, 0}, {-9, 6, 1}, {4, 6, 1}, {4, 0}}, 16, -19);
  stock[Polymer].Plate({{-12, -26, 4}, {2, -26, 4}, {2, 26, 2}, {-12, 26, 4}}, -24, -12, {2, 2.4f, 2});
  stock[Blued].Sheet(Circle(-3, -22, 3), -28, 28, {0.6f, 0.6f, 1});
  stock[Polymer].OnLeft(Circle(-20, 4, 6), 13, 2.4f, {1.2f, 1.4f, 1});  // lets it fold
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // The magazine curves forward, so it leaves a little forward as well: 20 for 150 down.
  magazine.movement = {.way = {20, -150, 0}};
  // The magazine is part of a ring around this point in front of it. Angle 0 is its top, from x =
  // 560 - 396 = 164 to 560 - 334 = 226, at height -36. At 23 degrees the outer edge has come to
  // about x = 195 and y = -191.
  const Vector2 middle(560, -36);
  constexpr float Inner = 334, Outer = 396, End = 23;
  magazine[Polymer].Plate(Bow(middle, Inner, Outer, 0, End, 4), -11.5f, 11.5f, {2.6f, 3, 2});
  for (int i = 0; i < 3; ++i) {
    const float rib = Inner + 12 + 17 * static_cast<float>(i);
    magazine[Polymer].OnSides(Bow(middle, rib, rib + 5, 4, End - 2, 2), 11.5f, 1.1f, {1.2f, 1.1f, 1});
  }
  magazine[Polymer].Plate(Bow(middle, Inner - 2, Outer + 2, End - 1.6f, End + 0.4f, 2), -13, 13,
                          {1.4f, 1.6f, 2});
  // Studs that join several magazines side by side.
  for (const float degrees : {8.5f, 18.0f}) {
    const float angle = glm::radians(degrees);
    // The radii 349 and 381 put the studs onto the first and last rib, and a height of 4 against
    // 1.1 lets them stand out. For 349 at 8.5 degrees that gives x = 214.8 and y = -87.6.
    for (const float radius : {Inner + 15, Outer - 15})
      magazine[Polymer].OnSides(
          Circle(middle.x - radius * std::cos(angle), middle.y - radius * std::sin(angle), 4.2f), 11.5f, 4,
          {1, 1, 1});
  }
  RifleDetails::TopCartridge(magazine, Polymer, Cartridges::Rifle556x45, {166, -30});
}

}  // namespace

// AddCarryingHandle sets the eye, so the view depends on the telescope made there.
Model Tables::G36K() {
  Model model;
  AddReceiver(model);
  AddGrip(model);
  AddCarryingHandle(model);
  AddBarrel(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
