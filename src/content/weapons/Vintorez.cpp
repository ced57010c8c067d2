// 894 mm long; its barrel of 200 mm ends inside the silencer. x = 0 is the receiver's rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

constexpr float ReceiverEnd = 232, Breech = 190, Muzzle = 629;
constexpr float Side = 16.5f, CoverFoot = 9;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  receiver[Blued].Plate({{0, -30, 5}, {ReceiverEnd, -30, 3}, {ReceiverEnd, 12, 3}, {0, 12, 1}}, -Side, Side,
                        {1.6f, 2, 2});
  receiver[Blued].Plate(
      {{206, -26, 4}, {ReceiverEnd + 8, -26, 4}, {ReceiverEnd + 8, 28, 8}, {216, 31, 4}, {206, 31, 2}},
      -Side - 0.8f, Side + 0.8f, {3, 5, 3});
  receiver[Bore].Sheet(Box(120, -12, 184, 12, 2), -30.06f, -26, {0.05f, 0.05f, 1});
  for (const Vector2& at : {Vector2(14, -16), {60, -22}, {104, -20}, {196, -20}})
    Details::Pin(receiver, Steel, at, 2.5f, Side);
  // A scope slides onto this from behind.
  receiver[Blued].OnLeft({{74, -10, 2}, {192, -10, 2}, {192, 6, 2}, {74, 6, 2}}, Side, 5, {1.6f, 2, 2});
  receiver[Blued].OnLeft({{78, -13, 2}, {188, -13, 2}, {188, 9, 2}, {78, 9, 2}}, Side + 2.4f, 2.6f,
                         {1, 1, 1});
  for (const float x : {96.0f, 166.0f}) Details::Pin(receiver, Steel, {x, -2}, 3, Side + 5, On::Left);
  Details::Engrave(receiver, "A 1987", {36, -6}, 4.6f, Side, On::Left);
  RifleDetails::TriggerGuard(receiver, Blued, 22, 122, -28, -68, 6);

  Part& safety = model.Add("Safety", {52, -4, 0});
  safety.movement = {.turn = {-16, 0, 0}};
  safety[Blued].OnRight({{44, -5, 7},
                         {50, 6, 3},
                         {70, 8, 4},
                         {128, 9, 1},
                         {128, 4, 1},
                         {84, 1, 10},
                         {64, -11, 6},
                         {46, -12, 6}},
                        Side, 2.4f, {0.8f, 0.9f, 1});
  safety[Blued].OnRight({{112, 5, 1}, {127, 5, 1}, {127, -3, 2}, {115, -3, 2}}, Side + 1, 3, {0.9f, 0.9f, 1});
  // Single shots or bursts: a bar that is pushed across behind the trigger.
  Part& selector = model.Add("Selector");
  selector.movement = {.way = {0, 0, 1}};
  selector[Steel].Plate(Circle(38, -38, 4), -11, 6.5f, {0.9f, 1, 1});

  Part& release = model.Add("MagazineRelease", {122, -30, 0});
  release.movement = {.turn = {-14, 0, 0}};
  release[Blued].Plate(
      {{116, -28, 1}, {124, -28, 1}, {124, -48, 2}, {120, -60, 2}, {115, -60, 2}, {117, -44, 5}}, -5.5f, 5.5f,
      {0.9f, 0.9f, 1});
  Details::AddTrigger(model, Steel, {72, -27}, 32);
}

void AddCover(Model& model) {
  Part& cover = model.Add("Cover");
  cover.movement = {.way = {0, 70, 0}};
  RifleDetails::Cover(cover, Blued, {2, 88, 124, 208, Side - 0.8f, CoverFoot, 33});
  for (const float x : {26.0f, 54.0f})
    cover[Blued].OnSides(Box(x, 13, x + 5, 24, 2.4f), Side - 1, 1, {1.2f, 1, 1});
  cover[Steel].Bar(Box(-4, 16, 4, 23, 1.5f), -3, 4, {0.8f, 0.8f, 1});

  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-84, 0, 0}};
  bolt[Steel].Bar({{-13.4f, 9, 1}, {13.4f, 9, 1}, {13.4f, 21, 3}, {7, 30, 4}, {-7, 30, 6}, {-13.4f, 21, 3}},
                  92, 204, {1.2f, 1.6f, 1});
  bolt[Steel].Turned({{180, 0}, {180, 8, 0.5f}, {190, 8, 0.8f}, {190, 0}}, 2);
  const size_t handle = bolt.Count();
  bolt[Steel].Hose({{{186, 17, -10}, 4}, {{186, 17, -20}, 3.8f}, {{184, 19, -29}, 4.4f}, {{182, 21, -36}, 5}},
                   14);
  bolt.Bend(handle, [](Vector3 at) { return WithX(at, 186 + (at.x - 186) * 1.5f); });
}

