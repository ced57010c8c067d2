/*
 * Runs a target through its life: it rises, may move to and fro, takes damage and drops. Rise()
 * makes it ready and resets its falling state, and TargetDrop() undoes that, so the two work in
 * turn. isReady decides whether hits count and keeps the movement going. The falling state lets a
 * drop run once for each rise and tells later hits whether the target was shot down. Hostages have
 * their own way out in HostageTargetDrop(), which pays for leaving them unharmed.
 */
#include "range/targets/TargetHandler.h"

#include <algorithm>

#include "catalogue/RangeScoring.h"
#include "device/AudioHandler.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "profile/Achievements.h"
#include "range/HitScoring.h"
#include "range/display/ScoreFeed.h"
#include "range/replays/Recording.h"
#include "range/targets/PaperTargetHandler.h"
#include "range/targets/Trolley.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "state/Tuning.h"

using enum TargetFallingState;

namespace {

bool IsMode(GameMode mode) { return GameFlow::CURRENTGAMEMODE == mode; }

}  // namespace

// ---- Beginning and end

void TargetHandler::Wake() {
  const auto figure = object->Find("TargetStrut/Target");
  // A collider set beforehand is kept.
  if (!mainCollider && figure) mainCollider = figure->Get<BoxCollider>();
  if (IsZombie()) FindVoice();
  targetAnim = object->Get<Animation>();
  // One end of its movement, taken before anything has moved it.
  resetPosition_ = object->Position();
}

void TargetHandler::FirstFrame() {
  if (IsMode(GameMode::WaveMode) && !isInitTarget) {
    // A trigger needs a volume of its own to meet; TriggerEntered() then raises the target for a
    // while.
    const auto foot = object->Add<BoxCollider>();  // below all that can be shot at
    foot->SetSize({0.5f, 0.1f, 0.5f});
    foot->SetTrigger(true);
  }
  if (isPaperTarget && object->Name() == "Target_Clamp(Clone)") {
    object->Get<PaperTargetHandler>()->RemoveStaticPaper();
  }
}

void TargetHandler::Destroyed() {
  HideIndicator();
  VanishClaws();
}

bool TargetHandler::HasIndicator() const {
  return targetType == TargetType::Terrorist || targetType == TargetType::Civilian ||
         targetType == TargetType::Circle;
}

void TargetHandler::Play(std::string_view clip) {
  // Rewound first, so that a clip that is still running starts over.
  targetAnim->Rewind(clip);
  targetAnim->Play(clip);
}

// ---- Rising

void TargetHandler::TargetPopup(Ref<SceneObject> hostageAnim) { Start(Rise(hostageAnim, true)); }

void TargetHandler::TargetPopup(Ref<SceneObject> parentTarget, Vector3 hostageDefaultPosition) {
  // The parent comes first, because the position is measured from it.
  object->SetParent(parentTarget);
  object->SetLocalPosition(hostageDefaultPosition);
  Start(Rise(nullptr, true));
}

Routine TargetHandler::Rise(Ref<SceneObject> hostageAnim, bool indicator) {
  isReady = true;
  isSaved_ = makingSound_ = false;
  timeActive_ = Time::now;
  fallingState = NotFalling;
  if (targetType == TargetType::Civilian) AudioHandler::LoadAnnounce(Announcement::Radio_HostageWarning);
  if (HasVoice() && !isInitTarget) {
    Start(MakeGroans());
  } else if (popupSound && !isInitTarget) {
    AudioHandler::PlaySoundAtPoint(object->Position(), popupSound);
  }
  Play("PopUp");
  if (IsMode(GameMode::Zombie) && !isInitTarget) {
    Start(MoveLegs());
    Start(PollDistance());
  }
  if (indicator && HasIndicator()) ShowIndicator();
  if (isShootyTarget) SetupShootyTarget();
  // Targets that stand still are done here. For the others the rails are laid at once, but the
  // movement waits until the animation of the object passed in has stopped.
  if (!targetHasMovement && !targetMustMove) co_return;
  if (trolley && targetMoveSpeed > 0) trolley->LayRails(resetPosition_, targetMoveOffset);
  while (hostageAnim && hostageAnim->Get<Animation>()->IsPlaying()) co_await NextFrame();
  co_await MoveTarget();
}

