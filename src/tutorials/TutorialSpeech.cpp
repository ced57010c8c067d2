/*
 * Holds the steps that consist mainly of a speech. The shared poll asks IsMoment whether the place
 * is right and then calls Init, which each step fills with its own dialogue. What follows hangs on
 * the operation that the OKAY button carries, so its name matters as much as the text.
 */
#include "tutorials/TutorialSpeech.h"

#include <algorithm>

#include "catalogue/WeaponTables.h"
#include "profile/Player.h"
#include "screens/TabBar.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "store/DealerOffer.h"
#include "tutorials/Guidance.h"

bool TutorialSpeech::CheckForActivation() {
  if (!IsMoment()) return false;
  // The first poll speaks even if some other dialogue is up. A later one stays quiet while a
  // dialogue is open, but speaks again if it has gone and the step is still the present one, for
  // instance after a change of screens.
  const bool isSpeaking = hasSpoken_ && Menu<TabBar>()->IsDialogueActive();
  hasSpoken_ = true;
  if (!isSpeaking) Init();
  return true;
}

// ---- The end of the daily trials

bool TutorialEnd::IsMoment() const { return Guidance::IsAtShowcase(); }

void TutorialEnd::Init() {
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text = "That's enough for now - you get the idea. You get the loaned weapon on each new daily until "
              "you complete it, but you can play through them again with your own as much as you'd like. "
              "Check in daily for new activities and bigger prizes.",
      .title = "DAILY TRIALS",
      .instruction = "New Daily Trials are available every day!",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "training",
  });
}

void TutorialEnd::Run() { Guidance::EndStep(); }

// ---- The gift

bool TutorialAlliedWeapon::IsMoment() const {
  return GameFlow::CURRENTGAMEMODE == GameMode::Menu && !GameFlow::isLoading;
}

void TutorialAlliedWeapon::Init() {
  GameFlow::SelectPack(RangePack::Default);
  // A player who has had the pistol gets neither offer nor speech, and the step ends within the
  // poll.
  if (Player::Instance()->extraData.Has("M1911Received")) return Guidance::EndStep();
  // The offer stands before the dialogue appears, as its OKAY carries the operation for the gift.
  DealerOffer::OfferGift(WeaponTables::weapon_M1911);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = "You'll need an authentic Allied weapon for the new range. I'm going to set you up with a free "
              "M1911 pistol, one of the most iconic weapons in history.",
      .title = "FREE WEAPON",
      .first = {"OKAY", "DealerGiftWeapon"},
      .image = "shopgirlallied",
  });
}

// ---- The end of the tutorial

bool TutorialComplete::IsMoment() const {
  // Lists where the speech must not come, so a new game mode allows it unless it is added here.
  // The simulator is also ruled out by the showcase's own mode.
  constexpr GameMode Elsewhere[] = {GameMode::SimpleRange, GameMode::MapView, GameMode::Upgrades,
                                    GameMode::Dealer, GameMode::ChallengeRange};
  return std::ranges::find(Elsewhere, GameFlow::CURRENTGAMEMODE) == std::end(Elsewhere) &&
         GameFlow::SHOWCASEMODE != ShowcaseMode::Simulator;
}

void TutorialComplete::Init() {
  const auto dialogue = Menu<DialoguePopups>();
  dialogue->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = "Now you know how this place works, there's nothing left but to go out there and make a name "
              "for yourself.\n\nIf you come back every day you'll get a bonus reward. The reward will "
              "increase for each consecutive day you participate, so check back in regularly. Time to claim "
              "today's \u00A0\u00A0$\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0[#8EF98D]cash bonus[#FFFFFF]. See you on the range!",
      .title = "CONGRATULATIONS",
      .instruction = "Tutorial Complete",
      .first = {"OKAY", "TutorialFinalEndFromDialogue"},
      .image = "shopgirl",
  });
  // Works on the dialogue just shown, so it has to come after the text with its cash sign is up.
  dialogue->ParseCashIcon();
}
