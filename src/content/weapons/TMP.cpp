// 282 mm long, with a barrel of 130 mm. x = 0 is the rear end of its plastic shell;
// the handle stands out behind it.
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float Breech = 152, ShellEnd = 252, Muzzle = 282;
constexpr float Side = 19, GripSide = 15, Ridge = 30;

void AddShell(Model& model) {
  Part& shell = model.Add("Receiver");
  const Outline body{{0, -13, 5},        {0, 18, 6},    {5, 21.5f, 4}, {246, 21.5f, 5}, {ShellEnd, 15, 6},
                     {ShellEnd, -14, 7}, {246, -24, 6}, {214, -29, 8}, {90, -31, 8},    {46, -24, 30}};
  const Outline port = Box(112, 1.5f, 153, 14, 2);
  shell[Polymer].Plate(body, -Side + 4.5f, Side, {4.4f, 6, 6}, {}, Shape::Rounded::To);
  shell[Polymer].Plate(body, -Side, -Side + 4.7f, {4.4f, 4.7f, 6, 0.1f}, {port}, Shape::Rounded::From);
  shell[Bore].OnRight(port, Side - 4.5f, 0.05f, {0.02f, 0.02f, 1});
  // The cover's ridge carries the sights.
  shell[Polymer].Bar(
      {{-13.5f, 18, 1}, {13.5f, 18, 1}, {13, 23, 3}, {8.6f, Ridge, 2.4f}, {-8.6f, Ridge, 2.4f}, {-13, 23, 3}},
      3, 242, {2.4f, 3.2f, 5});
  for (int i = 0; i < 12; ++i) {  // against glare
    const float x = 46 + 14 * static_cast<float>(i);
    shell[Polymer].Plate(Box(x, Ridge - 1, x + 7, Ridge + 0.9f, 0.6f), -6, 6, {0.5f, 0.6f, 1});
  }
  const auto seam = [](float from, float to) {  // between cover and frame
    return Outline{{from, -1.2f, 0.1f}, {to, -1.2f, 0.1f}, {to, -0.6f, 0.1f}, {from, -0.6f, 0.1f}};
  };
  constexpr Edge Thin{0.02f, 0.03f, 1};
  shell[Bore].OnLeft(seam(5, 247), Side, 0.04f, Thin);
  shell[Bore].OnRight(seam(5, 109), Side, 0.04f, Thin);
  shell[Bore].OnRight(seam(156, 247), Side, 0.04f, Thin);
  for (int i = 0; i < 6; ++i) {
    const float x = 14 + 8 * static_cast<float>(i);
    shell[Polymer].OnSides({{x, 3, 1.2f}, {x + 4, 3, 1.2f}, {x + 4, 15, 1.2f}, {x, 15, 1.2f}}, Side, 1.1f,
                           {1, 1.1f, 2});
  }
  shell[Polymer].OnSides({{166, 4, 3}, {240, 4, 3}, {240, 14.5f, 3}, {172, 14.5f, 3}}, Side, 1.1f,
                         {1.1f, 1.1f, 3});
  Details::Engrave(shell, "9x19", {205, 9.2f}, 5, Side + 1.1f, On::Sides);
  for (const Vector2& at : {Vector2(22, -9), {128, -23}}) Details::Pin(shell, Blued, at, 2.6f, Side);
  shell[Steel].Hose({{{10, -8, 16}, 1.6f},
                     {{5, -8, 23}, 1.6f},
                     {{-5, -8, 22}, 1.6f},
                     {{-4, -8, 13}, 1.6f},
                     {{3, -8, 12}, 1.6f}},
                    8);

  // The guard, and in front a second grip that leans forward.
  shell[Polymer].Plate(
      {{142, -28, 3},
       {232, -25, 4},
       {226, -40, 10},
       {222, -58, 12},
       {210, -69, 8},
       {164, -70, 10},
       {132, -63, 6}},
      -8, 8, {2.6f, 3.2f, 4},
      {{{160, -36, 6}, {212, -34, 7}, {215.5f, -50, 12}, {206, -63.5f, 6}, {166, -64, 8}, {154, -57, 7}}});
  shell[Polymer].Plate({{214, -22, 5},
                        {250, -20, 5},
                        {252, -30, 8},
                        {250, -44, 20},
                        {256, -84, 12},
                        {259, -92, 4},
                        {252, -97, 6},
                        {234, -97, 6},
                        {228, -90, 6},
                        {225, -54, 30},
                        {219, -38, 12}},
                       -13.4f, 13.4f, {5, 6.5f, 6});
  for (int i = 0; i < 6; ++i) {
    const float y = -48 - 6.6f * static_cast<float>(i), x = 231 - 0.07f * (y + 48);
    shell[Polymer].OnSides(
        {{x, y, 1.2f}, {x + 16, y, 1.2f}, {x + 16.4f, y - 3, 1.2f}, {x + 0.4f, y - 3, 1.2f}}, 13.4f, 0.9f,
        {0.9f, 0.9f, 2});
  }
  shell[Polymer].Plate({{160, -24, 4},
                        {157, -48, 14},
                        {150, -76, 26},
                        {140, -122, 4},
                        {84, -122, 6},
                        {86, -104, 20},
                        {95, -72, 30},
                        {94, -54, 14},
                        {80, -40, 9},
                        {74, -24, 5}},
                       -GripSide, GripSide, {5.5f, 7, 6});
  shell[Checkered].OnSides({{105, -52, 8},
                            {148, -52, 6},
                            {141, -78, 24},
                            {133, -115, 4},
                            {93, -115, 5},
                            {97, -98, 20},
                            {105, -72, 20}},
                           GripSide, 0.4f, {0.6f, 0.4f, 2});
  shell[Bore].Sheet({{93, -9.8f, 2}, {134, -9.8f, 3}, {134, 9.8f, 3}, {93, 9.8f, 2}}, -122.06f, -118,
                    {0.1f, 0.1f, 1});

  IronSights::AddNotch(shell, Polymer, 12, 24, {27, 38, 9});
  model.eye = IronSights::BehindNotch({12, 38, 0});
  for (const float aside : {-5.2f, 5.2f}) Details::SightDot(shell, WhitePaint, {12, 34.4f, aside}, 1.1f);
  for (const float side : {-6.6f, 6.6f}) {
    shell[Polymer].Plate({{216, 27}, {238, 27}, {235, 33, 3}, {231, 39, 2}, {222, 39, 2}, {218, 33, 3}},
                         side - 1.3f, side + 1.3f, Crisp);
  }
  shell[Blued].Plate({{221, 28}, {233, 28}, {231, 38, 1}, {223, 38, 0.6f}}, -1.3f, 1.3f, Crisp);
  Details::SightDot(shell, WhitePaint, {222.6f, 35.2f, 0}, 1);
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-52, 0, 0}};
  bolt[Steel].Bar({{-15.6f, -4, 1}, {10, -4, 1}, {10, 15, 2}, {-15.6f, 15, 2}}, 62, 151, {0.8f, 0.8f, 2});
  bolt[Blued].OnRight(Box(124, 6, 150, 9.6f, 0.8f), 15.5f, 0.6f, Crisp);  // the extractor

  // Drawn from behind, below the rear sight.
  Part& handle = model.Add("ChargingHandle");
  handle.movement = {.way = {-52, 0, 0}};
  handle[Polymer].Sheet(
      {{-11, -13, 3}, {-3, -15, 2}, {4, -9, 2}, {4, 9, 2}, {-3, 15, 2}, {-11, 13, 3}, {-9, 0, 20}}, 7, 17.5f,
      {2, 2.6f, 4});
  handle[Blued].Bar(Box(-6, 9, 6, 15.6f, 1), -2, 56, {0.6f, 0.6f, 2});
  for (int i = 0; i < 3; ++i) {
    const float y = 8.6f + 3 * static_cast<float>(i);
    handle[Polymer].Bar(Box(-11, y, 11, y + 1.4f, 0.6f), -11.4f, -6, {0.5f, 0.6f, 2});
  }
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 9, 0.5f},
                        {ShellEnd + 10, 9},
                        {ShellEnd + 10, 7.2f, 0.5f},
                        {Muzzle, 7.2f, 1.2f},
                        {Muzzle, 4.6f, 0.7f},
                        {Muzzle - 12, 4.6f}});
  Details::Bore(barrel, Muzzle, 4.6f);
  // The nut that holds it, with lugs for a suppressor.
  barrel[Blued].Turned({{ShellEnd - 4, 0},
                        {ShellEnd - 4, 14.4f},
                        {ShellEnd + 5, 14.4f, 1.2f},
                        {ShellEnd + 5, 11.6f, 0.8f},
                        {ShellEnd + 9, 11.6f, 0.6f},
                        {ShellEnd + 9, 13, 0.5f},
                        {ShellEnd + 13, 13, 1},
                        {ShellEnd + 13, 0}});
  for (int i = 0; i < 12; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / 12;
    barrel[Blued].Turned(
        {{ShellEnd - 2, 0}, {ShellEnd - 2, 1.5f}, {ShellEnd + 3.4f, 1.5f, 0.6f}, {ShellEnd + 3.4f, 0}},
        14 * std::cos(angle), 14 * std::sin(angle), 8);
  }
}

