// 870 mm long, with a barrel of 415 mm. x = 0 is the back of the receiver, which is milled from one piece.
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// In millimetres, x runs to the muzzle, y up from the barrel's axis and z to the left. The
// barrel's 415 from Breech make Muzzle 633, and the butt ends at -237: together 870.
constexpr float ReceiverEnd = 262, Breech = 218, Muzzle = 633;
// Half the receiver's width, and the height of the gas tube's axis over the barrel's.
constexpr float Side = 15.6f, GasTube = 23;
// Cover and trunnion are both shaped from this, so that they keep fitting each other.
constexpr RifleDetails::Lid Lid{2, 98, 150, 239, 14.9f, 10, 33.6f};

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline whole{{0, -31, 4}, {ReceiverEnd, -31, 2}, {ReceiverEnd, 12, 2}, {0, 12, 2}};
  // The core is 1.6 narrower on each side than the receiver, and the side sheets are 1.8 thick, so
  // they sink 0.2 into it. The hole in a sheet therefore shows the core as the floor of a recess
  // 1.6 deep.
  receiver[Blued].Plate(whole, -Side + 1.6f, Side - 1.6f, Crisp);
  // The sides with what was milled out of them to save weight.
  const Shape::Holes cuts{Box(134, -25, 202, -8, 4)};
  receiver[Blued].Plate(whole, -Side, -Side + 1.8f, {1.1f, 1.1f, 3}, cuts, Shape::Rounded::From);
  receiver[Blued].Plate(whole, Side - 1.8f, Side, {1.1f, 1.1f, 3}, cuts, Shape::Rounded::To);
  // A dark patch in place of a real opening. It stands 0.06 below the underside at -31, which
  // would hide it otherwise.
  receiver[Bore].Sheet(Box(138, -13, 205, 13, 2), -31.06f, -28, {0.05f, 0.05f, 1});  // without a magazine
  Details::Engrave(receiver, "4712 1953", {232, -12}, 4, Side, On::Left);
  // The trigger guard, and the catch that lets the magazine go.
  receiver[Blued].Plate(
      {{64, -29, 1}, {136, -29, 1}, {134, -56, 3}, {128, -62.5f, 6}, {78, -63, 9}, {66, -46, 12}}, -6.5f,
      6.5f, {0.8f, 0.8f, 2},
      {{{69, -32.5f, 2}, {129, -32.5f, 2}, {128, -54, 4}, {124, -60, 4}, {80, -60.4f, 8}, {70, -46, 10}}});
  for (const Vector2& at : {Vector2(84, -10), {98, -20}, {250, -22}, {242, 2}})
    Details::Pin(receiver, Steel, at, 2.3f, Side);
  Details::Pin(receiver, Steel, {12, -12}, 2.8f, Side);

  // The second argument is the point around which the part turns. Its shapes are still given in
  // the coordinates of the whole gun.
  Part& release = model.Add("MagazineRelease", {133, -33, 0});
  release.movement = {.turn = {-14, 0, 0}};
  release[Blued].Plate(
      {{127.5f, -30, 1}, {135.5f, -30, 1}, {137, -52, 3}, {134.5f, -64, 2}, {129, -64, 2}, {130.5f, -48, 6}},
      -5.5f, 5.5f, {0.9f, 0.9f, 3});

  Part& selector = model.Add("Selector", {79, -3, 0});
  selector.movement = {.turn = {-13, 0, 0}};
  selector[Blued].OnRight({{68, -3, 8},
                           {74, 7.5f, 7},
                           {92, 9.5f, 6},
                           {168, 10.6f, 1},
                           {168, 5, 1},
                           {112, 3, 10},
                           {90, -11, 6},
                           {72, -12, 7}},
                          Side, 1.5f, {0.6f, 0.6f, 2});
  selector[Blued].OnRight({{151, 5.6f, 1}, {167, 5.6f, 1}, {167, -1.5f, 2}, {154, -1.5f, 2}}, Side + 1, 3,
                          {0.9f, 0.9f, 3});
  selector[Blued].OnRight(Circle(79, -2.5f, 5.5f), Side + 1.2f, 1, {0.9f, 0.6f, 3});
}

