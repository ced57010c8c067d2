#include "menu/TabBar.h"

#include "engine/Log.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/ServerManager.h"

void TabBar::RefreshTabBarName() {
  const auto& chosen = ServerManager::Session->UserName;
  if (chosen && !chosen->empty()) Player::Instance()->playerName = *chosen;
  NotBuilt("MenuInterface::RefreshTabBarName");
}

void TabBar::OpenTabBar() { NotBuilt("MenuInterface::OpenTabBar"); }

void TabBar::CloseTabBar() { NotBuilt("MenuInterface::CloseTabBar"); }

std::string TabBar::findWeaponName() {
  NotBuilt("MenuInterface::findWeaponName");
  return {};
}

Routine TabBar::cylePossibleExtension() {
  NotBuilt("MenuInterface::cylePossibleExtension");
  co_return;
}

std::string TabBar::GetGunNicknameLevel() const {
  NotBuilt("MenuInterface::GetGunNicknameLevel");
  return {};
}

void TabBar::TabBarHideBack() { NotBuilt("MenuInterface::TabBarHideBack"); }

void TabBar::TabBarShowBack() { NotBuilt("MenuInterface::TabBarShowBack"); }

void TabBar::SetTabBarBackText(const std::string& newText) { NotBuilt("MenuInterface::SetTabBarBackText"); }

void TabBar::TabBarStore(bool checkForDialogue) { NotBuilt("MenuInterface::TabBarStore"); }

void TabBar::DialogueOpenStore() { NotBuilt("MenuInterface::DialogueOpenStore"); }

Routine TabBar::RangeStoreDelay() {
  NotBuilt("MenuInterface::RangeStoreDelay");
  co_return;
}

bool TabBar::IsDialogueActive() const {
  NotBuilt("MenuInterface::IsDialogueActive");
  return {};
}

bool TabBar::IsTutorialPopupActive() const {
  NotBuilt("MenuInterface::IsTutorialPopupActive");
  return {};
}

void TabBar::DebugIsTutorialPopupActive() const { NotBuilt("MenuInterface::DebugIsTutorialPopupActive"); }

Routine TabBar::CheckTutorialActivationAfterFrame() {
  NotBuilt("MenuInterface::CheckTutorialActivationAfterFrame");
  co_return;
}

void TabBar::UpdateTabBar(bool, bool) { NotBuilt("MenuInterface::UpdateTabBar"); }
