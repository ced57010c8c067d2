// The record of one product that the player has bought or been given. Ownership is rebuilt from these.
#pragma once

#include "engine/time/DateTime.h"
#include "profile/backend/ServerManager.h"

struct ProductSubmit {
  std::optional<int> AssociatedProductId;  // of the weapon that it was bought for; none when it stands alone
  bool PayUsingCoins = false;              // else with prize money
  int ScoreAmount = 0;
  int ProductId = 0;
  std::optional<std::string> SaleDate;  // "yyyy-MM-dd"
  std::uint64_t UserId = ServerManager::Session->UserId;

  ProductSubmit() = default;
  // An associated id of -1 stands for none.
  ProductSubmit(bool payUsingCoins, int scoreAmount, int productId,
                std::optional<int> associated = std::nullopt)
      : AssociatedProductId(associated == -1 ? std::nullopt : associated),
        PayUsingCoins(payUsingCoins),
        ScoreAmount(scoreAmount),
        ProductId(productId),
        SaleDate(DateTime::Now().ToText("yyyy-MM-dd")) {}

  static constexpr std::string_view NameInFiles = "Player+ProductSubmit";
  static constexpr bool IsListed = true;
  void Members(auto& member) {
    member("AssociatedProductId", AssociatedProductId);
    member("PayUsingCoins", PayUsingCoins);
    member.Exact("ScoreAmount", ScoreAmount);
    member.Exact("ProductId", ProductId);
    member("SaleDate", SaleDate);
  }
};
