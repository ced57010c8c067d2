// What shows in the simulator how a weapon is operated, as a player follows it.
#pragma once

#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "simulator/SimManager.h"

namespace LessonPointer {

// Looks at the weapon from its front, where a way across it is seen.
inline void LookFromFront() {
  const auto pivot = Find("CenterPivot");
  pivot->SetAngles(WithY(pivot->Angles(), pivot->Angles().y - 50));
  Loop::Frame(1.0 / 60);
}

// In a third of a second, or in a twentieth, astray and beyond the end.
enum class Hand { Calm, Hasty };

inline void Drag(Finger& finger, Vector2 from, Vector2 to, Hand hand) {
  if (hand == Hand::Calm) return finger.Drag(from, to, 20);
  const Vector2 way = to - from, aside(-way.y, way.x);
  finger.Drag(from, from + 1.4f * way + 0.3f * aside, 3);
}

// Taps the weapon where the mark is, or drags along the way that the arrow goes in two seconds. False when
// neither is shown.
inline bool Follow(Finger finger = Finger(), Hand hand = Hand::Calm) {
  const auto lesson = FindFirst<SimManager>();
  const auto isShown = [&] { return lesson && (lesson->tapObj || lesson->slideObj); };
  if (!isShown()) return false;
  const auto pixelOf = [](Vector3 place) { return Vector2(SimManager::simCamera->WorldToScreen(place)); };
  const auto awaitSweep = [&](float from, float to) {
    while (lesson->slideObj) {
      const float part = Repeat(Time::real / 2, 1);
      if (part > from && part < to) return;
      Loop::Frame(1.0 / 60);
    }
  };
  if (lesson->tapObj) {
    finger.Tap(pixelOf(lesson->tapObj->Position()));
  } else if (awaitSweep(0, 0.05f); lesson->slideObj) {
    const Vector3 tip = lesson->slideObj->Position();
    awaitSweep(0.95f, 1);
    constexpr float Seen = 20;         // pixels
    constexpr float ToMiddle = 0.27f;  // of the arrow, which first lies on the part that it means
    if (!lesson->slideObj) return true;
    const Vector3 end = lesson->slideObj->Position(), start = tip - ToMiddle * Normalised(end - tip);
    if (glm::distance(pixelOf(start), pixelOf(end)) < Seen) LookFromFront();
    Drag(finger, pixelOf(start), pixelOf(end), hand);
  }
  while (finger.IsBusy()) Loop::Frame(1.0 / 60);
  for (int i = 0; lesson && lesson->inputLocked && i < 200; ++i) Loop::Frame(1.0 / 60);
  for (int i = 0; i < 40; ++i) Loop::Frame(1.0 / 60);
  return true;
}

}  // namespace LessonPointer
