// 1 m long with its stock drawn out, with a barrel of 463 mm. x = 0 is the receiver's rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::Facing;
using Details::On;

namespace {

// All parts share one x axis, and y = 0 is the bore's axis, since the barrel is turned around
// height 0. Some literals below are fitted to these values, such as the bolt head's end at 232,
// which is Breech, so a change here means checking them too.
constexpr float ReceiverEnd = 262, HandguardEnd = 462, Breech = 232, Muzzle = 744;
// Side is half the receiver's width. Aim is the common height of the rear hole, the front ring's
// centre and the post's tip, so the sights stay in line only while all of them take it from here.
constexpr float Side = 16.5f, CoverTop = 34, Gas = 23, Aim = 47;
// The cover and the barrel's trunnion are both built from this one set of numbers, so that they
// keep matching each other.
constexpr RifleDetails::Lid Lid{0, 150, 150, 242, Side - 0.8f, 10, CoverTop};

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  // The blued body is 16.5 to each side and the plastic one below 18.5, so whatever is set on a
  // side has to name the surface it lies on: Side above, Side + 2 below.
  receiver[Blued].Plate({{0, -24, 4}, {ReceiverEnd, -24, 2}, {ReceiverEnd, 12, 2}, {0, 12, 1}}, -Side, Side,
                        {1.2f, 1.4f, 1});
  // Below it all is of plastic: guard, grip and the magazine's well.
  receiver[Polymer].Plate({{-1, -10, 4},
                           {-1, -30, 8},
                           {36, -44, 10},
                           {158, -44, 6},
                           {164, -62, 5},
                           {232, -62, 6},
                           {240, -36, 10},
                           {ReceiverEnd - 1, -32, 4},
                           {ReceiverEnd - 1, -16, 4},
                           {150, -10, 4}},
                          -Side - 2, Side + 2, {3, 4, 3});
  RifleDetails::TriggerGuard(receiver, Polymer, 66, 166, -42, -76, 6.5f);
  // The patch starts at -62.06, a hair below the plastic's lower edge at -62, because two faces at
  // the same height would flicker.
  receiver[Bore].Sheet(Box(170, -12, 230, 12, 2), -62.06f, -56, {0.05f, 0.05f, 1});
  for (int i = 0; i < 3; ++i)
    receiver[Polymer].OnSides(
        Box(178 + 16 * static_cast<float>(i), -54, 187 + 16 * static_cast<float>(i), -24, 4), Side + 2, 1,
        {1.4f, 1, 1});
  for (const Vector2& at : {Vector2(12, 2), {100, 4}, {250, 4}})
    Details::Pin(receiver, Steel, at, 2.6f, Side);
  for (const Vector2& at : {Vector2(88, -26), {118, -26}, {250, -24}})
    Details::Pin(receiver, Steel, at, 2.8f, Side + 2);
  Details::Engrave(receiver, "AG 23", {206, 4}, 4.6f, Side, On::Left);
  RifleDetails::PistolGrip(receiver, Polymer, {62, -36}, 104, 34, 16);

  // The pivot is the middle of the round end of both levers: at x = 66 the right one has corners
  // at 0 and -16, the left one at -1 and -15. As they are one part, they swing together.
  Part& selector = model.Add("Selector", {66, -8, 0});
  selector.movement = {.turn = {-40, 0, 0}};
  selector[Blued].OnRight(
      {{58, -8, 7}, {66, 0, 7}, {86, 1, 1}, {132, 6, 2}, {133, 1, 1}, {90, -6, 8}, {66, -16, 7}}, Side, 2.6f,
      {0.8f, 0.9f, 1});
  selector[Blued].OnLeft({{59, -8, 7}, {66, -1, 7}, {90, -4, 3}, {90, -10, 3}, {66, -15, 7}}, Side, 3.4f,
                         {1, 1.4f, 1});
  Part& release = model.Add("MagazineRelease", {166, -58, 0});
  release.movement = {.turn = {-14, 0, 0}};
  release[Blued].Plate(
      {{159, -50, 1}, {166, -50, 1}, {166, -72, 2}, {161, -82, 2}, {156, -82, 2}, {159, -68, 5}}, -7, 7,
      {1, 1, 1});
  Details::AddTrigger(model, Blued, {112, -40}, 31);
}

