/*
 * Holds the operations of the large popup, each of which passes its own name to NotBuilt and does
 * nothing else with its arguments. The title, text, button text and delegate are therefore neither
 * stored nor called in these bodies.
 */
#include "menu/LargePopup.h"

#include "engine/Log.h"

void LargePopup::ShowGenericLargePopup(const std::string& newTitle, const std::string& newText,
                                       const std::string& newButtonText, std::function<void()> newDelegate) {
  NotBuilt("MenuInterface::ShowGenericLargePopup");
}

void LargePopup::HideGenericLargePopup() { NotBuilt("MenuInterface::HideGenericLargePopup"); }

void LargePopup::GenericLargePopupOkay() { NotBuilt("MenuInterface::GenericLargePopupOkay"); }

void LargePopup::GlpPopupClosed() { NotBuilt("MenuInterface::GlpPopupClosed"); }

bool LargePopup::IsGLPActive() const {
  NotBuilt("MenuInterface::IsGLPActive");
  // The empty braces make a bool false, so a caller is told that no large popup is open.
  return {};
}

void LargePopup::DebugShowGenericLargePopup() { NotBuilt("MenuInterface::DebugShowGenericLargePopup"); }
