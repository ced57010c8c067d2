// 1200 mm long, with a barrel of 650 mm inside a sleeve that keeps its heat out of the sight. x = 0 is the
// receiver's rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// The barrel's 650 is Muzzle - Breech, and its first 26 lie inside the receiver. The bolt's nose
// is a plain 199, one short of Breech, so whoever moves Breech has to move that too.
constexpr float ReceiverEnd = 226, Breech = 200, Muzzle = 850;
// Half is half the receiver's width. The mount, its screws and the frame around the magazine are
// placed from it, so they follow a new width.
constexpr float Half = 16.5f, ForeEnd = 476;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  RifleDetails::OpenReceiver(receiver, Blued, {0, 84, 176, ReceiverEnd, Half, -18, 17, 7});
  Details::Engrave(receiver, "2 04172", {140, 2}, 4.4f, Half, On::Left);
  // The telescope's mount is clamped to this on the left.
  receiver[Blued].OnLeft({{30, -8, 2}, {198, -8, 2}, {198, 8, 2}, {30, 8, 2}}, Half - 0.6f, 2, {0.8f, 1, 1});
  receiver[Blued].OnLeft({{36, 9, 1}, {78, 9, 1}, {78, 15, 2}, {36, 15, 2}}, Half - 2, 4, {1, 1.4f, 1});
  // The mount's plate starts at Half - 0.6 and is 2 thick, so its face, where the screws belong,
  // is at Half + 1.4.
  for (const float x : {44.0f, 184.0f}) Details::Screw(receiver, Steel, {x, 0}, 3, Half + 1.4f, On::Left, x);
  // The frame below it, around the magazine.
  receiver[Polymer].Plate({{2, -12, 2},
                           {ReceiverEnd + 4, -12, 2},
                           {ReceiverEnd + 4, -42, 6},
                           {176, -48, 6},
                           {72, -48, 4},
                           {8, -40, 6}},
                          -Half - 3.5f, Half + 3.5f, {4, 6, 3});
  // The dark mouth of the magazine's well. It reaches 0.06 below the frame's underside at -48, as
  // two faces at one height could flicker. Its 84 to 172 leave 2 free at both ends of the
  // magazine.
  receiver[Bore].Sheet(Box(84, -12, 172, 12, 2), -48.06f, -42, {0.05f, 0.05f, 1});
  RifleDetails::TriggerGuard(receiver, Blued, 4, 80, -40, -76, 6.5f);
  for (const float x : {18.0f, 208.0f})
    Details::Screw(receiver, Steel, {x, -28}, 3.2f, Half + 3.5f, On::Sides, x);

  // The second argument is the point that the part turns around. Outlines still count from the
  // model's origin, so the pivot lies amid the lever's own corners.
  Part& safety = model.Add("Safety", {64, -46, 0});
  safety.movement = {.turn = {-24, 0, 0}};
  safety[Steel].Plate(
      {{60, -42, 1}, {70, -42, 1}, {68, -54, 3}, {62, -62, 1.5f}, {58, -61, 1.5f}, {62, -50, 4}}, -3, 3,
      {0.8f, 0.9f, 1});
  Part& release = model.Add("MagazineRelease");
  // The right side has negative z, so a positive way presses this button inwards.
  release.movement = {.way = {0, 0, 1.8f}};
  release[Blued].OnRight(Box(72, -34, 84, -24, 3), Half + 3, 3, {1, 1.2f, 1});
  Details::AddTrigger(model, Steel, {44, -36}, 34);
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-108, 0, 0}};
  bolt[Steel].Turned(
      {{-16, 0}, {-16, 11, 1}, {188, 11, 0.8f}, {188, 8.6f, 0.4f}, {199, 8.6f, 0.8f}, {199, 0}});
  // A flat piece on a round bolt has to start below the surface: at 3 above the middle a radius of
  // 11 reaches 10.6 aside, so a base at 10.2 leaves no gap.
  bolt[Steel].OnRight(Box(148, -3, 186, 3, 1), 10.2f, 1.4f, {0.6f, 0.6f, 1});
  bolt[Blued].Turned({{-42, 0}, {-42, 5, 1}, {-34, 11, 3}, {-14, 13.4f, 1.4f}, {-14, 0}});
  // Ahead of the trigger hand: it bends forward and down.
  RifleDetails::AddBoltHandle(model, 18, {30, -40, -44}, 9.4f);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // At the muzzle the profile turns inwards and runs 12 back at radius 5.2, which leaves the mouth
  // open. The call of Bore needs the same radius to fit that wall.
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 13},
                        {ReceiverEnd + 2, 13},
                        {790, 9.4f, 1},
                        {Muzzle - 44, 9.2f, 0.5f},
                        {Muzzle - 44, 11.4f, 1},
                        {Muzzle, 11.4f, 1.6f},
                        {Muzzle, 5.2f, 0.8f},
                        {Muzzle - 12, 5.2f}},
                       0, 0, 20);
  Details::Bore(barrel, Muzzle, 5.2f);
  // The slots run from 814 to 844 and so stay within the thicker collar, which goes from 806 to
  // 850.
  Details::Slots(barrel, Muzzle - 36, Muzzle - 6, 11.4f, 8, 2.6f);

  Part& sleeve = model.Add("Sleeve");
  sleeve[Polymer].Turned({{ReceiverEnd + 1, 0},
                          {ReceiverEnd + 1, 17, 1.4f},
                          {250, 17.4f, 2},
                          {ForeEnd + 20, 17, 40},
                          {770, 15.4f, 4},
                          {786, 13.4f, 2},
                          {786, 0}},
                         0, 0, 24);
  for (const float x : {254.0f, ForeEnd + 12, 752.0f})
    sleeve[Polymer].Turned({{x, 0}, {x, 18.2f, 0.8f}, {x + 7, 18.2f, 0.8f}, {x + 7, 0}});

  Part& handguard = model.Add("Handguard");
  handguard[Polymer].Body({{ReceiverEnd + 3, -1, -43, 20.5f, 3.2f},
                           {270, -1, -42, 22, 2.9f},
                           {380, -2, -38, 21.5f, 2.7f},
                           {ForeEnd - 20, -3, -33, 20, 2.7f},
                           {ForeEnd, -4, -28, 18, 2.7f}},
                          4, 32);
  // Nine ribs with a pitch of 15, the last from 416 to 423. Their half width of 22.4 has to exceed
  // the handguard's 22, or they would vanish inside it.
  for (int i = 0; i < 9; ++i) {
    const float x = 296 + 15 * static_cast<float>(i);
    handguard[Polymer].Plate(Box(x, -27, x + 7, -12, 3), -22.4f, 22.4f, {1, 1, 1});
  }
  RifleDetails::SlingLoop(handguard, {ForeEnd - 30, -32, 0}, 9);

  // Its yoke holds the barrel just in front of the receiver.
  Part& bipod = RifleDetails::AddBipod(model, Blued, {252, -30}, 262, 28);
  bipod[Blued].OnSides({{242, -38, 4}, {262, -38, 4}, {262, -22, 4}, {242, -22, 4}}, 27, 6, {2, 2.4f, 2});
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  stock[Walnut].Body({{-328, -16, -136, 20, 2.8f},
                      {-290, -14, -128, 20.6f, 2.7f},
                      {-220, -11, -104, 20, 2.6f},
                      {-150, -10, -80, 18.4f, 2.5f},
                      {-90, -13, -62, 16.4f, 2.4f},
                      {-44, -15, -50, 15.6f, 2.5f},
                      {8, -12, -41, 17, 3}},
                     2, 32);
  // Here the first number is a height, and the next two are front and back. The middle goes from
  // -8 at the top to -41 at the foot, so the grip leans back by 33 over a height of 94.
  stock[GripWood].Stand({{-38, 14, -30, 15, 2.8f},
                         {-56, 5, -36, 14.6f, 2.6f},
                         {-84, -3, -44, 15.4f, 2.5f},
                         {-112, -14, -56, 16.2f, 2.6f},
                         {-132, -18, -64, 17, 2.8f}},
                        5, 30);
  stock[Blued].Sheet(Circle(-40, 0, 5), -134, -130, {0.6f, 0.6f, 1});
  stock[Polymer].Body({{-333, -15.4f, -136.6f, 20.6f, 2.8f},  // a spacer fits it to the shooter
                       {-331, -15.4f, -136.6f, 20.6f, 2.8f},
                       {-328.4f, -15.4f, -136.6f, 20.6f, 2.8f}},
                      0.5f, 32);
  stock[Rubber].Body(
      {{-352, -19, -135, 19, 2.6f}, {-342, -16, -137.4f, 20.6f, 2.7f}, {-332.5f, -15.4f, -137, 20.8f, 2.8f}},
      2.4f, 32);
  RifleDetails::SlingLoop(stock, {-250, -113, 0}, 10);

  Part& cheek = model.Add("CheekPiece");
  cheek.movement = {.way = {0, 40, 0}};
  // Wider than the stock below it in each section, as at -154 with 19 against about 18.5. A
  // narrower one would let the stock come through.
  cheek[Walnut].Body({{-268, 12, -40, 21.8f, 2.8f},
                      {-232, 15, -43, 22.6f, 2.8f},
                      {-196, 14.5f, -40, 22, 2.7f},
                      {-154, 8, -33, 19, 2.6f}},
                     4, 30);
  for (const float x : {-244.0f, -184.0f}) Details::Screw(cheek, Blued, {x, -18}, 3.4f, 22.2f, On::Sides, x);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Falls by 120, which brings its top from -14 to -134 and so clear of the frame's underside at
  // -48.
  magazine.movement = {.way = {0, -120, 0}};
  magazine[Blued].Plate({{86, -14, 1}, {170, -14, 1}, {170, -98, 3}, {86, -104, 3}}, -12, 12,
                        {2.2f, 2.6f, 2});
  for (int i = 0; i < 3; ++i) {
    const float x = 98 + 23 * static_cast<float>(i);
    magazine[Blued].OnSides(Box(x, -84, x + 11, -24, 5), 12, 1.1f, {1.8f, 1.1f, 1});
  }
  // A rubber cap that also closes its mouth when it is carried.
  magazine[Rubber].Plate({{83, -88, 4}, {173, -84, 4}, {173, -102, 5}, {83, -108, 5}}, -14, 14, {2.6f, 3, 2});
  RifleDetails::TopCartridge(magazine, Blued, Cartridges::Rifle762x51, {90, -10});
}

}  // namespace

Model Tables::FRF2() {
  Model model;
  AddReceiver(model);
  AddBolt(model);
  AddBarrel(model);
  AddStock(model);
  AddMagazine(model);
  model.eye = {-110, 32, 0};  // over the receiver, for want of sights
  return model;
}
