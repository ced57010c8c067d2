/*
 * Keeps each setting's value in memory and moves it to and from the stored settings, where
 * everything but a float is an integer read according to its form.
 */
#include "state/Setting.h"

#include <type_traits>

#include "engine/platform/StoredSettings.h"

// Created at the first call, so the list is usable during static initialisation in any order.
std::vector<AnySetting*>& AnySetting::All() {
  static std::vector<AnySetting*> settings;
  return settings;
}

template <typename T>
void Setting<T>::Choose(T value) {
  value_ = value;
  Store();
}

// Changes memory only; the value reaches the store when Load finds the key missing.
template <typename T>
void Setting<T>::Suggest(T value) {
  if (!StoredSettings::Has(key_)) value_ = value;
}

template <typename T>
void Setting<T>::Load() {
  if (form_ == Stored::NeverRead) return;
  if (!StoredSettings::Has(key_)) return Store();
  if constexpr (std::is_same_v<T, float>) {
    value_ = StoredSettings::GetFloat(key_, standard_);
  } else {
    const int number = StoredSettings::GetInt(key_, Number(standard_));
    // A stored 2 reads as false for OnForOne but as true for OnUnlessZero and OnUnlessOne.
    switch (form_) {
      case Stored::AsItIs:
      case Stored::NeverRead:
        value_ = static_cast<T>(number);
        break;
      case Stored::OnForOne:
        value_ = number == 1;
        break;
      case Stored::OnUnlessZero:
        value_ = number != 0;
        break;
      case Stored::OnUnlessOne:
        value_ = number != 1;
        break;
    }
  }
}

template <typename T>
void Setting<T>::Store() const {
  if constexpr (std::is_same_v<T, float>) {
    StoredSettings::SetFloat(key_, value_);
  } else {
    StoredSettings::SetInt(key_, Number(value_));
  }
}

template <typename T>
int Setting<T>::Number(T value) const {
  // OnUnlessOne is written inverted, true as 0 and false as 1, to match Load.
  return form_ == Stored::OnUnlessOne ? value == 0 : static_cast<int>(value);
}

// The template bodies live here, so another value type needs its own line to link.
template class Setting<bool>;
template class Setting<int>;
template class Setting<float>;
