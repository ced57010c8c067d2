/*
 * Drives panels through their transitions frame by frame and compares what their handlers noted
 * with the expected words. All notes go into one list, in the order in which the handlers ran, and
 * Heard() empties it, so an expectation covers what has happened since the one before. The default
 * kind of panel is checked by its opacity, the plain Panel by its place along x. The last tests
 * add fingers that tap controls, and a manager that swaps one screen for another.
 */
#include "engine/ui/Panel.h"

#include "engine/render/Opacity.h"
#include "engine/time/Time.h"
#include "engine/ui/PanelManager.h"
#include "support/InterfaceTest.h"

namespace {

using Words = std::vector<std::string>;
using Transition = Panel::Transition;

class PanelTest : public InterfaceTest {
 protected:
  // The time scale is global and one test leaves it at 0, so it is put back here for whatever runs
  // next.
  ~PanelTest() override { Time::scale = 1; }

  // One that notes the ends of its transitions. It takes 0.15 seconds: 9 frames.
  template <typename Kind = TwoStatePanel>
  Ref<Kind> NewPanel(std::string_view name, Ref<SceneObject> parent = nullptr) {
    const auto panel = NewObject(name, parent ? parent : master)->Add<Kind>();
    const std::pair<Transition, std::string> transitions[] = {{Transition::BringInForward, "in forward"},
                                                              {Transition::BringInBack, "in back"},
                                                              {Transition::DismissForward, "out forward"},
                                                              {Transition::DismissBack, "out back"}};
    for (const auto& [transition, word] : transitions) {
      // The handler runs long after this function has returned, so it copies its word; the array
      // is gone by then.
      panel->Ended(transition).Add([this, word](const Ref<Panel>& ended) {
        heard.push_back(ended->object->Name() + " " + word);
      });
    }
    return panel;
  }
  // Hands over the notes and leaves an empty list behind.
  Words Heard() { return std::exchange(heard, {}); }

