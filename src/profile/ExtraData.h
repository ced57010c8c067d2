// Named values that parts of the game keep with the player. A plain copy shares them.
#pragma once

#include <list>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <variant>

#include "profile/GatedPurchase.h"

class ExtraData {
 public:
  using Value = std::variant<bool, int, std::string, DateTime, Array<Shared<GatedPurchase>>>;

  bool Has(std::string_view key) const { return table_->places.contains(key); }

  // None when there is no such key, or when it holds another kind of value.
  template <typename T>
  std::optional<T> Get(std::string_view key) const {
    const auto place = table_->places.find(key);
    const T* value = place == table_->places.end() ? nullptr : std::get_if<T>(&place->second->second);
    return value ? std::optional<T>(*value) : std::nullopt;
  }

  void Set(std::string_view key, Value value) {
    const auto place = table_->places.find(key);
    if (place != table_->places.end()) {
      place->second->second = std::move(value);
      return;
    }
    const auto entry = table_->entries.emplace(table_->entries.end(), key, std::move(value));
    table_->places.emplace(entry->first, entry);
  }
  void Set(std::string_view key, const char* text) { Set(key, std::string(text)); }

  void Remove(std::string_view key) {
    const auto place = table_->places.find(key);
    if (place == table_->places.end()) return;
    const auto entry = place->second;
    table_->places.erase(place);
    table_->entries.erase(entry);
  }

  // In the order in which the keys came.
  using Entry = std::pair<std::string, Value>;
  const std::list<Entry>& Entries() const { return table_->entries; }

 private:
  struct Table {
    std::list<Entry> entries;
    std::unordered_map<std::string_view, std::list<Entry>::iterator> places;  // by their keys
  };
  std::shared_ptr<Table> table_ = std::make_shared<Table>();
};
