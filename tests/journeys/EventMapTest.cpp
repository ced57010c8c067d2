// What players do on the event map, by taps from the landing screen on.
#include "app/Shooter.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponConfig.h"
#include "content/TutorialSteps.h"
#include "engine/math/Random.h"
#include "events/AlleyNotices.h"
#include "events/DailyEvents.h"
#include "events/EventPanel.h"
#include "events/TournamentPopup.h"
#include "profile/WeaponConfigFiles.h"
#include "range/RangeState.h"
#include "screens/AmmoBox.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialPopups.h"
#include "state/ActiveEquipment.h"
#include "state/TutorialIndex.h"
#include "support/GameTest.h"
#include "support/Person.h"

namespace {

class EventMapTest : public GameTest {
 protected:
  // Noon in UTC, twelve hours from the change of date on either side, so that a test stays within
  // one day until it adds Day.
  static constexpr double Noon = 1'500'033'600, Day = 86'400;

  // Set before the game starts, so that the events of the day don't depend on when the tests are
  // run.
  EventMapTest() { Time::calendar = Noon; }

  // An earlier run of the game, in which the player got this far.
  static void EarlierRun(const std::function<void(Player& player)>& play) {
    Program([&] {
      StartBehindTutorial();
      for (const char* const notice :
           {"firstAlleyMapped", "firstWeaponTypeMapped", "firstCompTaunt", "secondCompTaunt"}) {
        // Marked as seen, because these notices would come up over the map and take the taps meant
        // for what is below.
        Player::Instance()->extraData.Set(notice, true);
      }
      play(*Player::Instance());
      // Comes last, so that what play changed is stored for the next run.
      Player::Save();
    });
  }

  // Says whether there was news of the day.
  static bool OpenMap() {
    StartGame();
    Frames(60);
    // The reward comes up on some days only. It is closed first, as it would lie over the button
    // tapped next.
    if (Find("DailyRewardPopup")) PressBack();
    Tap("LandingPanel/BtnStandNxt/Button_Next");
    if (Menu<TabBar>()->IsDialogueActive()) Tap("ScreenBottomAlign/DPW_1BTN_Main");  // a lesson begins
    GoToMap();
    const bool hasNews = Find("SpeechPopup") != nullptr;
    // Tapped away before returning, so that callers find the map free.
    if (hasNews) Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");
    return hasNews;
  }

  // Whoever wants to shoot an event for marksmen without a scope takes the way that he is offered.
  static void AskForScope(Row<Weapon> weapon, const Shared<WeaponConfig>& config = nullptr) {
    EarlierRun([&](Player& player) {
      player.AddPurcahsedProduct({false, 0, weapon->productID});
      player.SetActiveWeaponID(weapon->weaponID);
      // One event passed, so the second of the ladder is on offer.
      Ladders::LADDERPROGRESS[1][Ladders::ladder_Default_Marksman->ladderNumber] = 1;
    });
    OpenMap();
    // Stored while the map is open and before the event is chosen, so that the choice already
    // finds these rails.
    if (config) {
      StorageManager::Use(config);
      StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
    }
    Tap("MapTab_Range_Default(Clone)");
    Tap("MapIcon-Ladder-Marksman(Clone)");
    Tap("MapView_Event/Event_Range");
    Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right");
  }

