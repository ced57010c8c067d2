/*
 * Starts the game from various saved states and checks what it makes of them in memory and on
 * disk. Each Program block is one run: an earlier one prepares files and settings, and a later one
 * has to cope with them. Further tests stay within one run and look at loading a save, deleting
 * the player, changing scenes and the measures for weak or slow devices. The player's record, the
 * weapon tables and the statics of the ladders describe the same things, so many checks ask
 * whether they still agree.
 */
#include <filesystem>

#include "catalogue/AttachmentTables.h"
#include "catalogue/EventHighScore.h"
#include "catalogue/EventRules.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/Ratings.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponConfig.h"
#include "device/DebugOverlay.h"
#include "engine/audio/SoundListener.h"
#include "engine/platform/Device.h"
#include "game/GlobalControl.h"
#include "game/LoadingScreen.h"
#include "game/MenuInterface.h"
#include "menu/LogInFlow.h"
#include "profile/Achievements.h"
#include "profile/RangeResult.h"
#include "profile/WeaponStatistics.h"
#include "screens/FrameRateWatch.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/PlayerSettings.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "support/GameTest.h"
#include "support/Given.h"
#include "tutorials/TutorialHandler.h"

namespace {

class StartTest : public GameTest {
 protected:
  // An assertion that fails in here leaves only this helper, and the test that called it goes on.
  static void ReturnToMenu() {
    LoadingScreen::LoadLevel("Menu", GameMode::Menu);
    ASSERT_TRUE(FramesUntil([] { return !GameFlow::isLoading; }));
  }
};

TEST_F(StartTest, ANewPlayerReachesTheMenuAndIsKept) {
  Program([this] {
    StartGame();
    EXPECT_TRUE(StorageManager::FileExists("Player"));
    EXPECT_TRUE(StorageManager::FileExists("WeaponStatistics"));
    EXPECT_FALSE(ActiveEquipment::ACTIVEWEAPON);
    // Without a remembered pack the game opens with pack 2 and its first ladder, and stores that 2
    // as the chosen tab.
    EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::LADDERS[2][0]);
    EXPECT_EQ(StoredSettings::GetInt("MapView.SelectedTabIndex"), 2);
    EXPECT_FALSE(LogInFlow::loginInitialisation);
    EXPECT_FALSE(Logged("Source path does not exist!")) << "there is no earlier edition to look for";
    // The second run must open with this pack in place of the 2 from above.
    EventRules::RememberPack(RangePack::Default);
    // CoinsOwned gives a reference into the record, so the assignment changes the player directly.
    // Only the save carries it into the next run.
    Player::CoinsOwned() = 12;
    Player::Save();
  });

  Program([] {
    StartGame();
    EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::LADDERS[RangePack::Default][0]);
    EXPECT_EQ(Player::CoinsOwned(), 12);
  });
}

TEST_F(StartTest, DamagedSideDataKeepsNobodyOut) {
  Program([] {
    StartGame();
    Player::Instance()->AddPurcahsedProduct({false, 0, WeaponTables::weapon_P90->productID});
    // The id matches nothing the player owns. The next run must fall back on the P90, the one
    // weapon that was bought.
    Player::Instance()->SetActiveWeaponID(999);
    Player::Save();
    // A ladder number beyond the end of the pack has to lead to the first ladder.
    StoredSettings::SetInt("MapView.SelectedLadder.2", 99);
    const auto statistics = *StorageManager::ReadStringFromFile("WeaponStatistics");
    StorageManager::WriteStringToFile(statistics, "RangeResult_01_Default_3");  // another kind of record
    // One file now holds a whole record of the wrong kind and the other a record that breaks off
    // after 40 characters. Both are set aside in the next run, hence the 2 entries in the folder,
    // and the statistics are made anew with one entry per weapon.
    StorageManager::WriteStringToFile(statistics.substr(0, 40), "WeaponStatistics");
  });

  Program([] {
    StartGame();
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_P90);
    EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::LADDERS[2][0]);
    EXPECT_EQ(StorageManager::weaponStatistics->storedWeaponStatistics.Length(),
              WeaponTables::WEAPONS.Length());
    const std::filesystem::path kept = StorageManager::GetSaveLocationPrefix() + "BackedUp";
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(kept), {}), 2);
  });
}

