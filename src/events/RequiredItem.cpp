/*
 * Answers whether the player owns what an event asks for, and puts it on the weapon in use.
 * GetItemOwnership comes first: it leaves the kind in requiredItem_lastChecked and the item to
 * offer in requiredItem_ToUpgrade, and EquipRequiredItem later works from these two. A side mount,
 * ammunition and a plain attachment each take their own way into the weapon's configuration, which
 * is then saved before the event starts or its panel is refreshed. The table Kinds holds what
 * differs between scopes, launchers and flashlights.
 */
#include "events/RequiredItem.h"

#include <algorithm>

#include "attachments/mounting/ConfigPoints.h"
#include "attachments/mounting/Fit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "economy/Equipping.h"
#include "economy/ItemOwnership.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "events/EventEntry.h"
#include "events/EventPanel.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"

namespace {

using Names = std::vector<std::string_view>;

constexpr int FirstRail = 3;  // behind stock, barrel and magazine

// Some weapons take them on a side mount.
Row<StoreItem> OfferScope() {
  const Row<Attachment> usual = AttachmentTables::attachment_CompactVariable;
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  const bool isUsable = Fit::HasPlaceFor(usual, weapon);
  // The usual scope is settled on at once only if it has a place and the player owns some scope.
  // Otherwise a side mount that fits is preferred, and the usual one remains as the last resort.
  if (isUsable && ItemOwnership::GetAttachmentTypeOwnership(AttachmentType::Scope)) return usual;
  for (const Row<UpgradeAttachment>& mount : UpgradeTables::WARSAWATTACHMENTS) {
    // Only mounts whose scope magnifies at least 5 times count, and the first with a place on this
    // weapon wins.
    const bool seesFar = mount->embeddedAttachment->magnification >= RequiredItem::LongRange;
    if (seesFar && Fit::PlaceOf(mount, weapon) >= 0) return mount;
  }
  return usual;
}

// An attachment goes on a free rail before it replaces another one.
struct Kind {
  std::string_view name;
  AttachmentType type;
  Row<StoreItem> (*offer)();  // to whoever has none
  // Points at the kind's member in Fittings, so one loop can go through the scope, launcher and
  // flashlight alike.
  Row<Attachment> Fittings::* fitted;
  Names freeRails, usedRails;  // that suit it best
};

// The scope's rail lists are empty because its rail is chosen by lying on top. The launcher wants
// "A_PRail_Down" among free rails, but settles for any name with "Down" in it when it has to
// replace something.
const Kind Kinds[] = {
    {"Scope", AttachmentType::Scope, OfferScope, &Fittings::scope, {}, {}},
    {"Launcher",
     AttachmentType::Launcher,
     [] { return Row<StoreItem>(AttachmentTables::attachment_M203); },
     &Fittings::launcher,
     {"A_PRail_Down"},
     {"Down"}},
    {"Flashlight",
     AttachmentType::Flashlight,
     [] { return Row<StoreItem>(AttachmentTables::attachment_FlashlightPistol); },
     &Fittings::flashlight,
     {"Left", "Right", "Side"},
     {"Left", "Right", "Side"}},
};

const Kind* FindKind(std::string_view name) {
  const Kind* const found = std::ranges::find(Kinds, name, &Kind::name);
  return found == std::end(Kinds) ? nullptr : found;
}

// The first of the rails whose name says that it is the right place, or -1.
int FindRail(const WeaponConfig& config, const std::vector<int>& rails, const Names& places) {
  const auto fits = [&](int rail) {
    // A rail without a name counts as "", which contains none of the places.
    const std::string name = config.railNames[rail].value_or("");
    return std::ranges::any_of(places, [&](auto place) { return Contains(name, place); });
  };
  const auto found = std::ranges::find_if(rails, fits);
  return found == rails.end() ? -1 : *found;
}

// The first carried item that counts as one of that kind.
Row<Attachment> FindCarried(const WeaponConfig& config, const Kind& kind) {
  for (int rail = FirstRail; rail < config.railAttachmentNames.Length(); ++rail) {
    const std::string name = CatalogueLookups::CleanItemName(config.railAttachmentNames[rail].value_or(""));
    if (name.empty()) continue;
    const Row<Attachment> item = CatalogueLookups::FetchAttachment(name);
    // A sight counts as the scope only on a top rail. For the other kinds it is enough that the
    // item contains the type, so one item can stand for several kinds.
    const bool counts =
        kind.type == AttachmentType::Scope
            ? IsSight(item->attachmentType) && Fit::IsOnTop(ConfigPoints::At(config.railNames, rail))
            : CatalogueLookups::DoesAttachmentContainType(item, kind.type);
    if (counts) return item;
  }
  return nullptr;
}

}  // namespace

bool RequiredItem::GetItemOwnership(std::string_view item) {
  // Emptied first, so that a pack weapon or an unknown name doesn't leave an earlier kind behind
  // for EquipRequiredItem.
  requiredItem_lastChecked = "";
  if (item == "PackWeapon") return ItemOwnership::GetPackWeaponOwnership();
  if (const Kind* const kind = FindKind(item)) {
    requiredItem_lastChecked = kind->name;
    requiredItem_ToUpgrade = kind->offer();
    // For a side mount the player must own that very mount; for a plain attachment any of the type
    // will do.
    if (requiredItem_ToUpgrade.As<UpgradeAttachment>())
      return ItemOwnership::CheckOwnership(requiredItem_ToUpgrade);
    return ItemOwnership::GetAttachmentTypeOwnership(kind->type);
  }
  for (const Row<AttributeUpgrade>& ammo : ItemOwnership::GetRequiredAmmo()) {
    if (ammo->shortNameOfItem != item) continue;
    requiredItem_lastChecked = "Ammo";
    requiredItem_ToUpgrade = ammo;
    return ItemOwnership::GetAmmoTypeOwnership(item);
  }
  return false;
}