  static std::string Text(std::string_view path) {
    const auto shown = Find(path);
    // Text that isn't on the screen reads as empty, so a test can expect "" where nothing should
    // be shown.
    if (!shown) return "";
    // What is found must carry a Control or a SpriteText. The Control is asked first.
    return shown->Get<Control>() ? shown->Get<Control>()->Text() : shown->Get<SpriteText>()->Text();
  }
  static std::string Number() { return Text("MAP_EventNoTxt"); }
};

TEST_F(EventMapTest, AReturningPlayerFindsHisWayToAnEventAndHisChoiceAgain) {
  // Five events passed, so that the map opens the ladder at the sixth.
  EarlierRun([](Player&) { Ladders::LADDERPROGRESS[1][Ladders::ladder_Default_Pistol->ladderNumber] = 5; });
  Program([] {
    EXPECT_TRUE(OpenMap());
    Tap("MapTab_Range_Default(Clone)");
    // Four ways to be rid of the notice, which is brought back for each. The arrows undo each
    // other, and the pistol icon comes last so that its ladder is open for the checks below.
    for (const char* const way :
         {"RTP_Body", "MAP_YellowArrowBtnRight", "MAP_YellowArrowBtnLeft", "MapIcon-Ladder-Pistol(Clone)"}) {
      Menu<AlleyNotices>()->ShowAlleyNotification();
      Frames(30);
      Tap(way);
      Frames(60);
      EXPECT_FALSE(Menu<TutorialPopups>()->PresentPointerPopup()) << "it covers the event";
    }
    EXPECT_EQ(Number(), "EVENT  6 / 40");
    Tap("MAP_YellowArrowBtnRight");
    EXPECT_EQ(Number(), "EVENT  7 / 40");
    // The seventh event is locked and names the sixth as the one to complete.
    EXPECT_EQ(Text("MapView_Event_Locked/Event_Info"), "COMPLETE EVENT 6");
    Tap("MAP_YellowArrowBtnLeft");
    // Twice to the left leads from the seventh event to the fifth, which is already passed and
    // still open.
    Tap("MAP_YellowArrowBtnLeft");
    EXPECT_EQ(Number(), "EVENT  5 / 40");
    EXPECT_EQ(Text("MapView_Event/Event_Name"), "Adv. Sustained Training");

    Tap("MapIcon-Ladder-Daily(Clone)");
    EXPECT_EQ(Text("LoanedWeapon_Accept/Accept_Text"), "DECLINE");
    // The button works both ways. The loan is accepted to begin with, so the first tap declines it
    // and the second takes it back.
    Tap("LoanedWeapon_Accept");
    EXPECT_FALSE(EventLoans::isUsingLoanedWeapon);
    EXPECT_EQ(Text("LoanedWeapon_Accept/Accept_Text"), "ACCEPT");
    Tap("LoanedWeapon_Accept");
    Tap("MapView_Event/Event_Range");
    ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
    EXPECT_EQ(Range()->currentLadder, Ladders::ladder_Default_Daily);
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, EventLoans::GetLoanedWeapon());
    EXPECT_NE(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
    // Stands in for shooting the event, so that the next run finds one of the three done.
    Ladders::LADDERPROGRESS[1][Ladders::ladder_Default_Daily->ladderNumber] = 1;
    Player::Save();
  });

  Program([] {
    EXPECT_FALSE(OpenMap()) << "the news is told once a day";
    EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::ladder_Default_Daily);
    EXPECT_EQ(Number(), "EVENT  2 / 3");
    // The loan ended with the run, and the player's own weapon is back in his hands.
    EXPECT_EQ(ActiveEquipment::ACTIVEWEAPON, WeaponTables::weapon_M9);
  });

  // The same save a day later: the progress of 1 no longer counts, and the first event is on offer
  // again.
  Time::calendar += Day;
  EXPECT_TRUE(OpenMap());
  EXPECT_EQ(Number(), "EVENT  1 / 3") << "every day has its own events";

  const auto drawBehindThem = [](int seed) {
    Random::Seed(seed);
    Map<DailyEvents>()->GenerateDailyEvents();
    // The events are drawn between the seeding and this number. Had they left the day's own seed
    // behind, both calls would return the same number.
    return Random::Range(0, 1'000'000);
  };
  EXPECT_NE(drawBehindThem(1), drawBehindThem(2)) << "all else is left to chance";
}

