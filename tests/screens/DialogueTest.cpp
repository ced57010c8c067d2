/*
 * Tests the popups through which characters and news speak to the player: the dialogue with one or
 * two answers, the large popup and the speech bubble. Each test opens one through the menu, waits
 * for it to settle, taps it by its scene path and then looks at what was closed, called or left
 * standing. The order matters throughout: a popup has to be closed before its callback runs, since
 * that callback may open another.
 */
#include "catalogue/RangePacks.h"
#include "engine/input/Finger.h"
#include "game/MenuInterface.h"
#include "game/SpawnedRangeHandler.h"
#include "range/RangeState.h"
#include "screens/popups/Popups.h"
#include "state/RangeRunState.h"
#include "support/GameTest.h"
#include "support/Given.h"

namespace {

class DialogueTest : public GameTest {
 protected:
  void SetUp() override {
    StartGame();
    menu = MenuInterface::selfReference;
  }

  // Popups need some frames to open and close, so a check or a tap right after a call could come
  // too early.
  static void Wait() { Frames(15); }
  void Tap(std::string_view path) {
    finger.Tap(path);
    Wait();
  }
  void TapAnswer(std::string_view button) {
    Tap(fmt::format("Pop-Ups/DialoguePopup/ScreenBottomAlign/{}", button));
  }

