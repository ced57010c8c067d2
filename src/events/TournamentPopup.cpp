/*
 * Builds the bracket of six competitor cards, shows who is beaten, current or still locked, and
 * lets the rival speak after an event. ShowTournamentPopup creates the cards,
 * SetTournamentPopupValues fills them, and after a passed event StampOpponent marks the present
 * one as beaten. The cards live in tpdHolders until FinishTournamentPopup destroys them, which
 * also happens before a new bracket is built. The two routines for the end of a run wait until the
 * player has closed the popup or the taunt.
 */
#include "events/TournamentPopup.h"

#include "catalogue/Competitors.h"
#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "device/AudioHandler.h"
#include "engine/math/Numbers.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/PackHandler.h"
#include "events/TournamentPerson.h"
#include "profile/Player.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/GameFlow.h"

namespace {

// One name per card. These, tpdSpawns, tpdHolders and Final have to change together, as the loops
// index them all by place.
constexpr std::string_view Heats[] = {"QUALIFYING", "QUARTER", "SEMI", "PRELIM", "DIVISION", "CHAMPIONSHIP"};
constexpr int Final = 5;

// Keeps the place a valid card index: 2 stays 2, and an index of 7 becomes 5, the final.
int PresentPlace() { return std::clamp(Truncate(GameFlow::CURRENTACTIVEEVENT->eventListIndex), 0, Final); }

// The first card stands for the qualification.
std::string StatusOfBeaten(int place) { return place > 0 ? "DEFEATED" : "PASSED"; }

}  // namespace

void TournamentPopup::ShowCompetitionNotification() {
  constexpr int RivalsPack = 1;
  PackHandler::ShowCompetitionNotification(RivalsPack);
}

void TournamentPopup::ShowTournamentPopup(bool progressMod) {
  // A second call while the bracket is up would replace its cards.
  if (tpdPopup->IsIn()) return;
  FinishTournamentPopup();  // it may still be leaving
  tpdPopup->BringIn();
  const auto card = Resources::LoadTemplate("UI-Prefabs/Tournament_Person");
  for (size_t place = 0; place < tpdHolders.size(); ++place) {
    tpdHolders[place] = Instantiate(card, tpdSpawns[place])->Get<TournamentPerson>();
  }
  Menu<Fades>()->tpdTapCont->SetText(progressMod ? "TAP TO CONTINUE" : "TAP TO BEGIN");
  SetTournamentPopupValues(progressMod);
  // Comes after the values are set, for the stamp needs a filled card. It is kept in stamp_ so
  // that closing the popup can stop it.
  if (progressMod) stamp_ = Start(StampOpponent(PresentPlace()));
}

void TournamentPopup::SetTournamentPopupValues(bool progressMod) {
  const auto& competitors = Competitors::GetAllCompetitionCharacters();
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  // Events beaten so far on this ladder. It may exceed the present place when an earlier event is
  // played again.
  const int done = Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber];
  const int present = PresentPlace();
  for (int place = 0; place <= Final; ++place) {
    const auto at = static_cast<size_t>(place);
    const Ref<TournamentPerson> card = tpdHolders[at];
    const int character = Competitors::GetCharacterIndex(competitors[at]);
    card->SetData(fmt::format("EVENT {}", place + 1), Competitors::GetCharacterName(character),
                  std::string(Heats[at]));
    card->SpawnPerson(Competitors::GetCharacterObject(competitors[at]));
    card->SetFinal(place == Final);
    if (place == present) {
      // Before the event the opponent's card is selected; after it the card stays in its normal
      // layout, where the stamp will fall.
      card->SetSelected(!progressMod);
      tpdCharDesc->SetText(progressMod ? "Congratulations! You have triumphed over this opponent."
                                       : Competitors::GetCharacterDesc(character));
    } else if (place < present || place < done) {
      // With present at 2 and done at 4, cards 0, 1 and 3 are marked beaten, card 2 is the present
      // one, and cards 4 and 5 are locked.
      card->SetDefeated(true);
      card->SetStatus(StatusOfBeaten(place));
    } else {
      card->SetLocked(true);
    }
  }
}

Routine TournamentPopup::StampOpponent(int place) {
  const Ref<TournamentPerson> card = tpdHolders[static_cast<size_t>(place)];
  co_await Seconds(0.5f);
  card->PlayDefeated();
  // Lets the stamp come in before the status changes, 0.7 seconds after the start in all.
  co_await Seconds(0.2f);
  card->SetStatus(StatusOfBeaten(place));
  AudioHandler::PlayBGMOnce(Resources::Load<Sound>("Audio/Music_Defeated"));
  AudioHandler::PlayUISound(Resources::Load<Sound>("Audio/Brom_WellDoneDefeated"));
}

// On the way to the range it stays, also for who taps twice.
void TournamentPopup::EndTournamentPopup() {
  if (Fades::tourneyFade) return;
  // Otherwise the stamp and its music could still come after the player has closed the bracket.
  stamp_.Stop();
  if (tpdPopup->IsIn()) tpdPopup->Dismiss();
}

void TournamentPopup::FinishTournamentPopup() {
  for (Ref<TournamentPerson>& card : tpdHolders) {
    if (card) Destroy(card->object);
    // A null entry tells the next call that there is nothing left to destroy.
    card = nullptr;
  }
}

Routine TournamentPopup::ShowEndingTournament() {
  Menu<ScreenRequests>()->RequestUI("RangeUI-TournamentEnd");
  ShowTournamentPopup(true);
  // The lambda holds its own reference to the popup. The wait ends once EndTournamentPopup has
  // dismissed it.
  co_await Until([popup = Ref<TwoStatePanel>(tpdPopup)] { return !popup->IsIn(); });
}

Routine TournamentPopup::ShowTournamentTaunt(bool isPass) {
  // The rival keeps silent until the tutorial has reached QualifierAgain.
  const bool isTooEarly =
      Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex < TutorialIndex::QualifierAgain;
  if (!EventRules::isCompetitionRange() || isTooEarly) co_return;
  // Cleared before the taunt appears, or an earlier EndTournamentTaunt would end this wait at
  // once.
  tournEnder = false;
  PackHandler::GetRivalTaunt(isPass);
  // Another popup may take the bubble's place.
  const Ref<TwoStatePanel> bubble = Menu<SpeechBubbles>()->speechPopup;
  while (!tournEnder && bubble->object->IsActive()) co_await NextFrame();
}

OPERATIONS(TournamentPopup, EndTournamentPopup, ShowCompetitionNotification)