void AddSilencer(Model& model) {
  Part& handguard = model.Add("Handguard");
  Outline ribbed{{ReceiverEnd + 6, 0}, {ReceiverEnd + 6, 21, 2}, {246, 23.4f, 4}};
  for (int i = 0; i < 9; ++i) {
    const float x = 252 + 10 * static_cast<float>(i);
    ribbed.insert(ribbed.end(),
                  {{x, 25, 1.6f}, {x + 5, 25, 1.6f}, {x + 6.4f, 23.4f, 0.8f}, {x + 8.6f, 23.4f, 0.8f}});
  }
  ribbed.insert(ribbed.end(), {{346, 22.6f, 3}, {348, 0}});
  handguard[Polymer].Turned(ribbed, 0, 0, 28);
  handguard.Bend(
      0, [](Vector3 at) { return WithY(at, at.y < 0 ? at.y * 1.28f : at.y * 1.06f); });  // a hand's shape

  Part& barrel = model.Add("Barrel");
  constexpr float Radius = 22.5f;
  barrel[Blued].Turned({{Breech, 0},
                        {Breech, 11},
                        {340, 11},
                        {340, Radius - 1, 1},
                        {366, Radius - 1, 0.5f},
                        {366, Radius, 1},
                        {Muzzle - 30, Radius, 0.6f},
                        {Muzzle - 30, Radius - 0.8f, 0.3f},
                        {Muzzle - 28, Radius - 0.8f, 0.3f},
                        {Muzzle - 28, Radius, 0.6f},
                        {Muzzle - 3, Radius, 3},
                        {Muzzle, 16, 1},
                        {Muzzle, 6.4f, 1},
                        {Muzzle - 12, 6.4f}});
  Details::Bore(barrel, Muzzle, 6.4f);
  for (const float x : {352.0f, 380.0f}) {  // rings below the rear sight
    barrel[Blued].Turned({{x, 0}, {x, Radius + 1.6f, 0.8f}, {x + 9, Radius + 1.6f, 0.8f}, {x + 9, 0}});
    Details::Screw(barrel, Steel, {x + 4.5f, -6}, 2, Radius + 0.6f, On::Sides, x);
  }
  const Vector3 notch = IronSights::AddTangent(barrel, Blued, 346, 396, Radius + 1);
  IronSights::AddPost(barrel, Blued, Muzzle - 44, Radius + 0.6f, notch.y);
  model.eye = IronSights::BehindNotch(notch);
  RifleDetails::SlingLoop(barrel, {388, -Radius, 0}, 9);
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  stock.movement = {.way = {-70, 0, 0}};
  const size_t wood = stock.Count();
  stock[Walnut].Plate({{4, 11, 3},
                       {5, -31, 6},
                       {24, -34, 8},
                       {14, -50, 14},
                       {-6, -102, 30},
                       {-16, -124, 12},
                       {-50, -128, 14},
                       {-84, -118, 30},
                       {-236, -146, 12},
                       {-246, -142, 9},
                       {-246, -8, 10},
                       {-150, -2, 60},
                       {-50, 6, 60}},
                      -17, 17, {8, 12, 4, 0.8f},
                      {{{-24, -34, 14},
                        {-70, -27, 22},
                        {-196, -37, 18},
                        {-212, -52, 16},
                        {-212, -108, 14},
                        {-194, -114, 16},
                        {-94, -94, 20},
                        {-62, -98, 16},
                        {-46, -90, 14}}});
  stock.Bend(wood, [](Vector3 at) {  // a slim neck, a wide butt
    return WithZ(at, at.z * (1 + 0.2f * std::clamp((-at.x - 60) / 180, 0.0f, 1.0f)));
  });
  stock[Rubber].Plate({{-242, -148, 8}, {-242, -6, 8}, {-260, -8, 10}, {-265, -76, 60}, {-260, -144, 10}},
                      -20, 20, {6, 9, 3});
  stock[Blued].Plate({{-14, 10, 3}, {6, 12, 2}, {6, -31, 2}, {-6, -31, 6}}, -14, 14, {2, 3, 2});
  Details::Screw(stock, Steel, {-4, -18}, 3, 14, On::Sides, 50);
  RifleDetails::SlingLoop(stock, {-190, -136, 0}, 9);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  magazine.movement = {.way = {4, -95, 0}};
  magazine[Polymer].Plate(
      {{124, -14, 1}, {184, -14, 1}, {185, -60, 30}, {190, -92, 4}, {130, -100, 4}, {124, -60, 30}}, -12, 12,
      {2.6f, 3, 2});
  for (int i = 0; i < 3; ++i) {
    const float x = 133 + 16 * static_cast<float>(i);
    magazine[Polymer].OnSides({{x, -36, 3}, {x + 8, -36, 3}, {x + 12, -86, 3}, {x + 4, -86, 3}}, 12, 1.2f,
                              {1.6f, 1.2f, 1});
  }
  magazine[Polymer].Plate({{128, -96, 2}, {192, -88, 2}, {193, -94, 2}, {129, -102, 2}}, -13.4f, 13.4f,
                          {1.4f, 1.6f, 2});
  RifleDetails::TopCartridge(magazine, Polymer, Cartridges::Subsonic9x39, {128, -10});
}

}  // namespace

Model Tables::Vintorez() {
  Model model;
  AddReceiver(model);
  AddCover(model);
  AddSilencer(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
