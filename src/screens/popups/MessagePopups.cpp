/*
 * Writes the texts of small popups and leaves their opening and closing to Popups, which is told
 * by panel type which one is meant. The two Setup methods write a text and no more, so their
 * caller has to open the popup through HandlePopUp itself.
 */
#include "screens/popups/MessagePopups.h"

#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "screens/popups/Popups.h"

void MessagePopups::ShowGenericPopup(const std::string& popText, const std::string& popTitle) {
  genericPopupTitle->SetText(popTitle);
  genericPopupText->SetText(popText);
  genericPopupBtn->SetText("OK");
  AudioHandler::PlayUISound(AudioHandler::aUIWhoosh);
  // Comes after the texts, so that the popup doesn't come in with the previous message.
  Menu<Popups>()->HandlePopUp(PanelType::Generic, true);
}

void MessagePopups::CloseGenericPopup() { Menu<Popups>()->HandlePopUp(PanelType::Generic, false); }

void MessagePopups::SetupChallengeSentPopup(const std::string& newText) { cspUsernameText->SetText(newText); }
void MessagePopups::SetupInviteSentPopup(const std::string& newText) { ispUsernameText->SetText(newText); }

void MessagePopups::CloseInviteSentPopup() {
  AudioHandler::PlayUISound(AudioHandler::aUIWhoosh);
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  Menu<Popups>()->HandlePopUp(PanelType::InviteSent, false);
}

OPERATIONS(MessagePopups, CloseGenericPopup, CloseInviteSentPopup)
