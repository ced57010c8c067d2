// Suppressors. They begin at the muzzle and cover what is on it.
#include "content/items/Item.h"
#include "content/weapons/Details.h"

using enum Finish;

namespace {

// Radius of the hole that the bullet leaves by, the same in all of these.
constexpr float Mouth = 5;

// The muzzle is at 0, and the collar reaches 24 behind it. The outline ends inside the mouth, 14
// back from the front, and so leaves the hole open to look into.
Part& AddTube(Model& model, Finish finish, float length, float radius) {
  Part& tube = model.Add("Tube");
  tube[finish].Turned({{-24, 0},
                       {-24, 11.4f, 1},
                       {-12, 12.4f, 2},
                       {-6, radius, 3},
                       {length, radius, 2.4f},
                       {length, Mouth + 4, 1},
                       {length - 3, Mouth, 0.6f},
                       {length - 14, Mouth}},
                      0, 0, 48);
  Details::Bore(tube, length - 3, Mouth);
  return tube;
}

// Grooves around it, for the hand that screws it on.
void AddGrooves(Part& tube, float from, int count, float radius) {
  // Each is a whole disc 0.05 wider than the tube, so only a dark band 1.2 wide shows. The radius
  // must be that of the surface at this place: the rifle's passes its sleeve's 22 and not the
  // tube's 20. Its four start at 5, 11, 17 and 23, and end before the sleeve does at 26.
  for (int i = 0; i < count; ++i) {
    const float at = from + 6 * static_cast<float>(i);
    tube[Bore].Turned({{at, 0}, {at, radius + 0.05f}, {at + 1.2f, radius + 0.05f}, {at + 1.2f, 0}}, 0, 0, 40);
  }
}

// Deeper below the bore than above it, so that a pistol's sights stay free.
void AddCondor(Model& model) {
  constexpr float Length = 172;
  Part& tube = model.Add("Tube");
  // Reaches 15 above the bore and 27 below it.
  tube[Anodised].Bar({{-12, 15, 5},
                      {12, 15, 5},
                      {17, 6, 8},
                      {17, -18, 9},
                      {9, -27, 8},
                      {-9, -27, 8},
                      {-17, -18, 9},
                      {-17, 6, 8}},
                     -4, Length, {1.6f, 2.2f, 3}, {Circle(0, 0, Mouth)});
  tube[Anodised].Turned({{-20, 0}, {-20, 10.8f, 1}, {-2, 12, 1}, {-2, 0}}, 0, 0, 32);
  // A dark disc that closes the hole 16 behind the front. It is 0.1 wider than the hole, so that
  // its edge is hidden in the wall.
  tube[Bore].Turned(
      {{Length - 16, 0}, {Length - 16, Mouth + 0.1f}, {Length - 15, Mouth + 0.1f}, {Length - 15, 0}});
  for (int i = 0; i < 3; ++i)
    tube[Anodised].OnSides(
        Box(16, -16 + 8 * static_cast<float>(i), Length - 18, -12.4f + 8 * static_cast<float>(i), 1.6f),
        16.6f, 1, {0.8f, 0.9f, 2});
  Details::Engrave(tube, "9 MM", {Length - 34, -20}, 4, 15.6f, Details::On::Left);
}

// Flatter above the bore than below it, so that a pistol's sights stay free.
void Flatten(Part& tube) {
  // What is above 12 keeps 0.3 of its height: a radius of 17.5 comes down to 13.65. Bending from 0
  // takes in the whole part as it is by then, so this must be called last, after the grooves.
  constexpr float From = 12, Left = 0.3f;
  tube.Bend(0, [](Vector3 at) { return at.y > From ? WithY(at, From + (at.y - From) * Left) : at; });
}

void AddSmallSuppressor(Model& model) {
  Part& tube = AddTube(model, Phosphated, 158, 17.5f);
  AddGrooves(tube, 6, 3, 17.5f);
  Flatten(tube);
}

void AddRifleSuppressor(Model& model) {
  Part& tube = AddTube(model, Phosphated, 206, 20);
  // A wider sleeve at the rear, which carries the grooves.
  tube[Phosphated].Turned({{0, 0}, {0, 22, 1.4f}, {26, 22, 1.4f}, {26, 0}}, 0, 0, 48);
  AddGrooves(tube, 5, 4, 22);
  Flatten(tube);
}

void AddSocom(Model& model) {
  Part& tube = AddTube(model, Stainless, 186, 16);
  tube[Anodised].Turned({{34, 0}, {34, 16.5f, 0.6f}, {170, 16.5f, 0.6f}, {170, 0}}, 0, 0, 48);
  AddGrooves(tube, 4, 4, 16);
  Flatten(tube);
}

const Item Rows[] = {
    {"SMGSuppressor", AddSmallSuppressor},
    {"ARSuppressor", AddRifleSuppressor},
    {"OspreySuppressor", AddCondor},
    {"SOCOMSuppressor", AddSocom},
};

}  // namespace

std::span<const Item> ItemTables::Muzzles() { return Rows; }
