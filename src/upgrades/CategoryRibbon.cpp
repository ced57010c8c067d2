/*
 * Fills the ribbon with category icons and leads from a tapped icon to the list of its items and
 * back. A tap on a rail category first settles which rail is active, and may switch to another
 * category or stop with a message. CategorySelected then stores the mode and the filters in the
 * shared state and has the list rebuilt. Going back sets the mode to None, for which the icons
 * themselves are the list.
 */
#include "upgrades/CategoryRibbon.h"

#include <algorithm>

#include "attachments/mounting/Fit.h"
#include "catalogue/Weapon.h"
#include "economy/TimegateController.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Panel.h"
#include "menu/SimulatorMenus.h"
#include "profile/Achievements.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/MessagePopups.h"
#include "state/ActiveEquipment.h"
#include "state/TutorialFlags.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemEntries.h"
#include "upgrades/ItemLists.h"
#include "upgrades/ItemPreview.h"
#include "upgrades/ItemPurchase.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/WeaponTraining.h"

namespace {

using Kind = AttachmentConnectionType;

// The name is the key by which a category is found, and it also completes the path of the icon's
// template. Scopes and Accessories share one filter, so code that must tell them apart compares
// the name. A category whose item stays NoType never gets a notice of news.
constexpr struct Category {
  std::string_view name;
  ModMode mode;
  Kind filter = Kind::None;
  // What marks it as new when it has been delivered.
  TypeOfItem item = TypeOfItem::NoType;
  AttachmentType attachment = AttachmentType::notApplicable;
} Categories[] = {
    {"Upgrades", ModMode::Special},
    {"Ammo", ModMode::Ammo, Kind::None, TypeOfItem::AttributeUpgrade},
    {"Magazines", ModMode::Attach, Kind::Magazine, TypeOfItem::Attachment, AttachmentType::Magazine},
    {"Accessories", ModMode::Attach, Kind::Picatinny, TypeOfItem::Attachment},
    {"Scopes", ModMode::Attach, Kind::Picatinny, TypeOfItem::Attachment, AttachmentType::Scope},
    {"Warsaw", ModMode::Custom},
    {"Barrel", ModMode::Attach, Kind::Barrel, TypeOfItem::Attachment, AttachmentType::Suppressor},
    {"Stocks", ModMode::Attach, Kind::Stock, TypeOfItem::Attachment, AttachmentType::Stock},
    {"Modpoint", ModMode::Custom, Kind::None, TypeOfItem::UpgradeAttachment},
    {"Camo", ModMode::Skin},
};
// A name that isn't in the table opens an attachment list with no filter instead of failing, and
// shows no notice.
constexpr Category Unknown{"", ModMode::Attach};

const Category& CategoryOf(std::string_view name) {
  const auto found = std::ranges::find(Categories, name, &Category::name);
  return found == std::end(Categories) ? Unknown : *found;
}

bool HasNews(const Category& category) {
  if (category.item == TypeOfItem::NoType) return false;
  return TimegateController::present->CheckForUnviewedItem(category.item, category.attachment);
}

Ref<Panel> PanelOf(const Ref<ScrollList>& list) { return list->object->Parent()->Get<Panel>(); }

void Entitle(const Ref<ScrollList>& list, std::string_view subject) {
  // The weapon comes first in capitals: one named "Pistol" with the subject "AMMUNITION" gives
  // "PISTOL   AMMUNITION".
  const std::string weapon = ToUpper(ActiveEquipment::ACTIVEWEAPON->nameOfItem);
  list->object->Parent()
      ->Find("USP_Label")
      ->Get<SpriteText>()
      ->SetText(fmt::format("{}   {}", weapon, subject));
}

}  // namespace

// ---- The categories

void CategoryRibbon::CreateCategorylist() {
  for (const std::string& name : attachManager->GenerateCategoryArray()) {
    const auto card = Resources::LoadTemplate("Icons/SimulatorModify/Attach_Category_Icon_" + name);
    // A category without an icon template is left out of the ribbon, and the others still appear.
    if (!card) continue;
    const auto icon = activeScrollList->AddCopy(card);
    // RibbonCategorySelected reads the category back from here when the icon is tapped.
    icon->data = name;
    icon->changed.Set({this, &CategoryRibbon::RibbonCategorySelected});
    if (HasNews(CategoryOf(name))) ItemEntries::CreateNewNoticeBlock(icon, true);
  }
  PanelOf(activeScrollList)->BringIn();
}

