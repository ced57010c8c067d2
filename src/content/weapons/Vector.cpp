// 617 mm long with its stock unfolded, with a barrel of 140 mm. x = 0 is the back of the receiver. The barrel
// lies low, in line with the hand, and the bolt dives down behind the magazine.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float Front = 346, Muzzle = 404, Side = 18.5f, Top = 55, Aim = 85.6f;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline port{{226, -7, 3}, {276, -7, 3}, {276, 13, 3}, {226, 13, 3}};
  const Outline whole{{0, Top, 3},    {306, Top, 6},   {330, 40, 10}, {334, 20, 6},
                      {Front, 14, 5}, {Front, -17, 5}, {288, -22, 8}, {266, -90, 3},
                      {212, -94, 4},  {172, -76, 14},  {158, -62, 8}, {112, -64, 9},
                      {104, -40, 6},  {60, -16, 12},   {44, 2, 14},   {0, 10, 6}};
  const Outline guard{{110, -18, 7}, {176, -18, 7}, {164, -54, 9}, {116, -58, 7}};
  receiver[Polymer].Plate(whole, -Side + 3, Side, {2.6f, 3.4f, 3}, {guard}, Shape::Rounded::To);
  receiver[Polymer].Plate(whole, -Side, -Side + 3.2f, {2.6f, 3.2f, 3, 0.3f}, {guard, port},
                          Shape::Rounded::From);
  receiver[Bore].OnRight(port, Side - 3, 0.05f, {0.02f, 0.02f, 1});
  receiver[Blued].Turned({{272.6f, 0}, {272.6f, 8.4f, 0.6f}, {280, 8.4f}, {280, 0}}, 3, -9,
                         16);  // the chamber
  Details::Rail(receiver, Anodised, 4, 306, Top - 1.8f);
  IronSights::AddFolding(model, receiver, IronSights::End::Rear, 16, Top + 4.9f, Aim);
  IronSights::AddFolding(model, receiver, IronSights::End::Front, 292, Top + 4.9f, Aim);
  Details::Rail(receiver, Polymer, 296, 342, 15.2f, Details::Facing::Down);

  // Its panels, cut along the way that the bolt dives.
  receiver[Polymer].OnSides({{14, 48, 3}, {206, 48, 3}, {188, 22, 4}, {74, 20, 6}, {54, 26, 6}, {14, 26, 3}},
                            Side, 1.4f, {1.8f, 1.4f, 2});
  receiver[Polymer].OnSides({{216, 48, 3}, {300, 48, 4}, {322, 36, 5}, {322, 22, 3}, {200, 22, 3}}, Side,
                            1.4f, {1.8f, 1.4f, 2});
  receiver[Polymer].OnSides({{196, -15, 4}, {230, -15, 3}, {211, -84, 3}, {178, -71, 6}}, Side, 1.6f,
                            {1.8f, 1.6f, 2});
  for (int i = 0; i < 4; ++i) {
    const float y = -25 - 11 * static_cast<float>(i), x = 199 - 3.2f * static_cast<float>(i);
    receiver[Bore].OnSides({{x, y - 2, 1}, {x + 17, y - 2, 1}, {x + 16, y + 2, 1}, {x - 1, y + 2, 1}},
                           Side + 1.6f, 0.05f, {0.02f, 0.02f, 1});
  }
  for (const Vector2& at : {Vector2(24, 16), {150, 4}, {196, 4}, {318, 4}})
    Details::Pin(receiver, Steel, at, 3, Side);
  receiver[Bore].OnLeft(Box(214, 30.4f, 298, 35.6f, 2.5f), Side + 1.4f, 0.05f,
                        {0.02f, 0.02f, 1});  // the handle's slot
  Details::Engrave(receiver, "VR 45", {128, 35}, 7, Side + 1.4f, On::Sides);
  receiver[Bore].Turned({{322, 0}, {322, 8.4f, 0}, {332.6f, 8.4f, 0}, {332.6f, 0}}, 31);  // room for a lamp
  receiver[Anodised].Bar(Circle(0, 31, 11.4f), 318, 334, {1, 1.2f, 2}, {Circle(0, 31, 8.6f)});
  const size_t well = receiver.Count();
  receiver[Bore].Sheet(Box(219, -11.5f, 259, 11.5f, 2), -92.6f, -90, {0.05f, 0.05f, 1});
  receiver.Bend(well, [](Vector3 at) { return at + Vector3(0, (at.x - 239) * 0.074f - 0.2f, 0); });

  receiver[Polymer].Stand({{-6, 100, 52, 16, 3.2f},
                           {-24, 106, 54, 16.4f, 3},
                           {-42, 103, 55, 16.8f, 2.7f},
                           {-70, 92, 46, 16.8f, 2.6f},
                           {-100, 82, 35, 16.6f, 2.6f},
                           {-122, 78, 27, 17, 2.9f}},
                          4, 28);
  for (int i = 0; i < 5; ++i) {
    const float y = -52 - 12 * static_cast<float>(i), x = 74 + 0.36f * (y + 52);
    receiver[Polymer].OnSides(
        {{x - 14, y - 3, 2}, {x + 14, y - 1, 2}, {x + 14, y + 3, 2}, {x - 14, y + 1, 2}}, 16.2f, 1.1f,
        {1.2f, 1.1f, 2});
  }
}

