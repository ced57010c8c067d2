/*
 * Runs the bar with the weapon's name, coins, prize money and player title, and leads from it into
 * the store. UpdateTabBar refreshes the numbers and, through findWeaponName, starts a routine that
 * alternates the weapon's name with its ammunition, camouflage and scope while the menu is up.
 * Both store operations meet in EnterStore; from a range the store opens only after
 * RangeStoreDelay has seen the player leave.
 */
#include "menu/TabBar.h"

#include "catalogue/CamouflageTables.h"
#include "catalogue/UpgradeTables.h"
#include "engine/object/Flag.h"
#include "engine/object/Operations.h"
#include "engine/time/Time.h"
#include "menu/MenuInterface.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/ServerManager.h"
#include "profile/StorageManager.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/RanksAndLists.h"

namespace {

constexpr Vector3 AmmoBoxGap{0.03f, 0, 0};

std::string AmmunitionOf(const WeaponConfig& config) {
  const auto& upgrades = UpgradeTables::ATTRIBUTEUPGRADES;
  // With four upgrades this tests 3, 2 and 1. An empty result means nothing to show, and the cycle
  // passes over it.
  for (int i = upgrades.Length() - 1; i > 0; --i) {  // the first upgrade is no ammunition
    if (config.ammunitionUpgrade == upgrades[i]->shortNameOfItem) return upgrades[i]->nameOfItem;
  }
  return "";
}

std::string CamouflageOf(const WeaponConfig& config) {
  for (const Row<StoreItem> camouflage : CamouflageTables::STOREITEMS) {
    if (config.camouflageTexture == camouflage->shortNameOfItem) return camouflage->nameOfItem;
  }
  return "";
}

std::string FittedScope() {
  const Row<Attachment> scope = ActiveEquipment::ACTIVESCOPE;
  return scope && scope->nameOfItem != "None" ? scope->nameOfItem : "";
}

}  // namespace

void TabBar::OpenTabBar() {
  DebugLog("Attempt Open Tab Bar");
  if (tabBarShowing) return DebugLog(" Tab bar is already showing");
  const auto menu = MenuInterface::selfReference;
  // An ammo box already on show is left where it is.
  if (!menu->IsAmmoBoxShowing()) menu->ShowAmmoBoxUI(tabBarAmmoBox->Position(), AmmoBoxGap, tabBarAmmoBox);
  UpdateTabBar();
  tabBarPanel->BringIn();
  tabBarShowing = true;
}

void TabBar::CloseTabBar() {
  DebugLog("Attempt Close Tab Bar");
  // Reads the old state and clears it in one step, so a second close does nothing.
  if (!std::exchange(tabBarShowing, false)) return;
  tabBarPanel->Dismiss();
}

void TabBar::UpdateTabBar(bool save, bool updateRank) {
  const auto menu = MenuInterface::selfReference;
  // Read before SaveRankInformation is started, so that a coin added there doesn't enter this
  // number.
  const int coins = Player::CoinsOwned();  // a promotion's coin is counted when it is collected
  Achievements::Validate({"money"});
  if (updateRank) Start(menu->SaveRankInformation());
  DebugLog(" Player was saving here | removed due to Memory allocation exertion ");
  if (save) Player::Save();
  tabBarWeaponName->SetText(findWeaponName());
  menu->SetTabBarCoinText(coins);
  // Prize money not yet counted out is held back: 500 owned with 120 uncounted shows 380.
  menu->SetTabBarMoneyText(Player::PrizeMoneyOwned() - menu->UncountedPrize());
}

void TabBar::RefreshTabBarName() {
  const auto player = Player::Instance();
  const auto& chosen = ServerManager::Session->UserName;
  // A missing or empty session name leaves the player's present name alone.
  if (chosen && !chosen->empty()) player->playerName = *chosen;
  const std::string& title = RanksAndLists::RANKTITLES[RankDisplay::StoredRank()].shortName;
  tabUsername->SetText(fmt::format("{} {}", title, player->playerName));
  DebugLog("Title bar name reset to {}", tabUsername->Text());
}

std::string TabBar::findWeaponName() {
  const auto config = StorageManager::weaponConfig;
  if (!config || !ActiveEquipment::ACTIVEWEAPON) return "WELCOME!";
  // Filled before the cycle starts. A cycle already running reads this same member, so it picks up
  // new equipment without a restart.
  weaponDescriptionModes = {AmmunitionOf(*config), CamouflageOf(*config), FittedScope()};
  if (!isCyclingTabText) Start(cylePossibleExtension());
  return ActiveEquipment::ACTIVEWEAPON->nameOfItem;
}

