/*
 * Fills the dealer's two lists, first the kinds of weapons and then the weapons of the chosen
 * kind, and answers their buttons. Both builders clear both lists before they fill one, so at most
 * one has rows. A new kind replaces the cases behind a covered screen, and the weapon list is then
 * made from those cases, not from the tables. A chosen weapon is handed to the carousel. Each
 * button carries its kind or weapon as data, which is read back when it is pressed.
 */
#include "store/dealer/DealerLists.h"

#include <algorithm>

#include "catalogue/ProductTable.h"
#include "catalogue/RangePacks.h"
#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "screens/Fades.h"
#include "screens/controls/NewIcons.h"
#include "screens/controls/TimerController.h"
#include "screens/guidance/TutorialLink.h"
#include "state/BrassmoorEnums.h"
#include "state/ScreenLists.h"
#include "store/DealerScreen.h"
#include "store/dealer/DealerCarousel.h"
#include "store/dealer/DealerCases.h"

namespace {

constexpr Vector3 BadgePlace{0, 0, -0.13f};
// The numbers are handed on to PositionElement, so they can't be changed here alone.
enum NewBadge { OnCategory = 2, OnWeapon = 3 };

void AddNewRibbon(const Ref<Control>& button, NewBadge kind) {
  const auto badge = Instantiate(Resources::LoadTemplate("UI-Prefabs/NewAddition"), button->object);
  if (!badge) return;
  badge->SetLocalPosition(BadgePlace);
  badge->Get<NewIconHandler>()->PositionElement(kind);
}

// Finds the button to mark for a weapon, as several types share one: a PDW marks SMG. A type that
// isn't listed falls to Standard.
WeaponType CategoryOf(WeaponType type) {
  switch (type) {
    case WeaponType::Assault:
    case WeaponType::Heavy:
    case WeaponType::Battle:
      return WeaponType::Assault;
    case WeaponType::SMG:
    case WeaponType::PDW:
      return WeaponType::SMG;
    case WeaponType::Rifle:
    case WeaponType::Shotgun:
    case WeaponType::Pistol:
      return type;
    default:
      return WeaponType::Standard;
  }
}

// Those of other platforms are only shown to who has them.
bool IsHidden(Row<Weapon> weapon) {
  // Both have to be true: a restricted weapon that is owned or on its way stays in the list.
  return OfferManager::IsRestricted(weapon) &&
         WeaponCase::StandingOf(weapon) == WeaponCase::Standing::ForSale;
}

bool HasNews(WeaponType category) {
  return std::ranges::any_of(ScreenLists::NEWPACKWEAPONS, [&](int productID) {
    const auto weapon = ProductTable::FindProduct(productID).As<Weapon>();
    return weapon && weapon->weaponType == category;
  });
}

void ShowSelected(const Control& button, bool isSelected) {
  if (const auto overlay = button.object->Find("Selected_Overlay")) overlay->SetActive(isSelected);
}

}  // namespace

void DealerLists::ShowPanels() {
  const auto screen = Menu<DealerScreen>();
  screen->dealerViewButton->SetText("VIEW");
  screen->dealerTopPanel->BringIn();
  mode == Mode::Everything ? screen->dealerBottomPanel->BringIn() : screen->dealerBottomPanel->Dismiss();
}

void DealerLists::RefreshList() {
  const auto screen = Menu<DealerScreen>();
  screen->dealerCategories->Clear();
  screen->dealerWeapons->Clear();
  screen->dealerListBack->object->SetActive(false);
}

// ---- Kinds

void DealerLists::CreateCategoryList() {
  RefreshList();
  const auto screen = Menu<DealerScreen>();
  screen->dealerListBack->changed.Set({this, &DealerLists::ReturnToCategories});
  for (const WeaponType type : BrassmoorEnums::GetCurrentlyUsedWeaponTypes()) {
    const auto card = Resources::LoadTemplate(fmt::format("Icons/GunType/GunType_{}", NameOf(type)));
    const auto button = screen->dealerCategories->AddCopy(card, std::string(NameOf(type)));
    // CategoryChosen reads this back as a WeaponType, so the type stored here has to be the same.
    button->data = type;
    button->changed.Set({this, &DealerLists::CategoryChosen});
    if (HasNews(type)) AddNewRibbon(button, OnCategory);
    ShowSelected(*button, false);  // until the view turns
  }
}

