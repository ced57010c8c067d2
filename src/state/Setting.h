// A choice of the player's that is kept from run to run. It reads like its value, and is changed only
// together with what is stored under its key.
#pragma once

// How the stored number reads. Switches are written as 0 and 1, and differ in what they make of others.
enum class Stored { AsItIs, OnForOne, OnUnlessZero, OnUnlessOne };

template <typename T>
class Setting {
 public:
  constexpr Setting(const char* key, T standard, Stored form = Stored::AsItIs)
      : key_(key), standard_(standard), value_(standard), form_(form) {}
  Setting(const Setting&) = delete;

  constexpr operator const T&() const { return value_; }

  void Choose(T value);
  void Suggest(T value);                // holds until something is stored
  void Load();                          // stores the present value when nothing is stored yet
  void Reset() { value_ = standard_; }  // for the rest of this run: what is stored stays

 private:
  const char* key_;
  T standard_, value_;
  Stored form_;

  int Number(T value) const;
  void Store() const;
};
