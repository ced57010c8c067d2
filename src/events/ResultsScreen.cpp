/*
 * Counts up the outcome of a run on the results screen, or jumps to the end when the player skips.
 * TakeFigures has to run before the animation, since what follows reads figures_ beside the last
 * range result. AnimateResultScreen brings in pips, score, medal and prize in turn;
 * SkipResultScreen shows them at once, and both ways end in FinishResults. The flag resultSkipper,
 * shared through Tweens, lets only one of them get there. FreeResultButtons lifts the blocker for
 * a promotion afterwards.
 */
#include "events/ResultsScreen.h"

#include "catalogue/EventLoans.h"
#include "catalogue/Ladder.h"
#include "catalogue/Medals.h"
#include "device/AudioHandler.h"
#include "engine/Text.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/math/Numbers.h"
#include "engine/object/Operations.h"
#include "engine/time/Time.h"
#include "events/AfterResults.h"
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
#include "state/DebugMode.h"
#include "state/GameFlow.h"

namespace {

constexpr size_t Event = 0, Accuracy = 3;  // the prize's lines for them
constexpr int Pips = 10;

// There must be a last result by now; it is read here without a test.
const RangeResult& Result() { return *FinalScore::LASTRANGERESULT; }

float Reached() { return static_cast<float>(Result().scorePercent) / 100; }
std::string Medal() { return Result().scoreResult.value_or(""); }
bool IsFailed() { return Medal() == "Failed"; }

}  // namespace

std::string_view ResultsScreen::PipPath(size_t pip) {
  static const std::array<std::string, Pips> paths = [] {
    std::array<std::string, Pips> made;
    std::string holder =
        "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_GreyUnderTitle";
    // Each holder lies inside the one before it, so the path grows with the index: pip 1 is under
    // two holders, as ".../ANR_Pip_Holder/ANR_Pip_Holder/ANR_Pip_Panel_1". The strings are static,
    // which keeps the returned views valid.
    for (size_t i = 0; i < made.size(); ++i) {
      holder += "/ANR_Pip_Holder";
      made[i] = fmt::format("{}/ANR_Pip_Panel_{}", holder, i);
    }
    return made;
  }();
  return paths.at(pip);
}

void ResultsScreen::PrepareResultScreen() {
  const bool isTutorialOver = Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded();
  Menu<RunExit>()->completedEvent = true;
  // Goes first, since it empties the labels and hides the blocker that the lines below fill and
  // show again.
  ResetResultScreen();
  Menu<TabBar>()->TabBarHideBack();
  Menu<RankDisplay>()->ShowRank(RankDisplay::StoredRank());
  // The results' bar begins where the tab bar's stands, so both climb from the same point.
  Menu<RankDisplay>()->resultProgressBar->SetValue(Menu<RankDisplay>()->rankProgressBar->currentValue);
  // Compares the score with the stored rank, which UpdateRank hasn't raised yet; afterwards the
  // promotion couldn't be seen this way.
  LEVELUPPENDING = RankDisplay::IsPromoted(Player::Instance()->Score(), RankDisplay::StoredRank());
  resultPendingLevelUpBlocker->SetState(Control::State::Active);  // it tells, and can't be pressed
  resultPendingLevelUpBlocker->Hide(!LEVELUPPENDING);
  const bool hasReplay =
      GameFlow::CURRENTGAMEMODE != GameMode::SideshowRange && !EventLoans::isUsingLoanedWeapon;
  dailyRangeBlocker->SetActive(isTutorialOver && !hasReplay);
  replay_->SetEnabled(isTutorialOver);  // until then runs aren't recorded
  headshotsTitle_->SetText(GameFlow::CURRENTACTIVELADDER->ladderName == "Daily" ? "Bullseyes" : "Headshots");
  targets_->SetText(fmt::format("{} of {}", Result().TargetsHit, figures_.targets));
  if (IsFailed()) {
    AudioHandler::StopBGM();
  } else {
    Start(AudioHandler::PlayBGMThenContinue(AudioHandler::aRRMusic, AudioHandler::aBGMusic));
  }
}

// A bullet that still flies may score afterwards, and the range may begin anew while the results count up.
void ResultsScreen::TakeFigures() {
  const auto score = Range<FinalScore>();
  const RangeRun& run = score->run;
  // The time bonus is what the points hold beyond the running score: 1200 points with a running
  // score of 1000 give 200.
  figures_ = {.prize = run.prize,
              .hasPassed = run.hasPassed,
              .isFlawless = score->IsFlawless(),
              .targets = score->layout.TargetsToHit(),
              .runningScore = run.runningScore,
              .timeBonus = score->Points() - run.runningScore};
  again_->SetText(AmmoBox::WithPrice("AGAIN", run.roundsPaid));
}

