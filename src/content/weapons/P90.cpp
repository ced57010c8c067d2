// 505 mm long, with a barrel of 263 mm. x = 0 is the back of the stock: the action lies behind the grip, and
// the magazine on top of it all.
#include "content/weapons/Details.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float Muzzle = 505, Side = 22.5f, Top = 15;
constexpr float MagazineBack = 60, MagazineFront = 344, MagazineTop = 40;

void AddStock(Model& model) {
  Part& stock = model.Add("Receiver");
  stock[Polymer].Plate({{2, Top + 3, 9},
                        {62, Top + 3, 9},
                        {66, Top, 3},
                        {398, Top, 9},
                        {405, -4, 12},
                        {392, -27, 14},
                        {330, -36, 30},
                        {172, -36, 26},
                        {156, -62, 30},
                        {146, -88, 12},
                        {8, -93, 12},
                        {1, -40, 120}},
                       -Side, Side, {6.5f, 8, 3});
  // Both hands reach through it.
  stock[Polymer].Plate(
      {{120, -30, 9},
       {386, -20, 12},
       {396, -34, 12},
       {402, -55, 8},
       {386, -60, 9},
       {364, -58, 24},
       {352, -84, 26},
       {336, -110, 22},
       {300, -114, 30},
       {262, -113, 14},
       {250, -130, 13},
       {206, -133, 14},
       {196, -112, 22},
       {168, -96, 22},
       {120, -90, 12}},
      -16.5f, 16.5f, {6.5f, 8, 3},
      {{{180, -44, 13}, {211, -41, 13}, {207, -64, 40}, {196, -97, 9}, {176, -85, 16}, {167, -64, 20}},
       {{254, -41, 13}, {334, -41, 16}, {338, -62, 30}, {320, -99, 16}, {262, -99, 14}, {248, -74, 40}}});
  stock[Rubber].Plate(
      {{-3, Top - 2, 5}, {8, Top + 1, 5}, {7, -40, 120}, {13, -89, 5}, {2, -91, 6}, {-4, -40, 120}}, -19, 19,
      {4, 6, 3});
  for (int i = 0; i < 5; ++i)
    stock[Rubber].Plate(
        Box(-4.1f, -72 + 17 * static_cast<float>(i), 2, -64 + 17 * static_cast<float>(i), 0.8f), -14, 14,
        {0.7f, 2, 2});

  // The seam between both halves, and what holds them.
  stock[Bore].OnSides({{22, -13.6f}, {384, -13.6f}, {384, -12.6f}, {22, -12.6f}}, Side, 0.05f,
                      {0.02f, 0.02f, 1});
  stock[Polymer].OnSides({{74, 8, 3}, {236, 8, 3}, {236, -7, 3}, {74, -7, 3}}, Side, 0.8f, {1, 0.8f, 2});
  for (int i = 0; i < 6; ++i)
    stock[Polymer].OnSides({{26.0f + 7 * static_cast<float>(i), -74, 1.4f},
                            {29.4f + 7 * static_cast<float>(i), -74, 1.4f},
                            {29.4f + 7 * static_cast<float>(i), -30, 1.4f},
                            {26.0f + 7 * static_cast<float>(i), -30, 1.4f}},
                           Side, 1, {1, 1, 2});
  Details::Pin(stock, Steel, {250, -24}, 2.8f, Side);
  Details::Pin(stock, Steel, {366, -18}, 2.8f, Side);
  Details::Engrave(stock, "90", {112, 0.6f}, 6, Side + 0.8f, On::Left);
  // Cases fall out below, behind the grip.
  model.Add("LowerPort")[Bore].Sheet(Box(82, -11, 138, 11, 3), -92.2f, -80, {0.05f, 0.05f, 1});
  for (int i = 0; i < 5; ++i) {
    const float y = -54 - 10 * static_cast<float>(i), x = 229 - 0.055f * (y + 52) * (y + 52) * 0.12f;
    stock[Polymer].OnSides(Box(x - 10, y - 1.3f, x + 10, y + 1.3f, 1.2f), 16.4f, 0.7f, {0.8f, 0.7f, 2});
  }
  // Below the magazine: the way down to the bolt.
  stock[Bore].Sheet(Box(130, -10, 232, 10, 3), Top - 2, Top + 0.1f, {0.05f, 0.05f, 1});
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-72, 0, 0}};
  bolt[Steel].Bar({{-8.5f, -6, 2}, {8.5f, -6, 2}, {8.5f, Top + 0.8f, 2}, {-8.5f, Top + 0.8f, 2}}, 206, 230,
                  {1, 1.4f, 2});

  Part& handle = model.Add("ChargingHandle");
  handle.movement = bolt.movement;
  handle[Polymer].OnSides({{333, 3, 2}, {352, 3, 3}, {356, 7, 2}, {350, 13, 3}, {333, 12, 2}}, Side - 2, 13,
                          {2, 3, 3});
  stock[Bore].OnSides(Box(258, 5, 356, 10, 1.5f), Side, 0.05f, {0.02f, 0.02f, 1});

  Details::AddTrigger(model, Polymer, {272, -38}, 34, 5);
  Part& selector = model.Add("Selector", {290, -98, 0});
  selector.movement = {.turn = {0, 80, 0}};
  selector[Polymer].Sheet(Circle(290, 0, 17.6f), -103, -95.5f, {1.6f, 1.6f, 2});
  for (int i = 0; i < 3; ++i)
    selector[Polymer].Sheet(Box(276 + 9 * static_cast<float>(i), -15, 280 + 9 * static_cast<float>(i), 15, 1),
                            -96, -94.6f, Crisp);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{232, 0},
                        {232, 9},
                        {398, 9},
                        {398, 14, 1},
                        {412, 14, 2},
                        {412, 8.4f, 1},
                        {448, 8.4f, 0.6f},
                        {448, 10.4f, 0.8f},
                        {Muzzle - 4, 10.4f, 2},
                        {Muzzle, 8.6f, 1},
                        {Muzzle, 4.6f, 0.8f},
                        {Muzzle - 12, 4.6f}});
  Details::Bore(barrel, Muzzle, 4.6f);
  Details::Slots(barrel, 464, 494, 10.4f, 6);
}

