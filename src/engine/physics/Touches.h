// Who touches whom, so that each beginning and end is told once, to the components on both sides.
#pragma once

#include <map>
#include <set>
#include <utility>
#include <vector>

#include "engine/object/Ref.h"
#include "engine/physics/Physics.h"

class Simulation;
class btCollisionObject;

class Touches {
 public:
  // What the last step has changed. Callbacks may destroy whatever they like.
  void Tell(Simulation& simulation);

 private:
  using Key = std::pair<int, int>;  // the colliders' ids, the smaller one first
  struct Meeting {
    Ref<Collider> a, b;
  };

  std::vector<Contact> FindContacts(Simulation& simulation);
  std::vector<Meeting> FindLeft(Simulation& simulation);
  std::vector<Meeting> FindEntered(Simulation& simulation);

  std::set<Key> contacts_;
  std::map<Key, Meeting> inTriggers_;
};
