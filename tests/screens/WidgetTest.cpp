/*
 * Puts small interface widgets on made-up controls and checks what a player would see or hear of
 * them. The tests build buttons and texts with Put or NewObject, add the widget as a component to
 * one of their objects, and run Frames where it needs time before they look at colours, sizes,
 * places or taps. A Ref that tests false afterwards shows that its object or component was
 * destroyed. Some state is shared beyond a single widget, such as the player's settings, the time
 * scale and the overlay's static flag, so a test sets it before the widget that depends on it
 * runs.
 */
#include "content/Particles.h"
#include "screens/controls/AutoDestroy.h"
#include "screens/controls/AutoFlash.h"
#include "screens/controls/BulgeBar.h"
#include "screens/controls/NewIcons.h"
#include "screens/controls/StatSelectionButton.h"
#include "screens/controls/TextGround.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/UIFocusOverlay.h"
#include "state/PlayerSettings.h"
#include "support/Given.h"
#include "support/InterfaceTest.h"

namespace {

// The plate is 2 units wide and the bulge stands at its far end, x = 2, so a value v has to give
// both a width and a bulge position of 2 * v.
class BulgeBarTest : public InterfaceTest {
 protected:
  // The order matters: members are initialised as they are declared, and both the bulge and the
  // bar are made on the plate's object.
  Ref<Button> plate = Put("Bar"), bulge = Put("Bulge", {2, 0.01f, -0.1f}, plate->object);
  Ref<BulgeBar> bar = plate->object->Add<BulgeBar>();

  BulgeBarTest() {
    plate->SetSize({2, 0.1f});
    // The bar finds its bulge through the plate's layers, so these have to be filled before a test
    // calls Init.
    plate->layers = {bulge};
  }
};

TEST_F(BulgeBarTest, ItsWidthAndItsBulgeShowTheValue) {
  bar->SetValue(0.5f);
  EXPECT_FLOAT_EQ(plate->Size().x, 2) << "not set up yet";
  bar->Init();
  bar->SetValue(0.25f);
  // The plate is only 0.5 wide by now. If Init measured it again, 0.5 would become the full width
  // and the last check could not reach 2.
  bar->Init();  // a second time does nothing
  EXPECT_FLOAT_EQ(plate->Size().x, 0.5f);
  EXPECT_EQ(bulge->object->LocalPosition(), Vector3(0.5f, 0.01f, -0.1f));
  // Values above 1 count as 1, so 7 gives the full width and not 14.
  bar->SetValue(7);
  EXPECT_FLOAT_EQ(plate->Size().x, 2);
}

TEST_F(BulgeBarTest, ItMovesToAValueInTime) {
  // The target is limited before the movement starts. From 0.5 towards 3 the bar heads for 1 and
  // is at 0.75 half way; limiting just the result would give 1.75, cut to 1, by then. A lower
  // value is taken over without any movement.
  const struct {
    const char* what;
    float from, to, atHalfTime, atEnd;
  } cases[] = {{"up", 0.2f, 0.6f, 0.4f, 0.6f},
               {"down, at once", 0.6f, 0.2f, 0.2f, 0.2f},
               {"past the end, in the whole time", 0.5f, 3, 0.75f, 1}};
  bar->Init();
  // Seven frames of 1/16 have to bring the bar half way, which takes eight steps. That fits a
  // first step taken inside Start, with the frame length that this call leaves behind.
  Frames(1, 1.0 / 16);
  for (const auto& each : cases) {
    bar->SetValue(each.from);
    bar->Start(bar->LerpOverTime(1, each.to));
    Frames(7, 1.0 / 16);
    EXPECT_FLOAT_EQ(bar->currentValue, each.atHalfTime) << each.what;
    // Seventeen frames in all are more than the one second asked for, so the movement must have
    // ended and cleared isLerping.
    Frames(10, 1.0 / 16);
    EXPECT_FLOAT_EQ(bar->currentValue, each.atEnd) << each.what;
    EXPECT_FALSE(bar->isLerping) << each.what;
  }
  bar->SetValue(0);
  bar->Start(bar->LerpOverTime(1, 1));
  Frames(7, 1.0 / 16);
  bar->StopLerp();
  Frames(10, 1.0 / 16);
  EXPECT_FLOAT_EQ(bar->currentValue, 0.5f) << "it stays where it was stopped";
}

TEST_F(BulgeBarTest, OneWithoutABulgeSaysSoAndStaysAsItIs) {
  // This has to come before Init. The bar then reports the missing bulge and leaves the plate's
  // width alone, even when a value is set.
  plate->layers.clear();
  bar->Init();
  bar->SetValue(0.5f);
  EXPECT_TRUE(Logged("BULGE BAR MISSING LAYERS FOR A BULGE"));
  EXPECT_FLOAT_EQ(plate->Size().x, 2);
}

// The button measures 1 by 0.5, so the way around its edge is 2 * (1 + 0.5) = 3 units long, which
// gives the chase test its number of frames.
class HighlightTest : public InterfaceTest {
 protected:
  Ref<Button> button = Put("Button");

