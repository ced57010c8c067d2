// 1 m long, with a barrel of 508 mm. x = 0 is the back of the receiver's flat sides.
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Breech and Muzzle are the barrel's ends, 688 - 180 = 508 apart, the stated length.
constexpr float ReceiverEnd = 204, Breech = 180, Muzzle = 688;
// Side is half the receiver's width. Tube is the height of the magazine tube's axis, below the
// barrel's at y = 0; the ring, the clamp, the sling's loop and the fore-end are placed from it.
constexpr float Side = 15.8f, Tube = -25.5f, TubeEnd = 596;

// Builds the receiver and the parts that work inside it: safety, trigger, bolt and carrier.
void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline whole{{-6, -29, 5},         {14, -40, 10},   {ReceiverEnd, -40, 2},
                      {ReceiverEnd, 10, 3}, {197, 15.4f, 6}, {52, 15.4f, 34},
                      {-6, 3, 10}};
  const Outline port{{110, -8.5f, 3}, {181, -8.5f, 3}, {181, 8.5f, 3}, {110, 8.5f, 3}};
  // A thick slab from z = -12.8 to 15.8 and a thin right wall from -15.8 to -12.6, which overlap
  // by 0.2. The port is cut through the thin wall only, so nothing has to be hollowed out behind
  // it.
  receiver[Blued].Plate(whole, -Side + 3, Side, {4.2f, 5.6f, 5}, {}, Shape::Rounded::To);
  receiver[Blued].Plate(whole, -Side, -Side + 3.2f, {4.2f, 3.2f, 5, 0.14f}, {port}, Shape::Rounded::From);
  // The dark skin behind the port repeats the port's four corners, so change both outlines
  // together.
  receiver[Bore].OnRight({{110, -8.5f, 3}, {181, -8.5f, 3}, {181, 8.5f, 3}, {110, 8.5f, 3}}, Side - 3, 0.05f,
                         {0.02f, 0.02f, 1});
  for (const Vector2& at : {Vector2(30, -33), {112, -33}}) Details::Pin(receiver, Steel, at, 2.7f, Side);

  // The trigger's own housing, with the safety behind it.
  receiver[Anodised].Plate(
      {{0, -38, 2},
       {126, -38, 2},
       {124, -45, 5},
       {104, -49, 9},
       {93, -68, 12},
       {82, -76, 8},
       {36, -76, 10},
       {20, -68, 12},
       {10, -52, 14},
       {0, -46, 4}},
      -6.6f, 6.6f, {1.6f, 2, 3},
      {{{30, -48, 5}, {88, -47, 6}, {84, -64, 10}, {77, -71.5f, 6}, {40, -72, 9}, {29, -62, 9}}});

  // Lies 0.06 below the receiver's flat bottom at -40, so that the dark patch shows.
  receiver[Bore].Sheet(Box(128, -10, 187, 10, 2), -40.06f, -38, {0.05f, 0.05f, 1});  // where shells go in
  Details::Engrave(receiver, "M870 12 GA", {132, -10}, 5.5f, Side, On::Left);

  Part& safety = model.Add("Safety");
  // Left and right trade places: the left button stands out 2.4 and the right one 0.6, and after
  // 1.8 to the right it is 0.6 and 2.4.
  safety.movement = {.way = {0, 0, -1.8f}};
  safety[Steel].OnRight(Circle(19, -53, 3.6f), 6.6f, 0.6f, Crisp);
  safety[Steel].OnLeft(Circle(19, -53, 3.6f), 6.6f, 2.4f, {0.6f, 0.5f, 2});
  // The red ring reaches from 6.6 to 7.5 on the left. Pushed right by 1.8 it ends at 5.7, hidden
  // inside the housing's side at 6.6.
  safety[RedPaint].OnLeft(Circle(19, -53, 3.65f), 6.6f, 0.9f, {0.05f, 0.05f, 1});

  Part& trigger = model.Add("Trigger", {50, -38, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Anodised].Plate(
      {{44, -44, 1}, {56, -44, 1}, {54.5f, -53, 12}, {62, -66.5f, 1.6f}, {58, -68.6f, 1.6f}, {47, -56, 14}},
      -3.9f, 3.9f, {1.5f, 1.9f, 4});

  Part& bolt = model.Add("Bolt");
  // Takes the bolt's front from 179 to 91, behind the port's rear edge at 110, so the port is
  // wholly open.
  bolt.movement = {.way = {-88, 0, 0}};
  // Set 2.6 to the right of the bore's axis, so that its side reaches z = -14.2. That is in front
  // of the dark skin at -12.85 but still inside the receiver's face at -15.8.
  bolt[Steel].Turned({{108, 0}, {108, 6, 1}, {132, 11.6f, 8}, {179, 11.6f, 1}, {179, 0}}, 0, -2.6f);
  bolt[Steel].OnRight(Box(158, 1.4f, 178.5f, 5, 0.8f), 13.9f, 0.5f, Crisp);  // the extractor

  Part& lifter = model.Add("Carrier", {116, -36, 0});
  lifter.movement = {.turn = {-9, 0, 0}};
  // Lies from -40.6 to -38.5, a little lower than the dark opening, and 1 mm narrower on each
  // side, so it shows with a dark border.
  lifter[Steel].Sheet({{96, -9, 3}, {186, -9, 3}, {186, 9, 3}, {96, 9, 3}}, -40.6f, -38.5f, Crisp);
}

