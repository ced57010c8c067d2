// Plays a run as a player does: turns to what is up, raises the weapon, fires and reloads.
#pragma once

#include <functional>
#include <limits>
#include <memory>

#include "app/RangeHands.h"
#include "engine/math/Random.h"
#include "engine/object/SceneObject.h"

class TargetHandler;

class Shooter {
 public:
  // How well somebody aims.
  struct Skill {
    float hits = 1;      // of the shots are aimed at the target, and the others beside it
    float reaction = 0;  // seconds until a target that rises is noticed
    float turning = std::numeric_limits<float>::infinity();  // degrees a second
    float pull = 0;  // seconds until the finger leaves the trigger again
    int luck = 1;    // by which each player misses other shots
  };
  static const Skill Person;  // a player with some practice

  struct Habits {
    bool shoots = true;
    bool shootsCivilians = false;                                // and nobody else
    bool hasTouchScreen = false;                                 // or a mouse
    bool raisesWeapon = true;                                    // or shoots from the hip
    float leavesAfter = std::numeric_limits<float>::infinity();  // seconds of the run
    Skill skill = {};
    double frame = 1.0 / 60;  // seconds that each one takes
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
    float upFor = 0;                   // seconds
    bool isHostageToTheRight = false;  // so that shots that miss go to the left
  };

  Mark Choose() const;
  static bool IsHostageToTheRightOf(const TargetHandler& target);
  static Mark ChooseZombie();
  static Mark ChooseAtFair();
  void UseWeapon();
  void Notice(const Mark& mark);
  bool AimAt(const Mark& mark);
  void LetGo();

  Habits habits_;
  std::unique_ptr<RangeHands> hands_;
  Ref<SceneObject> target_;
  int firedBefore_ = 0;  // in the run, at other targets
  int firedInAll_ = 0;   // in the run, up to the last pull
  float lastPull_ = -1, noticedAt_ = 0;
  bool pulls_ = false;
  SeededRandom luck_;   // the game's own is left alone
  bool isOff_ = false;  // the next shot passes the target
};

inline constexpr Shooter::Skill Shooter::Person{.hits = 0.7f, .reaction = 0.3f, .turning = 90, .pull = 0.1f};