TEST_F(StartTest, AWeaponIsRatedByItsAmmunitionAndMountsWhileAnotherIsInUse) {
  Program([] {
    StartGame();
    for (const auto& weapon : {WeaponTables::weapon_P90, WeaponTables::weapon_M9})
      Player::Instance()->AddPurcahsedProduct({false, 0, weapon->productID});
    // The P90 is in use, so what is stored for the M9 belongs to a weapon that isn't in hand.
    Player::Instance()->SetActiveWeaponID(WeaponTables::weapon_P90->weaponID);
    Player::Save();
    // Use makes this the present configuration. The lines below fill it in, and saveConfig writes
    // it under the name of the M9.
    StorageManager::Use(Shared<WeaponConfig>::Make());
    StorageManager::weaponConfig->ammunitionUpgrade = "HollowPoint";
    StorageManager::weaponConfig->upgradeNames = {"PSO1"};
    StorageManager::saveConfig("Config_M9");
  });

  Program([] {
    StartGame();
    const int id = WeaponTables::weapon_M9->weaponID;
    const auto& bare = WeaponTables::weapon_M9->characteristics->baseWeaponStats;
    // The ratings must exceed the plain values of the weapon, which shows that its stored
    // configuration was read although another weapon is active.
    EXPECT_GT(Ratings::DAMAGE[id], bare->damage);
    EXPECT_GT(Ratings::ACCURACY[id], bare->accuracy) << "by the sight in its mount";
  });
}

TEST_F(StartTest, ARecordSharesItsArraysHoweverManyPacksItKnows) {
  // Records with fewer than three packs are filled up to three and longer ones keep their length,
  // so these give 3, 3, 3 and 4.
  for (const int packs : {0, 1, 2, 4}) {
    SCOPED_TRACE(packs);
    Program([&] {
      StartGame();
      auto progress = Player::LadderNumbers::Empty();
      auto results = Player::LadderResults::Empty();
      for (int pack = 0; pack < packs; ++pack) {
        // Pack 0 holds 5, pack 1 holds 6 and so on. The last of four packs, at index 3, therefore
        // holds 8, which is the packs + 4 checked below.
        progress.Append({pack + 5});
        results.Append({Shared<RangeResult>::Make()});
      }
      Player::LadderProgress() = progress;
      Player::RangeResults() = results;
      // This record has a single score where the ladder has a whole list of events, and the start
      // has to lengthen it to match.
      Player::LadderEventScores()[1][0] = {Shared<EventHighScore>::Make()};  // of its first event alone
      Player::Save();
    });

    Program([&] {
      StartGame();
      // Going through the menu once more makes sure that the arrays still agree after a change of
      // scene and not just after the start.
      ReturnToMenu();
      ASSERT_EQ(Player::LadderProgress().Length(), std::max(packs, 3));
      EXPECT_EQ(Ladders::LADDERPROGRESS, Player::LadderProgress());
      EXPECT_EQ(RangeRecords::RANGERESULTS, Player::RangeResults());
      if (packs > 0) EXPECT_EQ(Ladders::LADDERPROGRESS[packs - 1][0], packs + 4);
      if (packs < 3) EXPECT_EQ(Ladders::LADDERPROGRESS[2].Length(), Ladders::LADDERS[2].Length());
      EXPECT_EQ(Ladders::LADDEREVENTSCORES[1][0].Length(), Ladders::LADDERS[1][0]->ladderEvents.Length());
    });
  }
}

TEST_F(StartTest, OptionsStayWithAPlayerWhoseSaveIsElsewhereYet) {
  Program([] {
    StartGame();
    StoredSettings::SetInt("CONTROL_INVERTY", 1);
  });

  const std::string saves = StorageManager::GetSaveLocationPrefix(), earlier = saves + "Earlier";
  std::filesystem::create_directory(earlier);
  // Only the player's file is moved away, while the options stay. At first sight this looks like a
  // new player, for whom stored options would be dropped.
  std::filesystem::rename(saves + "Player", earlier + "/Player");
  Program([&] {
    // The place has to be known before the game starts. The start then brings the file back to the
    // usual folder and leaves the options alone.
    StorageManager::PreviousSaveLocation = earlier;
    StartGame();
    EXPECT_EQ(StoredSettings::GetInt("CONTROL_INVERTY"), 1);
    EXPECT_TRUE(StorageManager::FileExists("Player"));
  });
}

