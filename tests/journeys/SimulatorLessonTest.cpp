// How players learn to operate a weapon in the simulator: by doing what pointers show.
#include "catalogue/FindWeapon.h"
#include "economy/Equipping.h"
#include "game/MenuInterface.h"
#include "screens/guidance/HighlightButton.h"
#include "simulator/SimManager.h"
#include "simulator/parts/LogicSafety.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/PlayerSettings.h"
#include "support/EveryWeapon.h"
#include "support/LessonPointer.h"
#include "support/LessonTest.h"

namespace {

// Holds what both lessons share: Begin prepares the player, the weapon and the tutorial step,
// DoAsTold stands in for gestures without a pointer, and IsTaught tells whether a lesson is still
// going on.
class SimulatorLessonTest : public LessonTest {
 protected:
  // At the showcase, with unlimited rounds.
  static void Begin(const Row<Weapon>& weapon, int step) {
    StartBehindTutorial();
    Player::Instance()->AddPurcahsedProduct({false, 0, weapon->productID});
    Equipping::EquipWeapon(weapon);
    PlayerSettings::SIMULATOR_LIMITEDAMMO.Choose(false);
    // Set before the showcase is opened, so that it opens with this step in force.
    Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = step;
    Tap("LandingPanel/BtnStandNxt/Button_Next");
    Frames(60);
  }

  // What no pointer can show.
  static void DoAsTold(const std::string& text) {
    if (text.ends_with("the other side.")) {
      const auto pivot = Find("CenterPivot");
      // Half a turn about the vertical axis: 30 degrees become 210, and the other two angles stay
      // as they are.
      pivot->SetAngles(WithY(pivot->Angles(), pivot->Angles().y + 180));
    } else {
      // The key is held for two frames before it is let go, so that the game has frames in which
      // it sees it down.
      InputSource::Key("r", true);  // a shake
      Frames(2);
      InputSource::Key("r", false);
    }
    Frames(120);
  }

  static bool IsTaught() { return Menu<SimulatorMenus>()->GetSimTutorialActive(); }
};

TEST_F(SimulatorLessonTest, WhoDoesWhatIsShownComesToItsEnd) {
  constexpr int Lesson = TutorialIndex::Simulator, Most = 60;
  constexpr const char* Other = "Attach_Category_Icon_Ammo(Clone)";
  Begin(WeaponTables::weapon_M9, Lesson);
  int done = 0;
  // The limit turns a lesson that gets stuck into a failed test instead of an endless loop.
  for (; Step() == Lesson && done < Most; ++done) {
    const auto sparks = FindFirst<HighlightButton>();
    // The order of the cases matters: a question is answered before anything else, then a running
    // lesson is followed, and only without one is a highlighted button tapped. If there is nothing
    // to do, time passes.
    if (!Asked().empty()) {
      Agree();
    } else if (IsTaught()) {
      LessonPointer::Follow();
    } else if (sparks) {
      if (Find(Other)) Tap(Other);  // which doesn't answer
      Tap(sparks->object->Name());
    } else {
      Frames(30);
    }
  }
  // A lesson that never moves on leaves done at 60, and the text it was showing is printed.
  EXPECT_LT(done, Most) << Find("TutorialTextDisplay")->Get<SpriteText>()->Text();
  EXPECT_EQ(GameFlow::CURRENTGAMEMODE, GameMode::Simulator);
  // Begin switched limited rounds off, and the lesson must leave both the weapon and the setting
  // that way.
  EXPECT_TRUE(SimulatorMenus::GetSimWeaponManager()->useUnlimitedAmmo) << "as the player has chosen";
  EXPECT_FALSE(PlayerSettings::SIMULATOR_LIMITEDAMMO);
}

using Lesson = std::tuple<std::string, LessonPointer::Hand>;
class HowItWorks : public SimulatorLessonTest, public testing::WithParamInterface<Lesson> {};

TEST_P(HowItWorks, IsShownFromTheSafetyToAShotOfTheReloadedWeapon) {
  const auto& [name, hand] = GetParam();
  Begin(FindWeapon(name), 100);
  Tap("ShowcasePanel/BtnStandAch/Button_Achievements");
  Frames(60);
  Menu<TutorialEndings>()->TutorialSimOperation();
  const auto weapon = SimulatorMenus::GetSimWeaponManager();
  weapon->SetAmmo(2);
  // A weapon without a safety has no controller here.
  if (const auto safety = weapon->safetyProperties.logicController) safety->HandleDown();
  const auto text = Find("TutorialTextDisplay")->Get<SpriteText>();
  int shots = 0;
  for (int i = 0; IsTaught() && i < 40; ++i) {
    // Noted before every step, so after the loop it holds the count before the last one. If that
    // was 1, the weapon must now stand at 2 or more: an earlier shot doesn't count.
    shots = weapon->shotsFired;
    // Follow returns false when it had no pointer to go by, and then the lesson's text says what
    // to do.
    if (!LessonPointer::Follow(Finger(), hand)) DoAsTold(text->Text());
  }
  EXPECT_FALSE(IsTaught()) << text->Text();
  EXPECT_GT(weapon->shotsFired, shots);
}
INSTANTIATE_TEST_SUITE_P(Armoury, HowItWorks,
                         testing::Combine(testing::ValuesIn(EveryWeapon()),
                                          testing::Values(LessonPointer::Hand::Calm,
                                                          LessonPointer::Hand::Hasty)),
                         [](const auto& lesson) {
                           const bool isCalm = std::get<1>(lesson.param) == LessonPointer::Hand::Calm;
                           // Each weapon is taught twice, so the hand has to be part of the name
                           // to keep it unique: M9 gives M9Calmly and M9Hastily.
                           return std::get<0>(lesson.param) + (isCalm ? "Calmly" : "Hastily");
                         });

}  // namespace
