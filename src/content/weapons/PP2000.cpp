// 555 mm long with its stock, 350 mm when that is folded; the barrel has 182 mm. x = 0 is the receiver's rear
// end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float Breech = 163, CoverEnd = 222, FrontEnd = 322, Muzzle = 345;
constexpr float CoverSide = 15.2f, FrameSide = 16, GripSide = 15;
constexpr float Seam = -7, Top = 25;

void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  frame[Polymer].Plate({{-3, -25, 5},
                        {-3, 14, 4},
                        {3, 18, 2},
                        {5, Seam, 1},
                        {FrontEnd - 4, Seam, 2},
                        {FrontEnd, -12, 3},
                        {FrontEnd - 6, -18, 5},
                        {292, -29, 10},
                        {240, -33, 12},
                        {110, -36, 10},
                        {60, -33, 30}},
                       -FrameSide, FrameSide, {2.6f, 3.2f, 5});
  // The guard is long enough for the other hand, which holds its front.
  frame[Polymer].Plate({{158, -28, 4},
                        {296, -24, 5},
                        {289, -38, 14},
                        {289, -62, 20},
                        {296, -92, 8},
                        {288, -104, 8},
                        {262, -103, 10},
                        {205, -91, 30},
                        {150, -86, 6}},
                       -9.5f, 9.5f, {3.4f, 4.4f, 5},
                       {{{178, -40, 7},
                         {256, -39, 9},
                         {263, -62, 20},
                         {266, -86, 7},
                         {256, -91.5f, 8},
                         {207, -81, 30},
                         {168, -77, 7}}});
  for (int i = 0; i < 7; ++i) {  // grooves for its fingers
    const float y = -46 - 7 * static_cast<float>(i), x = y > -62 ? 289.5f : 289.5f + 0.2f * (-62 - y);
    frame[Polymer].Plate(Box(x - 14, y - 1.6f, x + 1, y + 1.6f, 1.2f), -9.4f, 9.4f, {2.8f, 3.4f, 3});
  }
  frame[Polymer].Plate({{176, -26, 4},
                        {172, -50, 12},
                        {162, -84, 30},
                        {150, -136, 4},
                        {87, -136, 6},
                        {90, -116, 20},
                        {101, -76, 30},
                        {103, -54, 14},
                        {92, -40, 8},
                        {88, -26, 5}},
                       -GripSide, GripSide, {5, 6.5f, 6});
  for (int i = 0; i < 10; ++i) {
    const float y = -60 - 7 * static_cast<float>(i), x = 110 + 0.235f * (y + 60);
    frame[Polymer].OnSides({{x, y, 1}, {x + 41, y, 1}, {x + 40.4f, y - 3.2f, 1}, {x - 0.6f, y - 3.2f, 1}},
                           GripSide, 0.8f, {0.8f, 0.8f, 2});
  }
  frame[Bore].Sheet({{98, -9.8f, 2}, {140, -9.8f, 3}, {140, 9.8f, 3}, {98, 9.8f, 2}}, -136.06f, -132,
                    {0.1f, 0.1f, 1});
  for (const Vector2& at : {Vector2(22, -18), {74, -22}, {238, -22}})
    Details::Pin(frame, Blued, at, 2.8f, FrameSide);
  for (int i = 0; i < 5; ++i) {  // slots in front, against heat
    const float x = 254 + 10 * static_cast<float>(i);
    frame[Bore].OnSides(
        {{x, -20, 1.4f}, {x + 3.4f, -20, 1.4f}, {x + 6.4f, -11.5f, 1.4f}, {x + 3, -11.5f, 1.4f}}, FrameSide,
        0.05f, {0.02f, 0.03f, 1});
  }
}

