/*
 * Tells whether the player's coins or cash cover a price, and explains a shortage in a large popup
 * with the price, the amount owned and some advice. The checks for items reduce to the check of
 * one price in one currency where they can. Asking can therefore open a popup, so it belongs where
 * the player tries to buy.
 */
#include "screens/popups/Funds.h"

#include "economy/Prices.h"
#include "economy/Purchases.h"
#include "profile/Player.h"
#include "screens/popups/LargePopup.h"

namespace {

constexpr std::string_view EarningCash = "Shoot events to earn more.";

std::string Coins(int amount) { return fmt::format("{} coin{}", amount, amount == 1 ? "" : "s"); }
std::string Cash(int amount) { return fmt::format("{} cash", amount); }

void Tell(std::string_view missing, const std::string& price, const std::string& owned,
          std::string_view advice) {
  Menu<LargePopup>()->ShowGenericLargePopup(
      fmt::format("NOT ENOUGH {}", missing),
      fmt::format("This costs {}, and you have {}.\n\n{}", price, owned, advice));
}

}  // namespace

bool Funds::Suffice(int price, CurrencyType currency) {
  const bool inCoins = currency == CurrencyType::Coins;
  const int owned = inCoins ? Player::CoinsOwned() : Player::PrizeMoneyOwned();
  // Owning exactly the price is enough.
  if (owned >= price) return true;
  inCoins ? Tell("COINS", Coins(price), std::to_string(owned),
                 "Coins come with promotions, completed ladders and mystery drops.")
          : Tell("CASH", Cash(price), std::to_string(owned), EarningCash);
  return false;
}

bool Funds::Suffice(Row<StoreItem> item) {
  // The popup comes only if CheckFunds refuses and a price is due; with none due the answer is
  // simply false.
  const auto due = Prices::DueFor(*item);
  return Purchases::CheckFunds(item) ||
         (due && Suffice(due->amount, due->inCoins ? CurrencyType::Coins : CurrencyType::PrizeMoney));
}

bool Funds::SufficeEitherWay(Row<StoreItem> item) {
  const int cash = item->priceOfItem, coins = item->coinPriceOfItem;
  // A price of zero or less means that the item isn't sold in that currency. With 500 cash and 0
  // coins only the cash counts; with 500 cash or 3 coins, owning 200 and 3 is enough.
  if (coins <= 0) return Suffice(cash, CurrencyType::PrizeMoney);
  if (cash <= 0) return Suffice(coins, CurrencyType::Coins);
  if (Player::PrizeMoneyOwned() >= cash || Player::CoinsOwned() >= coins) return true;
  Tell("MONEY", fmt::format("{} or {}", Cash(cash), Coins(coins)),
       fmt::format("{} and {}", Cash(Player::PrizeMoneyOwned()), Coins(Player::CoinsOwned())), EarningCash);
  return false;
}
