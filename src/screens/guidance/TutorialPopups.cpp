/*
 * Points one of two popups, usual or thin, at a spot, and lays covers that leave one control free.
 * Both popups go through ShowPointer, which sets up the handler first and has Popups open the
 * panel last. The covers are separate from the popups: hiding a popup leaves a focus block in
 * place until DestroyFocusBlock asks for its end.
 */
#include "screens/guidance/TutorialPopups.h"

#include <ranges>

#include "device/AudioHandler.h"
#include "engine/object/World.h"
#include "screens/guidance/UIFocusOverlay.h"
#include "screens/popups/Popups.h"

namespace {

void ShowPointer(PanelType popup, TutorialPopupHandler& handler, const std::string& text,
                 const PointedSpot& spot, std::function<void()> pressed, bool deactivateOverlay) {
  Menu<TutorialPopups>()->PlayTutorialPopupWhoosh();
  // The SetupPopup called next has no parameter for the button's text, so it is set on its own.
  handler.SetButtonText("OK");
  handler.SetupPopup(text, spot.place, spot.isUp, spot.isOffset, spot.isPointerRight, std::move(pressed),
                     deactivateOverlay);
  // The handler serves one popup after another, so these are overwritten even with null, or a
  // control of the last popup would stay.
  handler.thumbControl = spot.thumbControl;
  handler.keyInstead = nullptr;
  handler.Follow(spot.target);
  Menu<Popups>()->HandlePopUp(popup, true);
}

}  // namespace

void TutorialPopups::PlayTutorialPopupWhoosh() { AudioHandler::PlayUISound(AudioHandler::aUIWhoosh); }

void TutorialPopups::ShowRangeTutorialPopup(const std::string& newText, const PointedSpot& spot,
                                            std::function<void()> newDelegate, bool deactivateOverlay) {
  ShowPointer(PanelType::RangeTutorial, *rangeTutorialPopupHandler, newText, spot, std::move(newDelegate),
              deactivateOverlay);
}

void TutorialPopups::ShowRangeTutorialPopupThin(const std::string& newText, const PointedSpot& spot,
                                                std::function<void()> newDelegate, bool deactivateOverlay) {
  ShowPointer(PanelType::RangeTutorialThin, *rangeTutorialPopupHandlerThin, newText, spot,
              std::move(newDelegate), deactivateOverlay);
}

void TutorialPopups::HideTutorialPopups() {
  Menu<Popups>()->HandlePopUp(PanelType::RangeTutorial, false);
  Menu<Popups>()->HandlePopUp(PanelType::RangeTutorialThin, false);
}

Ref<TutorialPopupHandler> TutorialPopups::PresentPointerPopup() const {
  // If both are active, the usual one wins over the thin one.
  if (rangeTutorialPopup->object->IsActive()) return rangeTutorialPopupHandler;
  if (rangeTutorialPopupThin->object->IsActive()) return rangeTutorialPopupHandlerThin;
  return nullptr;
}

void TutorialPopups::CreateFocusBlock(Ref<Button> aroundBtn) { CreateFocusBlock(aroundBtn->Collider()); }

// Before most of the interface, and before what stands beside the control.
void TutorialPopups::CreateFocusBlock(Ref<BoxCollider> aroundCol) {
  constexpr float Usual = -0.95f, InFront = 0.05f;
  // A smaller z is nearer. A control at -2 gets its block at -2.05, while for one at 0 the -0.05
  // is too far back and -0.95 stands.
  const float depth = aroundCol ? aroundCol->object->Position().z - InFront : Usual;
  const auto block = NewObject("FocusBlock");
  block->SetPosition({500, 0, std::min(depth, Usual)});
  block->Add<UIFocusOverlay>()->Init(aroundCol);
}

void TutorialPopups::DestroyFocusBlock() { UIFocusOverlay::EndPresent(); }

void TutorialPopups::TutorialCoverAllExcept(Ref<TutorialDisable> ignore) {
  // Without an exception no cover equals null, so all of them start.
  for (const Ref<TutorialDisable>& cover : std::views::reverse(FindAll<TutorialDisable>())) {
    if (cover != ignore) cover->Start(cover->CoverCollider());
  }
  if (ignore) ignore->EndCover();
}
