#include "profile/Player.h"

#include <sys/resource.h>

#include <csignal>
#include <filesystem>

#include "catalogue/Ladders.h"
#include "catalogue/RangeRecords.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Books.h"
#include "profile/StorageManager.h"
#include "profile/WeaponStatistics.h"
#include "support/ClosedFile.h"
#include "support/ProgramRuns.h"
#include "support/SceneTest.h"

namespace {

using namespace std::string_literals;
namespace fs = std::filesystem;

// Answers a player's messages in the global state's place.
class StateStandIn final : public Component {
 public:
  // The tests tell from these counts which way Player::Load went: LoadInfo follows a player that
  // was read from its file, InitNewGameState stands for one that had to be made.
  static inline int loads = 0, newPlayers = 0;

  void LoadInfo() {
    ++loads;
    // The loaded player must already be in place when this message arrives, since the receiver
    // works on Player::Instance().
    EXPECT_TRUE(Player::Instance());
  }
  void InitNewGameState() {
    ++newPlayers;
    EXPECT_FALSE(Player::Instance()) << "asking for the player must not make another one";
    // The instance is set before Save, which writes the current player. The sizes 3 and 4 matter
    // to the tests below: there are three weapons, numbered 0 to 2, and a row of four places for
    // each.
    Player::SetInstance(Shared<Player>::Make(3, 4, Ladders::LADDERPROGRESS, Ladders::LADDEREVENTSCORES,
                                             Ladders::LADDERHIGHSCORES, RangeRecords::RANGERESULTS));
    Player::Save();
  }
  void SetWeaponIndexFromProductID(int productId) {
    // Only product 1002 is known here. The first test buys it and expects weapon 2 to be active
    // afterwards, so the number proves that this answer was used.
    if (productId == 1002) Player::Instance()->SetActiveWeaponID(2);
  }
  HAS_OPERATIONS(StateStandIn)
};
OPERATIONS(StateStandIn, LoadInfo, InitNewGameState, SetWeaponIndexFromProductID)

class PlayerTest : public SceneTest, protected ProgramRuns {
 protected:
  PlayerTest() {
    Ladders::BuildLadders();
    RangeRecords::BuildRangeResults();
    NewObject("_GlobalControl")->Add<StateStandIn>();
  }

