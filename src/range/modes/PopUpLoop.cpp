/*
 * Takes the player through the event's sequence one target at a time, together with any hostage or
 * companions. RaiseInTurn raises a group, checks it on each frame, closes it once it is down or
 * out of time, and moves on, with a walk in between where a stage ends. The counters in run tie
 * the steps together: currentProgress picks the target, while hostages, companions and walks each
 * have their own counter. These only move forward, so the lists in layout must be in the order in
 * which they are used.
 */
#include "range/modes/PopUpLoop.h"

#include "device/AudioHandler.h"
#include "engine/math/Numbers.h"
#include "engine/time/Time.h"
#include "range/RangeScenery.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/display/RunDisplay.h"
#include "range/replays/PlaybackInstance.h"
#include "range/replays/Recording.h"
#include "range/targets/TargetHandler.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

Routine PopUpLoop::RaiseInTurn() {
  if (layout.liveTargets.empty()) co_return;
  const bool isMarksman = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  co_await RaisePresent();
  for (;;) {
    // Closing comes before any counter moves, since ClosePresent, IsLast and IsEndOfStage all look
    // at the target that has just gone down.
    if (!ArePresentUp()) {
      ClosePresent();
      PutOutLights();
      if (IsLast()) break;
      if (IsEndOfStage()) co_await WalkToNextStage();
      ++run.currentProgress;
      co_await RaisePresent();
      if (isMarksman) As<RunDisplay>()->ShowTargetDistance(run.currentProgress);
      // Set after RaisePresent, so that the pauses before companions don't use up the time of the
      // group.
      run.timeSinceLastPopup = Truncate(Time::now + layout.targetUpTime);
    }
    if (HasEnded()) co_return;
    co_await NextFrame();
  }
  // In a run against the clock this also writes timeRanOut, so the flag can be cleared only
  // afterwards.
  ShowTime();
  run.timeRanOut = false;  // all are down
}

// ---- The present target and who is with it

Ref<TargetHandler> PopUpLoop::Present() const {
  return layout.liveTargets.at(static_cast<size_t>(run.currentProgress));
}

// currentProgress counts targets, while a slot is a place in the layout. The lists of kinds hold
// slots, so they must be asked with this and not with the progress.
int PopUpLoop::PresentSlot() const {
  return layout.currentRangeSequence.at(static_cast<size_t>(run.currentProgress));
}

Ref<TargetHandler> PopUpLoop::PresentHostage() const {
  // The counter has already moved past the hostage raised last, so that one is at the counter less
  // one. It may belong to an earlier target, but is then left out once it is down.
  if (run.hostageSequenceProgress == 0) return nullptr;
  const auto hostage = layout.hostageLiveTargets.at(static_cast<size_t>(run.hostageSequenceProgress - 1));
  return hostage && hostage->isReady ? hostage : nullptr;
}

// A replay goes by what the run has left standing: its own frames come at other moments.
bool PopUpLoop::IsTimeUp() const {
  const auto replay = mainCam->object->Get<PlaybackInstance>();
  if (!replay) return Time::now > static_cast<float>(run.timeSinceLastPopup);
  // If nothing is left standing, everything was shot and no time ran out, so the answer is false.
  bool isAnyUp = false;
  for (const Ref<TargetHandler>& target : {Present(), PresentHostage(), run.tempMulti[0], run.tempMulti[1]}) {
    if (!target || !target->isReady) continue;
    if (!replay->HasDropped(*target)) return false;
    isAnyUp = true;
  }
  return isAnyUp;
}

// In a run against the clock they stay up until they are shot.
bool PopUpLoop::ArePresentUp() const {
  const auto isUp = [](const Ref<TargetHandler>& target) { return target && target->isReady; };
  const bool hasTime = layout.isCountDownTimer || !IsTimeUp();
  // The hostage isn't asked about, so it alone never keeps a group up.
  return hasTime && (isUp(Present()) || std::ranges::any_of(run.tempMulti, isUp));
}