TEST_F(EventMapTest, TheFirstVisitBeginsWithTheNewsOfTheDay) {
  Program([] {
    // EarlierRun would mark the notice of the alley as seen, so this run is made without it.
    StartBehindTutorial();
    Player::Save();
  });
  Program([] {
    EXPECT_TRUE(OpenMap());
    EXPECT_TRUE(Menu<TutorialPopups>()->PresentPointerPopup()) << "to the alley, once they are read";
  });
  // The news isn't checked here. This opening shows that the pointer doesn't come a second time.
  OpenMap();
  EXPECT_FALSE(Menu<TutorialPopups>()->PresentPointerPopup()) << "he knows the alley";
}

TEST_F(EventMapTest, WhoSkipsTheTutorialFindsAnEventForHisWeaponAndLaterHisOwnChoice) {
  // Set outside the runs, so that it holds for all three.
  TutorialSteps::areSkipped = true;
  Program([] {
    StartGame();
    Person(true).Follow({"NEXT", "NEXT", "START"});
    EXPECT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
  });
  Program([] {
    StartGame();
    // Leaves the allied tab as the last one chosen, which the third start has to open by itself.
    Person(true).Follow({"NEXT", "NEXT", "ALLIED RANGE"});
  });
  StartGame();
  Person player(true);
  player.Follow({"NEXT", "NEXT"});
  player.GoOnUntil("ALLIED RANGE");
  EXPECT_EQ(GameFlow::LASTACTIVETAB, 2);
}

TEST_F(EventMapTest, WhoClearsTheFairgroundIsOneEventFurtherToday) {
  EarlierRun([](Player&) {});
  OpenMap();
  Tap("MapTab_Range_Default(Clone)");
  Tap("MapIcon-Ladder-Daily(Clone)");
  // This tap declines the loan, which is accepted from the start.
  Tap("LoanedWeapon_Accept");  // the player's own will do
  Tap("MapView_Event/Event_Range");
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
  EXPECT_EQ(GameFlow::CURRENTGAMEMODE, GameMode::SideshowRange);
  // Held down until the range is active and released afterwards, so that the press isn't missed
  // while the range gets ready.
  InputSource::Key("return", true);
  ASSERT_TRUE(FramesUntil([] { return Range()->run.rangeIsActive; }, 10)) << "Enter isn't START";
  InputSource::Key("return", false);
  Shooter().Play();
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI-AnimatedResults"; }, 10)) << Screen();
  // A new player has passed none, so clearing the range takes the ladder from 0 to 1.
  EXPECT_EQ(Ladders::LADDERPROGRESS[1][Ladders::ladder_Default_Daily->ladderNumber], 1);
}

TEST_F(EventMapTest, WhoOwnsWhatANightEventAsksForIsHelpedToFitIt) {
  EarlierRun([](Player& player) {
    const int rifle = WeaponTables::weapon_G36K->productID;
    player.AddPurcahsedProduct({false, 0, rifle});
    // The last value ties the flashlight to the rifle. It is owned but not yet fitted, which is
    // the case that the dialogue helps with.
    player.AddPurcahsedProduct({false, 0, AttachmentTables::attachment_Flashlight->productID, rifle});
    player.SetActiveWeaponID(WeaponTables::weapon_G36K->weaponID);
    // Eleven events passed put the twelfth on offer, which asks for a flashlight.
    Ladders::LADDERPROGRESS[1][Ladders::ladder_Default_Assault->ladderNumber] = 11;
  });
  OpenMap();
  Tap("MapTab_Range_Default(Clone)");
  EXPECT_EQ(Text("Event_Recommendations/Event_Rec_Name"), "Flashlight");
  Tap("MapView_Event/Event_Range");
  EXPECT_EQ(Text("ScreenBottomAlign/DPW_TitleText"), "WEAPON UPGRADE");
  // A finger of its own, so that the test runs the frames itself and can look at the very moment
  // when the map's screen is gone.
  Finger finger;
  finger.Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right");
  ASSERT_TRUE(FramesUntil([] { return Screen() != "MapViewUI"; }, 5));
  // Checked before waiting for the range, as the screen has to be dark by then already.
  EXPECT_TRUE(Menu<Fades>()->GetFadedOut()) << "nobody sees the range being made";
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
  const auto config = WeaponConfigFiles::FindSavedConfig(WeaponTables::weapon_G36K);
  // The dialogue fitted the flashlight and saved it, under its short name at index 4 of the rails.
  EXPECT_EQ(config->railAttachmentNames[4], AttachmentTables::attachment_Flashlight->shortNameOfItem);
}

