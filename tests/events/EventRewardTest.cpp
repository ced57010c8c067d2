// The prize money of events.
#include "catalogue/EventRules.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "events/EventReward.h"
#include "profile/Player.h"
#include "support/SceneTest.h"

namespace {

// The rewards depend on the position of an event, the length of its ladder and the ladder's three
// sums, so the helpers fill in just these.
class EventRewardTest : public SceneTest {
 protected:
  static Row<Ladder> LadderOf(int events, int least, int most, int pool) {
    const auto ladder = Row<Ladder>::Make();
    ladder->ladderMinReward = least;
    ladder->ladderMaxReward = most;
    ladder->ladderPrizePool = pool;
    ladder->ladderEvents = Array<Row<LadderEvent>>::OfLength(events);
    return ladder;
  }
  static Row<LadderEvent> At(int position) {
    const auto event = Row<LadderEvent>::Make();
    event->eventListIndex = static_cast<float>(position);
    return event;
  }
};

TEST_F(EventRewardTest, LaterEventsPayMore) {
  const auto rewards = [](Row<Ladder> ladder, std::initializer_list<int> positions) {
    std::vector<int> all;
    for (const int position : positions) all.push_back(EventRules::GetEventReward(At(position), ladder));
    return all;
  };
  // The amounts don't start and end at the ladder's own least and most: with 100 and 1500 the
  // first event pays 75 and the last 1250.
  EXPECT_EQ(rewards(LadderOf(6, 100, 1500, 0), {0, 1, 2, 3, 4, 5}),
            (std::vector{75, 225, 425, 675, 950, 1250}));
  EXPECT_EQ(rewards(LadderOf(40, 0, 1500, 0), {0, 2, 5, 9, 38, 39}),
            (std::vector{0, 25, 75, 200, 1400, 1450}));
}

// The last three events of six share the pool. The last one pays 1250, and half of it.
TEST_F(EventRewardTest, AnEventPaysLittleOnceItHasPaidAllThatItHolds) {
  const auto record = Shared<EventHighScore>::Make();
  const auto player = Shared<Player>::Make();
  Player::SetInstance(player);
  const auto events = Array<Shared<EventHighScore>>::OfLength(6);
  // One record fills all six places, so prizeMoneyReceived below counts whichever event is looked
  // up.
  for (int event = 0; event < 6; ++event) events[event] = record;
  Player::LadderEventScores() = {{events}};
  const auto reward = NewObject("Driver")->Add<EventReward>();
  // Event 2 has no share and pays the 425 of the test above. Event 5 pays 1250 + 9500 / 2 = 6000,
  // and the table below fits that sum.
  for (const auto& [event, prize] : {std::pair(2, 425), {3, 2250}, {4, 4110}, {5, 6000}}) {
    EXPECT_EQ(reward->CalculateEventReward(LadderOf(6, 100, 1500, 9500), At(event)), prize) << event;
  }
  // Of 6000, Bronze pays a quarter, Silver half and Platinum a tenth more. What was received
  // counts against 6600: after 5000, Silver pays the 1600 left. With 50 or nothing left, 100 is
  // still paid.
  const struct {
    int received;
    const char* medal;
    int prize;
  } cases[] = {{0, "Failed", 0},      {0, "Bronze", 1500}, {0, "Silver", 3000},
               {0, "Platinum", 6600}, {6000, "Gold", 600}, {6600, "Gold", 100},
               {6600, "Failed", 100}, {6550, "Gold", 100}, {5000, "Silver", 1600}};
  for (const auto& [received, medal, prize] : cases) {
    record->prizeMoneyReceived = received;
    EXPECT_EQ(reward->CalculateEventReward(medal), prize) << received << medal;
  }
}

}  // namespace
