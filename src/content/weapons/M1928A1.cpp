// 852 mm long, with a finned barrel of 267 mm and a compensator. x = 0 is the back of the receiver.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Assembles a Model from named parts, with six functions each adding their own through the
// reference that M1928A1 passes them. Shapes are in millimetres, x towards the muzzle, y up from
// the bore's axis and z to the left. The functions share only these measures and the literals that
// match them, so a changed length has to be followed from one to the next. Muzzle is the barrel's
// end, 495 - 228 = 267 from the breech; the compensator goes on to 538 and, with the stock's
// screws at -313.8, makes up the full length.
constexpr float ReceiverEnd = 270, Breech = 228, Muzzle = 495, Side = 17.5f, Aim = 28;

// Gives the right wall, with its port, a plate of its own and lays it against a thicker one for
// the rest. The knob's slot, the barrel's seat and the rear sight follow, and model.eye is set
// here.
void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline whole{{0, -21, 1},     {ReceiverEnd, -21, 1.5f}, {ReceiverEnd, 17, 3},
                      {262, 19.5f, 4}, {16, 19.5f, 6},           {3, 13, 6},
                      {0, 4, 4}};
  const Outline port = Box(170, 1, 224, 14, 2);
  // The two plates overlap between z = -13.5 and -13.3, so no seam opens between them.
  receiver[Blued].Plate(whole, -Side + 4, Side, {2, 2.4f, 4}, {}, Shape::Rounded::To);
  receiver[Blued].Plate(whole, -Side, -Side + 4.2f, {2, 2.4f, 4, 0.2f}, {port}, Shape::Rounded::From);
  // The port's dark floor, 4 inside the right face and lifted 0.05 off the plate behind it to
  // avoid flicker.
  receiver[Bore].OnRight(port, Side - 4, 0.05f, {0.02f, 0.02f, 1});
  // Ends at 19.56, just above the receiver's top at 19.5. Its length from 86 to 214 holds the
  // knob's stem both closed, at 196 to 210, and drawn back, at 112 to 126.
  receiver[Bore].Sheet(Box(86, -4, 214, 4, 3.5f), 18, 19.56f, {0.02f, 0.02f, 1});  // the knob's way
  // The barrel's seat, and the bracket below it that holds the fore-end.
  receiver[Blued].Turned({{262, 0}, {262, 16, 1}, {275, 16, 1}, {275, 0}});
  Details::Engrave(receiver, "47108", {236, -3}, 4.5f, Side, On::Left);
  Details::Engrave(receiver, "M1928A1", {118, 6}, 5, Side, On::Left);

  // The Lyman sight: a base with ears, and a ladder that lies on it.
  receiver[Blued].Plate({{8, 17, 1}, {54, 17, 1}, {52, 22.6f, 1}, {12, 24, 2}}, -8, 8, {0.8f, 0.8f, 3});
  for (const float side : {-1.0f, 1.0f})
    receiver[Blued].Plate({{10, 19, 1}, {30, 19, 1}, {28, 25, 3}, {22, 28, 4}, {14, 28, 4}, {10, 25, 3}},
                          side * 8.6f - 1.1f, side * 8.6f + 1.1f, Crisp);
  receiver[Steel].Plate({{22, 23.6f, 0.6f}, {66, 21.4f, 0.6f}, {66, 23.4f, 0.6f}, {22, 26, 0.6f}}, -6, 6,
                        Crisp);
  // The hole, the eye and the front blade share Aim, and the line between them runs through the
  // gap in the bolt's knob.
  IronSights::AddLeaf(receiver, Blued, 17, 20, {18, Aim, 6.4f});
  model.eye = IronSights::BehindHole({17, Aim, 0});
  Details::Pin(receiver, Steel, {19, 24}, 1.8f, 9.7f);
}