TEST_F(EventMapTest, WhoseWeaponHasNoPlaceForAScopeIsShownHisOtherWeapons) {
  AskForScope(WeaponTables::weapon_460XVR);
  // The list of weapons opens here, since no attachment would help.
  EXPECT_TRUE(FramesUntil([] { return bool(Find("GunScrollPrefab(Clone)")); }, 5)) << Screen();
}

TEST_F(EventMapTest, WhoseOnlyRailIsBelowIsSentToFitOneOnTop) {
  const auto config = Shared<WeaponConfig>::Make();
  // The two lists go together by index: four rails, each with nothing on it. The saved file
  // replaces what this weapon would start with.
  config->railNames = {"A_Stock", "A_Barrel", "Z_Magazine", "A_UPRail1Up_2Grip"};
  config->railAttachmentNames = {"", "", "", ""};
  AskForScope(WeaponTables::weapon_MP5A3, config);
  EXPECT_TRUE(FramesUntil([] { return bool(Find("GenericPopup")); }, 10)) << Screen();
}

TEST_F(EventMapTest, WhoseWeaponTakesScopesOnItsSideIsShownOneInTheWorkshop) {
  AskForScope(WeaponTables::weapon_AK47);
  ASSERT_TRUE(FramesUntil([] { return Screen() == "SimpleUpgradesUI"; }, 10)) << Screen();
  // Gives the workshop time to bring up the attachment before its name is read.
  Frames(120);
  EXPECT_EQ(Text("SU_UpgradeVariant/SU_ItemName"), "PSO-1 WARSAW PACT RAIL SNIPER SCOPE");
}

TEST_F(EventMapTest, ACompetitionShowsItsBracketAlsoToWhoTapsTwice) {
  EarlierRun([](Player&) {});
  OpenMap();
  Tap("MapTab_Range_Default(Clone)");
  Tap("MapIcon-Ladder-Competition(Clone)");
  EXPECT_EQ(Text("MapView_Event/Event_Name"), "Qualifier");
  Tap("MAP_YellowArrowBtnRight");
  EXPECT_FALSE(Find("Loaned_Competition"));
  // Makes the panel anew without a tap. The loan, which wasn't shown after the arrow, has to be
  // there again.
  Map<EventPanel>()->GenerateEventData();  // as after a purchase
  EXPECT_TRUE(Find("Loaned_Competition"));
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M249);  // which has no competition of its own
  Map<EventPanel>()->GenerateEventData();
  EXPECT_EQ(Find("MapView_Event/Event_EventIcons")->Get<Control>()->layers[0]->GetColour().a, 1);
  // Puts the M9 back before the event is entered, since the taps below are about a weapon that may
  // take part.
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  // The second tap follows ten frames after the first, while the range is already being opened. It
  // mustn't open it twice or skip the bracket.
  for (int tap = 0; tap < 2; ++tap) {
    Finger finger;
    finger.Tap("MapView_Event/Event_Range");
    while (finger.IsBusy()) Frames();
    Frames(10);
  }
  ASSERT_TRUE(FramesUntil([] { return Screen() == "RangeUI"; }, 5)) << Screen();
  Frames(120);
  const auto bracket = Menu<TournamentPopup>();
  EXPECT_TRUE(bracket->tpdPopup->IsIn());
  EXPECT_EQ(Menu<Fades>()->tpdTapCont->Text(), "TAP TO BEGIN");
  EXPECT_FALSE(Menu<Fades>()->tpdTapCont->IsHidden());
  // The back key has two things it could close here, the bracket and the range below it.
  PressBack();
  Frames(60);
  EXPECT_FALSE(bracket->tpdPopup->IsIn());
  EXPECT_EQ(Screen(), "RangeUI") << "the key closes only what lies on top";
}

