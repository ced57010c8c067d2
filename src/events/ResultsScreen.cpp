#include "events/ResultsScreen.h"

#include "catalogue/EventLoans.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Medals.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/Text.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/math/Numbers.h"
#include "engine/object/Operations.h"
#include "engine/platform/StoredSettings.h"
#include "events/AfterResults.h"
#include "events/EventReward.h"
#include "events/LevelUp.h"
#include "events/RankDisplay.h"
#include "events/RunExit.h"
#include "profile/Player.h"
#include "profile/RangeResult.h"
#include "range/FinalScore.h"
#include "range/display/ScoreFeed.h"
#include "screens/AmmoBox.h"
#include "screens/TabBar.h"
#include "screens/UtilsHandler.h"
#include "screens/controls/Tweens.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

constexpr size_t Event = 0, Headshots = 2;  // lines of the prize
constexpr int Pips = 10;
constexpr const char* PendingExperience = "PendingExperience";  // for purchases

const RangeResult& Result() { return *FinalScore::LASTRANGERESULT; }

std::string Medal() { return Result().scoreResult.value_or(""); }
bool IsFailed() { return Medal() == "Failed"; }

// Lower medals pay no more than a part of what the best events are worth.
int RewardFor(const std::string& medal) {
  if (medal == "Failed") return 0;
  const int reward = Menu<EventReward>()->CalculateEventReward(medal);
  return medal == "Bronze" ? std::min(reward, 300) : medal == "Silver" ? std::min(reward, 600) : reward;
}

int Stored(const char* what) { return StoredSettings::GetInt(fmt::format("FinaliseScore.{}", what), 0); }

int TimeBonus() { return std::max(0, RoundHalfEven(StoredSettings::GetFloat("FinaliseScore.TimeBonus", 0))); }

}  // namespace

std::string_view ResultsScreen::PipPath(size_t pip) {
  static const std::array<std::string, Pips> paths = [] {
    std::array<std::string, Pips> made;
    std::string holder =
        "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_GreyUnderTitle";
    for (size_t i = 0; i < made.size(); ++i) {
      holder += "/ANR_Pip_Holder";
      made[i] = fmt::format("{}/ANR_Pip_Panel_{}", holder, i);
    }
    return made;
  }();
  return paths.at(pip);
}

// ---- The prize

void ResultsScreen::PayResult() {
  const Shared<RangeResult> result = FinalScore::LASTRANGERESULT;
  if (!result || !std::exchange(result->isNew, false)) return;
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  const Row<LadderEvent> event = GameFlow::CURRENTACTIVEEVENT;
  Menu<EventReward>()->CalculateEventReward(ladder, event);

  const float perfect = static_cast<float>(result->perfectReloads) /
                        static_cast<float>(std::clamp(result->totalReloads, 1, 100));
  const bool isDaily = ladder->ladderName == "Daily";
  const int percent = RoundHalfEven(result->AccuracyPercentage);
  figures_ = {};
  figures_.prizes = {
      {{RewardFor(Medal())},
       {std::clamp(RoundHalfEven(perfect * 25), 0, 25), std::clamp(RoundHalfEven(perfect * 100), 0, 100),
        "%"},
       {std::clamp(result->BonusPoints * 2, 0, 50), result->BonusPoints},
       {std::clamp(RoundHalfEven(result->AccuracyPercentage * 0.5f), 0, 50), std::max(percent, 0), "%"},
       {std::clamp(result->LongestStreak * 5, 0, 50), result->LongestStreak}}};
  if (isDaily) figures_.prizes[Headshots] = {result->bullseyes * 10, result->bullseyes};
  for (const Prize& prize : figures_.prizes) figures_.total += prize.amount;
  uncountedPrize_ = figures_.total;

  const auto player = Player::Instance();
  const int experience = figures_.total + StoredSettings::GetInt(PendingExperience, 0);
  figures_.bringsPromotion = RankDisplay::IsPromoted(player->Score() + experience, RankDisplay::StoredRank());
  Player::PrizeMoneyOwned() += figures_.total;
  player->prizeMoneyEarned += figures_.total;
  player->weaponExperience[ActiveEquipment::ACTIVEWEAPON->weaponID] += experience;
  StoredSettings::SetInt(PendingExperience, 0);
  if (Medal() == "Gold" || Medal() == "Platinum") {
    Player::LadderEventScores()[ladder->ladderPack][ladder->ladderNumber][Truncate(event->eventListIndex)]
        ->prizeMoneyReceived += Menu<EventReward>()->prizeMoneyEarnt;
  }
  Player::Save();
}

// ---- The show