// Adds the frame with its controls and the grip. Each lever gets its pivot in Add and is drawn
// around the same point, so the two must be moved together.
void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  frame[Blued].Plate({{-10, -23, 2},
                      {-3, -20},
                      {236, -20, 1},
                      {236, -45, 2},
                      {178, -45, 2},
                      {172, -39, 3},
                      {40, -39, 5},
                      {26, -43, 8},
                      {-10, -42, 3}},
                     -15.4f, 15.4f, {1.6f, 2, 3});
  frame[Blued].Plate(  // the drum's groove shows as a step in front of the magazine
      {{178, -30, 1}, {236, -30, 1}, {236, -27, 1}, {178, -27, 1}}, -17, 17, {0.6f, 0.8f, 2});
  // The well's mouth, 0.06 below the frame's underside at -45. Its half width of 10.5 leaves 0.1
  // on each side of the magazine.
  frame[Bore].Sheet(Box(186, -10.5f, 224, 10.5f, 2), -45.06f, -42, {0.05f, 0.05f, 1});
  // The last list is the hole in this plate. What remains is a strip around the trigger, 3.6 thick
  // at the bottom, from -68 to -64.4.
  frame[Blued].Plate(
      {{104, -37, 1}, {181, -37, 1}, {181, -50, 3}, {172, -66, 9}, {118, -68, 10}, {102, -54, 8}}, -6.4f,
      6.4f, {0.8f, 0.9f, 2},
      {{{111, -41, 3}, {175, -41, 2}, {175, -50, 4}, {168, -62.6f, 7}, {120, -64.4f, 8}, {110, -54, 7}}});
  for (const Vector2& at : {Vector2(150, -30), {60, -30}}) Details::Pin(frame, Steel, at, 2.2f, 15.4f);

  Part& safety = model.Add("Safety", {88, -30, 0});
  // This lever points back from its pivot and the selector's points forward, hence the opposite
  // signs. Each ends 10 degrees short of pointing the other way.
  safety.movement = {.turn = {-170, 0, 0}};
  safety[Blued].OnLeft(Circle(88, -30, 6), 15.4f, 2.2f, {0.8f, 0.8f, 3});
  safety[Blued].OnLeft({{66, -33, 2}, {88, -34, 2}, {88, -26, 2}, {66, -28, 2}}, 16.6f, 3, {0.8f, 1, 3});

  Part& selector = model.Add("Selector", {126, -30, 0});
  selector.movement = {.turn = {170, 0, 0}};
  selector[Blued].OnLeft(Circle(126, -30, 5), 15.4f, 2, {0.8f, 0.8f, 3});
  // Starts at 16.4, inside the disc whose face is at 15.4 + 2 = 17.4, so lever and disc join.
  selector[Blued].OnLeft({{126, -33, 2}, {144, -32, 2}, {144, -28, 2}, {126, -27, 2}}, 16.4f, 2.6f,
                         {0.8f, 1, 3});

  Part& release = model.Add("MagazineRelease", {172, -33, 0});
  release.movement = {.turn = {-14, 0, 0}};
  release[Blued].OnLeft(
      {{166, -30, 3}, {190, -27, 2}, {190, -33, 2}, {177, -38, 3}, {175, -52, 3}, {166, -52, 3}}, 15.4f, 2.6f,
      {0.8f, 1, 3});
  // The ridges begin at 18, the lever's outer face: 15.4 + 2.6.
  Details::Ridges(release, Blued, 167, 174, 3, {-51, -44}, 18, 0, On::Left);

  Part& trigger = model.Add("Trigger", {142, -36, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Steel].Plate(
      {{136, -37, 1}, {148, -37, 1}, {146, -46, 12}, {152, -59, 1.8f}, {148, -61, 1.8f}, {138, -48, 14}}, -4,
      4, {1.5f, 1.9f, 4});

  Part& grip = model.Add("Grip");
  // Here the sections run downwards: height first, then front, back and half width. The front
  // moves from 104 to 71 and the back from 50 to 20, which rakes the grip.
  grip[GripWood].Stand({{-37, 104, 50, 14, 3.2f},
                        {-48, 101, 51, 15.4f, 2.7f},
                        {-62, 95, 47, 16, 2.4f},
                        {-78, 92, 40, 16, 2.3f},
                        {-94, 85, 33, 15.6f, 2.3f},
                        {-112, 81, 27, 16.4f, 2.4f},
                        {-128, 75, 20, 17.4f, 2.6f},
                        {-134, 71, 20, 17, 2.8f}},
                       3, 32);
}

