/*
 * Takes a run through countdown, start, end and clean-up. RangeCountDown leads to InitStartRange,
 * which replaces the run's data and starts the target loop; EndRange records the outcome, shows
 * the banner and calls EndRun, whose BringResults covers the screen, cleans up and asks for the
 * results. EndRunEarly goes to the same clean-up without results. Countdown and loop are routines
 * of the "Run" group, which RangeCleanUp stops, while the way to the results lies outside it. The
 * state of the recording decides at several steps whether a replay or a new run is treated.
 */
#include "range/RunLifecycle.h"

#include "catalogue/EventLoans.h"
#include "catalogue/EventRules.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "economy/WeaponRatings.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "engine/ui/Panel.h"
#include "profile/Achievements.h"
#include "profile/Books.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponStatistic.h"
#include "range/AroundRun.h"
#include "range/FinalScore.h"
#include "range/HitScoring.h"
#include "range/LoanedWeapon.h"
#include "range/RangeStage.h"
#include "range/RunPause.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/FirstPersonControls.h"
#include "range/controls/WeaponSway.h"
#include "range/display/RangeDisplay.h"
#include "range/display/RunDisplay.h"
#include "range/display/ScoreFeed.h"
#include "range/modes/DestructionTargets.h"
#include "range/modes/RunLoops.h"
#include "range/modes/TargetSpawning.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/Recording.h"
#include "range/weapon/Launchers.h"
#include "range/weapon/ShotDecals.h"
#include "range/weapon/Sighting.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/AchievementPopup.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"

namespace {

constexpr int LessonRounds = 9;

bool AreLessonsOver() { return Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded(); }

// A replay is played with the weapon of its run.
void ReturnWeapon() {
  if (EventLoans::isUsingLoanedWeapon) return LoanedWeapon::ResetLoanedWeapon();
  // Both calls name the weapon through ACTIVEWEAPON, so they come before ReturnWeapon gives it up.
  WeaponRatings::SaveExistingConfig(ActiveEquipment::ACTIVEWEAPON);
  WeaponRatings::ResetLoanedWeaponStats(ActiveEquipment::ACTIVEWEAPON->weaponID);
  ActiveEquipment::ReturnWeapon();
}

// By now the range itself may have gone.
Routine Uncover(Ref<Fades> screen) {
  co_await Seconds(screen->GetLoadFadeTime() + 0.2f);
  // Something else may have uncovered the screen during the wait, so it fades in only if it is
  // still dark.
  if (screen->GetFadedOut()) screen->FadeIn();
}

// A sign of the countdown, for as long as it is shown.
struct Sign {
  explicit Sign(std::string_view name)
      : object(Instantiate(Resources::LoadTemplate(fmt::format("UI-Prefabs/RangeCountDown-{}", name)))) {}
  ~Sign() { Destroy(object); }
  // A copy would destroy the same object a second time.
  Sign(const Sign&) = delete;

  Ref<SceneObject> object;
};

}  // namespace

// ---- Countdown

void RunLifecycle::RangeCountDown(bool skipTutCheck) {
  // Ends a countdown or loop that still goes on, so that a second call replaces the first instead
  // of running beside it.
  StopRun();
  StartInRun(CountDown(skipTutCheck));
}

