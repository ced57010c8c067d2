/*
 * Checks the board of opponents in a competition and what is said after a run. BracketTest sets
 * the progress by hand and opens the board straight from the menu, while CompetitionTest plays a
 * run and follows it to the results. After a win the board comes first, then the taunt, then the
 * results; after a loss the board is left out. Both read the board through Bracket, which gives
 * one character for each card.
 */
#include "app/Shooter.h"
#include "engine/ui/SpriteText.h"
#include "events/TournamentPerson.h"
#include "events/TournamentPopup.h"
#include "screens/popups/SpeechBubbles.h"
#include "support/MenuTest.h"
#include "support/RangeTest.h"

namespace {

// What the player sees of each card: a selected opponent, a beaten one or one behind a lock.
std::string Bracket() {
  std::string seen;
  for (const Ref<TournamentPerson>& card : Menu<TournamentPopup>()->tpdHolders) {
    const bool isCrossedOut = card->defeatedOverlay->object->IsActive();
    const std::string& status = card->standard.statusText->Text();
    // The order matters: a selected card counts as selected even if its opponent was beaten
    // before. A stamp and its cross must appear together, and a card with only one of them gives
    // an 'x', which no test expects.
    seen += card->selected.whole->IsActive()       ? '>'
            : card->lockedOverlay->IsActive()      ? '#'
            : status.empty() && !isCrossedOut      ? '-'
            : status == "PASSED" && isCrossedOut   ? 'P'
            : status == "DEFEATED" && isCrossedOut ? 'D'
                                                   : 'x';
  }
  return seen;
}

class BracketTest : public MenuTest {
 protected:
  // The event and the progress are set before the popup opens, because the cards are filled from
  // them. The number in done counts finished events, so 2 means that events 0 and 1 are beaten.
  void Show(int event, int done, bool isPassed) {
    const Row<Ladder> ladder = Ladders::ladder_Allied_Competition_2;
    GameFlow::SelectEvent(ladder, ladder->ladderEvents[event]);
    GameFlow::CURRENTACTIVEEVENT->eventListIndex = static_cast<float>(event);
    Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = done;
    menu->ShowTournamentPopup(isPassed);
  }
};

TEST_F(BracketTest, ShowsWhomThePlayerMeetsAndHasBeaten) {
  // After a win the card starts unmarked and is stamped within a second. The first card reads
  // PASSED and the others DEFEATED. In the third row the next card stays locked, although one
  // event is done.
  const struct {
    int event, done;
    bool isPassed;
    const char *atFirst, *later;
  } rows[] = {{2, 2, false, "PD>###", "PD>###"},
              {0, 6, false, ">DDDDD", ">DDDDD"},
              {0, 1, true, "-#####", "P#####"},
              {5, 6, true, "PDDDD-", "PDDDDD"}};
  for (const auto& [event, done, isPassed, atFirst, later] : rows) {
    Show(event, done, isPassed);
    EXPECT_EQ(Bracket(), atFirst);
    Pass(1);
    EXPECT_EQ(Bracket(), later);
    menu->EndTournamentPopup();
    Pass(1);
    EXPECT_FALSE(menu->tpdHolders[0]);
  }
}

TEST_F(BracketTest, NamesTheOpponentsOfTheLadder) {
  Show(3, 3, false);
  // The last of the six cards has a face of its own, so its texts are read from finale and not
  // from standard.
  const auto& captain = menu->tpdHolders[5];
  EXPECT_EQ(captain->finale.nameText->Text(), "Cpt.Ansel Tarnby");
  EXPECT_EQ(captain->finale.heatText->Text(), "CHAMPIONSHIP");
  EXPECT_TRUE(captain->finale.whole->IsActive());
  EXPECT_TRUE(captain->finale.spawn->Find("CCharacter_AlliedGuy(Clone)"));
  EXPECT_TRUE(menu->tpdCharDesc->Text().starts_with("Four tours")) << menu->tpdCharDesc->Text();
}

TEST_F(BracketTest, StampsNobodyOnceItLeaves) {
  Show(1, 2, true);
  Pass(0.25);
  // The popup now takes longer to leave than the two seconds that pass below, so there are still
  // cards to read. The stamp that was due must not fall on the second one.
  menu->tpdPopup->seconds = 4;
  menu->EndTournamentPopup();
  Pass(2);
  EXPECT_EQ(Bracket(), "P-####");
}

class CompetitionTest : public RangeTest {
 protected:
  static bool Speaks() { return Menu<SpeechBubbles>()->speechPopup->IsIn(); }
  static void ExpectTauntThenResults() {
    ASSERT_TRUE(FramesUntil(Speaks, 10));
    // The taunt waits for a tap: after 300 frames the results still haven't opened.
    Frames(300);
    EXPECT_EQ(Screen().find("Results"), std::string::npos);
    Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");
    EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 10)) << Screen();
  }
};

TEST_F(CompetitionTest, WhoWinsSeesTheOpponentBeatenAndHearsOfIt) {
  OpenEvent(Ladders::ladder_Default_Competition_3, 0);
  BeginRun();
  Shooter().Play();
  ASSERT_TRUE(FramesUntil([] { return Menu<TournamentPopup>()->tpdPopup->IsIn(); }, 10));
  Frames(300);
  EXPECT_EQ(Bracket(), "P#####");
  EXPECT_FALSE(Speaks());
  Tap("TournamentPopup/Shade");
  ExpectTauntThenResults();
}

TEST_F(CompetitionTest, WhoLosesOnlyHearsOfIt) {
  OpenEvent(Ladders::ladder_Default_Competition_3, 0);
  BeginRun();
  Shooter({.shoots = false}).Play();
  ASSERT_TRUE(FramesUntil(Speaks, 10));
  // Another bubble cuts in while the taunt is up. The way to the results must survive that.
  Menu<SpeechBubbles>()->CreateSpeechBubble("Somebody else cuts in.", "", "shopgirl", nullptr);
  ExpectTauntThenResults();
  EXPECT_FALSE(Menu<TournamentPopup>()->tpdHolders[0]);
}

}  // namespace