// Builds the barrel with its sights and the ring below it, then the magazine's tube as a separate
// part. It also sets the model's eye.
void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 12.4f},
                        {216, 12.8f, 2},
                        {238, 11.5f, 12},
                        {420, 10.8f, 20},
                        {Muzzle, 10.7f, 1},
                        {Muzzle, 9.3f, 0.4f},
                        {Muzzle - 14, 9.3f}});
  Details::Bore(barrel, Muzzle, 9.3f);
  // A rifle's sights: a leaf with a notch, and a blade on its ramp.
  constexpr float Aim = 23;
  barrel[Blued].Plate({{234, 9, 1}, {276, 9, 1}, {270, 14.6f, 2}, {234, 17, 1}}, -5, 5, {0.8f, 1, 3});
  // The notch, the eye and the front blade's top take their height from Aim, so the line of sight
  // stays level.
  IronSights::AddNotch(barrel, Blued, 234, 237, {12, Aim, 7, 3.2f, 5});
  model.eye = IronSights::BehindNotch({234, Aim, 0}, 360);
  barrel[Blued].Plate({{634, 9, 1}, {682, 9, 1}, {681, 17.6f, 2}, {668, 17.6f, 3}}, -4, 4, {0.8f, 1, 3});
  barrel[Blued].Plate({{664, 15}, {680, 15}, {679, Aim, 1}, {672, Aim, 0.6f}}, -1.4f, 1.4f, Crisp);
  // Sits on the blade's rear edge, which faces the eye. Its top is at 21.3 + 1.1 = 22.4, just
  // under the blade's.
  Details::SightDot(barrel, Brass, {670.6f, Aim - 1.7f, 0}, 1.1f);
  // The ring around the magazine that holds the barrel.
  barrel[Blued].Turned({{503, 0}, {503, 14.2f, 0.9f}, {520, 14.2f, 0.9f}, {520, 0}}, Tube);
  // Bridges the gap between the ring's top at -11.3 and the barrel's underside at about -10.8, and
  // is sunk into both.
  barrel[Blued].Plate({{505, -18, 2}, {518, -18, 2}, {521, -6, 3}, {502, -6, 3}}, -4.8f, 4.8f, {1.6f, 2, 3});

  Part& magazine = model.Add("Magazine");
  // Starts at 200, 4 mm inside the receiver's end, so the joint is hidden.
  magazine[Blued].Turned({{200, 0},
                          {200, 12.6f, 0.5f},
                          {522, 12.6f, 0.5f},
                          {522, 14.4f, 0.9f},
                          {536, 14.4f, 0.9f},
                          {536, 12.9f, 0.5f},
                          {TubeEnd - 12, 12.9f, 0.5f},
                          {TubeEnd - 12, 13.8f, 0.7f},
                          {TubeEnd, 13.8f, 2.4f},
                          {TubeEnd + 2, 8, 2},
                          {TubeEnd + 2, 0}},
                         Tube);
  // Sixteen small beads, one each 22.5 degrees, centred 14.2 from the tube's axis. With a radius
  // of 1 they reach 15.2, which is 0.8 out of the nut's 14.4.
  for (int i = 0; i < 16; ++i) {  // the nut's grip
    const float angle = glm::radians(22.5f * static_cast<float>(i));
    magazine[Blued].Turned({{525, 0}, {525, 1, 0.4f}, {533, 1, 0.4f}, {533, 0}},
                           Tube + 14.2f * std::cos(angle), 14.2f * std::sin(angle), 8);
  }
  // A clamp ties the longer tube to the barrel.
  magazine[Blued].Plate({{562, Tube - 15, 5}, {574, Tube - 15, 5}, {574, 12.5f, 5}, {562, 12.5f, 5}}, 10.6f,
                        14.4f, {1, 1.2f, 3});
  magazine[Blued].Plate({{562, Tube - 15, 5}, {574, Tube - 15, 5}, {574, 12.5f, 5}, {562, 12.5f, 5}}, -14.4f,
                        -10.6f, {1, 1.2f, 3});
  // At y = -12.8, halfway between the barrel's axis at 0 and the tube's at -25.5.
  Details::Screw(magazine, Steel, {568, -12.8f}, 3, 14.4f, On::Sides, 35);
  magazine[Steel].Hose({{{586, Tube - 12, 0}, 1.7f},
                        {{582, Tube - 21, 0}, 1.7f},
                        {{591, Tube - 27, 0}, 1.7f},
                        {{600, Tube - 21, 0}, 1.7f},
                        {{596, Tube - 12, 0}, 1.7f}},
                       8);
}

