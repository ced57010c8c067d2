// 500 mm long, with a barrel of 227 mm. x = 0 is the receiver's rear end, where a rifle would have its stock.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/Handguns.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float Breech = 239, Port = 172, PortEnd = 238, ReceiverEnd = 264, GuardEnd = 396, BarrelEnd = 466,
                Muzzle = 499;
constexpr float UpperSide = 16.6f, LowerSide = 13.4f, Seam = -12, Top = 35;
constexpr float GasTube = 22;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline section{{-UpperSide, Seam, 1}, {UpperSide, Seam, 1}, {UpperSide, 18, 4},
                        {9.5f, Top, 5},        {-9.5f, Top, 5},      {-UpperSide, 18, 4}};
  receiver[Anodised].Bar(section, 0, Port, {1.6f, 2, 3}, {}, Shape::Rounded::From);
  receiver[Anodised].Bar({{-UpperSide, Seam, 1},
                          {UpperSide, Seam, 1},
                          {UpperSide, 18, 4},
                          {9.5f, Top, 5},
                          {-9.5f, Top, 5},
                          {-UpperSide, 18, 4},
                          {-UpperSide, 15, 0.4f},
                          {-11, 15, 0.4f},
                          {-11, -4, 0.4f},
                          {-UpperSide, -4, 0.4f}},
                         Port - 0.1f, PortEnd + 0.1f, {0.02f, 0.02f, 1});
  receiver[Bore].OnRight(Box(Port, -4, PortEnd, 15, 0.5f), 11, 0.05f, {0.02f, 0.02f, 1});
  receiver[Anodised].Bar(section, PortEnd, ReceiverEnd, {1.2f, 1.4f, 3}, {}, Shape::Rounded::To);
  Details::Rail(receiver, Anodised, 14, 258, Top - 2.6f);
  receiver[Bore].OnRight(Box(74, 6.2f, Port + 2, 10.8f, 2), UpperSide, 0.06f, {0.02f, 0.03f, 1});
  // Pressed ribs make its thin steel stiff.
  receiver[Anodised].OnRight({{12, -6, 2}, {66, -6, 2}, {66, 13, 3}, {12, 13, 3}}, UpperSide, 0.9f,
                             {0.9f, 0.9f, 2});
  receiver[Anodised].OnLeft({{12, -5, 2}, {150, -5, 2}, {150, 1, 2}, {12, 1, 2}}, UpperSide, 0.9f,
                            {0.9f, 0.9f, 2});
  receiver[Anodised].OnLeft({{12, 7, 2}, {244, 7, 2}, {244, 13, 2}, {12, 13, 2}}, UpperSide, 0.9f,
                            {0.9f, 0.9f, 2});
  for (const Vector2& at : {Vector2(166, -8), {250, 3}}) Details::Pin(receiver, Steel, at, 2, UpperSide);

  receiver[Anodised].Plate({{-2, Seam + 1, 1},
                            {246, Seam + 1, 1},
                            {246, -30, 3},
                            {243, -58, 3},
                            {245, -66, 2},
                            {166, -66, 2},
                            {166, -52, 5},
                            {160, -43, 8},
                            {100, -43, 4},
                            {60, -43, 10},
                            {34, -34, 20},
                            {-2, -30, 5}},
                           -LowerSide, LowerSide, {1.6f, 2, 3});
  receiver[Anodised].OnSides({{172, -56, 4}, {238, -56, 4}, {239, -24, 4}, {172, -24, 4}}, LowerSide, 1.6f,
                             {1.6f, 1.6f, 2});
  Details::Engrave(receiver, "556", {205, -34}, 6, LowerSide + 1.6f, On::Left);
  receiver[Anodised].Plate({{165, -60, 2}, {247, -60, 2}, {248, -67, 2}, {164, -67, 2}}, -15.4f, 15.4f,
                           {1.4f, 1.8f, 3});
  receiver[Bore].Sheet(Box(173, -11.4f, 239, 11.4f, 2), -67.06f, -62, {0.1f, 0.1f, 1});
  for (const float x : {12.0f, 234.0f}) {  // where it comes apart
    receiver[Blued].OnSides(Circle(x, -19, 4.4f), LowerSide, 1.4f, {0.8f, 0.8f, 2});
    receiver[Bore].OnSides(Circle(x, -19, 1.6f), LowerSide + 1.4f, 0.04f, {0.02f, 0.02f, 1});
  }
  for (const float x : {96.0f, 128.0f}) Details::Pin(receiver, Steel, {x, -30}, 1.9f, LowerSide);
  receiver[Anodised].Plate(
      {{92, -40, 2}, {170, -40, 3}, {170, -62, 3}, {162, -72, 8}, {108, -74, 10}, {92, -66, 6}}, -6, 6,
      {1.6f, 2, 3},
      {{{102, -44, 3}, {163, -44, 3}, {164, -60, 5}, {158, -67, 6}, {110, -69, 8}, {100, -62, 7}}});

  // Behind, a plate closes it, with a loop for the sling.
  receiver[Polymer].Bar({{-13, -29, 4},
                         {13, -29, 4},
                         {14.6f, -8, 5},
                         {14.6f, 16, 6},
                         {8, 31, 5},
                         {-8, 31, 5},
                         {-14.6f, 16, 6},
                         {-14.6f, -8, 5}},
                        -6, 3, {1.8f, 2.2f, 3});
  receiver[Steel].Hose(
      {{{-5, -8, 0}, 2}, {{-13, -7, 0}, 2}, {{-17, -14, 0}, 2}, {{-13, -21, 0}, 2}, {{-5, -20, 0}, 2}}, 10);

  IronSights::AddFolding(model, receiver, IronSights::End::Rear, 28, Top + 4.5f, Top + 22);
}

