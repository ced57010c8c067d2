/*
 * Checks a bar that shows a value between 0 and 1 by the width of its plate and the place of its
 * bulge. Values are set at once or approached over time, and Init has to run before either shows.
 */
#include "shell/BulgeBar.h"
#include "support/InterfaceTest.h"

namespace {

class BulgeBarTest : public InterfaceTest {
 protected:
  Ref<Button> plate = Put("Bar"), bulge = Put("Bulge", {2, 0.01f, -0.1f}, plate->object);
  Ref<BulgeBar> bar = plate->object->Add<BulgeBar>();

  BulgeBarTest() {
    plate->SetSize({2, 0.1f});
    plate->layers = {bulge};
  }
};

TEST_F(BulgeBarTest, ItsWidthAndItsBulgeShowTheValue) {
  bar->SetValue(0.5f);
  EXPECT_FLOAT_EQ(plate->Size().x, 2) << "not set up yet";
  bar->Init();
  bar->SetValue(0.25f);
  // Measuring the plate again at this point would make 0.5 the full width, and the value of 7
  // below could not bring back 2.
  bar->Init();  // a second time does nothing
  EXPECT_FLOAT_EQ(plate->Size().x, 0.5f);
  EXPECT_EQ(bulge->object->LocalPosition(), Vector3(0.5f, 0.01f, -0.1f));
  bar->SetValue(7);
  EXPECT_FLOAT_EQ(plate->Size().x, 2);
}

TEST_F(BulgeBarTest, ItMovesToAValueInTime) {
  const struct {
    const char* what;
    float from, to, atHalfTime, atEnd;
  } cases[] = {{"up", 0.2f, 0.6f, 0.4f, 0.6f},
               {"down, at once", 0.6f, 0.2f, 0.2f, 0.2f},
               {"past the end, in the whole time", 0.5f, 3, 0.75f, 1}};
  // This frame sets the length of a step before Start is called; seven more frames are then
  // expected to reach the half-way value.
  bar->Init();
  Frames(1, 1.0 / 16);
  for (const auto& each : cases) {
    bar->SetValue(each.from);
    bar->Start(bar->LerpOverTime(1, each.to));
    Frames(7, 1.0 / 16);
    EXPECT_FLOAT_EQ(bar->currentValue, each.atHalfTime) << each.what;
    Frames(10, 1.0 / 16);
    EXPECT_FLOAT_EQ(bar->currentValue, each.atEnd) << each.what;
    EXPECT_FALSE(bar->isLerping) << each.what;
  }
  bar->SetValue(0);
  bar->Start(bar->LerpOverTime(1, 1));
  Frames(7, 1.0 / 16);
  // Stopping at 0.5 must hold, although the ten frames that follow would have been enough to reach
  // 1.
  bar->StopLerp();
  Frames(10, 1.0 / 16);
  EXPECT_FLOAT_EQ(bar->currentValue, 0.5f) << "it stays where it was stopped";
}

TEST_F(BulgeBarTest, OneWithoutABulgeSaysSoAndStaysAsItIs) {
  plate->layers.clear();
  bar->Init();
  bar->SetValue(0.5f);
  EXPECT_TRUE(Logged("BULGE BAR MISSING LAYERS FOR A BULGE"));
  EXPECT_FLOAT_EQ(plate->Size().x, 2);
}

}  // namespace
