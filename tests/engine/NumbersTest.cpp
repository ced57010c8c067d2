/*
 * Checks four ways of turning a double into an int, including what doesn't fit.
 */
#include "engine/math/Numbers.h"

#include <gtest/gtest.h>

TEST(NumbersTest, ConversionsRoundTheirOwnWayAndSaturate) {
  const struct {
    // 2.5 and 3.5 are both halfway and round to the even 2 and 4. Not-a-number gives 0, and huge
    // values stop at the int's limits.
    double value;
    int truncated, rounded, floored, ceiled;
  } rows[] = {
      {2.5, 2, 2, 2, 3},
      {3.5, 3, 4, 3, 4},
      {-2.5, -2, -2, -3, -2},
      {std::nan(""), 0, 0, 0, 0},
      {1e30, INT_MAX, INT_MAX, INT_MAX, INT_MAX},
      {-1e30, INT_MIN, INT_MIN, INT_MIN, INT_MIN},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.value);
    EXPECT_EQ(Truncate(row.value), row.truncated);
    EXPECT_EQ(RoundHalfEven(row.value), row.rounded);
    EXPECT_EQ(Floor(row.value), row.floored);
    EXPECT_EQ(Ceil(row.value), row.ceiled);
  }
}
