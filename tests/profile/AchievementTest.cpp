/*
 * Checks when achievements are unlocked, how their banners take turns and what the player's
 * records keep for the next run. ForceUnlock works by tag, while Validate and ValidateAll ask the
 * rules; the result shows in the entries of Achievements::Container(), which Named looks up.
 * TitlesShown lets frames pass until the banners have ended, so whatever should be seen has to be
 * unlocked before it is called. The last test calls the rules directly, on a state that the
 * helpers above it arrange.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponConfig.h"
#include "engine/time/DateTime.h"
#include "engine/ui/SpriteText.h"
#include "game/MenuSceneHandler.h"
#include "menu/LogInFlow.h"
#include "profile/AchievementValidator.h"
#include "profile/Achievements.h"
#include "profile/WeaponStatistics.h"
#include "screens/TabBar.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "support/GameTest.h"

namespace {

using V = AchievementValidator;

class AchievementTest : public GameTest {
 protected:
  // The name must be one in the container, because the result of the search is dereferenced as it
  // is.
  static const LocalAchievement& Named(std::string_view shortName) {
    return *std::ranges::find(Achievements::Container(), shortName, &LocalAchievement::shortNameOfItem);
  }

  // The question for a new player's name would hold banners back.
  static void Begin() {
    StartGame();
    Frames(60);
    Menu<LogInFlow>()->UsernameBack();
    Frames(30);
  }

  // The titles that can be read on the banner, each once, until none has come for a second.
  static std::vector<std::string> TitlesShown() {
    std::vector<std::string> titles;
    // A continue still runs the loop's increment, so each pass without a banner counts one and
    // advances a frame. Any banner sets the count back, and 60 empty frames in a row end the loop.
    for (int framesWithout = 0; framesWithout < 60; ++framesWithout, Frames()) {
      const auto banner = Find("AchievementEarned");
      if (!banner) continue;
      framesWithout = 0;
      const auto title = banner->Find("AEA_Bkg/AEA_NameTxt")->Get<SpriteText>();
      const auto line = banner->Find("AEA_Bkg/AEA_PreTxt")->Get<SpriteText>();
      EXPECT_TRUE(title->GetColour().a == 0 || line->GetColour().a == 0) << "they share one place";
      // A banner stays for many frames, so its title is taken only when it is fully opaque and
      // differs from the last one. The same title twice in a row therefore counts once.
      const bool isNew = titles.empty() || titles.back() != title->Text();
      if (isNew && title->GetColour().a == 1) titles.push_back(title->Text());
    }
    return titles;
  }
};

TEST_F(AchievementTest, ThreeInOneFrameHaveTheirBannersInTurnAndLast) {
  Begin();
  EXPECT_FALSE(Find("AchievementEarned")) << "nothing is earned yet";
  const auto popups = Find("Pop-Ups");
  const int childrenBefore = popups->ChildCount();
  // Four calls but three achievements: force_light comes twice and must earn a single banner.
  for (const char* tag : {"force_light", "force_grenade", "force_leghit", "force_light"})
    Achievements::ForceUnlock(tag);
  const float start = Time::now;
  const std::vector<std::string> expected = {"Fight In The Shade", "It Smells Like... Victory",
                                             "Arrow In The Knee"};
  EXPECT_EQ(TitlesShown(), expected);
  // This includes the second without a banner that ends TitlesShown, which leaves about 15.1 s, or
  // roughly 5 s for each of the three.
  EXPECT_NEAR(Time::now - start, 16.1f, 0.5f);
  EXPECT_EQ(popups->ChildCount(), childrenBefore) << "the icons are gone";
}

TEST_F(AchievementTest, EachIsEarnedOnceForGood) {
  // Taken before the calendar moves on, to be compared with the dates a day later.
  const std::string today = DateTime::Now().ToText("yyyy-MM-dd");
  Program([] {
    Begin();
    Player::PrizeMoneyOwned() = 1'000'000;
    Menu<TabBar>()->UpdateTabBar();
    Achievements::ForceUnlock("force_grenade");
    // One banner is for the million, which UpdateTabBar notices, and one for the forced tag.
    EXPECT_EQ(TitlesShown().size(), 2);
  });

  // On another day, an achievement that was earned anew would show by its date.
  Time::calendar += 24 * 60 * 60;
  Program([&] {
    StartGame();
    Menu<TabBar>()->UpdateTabBar();
    Achievements::ForceUnlock("force_grenade");
    EXPECT_EQ(TitlesShown().size(), 0);
    EXPECT_EQ(std::ranges::count(Achievements::Container(), true, &LocalAchievement::isUnlocked), 2);
    for (const char* const name : {"Millionaire", "ItSmellsLike"}) EXPECT_EQ(Named(name).earnedDate, today);
  });
}

TEST_F(AchievementTest, BannersGoOnAfterASceneChange) {
  Begin();
  Achievements::ForceUnlock("force_light");
  Frames(30);
  // Titles are collected only after the change, so the first one counts only if its banner is seen
  // in the new scene too.
  Scenes::Load("EmptyScene");
  Achievements::ForceUnlock("force_alarm");
  EXPECT_EQ(TitlesShown().size(), 2);
}

TEST_F(AchievementTest, ABannerGivesWayToADialogueAndComesBack) {
  Begin();
  Achievements::ForceUnlock("force_light");
  Frames(30);
  EXPECT_TRUE(Find("AchievementEarned"));
  Menu<DialoguePopups>()->ShowDialoguePopup({.title = "Lesson", .first = {"OKAY", ""}});
  Frames(2);
  EXPECT_FALSE(Find("AchievementEarned"));
  // Ten seconds, longer than a banner lasts, so the banner has to wait for the dialogue to close
  // instead of running out behind it.
  Frames(600);
  PressBack();
  EXPECT_EQ(TitlesShown(), std::vector<std::string>{"Fight In The Shade"});
}

TEST_F(AchievementTest, WhatIsEarnedBeforeTheInterfaceIsWarmWaitsForIt) {
  Program(StartGame);
  Program([] {
    Achievements::ForceUnlock("force_leghit");
    // The unlocking itself doesn't wait for the interface; only the banner does.
    EXPECT_TRUE(Named("ArrowToKnee").isUnlocked);
    Scenes::Load("Init");
    ASSERT_TRUE(FramesUntil([] { return MenuSceneHandler::spriteUIInit; }));
    EXPECT_EQ(TitlesShown(), std::vector<std::string>{"Arrow In The Knee"});
  });
}

TEST_F(AchievementTest, TheRecordDecidesWhatIsUnlocked) {
  StartGame();
  Achievements::ForceUnlock("force_alarm");
  const auto& records = Player::Instance()->achievementsUnlocked;
  ASSERT_EQ(records.Length(), 55);
  // A record's place isn't its id: 50 stands at index 25 and pushes 25 to index 26. Look records
  // up by AssociatedProductId.
  EXPECT_EQ(records[25]->AssociatedProductId, 50);
  EXPECT_EQ(records[26]->AssociatedProductId, 25);

  using Record = Shared<AchievementData>;
  // The list is shorter than the full one and not in the order of ids, and one date is plain text
  // that has to come through unchanged.
  Player::Instance()->achievementsUnlocked = {Record::Make(50, 1, "May"), Record::Make(3, 1, ""),
                                              Record::Make(99, 1, "2016-05-28")};
  Achievements::LoadFromPlayer();
  EXPECT_EQ(Named("Completionist").earnedDate, "May");
  // It was unlocked above but has no record in the new list, so loading has to take back both the
  // flag and the date.
  EXPECT_FALSE(Named("Alarming").isUnlocked || Named("Alarming").earnedDate);
}

TEST_F(AchievementTest, OnlyTheTagsAskedForAreValidated) {
  StartGame();
  Player::PrizeMoneyOwned() = 1'000'000;
  Player::Instance()->fruitDestroyed = 50;
  // The money would do for Millionaire as well, but its rule isn't asked under this tag.
  Achievements::Validate({"range"});
  EXPECT_TRUE(Named("HarvestBoom").isUnlocked);
  EXPECT_FALSE(Named("Millionaire").isUnlocked);
  Achievements::ValidateAll();
  EXPECT_TRUE(Named("Millionaire").isUnlocked);
  EXPECT_FALSE(Named("FightInShade").isUnlocked);
}

// What the rules read, each set to one side of a border.
void Own(int weapons) {
  // Counts down to buy the first ones and un-buys the rest. Own(2) compares 2, 1, 0, -1 with zero,
  // so two weapons are owned whatever an earlier case has left.
  for (const auto& weapon : WeaponTables::WEAPONS) weapon->itemPurchased = weapons-- > 0;
}
void Mount(WeaponConfig::Texts upgrades, WeaponConfig::Texts attachments) {
  // A fresh configuration, so that nothing mounted by an earlier case is left.
  StorageManager::Use(Shared<WeaponConfig>::Make());
  StorageManager::weaponConfig->upgradeNames = upgrades;
  StorageManager::weaponConfig->railAttachmentNames = attachments;
}
void CompleteRanges(int each) {
  const auto& statistics = StorageManager::weaponStatistics->storedWeaponStatistics;
  // Most places are emptied, so the rule has to cope with null entries. The two that are filled
  // add up: 24 + 25 = 49, and 25 + 25 = 50.
  for (int i = 0; i < statistics.Length(); ++i) statistics[i] = nullptr;
  for (const int i : {0, 1}) statistics[i] = Shared<WeaponStatistic>::Make();
  statistics[0]->rangesCompleted = each;
  statistics[1]->rangesCompleted = 25;
}
// All events of the training ranges but one, and but those of the daily ladder.
void Reach(int percent, int inOneEvent) {
  const auto& pack = Player::LadderEventScores()[1];
  const int daily = Ladders::ladder_Default_Daily->ladderNumber;
  for (int i = 0; i < pack.Length(); ++i) {
    for (const auto& score : pack[i]) score->scorePercent = i == daily ? 0 : percent;
  }
  // The odd score must not land on the daily ladder, which the rules leave out; if that is event
  // 0, event 1 takes it.
  pack[daily == 0 ? 1 : 0][0]->scorePercent = inOneEvent;
}
void BuyCamouflages(Row<Weapon> weapon, int leftOut) {
  for (int i = 0; i < CamouflageTables::CAMOUFLAGES.Length(); ++i) {
    const bool isOffered = weapon->camouflageIndex[i] == 1;
    // leftOut counts down only at camouflages on offer, since && stops before it at the others.
    // With 1 the first one offered stays unbought (1 <= 0 fails) and the next is bought (0 <= 0);
    // with 0 none is left out.
    CamouflageTables::CAMOUFLAGES[i]->itemPurchaseStatus[weapon->weaponID] = isOffered && leftOut-- <= 0;
  }
}

TEST_F(AchievementTest, RulesHoldFromTheirBordersOn) {
  StartGame();
  // The cases for half of them work for odd and even numbers: of 21, 10 are too few and 11 enough;
  // of 20, 9 are too few and 10 enough.
  const int offered = WeaponTables::AVAILABLEWEAPONS.Length();
  const auto flame = WeaponTables::weapon_AWSM_Flame, source = WeaponTables::weapon_AWSM;
  // The cases run in this order and build on each other. The flame finish taken in "a finish" is
  // still in hand for the drum and the camouflages after it, which are bought for its source, so
  // don't reorder or drop one on its own.
  const struct {
    const char* what;
    bool (*rule)();
    std::function<void()> arrange;
    bool holds;
  } cases[] = {
      {"money", V::AV_MillionMoney, [] { Player::PrizeMoneyOwned() = 999'999; }, false},
      {"money", V::AV_MillionMoney, [] { Player::PrizeMoneyOwned() = 1'000'000; }, true},
      {"half the weapons", V::AV_HalfAllWeapons, [&] { Own((offered - 1) / 2); }, false},
      {"half the weapons", V::AV_HalfAllWeapons, [&] { Own((offered + 1) / 2); }, true},
      {"all weapons", V::AV_AllWeapons, [&] { Own(offered); }, true},
      {"one more", V::AV_AllWeapons, [&] { Own(offered + 1); }, false},
      {"two mounts", V::AV_AllModPoints,
       [] {
         Mount({"A", "B"}, {});
       },
       false},
      {"three mounts", V::AV_AllModPoints,
       [] {
         Mount({"A", "B", "C"}, {});
       },
       true},
      {"an empty mount", V::AV_AllModPoints,
       [] {
         Mount({"A", "B", "", "D", "E"}, {});
       },
       false},
      {"three launchers", V::AV_FourNades,
       [] {
         Mount({}, {"M203", "M203", "!M203#", "", "ACOG"});
       },
       false},
      {"four launchers", V::AV_FourNades,
       [] {
         // The marks around !M203# don't keep it from counting: with three plain ones it makes
         // four. In the case before, it was the third.
         Mount({}, {"M203", "M203", "!M203#", "M203"});
       },
       true},
      {"a rifle", V::AV_GrenadePistol, [] { ActiveEquipment::TakeWeapon(WeaponTables::weapon_AWSM); }, false},
      {"a pistol", V::AV_GrenadePistol, [] { ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9); }, true},
      {"49 ranges", V::AV_50RangeComplete, [] { CompleteRanges(24); }, false},
      {"50 ranges", V::AV_50RangeComplete, [] { CompleteRanges(25); }, true},
      {"one event below", V::AV_TrainingSilver, [] { Reach(100, 69); }, false},
      {"one event below", V::AV_TrainingBronze, [] { Reach(100, 69); }, true},
      {"no weapon", V::AV_BigDrum, [] { ActiveEquipment::TakeWeapon(nullptr); }, false},
      {"a finish", V::AV_BigDrum, [&] { ActiveEquipment::TakeWeapon(flame); }, false},
      {"its source's drum", V::AV_BigDrum,
       [&] { AttachmentTables::attachment_XMag->itemPurchaseStatus[source->weaponID] = 1; }, true},
      {"a camouflage short", V::AV_AllCamouflage, [&] { BuyCamouflages(source, 1); }, false},
      {"its source's camouflages", V::AV_AllCamouflage, [&] { BuyCamouflages(source, 0); }, true},
  };
  for (const auto& [what, rule, arrange, holds] : cases) {
    arrange();
    EXPECT_EQ(rule(), holds) << what;
  }
}

}  // namespace
