#include "try_hands/Trial.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Text.h"

using namespace Trying;

bool Wishes::Asks(const std::string& kind) const {
  return movements.empty() ||
         std::ranges::any_of(movements, [&](const auto& part) { return Contains(kind, part); });
}

void Trial::Run(const Plan& plan) {
  Record(plan);
  TryAllHands();
}

void Trial::TryAllHands() {
  if (std::ranges::none_of(movements_, &Movement::isAsked)) return;
  const int first = wishes_.only.value_or(0), end = wishes_.only ? first + 1 : wishes_.hands;
  for (int number = first; number < end; ++number) Try(Hand::Of(number));
}

void Trial::Record(Plan plan) {
  constexpr int Most = 20;
  bench_.Take(weapon_, mounted_);
  for (int done = 0; done < Most; ++done) {
    auto movement = plan.next(bench_, done);
    if (!movement) return;
    movement->isAsked = wishes_.Asks(movement->kind);
    const std::string before = bench_.State();
    if (!bench_.Do(*movement, Hand())) return Miss(*movement, "no finger gets at it");
    movement->leaves = bench_.State();
    if (movement->leaves == before && bench_.effect.empty())
      return Miss(*movement, "nothing moves, even for a calm hand: " + before);
    movements_.push_back(std::move(*movement));
  }
}

void Trial::Miss(const Movement& movement, const std::string& why) const {
  fmt::print("{}{}: {}: {}\n", weapon_->shortNameOfItem, Item(), movement.kind, why);
  std::fflush(stdout);
}

void Trial::Try(const Hand& hand) {
  bench_.Take(weapon_, mounted_);
  for (size_t i = 0; i < movements_.size(); ++i) {
    const Movement& movement = movements_[i];
    const bool isPossible = bench_.Do(movement, movement.isAsked ? hand : Hand());
    const std::string left = isPossible ? bench_.State() : "out of reach";
    const bool isRight = left == movement.leaves;
    if (movement.isAsked) Report(movement, hand, left);
    if (isRight) continue;
    bench_.Take(weapon_, mounted_);
    for (size_t before = 0; before <= i; ++before) bench_.Do(movements_[before], Hand());
  }
}

void Trial::Report(const Movement& movement, const Hand& hand, const std::string& left) const {
  const bool isRight = left == movement.leaves;
  fmt::print(report_, "{}\t{}\t{}\n", movement.kind, hand.number, isRight ? 1 : 0);
  std::fflush(report_);
  if (isRight || !wishes_.listsFailures) return;
  fmt::print(
      "{}{}: {}: hand={} ({:.0f} pixels a second, {:.0f} degrees astray, {:.1f} trembling, {:.0f} % "
      "beyond, "
      "{} frames, from {:.0f}, {:.0f})\n  {}\n  {} was meant\n",
      weapon_->shortNameOfItem, Item(), movement.kind, hand.number, hand.speed, hand.astray, hand.trembles,
      100 * hand.beyond, hand.rate, hand.yaw, hand.tilt, left, movement.leaves);
  std::fflush(stdout);
}

std::string Trial::Item() const {
  return !mounted_.item.empty() ? fmt::format(" {} on {}", mounted_.item, mounted_.point) : "";
}
