#include "range/targets/Trolley.h"

#include <algorithm>

#include "engine/object/SceneObject.h"
#include "range/RangeState.h"
#include "range/targets/TargetHandler.h"
#include "state/PlayerSettings.h"

void Trolley::LayRails(Vector3 start, Vector3 way) {
  constexpr float Half = 0.42f;  // of the trolley, and a buffer
  const Vector3 along = Normalised(way), aside = glm::cross(along, Up);
  float from = 0, to = 0;
  for (const Ref<TargetHandler>& rider : object->Parent()->GetAllBelow<TargetHandler>()) {
    const float at = glm::dot(rider->object->Position() - object->Position(), along);
    from = std::min(from, at), to = std::max(to, at);
  }
  from -= Half, to += glm::length(way) + Half;
  object->SetActive(true);
  last_ = object->Position();
  middle_ = start + along * ((from + to) / 2);
  rails->SetRotation(LookRotation(aside, glm::cross(aside, along)));
  track->SetLocalScale({to - from, 1, 1});
  ends[0]->SetLocalPosition(Right * ((from - to) / 2));
  ends[1]->SetLocalPosition(Right * ((to - from) / 2));
}

void Trolley::LateFrame() {
  rails->SetPosition(middle_);
  const Vector3 place = object->Position();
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
  if (heard_ && heard_->IsPlaying()) return;
  heard_ = own;
  own->Play();
}
