/*
 * Checks the screens that tell players about themselves, namely statistics and achievements, and
 * then the ribbons and the map's event list. The constructor starts the game and dismisses the
 * question for a name, so every test begins at the landing screen. Tests that need certain numbers
 * write them into the live data before opening the screen, and then read the texts of its rows.
 */
#include "catalogue/Ladder.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "profile/Achievements.h"
#include "profile/WeaponStatistics.h"
#include "simulator/SimManager.h"
#include "support/GameTest.h"

namespace {

using Words = std::vector<std::string>;

class PlayerScreensTest : public GameTest {
 protected:
  PlayerScreensTest() {
    StartGame();
    menu = MenuInterface::selfReference;
    Frames(60);
    // The popup needs the frames before this to appear and those after it to leave; otherwise it
    // could catch the first tap.
    menu->UsernameBack();  // a new player is asked for a name
    Frames(60);
  }

  void Tap(const Ref<SceneObject>& shown) {
    // The finger works in pixels, so the object's position is projected through the menu's camera.
    // It must lie within the picture, which is why tests scroll a list before tapping its last
    // row.
    finger.Tap(Vector2(menu->object->Get<Camera>()->WorldToScreen(shown->Position())));
    while (finger.IsBusy()) Frames();
    Frames(2);
  }
  void Tap(std::string_view path) { Tap(Find(path)); }

  static Words Texts(const Ref<ScrollList>& list) {
    Words texts;
    for (const auto& row : list->Rows()) texts.push_back(row->Text());
    return texts;
  }
  void TapRow(const Ref<ScrollList>& list, std::string_view text) {
    for (const auto& row : list->Rows()) {
      if (row->Text() == text) return Tap(row->object);
    }
    // FAIL returns from this function only, so the test itself goes on after a missing row.
    FAIL() << "no row " << text;
  }
  // The value beside a label in the right column.
  std::string Shown(std::string_view label) const {
    for (const auto& row : menu->suiScrollerRight->Rows()) {
      if (row->layers[0]->Text() == label) return row->layers[1]->Text();
    }
    // A text that no number equals, so a missing label shows up as a failed comparison.
    return "nothing";
  }

