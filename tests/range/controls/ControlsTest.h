// A player who stands on a range with the display of a run, and aims with thumbs or a mouse.
#pragma once

#include "catalogue/Ladder.h"
#include "catalogue/Ladders.h"
#include "economy/WeaponRatings.h"
#include "engine/resources/Resources.h"
#include "range/RangeStage.h"
#include "range/controls/FirstPersonControls.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "support/Given.h"
#include "support/MenuTest.h"

// Fixture for tests of aiming. The rig is null until StandOnRange has run, so a test sets whatever
// the controls should find at their start before that call, and uses View and Drag after it.
class ControlsTest : public MenuTest {
 protected:
  // Mode, weapon, event and control type are set before the rig is made, so that its controls find
  // them when they start. Aiming is allowed only after 30 frames, when the rig has settled.
  void StandOnRange(ControlType type, GameMode mode = GameMode::SimpleRange) {
    const bool isMarksman = mode == GameMode::MarksmanRange;
    GameFlow::SetGameMode(mode);
    WeaponRatings::InitialiseCharactericStats(false);
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
    const Row<Ladder> ladder = isMarksman ? Ladders::ladder_Default_Marksman : Ladders::ladder_Default_SMG;
    GameFlow::SelectEvent(ladder, ladder->ladderEvents[0]);
    Given(RangeStage::CURRENTRANGEFOV) = 60;
    Given(RangeStage::CURRENTCONTROLTYPE) = type;
    // Only the plain thumbstick chooses style 1; ThumbstickSlide gets 0 like the others.
    PlayerSettings::CONTROLSTYLE.Choose(type == ControlType::Thumbstick ? 1 : 0);
    // Turns off the menu's panels, so that none left open stands beside the run's own screen.
    for (const Ref<SceneObject>& screen : menu->object->Children()) {
      if (screen->Get<Panel>()) screen->SetActive(false);
    }
    menu->RequestUI("RangeUI-Started");
    rig = Instantiate(Resources::LoadTemplate("Interface/FirstPersonControls"), Zero);
    Frames(30);
    RangeRunState::AllowAiming(true);
    Frames();
  }

  // Degrees to the right and downwards.
  Vector2 View() const {
    // The camera gives angles from 0 to 360, so 350 becomes -10. The axes are swapped because
    // turning about y moves the view sideways and turning about x moves it up or down.
    const Vector3 angles = Camera::Main()->object->Angles();
    const auto wrapped = [](float degrees) { return degrees > 180 ? degrees - 360 : degrees; };
    return {wrapped(angles.y), wrapped(angles.x)};
  }

  // Returns only after the finger has finished and a further frame has seen the result. To change
  // something during a swipe, call finger.Drag directly.
  void Drag(Vector2 from, Vector2 to, int frames = 10) {
    finger.Drag(from, to, frames);
    while (finger.IsBusy()) Frames();
    Frames();
  }

  Ref<SceneObject> rig;
  Finger finger;
};
