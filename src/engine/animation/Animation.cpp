/*
 * Moves clips forward in time, fires their events and poses the object and its parts. AdvanceAll
 * picks the animations that are playing; each advances its enabled clips one by one, then Sample
 * blends them by weight in list order. Event handlers run in the middle of this and may change the
 * list or destroy the object, so states are looked up by name again after each one.
 */
#include "engine/animation/Animation.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"

namespace {

// Needs at least one key, in order of time. Outside the keys the first or last value holds;
// between keys at 1 and 3, a time of 1.5 lies a quarter of the way.
Vector3 At(const Clip::Curve& curve, float time) {
  const auto next = std::ranges::upper_bound(curve, time, {}, &Clip::Key::time);
  if (next == curve.begin()) return next->value;
  const Clip::Key& before = *std::prev(next);
  if (next == curve.end()) return before.value;
  return Lerp(before.value, next->value, (time - before.time) / (next->time - before.time));
}

// The whole way exactly, so that a part can be compared with where its clip puts it.
Vector3 Towards(Vector3 from, Vector3 to, float weight) { return weight >= 1 ? to : Lerp(from, to, weight); }

void TakePose(SceneObject& object, const Clip& clip, float time, float weight) {
  if (weight <= 0) return;
  for (const Clip::Part& part : clip.parts) {
    // An empty path means the object itself. Parts the object doesn't have are skipped, so a clip
    // can be used on one that lacks some of them.
    const Ref<SceneObject> moved = part.path.empty() ? Ref<SceneObject>(&object) : object.Find(part.path);
    if (!moved) continue;
    if (!part.positions.empty())
      moved->SetLocalPosition(Towards(moved->LocalPosition(), At(part.positions, time), weight));
    if (!part.scales.empty())
      moved->SetLocalScale(Towards(moved->LocalScale(), At(part.scales, time), weight));
    if (part.angles.empty()) continue;
    const Vector3 angles = At(part.angles, time);
    if (weight >= 1) {
      moved->SetLocalAngles(angles);
    } else {
      moved->SetLocalRotation(Slerp(moved->LocalRotation(), FromAngles(angles), weight));
    }
  }
}

}  // namespace

float ClipState::Progress() const { return Length() > 0 ? Clamp01(time / Length()) : 0; }

// ---- The list of clips

void Animation::Add(Shared<Clip> clip) { Add(clip, clip ? clip->name : ""); }

void Animation::Add(Shared<Clip> clip, std::string_view name) {
  if (!clip) return Log::Error("{} was given no clip for the name \"{}\"", Describe(), name);
  ClipState state;
  state.name = name;
  state.loops = clip->loops;
  state.clip = std::move(clip);
  // Replacing in place keeps the order, on which both blending and the fallback in DefaultName
  // depend.
  if (ClipState* present = Find(name)) {
    *present = std::move(state);
  } else {
    states_.push_back(std::move(state));
  }
}

void Animation::Remove(std::string_view name) {
  std::erase_if(states_, [&](const ClipState& state) { return state.name == name; });
}

std::vector<std::string> Animation::Names() const {
  std::vector<std::string> names;
  std::ranges::transform(states_, std::back_inserter(names), &ClipState::name);
  return names;
}

// The pointer is good only until clips are added or removed, which an event handler may do.
ClipState* Animation::Find(std::string_view name) {
  const auto found = std::ranges::find(states_, name, &ClipState::name);
  return found == states_.end() ? nullptr : &*found;
}

bool Animation::Has(std::string_view name) const {
  return std::ranges::find(states_, name, &ClipState::name) != states_.end();
}

ClipState& Animation::State(std::string_view name) {
  if (ClipState* state = Find(name)) return *state;
  throw std::invalid_argument(fmt::format("{} has no clip \"{}\"", Describe(), name));
}

std::string Animation::DefaultName() const {
  if (Has(default_)) return default_;
  return states_.empty() ? "" : states_.front().name;
}

// ---- Playing

void Animation::Wake() {
  if (playsByItself && !IsPlaying()) Play();
}

// Leaves the clip's own time alone, so a clip that is already under way goes on from there. The
// others stop and return to their start.
bool Animation::Play(std::string_view name) {
  ClipState* played = Find(name);
  if (!played) return false;
  for (ClipState& state : states_) {
    if (&state != played) state.Stop();
  }
  played->enabled = true;
  played->weight = 1;
  played->startedInFrame = Time::frameCount;
  return true;
}

void ClipState::Stop() {
  enabled = false;
  time = 0;
  // Matches no frame, so IsPlaying turns false at once, even in the frame that started the clip.
  startedInFrame = -1;
}

void Animation::Stop() {
  for (ClipState& state : states_) state.Stop();
}

void Animation::Stop(std::string_view name) {
  if (ClipState* state = Find(name)) state->Stop();
}

void Animation::Rewind() {
  for (ClipState& state : states_) state.time = 0;
}

void Animation::Rewind(std::string_view name) {
  if (ClipState* state = Find(name)) state->time = 0;
}

