// What the fairground's mechanisms have in common: parts that move by themselves, and places on them where
// targets come. The stage's z points to the player.
#pragma once

#include "content/modelling/Outline.h"
#include "engine/object/SceneObject.h"
#include "range/targets/SideshowMechanismMotor.h"

class Cutout;
class Machinery;

namespace MovingParts {

// Paints of boards.
constexpr Colour White{0.97f, 0.95f, 0.9f}, Red{0.82f, 0.1f, 0.07f}, Yellow{1, 0.78f, 0.1f};

Ref<SceneObject> AddPart(const Ref<SceneObject>& carrier, Vector3 place, const MechanismMotion& motion);
void AddMark(const Ref<SceneObject>& carrier, Vector3 place);  // where a target comes

MechanismMotion Turning(float speed, Vector3 axis = Forward);
// Forth and back, from anywhere between the ends of its way.
MechanismMotion Swinging(float reach, float speed, float from);
MechanismMotion Gliding(Vector3 axis, float reach, float speed, float from);

float FromMiddle(int index, int count);

// A painted board with hidden things behind it, which stops shots. Its table is in centimetres.
void AddBoard(const Ref<SceneObject>& carrier, const Cutout& paint, const Outline& outline, Vector3 place,
              Vector3 solid = Zero);
// On both sides, to carry what lies between them.
void AddPosts(Machinery& frame, float high, float away, float side = 2.5f);
void AddSun(const Ref<SceneObject>& wheel, float radius);  // painted on a round board

}  // namespace MovingParts
