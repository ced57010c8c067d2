// A test with a player behind the tutorial who shoots an event on a range, with everything that belongs to
// it.
#pragma once

#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "events/RangeLaunch.h"
#include "game/MenuSceneHandler.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "range/targets/TargetHandler.h"
#include "state/ActiveEquipment.h"
#include "support/GameTest.h"

class RangeTest : public GameTest {
 protected:
  // Chooses an event of a ladder, counted from 0, as the event map does, and waits for the player to stand
  // before its targets. May be called again for the next event.
  static void OpenEvent(Row<Ladder> ladder, int number, Row<Weapon> weapon = WeaponTables::weapon_M9) {
    if (Scenes::Present() != "Menu") StartBehindTutorial();
    Player::Instance()->extraData.Set("ShotWarnTut", true);  // of targets that shoot back
    const Row<LadderEvent> event = ladder->ladderEvents[number];
    event->eventListIndex = static_cast<float>(number);
    ActiveEquipment::TakeWeapon(weapon);
    GameFlow::SelectEvent(ladder, event);
    Frames();  // in which all goes that belonged to the last event
    Menu<RangeLaunch>()->LoadRange(event);
    ASSERT_TRUE(FramesUntil(
        [&] {
          const auto range = Range();
          return range && range->currentRangeEvent == event && range->currentLadder == ladder &&
                 range->playerCamera;
        },
        5));
    Frames(5);
  }

  static void BeginCountDown() { FindFirst<MenuSceneHandler>()->StartRange(); }

  // ... and waits until the player may shoot.
  static void BeginRun() {
    BeginCountDown();
    ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 5));
  }
};