// Adds the bolt and the knob above it. The knob is a part of its own, tied to the bolt by name in
// Add, and its way repeats the bolt's.
void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Moves the bolt's front from 224 to 140, behind the port's rear edge at 170.
  bolt.movement = {.way = {-84, 0, 0}};
  bolt[Steel].Plate(Box(120, -13, 224, 13.4f, 1), -14.6f, 4, {1, 1, 3});
  bolt[Steel].OnRight(Box(196, 4.6f, 223, 8.6f, 1), 14.6f, 0.8f, Crisp);  // the extractor
  Part& knob = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  knob.movement = {.way = {-84, 0, 0}};
  // The stem starts at 12, inside the bolt whose top is at 13.4, and passes up through the slot
  // into the disc at 20.
  knob[Blued].Plate(Box(196, 12, 210, 22, 1), -3.2f, 3.2f, Crisp);
  knob[Blued].Sheet(Circle(203, 0, 9), 20, 23.4f, {1, 1, 3});
  for (const float side : {-1.0f, 1.0f}) {  // cut through, since the eye aims there
    // Mirrors a corner across the middle: with side = -1, at(8.2, 3.6, 1) gives x = 211.2 and z =
    // -3.6. Both halves keep 3.6 away from the middle, so a gap of 7.2 stays open at the height of
    // Aim.
    const auto at = [&](float x, float across, float round) { return Corner{203 + x, side * across, round}; };
    knob[Blued].Sheet({at(-8.2f, 3.6f, 1), at(8.2f, 3.6f, 1), at(6, 7.6f, 4), at(0, 10, 5), at(-6, 7.6f, 4)},
                      22, 35, {1.4f, 2, 3});
  }
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // The profile starts at radius 0 and the last corner pushed returns to 0, which makes the barrel
  // solid.
  Outline finned{{Breech, 0}, {Breech, 10}, {276, 10}};
  for (int i = 0; i < 15; ++i) {  // cooling fins, lower towards the muzzle
    // A fin begins every 7: the first at 277.5 with radius 16, the last, i = 14, at 375.5 with
    // 15.3. x has to keep rising, or the profile would fold over itself.
    const float x = 277.5f + 7 * static_cast<float>(i), high = 16 - 0.05f * static_cast<float>(i);
    // A flat top of 2.4, then a fall to 12.8 over the next 1.5. The following fin's first corner
    // makes the rise.
    for (const Corner& corner : {Corner{x, high, 0}, {x + 2.4f, high, 0}, {x + 3.9f, 12.8f, 0}})
      finned.push_back(corner);
  }
  // The last fin ends at 379.4, so 392 still lies ahead of it. The barrel stops at 475, hidden in
  // the compensator that begins at 470.
  for (const Corner& corner : {Corner{392, 10.4f, 1}, {Muzzle - 20, 8.4f, 1}, {Muzzle - 20, 0}})
    finned.push_back(corner);
  barrel[Blued].Turned(finned, 0, 0, 16);
  barrel[Blued].Turned({{470, 0},
                        {470, 11.4f, 1},
                        {497, 11.4f, 0.8f},
                        {500, 10.4f, 0.8f},
                        {538, 9.8f, 1.4f},
                        {538, 6, 0.6f},
                        {526, 6}},
                       0, 0, 24);
  Details::Bore(barrel, 538, 6);
  // The radius follows the compensator's taper from 10.4 at x = 500 to 9.8 at 538, which keeps the
  // slots on its surface; at 503 it is about 10.35.
  for (const float x : {503.0f, 510.5f, 518.0f, 525.5f})
    Details::TubeSlot(barrel, x, x + 3, 18.3f - 0.0158f * x, {-52, 52});
  barrel[Blued].Plate({{471, 9, 1}, {493, 9, 1}, {491, 15, 2}, {489, Aim, 1}, {484, Aim, 1}, {475, 14, 4}},
                      -1.6f, 1.6f, Crisp);
  barrel[Blued].Plate(Box(471, 9, 494, 13, 1), -5, 5, {0.8f, 1, 3});
  Details::Pin(barrel, Steel, {482, -6}, 1.5f, 9.4f);
}

