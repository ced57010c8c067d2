/*
 * Runs lessons in the simulator and checks which pointer is shown, where it stands and when a
 * lesson ends. The fixture sets three steps and the places to point to; a test then changes
 * ammunition, slide, safety or fire mode and lets frames pass, so that another step fits the
 * weapon's state. A change of step is given AtRest frames, whereas hiding the pointer or showing
 * it again takes one. The last test reaches its lesson through the game's own buttons instead.
 */
#include "attachments/SimGUIFunctions.h"
#include "economy/Equipping.h"
#include "engine/resources/Resources.h"
#include "engine/ui/SpriteText.h"
#include "simulator/SimSceneLoader.h"
#include "support/GameTest.h"
#include "support/SimulatorTest.h"

namespace {

constexpr int AtRest = 30;  // frames until the next step is taught

class SimTutorialTest : public SimulatorTest {
 protected:
  SimTutorialTest() {
    // Whatever is loaded from these paths becomes a plain object, as the tests ask just whether a
    // pointer exists and where it stands.
    for (const char* path : {"Tutorial/Prefabs/TutorialArrow", "Particles/PS_Tutorial_Tap"}) {
      Resources::RegisterTemplate(path, [](const std::string&) { return NewObject("Pointer"); });
    }
    Build([this] {
      control->Add<SimGUIFunctions>();
      // Each place gets a height of its own, from 1 to 4, so that a pointer at the wrong one is
      // noticed.
      float height = 1;
      for (const char* place : {"TTriggerPos", "TReleasePos", "TReloadPosA", "TReloadPosB"})
        NewObject(place, model)->SetPosition({-1, height++, 0});
    });
    // Fire while there is ammunition, then reload, then let the slide go.
    manager->tutorialSteps = {
        {.stepType = TutorialStepType::Fire, .requireAntiRelease = true},
        {.stepType = TutorialStepType::Reload, .requiresAmmo = false, .requiresAntiAmmo = true},
        {.stepType = TutorialStepType::SlideRelease, .requireRelease = true}};
  }

  // On the player's side of the weapon, which isn't the one where the places are.
  bool TapShownAt(std::string_view place) const {
    return loop->tapObj && loop->tapObj->Position() == WithX(Find(place)->Position(), 1);
  }
};

TEST_F(SimTutorialTest, ThePointerFollowsTheStep) {
  loop->RunTutorial();
  EXPECT_TRUE(TapShownAt("TTriggerPos"));
  // This rules out the first step, which wants no release, and makes the third one fit.
  manager->slideClass.releaseEngaged = true;
  Frames(AtRest);
  EXPECT_TRUE(TapShownAt("TReleasePos"));
  loop->menuInputOnly = true;  // behind a list
  Frames();
  EXPECT_FALSE(loop->tapObj);
  loop->menuInputOnly = false;
  // With the safety on and nothing to touch it by, no pointer is shown; the C_Safety added below
  // brings one back.
  manager->safetyProperties.safetyEngaged = true;
  Frames();
  EXPECT_FALSE(loop->tapObj || loop->slideObj);
  Touchable("C_Safety", "WeaponCollider", 0);
  Frames();
  EXPECT_TRUE(loop->tapObj);
  manager->safetyProperties.safetyEngaged = false;
  manager->receiverProperties.fireMode = FireModes::Safe;  // by a selector that nobody can touch
  Frames();
  EXPECT_FALSE(loop->tapObj || loop->slideObj);
  manager->receiverProperties.fireMode = FireModes::Full;
  manager->tutorialSteps = {{.stepType = TutorialStepType::SlideBack}};
  loop->RunTutorial();
  EXPECT_FALSE(loop->tapObj || loop->slideObj) << "it has no place";
}

TEST_F(SimTutorialTest, OnlyAnEndlessLessonGoesBackBehindAReload) {
  for (const bool isEndless : {true, false}) {
    loop->RunTutorial();  // which gives way to the next
    isEndless ? loop->RunEndlessTutorial() : loop->RunTutorial();
    manager->SetAmmo(0);
    Frames(AtRest);
    EXPECT_TRUE(loop->slideObj);
    // With ammunition the first step fits again, which comes before the reload: the endless lesson
    // goes on with it, and the other one is over.
    manager->SetAmmo(5);
    Frames();
    EXPECT_EQ(loop->GetTutorialActive(), isEndless);
  }
}

TEST_F(SimTutorialTest, ALessonWaitsWhileTheWeaponIsInHand) {
  manager->tutorialSteps[1].requiresSlideState = true;  // now nothing is said of an empty, drawn weapon
  loop->RunTutorial();
  manager->slideClass.position = SlidePosition::Moving;
  // Now the first step lacks ammunition, the second can't fit and the third wants a release.
  manager->SetAmmo(0);
  Touchable("C_Slide", "WeaponCollider", 0);
  Hold({{0, 0}});
  Frames(2 * AtRest);
  EXPECT_TRUE(TapShownAt("TTriggerPos"));
  LetGo(AtRest);
  EXPECT_FALSE(loop->GetTutorialActive());
}

TEST_F(SimTutorialTest, OnlyAShotEndsALessonThatAsksForOne) {
  manager->tutorialSteps = {
      {.stepType = TutorialStepType::Reload, .requiresAmmo = false, .requiresAntiAmmo = true},
      {.stepType = TutorialStepType::Fire, .requireNotFireTap = true}};
  manager->SetAmmo(0);
  loop->RunTutorial();
  manager->SetAmmo(5);
  // Pulling the trigger with the safety on is no shot, so the lesson goes on until the safety is
  // off as well.
  manager->safetyProperties.safetyEngaged = true;
  manager->isFiring = true;  // as long as the trigger is pulled
  Frames(AtRest);
  EXPECT_TRUE(loop->GetTutorialActive());
  manager->safetyProperties.safetyEngaged = false;
  Frames();
  EXPECT_FALSE(loop->GetTutorialActive());
}

TEST_F(SimTutorialTest, AStepWhoseListIsEmptyNeverFits) {
  manager->tutorialSteps = {{.requiresSlideState = true}};
  EXPECT_EQ(loop->GetTutorialStep(0), -1);
  loop->RunTutorial();
  Frames();
  EXPECT_TRUE(loop->GetTutorialActive());
}

TEST_F(GameTest, AButtonStartsTheLessonThatEndsWithTheWeapon) {
  StartBehindTutorial();
  Equipping::EquipWeapon(WeaponTables::weapon_M9);
  Tap("BtnStandNxt/Button_Next");          // into the showcase ...
  Tap("BtnStandAch/Button_Achievements");  // ... and the simulator
  Tap("SimulatorUI/SIMUI_Lesson");
  const auto control = FindTagged("LocalControl");
  const auto loop = control->Get<SimManager>();
  const auto text = Find("TutorialTextDisplay")->Get<SpriteText>();
  EXPECT_TRUE(loop->slideObj);
  EXPECT_EQ(text->Text(), "Pull back all the way,\nand let go.");
  // A round in the chamber makes another step fit, one that is shown by a tap.
  control->Get<SimWeaponManager>()->receiverProperties.chamberState = ChamberState::Loaded;
  Frames(AtRest);
  EXPECT_TRUE(loop->tapObj);
  EXPECT_FALSE(text->IsHidden());

  const auto loader = Find("Loader")->Get<SimSceneLoader>();
  // The weapon is loaded anew, and the lesson's text mustn't stay behind.
  loader->Start(loader->LoadGun());
  Frames(5);
  EXPECT_TRUE(text->IsHidden());
}

}  // namespace
