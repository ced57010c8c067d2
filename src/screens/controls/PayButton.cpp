/*
 * Each offer ends in the first function, which sets both the button and the price text. The
 * balance is read once per call, so a later change of money needs a new offer.
 */
#include "screens/controls/PayButton.h"

#include "profile/Player.h"
#include "screens/controls/PriceTag.h"

void PayButton::Offer(const Ref<Button>& button, const Ref<SpriteText>& price, const std::string& amount,
                      bool canPay) {
  button->SetEnabled(canPay);
  // The colour is a tag within the text, so the sprite's own colour stays untouched.
  price->SetText(canPay ? amount : std::string(PriceTag::TooMuch) + amount);
}

void PayButton::Offer(const Ref<Button>& button, const std::string& amount, bool canPay) {
  button->SetText(amount);
  Offer(button, button->TextSprite(), amount, canPay);
  button->TextSprite()->SetAlpha(1);  // or its red would be as faint as the button
}

void PayButton::OfferForCash(const Ref<Button>& button, const Ref<SpriteText>& price, int amount) {
  // Owning exactly the price is enough.
  Offer(button, price, std::to_string(amount), Player::PrizeMoneyOwned() >= amount);
}

void PayButton::OfferForCoins(const Ref<Button>& button, const Ref<SpriteText>& price, int amount) {
  Offer(button, price, std::to_string(amount), Player::CoinsOwned() >= amount);
}
