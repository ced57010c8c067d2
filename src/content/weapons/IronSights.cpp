/*
 * Builds sights out of simple shapes and works out where the eye belongs behind them. Heights are
 * measured from the bore and x grows towards the muzzle, so the eye is placed by subtracting from
 * x alone. AddLeaf cuts its opening with Hole, AddTangent puts an AddNotch blade on its leaf, and
 * a rear AddFolding stands on AddLeaf. AddFolding sets the model's eye itself for a rear sight,
 * while AddTangent returns its notch and leaves the eye to the caller.
 */
#include "content/weapons/IronSights.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

using enum Finish;

Vector3 IronSights::BehindHole(Vector3 hole) { return hole - Vector3(110, 0, 0); }
Vector3 IronSights::BehindNotch(Vector3 notch, float far) { return notch - Vector3(far, 0, 0); }
Vector3 IronSights::AtArmsLength(Vector3 notch) { return notch - Vector3(280, 0, 0); }

Outline IronSights::Hole(float height, float aside, float radius) {
  constexpr int Corners = 12;
  constexpr float Step = glm::two_pi<float>() / Corners;
  Outline hole;
  for (int i = 0; i < Corners; ++i) {
    // The corners are pushed out so that the twelve flat sides, not the corners, touch the wanted
    // circle: a radius of 3.2 puts them at 3.2 / cos 15° = 3.31. Rounding each corner by the
    // radius then brings the outline back to the circle.
    const float angle = Step * static_cast<float>(i), away = radius / std::cos(Step / 2);
    hole.push_back({aside + away * std::cos(angle), height + away * std::sin(angle), radius});
  }
  return hole;
}

void IronSights::AddLeaf(Part& part, Finish finish, float from, float to, const Leaf& leaf) {
  constexpr float Ring = 5.3f, Neck = 4.6f, Shoulder = 7.6f;  // its radius, and how far below the hole
  const auto [bottom, hole, wide, aside] = leaf;
  // The two upper corners are rounded by 5.2, just under half the head's width of 10.6, so the
  // arcs form a ring and still do not run into each other. The bottom has to lie more than 7.6
  // below the hole, or the outline folds over itself.
  part[finish].Bar({{aside - wide, bottom, 0.4f},
                    {aside + wide, bottom, 0.4f},
                    {aside + wide, hole - Shoulder, 1.6f},
                    {aside + Ring, hole - Neck, 1.6f},
                    {aside + Ring, hole + Ring, Ring - 0.1f},
                    {aside - Ring, hole + Ring, Ring - 0.1f},
                    {aside - Ring, hole - Neck, 1.6f},
                    {aside - wide, hole - Shoulder, 1.6f}},
                   from, to, Crisp, {Hole(hole, aside)});
}

void IronSights::AddNotch(Part& part, Finish finish, float from, float to, const Notch& notch) {
  part[finish].Bar({{-notch.halfWidth, notch.bottom},
                    {notch.halfWidth, notch.bottom},
                    {notch.halfWidth, notch.top, 0.8f},
                    {notch.halfNotch, notch.top, 0.2f},
                    {notch.halfNotch, notch.top - notch.deep, 0.2f},
                    {-notch.halfNotch, notch.top - notch.deep, 0.2f},
                    {-notch.halfNotch, notch.top, 0.2f},
                    {-notch.halfWidth, notch.top, 0.8f}},
                   from, to, Crisp);
}

Vector3 IronSights::AddTangent(Part& part, Finish finish, float from, float to, float surface) {
  constexpr float Slope = 0.035f;
  part[finish].Plate(
      {{from, surface - 2, 1}, {to + 6, surface - 2, 1}, {to + 4, surface + 5, 3}, {from, surface + 3, 1}},
      -9, 9, {1, 1.4f, 1});
  // Remembers where the leaf begins, so that the bend below tilts leaf, notch and slider together
  // and leaves the ramp as it is.
  const size_t leaf = part.Count();
  const float low = surface + 4, back = from - 4, top = low + 7.8f;
  part[finish].Plate(Box(back, low, to, low + 2.8f, 0.6f), -6.2f, 6.2f, {0.5f, 0.5f, 1});
  // The notch's floor is at low + 7.8 - 4.4 = low + 3.4, which clears the leaf's upper face at low
  // + 2.8.
  AddNotch(part, finish, back, from - 0.4f, {low + 1, top, 7, 3.2f});
  const float slider = Lerp(from, to, 0.55f);
  part[finish].Plate(Box(slider, low - 1, slider + 9, low + 3.8f, 1), -9.4f, 9.4f, {0.8f, 1, 1});
  part.Bend(leaf, [=](Vector3 at) { return WithY(at, at.y + (to - at.x) * Slope); });
  // This repeats the bend's formula for the notch's upper edge, and the two must stay alike. With
  // from = 100 and to = 150, back is 96 and the edge rises by 54 * 0.035 = 1.89, while the front
  // end at x = 150 stays put.
  return {back, top + (to - back) * Slope, 0};
}

