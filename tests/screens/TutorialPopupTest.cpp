/*
 * Tests how the tutorial guides a new player: pointers with a text box, the focus block that
 * darkens the screen around one button, and covers that keep buttons from being tapped. The
 * fixture starts the game and puts away the question for a name, which would otherwise be in
 * front. Tests then place buttons of their own or use those of the landing screen, tap them by
 * path and judge a cover by whether the tap arrives. Popups and covers take some frames to settle,
 * so nearly every change is followed by Wait.
 */
#include "engine/input/Finger.h"
#include "engine/render/MeshRenderer.h"
#include "game/MenuInterface.h"
#include "screens/popups/Popups.h"
#include "state/TutorialFlags.h"
#include "support/GameTest.h"

namespace {

class TutorialPopupTest : public GameTest {
 protected:
  void SetUp() override {
    StartGame();
    menu = MenuInterface::selfReference;
    Wait();
    menu->HandlePopUp(PanelType::LoginViaEmailUsername, false);  // a new player is asked for a name
    Wait();
  }

  static void Wait() { Frames(15); }

  // In front of the landing screen, behind the popups.
  template <typename Cover = TutorialDisable>
  Ref<Cover> CoveredButton(std::string_view name, float x, int disableBeforeStep = 0) {
    // A child of the menu's object, so that TapAll finds it under UI-Master.
    const auto object = NewObject(name, menu->object);
    object->SetPosition({500 + x, 0, -1});
    // Each tap that arrives adds the button's name, so taps holds both which buttons were reached
    // and in what order.
    object->Add<Button>()->changed.Add(
        [this](const Ref<Control>& button) { taps += button->object->Name(); });
    // The button has to be there first, since a cover on an object without one removes itself.
    const auto cover = object->Add<Cover>();
    cover->disableBeforeStep = disableBeforeStep;
    return cover;
  }
  // The names of those buttons that a tap reaches.
  std::string TapAll(std::initializer_list<std::string_view> names) {
    // Each call reports its own taps and not those of earlier calls.
    taps.clear();
    for (const std::string_view name : names) {
      finger.Tap(fmt::format("UI-Master/{}", name));
      Wait();
    }
    return taps;
  }

