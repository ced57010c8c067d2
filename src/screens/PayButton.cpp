/*
 * Enables a button only when the balance covers the price, an equal balance included, and colours
 * the amount otherwise. Nothing here follows the balance, so an offer has to be made again after
 * it changes.
 */
#include "screens/PayButton.h"

#include "engine/Text.h"
#include "profile/Player.h"

void PayButton::Offer(const Ref<Button>& button, const Ref<SpriteText>& price, const std::string& amount,
                      bool canPay) {
  button->SetEnabled(canPay);
  price->SetText(canPay ? amount : "[#E8452E]" + amount);
}

void PayButton::OfferForCash(const Ref<Button>& button, const Ref<SpriteText>& price, int amount) {
  Offer(button, price, WithCommas(amount), Player::PrizeMoneyOwned() >= amount);
}

void PayButton::OfferForCoins(const Ref<Button>& button, const Ref<SpriteText>& price, int amount) {
  Offer(button, price, std::to_string(amount), Player::CoinsOwned() >= amount);
}
