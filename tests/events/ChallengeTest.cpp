// A run of somebody else's that the player answers.
#include "events/ChallengeDisabler.h"
#include "events/TollandChallenge.h"
#include "profile/Challenge.h"
#include "range/RunLifecycle.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/Recording.h"
#include "state/InterfaceFlags.h"
#include "support/Given.h"
#include "support/RangeTest.h"

namespace {

class ChallengeTest : public RangeTest {
 protected:
  // Range is asked for first, since there may be none while the scene is loading; the later parts
  // would have nothing to ask.
  static bool IsReady() { return Range() && Range()->currentRangeEvent && RangeGun(); }
};

TEST_F(ChallengeTest, ThePlayerAnswersWithTheChallengersWeaponAndHasHisOwnBackAfterwards) {
  StartBehindTutorial();
  // The player's own weapon is a different one from the challenger's M9, so the checks can tell
  // which of the two is in use.
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_G36K);
  PlaybackHandler::GetReplayEvent();
  EXPECT_FALSE(Recording::PLAYBACK_isChallenge) << "there is none yet";
  const auto challenge = TollandChallenge::GetTollandChallenge();
  const auto& data = challenge->playback->replayData;
  ReplayFile run = ReplayFile::FromBytes(std::string(data.begin(), data.end()));
  // Kept apart, because the loop overwrites the configuration in the run.
  const std::string assembled = run.weaponConfig;
  // A configuration from elsewhere may hold anything.
  for (const std::string& config : {assembled, std::string("AAEAAAD/////AQ==")}) {
    // The second text isn't the one that came with the run, yet the round has to end up with the
    // same weapon and the same stock.
    run.weaponConfig = config;
    // The run goes through the file, from which GetReplayEvent takes it up again in each round.
    StorageManager::WriteBytesToFile(run.ToBytes(), PlaybackHandler::File);
    PlaybackHandler::GetReplayEvent();
    Frames();
    ASSERT_TRUE(FramesUntil(IsReady, 5));
    Frames(10);
    EXPECT_EQ(GameFlow::CURRENTACTIVEEVENT, Ladders::ladder_Default_Pistol->ladderEvents[0]);
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
    EXPECT_EQ(StorageManager::weaponConfig->nativeStock, WeaponTables::weapon_M9->defaultConfig->nativeStock);
    EXPECT_TRUE(Recording::PLAYBACK_isChallenge);
    EXPECT_FALSE(Recording::PLAYBACK_isPlayback);
    // Ending the run gives the player's weapon back and clears the challenge, so the second round
    // begins like the first.
    Range<RunLifecycle>()->EndRunEarly();
    Frames();
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_G36K);
    EXPECT_FALSE(Recording::PLAYBACK_isChallenge);
  }
}

TEST_F(ChallengeTest, LocksTakeChallengesOutOfTheInterface) {
  // An element is changed only if isLocked equals performWhenLocked. Then destroyOnStart comes
  // first, whatever setText says, and setText replaces the text only when the element stays. The
  // third case differs in the first two values, so it keeps "Fight" although both actions are on.
  const struct {
    bool isLocked, performWhenLocked, destroyOnStart, setText;
    const char* text;  // none when the element goes
  } cases[] = {{false, false, true, true, nullptr}, {true, true, true, false, nullptr},
               {true, false, true, true, "Fight"},  {false, true, false, true, "Fight"},
               {false, false, false, true, "Soon"}, {false, false, false, false, "Fight"}};
  for (const auto& each : cases) {
    Given(InterfaceFlags::LOCKCHALLENGES) = each.isLocked;
    const auto element = NewObject("Element");
    element->Add<SpriteText>()->SetText("Fight");
    const auto disabler = element->Add<ChallengeDisabler>();
    disabler->performWhenLocked = each.performWhenLocked;
    disabler->destroyOnStart = each.destroyOnStart;
    disabler->setText = each.setText;
    disabler->setTextTo = "Soon";
    Frames();
    // The reference turns false once its object is destroyed, which is expected just where the
    // case has no text.
    ASSERT_EQ(bool(element), each.text != nullptr);
    if (element) EXPECT_EQ(element->Get<SpriteText>()->Text(), each.text);
  }
}

}  // namespace
