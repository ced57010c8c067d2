/*
 * Judges a finished run and keeps the result. Judge compares the points, time bonus included, with
 * what an ideal run would bring, and the percentage decides on medal and pass. FinaliseScore then
 * hands that one Outcome to the steps that store the figures, write the records, advance the
 * ladder and check the achievements. The figures come from the shared run, layout and counters, so
 * these must still hold the finished run. UpdateStats stands apart and has to be called
 * separately.
 */
#include "range/FinalScore.h"

#include <numeric>

#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Competitors.h"
#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Medals.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/Weapon.h"
#include "economy/OfferManager.h"
#include "economy/WeaponRatings.h"
#include "engine/math/Numbers.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponStatistic.h"
#include "range/HitScoring.h"
#include "range/replays/Recording.h"
#include "screens/guidance/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

namespace {

// Whoever shot a hostage gets no more than gold.
int PercentForMedal(int percentage, bool hasShotHostage) {
  // Whatever lies above the platinum cutoff becomes equal to it, so in RecordBest two platinum
  // runs differ only by their scores.
  return std::min(percentage, Medals::PLATINUMCUTOFF - (hasShotHostage ? 1 : 0));
}

std::string_view MedalFor(int percentage, bool hasShotHostage) {
  return percentage > 0 ? Medals::MedalOf(PercentForMedal(percentage, hasShotHostage)) : "Failed";
}

// Half of the time saved, as a percentage of the time taken: 20 s of an allowed 30 s give 10 / 20
// * 50 = 25. It is negative for whoever took longer than allowed.
float BonusFor(float time, float allowed) { return (allowed - time) / time * 50; }

bool IsMode(GameMode mode) { return GameFlow::CURRENTGAMEMODE == mode; }

float Average(const std::vector<float>& values) {
  // The divisor is at least 1, so a run without any shots on record averages 0.
  return std::reduce(values.begin(), values.end()) / static_cast<float>(std::max<size_t>(values.size(), 1));
}

// Of each kind the last one that is mounted.
void RecordEquipment(RangeResult& result) {
  const int none = AttachmentTables::attachment_None->productID;
  const auto scope = ActiveEquipment::ACTIVESCOPE;
  result.GunId = ActiveEquipment::ACTIVEWEAPON->productID;
  result.ScopeId = scope ? scope->productID : none;
  // Kinds that the loop doesn't meet keep the id of the empty attachment.
  result.StockId = result.MagazineId = result.LaserId = result.GripId = none;
  for (const Row<Attachment>& item : WeaponRatings::CURRENTATTACHMENTS) {
    const auto is = [&](AttachmentType type) {
      return CatalogueLookups::DoesAttachmentContainType(item, type);
    };
    if (item->attachmentType == AttachmentType::Stock) {
      result.StockId = item->productID;
    } else if (item->attachmentType == AttachmentType::Magazine) {
      result.MagazineId = item->productID;
    } else {
      // Two separate checks, since one attachment can contain both types and then fills both
      // places.
      if (is(AttachmentType::Laser)) result.LaserId = item->productID;
      if (is(AttachmentType::Grip)) result.GripId = item->productID;
    }
  }
}

}  // namespace

// Worked out once by Judge, so that all that is stored of a run agrees.
struct FinalScore::Outcome {
  float timeBonus = 0;
  int score = 0;
  float possibleScore = 0;
  int percentage = 0;
  std::string_view medal;
};

bool FinalScore::FinaliseScore() {
  const Outcome outcome = Judge();
  // Both conditions are needed: the bar can be 0, which even the lowered percentage of a failed
  // run would reach.
  const bool passed = !IsFailed() && outcome.percentage >= PercentageToPass();
  // A ladder with the number -1 keeps nothing: no record, no progress, no achievements.
  if (currentLadder->ladderNumber == -1) return passed;
  StoreFigures(outcome);
  RecordResult(outcome);
  MoveOn(passed);
  CheckAchievements(passed);
  // Failed runs count here as well.
  ++Player::Instance()->weaponsRangesCompleted[ActiveEquipment::ACTIVEWEAPON->weaponID];
  return passed;
}

// ---- How it went: points, percentage and medal

bool FinalScore::IsFailed() const { return run.HasTooManyCasualties() || run.timeRanOut || run.playerDied; }

float FinalScore::TimeTaken() const {
  // The animation doesn't count: from 10 s to 50 s with 5 s of animation makes 35 s.
  return run.timeFinished - run.rangeStartTime - run.actionRangeAnimationTime;
}

