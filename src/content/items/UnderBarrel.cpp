// Grips, legs, lamps and whatever else hangs on a rail. They are modelled upright on it, however it faces.
#include "content/items/Fittings.h"
#include "content/weapons/Details.h"

using enum Finish;
using Fittings::Clamp;

namespace {

constexpr Movement Lengthwise{.turn = {90, 0, 0}};  // handholds that are taken from below

void AddFoldingGrip(Model& model) {
  Part& base = model.Add("Base");
  Clamp(base, Polymer, -28, 28, 9);
  for (const float side : {-1.0f, 1.0f})
    base[Polymer].Plate({{-14, 5, 2}, {14, 5, 2}, {10, 22, 8}, {-10, 22, 8}}, side * 12 - 2.4f,
                        side * 12 + 2.4f, {1, 1.2f, 2});
  Part& grip = model.Add("Z_Hinge", {0, 16, 0});
  grip.movement = {.turn = {-86, 0, 0}};
  Fittings::Handle(grip, Polymer, 0, 10, 100, 14);
  model.Add("Handhold", {0, 48, 0}, "Z_Hinge");
  Details::Pin(grip, Steel, {0, 16}, 3.4f, 14.2f);
}

// It hangs in front of its rail's middle, since a magazine or a trigger guard is behind that.
void AddAngledGrip(Model& model) {
  Part& grip = model.Add("Grip");
  Clamp(grip, Polymer, -32, 72, 7);
  grip[Polymer].Plate(
      {{-40, 5, 3}, {82, 5, 3}, {80, 13, 4}, {46, 24, 40}, {2, 46, 14}, {-16, 46, 8}, {-40, 24, 10}}, -14, 14,
      {4, 6, 4});
  for (int i = 0; i < 5; ++i) {
    const float x = 6 + 11 * static_cast<float>(i);
    grip[Polymer].OnSides({{x, 12, 1},
                           {x + 5, 12, 1},
                           {x, 32 - 3.2f * static_cast<float>(i), 1},
                           {x - 5, 32 - 3.2f * static_cast<float>(i), 1}},
                          13.6f, 1.2f, {0.8f, 1, 2});
  }
  model.Add("Handhold", {24, 24, 0}).movement = Lengthwise;
}

// Two legs lie along the rail, swing out, and open.
struct Legs {
  float length, thick;
  Finish finish;
  float foot;  // radius
};

void AddLeg(Part& leg, const Legs& legs, Vector3 from, float length) {
  leg[legs.finish].Turned({{from.x - 4, 0},
                           {from.x - 4, legs.thick, 1},
                           {from.x + length * 0.58f, legs.thick, 0.6f},
                           {from.x + length * 0.58f, legs.thick * 1.25f, 0.6f},
                           {from.x + length * 0.64f, legs.thick * 1.25f, 0.6f},
                           {from.x + length * 0.64f, legs.thick * 0.74f, 0.4f},
                           {from.x + length - 8, legs.thick * 0.74f, 0.4f},
                           {from.x + length - 8, 0}},
                          from.y, from.z, 16);
  leg[Rubber].Turned({{from.x + length - 10, 0},
                      {from.x + length - 10, legs.foot, 2},
                      {from.x + length, legs.foot * 0.8f, 3},
                      {from.x + length, 0}},
                     from.y, from.z, 16);
}

void AddBipod(Model& model, const Legs& legs) {
  Part& base = model.Add("Base");
  Clamp(base, legs.finish, -24, 24, 9);
  base[legs.finish].Plate({{-14, 6, 2}, {14, 6, 2}, {9, 26, 6}, {-9, 26, 6}}, -9, 9, {1.4f, 1.8f, 2});
  Part& hub = model.Add("Z_Hinge", {0, 20, 0});
  hub.movement = {.turn = {82, 0, 0}};
  hub[legs.finish].Plate(Circle(0, 20, 8), -21, 21, {1.4f, 1.8f, 2});
  hub[legs.finish].Sheet(Box(-6, -21, 12, 21, 3), 14, 26, {1.2f, 1.4f, 2});
  for (const float side : {-1.0f, 1.0f}) {
    const Vector3 at(12, 20, side * 15);
    Part& leg = model.Add(side < 0 ? "LegRight" : "LegLeft", at, "Z_Hinge");
    leg.movement = {.turn = {9, side * -12, 0}};
    AddLeg(leg, legs, at, legs.length);
    constexpr float Apart = 0.1f, Away = 0.11f;  // the legs are never closed, and hang clear of the weapon
    leg.Bend(0, [=](Vector3 foot) {
      const float out = foot.x - at.x;
      return foot + Vector3(0, Away * out, side * Apart * out);
    });
  }
}

// Each leg hangs on a hinge of its own and can be made longer.
void AddTacticalBipod(Model& model) {
  constexpr Legs Thin{150, 5.6f, Anodised, 8};
  Part& base = model.Add("Base");
  Clamp(base, Anodised, -26, 26, 9);
  base[Anodised].Sheet({{-18, -27, 6}, {14, -27, 6}, {14, 27, 6}, {-18, 27, 6}}, 7, 18, {1.6f, 2, 3});
  constexpr float Apart = 0.1f, Away = 0.11f;
  for (const float side : {-1.0f, 1.0f}) {
    const Vector3 at(0, 14, side * 25);
    const auto spread = [=](Vector3 place) {
      return place + Vector3(0, Away * place.x, side * Apart * place.x);
    };
    const std::string hinge = side < 0 ? "Z_RHinge" : "Z_LHinge";
    Part& leg = model.Add(hinge, at);
    leg.movement = {.turn = {84, 0, 0}};
    leg[Anodised].Plate(Circle(0, 14, 8), at.z - 5, at.z + 5, {1, 1.2f, 2});
    leg[Anodised].Turned({{0, 0}, {0, 6.4f, 1}, {100, 6.4f, 1}, {100, 0}}, 14, at.z, 16);
    leg.Bend(0, spread);
    Part& foot = model.Add(side < 0 ? "FootRight" : "FootLeft", spread({70, 14, at.z}), hinge);
    foot.movement = {.way = Vector3(52, 52 * Away, side * 52 * Apart)};
    AddLeg(foot, Thin, {30, 14, at.z}, 96);
    foot.Bend(0, spread);
  }
}

// Its legs hide in the grip, and their feet in them; a lamp sits in front.
void AddBipodGrip(Model& model) {
  Part& base = model.Add("Base");
  Clamp(base, Polymer, -24, 30, 10);
  Part& grip = model.Add("Z_Hinge", {0, 19, 0});
  grip.movement = {.turn = {-86, 0, 0}};
  Fittings::Handle(grip, Polymer, 0, 9, 92, 16);
  model.Add("Handhold", {0, 44, 0}, "Z_Hinge");
  for (const float side : {-1.0f, 1.0f}) {
    const Vector3 at(0, 70, side * 6);
    const std::string name = side < 0 ? "LegRight" : "LegLeft";
    const auto across = [side](float from, float to) {
      return side < 0 ? std::pair(-to, -from) : std::pair(from, to);
    };
    const auto [inner, outer] = across(0.6f, 11);
    Part& leg = model.Add(name, at, "Z_Hinge");
    leg.movement = {.way = {0, 28, 0}, .turn = {0, 0, side * -24}};
    leg[Anodised].Sheet(Box(-8, inner, 8, outer, 3), 36, 98, {1, 1.4f, 2});
    Part& foot = model.Add(side < 0 ? "FootRight" : "FootLeft", at, name);
    foot.movement = {.way = {0, 48, 0}};
    const auto [from, to] = across(2.4f, 9.2f);
    foot[Anodised].Sheet(Box(-5.4f, from, 5.4f, to, 2), 42, 97, {0.8f, 1, 2});
    const auto [sole, edge] = across(0.6f, 12.5f);
    foot[Rubber].Sheet(Box(-9, sole, 9, edge, 4), 94, 104, {1.6f, 2, 2});
  }
  Fittings::AddTorch(model, base, Anodised, {10, 62, 10, 19});
}

void AddTorchGrip(Model& model) {
  Part& body = model.Add("Body");
  Clamp(body, Polymer, -30, 26, 8);
  body[Polymer].Body({{-34, 34, 6, 12, 3}, {-20, 38, 5, 16, 3}, {24, 38, 5, 16, 3}, {34, 35, 8, 14, 3}}, 2,
                     28);
  Fittings::Handle(body, Polymer, -8, 30, 112, 15);
  model.Add("Handhold", {-8, 62, 0});
  Fittings::AddTorch(model, body, Anodised, {14, 68, 14.5f, 22});
}

// The lamp lies in the grip's front, the hand behind it.
void AddErgonomicLamp(Model& model) {
  Part& body = model.Add("Body");
  Clamp(body, Polymer, -40, 40, 8);
  body[Polymer].Plate({{-42, 6, 4},
                       {44, 6, 3},
                       {46, 40, 8},
                       {20, 44, 10},
                       {2, 60, 20},
                       {-6, 104, 10},
                       {-38, 104, 10},
                       {-36, 56, 30},
                       {-43, 26, 12}},
                      -15, 15, {5, 7, 4});
  for (int i = 0; i < 4; ++i)
    body[Rubber].OnSides(Box(-32, 62 + 9 * static_cast<float>(i), -8, 66 + 9 * static_cast<float>(i), 1.6f),
                         14.6f, 1.2f, {0.9f, 1, 2});
  Fittings::AddTorch(model, body, Anodised, {20, 70, 15.5f, 24});
  model.Add("Handhold", {-20, 70, 0});
}

void AddPistolLamp(Model& model) {
  Part& body = model.Add("Body");
  Clamp(body, Polymer, -22, 16, 8);
  body[Polymer].Body(
      {{-26, 26, 6, 12, 3.4f}, {-14, 30, 4, 15, 3.4f}, {16, 30, 4, 15, 3.2f}, {24, 28, 6, 13, 3}}, 2, 26);
  body[Polymer].Bar(Box(-20, 10, 20, 20, 3), -30, -22, {1.2f, 1.6f, 2});  // its switch
  Fittings::AddTorch(model, body, Anodised, {0, 44, 13.5f, 17});
}

void AddLampWithLaser(Model& model) {
  Part& body = model.Add("Body");
  Clamp(body, Anodised, -34, 30, 8);
  body[Anodised].Plate({{-38, 6, 3}, {34, 6, 3}, {34, 18, 3}, {-38, 18, 3}}, -26, 26, {2, 2.6f, 3});
  body[Anodised].Bar(Box(6, 6, 26, 24, 3), -36, 38, {1.6f, 2, 2});
  Fittings::Laser(body, 38, 17, 16);
  Fittings::AddTorch(model, body, Anodised, {-34, 60, 13, 20, -13});
}

void AddLaser(Model& model) {
  Part& body = model.Add("Body");
  Clamp(body, Anodised, -30, 30, 7);
  body[Anodised].Bar({{-16, 5, 2}, {16, 5, 2}, {16, 22, 4}, {10, 27, 4}, {-10, 27, 4}, {-16, 22, 4}}, -36, 36,
                     {1.6f, 2, 3});
  Fittings::Laser(body, 36, 15.5f, 0);
  body[Rubber].Sheet(Circle(-20, 0, 6), 26.5f, 29, {1.4f, 1.6f, 2});
  for (const float at : {6.0f, 18.0f})
    Details::Screw(body, Steel, {at, 15}, 2.4f, 16, Details::On::Sides, 30);
}

// So does its handle.
void AddBayonet(Model& model) {
  constexpr float Guard = 46;
  Part& knife = model.Add("Knife");
  Clamp(knife, Phosphated, -26, 14, 8);
  knife[Polymer].Body({{Guard - 86, 30, 10, 10, 2.6f},
                       {Guard - 72, 31, 9, 11, 2.6f},
                       {Guard - 22, 30, 10, 10.5f, 2.6f},
                       {Guard, 31, 9, 11, 2.8f}},
                      2, 24);
  knife[Phosphated].Plate(Box(Guard - 2, 5, Guard + 4, 36, 2), -9, 9, {1, 1.2f, 2});
  knife[Steel].Plate({{Guard + 2, 9, 1},
                      {Guard + 138, 9, 10},
                      {Guard + 174, 20, 1},
                      {Guard + 128, 31, 30},
                      {Guard + 2, 31, 1}},
                     -2.3f, 2.3f, {4.5f, 2, 2});
  knife[Bore].OnSides(Box(Guard + 12, 13.5f, Guard + 112, 16, 1.2f), 2.3f, 0.05f, {0.02f, 0.02f, 1});
}

// A barrel for grenades that slides forward to be loaded. It hangs in front of its rail's middle, too.
void AddLauncher(Model& model) {
  constexpr float Axis = 33, Outer = 24, Inner = 20.3f, Breech = 26, Mouth = 212;
  Part& body = model.Add("Body");
  Clamp(body, Anodised, -30, 60, 8);
  body[Anodised].Plate(
      {{-38, 6, 3}, {168, 6, 3}, {168, 13, 3}, {30, 13, 3}, {26, 56, 4}, {-4, 58, 6}, {-38, 30, 8}}, -15, 15,
      {2.4f, 3, 3});
  body[Anodised].Turned({{14, 0}, {14, 21, 3}, {Breech - 0.5f, 23, 1}, {Breech - 0.5f, 0}}, Axis, 0, 36);
  body[Anodised].Plate({{-40, 40, 3}, {6, 50, 3}, {6, 80, 8}, {-30, 80, 10}, {-40, 64, 8}}, -5, 5,
                       {1.4f, 1.8f, 2}, {{{-35, 46, 4}, {2, 54, 4}, {2, 75, 6}, {-28, 75, 7}, {-35, 62, 6}}});
  model.Add("Trigger", {-14, 48, 0})[Steel].Plate(
      {{-18, 46, 1}, {-10, 48, 1}, {-12, 60, 10}, {-6, 70, 1.5f}, {-10, 71, 1.5f}, {-18, 60, 12}}, -3.6f,
      3.6f, {1.2f, 1.6f, 2});
  Part& barrel = model.Add("Z_Slide", {Breech, Axis, 0});
  barrel.movement = {.way = {84, 0, 0}};
  barrel[Anodised].Turned({{Breech, Inner},
                           {Breech, Outer, 1},
                           {Mouth, Outer, 1.4f},
                           {Mouth, Inner, 0.6f},
                           {Breech + 0.01f, Inner}},
                          Axis, 0, 44);
  for (int i = 0; i < 9; ++i) {
    const float at = 44 + 13 * static_cast<float>(i);
    barrel[Polymer].Turned({{at, 0}, {at, Outer + 3, 1.6f}, {at + 8, Outer + 3, 1.6f}, {at + 8, 0}}, Axis, 0,
                           36);
  }
  barrel[Bore].Turned({{48, 0}, {48, Inner + 0.2f}, {49, Inner + 0.2f}, {49, 0}}, Axis, 0, 24);
  model.Add("Z_Grenade", {Breech + 2, Axis, 0}, "Z_Slide").movement = {.turn = {0, 180, 0}};
  model.Add("Z_EjectionPoint", {Mouth + 4, Axis, 0});
  model.Add("Handhold", {96, Axis, 0}).movement = Lengthwise;
}

const Item Rows[] = {
    {"FoldingGrip", AddFoldingGrip, .handled = Handled::ByTap, .isOpen = true},
    {"AFG", AddAngledGrip},
    {"Bipod",
     [](Model& m) {
       AddBipod(m, {190, 6, Anodised, 9});
     },
     .handled = Handled::AsBipod, .motions = {{"Legs", "LegLeft"}, {"Legs", "LegRight"}}},
    {"HeavyBipod",
     [](Model& m) {
       AddBipod(m, {230, 8.5f, Phosphated, 14});
     },
     .handled = Handled::AsBipod, .motions = {{"Legs", "LegLeft"}, {"Legs", "LegRight"}}},
    {"TacticalBipod", AddTacticalBipod, .handled = Handled::AsTacticalBipod,
     .motions =
         {{"Fold", "Z_LHinge"}, {"Fold", "Z_RHinge"}, {"Extend", "FootLeft"}, {"Extend", "FootRight"}}},
    {"BipodForegrip", AddBipodGrip, .handled = Handled::AsBipodGrip,
     .motions = {{"Open", "LegLeft"},
                 {"Open", "LegRight"},
                 {"Open", "FootLeft"},
                 {"Open", "FootRight"},
                 {"Fold", "Z_Hinge"}}},
    {"FlashlightErgonomic", AddErgonomicLamp},
    {"FlashlightGrip", AddTorchGrip},
    {"FlashlightPistol", AddPistolLamp},
    {"TacticalFlashlight", AddLampWithLaser},
    {"Laser", AddLaser},
    {"Bayonet", AddBayonet},
    {"M203", AddLauncher, .handled = Handled::AsLauncher,
     .motions = {{"GrenadeLoad", "Z_Slide"}, {"GrenadeReturn", "Z_Slide", true}}},
};

}  // namespace

std::span<const Item> ItemTables::UnderBarrel() { return Rows; }