// Builds the sliding fore-end with its two bars, which reach back into the receiver. They are
// shapes of one part, so they slide together.
void AddPump(Model& model) {
  Part& pump = model.Add("ForeEnd");
  // Goes 92 back, 4 more than the bolt's 88. The two ways are set apart from each other, so a
  // change to one needs a look at the other.
  pump.movement = {.way = {-92, 0, 0}};
  Outline ribbed{{306, 0}, {306, 15, 1.5f}, {312, 19.6f, 5}};
  // Adds fourteen ridges 9.4 apart from x = 326, each a crest of 21 and, 4.7 further on, a groove
  // of 18. The corners must go on in rising x, as the end's corners are appended after them.
  for (int i = 0; i < 14; ++i) {
    const float x = 326 + 9.4f * static_cast<float>(i);
    ribbed.push_back({x, 21, 2.2f});
    ribbed.push_back({x + 4.7f, 18, 1.6f});
  }
  for (const Corner& corner : {Corner{464, 20.4f, 6}, {474, 15.6f, 2}, {474, 0}}) ribbed.push_back(corner);
  // Marks where the wood begins in the part, for Bend to start from. The steel collar and bars are
  // added after the bending and so keep their shape.
  const size_t wood = pump.Count();
  pump[Walnut].Turned(ribbed, Tube, 0, 28);
  // Works on the height above the tube's axis. Up to 14 it is kept; beyond that only 0.35 of the
  // rest counts, so a crest of 21 becomes 14 + 7 * 0.35 = 16.45. Below the axis 21 becomes 22.26.
  // At 14 both rules agree, so there is no step.
  pump.Bend(wood, [](Vector3 at) {  // a little taller than wide, and flat on top beside the barrel
    const float up = at.y - Tube;
    return Vector3(at.x, Tube + (up > 0 ? std::min(up, 14 + (up - 14) * 0.35f) : up * 1.06f), at.z);
  });
  pump[Blued].Turned({{470, 0}, {470, 14.8f, 0.5f}, {479, 14.8f, 1}, {479, 0}}, Tube);
  // The bars lie 12.3 to 14.1 off the middle, inside the receiver's side of 15.8, and run 6 mm
  // into the wood at the front.
  for (const float side : {-1.0f, 1.0f})
    pump[Steel].Plate(Box(150, Tube - 3.6f, 312, Tube + 3.6f, 0.6f), side * 13.2f - 0.9f, side * 13.2f + 0.9f,
                      Crisp);
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  // Each section gives x, the top, the bottom and half the width, from the butt to the wrist. The
  // last one at -4 lies inside the receiver, which starts at -6.
  stock[Walnut].Body({{-308, -44, -168, 20.4f, 2.6f},
                      {-285, -42, -161, 21.4f, 2.5f},
                      {-215, -35.5f, -128, 20.8f, 2.4f},
                      {-150, -29.5f, -97, 18.6f, 2.3f},
                      {-108, -26.5f, -83, 16.4f, 2.2f},
                      {-78, -21.5f, -82, 14.8f, 2.2f},
                      {-50, -12.5f, -71, 14.2f, 2.3f},
                      {-22, -1.5f, -48, 14.6f, 2.5f},
                      {-4, 4, -36, 15, 3}},
                     1, 40);
  // Makes one slice of the butt from three sections, the middle one halfway. grown moves the top
  // up, the bottom down and the sides out by the same amount; the finish also picks how round the
  // ends are, 2.4 for rubber and 0.3 otherwise.
  const auto pad = [&](Finish finish, float from, float to, float grown) {
    const float x = (from + to) / 2;
    const Shape::Section back{from, -44.4f + grown, -168.4f - grown, 20.4f + grown, 2.6f},
        front{to, -44 + grown, -168 - grown, 20.6f + grown, 2.6f};
    stock[finish].Body({back, {x, -44.2f + grown, -168.2f - grown, 20.6f + grown, 2.6f}, front},
                       finish == Rubber ? 2.4f : 0.3f, 40);
  };
  pad(Rubber, -327, -310.5f, 0);
  // A thin spacer, 0.15 larger all round than the pad. It overlaps the rubber by 0.5 and the wood
  // by 1, so no gap opens between them.
  pad(Polymer, -311, -307, 0.15f);
  stock[Steel].Hose({{{-262, -150, 0}, 1.7f},
                     {{-268, -162, 0}, 1.7f},
                     {{-259, -168, 0}, 1.7f},
                     {{-248, -160, 0}, 1.7f},
                     {{-250, -146, 0}, 1.7f}},
                    8);
}

}  // namespace

// Fills an empty model and returns it by value. The fore-end and the stock are placed by the
// receiver's and the barrel's measures, so a change there has to be carried over by hand.
Model Tables::M870() {
  Model model;
  AddReceiver(model);
  AddBarrel(model);
  AddPump(model);
  AddStock(model);
  return model;
}