// Takes a copy of the name, so switching to "Warsaw" below leaves the icon's own data as it was.
// For example, "Scopes" with no usable rail opens the side mount's list if the weapon has one and
// no sight is asked for. Failing that, it stops with the rail message if a mount could go on top
// or there is no rail point at all. Otherwise the scopes open even on a rail beside the weapon.
void CategoryRibbon::RibbonCategorySelected(Ref<Control> icon) {
  auto category = icon->data.As<std::string>();
  if (CategoryOf(category).filter == Kind::Picatinny) {
    const bool isForSight = category == "Scopes";
    SelectRail(isForSight);
    const bool isMisplaced = isForSight && !IsOnRailForSights();
    if (isMisplaced && HasSightsOfItsOwn()) {
      category = "Warsaw";
    } else if ((isMisplaced && SelectPlaceOfMountOnTop()) || !attachManager->TestForRailPoint()) {
      return HighlightRailButton();
    }
  }
  // The required item is kept on the way to the mounts, because ItemChoice offers it once a mount
  // has been fitted. Choosing another category drops it.
  if (category != "Modpoint") ActiveEquipment::ForgetRequiredItem();
  touchSelectedPoint = false;
  CategorySelected(category);
}

// Sights belong on top, or else beside the weapon, and accessories below it or beside it.
void CategoryRibbon::SelectRail(bool isForSight) {
  const bool isOnRail = attachManager->GetActiveConnectionType() == Kind::Picatinny;
  const bool isElsewhere = isOnRail && attachManager->GetActiveRailDirection() != Direction::Up;
  if (isForSight ? IsOnRailForSights() : isElsewhere) return;
  // The rail is now chosen by code, so an earlier touch no longer counts. A sight that ends up on
  // a left or right rail through the loop below is therefore still misplaced for
  // IsOnRailForSights, and the caller goes on to look for a mount on top.
  touchSelectedRail_ = false;
  if (Fit::SelectRail(isForSight, *attachManager) || !isForSight) return;
  for (const Direction beside : {Direction::Left, Direction::Right}) {
    if (attachManager->SearchForRailDirection(beside, true)) return;
  }
}

// Beside the weapon, a sight stays where the player has touched the rail.
bool CategoryRibbon::IsOnRailForSights() const {
  // Up is accepted at once, Down never, and another side only after a touch. The direction counts
  // only while the active point is a rail.
  const Direction side = attachManager->GetActiveRailDirection();
  return attachManager->GetActiveConnectionType() == Kind::Picatinny &&
         (side == Direction::Up || (side != Direction::Down && touchSelectedRail_));
}

// Those of a side mount. An event may ask for one that needs a rail.
bool CategoryRibbon::HasSightsOfItsOwn() const {
  const auto wanted = ActiveEquipment::SIMFOLLOWUPPURCHASE.As<Attachment>();
  return attachManager->warsawRailPoint && !(wanted && IsSight(wanted->attachmentType));
}

// Nobody can aim along a sight that hangs below the weapon. Where a mount may bring a rail on top first, the
// list of mounts opens next. False where none can, or one is there.
bool CategoryRibbon::SelectPlaceOfMountOnTop() {
  const auto place = Fit::PlaceOfMountFor(true, *attachManager);
  if (!place || place->attachment) return false;
  attachManager->SetUpgradeAttachmentIndex(place->attachPoint);
  return true;
}

// Keeps the point that is active: unlike a tap in the ribbon, this neither searches for a rail nor
// forgets the required item. At most one of the three flags ends up true.
void CategoryRibbon::TouchCategorySelected(const std::string& selectedCategory) {
  touchSelectedWarsaw = selectedCategory == "Warsaw";
  touchSelectedPoint = selectedCategory == "Modpoint";
  touchSelectedRail_ = selectedCategory == "Accessories";
  CategorySelected(selectedCategory);
}