void AddControls(Model& model) {
  // Pushed across: safe, single shots, bursts.
  Part& selector = model.Add("Selector");
  selector.movement = {.way = {0, 0, 3}};
  selector[Blued].OnRight(Circle(168, -18, 4.6f), Side, 3, {0.9f, 0.9f, 3});
  selector[Blued].OnLeft(Circle(168, -18, 4.6f), Side, 0.8f, {0.9f, 0.8f, 3});
  selector[RedPaint].OnRight(Circle(168, -18, 4.66f), Side, 0.9f, {0.05f, 0.05f, 1});

  Part& boltCatch = model.Add("SlideStop", {150, -12, 0});
  boltCatch.movement = {.turn = {8, 0, 0}};
  boltCatch[Blued].OnLeft({{126, -14, 2}, {152, -14, 3}, {152, -8, 3}, {126, -7, 2}}, Side, 1.8f,
                          {0.8f, 0.8f, 3});
  Details::Ridges(boltCatch, Blued, 127.5f, 138, 4, {-12.8f, -8.4f}, Side + 1.7f, 0, On::Left);

  Part& release = model.Add("MagazineRelease");
  release.movement = {.way = {0, 0, -2}};
  release[Blued].OnLeft(Circle(150, -43, 4.6f), GripSide - 1, 3, {1, 1, 3});

  Part& trigger = model.Add("Trigger", {186, -28, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  const Outline shoe{{179, -30, 2},       {192, -30, 2},       {189, -41, 10}, {188, -49, 10},
                     {192.5f, -58, 1.6f}, {188, -59.4f, 1.6f}, {182, -50, 10}, {182, -40, 8}};
  trigger[Polymer].Plate(shoe, -4.6f, 4.6f, {1.4f, 1.8f, 4});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {-28, -132, 0}};
  magazine[Polymer].Plate({{116, -13, 2}, {150, -11, 2}, {151, -28, 6}, {130, -134, 1}, {95, -134, 1}}, -9.2f,
                          9.2f, {2.6f, 3.6f, 4});
  magazine[Polymer].Plate({{89, -133, 1.5f}, {135, -133, 1.5f}, {134, -140, 3}, {89, -140, 3}}, -12, 12,
                          {2.2f, 2.6f, 4});
  Details::CountingHoles(magazine, {131, -36}, {-2.8f, -14}, 6, 1.7f, 9.2f);
  Cartridges::Pistol9x19.AddTo(magazine, {118, -8.6f, 0}, 0.09f);
}

}  // namespace

Model Tables::TMP() {
  Model model;
  AddShell(model);
  AddBolt(model);
  AddBarrel(model);
  AddControls(model);
  AddMagazine(model);
  return model;
}
