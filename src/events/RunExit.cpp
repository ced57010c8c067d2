/*
 * Takes the player out of a run, either into the same event again or away to the map, the showcase
 * or the dealer. The public calls start routines that cover the screen first, then put the time
 * scale back to 1, end the run if it is still going and open the next screen. Both routines break
 * off a start in progress before anything else. The flag completedEvent, shared with the code that
 * shows results, helps to choose between map and showcase, and is cleared on the way to the
 * showcase.
 */
#include "events/RunExit.h"

#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "engine/object/Operations.h"
#include "engine/time/Time.h"
#include "events/AfterResults.h"
#include "events/AroundEvents.h"
#include "events/MapLaunch.h"
#include "events/RangeLaunch.h"
#include "events/ResultsScreen.h"
#include "events/WeaponOffers.h"
#include "range/RangeState.h"
#include "range/RunStart.h"
#include "range/StageLink.h"
#include "range/display/SimpleRangePanel.h"
#include "range/replays/Recording.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/guidance/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/TutorialFlags.h"

// ---- Once more

void RunExit::RestartRange() {
  Menu<ResultsScreen>()->SkipResultScreen();
  Menu<WeaponOffers>()->ValidateOffer();
  // A completed ladder takes the place of the restart: its award is shown and no range is loaded
  // from here. ValidateOffer has tested the same condition and held back its own offer, so the two
  // don't compete.
  if (const auto completed = OfferManager::CompletedLadder()) {
    ::DebugLog(" Calling LadderCompleted now");
    return Menu<AfterResults>()->LadderCompleted(*completed);
  }
  // The run is already over after its results, so it mustn't be ended a second time.
  Start(RestartRangeDelay(false));
}

void RunExit::ExitResults() {
  Menu<ResultsScreen>()->SkipResultScreen();
  // After ordinary results the flag is false and the range just reloads. Out of a replay it is
  // true, so the playback is ended first.
  Start(RestartRangeDelay(Recording::PLAYBACK_isPlayback));
}

void RunExit::EarlyRestartRange() { Start(RestartRangeDelay(true)); }

Routine RunExit::RestartRangeDelay(bool earlyRangeRestart) {
  Menu<RunStart>()->BreakOffStart();
  co_await Menu<Fades>()->CoverScreen();  // until then a paused run stands still
  Time::scale = 1;
  co_await NextFrame();
  Menu<TabBar>()->TabBarShowBack();
  const bool isReplay = Recording::PLAYBACK_isPlayback;  // which isn't begun anew
  // A restart during a run passes true here, and a replay passes false.
  if (earlyRangeRestart) Range()->EndRunEarly(!isReplay);
  Menu<RangeLaunch>()->LoadRange(GameFlow::CURRENTACTIVEEVENT);  // which uncovers the screen
}

// ---- Leaving

void RunExit::ExitToGuns(bool endRunEarly, bool fadeOut) { Start(ExitToGunsDelay(endRunEarly, fadeOut)); }

Routine RunExit::ExitToGunsDelay(bool endRunEarly, bool fadeOut) {
  Menu<RunStart>()->BreakOffStart();
  if (fadeOut) {
    co_await Menu<Fades>()->CoverScreen();  // until then a paused run stands still
    co_await NextFrame();
  }
  Menu<AroundEvents>()->DestroyRibbon();
  const auto range = Range();
  // There may be no range at all, and callers can also ask to leave the run alone.
  if (range && endRunEarly) range->EndRunEarly();
  Time::scale = 1;
  Menu<TabBar>()->OpenTabBar();
  Menu<TabBar>()->TabBarShowBack();  // which results and lessons hide
  if (GameFlow::CURRENTGAMEMODE == GameMode::ShootingAlley)
    Menu<SimpleRangePanel>()->simpleRangeUI->Dismiss();
  AudioHandler::RestoreMenuMusic();
  // Either reason is enough, but without RANGETOSHOWCASE the way leads to the map.
  if (InterfaceFlags::RANGETOSHOWCASE && (completedEvent || TutorialFlags::CHALLENGETUTORIALACCEPTED)) {
    co_return co_await RangeExitFading();
  }
  Menu<MapLaunch>()->LaunchMapView();
  Menu<ScreenRequests>()->EnableUIListener(true);
}

Routine RunExit::RangeExitFading() {
  completedEvent = false;
  // ExitToGunsDelay has covered the screen already if it was asked to fade; this covers it for the
  // other case, so that the mode changes out of sight.
  if (!Menu<Fades>()->GetFadedOut()) co_await Menu<Fades>()->CoverScreen();
  GameFlow::SetGameMode(GameMode::Menu);
  Menu<AroundEvents>()->LaunchShowcase();
}

void RunExit::EndTutRange() {
  Menu<AroundEvents>()->DestroyRibbon();
  Menu<StageLink>()->ClearStage();
  Time::scale = 1;
  Menu<TabBar>()->OpenTabBar();
  if (TutorialFlags::FIRSTPAIDRANGETUT) Menu<MapLaunch>()->LaunchMapView();
  if (TutorialFlags::SHOOTTUTORIALON) {
    ActiveEquipment::TakeWeapon(nullptr);  // the lesson's was lent
    Menu<Ways>()->LaunchDealer();
  }
  Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent();
}

OPERATIONS(RunExit, RestartRange, ExitResults, EarlyRestartRange, ExitToGuns)