void ResultsScreen::PrepareResultScreen() {
  const bool isTutorialOver = Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded();
  Menu<RunExit>()->completedEvent = true;
  ResetResultScreen();
  Menu<TabBar>()->TabBarHideBack();
  Menu<RankDisplay>()->ShowRank(RankDisplay::StoredRank());
  Menu<RankDisplay>()->resultProgressBar->SetValue(Menu<RankDisplay>()->rankProgressBar->currentValue);
  LEVELUPPENDING = figures_.bringsPromotion;
  resultPendingLevelUpBlocker->Hide(!figures_.bringsPromotion);
  const char* const whyNoReplay = !isTutorialOver ? "REPLAYS COME\nAFTER THE TUTORIAL"
                                  : GameFlow::CURRENTGAMEMODE == GameMode::SideshowRange
                                      ? "NO REPLAY OF\nDAILY EVENTS"
                                  : EventLoans::isUsingLoanedWeapon ? "NO REPLAY WITH\nA LOANED WEAPON"
                                                                    : "";
  dailyRangeBlocker->SetActive(*whyNoReplay);
  dailyRangeBlocker->Get<Control>()->SetText(whyNoReplay);
  replay_->SetEnabled(isTutorialOver);  // until then runs aren't recorded
  headshotsTitle_->SetText(GameFlow::CURRENTACTIVELADDER->ladderName == "Daily" ? "Bullseyes"
                                                                                : "Headshots, 50 at most");
  targets_->SetText(fmt::format("{} of {}", Stored("TargetsHit"), Stored("TotalTargets")));
  PrepareVerdict();
  if (IsFailed()) {
    AudioHandler::StopBGM();
  } else {
    Start(AudioHandler::PlayBGMThenContinue(AudioHandler::aRRMusic, AudioHandler::aBGMusic));
  }
}

// As the banner has told it. The range may begin anew while the results still count up.
void ResultsScreen::PrepareVerdict() {
  const auto score = Range<FinalScore>();
  const RangeRun& run = score->run;
  figures_.hasPassed = run.hasPassed;
  figures_.reached = static_cast<float>(score->PercentReached()) / 100;
  failedStamp_->SetText("FAILED\n" + run.whyFailed);
  rivalStamp_->SetText(fmt::format("RIVAL WINS\n{} of {} points", WithCommas(score->Points()),
                                   WithCommas(score->PointsToPass(run.playerHealth))));
  again_->SetText(AmmoBox::WithPrice("AGAIN", run.roundsPaid));
}

Routine ResultsScreen::AnimateResultScreen() {
  const auto tweens = Menu<Tweens>();
  const bool& isSkipped = tweens->resultSkipper;
  tweens->resultSkipper = false;
  PrepareResultScreen();
  Start(tweens->LerpSpriteTextTime(time_, 0, Result().Time, 2));
  tweens->LerpSpriteTextValue(runningScore_, 0, Stored("Runningscore"), 1);
  tweens->LerpSpriteTextValue(timeBonus_, 0, TimeBonus(), 1);
  for (int pip = 0; pip < PipsToShow(); ++pip) {
    AudioHandler::PlayUISound(AudioHandler::aUIResultDropDown);
    pips_[static_cast<size_t>(pip)]->BringIn();
    co_await Seconds(0.15f);
    if (isSkipped) co_return;
  }
  co_await Seconds(0.35f);
  if (isSkipped) co_return;

  AudioHandler::PlayUISound(AudioHandler::aUIResultBarSlide);
  Start(scoreBar_->LerpOverTime(1, figures_.reached));
  tweens->LerpSpriteTextValue(finalScore_, 0, Result().Score, 1);
  co_await Seconds(1);
  if (isSkipped) co_return;

  ShowMedal();
  co_await Seconds(0.4f);
  AnnounceMedal();
  if (isSkipped) co_return;
  int total = 0;
  for (size_t line = 0; line < figures_.prizes.size(); ++line) {
    co_await CountPrize(line, total);
    if (isSkipped) co_return;
    total += figures_.prizes[line].amount;
  }
  tweens->resultSkipper = true;
  FinishResults();
}

void ResultsScreen::SkipResultScreen() {
  if (std::exchange(Menu<Tweens>()->resultSkipper, true)) return;
  for (int pip = 0; pip < PipsToShow(); ++pip) pips_[static_cast<size_t>(pip)]->BringIn();
  scoreBar_->StopLerp();
  scoreBar_->SetValue(figures_.reached);
  if (!stamp_->IsIn()) ShowMedal();
  FinishResults();
}

// What still counts up stops there.
void ResultsScreen::ShowFigures() {
  time_->SetText(UtilsHandler::ReturnTimeFloatAsFormattedString(Result().Time));
  runningScore_->SetText(WithCommas(Stored("Runningscore")));
  timeBonus_->SetText(WithCommas(TimeBonus()));
  finalScore_->SetText(WithCommas(Result().Score));
  for (size_t line = 0; line < figures_.prizes.size(); ++line) {
    const Prize& prize = figures_.prizes[line];
    ShowPrize(line, WithCommas(prize.amount), line == Event ? "-" : WithCommas(prize.measured) + prize.unit);
  }
  prizeTotal_->SetText(WithCommas(figures_.total));
}

