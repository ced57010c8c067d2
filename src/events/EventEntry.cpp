/*
 * Takes a press of START through the checks to the range. A competition shows its tournament panel
 * first and then joins the path of the other events, where the requirements are tested once more;
 * StartEvent() goes past them. Both routines hold isStarting_ while they wait, and RangePressed()
 * ignores presses meanwhile.
 */
#include "events/EventEntry.h"

#include "catalogue/EventLoans.h"
#include "device/AudioHandler.h"
#include "engine/object/Flag.h"
#include "events/AlleyNotices.h"
#include "events/EventRequirements.h"
#include "events/RangeLaunch.h"
#include "events/RequiredItem.h"
#include "events/TournamentPopup.h"
#include "range/LoanedWeapon.h"
#include "screens/Fades.h"
#include "screens/guidance/UIFocusOverlay.h"
#include "screens/popups/Popups.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

void EventEntry::RangePressed() {
  if (isStarting_) return;
  // A blocked competition skips its panel, so the player learns at once what is missing.
  if (EventRules::isCompetitionRange() && !As<EventRequirements>()->IsBlocked()) {
    Start(OpenTournamentPanel());
  } else {
    OpenEventRange();
  }
}

void EventEntry::OpenEventRange() {
  AudioHandler::PlayUISound(AudioHandler::aUIStartRange);
  Menu<AlleyNotices>()->CloseAlleyNotification();
  const auto requirements = As<EventRequirements>();
  // Asked before IsBlocked(), which is true here as well: this lock has no message, so the
  // dialogue would show nothing.
  if (requirements->IsLockedByTutorial()) {
    Menu<SpeechBubbles>()->CreateSpeechBubble(
        "You need to finish the tutorial before you can do more of these events.", Characters::SHOPGIRLNAME,
        "shopgirl");
  } else if (requirements->IsBlocked()) {
    RequiredItem::StartRangeOnceFitted(true);
    requirements->ShowItemRequiredDialogue();
  } else {
    StartEvent();
  }
}

void EventEntry::StartEvent() { Start(OpenEventRangeDelay()); }

Routine EventEntry::OpenEventRangeDelay() {
  Flag starting(isStarting_);
  co_await Menu<Fades>()->CoverScreen();
  if (TutorialFlags::UNBEATABLETUT) {
    Menu<Popups>()->HandlePopUp(PanelType::RangeTutorialThin, false);
    UIFocusOverlay::EndPresent();
  }
  if (EventLoans::isUsingLoanedWeapon) LoanedWeapon::EquipLoanedWeapon();
  Menu<RangeLaunch>()->OpenRange(currentEvent);
}

Routine EventEntry::OpenTournamentPanel() {
  {
    Flag starting(isStarting_);
    Fades::FadeForTournament();
    GameFlow::SelectEvent(currentEvent);
    Menu<TournamentPopup>()->ShowTournamentPopup();
    Menu<Fades>()->HideTFTXT();
    co_await Seconds(0.51f);
  }
  // The block above has ended, so its Flag is gone before OpenEventRangeDelay() makes its own on
  // the same bool.
  OpenEventRange();
}
