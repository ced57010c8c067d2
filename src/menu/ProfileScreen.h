// The player's name, rank and achievements.
#pragma once

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "screens/controls/BulgeBar.h"
#include "state/MenuDriver.h"

class ProfileScreen : public virtual MenuDriver {
 public:
  Bound<Panel> profilePanel{Screens, "ProfileUI"};
  Bound<SpriteText> profile_Username_Text{Screens, "ProfileUI/Profile_Achievements/Profile_Username"};
  Bound<SpriteText> profile_RankNumber_Text{Screens, "ProfileUI/Profile_Achievements/Profile_Rank_Number"};
  Bound<SpriteText> profile_RankName_Text{Screens, "ProfileUI/Profile_Achievements/Profile_Rank"};
  Bound<SpriteText> profile_Ratio_Text{Screens, "ProfileUI/Profile_Achievements/Profile_Achievements_Ratio"};
  Bound<SpriteText> profile_Percentage_Text{Screens,
                                            "ProfileUI/Profile_Achievements/Profile_Rank_Percentage"};
  Bound<BulgeBar> profileProgressBar{Screens, "ProfileUI/Profile_Achievements/Achievements_BulgeBar_1"};
  Bound<SceneObject> profileFriendBlock{Screens, "ProfileUI/OfflineFriendBlock"};

  bool profileResized = false;

  void OpenProfile();
  void ResizeProfileButtons();  // one wide button for the achievements
  void ProfileFinishedOpening();

  // From the profile and the leaderboards to the landing screen.
  void ProfileBack();
  Routine LeaderboardBackWithFade();

  void OpenFacebookArmory();  // the maker's page in the browser
  void OpenGameCircleProfile() {}
  void OpenPlayGames() {}

  HAS_OPERATIONS(ProfileScreen)

 private:
  void ShowProgress();  // of the achievements

  // With which the leaderboards begin.
  static inline int leaderBoardResultPack = 1;
  static inline int leaderBoardResultLadder = 0;  // within it
};
