// What is paid, handed over and remembered belongs together, whenever the program ends.
#include <fstream>

#include "catalogue/AttachmentTables.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "support/Disk.h"
#include "support/MenuTest.h"
#include "tutorials/TutorialBuying.h"

namespace {

// A run of the program, in the menus.
struct Menus final : MenuTest {
  using MenuTest::Frames;
  // GoogleTest leaves TestBody pure virtual. The empty one lets Menus be created as an ordinary
  // object inside a run.
  void TestBody() override {}
};

std::string Balance() {
  return fmt::format("{} cash, {} coins, ", Player::PrizeMoneyOwned(), Player::CoinsOwned());
}

// One change to the player's belongings. prepare sets up the state to be saved, act changes it,
// and books puts what a later run finds into words. Those words must equal before or after; a
// mixture of both is a failure.
struct Deed {
  const char* name;
  std::function<void()> prepare, act;
  std::function<std::string()> books;
  const char *before, *after;
};
// GoogleTest also takes the test's name from this output, so a deed's name must be unique and free
// of spaces and punctuation.
void PrintTo(const Deed& deed, std::ostream* out) { *out << deed.name; }

const Deed deeds[] = {
    {"ADearMagazine",
     [] {
       WeaponTables::weapon_M9->itemPurchased = true;
       Player::Instance()->AddPurcahsedProduct({false, 0, WeaponTables::weapon_M9->productID});
       Player::Instance()->SetActiveWeaponID(WeaponTables::weapon_M9->weaponID);
       Player::Instance()->firstWeaponRecieved = true;
       Player::PrizeMoneyOwned() = 9000;
     },
     [] {
       const Row<Attachment> third = AttachmentTables::NATIVEMAGAZINES[2];
       // Set in the run that buys, where the price counts: 9000 less 5000 leaves the 4000 expected
       // below.
       third->priceOfItem = 5000;
       third->transactionCurrency = CurrencyType::PrizeMoney;
       Purchases::RegisterPurchase(third);
     },
     [] {
       return Balance() + fmt::format("{} things, {} on their way",
                                      Player::Instance()->PurchasedProducts().Length(),
                                      TimegateController::present->pendingUnlocks.Length());
     },
     "9000 cash, 0 coins, 1 things, 0 on their way", "4000 cash, 0 coins, 4 things, 1 on their way"},
    {"ARefill",
     [] {
       Player::CoinsOwned() = 5;
       Player::AmmunitionTokens() = 1;
       // With the free refill used up, this one costs 2 coins: 5 become 3 while the rounds rise
       // from 1 to 10.
       Player::Instance()->extraData.Set("isFreeAmmoRefillUsed", true);
     },
     [] { Menu<AmmoBox>()->RefillAmmoBox(); },
     [] { return Balance() + fmt::format("{} rounds", Player::AmmunitionTokens()); },
     "0 cash, 5 coins, 1 rounds", "0 cash, 3 coins, 10 rounds"},
    {"TheRoundsForARun", [] {}, [] { Menu<AmmoBox>()->RemoveAmmoBoxCount(3); },
     [] { return fmt::format("{} rounds", Player::AmmunitionTokens()); }, "10 rounds", "7 rounds"},
    {"AMendedStreak",
     [] {
       Player::CoinsOwned() = 5;
       Player::Instance()->tutorialStage = 100;
       Player::Instance()->extraData.Set("dailyRewardLastStage", 3);
       // Three days without a visit break the streak. Mending it takes 1 of the 5 coins, pays 2000
       // and moves day 3 on to day 4.
       Player::Instance()->extraData.Set("dailyRewardLastTime",
                                         DateTime::Now().AddSeconds(-3 * 24 * 60 * 60));
     },
     [] {
       Menu<DailyReward>()->CheckDailyRewards();
       Menu<DailyReward>()->FixDailyReward();
     },
     [] {
       return Balance() +
              fmt::format("day {}", *Player::Instance()->extraData.Get<int>("dailyRewardLastStage"));
     },
     "0 cash, 5 coins, day 3", "2000 cash, 4 coins, day 4"},
    {"TheCashForAFirstWeapon", [] {},
     [] {
       GameFlow::SetGameMode(GameMode::Dealer);
       // The cash is kept by Player and the note that it was given by StoredSettings, yet both
       // have to change together. Otherwise the cash could be lost or given twice.
       NewObject("Lesson")->Add<TutorialBuying>()->CheckForActivation();
       Menus::Frames(60);
     },
     [] { return Balance() + fmt::format("given {}", StoredSettings::GetInt("TutorialCashGiven")); },
     "0 cash, 0 coins, given 0", "15500 cash, 0 coins, given 1"},
};

class BooksTest : public SceneTest, protected ProgramRuns, public testing::WithParamInterface<Deed> {};

TEST_P(BooksTest, AreAsBeforeOrAsAfterWhereverTheProgramEnds) {
  const Deed& deed = GetParam();
  const std::string done = Application::DataFolder() + "/done";
  // Each round repeats the deed from the start with one more write allowed, until act gets through
  // to the end.
  for (int writes = 0; !std::filesystem::exists(done); ++writes) {
    Program([&] {
      const Menus run;
      // Removes what the round before left behind, so that each round starts from the same books.
      Player::Delete();
      deed.prepare();
      Player::Save();
    });
    const auto actAndDie = [&] {
      const Menus run;
      disk.isStuck = true;
      // Set after the menus are up, so that the writes of the start aren't counted.
      disk.writesLeft = writes;
      deed.act();
      // Reached only if act returned, which ends the loop.
      std::ofstream(done) << "all was written";
    };
    Program(actAndDie, IsKilled);
    Program([&] {
      const Menus run;
      // With no write the old books must stand. From the first write on the new ones must, so that
      // one write has to carry the whole deed.
      EXPECT_EQ(deed.books(), writes == 0 ? deed.before : deed.after) << "after " << writes << " writes";
    });
  }
}

INSTANTIATE_TEST_SUITE_P(Deeds, BooksTest, testing::ValuesIn(deeds), testing::PrintToStringParamName());

}  // namespace
