/*
 * Drives buttons, sliders, text fields and dragged controls with simulated fingers, mouse and
 * keys, and checks what their handlers hear and how the controls look afterwards. A test puts
 * controls below the master object, hands events to InputSource or a Finger, lets frames run so
 * that they take effect, and then compares. Operations of the shared driver append to one list of
 * words, and Heard() empties that list as it reads it, so a check covers just what came since the
 * last reading. Positions are in interface units and input in pixels, with 360 pixels to a unit.
 */
#include "support/InterfaceTest.h"

#include "engine/render/Brightness.h"
#include "engine/ui/EnterKey.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextField.h"

namespace {

using Words = std::vector<std::string>;

// Handlers are mostly operations of a family of the big driver.
class DriverBase : public Component {};
// Virtual inheritance leaves a driver that joins several such families with a single DriverBase,
// and so with a single Component.
class Notes : public virtual DriverBase {
 public:
  Words heard;
  void Note(Ref<Control> control) { heard.push_back(control->object->Name()); }
  void Simply() { heard.push_back("simply"); }
  // A coroutine whose line comes a frame after the tap, behind the lines of handlers that were
  // added after it. The text is read after the wait, so it is the text of that later frame.
  Routine Later(Ref<Control> control) {
    co_await NextFrame();
    heard.push_back(control->Text() + " later");
  }
  HAS_OPERATIONS(Notes)
};
// Lists what can be called by its name as text, as a button does with its operation "Simply".
// Later is not in the list and is reached through a member pointer.
OPERATIONS(Notes, Note, Simply)
class Driver : public Notes {};

class ControlTest : public InterfaceTest {
 protected:
  Ref<Driver> driver = NewObject("Driver")->Add<Driver>();
  // Takes the words out and leaves an empty list, so a call whose result is dropped serves to
  // forget earlier taps.
  Words Heard() { return std::exchange(driver->heard, {}); }

  // A control that has no Brightness counts as 1, the level at rest. The tests read more than 1 as
  // a mouse resting on the control and less than 1 as a press.
  static float LightOf(const Control& control) {
    const auto brightness = control.object->Get<Brightness>();
    return brightness ? brightness->Value() : 1;
  }

