/*
 * Turns hits into points, streaks, announcements and feed texts. HitTarget lets Resolve find the
 * owner of the collider and fill in the Hit, then shows it and adds its points to the score.
 * Shots, rising streaks, lights and the alarm are counted by calls of their own, which HitTarget
 * doesn't make. All of them write to the shared run, from which the final score is worked out
 * later.
 */
#include "range/HitScoring.h"

#include "catalogue/RangeScoring.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "range/NightController.h"
#include "range/RangeScenery.h"
#include "range/display/RangeDisplay.h"
#include "range/display/ScoreFeed.h"
#include "range/replays/Recording.h"
#include "range/targets/DestructableHandler.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/SideshowTargetHandler.h"
#include "range/targets/TargetHandler.h"
#include "screens/controls/Tweens.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

using enum TypeOfTargetHit;

namespace {

// Whoever watches a replay earns nothing by it.
void Unlock(const char* achievement) {
  if (!Recording::PLAYBACK_isPlayback) Achievements::ForceUnlock(achievement);
}

// None when the collider belongs to no target of the list.
template <typename Target>
Ref<Target> Owner(int collider, const RangeLayout::Ids& ids, const std::vector<Ref<Target>>& list) {
  // The map leads from a collider to an index in the list, so both have to be filled together; an
  // index beyond the list throws.
  const auto found = ids.find(collider);
  return found == ids.end() ? nullptr : list.at(static_cast<size_t>(found->second));
}

}  // namespace

// ---- Hits

bool HitScoring::HitTarget(int targetID, Vector3 hitPosition, int damage, std::string feedMessage,
                           TypeOfTargetHit shotType) {
  // Cleared by each hit, so whoever marks a hit as a grenade's has to do so after this call.
  run.lastHitByGrenade = false;
  const float feedSpeed = Random::Range(0.9f, 1.1f);
  Hit hit{hitPosition, damage, std::move(feedMessage), shotType};
  // Whether a hit is scored and whether it was wrong are two questions. A hostage's penalty is
  // scored and still returns false; a sideshow figure that was down already scores nothing and
  // returns true.
  if (Resolve(targetID, hit)) {
    ShowHit(hit, feedSpeed);
    run.runningScore += hit.points;
    UpdateScoreGUI();
  }
  return !hit.isWrong;
}

bool HitScoring::Resolve(int targetID, Hit& hit) {
  if (const auto target = Owner(targetID, layout.liveTargetsID, layout.liveTargets)) {
    if (!target->isReady && target->targetType == TargetType::Civilian) {  // it falls already
      hit.isWrong = true;
      return false;
    }
    // The flag is used up by this one hit. A target that isn't ready leaves it alone, as the
    // exchange is then not reached.
    if (target->isReady && std::exchange(run.isTargetCivilian, false)) {
      HitInnocent(*target, hit, Announcement::CivilianDown);
    } else {
      HitHostile(*target, hit);
    }
  } else if (const auto companion = Owner(targetID, layout.multiLiveTargetsID, layout.multiLiveTargets)) {
    HitHostile(*companion, hit);
  } else if (const auto hostage = Owner(targetID, layout.hostageTargetsID, layout.hostageLiveTargets)) {
    AudioHandler::PlayUISound(AudioHandler::aUIBuzzer);
    hit.isWrong = true;
    // A hostage that falls already costs the streak, but no second penalty.
    if (!hostage->isReady) {
      AudioHandler::LoadAnnounce(Announcement::Radio_HostageHit);
      BreakScoreStreak();
      return false;
    }
    HitInnocent(*hostage, hit, Announcement::Radio_HostageHit);
  } else if (const auto thing = Owner(targetID, layout.destructionTargetsID, layout.destructionLiveTargets)) {
    hit.message += " Hit";
    hit.points = thing->Damage(static_cast<float>(hit.damage), hit.place);
    if (hit.points > 0) ++run.shotsOnActiveTargetFired;
  } else if (const auto figure = Owner(targetID, layout.sideshowTargetsID, layout.sideshowLiveTargets)) {
    if (!figure->GetReadiness()) return false;  // it has been hit already
    hit.points = figure->Damage(hit.damage, hit.place);
    hit.message = figure->GetFeedMessage();
    if (hit.points > 0) ++run.shotsOnActiveTargetFired;
  } else {
    // The collider belongs to nothing in the lists, so the shot counts as a miss for the streak.
    BreakScoreStreak();
  }
  return true;
}

