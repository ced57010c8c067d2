// What the bodies of all figures are put together from: trunk, arms and legs in clothes that hang, crease and
// end in hems.
#pragma once

#include "content/clay/Bodies.h"

namespace Anatomy {

// The seat of the trousers, and a shirt or jacket over it.
struct Torso {
  int shirt, trousers;
  Vector3 lean{0, 0, 0};  // how far the shoulders are before the hips
  float broad = 1;
  float waist = 14.4f;  // half its width
  float hem = 85;       // how high the shirt ends
};
void Add(Clay& clay, const Torso& torso);

struct Arm {
  Vector3 shoulder, elbow, wrist;
  Vector3 fingers;     // which way they point
  float spread, curl;  // of the fingers
  float sleeve;        // how much of the arm it covers: 1 to the elbow, 2 to the wrist
  float thick = 1;
};
void Add(Clay& clay, Bodies::Part part, int cloth, int skin, const Arm& arm);

struct Leg {
  Vector3 hip, knee, ankle;
  float trousers = 2;  // 1 to the knee, 2 to the foot
  float turn = 0;      // of the foot, degrees outwards
  bool isTorn = false;
  bool isBooted = false;  // then the trousers end in the boot
};
void Add(Clay& clay, Bodies::Part thigh, Bodies::Part shin, int cloth, int skin, int shoe, const Leg& leg);

void PutHead(Clay& clay, Vector3 at, Vector3 turn);

// A flat piece that lies on the body, however that is formed there: pockets, buckles, patches. At x = 0 it is
// there once.
Lump& AddPatch(Clay& clay, int stuff, Vector2 at, Vector2 half, float thick);

// Around a limb that leads this way.
Lump& AddBand(Clay& clay, int stuff, Vector3 at, Vector3 way, float radius, float wide);

// A line on the clothes through these places, on both sides.
void AddSeam(Clay& clay, Vector3 colour, const std::vector<Vector2>& through, float thick = 0.22f);

}  // namespace Anatomy
