#include "engine/ui/Panel.h"

#include "engine/render/Opacity.h"
#include "engine/time/Time.h"

namespace {

// A long frame, such as one that loads a screen, is over before the way begins.
constexpr float LongestFirstStep = 1.0f / 60;

}  // namespace

void Panel::BringIn(bool forward) {
  if (state_ == State::In) return;
  if (!isMoving_) {
    isBehind_ = !forward;
    partAway_ = 1;
  }
  state_ = State::In;
  Move(forward ? Transition::BringInForward : Transition::BringInBack);
}

void Panel::Dismiss(bool forward) {
  if (state_ == State::Out) return;
  if (!isMoving_) {
    isBehind_ = forward;
    partAway_ = 0;
  }
  if (object->IsActive()) {
    state_ = State::Out;
    return Move(forward ? Transition::DismissForward : Transition::DismissBack);
  }
  // Nobody sees it leave, but it has to be gone when what it stands in is shown.
  isMoving_ = false;
  state_ = onlyMoves ? State::Out : State::Anew;
  StandAt(onlyMoves ? 1 : 0);
  if (!onlyMoves) object->SetActive(false);
}

bool Panel::TakesTaps() const {
  if (IsLeaving()) return false;
  return unready <= 0 || (!isMoving_ && Time::exactReal >= arrivedAt_ + unready);
}

Routine Panel::Arrival() {
  while (isMoving_) co_await NextFrame();
}

void Panel::Move(Transition transition) {
  transition_ = transition;
  isMoving_ = isFirstStep_ = true;
  framesToBringIn_ = 0;
  StandAt(partAway_);
  if (state_ == State::In) object->SetActive(true);
  Started(transition).Call(this);
}

void Panel::EveryFrame() {
  if (framesToBringIn_ > 0 && --framesToBringIn_ == 0) Opacity::Set(*object, 1);
  if (!isMoving_) return;
  const float passed =
      std::exchange(isFirstStep_, false) ? std::min(Time::realFrame, LongestFirstStep) : Time::realFrame;
  const float end = state_ == State::Out ? 1 : 0;
  StandAt(seconds > 0 ? MoveTowards(partAway_, end, passed / seconds) : end);
  if (partAway_ == end) Arrive();
}

void Panel::Arrive() {
  const Transition transition = transition_;
  isMoving_ = false;
  arrivedAt_ = Time::exactReal;
  if (state_ == State::Out && !onlyMoves) object->SetActive(false);
  Ended(transition).Call(this);
}

void Panel::StandAt(float partAway) {
  partAway_ = partAway;
  const float way = SmoothStep(0, 1, partAway);
  const Away& away = isBehind_ ? behind : before;
  if (object->LocalPosition() != standsAt_) place_ = object->LocalPosition() - offset_;
  if (object->LocalScale() != standsScaled_) scale_ = object->LocalScale() / scaling_;
  offset_ = away.offset * way;
  scaling_ = Lerp(1, away.scale, way);
  standsAt_ = place_ + offset_;
  standsScaled_ = scale_ * scaling_;
  object->SetLocalPosition(standsAt_);
  object->SetLocalScale(standsScaled_);
  Opacity::Set(*object, Lerp(1, away.opacity, way));
}

// One that is switched on again is usually brought in a frame later, and must not flash up before that.
void Panel::Enabled() {
  if (state_ != State::Anew || onlyMoves || Time::sinceScene == 0) return;
  framesToBringIn_ = 2;
  Opacity::Set(*object, 0);
}

void Panel::Disabled() {
  const bool isAway = state_ == State::Out && onlyMoves;
  // What it stands in went first. It must not be back with that.
  if (IsLeaving() && !onlyMoves && !object->IsActive()) object->SetActive(false);
  if (!isAway) state_ = State::Anew;
  isMoving_ = false;
  framesToBringIn_ = 0;
  StandAt(isAway ? 1 : 0);
}