std::vector<int> RequiredItem::GetRailIDs(const WeaponConfig& currentConfig, bool usedRails) {
  const auto& carried = currentConfig.railAttachmentNames;
  const int rails = carried ? carried.Length() : 0;
  std::vector<int> found;
  for (int rail = FirstRail; rail < rails; ++rail) {
    // Being empty is compared with usedRails: for true the rails with a name on them pass, for
    // false the empty ones. A missing name counts as empty.
    if (carried[rail].value_or("").empty() != usedRails) found.push_back(rail);
  }
  return found;
}

bool RequiredItem::HasRailFor(const WeaponConfig& config, const Attachment& item) {
  const int rails = config.railNames ? config.railNames.Length() : 0;
  for (int rail = FirstRail; rail < rails; ++rail) {
    const std::string name = ConfigPoints::At(config.railNames, rail);
    // A sight needs a rail on top, while anything else can go on any rail that has a name.
    if (IsSight(item.attachmentType) ? Fit::IsOnTop(name) : !name.empty()) return true;
  }
  return false;
}

void RequiredItem::EquipRequiredItem() {
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  const auto config = WeaponConfigFiles::FindSavedConfig(weapon);
  if (!config) return Log::Warning("{} has no configuration to fit anything into", weapon->shortNameOfItem);
  const bool isAmmunition = requiredItem_lastChecked == "Ammo";
  if (const auto mount = requiredItem_ToUpgrade.As<UpgradeAttachment>()) {
    FitMount(config, mount);
  } else if (!isAmmunition && !FitAttachment(*config)) {
    return;
  }
  StorageManager::Use(config);
  if (isAmmunition) Equipping::EquipAmmo(ItemOwnership::GetAmmoItem());
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
  if (!Map()) return;  // it was closed meanwhile
  if (startRange) {
    Map<EventEntry>()->StartEvent();
  } else {
    Map<EventPanel>()->GenerateEventData();
  }
}

void RequiredItem::FitMount(const Shared<WeaponConfig>& config, Row<UpgradeAttachment> mount) {
  // PlaceOf gives a usable place as long as the weapon is still the one for which OfferScope chose
  // this mount.
  ConfigPoints(config).SetMount(Fit::PlaceOf(mount, ActiveEquipment::ACTIVEWEAPON), mount->shortNameOfItem);
  // A copy is changed and handed back whole, which keeps the launcher and flashlight as they were.
  Fittings fittings = ActiveEquipment::FITTINGS;
  fittings.scope = mount->embeddedAttachment;
  ActiveEquipment::Fit(fittings);
}

bool RequiredItem::FitAttachment(WeaponConfig& config) {
  const Kind* const kind = FindKind(requiredItem_lastChecked);
  if (!kind) return false;
  // Gives the rail to use, or -1. The rails come by value, so those not on top can be struck from
  // the list without touching the caller's.
  const auto choose = [&](std::vector<int> rails, const Names& places) {
    if (kind->type == AttachmentType::Scope) {
      std::erase_if(rails, [&](int rail) { return !Fit::IsOnTop(ConfigPoints::At(config.railNames, rail)); });
      return rails.empty() ? -1 : rails.front();
    }
    const int best = FindRail(config, rails, places);
    // Without a well-named rail the last one serves. If a flashlight finds free rails 4 and 6 and
    // neither is named for a side, it goes on 6.
    return best >= 0 || rails.empty() ? best : rails.back();
  };
  int rail = choose(GetRailIDs(config, false), kind->freeRails);
  // Launchers and flashlights get here only when no rail is free; a scope also when the free ones
  // aren't on top.
  if (rail < 0) {
    const auto used = GetRailIDs(config, true);
    if (used.empty()) return false;
    rail = choose(used, kind->usedRails);
  }
  // Only a scope can end here, when rails are in use but none of them is on top.
  if (rail < 0) return true;  // the player begins without it
  const Row<Attachment> item = ItemOwnership::GetAttachmentItem();
  // Puts the new name on the rail and keeps the old one, which tells below what was taken off.
  const auto former = std::exchange(config.railAttachmentNames[rail], item->shortNameOfItem);
  const std::string replaced = CatalogueLookups::CleanItemName(former.value_or(""));
  Fittings fittings = ActiveEquipment::FITTINGS;
  for (const Kind& each : Kinds) {
    Row<Attachment>& fitted = fittings.*each.fitted;
    // Whatever pointed at the replaced item looks for another carried one of its kind, or becomes
    // null. An item that served as two kinds is thus cleared from both.
    if (fitted && fitted->shortNameOfItem == replaced) fitted = FindCarried(config, each);
  }
  // Comes after the loop, which could have put another carried item in this place; the new one
  // must win.
  fittings.*kind->fitted = item;
  ActiveEquipment::Fit(fittings);
  return true;
}
