// A way to pay for something, with its price. Whoever has too little sees it in red, and can't press the
// button.
#pragma once

#include <string>

#include "engine/ui/Button.h"

struct StoreItem;

namespace PayButton {

void Offer(const Ref<Button>& button, const Ref<SpriteText>& price, const std::string& amount, bool canPay);
// The price stands on the button itself.
void Offer(const Ref<Button>& button, const std::string& amount, bool canPay);
// Also tells how long the item will be on its way.
void OfferForCash(const Ref<Button>& button, const Ref<SpriteText>& price, int amount, const StoreItem& item);
void OfferForCoins(const Ref<Button>& button, const Ref<SpriteText>& price, int amount);

// Shown for what comes later if it is paid for with prize money.
void TellDelivery(const Ref<SceneObject>& sign, const StoreItem& item);

}  // namespace PayButton
