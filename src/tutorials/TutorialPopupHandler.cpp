/*
 * Each method only reports its own name to NotBuilt and ignores what it is given.
 */
#include "tutorials/TutorialPopupHandler.h"

#include "engine/Log.h"

void TutorialPopupHandler::ButtonPressed() { NotBuilt("TutorialPopupHandler::ButtonPressed"); }

// The delegate is neither kept nor called, so a caller can't count on it to go on.
void TutorialPopupHandler::SetupPopup(const std::string& newText, const std::string& newBtnText,
                                      Vector3 newPos, bool isUp, bool isOffset, bool isPointerRight,
                                      std::function<void()> newDelegate) {
  NotBuilt("TutorialPopupHandler::SetupPopup");
}

// The type of the second argument picks the overload: a string for the button's text leads to the
// one above, a position to this one. Both report the same name, so a report doesn't tell which of
// them was called.
void TutorialPopupHandler::SetupPopup(const std::string& newText, Vector3 newPos, bool isUp, bool isOffset,
                                      bool isPointerRight, std::function<void()> newDelegate,
                                      bool deactivateBtn) {
  NotBuilt("TutorialPopupHandler::SetupPopup");
}

void TutorialPopupHandler::SetMainText(const std::string& newText) {
  NotBuilt("TutorialPopupHandler::SetMainText");
}

void TutorialPopupHandler::SetButtonText(const std::string& newBtnText) {
  NotBuilt("TutorialPopupHandler::SetButtonText");
}

void TutorialPopupHandler::DeactivateButton(bool isDeactivated) {
  NotBuilt("TutorialPopupHandler::DeactivateButton");
}

void TutorialPopupHandler::SetVerticalStateUp(bool isUp) {
  NotBuilt("TutorialPopupHandler::SetVerticalStateUp");
}

void TutorialPopupHandler::SetPointPosition(Vector3 newPos) {
  NotBuilt("TutorialPopupHandler::SetPointPosition");
}

void TutorialPopupHandler::SetOffset(bool isOffset, bool isPointerRight) {
  NotBuilt("TutorialPopupHandler::SetOffset");
}
