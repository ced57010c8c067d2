/*
 * Checks a scrolling list of rows: its layout, scrolling by code, finger and wheel, snapping, and
 * changes made in the middle of a drag. NewList fills a list with copies of one button, and
 * PlaceOf and Position then tell where the rows have gone. Position runs from 0 to 1 over the part
 * of the content that doesn't fit into the window. Input goes through a simulated finger or mouse,
 * followed by frames in which the list reacts.
 */
#include "engine/ui/ScrollList.h"

#include "support/InterfaceTest.h"

namespace {

using Words = std::vector<std::string>;

// A list of rows that are 0.5 units wide, in a window that shows two of them.
class ScrollListTest : public InterfaceTest {
 protected:
  ScrollListTest() {
    const World::Building building;
    original = NewObject("Icon");
    original->Add<ListButton>()->SetSize({0.5f, 0.2f});
  }

  Ref<ScrollList> NewList(int rows) {
    const auto list = Put<ScrollList>("List");
    // Without gaps a row's place is a plain multiple of its width, which the numbers in the tests
    // rely on.
    list->spacing = 0;
    list->SetSize({1, 0.3f});
    for (int i = 0; i < rows; ++i) list->AddCopy(original, std::to_string(i));
    Frames();
    return list;
  }
  static std::string Texts(const ScrollList& list) {
    std::string all;
    for (const auto& row : list.Rows()) all += row->Text();
    return all;
  }
  // Takes 500 off the world's x so that the middle of the list reads as 0. In a window 1 wide the
  // first row, 0.5 wide, then has its middle at -0.25.
  static float PlaceOf(const ScrollList& list, int row) { return list.Row(row)->object->Position().x - 500; }