// As far in long frames as in short ones, so that a replay finds it where it was.
Routine TargetHandler::MoveTarget() {
  constexpr float Near = 0.01f;  // metres
  const Vector3 farEnd = resetPosition_ + targetMoveOffset;
  Vector3 end = farEnd;
  for (co_await NextFrame(); isReady; co_await NextFrame()) {
    const float step = Time::frame * targetMoveSpeed, way = glm::distance(object->Position(), end);
    object->SetPosition(MoveTowards(object->Position(), end, step));
    // Within a centimetre of the end counts as there, so rounding cannot leave it just short for
    // another frame.
    if (way > step + Near) continue;
    if (targetMovementEndAction == TargetMoveType::Stop) co_return;
    if (targetMovementEndAction == TargetMoveType::Drop) TargetDrop();
    end = end == farEnd ? resetPosition_ : farEnd;
    // Spends the rest of the step on the way back: with a step of 0.3 and 0.1 left to the end, it
    // goes 0.2 back in the same frame.
    object->SetPosition(MoveTowards(object->Position(), end, std::max(step - way, 0.0f)));
  }
}

void TargetHandler::TriggerEntered(Ref<Collider> volume) {
  if (IsMode(GameMode::WaveMode) && volume->object->Tag() == "TargetTrigger") Start(RiseForAWhile());
}

Routine TargetHandler::RiseForAWhile() {
  if (!isReady) TargetPopup();
  co_await Seconds(Tuning::WAVEMODETARGETUPTIME);
  // It may have been shot down during the wait.
  if (isReady) TargetDrop();
}

void TargetHandler::ShowNomination(int nominatedID) {
  if (nominatedID >= std::ssize(nomTargetDisplay) && !nomTargetDisplay.empty() && DebugMode::debugDisplay) {
    Log::Info("ShowNomination() failed - ID is larger than the nomTargetDisplay array");
  }
  int id = 0;
  // A number that fits no display, such as -1 or one too large, turns them all off.
  for (const auto& display : nomTargetDisplay) display->SetActive(id++ == nominatedID);
}

// ---- Hits

int TargetHandler::Damage(float damageGiven, Vector3) {
  Start(MakeHitSound());
  if (!isReady) {
    // Hits on a target already shot down still earn something; after any other drop they are worth
    // nothing.
    if (fallingState == Falling_Destroyed) OverDamage();
    return 0;
  }
  const auto most = static_cast<float>(maxDamage);
  // What was left before this hit, in whole points. With 100 in all, a hit of 30.5 leaves 69.5 and
  // returns 30; the next starts from 69, leaves 39 and returns 30 again.
  const int before = Truncate(most - damage);
  if (!instantDeath) {
    if (!IsMode(GameMode::Zombie)) Play("TakeHit");
    damage += damageGiven;
    ShowDamageLeft();
  }
  // Held at 0, so a hit of 30 on a target with 10 left returns 10. Worked out before the drop
  // starts, since that sets damage back to 0.
  const float left = std::clamp(most - damage, 0.0f, most);
  const int removed = Truncate(std::clamp(static_cast<float>(before) - left, 0.0f, most));
  // A civilian falls at any hit, however weak.
  if (instantDeath || damage >= most || targetType == TargetType::Civilian) {
    HideIndicator();
    VanishClaws();
    Start(TargetDrop(Falling_Destroyed));
  }
  return removed;
}

void TargetHandler::OverDamage() {
  const int points = Truncate(static_cast<float>(maxDamage) * RangeScoring::OVERDAMAGEBONUS);
  // The score gets the points at once, while this sum is kept for the line that TargetDrop() shows
  // after the clip.
  overDamage_ += points;
  Range()->run.runningScore += points;
}

// One for all pellets of a shot.
Routine TargetHandler::MakeHitSound() {
  if (makingSound_ || hitSound.empty()) co_return;
  // Stays set through the moan and one more frame, so that the other pellets return above.
  makingSound_ = true;
  const int sound = Random::Range(0, static_cast<int>(hitSound.size()));
  AudioHandler::PlaySoundAtPoint(object->Position(), hitSound[static_cast<size_t>(sound)]);
  co_await MoanWhenHit();
  co_await NextFrame();
  makingSound_ = false;
}