FinalScore::Outcome FinalScore::Judge() const {
  Outcome outcome;
  if (IsMode(GameMode::Zombie) && run.playerDied) {
    DebugLog(
        "Finalise Score() :-----------------------------------: The player died, they don't get a score.");
  }
  if (IsQuickSideshow()) DebugLog(" Platinum Achieved!");
  outcome.timeBonus = TimeBonus();
  outcome.score = Points();
  outcome.possibleScore = PossibleScore();
  // A failed run stays below bronze, however many points it brought.
  outcome.percentage = std::min(PercentReached(), IsFailed() ? Medals::BRONZECUTOFF - 1 : 100);
  outcome.medal = IsFailed() ? "Failed" : MedalFor(outcome.percentage, run.hostagesShot > 0);
  DebugLog(
      "FinaliseScore() : {} of {} targets with {} shots in {} s; {} points, {} for the time, of {}: {}%, {}",
      RangeRunState::counters.RANGETARGETSHIT, layout.TargetsToHit(), run.totalShotsFired, TimeTaken(),
      outcome.score, outcome.timeBonus, outcome.possibleScore, outcome.percentage, outcome.medal);
  return outcome;
}

// TimeBonus is rounded already, so the truncation only turns the sum into an integer.
int FinalScore::Points() const { return Truncate(static_cast<float>(run.runningScore) + TimeBonus()); }

// In a crowd, where all targets stand at once, they have the time of one.
float FinalScore::AllowedTime() const {
  if (IsMode(GameMode::MultiTargetRange)) return layout.targetUpTime;
  const int targets = layout.numberOfTargets + layout.totalMultiTargets;
  // Without a countdown, 10 targets that stay up for 3 s each allow 30 s.
  return layout.isCountDownTimer ? layout.rangeEndTime : layout.targetUpTime * static_cast<float>(targets);
}

// Never more than the score itself.
float FinalScore::TimeBonus() const {
  if (IsFailed()) return 0;
  // Negative for a slow run, which the clamp turns into 0: being late costs no points by itself.
  // The absolute value keeps the upper bound from falling below the lower one when penalties have
  // made the score negative.
  const float bonus = BonusFor(TimeTaken(), AllowedTime());
  return static_cast<float>(
      RoundHalfEven(std::clamp(bonus, 0.0f, std::abs(static_cast<float>(run.runningScore)))));
}

// What it takes to hit everything in good time.
float FinalScore::PossibleScore() const {
  const auto targets = static_cast<float>(layout.TargetsToHit());
  const auto civilians = static_cast<float>(layout.totalCivilianTargets);
  // The time of an ideal run. Elsewhere than among zombies or on a daily range, each target takes
  // the ideal response time, while a civilian takes the whole time that it stands.
  const float ideal = IsMode(GameMode::Zombie) ? layout.targetUpTime
                      : layout.isDailyRange
                          ? layout.rangeEndTime * 0.5f
                          : layout.idealTargetResponseTime * targets + layout.targetUpTime * civilians;
  // With an ideal time of 15 s where 30 s are allowed, the time adds 15 / 15 * 50 = 50 points.
  // Unlike TimeBonus, this part isn't limited by the score.
  return static_cast<float>(layout.totalHitPoints) + BonusFor(ideal, AllowedTime()) +
         static_cast<float>(HitScoring::hostageScoreBonus * layout.totalHostages);
}

bool FinalScore::IsQuickSideshow() const {
  // With an end time of 60 s, whoever is done within 30 s has 100 percent, whatever the points. A
  // hostage shot still lowers the medal, as MedalFor applies its cap afterwards.
  return IsMode(GameMode::SideshowRange) && !IsFailed() && TimeTaken() <= layout.rangeEndTime * 0.5f;
}

// Among zombies, a fifth is for the player's health.
float FinalScore::PercentForAll() const {
  if (!IsMode(GameMode::Zombie)) return 100;
  // A health of 50 leaves 80 + 10 = 90 percent within reach.
  return run.playerDied ? 49 : 80 + static_cast<float>(run.playerHealth) / 5;
}

int FinalScore::PercentReached() const {
  if (IsQuickSideshow()) return 100;
  const float part = static_cast<float>(Points()) / PossibleScore();
  // 450 of 600 possible points make 75 percent; among zombies, with a health of 50, 0.75 * 90 =
  // 67.5 becomes 68. The clamp takes care of negative scores and of runs that beat the ideal.
  return std::clamp(RoundHalfEven(part * PercentForAll()), 0, 100);
}

