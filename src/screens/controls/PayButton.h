// A way to pay for something, with its price. Whoever has too little sees it in red, and can't press the
// button.
#pragma once

#include <string>

#include "engine/ui/Button.h"

namespace PayButton {

void Offer(const Ref<Button>& button, const Ref<SpriteText>& price, const std::string& amount, bool canPay);
// The price stands on the button itself.
void Offer(const Ref<Button>& button, const std::string& amount, bool canPay);
void OfferForCash(const Ref<Button>& button, const Ref<SpriteText>& price, int amount);
void OfferForCoins(const Ref<Button>& button, const Ref<SpriteText>& price, int amount);

}  // namespace PayButton
