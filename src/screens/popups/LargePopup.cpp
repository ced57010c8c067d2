/*
 * Fills the one-button popup and runs it from showing to closing. Showing writes the texts, keeps
 * the callback and brings in panel and background; the button dismisses both. The callback waits
 * for GlpPopupClosed, so it runs once the panel has gone, not at the press.
 */
#include "screens/popups/LargePopup.h"

#include "engine/object/Operations.h"

void LargePopup::ShowGenericLargePopup(const std::string& newTitle, const std::string& newText,
                                       const std::string& newButtonText, std::function<void()> newDelegate) {
  glpText->SetText(newText);
  glpTitleText->SetText(newTitle);
  glpButton->SetText(newButtonText);
  // Replaces the callback of an earlier show even when the new one is empty, so an old one can't
  // run for this message.
  SetGenericLargePopupDelegate(std::move(newDelegate));
  // GlpPopupClosed switches the object off, so it is switched on again before the panel comes in.
  glpPopup->object->SetActive(true);
  glpPopup->BringIn();
  genericLargeBackground->BringIn();
}

void LargePopup::HideGenericLargePopup() {
  genericLargeBackground->Dismiss();
  glpPopup->Dismiss();
}

void LargePopup::GenericLargePopupOkay() {
  if (patchNotesActive) PatchNotesClosed();
  HideGenericLargePopup();
}

void LargePopup::GlpPopupClosed() {
  // Comes before the callback: if that shows the popup again, switching off afterwards would hide
  // the new message.
  glpPopup->object->SetActive(false);
  // It may show the popup again.
  if (const auto closed = std::exchange(glpDelegate, nullptr)) closed();
}

bool LargePopup::IsGLPActive() const { return glpPopup->object->IsActive(); }

void LargePopup::DebugShowGenericLargePopup() { ShowGenericLargePopup("TEST TITLE", "Test Message"); }

OPERATIONS(LargePopup, GenericLargePopupOkay, DebugShowGenericLargePopup)