void AddAction(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{270, 0},
                        {270, 9.6f},
                        {Front + 4, 9.6f, 1},
                        {Front + 4, 8, 0.4f},
                        {Muzzle - 20, 8, 0.4f},
                        {Muzzle - 20, 9.6f, 0.6f},
                        {Muzzle, 9.6f, 1.4f},
                        {Muzzle, 5.9f, 0.6f},
                        {Muzzle - 12, 5.9f}});
  Details::Bore(barrel, Muzzle, 5.9f);
  barrel[Blued].Turned({{Front - 4, 0}, {Front - 4, 13}, {Front + 3, 13, 1.4f}, {Front + 3, 0}});

  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-60, 0, 0}};
  bolt[Steel].Bar({{-Side + 1.2f, -6, 1}, {-4, -6, 1}, {-4, 12, 1}, {-Side + 1.2f, 12, 3}}, 228, 272,
                  {0.8f, 1, 2});
  bolt[Blued].OnRight(Box(250, 1, 271, 5, 0.8f), Side - 1.4f, 0.7f, Crisp);

  // Folds flat against the left side.
  Part& handle = model.Add("ChargingHandle");
  handle.movement = bolt.movement;
  handle[Anodised].OnLeft({{262, 26, 3}, {302, 26, 3}, {308, 33, 4}, {300, 41, 4}, {262, 39, 4}}, Side + 1.4f,
                          5, {1.8f, 2.2f, 3});
  for (int i = 0; i < 4; ++i)
    handle[Anodised].OnLeft(Box(276 + 6 * static_cast<float>(i), 28, 279 + 6 * static_cast<float>(i), 38, 1),
                            Side + 6.3f, 0.7f, Crisp);
  handle[Steel].OnLeft(Circle(267, 32.6f, 3), Side + 6.3f, 0.6f, Crisp);

  Part& selector = model.Add("Selector", {160, -6, 0});
  selector.movement = {.turn = {-90, 0, 0}};
  selector[Anodised].OnSides({{154, -6, 5}, {160, 0, 5}, {178, -3, 2}, {178, -8, 2}, {160, -12, 5}}, Side, 3,
                             {1, 1.2f, 2});
  Part& safety = model.Add("Safety", {98, 0, 0});
  safety.movement = {.turn = {60, 0, 0}};
  safety[Anodised].OnSides({{104, 0, 5}, {98, 6, 5}, {80, 4, 2}, {80, -1.5f, 2}, {98, -6, 5}}, Side, 3,
                           {1, 1.2f, 2});
  Details::AddTrigger(model, Anodised, {140, -14}, 33, 4);

  Part& release = model.Add("MagazineRelease");
  release.movement = {.way = {0, 0, -2}};
  release[Anodised].OnLeft(Box(180, -46, 192, -34, 3), Side, 4, {1, 1.2f, 2});
}

void AddStock(Model& model) {
  const Vector3 hinge(-6, 30, -14);
  Part& stock = model.Add("Stock", hinge);
  stock.movement = {.turn = {0, 188, 0}};
  stock[Anodised].Plate({{-14, 50, 3}, {2, 50, 2}, {2, 12, 2}, {-14, 12, 3}}, -17, 17, {1.4f, 1.8f, 2});
  stock[Anodised].Sheet(Circle(-8, -15, 5), 10, 52, {1, 1, 2});
  stock[Polymer].Plate(
      {{-12, 47, 4},
       {-196, 47, 8},
       {-202, 40, 6},
       {-200, -66, 8},
       {-178, -70, 8},
       {-158, -34, 20},
       {-90, 4, 30},
       {-12, 15, 4}},
      -12, 12, {3.4f, 4.5f, 3},
      {{{-60, 35, 6}, {-172, 35, 8}, {-178, -40, 8}, {-150, -18, 20}, {-96, 16, 24}, {-60, 22, 5}}});
  stock[Rubber].Plate({{-196, 47, 5}, {-208, 44, 6}, {-211, -10, 90}, {-207, -68, 6}, {-194, -70, 5}}, -17,
                      17, {3, 5, 3});
  for (int i = 0; i < 5; ++i)
    stock[Bore].OnSides(
        Box(-205, -54 + 20 * static_cast<float>(i), -200, -46 + 20 * static_cast<float>(i), 1.5f), 17, 0.05f,
        {0.02f, 0.02f, 1});
  Details::Screw(stock, Steel, {-30, 31}, 3.6f, 12, On::Sides, 50);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {-44, -130, 0}};
  // It leans as it would in a pistol.
  magazine[Polymer].Plate({{240, -12, 2}, {281, -8, 2}, {232, -164, 2}, {190, -160, 2}}, -11, 11,
                          {2.6f, 3.4f, 3});
  magazine[Polymer].Plate({{187, -157, 2}, {236, -161, 2}, {233, -173, 4}, {186, -169, 4}}, -13, 13,
                          {1.6f, 2, 3});
  for (int i = 0; i < 6; ++i) {
    const float y = -104 - 9 * static_cast<float>(i);
    magazine[Bore].OnSides(Circle(261 + (y + 10) * 0.315f - 8, y, 1.5f), 11, 0.05f, {0.02f, 0.02f, 1});
  }
  Cartridges::Auto45.AddTo(magazine, {244, -6, 0});
}

}  // namespace

Model Tables::Vector() {
  Model model;
  AddReceiver(model);
  AddAction(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
