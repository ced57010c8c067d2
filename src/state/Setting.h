// A choice of the player's that is kept from run to run. It reads like its value, and is changed only
// together with what is stored under its key.
#pragma once

#include <vector>

// How the stored number reads. Switches are written as 0 and 1, and differ in what they make of others. What
// is never read begins anew with every start.
enum class Stored { AsItIs, OnForOne, OnUnlessZero, OnUnlessOne, NeverRead };

// Every setting is known from its declaration on.
class AnySetting {
 public:
  AnySetting(const AnySetting&) = delete;

  static std::vector<AnySetting*>& All();

  virtual void Load() = 0;   // stores the present value when nothing is stored yet
  virtual void Reset() = 0;  // for the rest of this run: what is stored stays

 protected:
  AnySetting() { All().push_back(this); }
  ~AnySetting() = default;
};

template <typename T>
class Setting : public AnySetting {
 public:
  Setting(const char* key, T standard, Stored form = Stored::AsItIs)
      : key_(key), standard_(standard), value_(standard), form_(form) {}

  operator const T&() const { return value_; }

  void Choose(T value);
  void Suggest(T value);  // holds until something is stored
  void Load() override;
  void Reset() override { value_ = standard_; }

 private:
  const char* key_;
  T standard_, value_;
  Stored form_;

  int Number(T value) const;
  void Store() const;
};
