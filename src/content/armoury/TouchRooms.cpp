#include "content/armoury/TouchRooms.h"

#include <algorithm>

#include "content/armoury/TouchBox.h"

namespace {

Bounds Widened(Bounds bounds, float halfWidth) {
  bounds.low.x = std::min(bounds.low.x, -halfWidth);
  bounds.high.x = std::max(bounds.high.x, halfWidth);
  return bounds;
}

}  // namespace

bool TouchRooms::HasLid() const {
  const auto cover = built_.Find("Cover");
  return cover && cover->movement && cover->movement->turn != Zero;
}

// ---- What is drawn

Bounds TouchRooms::Grip() const {
  // A bolt's handle is found wherever it stands, from all the way down to lifted.
  if (Bounds handle = measures_.Of("BoltHandle"); !handle.IsEmpty()) {
    constexpr float Lifted = 0.65f, Lowest = 0.3f;
    handle.high.y += Lifted;
    handle.low.y = std::min(handle.low.y, built_.Find("BoltHandle")->hinge.y - Lowest);
    return handle;
  }
  for (const char* part : {"Slide", "ForeEnd", "ChargingHandle", "Bolt", "EjectorRod"}) {
    if (const Bounds bounds = measures_.Of(part); !bounds.IsEmpty()) return bounds;
  }
  return {};
}

// Long enough for a finger to find, and in front of what lies beside it.
Bounds TouchRooms::ToDraw() const {
  constexpr float Shortest = 0.8f;
  Bounds grip = Grip();
  if (grip.IsEmpty() || !measures_.Of("Slide").IsEmpty()) return grip;
  const float missing = std::max(0.0f, Shortest - grip.Size().z);
  grip.low.z -= missing / 2;
  grip.high.z += missing / 2;
  return Widened(grip, 0.35f);
}

Bounds TouchRooms::BoltInPort() const {
  constexpr std::string_view Itself[] = {"Bolt"};
  const Bounds bolt = measures_.Of("Bolt");
  const auto isSeenFrom = [&](Vector3 side) {
    return measures_.Reach(side, bolt.Middle(), {}) > measures_.Reach(side, bolt.Middle(), Itself);
  };
  const bool hasHandle = built_.Find("ChargingHandle") != nullptr && !bolt.IsEmpty();
  return hasHandle && (isSeenFrom(Right) || isSeenFrom(-Right)) ? bolt : Bounds();
}

// ---- What is beside it

// Out of the room to draw, on whichever side the part is.
Bounds TouchRooms::StandingOut(Bounds part, float before) const {
  const Bounds drawn = ToDraw();
  if (part.IsEmpty() || drawn.IsEmpty()) return part;
  if (part.low.x < 0) part.low.x = std::min(part.low.x, drawn.low.x - before);
  if (part.high.x > 0) part.high.x = std::max(part.high.x, drawn.high.x + before);
  return part;
}

// A bolt's handle is close by.
Bounds TouchRooms::Trigger() const { return StandingOut(measures_.Of("Trigger"), 0.05f); }

// Where the room to draw covers a lever, that is in front of it, but not of the trigger. One that lies on the
// handle itself is touched above it.
Bounds TouchRooms::OfLever(std::string_view part) const {
  const Bounds handle = Grip();
  Bounds lever = measures_.Of(part), room = ToDraw();
  if (lever.IsEmpty()) return lever;
  if (handle.Covers(lever, Up)) {
    lever.low.y = handle.Middle().y + TouchBox::Narrowest / 2;
    lever.high.y = lever.low.y + TouchBox::Narrowest;
    return lever;
  }
  room.low.z -= TouchBox::Narrowest;  // looked at askew
  room.high.z += TouchBox::Narrowest;
  if (!room.Covers(lever, Right)) return lever;
  // It widens away from the finger that draws.
  if (lever.Middle().y < handle.Middle().y) {
    lever.low.y = std::min(lever.low.y, lever.high.y - TouchBox::Narrowest);
  } else {
    lever.high.y = std::max(lever.high.y, lever.low.y + TouchBox::Narrowest);
  }
  return StandingOut(lever, 0.03f);
}

Bounds TouchRooms::ThroughWeapon(std::string_view part) const {
  Bounds bounds = measures_.Of(part);
  if (!bounds.IsEmpty()) bounds.low.x = std::min(bounds.low.x, -bounds.high.x);
  return bounds;
}

// ---- What is loaded

// High enough for a finger to find. Its upper end is in the weapon, but a clip stands out of the open action.
Bounds TouchRooms::ToPull(Bounds magazine) const {
  constexpr float Lowest = 0.7f, Inside = 0.3f;
  if (magazine.IsEmpty()) return magazine;
  const MagazineType type = mechanics_.magazine;
  if (type == MagazineType::Stripper) {
    magazine.high.y += Lowest;
    return Widened(magazine, 0.5f);  // in front of the slide's, which waits for it
  }
  if (type == MagazineType::Generic) magazine.high.y -= Inside * magazine.Size().y;
  const float missing = std::max(0.0f, Lowest - magazine.Size().y) / 2;
  magazine.low.y -= missing;
  magazine.high.y += missing;
  return magazine;
}

Bounds TouchRooms::ToReload() const {
  if (mechanics_.fillsItself) return {};
  if (mechanics_.magazine != MagazineType::Shotgun) return ToPull(measures_.Of("Magazine"));
  Bounds port;  // under the receiver, where shells go in
  const Vector3 below = measures_.LoadingPort();
  port.Take(below - Vector3(0.65f, 0.5f, 0.6f));
  port.Take(below + Vector3(0.65f, 1.1f, 0.6f));  // nothing else is touched meanwhile
  return port;
}

Bounds TouchRooms::ToLiftLid() const { return HasLid() ? measures_.Of("Cover") : Bounds(); }
