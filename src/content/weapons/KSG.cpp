// 661 mm long, with a barrel of 470 mm. x = 0 is the back of the stock: the action lies behind the grip, and
// below the barrel are two magazines side by side.
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Low is the receiver's underside, and the parts that hang from it or show through it are measured
// from there.
constexpr float ReceiverEnd = 402, Muzzle = 661, Side = 27, Low = -43;
// The magazines' radius is 12.2, so with their axes 13 aside they keep 1.6 between them and reach
// out to 25.2, within Side.
constexpr float Tubes = -27, TubeAside = 13, RailFoot = 15.4f, Aim = 47;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  receiver[Phosphated].Bar(
      {{-Side, Low, 5}, {Side, Low, 5}, {Side, -11, 6}, {13, 16, 6}, {-13, 16, 6}, {-Side, -11, 6}}, 40,
      ReceiverEnd, {1, 1.2f, 2});
  // This panel is 1 thick, which is why the pins and the lettering on it are set at Side + 1.
  receiver[Phosphated].OnSides({{156, -36, 3}, {390, -36, 3}, {390, -14, 3}, {156, -14, 3}}, Side, 1,
                               {1.2f, 1, 2});
  Details::Rail(receiver, Anodised, 196, 616, RailFoot - 0.8f);
  // The rear sight also places the eye, at x = 222 - 110 = 112 and height 47. Both sights get the
  // same rail height and Aim, which keeps them in line.
  IronSights::AddFolding(model, receiver, IronSights::End::Rear, 222, RailFoot + 5.9f, Aim);
  // The receiver is used again here after the first sight has added a part to the model, so this
  // relies on Add leaving earlier references valid.
  IronSights::AddFolding(model, receiver, IronSights::End::Front, 594, RailFoot + 5.9f, Aim);
  // Shells go in and cases come out below.
  model.Add("LowerPort")[Bore].Sheet(Box(140, -14.5f, 256, 14.5f, 3), Low - 0.05f, Low + 3,
                                     {0.05f, 0.05f, 1});
  for (const Vector2& at : {Vector2(166, -25), {380, -25}}) Details::Pin(receiver, Steel, at, 2.6f, Side + 1);
  Details::Engrave(receiver, "12 GA", {322, -25}, 6, Side + 1, On::Left);

  Part& bolt = model.Add("Bolt");
  // The same travel as the fore-end's, which draws the bolt through its two bars; the two values
  // have to change together.
  bolt.movement = {.way = {-78, 0, 0}};
  bolt[Steel].Plate({{206, Low - 0.6f, 1}, {250, Low - 0.6f, 1}, {250, -30, 1}, {206, -30, 1}}, -9, 9,
                    {1, 1.2f, 2});

  // Chooses the magazine that feeds.
  Part& tubes = model.Add("TubeSelector", {262, Low, 0});
  // The turn is in the second place, not in the first as with the trigger-side levers, since this
  // one lies flat under the receiver and swings sideways.
  tubes.movement = {.turn = {0, 36, 0}};
  // It stays 0.8 below the receiver because the bolt, which lies over part of its length, stands
  // out by 0.6; this leaves 0.2 between them.
  tubes[Steel].Sheet({{226, -3, 2}, {266, -5, 4}, {266, 5, 4}, {226, 3, 2}}, Low - 4, Low - 0.8f,
                     {0.8f, 0.8f, 2});
  tubes[Steel].Sheet(Circle(229, 0, 5), Low - 10, Low - 3, {1.2f, 1.4f, 2});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Phosphated].Turned({{396, 0},
                             {396, 12.6f},
                             {Muzzle - 10, 12.2f, 0.5f},
                             {Muzzle, 12.2f, 1.4f},
                             {Muzzle, 9.3f, 0.6f},
                             {Muzzle - 12, 9.3f}});
  Details::Bore(barrel, Muzzle, 9.3f);
  // A plate in front ties the three tubes together, and holds the rail.
  barrel[Phosphated].Bar({{-27, -40, 9},
                          {27, -40, 9},
                          {27, -20, 9},
                          {13, 6, 10},
                          {11, 18, 3},
                          {-11, 18, 3},
                          {-13, 6, 10},
                          {-27, -20, 9}},
                         606, 622, {1.4f, 1.8f, 3});
  barrel[Phosphated].Turned({{618, 0}, {618, 16, 1}, {634, 16, 1.6f}, {634, 0}}, 0, 0, 8);  // its nut
  Details::Screw(barrel, Steel, {614, -30}, 3, 27, On::Sides, 30);

  // Both tubes belong to one part. Their narrower ends reach 630, so they stand out 8 in front of
  // the plate that ends at 622.
  Part& magazine = model.Add("Magazine");
  for (const float side : {-1.0f, 1.0f})
    magazine[Blued].Turned(
        {{398, 0}, {398, 12.2f}, {622, 12.2f, 0.5f}, {622, 10.6f, 0.4f}, {630, 10.6f, 1.6f}, {630, 0}}, Tubes,
        side * TubeAside);
}

