// An item on a point of the weapon in the simulator, named as the catalogue and the model do.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "attachments/SimGUIFunctions.h"
#include "catalogue/Attachment.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/Weapon.h"
#include "economy/Unlocking.h"
#include "engine/object/World.h"
#include "state/ActiveEquipment.h"

struct MountedItem {
  std::string item, point;  // both empty for the weapon as it is handed over

  // Wherever it fits: on the stock, at the weapon's own mounts, or on one rail of each side.
  static std::vector<MountedItem> PlacesFor(const std::string& item) {
    const auto weapon = FindFirst<SimGUIFunctions>();
    std::vector<MountedItem> places;
    for (const auto& point : weapon->upgradeIndicators) {
      if (point && std::ranges::count(point->compatibleUpgrades, CatalogueLookups::FetchUpgrade(item)))
        places.push_back({item, point->attachPoint->Name()});
    }
    if (!places.empty()) return places;
    const auto attachment = CatalogueLookups::FetchAttachment(item);
    const bool neverFits = attachment->itemPurchaseStatus[ActiveEquipment::ACTIVEWEAPON->weaponID] < 0;
    if (neverFits || attachment->shortNameOfItem != item) return places;
    const auto& points = weapon->attachIndicators;
    if (const auto& stock = points[WeaponPoints::Stock];
        stock && std::ranges::count(weapon->compatibleStocks, attachment))
      return {{item, stock->attachPoint->Name()}};
    if (!weapon->Takes(AttachmentConnectionType::Picatinny, attachment->attachmentType)) return places;
    std::vector<Direction> faced;
    for (size_t i = WeaponPoints::FirstRail; i < points.size(); ++i) {
      if (!points[i] || !points[i]->attachPoint) continue;
      const Direction side = PointSelection::GetRailDirection(points[i]->attachPoint);
      if (IsSight(attachment->attachmentType) != (side == Direction::Up) || std::ranges::count(faced, side))
        continue;
      faced.push_back(side);
      places.push_back({item, points[i]->attachPoint->Name()});
    }
    return places;
  }

  void PutOn() const {
    const auto weapon = FindFirst<SimGUIFunctions>();
    const auto place = Find(point);
    if (place->Tag() == "UpgradePoint") {
      Own(*CatalogueLookups::FetchUpgrade(item));
      weapon->SetUpgradeAttachmentIndex(place);
      weapon->AddUpgrade(item);
    } else {
      const auto attachment = CatalogueLookups::FetchAttachment(item);
      Own(*attachment);
      weapon->SetAttachmentIndex(place);
      weapon->AttachmentChosen(attachment);
    }
    weapon->SetIndicatorDisplay(false);
  }

 private:
  // What isn't is taken off before an event.
  static void Own(const StoreItem& bought) {
    Unlocking::UnlockProductID(ActiveEquipment::ACTIVEWEAPON->OwnerID(), bought.productID);
  }
};