  // A missing file gives the text "no file" instead of an error, so a test can expect absence with
  // a plain comparison.
  static std::string Saved(const fs::path& name) {
    return Files::Read(fs::path(Application::DataFolder()) / name).value_or("no file");
  }
};

TEST_F(PlayerTest, WhatWasSavedIsThereAtTheNextStart) {
  Program([] {
    Player::Load();
    EXPECT_EQ(StateStandIn::newPlayers, 1);
    EXPECT_FALSE(SessionDetail::PreAuth);
    EXPECT_EQ(Player::AmmunitionTokens(), 10);
    EXPECT_EQ(Player::Instance()->ActiveWeaponID(), -1);

    Player::CoinsOwned() = 70;
    Player::Instance()->AddPurcahsedProduct({true, 5, 1002});
    ServerManager::Session->UserName = "Ann";
    Player::Save();
    // This change comes after the save and is lost with the program, so the 70 that is read below
    // can only come from the file.
    Player::CoinsOwned() = 1;
  });

  Program([] {
    Player::Load();
    EXPECT_EQ(StateStandIn::loads, 1);
    EXPECT_EQ(StateStandIn::newPlayers, 0);
    EXPECT_TRUE(SessionDetail::PreAuth);
    EXPECT_EQ(ServerManager::Session->UserName, "Ann");
    EXPECT_EQ(Player::CoinsOwned(), 70);
    EXPECT_TRUE(Player::Instance()->IsProductOwned(1002, std::nullopt));
    EXPECT_EQ(Player::Instance()->ActiveWeaponID(), 2)
        << "the first purchase, found while the file was written";
  });
}

TEST_F(PlayerTest, WhatAFullDiskRefusesCountsAndIsSavedWhenItHasRoom) {
  Player::Load();
  const std::string saved = Saved("Player");
  Player::CoinsOwned() = 70;
  // By default the signal for a file over the size limit ends the process. Ignored, it lets the
  // write fail with an error instead, as on a full disk.
  signal(SIGXFSZ, SIG_IGN);
  rlimit room;
  getrlimit(RLIMIT_FSIZE, &room);
  // Half the size of the present file leaves no room for a whole new one. The hard limit stays as
  // it was, since an unprivileged process could not raise it again afterwards.
  const rlimit little{.rlim_cur = saved.size() / 2, .rlim_max = room.rlim_max};
  setrlimit(RLIMIT_FSIZE, &little);
  Player::Save();
  EXPECT_TRUE(Logged("Not saved"));
  // The refused save leaves the old file whole, yet the load that follows must give the 70 coins
  // that were to be saved and not what the old file holds.
  EXPECT_EQ(Saved("Player"), saved);
  Player::Load();
  EXPECT_EQ(Player::CoinsOwned(), 70);

  setrlimit(RLIMIT_FSIZE, &room);
  // More room alone writes nothing; the save stays pending until Books::Write is called.
  EXPECT_EQ(Saved("Player"), saved);
  EXPECT_FALSE(Books::AreWritten());
  Books::Write();
  EXPECT_TRUE(Books::AreWritten());
  // The value in memory is spoilt on purpose, so that 70 after the load has to come from what was
  // stored.
  Player::CoinsOwned() = 0;
  Player::Load();
  EXPECT_EQ(Player::CoinsOwned(), 70);
}

TEST_F(PlayerTest, AFileThatIsNoPlayerIsKeptAsideForANewOne) {
  // Four kinds of damage: a file cut in half, a sound stream of another class, an empty file, and
  // a sound stream in which a member has an unknown name. The last turns "coinsSpent" into
  // "moneySpent", five letters for five, so that the length stored before the name stays right.
  const std::function<std::string(std::string)> damages[] = {
      [](const std::string& whole) { return whole.substr(0, whole.size() / 2); },
      [](const std::string&) { return StorageManager::SerializeToBytes(Shared<WeaponStatistics>::Make()); },
      [](const std::string&) { return ""s; },
      [](std::string whole) { return whole.replace(whole.find("coinsSpent"), 5, "money"); },
  };
  int kept = 0;
  for (const auto& damage : damages) {
    // The count also numbers the backups. All rounds share one save folder, and a name that is
    // taken gets a number: "Player" in the first round, then "Player 2", "Player 3" and "Player
    // 4".
    SCOPED_TRACE(++kept);
    Program([&] {
      Player::Load();
      ServerManager::Session->UserName = "Ann";
      Player::Save();
      const std::string damaged = damage(Saved("Player"));
      // The second copy, "Damaged", stays where it is and serves for comparison with the file that
      // was put aside.
      for (const char* const name : {"Player", "Damaged"}) StorageManager::WriteBytesToFile(damaged, name);
    });

    Program([&] {
      Player::Load();
      EXPECT_EQ(StateStandIn::newPlayers, 1);
      EXPECT_EQ(StateStandIn::loads, 0);
      EXPECT_FALSE(SessionDetail::PreAuth);
      EXPECT_EQ(Saved(kept == 1 ? "BackedUp/Player" : fmt::format("BackedUp/Player {}", kept)),
                Saved("Damaged"));
      EXPECT_EQ(Saved("Player").find("Ann"), std::string::npos) << "the new player is nobody yet";
    });
  }
}

TEST_F(PlayerTest, SavesOfAnEarlierEditionTakeTheirPlace) {
  // The earlier folder lies inside the save folder, so Saved can read from both.
  const fs::path saves = Application::DataFolder(), previous = saves / "earlier";
  const auto loadWith = [](const fs::path& previousSaves) {
    // The location has to be set before Player::Load, which makes the move.
    StorageManager::PreviousSaveLocation = previousSaves;
    Player::Load();
  };
  Program([&] {
    loadWith(previous);
    EXPECT_TRUE(Logged("Source path does not exist!"));
    Player::CoinsOwned() = 7;
    Player::Save();
    // The earlier folder gets the player with 7 coins, while the save folder ends up with one that
    // has 8. The two numbers show which file wins. The name BackedUp/Config_M9 is taken beforehand
    // to force a numbered backup.
    Files::Replace(previous / "Player", Saved("Player"));
    Files::Replace(previous / "Config_M9", "config");
    Files::Replace(saves / "BackedUp/Config_M9", "another");
    Player::CoinsOwned() = 8;
    Player::Save();
  });

  Program([&] {
    // Read before the load, because the move empties the earlier folder.
    const std::string earlier = Saved("earlier/Player");
    loadWith(previous);
    EXPECT_EQ(Player::CoinsOwned(), 7);
    EXPECT_EQ(Saved("Config_M9"), "config");
    EXPECT_EQ(Saved("BackedUp/Player"), earlier);
    EXPECT_EQ(Saved("BackedUp/Config_M9"), "another");
    EXPECT_EQ(Saved("BackedUp/Config_M9 2"), "config");
    EXPECT_TRUE(fs::is_empty(previous));
  });

  // The save folder itself, reached another way.
  fs::create_directory_symlink(saves, previous / "link");
  // If the link were taken for another folder, the saves would be moved onto themselves and a
  // second backup of the player would appear.
  Program([&] {
    loadWith(previous / "link");
    EXPECT_EQ(Player::CoinsOwned(), 7);
    EXPECT_EQ(Saved("BackedUp/Player 2"), "no file");
  });
}

// A new player writes files of the same names.
TEST_F(PlayerTest, WhatBelongsToADamagedPlayerIsKeptWithIt) {
  // One name for each kind of file that goes with a player; the "summer bundle" below belongs to
  // nobody and has to stay in its place.
  const std::string names[] = {"WeaponStatistics", "UserScores", "Config_M9", "RangeResult_01_Default_3"};
  Program([&] {
    for (const std::string& name : names) StorageManager::WriteStringToFile("of " + name, name);
    StorageManager::WriteStringToFile("for everybody", "summer bundle");
    StorageManager::WriteBytesToFile("damaged", "Player");
  });
  Player::Load();
  EXPECT_EQ(StateStandIn::newPlayers, 1);
  for (const std::string& name : names) {
    // WriteStringToFile ends the text with a line break, so the backup has one too.
    EXPECT_EQ(Saved("BackedUp/" + name), "of " + name + "\n");
    EXPECT_FALSE(StorageManager::FileExists(name)) << name;
  }
  EXPECT_TRUE(StorageManager::FileExists("summer bundle"));
}

TEST_F(PlayerTest, ANewPlayerGetsNothingOfOneWhoseFileIsGone) {
  Program([] {
    Player::Load();
    EXPECT_FALSE(fs::exists(StorageManager::GetSaveLocationPrefix() + "BackedUp"));
    // The weapon's file outlives its player. Left in place, it would give the next player
    // explosive rounds that it never bought.
    StorageManager::WriteStringToFile("with explosive rounds", "Config_M9");
    StorageManager::removeFile("Player");
  });
  Player::Load();
  EXPECT_FALSE(StorageManager::FileExists("Config_M9"));
  EXPECT_EQ(Saved("BackedUp/Config_M9"), "with explosive rounds\n");
  // A missing player file does not count as a damaged one.
  EXPECT_TRUE(Files::damaged.empty());
}

TEST_F(PlayerTest, WhatCameFromAnEarlierEditionWaitsForItsPlayer) {
  const fs::path previous = fs::path(Application::DataFolder()) / "earlier";
  StorageManager::PreviousSaveLocation = previous;
  Files::Replace(previous / "Config_M9", "config");
  Files::Replace(previous / "Player", "can't be opened yet");
  CloseFile(previous / "Player");
  // The configuration can be moved but its player cannot. Although a new player starts, the
  // configuration is not put aside as in the test before, because its owner is still waiting in
  // the earlier folder.
  Player::Load();
  EXPECT_EQ(Saved("Config_M9"), "config");
}

TEST_F(PlayerTest, AMoveFromAnEarlierEditionThatBreaksOffIsMadeGoodLater) {
  const fs::path previous = fs::path(Application::DataFolder()) / "earlier";
  StorageManager::PreviousSaveLocation = previous;
  Program([&] {
    Player::Load();
    Player::CoinsOwned() = 7;
    Player::Save();
    // The file is renamed below without the help of Files, so the save is settled first.
    Files::Settle();
    fs::create_directory(previous);
    fs::rename(StorageManager::GetSaveLocationPrefix() + "Player", previous / "Player");
  });
  // The system ends a program that writes a larger file.
  const auto breakOff = [] {
    const rlimit little{.rlim_cur = 100, .rlim_max = 100};
    setrlimit(RLIMIT_FSIZE, &little);
    Player::Load();
  };
  // The death and the limit, which is a hard one too, stay in the child process that EXPECT_EXIT
  // starts. The load after it runs without a limit on the folder as the child left it and must
  // still find the 7 coins.
  EXPECT_EXIT(breakOff(), testing::KilledBySignal(SIGXFSZ), "");
  Player::Load();
  EXPECT_EQ(Player::CoinsOwned(), 7);
}

TEST_F(PlayerTest, DeletingLeavesANewPlayerAndWhatWasBackedUp) {
  Player::Load();
  ServerManager::Session->UserName = "Ann";
  StoredSettings::SetInt("volume", 3);
  StorageManager::WriteStringToFile("x", "Config_M9");
  Files::Replace(fs::path(Application::DataFolder()) / "BackedUp/Player", "old");
  Player::Delete();
  // One new player comes from the first load, the second from the deletion.
  EXPECT_EQ(StateStandIn::newPlayers, 2);
  EXPECT_FALSE(StorageManager::FileExists("Config_M9"));
  EXPECT_TRUE(StorageManager::FileExists("Player"));
  EXPECT_EQ(Saved("BackedUp/Player"), "old");
  EXPECT_FALSE(StoredSettings::Has("volume"));
  EXPECT_FALSE(ServerManager::Session->UserName);
}

std::string Owned(const Player& player) {
  std::string text;
  for (const auto& record : player.PurchasedProducts()) {
    text += fmt::format("{}", record->ProductId);
    if (record->AssociatedProductId) text += fmt::format(" of {}", *record->AssociatedProductId);
    text += "; ";
  }
  return text;
}

TEST_F(PlayerTest, PurchasesAreRecordedOnceForEachWeapon) {
  Player player;
  // The flag is set by hand to show that asking for the first weapon clears it when nothing was
  // bought.
  player.firstWeaponRecieved = true;
  EXPECT_EQ(player.FirstPurchasedWeaponID(), -1);
  EXPECT_FALSE(player.firstWeaponRecieved);

  // Weapon -1 is not recorded, and neither is the second purchase for weapon 1, so four calls
  // leave two records. Product 6 is then recorded both without a weapon and for weapon 1, as these
  // are different purchases.
  for (const int weapon : {1, -1, 2, 1}) player.AddPurcahsedProduct({false, 0, 5, weapon});
  player.AddPurcahsedProduct({false, 0, 6});
  player.AddPurcahsedProduct({false, 0, 6, 1});
  EXPECT_EQ(Owned(player), "5 of 1; 5 of 2; 6; 6 of 1; ");
  // Without a weapon in the question, a record for whichever weapon will do.
  EXPECT_TRUE(player.IsProductOwned(5, std::nullopt));
  EXPECT_FALSE(player.IsProductOwned(5, 3));
  EXPECT_EQ(player.FirstPurchasedWeaponID(), 5);
}

TEST_F(PlayerTest, SanitizingDropsWhatOlderFilesRecordTwice) {
  Player player;
  const std::pair<int, std::optional<int>> records[] = {{7, {}}, {5, 1}, {4, 1}, {7, {}},
                                                        {5, 1},  {5, 2}, {3, {}}};
  // Seven different products get past the check for duplicates in AddPurcahsedProduct. Their
  // records are then overwritten in place with the duplicates that it would have refused.
  for (int i = 0; i < 7; ++i) player.AddPurcahsedProduct({false, 0, 100 + i});
  for (int i = 0; i < 7; ++i) {
    ProductSubmit& record = *player.PurchasedProducts()[i];
    std::tie(record.ProductId, record.AssociatedProductId) = records[i];
  }
  player.SanitizePurchasedProducts();
  // Records without a weapon come first, then the others grouped by product, both in the order of
  // first appearance. So "5 of 2", sixth in the list, moves up to "5 of 1" and ahead of "4 of 1".
  EXPECT_EQ(Owned(player), "7; 3; 5 of 1; 5 of 2; 4 of 1; ");
}

TEST_F(PlayerTest, ProductsOfAWeaponFillItsRow) {
  Player::Load();
  for (const int product : {11, 12, 13}) Player::SetProductOwned(product, 1);
  // Attachments take places 1 to 3 of the row, so a fourth has no room. The next call fails for
  // another reason: there is no weapon 3.
  EXPECT_THROW(Player::SetProductOwned(14, 1), IndexOutOfRange);
  EXPECT_THROW(Player::SetProductOwned(14, 3), IndexOutOfRange);
  EXPECT_EQ(Player::GetAttachmentUnlockProgress(1), 3);
  EXPECT_EQ(Player::GetAttachmentId(1, 3), 13);
  EXPECT_EQ(Player::GetAttachmentUnlockProgress(2), 0);
}

TEST_F(PlayerTest, ExperienceBeyondAllBoundsIsTheMost) {
  Player::Load();
  constexpr int Most = std::numeric_limits<int>::max();
  Player::Instance()->weaponExperience = {Most, 1, -2};
  // The sum goes beyond an int on the way, to Most + 1, and ends at Most - 1. Capping after every
  // addition would give Most - 2, so only the total may be capped.
  EXPECT_EQ(Player::Instance()->Score(), Most - 1);
  Player::Instance()->weaponExperience = {Most, Most, Most};
  EXPECT_EQ(Player::Instance()->Score(), Most);
}

TEST_F(PlayerTest, OneResultOfEachRangeStandsForAll) {
  Player::Load();
  const auto result = [](int rangeId, int score) {
    const auto made = Shared<RangeResult>::Make();
    made->RangeId = rangeId;
    made->Score = score;
    return made;
  };
  // Absent results and the one with range 0 are passed over. For range 2 the first result stands,
  // with score 2 and not 3, and range 1 follows with score 4.
  Player::RangeResults() = {{result(0, 1), nullptr, result(2, 2)}, {result(2, 3), result(1, 4)}};
  const auto flat = Player::Instance()->RangeResultsFlat();
  ASSERT_EQ(flat.Length(), 2);
  EXPECT_EQ(flat[0]->Score, 2);
  EXPECT_EQ(flat[1]->Score, 4);
}

}  // namespace
