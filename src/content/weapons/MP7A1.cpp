// 638 mm long with its stock drawn out, 415 mm without; the barrel has 180 mm. x = 0 is the receiver's rear
// end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/Handguns.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Where the barrel starts, where the shell ends and where the flash hider ends; the barrel's
// collar is placed around ReceiverEnd.
constexpr float Breech = 190, ReceiverEnd = 345, Muzzle = 395;
// Side and GripSide are half widths from the middle plane. Rail is the height of the shell's upper
// edge, from which the rail and the folding sights are measured.
constexpr float Side = 18.5f, GripSide = 15.4f, Rail = 20;
// Used both for where the stock is drawn and for how far it moves, so the pushed-in stock ends up
// at the receiver whatever the value.
constexpr float Drawn = 222;  // the stock

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline body{{0, -17, 4},          {0, 17, 5},           {6, Rail, 4},  {338, Rail, 3},
                     {ReceiverEnd, 13, 5}, {ReceiverEnd, -9, 7}, {334, -21, 9}, {268, -25, 14},
                     {252, -31, 8},        {118, -31, 10},       {66, -25, 40}};
  const Outline port = Box(148, 1, 191, 13.5f, 2);
  // The shell is made in two slices, so that the port is cut through the right one alone. This one
  // goes from -14 to 18.5 and is rounded only at its outer side, as a rounded inner edge would
  // show as a furrow at the joint.
  receiver[Polymer].Plate(body, -Side + 4.5f, Side, {5, 6.5f, 6}, {}, Shape::Rounded::To);
  // The right wall, from -18.5 to -13.8, overlaps the other slice by 0.2 mm.
  receiver[Polymer].Plate(body, -Side, -Side + 4.7f, {5, 4.7f, 6, 0.1f}, {port}, Shape::Rounded::From);
  // A dark floor on the other slice's face, seen through the port when the bolt is back.
  receiver[Bore].OnRight(port, Side - 4.5f, 0.05f, {0.02f, 0.02f, 1});
  // Starts 2.2 mm below the shell's upper edge, so that the rail is rooted in it.
  Details::Rail(receiver, Anodised, 24, 332, Rail - 2.2f);
  // The bolt's housing stands out above the grip, and a short rail on each side of the muzzle.
  receiver[Polymer].OnLeft({{70, -3, 3}, {226, -3, 3}, {240, 5, 4}, {234, 14, 3}, {62, 14, 3}, {58, 5, 4}},
                           Side, 1.1f, {1.1f, 1.1f, 3});
  Handguns::SideRails(receiver, Anodised, 268, 330, -2, Side);
  // Below the channel that the stock slides in the shell is drawn in; its halves meet in a seam.
  for (const float y : {-12.4f, 1.0f})
    receiver[Polymer].OnSides(
        {{3, y, 1}, {y > 0 ? 56.0f : 96.0f, y, 1}, {y > 0 ? 54.0f : 92.0f, y + 2.4f, 1}, {3, y + 2.4f, 1}},
        Side, 0.9f, {0.9f, 0.9f, 2});
  // Seams are thin dark strips laid on the surface, 0.04 mm high, and not cuts. This one follows
  // the channel of the stock, the next goes around the shell at x = 258.
  receiver[Bore].OnSides({{5.5f, -5.6f, 0.1f}, {60, -5.6f, 0.1f}, {60, -5, 0.1f}, {5.5f, -5, 0.1f}}, Side,
                         0.04f, {0.02f, 0.03f, 1});
  receiver[Bore].OnSides({{258, -21, 0.1f}, {258.6f, -21, 0.1f}, {258.6f, 14.5f, 0.1f}, {258, 14.5f, 0.1f}},
                         Side, 0.04f, {0.02f, 0.03f, 1});
  // Slanted ribs, 7.5 mm apart, each leaning 3 mm forward over its height. The last ends at x =
  // 58.4, short of the raised housing, whose edge leans the same way.
  for (int i = 0; i < 5; ++i) {
    const float x = 22 + 7.5f * static_cast<float>(i);
    receiver[Polymer].OnSides({{x, 5.5f, 1}, {x + 3.4f, 5.5f, 1}, {x + 6.4f, 13.5f, 1}, {x + 3, 13.5f, 1}},
                              Side, 0.9f, {0.9f, 0.9f, 2});
  }
  for (const Vector2& at : {Vector2(112, -20), {246, -18}}) Details::Pin(receiver, Blued, at, 3.3f, Side);
  // The text lies over the raised housing, which is 1.1 mm thick. Placed at Side alone it would be
  // buried.
  Details::Engrave(receiver, "A1 87041", {92, 5.4f}, 3.8f, Side + 1.1f, On::Left);
  receiver[Steel].Hose({{{8, -4, 16}, 1.6f}, {{4, -4, 23}, 1.6f}, {{-4, -4, 23}, 1.6f}, {{-6, -4, 15}, 1.6f}},
                       8);

  // The guard joins the grip, which holds the magazine.
  receiver[Polymer].Plate(
      {{176, -26, 3},
       {270, -22, 4},
       {262, -32, 8},
       {259, -52, 14},
       {248, -68, 9},
       {198, -72, 12},
       {168, -66, 6}},
      -8, 8, {2.6f, 3.2f, 4},
      {{{194, -34, 5}, {248, -33.5f, 6}, {251.5f, -50, 12}, {243, -62.5f, 7}, {200, -66, 9}, {188, -60, 8}}});
  receiver[Polymer].Plate({{193, -22, 4},
                           {190, -48, 14},
                           {184.5f, -74, 24},
                           {180.5f, -98, 24},
                           {173.5f, -132, 4},
                           {115, -132, 6},
                           {117.5f, -112, 20},
                           {124, -76, 30},
                           {121, -50, 14},
                           {108, -36, 9},
                           {104, -22, 5}},
                          -GripSide, GripSide, {5.5f, 7, 6});
  // Kept inside the grip's outline, so a smooth edge remains, and raised by 0.4 mm.
  receiver[Checkered].OnSides({{178, -64, 6},
                               {174, -92, 20},
                               {167, -124, 4},
                               {125, -124, 5},
                               {128, -104, 20},
                               {134, -70, 14},
                               {146, -62, 8}},
                              GripSide, 0.4f, {0.6f, 0.4f, 2});
  // The grip is solid and ends at -132; this dark sheet reaches 0.06 mm lower and so shows as the
  // magazine's opening.
  receiver[Bore].Sheet({{124, -10.5f, 2}, {168, -10.5f, 3}, {168, 10.5f, 3}, {124, 10.5f, 2}}, -132.06f, -128,
                       {0.1f, 0.1f, 1});

  // The rear and the front sight get the same two heights, 24.5 and 39, which keeps the line of
  // sight level. Change them together.
  IronSights::AddFolding(model, receiver, IronSights::End::Rear, 34, Rail + 4.5f, Rail + 19);
  IronSights::AddFolding(model, receiver, IronSights::End::Front, 320, Rail + 4.5f, Rail + 19);
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Takes the bolt's front from 188 to 132, behind the port's start at 148, so the port is clear.
  bolt.movement = {.way = {-56, 0, 0}};
  // Only the right side matters to the eye: it reaches 15.4 mm, in front of the port's dark floor
  // at 14.05 and behind the shell's face at 18.5.
  bolt[Steel].Bar({{-15.4f, -6, 1}, {10, -6, 1}, {10, 15, 3}, {-15.4f, 15, 3}}, 96, 188, {0.8f, 0.8f, 2});
  bolt[Steel].OnRight(Box(164, 6, 187, 9.4f, 0.8f), 15.4f, 0.5f, Crisp);  // the extractor

  Part& handle = model.Add("ChargingHandle");
  // The same travel as the bolt's, written out a second time; to keep them together, change both.
  handle.movement = {.way = {-56, 0, 0}};
  // The crosspiece starts at a height of 8.4, and the shoulder piece of the stock reaches 7.4. So
  // the pushed-in stock passes 1 mm beneath it.
  handle[Blued].Sheet({{-9, -17, 3},
                       {-1, -19, 2},
                       {3, -15, 2},
                       {3, 15, 2},
                       {-1, 19, 2},
                       {-9, 17, 3},
                       {-7, 8, 4},
                       {-7, -8, 4}},
                      8.4f, 15.4f, {1.4f, 1.6f, 3});
  handle[Blued].Bar(Box(-5, 9, 5, 14.6f, 0.6f), -4, 70, {0.6f, 0.6f, 2});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Ends closed at 366, without a bore, since the flash hider covers it from 356 on.
  barrel[Blued].Turned({{Breech, 0}, {Breech, 9}, {348, 9, 1}, {350, 7.2f, 0.6f}, {366, 7.2f}, {366, 0}});
  // A collar around the receiver's front end, 4 mm to each side of it, which hides the joint with
  // the barrel.
  barrel[Blued].Turned(
      {{ReceiverEnd - 4, 0}, {ReceiverEnd - 4, 12.2f}, {ReceiverEnd + 4, 12.2f, 1.6f}, {ReceiverEnd + 4, 0}});
  Handguns::FlashHider(barrel, {356, Muzzle, 9.6f, 3.2f, 4});
}

