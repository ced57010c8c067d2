/*
 * Picks the loop that belongs to the current game mode, waits for it, and then ends the run.
 * StartRange is the way in: it sends most modes through PlayMode, whose return means that the run
 * is over, and then starts EndRange. The shooting alley and the wave mode are only set going and
 * return without that end.
 */
#include "range/modes/RunLoops.h"

#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/RunLifecycle.h"
#include "range/controls/TiltCalibration.h"
#include "range/controls/WeaponSway.h"
#include "range/display/RangeDisplay.h"
#include "range/display/RunDisplay.h"
#include "range/modes/CrowdLoop.h"
#include "range/modes/NominatedLoop.h"
#include "range/modes/PopUpLoop.h"
#include "range/modes/TimedLoops.h"
#include "range/modes/ZombieLoop.h"
#include "range/replays/Recording.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/BrassmoorEnums.h"
#include "state/GameFlow.h"

Routine RunLoops::StartRange() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  DebugLog("StartRange() : Current GlobalControl GameMode = {}", NameOf(mode));
  DebugLog("StartRange() : Current PlaybackState = {}", EnumeratorName(Recording::PLAYBACK_currentState));
  // These two go on until the player leaves.
  if (mode == GameMode::ShootingAlley) co_return OpenAlley();
  if (mode == GameMode::WaveMode) co_return StartWaves();
  co_await PlayMode();
  DebugLog("StartRange() : Range Is Finished");
  // Noted before EndRange is started, so that the time is already there at its first step.
  run.timeFinished = Time::now;
  StartInRun(As<RunLifecycle>()->EndRange());
}

// Returns when the loop of the mode has finished. A mode without a loop here returns at once, and
// StartRange then goes straight on to the end of the run.
Routine RunLoops::PlayMode() {
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::MarksmanRange:
      // The marksman range uses the same loop as the simple and action ranges, but needs sway and
      // tilt calibration set up before it.
      WeaponSway::Sway();
      As<TiltCalibration>()->SniperCalibrate();
      co_return co_await As<PopUpLoop>()->RaiseInTurn();
    case GameMode::SimpleRange:
    case GameMode::ActionRange:
      co_return co_await As<PopUpLoop>()->RaiseInTurn();
    case GameMode::MultiTargetRange:
      co_return co_await As<CrowdLoop>()->RaiseCrowd();
    case GameMode::NominatedTarget:
      co_return co_await As<NominatedLoop>()->PlayRounds();
    case GameMode::Zombie:
      co_return co_await As<ZombieLoop>()->ReleaseZombies();
    case GameMode::SideshowRange:
      co_return co_await As<TimedLoops>()->PlaySideshow();
    case GameMode::Destruction:
      co_return co_await As<TimedLoops>()->BreakThings();
    case GameMode::FlyingFruitRange:
      co_return co_await As<TimedLoops>()->ThrowFruit();
    default:
      co_return;
  }
}

// Waits for nothing: it sets up the display without the time count, and StartRange returns right
// after it.
void RunLoops::OpenAlley() {
  As<RunDisplay>()->LinkGUI();
  As<RunDisplay>()->ToggleGUI();
  As<RunDisplay>()->UpdateAmmoDisplayGUI(RangeGunState::ammo);
  Menu<RangeDisplay>()->timeCountGUI->Hide(true);
}

// What the passing trigger touches rises for a while.
void RunLoops::StartWaves() {
  const Ref<SceneObject> trigger = Find("TargetTrigger(Clone)");
  const auto animation = trigger ? trigger->Get<Animation>() : nullptr;
  // Without a trigger, or with one that has no animation, nothing is started.
  if (!animation) return;
  // Must loop, or the trigger would pass only once.
  animation->State(animation->DefaultName()).loops = true;
  animation->Play();
}
