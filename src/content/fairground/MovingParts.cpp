/*
 * The common kit of the rides: parts with a motor, marks for targets, and the motions, boards and
 * posts that go with them. A part can carry further parts, so motions add up along the chain.
 * Turning, Swinging and Gliding only fill in settings; AddPart copies them into a motor.
 */
#include "content/fairground/MovingParts.h"

#include <cmath>

#include "content/fairground/Booth.h"
#include "content/fairground/Machinery.h"
#include "content/targets/Cutout.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"

Ref<SceneObject> MovingParts::AddPart(const Ref<SceneObject>& carrier, Vector3 place,
                                      const MechanismMotion& motion) {
  const auto part = NewObject("Part", carrier);
  part->SetLocalPosition(place);
  static_cast<MechanismMotion&>(*part->Add<SideshowMechanismMotor>()) = motion;
  return part;
}

void MovingParts::AddMark(const Ref<SceneObject>& carrier, Vector3 place) {
  const auto mark = NewObject("Mark", carrier);
  mark->Retag("Target");
  mark->SetLocalPosition(place);
}

MechanismMotion MovingParts::Turning(float speed, Vector3 axis) {
  return {.startOnSpawn = true, .pingPong = false, .motionAxis = axis, .speed = speed};
}

// The offset is given as a share of the reach, from -1 to 1: 0.7 of 0.2 starts at 0.14.
MechanismMotion MovingParts::Swinging(float reach, float speed, float from) {
  return {.startOnSpawn = true,
          .smoothReversal = true,
          .speed = speed,
          .motionLimit_positive = reach,
          .motionLimit_negative = -reach,
          .startingOffset = from * reach};
}
MechanismMotion MovingParts::Gliding(Vector3 axis, float reach, float speed, float from) {
  // The same to and fro as a swing, but reach is now a distance along the axis and not an angle.
  MechanismMotion motion = Swinging(reach, speed, from);
  motion.translateInsteadOfRotate = true;
  motion.motionAxis = axis;
  return motion;
}

float MovingParts::FromMiddle(int index, int count) {
  // For 3 this gives -1, 0, 1, and for 4 it gives -1.5 to 1.5; dividing as integers would lose the
  // half.
  return static_cast<float>(index) - static_cast<float>(count - 1) / 2;
}

void MovingParts::AddBoard(const Ref<SceneObject>& carrier, const Cutout& paint, const Outline& outline,
                           Vector3 place, Vector3 solid) {
  const auto board = NewObject("Board");
  // Cut while the board still lies at zero without a carrier, since a cut goes by the object's
  // place.
  paint.Cut(board, outline, 1.5f);
  board->SetParent(carrier, false);
  board->SetLocalPosition(place);
  if (solid == Zero) return;
  board->Retag("Impact_Wood");
  const auto collider = board->Add<BoxCollider>();
  // Raised by half its height, so that the box stands on the board's place.
  collider->SetCentre({0, solid.y / 2, 0});
  collider->SetSize(solid);
}

void MovingParts::AddPosts(Machinery& frame, float high, float away, float side) {
  // High counts from the ground but the post starts on the stage floor: 0.85 leaves a post of 0.58
  // m.
  for (const float x : {-side, side}) frame.Post({x, Booth::Floor, -0.1f - away}, high - Booth::Floor);
}

void MovingParts::AddSun(const Ref<SceneObject>& wheel, float radius) {
  constexpr float Size = 50;
  static const Cutout sun = [] {
    Cutout board({-Size, -Size}, {Size, Size});
    board.paint.Fill(Canvas::Box({0, 0}, {200, 200}), White);
    // Changes sign sixteen times around the middle, for eight red rays. Length over 8 makes it
    // close to the true distance from a ray's edge.
    board.paint.Fill(
        [](Vector2 point) { return glm::length(point) * std::sin(std::atan2(point.x, point.y) * 8) / 8; },
        Red);
    board.paint.Fill(Canvas::Ring({0, 0}, Size - 2, 5), Yellow);
    board.paint.Fill(Canvas::Disc({0, 0}, 17), Yellow);
    board.paint.Fill(Canvas::Star({0, 0}, 14), Red);
    board.Dry();
    return board;
  }();
  const auto board = NewObject("Sun");
  sun.Cut(board, Circle(0, 0, Size - 0.5f), 2);
  board->SetParent(wheel, false);
  // The sun is painted once at 50 cm and scaled to each wheel, 0.8 for a radius of 0.4 m; its
  // thickness stays.
  board->SetLocalScale({radius * 100 / Size, radius * 100 / Size, 1});
  board->SetLocalPosition({0, 0, 0.03f});
}