void AddGrip(Model& model) {
  Part& grip = model.Add("Grip");
  grip[Polymer].Plate({{42, -39, 5},
                       {106, -42, 3},
                       {101, -52, 8},
                       {91, -62, 16},
                       {86, -84, 30},
                       {78, -104, 24},
                       {74, -132, 6},
                       {30, -140, 7},
                       {32, -116, 40},
                       {46, -76, 40},
                       {49, -56, 12},
                       {38, -46, 5}},
                      -14.6f, 14.6f, {5.5f, 7, 5});
  grip[Checkered].OnSides({{58, -62, 8},
                           {82, -66, 8},
                           {77, -88, 20},
                           {70, -104, 20},
                           {66, -125, 4},
                           {39, -130, 5},
                           {41, -114, 30},
                           {54, -78, 30}},
                          14.6f, 0.4f, {0.6f, 0.4f, 2});
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-92, 0, 0}};
  bolt[Steel].Bar({{-14.4f, -8, 2}, {9, -8, 2}, {9, 14.4f, 3}, {-14.4f, 14.4f, 3}}, 120, 236, {1, 1.2f, 3});
  bolt[Blued].OnRight(Box(206, 1, 235, 5, 0.8f), 14.3f, 0.6f, Crisp);  // the extractor
  // The hand draws it by a hook in front.
  bolt[Blued].Sheet(
      {{178, -12, 2}, {190, -12, 2}, {190, -26, 4}, {197, -40, 3}, {187, -43, 3}, {178, -30, 6}}, 4.6f, 12,
      {2, 2.4f, 3});
}

void AddHandguard(Model& model) {
  Part& guard = model.Add("Handguard");
  constexpr float Side = 21.5f;
  guard[Polymer].Bar({{-Side, -14, 8},
                      {-12, -29, 7},
                      {12, -29, 7},
                      {Side, -14, 8},
                      {Side, 14, 6},
                      {12.5f, 34, 7},
                      {-12.5f, 34, 7},
                      {-Side, 14, 6}},
                     ReceiverEnd + 1, GuardEnd, {2.4f, 3.2f, 3});
  for (int i = 0; i < 3; ++i) {  // air for the barrel
    const float x = 280 + 36 * static_cast<float>(i);
    guard[Polymer].OnSides({{x, 1, 6.9f}, {x + 30, 1, 6.9f}, {x + 30, 15, 6.9f}, {x, 15, 6.9f}}, Side - 0.2f,
                           1, {0.9f, 0.9f, 2});
    guard[Bore].OnSides(
        {{x + 2.6f, 3.6f, 4.3f}, {x + 27.4f, 3.6f, 4.3f}, {x + 27.4f, 12.4f, 4.3f}, {x + 2.6f, 12.4f, 4.3f}},
        Side + 0.8f, 0.05f, {0.02f, 0.03f, 1});
  }
  Handguns::SideRails(guard, Anodised, 312, 388, -8.6f, Side - 1);
  Details::Rail(guard, Anodised, 312, 388, 26.4f, Details::Facing::Down);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned(
      {{Breech, 0}, {Breech, 11, 0.5f}, {268, 11, 1}, {272, 9, 2}, {BarrelEnd, 8.2f}, {BarrelEnd, 0}});
  Handguns::FlashHider(barrel, {BarrelEnd - 2, Muzzle, 11, 4.2f, 4});
  // Gas is led into a tube above the barrel, where a piston takes it.
  barrel[Blued].Turned({{258, 0}, {258, 8.4f}, {GuardEnd + 12, 8.4f}, {GuardEnd + 12, 0}}, GasTube);
  barrel[Blued].Bar({{-10.5f, -10, 8},
                     {10.5f, -10, 8},
                     {11.4f, 6, 6},
                     {10.5f, 20, 5},
                     {10.5f, 33, 3},
                     {-10.5f, 33, 3},
                     {-10.5f, 20, 5},
                     {-11.4f, 6, 6}},
                    GuardEnd + 3, GuardEnd + 30, {1.8f, 2.4f, 3});
  for (const float x : {GuardEnd + 9, GuardEnd + 24}) Details::Pin(barrel, Steel, {x, 3}, 1.7f, 11);
  IronSights::AddFolding(model, barrel, IronSights::End::Front, GuardEnd + 17, Top + 1, Top + 22);

  Part& valve = model.Add("GasValve", {GuardEnd + 30, GasTube, 0});
  valve.movement = {.turn = {0, 0, 40}};
  valve[Steel].Turned({{GuardEnd + 28, 0},
                       {GuardEnd + 28, 7.4f, 0.5f},
                       {GuardEnd + 37, 7.4f, 1},
                       {GuardEnd + 38, 4, 0.6f},
                       {GuardEnd + 42, 4, 1},
                       {GuardEnd + 42, 0}},
                      GasTube);
  valve[Steel].Bar({{-2.4f, GasTube, 1},
                    {2.4f, GasTube, 1},
                    {2.4f, GasTube + 12.5f, 1.6f},
                    {-2.4f, GasTube + 12.5f, 1.6f}},
                   GuardEnd + 32, GuardEnd + 36.5f, {0.6f, 0.6f, 2});
}

