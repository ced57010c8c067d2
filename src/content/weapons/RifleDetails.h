// What long weapons have in common: ports, guards, grips, legs, lids. Millimetres, as all tables here.
#pragma once

#include "content/weapons/Cartridge.h"

namespace RifleDetails {

// A flat-sided receiver with an ejection port on its right.
void Housing(Part& part, Finish finish, const Outline& whole, float side, Edge edge, const Outline& port,
             float deep = 5);

// A band from its back to its front below a surface, open in the middle.
void TriggerGuard(Part& part, Finish finish, float from, float to, float top, float bottom,
                  float halfWidth = 6);

// The next cartridge in a magazine, between the lips that hold it.
void TopCartridge(Part& part, Finish lips, const Cartridge& cartridge, Vector2 head, float rise = 0.08f);

// A wire loop below a place, across the weapon or along it.
void SlingLoop(Part& part, Vector3 at, float size = 11, bool isAcross = false);

// A grip behind the trigger whose front starts below a point; it leans back.
void PistolGrip(Part& part, Finish finish, Vector2 front, float length, float lean, float halfWidth = 15);

// Two legs that lie along the barrel from their hinge, behind it if their length is negative, and swing down
// to stand.
Part& AddBipod(Model& model, Finish finish, Vector2 hinge, float length, float apart);
// One of a bipod's legs, which open as it swings down. It lies in front of its hinge, or behind it.
Part& AddLeg(Model& model, float side, Vector3 hinge, bool isBehind);

// A bent lid over a receiver. On its right it leaves a slot for a handle, and from the port on an opening for
// the cases.
struct Lid {
  float from, slot, port, to;  // along the weapon
  float halfWidth, foot, top;
};
void Cover(Part& part, Finish finish, const Lid& lid);
// The block behind the barrel, which closes a lid's front.
void Trunnion(Part& part, Finish finish, const Lid& lid, float to);

// The receiver of a bolt-action rifle around its bolt, open on the right between its two bridges.
struct Action {
  float from, port, portEnd, to;  // along the weapon
  float halfWidth, low, top;
  float round;  // of its upper corners
};
void OpenReceiver(Part& part, Finish finish, const Action& action);
// Closed it points down; it leaves the bolt at one place of it and ends in a ball.
Part& AddBoltHandle(Model& model, float root, Vector3 ball, float ballRadius);

}  // namespace RifleDetails
