// 690 mm long with its stock unfolded, with a barrel of 225 mm. x = 0 is the back of the receiver. In the
// tube below the barrel, 64 cartridges lie along a screw.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float ReceiverEnd = 236, Breech = 212, Muzzle = 452, Side = 15.4f;
constexpr float Tube = -60, TubeRadius = 28.5f, TubeStart = 154, TubeEnd = 424;
constexpr RifleDetails::Lid Lid{2, 92, 138, 229, 14.7f, 10, 33.6f};

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  receiver[Blued].Plate({{0, -30, 4}, {ReceiverEnd, -30, 2}, {ReceiverEnd, 12, 2}, {0, 12, 2}}, -Side, Side,
                        {0.8f, 0.8f, 2});
  receiver[Blued].OnSides({{150, -26, 3}, {200, -26, 3}, {200, -16, 3}, {150, -16, 3}}, Side, 0.7f,
                          {1, 0.7f, 2});
  receiver[Bore].Sheet(Box(164, -13, 212, 13, 2), -30.06f, -28, {0.05f, 0.05f, 1});
  for (const Vector2& at :
       {Vector2(12, -14), {26, -24}, {216, -22}, {228, -8}, {216, 4}, {86, -10}, {104, -20}})
    Details::Pin(receiver, Steel, at, 2.3f, Side);
  receiver[Blued].Plate(
      {{62, -28, 1}, {138, -28, 1}, {136, -54, 3}, {130, -60, 6}, {78, -61, 9}, {64, -45, 12}}, -6.5f, 6.5f,
      {0.8f, 0.8f, 2},
      {{{67, -31.5f, 2}, {131, -31.5f, 2}, {130, -52, 4}, {126, -57.6f, 4}, {80, -58.2f, 8}, {69, -45, 10}}});
  Details::Engrave(receiver, "19 0664", {190, -6}, 4, Side, On::Left);
  // On the left, a rail for a telescope.
  receiver[Blued].OnLeft({{72, -8, 2}, {148, -8, 2}, {148, 4, 2}, {72, 4, 2}}, Side, 3.4f, {1, 1.2f, 2});
  receiver[Blued].OnLeft({{74, -4.4f, 1}, {146, -4.4f, 1}, {146, 0.4f, 1}, {74, 0.4f, 1}}, Side + 3, 2.4f,
                         {0.8f, 0.8f, 2});

  Part& release = model.Add("MagazineRelease", {142, -31, 0});
  release.movement = {.turn = {-14, 0, 0}};
  release[Blued].Plate(
      {{137, -28, 1}, {146, -28, 1}, {147, -46, 3}, {144.5f, -58, 2}, {139, -58, 2}, {140, -44, 6}}, -6, 6,
      {0.9f, 0.9f, 2});

  Part& selector = model.Add("Selector", {76, -3, 0});
  selector.movement = {.turn = {-13, 0, 0}};
  selector[Blued].OnRight({{65, -3, 8},
                           {71, 7.5f, 7},
                           {88, 9.5f, 6},
                           {156, 10.6f, 1},
                           {156, 5, 1},
                           {108, 3, 10},
                           {86, -11, 6},
                           {69, -12, 7}},
                          Side, 1.5f, {0.6f, 0.6f, 2});
  selector[Blued].OnRight({{139, 5.6f, 1}, {155, 5.6f, 1}, {155, -1.5f, 2}, {142, -1.5f, 2}}, Side + 1, 3,
                          {0.9f, 0.9f, 2});
  selector[Blued].OnRight(Circle(76, -2.5f, 5.5f), Side + 1.2f, 1, {0.9f, 0.6f, 2});
  Details::AddTrigger(model, Steel, {98, -22}, 34);
}

