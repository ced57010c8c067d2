// A price wherever something is offered. It is red as long as the player has too little.
#pragma once

#include <optional>
#include <string>

#include "engine/ui/Button.h"
#include "state/ItemEnums.h"

class PriceTag final : public Component {
 public:
  static constexpr std::string_view TooMuch = "[#E8452E]";  // colours the text behind it

  // The button pays or leads on to it, and shines only while the player can pay.
  static void Write(const Ref<SpriteText>& text, const std::string& words, int amount, CurrencyType currency,
                    const Ref<Button>& button = nullptr);
  // The bare number.
  static void Write(const Ref<SpriteText>& text, int amount, CurrencyType currency,
                    const Ref<Button>& button = nullptr) {
    Write(text, std::to_string(amount), amount, currency, button);
  }

  void EveryFrame() override;

 private:
  Ref<Button> button_;
  std::string words_;
  int amount_ = 0;
  CurrencyType currency_ = CurrencyType::PrizeMoney;
  std::optional<bool> canPay_;  // as it was shown last
};
