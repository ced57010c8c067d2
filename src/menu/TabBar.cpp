#include "menu/TabBar.h"

#include "engine/Log.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/ServerManager.h"

void TabBar::UpdateTabBar() {
  Achievements::Validate({"money"});
  NotBuilt("MenuInterface::UpdateTabBar");
}

void TabBar::RefreshTabBarName() {
  const auto& chosen = ServerManager::Session->UserName;
  if (chosen && !chosen->empty()) Player::Instance()->playerName = *chosen;
  NotBuilt("MenuInterface::RefreshTabBarName");
}