// A companion that falls already still pays for what it takes; a main target doesn't.
void HitScoring::HitHostile(TargetHandler& target, Hit& hit) {
  constexpr int Companion = 1;
  // Remembered from before the hit, and the distance and time are taken before Damage acts on the
  // target.
  const bool wasUp = target.isReady;
  if (wasUp) CalculateScore(target, hit.place);
  if (wasUp || target.thisTargetTypeID == Companion) {
    hit.points = target.Damage(static_cast<float>(hit.damage), hit.place);
  }
  if (hit.type == Headshot) {
    // Comes on top of what Damage has paid, cut to whole points.
    hit.points += Truncate(static_cast<float>(target.maxDamage) * RangeScoring::HEADSHOTBONUS);
    ++run.totalHeadshots;
  }
}

void HitScoring::HitInnocent(TargetHandler& target, Hit& hit, Announcement outcry) {
  AudioHandler::LoadAnnounce(outcry);
  hit.isWrong = true;
  ++run.hostagesShot;
  // Gets the count with this hit already in it.
  if (!Recording::PLAYBACK_isPlayback) HandleHostageHits(run.hostagesShot);
  target.Damage(static_cast<float>(hit.damage), hit.place);
  BreakScoreStreak();
  // Makes ShowHit choose the civilian feed, even for a headshot.
  hit.type = Civilian;
  // A target health of 100 costs 200 points; what Damage returns isn't used.
  hit.points = -2 * layout.targetHealth;
}

// Gives no points itself: it collects the distances and times that the result averages later, and
// spots bullseyes.
void HitScoring::CalculateScore(const TargetHandler& target, Vector3 place) {
  constexpr float Bullseye = 1;  // as far from the centre
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  // A target other than the nominated one leaves no trace in these figures.
  if (mode == GameMode::NominatedTarget && target.thisTargetArrayID != run.currentNominatedTargetIndex) {
    if (const auto feed = Menu<ScoreFeed>()) {
      Menu<Tweens>()->SpawnFloatingText(Menu<RangeDisplay>()->fallingScoreSpawn->Position(), "Wrong Target!");
      feed->UpdateScoreFeed("Target Hit", 0);
      feed->SpawnRangeFloatingText("Wrong Target!", 1.5f);
    }
    return;
  }
  const float distance = target.GetDist(place), time = target.GetTime();
  run.shotDistances.push_back(distance);
  run.shotTimes.push_back(time);
  // Zero or less means that there is no time yet: 1.8 s is taken as the first, 1.2 s replaces it,
  // and 1.5 s then doesn't.
  if (time < run.fastestTakeDown || run.fastestTakeDown <= 0) run.fastestTakeDown = time;
  const bool countsBullseyes = mode == GameMode::Destruction || mode == GameMode::SideshowRange;
  if (distance <= Bullseye && countsBullseyes) RegisterBullseye();
  ++run.shotsOnActiveTargetFired;
}

void HitScoring::ShowHit(const Hit& hit, float feedSpeed) {
  // The exchange has to come first. Behind the other condition it could be skipped, and the flag
  // would turn the next hit into a bullseye.
  const bool isBullseye = std::exchange(run.hitBullseye, false) || hit.type == Bullseye;
  const auto feed = Menu<ScoreFeed>();
  if (!feed) return;
  if (isBullseye) return feed->BullsEyeScoreFeed(hit.points);
  if (hit.type == Headshot) return feed->HeadshotScoreFeed(hit.points);
  if (hit.type == Civilian) return feed->CivilianScoreFeed(hit.points);
  if (hit.type == SideShow) return feed->UpdateScoreFeed(hit.message, hit.points);
  // The special feeds above also show hits without points; an ordinary one stays silent.
  if (hit.points <= 0) return;
  feed->UpdateScoreFeed(hit.message, hit.points);
  // The floating text shows the damage, while the feed shows the points.
  feed->SpawnRangeFloatingText(fmt::format("+ {}", hit.damage), feedSpeed * 1.5f);
}

