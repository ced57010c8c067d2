// Lets hands do what plans say, and reports how each did.
#pragma once

#include <cstdio>
#include <optional>
#include <string>
#include <vector>

#include "try_hands/Plan.h"

namespace Trying {

struct Wishes {
  int hands = 60;
  std::optional<int> only;
  bool listsFailures = false;
  std::vector<std::string> movements;  // parts of their names

  bool Asks(const std::string& kind) const;
};

class Trial {
 public:
  Trial(const Row<Weapon>& weapon, MountedItem mounted, const Wishes& wishes, std::FILE* report)
      : weapon_(weapon), mounted_(std::move(mounted)), wishes_(wishes), report_(report) {}

  void Run(const Plan& plan);

 private:
  void TryAllHands();
  void Record(Plan plan);  // by a calm and exact hand
  void Miss(const Movement& movement, const std::string& why) const;
  void Try(const Hand& hand);
  void Report(const Movement& movement, const Hand& hand, const std::string& left) const;
  std::string Item() const;

  Row<Weapon> weapon_;
  MountedItem mounted_;
  const Wishes& wishes_;
  std::FILE* report_;
  Bench bench_;
  std::vector<Movement> movements_;
};

}  // namespace Trying