void AddFurniture(Model& model) {
  Part& handguard = model.Add("Handguard");
  handguard[Blued].Plate(Box(230, -24, 300, -15.5f, 1), -7, 7, {0.8f, 1, 3});
  // Read before the wood is added, so that Bend starts there and leaves the bracket above as it
  // is.
  const size_t wood = handguard.Count();
  Outline grooved{{-16, -11, 3}, {16, -11, 3}};
  // Adds the four corners of one groove, 1.3 deep, from y + down to y - down. For y = -19 and down
  // = 1.2 the heights are -17.8, -18.4, -19.6 and -20.2.
  const auto addGroove = [&](float side, float y, float down) {
    for (const Corner& corner : {Corner{19.5f, y + down, 0.6f},
                                 {18.2f, y + down * 0.5f, 0},
                                 {18.2f, y - down * 0.5f, 0},
                                 {19.5f, y - down, 0.6f}})
      grooved.push_back({side * corner.x, corner.y, corner.round});
  };
  for (const float y : {-19.0f, -25.5f, -32.0f}) addGroove(1, y, 1.2f);  // for the fingers
  grooved.insert(grooved.end(), {{17, -40, 6}, {8, -44, 10}, {-8, -44, 10}, {-17, -40, 6}});
  // The outline went down the other side and round the bottom, so here it climbs: the heights come
  // in reverse and down is negative. For -32 the corners run from -33.2 up to -30.8; in the other
  // order the outline would cross itself.
  for (const float y : {-32.0f, -25.5f, -19.0f}) addGroove(-1, y, -1.2f);
  handguard[Walnut].Bar(grooved, 277, 432, {1.1f, 2, 4});
  handguard.Bend(wood, [](Vector3 at) {  // slimmer towards the muzzle
    // Goes from 0 at x = 277 to 1 at 432. There the belly at -44 rises to about -36.5 and the
    // width shrinks to 0.9, while the top at -11 hardly moves from the barrel.
    const float along = std::max(0.0f, (at.x - 277) / 155);
    return Vector3(at.x, -10 + (at.y + 10) * (1 - 0.22f * along * along), at.z * (1 - 0.1f * along));
  });
  // The screw and the loop come after Bend and are not moved by it. At the loop, the wood's
  // underside has already risen to about -39.4.
  Details::Screw(handguard, Steel, {286, -26}, 3, 19, On::Sides, 40);
  Details::SlingLoop(handguard, Steel, {398, -37}, 16, 17, -6);

  Part& stock = model.Add("Stock");
  // Takes the stock's front from -8 to -104, clear of the frame's rear end at -10.
  stock.movement = {.way = {-96, 0, 0}};
  stock[Walnut].Body({{-308, -70, -196, 20, 2.8f},
                      {-286, -66, -190, 21.6f, 2.7f},
                      {-170, -44, -114, 20, 2.5f},
                      {-120, -35, -82, 18.6f, 2.5f},
                      {-84, -26, -62, 18, 2.7f},
                      {-8, -17.5f, -45, 16.8f, 3.4f}},
                     2, 22);
  // Wraps the last 1.5 of the wood, from -308 to -306.5, so no gap shows behind it.
  stock[Blued].Body({{-313, -70.4f, -197, 20.2f, 2.8f},
                     {-310, -70, -196.4f, 20.6f, 2.8f},
                     {-306.5f, -69.4f, -196, 20.8f, 2.8f}},
                    0.9f, 24);
  for (const float y : {-88.0f, -176.0f})
    stock[Steel].Turned({{-313.8f, 0}, {-313.8f, 3.4f, 0.5f}, {-311, 3.4f}}, y, 0, 16);
  stock[Steel].OnSides(Circle(-62, -33, 4.4f), 17.2f, 1, {0.6f, 0.6f, 2});  // the latch that frees it
  Details::SlingLoop(stock, Steel, {-262, -176}, 16, 17, -5);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Lowers the lips from y = -6 to -81, well below the frame's -45.
  magazine.movement = {.way = {0, -75, 0}};
  magazine[Blued].Plate({{188, -14, 2}, {222, -14, 2}, {222, -228, 2}, {188, -228, 2}}, -10.4f, 10.4f,
                        {2.6f, 3, 4});
  magazine[Blued].Plate(Box(183.5f, -214, 190, -28, 1), -5.5f, 5.5f, {0.8f, 1, 3});  // runs in the frame
  for (const float x : {196.0f, 208.0f})
    magazine[Blued].OnSides(Box(x, -218, x + 4.5f, -52, 2), 10.4f, 0.8f, {1.2f, 0.8f, 3});
  magazine[Blued].Plate(Box(186.5f, -231, 223.5f, -227, 1), -11.4f, 11.4f, {0.7f, 0.8f, 2});
  // Three holes from -76 in steps of -50, so at -126 and -176 too. At x = 203.5 they sit between
  // the two ribs, which end at 200.5 and begin at 208.
  Details::CountingHoles(magazine, {203.5f, -76}, {0, -50}, 3, 1.8f, 10.4f);
  for (const float side : {-1.0f, 1.0f})  // the lips that hold the top cartridge
    magazine[Blued].Plate({{189, -16}, {214, -16}, {210, -7, 2}, {189, -6, 1}}, side * 8.4f - 1,
                          side * 8.4f + 1, Crisp);
  Cartridges::Auto45.AddTo(magazine, {189, -9, 0});
}

}  // namespace

// Each function works only on parts it adds itself, and the finished model is returned by value.
Model Tables::M1928A1() {
  Model model;
  AddReceiver(model);
  AddFrame(model);
  AddBolt(model);
  AddBarrel(model);
  AddFurniture(model);
  AddMagazine(model);
  return model;
}