void AddSight(Model& model) {
  Part& sight = model.Add("Sights");
  // Two cheeks beside the magazine carry it.
  for (const float side : {-1.0f, 1.0f})
    sight[Anodised].Plate(
        {{262, 2, 3}, {372, 2, 3}, {384, 14, 4}, {372, 34, 10}, {356, 50, 6}, {276, 50, 6}, {262, 30, 8}},
        side * 23.4f - 2.6f, side * 23.4f + 2.6f, {1.4f, 1.8f, 2});
  sight[Anodised].Bar({{-26, 41, 3}, {26, 41, 3}, {26, 47, 4}, {17, 54, 5}, {-17, 54, 5}, {-26, 47, 4}}, 276,
                      358, {1.4f, 1.8f, 2});
  sight[Anodised].Bar({{-17, 48, 4}, {17, 48, 4}, {17, 70, 9}, {9, 80, 8}, {-9, 80, 8}, {-17, 70, 9}}, 292,
                      354, {1.6f, 2.2f, 3}, {Circle(0, 64, 10.5f)});
  sight[Anodised].Bar(Circle(0, 64, 12.4f), 284, 294, {1, 1.2f, 2}, {Circle(0, 64, 9.6f)});
  sight[Blued].Bar(Box(-0.2f, 54, 0.2f, 63, 0), 330, 330.4f, {0.02f, 0.02f, 1});  // what the eye looks for
  model.eye = {110, 64, 0};
  sight[RedPaint].Turned({{329.8f, 0}, {329.8f, 0.7f, 0}, {330.6f, 0.7f, 0}, {330.6f, 0}}, 63.3f, 0, 10);
  // Plain sights in case the glass breaks.
  for (const float x : {298.0f, 342.0f}) {
    sight[Anodised].Plate({{x - 5, 77, 1}, {x + 5, 77, 1}, {x + 3, 85, 1}, {x - 3, 85, 1}}, -6.4f, -3, Crisp);
    sight[Anodised].Plate({{x - 5, 77, 1}, {x + 5, 77, 1}, {x + 3, 85, 1}, {x - 3, 85, 1}}, 3, 6.4f, Crisp);
  }
  for (int i = 0; i < 3; ++i)  // short rails beside it
    sight[Anodised].OnSides({{300 + 10 * static_cast<float>(i), 18, 0.6f},
                             {305 + 10 * static_cast<float>(i), 18, 0.6f},
                             {305 + 10 * static_cast<float>(i), 32, 0.6f},
                             {300 + 10 * static_cast<float>(i), 32, 0.6f}},
                            25.8f, 3, {0.8f, 1, 2});
  Details::Screw(sight, Steel, {282, 20}, 4, 26, On::Sides, 45);
  Details::Screw(sight, Steel, {356, 22}, 4, 26, On::Sides, 10);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {-150, 50, 0}};
  constexpr float Half = 20.8f, Low = Top + 0.6f;
  magazine[Polymer].Sheet({{MagazineBack, -Half, 14},
                           {MagazineFront, -Half, 3},
                           {MagazineFront, Half, 3},
                           {MagazineBack, Half, 14}},
                          Low, Low + 3, {0.8f, 0.8f, 2});
  // Its shell shows what is left.
  Shape::Holes above, aside;
  for (int i = 0; i < 3; ++i) {
    const float x = 112 + 57 * static_cast<float>(i);
    above.push_back(Box(x, -17, x + 52, 17, 3));
    aside.push_back(Box(x, Low + 5, x + 52, MagazineTop - 4, 2));
  }
  magazine[Polymer].Sheet({{MagazineBack, -Half, 14},
                           {MagazineFront, -Half, 3},
                           {MagazineFront, Half, 3},
                           {MagazineBack, Half, 14}},
                          MagazineTop - 2, MagazineTop, {1, 1, 2}, above);
  for (const float side : {-1.0f, 1.0f})
    magazine[Polymer].Plate(Box(MagazineBack + 13, Low, MagazineFront, MagazineTop - 0.6f, 1),
                            side * (Half - 0.8f) - 0.8f, side * (Half - 0.8f) + 0.8f, {0.4f, 0.4f, 1}, aside);
  // At the back, cartridges turn towards the barrel.
  magazine[Polymer].Sheet({{MagazineBack + 1, 1 - Half, 14},
                           {110, 1 - Half, 1},
                           {110, Half - 1, 1},
                           {MagazineBack + 1, Half - 1, 14}},
                          Low, MagazineTop - 0.5f);
  magazine[Polymer].Sheet(Circle(84, 0, 17), MagazineTop - 1, MagazineTop + 1.6f, {1.6f, 1.6f, 2});
  magazine[Polymer].Sheet(Box(MagazineFront - 8, 1 - Half, MagazineFront - 0.5f, Half - 1, 1), Low,
                          MagazineTop - 0.5f);
  for (int i = 0; i < 34; ++i) {
    const float x = 116 + 9.3f * static_cast<float>(i / 2), y = i % 2 == 0 ? 23.4f : 32.5f;
    const float at = x + (i % 2 == 0 ? 0 : 4.6f);
    if (at > 272) continue;
    const size_t first = magazine.Count();
    magazine[Brass].Turned({{-19.5f, 0}, {-19.5f, 4, 0}, {8.5f, 4, 0}, {8.5f, 0}}, y, 0, 8);
    magazine[Copper].Turned({{8.5f, 0}, {8.5f, 3, 0}, {19, 0.6f, 0}, {19, 0}}, y, 0, 7);
    magazine.Bend(first, [at](Vector3 place) { return Vector3(at - place.z, place.y, place.x); });
  }
}

}  // namespace

Model Tables::P90() {
  Model model;
  AddStock(model);
  AddBarrel(model);
  AddSight(model);
  AddMagazine(model);
  return model;
}
