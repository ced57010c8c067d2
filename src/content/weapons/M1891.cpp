// 1232 mm long, with a barrel of 730 mm. x = 0 is the back of the receiver; five cartridges are pressed out
// of a clip into the box below.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Builds the parts of a bolt-action rifle from outlines in millimetres and returns them as one
// Model. Four helpers add named parts in turn: the wood, the receiver with its box and trigger,
// the bolt with handle and clip, then the barrel with its sights. They fit together through
// matching numbers rather than calls, so moving a surface in one helper often means moving its
// neighbour in another. x runs forward, y up from the bore's axis and z to the left, which puts
// the right side at negative z. Parts that can move also carry a movement.
constexpr float Breech = 147, Muzzle = 877, Ring = 17.4f;

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  stock[Walnut].Body({{-350, -51, -168, 20.6f, 2.6f},
                      {-290, -47, -150, 21.4f, 2.5f},
                      {-200, -40.5f, -116, 20.6f, 2.4f},
                      {-145, -36, -91, 19, 2.3f},
                      {-112, -34.6f, -78, 17.6f, 2.2f},
                      {-74, -28, -66, 17.4f, 2.2f},
                      {-36, -16, -57, 19, 2.5f},
                      {2, -6, -50, 20.6f, 3},
                      {70, -4.5f, -46, 21.4f, 3.4f},
                      {190, -5, -41, 20.6f, 3},
                      {440, -5, -31, 17.6f, 2.6f},
                      {776, -4.5f, -25.5f, 14.6f, 2.4f}},
                     1.6f, 22);
  stock[Blued].Body({{-355, -51.4f, -168.6f, 20.8f, 2.6f}, {-349, -50.6f, -167.8f, 21.2f, 2.6f}}, 0.9f, 22);
  stock[Blued].Plate({{-355, -52, 2}, {-322, -47.6f, 2}, {-322, -49.6f, 0.5f}, {-355, -54, 2}}, -8, 8,
                     {0.6f, 0.6f, 2});
  for (const float y : {-70.0f, -150.0f})
    stock[Steel].Turned({{-355.8f, 0}, {-355.8f, 3.2f, 0.4f}, {-353, 3.2f}}, y, 0, 12);
  // Slots for the sling, lined with steel.
  const auto addSlot = [&](Vector2 at, float surface, float high) {
    // The corner radius equals half the box's height, which makes the ends round. For high = 7 the
    // rim is 30 by 14, and the dark inset is 23 by 7.6 with radius 3.8. The inset is 1.06 thick
    // against the rim's 1, so it stays visible in front of it.
    stock[Blued].OnSides(Box(at.x - 15, at.y - high, at.x + 15, at.y + high, high), surface, 1,
                         {0.7f, 0.8f, 2});
    stock[Bore].OnSides(Box(at.x - 11.5f, at.y - high + 3.2f, at.x + 11.5f, at.y + high - 3.2f, high - 3.2f),
                        surface, 1.06f, {0.02f, 0.02f, 1});
  };
  addSlot({-236, -86}, 20.6f, 7);
  addSlot({398, -19}, 17.6f, 6);

  Part& handguard = model.Add("Handguard");
  handguard[Walnut].Body(
      {{336, 15, -22, 16.4f, 2.3f}, {430, 14.4f, -21, 15.4f, 2.3f}, {744, 11.6f, -17, 13, 2.3f}}, 1, 20);
  // Each cap is 7 long and half a millimetre wider than the wood it closes: 333 to 340 covers the
  // end at 336, 741 to 748 the one at 744.
  const auto addCap = [&](float x, float top, float bottom, float halfWidth) {
    handguard[Brass].Body({{x, top, bottom, halfWidth, 2.3f}, {x + 7, top, bottom, halfWidth, 2.3f}}, 0.7f,
                          20);
  };
  addCap(333, 15.5f, -22.5f, 16.9f);
  addCap(741, 12.1f, -17.5f, 13.5f);
  const auto addBand = [&](float x, float top, float bottom, float halfWidth) {
    // The spring starts at x + 12, inside the band's 13, so no gap shows between them. For the
    // front band it ends at 760, short of the nose at 770. The screw sticks out 2 beyond both
    // faces of the band.
    handguard[Blued].Body(
        {{x, top, bottom, halfWidth, 3.2f}, {x + 13, top - 0.2f, bottom + 0.3f, halfWidth - 0.2f, 3.2f}},
        0.8f, 24);
    handguard[Blued].OnRight(Box(x + 12, -12.5f, x + 58, -8.5f, 1.4f), halfWidth - 1.6f, 0.9f,
                             Crisp);  // its spring
    handguard[Steel].Turned({{x - 2, 0}, {x - 2, 2.8f, 0.5f}, {x + 15, 2.8f, 0.5f}, {x + 15, 0}},
                            bottom + 0.5f, 0, 10);
  };
  addBand(492, 15.2f, -31.4f, 18.4f);
  addBand(702, 13.4f, -28.4f, 16.6f);
  handguard[Blued].Body({{770, -3, -26, 15, 2.5f}, {781, -3.4f, -25.6f, 14.6f, 2.5f}}, 1.4f, 22);  // the nose
}

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  receiver[Blued].Plate({{-46, -20, 2}, {186, -20, 1}, {186, -6, 1}, {0, -6, 1}, {-44, -17, 2}}, -9, 9,
                        Crisp);
  receiver[Blued].Plate(Box(0, -14, 186, -4.5f, 1), -17, 17, Crisp);
  // Its top at -3.9 lies above the plate's -4.5; any lower than that and the dark opening would
  // vanish inside the metal.
  receiver[Bore].Sheet(Box(40, -10, 140, 10, 1), -8, -3.9f, {0.02f, 0.02f, 1});
  receiver[Blued].Bar(Details::TubeWall(10.6f, Ring, {-90, 90}), 136, 190, {1.2f, 1.6f, 3});
  receiver[Blued].Plate(Box(136, -10, 190, 1, 1), -Ring, Ring, {1, 1.2f, 3});
  // The bridge is split on top, where the handle goes through; the left wall is high.
  receiver[Blued].Bar(Details::TubeWall(10.2f, 16.6f, {-100, -26}), 0, 52, {1.2f, 1.6f, 3});
  // The right wall stops at 33, just behind the handle's root at 34, while the left one runs on to
  // 52. The gap of 26 degrees to either side is about 4.5 wide each way at radius 10.2, enough for
  // the bolt's rib of 3.6.
  receiver[Blued].Bar(Details::TubeWall(10.2f, 16.6f, {26, 100}), 0, 33, {1.2f, 1.6f, 3});
  receiver[Blued].Bar(Details::TubeWall(10.6f, 16.4f, {-102, -62}), 30, 140, {1, 1, 3});
  receiver[Blued].Plate({{50, 4, 1}, {62, 4, 1}, {60, 15, 2}, {50, 15, 1}}, 9, 14.6f,
                        Crisp);  // guides the clip
  Details::EngraveTube(receiver, "1891", {163, 6}, 4, Ring, On::Left);

  Part& box = model.Add("MagazineBox");
  box[Blued].Plate({{44, -40, 1}, {142, -40, 1}, {140, -50, 5}, {121, -73, 7}, {50, -80, 4}, {44, -76, 4}},
                   -9, 9, {1.8f, 2.4f, 4});
  box[Blued].Plate({{60, -47, 3}, {124, -47, 3}, {114, -66, 6}, {60, -72, 4}}, -9.7f, 9.7f, {0.8f, 0.9f, 3});
  box[Blued].Plate(
      {{-42, -50, 2},
       {150, -41, 2},
       {150, -45, 2},
       {50, -50, 2},
       {50, -74, 4},
       {38, -80, 8},
       {-4, -80, 12},
       {-20, -70, 12},
       {-26, -57, 6},
       {-42, -55, 2}},
      -7, 7, {0.9f, 1, 3},
      {{{-17, -55, 5}, {44, -53, 3}, {44, -70, 4}, {36, -76.6f, 6}, {-2, -76.6f, 10}, {-16, -67, 8}}});
  Details::Screw(box, Steel, {54, -44}, 2.6f, 9, On::Sides, 35);
  Details::Pin(box, Steel, {120, -52}, 2, 9.7f);

  Part& trigger = model.Add("Trigger", {12, -48, 0});
  // The pivot at y = -48 lies 25 above the tip, so 14 degrees swing the tip back by about 6, still
  // within the guard's opening.
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Steel].Plate(
      {{5, -50, 1}, {18, -50, 1}, {15, -60, 12}, {17, -73, 1.8f}, {12.5f, -74, 1.8f}, {7, -61, 14}}, -3.6f,
      3.6f, {1.4f, 1.7f, 4});
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Travel takes the bolt's face from 146 to 48, behind the clip's back at 52, so the clip can
  // pass in front of it.
  bolt.movement = {.way = {-98, 0, 0}};
  bolt[Steel].Turned(
      {{6, 0}, {6, 9.2f, 0.6f}, {132, 9.2f, 0.4f}, {132, 9.8f, 0.4f}, {146, 9.8f, 0.8f}, {146, 0}});
  bolt[Steel].Bar({{-3.6f, 6}, {3.6f, 6}, {3.6f, 13.4f, 1}, {-3.6f, 13.4f, 1}}, 32, 142,
                  Crisp);  // the guide rib
  bolt[Steel].Turned({{-22, 0}, {-22, 9, 1}, {4, 9, 0.8f}, {4, 0}});
  bolt[Steel].Bar({{-3.4f, 6}, {3.4f, 6}, {3.4f, 13, 1}, {-3.4f, 13, 1}}, -22, 30, Crisp);
  // The cocking piece, whose knob also is the safety.
  Outline knob{{-56, 0}, {-56, 5, 1}, {-53, 10.4f, 2}};
  // Cuts three grooves, starting at x = -48, -42 and -36. The corners form one profile, so x has
  // to keep rising up to the closing ones at -30.
  for (int i = 0; i < 3; ++i) {
    const float x = -48 + 6 * static_cast<float>(i);
    knob.insert(knob.end(), {{x, 10.8f, 0.8f}, {x + 1.5f, 9.6f, 0}, {x + 3, 10.8f, 0.8f}});
  }
  knob.insert(knob.end(), {{-30, 10.4f, 1.4f}, {-27, 6.6f, 1}, {-18, 6.6f}, {-18, 0}});
  bolt[Steel].Turned(knob, 0, 0, 20);

  // As a child of Bolt it follows the bolt's travel and adds its own quarter turn about the bore,
  // from the right side up to the gap in the bridge. Its pivot must therefore stay on y = 0 and z
  // = 0.
  Part& handle = model.Add("BoltHandle", {42, 0, 0}, "Bolt");
  handle.movement = {.turn = {0, 0, -90}};
  handle[Steel].Plate({{34, -4.5f, 2}, {52, -4.5f, 2}, {52, 4.5f, 2}, {34, 4.5f, 2}}, -19, -4,
                      {1.2f, 1.6f, 3});
  handle[Steel].Hose({{{42, 0, -14}, 5}, {{42, -0.6f, -28}, 3.9f}, {{42, -1.2f, -40}, 3.8f}}, 12);
  // Remembers where the ball's points will begin, so that Bend moves them and leaves the root and
  // stem alone. It has to be read right before the ball is added. Shifted to z = -46 with radius
  // 8.4, the ball swallows the stem's end at -40.
  const size_t ball = handle.Count();  // turned along the weapon, then swung to its side
  handle[Steel].Turned(
      {{-7.6f, 0}, {-7.6f, 3.4f, 3}, {-5, 7, 4}, {0, 8.4f, 6}, {5, 7, 4}, {7.6f, 3.4f, 3}, {7.6f, 0}}, 0, 0,
      16);
  handle.Bend(ball, [](Vector3 at) { return at + Vector3(42, -1.6f, -46); });

  Part& clip = model.Add("Magazine");
  // Lifting by 80 carries the lowest cartridge's axis from 8 + 4 * 13.4 = 61.6 below the bore to
  // 18.4 above it, over the receiver ring's 17.4.
  clip.movement = {.way = {0, 80, 0}};
  for (int i = 0; i < 5; ++i)
    Cartridges::Rifle762x54.AddTo(clip, {54, -8 - 13.4f * static_cast<float>(i), 0});
  clip[Steel].Plate(Box(52, -72, 53.6f, 2, 0.4f), -8.4f, 8.4f, Crisp);
  for (const float side : {-1.0f, 1.0f})
    clip[Steel].Plate(Box(52, -72, 58.4f, 2, 1.4f), side * 8 - 0.6f, side * 8 + 0.6f, Crisp,
                      {Circle(55.6f, -35, 1.6f)});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // The profile turns round the muzzle and runs 12 back inside at radius 3.9, which gives the
  // mouth a visible wall. The 10.4 shank fits the ring's 10.6 hole, and its shoulder at 188 hides
  // inside the ring, which ends at 190.
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 10.4f},
                        {188, 10.4f},
                        {188, 15.4f, 1},
                        {226, 14.6f, 6},
                        {340, 12, 8},
                        {Muzzle, 7.9f, 1.2f},
                        {Muzzle, 3.9f, 0.6f},
                        {Muzzle - 12, 3.9f}},
                       0, 0, 22);
  Details::Bore(barrel, Muzzle, 3.9f);
  barrel[Steel].Turned(
      {{770, 0}, {770, 3, 0.2f}, {858, 3, 0.4f}, {859, 3.9f, 0.4f}, {869, 3.9f, 1}, {869, 0}}, -14.6f, 0, 12);

  // The one height that notch, eye, post and ring share; a sight moved without it would no longer
  // line up.
  constexpr float Aim = 28;
  // The rear sight: a ramp, the leaf on it, and the slider that lifts the leaf.
  barrel[Blued].Turned({{232, 0}, {232, 16, 1}, {330, 14.6f, 1}, {330, 0}}, 0, 0, 22);
  for (const float side : {-1.0f, 1.0f})
    barrel[Blued].Plate(
        {{234, 12}, {329, 12}, {329, 18, 2}, {306, 19, 8}, {276, 22.5f, 12}, {256, 22.5f, 6}, {234, 19, 3}},
        side * 7.6f - 1.8f, side * 7.6f + 1.8f, {0.7f, 0.8f, 2});
  // At 5.6 to either side the leaf just fits between the cheeks, whose inner faces are at 7.6 -
  // 1.8 = 5.8.
  barrel[Blued].Plate({{236, 20.5f, 0.8f}, {326, 18.5f, 2}, {326, 21, 2}, {236, 23, 1}}, -5.6f, 5.6f, Crisp);
  IronSights::AddNotch(barrel, Blued, 236, 240, {21, Aim, 7, 3.4f, 5});
  model.eye = IronSights::BehindNotch({236, Aim, 0}, 400);
  barrel[Blued].Plate({{268, 20, 1}, {280, 19.6f, 1}, {280, 24, 2}, {268, 24.4f, 2}}, -11.4f, 11.4f,
                      {1, 1.4f, 3});

  // The front sight's post stands in a ring.
  barrel[Blued].Plate({{838, 6, 1}, {866, 6, 1}, {864, 12.4f, 2}, {840, 12.4f, 2}}, -5.4f, 5.4f,
                      {1, 1.2f, 3});
  // Ends at 22, a little above the ring's inner edge at 28 - 6.7 = 21.3, so foot and ring join
  // without a gap.
  barrel[Blued].Plate({{843, 10}, {859, 10}, {857, Aim - 6, 1}, {845, Aim - 6, 1}}, -3.6f, 3.6f, Crisp);
  barrel[Blued].Bar(Circle(0, Aim, 8.2f), 842, 860, {0.5f, 0.6f, 2}, {Circle(0, Aim, 6.7f)});
  barrel[Blued].Sheet(Circle(851, 0, 1.2f), 11, Aim, Crisp);
}

}  // namespace

// Each helper finishes a part before adding the next, so no Part reference is used after a later
// Add.
Model Tables::M1891() {
  Model model;
  AddStock(model);
  AddReceiver(model);
  AddBolt(model);
  AddBarrel(model);
  return model;
}
