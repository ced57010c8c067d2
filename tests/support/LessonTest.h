// A test of what the tutorial does, by a player who follows it.
#pragma once

#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "support/GameTest.h"

class LessonTest : public GameTest {
 protected:
  static int Step() { return Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex; }

  // The title of the dialogue that waits for the player; empty when nobody speaks.
  static std::string Asked() {
    return Menu<TabBar>()->IsDialogueActive() ? Menu<DialoguePopups>()->dpwTitleText->Text() : "";
  }
  static bool IsAsked(std::string_view title) {
    return FramesUntil([&] { return Asked() == title; }, 10);
  }
  static void Agree() {
    Frames(60);  // to read it
    Tap("DialoguePopup/ScreenBottomAlign/DPW_1BTN_Main");
  }

  static bool IsUp(std::string_view popup) {
    const auto found = Find(popup);
    return found && found->IsActive();
  }
  static bool IsPointedAt(std::string_view popup) {
    const bool isUp = FramesUntil([&] { return IsUp(popup); }, 10);
    Frames(30);
    return isUp;
  }
  static void TapPointer(std::string_view popup) {
    Tap(fmt::format("{}/RTP_Pointer/RTP_Align/RTP_Okay", popup));
  }
};