  Ref<MenuInterface> menu;
  Finger finger;
  std::string taps;
};

TEST_F(TutorialPopupTest, ThePointersBoxStandsWhereItIsAskedTo) {
  const Ref<TutorialPopupHandler> handler = menu->rangeTutorialPopupHandler;
  // A box below the spot has to clear the pointer and its own height as well.
  const float height = handler->pointerHeight, below = -(height + handler->popupHeight);
  const float aside = handler->popupOffset;
  // As the rows show, the first flag puts the box above the spot, or below it if false. The second
  // moves it aside by popupOffset, and the third picks the side: to the left if set. In the first
  // row the third flag has no effect, because the box isn't moved aside.
  const struct {
    PointedSpot spot;
    Vector2 box;       // from the spot
    float arrowsEdge;  // above the spot
  } cases[] = {
      {{{500.3f, 0.2f, 7}, true, false, true}, {0, height}, height},
      {{{499.6f, 0.5f, 0}, false, true, false}, {aside, below}, -height},
      {{{500.9f, -0.6f, 0}, true, true, true}, {-aside, height}, height},
  };
  for (const auto& [spot, box, arrowsEdge] : cases) {
    menu->ShowRangeTutorialPopup("Look here.", spot, true);
    Wait();
    // Depth is left out: the first spot has a z of 7, which the comparison ignores.
    EXPECT_EQ(Vector2(handler->pointer->Position()), Vector2(spot.place));
    EXPECT_EQ(Vector2(handler->align->LocalPosition()), box);
    EXPECT_EQ(handler->pointerBtn->BottomLeft().y + handler->pointerBtn->Size().y, arrowsEdge);
  }
}

TEST_F(TutorialPopupTest, APointerFollowsWhatItSpeaksOfAndItsBoxStaysOnTheScreen) {
  const auto button = CoveredButton("A", 0)->object;
  const Ref<TutorialPopupHandler> handler = menu->rangeTutorialPopupHandler;
  menu->ShowRangeTutorialPopup("Look here.", {.target = button}, true);
  // One place near the upper left corner and one near the lower right. A box centred on them would
  // stick out. The edges in GUI space are counted from the middle of the interface, at x = 500.
  for (const Vector3& place : {Vector3(500 + menu->uiScreenLeftGUISpace + 0.2f, 0.7f, -1),
                               Vector3(500 + menu->uiScreenRightGUISpace - 0.2f, -0.7f, -1)}) {
    // The button moves while the popup is up, and nothing asks for the popup again.
    button->SetPosition(place);
    Wait();
    const float edge = button->Get<Button>()->Size().y / 2;
    EXPECT_NEAR(handler->pointer->Position().x, place.x, 0.001f);
    // The pointer touches the edge that faces the middle of the screen: the lower one for a button
    // at 0.7, the upper one at -0.7.
    EXPECT_NEAR(handler->pointer->Position().y, place.y + (place.y < 0 ? edge : -edge), 0.001f);
    // Position gives the middle of the box, so half its width is taken off and added to test both
    // ends.
    const float middle = handler->align->Position().x, half = handler->bodyText->Size().x / 2;
    EXPECT_GT(middle - half, menu->uiScreenLeft);
    EXPECT_LT(middle + half, menu->uiScreenRight);
  }
}

TEST_F(TutorialPopupTest, APointerGoesWithItsButtonOrWhenItIsHidden) {
  int calls = 0;
  menu->ShowRangeTutorialPopupThin("Tap 'Next'.", {{500, 0, 0}, true}, [&] { ++calls; });
  Wait();
  EXPECT_EQ(menu->rangeTutorialPopupHandlerThin->bodyText->Text(), "Tap 'Next'.");
  finger.Tap("Pop-Ups/RangeTutorialPopupThin/RTP_Pointer/RTP_Align/RTP_Okay");
  Wait();
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(menu->rangeTutorialPopupThin->object->IsActive());
  EXPECT_FALSE(Popups::popUpActive);

  // With true in place of a callback there is no Okay button. The popup stays until the game hides
  // it, here by a call and further down by opening the map.
  menu->ShowRangeTutorialPopupThin("Tap 'Next'.", {{500, 0, 0}, true}, true);
  Wait();
  EXPECT_FALSE(menu->rangeTutorialPopupHandlerThin->okayBtn->object->IsActive());
  const auto text = menu->rangeTutorialPopupHandlerThin->bodyText->TextSprite();
  EXPECT_EQ(text->object->LocalPosition().y, 0) << "it has the whole box";
  EXPECT_TRUE(menu->rangeTutorialPopupThin->object->IsActive());
  menu->HideTutorialPopups();
  Wait();
  EXPECT_FALSE(menu->rangeTutorialPopupThin->object->IsActive());

  menu->ShowRangeTutorialPopupThin("Tap 'Next'.", {{500, 0, 0}, true}, true);
  menu->LaunchMapView();
  Frames(60);
  EXPECT_FALSE(menu->rangeTutorialPopupThin->object->IsActive()) << "it has led to the map";
}

TEST_F(TutorialPopupTest, AFocusBlockLeavesOneButtonAndThePointerAtIt) {
  const std::string panel = "UI-Master/LandingUI/LandingPanel/";
  const std::string options = panel + "BtnStandOpt/Button_Options";
  const std::string profile = panel + "BtnStandAch/Button_Achievements";
  // Gives back the game mode after the tap, which tells where the tap has led.
  const auto tap = [&](std::string_view path) {
    finger.Tap(path);
    Wait();
    return GameFlow::CURRENTGAMEMODE;
  };
  bool isPointerPressed = false;
  // Must do nothing when no block exists.
  menu->DestroyFocusBlock();  // there is none yet
  menu->CreateFocusBlock(Find(options)->Get<Button>());
  menu->ShowRangeTutorialPopupThin("Tap 'Options'.", {{500.4f, -0.7f, 0}, true},
                                   [&] { isPointerPressed = true; });
  Wait();
  // Neighbours on the landing screen and a button of the tab bar: the block has to reach beyond
  // the panel of the button it leaves free.
  for (const std::string& other : {panel + "BtnStandSta/Button_Stats", profile,
                                   panel + "BtnStandNxt/Button_Next", std::string("TabBar/TB_StoreButton")}) {
    EXPECT_EQ(tap(other), GameMode::Menu) << other;
  }
  // Looks for two effects besides the mode: the log line of the store and the flag that starts the
  // tutorial.
  EXPECT_FALSE(Logged("OpenStore") || TutorialFlags::TUTORIALSTARTREADY);
  // The pointer lies in front of the block, so its own button still works.
  tap("RangeTutorialPopupThin/RTP_Pointer/RTP_Align/RTP_Okay");
  EXPECT_TRUE(isPointerPressed);
  EXPECT_EQ(tap(options), GameMode::Options);

  EXPECT_EQ(tap("TabBar/BackBtn/TB_BackButton"), GameMode::Menu);
  // The profile button is tried with a block and again without it, so that its silence is shown to
  // come from the block.
  menu->CreateFocusBlock(Find(options)->Get<Button>());
  EXPECT_EQ(tap(profile), GameMode::Menu);
  menu->DestroyFocusBlock();
  Wait();
  EXPECT_EQ(tap(profile), GameMode::Profile);
}

TEST_F(TutorialPopupTest, ALessonLeavesLightWhatItSpeaksOf) {
  const auto free = CoveredButton("A", -0.6f)->object, explained = CoveredButton("B", 0.6f)->object;
  Wait();
  // The shade is a mesh of separate rectangles with four corners each, and the light places are
  // the gaps between them. A spot is dark if it lies strictly inside one of the rectangles:
  // between corners (0, 0) and (2, 1) the spot (1, 0.5) is dark, while (3, 0.5) needs another one.
  const auto isDark = [](const Ref<SceneObject>& there) {
    const auto shade = Find("FocusBlock/Shade");
    // The corners are relative to the shade, so the spot has to be as well.
    const Vector2 place(there->Position() - shade->Position());
    const auto& corners = shade->Get<MeshRenderer>()->mesh->vertices;
    for (size_t quad = 0; quad < corners.size(); quad += 4) {
      // The order of the corners isn't relied on: the lowest and highest coordinates of all four
      // are gathered.
      Vector2 low(corners[quad].position), high = low;
      for (size_t i = 1; i < 4; ++i) {
        low = glm::min(low, Vector2(corners[quad + i].position));
        high = glm::max(high, Vector2(corners[quad + i].position));
      }
      if (glm::all(glm::lessThan(low, place)) && glm::all(glm::lessThan(place, high))) return true;
    }
    return false;
  };
  menu->CreateFocusBlock(free->Get<Button>());
  // Two gaps are needed now, one for the button left free and one for what the pointer explains.
  // The weapon's name stands for the rest of the screen.
  menu->ShowRangeTutorialPopup("Look here.", {.target = explained}, true);
  Wait();
  EXPECT_FALSE(isDark(free) || isDark(explained));
  EXPECT_TRUE(isDark(menu->tabBarWeaponName->object));
  // A gap follows its button: when that is hidden, the shade closes over the place.
  free->Get<Button>()->Hide(true);
  Wait();
  EXPECT_TRUE(isDark(free)) << "nothing is there";
}

TEST_F(TutorialPopupTest, AButtonIsCoveredUntilTheTutorialReachesItsStep) {
  const int step = menu->GetTutorialHandler()->tutorialEventIndex;
  // The cover waits for the step after the present one, so its first check has to close the
  // button.
  const auto cover = CoveredButton("A", 0, step + 1);
  Wait();
  EXPECT_EQ(TapAll({"A"}), "A");  // before the first check
  cover->CheckStatus();
  Wait();
  EXPECT_EQ(TapAll({"A"}), "");
  menu->GetTutorialHandler()->tutorialEventIndex = step + 1;
  // Raising the step alone isn't relied on to uncover the button. Switching the object off and on
  // makes the cover check again.
  cover->object->SetActive(false);
  cover->object->SetActive(true);
  Wait();
  EXPECT_EQ(TapAll({"A"}), "A");
}

TEST_F(TutorialPopupTest, AStepLeavesOneButtonFree) {
  CoveredButton("A", -0.6f);
  const auto free = CoveredButton("B", 0);
  const auto challenge = CoveredButton<TutorialChallengeCover>("C", 0.6f);
  Wait();
  // Without an argument no button is left free.
  menu->TutorialCoverAllExcept();
  Wait();
  EXPECT_EQ(TapAll({"A", "B", "C"}), "");
  menu->TutorialCoverAllExcept(free);
  Wait();
  EXPECT_EQ(TapAll({"A", "B", "C"}), "B");
  // This kind of cover has a check of its own, which must not open the button again.
  challenge->CheckStatus();
  Wait();
  EXPECT_EQ(TapAll({"C"}), "");
}

TEST_F(TutorialPopupTest, ACoverWithoutAButtonRemovesItself) {
  const auto object = NewObject("Plain");
  object->Add<TutorialDisable>();
  Frames(2);
  EXPECT_TRUE(Logged("ERROR: TUTORIAL BUTTON DISABLER WAS PUT ON AN OBJECT WITH NO BUTTON."));
  // The component is gone, while the object it was put on remains.
  EXPECT_FALSE(object->Get<TutorialDisable>());
}

}  // namespace
