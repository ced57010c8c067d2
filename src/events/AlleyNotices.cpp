/*
 * Shows the notices about the shooting alley and about a new kind of ladder, and leads through the
 * alley's buttons at the first visit. AlleyTutorial waits until the panel has arrived, notes in
 * the profile that it was played and starts PointAtNext. That method calls itself for the next
 * step whenever a popup is done, and gives the controls back after the last one.
 */
#include "events/AlleyNotices.h"

#include <array>

#include "engine/input/Input.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "profile/Player.h"
#include "range/display/SimpleRangePanel.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Popups.h"
#include "state/Characters.h"
#include "state/RangeRunState.h"

namespace {

constexpr struct {
  const char *target, *text;
} Steps[] = {
    {"Alley_Distance_PopTarget", "Set the paper target's distance with these arrows."},
    {"Alley_Return_PopTarget", "Tap here to get the target up close for inspection."},
    {"Alley_Pause_PopTarget", "When you're finished, exit from the pause menu."},
};

// Locks or frees both kinds of control together.
void LockControls(bool isLocked) { RangeRunState::AllowControls(!isLocked, !isLocked); }

}  // namespace

void AlleyNotices::ShowAlleyNotification() {
  Menu<TutorialPopups>()->ShowRangeTutorialPopup(
      "The shooting alley is now open.\nPractice without competition!",
      {.target = Find("MapTab_Range_ShootingAlley(Clone)")}, true);
  alleyTutUp_ = true;
  Menu<TutorialPopups>()->rangeTutorialPopupHandler->EndByTap({this, &AlleyNotices::CloseAlleyNotification});
}

void AlleyNotices::CloseAlleyNotification() {
  // The exchange lets only the first call after the notice was shown close the popup; further
  // calls do nothing, and so can't close another one of the same type.
  if (std::exchange(alleyTutUp_, false)) Menu<Popups>()->HandlePopUp(PanelType::RangeTutorial, false);
}

void AlleyNotices::ShowNewWeaponLadderNotification() {
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text =
          "Got a new type of weapon, huh? You'll notice that the Pistol Ladder isn't showing up for you, "
          "and instead you have a new ladder for your new weapon type.\n\nDifferent types of weapons each "
          "have a specific ladder made just for them. For example, if you change back to your pistol, "
          "you'll see the pistol ladder again.\n\nNow get in there and take on the new challenge!",
      .title = "NEW LADDER",
      .first = {"OKAY", ""},
      .image = "training",
  });
}

Routine AlleyNotices::AlleyTutorial() {
  constexpr const char* Played = "alleyTutorialPlayed";
  const auto player = Player::Instance();
  if (player->extraData.Has(Played)) co_return;
  co_await NextFrame();
  co_await Menu<SimpleRangePanel>()->simpleRangeUI->Arrival();
  // Noted after the arrival and before the first step: a player who leaves during the steps won't
  // see them again, one who leaves earlier will.
  player->extraData.Set(Played, true);
  Player::Save();
  PointAtNext(0);
}

// Each step waits for its button, and a target that the scene lacks is passed over.
void AlleyNotices::PointAtNext(size_t step) {
  // Past the end, at step 3 of 0 to 2, the controls are freed, even if the last targets were
  // missing.
  if (step == std::size(Steps)) return LockControls(false);
  const auto& [name, text] = Steps[step];
  const Ref<SceneObject> target = Find(name);
  if (!target) return PointAtNext(step + 1);
  // Comes after the search, so a missing target by itself locks nothing.
  LockControls(true);
  // Only the last step, where 2 + 1 is the number of steps, looks for the pause button; for the
  // others this is null.
  const Ref<SceneObject> pause = step + 1 == std::size(Steps) ? Find("Button_PauseMenu") : nullptr;
  // The handler keeps just the number of the step and asks for the menu again when it runs, so it
  // holds no pointer to this object.
  Menu<TutorialPopups>()->ShowRangeTutorialPopup(text, {.target = target, .thumbControl = pause},
                                                 [step] { Menu<AlleyNotices>()->PointAtNext(step + 1); });
  if (!Input::IsMouseInHand()) HighlightButton::PutOn(pause);
}

OPERATIONS(AlleyNotices, ShowAlleyNotification, ShowNewWeaponLadderNotification)