// In a competition, what the rival has reached. A lesson's crowd only has to be shot in time.
int FinalScore::PercentageToPass() const {
  if (IsMode(GameMode::MultiTargetRange)) return 0;
  if (!EventRules::isCompetitionRange()) return Medals::BRONZECUTOFF;
  constexpr std::array Bars = {Medals::BRONZECUTOFF, Medals::SILVERCUTOFF, Medals::GOLDCUTOFF};
  const auto& rivals = Competitors::competitionResults.at(static_cast<size_t>(currentLadder->ladderPack));
  const int rival = rivals.at(static_cast<size_t>(currentRangeEvent->eventListIndex));
  // The rival's result is an index into the bars: 0 asks for bronze, 1 for silver, 2 for gold. Any
  // other value throws.
  return Bars.at(static_cast<size_t>(rival));
}

// A flawless run: each shot a headshot that brought a target down, and none left standing.
bool FinalScore::IsFlawless() const {
  const int hit = RangeRunState::counters.RANGETARGETSHIT;
  // The counts must be equal, not just high enough: ten targets brought down with nine shots
  // aren't flawless.
  return run.totalShotsFired == hit && run.totalHeadshots == hit && layout.totalHostileTargets == hit;
}

// ---- What is kept of it

// For whoever reads the settings: the game itself shows and pays by the run and its record (RunPrize).
void FinalScore::StoreFigures(const Outcome& outcome) const {
  StoredSettings::SetInt("FinaliseScore.TargetsHit", RangeRunState::counters.RANGETARGETSHIT);
  StoredSettings::SetInt("FinaliseScore.TotalTargets", layout.TargetsToHit());
  StoredSettings::SetFloat("FinaliseScore.TimeBonus", outcome.timeBonus);
  StoredSettings::SetInt("FinaliseScore.Runningscore", run.runningScore);
  // Indexed by the stars of the medal, 0 to 4; three stars give 1.0.
  constexpr std::array Multipliers = {0.0f, 0.5f, 0.75f, 1.0f, 1.1f};
  StoredSettings::SetFloat("FinaliseScore.EventRewardMultiplier",
                           Multipliers.at(static_cast<size_t>(Medals::StarsOf(outcome.medal))));
  StoredSettings::SetInt("VO_Flawless", IsFlawless());
}

void FinalScore::RecordResult(const Outcome& outcome) const {
  DebugLog("FinaliseScore() : Storing the RangeResults now. ");
  const int pack = currentLadder->ladderPack, number = currentLadder->ladderNumber;
  // Each run has a record of its own, since that of the ladder's best run is kept.
  const auto result = StorageManager::Use(Shared<RangeResult>::Make());
  RecordEquipment(*result);
  result->isNew = true;
  result->RangeId = Ladders::GetRangeId(number, pack);
  result->Score = outcome.score;
  // What the run could have brought, not the best score so far.
  result->topScore = Truncate(outcome.possibleScore);
  result->scorePercent = outcome.percentage;
  result->scoreResult = std::string(outcome.medal);
  result->AccuracyPercentage = run.Accuracy();
  // Holds the number of headshots, not points.
  result->BonusPoints = run.totalHeadshots;
  result->BulletsFired = run.totalShotsFired;
  result->TargetsHit = RangeRunState::counters.RANGETARGETSHIT;
  result->TargetsMissed = run.targetsMissed;
  result->totalReloads = run.totalReloads;
  result->perfectReloads = run.perfectReloads;
  result->LongestStreak = run.longestStreak;
  result->bullseyes = run.bullseyes;
  result->AverageTime = Average(run.shotTimes);
  result->AverageDistance = Average(run.shotDistances);
  result->Time = TimeTaken();

  // Two bests are kept: this one for the single event, and below it one for the whole ladder.
  RecordBest(*Player::LadderEventScores()[pack][number][Truncate(currentRangeEvent->eventListIndex)],
             outcome);
  int& best = Player::LadderHighScores()[pack][number];
  // An equal score leaves the older record in place.
  if (outcome.score > best) {
    best = outcome.score;
    RangeRecords::RANGERESULTS[pack][number] = result;
    StorageManager::saveResult(RangeRecords::ResultFile(pack, number));
  }
  StorageManager::saveResult("RangeResult_Last");
  // LASTRANGERESULT refers to this very pointer, so its readers see the new result from here on.
  lastResult_ = result;
}

// A medal and the weapon that won it stay, even when a run without one brings more points.
void FinalScore::RecordBest(EventHighScore& best, const Outcome& outcome) const {
  const int percentage = PercentForMedal(outcome.percentage, run.hostagesShot > 0);
  const bool isHigher = outcome.score > best.highScore;
  // Percentage and score are kept apart. After 90 percent with 500 points, a run of 80 percent
  // with 520 raises the high score to 520 but leaves the 90 and its weapon. At equal percentages
  // the higher score decides whose weapon is named.
  if (percentage > best.scorePercent || (percentage == best.scorePercent && isHigher)) {
    best.scorePercent = percentage;
    best.weaponId = ActiveEquipment::ACTIVEWEAPON->weaponID;
  }
  if (!isHigher) return;
  best.highScore = outcome.score;
  DebugLog("FinaliseScore() : New High Score = {}", best.highScore);
}

