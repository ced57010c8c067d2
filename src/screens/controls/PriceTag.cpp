/*
 * Write finds or adds one tag per text and fills it, then each frame compares the balance with the
 * price and redraws only when the answer changes.
 */
#include "screens/controls/PriceTag.h"

#include "engine/ui/Look.h"
#include "profile/Player.h"

void PriceTag::Write(const Ref<SpriteText>& text, const std::string& words, int amount, CurrencyType currency,
                     const Ref<Button>& button) {
  Ref<PriceTag> tag = text->object->Get<PriceTag>();
  if (!tag) tag = text->object->Add<PriceTag>();
  tag->words_ = words;
  tag->amount_ = amount;
  tag->currency_ = currency;
  tag->button_ = button;
  // An empty value equals neither true nor false, so the check below can't return early and a
  // reused tag shows its new words.
  tag->canPay_.reset();
  tag->EveryFrame();
}

// Money comes and goes while the price is in view.
void PriceTag::EveryFrame() {
  const int owned = currency_ == CurrencyType::Coins        ? Player::CoinsOwned()
                    : currency_ == CurrencyType::Ammunition ? Player::AmmunitionTokens()
                                                            : Player::PrizeMoneyOwned();
  const bool canPay = owned >= amount_;
  // At a price of 100, going from 90 to 100 rewrites the text, but going from 100 to 150 doesn't.
  if (canPay == canPay_) return;
  canPay_ = canPay;
  object->Get<SpriteText>()->SetText(canPay ? words_ : std::string(TooMuch) + words_);
  if (button_) button_->SetPlate(canPay ? Look::lit : Look::plate);
}
