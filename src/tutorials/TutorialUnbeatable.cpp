#include "tutorials/TutorialUnbeatable.h"

#include "engine/object/World.h"
#include "engine/ui/Button.h"
#include "menu/DialoguePopups.h"
#include "menu/Fades.h"
#include "menu/PopupSwitch.h"
#include "menu/TutorialPopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

namespace {

constexpr const char* LadderIcon =
    "MapView-Default(Clone)/MapView_LadderIconScroller(Clone)_1/Mover/MapIcon-Ladder-Competition(Clone)";

}  // namespace

bool TutorialUnbeatable::CheckForActivation() {
  GameFlow::LASTACTIVETAB = 1;
  if (Guidance::IsOnMap()) Guidance::SetObjective("ENTER A COMPETITION EVENT");
  if (hasStarted_) {
    Run();
    return true;
  }
  leadsToMap_ = Guidance::IsAtShowcase();
  if (!leadsToMap_ && !Guidance::IsOnMap()) return false;
  Init();
  return true;
}

void TutorialUnbeatable::Init() {
  hasStarted_ = TutorialFlags::UNBEATABLETUT = true;
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text =
          "You think you're pretty good, huh?\n\nHow about we throw you in the deep end.\nNo rookie has ever "
          "passed this next qualifier.\n\nHead back to the Range and lets see how you do in a "
          "'Competition'.",
      .title = "COMPETITION EVENT",
      .instruction = "Enter your first Competition.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "training",
  });
}

void TutorialUnbeatable::Run() {
  if (Guidance::IsOnMap()) {
    Menu<TutorialPopups>()->ShowRangeTutorialPopupThin(
        "The Competition ladder is now open.",
        {.place = {500.67374f, -0.6260267f, 0}, .isUp = true, .isOffset = true, .isPointerRight = true},
        true);
    Start(PointAtLadder());
  } else if (leadsToMap_ && Guidance::IsAtShowcase()) {
    leadsToMap_ = !Guidance::PointAtNext();
  }
}

Routine TutorialUnbeatable::PointAtLadder() {
  co_await Seconds(Menu<Fades>()->GetFadeTime());
  co_await NextFrame();
  const auto icon = Find(LadderIcon);
  if (!icon || highlight_) co_return;
  highlight_ = icon->Add<HighlightButton>();
  icon->Get<Button>()->changed.Add({this, &TutorialUnbeatable::LadderTapped});
  Menu<TutorialPopups>()->CreateFocusBlock(icon->Get<BoxCollider>());
}

// The ladder is open now, and another tap on its icon changes nothing.
void TutorialUnbeatable::LadderTapped() {
  const auto icon = Find(LadderIcon);
  if (!icon) return;
  icon->Get<Button>()->changed.Clear();
  Menu<PopupSwitch>()->HandlePopUp(PanelType::RangeTutorialThin, false);
  Destroy(highlight_);
  Guidance::HighlightStart();
  Menu<TutorialPopups>()->DestroyFocusBlock();
}

void TutorialUnbeatable::Complete() { TutorialFlags::UNBEATABLETUT = false; }