TEST_F(StartTest, ALoadedSaveReplacesWhatMemoryHeld) {
  StartGame();
  Player::Instance()->AddPurcahsedProduct({false, 0, WeaponTables::weapon_P90->productID});
  Player::Instance()->tutorialStage = TutorialIndex::Upgrading;
  // The M9 is marked as bought in the table only, and the P90 is entered in the player's record
  // only. After loading, the record decides for both.
  WeaponTables::weapon_M9->itemPurchased = true;
  RangeRecords::RANGERESULTS[1][2] = Shared<RangeResult>::Make();
  RangeRecords::RANGERESULTS[1][2]->Score = 700;
  TutorialFlags::Begin(&Taught::simulator);
  GlobalControl::SELFREFERENCE->object->Send("GameLoadedFromSave");
  Frames();
  EXPECT_EQ(RangeRecords::RANGERESULTS[1][2]->Score, 700) << "it stands in the record alone";
  EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_P90);
  EXPECT_TRUE(WeaponTables::weapon_P90->itemPurchased);
  EXPECT_FALSE(WeaponTables::weapon_M9->itemPurchased);
  EXPECT_FALSE(TutorialFlags::SIMTUTORIALON);
  // The handler of the tutorial has to be replaced and not joined by a second one, and the new one
  // begins at the stage in the record.
  EXPECT_EQ(FindAll<TutorialHandler>().size(), 1u);
  EXPECT_EQ(MenuInterface::selfReference->GetTutorialHandler()->tutorialEventIndex, TutorialIndex::Upgrading);
}

TEST_F(StartTest, ADeletedPlayerLeavesNothingToTheNext) {
  StartGame();
  // Holding on to the old record keeps its address in use, so the new one can't happen to get the
  // same and spoil the comparison.
  const Shared<Player> earlier = Player::Instance();
  Player::LadderProgress()[1][2] = 3;
  Player::LadderEventScores()[1][2][0]->highScore = 70;
  Player::RangeResults()[1][2] = Shared<RangeResult>::Make();
  WeaponTables::weapon_M9->itemPurchased = true;
  // A reference into the table, taken before the deletion and read after it. Delete must therefore
  // reset this entry in place.
  int& longerBarrel = AttachmentTables::BARRELEXTENSIONS[0]->itemPurchaseStatus[0];
  longerBarrel = 1;
  Achievements::Container()[0].Unlock();
  Player::Delete();
  EXPECT_NE(Player::Instance(), earlier);
  EXPECT_EQ(Player::LadderProgress()[1][2], 0);
  EXPECT_EQ(Player::LadderEventScores()[1][2][0]->highScore, 0);
  EXPECT_FALSE(Player::RangeResults()[1][2]);
  EXPECT_FALSE(WeaponTables::weapon_M9->itemPurchased);
  EXPECT_EQ(longerBarrel, 0);
  EXPECT_FALSE(Achievements::Container()[0].isUnlocked);
}

TEST_F(StartTest, OneSceneLoadsAtATime) {
  StartGame();
  LoadingScreen::LoadLevel("Menu", GameMode::Menu);
  // In the midst of loading, the curtain is up and the sound is about halfway through its fade.
  Frames(30);
  EXPECT_TRUE(LoadingScreen::loadingCam->IsActive());
  EXPECT_NEAR(SoundListener::volume, 0.5f, 0.05f);
  // A request made during loading is dropped: neither the mode nor the scene that finally comes is
  // the one asked for here.
  LoadingScreen::LoadLevel("EmptyScene", GameMode::ActionRange);
  EXPECT_EQ(GameFlow::CURRENTGAMEMODE, GameMode::Menu);
  ASSERT_TRUE(FramesUntil([] { return !GameFlow::isLoading; }));
  EXPECT_EQ(Scenes::Present(), "Menu");
}