void FinalScore::MoveOn(bool passed) const {
  if (!passed) return;
  const int pack = currentLadder->ladderPack, number = currentLadder->ladderNumber;
  // A reference, so that the increment below changes the player's own record.
  int& progress = Player::LadderProgress()[pack][number];
  // Only the event that the player has reached moves the ladder on: with a progress of 3, passing
  // event 3 makes it 4, while passing event 1 again changes nothing.
  const bool movesOn = progress == Truncate(currentRangeEvent->eventListIndex);
  if (movesOn) {
    ++progress;
    DebugLog("FinaliseScore() : Updating Ladder Progress");
    // Checked only right after a step, so repeating an event of a finished ladder doesn't pay the
    // award again.
    if (progress == currentLadder->ladderEvents.Length()) OfferManager::PayLadderAward(currentLadder);
  }
  // Called after each pass, also when the ladder stays where it is.
  OfferManager::ConfirmProgress(movesOn);
  StoredSettings::SetInt(fmt::format("LadderProgress.{}.{}", pack, number), progress);
}

void FinalScore::CheckAchievements(bool playerPassed) {
  constexpr float QuickForFruit = 25;  // seconds
  DebugLog("CheckAchievements() : Check And Update Achievements");
  if (Recording::PLAYBACK_isPlayback) {
    return Log::Info("We're in a replay, don't unlock achievements!");
  }
  const int hit = RangeRunState::counters.RANGETARGETSHIT;
  const WeaponType weapon = ActiveEquipment::ACTIVEWEAPON->weaponType;
  const bool isDaily = currentLadder->ladderNumber == Ladders::ladder_Default_Daily->ladderNumber;
  const bool isMarksman = IsMode(GameMode::MarksmanRange);
  // The flag for the last round counts only if the last ray is known.
  const bool tookLastRound = run.lastRayKnown && run.usedLastAmmoOnLastRay;
  // The conditions only look at the run; that it was passed is asked in the loop. Where hits are
  // compared, hit > 0 keeps out an empty run, for which 0 >= 0 would hold. More hits than shots
  // are fine here, unlike in IsFlawless.
  const struct {
    bool earned;
    const char* tag;
  } feats[] = {
      {hit > 0 && hit >= run.totalShotsFired, "force_rationing"},
      {hit > 0 && run.totalHeadshots >= hit, "force_headshot"},
      {hit > 0 && run.bullseyes >= hit, "force_bully"},
      {isDaily && TimeTaken() <= QuickForFruit, "force_fruittime"},
      {isMarksman && weapon == WeaponType::Shotgun, "force_snipeshot"},
      {isMarksman && weapon == WeaponType::Pistol, "force_snipepis"},
      {tookLastRound && !TutorialFlags::UNBEATABLETUT, "force_lastammo"},
      {run.lastHitByGrenade, "force_overkill"},
  };
  for (const auto& [earned, tag] : feats) {
    if (playerPassed && earned) Achievements::ForceUnlock(tag);
  }
  const bool isTutorialOver = Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded();
  const int dropped = RangeRunState::counters.RANGETARGETSDROPPED;
  // Every target went down without a hit. This one needs no pass, so it stands outside the table.
  const bool haveAllDropped = dropped > 0 && dropped >= layout.TargetsToHit();
  if (hit <= 0 && haveAllDropped && !IsMode(GameMode::Destruction) && isTutorialOver)
    Achievements::ForceUnlock("force_faildrop");
  // Reached after failed runs too, but not in a replay.
  Achievements::ValidateAll();
}

void FinalScore::UpdateStats() {
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  // A weapon may have no entry yet; the update has to provide it before the entry is used below.
  if (!UsageStatistics::Of(weapon)) UsageStatistics::UpdateStatisticsArray();
  WeaponStatistic& statistic = *UsageStatistics::Of(weapon);
  statistic.bulletsFired += run.totalShotsFired;
  statistic.timesReloaded += run.totalReloads;
  // The fraction is lost with each run: 10 s and 35.7 s make 45.
  statistic.timeSpent = Truncate(static_cast<float>(statistic.timeSpent) + TimeTaken());
  ++statistic.rangesCompleted;
  statistic.bullseyes += run.bullseyes;
  statistic.zombieHeadshots += run.totalHeadshots;
  StorageManager::saveStats("WeaponStatistics");
}