void ResultsScreen::FinishResults() {
  constexpr int LastGuidedStep = 17;
  ShowFigures();
  AudioHandler::PlayUISound(AudioHandler::aUIResultEnd);
  uncountedPrize_ = 0;
  Menu<TabBar>()->UpdateTabBar(false, true);  // which also shows a promotion
  const Ref<SceneObject> next =
      animatedResultsParent->Find("ANR_Container/ANR_Container_Buttons/ANR_BTNPanel/Button_Next");
  const bool isGuided = Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex <= LastGuidedStep;
  if (isGuided && !LEVELUPPENDING) HighlightButton::PutOn(next);
  // Nothing may block the way on when no promotion comes after all.
  Invoke("FreeResultButtons", 2);
}

Routine ResultsScreen::FreeResultButtons() {
  co_await Until([] { return !Menu<RankDisplay>()->isUpdatingRank; });  // each new rank takes its time
  if (Menu<LevelUp>()->IsPromotionDue()) co_return;
  resultPendingLevelUpBlocker->Hide(true);
  LEVELUPPENDING = false;
  if (IsAnimatedResultsActive() && figures_.hasPassed) Menu<AfterResults>()->RequestReview();
}

void ResultsScreen::ResetResultScreen() {
  scoreBar_->Init();
  for (const auto& pip : pips_) pip->Dismiss();
  for (const auto& star : stars_) {
    star->Dismiss();
    star->object->SetActive(false);
  }
  stamp_->Dismiss();
  failedStamp_->Hide(true);
  rivalStamp_->Hide(true);
  resultPendingLevelUpBlocker->Hide(true);
  scoreBar_->SetValue(0);
  for (const auto* label : {&time_, &runningScore_, &timeBonus_, &finalScore_}) (*label)->SetText("0");
  for (size_t line = 0; line < figures_.prizes.size(); ++line) ShowPrize(line, "0", "-");
  prizeTotal_->SetText("0");
  Menu<ScoreFeed>()->HideFeedText();
}

void ResultsScreen::EndStarParticles() {
  for (const auto& star : stars_) {
    for (const auto& glow : star->object->GetAllBelow<ParticleSystem>()) {
      glow->Stop();
      glow->Clear();
    }
  }
}

// The part of the targets that was shot down, in whole tenths: all of them mean all targets.
int ResultsScreen::PipsToShow() const {
  const int targets = Stored("TotalTargets");
  return targets <= 0 ? 0 : std::clamp(Stored("TargetsHit") * Pips / targets, 0, Pips);
}

void ResultsScreen::ShowMedal() {
  const int stars = Medals::StarsOf(Medal());
  failedStamp_->Hide(stars > 0);
  rivalStamp_->Hide(stars == 0 || figures_.hasPassed);
  AudioHandler::PlayUISound(AudioHandler::aUIResultStamp);
  Start(AnimateStars(stars));
  stamp_->BringIn();
}

void ResultsScreen::AnnounceMedal() const {
  if (StoredSettings::GetInt("VO_Flawless", 0) == 1) {
    AudioHandler::LoadAnnounce(Announcement::FlawlessVictory);
  } else if (Medal() == "Platinum") {
    AudioHandler::LoadAnnounce(Announcement::Platinum);
  } else if (IsFailed()) {
    AudioHandler::LoadAnnounce(Announcement::ChallengeFailed);
  }
}

// One after the other, each in the medal's own metal; all at once for who skips them.
Routine ResultsScreen::AnimateStars(int level) {
  const bool& isSkipped = Menu<Tweens>()->resultSkipper;
  for (size_t i = 0; i < static_cast<size_t>(level); ++i) {
    const Ref<SceneObject> star = stars_[i]->object;
    star->SetActive(true);
    for (const auto& art : star->Children())
      art->SetActive(art->Name().find(std::to_string(level)) != std::string::npos);
    stars_[i]->BringIn();
    if (const auto glow = star->GetBelow<ParticleSystem>(false)) glow->Play();
    if (isSkipped) continue;
    if (i > 0) AudioHandler::PlayUISound(AudioHandler::aUIResultStamp);
    co_await Seconds(0.1f);
  }
}

void ResultsScreen::ShowPrize(size_t line, const std::string& amount, const std::string& measured) {
  prizeAmounts_[line]->SetText(amount);
  prizeMeasures_[line]->SetText(measured);
}

Routine ResultsScreen::CountPrize(size_t line, int before) {
  const Prize& prize = figures_.prizes[line];
  Start(Count(prizeAmounts_[line], 0, prize.amount, ""));
  if (line != Event) Start(Count(prizeMeasures_[line], 0, prize.measured, prize.unit));
  Start(Count(prizeTotal_, before, before + prize.amount, ""));
  AudioHandler::PlayUISound(AudioHandler::aUIResultCashCount);
  if (prize.amount > 0) co_await Seconds(0.5f);
}

Routine ResultsScreen::Count(Ref<Button> label, int from, int to, std::string unit) {
  return Menu<Tweens>()->LerpSpriteTextValue(label->TextSprite(), from, to, 0.4f, !unit.empty());
}

OPERATIONS(ResultsScreen, SkipResultScreen, FreeResultButtons)