Routine RunLifecycle::CountDown(bool skipTutCheck) {
  const auto display = As<RunDisplay>();
  if (Recording::PLAYBACK_isPlayback) {
    PlaybackHandler::InitPlayback(mainCam->object);
  } else {
    display->LinkGUI();
    display->ToggleGUI();
    if (TutorialFlags::AIMINGTUTORIALON) display->HideTutorialGUI(true, true);
    const auto targets = static_cast<float>(layout.currentRangeSequence.size());
    // Only runs after the lessons are recorded. The expected length is the up time of all targets
    // in whole seconds: 7 targets at 1.5 seconds give 10.5, cut to 10.
    if (AreLessonsOver())
      PlaybackHandler::InitRecording(mainCam->object, Truncate(targets * layout.targetUpTime));
  }
  display->InitialGUIUpdate();
  if (!skipTutCheck && NeedsLesson()) {
    // Lessons point at the run's display, which a player who has paused doesn't see.
    const auto screen = Menu<RangeDisplay>()->rangeStartedMenu->Get<Panel>();
    co_await Until([screen] { return screen->IsIn() && !screen->IsMoving(); });
    GiveLesson();
    co_return;
  }
  // A pause leaves the scale at 0, and a run begun anew from there would otherwise find game time
  // standing still.
  Time::scale = 1;
  AudioHandler::LoadAnnounce(Announcement::CountDown);
  // The signs follow fixed points in time, so that late frames don't add up. Begun at 10, "3" is
  // due to end at 11; if the routine wakes at 11.03, "2" waits only 0.97 seconds and still ends at
  // 12.
  double next = Time::exactNow;
  for (const char* const name : {"3", "2", "1", "Start"}) {
    const Sign sign(name);
    const auto panel = sign.object ? sign.object->Get<Panel>() : nullptr;
    // A sign without a panel is passed over before the schedule moves on, so it costs no second.
    if (!panel) continue;
    panel->BringIn();
    ++next;
    co_await Seconds(static_cast<float>(next - Time::exactNow));
  }
  InitStartRange();
}

void RunLifecycle::GiveLesson() {
  // The rounds must be in the weapon before RangeTutorial begins the lesson that has them fired.
  if (TutorialFlags::SHOOTTUTORIALON) RangeGunState::Load(LessonRounds);
  const bool isHidden = TutorialFlags::SHOOTTUTORIALON || TutorialFlags::AIMINGTUTORIALON;
  As<RunDisplay>()->HideTutorialGUI(isHidden, isHidden);
  RangeTutorial();
}

// ---- Start

void RunLifecycle::InitStartRange() {
  const auto used = UsageStatistics::Of(ActiveEquipment::ACTIVEWEAPON);
  // The right side is built from the old run before it is overwritten. The price is carried over
  // because it was paid before the countdown, and the pause menu shows it again; a weapon without
  // statistics starts from 0 shots. Whatever else a run needs must be set below this line, or it
  // is lost.
  run = {.roundsPaid = run.roundsPaid, .initialShotsFired = used ? used->bulletsFired : 0};
  RangeRunState::BeginCounting();
  run.rangeIsActive = true;
  run.rangeStartTime = Time::now;
  // Cut to a whole second, so the first targets may go down almost a second early: at 61.4 with an
  // up time of 2.5, 63.9 becomes 63.
  run.timeSinceLastPopup = Truncate(Time::now + layout.targetUpTime);
  RangeRunState::AllowControls(true, true);
  OfferManager::CountEvent();
  PrepareDisplay();
  RangeGoSound();
  StartInRun(ShowReticle());
  // Comes after the run, its times and the display are set, since the loop works on them.
  StartInRun(As<RunLoops>()->StartRange());
  // The player left before it could be paused. A replay goes on.
  if (!Application::hasFocus && !Recording::PLAYBACK_isPlayback) Menu<RunPause>()->PauseMenu();
}

void RunLifecycle::PrepareDisplay() {
  const auto display = Menu<RangeDisplay>();
  AchievementPopup::SetShowIcon(false);
  display->EnableMultitouch(true);
  const bool showsTime =
      GameFlow::CURRENTGAMEMODE != GameMode::ShootingAlley && !Recording::PLAYBACK_isPlayback;
  // The clock is only ever shown here, not hidden: in the alley and in replays it stays as it was.
  if (showsTime) display->timeCountGUI->Hide(false);
  if (PlayerSettings::PRO_MODE_RANGE) As<RunDisplay>()->ShowInfoGUI(false);
  display->ShowHPBar(layout.useShootyTargets());
  // Without a gun in the scene there is nothing to ask, hence the test before CheckIfLauncher.
  if (const auto launchers = RangeGun<Launchers>(); launchers && launchers->CheckIfLauncher()) {
    launchers->grenadeCount = Tuning::MAXGRENADES;
    display->UpdateGrenadeCount(Tuning::MAXGRENADES);
  }
  if (TutorialFlags::AIMINGTUTORIALON && TutorialFlags::SHOOTTUTORIALON) RangeGunState::Load(LessonRounds);
}

