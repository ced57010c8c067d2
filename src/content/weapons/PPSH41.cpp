// 843 mm long, with a barrel of 269 mm. x = 0 is the back of the receiver; the same sheet of steel goes on as
// the barrel's slotted jacket.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float ReceiverEnd = 286, Muzzle = 560, PortFrom = 224, PortTo = 264;
constexpr float Side = 18.6f, Arch = 5;  // the sheet's flat sides, and where its arch begins
constexpr float Aim = 36;
constexpr float Drum = -102;  // the height of its axis

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline arched{
      {-Side, -16, 1}, {Side, -16, 1}, {Side, Arch + Side, Side}, {-Side, Arch + Side, Side}};
  receiver[Blued].Bar(arched, 0, PortFrom, {5, 6, 5}, {}, Shape::Rounded::From);
  receiver[Blued].Bar(arched, PortTo, ReceiverEnd, {0.8f, 1, 2}, {}, Shape::Rounded::To);
  // Around the port, which is on top.
  receiver[Blued].Bar(Box(-Side, -16, Side, 1, 0.1f), PortFrom - 1, PortTo + 1, {0.02f, 0.02f, 1});
  for (const Vector2& wall : {Vector2(-92, -32), {24, 92}})
    receiver[Blued].Bar(Details::TubeWall(Side - 1.8f, Side, wall, Arch), PortFrom - 1, PortTo + 1,
                        {0.02f, 0.02f, 1});
  receiver[Blued].OnSides(Box(PortFrom - 1, -2, PortTo + 1, Arch + 1, 0.1f), Side - 0.02f, 0.02f,
                          {0.01f, 0.01f, 1});
  receiver[Bore].Sheet(Box(PortFrom, -14, PortTo, 14, 0.1f), 0, 1.1f, {0.02f, 0.02f, 1});
  receiver[Bore].OnRight(Box(132, -0.5f, 246, 7, 3), Side, 0.06f, {0.02f, 0.02f, 1});  // the handle's way
  // Its lid snaps onto the housing below; the catch is at the back.
  receiver[Blued].OnSides(Box(16, -6.8f, ReceiverEnd - 4, -5.2f, 0.6f), Side, 0.5f, {0.4f, 0.4f, 2});
  receiver[Blued].Bar({{-9, 2, 2}, {9, 2, 2}, {7, 17, 4}, {-7, 17, 4}}, -6, 6, {2, 2.6f, 4});
  for (const float x : {30.0f, 270.0f}) Details::Pin(receiver, Steel, {x, -10}, 3, Side);
  Details::Engrave(receiver, "1943  A 271", {96, 6}, 4.6f, Side, On::Left);

  // The rear sight flips between two distances, between ears.
  receiver[Blued].Plate({{172, 21, 1}, {212, 21, 1}, {208, 26, 2}, {176, 26, 2}}, -8, 8, {0.8f, 1, 3});
  for (const float side : {-1.0f, 1.0f})
    receiver[Blued].Plate({{180, 22}, {206, 22}, {203, 34, 4}, {197, 38, 4}, {188, 38, 4}, {183, 32, 4}},
                          side * 8 - 1, side * 8 + 1, Crisp);
  IronSights::AddNotch(receiver, Blued, 187, 189.4f, {24, Aim, 5.6f});
  model.eye = IronSights::BehindNotch({187, Aim, 0});
  receiver[Blued].Plate(Box(187, 27, 204, 29, 0.6f), -5.6f, 5.6f, Crisp);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Steel].Turned({{262, 0},
                        {262, 10.5f, 0.5f},
                        {300, 10.5f, 1},
                        {304, 8.6f, 1},
                        {Muzzle - 22, 7.8f, 1},
                        {Muzzle - 22, 3.9f, 0.5f},
                        {Muzzle - 34, 3.9f}},
                       0, 0, 20);
  Details::Bore(barrel, Muzzle - 22, 3.9f);

  Part& jacket = model.Add("Handguard");
  constexpr float Wall = 1.7f, From = ReceiverEnd - 2, Low = -17, Slot = 44, Apart = 51;
  Shape::Holes slots;
  for (int i = 0; i < 5; ++i) {
    const float x = 296 + Apart * static_cast<float>(i);
    slots.push_back(Box(x, -7, x + Slot, 5, 5.9f));
  }
  // Its front leans forward, and is open on top: that keeps the muzzle down.
  const auto front = [](float y) { return Muzzle - 9 + 0.36f * (y + 6); };
  const Outline flat{
      {From, Low, 2}, {front(Low), Low, 2}, {front(Arch + 6), Arch + 6, 0.2f}, {From, Arch + 6, 0.2f}};
  for (const float side : {-1.0f, 1.0f})
    jacket[Blued].Plate(flat, side * (Side - 1 - Wall / 2) - Wall / 2,
                        side * (Side - 1 - Wall / 2) + Wall / 2, {0.3f, 0.3f, 2}, slots);
  const auto addArch = [&](float from, float to, Vector2 degrees) {
    jacket[Blued].Bar(Details::TubeWall(Side - 1 - Wall, Side - 1, degrees, Arch), from, to,
                      {0.02f, 0.02f, 1});
  };
  const Vector2 left(-91, -18), right(18, 91);
  float at = From;
  for (const float slot : {318.0f, 382.0f, 446.0f}) {
    addArch(at, slot, {-91, 91});
    addArch(slot, slot + 42, left), addArch(slot, slot + 42, right);
    at = slot + 42;
  }
  addArch(at, Muzzle - 27, {-91, 91});
  addArch(Muzzle - 27, Muzzle - 8, {-91, -34}), addArch(Muzzle - 27, Muzzle - 8, {34, 91});
  jacket[Blued].Sheet(Box(From, 1.2f - Side, front(Low) - 1, Side - 1.2f, 1), Low, Low + Wall,
                      {0.5f, 0.5f, 2});
  // The slanted plate before the muzzle.
  const size_t plate = jacket.Count();
  jacket[Blued].Bar({{1 - Side, Low, 2},
                     {Side - 1, Low, 2},
                     {Side - 1, Arch + Side - 1, Side - 1},
                     {1 - Side, Arch + Side - 1, Side - 1}},
                    -2.4f, 0.4f, {0.5f, 0.5f, 2}, {Circle(0, 0, 6)});
  jacket.Bend(plate, [&](Vector3 point) { return WithX(point, point.x + front(point.y)); });

  // The front sight's post in its hood.
  jacket[Blued].Plate({{506, 20, 1}, {530, 20, 1}, {528, 30, 2}, {508, 30, 2}}, -6, 6, {0.8f, 1, 3});
  jacket[Blued].Bar(Circle(0, Aim, 7.6f), 509, 526, {0.5f, 0.6f, 2}, {Circle(0, Aim, 6.2f)});
  jacket[Blued].Sheet(Circle(517, 0, 1.2f), 24, Aim, Crisp);
  jacket[Steel].Hose(
      {{{300, 10, 15}, 1.7f}, {{298, 9, 27}, 1.7f}, {{324, 9, 27}, 1.7f}, {{322, 10, 15}, 1.7f}}, 6);
}