  Ref<MenuInterface> menu;
  Finger finger;
};

TEST_F(PlayerScreensTest, StatisticsLeadFromAClassToAWeaponToItsNumbers) {
  Row<Weapon> lastPistol;
  Words pistols;
  for (const Row<Weapon>& weapon : WeaponTables::AVAILABLEWEAPONS) {
    if (weapon->weaponType != WeaponType::Pistol) continue;
    pistols.push_back(weapon->nameOfItem);
    // Ends up as the last pistol of the table, in the same order in which the names are gathered.
    lastPistol = weapon;
  }
  const auto& used = StorageManager::weaponStatistics->storedWeaponStatistics;
  // Two different numbers, so that it is plain whose statistics are shown: 11 for the weapon
  // selected at first, 22 for the last pistol.
  used[WeaponTables::WEAPONS_STANDARD[0]->weaponID]->timesReloaded = 11;
  used[lastPistol->weaponID]->timesReloaded = 22;

  Tap("LandingUI/LandingPanel/BtnStandSta/Button_Stats");
  Frames(60);
  EXPECT_EQ(Texts(menu->suiScrollerLeftLeft),
            Words({"Standard", "Allied", "SMG", "Pistol", "Shotgun", "Assault", "Rifle"}));
  EXPECT_EQ(menu->suiScrollerLeftRight->Count(), WeaponTables::WEAPONS_STANDARD.Length());
  EXPECT_EQ(Shown("Times Reloaded"), "11") << "of the first weapon";

  TapRow(menu->suiScrollerLeftLeft, "Pistol");
  EXPECT_EQ(Texts(menu->suiScrollerLeftRight), pistols) << "owned or not";
  // Scrolls to the end, where the last pistol can be reached.
  menu->suiScrollerLeftRight->SetPosition(1);
  TapRow(menu->suiScrollerLeftRight, lastPistol->nameOfItem);
  EXPECT_EQ(Shown("Times Reloaded"), "22");
  EXPECT_EQ(menu->suiScrollerRight->Count(), 9);
}

TEST_F(PlayerScreensTest, TheProfileCountsAchievementsAndAnIconOpensItsBanner) {
  auto& achievements = Achievements::Container();
  // The first twelve are unlocked and the others locked, whatever was stored before.
  for (size_t i = 0; i < achievements.size(); ++i) achievements[i].isUnlocked = i < 12;

  Tap("LandingUI/LandingPanel/BtnStandAch/Button_Achievements");
  Frames(60);
  EXPECT_EQ(menu->profile_Ratio_Text->Text(), "12/55");
  // 12 / 55 is 0.218, shown as a rounded percentage.
  EXPECT_EQ(menu->profile_Percentage_Text->Text(), "22%");
  EXPECT_FLOAT_EQ(menu->profileProgressBar->currentValue, 12 / 55.0f);
  EXPECT_EQ(menu->profile_RankName_Text->Text(), "Recruit");

  const auto list = menu->currentSelectionRibbon->Get<ScrollList>();
  // 55 achievements in columns of three make 18 full columns and one more for the last.
  ASSERT_EQ(list->Count(), 19) << "three below each other, and one is left";
  const float before = list->Position();
  finger.Drag("AchievementContainer3", {-400, 0});
  while (finger.IsBusy()) Frames();
  Frames(60);
  EXPECT_GT(list->Position(), before);
  EXPECT_FALSE(Find("AchievementPopup")) << "a drag opens nothing";

  list->SetPosition(1);
  Frames();
  // Index 18 is the nineteenth column, which holds only the last achievement. It is locked, as its
  // index is 54 and not below 12.
  Tap(list->Row(18)->object);
  Frames(30);
  const auto banner = Find("AchievementPopup");
  ASSERT_TRUE(banner);
  EXPECT_EQ(banner->Find("Text-Name")->Get<SpriteText>()->Text(), achievements.back().nameOfItem);
  EXPECT_EQ(menu->achievementIcon->Get<Control>()->GetColour().r, 0) << "it is locked";
  menu->ShowAchievement(achievements.front());  // as after another popup that came over the banner
  Frames();
  // The new icon must replace the old one instead of being laid over it.
  EXPECT_EQ(banner->Find("ImagePosition")->Children().size(), 1u);
  Tap("AchievementPopup/Button_Close");
  Frames(60);
  EXPECT_FALSE(Find("AchievementPopup"));
  EXPECT_FALSE(menu->achievementIcon);

  menu->TabBarBack();
  Frames(60);
  EXPECT_FALSE(Find("AchievementScrollPrefab(Clone)"));
}

TEST_F(PlayerScreensTest, OneRibbonAtATimeLocksWhatLiesBehindIt) {
  for (const char* const name : {"UI-Prefabs/PackScrollPrefab", "UI-Prefabs/RangeScrollPrefab"}) {
    // Empty objects are enough here, since the test only asks which ribbon exists and not what it
    // contains.
    Resources::RegisterTemplate(name, [](const std::string&) { return NewObject(); });
  }
  const auto simulator = NewObject("Simulator");
  simulator->Retag("LocalControl");
  const auto control = simulator->Add<SimManager>();
  GameFlow::SetGameMode(GameMode::Simulator);

  // The pack ribbon is opened while the range ribbon is still there, and must take its place.
  menu->SpawnRangeRibbon();
  menu->SpawnPackRibbon();
  Frames();
  EXPECT_FALSE(Find("RangeScrollPrefab(Clone)"));
  EXPECT_TRUE(Find("PackScrollPrefab(Clone)"));
  EXPECT_TRUE(control->menuInputOnly);
  // Switched off by hand, so that the check below shows DestroyRibbon switching it on again.
  control->SetEnabled(false);
  menu->DestroyRibbon();
  Frames();
  EXPECT_FALSE(Find("PackScrollPrefab(Clone)"));
  EXPECT_FALSE(control->menuInputOnly);
  EXPECT_TRUE(control->IsEnabled());

  menu->storeWindow = NewObject();
  GameFlow::OpenStore(StoreMode::CoinPurchase);
  // With a store open, the same call has to close that as well.
  menu->DestroyRibbon();
  EXPECT_EQ(GameFlow::STOREMODE, StoreMode::NoStore);
}

TEST_F(PlayerScreensTest, ArrowsStayWithinTheMapsEventList) {
  const auto list = NewObject("LadderEventScrollList")->Add<ScrollList>();
  list->SetSize({1, 1});
  // As many rows as the ladder has events, so that the list and the caption count alike.
  for (int i = 0; i < 8; ++i) list->Add(NewObject());
  const auto caption = NewObject("MAP_EventNoTxt")->Add<SpriteText>();
  Ladder ladder;
  ladder.ladderEvents = Array<Row<LadderEvent>>::OfLength(8);
  // The ladder is local to this test, so the former one is selected again at the end; otherwise
  // the game would keep pointing to an object that is gone.
  const Row<Ladder> before = GameFlow::CURRENTACTIVELADDER;
  GameFlow::SelectLadder(&ladder);

  // The list is at its first event already, so the arrow must leave it at 1 and not go below.
  menu->MapViewEventLeft();
  EXPECT_EQ(caption->Text(), "EVENT  1 / 8");
  menu->SetMapListPos(6);
  menu->MapViewEventRight();
  menu->MapViewEventRight();
  EXPECT_EQ(caption->Text(), "EVENT  8 / 8");
  // 1 is the far end of the list, so the eighth event and the scroll position agree.
  EXPECT_EQ(list->Position(), 1);
  GameFlow::SelectLadder(before);
}

}  // namespace
