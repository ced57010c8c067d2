// Moves the parts of an object over time and calls operations on the way. Shared by all who play it.
#pragma once

#include <string>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Value.h"

struct Clip {
  struct Key {
    float time;  // seconds
    Vector3 value;
  };
  using Curve = std::vector<Key>;  // in order of time; straight lines between the keys

  struct Part {
    std::string path = {};  // below the object that plays the clip; empty for that object itself
    Curve positions = {};   // local
    Curve angles = {};      // local, degrees; from 0 to 360 is a whole turn
    Curve scales = {};
  };

  struct Event {
    float time;
    std::string operation;  // called by name on the object that plays the clip
    Value value = {};
  };

  std::string name = {};
  float length = 0;  // seconds
  bool loops = false;
  std::vector<Part> parts = {};
  std::vector<Event> events = {};
};
