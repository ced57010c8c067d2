// 660 mm long with its stock drawn out, with a barrel of 225 mm. x = 0 is the back of the receiver's tube.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/Furnishings.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Lengths along x that the receiver, bolt and barrel share. The bolt's front at 240 stops 1 mm
// short of Breech, so moving one means moving the other.
constexpr float ReceiverEnd = 264, Breech = 241, Muzzle = 482;
// Side is the receiver's half width. Tube is the height of the upper tube's axis above the
// barrel's, used by the tube, its mount and the charging handle.
constexpr float Side = 15, Tube = 24, PortStart = 196, PortEnd = 246;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  // Pressed from one sheet: a groove along each side guides the stock.
  const auto section = [](bool isOpen) {
    // Points are z and y, in order around the section. The groove is the dip from 15 to 13.4 mm at
    // a height of 19.
    Outline outline{{-12.8f, -21, 2},  {12.8f, -21, 2}, {12.8f, -12.5f, 1}, {Side, -10.5f, 1}, {Side, 16, 2},
                    {Side - 1.6f, 19}, {Side, 22, 2},   {Side - 2, 30, 6},  {6, 35, 8},        {-6, 35, 8},
                    {2 - Side, 30, 6}, {-Side, 22, 2},  {1.6f - Side, 19},  {-Side, 16, 1}};
    // Cuts the port into the right wall, which is negative z: in to -5, down from 16 to -2 and out
    // again. These points must come between the upper and lower corners of that wall, so the last
    // two corners are added only afterwards.
    if (isOpen) outline.insert(outline.end(), {{-5, 16, 0.5f}, {-5, -2, 0.5f}, {-Side, -2, 1}});
    outline.insert(outline.end(), {{-Side, -10.5f, 1}, {-12.8f, -12.5f, 1}});
    return outline;
  };
  receiver[Blued].Bar(section(false), 0, PortStart, {0.5f, 0.5f, 2});
  // Reaches 0.4 mm into the closed pieces on both sides, so no slit opens between the three.
  receiver[Blued].Bar(section(true), PortStart - 0.4f, PortEnd + 0.4f, {0.02f, 0.02f, 1});
  receiver[Blued].Bar(section(false), PortEnd, ReceiverEnd, {0.5f, 0.5f, 2});
  // A dark floor for the port, 0.2 mm in front of the notch's bottom. It shows once the bolt,
  // which lies further out at 12.4 mm, has gone back.
  receiver[Bore].OnRight(Box(PortStart + 0.5f, -1.8f, PortEnd - 0.5f, 15.8f), 5, 0.2f, {0.1f, 0.1f, 1});
  // The well that the magazine goes into.
  receiver[Blued].Plate({{201, -16, 2}, {251, -16, 2}, {252, -50, 1.5f}, {203, -50, 1.5f}}, -13.6f, 13.6f,
                        {2.4f, 3, 3});
  receiver[Blued].Plate({{202, -47, 1}, {253, -47, 1}, {253, -51, 1.5f}, {202, -51, 1.5f}}, -14.4f, 14.4f,
                        {1.4f, 1.4f, 2});
  // The well is solid, so its opening is a dark sheet that reaches 0.08 mm below the rim at -51.
  receiver[Bore].Sheet(Box(207, -10.5f, 248, 10.5f, 2), -51.08f, -48, {0.05f, 0.05f, 1});
  receiver[Blued].OnSides({{206, -22, 2}, {246, -22, 2}, {246.5f, -43, 2}, {207, -43, 2}}, 13.6f, 0.7f,
                          {1.2f, 0.7f, 2});
  for (const float x : {24.0f, 60.0f, 150.0f}) Details::Pin(receiver, Steel, {x, 6}, 1.6f, Side);
  Details::Pin(receiver, Steel, {192, -17}, 3, 12.8f);
  Details::Engrave(receiver, "9x19", {222, 6}, 4.5f, Side, On::Left);
  Details::Engrave(receiver, "47113", {120, 8}, 4, Side, On::Left);

  // Lugs for a mount on top.
  for (const float x : {96.0f, 196.0f})
    for (const float z : {-10.4f, 10.4f})
      receiver[Blued].Plate(Box(x, 28, x + 13, 34.5f, 1), z - 2, z + 2, {0.8f, 0.8f, 2});

  Part& release = model.Add("MagazineRelease", {197, -30, 0});
  // Turns about a point near the lever's upper end, so a small angle moves the long lower end.
  release.movement = {.turn = {-12, 0, 0}};
  release[Blued].Plate(
      {{194, -22, 1}, {202, -22, 1}, {201, -46, 4}, {197, -58, 2}, {191, -58, 2}, {195, -44, 4}}, -6, 6,
      {1, 1.2f, 2});
}