void AddControls(Model& model) {
  Part& selector = model.Add("Selector", {160, -20, 0});
  // Positive lifts the lever's front end, past the three marks.
  selector.movement = {.turn = {38, 0, 0}};
  selector[Polymer].OnSides({{154, -20, 6},
                             {160, -14, 6},
                             {167, -17, 4},
                             {182, -18, 2},
                             {182, -22.6f, 2},
                             {166, -26, 6},
                             {158, -26, 5}},
                            Side, 2.6f, {1, 1.1f, 3});
  Details::Pin(selector, Steel, {160, -20}, 2, Side + 2.5f);
  // A part of its own, so the marks stay in place while the selector turns.
  Part& marks = model.Add("Marks");
  constexpr float Round = 1.3f;
  // The marks lie on an arc of about 25.4 mm around the selector's pivot (160, -20), at roughly 0,
  // 19 and 38 degrees, which matches its turn of 38. Only the first has x above 185 and becomes
  // white; the others are red.
  for (const Vector2& at : {Vector2(185.4f, -20.3f), {184, -11.7f}, {180, -4.5f}})
    marks[at.x > 185 ? WhitePaint : RedPaint].OnSides(Circle(at.x, at.y, Round), Side, 0.06f,
                                                      {0.05f, 0.05f, 1});

  Part& boltCatch = model.Add("SlideStop", {214, -22, 0});
  boltCatch.movement = {.turn = {10, 0, 0}};
  // Begins 0.6 mm inside the shell and stands out 1.8. The pivot is near the rear end, so the turn
  // lifts the long front end.
  boltCatch[Blued].OnSides({{208, -24.5f, 2}, {236, -24, 2}, {236, -19, 2}, {208, -18.5f, 2}}, Side - 0.6f,
                           2.4f, {0.8f, 0.9f, 3});

  Part& release = model.Add("MagazineRelease", {192, -46, 0});
  release.movement = {.turn = {-12, 0, 0}};
  // Wider than the guard, 9.6 against 8 mm, so it stands out 1.6 on each side for a finger.
  release[Blued].Plate({{186, -44, 1}, {198, -47, 2}, {203, -57, 2}, {199, -60, 2}, {186, -54, 2}}, -9.6f,
                       9.6f, {1, 1.2f, 3});

  Part& trigger = model.Add("Trigger", {224, -29, 0});
  // The pivot is hidden in the receiver above the blade; a negative turn swings the blade to the
  // rear.
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Polymer].Plate({{217, -30, 2},
                          {230, -30, 2},
                          {227, -41, 12},
                          {226, -49, 14},
                          {230.5f, -57.5f, 1.6f},
                          {226, -58.6f, 1.6f},
                          {220, -50, 14},
                          {220, -40, 10}},
                         -4.6f, 4.6f, {1.4f, 1.8f, 4});

  // Folded it lies between the guard and the receiver's end.
  Part& foreGrip = model.Add("Foregrip", {316, -20, 0});
  // Drawn folded down. The turn swings its lower end to the rear, and the shift forward makes
  // room: the end at x = 308 comes to about 316 + 20 - 65 = 271, just in front of the guard, which
  // reaches 270.
  foreGrip.movement = {.way = {20, -15.5f, 0}, .turn = {-86, 0, 0}};
  foreGrip[Polymer].Plate({{300, -17, 4},
                           {330, -15, 4},
                           {331, -28, 8},
                           {329, -46, 20},
                           {331, -77, 5},
                           {325, -85, 7},
                           {308, -85, 7},
                           {304, -75, 8},
                           {307, -50, 24},
                           {302, -32, 10}},
                          -12, 12, {5, 6.5f, 6});
  for (int i = 0; i < 5; ++i) {
    const float y = -48 - 6.4f * static_cast<float>(i);
    // The ribs stand out 0.5 mm on each side of the grip, which is 12 mm to each side.
    foreGrip[Polymer].Plate(Box(318, y - 1.4f, 331.4f, y + 1.4f, 1.2f), -12.5f, 12.5f, {4.4f, 5.4f, 2});
  }
  Details::Pin(foreGrip, Blued, {324, -20}, 3, 11.8f);
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  // The stock is drawn pulled out, and its movement pushes it in.
  stock.movement = {.way = {Drawn, 0, 0}};
  for (const float side : {-12.8f, 12.8f}) {
    stock[Blued].Plate(Box(-Drawn - 8, -9.5f, 20, -0.5f, 2), side - 2.4f, side + 2.4f, {0.9f, 1, 3});
    for (int i = 0; i < 3; ++i) {  // notches that hold it
      const float x = -24 - 66 * static_cast<float>(i);
      // Not cut out: a dark disc that goes through the rod and reaches 0.05 mm beyond both faces,
      // so it can be seen. The three lie at x = -24, -90 and -156.
      stock[Bore].Plate(Circle(x, -5, 2), side - 2.45f, side + 2.45f, {0.02f, 0.02f, 1});
    }
  }
  // The charging handle goes over it.
  stock[Polymer].Plate({{-Drawn - 20, 5.5f, 3},
                        {-Drawn - 8, 7.4f, 4},
                        {-Drawn - 3, 2, 4},
                        {-Drawn - 3, -20, 10},
                        {-Drawn - 12, -42, 14},
                        {-Drawn - 11, -62, 6},
                        {-Drawn - 20, -64, 4},
                        {-Drawn - 22, -40, 40},
                        {-Drawn - 18, -10, 40}},
                       -Side + 0.5f, Side - 0.5f, {3.4f, 5, 5});
  // The pad is narrower than the plate it sits on, 16 against 18 mm to each side, and reaches 2 mm
  // further back.
  stock[Rubber].Plate({{-Drawn - 21.5f, 4, 3},
                       {-Drawn - 14, 5, 2},
                       {-Drawn - 14, -61, 2},
                       {-Drawn - 21.5f, -62, 3},
                       {-Drawn - 24, -40, 40},
                       {-Drawn - 20, -10, 40}},
                      -Side + 2.5f, Side - 2.5f, {2, 2.6f, 4});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Down and back along the body's own slant, which shifts 25 mm over a height of 144. The way is
  // longer than the body, so it comes clear of the grip.
  magazine.movement = {.way = {-28, -152, 0}};
  magazine[Blued].Plate({{148, -12, 2}, {190, -10, 2}, {165, -156, 1}, {123, -156, 1}}, -9.6f, 9.6f,
                        {2.6f, 3.6f, 4});
  // The floor plate overlaps the body by 0.4 mm and is wider than the opening in the grip, so it
  // stays outside.
  magazine[Polymer].Plate({{119.5f, -155.6f, 1.5f}, {168, -155.6f, 1.5f}, {167, -163, 3}, {119, -163, 3}},
                          -12, 12, {2, 2.4f, 4});
  // The fifth hole lies at (160 - 4 * 3.4, -43 - 4 * 20.1) = (146.4, -123.4), above the grip's end
  // at -132. So the holes show only when the magazine is out.
  Details::CountingHoles(magazine, {160, -43}, {-3.4f, -20.1f}, 5, 1.7f, 9.6f);
  Cartridges::Personal46x30.AddTo(magazine, {149, -9, 0}, 0.09f);
}

}  // namespace

// Each step adds its own parts to one model. AddReceiver comes first and also places the two
// folding sights, which need both the model and the finished receiver.
Model Tables::MP7A1() {
  Model model;
  AddReceiver(model);
  AddBolt(model);
  AddBarrel(model);
  AddControls(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