void HitScoring::RegisterBullseye() {
  ++run.bullseyes;
  run.hitBullseye = true;
}

void HitScoring::CountDailyObject() {
  if (Recording::PLAYBACK_isPlayback) return;
  ++Player::Instance()->fruitDestroyed;
  Achievements::ValidateAll();
}

// ---- Streaks and shots

float HitScoring::GetStreakMultiplier() const {
  constexpr int MostThatRaise = 20;  // hits
  // A streak of 4 gives 1.2; from 20 on it stays at 2.
  return 1 + 0.05f * static_cast<float>(std::clamp(run.currentStreak, 0, MostThatRaise));
}

void HitScoring::CheckStreak(int tarsHit) {
  constexpr int Shortest = 3;
  ++run.currentStreak;
  // A streak of one or two hits isn't worth recording.
  if (run.currentStreak >= Shortest) run.longestStreak = std::max(run.longestStreak, run.currentStreak);
  CountTogether(tarsHit);
  UpdateScoreGUI();
}

void HitScoring::CountTogether(int tarsHit) {
  if (tarsHit > 1) Unlock("force_pene");
}

void HitScoring::BreakScoreStreak() {
  run.currentStreak = 0;
  UpdateScoreGUI();
  // A miss ends both streaks, since headshots have a count of their own.
  BreakHeadshotStreak();
}

void HitScoring::TrackHeadshots() {
  constexpr int Master = 10;
  ++run.headShotStreak;
  // Exactly ten, so the unlock comes once in a streak.
  if (run.headShotStreak == Master) {
    Unlock("force_headshotking");
    AudioHandler::LoadAnnounce(Announcement::Radio_Laugh);
  } else if (run.headShotStreak > Master) {
    // Beyond ten, the first draw decides whether anything is said, the second what it is.
    if (Random::Range(0, 5) != 1) return;
    const bool laughs = Random::Range(0, 5) == 1;
    AudioHandler::LoadAnnounce(laughs ? Announcement::Radio_Laugh : Announcement::Radio_Headshot);
  } else if (run.announceHeadshots && Random::Range(0, 6) == 1) {
    AudioHandler::LoadAnnounce(Announcement::Radio_Headshot);
  }
}

void HitScoring::IncreaseTotalShots() {
  ++run.totalShotsFired;
  UpdateScoreGUI();
}

void HitScoring::CountShotThatHit() {
  ++run.shotsOnTargetFired;
  UpdateScoreGUI();
}

void HitScoring::TrackShotsFired() {
  constexpr int Many = 10000;
  // With 9990 shots from before, the tenth of this run reaches the mark.
  if (run.initialShotsFired + run.totalShotsFired >= Many) Unlock("force_10000");
}

void HitScoring::GrenadeHitThisManyTargets(int hitAmount) {
  DebugLog("GrenadeHitThisManyTargets() : Grenade hit {} important colliders.", hitAmount);
  if (hitAmount > 1) Unlock("force_boom");
}

// ---- Lights and alarm

void HitScoring::RegisterMiscHit(const std::string& miscInfo) {
  if (miscInfo == "light") RegisterLightShot();
  if (miscInfo == "alarm") RegisterAlarmShot();
}

// With the last one the range is dark.
void HitScoring::RegisterLightShot() {
  // Counts first, then compares: of three lights, the third gets past this line.
  if (++run.totalLightsShot < totalLights) return;
  Unlock("force_light");
  // Asked here and in RegisterAlarmShot, so that the lights and the alarm can be shot in either
  // order.
  if (run.isAlarmShot) Unlock("force_darkalarm");
  NightController::SetTorchState(true);
  NightController::LightExplode();
}

void HitScoring::RegisterAlarmShot() {
  run.isAlarmShot = true;
  Unlock("force_alarm");
  if (run.totalLightsShot >= totalLights) Unlock("force_darkalarm");
}

void HitScoring::ResetMiscObjects() {
  for (const Ref<RangeExtrasHandler>& extra : As<RangeScenery>()->rangeExtrasHandlers) {
    // The list may hold empty references.
    if (extra) extra->Reset();
  }
}