TEST_F(StartTest, AFailedLoadLiftsTheCurtain) {
  StartGame();
  // Without its interface the menu can't be set up. Loading must end all the same, with the
  // curtain lifted and the sound back at full volume.
  Destroy(MenuInterface::selfReference->object);
  LoadingScreen::LoadLevel("EmptyScene", GameMode::Menu);
  ASSERT_TRUE(FramesUntil([] { return !GameFlow::isLoading; }));
  EXPECT_FALSE(LoadingScreen::loadingCam->IsActive());
  EXPECT_EQ(SoundListener::volume, 1);
}

TEST_F(StartTest, AWeakDeviceStartsWithLowQualityUnlessOneIsStored) {
  // Less than 600 MB marks a device as low on memory, so 599 is low and 600 isn't. That or a
  // single processor lowers the quality to 1. A stored quality wins over this, as the last row
  // shows, but the mark remains.
  const struct {
    int memory, processors, stored;
    int quality;
    bool isLow;
  } rows[] = {
      {512, 2, 0, 1, true},   {599, 2, 0, 1, true}, {600, 2, 0, 3, false},
      {4096, 1, 0, 1, false}, {512, 1, 3, 3, true},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(fmt::format("{} MB, {} processors, stored {}", row.memory, row.processors, row.stored));
    World::Clear();
    // Starting from 3 makes it visible whether the quality was lowered or left alone. The settings
    // are wiped afterwards, so nothing written by this choice can count as stored.
    PlayerSettings::RENDERQUALITY.Choose(3);
    StoredSettings::DeleteAll();
    if (row.stored) StoredSettings::SetInt("RENDERQUALITY", row.stored);
    Device::memory = row.memory;
    Device::processors = row.processors;
    // The mark is static and would otherwise carry over from the row before.
    Given(PlayerSettings::LOWMEMORYDEVICE) = false;
    Scenes::Load("Init");
    Frames(2);
    EXPECT_EQ(PlayerSettings::RENDERQUALITY, row.quality);
    EXPECT_EQ(PlayerSettings::LOWMEMORYDEVICE, row.isLow);
    EXPECT_FALSE(StoredSettings::Has("RENDERQUALITY")) << "without a player nothing stays stored";
  }
}

TEST_F(StartTest, ASlowDeviceIsToldOnce) {
  StartGame();
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  const auto measure = [&](int framesASecond) {
    menu->glpTitleText->SetText("");
    // Runs the watch to its end with frames slightly longer than the rate says: 24 gives about
    // 23.98 frames a second, and 25 about 24.98. The limit must lie between the two.
    const Running monitor = GlobalControl::SELFREFERENCE->Start(FrameRateWatch::MonitorFrameRate());
    while (monitor.IsRunning()) Frames(1, 1.001 / framesASecond);
    return menu->glpTitleText->Text() == "LOW PERFORMANCE WARNING";
  };
  // The warning doesn't come over another popup, and this try doesn't use it up: the same rate
  // brings it below, once the question is closed.
  EXPECT_FALSE(measure(24)) << "over the question for a name";
  menu->HandlePopUp(PanelType::LoginViaEmailUsername, false);
  Frames(15);
  EXPECT_FALSE(measure(25));
  EXPECT_TRUE(measure(24));
  EXPECT_FALSE(measure(24));
}

TEST_F(StartTest, TheDebugOverlayHoldsAScreenOfLines) {
  StartGame();
  DebugMode::SwitchDebugging(true);
  DebugOverlay::DebugShow("first");
  // One line from DebugShow and 26 more make 27. Each new line goes on top and is put in capitals,
  // so the first stands at the bottom.
  for (int line = 2; line <= 27; ++line) DebugOverlay::DebugAdd("more");
  EXPECT_EQ(DebugOverlay::debugLines, 27);
  EXPECT_TRUE(DebugOverlay::debugGUIText->Text().ends_with("MORE\nFIRST"));
  // The 28th line doesn't push out the oldest. It clears the whole text and starts again alone.
  DebugOverlay::DebugAdd("last");
  EXPECT_EQ(DebugOverlay::debugGUIText->Text(), "LAST");
}

}  // namespace
