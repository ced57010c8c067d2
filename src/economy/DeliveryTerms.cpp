/*
 * Both answers come from one table of price bands, so a price picks its pace and its coins
 * together.
 */
#include "economy/DeliveryTerms.h"

#include <algorithm>
#include <limits>

#include "engine/math/Numbers.h"
#include "state/Tuning.h"

namespace {

constexpr struct Pace {
  int upToPrice;
  int minutes;  // for every 500 of the price
  int coins;
} Paces[] = {{5000, 3, 1}, {10000, 4, 2}, {20000, 6, 4}, {std::numeric_limits<int>::max(), 9, 7}};

const Pace& PaceFor(int price) { return *std::ranges::lower_bound(Paces, price, {}, &Pace::upToPrice); }

}  // namespace

double DeliveryTerms::Minutes(int price) {
  const double base = Tuning::DEBUGTIMEGATE ? 0.05 : PaceFor(price).minutes;
  // For 5250 the rounding gives 105, so 10.5 steps of 4 minutes make 42.
  return base * RoundHalfEven(static_cast<float>(price) / 500 * 10) / 10;
}

int DeliveryTerms::CoinsToSkip(int price) { return PaceFor(price).coins; }
