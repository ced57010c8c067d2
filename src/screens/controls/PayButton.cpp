#include "screens/controls/PayButton.h"

#include "catalogue/StoreItem.h"
#include "economy/DeliveryTerms.h"
#include "economy/Purchases.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "profile/Player.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/TimerController.h"

void PayButton::Offer(const Ref<Button>& button, const Ref<SpriteText>& price, const std::string& amount,
                      bool canPay) {
  button->SetEnabled(canPay);
  price->SetText(canPay ? amount : std::string(PriceTag::TooMuch) + amount);
}

void PayButton::Offer(const Ref<Button>& button, const std::string& amount, bool canPay) {
  button->SetText(amount);
  Offer(button, button->TextSprite(), amount, canPay);
  button->TextSprite()->SetAlpha(1);  // or its red would be as faint as the button
}

void PayButton::OfferForCash(const Ref<Button>& button, const Ref<SpriteText>& price, int amount,
                             const StoreItem& item) {
  Offer(button, price, WithCommas(amount), Player::PrizeMoneyOwned() >= amount);
  TellDelivery(button->object->Find("Delivery"), item);
}

void PayButton::OfferForCoins(const Ref<Button>& button, const Ref<SpriteText>& price, int amount) {
  Offer(button, price, std::to_string(amount), Player::CoinsOwned() >= amount);
}

void PayButton::TellDelivery(const Ref<SceneObject>& sign, const StoreItem& item) {
  const bool comesLater = Purchases::ComesLater(item);
  sign->SetActive(comesLater);
  if (!comesLater) return;
  const int seconds = Truncate(60 * DeliveryTerms::Minutes(item.priceOfItem));
  sign->Get<SpriteText>()->SetText("COMES IN " + TimerController::TimeText(seconds));
}
