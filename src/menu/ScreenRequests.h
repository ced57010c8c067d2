// Brings in one screen after the other.
#pragma once

#include <string_view>

#include "engine/ui/Panel.h"
#include "engine/ui/PanelManager.h"
#include "shell/MenuDriver.h"

class ScreenRequests : public virtual MenuDriver {
 public:
  Bound<SceneObject> deliveryIcon_myGuns{Screens, "MenuUI/ShowcasePanel/BtnStandOpt/MyGuns_DeliveryIcon"};
  Bound<SceneObject> scNxtBtn{Screens, "MenuUI"};
  Bound<SceneObject> friendsMoveButtons{Screens, "FriendsUI/BottomBar_Friends/MoveButtons_Friends"};
  Bound<Panel> FriendUI{Screens, "FriendsUI"};

  Ref<PanelManager> panelManager;

  void RequestUI(std::string_view panelName);
  void OpenUIForScene();  // the screen of the present game mode
  void OpenMenuUI();
  void ShowNewDelivery();  // marks the way to the player's weapons while one hasn't been seen there

  // From the profile and the leaderboards to the landing screen.
  void ProfileBack();
  Routine LeaderboardBackWithFade();

  void DestroyChallengeRibbon();

  HAS_OPERATIONS(ScreenRequests)

 private:
  void OpenUIForShowcase();
};