void AddSights(Model& model) {
  Part& sights = model.Add("Sights");
  sights[Blued].Plate({{26, 32, 1}, {72, 32, 1}, {70, 38, 2}, {62, 41, 2}, {34, 41, 2}, {28, 38, 2}}, -9, 9,
                      {1.2f, 1.6f, 2});
  // A drum with four openings, turned to set the range.
  constexpr float Aim = 48.6f;
  // Two discs with a gap between heights 45.8 and 51.4. The middle of that gap is 48.6, which is
  // Aim.
  sights[Blued].Sheet(Circle(48, 0, 11.5f), 40, 45.8f, {0.8f, 0.8f, 2});
  sights[Blued].Sheet(Circle(48, 0, 11.5f), 51.4f, 54, {0.8f, 0.8f, 2});
  // The drum's middle, in two halves that leave a slot of 5.2 mm along the line of sight. They
  // reach into both discs, which ties the drum together.
  for (const float side : {-1.0f, 1.0f})
    sights[Blued].Sheet({{37.6f, side * 2.6f, 0.2f},
                         {58.4f, side * 2.6f, 0.2f},
                         {57, side * 7, 4},
                         {52, side * 10.8f, 4},
                         {44, side * 10.8f, 4},
                         {39, side * 7, 4}},
                        45, 52, {0.2f, 0.2f, 1});
  sights[Blued].Sheet(Circle(48, 0, 5), 53, 55.4f, {0.8f, 0.8f, 2});
  sights[Blued].Bar(Box(-4.4f, 45, 4.4f, 52), 36.9f, 38.3f, {0.2f, 0.2f, 1},
                    {IronSights::Hole(Aim, 0, 2.7f)});
  // The eye looks through the hole from its rear face, at Aim. The front post's tip and its ring's
  // centre use Aim too, so the line stays level if that one number changes.
  model.eye = IronSights::BehindHole({36.9f, Aim, 0});
  for (const float z : {-13.0f, 13.0f})
    sights[Blued].Plate({{34, 36, 1}, {62, 36, 1}, {60, 47, 3}, {54, 50, 3}, {42, 50, 3}, {36, 47, 3}},
                        z - 1.3f, z + 1.3f, {0.7f, 0.7f, 2});
  // Feet from 7 to 13 mm off the middle. They join the base, which ends at 9, to the ears, which
  // begin at 11.7.
  for (const float z : {-10.0f, 10.0f}) sights[Blued].Plate(Box(35, 35, 61, 39, 1), z - 3, z + 3, Crisp);

  // The front sight: a post inside a ring, on what ties barrel and tube together.
  sights[Blued].Plate({{404, -8, 3}, {424, -8, 3}, {424, 34, 3}, {419, 40, 2}, {409, 40, 2}, {402, 32, 3}},
                      -7, 7, {2.2f, 2.8f, 3});
  sights[Blued].Turned({{403, 0}, {403, 12, 1}, {424, 12, 1.6f}, {424, 0}}, Tube);
  sights[Blued].Bar(Circle(0, Aim, 12.4f), 407, 422, {0.7f, 0.9f, 2}, {Circle(0, Aim, 9.8f)});
  // The post's tip ends exactly at Aim, in the ring's centre.
  sights[Blued].Plate({{412.5f, 38}, {416.5f, 38}, {416, Aim, 0.3f}, {413, Aim, 0.3f}}, -1, 1, Crisp);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Steps down from 9 to 7.6 mm in front of the sight's mount, then turns in at the muzzle to a
  // bore of 4.5. That radius has to match the one passed to Details::Bore.
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 9.4f},
                        {404, 9, 1},
                        {428, 9, 1},
                        {429, 7.6f, 0.6f},
                        {Muzzle, 7.6f, 1.2f},
                        {Muzzle, 4.5f, 0.6f},
                        {Muzzle - 12, 4.5f}});
  Details::Bore(barrel, Muzzle, 4.5f);
  barrel[Blued].Turned({{437, 0}, {437, 8.6f, 0.5f}, {441, 8.6f, 0.5f}, {441, 0}});
  for (const float degrees : {0.0f, 120.0f, 240.0f}) {  // lugs that hold what is put on the muzzle
    // Taken before the lug is added, so it marks where the lug starts and Roll turns only that
    // one. Each lug is drawn pointing up and then rolled about the barrel to its place.
    const size_t lug = barrel.Count();
    barrel[Blued].Plate({{446, 5, 1}, {456, 5, 1}, {455, 10, 1}, {448, 10, 1}}, -3.4f, 3.4f, {0.7f, 0.7f, 2});
    Furnishings::Roll(barrel, lug, degrees);
  }
  // The tube above it, slotted on the left for the handle.
  barrel[Blued].Turned({{258, 0}, {258, 11}, {404, 11, 0.5f}, {404, 0}}, Tube);
  // A collar that closes the tube in front of the sight's mount.
  barrel[Blued].Turned({{423, 0}, {423, 9.6f, 0.4f}, {428, 9.6f, 2.4f}, {428, 0}}, Tube);
  barrel[Bore].OnLeft(
      {{286, 22, 2}, {286, 33, 1.5f}, {291, 33, 1.5f}, {291, 26.2f, 1}, {398, 26.2f, 2}, {398, 22, 2}}, 8,
      3.06f, {0.05f, 0.05f, 1});

  Part& bolt = model.Add("Bolt");
  // Takes the bolt's front from 240 to 148, behind the port's start at 196, so the port stands
  // fully open.
  bolt.movement = {.way = {-92, 0, 0}};
  bolt[Steel].Bar({{-12.4f, -1.2f, 1}, {10, -1.2f, 1}, {10, 15, 4}, {-9, 15, 4}, {-12.4f, 11, 2}}, 130, 240,
                  {0.8f, 1, 2});
  bolt[Steel].OnRight(Box(215, 3.4f, 239, 6.6f, 0.8f), 12.3f, 0.6f, Crisp);  // the extractor

  Part& handle = model.Add("ChargingHandle", {388, Tube, 8});
  // Copied from the bolt, so the two travel alike. The handle goes from 388 to 296, inside the
  // slot that runs from 286 to 398.
  handle.movement = bolt.movement;
  handle[Blued].Hose({{{388, Tube, 6}, 3}, {{388, Tube + 0.5f, 13}, 3}, {{388, Tube + 1.5f, 18}, 3.2f}}, 12);
  // The knob starts at z = 16 while the steel shaft ends at 18, so the shaft's end is hidden in
  // it.
  handle[Polymer].Hose(
      {{{387, Tube + 1, 16}, 4.2f}, {{387, Tube + 3, 27}, 5.2f}, {{385, Tube + 5, 38}, 5.6f}}, 16);
}