void AddCover(Model& model) {
  Part& cover = model.Add("Cover");
  cover.movement = {.way = {0, 70, 0}};
  RifleDetails::Cover(cover, Blued, Lid);
  cover[Steel].Bar(Box(-4, 17, 4, 24, 1.5f), -1.6f, 4, {0.8f, 0.8f, 2});

  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-86, 0, 0}};
  bolt[Steel].Bar(
      {{-12.6f, 12.2f, 0.8f}, {12.6f, 12.2f, 0.8f}, {12.6f, 21, 3}, {7, 29, 6}, {-7, 29, 6}, {-12.6f, 21, 3}},
      95, 206, {1.2f, 1.6f, 2});
  bolt[Steel].Hose(
      {{{188, 17, -10}, 4}, {{188, 17, -19}, 3.8f}, {{184, 18.5f, -27}, 4.1f}, {{179, 20, -37}, 4.6f}}, 12);
  Part& spring = model.Add("RecoilSpring", {10, 19, 0});
  Details::Spring(spring, Steel, 10, 95, 6, 19, 10);
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 9.5f},
                        {388, 8.6f, 1},
                        {Muzzle - 34, 8.4f, 0.4f},
                        {Muzzle - 34, 10.6f, 0.6f},
                        {Muzzle, 10.6f, 1.4f},
                        {Muzzle, 6.4f, 1},
                        {Muzzle - 12, 6.4f}});
  Details::Bore(barrel, Muzzle, 6.4f);
  Details::Slots(barrel, Muzzle - 26, Muzzle - 7, 10.6f, 6);
  RifleDetails::Trunnion(barrel, Blued, Lid, 232);
  // The rear sight's block, with a leaf between two ears.
  barrel[Blued].Plate({{230, -12, 2}, {262, -12, 2}, {262, 22, 3}, {256, 36, 3}, {230, 36, 2}}, -11.8f, 11.8f,
                      {1.6f, 2, 2});
  IronSights::AddNotch(barrel, Blued, 231, 235, {35, 46, 6.4f});
  model.eye = IronSights::BehindNotch({231, 46, 0});
  barrel[Blued].Plate({{231, 35}, {257, 34}, {255, 37.6f, 1}, {231, 41, 1}}, -6.2f, 6.2f, Crisp);
  for (const float z : {-9.4f, 9.4f})
    barrel[Blued].Plate({{230, 34, 1}, {258, 33, 1}, {254, 42, 4}, {234, 45, 4}}, z - 1.3f, z + 1.3f, Crisp);

  // The front sight's block also holds the magazine.
  barrel[Blued].Plate({{386, -10, 3},
                       {414, -10, 3},
                       {415, 9, 3},
                       {408, 16, 3},
                       {407, 31, 1},
                       {391, 31, 1},
                       {389, 16, 3},
                       {385, 9, 3}},
                      -9, 9, {2.4f, 3, 2});
  barrel[Blued].Plate({{394, -33, 2}, {414, -33, 2}, {412, -6, 2}, {392, -6, 2}}, -6, 6, {1.4f, 1.8f, 2});
  for (const float z : {-6.8f, 6.8f})
    barrel[Blued].Plate({{390, 28}, {408, 28}, {407, 44, 4}, {402, 50, 3}, {396, 50, 3}, {391, 44, 4}},
                        z - 1.4f, z + 1.4f, {0.7f, 0.7f, 2});
  barrel[Blued].Sheet(Circle(399, 0, 1.3f), 30, 46, {0.3f, 0.3f, 1});
  for (const float x : {393.0f, 407.0f}) Details::Pin(barrel, Steel, {x, -6.6f}, 1.5f, 8.8f);

  Part& handguard = model.Add("Handguard");
  handguard[Polymer].Body({{258, 23, -29, 16, 3.6f},
                           {270, 25, -30, 18.6f, 3.2f},
                           {330, 24, -30, 19, 3},
                           {374, 19, -29, 17.4f, 3},
                           {385, 15, -27, 15, 3.2f}},
                          2, 28);
  for (int i = 0; i < 4; ++i) {
    const float x = 278 + 24 * static_cast<float>(i);
    handguard[Bore].OnSides(Box(x, 1.4f, x + 16, 6.4f, 2.4f), 18.2f, 0.9f, {0.05f, 0.05f, 1});
  }
}

