/*
 * Leads the player on from the results. ResultNext either congratulates on a completed ladder or
 * cleans up after the run and leaves. The congratulation leads to CollectAward, whose routine
 * waits for the popups, closes results that are still open and offers a weapon. Replays go through
 * OpenReplay, which covers the screen first and comes back with a message when the recording can't
 * be played.
 */
#include "events/AfterResults.h"

#include "catalogue/EventLoans.h"
#include "catalogue/Ladder.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/Operations.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/Time.h"
#include "events/ResultsScreen.h"
#include "events/RunExit.h"
#include "events/WeaponOffers.h"
#include "range/LoanedWeapon.h"
#include "range/RangeState.h"
#include "range/replays/PlaybackHandler.h"
#include "range/replays/Recording.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/MessagePopups.h"
#include "screens/popups/Popups.h"
#include "state/ActiveEquipment.h"
#include "state/BrassmoorEnums.h"
#include "state/Characters.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"

void AfterResults::ResultNext() {
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  DebugLog("Results - Tapped Next , Ladder COmplete?: {}",
           OfferManager::CompletedLadder() ? "True" : "False");
  Menu<ResultsScreen>()->SkipResultScreen();
  Menu<WeaponOffers>()->ValidateOffer();
  // A completed ladder ends the method here, so the music and the way back are left to
  // CollectAwardRoutine.
  if (const auto completed = OfferManager::CompletedLadder()) {
    DebugLog(" Calling LadderCompleted now");
    return LadderCompleted(*completed);
  }
  DebugLog(" ladderComplete condition Not Met");
  if (EventLoans::isUsingLoanedWeapon) LoanedWeapon::ResetLoanedWeapon();
  // The unbeatable tutorial counts only on the ladder with this short name; the first paid range
  // counts on whichever ladder it was.
  const bool isBeaten = TutorialFlags::UNBEATABLETUT && ladder->ladderNameShort == "Competition";
  if (TutorialFlags::FIRSTPAIDRANGETUT || isBeaten) Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent();
  AudioHandler::RestoreMenuMusic();
  Menu<RunExit>()->ExitToGuns(false, true);
}

void AfterResults::ResultViewReplay() {
  // The field starts at -1, which lets the first tap through. After a tap at 10 seconds the next
  // one counts from 11 on.
  if (replayAskedAt_ >= 0 && Time::real < replayAskedAt_ + 1) return;
  replayAskedAt_ = Time::real;
  DebugLog("Results - Tapped View Replay");
  Start(OpenReplay(PlaybackState::replayFromGame));
}

void AfterResults::ViewReplay() { Start(OpenReplay(PlaybackState::idle)); }

// The state tells the player of the recording whether it was asked for from the results or from
// elsewhere; the steps are the same for both.
Routine AfterResults::OpenReplay(PlaybackState state) {
  const auto screen = Menu<Fades>();
  co_await screen->CoverScreen();  // or another button of the results would lead away from the replay
  PlaybackHandler::LoadRecording(state);
  // Read only after loading, as it tells whether the replay runs. If it doesn't, the cover has to
  // come off again before the message.
  if (Recording::PLAYBACK_isPlayback) {
    co_return Menu<ResultsScreen>()->SkipResultScreen();  // or they would count on behind the replay
  }
  co_await screen->UncoverScreen();
  Menu<MessagePopups>()->ShowGenericPopup("The recording of this run can't be read.", "NO REPLAY");
}

void AfterResults::SkipReplay() {
  ::DebugLog("SkipReplay(): Triggered with PlaybackState = {}",
             EnumeratorName(Recording::PLAYBACK_currentState));
  Range()->EndRun();
  AudioHandler::RestoreMenuMusic();
}

// There is no shop that would take a review, so friends hear of the game.
void AfterResults::RequestReview() {
  // While a popup or the tutorial is in the way the request stays due, so a later call can still
  // make it.
  const bool isBusy = !Menu<Popups>()->IsFree() || !Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded();
  if (!AfterResults::LOGREVIEWNAG || isBusy) return;
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text = "You've come a long way, soldier! If you like it here, tell your friends about us.",
      .title = "LIKE IT HERE?",
      .first = {"I WILL", "AskForReview"},
      .image = "training",
  });
}

void AfterResults::AskForReview() {
  StoredSettings::SetInt("RatingOffered", 1);
  // RequestReview reads this flag through LOGREVIEWNAG, so the question doesn't come again until
  // PlanReview sets it.
  isReviewDue_ = false;
}

// ---- The award

void AfterResults::LadderCompleted(const Ladder& ladder) {
  DebugLog(" Show LadderComplete Dialogue");
  const std::string& range = RangePacks::rangePrefix.at(static_cast<size_t>(ladder.ladderPack));
  const std::string_view weapons = NameOf(ActiveEquipment::ACTIVEWEAPON->weaponType);
  // Decides two things: packs before Allied get no sentence about a permit, and their button
  // speaks of one award instead of several.
  const bool isOpenToAll = ladder.ladderPack < RangePack::Allied;  // the pack, from the start
  // The numbered places let the range and the weapons appear twice each, though each is passed
  // once.
  const std::string permit =
      isOpenToAll ? ""
                  : fmt::format(
                        "\nAlso now that you've proven your abilities, Here's your {0} {1} Permit. With "
                        "this you can now take any {1} into the {0} {2} Events",
                        range, weapons, ladder.ladderName);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text = fmt::format("CONGRATULATIONS SOLDIER!\nNice shooting, that's the {} Ladder Completed.\nIn "
                          "Addition to your Prize Money we have a special Bonus of {} Coins for you\n{}",
                          ladder.ladderName, OfferManager::LadderAward, permit),
      .title = "CONGRATULATIONS",
      .instruction = "Special Award",
      .first = {isOpenToAll ? "Collect Award" : "Collect Awards", "CollectAward"},
      .image = "training",
  });
}

void AfterResults::CollectAward() {
  // Without an award to take the routine doesn't start, and so neither the tab bar nor a weapon
  // offer follows.
  if (OfferManager::TakeAward()) Start(CollectAwardRoutine());
}

Routine AfterResults::CollectAwardRoutine() {
  DebugLog(" Collect Award ");
  Menu<TabBar>()->UpdateTabBar(true, true);
  // After two seconds the popups are asked again each frame, so the way back and the offer wait
  // until the player has closed them.
  co_await Seconds(2);
  while (!Menu<Popups>()->IsFree()) co_await NextFrame();
  if (Menu<ResultsScreen>()->IsAnimatedResultsActive()) {  // the player may have gone on already
    AudioHandler::RestoreMenuMusic();
    Menu<Ways>()->TabBarBack();
  }
  // The award has been taken by now; a running tutorial only leaves out the weapon offer.
  if (!Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) {
    co_return DebugLog(" Skipping Weapon Offer as tutorial is stil.l running");
  }
  OfferManager::OfferWeapon(OfferManager::GetUnownedWeapon(OfferItem::All));
  Menu<WeaponOffers>()->PresentOffer();
}

// The dialogues above name AskForReview and CollectAward as text, so a new name for either has to
// be changed there and here.
OPERATIONS(AfterResults, ResultNext, ResultViewReplay, ViewReplay, SkipReplay, AskForReview, CollectAward)