  Ref<SceneObject> original;
};

TEST_F(ScrollListTest, RowsAreAddedInsertedAndTakenOut) {
  const auto list = NewList(3);
  EXPECT_TRUE(master->Find("List/Mover/Icon(Clone)"));
  EXPECT_NEAR(PlaceOf(*list, 0), -0.25f, 1e-4f);
  EXPECT_NEAR(PlaceOf(*list, 1), 0.25f, 1e-4f);
  const auto taken = list->Row(1);
  // Taking a row out only switches its object off, so it can be added again below; Clear destroys
  // the rows instead.
  list->TakeOut(taken);
  EXPECT_EQ(list->IndexOf(taken), -1);
  EXPECT_FALSE(taken->object->IsActive());
  const auto wide = Put("Wide");
  wide->SetSize({0.7f, 0.2f});
  wide->SetText("w");
  list->Add(wide->object, 0);
  list->AddCopy(original, "i", 1);
  list->Add(taken->object, 2);
  // From 0, 1, 2 the 1 is taken out, w goes to place 0, i to place 1, and the old row 1 to place
  // 2.
  EXPECT_EQ(Texts(*list), "wi102");
  Frames();
  // The wide row reaches from -0.5 to 0.2, so the next one, 0.5 wide, has its middle at 0.45.
  EXPECT_NEAR(PlaceOf(*list, 1), 0.45f, 1e-4f);
  Destroy(list->Row(0)->object);
  Frames();
  EXPECT_EQ(list->Count(), 4);
  list->Clear();
  Frames();
  EXPECT_EQ(list->Count(), 0);
  EXPECT_FALSE(taken);
}

TEST_F(ScrollListTest, ItScrollsToARowAtOnceOrOverTime) {
  const auto list = NewList(0);
  for (int i = 0; i < 6; ++i) list->AddCopy(original);
  EXPECT_EQ(list->Position(), 0) << "from the moment that the rows are there";
  list->ScrollTo(1);
  // Six rows are 3 wide and the window shows 1, which leaves 2 to scroll. Row 1 begins at 0.5, and
  // 0.5 / 2 is 0.25.
  EXPECT_FLOAT_EQ(list->Position(), 0.25f);
  list->ScrollTo(5);
  // Row 5 begins at 2.5, beyond the 2 that can be scrolled, so the position stops at 1.
  EXPECT_FLOAT_EQ(list->Position(), 1) << "as far as there are rows";
  list->ScrollTo(0, 0.5f, Easing::ExponentialInOut);
  Frames(1, 0.1);
  EXPECT_GT(list->Position(), 0.9f);
  Frames(1, 0.15);
  // After 0.1 and 0.15 seconds half of the 0.5 is over, where this easing is at its middle.
  EXPECT_NEAR(list->Position(), 0.5f, 0.01f);
  Frames(1, 0.3);
  EXPECT_EQ(list->Position(), 0);
  list->SetPosition(0.5f);
  EXPECT_NEAR(PlaceOf(*list, 2), -0.25f, 1e-4f);
  list->SetVisibleWidth(3);
  // The window is now as wide as all six rows, so nothing is left to scroll and the position
  // counts as the end.
  EXPECT_EQ(list->Position(), 1) << "everything is in sight";
  EXPECT_THROW(list->ScrollTo(6), IndexOutOfRange);
}

TEST_F(ScrollListTest, ItsMarginStaysFreeAtBothEnds) {
  const auto list = NewList(6);
  const float first = PlaceOf(*list, 0);
  list->SetPosition(1);
  const float last = PlaceOf(*list, 5);
  list->margin = 0.2f;
  list->Arrange();
  list->SetPosition(1);
  // The margin pushes the last row inwards by 0.2 at the end of the list, and the first row by as
  // much at the start.
  EXPECT_NEAR(PlaceOf(*list, 5), last - 0.2f, 1e-4f);
  list->ScrollTo(0);
  EXPECT_NEAR(PlaceOf(*list, 0), first + 0.2f, 1e-4f);
}

TEST_F(ScrollListTest, AFingerDragsTheRowsAndTapsThem) {
  const auto list = NewList(6);
  Words tapped;
  for (const auto& row : list->Rows()) {
    row->changed.Add([&](const Ref<Control>& used) { tapped.push_back(used->Text()); });
  }
  // 360 pixels make one unit here, so 90 pixels to the right of the middle is the middle of the
  // second visible row.
  const Vector2 middle = Finger::PixelOf("Master/List"), onSecond = middle + Vector2(90, 0);
  finger.Tap(onSecond);
  Wait();
  finger.Press(onSecond);
  finger.MoveTo(onSecond - Vector2(180, 0), 5);
  Frames(6);
  EXPECT_NEAR(list->Position(), 0.25f, 0.001f) << "the row stays below the finger";
  // The finger rests before it lifts, so the list has no speed left to glide on with. The tap
  // below then finds row 2 at the place where row 1 was.
  Frames(30);
  finger.Lift();
  Wait();
  EXPECT_EQ(tapped, Words{"1"}) << "a drag is no tap";
  finger.Tap(onSecond);
  Wait();
  EXPECT_EQ(tapped, (Words{"1", "2"}));
  finger.Drag(middle, middle + Vector2(0, 100));
  Wait();
  const float before = list->Position();
  finger.Drag(middle, middle - Vector2(100, 0), 4);
  Wait();
  const float atLift = list->Position();
  Frames(10);
  const float gliding = list->Position();
  EXPECT_GT(gliding, atLift) << "it glides on";
  finger.Press(middle);
  Frames(10);
  EXPECT_EQ(list->Position(), gliding) << "until it is pressed";
  EXPECT_GT(atLift, before);
}

TEST_F(ScrollListTest, TheWheelMovesTheListBelowTheMouse) {
  const auto list = NewList(6), other = NewList(6);
  other->object->SetLocalPosition({0, 0.5f, 0});
  const auto turn = [&](float notches) {
    InputSource::MouseWheel(notches);
    Frames(10);
    return list->Position();
  };
  EXPECT_EQ(turn(-1), 0) << "the mouse is elsewhere";
  InputSource::MouseMoved(Finger::PixelOf("Master/List"));
  // One notch is 0.25 units of the 2 that can be scrolled, which is half a row. With snapping, a
  // notch moves by a whole row.
  EXPECT_FLOAT_EQ(turn(-1), 0.125f);
  // Three notches back would go beyond the start, where the list stops.
  EXPECT_EQ(turn(3), 0);
  list->snaps = true;
  EXPECT_FLOAT_EQ(turn(-1), 0.25f) << "a row";
  EXPECT_EQ(other->Position(), 0);
}

TEST_F(ScrollListTest, ItMayBeFilledAnewOrDestroyedBelowTheFinger) {
  const auto list = NewList(6);
  list->snaps = true;
  const Vector2 middle = Finger::PixelOf("Master/List");
  // Runs the given change between the two halves of one drag, while the finger is still down, so
  // the row it pressed may be gone when it moves on.
  const auto dragWhile = [&](const std::function<void()>& meddle) {
    finger.Press(middle);
    finger.MoveTo(middle - Vector2(90, 0), 5);
    Frames(4);
    meddle();
    finger.MoveTo(middle - Vector2(180, 0), 5);
    finger.Lift();
    Wait();
    Frames(20);
  };
  dragWhile([&] { list->Clear(); });
  EXPECT_EQ(list->Count(), 0);
  const auto refill = [&] {
    list->Clear();
    for (int i = 0; i < 4; ++i) {
      // Only a tap sets this off; the drag that goes on over the new rows must not destroy the
      // list.
      list->AddCopy(original, "new")->changed.Add([&](const Ref<Control>&) { Destroy(list->object); });
    }
  };
  refill();
  Frames();
  dragWhile(refill);
  EXPECT_EQ(Texts(*list), "newnewnewnew");
  EXPECT_GT(list->Position(), 0) << "the finger goes on dragging";
  finger.Tap(middle);
  Wait();
  EXPECT_FALSE(list) << "destroyed by the handler of its own row";
  const auto other = NewList(6);
  dragWhile([&] { Destroy(other->object); });
  EXPECT_FALSE(other);
}

TEST_F(ScrollListTest, ASnappingListRestsAtARowAndTellsWhich) {
  const auto list = NewList(6);
  list->snaps = true;
  Words snapped;
  list->snapped.Add([&](const Ref<Control>& row) { snapped.push_back(row->Text()); });
  finger.Drag("Master/List", {-130, 0}, 60);
  Wait();
  Frames(20);
  // 130 pixels are about 0.36 units, or 0.72 of a row, so row 1 is the nearest one to rest at.
  EXPECT_FLOAT_EQ(list->Position(), 0.25f);
  EXPECT_EQ(snapped, Words{"1"});
  list->fingerScrolls = false;
  finger.Drag("Master/List", {-130, 0});
  Wait();
  EXPECT_FLOAT_EQ(list->Position(), 0.25f);
}

TEST_F(ScrollListTest, AFlickTurnsAPage) {
  // The pattern is resized before NewList copies it; every row is then as wide as the window set
  // below, and makes a page.
  original->Get<ListButton>()->SetSize({3.5f, 1});
  const auto list = NewList(4);
  list->SetSize({3.5f, 1});
  list->snaps = true;
  Words snapped;
  list->snapped.Add([&](const Ref<Control>& row) { snapped.push_back(row->Text()); });
  for (const float way : {-180, -180, 180}) {  // a seventh of a page
    finger.Drag("Master/List", {way, 0}, 8);
    Wait();
    Frames(20);
  }
  finger.Drag("Master/List", {-180, 0}, 120);
  Wait();
  Frames(20);
  // The three quick drags go to page 1, to 2 and back to 1. The slow one covers the same way but
  // returns to page 1, which is told again.
  EXPECT_EQ(snapped, (Words{"1", "2", "1", "1"})) << "a slow drag falls back";
}

TEST_F(ScrollListTest, RowsTakeTapsOnlyInsideTheWindow) {
  const auto list = NewList(0);
  list->isVertical = true;
  list->SetSize({0.5f, 0.3f});
  for (const auto* text : {"0", "1", "2"}) list->AddCopy(original, text);
  Frames();
  // The window's top is at 0.15 and a row is 0.2 high, so the first row's middle is at 0.05 and
  // the second's at -0.15.
  EXPECT_NEAR(list->Row(0)->object->Position().y, 0.05f, 1e-4f) << "one below the other";
  EXPECT_NEAR(list->Row(1)->object->Position().y, -0.15f, 1e-4f);
  Words tapped;
  for (const auto& row : list->Rows()) {
    row->changed.Add([&](const Ref<Control>& used) { tapped.push_back(used->Text()); });
  }
  // The window ends 54 pixels below its middle, in the middle of the second row.
  const Vector2 middle = Finger::PixelOf("Master/List");
  // 36 pixels down is row 1 inside the window. 72 is still row 1 and 126 is row 2, but both lie
  // below the window's edge and must not count.
  for (const float below : {36, 72, 126}) {
    finger.Tap(middle - Vector2(0, below));
    Wait();
  }
  EXPECT_EQ(tapped, Words{"1"});
  finger.Drag(middle, middle + Vector2(0, 72), 40);
  Wait();
  // The content is 0.6 high in a window of 0.3. The finger's 72 pixels are 0.2 units, two thirds
  // of what can be scrolled.
  EXPECT_GT(list->Position(), 0.3f);
}

}  // namespace
