// A weapon in the simulator, on which hands do what they are told.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "MountedItem.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "try_hands/Hand.h"

namespace Trying {

struct Movement {
  std::string kind;
  std::string held;                    // the touch box's object ...
  Vector3 heldAt{0, 0, 0};             // ... which is the nearest one of that name to this place
  Vector3 from{0, 0, 0}, to{0, 0, 0};  // in the world; a tap goes nowhere
  std::string leaves = {};             // the weapon so
  bool isAsked = true;
  bool isShown = false;  // by a lesson, on the side that the player sees
};

class Bench {
 public:
  Bench() = default;
  Bench(const Bench&) = delete;
  Bench& operator=(const Bench&) = delete;
  ~Bench() { Clear(); }

  void Take(const Row<Weapon>& model, const MountedItem& mounted);
  // Does it from the side that the hand is on, or from where it can be done more easily. False when it can't
  // be.
  bool Do(const Movement& movement, const Hand& hand);
  std::string State() const;

  static Ref<SceneObject> BoxOf(const Movement& movement);
  const Ref<SceneObject>& Control() const { return control_; }

  Ref<SimWeaponManager> weapon;
  Ref<SimManager> loop;
  std::string_view effect;  // of the last movement, beyond what can be seen

 private:
  struct Pose {
    Ref<SceneObject> part;
    Vector3 place;
    Quaternion rotation;
    bool isOn;
  };

  void Clear();
  bool Do(const Movement& movement, const Hand& hand, float room);
  void Remember(const Ref<SceneObject>& whole);
  void LookFrom(float yaw, float tilt) const;
  void Settle(int rate) const;

  Ref<SceneObject> control_;
  std::vector<Pose> poses_;
};

}  // namespace Trying