TEST_F(EventMapTest, NothingIsChosenFromAPageOnItsWayOut) {
  EarlierRun([](Player&) {});
  OpenMap();
  Tap("MapTab_Range_Default(Clone)");
  // One finger gets both taps without a wait between them, so the second falls on the old page
  // while the new one is coming in.
  Finger finger;
  finger.Tap("MapTab_Range_ComingSoon(Clone)");
  finger.Tap("MapIcon-Ladder-Competition(Clone)");
  while (finger.IsBusy()) Frames();
  Frames(60);
  // Choosing the competition would have brought up this panel, so its absence shows that the
  // second tap did nothing.
  EXPECT_FALSE(Find("MapView_LoanedWeapon"));
}

TEST_F(EventMapTest, ThePackOfAnotherAgeWantsItsOwnWeapons) {
  EarlierRun([](Player&) {});
  OpenMap();
  Tap("MapTab_Range_Allied(Clone)");
  EXPECT_EQ(Text("Event_Recommendations/Event_Rec_Name"), "Allied Pistol");
  Tap("MapView_Event/Event_Range");
  EXPECT_EQ(Text("ScreenBottomAlign/DPW_TitleText"), "CHANGE WEAPON");
  // The left button turns the offer down. The player stays on the map, and no range may have been
  // made.
  Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Left");
  EXPECT_EQ(Screen(), "MapViewUI");
  EXPECT_FALSE(Range());

  // The default pack has an icon of the same name, so the path names the scroller of pack 2.
  Tap("MapView_LadderIconScroller(Clone)_2/Mover/MapIcon-Ladder-Daily(Clone)");
  EXPECT_EQ(Text("Event_Recommendations/Event_Rec_Name"), "") << "one is lent";
  // Declines the loan, after which the event asks for a weapon of the player's own. The space at
  // the end of the expected text belongs to it.
  Tap("LoanedWeapon_Accept");
  EXPECT_EQ(Text("Event_Recommendations/Event_Rec_Name"), "Allied Weapon ");
  // With all three of the day's events done, the panel has to ask for something else.
  Ladders::LADDERPROGRESS[2][Ladders::ladder_Allied_Daily->ladderNumber] = 3;
  Map<EventPanel>()->GenerateEventData();
  EXPECT_EQ(Text("Event_Recommendations/Event_Rec_Name"), "Allied Pistol Licence") << "today's are done";
}

TEST_F(EventMapTest, ANewPlayerFindsOpenWhatTheTutorialIsAbout) {
  EarlierRun([](Player& player) { player.tutorialStage = TutorialIndex::Qualifier; });
  OpenMap();
  // The stage of the tutorial decides the ladder here, though no icon was tapped.
  EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::ladder_Default_Competition_3);
  // Each icon is tapped in turn, and the ladder has to stay as it was.
  for (const char* const closed : {"Pistol", "Action", "Daily", "Marksman", "Zombie"}) {
    Tap(fmt::format("MapIcon-Ladder-{}(Clone)", closed));
    EXPECT_EQ(GameFlow::CURRENTACTIVELADDER, Ladders::ladder_Default_Competition_3) << closed;
  }
  Tap("MapTab_Range_Allied(Clone)");
  // The allied range is tab 2, so a 1 shows that the tap was ignored.
  EXPECT_EQ(GameFlow::LASTACTIVETAB, 1);

  // The flashing changes the colour of this inner layer, not of the holder around it.
  const auto price = Find("MapView_Event/Event_Ammo_Holder")->Get<Control>()->layers[0]->layers[0];
  Menu<AmmoBox>()->FlashEntryAmmo(true);
  Frames(10);
  EXPECT_LT(price->GetColour().a, 1) << "a lesson points at it";
  Menu<AmmoBox>()->FlashEntryAmmo(false);
  // One frame is enough to bring back the full colour, wherever the flashing was stopped.
  Frames();
  EXPECT_EQ(price->GetColour().a, 1);
}

}  // namespace