void AddCover(Model& model) {
  Part& cover = model.Add("Cover");
  cover.movement = {.way = {0, 70, 0}};
  RifleDetails::Cover(cover, Blued, Lid);
  cover[Steel].Bar(Box(-4, 17, 4, 24, 1.5f), -1.6f, 4, {0.8f, 0.8f, 3});  // the catch at its back

  Part& bolt = model.Add("Bolt");
  // Goes back by 98: the rear of the bolt's body moves from 101 to 3, just short of the receiver's
  // back at 0. Piston and handle belong to the same part and travel with it.
  bolt.movement = {.way = {-98, 0, 0}};
  bolt[Steel].Bar(
      {{-12.6f, 12.2f, 0.8f}, {12.6f, 12.2f, 0.8f}, {12.6f, 21, 3}, {7, 29, 6}, {-7, 29, 6}, {-12.6f, 21, 3}},
      101, 226, {1.2f, 1.6f, 3});
  bolt[Steel].Turned({{196, 0}, {196, 8.6f, 0.5f}, {217, 8.6f, 0.8f}, {217, 0}}, 8);
  bolt[Steel].Turned({{220, 0}, {220, 7, 1}, {300, 7, 1}, {300, 0}}, GasTube);
  // Counted before the handle is added, so that Bend reaches the handle alone.
  const size_t handle = bolt.Count();
  bolt[Steel].Hose(
      {{{209, 17, -10}, 4}, {{209, 17, -19}, 3.8f}, {{205, 18.5f, -27}, 4.1f}, {{200, 20, -36}, 4.6f}}, 14);
  // Stretches the handle along the gun and flattens it a little, so that its round section becomes
  // oval: x = 200 goes to 209 - 9 * 1.25 = 197.75.
  bolt.Bend(handle,
            [](Vector3 at) { return Vector3(209 + (at.x - 209) * 1.25f, 17 + (at.y - 17) * 0.95f, at.z); });
  Part& spring = model.Add("RecoilSpring", {10, 19, 0});
  Details::Spring(spring, Steel, 10, 101, 6, 19, 12);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Pairs of place and radius, from the axis outwards and along the barrel. Two points at one x
  // make a step, as from 7.4 to 8.9 at Muzzle - 14. The end turns inwards and 12 back, which
  // leaves the muzzle open; Bore takes the same radius of 4.4, so change both together.
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 9.5f},
                        {412, 8.8f, 1},
                        {414, 7.6f, 1},
                        {Muzzle - 14, 7.4f, 0.4f},
                        {Muzzle - 14, 8.9f, 0.5f},
                        {Muzzle, 8.9f, 1.2f},
                        {Muzzle, 4.4f, 1},
                        {Muzzle - 12, 4.4f}});
  Details::Bore(barrel, Muzzle, 4.4f);
  Details::Pin(barrel, Steel, {Muzzle - 16, -7}, 1.5f, 2);

  RifleDetails::Trunnion(barrel, Blued, Lid, 258);
  // The rear sight: its block, and the leaf with a slider that lifts it.
  barrel[Blued].Plate({{256, -12, 2},
                       {308, -12, 2},
                       {308, 12, 2},
                       {301, 33.5f, 3},
                       {296, 36.5f, 2},
                       {240, 36.5f, 1.5f},
                       {240, 31.5f, 1},
                       {256, 29, 2}},
                      -11.4f, 11.4f, {1.6f, 2, 3});
  // Leaf, notch and slider are all added after this count, so the bend below tilts them as one.
  const size_t leaf = barrel.Count();
  barrel[Blued].Plate({{234, 38.2f, 0.5f}, {299, 38.2f, 0.8f}, {299, 41, 1}, {234, 41, 0.5f}}, -6.4f, 6.4f,
                      {0.5f, 0.5f, 2});
  IronSights::AddNotch(barrel, Blued, 234, 237.5f, {40.5f, 45.9f, 6.4f});
  barrel[Blued].Plate({{272, 37.4f, 1}, {281, 37.4f, 1}, {281, 42, 1}, {272, 42, 1}}, -9.6f, 9.6f,
                      {0.8f, 1, 3});
  // Tilts around x = 299. At the notch this lifts by 65 * 0.035 = 2.3, which brings its 45.9 up to
  // the 48.2 of Aim. Whoever changes the slope, the leaf's length or the notch's height has to
  // keep that sum.
  barrel.Bend(leaf, [](Vector3 at) { return Vector3(at.x, at.y + (299 - at.x) * 0.035f, at.z); });
  // Eye, notch and front post share this height, so the line of sight runs parallel to the barrel.
  constexpr float Aim = 48.2f;
  model.eye = IronSights::BehindNotch({234, Aim, 0});
  for (const float side : {-1.0f, 1.0f})
    barrel[Blued].Plate({{262, 34, 1}, {304, 31, 1}, {303, 39.5f, 4}, {286, 41.5f, 5}, {264, 38.5f, 3}},
                        side * 9 - 1.2f, side * 9 + 1.2f, Crisp);

  // Gas drives the bolt through the tube above the barrel.
  barrel[Blued].Turned({{300, 0}, {300, 8.4f, 0.5f}, {444, 8.4f, 0.5f}, {444, 0}}, GasTube);
  barrel[Blued].Turned({{404, 0}, {404, 10.2f, 0.8f}, {414, 10.2f, 0.8f}, {414, 0}}, GasTube);
  barrel[Blued].Plate({{438, -11, 3}, {466, -11, 3}, {468, 4, 4}, {452, 33, 4}, {436, 33, 2}, {436, 12, 3}},
                      -9.6f, 9.6f, {3, 4, 4});
  // Radius 8.5 against the tube's 8.4 lets the dark rings show on its surface.
  for (const float x : {424.0f, 431.0f})
    barrel[Bore].Turned({{x - 1.4f, 0}, {x - 1.4f, 8.5f}, {x + 1.4f, 8.5f}, {x + 1.4f, 0}}, GasTube);
  Details::Pin(barrel, Steel, {445, -7.4f}, 1.5f, 9.4f);
  Details::Pin(barrel, Steel, {459, -7.4f}, 1.5f, 9.4f);

  // The front sight: a post between two ears.
  barrel[Blued].Plate({{578, -11, 3},
                       {610, -11, 3},
                       {611, 9, 3},
                       {604, 16, 3},
                       {603, 31, 1},
                       {585, 31, 1},
                       {583, 16, 3},
                       {577, 9, 3}},
                      -8.6f, 8.6f, {2.4f, 3.2f, 4});
  for (const float side : {-1.0f, 1.0f}) {
    // Counted anew for each ear, so that a bend moves only its own.
    const size_t ear = barrel.Count();
    barrel[Blued].Plate({{585, 28}, {603, 28}, {602, 46, 4}, {598, 52.5f, 3}, {590, 52.5f, 3}, {586, 46, 4}},
                        side * 6.6f - 1.4f, side * 6.6f + 1.4f, {0.7f, 0.7f, 3});
    barrel.Bend(ear, [side](Vector3 at) {
      // Above 40 the ear curves towards the middle with the square of the height: at 52.5 by 12.5
      // * 12.5 * 0.012 = 1.9. Below that it stays straight, where it joins the base.
      return WithZ(at, at.z - side * std::max(0.0f, at.y - 40) * std::max(0.0f, at.y - 40) * 0.012f);
    });
  }
  barrel[Blued].Sheet(Circle(594, 0, 1.3f), 30, Aim, {0.3f, 0.3f, 2});
  barrel[Blued].Sheet(Circle(594, 0, 3), 30, 33.5f, {0.5f, 0.5f, 2});
  Details::Pin(barrel, Steel, {586, -7.6f}, 1.5f, 8.4f);
  Details::Pin(barrel, Steel, {602, -7.6f}, 1.5f, 8.4f);
  barrel[Steel].Turned(
      {{412, 0}, {412, 2.3f}, {616, 2.3f, 0.4f}, {616, 3.5f, 0.5f}, {624, 3.5f, 1}, {624, 0}}, -13.5f, 0,
      14);  // the cleaning rod

  // Holds the wood at its front, with a lever on the right and a loop for the sling on the left.
  barrel[Blued].Bar({{-18, -20, 8}, {18, -20, 8}, {18, 11, 3}, {10, 14, 3}, {-10, 14, 3}, {-18, 11, 3}}, 408,
                    419, {1.6f, 2, 3});
  barrel[Blued].OnRight({{410, 8, 2}, {416, 8, 2}, {416, -10, 2}, {411, -12, 2}}, 17.6f, 1.6f,
                        {0.6f, 0.6f, 2});
  barrel[Steel].Hose({{{439, -9, 8}, 1.5f},
                      {{436, -17, 12}, 1.5f},
                      {{452, -24, 13}, 1.5f},
                      {{468, -17, 12}, 1.5f},
                      {{464, -9, 8}, 1.5f}},
                     8);
}

