/*
 * Loads events through the launch menu and compares the range that results with what the catalogue
 * asks for: which targets stand where, how much they can take and how long the run may last.
 * LayOut selects an event, loads it and lets a few frames pass; Begin does the same after the two
 * steps that come first, the tutorial's start and the choice of a weapon. The tests then read the
 * layout and seldom play the run. Several lay out a second event on the same range, to see that
 * nothing of the first is left over.
 */
#include "catalogue/EventLoans.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/Weapon.h"
#include "range/targets/DestructableHandler.h"
#include "range/targets/RangeExtrasHandler.h"
#include "range/targets/TargetHandler.h"
#include "screens/guidance/TutorialLink.h"
#include "state/TutorialFlags.h"
#include "support/Given.h"
#include "support/RangeTest.h"

namespace {

class LayoutTest : public RangeTest {
 protected:
  // As the event map does.
  static void LayOut(Row<Ladder> ladder, int number) {
    const Row<LadderEvent> event = ladder->ladderEvents[number];
    // The number goes into the event's row before the row is handed to SelectEvent and LoadRange,
    // so both find it there.
    event->eventListIndex = static_cast<float>(number);
    GameFlow::SelectEvent(ladder, event);
    Menu<RangeLaunch>()->LoadRange(event);
    // The layout is ready to be read after these frames, not straight after LoadRange.
    Frames(4);
  }
  static void Begin(Row<Ladder> ladder, int number) {
    StartBehindTutorial();
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
    LayOut(ladder, number);
  }

  // A run's points are those of all who may be shot, and only people hold hostages or shoot.
  static void ExpectSense() {
    const RangeLayout& layout = Range()->layout;
    int points = 0, civilians = 0;
    // Companions count towards the totals as the main targets do, so both lists are summed.
    for (const auto* const targets : {&layout.liveTargets, &layout.multiLiveTargets}) {
      for (const Ref<TargetHandler>& target : *targets) {
        const bool isCivilian = target->targetType == TargetType::Civilian;
        isCivilian ? ++civilians : points += target->maxDamage;
      }
    }
    EXPECT_EQ(layout.totalCivilianTargets, civilians);
    // Ten targets of 25 would make 250 points and a total of 525. The leeway of 1 allows for
    // rounding to a whole number.
    EXPECT_NEAR(static_cast<float>(layout.totalHitPoints), static_cast<float>(points) * 2.1f, 1);
    for (size_t i = 0; i < layout.liveTargets.size(); ++i) {
      // The two lists run side by side: target i stands in the slot at place i of the sequence,
      // and it's by slot that the kinds of targets are looked up.
      const int slot = layout.currentRangeSequence[i];
      const bool isPerson = RangeLayout::Contains(layout.hostageTargetSequence, slot) ||
                            RangeLayout::Contains(layout.shootyTargetSequence, slot);
      EXPECT_FALSE(isPerson && layout.liveTargets[i]->isSteel) << slot;
    }
  }