void RunLifecycle::RangeGoSound() {
  const int gong = Random::Range(1, 4);
  AudioHandler::PlayUISound(Resources::Load<Sound>(fmt::format("RangeAudio/Go_{}", gong)));
}

// In the alley, the player has only just arrived.
Routine RunLifecycle::ShowReticle() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::ShootingAlley) co_await NextFrame();
  const auto controls = playerCameraControls->Get<FirstPersonControls>();
  if (controls && controls->reticle) controls->reticle->SetActive(true);
}

// ---- End

Routine RunLifecycle::EndRange() {
  // Set before the first wait, since CanPause refuses from then on.
  run.rangeIsEnding = true;
  // A replay is neither scored, paid nor recorded again; it goes to EndRun after a short wait,
  // without a banner.
  if (Recording::PLAYBACK_isPlayback) {
    Menu<ScreenRequests>()->RequestUI("EmptyUI");
    co_await Seconds(1.25f);
    EndRun();
    co_return;
  }
  StartInRun(UnsightGun());
  const bool isPass = run.hasPassed = RecordRun();
  // Taken once RecordRun has settled score, prize and hasPassed, and before EndRun leads to the
  // clean-up.
  Menu<AroundRun>()->TakeFigures();
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  // Replays have returned above, so they don't count towards the day's runs.
  if (mode == GameMode::SideshowRange || mode == GameMode::Destruction) TutorialFlags::CountDailyRun();
  As<RunDisplay>()->HideGUI();
  RangeRunState::LockControls();
  Menu<ScoreFeed>()->PlayStageComplete(isPass);
  co_await Seconds(ScoreFeed::GetStageCompleteTimer());
  if (EventRules::isCompetitionRange()) co_await EndTournament(isPass);
  EndRun();
}

// Before the player sees any of it, since he may close the game at the banner.
bool RunLifecycle::RecordRun() {
  const Books change;
  const auto score = As<FinalScore>();
  score->UpdateStats();  // by which achievements are judged
  const bool isPass = score->FinaliseScore();
  // While the aiming lesson is on nothing is paid, and run.prize is left as it was.
  if (!TutorialFlags::AIMINGTUTORIALON) run.prize = RunPrize::Pay(FinalScore::LASTRANGERESULT);
  // An answer to a challenge is recorded as well but isn't saved here.
  if (Recording::PLAYBACK_isRecording && Recording::PLAYBACK_currentState != PlaybackState::replayChallenge) {
    PlaybackHandler::SaveRecording();
  }
  return isPass;
}

Routine RunLifecycle::UnsightGun() {
  co_await Seconds(0.5f);
  // Looked up after the wait, so that a gun which went away in that half second isn't touched.
  const auto weapon = RangeGun<Sighting>();
  if (weapon && weapon->object->IsActive() && weapon->isSighted) weapon->Sight();
}

// After a pass the ending comes before the taunt; after a failure the taunt comes alone. While
// lessons still go on, the judgement is set between the two, with a text for either outcome.
Routine RunLifecycle::EndTournament(bool isPass) {
  const auto around = Menu<AroundRun>();
  if (isPass) co_await around->ShowEndingTournament();
  if (!AreLessonsOver()) {
    TutorialFlags::JudgeTournament(
        isPass ? "Nicely done!\n\n" : "Solid effort - I'm sure you'll pass that qualifier in no time.\n\n");
  }
  co_await around->ShowTournamentTaunt(isPass);
}

void RunLifecycle::EndRun() {
  // Started outside the "Run" group on purpose of order: RangeCleanUp stops that group, and
  // BringResults would cut itself off halfway if it belonged to it. A second call while the first
  // is under way changes nothing.
  if (!results_.IsRunning()) results_ = Start(BringResults());
}

