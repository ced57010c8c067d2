/*
 * Lays a pair of rails along a target's way and lets the trolley roll on them. LayRails has to
 * come first: it measures how far the riders stick out, fits the rails to the room there is, and
 * sets the start and last place that LateFrame relies on. After that, the wheels and the sound
 * follow from how far the trolley moved since the last frame.
 */
#include "range/targets/Trolley.h"

#include <algorithm>

#include "engine/object/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "range/RangeState.h"
#include "range/targets/TargetHandler.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

// Metres from there to the next thing on the range that stands in the way, but not the ground that rises.
float RoomFrom(Vector3 place, Vector3 way, float most) {
  for (const RayHit& hit : Physics::CastAll({place, way}, most)) {
    // A normal with less than 0.5 upwards belongs to a face steeper than 60 degrees. A slope of 45
    // degrees has 0.71 and is passed over. The first match is returned, so this counts on hits
    // that come nearest first.
    const bool stands = hit.collider->object->Tag().starts_with("Impact_") && std::abs(hit.normal.y) < 0.5f;
    if (stands) return hit.distance;
  }
  return most;
}

}  // namespace

void Trolley::LayRails(Vector3 start, Vector3 way) {
  constexpr float Half = 0.42f;  // of the trolley, and a buffer
  const Vector3 along = Normalised(way), aside = glm::cross(along, Up);
  // Both start at the trolley itself, so from is never above 0 and to never below. Riders at -0.3
  // and 0.6 ask for 0.72 metres before the start and 1.02 beyond the end.
  float from = 0, to = 0;
  for (const Ref<TargetHandler>& rider : object->Parent()->GetAllBelow<TargetHandler>()) {
    const float at = glm::dot(rider->object->Position() - object->Position(), along);
    from = std::min(from, at), to = std::max(to, at);
  }
  object->SetActive(true);
  last_ = object->Position();
  start_ = start;
  ground->SetPosition(start);
  // This turns the ground's x along the way, even on a slope. It must happen before the rails are
  // measured, as their ends are converted from the ground's space.
  ground->SetRotation(LookRotation(aside, glm::cross(aside, along)));
  const float length = glm::length(way);
  // The path through the marksmen's valley lies on its ground, and would hide them.
  const float high = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange ? 1.5f : 1;
  for (const auto& [track, ends] : rails) {
    const float beside = track->LocalPosition().z;
    const auto turn = [&](float at) { return ground->ToWorld({at, Radius, beside}); };
    const float begin = -RoomFrom(turn(0), -along, Half - from),
                end = length + RoomFrom(turn(length), along, Half + to);
    // The track is a metre long around its middle, so its scale is its length. From -0.72 to 6.02,
    // it stands at 2.65 and is 6.74 long.
    track->SetLocalPosition({(begin + end) / 2, 0, beside});
    track->SetLocalScale({end - begin, high, 1});
    ends[0]->SetLocalPosition({begin, 0, beside});
    ends[1]->SetLocalPosition({end, 0, beside});
  }
}

void Trolley::LateFrame() {
  // Puts the rails back at the start of the way, wherever the trolley has gone.
  ground->SetPosition(start_);
  const Vector3 place = object->Position();
  // The old place minus the new one, so rolling along x gives a negative turn. A distance of one
  // radius, 0.045 metres, turns the wheels by one radian.
  const float rolled = glm::dot(std::exchange(last_, place) - place, object->Rotation() * Right);
  const Quaternion turn = AroundAxis(Forward, glm::degrees(rolled / Radius));
  for (const Ref<SceneObject>& axle : axles) axle->SetLocalRotation(axle->LocalRotation() * turn);
  const RangeRun& run = Range()->run;
  BeHeard(rolled != 0 && run.rangeIsActive && !run.rangeIsEnding && !PlayerSettings::AUDIO_DISABLE_SFX);
}

// One of several is loud enough.
void Trolley::BeHeard(bool rolls) const {
  const Ref<SoundSource> own = object->Get<SoundSource>();
  if (!rolls) return own->Pause();
  // All trolleys share this one. While its sound plays, the others stay silent and its own isn't
  // started anew; once it pauses, the next that rolls takes over.
  if (heard_ && heard_->IsPlaying()) return;
  heard_ = own;
  own->Play();
}