void AddCover(Model& model) {
  Part& cover = model.Add("Cover");
  cover.movement = {.way = {0, 70, 0}};
  RifleDetails::Cover(cover, Blued, Lid);
  Details::Rail(cover, Anodised, 28, 238, CoverTop - 0.6f);
  // It ends at 15.5 + 0.3 = 15.8, just past the 15.7 on which SlotLid lies, so it shows where the
  // lid does not cover it.
  cover[Bore].OnLeft(Box(112, 13, 236, 20, 3), Side - 1, 0.3f, {0.1f, 0.2f, 1});  // the handle's slot
  // The rear sight stands at its back.
  for (const float side : {-8.75f, 8.75f})
    cover[Blued].Plate({{2, CoverTop - 4, 1},
                        {26, CoverTop - 4, 1},
                        {26, CoverTop + 3, 2},
                        {20, Aim - 3, 3},
                        {6, Aim - 3, 3}},
                       side - 2.25f, side + 2.25f, {1, 1.2f, 1});
  // The leaf reaches 7 to each side by default and the ears' inner faces stand at 8.75 - 2.25 =
  // 6.5, so no gap is left between them. Its foot starts 3 inside the cover.
  IronSights::AddLeaf(cover, Blued, 11, 14, {CoverTop - 3, Aim});
  // The eye ends up 110 behind the hole, at x = -99 and height 47.
  model.eye = IronSights::BehindHole({11, Aim, 0});

  Part& bolt = model.Add("Bolt");
  // At full travel the bolt's rear end goes from 118 to 22, still ahead of the receiver's rear.
  bolt.movement = {.way = {-96, 0, 0}};
  bolt[Steel].Bar({{-13.4f, 10, 1}, {13.4f, 10, 1}, {13.4f, 21, 3}, {7, 30, 4}, {-7, 30, 6}, {-13.4f, 21, 3}},
                  118, 240, {1.2f, 1.6f, 1});
  bolt[Steel].Turned({{222, 0}, {222, 8, 0.5f}, {232, 8, 0.8f}, {232, 0}}, 2);

  // It closes the slot behind the handle, which pushes it back.
  model.Add("SlotLid", {0, 0, 0}, "Bolt")[Blued].OnLeft(Box(110, 12, 196, 21, 2), Side - 0.8f, 1.4f,
                                                        {0.8f, 1, 1});
  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  // This has to come after bolt.movement is set; a copy taken earlier would miss the travel.
  handle.movement = bolt.movement;
  handle[Steel].Hose(
      {{{206, 16.5f, 10}, 3.4f}, {{206, 16.5f, 22}, 3.6f}, {{207, 17, 36}, 5.4f}, {{207, 17, 44}, 5}}, 14);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  constexpr float Brake = Muzzle - 44;
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 11},
                        {HandguardEnd, 9.4f, 1},
                        {Brake, 8.6f, 0.6f},
                        {Brake, 11, 1},
                        {Muzzle, 11, 1.6f},
                        {Muzzle, 5, 0.8f},
                        {Muzzle - 12, 5}},
                       0, 0, 20);
  Details::Bore(barrel, Muzzle, 5);
  Details::Slots(barrel, Brake + 14, Muzzle - 6, 11, 6, 3);
  RifleDetails::Trunnion(barrel, Blued, Lid, ReceiverEnd + 2);
  // The gas block carries the front sight, whose ring guards the post.
  barrel[Blued].Turned(
      {{ReceiverEnd, 0}, {ReceiverEnd, 8.6f}, {512, 8.6f, 0.8f}, {512, 7, 0.6f}, {519, 7, 1}, {519, 0}}, Gas);
  // Tall enough to hold both tubes: it reaches from -12, under the barrel, to 40, above the gas
  // tube's top at 23 + 8.6 = 31.6.
  barrel[Blued].Plate({{476, -12, 3},
                       {508, -12, 3},
                       {510, 8, 4},
                       {506, 32, 3},
                       {502, 40, 2},
                       {484, 40, 2},
                       {480, 32, 3},
                       {474, 12, 3}},
                      -10, 10, {2.4f, 3, 2});
  // The ring's lowest point is 47 - 10.6 = 36.4, so it is sunk 3.6 into the block's top at 40. The
  // post starts inside the block too, at 38, and ends in the ring's centre.
  barrel[Blued].Bar(Circle(0, Aim, 10.6f), 487, 499, {1, 1.4f, 1}, {Circle(0, Aim, 8.2f)});
  barrel[Blued].Sheet(Circle(493, 0, 1.2f), 38, Aim, {0.3f, 0.3f, 1});
  for (const float x : {482.0f, 502.0f}) Details::Pin(barrel, Steel, {x, -7}, 1.6f, 9.8f);
  RifleDetails::SlingLoop(barrel, {492, -11, 0}, 8);
}