Routine ResultsScreen::AnimateResultScreen() {
  const auto tweens = Menu<Tweens>();
  // A reference, so that each test below sees a skip that came during the wait before it.
  const bool& isSkipped = tweens->resultSkipper;
  tweens->resultSkipper = false;
  PrepareResultScreen();
  Start(tweens->LerpSpriteTextTime(time_, 0, Result().Time, 2));
  tweens->LerpSpriteTextValue(runningScore_, 0, figures_.runningScore, 1);
  tweens->LerpSpriteTextValue(timeBonus_, 0, figures_.timeBonus, 1);
  for (int pip = 0; pip < PipsToShow(); ++pip) {
    AudioHandler::PlayUISound(AudioHandler::aUIResultDropDown);
    pips_[static_cast<size_t>(pip)]->BringIn();
    co_await Seconds(0.15f);
    // By then SkipResultScreen has shown everything and finished; going on would play it all again
    // and finish twice.
    if (isSkipped) co_return;
  }
  co_await Seconds(0.35f);
  if (isSkipped) co_return;

  AudioHandler::PlayUISound(AudioHandler::aUIResultBarSlide);
  Start(scoreBar_->LerpOverTime(1, Reached()));
  tweens->LerpSpriteTextValue(finalScore_, 0, Result().Score, 1);
  co_await Seconds(1);
  if (isSkipped) co_return;

  ShowMedal();
  co_await Seconds(0.4f);
  // Comes before the test, so skipping during these 0.4 seconds doesn't swallow the announcement.
  AnnounceMedal();
  if (isSkipped) co_return;
  // Where the total starts to count for each line: prizes of 50 and 20 take it from 0 to 50, then
  // from 50 to 70.
  int total = 0;
  for (size_t line = 0; line < figures_.prize.lines.size(); ++line) {
    co_await CountPrize(line, total);
    if (isSkipped) co_return;
    total += figures_.prize.lines[line].amount;
  }
  // Stops the counters that still run, and turns a later call of SkipResultScreen away.
  tweens->resultSkipper = true;
  FinishResults();
}

void ResultsScreen::SkipResultScreen() {
  // The exchange sets the flag and tells whether it was set before, so only the first skip goes
  // on. With the results closed, the flag isn't touched.
  if (!IsAnimatedResultsActive() || std::exchange(Menu<Tweens>()->resultSkipper, true)) return;
  for (int pip = 0; pip < PipsToShow(); ++pip) pips_[static_cast<size_t>(pip)]->BringIn();
  // Stopped first, or the running animation would move the bar away from its final value.
  scoreBar_->StopLerp();
  scoreBar_->SetValue(Reached());
  ShowMedal();
  FinishResults();
}

// What still counts up stops there.
void ResultsScreen::ShowFigures() {
  time_->SetText(UtilsHandler::ReturnTimeFloatAsFormattedString(Result().Time));
  runningScore_->SetText(std::to_string(figures_.runningScore));
  timeBonus_->SetText(std::to_string(figures_.timeBonus));
  finalScore_->SetText(std::to_string(Result().Score));
  for (size_t line = 0; line < figures_.prize.lines.size(); ++line) {
    const RunPrize::Line& prize = figures_.prize.lines[line];
    // The event's own line measures nothing and shows a dash in place of a number and unit.
    ShowPrize(line, std::to_string(prize.amount),
              line == Event ? "-" : std::to_string(prize.measured) + prize.unit);
  }
  prizeTotal_->SetText(std::to_string(figures_.prize.Total()));
}

void ResultsScreen::FinishResults() {
  ShowFigures();
  AudioHandler::PlayUISound(AudioHandler::aUIResultEnd);
  RunPrize::EndCounting();
  Menu<TabBar>()->UpdateTabBar(false, true);  // which also shows a promotion
  // With a promotion pending, the blocker is up, so beginners aren't pointed to the next button
  // yet.
  if (!LEVELUPPENDING) PointBeginnersOn();
  // Nothing may block the way on when no promotion comes after all.
  Invoke("FreeResultButtons", 2);
}

void ResultsScreen::PointBeginnersOn() const {
  if (Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex >= TutorialIndex::ZombieEvent) return;
  HighlightButton::PutOn(
      animatedResultsParent->Find("ANR_Container/ANR_Container_Buttons/ANR_BTNPanel/Button_Next"));
}

