/*
 * Leads from a chosen event to its range, and from there to the menu. The ways in set the global
 * choice they need and then call LoadRange, which starts LoadShootingRange and returns at once.
 * That routine clears the menu away, locks the controls, spawns the scene and uncovers the screen.
 * It takes the event as an argument but the ladder from GameFlow, so the ladder must be set
 * before.
 */
#include "menu/RangeLaunch.h"

#include "catalogue/WeaponTables.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/MenuInterface.h"
#include "range_catalogue/Ladder.h"
#include "range_catalogue/LadderEvent.h"
#include "range_catalogue/Ladders.h"
#include "range_catalogue/PackHandler.h"
#include "range_modes/MapView.h"
#include "range_modes/PlaybackHandler.h"
#include "shell/AudioHandler.h"
#include "shell/QualityHandler.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

void RangeLaunch::LoadRange(Row<LadderEvent> range) { Start(LoadShootingRange(range)); }

void RangeLaunch::LoadRangeButton() { LoadRange(GameFlow::CURRENTACTIVEEVENT); }

void RangeLaunch::OpenRange(Row<LadderEvent> range) {
  // LoadShootingRange closes no ribbon itself, so it is done here.
  MenuInterface::selfReference->DestroyRibbon();
  GameFlow::CURRENTACTIVEEVENT = range;
  LoadRange(range);
}

void RangeLaunch::OpenPack(const std::string& packName) {
  // Choosing the pack already in use reloads nothing. Another pack keeps the active event and
  // loads it anew.
  if (packName == GameFlow::ACTIVEPACK) return;
  GameFlow::ACTIVEPACK = packName;
  Destroy(FindTagged("SelectionControl"));
  LoadRange(GameFlow::CURRENTACTIVEEVENT);
}

Routine RangeLaunch::LoadShootingRange(Row<LadderEvent> range) {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  ::DebugLog("LoadShootingRange() --------------------------------- || Event = {}", range->eventName);
  if (menu->showcaseHandler) menu->showcaseHandler->DestroyShowcaseHandler();
  // Must come before SpawnScene, which is given the handler.
  LinkSceneHandler();
  AudioHandler::StopBGM();
  menu->EnableUIListener(false);
  menu->OpenTabBar();
  Destroy(menu->mapViewObject);
  RangeRunState::CONTROLSLOCK = true;
  RangeRunState::CONTROLSENABLED = false;
  QualityHandler::GetInstance()->QualityCheck();
  // The short name of the active ladder decides, not the event; for other names this routine sets
  // no mode.
  const std::string& kind = GameFlow::CURRENTACTIVELADDER->ladderNameShort;
  if (kind == "Action" || kind == "Competition") {
    MapView::SetGameMode(range, GameMode::ActionRange);
  }
  PackHandler::SpawnScene(range, SceneHandler);
  // A playback and the shooting alley go without the range's panel.
  if (!PlaybackHandler::PLAYBACK_isPlayback && range->rangeMode != GameMode::ShootingAlley) {
    menu->RequestUI("RangeUI");
  }
  co_await menu->UncoverScreen();
}

void RangeLaunch::LoadTutorialRange() { Start(LoadTutorialRangeDelay()); }

Routine RangeLaunch::LoadTutorialRangeDelay() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  co_await Seconds(0.5f);
  const Row<Ladder> practice = Ladders::ladder_Default_Practice;
  // Read before the flags change, since it also picks weapon and event. With the flag down, both
  // flags go up and the G36K gets event 1; with the flag already up, the Desert Eagle gets event
  // 0.
  const bool isAiming = TutorialFlags::AIMINGTUTORIALON;
  if (!isAiming) TutorialFlags::AIMINGTUTORIALON = TutorialFlags::SHOOTTUTORIALON = true;
  ActiveEquipment::ACTIVEWEAPON = isAiming ? WeaponTables::weapon_DESERTEAGLE : WeaponTables::weapon_G36K;
  const Row<LadderEvent> range = practice->ladderEvents[isAiming ? 0 : 1];
  GameFlow::CURRENTACTIVEEVENT = range;
  GameFlow::CURRENTACTIVELADDER = practice;
  co_await menu->CoverScreen();
  // Isn't awaited: the loading runs beside StartTutorialRange, which lets two frames pass before
  // it uncovers the screen and starts the range. Event and ladder are set above because the
  // loading reads the ladder from GameFlow.
  LoadRange(range);
  co_await StartTutorialRange();
}

Routine RangeLaunch::StartTutorialRange() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  co_await NextFrame();
  co_await NextFrame();
  co_await menu->UncoverScreen();
  menu->StartRange();
}

void RangeLaunch::LoadMenu() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  LinkSceneHandler();
  SceneHandler->Start(SceneHandler->SpawnScene("Prefab_Menu", GameMode::Menu));
  menu->DestroyRibbon();
  menu->OpenLandingUI();
}

void RangeLaunch::LinkSceneHandler() {
  // A handler that is already linked stays. If the scene has no "/Constructor", the link stays
  // empty.
  if (SceneHandler) return;
  if (const auto scene = Find("/Constructor")) SceneHandler = scene->Get<MenuSceneHandler>();
}

OPERATIONS(RangeLaunch, LoadRangeButton, LoadTutorialRange)