  Ref<MenuInterface> menu;
  Finger finger;
};

TEST_F(DialogueTest, AnAnswerClosesItAndThenCallsItsOperation) {
  // An answer names its operation as text. The empty one has nothing to call.
  menu->ShowDialoguePopup({.name = "Katie",
                           .text = "Do you want to see it?",
                           .title = "New guns",
                           .instruction = "Answer her.",
                           .first = {"No", ""},
                           .second = {"Yes", "DebugShowGenericLargePopup"},
                           .image = "shopgirl"});
  Wait();
  // Name and title are shown in capitals, the text and the instruction as they were given.
  EXPECT_EQ(menu->dpwName->Text(), "KATIE");
  EXPECT_EQ(menu->dpwTitleText->Text(), "NEW GUNS");
  EXPECT_EQ(menu->dpwText->Text(), "Do you want to see it?");
  EXPECT_EQ(menu->dpwInstText->Text(), "Answer her.");
  EXPECT_EQ(menu->characterMaterial->texture, RangePacks::GetCharacterTexture("shopgirl"));

  TapAnswer("DPW_1BTN_Main");  // hidden: there are two answers
  EXPECT_TRUE(menu->dpwPopup->object->IsActive());
  TapAnswer("DPW_2BTN_Right");
  EXPECT_FALSE(menu->dpwPopup->object->IsActive());
  // The flag is down although the large popup, opened by the answer's operation, is up by now.
  EXPECT_FALSE(Popups::popUpActive);
  EXPECT_TRUE(menu->IsGLPActive());
}

TEST_F(DialogueTest, ThePlaneComesWithThePilotAndThePurchaseWithItsItem) {
  StoreItem licence;
  licence.descriptionOfItem = "Use any pistol.";
  // Sets both to 25, so the player owns exactly the price.
  licence.coinPriceOfItem = Player::CoinsOwned() = 25;
  // The dialogue holds the address of licence, which therefore has to outlive it.
  Dialogue dialogue{.name = "Pilot",
                    .text = "",
                    .title = "",
                    .instruction = "",
                    .first = {"Okay", ""},
                    .second = {},
                    .image = "pilot",
                    .alternatePurchase = &licence};
  menu->ShowDialoguePopup(dialogue);
  Wait();
  EXPECT_FALSE(menu->dpwPlane->IsHidden());
  EXPECT_TRUE(menu->dpwPurchaseObject->IsActive());
  EXPECT_EQ(menu->dpwPurchaseText->Text(), "Use any pistol.");
  EXPECT_EQ(menu->dpwPurchasePrice->Text(), "25");

  // The same dialogue is shown again without closing it first, so the plane and the purchase must
  // be put away by the new call and not by a closing.
  dialogue.image = "training";
  dialogue.alternatePurchase = nullptr;
  menu->ShowDialoguePopup(dialogue);
  Wait();
  EXPECT_TRUE(menu->dpwPlane->IsHidden());
  EXPECT_FALSE(menu->dpwPurchaseObject->IsActive());
}

TEST_F(DialogueTest, AnIconStandsAtItsMarkUntilTheDialogueCloses) {
  menu->ShowDialoguePopup({.name = "",
                           .text = "I'll spot you   $      15,500.",
                           .title = "",
                           .instruction = "",
                           .first = {"Okay", ""},
                           .second = {},
                           .image = "shopgirl"});
  // Works on the text that is already shown, so it has to follow ShowDialoguePopup.
  menu->ParseCashIcon();
  Wait();
  const Ref<SceneObject> holder = menu->dpwText->object->Parent();
  const Ref<SceneObject> icon = holder->Find("SelfDestruct_CashIcon(Clone)");
  ASSERT_TRUE(icon);
  EXPECT_EQ(icon->Position(), menu->dpwText->PlaceOf(16));
  TapAnswer("DPW_1BTN_Main");
  // The reference turns false once its object is destroyed.
  EXPECT_FALSE(icon);
}

TEST_F(DialogueTest, ALargePopupCallsBackOnceAndMayReturn) {
  int calls = 0;
  // The callback opens the same popup again while the first is being answered. If closing came
  // after the callback, it would take "Two" down with it. The second call brings no callback, so
  // the next tap must leave calls at 1.
  menu->ShowGenericLargePopup("NEWS", "One", [&] {
    ++calls;
    menu->ShowGenericLargePopup("NEWS", "Two");
  });
  Wait();
  Tap("Pop-Ups/GenericLargePopup/ScreenBottomAlign/GLP_1BTN_Main");
  EXPECT_EQ(calls, 1);
  EXPECT_TRUE(menu->IsGLPActive());
  EXPECT_EQ(menu->glpText->Text(), "Two");
  Wait();
  Tap("Pop-Ups/GenericLargePopup/ScreenBottomAlign/GLP_1BTN_Main");
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(menu->IsGLPActive());
}

TEST_F(DialogueTest, ASpeechBubbleCallsBackWhenATapClosedIt) {
  constexpr std::string_view Bubble = "Pop-Ups/SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText";
  int calls = 0;
  menu->CreateSpeechBubble("Nice work.", "Katie", "shopgirl", [&] { ++calls; });
  Wait();
  EXPECT_EQ(menu->speechName->Text(), "KATIE");
  EXPECT_EQ(calls, 0);
  Tap(Bubble);
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(menu->speechPopup->object->IsActive());

  // Shown without a callback, the bubble must not fall back on the one from before.
  menu->CreateSpeechBubble("Go on.", "Katie", "shopgirl");
  Wait();
  Tap(Bubble);
  EXPECT_EQ(calls, 1);
}

TEST_F(DialogueTest, TheRunEndsWhenTheRivalHasBeenAnswered) {
  const auto range = NewObject("Range")->Add<SpawnedRangeHandler>();
  Given(RangeState::CURRENTRANGEHANDLER) = range;
  range->run.rangeIsActive = true;
  // Aiming is allowed first, so that finding it off later is the speech's doing.
  RangeRunState::AllowAiming(true);
  menu->EndFirstPaidWithSpeech();
  Wait();
  EXPECT_FALSE(RangeRunState::CONTROLSENABLED);
  // The speech takes the controls away at once, but the run goes on until the answer is tapped.
  EXPECT_TRUE(range->run.rangeIsActive);
  TapAnswer("DPW_1BTN_Main");
  EXPECT_FALSE(range->run.rangeIsActive);
}

}  // namespace
