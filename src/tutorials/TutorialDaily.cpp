/*
 * Runs two steps on one pattern: the menu starts the button guidance, the first arrival begins the
 * lesson, and later ones call Run again. Both share the daily lesson flag and the run count
 * TUTPROGTRACK, which decides when each is over. The first step checks it at the map and the menu,
 * the second only at the menu.
 */
#include "tutorials/TutorialDaily.h"

#include "screens/Fades.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"
#include "upgrades/UpgradeLessons.h"

namespace {

using T = TutorialFlags;

bool HasRun() { return T::TUTPROGTRACK > 0; }

// An empty text clears the objective once a run is done.
void ShowObjective(const char* objective) { Guidance::UpdateMapText(HasRun() ? "" : objective); }

}  // namespace

// ---- The first run

bool TutorialLevelUp::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) T::PointBackAfterPurchase(true);
  if (Guidance::IsOnMap()) {
    // LEVELUPTUT tells a return to the map from the first visit, so the speech isn't given twice.
    T::LEVELUPTUT ? Run() : Init();
    return true;
  }
  if (GameFlow::CURRENTGAMEMODE != GameMode::Menu) return false;
  HasRun() ? Guidance::EndStep() : void(Start(Guidance::FindBtnDelay()));
  return false;
}

void TutorialLevelUp::Init() {
  Menu<UpgradeLessons>()->EndTabBarBackSparkle();
  T::Begin(&Taught::daily);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text = "These daily events will let you test your skill with many different weapons in a variety of "
              "scenarios.\n\nEach day will bring a new weapon, and a new challenge.\nComplete them all to "
              "really hone your abilities.\n\nThe big cash rewards won't hurt either.",
      .title = "DAILY TRIALS",
      .instruction = "You'll be loaned a weapon for these events.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "training",
  });
}

void TutorialLevelUp::Run() {
  ShowObjective("COMPLETE 1 DAILY EVENT");
  Start(Guidance::FindStartSpark());
  if (HasRun()) Guidance::EndStep();
}

void TutorialLevelUp::Complete() {
  Menu<UpgradeLessons>()->EndTabBarBackSparkle();
  T::End(&Taught::daily);
}

// ---- The second one

bool TutorialDailyPartTwo::CheckForActivation() {
  if (Guidance::IsOnMap() || Guidance::IsAtShowcase()) T::LEVELUPTUT ? Run() : Init();
  if (GameFlow::CURRENTGAMEMODE != GameMode::Menu) return false;
  // The count may still be above 0 from the first step, so it only matters once Init has begun
  // this lesson and had the runs counted anew. Without the flag, this step could end before it was
  // shown.
  if (T::LEVELUPTUT && HasRun()) {
    Guidance::EndStep();
    return false;
  }
  Start(Guidance::FindBtnDelay(Menu<Fades>()->GetFadeTime()));
  return true;
}

void TutorialDailyPartTwo::Init() {
  T::Begin(&Taught::daily);
  T::CountDailyRunsAnew();
  Run();
}

void TutorialDailyPartTwo::Run() {
  ShowObjective("COMPLETE 1 DAILY EVENT");
  Start(Guidance::FindStartSpark());
}

void TutorialDailyPartTwo::Complete() { T::End(&Taught::daily); }
