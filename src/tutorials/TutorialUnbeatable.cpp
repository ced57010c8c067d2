/*
 * Announces a competition in a dialogue, then points the way from the showcase to the map and
 * there to the ladder's icon. The first check that succeeds opens the dialogue through Init; later
 * ones see hasStarted_ and go straight to Run, which picks the hint by where the player is. Init
 * and Complete bracket the lesson's flag.
 */
#include "tutorials/TutorialUnbeatable.h"

#include "engine/object/World.h"
#include "engine/ui/Button.h"
#include "screens/Fades.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"
#include "tutorials/Hint.h"

namespace {

constexpr Hint ToLadder{.control =
                            "MapView-Default(Clone)/MapView_LadderIconScroller(Clone)_1/Mover/"
                            "MapIcon-Ladder-Competition(Clone)",
                        .text = "The Competition ladder is now open.",
                        .isThin = true};

}  // namespace

bool TutorialUnbeatable::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (Guidance::IsOnMap()) Guidance::UpdateMapText("ENTER A COMPETITION EVENT");
  if (hasStarted_) {
    Run();
    return true;
  }
  // Set before Init, and not at later checks, so that Run knows whether the showcase still has to
  // point onwards.
  leadsToMap_ = Guidance::IsAtShowcase();
  if (!leadsToMap_ && !Guidance::IsOnMap()) return false;
  Init();
  return true;
}

void TutorialUnbeatable::Init() {
  hasStarted_ = true;
  TutorialFlags::Begin(&Taught::unbeatable);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text =
          "You think you're pretty good, huh?\n\nHow about we throw you in the deep end.\nNo rookie has ever "
          "passed this next qualifier.\n\nHead back to the Range and let's see how you do in a "
          "'Competition'.",
      .title = "COMPETITION EVENT",
      .instruction = "Enter your first Competition.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "training",
  });
}

void TutorialUnbeatable::Run() {
  if (Guidance::IsOnMap()) {
    Start(LadderHigh());
  } else if (leadsToMap_ && Guidance::IsAtShowcase()) {
    // Stays set while PointAtNext returns false, so a later Run tries again. Once it has returned
    // true, the showcase gives no more hints.
    leadsToMap_ = !Guidance::PointAtNext();
  }
}

Routine TutorialUnbeatable::LadderHigh() {
  co_await Seconds(Menu<Fades>()->GetFadeTime());
  co_await NextFrame();
  const auto icon = Find(ToLadder.control);
  // The icon is looked up only after the fade and one more frame. If it is missing, or carries a
  // highlight already, neither hint nor handler is added.
  if (!icon || icon->Get<HighlightButton>()) co_return;
  ToLadder.Show();
  icon->Get<Button>()->changed.Add({this, &TutorialUnbeatable::StartDel});
}

// The ladder is open now, and another tap on its icon changes nothing.
void TutorialUnbeatable::StartDel() {
  ToLadder.End();
  Find(ToLadder.control)->Get<Button>()->changed.Clear();
  Guidance::HighlightStart();
}

void TutorialUnbeatable::Complete() { TutorialFlags::End(&Taught::unbeatable); }
