/*
 * Holds the operations of the plain message popups and of the notices about sent challenges and
 * invitations. Each passes its name to NotBuilt, and the texts given are neither kept nor shown by
 * these bodies.
 */
#include "menu/MessagePopups.h"

#include "engine/Log.h"

void MessagePopups::ShowGenericPopup(const std::string& popText, const std::string& popTitle) {
  NotBuilt("MenuInterface::ShowGenericPopup");
}

void MessagePopups::CloseGenericPopup() { NotBuilt("MenuInterface::CloseGenericPopup"); }

void MessagePopups::SetupChallengeSentPopup(const std::string& newText) {
  NotBuilt("MenuInterface::SetupChallengeSentPopup");
}

void MessagePopups::SetupInviteSentPopup(const std::string& newText) {
  NotBuilt("MenuInterface::SetupInviteSentPopup");
}

void MessagePopups::CloseInviteSentPopup() { NotBuilt("MenuInterface::CloseInviteSentPopup"); }