  HighlightTest() {
    Particles::Register();
    button->SetSize({1, 0.5f});
  }
};

TEST_F(HighlightTest, TwoSparksChaseEachOtherAroundTheButton) {
  const auto highlight = button->object->Add<HighlightButton>();
  Frames(2);
  // The loop below reads both sparks by index, so the test has to stop here if there are fewer.
  ASSERT_EQ(highlight->particleObjects.size(), 2u);
  const Vector2 half = button->Size() / 2.0f;
  std::vector<Vector2> corners;
  for (int frame = 0; frame < 3 * 60 + 8; ++frame) {  // once around at one unit a second
    Frames();
    const Vector2 place(highlight->particleObjects[0]->LocalPosition());
    const Vector2 other(highlight->particleObjects[1]->LocalPosition());
    EXPECT_LT(glm::length(place + other), 0.001f) << "they run on opposite sides";
    // How far the spark is from the nearest vertical and horizontal edge. With half = (0.5, 0.25),
    // a spark at (0.5, 0.1) gives (0, 0.15): the smaller number says that it is on an edge, the
    // larger one that it is not at a corner.
    const Vector2 fromEdge = glm::abs(glm::abs(place) - half);
    EXPECT_LT(std::min(fromEdge.x, fromEdge.y), 0.001f) << "on the edge";
    // A frame moves a spark by about 1/60 of a unit, far more than 0.001, so a corner gets on the
    // list if the spark lands right on it instead of cutting past. The list also fixes the
    // direction: top left, top right, bottom right, bottom left.
    if (std::max(fromEdge.x, fromEdge.y) < 0.001f) corners.push_back(glm::sign(place));
  }
  EXPECT_EQ(corners, (std::vector<Vector2>{{-1, 1}, {1, 1}, {1, -1}, {-1, -1}}));
}

TEST_F(HighlightTest, WeakDevicesGetLess) {
  const struct {
    int quality;
    bool lowMemory;
    size_t count;
    const char* name;
  } cases[] = {{3, false, 2, "ButtonHighlight(Clone)"},
               {3, true, 1, "ButtonHighlight(Clone)"},
               {2, false, 2, "ButtonHighlight_LowQ(Clone)"},
               {1, false, 1, "ButtonHighlight_LowQ(Clone)"}};
  for (const auto& each : cases) {
    // Both settings are in place before the highlight is added, so that its sparks are made under
    // them. Little memory lowers the number of sparks, while a lower quality picks the simpler
    // kind, and the lowest does both.
    PlayerSettings::RENDERQUALITY.Choose(each.quality);
    Given(PlayerSettings::LOWMEMORYDEVICE) = each.lowMemory;
    const auto highlight = button->object->Add<HighlightButton>();
    Frames();
    EXPECT_EQ(highlight->particleObjects.size(), each.count) << each.quality;
    EXPECT_EQ(highlight->particleObjects.at(0)->Name(), each.name);
    // The cases share one button, so the old highlight has to be gone before the next one is
    // added.
    Destroy(highlight);
    Frames();
  }
}

TEST_F(HighlightTest, ItTakesItsSparksAndItsSoundAlong) {
  // Counts the button's children and its sound sources. Comparing the pair for equality later
  // means that both are back to what they were.
  const auto whatIsThere = [&] {
    return std::pair(button->object->ChildCount(), button->object->GetAll<SoundSource>().size());
  };
  const auto before = whatIsThere();
  const auto highlight = button->object->Add<HighlightButton>();
  Frames();
  EXPECT_NE(whatIsThere(), before);
  button->object->SetActive(false);
  Frames();
  EXPECT_EQ(whatIsThere(), before);
  EXPECT_FALSE(highlight);
}

TEST_F(HighlightTest, ItCanRunAroundAnotherObjectsBox) {
  const auto highlight = NewObject("Highlight")->Add<HighlightButton>();
  // Here Init is started by hand with the collider to run around. It also moves the highlight's
  // object under the button that owns this collider.
  highlight->Start(highlight->Init(button->Collider()));
  Frames(2);
  EXPECT_EQ(highlight->object->Parent(), button->object);
  EXPECT_EQ(highlight->particleObjects.size(), 2u);
}

class WidgetTest : public InterfaceTest {};

TEST_F(WidgetTest, AFocusOverlayLeavesOneButtonToTheFinger) {
  std::string heard;
  for (const auto& [name, place] :
       {std::pair("Left", -0.5f), std::pair("Middle", 0.0f), std::pair("Right", 0.5f)}) {
    Put(name, {place, 0, 0})->changed.Add([&](const Ref<Control>& control) {
      heard += control->object->Name();
    });
  }
  // Taps from left to right and returns the names of the buttons that heard it, so one string
  // tells which taps got through.
  const auto tapAll = [&] {
    heard.clear();
    for (const char* const name : {"Master/Left", "Master/Middle", "Master/Right"}) Tap(name);
    return heard;
  };
  const auto focusOn = [&](std::string_view path) {
    const auto overlay = NewObject("FocusBlock");
    // The overlay is made 500 units off to the side, so if it stops taps on the buttons, it has
    // found its place from the collider given to Init.
    overlay->SetPosition({500, 0, -0.95f});
    overlay->Add<UIFocusOverlay>()->Init(Find(path)->Get<BoxCollider>());
    return overlay;
  };
  UIFocusOverlay::EndPresent();  // when there is none
  const auto overlay = focusOn("Master/Middle");
  EXPECT_EQ(tapAll(), "Middle");
  Find("Master/Middle")->SetLocalPosition({0, 0.7f, 0});
  Frames();
  EXPECT_EQ(tapAll(), "Middle") << "it follows the button";
  EXPECT_TRUE(UIFocusOverlay::UICOVERON);
  UIFocusOverlay::EndPresent();
  Frames();
  EXPECT_EQ(tapAll(), "LeftMiddleRight");
  // One check for two things: the overlay's object is destroyed and the static flag is cleared.
  EXPECT_FALSE(overlay || UIFocusOverlay::UICOVERON);

  // Without its button it would lock the player out.
  focusOn("Master/Left");
  Find("Master/Left")->SetActive(false);
  Frames();
  EXPECT_FALSE(Find("FocusBlock") || UIFocusOverlay::UICOVERON);
  focusOn("Master/Right");
  Destroy(Find("Master/Right"));
  // A destroyed button is given one frame more than a hidden one before the overlay must be gone.
  Frames(2);
  EXPECT_FALSE(Find("FocusBlock") || UIFocusOverlay::UICOVERON);
}

TEST_F(WidgetTest, ARowShowsThatItIsSelectedAndTellsWhatItStandsFor) {
  const auto row = NewObject("Row", master)->Add<StatSelectionButton>();
  row->bkg = Put("Background", Zero, row->object);
  row->bkgSel = Put("Selected", {0, 0, 0.1f}, row->object);
  row->arrow = Put("Arrow", {0.3f, 0, 0}, row->object);
  row->mainText = Put<SpriteText>("Text", Zero, row->object);
  row->textColourSelected = {1, 0, 0, 1};
  // A tap on the background calls CallDelegate on the row by name, and the row passes it on to the
  // function given to Init.
  row->bkg->target = row;
  row->bkg->operation = "CallDelegate";
  int heard = 0;
  row->Init(
      "Pistols", false,
      [&](const Ref<StatSelectionButton>& called) {
        heard = called->GetData().As<int>();
        // The row is selected by its callback here; the colours checked below follow from this
        // call. Parts are shown and hidden by an alpha of 1 or 0.
        called->SetSelected(true);
      },
      7);
  EXPECT_EQ(row->bkg->Text(), "Pistols");
  EXPECT_EQ(row->bkg->GetColour().a, 1);
  EXPECT_EQ(row->arrow->GetColour().a, 0);
  Tap("Row/Background");
  EXPECT_EQ(heard, 7);
  EXPECT_TRUE(row->GetSelected());
  EXPECT_EQ(row->mainText->GetColour(), row->textColourSelected);
  EXPECT_EQ(row->bkg->GetColour().a, 0);
  EXPECT_EQ(row->bkgSel->GetColour().a, 1);
}

TEST_F(WidgetTest, BadgesStandWhereTheirButtonWantsThem) {
  const auto delivered = NewObject("Delivered")->Add<NewIconController>();
  const auto planes = {&delivered->planePos1, &delivered->planePos2, &delivered->planePos3};
  for (Ref<SceneObject>* const plane : planes) *plane = NewObject("Plane");
  // The states count from 0, so 1 means the second plane. A state of 5 lies beyond the three
  // planes and must still leave the first one showing.
  delivered->ToggleButtonState(5);
  EXPECT_TRUE(delivered->planePos1->IsActive());
  delivered->ToggleButtonState(1);
  EXPECT_FALSE(delivered->planePos1->IsActive() || delivered->planePos3->IsActive());
  EXPECT_TRUE(delivered->planePos2->IsActive());

  const auto icon = NewObject("New");
  const auto ribbon = NewObject("Ribbon")->Add<NewIconHandler>();
  ribbon->newIcon = icon;
  // Starting away from the origin tells a shift from a fixed place: position 0 moves the icon from
  // where it is, while position 3 is checked against plain coordinates and a scale of 0.8. The
  // depth stays the same in both.
  icon->SetLocalPosition({1, 1, -0.5f});
  ribbon->PositionElement(0);
  EXPECT_EQ(icon->LocalPosition(), Vector3(1 - 0.1648326f, 1 + 0.3403473f, -0.5f));
  ribbon->PositionElement(3);
  EXPECT_EQ(icon->LocalPosition(), Vector3(-0.1863302f, 0.07721907f, -0.5f));
  EXPECT_EQ(icon->LocalScale(), One * 0.8f);
}

TEST_F(WidgetTest, FlashersFadeInRealTimeAndPutTheAlphaBack) {
  const auto button = Put("Button");
  button->SetColour({1, 0.5f, 1, 0.8f});
  const auto soft = button->object->Add<AutoButtonFlash>();
  const auto text = Put<SpriteText>("Text");
  const auto hard = Put("Hard");
  hard->object->Add<AutoButtonFlash>()->noFade = true;
  text->object->Add<AutoSpriteTextFlash>();
  // Game time stands still from here on, so a flasher that counted scaled time would not change at
  // all.
  Time::scale = 0;
  float least = 1, most = 0;
  for (int i = 0; i < 60; ++i) {
    Frames();
    // The wave goes from 0 to 1 and back in 2 / 2.1, or about 0.95 seconds, so 60 frames see both
    // ends. Without fading the control is either on or off: 0.2 seconds give 0.42 and an alpha of
    // 1, 0.3 seconds give 0.63 and an alpha of 0.
    const float wave = PingPong(Time::real * 2.1f, 1);
    EXPECT_EQ(hard->GetColour().a, wave <= 0.5f ? 1 : 0);
    least = std::min(least, button->GetColour().a);
    most = std::max(most, button->GetColour().a);
  }
  EXPECT_LT(least, 0.05f);
  EXPECT_GT(most, 0.95f);
  EXPECT_NE(text->GetColour().a, 1);
  // Removing the flasher has to bring back the 0.8 that the button had before, wherever in the
  // wave it was.
  Destroy(soft);
  Frames();
  EXPECT_EQ(button->GetColour(), (Colour{1, 0.5f, 1, 0.8f}));

  const auto lost = NewObject("Nothing to flash")->Add<AutoListButtonFlash>();
  Frames(2);
  EXPECT_FALSE(lost);
}

TEST_F(WidgetTest, AGroundLiesBehindAllOfItsText) {
  using Anchor = TextStyle::Anchor;
  const auto text = NewObject("Hint")->Add<SpriteText>();
  const auto plate = NewObject("Ground", text->object)->Add<Button>();
  text->object->Add<TextGround>()->plate = plate;
  Frames();
  EXPECT_TRUE(plate->IsHidden()) << "there is nothing to read";
  for (const Anchor anchor : {Anchor::MiddleLeft, Anchor::MiddleCentre, Anchor::LowerRight}) {
    text->SetAnchor(anchor);
    // The text grows with each anchor, so the ground has to follow both the new side and the new
    // length.
    text->SetText(text->Text() + "More to read. ");
    Frames();
    EXPECT_FALSE(plate->IsHidden());
    const Vector2 low = Vector2(plate->object->Position()) + plate->BottomLeft(), high = low + plate->Size();
    // The text ends in a full stop and a space, so size - 2 is the full stop, the last letter that
    // can be seen.
    for (const int letter : {0, static_cast<int>(text->Text().size()) - 2}) {
      const Vector2 place(text->PlaceOf(letter));
      EXPECT_TRUE(glm::all(glm::lessThan(low, place)) && glm::all(glm::lessThan(place, high)));
    }
  }
}

TEST_F(WidgetTest, AutoDestroyEndsItsObjectAfterThreeSeconds) {
  const auto object = NewObject("Spent");
  object->Add<AutoDestroy>();
  // Eleven quarters make 2.75 seconds, just too few; two more make 3.25.
  Frames(11, 0.25);
  EXPECT_TRUE(object);
  Frames(2, 0.25);
  EXPECT_FALSE(object);
}

}  // namespace
