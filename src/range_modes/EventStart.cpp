/*
 * Takes a press on an event through its checks to the opened range. A competition event that is
 * not blocked shows the tournament panel first; the rest go straight to OpenEventRange, which
 * explains a lock or starts the event.
 */
#include "range_modes/EventStart.h"

#include "engine/object/Flag.h"
#include "menu/Fades.h"
#include "menu/PopupSwitch.h"
#include "menu/RangeLaunch.h"
#include "menu/SpeechBubbles.h"
#include "range_catalogue/LoanedWeapon.h"
#include "range_modes/EventRequirements.h"
#include "range_modes/TournamentPopup.h"
#include "range_ui/AlleyNotices.h"
#include "shell/AudioHandler.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/TutorialFlags.h"

void EventStart::RangePressed() {
  // The waiting routines hold this flag, so a second press during a fade starts nothing.
  if (isStarting_) return;
  if (MapView::isCompetitionRange() && !As<EventRequirements>()->IsBlocked()) {
    Start(OpenTournamentPanel());
  } else {
    OpenEventRange();
  }
}

void EventStart::OpenEventRange() {
  AudioHandler::PlayUISound(AudioHandler::aUIStartRange);
  Menu<AlleyNotices>()->CloseAlleyNotification();
  const auto requirements = As<EventRequirements>();
  // The tutorial's lock is asked about first, so its message wins over a missing item.
  if (requirements->IsLockedByTutorial()) {
    Menu<SpeechBubbles>()->CreateSpeechBubble(
        "You need to finish the tutorial before you can do more of these events.", Characters::SHOPGIRLNAME,
        "shopgirl");
  } else if (requirements->IsBlocked()) {
    MapView::startRange = true;
    requirements->ShowItemRequiredDialogue();
  } else {
    StartEvent();
  }
}

void EventStart::StartEvent() { Start(OpenEventRangeDelay()); }

Routine EventStart::OpenEventRangeDelay() {
  Flag starting(isStarting_);
  co_await Menu<Fades>()->CoverScreen();
  if (TutorialFlags::UNBEATABLETUT) {
    Menu<PopupSwitch>()->HandlePopUp(PanelType::RangeTutorialThin, false);
    InterfaceFlags::ENDUICOVER = true;
  }
  // The loan must be in hand before the range opens.
  if (LoanedWeapon::isUsingLoanedWeapon) LoanedWeapon::EquipLoanedWeapon();
  Menu<RangeLaunch>()->OpenRange(currentEvent);
}

Routine EventStart::OpenTournamentPanel() {
  {
    // The block drops this flag before OpenEventRange, whose routine raises it again; held longer,
    // it would be cleared while that one still waits.
    Flag starting(isStarting_);
    InterfaceFlags::tourneyFade = true;
    GameFlow::CURRENTACTIVEEVENT = currentEvent;
    Menu<TournamentPopup>()->ShowTournamentPopup();
    Menu<Fades>()->HideTFTXT();
    co_await Seconds(0.51f);
  }
  OpenEventRange();
}