  // All that stands on the range, by name and place.
  static std::string Describe() {
    // Two layouts compare equal as text when they have the same children in the same order, with
    // coordinates that print alike.
    std::string all;
    for (const auto& target : Range()->layout.targetContainer->Children()) {
      const Vector3 place = target->Position();
      all += fmt::format("{} {} {} {}\n", target->Name(), place.x, place.y, place.z);
    }
    return all;
  }
};

TEST_F(LayoutTest, EveryEventOfTheCatalogueIsLaidOutTheSameWayTwice) {
  StartBehindTutorial();
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  std::string complaints;
  // Gathers whatever is logged above plain information, apart from one line that is expected, so
  // that a ladder's complaints can be checked together.
  const int listener = Log::Listen([&](const Log::Line& line) {
    const bool isExpected = line.text == "Night Mode Cubemap required";
    if (line.level != Log::Level::Info && !isExpected) complaints += line.text + "\n";
  });
  for (const auto& pack : Ladders::LADDERS) {
    for (const Row<Ladder> ladder : pack) {
      if (ladder->ladderName == "Daily") continue;
      std::vector<std::string> layouts;
      // The whole ladder is laid out once and then once more, so between an event's two layouts
      // come the others of its ladder. Whatever they leave behind would show as a difference.
      for (const bool again : {false, true}) {
        for (int event = 0; event < ladder->ladderEvents.Length(); ++event) {
          LayOut(ladder, event);
          EXPECT_FALSE(Range()->layout.liveTargets.empty()) << ladder->ladderName << event;
          // Events come in rising order, so the text pushed here lands at the index of its event,
          // where the second pass looks for it.
          if (!again) layouts.push_back(Describe());
          // Zombies would not pass: their total is twice their health, not 2.1 times.
          if (!again && ladder->ladderPack > 0 && ladder->ladderName != "Zombie") ExpectSense();
          EXPECT_EQ(Describe(), layouts[static_cast<size_t>(event)]) << ladder->ladderName << event;
          Range<RunLifecycle>()->RangeCleanUp();
        }
      }
      // Lines still waiting have to reach the listener now, or they would be blamed on the next
      // ladder.
      Log::Deliver();
      EXPECT_EQ(complaints, "") << ladder->ladderName << " of pack " << ladder->ladderPack;
      complaints.clear();
    }
  }
  // The listener holds a reference to the local text above, so it has to go before the function
  // returns.
  Log::StopListening(listener);
}

TEST_F(LayoutTest, HostagesCiviliansAndCompanionsStandWhereTheyWereDrawn) {
  Begin(Ladders::ladder_Default_SMG, 39);  // the hardest
  const RangeLayout& layout = Range()->layout;
  const Ladder& ladder = *Ladders::ladder_Default_SMG;
  // Two stages, with the ladder's greatest length on both.
  ASSERT_EQ(layout.liveTargets.size(), 2u * static_cast<size_t>(ladder.ladderMaxLength));
  int civilians = 0;
  // These walk through the lists of companions and hostages in step with the main targets, which
  // shows that those lists keep the order of the targets they belong to.
  size_t companions = 0, hostages = 0;
  for (size_t i = 0; i < layout.liveTargets.size(); ++i) {
    const int slot = layout.currentRangeSequence[i];
    const TargetHandler& target = *layout.liveTargets[i];
    const auto has = [slot](const RangeLayout::Slots& slots) { return RangeLayout::Contains(slots, slot); };
    // A slot can be in both lists. The hostage wins: the target there is a captor, not a civilian.
    const bool isCivilian = has(layout.civTargetSequence) && !has(layout.hostageTargetSequence);
    EXPECT_EQ(target.targetType == TargetType::Civilian, isCivilian) << i;
    // Extra health goes to a drawn slot unless a civilian stands there; the others keep 25.
    EXPECT_EQ(target.maxDamage, has(layout.hpTargetSequence) && !isCivilian ? ladder.ladderMaxHP : 25) << i;
    EXPECT_EQ(target.thisTargetArrayID, static_cast<int>(i));
    EXPECT_FALSE(target.object->IsActive());
    const auto body = target.object->Find("TargetStrut/Target")->Get<Collider>();
    // A hit is traced back to its target by the collider's id, so the map has to give the target's
    // place in the list.
    EXPECT_EQ(layout.liveTargetsID.at(body->id), static_cast<int>(i));
    civilians += isCivilian;
    if (has(layout.hostageTargetSequence)) {
      const TargetHandler& hostage = *layout.hostageLiveTargets.at(hostages++);
      EXPECT_EQ(target.hostageTargetName, hostage.object->Name());
      EXPECT_LT(glm::distance(hostage.object->Position(), target.object->Position()), 1.5f);
    }
    // A civilian gets no companions, even where the slot was drawn for them.
    if (isCivilian || !has(layout.multiTargetSequence)) continue;
    for (const char* ending : {"_0", "_1"}) {
      const TargetHandler& companion = *layout.multiLiveTargets.at(companions++);
      // For slot 12 in the first half of the targets, the first companion's name ends in
      // "_12_Multi_A_0"; in the second half the letter is B.
      EXPECT_TRUE(companion.object->Name().ends_with(
          fmt::format("_{}_Multi_{}{}", slot, i < layout.liveTargets.size() / 2 ? 'A' : 'B', ending)));
    }
  }
  // None is left over that belongs to no target.
  EXPECT_EQ(companions, layout.multiLiveTargets.size());
  EXPECT_EQ(hostages, 10u);
  EXPECT_GT(companions, 0u);
  EXPECT_EQ(layout.totalHostileTargets + civilians, 30);
  EXPECT_EQ(layout.totalMultiTargets, static_cast<int>(companions));
}

TEST_F(LayoutTest, AnActionEventGoesOnWhereTheOneBeforeItEnded) {
  // The column "first" is the row of the action sequence where the event's first stage is found.
  // Event 4 begins at row 8 and takes two, so event 5 begins at row 10.
  const struct {
    Row<Ladder> ladder;
    int event, first, stages;
  } cases[] = {
      {Ladders::ladder_Default_Action, 0, 0, 2},   {Ladders::ladder_Default_Action, 4, 8, 2},
      {Ladders::ladder_Default_Action, 5, 10, 3},  {Ladders::ladder_Default_Action, 10, 25, 4},
      {Ladders::ladder_Default_Action, 19, 65, 5}, {Ladders::ladder_Allied_Action, 9, 18, 3},
      {Ladders::ladder_Allied_Action, 19, 55, 5},
  };
  StartBehindTutorial();
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
  for (const auto& [ladder, event, first, stages] : cases) {
    LayOut(ladder, event);
    const RangeLayout& layout = Range()->layout;
    ASSERT_EQ(layout.spawnContainer->ChildCount(), stages);
    for (int stage = 0; stage < stages; ++stage) {
      const auto& row = LadderEvents::actionSequence[ladder->ladderPack][first + stage];
      EXPECT_TRUE(layout.spawnContainer->Child(stage)->Name().ends_with(row->eventRange + "(Clone)"));
    }
    const int length = layout.sequenceLength, begin = layout.sequenceOffset[0];
    ASSERT_EQ(std::ssize(layout.currentRangeSequence), length * stages);
    // Slots of the second stage are numbered 30 further on. With a length of 6 and a beginning at
    // 3, entry 6 would be slot 33.
    EXPECT_EQ(layout.currentRangeSequence[static_cast<size_t>(length)], 30 + begin);
    // The camera moves on between two stages, so there is one animation fewer than there are
    // stages.
    ASSERT_EQ(std::ssize(layout.actionSequenceAnimations), stages - 1);
    // The move is tied to the last slot of the first stage: 3 + 6 - 1 = 8 with the same numbers.
    EXPECT_EQ(layout.cameraAnimationSequence[0], begin + length - 1);
  }
}

TEST_F(LayoutTest, ACompetitionOpensWithAQualifierAgainstTheClock) {
  Begin(Ladders::ladder_Default_Competition_3, 0);
  EXPECT_TRUE(Range()->layout.isQualifier);
  EXPECT_TRUE(Range()->layout.isCountDownTimer);
  EXPECT_EQ(Range()->layout.rangeEndTime, 15);
  EXPECT_EQ(Range()->layout.liveTargets.at(0)->targetType, TargetType::Circle);
  LayOut(Ladders::ladder_Default_Competition_3, 2);
  EXPECT_EQ(Range()->layout.stages, 3);
  // The countdown of the qualifier must not outlast it when another event of the ladder is laid
  // out.
  EXPECT_FALSE(Range()->layout.isCountDownTimer);
}

TEST_F(LayoutTest, TheFirstTryAtTheQualifierIsShorterThanTheNext) {
  StartBehindTutorial();
  // Both the step of the tutorial and the flag are set before the event is opened, since the time
  // is fixed while it's laid out.
  Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex = TutorialIndex::Qualifier;
  Given(TutorialFlags::UNBEATABLETUT) = true;
  OpenEvent(Ladders::ladder_Default_Competition_3, 0);
  // The same event gives 15 seconds in the test above.
  EXPECT_EQ(Range()->layout.rangeEndTime, 8);
}

TEST_F(LayoutTest, ZombiesComeInThreeStrengths) {
  Begin(Ladders::ladder_Default_Zombie, 0);
  const RangeLayout& layout = Range()->layout;
  ASSERT_EQ(layout.liveTargets.size(), 25u);
  constexpr int Health[] = {200, 250, 300};
  int points = 0;
  for (size_t i = 0; i < layout.liveTargets.size(); ++i) {
    EXPECT_EQ(layout.liveTargets[i]->maxDamage, Health[i % 3]);
    EXPECT_EQ(layout.liveTargets[i]->object->Parent(), layout.zombieMovers.at(i)->object);
    // Of 25 zombies, nine have 200, eight have 250 and eight have 300. That makes 6,200, and
    // 12,400 when doubled.
    points += 2 * Health[i % 3];
  }
  EXPECT_EQ(layout.totalHitPoints, points);
  EXPECT_EQ(layout.targetUpTime, 25 * 1.5f);
}

TEST_F(LayoutTest, FruitIsTheSameInEveryRunOfAnEvent) {
  // A copy, so that the list of events can be replaced without changing the catalogue. It has to
  // live as long as the range uses it.
  Ladder daily = *Ladders::ladder_Default_Daily;
  daily.ladderEvents = {LadderEvents::event_Destruction_01, LadderEvents::event_Destruction_05};
  Begin(&daily, 0);
  const auto throwIn = [] {
    Range<DestructionTargets>()->SpawnDestructionTargets(true);
    return Describe();
  };
  const std::string fruit = throwIn();
  EXPECT_EQ(Range()->layout.destructionLiveTargets.size(), 15u);
  EXPECT_EQ(Range()->layout.targetUpTime, 2);
  // The range is laid out afresh in between, so the fruit has to come from the event itself and
  // not from what was thrown before.
  LayOut(&daily, 0);
  EXPECT_EQ(throwIn(), fruit);

  LayOut(&daily, 1);  // fruit that is thrown waits out of sight
  ASSERT_EQ(Range()->layout.destructionLiveTargets.size(), 4u);
  EXPECT_FALSE(Range()->layout.destructionLiveTargets[0]->object->IsActive());
}

TEST_F(LayoutTest, OnlyMarksmenSeeTheValley) {
  Begin(Ladders::ladder_Default_Marksman, 0);
  // Both are looked up once and kept, so the second layout has to switch these same objects back.
  const auto exterior = Range()->object->Find("RangeExterior"), yard = Range()->object->Find("Yard");
  EXPECT_TRUE(exterior->IsActive());
  EXPECT_FALSE(yard->IsActive());
  EXPECT_EQ(Range()->mainCam->farPlane, 500);
  LayOut(Ladders::ladder_Default_Pistol, 0);
  EXPECT_FALSE(exterior->IsActive());
  EXPECT_TRUE(yard->IsActive());
  EXPECT_EQ(Range()->mainCam->farPlane, 150);
}

TEST_F(LayoutTest, TheAlleysSheetRunsToSevenDistancesAndBack) {
  Begin(Ladders::ladder_Default_ShootingAlley, 0);
  const auto conveyor = Range<AlleyConveyor>();
  // One second becomes 62 frames; the two to spare let a movement finish.
  const auto seconds = [](double count) { Frames(static_cast<int>(count * 60) + 2); };
  const auto z = [&] { return conveyor->playerTarget->Position().z; };
  EXPECT_EQ(conveyor->playerTarget->Name(), "Target_Clamp(Clone)");
  EXPECT_EQ(z(), -5);
  conveyor->MovePaperTargetPosition(false);  // from the nearest to the farthest
  seconds(1);
  EXPECT_NEAR(z(), -9, 0.2f);
  conveyor->TargetRangeButton();  // it turns round at once
  // The sheet has about 8.4 to go, from -9 to -0.6. It made about 4 in the second before, so 2.1
  // seconds would do.
  seconds(2.3);
  EXPECT_EQ(z(), -0.6f);
  // Choosing a distance while the sheet is at rest just sets where the next press of the button
  // sends it.
  conveyor->MovePaperTargetPosition(true);
  conveyor->MovePaperTargetPosition(true);
  seconds(1);
  EXPECT_EQ(z(), -0.6f) << "it waits to be sent";
  conveyor->TargetRangeButton();
  seconds(2.5);
  EXPECT_NEAR(z(), -10, 0.001f);
  // The sheet is sent off again and the run ends before it gets anywhere. The next layout has to
  // put it at the chosen distance, not at the end it was bound for.
  conveyor->TargetRangeButton();
  const auto lamp = Range<RangeScenery>()->rangeExtrasHandlers.at(0);
  lamp->Hit();
  EXPECT_FALSE(lamp->object->IsActive());
  Range<RunLifecycle>()->EndRunEarly(true);
  LayOut(Ladders::ladder_Default_ShootingAlley, 0);
  EXPECT_EQ(z(), -10) << "where the buttons say";
  EXPECT_FALSE(conveyor->isTargetForward);
  EXPECT_TRUE(lamp->object->IsActive());
}

TEST_F(LayoutTest, AFairgroundGivesMoreTimeForHarderShots) {
  constexpr double Day = 86'400;
  const auto event = Ladders::ladder_Default_Daily;  // ten targets in 40 seconds
  Begin(event, 0);
  // The kind of sideshow changes with the calendar, so days are skipped until the wanted one comes
  // up. The limit of 60 keeps the loop from running for ever.
  for (int day = 0; Range()->layout.sideShow_TargetMode != sideshowTargetMode::designated; ++day) {
    ASSERT_LT(day, 60);
    Time::calendar += Day;
    LayOut(event, 0);
  }
  EXPECT_EQ(Range()->layout.rangeEndTime, 50);
  // The loop has no break, so the last shotgun in the list is the one that stays in hand.
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS_STANDARD) {
    if (weapon->weaponType == WeaponType::Shotgun) ActiveEquipment::TakeWeapon(weapon);
  }
  EventLoans::UseLoan(true);
  LayOut(event, 0);
  EXPECT_EQ(Range()->layout.rangeEndTime, 54);
  // The 54 seconds are shared among ten targets.
  EXPECT_EQ(Range()->layout.targetUpTime, 5.4f);
  EXPECT_EQ(Range()->layout.totalHitPoints, 200);
}

}  // namespace