  Words heard;
};

TEST_F(PanelTest, APopupIsSwitchedOffAndOnlyThenItsHandlersRun) {
  const auto popup = NewPanel("popup");
  popup->object->SetActive(false);
  popup->Started(Transition::BringInForward).Add([&](const Ref<Panel>&) { heard.push_back("starts"); });
  popup->BringIn();
  EXPECT_TRUE(popup->object->IsActive());
  EXPECT_EQ(Opacity::Of(*popup->object), 0);
  Time::scale = 0;  // the game stands still, panels don't
  // Five of the nine frames are a little over half the way, so the opacity is checked against a
  // range.
  Frames(5);
  EXPECT_GT(Opacity::Of(*popup->object), 0.3f);
  EXPECT_LT(Opacity::Of(*popup->object), 0.7f);
  EXPECT_EQ(Heard(), Words{"starts"});
  // Ten frames in all, one more than the transition needs.
  Frames(5);
  EXPECT_EQ(Heard(), Words{"popup in forward"});
  popup->BringIn();
  Frames(10);
  EXPECT_EQ(Heard(), Words{}) << "bringing in twice does nothing";

  // Added after the note from NewPanel, so its word comes second. It must find the popup already
  // off, and its BringIn() then adds the third word, "starts".
  popup->Ended(Transition::DismissForward).Add([&](const Ref<Panel>& panel) {
    heard.push_back(panel->object->IsActive() ? "still on" : "off");
    panel->BringIn();
  });
  popup->Dismiss();
  // A second call during the transition must not add a second end.
  popup->Dismiss();
  Frames(10);
  EXPECT_EQ(Heard(), (Words{"popup out forward", "off", "starts"}));
  EXPECT_TRUE(popup->object->IsActive()) << "a handler may bring it in again";
}

TEST_F(PanelTest, APanelTurnsRoundOnItsWay) {
  const auto panel = NewPanel<Panel>("panel");
  panel->object->SetLocalPosition({1, 0, 0});
  panel->Dismiss();
  Frames(5);
  const float place = panel->object->LocalPosition().x;
  // Forward leads out to the left: from 1, five frames have taken it past 0.
  EXPECT_LT(place, 0);
  panel->BringIn();
  // Turning round must not make it jump; it sets out from where it is.
  EXPECT_EQ(panel->object->LocalPosition().x, place);
  Frames();
  EXPECT_GT(panel->object->LocalPosition().x, place) << "it comes back the way that it went";
  // Six frames back are enough although a full transition takes nine, because five frames of the
  // way out are all there is to undo.
  Frames(5);
  EXPECT_EQ(panel->object->LocalPosition(), Vector3(1, 0, 0));
  // The dismissal that was broken off never reports an end.
  EXPECT_EQ(Heard(), Words{"panel in forward"});
  // With false it leaves the other way, towards a greater x.
  panel->Dismiss(false);
  Frames(5);
  EXPECT_GT(panel->object->LocalPosition().x, 1);
}

TEST_F(PanelTest, APanelThatOnlyMovesStaysOn) {
  const auto bar = NewPanel<Panel>("bar");
  bar->onlyMoves = true;
  bar->Dismiss();
  Frames(5);
  // Moves the bar sideways to its own path in the middle of the transition. The panel may change
  // its own offset along x, but must keep this y, both on the way out and on the way back.
  bar->object->SetLocalPosition(bar->object->LocalPosition() + Vector3(0, 1, 0));
  Frames(5);
  EXPECT_EQ(Heard(), Words{"bar out forward"});
  EXPECT_TRUE(bar->object->IsActive());
  EXPECT_EQ(bar->object->LocalPosition(), Vector3(-3.7f, 1, 0)) << "others may move it meanwhile";
  bar->BringIn();
  Frames(10);
  EXPECT_EQ(bar->object->LocalPosition(), Vector3(0, 1, 0));
}

TEST_F(PanelTest, APanelDismissedWhereNobodySeesItIsGoneAfterwards) {
  const auto bar = NewPanel<Panel>("bar"), popup = NewPanel<Panel>("popup");
  bar->onlyMoves = true;
  bar->BringIn();
  popup->BringIn();
  Frames(10);
  // Nothing below the master is active now, so the dismissals can't play frame by frame. They must
  // have taken full effect by the time it is switched on again, with no frame in between.
  master->SetActive(false);
  bar->Dismiss();
  popup->Dismiss();
  master->SetActive(true);
  EXPECT_EQ(bar->object->LocalPosition().x, -3.7f);
  EXPECT_FALSE(popup->object->IsActive());

  // Drops the notes so far, so that the last expectation covers just the second round.
  Heard();
  // Off and on again must not make a dismissed bar forget its state; otherwise the next Dismiss()
  // would start a transition and leave a note.
  master->SetActive(false);
  master->SetActive(true);
  bar->Dismiss();
  EXPECT_EQ(bar->object->LocalPosition().x, -3.7f) << "still dismissed";
  Frames(10);
  EXPECT_EQ(Heard(), Words{});
}

TEST_F(PanelTest, APanelOnItsWayOutDoesNotComeBackWithWhatItStandsIn) {
  const auto banner = NewPanel<Panel>("banner");
  banner->BringIn();
  Frames(10);
  banner->Dismiss();
  // Three of nine frames, so the banner is still on its way when the master goes off.
  Frames(3);
  master->SetActive(false);
  master->SetActive(true);
  EXPECT_FALSE(banner->object->IsActive());
}

TEST_F(PanelTest, APopupBroughtInAndDismissedInOneFrameIsGoneInTheNext) {
  const auto popup = NewPanel("popup");
  popup->object->SetActive(false);
  popup->BringIn();
  popup->Dismiss();
  // It hasn't had a frame to fade in, so there is nothing to fade out, and one frame is enough to
  // end it. The broken-off way in leaves no note.
  EXPECT_EQ(Opacity::Of(*popup->object), 0);
  Frames();
  EXPECT_FALSE(popup->object->IsActive());
  EXPECT_EQ(Heard(), Words{"popup out forward"});
}

TEST_F(PanelTest, SwitchingOffCancelsTransitionsWithoutTheirHandlers) {
  const auto popup = NewPanel("popup");
  const auto part = NewPanel<Panel>("part", popup->object);
  part->onlyMoves = true;
  popup->BringIn();
  part->BringIn();
  Frames(3);
  // The part stands below the popup, so this stops both in the middle of their way in.
  popup->object->SetActive(false);
  // Far more than nine frames, yet neither end may be noted.
  Frames(20);
  popup->object->SetActive(true);
  EXPECT_EQ(Opacity::Of(*popup->object), 0) << "it doesn't flash up before it is brought in";
  Frames();
  popup->BringIn();
  part->BringIn();
  // It starts from the far right again, not from where it was stopped.
  EXPECT_EQ(part->object->LocalPosition().x, 3.7f) << "it comes in anew";
  Frames(10);
  EXPECT_EQ(Heard(), (Words{"popup in forward", "part in forward"}));
  // This time the way in was finished, so off and on keeps it visible, unlike the interrupted one
  // above.
  popup->object->SetActive(false);
  popup->object->SetActive(true);
  Frames(3);
  EXPECT_EQ(Opacity::Of(*popup->object), 1) << "one that is merely switched on shows itself";
}

TEST_F(PanelTest, APanelOnItsWayOutTakesNoTaps) {
  const auto popup = NewPanel("popup");
  const auto button = Put("Button", {0, 0, -0.1f}, popup->object), below = Put("Below");
  for (const auto& control : {button, below}) {
    control->changed.Add([&](const Ref<Control>& used) { heard.push_back(used->object->Name()); });
  }
  button->changed.Add([popup](const Ref<Control>&) { popup->Dismiss(); });
  Frames(3);
  Tap("popup/Button");
  // Comes when the popup is already on its way out. It must reach neither the button nor the
  // control below, so "Button" is noted once.
  finger.Tap("popup/Button");
  Frames(3);
  EXPECT_EQ(Heard(), Words{"Button"});
  Frames(10);
  Tap("Master/Below");
  EXPECT_EQ(Heard(), (Words{"popup out forward", "Below"}));
}

TEST_F(PanelTest, APanelThatFadesInCoversWhatASecondFingerPressed) {
  const auto cover = NewPanel("cover");
  // Lies in front of both controls and is wide enough for them: it reaches from -2 to 2, and they
  // are at -0.5 and 0.5.
  Put("Shade", {0, 0, -0.1f}, cover->object)->SetSize({4, 2});
  cover->object->SetActive(false);
  const auto back = Put("Back", {-0.5f, 0, 0}), start = Put("Start", {0.5f, 0, 0});
  for (const auto& control : {back, start}) {
    control->changed.Add([&, cover](const Ref<Control>& used) {
      heard.push_back(used->object->Name());
      cover->BringIn();
    });
  }
  Frames(3);
  Finger second(1);
  finger.Tap("Master/Back");
  // No frame passes between the two taps. The first one brings in the cover, which must take the
  // second even though it has hardly begun to show.
  second.Tap("Master/Start");
  Frames(3);
  EXPECT_EQ(Heard(), Words{"Back"});
}

TEST_F(PanelTest, TheManagerShowsOneScreenAtATime) {
  const auto screens = master->Add<PanelManager>();
  // The order of creation matters: going to a later screen runs forward, to an earlier one back.
  for (const auto* name : {"A", "B", "C"}) NewPanel<Panel>(name)->object->SetActive(false);
  screens->BringIn("B");
  Frames(10);
  EXPECT_EQ(Heard(), Words{"B in forward"});
  screens->BringIn("C");
  // Neither asking again for the same screen nor an unknown name may disturb the change under way.
  screens->BringIn("C");
  screens->BringIn("unknown");
  Frames(10);
  EXPECT_EQ(Heard(), (Words{"B out forward", "C in forward"}));
  screens->BringIn("A");
  Frames(10);
  EXPECT_EQ(Heard(), (Words{"C out back", "A in back"}));
  EXPECT_FALSE(master->Find("B")->IsActive());
  EXPECT_EQ(screens->Present(), master->Find("A")->Get<Panel>());
  // Runs in the middle of the manager's change from A to B and asks for C. The later wish must
  // win, and B must not be left on beside it.
  screens->Present()->Started(Transition::DismissForward).Add([&](const Ref<Panel>&) {
    screens->BringIn("C");
  });
  screens->BringIn("B");
  Frames(10);
  EXPECT_EQ(screens->Present(), master->Find("C")->Get<Panel>());
  EXPECT_FALSE(master->Find("B")->IsActive()) << "a handler asked for another one";
}

}  // namespace