void AddHandguard(Model& model) {
  Part& handguard = model.Add("Handguard");
  // The upper edge reaches back to 246, over the receiver, and its underside at 13 to 14 clears
  // the receiver's top at 12.
  handguard[Polymer].Plate({{ReceiverEnd + 0.5f, -30, 4},
                            {290, -36, 20},
                            {HandguardEnd - 16, -33, 10},
                            {HandguardEnd, -22, 8},
                            {HandguardEnd, 26, 6},
                            {HandguardEnd - 6, CoverTop, 4},
                            {ReceiverEnd - 16, CoverTop, 3},
                            {ReceiverEnd - 16, 14, 1},
                            {ReceiverEnd + 0.5f, 13, 1}},
                           -22, 22, {4, 7, 3});
  // It has the height of the cover's rail, which ends at 238, so the two continue in line after a
  // gap of 10.
  Details::Rail(handguard, Anodised, 248, HandguardEnd - 4, CoverTop - 0.6f);
  // Covers lie over the rails on its sides and below.
  for (const Facing facing : {Facing::Left, Facing::Right})
    Details::Rail(handguard, Polymer, HandguardEnd - 42, HandguardEnd - 8, 21, facing, 2);
  handguard[Rubber].OnSides(Box(284, -12, HandguardEnd - 46, 15, 5), 21.5f, 5, {3, 4.4f, 3});
  for (int i = 0; i < 7; ++i) {
    const float x = 294 + 17.4f * static_cast<float>(i);
    handguard[Rubber].OnSides({{x, -8, 1.4f}, {x + 4, -8, 1.4f}, {x + 4, 11, 1.4f}, {x, 11, 1.4f}}, 26.5f,
                              0.9f, {0.9f, 0.8f, 1});
  }
  handguard[Rubber].Sheet(Box(292, -12, HandguardEnd - 24, 12, 4), -40, -32, {2.4f, 3, 2});
}