void TargetHandler::LimbHit() {
  if (!isReady) return;
  if (!Recording::PLAYBACK_isPlayback) Achievements::ForceUnlock("force_leghit");
  // The first limb hit is only counted; the second brings the target down.
  if (++limbsHit_ > 1) Start(TargetDrop(Falling_Destroyed));
}

float TargetHandler::GetTime() const { return Time::now - timeActive_; }

float TargetHandler::GetDist(Vector3 hitPos) const {
  return glm::distance(hitPos, targetCentre->Position()) * 12;
}

// ---- Dropping

int TargetHandler::ScoreFor(int points) const {
  constexpr float Rounding = 0.001f;  // 25 * 1.2 would make 31
  // Real fractions still round up: 25 times 1.1 is 27.5 and gives 28.
  return Ceil(static_cast<float>(points) * Range<HitScoring>()->GetStreakMultiplier() - Rounding);
}

// A hostage stays up while its captor falls.
void TargetHandler::ReleaseHostage() {
  const auto hostage = hostageTargetName.empty() ? nullptr : object->Find(hostageTargetName);
  // Moved out to the container, because this object is switched off at the end of its drop and
  // would take its children with it.
  if (hostage) hostage->SetParent(targetContainer);
  if (targetType == TargetType::Civilian) object->SetParent(targetContainer);
}

Routine TargetHandler::TargetDrop(TargetFallingState newFallingState) {
  // Lets one drop through until Rise() sets the state back, so that a shot and a timer together do
  // not count twice.
  if (fallingState != NotFalling) co_return;
  if (!Recording::PLAYBACK_isPlayback) Recording::RecordDrop(thisTargetTypeID, thisTargetArrayID);
  HoldFire();
  isReady = false;
  damage = 0;
  fallingState = newFallingState;
  ReleaseHostage();
  // Taken now, as the streak may change while the clip plays.
  const int score = ScoreFor(maxDamage);
  if (popdownSound) AudioHandler::PlaySoundAtPoint(object->Position(), popdownSound);
  if (const auto walk = Walk()) walk->Stop();

  // A target that drops by itself is counted but earns nothing, and a civilian is neither counted
  // nor scored.
  const bool counts = targetType != TargetType::Civilian,
             scores = counts && newFallingState == Falling_Destroyed;
  if (counts) RangeRunState::CountDrop(scores);
  if (scores) Range()->run.runningScore += score;
  Play("PopDown");
  while (targetAnim->IsPlaying("PopDown")) co_await NextFrame();

  HideIndicator();
  VanishClaws();
  // Shown only after the clip, so hits during the fall are already in the over-damage sum.
  if (const auto feed = Menu<ScoreFeed>(); feed && scores) {
    feed->UpdateScoreFeed("Target Dropped", score, 0.25f);
    if (overDamage_ > 0) feed->UpdateScoreFeed("Over Damage", overDamage_, 0.8f);
  }
  if (!isReady) object->SetActive(false);  // it may have risen again meanwhile
}

Routine TargetHandler::HostageTargetDrop(Ref<SceneObject> parentTarget, Vector3 hostageDefaultPosition) {
  // The bonus is paid once for each rise, since Rise() clears the mark.
  if (std::exchange(isSaved_, true)) co_return;
  const int points = ScoreFor(HitScoring::hostageScoreBonus);
  AudioHandler::LoadAnnounce(Announcement::DidntShootAHostage);
  Range()->run.runningScore += points;
  ColourIndicator({133 / 255.0f, 31 / 255.0f, 203 / 255.0f, 128 / 255.0f});
  co_await Seconds(0.5f);
  if (!Range()->run.rangeIsActive || !isReady) co_return;  // it was shot after all

  if (popdownSound) AudioHandler::PlaySoundAtPoint(object->Position(), popdownSound);
  damage = 0;
  // The falling state is left alone, so shots at a hostage going down earn no over-damage.
  isReady = false;
  Play("PopDown");
  HideIndicator();
  if (const auto feed = Menu<ScoreFeed>()) {
    feed->UpdateScoreFeed("Hostage Saved", points);
  }
  while (targetAnim->IsPlaying("PopDown")) co_await NextFrame();
  object->SetActive(false);
  // The default position is measured from this parent, so the hostage hangs there for a moment
  // while it is set, and then returns to the container.
  object->SetParent(parentTarget);
  object->SetLocalPosition(hostageDefaultPosition);
  object->SetParent(targetContainer);
}