void AddFurniture(Model& model) {
  Part& handguard = model.Add("Handguard");
  // Sections from rear to front: x, top, bottom and half width, then the shape. The top stays low
  // in the middle because the tube lies above it.
  handguard[Polymer].Body({{262, 11, -31, 20, 3.2f},
                           {274, 14, -35, 23, 3},
                           {320, 15, -37, 25, 3},
                           {368, 15, -37, 24.4f, 3},
                           {394, 13, -35, 21, 3},
                           {403, 10, -28, 17, 3}},
                          2, 26);
  for (int i = 0; i < 7; ++i) {  // against a slipping hand
    const float x = 296 + 11 * static_cast<float>(i);
    // The ribs begin at 23.8 mm, inside the handguard, and end at 25.8, which is 0.8 above its
    // widest section. Set further in, they would sink below the surface.
    handguard[Polymer].OnSides(Box(x, -25, x + 5, 2, 2.2f), 23.8f, 2, {1.4f, 1.8f, 2});
  }
  Details::Pin(handguard, Steel, {398, -6}, 2.2f, 18.2f);

  // The trigger's housing with the grip, in one piece.
  Part& grip = model.Add("Grip");
  grip[Polymer].Plate({{50, -12, 2}, {197, -12, 1}, {197, -37, 1}, {146, -40, 3}, {66, -46, 6}, {50, -30, 8}},
                      -15.6f, 15.6f, {2.4f, 3, 3});
  grip[Polymer].Plate(
      {{92, -36, 2},
       {196, -34, 1},
       {196, -40, 1},
       {188, -46, 4},
       {182, -66, 9},
       {170, -72, 8},
       {112, -72, 8},
       {92, -60, 4}},
      -6.4f, 6.4f, {1.8f, 2.2f, 2},
      {{{112, -42, 7}, {182, -41, 4}, {177, -63, 8}, {168, -67.4f, 6}, {114, -67.4f, 6}, {108, -54, 6}}});
  // Sections from top to bottom: height, front, rear and half width. The first, at -36, lies
  // inside the housing, so the grip grows out of it without a gap.
  grip[Polymer].Stand({{-36, 108, 60, 14.4f, 3},
                       {-48, 106, 55, 15.4f, 2.8f},
                       {-62, 101, 52, 15.6f, 2.6f},
                       {-86, 92, 45, 15.6f, 2.5f},
                       {-110, 84, 35, 16, 2.6f},
                       {-128, 81, 28, 16.4f, 2.8f}},
                      4, 26);
  Details::Pin(grip, Steel, {128, -27}, 2.2f, 15.6f);

  Part& selector = model.Add("Selector", {88, -27, 0});
  // Sweeps the lever over its three marks. Seen from the pivot these stand at about 35 degrees
  // above, level with and 35 below it, which makes some 70 in total; negative turns the front end
  // down.
  selector.movement = {.turn = {-70, 0, 0}};
  selector[Blued].OnSides(
      {{84, -30, 5}, {85, -22.7f, 5}, {97.2f, -17.4f, 2}, {99.4f, -20.7f, 2}, {92.5f, -30, 5}}, 15.6f, 2.4f,
      {0.9f, 1, 2});
  selector[Steel].OnSides(Circle(88, -27, 2), 18, 0.3f, {0.3f, 0.3f, 1});
  // The marks go on the grip, so they stay while the selector turns. Only the first, at -17, lies
  // above -20 and becomes white; the others are red. The grip is used here after another part was
  // added, so Model::Add must leave earlier parts in place.
  for (const Vector2& at : {Vector2(102, -17), {104, -27}, {102, -37}})  // what it points at, safe first
    grip[at.y > -20 ? WhitePaint : RedPaint].OnLeft(Box(at.x, at.y - 0.9f, at.x + 5, at.y + 0.9f, 0.4f),
                                                    15.6f, 0.08f, {0.05f, 0.05f, 1});
  Details::AddTrigger(model, Blued, {136, -36}, 28);
}