Routine RunLifecycle::BringResults() {
  // Lets the target loop end before the screen is covered, which takes a while.
  run.rangeIsActive = false;
  SetControlState(false);
  AchievementPopup::SetShowIcon(PlayerSettings::RENDERQUALITY > 1);
  Menu<RangeDisplay>()->EnableMultitouch(false);
  // A lesson that goes on needs the range, so nothing is covered or cleaned up on this way out.
  if (CheckTutorial()) co_return;
  // Asks whether a replay is being played, so it must come before EndPlayback below.
  LeaveReplay();

  const auto screen = Menu<Fades>();
  co_await screen->CoverScreen();
  // Waits for the cover, so that the player doesn't see targets, gun and controls vanish.
  RangeCleanUp();
  Menu<TabBar>()->OpenTabBar();
  // Runs on the screen rather than on the range, since this routine doesn't wait for it.
  screen->Start(Uncover(screen));
  const PlaybackState state = Recording::EndPlayback();
  if (TutorialFlags::AIMINGTUTORIALON) {
    if (state != PlaybackState::replyToChallenge) Menu<AroundRun>()->EndTutRange();
    co_return;
  }
  // Idle means that a new run was shot, which gets the results with their animation. A replay from
  // the game gets the same screen without it and the menu music back; other states get neither.
  const bool isNew = state == PlaybackState::idle;
  if (isNew || state == PlaybackState::replayFromGame) {
    Menu<ScreenRequests>()->RequestUI("RangeUI-AnimatedResults");
  }
  const auto around = Menu<AroundRun>();  // it outlives the range
  if (isNew) around->Start(around->AnimateResultScreen());
  if (state == PlaybackState::replayFromGame) AudioHandler::RestoreMenuMusic();
  // Cleared last, so that no pause can slip in while the results are still being brought.
  run.rangeIsEnding = false;
}

void RunLifecycle::LeaveReplay() {
  constexpr int ReplaysForAward = 5;
  const bool isReplay = Recording::PLAYBACK_isPlayback;
  // Only replays raise the count. The fifth, which takes it from 4 to 5, unlocks the award, and
  // later ones ask for it again.
  if (isReplay && ++RangeRecords::replaysViewed >= ReplaysForAward) {
    Achievements::ForceUnlock("force_watchreplays");
  }
  // Called on its own line because the test below would skip it after a replay, and the challenge
  // would stay open.
  const bool isChallenge = Recording::EndChallenge();
  if (isReplay || isChallenge) ReturnWeapon();
}

// ---- Ways out

void RunLifecycle::EndRunEarly(bool restartRange) {
  // Results that are already on their way would otherwise clean up a second time and then open
  // their screen.
  results_.Stop();
  if (run.rangeIsActive && !run.rangeIsEnding) DebugLog("StartRange() : Range Is Finished");
  run.rangeIsActive = run.rangeIsEnding = false;
  SetControlState(false);
  AchievementPopup::SetShowIcon(true);
  Menu<RangeDisplay>()->EnableMultitouch(false);
  Recording::StopRecording();
  // A restart keeps the weapon, the challenge and the playback as they are, since the next try
  // needs them.
  if (!restartRange) {
    // Read before EndPlayback, which ends what is asked about here.
    const bool isReplay = Recording::PLAYBACK_isPlayback;
    const bool isChallenge = Recording::EndChallenge();
    Recording::EndPlayback();
    if (isReplay || isChallenge || EventLoans::isUsingLoanedWeapon) ReturnWeapon();
  }
  RangeCleanUp();
}

void RunLifecycle::RangeCleanUp() {
  // Comes first, so that no routine of the run brings up a target or reaches for the gun while
  // both are taken away below.
  StopRun();
  EventRules::ResetGameMode();
  As<HitScoring>()->ResetMiscObjects();
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange) WeaponSway::Sway(false);
  ClampCameraRotation::RestoreCameraBounds();
  Menu<RangeDisplay>()->ShowHPBar(false);
  As<RunDisplay>()->DestroyDontShootUI();
  As<RunDisplay>()->DestroyNominatedIndicator();
  As<TargetSpawning>()->DestroyTargets();
  As<DestructionTargets>()->DestroyDestructables();
  As<ShotDecals>()->RemoveDecalPool();
  // Expects a RangeStage in the scene, as it is used without a test.
  const auto scene = FindFirst<RangeStage>();
  scene->DestroyController();
  scene->DestroyGun();
  AudioHandler::DestroyAmbientsounds();
  AudioHandler::ClearAudio();
}
