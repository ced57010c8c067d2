// Purchases with the game's own money.
#pragma once

#include <optional>
#include <string>

#include "engine/object/Row.h"
#include "state/ItemEnums.h"

struct StoreItem;

// An upload of a text that has ended.
struct TextUpload {
  std::string reply;
  std::optional<std::string> error;
  std::string errorReply;  // the body of the answer that came with the error
};

class Purchases {
 public:
  // The player chooses an item and how he pays for it. Its row keeps the currency for all that follows: what
  // he is shown and asked, whether he can pay, and the sale.
  static void Begin(Row<StoreItem> storeItem, CurrencyType currency);

  // Whether the player can pay the item in its transactionCurrency.
  static bool CheckFunds(Row<StoreItem> storeItem);

  // Bought for prize money, it is on its way for a while.
  static bool ComesLater(const StoreItem& item);

  // Charges the player, records the purchase, hands the item over or sends it on its way, and saves. The
  // caller has tested the funds.
  static void RegisterPurchase(Row<StoreItem> storeItem);

  static float DeductCurrency(Row<StoreItem> storeItem);  // the factor on the price: a half for a sale
  static void ProcessConsumibleItem(Row<StoreItem> storeItem);

  // How a purchase that was told to a web address ended: none when it went well, else what to show.
  static std::optional<std::string> OnRegisterPurchaseComplete(const TextUpload& upload);
};
