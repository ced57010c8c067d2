// What weapons are aimed with: notches, holes and posts. The tip of the front sight is as high over the bore
// as the hole's middle, or as the notch's upper edge, so that the eye sees both and the target on one line.
// Millimetres, as all tables here.
#pragma once

#include "content/modelling/Model.h"

namespace IronSights {

// Where the eye is: close to a hole, and farther behind a notch. It also stays behind a bolt that is drawn,
// and behind a receiver that would fill the view.
Vector3 BehindHole(Vector3 hole);
Vector3 BehindNotch(Vector3 notch, float far = 250);
Vector3 AtArmsLength(Vector3 notch);

// Rounder than other holes, since the eye comes close.
Outline Hole(float height, float aside = 0, float radius = 3.2f);

// A leaf that ends in a ring around its hole, which hides little of what is around the target.
struct Leaf {
  float bottom, hole, halfWidth = 7, aside = 0;
};
void AddLeaf(Part& part, Finish finish, float from, float to, const Leaf& leaf);

// A blade with a notch, from one place along the weapon to another.
struct Notch {
  float bottom, top, halfWidth, halfNotch = 2.6f, deep = 4.4f;
};
void AddNotch(Part& part, Finish finish, float from, float to, const Notch& notch);

// A leaf on a ramp with a slider, which rises for far targets. It hinges at its front. Returns its notch.
Vector3 AddTangent(Part& part, Finish finish, float from, float to, float surface);
// A post between two ears.
void AddPost(Part& part, Finish finish, float at, float surface, float tip);

// One that folds down, modelled upright: its foot belongs to another part.
enum class End { Front, Rear };
void AddFolding(Model& model, Part& foot, End end, float at, float rail, float height);

}  // namespace IronSights
