/*
 * Checks what a finished run earns: the reward of an event by its place in the ladder, the part of
 * it that a medal brings, and the extras for good shooting. The first two tests only ask for the
 * sums, while the last selects an event, pays a result and compares the player's money before and
 * after. Catalogue rows and player scores are shared state, which the helpers change in place.
 */
#include "economy/RunPrize.h"

#include "catalogue/Catalogue.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/WeaponTables.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Player.h"
#include "profile/RangeResult.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "support/SceneTest.h"

namespace {

using L = Ladders;

class RunPrizeTest : public SceneTest {
 protected:
  // The catalogue has to come first, because the player is made from its tables.
  RunPrizeTest() {
    BuildCatalogue();
    Player::SetInstance(Shared<Player>::Make(WeaponTables::WEAPONS.Length(), 0, L::LADDERPROGRESS,
                                             L::LADDEREVENTSCORES, L::LADDERHIGHSCORES,
                                             RangeRecords::RANGERESULTS));
  }

  static Row<LadderEvent> EventOf(Row<Ladder> ladder, int place) {
    const Row<LadderEvent> event = ladder->ladderEvents[place];
    event->eventListIndex = static_cast<float>(place);
    return event;
  }
  static int& ReceivedFrom(Row<Ladder> ladder, int place) {
    return Player::LadderEventScores()[ladder->ladderPack][ladder->ladderNumber][place]->prizeMoneyReceived;
  }
};

TEST_F(RunPrizeTest, LaterEventsPayMoreAndTheLastThreeShareThePool) {
  const struct {
    Row<Ladder> ladder;
    std::vector<std::pair<int, int>> rewards;  // by the event's place
  } cases[] = {
      {L::ladder_Default_Competition_3, {{0, 75}, {1, 225}, {2, 425}, {3, 2335}, {4, 4280}, {5, 6250}}},
      {L::ladder_Default_Pistol, {{0, 175}, {17, 625}, {30, 1100}, {39, 6450}}},
      {L::ladder_Default_Zombie, {{11, 1075}}},
      {L::ladder_Allied_Daily, {{0, 405}, {2, 1100}}}};  // of three a day
  for (const auto& [ladder, rewards] : cases) {
    for (const auto& [place, reward] : rewards) {
      EXPECT_EQ(RunPrize::CalculateEventReward(ladder, EventOf(ladder, place)), reward) << place;
    }
  }
}

// Event 2 is worth 425 in gold. Bronze brings a quarter, 106.25, cut to 105; silver half, 212.5,
// cut to 210; platinum a tenth more, 467.5, cut to 465. For event 5, worth 6250, bronze and silver
// stop at 300 and 600. It holds 6875 in all, its platinum prize, so gold after 5000 received
// brings the remaining 1875. With 75 or nothing left a medal still brings 100.
TEST_F(RunPrizeTest, AnEventPaysByTheMedalAndLittleOnceItHasPaidAllThatItHolds) {
  const Row<Ladder> ladder = L::ladder_Default_Competition_3;
  const struct {
    int event, received;
    const char* medal;
    int prize;
  } cases[] = {{2, 0, "Failed", 0},    {2, 0, "Bronze", 105},    {2, 0, "Silver", 210},
               {2, 0, "Gold", 425},    {2, 0, "Platinum", 465},  {5, 0, "Bronze", 300},
               {5, 0, "Silver", 600},  {5, 0, "Platinum", 6875}, {5, 5000, "Gold", 1875},
               {5, 6800, "Gold", 100}, {5, 6875, "Gold", 100},   {5, 6875, "Silver", 100},
               {5, 6875, "Failed", 0}};
  for (const auto& [place, received, medal, prize] : cases) {
    ReceivedFrom(ladder, place) = received;
    RangeResult result;
    result.scoreResult = medal;
    EXPECT_EQ(RunPrize::Of(result, ladder, EventOf(ladder, place)).Total(), prize) << received << medal;
  }
}

// The sums list medal, accuracy, headshots, streak and reloads. In the gold run 80 percent gives
// 40, three headshots 6, a streak of 4 gives 20, and one perfect reload of two 12. In the failed
// run 40 headshots and a streak of 30 stop at 50 each. The last number is what the event itself
// counts as paid: the gold medal's 175 without the extras, and nothing for bronze or silver.
TEST_F(RunPrizeTest, ARunIsPaidOnceForAllThatWentWell) {
  const Row<Ladder> pistol = L::ladder_Allied_Pistol, fairground = L::ladder_Default_Daily;
  const struct {
    Row<Ladder> ladder;
    int event;
    const char* medal;
    float accuracy;
    int headshots, bullseyes, streak, reloads, perfectReloads, prize, received;
  } cases[] = {{pistol, 0, "Failed", 0, 0, 0, 0, 0, 0, 0, 0},
               {pistol, 0, "Gold", 80, 3, 1, 4, 2, 1, 175 + 40 + 6 + 20 + 12, 175},
               {pistol, 0, "Failed", 100, 40, 0, 30, 3, 3, 50 + 50 + 50 + 25, 0},
               {pistol, 39, "Bronze", 0, 0, 0, 0, 0, 0, 300, 0},
               {pistol, 39, "Silver", 0, 0, 0, 0, 0, 0, 600, 0},
               {fairground, 0, "Failed", 0, 3, 7, 0, 0, 0, 70, 0}};
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  StoredSettings::SetInt("PendingExperience", 100);  // for a purchase
  const auto player = Player::Instance();
  int earned = 0;
  for (const auto& run : cases) {
    GameFlow::SelectEvent(run.ladder, EventOf(run.ladder, run.event));
    const auto result = Shared<RangeResult>::Make();
    result->isNew = true;
    result->scoreResult = run.medal;
    result->AccuracyPercentage = run.accuracy;
    result->BonusPoints = run.headshots;
    result->bullseyes = run.bullseyes;
    result->LongestStreak = run.streak;
    result->totalReloads = run.reloads;
    result->perfectReloads = run.perfectReloads;
    const int money = Player::PrizeMoneyOwned(), received = ReceivedFrom(run.ladder, run.event);
    RunPrize::Pay(result);
    // The second call gets the same result and must add nothing.
    RunPrize::Pay(result);
    EXPECT_EQ(Player::PrizeMoneyOwned() - money, run.prize) << run.event << run.medal;
    EXPECT_EQ(ReceivedFrom(run.ladder, run.event) - received, run.received) << run.event << run.medal;
    earned += run.prize;
    EXPECT_EQ(player->prizeMoneyEarned, earned);
    EXPECT_EQ(player->Score(), earned + 100);
  }
}

}  // namespace
