// Magazines. Their front upper edge lies at the origin, inside the weapon's well.
#include "content/items/Item.h"
#include "content/weapons/Cartridge.h"

using enum Finish;

namespace {

// The part that goes into the well: so long along the weapon, half as wide, and so high.
struct Neck {
  float length, halfWidth, high;
  const Cartridge* cartridge = nullptr;  // that lies on top
};
constexpr Neck Pistol{33, 10.6f, 96, &Cartridges::Pistol9x19},
    BelowBothHands{33, 10.6f, 132, &Cartridges::Pistol9x19},  // that hold a pistol
    Submachine{36, 11.4f, 74, &Cartridges::Pistol9x19}, Rifle{62, 11.6f, 64, &Cartridges::Rifle556x45},
    FullPower{84, 12.8f, 58, &Cartridges::Rifle556x45}, HighUp{84, 12.8f, 168},
    Short{38, 11, 48, &Cartridges::Auto45}, Shotgun{68, 14.5f, 30};

Part& AddNeck(Model& model, Finish finish, const Neck& neck, std::string name = "Magazine") {
  Part& magazine = model.Add(std::move(name));
  magazine[finish].Plate(
      {{-neck.length, -neck.high, 1}, {0, -neck.high, 1}, {0, -4, 2}, {-3, -1, 2}, {-neck.length, 0, 3}},
      -neck.halfWidth, neck.halfWidth, {2, 2.6f, 3});
  const Vector3 base{-neck.length + 2.5f, 1.5f, -1.5f};
  if (neck.cartridge) neck.cartridge->AddTo(model.Add("NextRound", base), base);
  return magazine;
}

// Cartridges stand around its axis, which lies along the weapon.
void AddDrum(Part& magazine, Finish finish, float from, float to, float radius, float height,
             float aside = 0) {
  magazine[finish].Turned({{from, 0},
                           {from, radius - 4, 3},
                           {from + 4, radius, 3},
                           {to - 4, radius, 3},
                           {to, radius - 4, 3},
                           {to, 0}},
                          height, aside, 56);
  magazine[finish].Turned(
      {{from - 2, 0}, {from - 2, radius * 0.3f, 1}, {to + 2, radius * 0.3f, 1}, {to + 2, 0}}, height, aside,
      32);
  for (const float ring : {0.5f, 0.74f})
    magazine[finish].Turned({{from - 1, radius * ring},
                             {from - 1, radius * ring + 3, 0.8f},
                             {to + 1, radius * ring + 3, 0.8f},
                             {to + 1, radius * ring}},
                            height, aside, 48);
}

void AddOneDrum(Model& model, Finish finish, const Neck& neck, float radius) {
  Part& magazine = AddNeck(model, finish, neck);
  AddDrum(magazine, finish, -neck.length - 3, 3, radius, -neck.high - radius + 7);
}

// They stay so far from the weapon that one can look past them where a magazine stands on top.
void AddTwoDrums(Model& model, Finish finish, const Neck& neck, float radius) {
  Part& magazine = AddNeck(model, finish, neck);
  const float from = -neck.high - 0.4f * radius;
  magazine[finish].Bar({{-neck.halfWidth, -neck.high + 18, 3},
                        {neck.halfWidth, -neck.high + 18, 3},
                        {neck.halfWidth + 2, from, 8},
                        {radius * 1.1f, from - 12, 10},
                        {radius * 0.8f, from - radius, 14},
                        {-radius * 0.8f, from - radius, 14},
                        {-radius * 1.1f, from - 12, 10},
                        {-neck.halfWidth - 2, from, 8}},
                       -neck.length - 1, 1, {2, 2.6f, 3});
  for (const float side : {-1.0f, 1.0f})
    AddDrum(magazine, finish, -neck.length - 3, 3, radius, from - radius * 0.7f, side * radius * 1.04f);
}

// For weapons that carry it on top: there it leaves the view on one side free, where the sights are.
void AddDrumOnTop(Model& model, Finish finish, const Neck& neck, float radius) {
  Part& magazine = AddNeck(model, finish, neck, "MagazineOnTop");
  AddDrum(magazine, finish, -neck.length - 3, 3, radius, -neck.high, radius - neck.halfWidth);
}

// A box with ribs, which may be wider than its neck: four cartridges side by side.
void AddBox(Model& model, Finish finish, const Neck& neck, float length, float wide, float lean = 0) {
  Part& magazine = AddNeck(model, finish, neck);
  const float top = -neck.high + 8, bottom = -length, forward = lean * (length - neck.high);
  magazine[finish].Plate({{-neck.length - 1, top, 2},
                          {1, top, 2},
                          {1 + forward, bottom, 3},
                          {-neck.length - 1 + forward, bottom, 3}},
                         -wide, wide, {2.4f, 3.2f, 3});
  for (int i = 0; i < 3; ++i) {
    const float at = -neck.length * (0.82f - 0.28f * static_cast<float>(i));
    magazine[finish].OnSides({{at, top - 12, 2},
                              {at + neck.length * 0.14f, top - 12, 2},
                              {at + neck.length * 0.14f + forward * 0.9f, bottom + 14, 2},
                              {at + forward * 0.9f, bottom + 14, 2}},
                             wide, 1.3f, {1, 1.2f, 2});
  }
  magazine[Polymer].Plate({{-neck.length - 4 + forward, bottom + 5, 2},
                           {4 + forward, bottom + 5, 2},
                           {4 + forward, bottom - 5, 3},
                           {-neck.length - 4 + forward, bottom - 5, 3}},
                          -wide - 1.6f, wide + 1.6f, {1.6f, 2, 3});
}

const Item Rows[] = {
    {"Drum556", [](Model& m) { AddTwoDrums(m, Polymer, Rifle, 44); },
     .variants = {{"Large",
                   [](Model& m) {
                     AddTwoDrums(m, Polymer, FullPower, 52);
                     AddDrumOnTop(m, Polymer, HighUp, 62);
                   }}}},
    {"SMGDrum", [](Model& m) { AddTwoDrums(m, Phosphated, Submachine, 42); }},
    {"PistolDrum", [](Model& m) { AddTwoDrums(m, Phosphated, BelowBothHands, 38); },
     .variants = {{"Small", [](Model& m) { AddTwoDrums(m, Phosphated, Short, 38); }}}},
    {"Pistol50Drum", [](Model& m) { AddOneDrum(m, Phosphated, BelowBothHands, 46); },
     .variants = {{"Small", [](Model& m) { AddOneDrum(m, Phosphated, Short, 46); }}}},
    {"SMG50Drum", [](Model& m) { AddOneDrum(m, Phosphated, Submachine, 50); }},
    {"Extended9mm", [](Model& m) { AddBox(m, Blued, Pistol, 192, 11.2f); },
     .variants = {{"Small", [](Model& m) { AddBox(m, Blued, Short, 150, 11.2f); }}}},
    {"Quad60", [](Model& m) { AddBox(m, Polymer, Rifle, 196, 18.5f, 0.12f); },
     .variants = {{"Large", [](Model& m) { AddBox(m, Polymer, FullPower, 214, 21, 0.06f); }}}},
    {"Quad100", [](Model& m) { AddBox(m, Polymer, Rifle, 286, 18.5f, 0.16f); },
     .variants = {{"Large", [](Model& m) { AddBox(m, Polymer, FullPower, 300, 21, 0.08f); }}}},
    {"XMagCompact", [](Model& m) { AddBox(m, Polymer, Shotgun, 168, 16); }},
    {"XMag", [](Model& m) { AddOneDrum(m, Polymer, Shotgun, 74); }},
};

}  // namespace

std::span<const Item> ItemTables::Magazines() { return Rows; }