void AddFurniture(Model& model) {
  Part& furniture = model.Add("Furniture");
  // Each row is a section, which starts with x, top, bottom and half the width. The ends reach 1
  // into the receiver and into the band that holds the wood, so no gap shows.
  furniture[Walnut].Body({{261, 10, -26, 15.5f, 3.4f},
                          {276, 10.5f, -29, 18.5f, 3},
                          {320, 11, -32, 20.5f, 2.7f},
                          {370, 11, -29, 19.5f, 2.7f},
                          {409, 10.5f, -21, 16.5f, 3}},
                         1.2f, 32);
  furniture[Walnut].Body({{304, 35.5f, 12.5f, 14, 2.7f},
                          {314, 39, 12.5f, 16, 2.6f},
                          {350, 40, 12.5f, 17, 2.5f},
                          {396, 38.5f, 12.5f, 16, 2.6f},
                          {405, 35.5f, 12.5f, 14, 2.7f}},
                         1.2f, 28);
  // Here a row starts with its height, then front and back. The first lies 4 above the receiver's
  // underside, so the grip grows out of it.
  furniture[GripWood].Stand({{-27, 67, 18, 13.4f, 3.4f},
                             {-40, 65, 21, 14.4f, 3},
                             {-62, 58, 17, 15, 2.7f},
                             {-86, 51, 10, 15.2f, 2.6f},
                             {-108, 45, 1, 15.6f, 2.7f},
                             {-125, 42, -6, 15.8f, 3}},
                            3.2f, 32);
  Details::Screw(furniture, Steel, {-30, -20}, 3, 13.2f, On::Right, 40);

  Part& stock = model.Add("Stock");
  // The front end goes 2 into the receiver and is narrower, 14.2 against 15.6, so it vanishes
  // inside.
  stock[Walnut].Body({{-233, -17, -135, 18.5f, 3.2f},
                      {-210, -14, -126, 19.6f, 3},
                      {-150, -7.5f, -98, 19.4f, 2.8f},
                      {-80, 0.5f, -64, 17.6f, 2.8f},
                      {-30, 6.5f, -40, 15.6f, 3},
                      {2, 10, -29, 14.2f, 3.6f}},
                     1.5f, 36);
  stock[Blued].Body({{-237, -17, -135.5f, 18.8f, 3.2f},
                     {-235, -16.6f, -135.2f, 19.2f, 3.2f},
                     {-232.5f, -16.4f, -134.8f, 19.2f, 3.2f}},
                    0.9f, 36);
  stock[Blued].Plate({{-237, -18, 2}, {-205, -13.2f, 2}, {-205, -15, 0.5f}, {-237, -20, 2}}, -7, 7,
                     {0.6f, 0.6f, 2});
  for (const float y : {-34.0f, -112.0f})
    stock[Steel].Turned({{-237.6f, 0}, {-237.6f, 3.2f, 0.5f}, {-235, 3.2f}}, y, 0, 16);
  stock[Steel].Hose({{{-186, -108, 8}, 1.7f},
                     {{-190, -122, 10}, 1.7f},
                     {{-172, -129, 10}, 1.7f},
                     {{-154, -112, 10}, 1.7f},
                     {{-156, -98, 8}, 1.7f}},
                    8);
  stock[Blued].Plate({{-20, 11.5f, 1}, {4, 11.5f, 1}, {4, 4, 1}, {-34, 3, 1}}, -7, 7,
                     {0.8f, 0.8f, 2});  // the receiver's tang
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine", {204, -14, 0});
  magazine.movement = {.way = {12, -60, 0}, .turn = {32, 0, 0}};
  const Vector2 middle(444, -14);
  // Radii around middle. The front wall starts at x = 444 - 240 = 204, where the part has its
  // pivot, and the back wall at 444 - 306 = 138, where the receiver's dark patch starts too. Move
  // one and the others have to follow.
  constexpr float Inner = 240, Outer = 306, End = 41;
  magazine[Blued].Plate(Bow(middle, Inner, Outer, 1.5f, End, 4), -12.4f, 12.4f, {2.4f, 3.2f, 4});
  for (int i = 0; i < 3; ++i) {  // pressed ribs
    // The ribs start at 252, 269.5 and 287 and are 8 wide, so the last ends at 295, before the
    // spine at 296.
    const float rib = Inner + 12 + 17.5f * static_cast<float>(i);
    magazine[Blued].OnSides(Bow(middle, rib, rib + 8, 8, End - 3.2f, 3.5f), 12.4f, 1.5f, {2, 1.5f, 4});
  }
  magazine[Blued].Plate(Bow(middle, Inner + 56, Outer + 1.6f, 7, End - 0.6f, 1), -5, 5,
                        {1, 1.4f, 3});  // the spine
  magazine[Blued].Plate(Bow(middle, Inner - 2.4f, Outer + 2.4f, End - 0.4f, End + 0.9f, 1), -13.6f, 13.6f,
                        {0.6f, 0.7f, 2});
  const size_t cartridge = magazine.Count();
  magazine[Brass].Turned({{146, 0}, {146, 5.6f, 0.4f}, {176, 5.1f, 2}, {179, 4.3f, 2}, {184, 4.2f}}, -11, 0,
                         16);
  magazine[Copper].Turned({{183, 4}, {188, 3.9f, 20}, {196, 2.4f, 15}, {201, 0.6f, 0.6f}, {201, 0}}, -11, 0,
                          14);
  // Tilts case and bullet together around x = 170, nose up: the tip at 201 rises by 3.1 and the
  // base at 146 sinks by 2.4.
  magazine.Bend(cartridge, [](Vector3 at) { return WithY(at, at.y + (at.x - 170) * 0.1f); });
}

}  // namespace

Model Tables::AK47() {
  Model model;
  AddReceiver(model);
  AddCover(model);
  AddBarrel(model);
  AddFurniture(model);
  AddMagazine(model);
  // Turns around a point inside the receiver, while the blade hangs down to -55.6, within the
  // guard's opening that ends at -60.4.
  Part& trigger = model.Add("Trigger", {98, -20, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Steel].Plate(
      {{92, -29, 1}, {104, -29, 1}, {101, -38, 12}, {109, -53, 1.6f}, {105, -55.6f, 1.6f}, {94.5f, -41, 14}},
      -4, 4, {1.5f, 1.9f, 4});
  return model;
}
