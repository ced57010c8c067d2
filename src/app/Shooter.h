// Plays a run as a player does: turns to what is up, raises the weapon, fires and reloads.
#pragma once

#include <functional>
#include <limits>
#include <memory>

#include "app/Hands.h"
#include "engine/object/SceneObject.h"

class Shooter {
 public:
  struct Habits {
    bool shoots = true;
    bool shootsCivilians = false;                                // and nobody else
    bool hasTouchScreen = false;                                 // or a mouse
    bool raisesWeapon = true;                                    // or shoots from the hip
    float leavesAfter = std::numeric_limits<float>::infinity();  // seconds of the run
  };

  Shooter() : Shooter(Habits{}) {}
  explicit Shooter(Habits habits);

  // Until the run has ended, stands still for a lesson, or the player has had enough of it.
  void Play(const std::function<bool()>& hasHadEnough = [] { return false; });

  // Turns a little and fires, as somebody who has just been told how.
  void TryOut();

 private:
  // What the shooter aims at.
  struct Mark {
    Ref<SceneObject> object;
    Vector3 middle{0, 0, 0};
  };

  Mark Choose() const;
  static Mark ChooseAtFair();
  void UseWeapon();
  bool AimAt(const Mark& mark);
  void LetGo();

  Habits habits_;
  std::unique_ptr<Hands> hands_;
  Ref<SceneObject> target_;
  int firedBefore_ = 0;  // in the run, at other targets
  float lastShot_ = 0;
};
