// Finds places for a layout's targets, so that the player can see all that may ever stand there, and hit each
// without meeting a hostage.
#pragma once

#include <optional>
#include <vector>

#include "content/ranges/Ground.h"
#include "content/ranges/Layouts.h"

class Arrangement {
 public:
  struct Target {
    Vector3 foot, hostage, way;  // the way that it may move
    std::vector<Vector3> companions;
    bool isInFront = false;  // where the player looks anyway
  };

  Arrangement(const Ground& ground, Vector3 foot, const Layouts::Layout& layout);

  std::vector<Target> Choose();
  Quaternion Facing(Vector3 foot) const;  // the player

 private:
  struct Candidate {
    Ground::Place place;
    float aside, away;  // degrees and metres
    float charm;        // of windows, roofs and places behind cover
  };

  static bool IsInFront(const Candidate& candidate);
  std::optional<Target> TakeBest(const Target* before);
  std::optional<Target> Complete(Ground::Place place) const;
  std::vector<Vector3> WaysFrom(const Ground::Place& place, Vector3 hostage) const;
  std::vector<Vector3> CompanionsOf(const Ground::Place& place, Vector3 hostage, Vector3 way) const;

  bool Sees(Vector3 foot) const;
  float RoomAt(Vector3 place) const;
  bool IsMet(Vector3 foot, Vector3 walker, Vector3 way) const;
  bool IsInLineWith(const Target& before, const Target& next) const;

  const Ground& ground_;
  Vector3 eye_;
  const Layouts::Layout& layout_;
  std::vector<Candidate> candidates_;
};