void AddAction(Model& model) {
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-100, 0, 0}};
  constexpr float Half = Side - 2.4f;
  bolt[Steel].Bar({{-Half, -8, 1}, {Half, -8, 1}, {Half, Arch + Half, Half}, {-Half, Arch + Half, Half}}, 140,
                  262, {1, 1.2f, 3});
  bolt[Steel].Bar(Box(-3, 14, 3, Arch + Half + 0.5f, 0.8f), 234, 261.6f, Crisp);  // the extractor

  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  handle.movement = {.way = {-100, 0, 0}};
  handle[Steel].Plate({{226, 0, 2}, {244, 0, 2}, {244, 6.4f, 2}, {226, 6.4f, 2}}, -30, -12, {1.2f, 1.4f, 3});
  handle[Steel].Sheet(
      {{222, -44, 4}, {232, -46, 4}, {245, -30, 3}, {245, -24, 1}, {226, -24, 1}, {225, -32, 4}}, -0.6f, 7,
      {1.6f, 2, 3});

  Part& safety = model.Add("Safety", {0, 0, 0}, "ChargingHandle");  // a slide on the handle that locks it
  safety.movement = {.way = {0, 0, 5}};
  safety[Steel].Sheet(Box(228, -34, 241, -23, 1.6f), 6, 9.4f, {0.8f, 0.8f, 2});
  safety[Steel].Sheet(Box(230, -31.5f, 239, -29.5f, 0.6f), 9, 10.4f, Crisp);

  Part& guard = model.Add("TriggerGuard");
  guard[Blued].Plate(
      {{44, -50, 1},
       {202, -50, 1},
       {202, -54.6f, 1},
       {152, -55, 3},
       {146, -72, 10},
       {132, -80, 10},
       {66, -80, 12},
       {52, -68, 12},
       {48, -56, 4},
       {44, -55, 1}},
      -7.5f, 7.5f, {0.6f, 0.7f, 2},
      {{{52, -54.8f, 3}, {146, -54.8f, 3}, {142, -71, 8}, {130, -77, 8}, {67, -77, 10}, {55, -67, 10}}});
  Part& trigger = model.Add("Trigger", {80, -50, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Steel].Plate(
      {{73, -52, 1}, {86, -52, 1}, {83, -62, 12}, {87, -74, 1.8f}, {83, -75.6f, 1.8f}, {75, -63, 14}}, -4, 4,
      {1.5f, 1.9f, 4});
  Part& selector = model.Add("Selector");  // slides in front of the trigger
  selector.movement = {.way = {9, 0, 0}};
  selector[Steel].Plate({{104, -52, 1}, {116, -52, 1}, {114, -62, 2}, {106, -62, 2}}, -3.4f, 3.4f,
                        {1, 1.2f, 3});
  Part& release = model.Add("MagazineRelease", {200, -52, 0});
  release.movement = {.turn = {14, 0, 0}};
  release[Steel].Plate(
      {{190, -51, 2}, {207, -51, 2}, {206, -57, 2}, {201, -72, 3}, {196, -72, 3}, {195, -58, 4}}, -8, 8,
      {1, 1.2f, 3});
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  stock[Walnut].Body({{-277, -46, -164, 19.6f, 2.6f},
                      {-215, -41, -142, 21, 2.5f},
                      {-150, -35, -112, 20, 2.4f},
                      {-108, -31, -95, 18.6f, 2.3f},
                      {-76, -29, -89, 18, 2.2f},
                      {-44, -22, -75, 18.4f, 2.3f},
                      {-12, -10, -60, 20, 2.8f},
                      {24, -4.5f, -54, 21.4f, 3.4f},
                      {204, -4.5f, -51, 21.6f, 3.8f}},
                     2, 22);
  stock[Blued].Body({{-283, -46.6f, -164.6f, 19.8f, 2.6f}, {-276, -45.4f, -163.6f, 20.2f, 2.6f}}, 1, 24);
  stock[Blued].Plate({{-283, -47.4f, 2}, {-250, -42.6f, 2}, {-250, -44.6f, 0.5f}, {-283, -49, 2}}, -8, 8,
                     Crisp);
  for (const float y : {-66.0f, -146.0f})
    stock[Steel].Turned({{-283.8f, 0}, {-283.8f, 3.2f, 0.4f}, {-281, 3.2f}}, y, 0, 12);
  stock[Steel].Hose(
      {{{-216, -82, 18}, 1.7f}, {{-218, -83, 29}, 1.7f}, {{-190, -78, 29}, 1.7f}, {{-192, -77, 18}, 1.7f}},
      6);
  Details::Screw(stock, Steel, {150, -26}, 4, 21.4f, On::Sides, 15);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {0, -60, 0}};
  magazine[Blued].Turned({{212, 0},
                          {212, 22, 2},
                          {209, 26, 3},
                          {209, 66, 2},
                          {211, 74, 4},
                          {250, 74, 0.4f},
                          {250, 76, 0.8f},
                          {262, 76, 3},
                          {264, 66, 4},
                          {264, 26, 3},
                          {261, 21, 2},
                          {261, 9, 0.6f},
                          {265, 9, 1},
                          {265, 0}},
                         Drum, 0, 26);
  // Pressed ribs on both lids, and around it.
  for (int i = 0; i < 6; ++i) {
    const float angle = glm::radians(60.0f * static_cast<float>(i) + 30);
    const Vector2 along(std::cos(angle), std::sin(angle)), across(-along.y, along.x);
    Outline rib;
    for (const Vector2& corner : {along * 32.0f - across * 4.0f, along * 60.0f - across * 6.0f,
                                  along * 60.0f + across * 6.0f, along * 32.0f + across * 4.0f})
      rib.push_back({corner.x, Drum + corner.y, 3.6f});
    magazine[Blued].Bar(rib, 207.6f, 265.4f, {1.4f, 1.4f, 2});
  }
  magazine[Blued].Turned({{226, 0}, {226, 75.4f, 1.2f}, {231, 75.4f, 1.2f}, {231, 0}}, Drum, 0, 26);
  magazine[Steel].Bar({{-3, Drum - 9, 1}, {3, Drum - 9, 1}, {3, Drum + 9, 1}, {-3, Drum + 9, 1}}, 262, 267.4f,
                      Crisp);
  // The neck that goes into the receiver, with its lips.
  magazine[Blued].Plate({{216, -42}, {260, -42}, {260, -15, 1}, {216, -15, 1}}, -13, 13, {2, 2, 3});
  for (const float side : {-1.0f, 1.0f})
    magazine[Blued].Plate({{218, -17}, {246, -17}, {242, -7, 2}, {218, -6, 1}}, side * 6.8f - 1,
                          side * 6.8f + 1, Crisp);
  Cartridges::Pistol762x25.AddTo(magazine, {219, -10, 0});
}

}  // namespace

Model Tables::PPSH41() {
  Model model;
  AddReceiver(model);
  AddBarrel(model);
  AddAction(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