Array<Row<Weapon>> DealerLists::WeaponsOf(WeaponType category) {
  // These two are packs, not types, and their weapons come as the pack lists them, without the
  // test for hidden ones.
  if (category == WeaponType::Standard || category == WeaponType::Allied) {
    return RangePacks::GetPackWeapons(category);
  }
  auto weapons = Array<Row<Weapon>>::Empty();
  for (const Row<Weapon>& weapon : WeaponTables::AVAILABLEWEAPONS) {
    // A PDW is sold among the SMGs, so asking for SMG finds both.
    const auto type = weapon->weaponType == WeaponType::PDW ? WeaponType::SMG : weapon->weaponType;
    if (type == category && !IsHidden(weapon)) weapons.Append(weapon);
  }
  return weapons;
}

void DealerLists::CategoryChosen(Ref<Control> button) {
  const auto category = button->data.As<WeaponType>();
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  if (inputManager->GetInputLocked()) return;  // the view would turn on, away from the new cases
  // The cases of this kind already stand there, so only the list is made anew, without covering
  // the screen.
  if (category == activeCategory_) return CreateGunList();
  activeCategory_ = category;
  Start(CreateCasesFromCategory(category));
}

Routine DealerLists::CreateCasesFromCategory(WeaponType category) {
  const auto fades = Menu<Fades>();
  inputManager->LockInput(true);
  co_await fades->CoverScreen();
  // The order matters: the list reads the cases and the focus that SpawnCases sets, and the camera
  // can only be placed once they exist. All of it happens while the screen is covered, and the
  // input stays locked until it is clear again.
  As<DealerCases>()->SpawnCases(WeaponsOf(category));
  CreateGunList();
  As<DealerCarousel>()->ShowCaseInFocus();
  co_await NextFrame();
  co_await fades->UncoverScreen();
  inputManager->LockInput(false);
  Menu<TutorialLink>()->GetTutorialHandler()->CheckActivation();
}

// ---- Weapons

void DealerLists::CreateGunList() {
  RefreshList();
  Menu<DealerScreen>()->dealerListBack->object->SetActive(true);
  for (const auto& shown : weaponCases) AddWeapon(shown->weapon);
  MarkFocusedCase();
}

void DealerLists::AddWeapon(Row<Weapon> weapon) {
  const auto card =
      Resources::LoadTemplate("Icons/GunRibbon_Dealer/Dealer_GunIcon-" + weapon->shortNameOfItem);
  // A weapon without a card still has its case but gets no button. A row's index can therefore
  // differ from the index of its case.
  if (!card) return;
  const auto button = Menu<DealerScreen>()->dealerWeapons->AddCopy(card, weapon->nameOfItem);
  button->data = weapon;
  button->changed.Set({this, &DealerLists::ItemChosen});
  if (WeaponCase::StandingOf(weapon) == WeaponCase::Standing::OnItsWay) {
    TimerController::PutOn(button->object, BadgePlace, weapon, TimerController::Place::DealersCase);
  }
  if (ScreenLists::ArrayContains(ScreenLists::NEWPACKWEAPONS, weapon->productID))
    AddNewRibbon(button, OnWeapon);
}

void DealerLists::RefreshWeaponList() {
  // No rows mean that the kinds are on show, and those are left alone.
  if (Menu<DealerScreen>()->dealerWeapons->Count() > 0) CreateGunList();
}

void DealerLists::ItemChosen(Ref<Control> button) {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  if (inputManager->GetInputLocked()) return;
  // The choice is marked at once, before the camera gets there.
  for (const auto& each : Menu<DealerScreen>()->dealerWeapons->Rows()) ShowSelected(*each, each == button);
  Start(As<DealerCarousel>()->GoToWeapon(button->data.As<Row<Weapon>>()));
}

void DealerLists::ReturnToCategories() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  CreateCategoryList();
}

// Works for whichever list is filled, as the loop over the other one finds no rows.
void DealerLists::MarkFocusedCase() {
  constexpr int InSight = 4;
  const auto focused = CaseInFocus();
  const auto screen = Menu<DealerScreen>();
  if (!focused) return;
  for (const auto& button : screen->dealerCategories->Rows()) {
    ShowSelected(*button, button->data.As<WeaponType>() == CategoryOf(focused->weapon->weaponType));
  }
  const auto weapons = screen->dealerWeapons->Rows();
  const int last = static_cast<int>(weapons.size()) - 1;
  for (int i = 0; i <= last; ++i) {
    const Control& button = *weapons[static_cast<size_t>(i)];
    // Compared by weapon and not by index, since weapons without a card leave no row.
    const bool isFocused = button.data.As<Row<Weapon>>() == focused->weapon;
    ShowSelected(button, isFocused);
    // The first four rows need no scrolling. Further down the focused row is the target, but never
    // one beyond last - 2: of ten rows, row 4 scrolls to 4 and row 9 to 7.
    if (isFocused && i >= InSight) screen->dealerWeapons->ScrollTo(std::min(i, last - 2), 0.25f);
  }
}
