/*
 * Fills, opens and leaves the profile screen. Name and rank number are copied from texts that the
 * tab bar and the rank display hold, so those must be filled first, while the progress is counted
 * from the achievements. The first opening also rearranges the panel for good. Leaving destroys
 * the lists, sets the menu mode again and hands over to the landing screen.
 */
#include "menu/ProfileScreen.h"

#include "device/AudioHandler.h"
#include "device/WebPages.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "events/RankDisplay.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "profile/Achievements.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "state/GameFlow.h"
#include "state/Ranks.h"

void ProfileScreen::OpenProfile() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  Menu<Ribbons>()->RemoveScrollList();
  Menu<Ribbons>()->DestroyRibbon();  // and the store's window
  Menu<ScreenRequests>()->RequestUI("ProfileUI");
  // Follows DestroyRibbon, which would lift the lock, and precedes the change of mode, since the
  // lock picks its target by the current game mode.
  Menu<Ribbons>()->LockInputBehindRibbon(true);
  GameFlow::SetGameMode(GameMode::Profile);

  profileFriendBlock->SetActive(true);
  profile_Username_Text->SetText(Menu<TabBar>()->tabUsername->Text());
  profile_RankNumber_Text->SetText(Menu<RankDisplay>()->rankNumber->Text());
  // Ranks count from 1 and titles from 0, so the text "7" picks entry 6. The text must begin with
  // a number that has a title.
  profile_RankName_Text->SetText(
      Ranks::RANKTITLES[std::stoi(Menu<RankDisplay>()->rankNumber->Text()) - 1].longName);
  ShowProgress();
  // The exchange lets the resizing run once; a second run would triple the tripled width.
  if (!std::exchange(profileResized, true)) ResizeProfileButtons();
}

void ProfileScreen::ShowProgress() {
  const auto& achievements = Achievements::Container();
  const auto unlocked =
      static_cast<float>(std::ranges::count_if(achievements, &LocalAchievement::isUnlocked));
  // At least 1, so that an empty list gives 0% and "0/1" instead of a division by zero. With 12 of
  // 48 unlocked the bar gets 0.25 and the texts read "25%" and "12/48".
  const auto total = std::max(static_cast<float>(achievements.size()), 1.0f);
  profileProgressBar->Init();
  profileProgressBar->SetValue(unlocked / total);
  profile_Percentage_Text->SetText(fmt::format("{:.0f}%", std::round(unlocked / total * 100)));
  profile_Ratio_Text->SetText(fmt::format("{:.0f}/{:.0f}", unlocked, total));
}

void ProfileScreen::ResizeProfileButtons() {
  const Ref<SceneObject> screen = profilePanel->object, section = screen->Find("Profile_Achievements");
  const auto moveAcross = [](const Ref<SceneObject>& part, float x) {
    part->SetLocalPosition(WithX(part->LocalPosition(), x));
  };
  // Cancels the section's own shift: in a section at x = -200, a part at 200 stands in the middle
  // of the screen.
  const float middle = -section->LocalPosition().x;

  const auto tab = section->Find("Button_Profile_Achievements");
  const auto button = tab->Get<Button>();
  const Vector2 size = button->Size();
  moveAcross(tab, middle);
  Log::Info("The profile's buttons are {} wide.", size.x);
  // A button 100 wide becomes 300 wide, so its caps belong at 150 and -150. They are placed with
  // the size read before this call.
  button->SetSize({3 * size.x, size.y});

  const auto rightCap = screen->Find("Profile_Challenges/Button_Profile_Challenges/Button_Cap");
  const auto leftCap = tab->Find("Button_Cap");
  // The cap changes its parent before it is moved, as its place is local, and before its old block
  // is switched off below, or it would vanish too.
  rightCap->SetParent(tab);
  moveAcross(rightCap, 1.5f * size.x);
  moveAcross(leftCap, -1.5f * size.x);

  screen->Find("Profile_AddFriends")->SetActive(false);
  screen->Find("Profile_Challenges")->SetActive(false);
  // OpenProfile switches this block on each time, so its sprite is hidden rather than the block
  // switched off.
  profileFriendBlock->Get<Sprite>()->Hide(true);
  section->Find("Profile_ToggleState_Achievements/SU_OverlayBackground")->SetActive(false);
  moveAcross(section->Find("Icon_Leaderboards"), middle);
}

// The list becomes currentSelectionRibbon, which ProfileBack destroys.
void ProfileScreen::ProfileFinishedOpening() { Menu<Ribbons>()->SpawnAchievementRibbon(); }

void ProfileScreen::OpenFacebookArmory() { WebPages::Open("Maker"); }

void ProfileScreen::ProfileBack() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  Destroy(Menu<Ribbons>()->currentSelectionRibbon);
  Menu<Ribbons>()->LockInputBehindRibbon(false);
  GameFlow::SetGameMode(GameMode::Menu);
  for (const char* const list : {"LeaderboardEventScrollPrefab(Clone)", "LeaderboardPackScrollPrefab(Clone)",
                                 "LeaderboardResultScrollPrefab(Clone)"}) {
    Destroy(Find(list));
  }
  leaderBoardResultPack = 1;
  leaderBoardResultLadder = 0;
  Menu<LandingScreen>()->OpenLandingUI();
}

Routine ProfileScreen::LeaderboardBackWithFade() {
  // Waits for the cover, so that the change of screens happens behind it.
  co_await Menu<Fades>()->CoverScreen();
  ProfileBack();
}

OPERATIONS(ProfileScreen, OpenFacebookArmory, OpenGameCircleProfile, OpenPlayGames, ProfileBack,
           LeaderboardBackWithFade)
