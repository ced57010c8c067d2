/*
 * Checks what the display of a run shows: figures, ammunition, buttons, cards, the last seconds,
 * the reload bar and the labels of targets. The fixture's bare range handler is the current one
 * and writes to the shared menu, so many tests set its fields, call one of its update methods and
 * read the menu. The tests of labels put targets before a camera of their own and look below
 * rangeWorldIndicators. The last test opens real events instead.
 */
#include "game/SpawnedRangeHandler.h"

#include "catalogue/Attachment.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponConfig.h"
#include "device/AudioHandler.h"
#include "engine/math/Numbers.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "range/RangeState.h"
#include "range/targets/TargetHandler.h"
#include "screens/WorldToInterface.h"
#include "state/ActiveEquipment.h"
#include "support/Given.h"
#include "support/MenuTest.h"
#include "support/RangeTest.h"

namespace {

class RunDisplayTest : public MenuTest {
 protected:
  // One handler is both the current one and the fixture's own, so a field changed through range is
  // what the menu sees.
  RunDisplayTest() {
    Given(RangeState::CURRENTRANGEHANDLER) = range = NewObject("Range")->Add<SpawnedRangeHandler>();
    menu->rangeStartedMenu->SetActive(true);
    Frames();
  }

  Ref<SpawnedRangeHandler> range;
};

// Raises the target one frame after it was made, so its label has to follow it from the start. The
// target is taken by value because the routine goes on after its caller has moved on.
Routine RaiseAsRunsDo(Ref<TargetHandler> target) {
  co_await NextFrame();
  target->TargetPopup();
}

TEST_F(RunDisplayTest, FiguresAreWrittenAsPeopleReadThem) {
  range->run.runningScore = 12345;
  range->run.shotsOnTargetFired = 5;
  range->run.totalShotsFired = 8;
  range->run.fastestTakeDown = 0.96f;
  range->UpdateScoreGUI();
  EXPECT_EQ(menu->scoreCountGUI->Text(), "12,345");
  // 5 hits of 8 shots are 62.5%, written as 63%, and 0.96 seconds are written as 1.0.
  EXPECT_EQ(menu->accuracyCountGUI->Text(), "63%");
  EXPECT_EQ(menu->fastestTakeDownCountGUI->Text(), "1.0");
  // An empty run has no shots to divide by and has to show 0%.
  range->run = {};
  range->UpdateScoreGUI();
  EXPECT_EQ(menu->accuracyCountGUI->Text(), "0%");
  for (int shot = 0; shot < 3; ++shot) range->CheckStreak(1);
  EXPECT_EQ(menu->longestStreakCountGUI->Text(), "3") << "with the shot that makes it";
  range->ShowInfoGUI(false);
  EXPECT_FALSE(menu->scoreTitle->IsActive()) << "there is no figure beside it";
}

TEST_F(RunDisplayTest, EveryRunShowsAFullGaugeOfItsOwnWeapon) {
  const auto gauge = [&] { return menu->ammoIndicatorGUI->Text(); };
  for (const int capacity : {7, 31}) {
    // LinkGUI starts the display afresh, so the next update is taken as a full magazine. It lays
    // down one empty mark for each round of the capacity, and the update to 5 changes only the
    // full marks in front. Without the fresh start the second weapon would keep the 7 marks of the
    // first.
    range->LinkGUI();
    range->UpdateAmmoDisplayGUI(capacity);
    range->UpdateAmmoDisplayGUI(5);
    EXPECT_EQ(gauge(), "{{{{{");
    const std::string empty = menu->ammoBackground->Text();
    EXPECT_EQ(std::ranges::count(empty, '}'), capacity);
    // With 31 rounds the line break comes after 30 marks, at index 30; 7 rounds need none.
    EXPECT_EQ(empty.find('\n'), capacity > 30 ? 30 : std::string::npos) << "rows of 30";
  }
  // 61 rounds are more than the gauge draws, so it goes away and only the figure is left.
  range->UpdateAmmoDisplayGUI(61);
  EXPECT_EQ(gauge(), "");
  EXPECT_TRUE(menu->ammoBackground->IsHidden());
  EXPECT_EQ(menu->ammoCountGUI->Text(), "61");
}

TEST_F(RunDisplayTest, WhoeverHasNoScopeToZoomRaisesTheSights) {
  // Zooming takes both the marksman's range and a scope; with either missing, the button for the
  // sights is shown in its place.
  const struct {
    GameMode mode;
    Row<Attachment> scope;
    bool zooms;
  } cases[] = {{GameMode::MarksmanRange, Row<Attachment>::Make(), true},
               {GameMode::MarksmanRange, nullptr, false},
               {GameMode::SimpleRange, Row<Attachment>::Make(), false}};
  for (const auto& [mode, scope, zooms] : cases) {
    GameFlow::SetGameMode(mode);
    Given(ActiveEquipment::ACTIVESCOPE) = scope;
    range->ToggleGUI();
    EXPECT_EQ(menu->zoomScopeButton->IsHidden(), !zooms);
    EXPECT_EQ(menu->sightButton->IsHidden(), zooms);
  }
}

TEST_F(RunDisplayTest, ACardTellsWhatToShootAndWhatToLeave) {
  struct {
    GameMode mode;
    sideshowTargetMode targets;
    const char *toShoot, *toLeave;
  } const runs[] = {
      {GameMode::ActionRange, sideshowTargetMode::standard, "Icon_Simple_Terrorist", "Icon_Simple_Hostage"},
      {GameMode::SideshowRange, sideshowTargetMode::yes_no, "Icon_SideShow_Standard",
       "Icon_SideShow_DontHit"},
      {GameMode::SideshowRange, sideshowTargetMode::designated, "Icon_SideShow_Green",
       "Icon_SideShow_Standard"}};
  // Names the icons that are active on a card. Comparing the whole list also catches a second icon
  // left on.
  const auto shown = [](std::string_view card) {
    std::vector<std::string> names;
    for (const auto& part : Find(card)->Children()) {
      if (part->IsActive() && part->Name().starts_with("Icon")) names.push_back(part->Name());
    }
    return names;
  };
  range->layout.hostageTargetSequence = {0};
  // The cards must be the same for the ladders of each pack. The runs follow each other on one
  // display, so each has to turn off the icons of the run before.
  for (const auto& pack : Ladders::LADDERS) {
    range->currentLadder = pack[0];
    for (const auto& run : runs) {
      range->layout.sideShow_TargetMode = run.targets;
      range->ShowDontShootUI(run.mode);
      EXPECT_EQ(shown("Range_ShootThis"), std::vector<std::string>{run.toShoot});
      EXPECT_EQ(shown("Range_DontShootThis"), std::vector<std::string>{run.toLeave});
    }
  }
  // A standard sideshow has nothing to tell apart, so no card is shown, although the layout still
  // lists a hostage.
  range->layout.sideShow_TargetMode = sideshowTargetMode::standard;
  range->ShowDontShootUI(GameMode::SideshowRange);
  Frames();
  EXPECT_FALSE(Find("Range_ShootThis"));
}

TEST_F(RunDisplayTest, TheLastSecondsBeepOnceEach) {
  // The end is 7 seconds off and 72 steps of a tenth go just past it. The first seconds stay
  // silent and the beeps run from 5 down to 0. A number is noted only when lastTimerBeep changes.
  const float end = Time::now + 7;
  std::vector<int> beeps;
  for (int tenth = 0; tenth < 72; ++tenth) {
    const int before = range->run.lastTimerBeep;
    range->UpdateNegativeTimeDisplayGUI(end);
    if (range->run.lastTimerBeep != before) beeps.push_back(range->run.lastTimerBeep);
    Frames(1, 0.1);
  }
  EXPECT_EQ(beeps, (std::vector{5, 4, 3, 2, 1, 0}));
}

TEST_F(RunDisplayTest, TheSweetSpotGrowsWithTheReloadSpeed) {
  StorageManager::Use(Shared<WeaponConfig>::Make());
  // The cases fit a width of 0.2 plus 0.45 for each whole step of the multiplier above 1, held at
  // 0.65: 1.5 gives 0.425, while 3 would give 1.1 without the limit.
  const struct { float multiplier, width; } cases[] = {{1, 0.2f}, {1.5f, 0.425f}, {3, 0.65f}};
  for (const auto& [multiplier, width] : cases) {
    StorageManager::weaponConfig->reloadSpeedMultiplier = multiplier;
    const Vector2 spot = menu->SetupReloadGameSweetSpot();
    EXPECT_NEAR(spot.y - spot.x, width, 1e-5f);
    // Both ends add up to 1 when the spot is centred: a width of 0.2 runs from 0.4 to 0.6.
    EXPECT_NEAR(spot.x + spot.y, 1, 1e-5f) << "in the middle";
    // Measures the bar between its two ends, since the spot is drawn in the interface's units but
    // counted as a share of the bar.
    const float bar =
        menu->reloadGameRight->object->Position().x - menu->reloadGameLeft->object->Position().x;
    EXPECT_NEAR(menu->reloadGameMid->Size().x, bar * width, 1e-4f) << "as wide as it counts";
  }
}

TEST_F(RunDisplayTest, AMarkerIsSeenToRunOverTheReloadsBar) {
  ASSERT_TRUE(Graphics::OpenOffScreen());
  menu->ShowReloadGame(true);
  const Ref<SceneObject> marker = menu->sweetPointObject;
  for (const float left : {0.9f, 0.5f, 0.1f}) {
    menu->SetReloadProgress(left);
    // Reads the pixel of the picture at the marker's place. It is read once with the marker and
    // once without, so the difference in colour shows that the marker is really drawn over the bar
    // and not hidden behind it.
    const auto colourThere = [&] {
      Frames(2);
      const Vector2 pixel(menu->object->Get<Camera>()->WorldToScreen(marker->Position()));
      const Colour colour = Graphics::Picture()->Pixel(RoundHalfEven(pixel.x), RoundHalfEven(pixel.y));
      return Vector3(colour.r, colour.g, colour.b);
    };
    const Vector3 with = colourThere();
    marker->SetActive(false);
    EXPECT_GT(glm::distance(with, colourThere()), 0.4f) << left;
    marker->SetActive(true);
  }
  Graphics::Close();
  range->run.rangeIsEnding = true;
  menu->ShowReloadGame(true);
  EXPECT_FALSE(menu->reloadGameGroup->IsActive()) << "it would lie over the banner";
}

TEST_F(RunDisplayTest, LabelsTellWhatATargetTakes) {
  // Labels are placed by what the main camera sees, so the test makes one, at the origin and
  // looking along z.
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  eye->Add<Camera>();
  const std::pair<const char*, const char*> cases[] = {{"Default/Target_Default_Wendle", "25"},
                                                       {"Default/Target_Default_Civilian", "25"},
                                                       {"Target_Random", ""},
                                                       {"Target_Precision", ""}};
  for (const auto& [target, text] : cases) {
    const auto raised =
        Instantiate(Resources::LoadTemplate(std::string("RangeTargets/") + target), {0, 0, 20});
    raised->Get<TargetHandler>()->TargetPopup();
    Frames(2);
    const auto label = menu->rangeWorldIndicators->GetBelow<Button>();
    EXPECT_EQ(label ? label->Text() : "", text) << target;
    // The target goes at once and two frames pass, so that the next search finds the label of the
    // next target and not this one.
    DestroyNow(raised);
    Frames(2);
  }
}

TEST_F(RunDisplayTest, LabelsComeUpWithTheirTargets) {
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  eye->Add<Camera>();
  const auto path = "RangeTargets/Target_Wendle";
  const auto target = Instantiate(Resources::LoadTemplate(path), {0, -1.6f, 20})->Get<TargetHandler>();
  target->Start(RaiseAsRunsDo(target));
  std::vector<float> heights;
  for (int i = 0; i < 30; ++i) {
    Frames();
    const auto label = menu->rangeWorldIndicators->GetBelow<Button>(false);
    // Frames without a label are skipped, but more than 25 of the 30 must have one, so it has to
    // appear almost as soon as the target does.
    if (label) heights.push_back(label->object->LocalPosition().y);
  }
  ASSERT_GT(heights.size(), 25u);
  EXPECT_LT(heights.front(), heights.back() - 0.1f) << "while nobody stands there";
}

// Wherever a target is, its label is on the screen, and at the side on which the target is.
TEST_F(RunDisplayTest, LabelsHideNeitherFiguresNorEachOther) {
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  eye->Add<Camera>();
  // Two places behind the camera, one on each side, two nearly in the same spot so that their
  // labels would collide, one far above the picture and two far away on the ground.
  const Vector3 places[] = {{0.3f, -1.6f, -20}, {-0.3f, 6, -20}, {30, 10, 20}, {30, 10, 21},
                            {0, 300, 200},      {1, 0, 200},     {0, 0, 200}};
  for (const Vector3& place : places) {
    const auto path = "RangeTargets/Default/Target_Default_Wendle";
    Instantiate(Resources::LoadTemplate(path), place)->Get<TargetHandler>()->TargetPopup();
  }
  Frames(30);  // until they stand
  // Holds what a label must not cover: at first the two plates with figures, then each label once
  // it is checked. In this way each pair of labels is compared once.
  std::vector<Ref<Control>> there = {menu->statPlate->Get<Control>(), Ref<Control>(menu->ammoPlate)};
  const auto areaOf = [](const Control& control) {
    return std::pair(Vector2(control.object->ToWorld({control.BottomLeft(), 0})),
                     Vector2(control.object->ToWorld({control.BottomLeft() + control.Size(), 0})));
  };
  const auto labels = menu->rangeWorldIndicators->GetAllBelow<Button>();
  ASSERT_EQ(labels.size(), std::size(places));
  for (size_t i = 0; i < labels.size(); ++i) {
    const auto [low, high] = areaOf(*labels[i]);
    // The product is positive only if label and target are on the same side. For a target behind
    // at x 0.3 the label has to be further out than 1, so it is pushed towards the edge; at x 30
    // any place a little to the right will do.
    if (places[i].z < 100) EXPECT_GT(labels[i]->object->LocalPosition().x * places[i].x, 0.3f) << i;
    const Vector3 head = places[i] + Up * 1.8f;
    // Only targets on the ground at eye height zero are checked for a label above the head; labels
    // of the others may have been moved to stay in the picture.
    if (places[i].y == 0)
      EXPECT_GT(low.y, PlaceOnInterface(PlaceInPicture(head, *eye->Get<Camera>())).y) << i;
    EXPECT_TRUE(high.y < 1 && low.y > -1) << i;
    for (const Ref<Control>& other : there) {
      // Overlap along each axis, negative where the two are apart. They cover each other only if
      // both values are positive, so the smaller one decides.
      const auto [otherLow, otherHigh] = areaOf(*other);
      const Vector2 common = glm::min(high, otherHigh) - glm::max(low, otherLow);
      EXPECT_LT(std::min(common.x, common.y), 0.002f) << i;
    }
    there.push_back(labels[i]);
  }
}

TEST_F(RangeTest, EachHostageHasAMarkAndEachHitAnother) {
  OpenEvent(Ladders::ladder_Default_Action, 4);
  const auto display = Menu<RangeDisplay>();
  BeginCountDown();
  Frames(5);
  EXPECT_TRUE(display->casualtiesTitle->IsActive());
  EXPECT_EQ(display->hostageEmptyIndicator->Text(), "X  X");
  EXPECT_EQ(display->hostageHitIndicator->Text(), "");
  // One hit adds one mark over the row of two, which itself stays as long as the number of
  // hostages.
  Range()->HandleHostageHits(1);
  EXPECT_EQ(display->hostageHitIndicator->Text(), "X");
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginCountDown();
  Frames(5);
  EXPECT_FALSE(display->casualtiesTitle->IsActive());
}

}  // namespace
