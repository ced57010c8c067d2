/*
 * Checks that the game's calendar time is turned into local time, and that adding seconds crosses
 * months and stops at the calendar's ends.
 */
#include "engine/time/DateTime.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "engine/time/Time.h"

namespace {

TEST(DateTimeTest, NowIsTheLocalTimeOfTheGamesCalendar) {
  setenv("TZ", "EST5EDT", 1);
  tzset();
  // Summer time is four hours behind UTC, so 06:40 becomes 02:40. The quarter second stays in the
  // ticks but not in the text.
  Time::calendar = 1464417600.25;  // 2016-05-28 06:40:00 UTC, in summer time
  const DateTime now = DateTime::Now();
  EXPECT_EQ(now.kind, DateTime::Kind::Local);
  EXPECT_EQ(now.ticks, DateTime::Of(2016, 5, 28, 2, 40).ticks + DateTime::TicksPerSecond / 4);
  EXPECT_EQ(now.ToText("yyyy-MM-dd_HH-mm-ss"), "2016-05-28_02-40-00");
  EXPECT_EQ(now.Day(), DateTime::Of(2016, 5, 28));
}

TEST(DateTimeTest, SecondsLeadOverMonthsAndBackWithinTheCalendar) {
  const DateTime evening = DateTime::Of(2016, 2, 29, 23, 59, 58);
  // 2.5 seconds after 23:59:58 on a leap day is half a second into March.
  EXPECT_EQ(evening.AddSeconds(2.5).ToText("dd.MM.yyyy HH:mm:ss"), "01.03.2016 00:00:00");
  EXPECT_EQ(evening.SecondsUntil(evening.AddSeconds(-90000.5)), -90000.5);
  EXPECT_EQ(evening.AddSeconds(-1e300).ToText("yyyy-MM-dd"), "0001-01-01");
  EXPECT_EQ(evening.AddSeconds(1e300).ToText("yyyy-MM-dd"), "9999-12-31");
}

}  // namespace