Routine TabBar::cylePossibleExtension() {
  // Lives as long as the routine. findWeaponName tests isCyclingTabText so as not to start a
  // second cycle that would write to the same label.
  const Flag cycling(isCyclingTabText);
  // The mode is tested only between passes, so a pass under way when the player leaves the menu
  // still finishes before the plain name is put back.
  while (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    for (size_t i = 0; i < weaponDescriptionModes.size(); ++i) {
      const std::string mode = weaponDescriptionModes[i];
      if (mode.empty()) {
        // Even an empty description waits a frame; if all three were empty, the loop would
        // otherwise spin without ever giving up control.
        co_await NextFrame();
        continue;
      }
      tabBarWeaponName->SetText(fmt::format("{} {}", ActiveEquipment::ACTIVEWEAPON->nameOfItem, mode));
      co_await Seconds(5);
    }
  }
  tabBarWeaponName->SetText(ActiveEquipment::ACTIVEWEAPON->nameOfItem);
}

std::string TabBar::GetGunNicknameLevel() const {
  return fmt::format("Super Uber {}: 1", ActiveEquipment::ACTIVEWEAPON->nameOfItem);
}

void TabBar::TabBarHideBack() {
  isTabBackHidden = true;
  tabBarBackBtn->Hide(true);
  tabBarBackArrow->Hide(true);
  tabBarBackHidden->Hide(false);
}

void TabBar::TabBarShowBack() {
  isTabBackHidden = false;
  tabBarBackBtn->Hide(false);
  tabBarBackArrow->Hide(false);
  tabBarBackHidden->Hide(true);
}

void TabBar::SetTabBarBackText(const std::string& newText) { tabBarBackBtn->SetText(newText); }

void TabBar::TabBarStore() {
  // DialogueOpenStore is the way in from a dialogue: it closes the popup itself and goes straight
  // to EnterStore, past this test.
  if (IsDialogueActive() || MenuInterface::selfReference->IsGLPActive()) {
    return DebugLog("DialogueInput Only");
  }
  EnterStore();
}

void TabBar::DialogueOpenStore() {
  MenuInterface::selfReference->dpwPopup->object->SetActive(false);
  EnterStore();
}

void TabBar::EnterStore() {
  const auto menu = MenuInterface::selfReference;
  if (menu->progMergePanel->object->IsActive() || menu->startingRangeLock ||
      menu->timegatePopup->object->IsActive()) {
    return;
  }
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) menu->OnCertificateColliderInput();
  if (IsRange(GameFlow::CURRENTGAMEMODE)) {
    // The store can't open on top of a range, so the routine first leads the player out.
    Start(RangeStoreDelay());
  } else {
    menu->OpenStore();
  }
}

Routine TabBar::RangeStoreDelay() {
  const auto menu = MenuInterface::selfReference;
  if (!menu->tutorialHandler->IsTutorialEnded()) co_return;
  menu->IsAnimatedResultsActive() ? menu->ResultNext() : menu->TabBarBack();
  // A ladder's award or a question may hold the player back.
  constexpr double Patience = 3;  // seconds
  // If exactReal is 100 now, the wait ends at 103 at the latest. A player still on a range by then
  // stays there and no store opens.
  const double end = Time::exactReal + Patience;
  co_await Until([end] { return !IsRange(GameFlow::CURRENTGAMEMODE) || Time::exactReal > end; });
  if (IsRange(GameFlow::CURRENTGAMEMODE)) co_return;
  co_await Until([] { return !Menu<Fades>()->GetFadedOut(); });
  // Goes through TabBarStore again, so a dialogue that appeared during the wait still blocks the
  // store. The mode is no longer a range, so this doesn't start another delay.
  TabBarStore();
}

bool TabBar::IsDialogueActive() const { return MenuInterface::selfReference->dpwPopup->object->IsActive(); }

bool TabBar::IsTutorialPopupActive() const {
  const auto menu = MenuInterface::selfReference;
  return menu->rangeTutorialPopup->object->IsActive() || menu->rangeTutorialPopupThin->object->IsActive() ||
         IsDialogueActive();
}

void TabBar::DebugIsTutorialPopupActive() const {
  DebugLog("{}", IsTutorialPopupActive() ? "True" : "False");
}

Routine TabBar::CheckTutorialActivationAfterFrame() {
  co_await NextFrame();
  MenuInterface::selfReference->tutorialHandler->CheckActivation();
}

OPERATIONS(TabBar, TabBarStore, DialogueOpenStore)