void AddStock(Model& model) {
  Part& tube = model.Add("StockTube");
  constexpr float Height = -4;
  tube[Anodised].Plate({{-22, -26, 4}, {3, -28, 3}, {3, 22, 3}, {-8, 22, 4}, {-22, 12, 6}}, -15, 15,
                       {2.4f, 3, 2});
  tube[Anodised].Turned({{-188, 0}, {-188, 13.6f, 2}, {-20, 13.6f, 1}, {-20, 0}}, Height, 0, 20);
  tube[Steel].Sheet(Circle(-11, 16.5f, 4), -30, 24, {1, 1, 1});
  // These marks sit at x = -52, -74 and -96 and stand 0.1 below the tube's underside at -17.6.
  // They are ahead of the stock's front at -108, so they show while it is drawn out.
  for (int i = 0; i < 3; ++i)
    tube[Bore].Sheet(Circle(-52 - 22 * static_cast<float>(i), 0, 3), Height - 13.7f, Height - 12,
                     {0.1f, 0.1f, 1});

  Part& stock = model.Add("Stock");
  // Pushed in by 84, the sleeve's front goes from -108 to -24 and stops 2 short of the block that
  // ends at -22.
  stock.movement = {.way = {84, 0, 0}};
  stock[Polymer].Turned({{-232, 0}, {-232, 18, 3}, {-112, 18, 3}, {-108, 15, 1}, {-108, 0}}, Height, 0, 24);
  stock[Polymer].Plate({{-110, Height - 4, 3},
                        {-112, -32, 8},
                        {-148, -40, 20},
                        {-214, -112, 20},
                        {-232, -118, 6},
                        {-244, -116, 6},
                        {-246, 12, 8},
                        {-222, 13, 6},
                        {-210, Height, 6}},
                       -13, 13, {4, 6, 3, 0.8f},
                       {{{-186, -30, 9}, {-222, -32, 9}, {-222, -84, 9}, {-214, -84, 8}}});
  stock[Polymer].Plate({{-146, -28, 4}, {-204, -28, 6}, {-206, -36, 4}, {-152, -36, 4}}, -15, 15,
                       {1.8f, 2, 2});
  stock[Rubber].Plate({{-240, -121, 6}, {-240, 15, 6}, {-253, 13, 7}, {-256, -50, 60}, {-250, -119, 7}}, -17,
                      17, {4, 6, 3});
  stock[Polymer].Plate({{-128, -28, 2}, {-118, -28, 2}, {-122, -44, 3}, {-150, -46, 3}, {-146, -38, 4}}, -7,
                       7, {1.6f, 2, 2});  // lets it slide
  stock[Steel].OnLeft(Circle(-176, -40, 5), 12.6f, 1, {0.8f, 0.8f, 1});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {22, -160, 0}};
  // The curve's centre lies ahead of the magazine: 482 - 312 = 170 and 482 - 252 = 230, the span
  // of the dark opening under the receiver. If one is moved, the other has to follow.
  const Vector2 middle(482, -24);
  constexpr float Inner = 252, Outer = 312, End = 36;
  magazine[Polymer].Plate(Bow(middle, Inner, Outer, -1.6f, End, 4), -12, 12, {2.6f, 3, 2});
  for (int i = 0; i < 3; ++i) {
    const float rib = Inner + 9 + 16 * static_cast<float>(i);
    magazine[Polymer].OnSides(Bow(middle, rib, rib + 9, 10, End - 2.6f, 3), 12, 1.3f, {1.8f, 1.3f, 1});
  }
  for (int i = 0; i < 3; ++i) {  // grips across its lower end
    // The grips start at 26, 29 and 32 and are 1.4 long, so there are gaps between them and the
    // last ends at 33.4, before the floor plate begins at 35.4.
    const float from = End - 10 + 3 * static_cast<float>(i);
    magazine[Polymer].Plate(Bow(middle, Inner - 0.8f, Outer + 0.8f, from, from + 1.4f, 0.8f), -12.9f, 12.9f,
                            {0.8f, 0.9f, 1});
  }
  magazine[Polymer].Plate(Bow(middle, Inner - 3, Outer + 3, End - 0.6f, End + 0.9f, 2), -13.8f, 13.8f,
                          {1.6f, 2, 2});
  RifleDetails::TopCartridge(magazine, Polymer, Cartridges::Rifle556x45, {174, -18});
}

}  // namespace

Model Tables::GalilAce() {
  Model model;
  AddReceiver(model);
  AddCover(model);
  AddBarrel(model);
  AddHandguard(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