void AddFurniture(Model& model) {
  Part& grip = model.Add("Grip");
  grip[Polymer].Stand({{-27, 65, 18, 13.4f, 3.4f},
                       {-40, 63, 21, 14.4f, 3},
                       {-62, 56, 16, 15, 2.7f},
                       {-86, 49, 8, 15.2f, 2.6f},
                       {-108, 43, -1, 15.6f, 2.7f},
                       {-125, 40, -8, 15.8f, 3}},
                      3.2f, 28);

  // A frame of pressed steel that folds to the left.
  Part& stock = model.Add("Stock", {-4, -9, 16});
  stock.movement = {.turn = {0, -186, 0}};
  stock[Blued].Plate({{2, 9, 2}, {2, -28, 3}, {-16, -29, 4}, {-16, 10, 4}}, -15, 15, {1.4f, 1.8f, 2});
  stock[Steel].Sheet(Circle(-5, 15, 4.4f), -29, 10.4f, {0.8f, 0.8f, 2});
  stock[Blued].Plate({{-10, 8, 3},
                      {-10, -27, 3},
                      {-30, -30, 10},
                      {-206, -104, 8},
                      {-234, -108, 4},
                      {-238, -4, 4},
                      {-226, 6, 6},
                      {-60, 8, 10}},
                     -8.4f, 8.4f, {2.4f, 3.4f, 2},
                     {{{-44, -4, 6}, {-218, -6, 5}, {-216, -93, 6}, {-200, -90, 8}, {-48, -25, 8}}});
  stock[Blued].Plate({{-230, 5, 3}, {-239, 3, 4}, {-241, -50, 60}, {-238, -110, 4}, {-228, -108, 3}}, -13.5f,
                     13.5f, {2, 3, 2});
  for (int i = 0; i < 7; ++i)
    stock[Blued].Plate(
        Box(-241.2f, -92 + 13 * static_cast<float>(i), -236, -88 + 13 * static_cast<float>(i), 0.6f), -12, 12,
        Crisp);
  RifleDetails::SlingLoop(stock, {-196, -98, 0}, 10);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {12, -78, 0}};
  Outline tube{{TubeStart, 0},
               {TubeStart, 24, 3},
               {TubeStart + 5, TubeRadius + 1.4f, 2},
               {TubeStart + 24, TubeRadius + 1.4f, 1},
               {TubeStart + 25, TubeRadius, 0.4f}};
  for (int i = 0; i < 4; ++i) {  // rings around it
    const float x = 214 + 46 * static_cast<float>(i);
    for (const Corner& corner : {Corner{x, TubeRadius, 0.3f},
                                 {x + 1, TubeRadius + 1.2f, 0.4f},
                                 {x + 6, TubeRadius + 1.2f, 0.4f},
                                 {x + 7, TubeRadius, 0.3f}})
      tube.push_back(corner);
  }
  for (const Corner& corner : {Corner{TubeEnd - 14, TubeRadius, 0.4f},
                               {TubeEnd - 13, TubeRadius + 1.4f, 1},
                               {TubeEnd - 3, TubeRadius + 1.4f, 2},
                               {TubeEnd, 24, 2},
                               {TubeEnd, 0}})
    tube.push_back(corner);
  magazine[Polymer].Turned(tube, Tube, 0, 26);
  magazine[Polymer].Turned(
      {{TubeEnd - 1, 0}, {TubeEnd - 1, 9, 0.6f}, {TubeEnd + 5, 8, 1.6f}, {TubeEnd + 5, 0}}, Tube);
  // Its mouth, and the hook in front.
  magazine[Polymer].Plate({{160, -44, 3}, {222, -44, 3}, {214, -16, 2}, {168, -16, 2}}, -12.4f, 12.4f,
                          {1.6f, 2, 2});
  magazine[Steel].Plate({{394, -36, 1}, {418, -36, 1}, {418, -29, 2}, {394, -29, 2}}, -8, 8, {1, 1.2f, 2});
  for (int i = 0; i < 5; ++i)  // show how many are left
    magazine[Bore].OnSides(Circle(198 + 46 * static_cast<float>(i), Tube, 2.2f), TubeRadius - 0.3f, 0.36f,
                           {0.05f, 0.05f, 1});
  Cartridges::Pistol9x18.AddTo(magazine, {178, -13, 0});
}

}  // namespace

Model Tables::PP19() {
  Model model;
  AddReceiver(model);
  AddCover(model);
  AddBarrel(model);
  AddFurniture(model);
  AddMagazine(model);
  return model;
}