  template <typename Kind>
  void NoteUse(const Ref<Kind>& control) {
    control->changed.Add({driver, &Driver::Note});
  }
};

TEST_F(ControlTest, ATapCallsTheHandlersInOrderAndThenTheOperation) {
  const auto button = Put("Button");
  button->SetText("OK");
  // This handler comes first in the list but its word comes last, because it waits a frame. The
  // next one throws, which is logged and keeps neither the handler behind it nor the operation
  // from running.
  button->changed.Add({driver, &Driver::Later});
  button->changed.Add([](const Ref<Control>&) { throw std::runtime_error("no luck"); });
  button->changed.Add({driver, &Driver::Note});
  button->target = driver;
  button->operation = "Simply";
  Tap("Master/Button");
  EXPECT_EQ(Heard(), (Words{"Button", "simply", "OK later"}));
  EXPECT_TRUE(Logged("no luck"));
  // An operation that the target doesn't have ends in a log line rather than an exception.
  button->operation = "Missing";
  Tap("Master/Button");
  EXPECT_TRUE(Logged("has no operation Missing"));
  // The button keeps its handlers and its target while their driver goes away. The tap after this
  // has no expectation of its own and passes if nothing is thrown.
  Destroy(driver->object);
  Tap("Master/Button");  // nobody is left to hear it
}

TEST_F(ControlTest, TheNearestColliderTakesTheTap) {
  const auto below = Put("Below");
  // The smaller z is nearer to the viewer. The shift of 0.1 sideways still leaves the middle of
  // Below covered, which is where the taps go.
  const auto above = Put("Above", {0.1f, 0, -0.1f});
  NoteUse(below);
  NoteUse(above);
  // Aims at Below each time, so the word that comes back tells which control took the tap.
  const auto tap = [&] {
    Tap("Master/Below");
    return Heard();
  };
  EXPECT_EQ(tap(), Words{"Above"});
  above->Hide(true);
  EXPECT_EQ(tap(), Words{"Below"}) << "a hidden control lets taps through";
  above->Hide(false);
  above->takesTouches = false;
  EXPECT_EQ(tap(), Words{"Below"}) << "and so does a mere picture";
  above->takesTouches = true;
  above->SetEnabled(false);
  EXPECT_EQ(tap(), Words{}) << "a disabled control swallows taps";
  // Switching off the object opens the way to Below, whereas disabling the control left it
  // standing in the way.
  above->object->SetActive(false);
  EXPECT_EQ(tap(), Words{"Below"});
  // Nearer than both controls and larger than either, with a collider but no control on it.
  const auto fade = NewObject("Fade", master);
  fade->SetLocalPosition({0, 0, -0.2f});
  fade->Add<BoxCollider>()->SetSize({4, 2, 0});
  EXPECT_EQ(tap(), Words{}) << "and so does what is no control";
}

TEST_F(ControlTest, AFingerThatStraysOrIsCancelledDoesNotTap) {
  NoteUse(Put("Button"));
  // A press stops being a tap when it travels further than this many pixels, or when it leaves its
  // control, as the cases below show one by one.
  manager->dragThreshold = 50;
  struct Case {
    Vector2 way;
    bool taps;
  };
  // From the middle the button reaches 72 pixels sideways and 27 up. So 40 sideways is within both
  // limits, 60 is still on the button but beyond the threshold, and 45 up is within the threshold
  // but off the button.
  for (const Case& check : {Case{{40, 0}, true}, Case{{60, 0}, false}, Case{{0, 45}, false}}) {
    finger.Drag("Master/Button", check.way);  // the button is 144 by 54 pixels
    Wait();
    // The flag converts to a count, so true asks for exactly one word and false for none.
    EXPECT_EQ(Heard().size(), check.taps) << check.way.x;
  }
  finger.Press(Finger::PixelOf("Master/Button"));
  Frames();
  // Cancels the press while the finger is still on the button, which must not count as lifting it
  // there.
  InputSource::LetGo();
  Frames(2);
  EXPECT_EQ(Heard(), Words{});
}

TEST_F(ControlTest, APointerIsOverAControlOrNot) {
  Put("Button");
  const Vector2 onButton = Finger::PixelOf("Master/Button"), beside(5, 5);
  EXPECT_FALSE(manager->IsPointerOverControl());
  InputSource::MouseMoved(onButton);
  Frames();
  EXPECT_TRUE(manager->IsPointerOverControl());
  // Moves the mouse off the button, so that the next answer can come from the finger alone.
  InputSource::MouseMoved(beside);
  finger.Press(onButton);
  Frames();
  EXPECT_TRUE(manager->IsPointerOverControl());
  EXPECT_EQ(Input::TouchCount(), 1) << "the game sees touches that a control takes";
  finger.Lift();
  Frames();
  EXPECT_TRUE(manager->IsPointerOverControl()) << "also in the frame in which the touch ends";
  Frames();
  EXPECT_FALSE(manager->IsPointerOverControl());

  // With one tracked finger the press beside the button takes the only place, and the finger on
  // the button is ignored.
  manager->trackedFingers = 1;
  finger.Press(beside);
  Finger(1).Press(onButton);
  Frames();
  EXPECT_FALSE(manager->IsPointerOverControl()) << "the second finger isn't for the interface";
  // The first finger leaves and another comes before the same frame. The one that leaves is beside
  // the button, so it can't be what makes the answer true.
  finger.Lift();
  Finger(2).Press(onButton);
  Frames();
  EXPECT_TRUE(manager->IsPointerOverControl()) << "but one that comes as the first leaves is";
}

TEST_F(ControlTest, AHandlerMayReplaceItsListAndDestroyItsPanel) {
  const auto panel = NewObject("Panel", master);
  const auto button = Put("Button", Zero, panel);
  // Copies the driver's Ref into the lambda, since a member can't be captured by its name alone.
  button->changed.Add([driver = driver](const Ref<Control>& control) {
    // Replaces the list while it is being called. The first tap still runs the Note that stood
    // behind this handler, and the second runs the new Note, so each gives one word.
    control->changed.Set({driver, &Driver::Note});
  });
  NoteUse(button);
  Tap("Panel/Button");
  EXPECT_EQ(Heard(), Words{"Button"}) << "the list is called as it stood";
  Tap("Panel/Button");
  EXPECT_EQ(Heard(), Words{"Button"});
  Ref<SceneObject> copy;
  // Makes the copy in the middle of the button's own tap. It is moved up by 0.5 afterwards so that
  // original and copy don't cover each other.
  button->changed.Add([&](const Ref<Control>& control) { copy = Instantiate(control->object, panel); });
  Tap("Panel/Button");
  copy->SetLocalPosition({0, 0.5f, 0});
  Tap("Panel/Button(Clone)");
  EXPECT_EQ(Heard(), (Words{"Button", "Button(Clone)"})) << "a copy made by a handler hears taps too";
  // The handler that destroys the panel comes first and Note second. That nothing is heard shows
  // that the calls end once the control is gone.
  button->changed.Set([](const Ref<Control>& control) { DestroyNow(control->object->Parent()); });
  button->changed.Add({driver, &Driver::Note});
  Tap("Panel/Button");
  EXPECT_FALSE(panel);
  EXPECT_EQ(Heard(), Words{});
}

TEST_F(ControlTest, WhatIsSwitchedOffBelowAFingerLosesIt) {
  const auto slider = Put<Slider>("Slider");
  finger.Press(Finger::PixelOf("Master/Slider"));
  Frames(2);
  const float value = slider->GetValue();
  // The finger is still down here. It moves to the corner while the slider is off and lifts after
  // it is on again, and the old value shows that the slider didn't take the finger back.
  slider->object->SetActive(false);
  finger.MoveTo({0, 0}, 3);
  Frames(2);
  slider->object->SetActive(true);
  finger.Lift();
  Wait();
  EXPECT_EQ(slider->GetValue(), value);

  const auto knob = Put("Knob", {0, 0.5f, 0});
  NoteUse(knob);
  knob->isDraggable = true;
  // Note hangs on both lists, so a tap and a drop would each leave a word.
  knob->dropped.Add({driver, &Driver::Note});
  // Switches the whole manager off from within the drag that it is just handling.
  knob->dragUpdate = [&](const Pointer&) { manager->SetEnabled(false); };
  const Vector2 start = Finger::PixelOf("Master/Knob");
  finger.Press(start);
  InputSource::FingerUp(-1, start + Vector2(20, 0));  // moves and leaves in one frame
  Frames(3);
  EXPECT_EQ(Heard(), Words{}) << "neither dropped nor tapped";
}

TEST_F(ControlTest, AControlShowsTheHandThatIsOnIt) {
  const auto slider = Put<Slider>("Slider", {0, 0.5f, 0});
  const auto button = Put("Button");
  const Vector2 onButton = Finger::PixelOf("Master/Button"), onSlider = Finger::PixelOf("Master/Slider");
  Finger mouse = Finger::OfMouse();
  InputSource::MouseMoved(onButton);
  Frames();
  EXPECT_GT(LightOf(*button), 1);
  mouse.Press(onButton);
  Frames(2);
  EXPECT_LT(LightOf(*button), 1);
  // The copy is made while the original is dark from the press, and has to start at rest.
  EXPECT_EQ(LightOf(*Instantiate(button->object, master)->Get<Button>()), 1) << "a copy isn't pressed";
  // The button reaches 27 pixels up from its middle, so 60 is well off it. The mouse is still
  // held, which is why the light is exactly 1 rather than brighter.
  mouse.MoveTo(onButton + Vector2(0, 60), 3);
  Frames(3);
  EXPECT_EQ(LightOf(*button), 1) << "the tap is lost";
  // The mouse arrives still held and is let go on the slider, which then shows it as merely
  // resting there.
  mouse.MoveTo(onSlider);
  mouse.Lift();
  Frames(4);
  EXPECT_GT(LightOf(*slider), 1);

  finger.Press(onSlider);
  Frames(2);
  EXPECT_LT(LightOf(*slider), 1);
  // The slider stays dark through 200 pixels of travel, where the button gave up its press after
  // 60.
  finger.MoveTo(onSlider + Vector2(200, 0), 3);
  Frames(3);
  EXPECT_LT(LightOf(*slider), 1) << "it keeps its finger";
  finger.Lift();
  Frames(3);
  // The mouse was last seen on this very slider, yet after the finger it no longer counts as
  // resting there.
  EXPECT_EQ(LightOf(*slider), 1) << "nothing rests where a finger was, or the mouse before";
}

TEST_F(ControlTest, RadioButtonsExcludeTheOthersOfTheirGroup) {
  std::vector<Ref<RadioButton>> buttons;
  for (const int group : {1, 1, 2, 1}) {
    // The number of buttons made so far gives the place: -0.9, -0.3, 0.3 and 0.9.
    const float place = -0.9f + 0.6f * static_cast<float>(buttons.size());
    buttons.push_back(Put<RadioButton>(fmt::format("Radio{}", buttons.size()), {place, 0, 0}));
    buttons.back()->group = group;
    NoteUse(buttons.back());
  }
  // One letter for each button in order, x for selected, so "x-x-" means the first and the third.
  const auto selected = [&] {
    std::string all;
    for (const auto& button : buttons) all += button->IsSelected() ? 'x' : '-';
    return all;
  };
  // The last button belongs to group 1 too. Selecting it and then the first shows that a button on
  // an inactive object can be selected and is deselected with its group, while the third, in group
  // 2, stays as it was.
  buttons[3]->object->SetActive(false);
  buttons[2]->Select();
  buttons[3]->Select();
  buttons[0]->Select();
  EXPECT_EQ(selected(), "x-x-") << "also one on an object that is switched off";
  EXPECT_EQ(Heard(), Words{}) << "selecting from code invokes nothing";
  Tap("Master/Radio1");
  Tap("Master/Radio1");
  EXPECT_EQ(selected(), "-xx-");
  EXPECT_EQ(Heard(), (Words{"Radio1", "Radio1"})) << "also when it is tapped again";
}

TEST_F(ControlTest, AToggleButtonTurnsWithEveryTap) {
  const auto toggle = Put<ToggleButton>("Toggle");
  NoteUse(toggle);
  // Turning it on from code is silent, like selecting a radio button. Of the two taps, the first
  // turns it off and the second on again.
  toggle->SetOn(true);
  EXPECT_EQ(Heard(), Words{});
  Tap("Master/Toggle");
  EXPECT_FALSE(toggle->IsOn());
  Tap("Master/Toggle");
  EXPECT_TRUE(toggle->IsOn());
  EXPECT_EQ(Heard(), (Words{"Toggle", "Toggle"}));
}

TEST_F(ControlTest, ASliderTellsItsValue) {
  const auto slider = Put<Slider>("Slider");
  // The knob's middle covers the length less the thickness, 1.1 - 0.1 = 1 unit, which is 360
  // pixels. A quarter of the range is therefore 90 pixels.
  slider->SetSize({1.1f, 0.1f});  // the knob's middle goes 360 pixels
  std::vector<float> told;
  slider->changed.Add([&](const Ref<Control>& control) {
    const auto self = control->As<Slider>();
    told.push_back(self->GetValue());
    // Sets the value from inside the handler that is being told of a value. The change is kept,
    // but the handler isn't called again for it.
    if (told.size() == 1) self->SetValue(0.25f);  // not told from inside itself
  });
  Frames();
  EXPECT_EQ(told, std::vector{0.0f}) << "once when it starts";
  EXPECT_EQ(slider->GetValue(), 0.25f);
  // Setting the value it already has tells nothing. The 7 is clamped to 1 and is told, so a slider
  // reports changes from code, unlike the toggle and radio buttons.
  slider->SetValue(0.25f);
  slider->SetValue(7);
  EXPECT_EQ(told, (std::vector{0.0f, 1.0f}));
  finger.Press(Finger::PixelOf("Master/Slider"));
  Frames();
  EXPECT_NEAR(slider->GetValue(), 0.5f, 0.001f);
  // 90 pixels to the right of the middle add 0.25 to 0.5. The 30 pixels upwards don't count for a
  // slider that lies.
  finger.MoveTo(Finger::PixelOf("Master/Slider") + Vector2(90, 30), 3);
  finger.Lift();
  Wait();
  EXPECT_NEAR(slider->GetValue(), 0.75f, 0.001f);

  // Taller than wide, the slider stands and counts downwards: 90 pixels above the middle give 0.5
  // - 0.25 = 0.25.
  slider->SetSize({0.1f, 1.1f});
  finger.Tap(Finger::PixelOf("Master/Slider") + Vector2(0, 90));
  Wait();
  EXPECT_NEAR(slider->GetValue(), 0.25f, 0.001f) << "from its top down";
}

TEST_F(ControlTest, ATextFieldTakesWhatIsTypedAfterATap) {
  const auto field = Put<TextField>("Field");
  NoteUse(field);
  Put("Other", {0, 0.5f, 0});
  const auto type = [](std::string_view text) {
    InputSource::Text(text);
    Frames();
  };
  type("lost");
  Tap("Master/Field");
  // The first backspace takes the whole last letter, which is two bytes in UTF-8, and the second
  // takes the "o".
  type("Zo\u00eb\b\b");
  EXPECT_EQ(field->Text(), "Z");
  // The limit counts letters, not bytes: the result has four letters in five bytes, and the "yr"
  // that no longer fits is dropped.
  field->longest = 4;
  type("\u00e9phyr");
  EXPECT_EQ(field->Text(), "Z\u00e9ph");
  Heard();
  // Gets the text as it would become and may return another in its place. The replacement used
  // here has nine letters and is kept whole although longest is 4.
  field->validator = [](const Ref<TextField>&, std::string text) -> std::optional<std::string> {
    if (text.find(' ') == text.npos) return std::nullopt;
    return "no blanks";
  };
  type("\b");
  EXPECT_EQ(field->Text(), "Z\u00e9p") << "a validator that gives none leaves the text";
  type(" ");
  EXPECT_EQ(field->Text(), "no blanks");
  // One call for the backspace and one for the blank that was replaced.
  EXPECT_EQ(Heard().size(), 2);
  // Tapping another control takes the typing away from the field.
  Tap("Master/Other");
  type("lost");
  EXPECT_EQ(field->Text(), "no blanks");
}

TEST_F(ControlTest, OnlyTheButtonBelowTheMouseLightsUp) {
  // A button is 0.4 wide, so these two cover 0.3 to 0.7 on their sides and leave the middle, where
  // Master is, free.
  const auto left = Put("Left", {-0.5f, 0, 0}), right = Put("Right", {0.5f, 0, 0});
  for (const auto& [path, expected] : {std::pair("Master/Left", std::pair(true, false)),
                                       {"Master/Right", {false, true}},
                                       {"Master", {false, false}}}) {
    InputSource::MouseMoved(Finger::PixelOf(path));
    Frames();
    EXPECT_EQ(std::pair(LightOf(*left) > 1, LightOf(*right) > 1), expected) << path;
  }
}

TEST_F(ControlTest, EnterTapsOneButtonThatAFingerCouldTap) {
  const auto covered = Put("Covered"), first = Put("First", {0, 0.5f, 0}),
             second = Put("Second", {0, -0.5f, 0});
  // Lies in front of Covered and has no EnterKey itself, so the key must look for a button that
  // can be reached.
  Put("Cover", {0, 0, -0.1f});
  for (const auto& button : {covered, first, second}) {
    NoteUse(button);
    button->object->Add<EnterKey>();
  }
  InputSource::Key("Return", true);
  Frames(3);
  // Second is free as well, but one press of the key taps a single button.
  EXPECT_EQ(Heard(), Words{"First"});
}

TEST_F(ControlTest, ADraggedControlReturnsUnlessItIsTaken) {
  // The knob is nearer than the hole, so it can still be pressed when it lies on top of it.
  const auto knob = Put("Knob", {0, 0, -0.1f}), hole = Put("Hole", {0.8f, 0, 0});
  knob->isDraggable = hole->takesDrops = true;
  std::vector<Ref<Control>> dropped;
  // Holds null for a drop that no control took, and otherwise the control that took it.
  knob->dropped.Add([&](const Ref<Control>& control) { dropped.push_back(control->droppedOn); });
  finger.Press(Finger::PixelOf("Master/Knob"));
  // 36 pixels are 0.1 units, which is how far the knob has to follow. There is nothing to take it
  // there, so it goes back once the finger lifts.
  finger.MoveTo(Finger::PixelOf("Master/Knob") + Vector2(0, 36));
  Frames(2);
  EXPECT_NEAR(knob->object->LocalPosition().y, 0.1f, 0.001f) << "it follows at once";
  finger.Lift();
  Wait();
  EXPECT_EQ(knob->object->LocalPosition(), Vector3(0, 0, -0.1f));
  // 288 pixels are 0.8 units, exactly the way to the hole, where the knob then stays.
  finger.Drag("Master/Knob", {288, 0});
  Wait();
  EXPECT_NEAR(knob->object->LocalPosition().x, 0.8f, 0.001f);
  EXPECT_EQ(dropped, (std::vector<Ref<Control>>{nullptr, hole}));

  // Like a stick, which the finger may leave behind.
  knob->dragUpdate = [&](const Pointer& pointer) {
    // Decides in place of the usual following. At 200 pixels the knob is left behind, and at 36 it
    // is within the 40 again and comes back under the finger, 0.1 units up.
    if (glm::distance(pointer.pressedAt, pointer.position) < 40) knob->FollowFinger(pointer);
  };
  const Vector2 start = Finger::PixelOf("Master/Knob");
  finger.Press(start);
  finger.MoveTo(start + Vector2(0, 200), 7);
  finger.MoveTo(start + Vector2(0, 36));
  while (finger.IsBusy()) Frames();
  EXPECT_NEAR(knob->object->LocalPosition().y, 0.1f, 0.001f);
  InputSource::LetGo();
  Frames();
  EXPECT_EQ(knob->object->LocalPosition().y, 0);
  EXPECT_EQ(dropped.size(), 2) << "a drag that is cancelled drops nothing";
}

TEST_F(ControlTest, CopiesHaveHandlersLayersAndColliderOfTheirOwn) {
  const auto row = NewObject("Row", master);
  const auto button = Put("Button", Zero, row), layer = Put("Layer", {0, 0, -0.1f}, row);
  layer->takesTouches = false;
  // Ties the layer to the button, so that hiding the button hides it too. The layer lies in front
  // and therefore must not take touches.
  button->layers = {layer};
  button->SetText("one");
  // The handler holds a Ref to the layer. In the copied row that Ref has to lead to the copied
  // layer, or the tap below would write "used" on the original.
  button->changed.Add([layer = Ref<Control>(layer)](const Ref<Control>&) { layer->SetText("used"); });
  const auto copy = Instantiate(row, master);
  copy->SetLocalPosition({0, 0.5f, 0});
  copy->Find("Button")->Get<Button>()->SetText("two");
  Tap("Row(Clone)/Button");
  EXPECT_EQ(button->Text(), "one");
  EXPECT_EQ(layer->Text(), "");
  EXPECT_EQ(copy->Find("Layer")->Get<Button>()->Text(), "used");
  copy->Find("Button")->Get<Button>()->Hide(true);
  EXPECT_TRUE(copy->Find("Layer")->Get<Button>()->IsHidden());
  EXPECT_FALSE(layer->IsHidden());
}

TEST_F(ControlTest, ATextFitsIntoItsControl) {
  const auto button = Put("Button");
  button->SetText("OK");
  const Ref<SpriteText> text = button->TextSprite();
  EXPECT_EQ(text->object->LocalScale(), One);
  // Too wide for a button of 0.4, so the text is scaled down until it fits. The short text before
  // it kept its full size.
  button->SetText("TWENTY THOUSAND COINS");
  EXPECT_LT(text->Size().x * text->object->LocalScale().x, 0.4f);
  button->SetSize({2, 0.15f});
  // The control's origin is now its left edge, so the middle of a control 2 wide, where the text
  // stands, is at 1.
  button->SetAnchor(Control::Anchor::MiddleLeft);
  EXPECT_EQ(text->object->LocalScale(), One);
  EXPECT_FLOAT_EQ(text->object->LocalPosition().x, 1);
}

TEST_F(ControlTest, ATextKnowsThePlacesOfItsLetters) {
  const auto text = Put<SpriteText>("Text", {0, 0.5f, 0});
  text->SetAnchor(TextStyle::Anchor::MiddleLeft);
  text->SetCharacterSize(0.2f);
  // Two lines of 0.2 make a height of 0.4. The line break is letter 4, so letter 5 begins the
  // second line and is 0.2 lower than letter 0.
  text->SetText("wide\nletters");
  EXPECT_NEAR(text->Size().y, 0.4f, 0.001f);
  EXPECT_GT(text->PlaceOf(1).x, text->PlaceOf(0).x);
  EXPECT_GT(text->PlaceOf(0).x, 500);
  EXPECT_NEAR(text->PlaceOf(0).y - text->PlaceOf(5).y, 0.2f, 0.001f);
  const float width = text->Size().x;
  // Half the character size halves the width too, so nothing is rounded to whole sizes.
  text->SetCharacterSize(0.1f);
  EXPECT_NEAR(text->Size().x, width / 2, 0.001f);
}

}  // namespace