void AddCover(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline section{{-CoverSide, Seam - 1, 0.5f},
                        {CoverSide, Seam - 1, 0.5f},
                        {CoverSide, 17, 3},
                        {9.6f, Top, 3},
                        {-9.6f, Top, 3},
                        {-CoverSide, 17, 3}};
  receiver[Phosphated].Bar(section, 2, 126, {1.4f, 1.8f, 4}, {}, Shape::Rounded::From);
  // Behind the port there is room for the bolt.
  receiver[Phosphated].Bar({{-CoverSide, Seam - 1, 0.5f},
                            {CoverSide, Seam - 1, 0.5f},
                            {CoverSide, 17, 3},
                            {9.6f, Top, 3},
                            {-9.6f, Top, 3},
                            {-CoverSide, 17, 3},
                            {-CoverSide, 14, 0.5f},
                            {-11, 14, 0.5f},
                            {-11, 0, 0.5f},
                            {-CoverSide, 0, 0.5f}},
                           125.9f, 165.1f, {0.02f, 0.02f, 1});
  receiver[Bore].OnRight(Box(126, 0, 165, 14, 0.5f), 11, 0.05f, {0.02f, 0.02f, 1});
  receiver[Phosphated].Bar(section, 165, CoverEnd, {1.4f, 1.8f, 4}, {}, Shape::Rounded::To);
  // The front is narrower; the handle runs in its slots.
  receiver[Phosphated].Bar({{-11.8f, Seam - 1, 0.5f},
                            {11.8f, Seam - 1, 0.5f},
                            {11.8f, 13, 3},
                            {7, 20.5f, 3},
                            {-7, 20.5f, 3},
                            {-11.8f, 13, 3}},
                           CoverEnd - 4, FrontEnd - 2, {1.8f, 2.4f, 4}, {}, Shape::Rounded::To);
  receiver[Bore].OnSides(Box(230, 5.6f, 300, 10.4f, 2.4f), 11.8f, 0.05f, {0.02f, 0.03f, 1});
  Details::Rail(receiver, Phosphated, 52, 208, Top - 2.6f);
  Details::Engrave(receiver, "9x19  0471", {82, 5}, 4.2f, CoverSide, On::Sides);

  // The rear sight between two guards, and the front one on the barrel's holder.
  receiver[Phosphated].Plate({{8, 20}, {40, 20}, {37, 28, 3}, {33, 36, 3}, {14, 36, 3}, {9, 29, 3}}, -9.4f,
                             -6.8f, Crisp);
  receiver[Phosphated].Plate({{8, 20}, {40, 20}, {37, 28, 3}, {33, 36, 3}, {14, 36, 3}, {9, 29, 3}}, 6.8f,
                             9.4f, Crisp);
  IronSights::AddNotch(receiver, Blued, 18, 23, {22, 35, 6});
  model.eye = IronSights::BehindNotch({18, 35, 0});
  Details::Screw(receiver, Steel, {26, 30}, 2, 9.3f);
  receiver[Phosphated].Plate({{292, 16, 1}, {319, 16, 3}, {317, 26, 5}, {312, 28, 2}, {300, 28, 2}}, -8, 8,
                             {1.6f, 2, 3});
  for (const float side : {-6.2f, 6.2f})
    receiver[Phosphated].Plate(
        {{300, 25}, {315, 25}, {314, 33, 3}, {311, 37.5f, 2}, {304, 37.5f, 2}, {301, 33, 3}}, side - 1.2f,
        side + 1.2f, Crisp);
  receiver[Blued].Sheet(Circle(307.5f, 0, 1.3f), 26, 35, {0.3f, 0.3f, 2});
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-62, 0, 0}};
  bolt[Steel].Bar({{-13.6f, -4, 1}, {10, -4, 1}, {10, 13.4f, 2}, {-13.6f, 13.4f, 2}}, 70, 162,
                  {0.8f, 0.8f, 2});
  bolt[Blued].OnRight(Box(136, 5, 161, 8.6f, 0.8f), 13.4f, 0.6f, Crisp);  // the extractor

  Part& handle = model.Add("ChargingHandle");
  handle.movement = {.way = {-62, 0, 0}};
  handle[Blued].Bar(Box(-13.4f, 5.8f, 13.4f, 10.2f, 1), 289, 299, {0.6f, 0.6f, 2});
  handle[Blued].Sheet({{285, -36, 3}, {296, -36, 4}, {300, -12, 2}, {288, -12, 2}}, 4.4f, 11.6f,
                      {2, 2.4f, 4});
  for (int i = 0; i < 4; ++i) {
    const float z = -33 + 4.6f * static_cast<float>(i);
    handle[Blued].Sheet(Box(284.6f, z, 292, z + 2, 0.8f), 4.8f, 11.2f, {1.4f, 1.6f, 2});
  }
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 10, 0.5f},
                        {186, 10, 1},
                        {188, 7.8f, 1},
                        {FrontEnd - 3, 7.8f},
                        {FrontEnd - 3, 10.4f, 0.8f},
                        {FrontEnd + 5, 10.4f, 1},
                        {FrontEnd + 6, 7.4f, 0.6f},
                        {Muzzle - 7, 7.4f, 0.4f},
                        {Muzzle - 6, 8.4f, 0.6f},
                        {Muzzle, 8.4f, 1.4f},
                        {Muzzle, 4.6f, 0.7f},
                        {Muzzle - 12, 4.6f}});
  Details::Bore(barrel, Muzzle, 4.6f);
}