void AddPump(Model& model) {
  Part& pump = model.Add("ForeEnd");
  // Drawn back, the fore-end's rear goes from 484 to 406 and stops 4 short of the receiver's end
  // at 402.
  pump.movement = {.way = {-78, 0, 0}};
  pump[Polymer].Bar({{-29.5f, -40, 9},
                     {-20, -48, 7},
                     {20, -48, 7},
                     {29.5f, -40, 9},
                     {29.5f, -13, 6},
                     {24, -7, 5},
                     {-24, -7, 5},
                     {-29.5f, -13, 6}},
                    484, 596, {3, 4, 3});
  for (int i = 0; i < 9; ++i) {
    const float x = 494 + 10.6f * static_cast<float>(i);
    pump[Polymer].OnSides({{x, -37, 1.4f}, {x + 5, -37, 1.4f}, {x + 8, -14, 1.4f}, {x + 3, -14, 1.4f}}, 29.4f,
                          1.8f, {1.2f, 1.4f, 2});
  }
  // The height is a distance in the direction the rail faces, hence positive although it points
  // down. At 45.2 the rail's foot is sunk 2.8 into the fore-end's underside at -48.
  Details::Rail(pump, Polymer, 492, 590, 45.2f, Details::Facing::Down);
  // The bars overlap the fore-end by 4 and reach 22 into the receiver. Their outer faces at 26.4
  // stay within its side at 27.
  for (const float side : {-1.0f, 1.0f})  // they draw the bolt
    pump[Steel].Plate(Box(380, -19, 488, -12, 1), side * 25.4f - 1, side * 25.4f + 1, Crisp);
}

