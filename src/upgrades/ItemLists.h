// The lists of what can be mounted on the selected point, painted on the weapon or loaded into it: what the
// player owns first, then the rest, the cheapest first.
#pragma once

#include "engine/object/Array.h"
#include "upgrades/ModificationState.h"

class ItemLists : public virtual ModificationState {
 public:
  static constexpr int PageLength = 10;
  using Items = Array<Row<StoreItem>>;

  void StartBuilding(ModMode mode);
  void StopBuilding();

  Items GetOrderedItemList(TypeOfItem itemType) const;
  // Whether the selected point takes attachments of that type in the category that was chosen.
  bool GetAttachmentFilter(AttachmentType myAttachmentType, AttachmentConnectionType compareType) const;

 private:
  Routine Build(ModMode mode);
  void CreateAttachmentList();
  void CreateUpgradeList();
  void CreateCamouflageList();
  void CreateAmmoList();
  void SelectRailPoint();
  void AddLockedPoint();

  // What is mounted comes first, and is selected.
  void ShowItems(Items items, Row<StoreItem> mounted);
  void AddPage();
  Routine LoadPages();
  void Select(Row<StoreItem> item, int otherwise = -1);  // the entry at that place where it has none
  void ScrollToActive(int minCount);

  Items SourceOf(TypeOfItem itemType) const;
  Items Attachments() const;
  Items Mounts() const;
  bool IsOffered(Row<StoreItem> item) const;

  Items currentItemList_;
  int loadedItemIndex_ = 0;  // how many of them have an entry
};