Routine ResultsScreen::FreeResultButtons() {
  // Two seconds may not be enough, because UpdateRank spends a second on each rank gained.
  co_await Until([] { return !Menu<RankDisplay>()->isUpdatingRank; });  // each new rank takes its time
  // A promotion still to come keeps the blocker in place.
  if (Menu<LevelUp>()->IsPromotionDue()) co_return;
  resultPendingLevelUpBlocker->Hide(true);
  LEVELUPPENDING = false;
  // The player may have left the results during the wait, and a failed run is no moment to ask.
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
  resultPendingLevelUpBlocker->Hide(true);
  scoreBar_->SetValue(0);
  for (const auto* label : {&time_, &runningScore_, &timeBonus_, &finalScore_}) (*label)->SetText("0");
  for (size_t line = 0; line < figures_.prize.lines.size(); ++line) ShowPrize(line, "0", "-");
  prizeTotal_->SetText("0");
  Menu<ScoreFeed>()->HideFeedText();
}

void ResultsScreen::EndStarParticles() {
  for (const auto& star : stars_) {
    for (const auto& glow : star->object->GetAllBelow<ParticleSystem>()) {
      // Stopping ends the emission, and clearing removes the particles already in the air.
      glow->Stop();
      glow->Clear();
    }
  }
}

// The part of the targets that was shot down, in tenths that have begun.
int ResultsScreen::PipsToShow() const {
  const int targets = figures_.targets;
  // Rounds up in whole numbers: 7 of 12 targets give (70 + 11) / 12 = 6 pips, and a single hit
  // among 30 still gives one. More hits than targets stay at 10, and a range without targets shows
  // none.
  return targets <= 0 ? 0 : std::clamp((Result().TargetsHit * Pips + targets - 1) / targets, 0, Pips);
}

void ResultsScreen::ShowMedal() {
  const int stars = Medals::StarsOf(Medal());
  // A medal worth no stars leaves the failed stamp visible, and AnimateStars then has nothing to
  // do.
  failedStamp_->Hide(stars > 0);
  AudioHandler::PlayUISound(AudioHandler::aUIResultStamp);
  Start(AnimateStars(stars));
  stamp_->BringIn();
}

void ResultsScreen::AnnounceMedal() const {
  // A flawless run takes precedence over its medal. Medals other than Platinum are not announced.
  if (figures_.isFlawless) {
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
    // Each star holds art for several levels, told apart by the number in its name: at level 2
    // only the children with a "2" in theirs are shown.
    for (const auto& art : star->Children()) art->SetActive(Contains(art->Name(), std::to_string(level)));
    stars_[i]->BringIn();
    if (const auto glow = star->GetBelow<ParticleSystem>(false)) glow->Play();
    // Leaves out sound and wait, so the remaining stars appear within the same frame.
    if (isSkipped) continue;
    AudioHandler::PlayUISound(AudioHandler::aUIResultStamp);
    co_await Seconds(0.1f);
  }
}

void ResultsScreen::ShowPrize(size_t line, const std::string& amount, const std::string& measured) {
  prizeAmounts_[line]->SetText(amount);
  prizeMeasures_[line]->SetText(measured);
}

// Starts the line's counters side by side and waits only if it pays something, so lines worth 0
// don't hold up the rest. The parameter before is the sum of the lines already counted.
Routine ResultsScreen::CountPrize(size_t line, int before) {
  const RunPrize::Line& prize = figures_.prize.lines[line];
  Start(Count(prizeAmounts_[line], 0, prize.amount, ""));
  if (line == Accuracy) {
    Start(Menu<Tweens>()->LerpSpriteTextValue(prizeMeasures_[line]->TextSprite(), 0, prize.measured, 0.4f,
                                              true));
  } else if (line != Event) {
    Start(Count(prizeMeasures_[line], 0, prize.measured, prize.unit));
  }
  Start(Count(prizeTotal_, before, before + prize.amount, ""));
  AudioHandler::PlayUISound(AudioHandler::aUIResultCashCount);
  if (prize.amount > 0) co_await Seconds(0.5f);
}

// By as much in a second as there is to add, and then to the whole of it.
Routine ResultsScreen::Count(Ref<Button> label, int from, int to, std::string unit) {
  constexpr float Counting = 0.4f;  // seconds
  const bool& isSkipped = Menu<Tweens>()->resultSkipper;
  if (!unit.empty()) ::DebugLog("{}", label->object->Name());
  for (float elapsed = 0; elapsed < Counting && !isSkipped;) {
    elapsed += Time::frame;
    // For 0 to 200 the label reaches about 80 after 0.4 seconds, and the line after the loop then
    // sets 200.
    const float value = static_cast<float>(from) + static_cast<float>(to - from) * elapsed;
    label->SetText(std::to_string(RoundHalfEven(value)) + unit);
    co_await NextFrame();
  }
  // After a skip the label is left alone, as ShowFigures writes the final text.
  if (!isSkipped) label->SetText(std::to_string(to) + unit);
}

// FreeResultButtons is listed because FinishResults invokes it by name.
OPERATIONS(ResultsScreen, SkipResultScreen, FreeResultButtons)
