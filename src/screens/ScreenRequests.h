// Brings in one screen after the other.
#pragma once

#include <string_view>

#include "engine/audio/SoundListener.h"
#include "engine/ui/Panel.h"
#include "engine/ui/PanelManager.h"
#include "state/MenuDriver.h"

class ScreenRequests : public virtual MenuDriver {
 public:
  Bound<SceneObject> deliveryIcon_myGuns{Screens, "MenuUI/ShowcasePanel/BtnStandOpt/MyGuns_DeliveryIcon"};
  Bound<SceneObject> scNxtBtn{Screens, "MenuUI"};
  Bound<SceneObject> friendsMoveButtons{Screens, "FriendsUI/BottomBar_Friends/MoveButtons_Friends"};
  Bound<Panel> FriendUI{Screens, "FriendsUI"};

  Ref<PanelManager> panelManager;
  Ref<SoundListener> uiListener;  // the menus' ears

  void RequestUI(std::string_view panelName);
  void EnableUIListener(bool isOn);
  void ShowNewDelivery();  // marks the way to the player's weapons while one hasn't been seen there

  void DestroyChallengeRibbon();
};