void CategoryRibbon::HighlightRailButton() {
  Menu<MessagePopups>()->ShowGenericPopup("You need to attach a rail before fitting attachments.",
                                          "ATTACH A RAIL");
  const auto icon = Find("Attach_Category_Icon_Modpoint(Clone)");
  if (!icon) return;
  HighlightButton::PutOn(icon);
  const int place = activeScrollList->IndexOf(icon->Get<Control>());
  // The icon is found by its name and not through the list, so it may have no place in it. A
  // negative index skips the scrolling.
  if (place >= 0) activeScrollList->ScrollTo(place, 0.1f);
}

void CategoryRibbon::CategorySelected(const std::string& category) {
  Click();
  if (TutorialFlags::SIMTUTORIALON) Menu<TutorialLink>()->tutorialHandler->StartTutorial();
  const Category& chosen = CategoryOf(category);
  activeModMode = chosen.mode;
  attachmentFilter = chosen.filter;
  // The filter can't say this, since accessories have the same one.
  filterScopes = category == "Scopes";
  warsawListActive = category == "Warsaw";
  if (activeModMode == ModMode::Attach) {
    // A point of the right kind stays selected.
    if (attachManager->GetActiveConnectionType() != attachmentFilter) {
      attachManager->SetFirstRailOfType(attachmentFilter);
    }
    attachManager->PlaceIndicator();
  }
  LoadCategory();
}

// ---- From list to list

void CategoryRibbon::LoadCategory() {
  // The old list has to go first, because ShowListOf replaces activeScrollList, and dismissing
  // afterwards would clear the new list.
  DismissActiveList();
  ShowListOf(activeModMode);
}

void CategoryRibbon::DismissActiveList() {
  As<ItemChoice>()->SetCamoSliderVisibility(false);
  // Building stops before the list is cleared, so that no entries are added to it afterwards. The
  // selection is dropped because it refers to one of the entries that go.
  As<ItemLists>()->StopBuilding();
  selectedItem = nullptr;
  PanelOf(activeScrollList)->Dismiss();
  activeScrollList->Clear();
}

// Attachments and mounts share one scroll list, ammunition and training another, so the title is
// set anew at each opening. The category list gets no title.
void CategoryRibbon::ShowListOf(ModMode mode) {
  As<ItemPreview>()->ResetStatDiff();
  const auto open = [&](const Ref<ScrollList>& list, std::string_view subject) {
    activeScrollList = list;
    Entitle(list, subject);
  };
  switch (mode) {
    case ModMode::Attach:
      open(scrollListMods, "ATTACHMENTS");
      return As<ItemLists>()->StartBuilding(mode);
    case ModMode::Custom:
      open(scrollListMods, "UPGRADES");
      return As<ItemLists>()->StartBuilding(mode);
    case ModMode::Skin:
      open(scrollListSkins, "PAINT JOB");
      return As<ItemLists>()->StartBuilding(mode);
    case ModMode::Ammo:
      open(scrollListTrain, "AMMUNITION");
      return As<ItemLists>()->StartBuilding(mode);
    case ModMode::Special:
      open(scrollListTrain, "TRAINING");
      return As<WeaponTraining>()->CreateTrainingList();
    case ModMode::None:
      activeScrollList = scrollListCat;
      return CreateCategorylist();
    default:
      return;
  }
}

void CategoryRibbon::ReturnToCategoryList() {
  Click();
  ActiveEquipment::ForgetRequiredItem();
  As<ItemPurchase>()->activePurchaseItem = nullptr;
  Achievements::ValidateAll();
  attachManager->SetIndicatorDisplay(true);
  attachManager->CleanupAttachmentPreview();
  // Has to be set before LoadCategory, which passes this mode on to choose the list.
  activeModMode = ModMode::None;
  warsawListActive = touchSelectedWarsaw = false;
  Menu<TrainingPopup>()->HideTrainingPopup();
  LoadCategory();
}

// The simulator's menu closes what is open when it is asked for it again.
void CategoryRibbon::CloseRibbon() { Menu<SimulatorMenus>()->HandleSimInterface(ModMode::Attach); }
