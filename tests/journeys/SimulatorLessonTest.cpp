// How players learn to operate a weapon in the simulator: by doing what pointers show.
#include "game/MenuInterface.h"
#include "screens/HighlightButton.h"
#include "simulator/SimManager.h"
#include "simulator/SimWeaponManager.h"
#include "support/LessonPointer.h"
#include "support/LessonTest.h"

namespace {

using G = GlobalControl;

class SimulatorLessonTest : public LessonTest {
 protected:
  // At the showcase, with unlimited rounds.
  static void Begin(const Row<Weapon>& weapon, int step) {
    StartBehindTutorial();
    Player::Instance()->AddPurcahsedProduct({false, 0, weapon->productID});
    G::EquipWeapon(weapon);
    G::SIMULATOR_LIMITEDAMMO = false;
    Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = step;
    Tap("LandingPanel/BtnStandNxt/Button_Next");
    Frames(60);
  }

  static bool IsTaught() { return Menu<SimulatorMenus>()->GetSimTutorialActive(); }
};

TEST_F(SimulatorLessonTest, WhoDoesWhatIsShownComesToItsEnd) {
  constexpr int Lesson = 19, Most = 60;
  constexpr const char* Other = "Attach_Category_Icon_Ammo(Clone)";
  Begin(G::weapon_M9, Lesson);
  int done = 0;
  for (; Step() == Lesson && done < Most; ++done) {
    const auto sparks = FindFirst<HighlightButton>();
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
  EXPECT_LT(done, Most) << Find("TutorialTextDisplay")->Get<SpriteText>()->Text();
  EXPECT_EQ(G::CURRENTGAMEMODE, GameMode::Simulator);
}

struct Kind {
  const char* name;
  const Row<Weapon>& weapon;
};
void PrintTo(const Kind& kind, std::ostream* out) { *out << kind.name; }

class HowItWorks : public SimulatorLessonTest, public testing::WithParamInterface<Kind> {};

TEST_P(HowItWorks, IsShownUntilTheWeaponIsReloaded) {
  Begin(GetParam().weapon, 100);
  Tap("ShowcasePanel/BtnStandAch/Button_Achievements");
  Frames(60);
  Menu<TutorialEndings>()->TutorialSimOperation();
  SimulatorMenus::GetSimWeaponManager()->SetAmmo(2);
  for (int i = 0; IsTaught() && i < 15; ++i) LessonPointer::Follow();
  EXPECT_FALSE(IsTaught()) << Find("TutorialTextDisplay")->Get<SpriteText>()->Text();
}
INSTANTIATE_TEST_SUITE_P(Weapons, HowItWorks,
                         testing::Values(Kind{"LongMagazine", G::weapon_G18}, Kind{"Rifle", G::weapon_G36K},
                                         Kind{"OpenBolt", G::weapon_BrenMkII}, Kind{"Pump", G::weapon_KSG}),
                         testing::PrintToStringParamName());

}  // namespace
