/*
 * Leads from a chosen event to a running range. LoadRange starts LoadShootingRange, which clears
 * away what the menus left, spawns the scene through PackHandler and uncovers the screen. That
 * routine reads the active ladder from GameFlow, so OpenRange and the tutorial select their event
 * before they load it. The tutorial also picks the weapon, and starts the run itself at the end.
 */
#include "events/RangeLaunch.h"

#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "device/QualityHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "events/AroundEvents.h"
#include "events/MapLaunch.h"
#include "events/PackHandler.h"
#include "range/RunStart.h"
#include "range/StageLink.h"
#include "range/display/SimpleRangePanel.h"
#include "range/replays/Recording.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

void RangeLaunch::LoadRange(Row<LadderEvent> range) { Start(LoadShootingRange(range)); }

void RangeLaunch::LoadRangeButton() { LoadRange(GameFlow::CURRENTACTIVEEVENT); }

void RangeLaunch::OpenRange(Row<LadderEvent> range) {
  GameFlow::SelectEvent(range);
  LoadRange(range);
}

void RangeLaunch::OpenPack(const std::string& packName) {
  // The pack in use isn't loaded a second time.
  if (packName == GameFlow::ACTIVEPACK) return;
  GameFlow::EnterPack(packName);
  Destroy(FindTagged("SelectionControl"));
  LoadRange(GameFlow::CURRENTACTIVEEVENT);
}

Routine RangeLaunch::LoadShootingRange(Row<LadderEvent> range) {
  ::DebugLog("LoadShootingRange() --------------------------------- || Event = {}", range->eventName);
  Menu<AroundEvents>()->DestroyRibbon();
  Menu<AroundEvents>()->CloseShowcase();
  Menu<SimpleRangePanel>()->simpleRangeUI->Dismiss();  // only the alley brings it in again
  // Comes before SpawnScene below, which is handed this link's SceneHandler.
  Menu<StageLink>()->LinkSceneHandler();
  AudioHandler::StopBGM();
  Menu<ScreenRequests>()->EnableUIListener(false);
  Menu<TabBar>()->OpenTabBar();
  Destroy(Menu<MapLaunch>()->mapViewObject);
  RangeRunState::LockControls();
  QualityHandler::GetInstance()->QualityCheck();
  const std::string& kind = GameFlow::CURRENTACTIVELADDER->ladderNameShort;
  if (kind == "Action" || kind == "Competition") {
    // Set ahead of SpawnScene and the test for the range's UI, as both read the range's mode.
    EventRules::SetGameMode(range, GameMode::ActionRange);
  }
  PackHandler::SpawnScene(range, Menu<StageLink>()->SceneHandler);
  if (!Recording::PLAYBACK_isPlayback && range->rangeMode != GameMode::ShootingAlley) {
    Menu<ScreenRequests>()->RequestUI("RangeUI");
  }
  co_await Menu<Fades>()->UncoverScreen();
}

void RangeLaunch::LoadTutorialRange() { Start(LoadTutorialRangeDelay()); }

Routine RangeLaunch::LoadTutorialRangeDelay() {
  Menu<Fades>()->FadeOut();  // at once, or the player could still go elsewhere
  co_await Seconds(0.5f);
  const Row<Ladder> practice = Ladders::ladder_Default_Practice;
  // Kept in a local, so that weapon and event still match if beginning the lessons changes the
  // flag. With aiming on, the player gets the Desert Eagle and event 0; otherwise both lessons
  // begin, with the G36K and event 1.
  const bool isAiming = TutorialFlags::AIMINGTUTORIALON;
  if (!isAiming) {
    for (const auto lesson : {&Taught::aiming, &Taught::shooting}) TutorialFlags::Begin(lesson);
  }
  ActiveEquipment::TakeWeapon(isAiming ? WeaponTables::weapon_DESERTEAGLE : WeaponTables::weapon_G36K);
  const Row<LadderEvent> range = practice->ladderEvents[isAiming ? 0 : 1];
  GameFlow::SelectEvent(practice, range);
  // Only starts the loading routine and returns, so the two run side by side from here.
  LoadRange(range);
  co_await StartTutorialRange();
}

Routine RangeLaunch::StartTutorialRange() {
  // Two frames pass for the loading started just before, and the run begins only after the screen
  // is uncovered.
  co_await NextFrame();
  co_await NextFrame();
  co_await Menu<Fades>()->UncoverScreen();
  Menu<RunStart>()->StartRange();
}

OPERATIONS(RangeLaunch, LoadRangeButton, LoadTutorialRange)