void AddControls(Model& model) {
  Part& selector = model.Add("Selector", {112, -16, 0});
  selector.movement = {.turn = {-70, 0, 0}};
  selector[Blued].OnLeft({{105, -16, 7},
                          {112, -9.5f, 7},
                          {120, -12, 4},
                          {141, -13, 2},
                          {141, -18.6f, 2},
                          {120, -20.4f, 4},
                          {112, -22.5f, 7}},
                         FrameSide, 2.4f, {0.9f, 1, 3});
  selector[Blued].OnLeft(Box(130, -18.4f, 141, -13.2f, 1.4f), FrameSide + 2, 2.6f, {0.9f, 1, 3});
  selector[Blued].OnRight(Circle(112, -16, 5), FrameSide, 1.6f, {0.8f, 0.9f, 3});
  Part& marks = model.Add("Marks");
  for (const Vector2& at : {Vector2(146, -16), {133, -27}, {117, -30}})
    marks[at.x > 140 ? WhitePaint : RedPaint].OnLeft(Circle(at.x, at.y, 1.2f), FrameSide, 0.06f,
                                                     {0.05f, 0.05f, 1});

  Part& release = model.Add("MagazineRelease");
  release.movement = {.way = {0, 0, -2}};
  release[Blued].OnSides(Circle(166, -44, 4.6f), GripSide - 1.4f, 3, {1, 1, 3});

  Part& trigger = model.Add("Trigger", {196, -32, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Polymer].Plate({{188, -34, 2},
                          {203, -34, 2},
                          {200, -45, 12},
                          {198.5f, -54, 14},
                          {204, -65, 1.8f},
                          {199, -66.6f, 1.8f},
                          {191.5f, -55, 14},
                          {191.5f, -44, 10}},
                         -4.8f, 4.8f, {1.5f, 1.9f, 4});
}

void AddStock(Model& model) {
  // Bent from one tube; it folds to the right.
  Part& stock = model.Add("Stock", {-7, 0, -13});
  stock.movement = {.turn = {0, 186, 0}};
  constexpr float Tube = 3.4f;
  stock[Blued].Hose({{{-8, 9, -9}, Tube},
                     {{-40, 9, -6}, Tube},
                     {{-110, 9, -3}, Tube},
                     {{-172, 9, 0}, Tube},
                     {{-190, 7.5f, 0}, Tube},
                     {{-199, 1, 0}, Tube},
                     {{-202, -12, 0}, Tube},
                     {{-203, -35, 0}, Tube},
                     {{-202, -58, 0}, Tube},
                     {{-198, -70, 0}, Tube},
                     {{-188, -74.5f, 0}, Tube},
                     {{-172, -68, 0}, Tube},
                     {{-120, -42, -2}, Tube},
                     {{-40, -10, -6}, Tube},
                     {{-8, -8, -9}, Tube}},
                    14);
  stock[Rubber].Plate(
      {{-208, 8, 3}, {-199, 8, 3}, {-200, -30, 30}, {-199, -76, 3}, {-208, -76, 3}, {-210, -34, 50}}, -9, 9,
      {3, 4, 4});
  stock[Blued].Plate(Box(-13, -15, -1.5f, 15, 2.5f), -16.4f, -4, {1.2f, 1.4f, 3});
  stock[Steel].Sheet(Circle(-7, -13, 2.4f), -17, 17, {0.6f, 0.6f, 2});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {-34, -144, 0}};
  magazine[Blued].Plate({{127, -13, 2}, {161, -11, 2}, {162, -30, 6}, {137, -137, 1}, {102, -137, 1}}, -9.2f,
                        9.2f, {2.6f, 3.6f, 4});
  magazine[Polymer].Plate({{92, -136, 1.5f}, {146, -136, 1.5f}, {144.5f, -143, 3}, {92, -143, 3}}, -13, 13,
                          {2.2f, 2.6f, 4});
  Details::CountingHoles(magazine, {141, -36}, {-3.05f, -13}, 7, 1.7f, 9.2f);
  Cartridges::Pistol9x19.AddTo(magazine, {129, -8.6f, 0}, 0.09f);
}

}  // namespace

Model Tables::PP2000() {
  Model model;
  AddFrame(model);
  AddCover(model);
  AddBolt(model);
  AddBarrel(model);
  AddControls(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
