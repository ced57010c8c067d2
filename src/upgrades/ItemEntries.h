// The entries of the item lists: a card for each item, with what it costs, that it is locked, or that it is
// on its way.
#pragma once

#include "upgrades/ModificationState.h"

class ItemEntries : public virtual ModificationState {
 public:
  Ref<Control> CreateListItem(Row<StoreItem> itemToLoad);  // none for an item without a card
  // One that stands for no item of the list.
  Ref<Control> CreateSpecialItem(std::string_view card, Row<StoreItem> item, const std::string& text = "");

  static void SetupCurrencyDisplay(const StoreItem& item, const SceneObject& overlay);
  // Marks what has been delivered, on a category or on the item itself.
  static void CreateNewNoticeBlock(const Ref<Control>& entry, bool isCategory);

 private:
  enum class State { Owned, ForSale, Locked };

  State StateOf(Row<StoreItem> item) const;
  void InitOverlay(const Ref<Control>& entry, Row<StoreItem> item) const;
};