void AddFurniture(Model& model) {
  Part& stock = model.Add("Stock");
  stock[Polymer].Plate({{20, 21, 7},
                        {128, 21, 12},
                        {148, 4, 12},
                        {150, -36, 5},
                        {140, -50, 8},
                        {112, -54, 20},
                        {82, -88, 20},
                        {62, -98, 10},
                        {20, -100, 7}},
                       -29, 29, {5, 7, 4});
  stock[Polymer].OnSides({{38, 6, 5}, {120, 6, 5}, {128, -28, 6}, {104, -38, 14}, {72, -80, 8}, {38, -82, 5}},
                         29, 1.4f, {1.8f, 1.4f, 2});
  // The slots lie on the raised panel, whose face is at 29 + 1.4 = 30.4. Each ends 3 sooner than
  // the one above it, from 108 down to 96.
  for (int i = 0; i < 5; ++i) {
    const float y = -2 - 9 * static_cast<float>(i);
    stock[Bore].OnSides(Box(46, y - 1.6f, 108 - 3 * static_cast<float>(i), y + 1.6f, 1.5f), 30.4f, 0.05f,
                        {0.02f, 0.02f, 1});
  }
  // The pad overlaps the stock by 1 and is 0.6 wider on each side, so the marks below are set on
  // its own face at 29.6.
  stock[Rubber].Plate({{0, 19, 6}, {21, 22, 5}, {21, -101, 5}, {0, -98, 6}, {3, -40, 160}}, -29.6f, 29.6f,
                      {4, 6, 4});
  for (int i = 0; i < 5; ++i)
    stock[Bore].OnSides(Box(9, -80 + 20 * static_cast<float>(i), 13, -70 + 20 * static_cast<float>(i), 1.5f),
                        29.6f, 0.05f, {0.02f, 0.02f, 1});
  RifleDetails::SlingLoop(stock, {52, -97, 0}, 9.5f);

  Part& grip = model.Add("Grip");
  grip[Polymer].Plate(
      {{258, -30, 3}, {400, -30, 3}, {402, -50, 4}, {388, -56, 6}, {270, -58, 6}, {258, -50, 4}}, -28.4f,
      28.4f, {2, 2.6f, 3});
  grip[Polymer].Plate(
      {{300, -50, 2},
       {398, -48, 2},
       {396, -60, 6},
       {388, -84, 9},
       {376, -91, 8},
       {316, -91, 8},
       {300, -80, 4}},
      -7, 7, {1.8f, 2.2f, 2},
      {{{328, -57, 6}, {390, -56, 5}, {383, -80, 7}, {373, -86, 6}, {322, -86, 6}, {322, -70, 6}}});
  // The sections go from top to bottom. Their front moves from 326 back to 295 and their rear from
  // 274 to 243, which gives the grip its rake.
  grip[Polymer].Stand({{-52, 326, 274, 17, 3},
                       {-64, 323, 275, 17, 2.8f},
                       {-84, 314, 269, 17, 2.6f},
                       {-110, 303, 259, 16.6f, 2.5f},
                       {-134, 296, 248, 17, 2.7f},
                       {-146, 295, 243, 17.4f, 2.9f}},
                      4, 28);
  for (int i = 0; i < 6; ++i) {  // grooves for the fingers' tips
    // x follows that rake: the first groove is centred on 290 at y = -80, the last on about 270 at
    // y = -127.5. With a fixed x the lower ones would drift off towards the front.
    const float y = -80 - 9.5f * static_cast<float>(i), x = 290 + 0.42f * (y + 80);
    grip[Polymer].OnSides(Box(x - 12, y - 2, x + 12, y + 2, 1.8f), 16.4f, 1.2f, {1.2f, 1.2f, 2});
  }
  Details::Pin(grip, Steel, {278, -42}, 2.6f, 28.4f);
  Details::Pin(grip, Steel, {390, -42}, 2.6f, 28.4f);

  Part& release = model.Add("ActionRelease", {392, -56, 0});  // frees the fore-end
  release.movement = {.turn = {-12, 0, 0}};
  release[Steel].Plate({{386, -54, 1}, {400, -54, 1}, {404, -68, 2}, {400, -72, 2}, {394, -64, 4}}, -12.5f,
                       -8.5f, Crisp);

  Part& safety = model.Add("Safety");
  // Pushed through by 5, the left button goes from 4.6 outside the grip to 0.4 inside it, and the
  // right one from 0.6 to 5.6 outside.
  safety.movement = {.way = {0, 0, -5}};
  safety[Steel].OnLeft(Circle(314, -45, 4.4f), 28.4f, 4.6f, {0.8f, 0.8f, 2});
  // A radius 0.06 larger than the button's lets the red show around its foot. It is only 1.4 high,
  // so it vanishes into the grip when the button is pushed through.
  safety[RedPaint].OnLeft(Circle(314, -45, 4.46f), 28.4f, 1.4f, {0.05f, 0.05f, 1});
  safety[Steel].OnRight(Circle(314, -45, 4.4f), 28.4f, 0.6f, Crisp);
  // The trigger hangs within the guard's opening, which runs from 322 to 390.
  Details::AddTrigger(model, Polymer, {346, -50}, 32, 4.4f);
}

}  // namespace

// The helpers share only the model and the constants above. AddPump and AddReceiver have to agree
// on the travel, and AddReceiver places the eye.
Model Tables::KSG() {
  Model model;
  AddReceiver(model);
  AddBarrel(model);
  AddPump(model);
  AddFurniture(model);
  return model;
}
