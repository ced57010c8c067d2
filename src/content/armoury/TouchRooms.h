// Where a finger takes hold of a weapon's parts. Empty for a part that the weapon doesn't have.
#pragma once

#include <string_view>

#include "content/armoury/Measures.h"
#include "content/armoury/Mechanics.h"

class TouchRooms {
 public:
  TouchRooms(const Model::Built& built, const Mechanics& mechanics)
      : built_(built), measures_(built), mechanics_(mechanics) {}

  bool HasLid() const;  // over the feed

  Bounds Grip() const;  // what the hand draws
  Bounds ToDraw() const;
  Bounds BoltInPort() const;  // of a bolt that is seen from the side, and has its handle elsewhere
  Bounds ToReload() const;
  Bounds ToLiftLid() const;
  Bounds Trigger() const;
  Bounds OfLever(std::string_view part) const;        // a safety or selector
  Bounds ThroughWeapon(std::string_view part) const;  // what is on the far side, from both

 private:
  Bounds StandingOut(Bounds part, float before) const;
  Bounds ToPull(Bounds magazine) const;

  const Model::Built& built_;
  Measures measures_;
  const Mechanics& mechanics_;
};