// A clip shorter than a frame may end in the one that started it, and still counts as playing there.
bool ClipState::IsPlaying() const { return enabled || startedInFrame == Time::frameCount; }

bool Animation::IsPlaying() const { return std::ranges::any_of(states_, &ClipState::IsPlaying); }

bool Animation::IsPlaying(std::string_view name) const {
  return std::ranges::any_of(states_,
                             [&](const ClipState& state) { return state.name == name && state.IsPlaying(); });
}

void Animation::Sample() {
  for (const ClipState& state : states_) {
    if (state.enabled) TakePose(*object, *state.clip, state.time, state.weight);
  }
}

void Animation::Sample(std::string_view name, float time) { TakePose(*object, *State(name).clip, time, 1); }

// ---- Frame by frame

void Animation::AdvanceAll() {
  // Collected beforehand because events may create or destroy animations, which would upset a walk
  // over the live list. Each one is checked again before its turn.
  std::vector<Ref<Animation>> playing;
  for (Component* component : TypeOf<Animation>().present) {
    Animation* animation = component->As<Animation>();
    if (animation->IsWorking() && animation->IsPlaying()) playing.emplace_back(animation);
  }
  for (const Ref<Animation>& animation : playing) {
    if (animation && animation->IsWorking()) animation->Advance();
  }
}

// One way through a clip, or the part of it that a frame covers.
struct Animation::Stretch {
  float from, to;
  bool forward, reachesEnd;

  // An event where the stretch begins counts, one where it stops waits for the next, so each comes once.
  bool Covers(float time) const {
    if (forward ? time < from : time > from) return false;
    return (forward ? time < to : time > to) || (reachesEnd && time == to);
  }

  std::vector<Clip::Event> EventsOf(const Clip& clip) const {
    std::vector<Clip::Event> events;
    std::ranges::copy_if(clip.events, std::back_inserter(events),
                         [this](const Clip::Event& event) { return Covers(event.time); });
    // A stable sort keeps events of the same time in the clip's order, also when playing
    // backwards.
    std::ranges::stable_sort(events, [this](const Clip::Event& a, const Clip::Event& b) {
      return forward ? a.time < b.time : a.time > b.time;
    });
    return events;
  }
};

// Events may stop, add and remove clips or destroy the object, so nothing is kept across them but names.
void Animation::Advance() {
  const Ref<Animation> self(this);
  std::vector<std::string> playing;
  for (const ClipState& state : states_) {
    if (state.enabled) playing.push_back(state.name);
  }
  for (const std::string& name : playing) {
    // An event of an earlier clip may have stopped or removed this one.
    const ClipState* state = Find(name);
    if (state && state->enabled) Advance(name);
    if (!self) return;
  }
  Sample();
}

void Animation::Advance(const std::string& name) {
  // Holds the clip, so it outlives its removal by an event.
  const Shared<Clip> clip = State(name).clip;
  const float step = Time::frame * State(name).speed;
  if (step == 0) return;
  const bool forward = step > 0;
  const float start = forward ? 0 : clip->length, end = forward ? clip->length : 0;
  // May lie beyond the end. A looping clip of length 1 at 0.9 with a step of 0.3 aims for 1.2: it
  // plays 0.9 to 1, then 0 to 0.2.
  float to = State(name).time + step;
  while (true) {
    const bool reachesEnd = forward ? to >= end : to <= end;
    if (!CallEvents(name, *clip, {State(name).time, reachesEnd ? end : to, forward, reachesEnd})) return;
    ClipState& state = State(name);
    if (!reachesEnd) {
      state.time = to;
      return;
    }
    // A clip without length would loop here forever, so it ends like one that doesn't loop.
    if (!state.loops || clip->length <= 0) {
      // Sample skips disabled clips, so the final pose has to be taken here.
      TakePose(*object, *clip, end, state.weight);
      state.enabled = false;
      state.time = 0;
      return;
    }
    state.time = start;
    // Playing backwards, end - start is negative, so a target of -0.2 on a length of 1 becomes
    // 0.8.
    to -= end - start;
  }
}

// False when an event took the clip out of this pass: stopped, rewound or removed it.
bool Animation::CallEvents(const std::string& name, const Clip& clip, const Stretch& stretch) {
  const Ref<Animation> self(this);
  for (const Clip::Event& event : stretch.EventsOf(clip)) {
    // Just past the event, so that it doesn't fire again when its handler pauses the clip.
    const float time = std::nextafter(event.time, stretch.forward ? INFINITY : -INFINITY);
    State(name).time = time;
    TakePose(*object, clip, event.time, State(name).weight);
    World::Guard(*this, [&] { object->Send(event.operation, event.value); });
    const ClipState* state = self ? Find(name) : nullptr;
    // A changed time shows that the handler rewound the clip, and a different pointer that another
    // clip took its name. Either way the handler's state stands, and the rest of the step is
    // dropped.
    if (!state || !state->enabled || state->time != time || state->clip.Get() != &clip) return false;
  }
  return true;
}