void AddControls(Model& model) {
  Part& selector = model.Add("Selector", {82, -24, 0});
  selector.movement = {.turn = {-90, 0, 0}};
  selector[Blued].OnSides({{76, -24, 6},
                           {82, -18, 6},
                           {90, -20.6f, 4},
                           {106, -21, 2},
                           {106, -26.4f, 2},
                           {90, -27.4f, 4},
                           {82, -30, 6}},
                          LowerSide, 2.6f, {0.9f, 1, 2});
  Details::Pin(selector, Steel, {82, -24}, 2, LowerSide + 2.5f);
  Part& marks = model.Add("Marks");
  for (const Vector2& at : {Vector2(111, -23.7f), {81, -36.5f}})
    marks[at.x > 100 ? WhitePaint : RedPaint].OnSides(Circle(at.x, at.y, 1.3f), LowerSide, 0.06f,
                                                      {0.05f, 0.05f, 1});

  Part& boltCatch = model.Add("SlideStop", {160, -24, 0});
  boltCatch.movement = {.turn = {8, 0, 0}};
  boltCatch[Blued].OnLeft(
      {{148, -16, 2}, {164, -16, 2}, {164, -34, 2.5f}, {156, -34, 2.5f}, {155, -24, 4}, {148, -23, 2}},
      LowerSide, 3, {1, 1.2f, 3});

  Part& release = model.Add("MagazineRelease");
  release.movement = {.way = {0, 0, 2}};
  release[Blued].OnRight(Circle(156, -28, 4.8f), LowerSide, 2.8f, {1, 1, 1});
  for (int i = -1; i <= 1; ++i) {
    const float y = -28 + 2.4f * static_cast<float>(i);
    release[Blued].OnRight(Box(153, y - 0.5f, 159, y + 0.5f, 0.3f), LowerSide + 2.6f, 0.5f, {0.3f, 0.3f, 1});
  }

  Part& trigger = model.Add("Trigger", {128, -30, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Blued].Plate({{120, -41, 2},
                        {133, -41, 2},
                        {130, -50, 12},
                        {129, -56, 14},
                        {133.5f, -65, 1.6f},
                        {129, -66, 1.6f},
                        {122.5f, -57, 14},
                        {122.5f, -49, 10}},
                       -4, 4, {1.4f, 1.8f, 3});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {4, -76, 0}};
  magazine[Phosphated].Plate(
      {{175, -14, 1.5f}, {238, -12, 1.5f}, {238, -70, 40}, {243, -130, 1}, {180, -136, 1}, {175, -72, 40}},
      -10.8f, 10.8f, {1.8f, 2.4f, 3});
  for (int i = 0; i < 4; ++i) {  // pressed ribs
    const float x = 184 + 13 * static_cast<float>(i);
    magazine[Phosphated].OnSides(
        {{x, -74, 2.4f}, {x + 6, -74, 2.4f}, {x + 9.4f, -122, 2.4f}, {x + 3.4f, -122, 2.4f}}, 10.8f, 1,
        {1, 1, 1});
  }
  magazine[Phosphated].Plate(
      {{178, -134.6f, 1}, {245, -128.2f, 1}, {245.6f, -132, 1.4f}, {178.4f, -138.4f, 1.4f}}, -12.2f, 12.2f,
      {1, 1.2f, 3});
  Cartridges::Rifle556x45.AddTo(magazine, {178, -9, 0}, 0.09f);
}

}  // namespace

Model Tables::P556() {
  Model model;
  AddReceiver(model);
  AddGrip(model);
  AddBolt(model);
  AddHandguard(model);
  AddBarrel(model);
  AddControls(model);
  AddMagazine(model);
  return model;
}