Routine PopUpLoop::RaisePresent() {
  const bool isFirst = run.currentProgress == 0;
  const int slot = PresentSlot();
  const Ref<TargetHandler> target = Present();
  const bool holdsHostage = RangeLayout::Contains(layout.hostageTargetSequence, slot);
  run.isTargetCivilian = layout.IsCivilian(slot);
  run.announceHeadshots = !holdsHostage;
  // The first target never shoots, nor does a civilian or one that holds a hostage.
  target->isShootyTarget = !isFirst && !holdsHostage && !run.isTargetCivilian &&
                           RangeLayout::Contains(layout.shootyTargetSequence, slot);
  target->object->SetActive(true);
  if (holdsHostage) {
    const auto hostage = layout.hostageLiveTargets.at(static_cast<size_t>(run.hostageSequenceProgress++));
    hostage->object->SetActive(true);
    if (isFirst) {  // which stands where it was placed
      hostage->TargetPopup();
      hostage->object->SetParent(target->object);
      target->TargetPopup();
    } else {
      hostage->TargetPopup(target->object, layout.hostageDefaultPosition);
      target->TargetPopup(hostage->object);
    }
  } else {
    target->TargetPopup();
  }
  // Companions of the target before must be forgotten, or ArePresentUp and ClosePresent would
  // still deal with them.
  run.tempMulti = {};
  const bool hasCompanions = RangeLayout::Contains(layout.multiTargetSequence, slot);
  if (hasCompanions && !run.isTargetCivilian) co_await RaiseCompanions();
}

Routine PopUpLoop::RaiseCompanions() {
  for (size_t i = 0; i < run.tempMulti.size(); ++i) {
    co_await Seconds(TimeBetween);
    // Goes on through one list for the whole run, so each slot with companions must have placed as
    // many as tempMulti holds. Otherwise later slots would get the wrong ones, or at() would
    // throw.
    const auto companion = layout.multiLiveTargets.at(static_cast<size_t>(run.multiCurrentProgress++));
    Raise(companion);
    run.tempMulti[i] = companion;
  }
}

void PopUpLoop::ClosePresent() {
  const Ref<TargetHandler> target = Present(), hostage = PresentHostage();
  if (!IsTimeUp()) {
    // All were shot in time, so the hostage is free.
    if (hostage) hostage->Start(hostage->HostageTargetDrop(target->object, layout.hostageDefaultPosition));
    return;
  }
  run.lastRayKnown = false;
  if (hostage) hostage->TargetDrop();
  // A civilian left standing is lowered without counting as a miss.
  if (run.isTargetCivilian) {
    if (target->isReady) target->TargetDrop();
  } else {
    Miss(target);
  }
  // Miss passes over empty places and companions that are already down.
  for (const Ref<TargetHandler>& companion : run.tempMulti) Miss(companion);
}

// ---- How the run goes on

bool PopUpLoop::IsLast() const {
  return run.currentProgress + 1 >= static_cast<int>(layout.currentRangeSequence.size());
}

bool PopUpLoop::HasEnded() {
  if (PlayerSettings::RENDERQUALITY > 1) As<RangeScenery>()->TurnLightCards();
  // Health and clock are checked by calls that also refresh the display, so their order matters:
  // once health is gone, the clock is no longer updated. Too many casualties end neither a run
  // against the clock nor a playback.
  if (layout.useShootyTargets() && !HasHealthLeft()) return true;
  if (!ShowTime()) return true;
  return !layout.isCountDownTimer && run.HasTooManyCasualties() && !Recording::PLAYBACK_isPlayback;
}

bool PopUpLoop::ShowTime() {
  if (layout.isCountDownTimer) return HasTimeLeft();
  As<RunDisplay>()->UpdateTimeDisplayGUI();
  return true;
}

// ---- Stages

bool PopUpLoop::IsEndOfStage() const {
  // The sequence holds the last slot of each stage that has another after it. When all walks are
  // done, the index is past its end and no further walk starts.
  const auto stage = static_cast<size_t>(run.actionRangeProgress);
  return stage < layout.cameraAnimationSequence.size() &&
         layout.cameraAnimationSequence[stage] == PresentSlot();
}

// The way doesn't count as time of the run.
Routine PopUpLoop::WalkToNextStage() {
  constexpr Vector2 Bounds{-15, 15};  // degrees
  StartInRun(ClampCameraRotation::RestrictCameraBounds(Bounds));
  // Lets the last target finish falling before the camera leaves.
  co_await Seconds(Present()->targetAnim->State("PopDown").Length());

  const auto walk = playerCamera->Get<Animation>();
  const Shared<Clip> way = layout.actionSequenceAnimations.at(static_cast<size_t>(run.actionRangeProgress));
  AudioHandler::LoadAnnounce(Announcement::NextWaypoint);
  As<RunDisplay>()->UpdateTimeDisplayGUI();
  const float start = Time::now;
  walk->Add(way);
  walk->Play(way->name);
  while (walk->IsPlaying()) co_await NextFrame();

  // Only the walk is added, not the wait for the falling target before it.
  run.actionRangeAnimationTime += Time::now - start;
  ClampCameraRotation::RestoreCameraBounds();
  ++run.actionRangeProgress;
}
