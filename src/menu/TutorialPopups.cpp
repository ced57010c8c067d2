/*
 * Answers each tutorial popup and focus block call with NotBuilt and the name of the method. The
 * arguments are not read: a delegate passed in is neither kept nor run, and nothing is drawn or
 * hidden here.
 */
#include "menu/TutorialPopups.h"

#include "engine/Log.h"

void TutorialPopups::PlayTutorialPopupWhoosh() { NotBuilt("MenuInterface::PlayTutorialPopupWhoosh"); }

void TutorialPopups::ShowRangeTutorialPopup(const std::string& newText, const PointedSpot& spot,
                                            std::function<void()> newDelegate, bool deactivateOverlay) {
  NotBuilt("MenuInterface::ShowRangeTutorialPopup");
}

// The form without a delegate. Both forms pass the same name, so the name alone doesn't tell which
// of them was called.
void TutorialPopups::ShowRangeTutorialPopup(const std::string& newText, const PointedSpot& spot,
                                            bool deactivateOverlay) {
  NotBuilt("MenuInterface::ShowRangeTutorialPopup");
}

void TutorialPopups::ShowRangeTutorialPopupThin(const std::string& newText, const PointedSpot& spot,
                                                std::function<void()> newDelegate, bool deactivateOverlay) {
  NotBuilt("MenuInterface::ShowRangeTutorialPopupThin");
}

void TutorialPopups::ShowRangeTutorialPopupThin(const std::string& newText, const PointedSpot& spot,
                                                bool deactivateOverlay) {
  NotBuilt("MenuInterface::ShowRangeTutorialPopupThin");
}

void TutorialPopups::HideTutorialPopups() { NotBuilt("MenuInterface::HideTutorialPopups"); }

void TutorialPopups::CreateFocusBlock(Ref<Button> aroundBtn) { NotBuilt("MenuInterface::CreateFocusBlock"); }

// Shares its name with the button form above; the type of the argument picks between them.
void TutorialPopups::CreateFocusBlock(Ref<BoxCollider> aroundCol) {
  NotBuilt("MenuInterface::CreateFocusBlock");
}

void TutorialPopups::DestroyFocusBlock() { NotBuilt("MenuInterface::DestroyFocusBlock"); }

void TutorialPopups::TutorialCoverAllExcept(Ref<TutorialDisable> ignore) {
  NotBuilt("MenuInterface::TutorialCoverAllExcept");
}
