// Named values that parts of the game keep with the player. A plain copy shares them.
#pragma once

#include <algorithm>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "profile/GatedPurchase.h"

class ExtraData {
 public:
  using Value = std::variant<bool, int, std::string, DateTime, Array<Shared<GatedPurchase>>>;

  bool Has(std::string_view key) const { return Find(key) != entries_->end(); }

  // None when there is no such key, or when it holds another kind of value.
  template <typename T>
  std::optional<T> Get(std::string_view key) const {
    const auto entry = Find(key);
    const T* value = entry == entries_->end() ? nullptr : std::get_if<T>(&entry->second);
    return value ? std::optional<T>(*value) : std::nullopt;
  }

  void Set(std::string_view key, Value value) {
    const auto entry = Find(key);
    if (entry == entries_->end()) {
      entries_->emplace_back(key, std::move(value));
    } else {
      entry->second = std::move(value);
    }
  }
  void Set(std::string_view key, const char* text) { Set(key, std::string(text)); }

  void Remove(std::string_view key) {
    std::erase_if(*entries_, [&](const Entry& entry) { return entry.first == key; });
  }

  // In the order in which the keys came.
  using Entry = std::pair<std::string, Value>;
  const std::vector<Entry>& Entries() const { return *entries_; }

 private:
  std::vector<Entry>::iterator Find(std::string_view key) const {
    return std::ranges::find(*entries_, key, &Entry::first);
  }

  std::shared_ptr<std::vector<Entry>> entries_ = std::make_shared<std::vector<Entry>>();
};