void IronSights::AddPost(Part& part, Finish finish, float at, float surface, float tip) {
  const float top = tip + 4;
  part[finish].Plate({{at - 11, surface - 2, 1},
                      {at + 11, surface - 2, 1},
                      {at + 9, surface + 5, 3},
                      {at - 9, surface + 5, 3}},
                     -8, 8, {1.2f, 1.6f, 1});
  for (const float side : {-1.0f, 1.0f}) {
    const size_t ear = part.Count();
    part[finish].Plate(
        {{at - 9, surface + 3, 1}, {at + 9, surface + 3, 1}, {at + 6, top, 4}, {at - 6, top, 4}},
        side * 6.4f - 1.3f, side * 6.4f + 1.3f, {0.7f, 0.7f, 1});
    part.Bend(ear, [=](Vector3 place) {
      // Only the upper half of an ear curves outwards, and ever more steeply: with 20 between
      // surface and top, the ear's tip is 10 above the middle and moves 100 * 0.012 = 1.2 aside.
      const float up = std::max(0.0f, place.y - Lerp(surface, top, 0.5f));
      return WithZ(place, place.z + side * up * up * 0.012f);
    });
  }
  part[finish].Sheet(Circle(at, 0, 1.3f), surface + 3, tip, {0.3f, 0.3f, 1});
  part[finish].Sheet(Circle(at, 0, 3), surface + 3, surface + 8, {0.5f, 0.5f, 1});
}

void IronSights::AddFolding(Model& model, Part& foot, End end, float at, float rail, float height) {
  constexpr float Side = 7.4f, Post = 1.1f, Thick = 2.2f;
  const bool isFront = end == End::Front;
  const float axis = rail + 4.6f, top = height + 3.4f;
  foot[Blued].Bar({{-11.2f, rail - 4.5f, 0.6f},
                   {11.2f, rail - 4.5f, 0.6f},
                   {11.2f, rail + 0.5f, 1},
                   {8.6f, rail + 3.4f, 1},
                   {-8.6f, rail + 3.4f, 1},
                   {-11.2f, rail + 0.5f, 1}},
                  at - 8, at + 8, {0.8f, 1, 3});
  for (const float side : {-9.2f, 9.2f}) {
    foot[Blued].Plate(
        {{at - 5, rail + 1}, {at + 5, rail + 1}, {at + 4, rail + 7.6f, 3}, {at - 4, rail + 7.6f, 3}},
        side - 1.4f, side + 1.4f, Crisp);
  }
  // The leaf is a part of its own with its pivot on the hinge's axis, so it can fold while the
  // foot stays with the part it was given.
  Part& leaf = model.Add(isFront ? "FrontSight" : "RearSight", {at, axis, 0});
  leaf.movement = {.turn = {isFront ? 86.0f : -86.0f, 0, 0}};
  // The hinge reaches 7.6 to each side, and the foot's cheeks begin at 9.2 - 1.4 = 7.8, which
  // leaves 0.2 for it to turn in.
  leaf[Blued].Plate(Circle(at, axis, 2.6f), -7.6f, 7.6f, {0.4f, 0.4f, 2});
  if (isFront) {  // a post between two ears
    leaf[Blued].Bar({{-Side, axis, 0.5f},
                     {Side, axis, 0.5f},
                     {Side + 0.6f, top, 1.4f},
                     {Side - 2, top, 0.8f},
                     {Side - 3, axis + 5, 2},
                     {Post, axis + 5, 0.4f},
                     {Post, height, 0.3f},
                     {-Post, height, 0.3f},
                     {-Post, axis + 5, 0.4f},
                     {3 - Side, axis + 5, 2},
                     {2 - Side, top, 0.8f},
                     {-Side - 0.6f, top, 1.4f}},
                    at - Thick, at + Thick, Crisp);
    // A front sight leaves model.eye alone, so front and rear may be added in either order.
    return;
  }
  AddLeaf(leaf, Blued, at - Thick, at + Thick, {axis, height, Side});
  model.eye = BehindHole({at, height, 0});
}
