/*
 * Keeps the tab bar's weapon name, balances and player title in step with the profile. Opening
 * builds the ammunition row if it isn't there yet and updates the bar before it comes in; later
 * changes reach it through UpdateTabBar. Asking for the weapon's name also collects its extras and
 * starts a routine that shows them in turn, so that routine and the updates write to the same
 * label.
 */
#include "screens/TabBar.h"

#include <algorithm>

#include "catalogue/CamouflageTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "economy/OfferManager.h"
#include "economy/RunPrize.h"
#include "engine/object/Flag.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/backend/ServerManager.h"
#include "screens/AmmoBox.h"
#include "screens/CurrencyCounters.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/Ranks.h"

namespace {

constexpr Vector3 AmmoBoxGap{0.03f, 0, 0};

// Searched from the last upgrade back, so of two with the same short name the later wins. No match
// gives an empty text, which the cycle skips.
std::string AmmunitionOf(const WeaponConfig& config) {
  const auto& upgrades = UpgradeTables::ATTRIBUTEUPGRADES;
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
  // A scope named "None" counts as no scope, just like an empty row.
  return scope && scope->nameOfItem != "None" ? scope->nameOfItem : "";
}

}  // namespace

void TabBar::OpenTabBar() {
  DebugLog("Attempt Open Tab Bar");
  if (tabBarShowing) {
    tabBarWeaponName->SetText(findWeaponName());  // an event may have lent one, or it was given back
    return DebugLog(" Tab bar is already showing");
  }
  const auto box = Menu<AmmoBox>();
  if (!box->IsAmmoBoxShowing()) box->ShowAmmoBoxUI(tabBarAmmoBox->Position(), AmmoBoxGap, tabBarAmmoBox);
  UpdateTabBar();
  tabBarPanel->BringIn();
  tabBarShowing = true;
}

void TabBar::CloseTabBar() {
  DebugLog("Attempt Close Tab Bar");
  if (!std::exchange(tabBarShowing, false)) return;
  tabBarPanel->Dismiss();
}

// With 50 coins and an uncollected award of 20 the bar shows 30, and it never shows fewer than 0
// coins.
void TabBar::UpdateTabBar(bool save, bool updateRank) {
  tabBarWeaponName->SetText(findWeaponName());
  // An award's coins are counted when they are collected. Those of a promotion, too: it is paid below.
  Menu<CurrencyCounters>()->SetTabBarCoinText(
      std::max(Player::CoinsOwned() - OfferManager::AwardToCollect(), 0));
  Menu<CurrencyCounters>()->SetTabBarMoneyText(Player::PrizeMoneyOwned() - RunPrize::Uncounted());
  if (updateRank) SaveRank();
  Achievements::Validate({"money"});
  DebugLog(" Player was saving here | removed due to Memory allocation exertion ");
  // Comes after rank and achievements, so that it also stores what they change.
  if (save) Player::Save();
}

void TabBar::RefreshTabBarName() {
  const auto player = Player::Instance();
  const auto& chosen = ServerManager::Session->UserName;
  if (chosen && !chosen->empty()) player->playerName = *chosen;
  const std::string& title = Ranks::RANKTITLES[RankShown()].shortName;
  tabUsername->SetText(fmt::format("{} {}", title, player->playerName));
  DebugLog("Title bar name reset to {}", tabUsername->Text());
}

// Not a mere query: it refills the extras on each call, and a running cycle picks them up.
// isCyclingTabText keeps a second cycle from starting.
std::string TabBar::findWeaponName() {
  const auto& config = StorageManager::weaponConfig;
  if (!config || !ActiveEquipment::ACTIVEWEAPON) return "WELCOME!";
  weaponDescriptionModes = {AmmunitionOf(*config), CamouflageOf(*config), FittedScope()};
  if (!isCyclingTabText) Start(cylePossibleExtension());
  return ActiveEquipment::ACTIVEWEAPON->nameOfItem;
}

Routine TabBar::cylePossibleExtension() {
  const Flag cycling(isCyclingTabText);
  while (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
    for (size_t i = 0; i < weaponDescriptionModes.size(); ++i) {
      // After a change of weapon the rest of this pass is skipped, and the next pass begins with
      // the new one.
      const bool isPresent = ActiveEquipment::ACTIVEWEAPON == weapon;  // else another was lent meanwhile
      const std::string mode = isPresent ? weaponDescriptionModes[i] : "";
      if (mode.empty()) {
        // Without this wait a weapon with no extras would keep the outer loop turning within one
        // frame and freeze the game.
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

// The button, its arrow and tabBarBackHidden change together with the flag; TabBarShowBack turns
// all four round again.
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

bool TabBar::IsDialogueActive() const { return Menu<DialoguePopups>()->dpwPopup->object->IsActive(); }

// A dialogue counts as a tutorial popup here, so callers needn't ask for it apart.
bool TabBar::IsTutorialPopupActive() const {
  const auto menu = Menu<TutorialPopups>();
  return menu->rangeTutorialPopup->object->IsActive() || menu->rangeTutorialPopupThin->object->IsActive() ||
         IsDialogueActive();
}

void TabBar::DebugIsTutorialPopupActive() const {
  DebugLog("{}", IsTutorialPopupActive() ? "True" : "False");
}

// Waits a frame, so that the check sees what the present frame still changes.
Routine TabBar::CheckTutorialActivationAfterFrame() {
  co_await NextFrame();
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
}