void AddStock(Model& model) {
  Part& receiverCap = model.Add("EndCap");
  // Wider than the receiver and pushed 10 mm over its rear end, which it hides.
  receiverCap[Blued].Bar(
      {{-16.5f, -24, 4}, {16.5f, -24, 4}, {16.5f, 24, 8}, {8, 36.5f, 9}, {-8, 36.5f, 9}, {-16.5f, 24, 8}},
      -14, 10, {2, 2.6f, 3});
  receiverCap[Blued].Turned({{-18, 0}, {-18, 7, 1}, {-12, 7}}, -10);  // unlocks the stock
  RifleDetails::SlingLoop(receiverCap, {-4, -23, 9}, 9);

  Part& stock = model.Add("Stock");
  // The stock is drawn pulled out, so its movement pushes it in. The arms' front ends then go from
  // 26 to 186, short of the port at 196.
  stock.movement = {.way = {160, 0, 0}};
  for (const float side : {-1.0f, 1.0f}) {
    stock[Blued].Plate(Box(-178, -9.5f, 26, 0.5f, 1), side * 18 - 1.9f, side * 18 + 1.9f, {1.1f, 1.1f, 2});
    // A dark line along each arm that stands in for a groove. It reaches 20 mm off the middle, 0.1
    // beyond the arm's face, or it would vanish inside.
    stock[Bore].Plate(Box(-150, -5.6f, 4, -3.4f, 1), side * 19.4f - 0.6f, side * 19.4f + 0.6f,
                      {0.05f, 0.05f, 1});
  }
  // The plate for the shoulder, hollow at its back.
  stock[Blued].Plate({{-172, 26, 3},
                      {-180, 30, 3},
                      {-186, 24, 3},
                      {-182, -30, 90},
                      {-187, -96, 4},
                      {-180, -100, 3},
                      {-174, -92, 3},
                      {-170, -30, 60}},
                     -19.9f, 19.9f, {3, 6, 3});
  stock[Rubber].Plate(
      {{-183, 20, 2}, {-187.5f, 22, 2}, {-184.5f, -30, 90}, {-189, -90, 2}, {-184, -90, 2}, {-179, -30, 80}},
      -16, 16, {1.4f, 4, 3});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {14, -92, 0}};
  // Centre of the magazine's curve, far in front of it. At angle 0 the radii 507 and 543 give x =
  // 246 and 210, which fits the well's opening from 207 to 248; with a growing angle the body goes
  // down and forward.
  const Vector2 middle(753, -18);
  constexpr float Inner = 507, Outer = 543, End = 19.6f;
  magazine[Blued].Plate(Bow(middle, Inner, Outer, 0, End, 3), -10.8f, 10.8f, {2.6f, 3.4f, 3});
  for (const float rib : {Inner + 6, Inner + 23})
    magazine[Blued].OnSides(Bow(middle, rib, rib + 7, 5, End - 1.2f, 3), 10.8f, 0.8f, {1.2f, 0.8f, 2});
  // The floor plate: the same curve, continued past End and 1.6 mm wider at front and back.
  magazine[Blued].Plate(Bow(middle, Inner - 1.6f, Outer + 1.6f, End - 0.3f, End + 0.5f, 1), -12, 12,
                        {0.6f, 0.8f, 2});
  // Added to the magazine, so the cartridge comes out with it. It lies 1.5 mm to the right of the
  // middle.
  Cartridges::Pistol9x19.AddTo(magazine, {213, -15, -1.5f});
}

}  // namespace

// Each step fills in its own named parts, and the eye is set along with the sights. The end cap
// and the stock are separate parts because only the stock slides.
Model Tables::MP5A3() {
  Model model;
  AddReceiver(model);
  AddSights(model);
  AddBarrel(model);
  AddFurniture(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
