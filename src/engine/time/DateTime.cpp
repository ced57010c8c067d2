/*
 * Turns the seconds of Time::calendar, calendar dates and offsets into ticks since year 1, and
 * ticks back into text. The days between year 1 and 1970, where chrono and the system's time begin
 * to count, link the two scales. Now, UniversalNow and AddSeconds hold their result between 0 and
 * LastTick, while Of takes its numbers as they come.
 */
#include "engine/time/DateTime.h"

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>

#include "engine/time/Time.h"

namespace {

constexpr std::int64_t DaysBefore1970 = 719'162;

// The division drops the time of day: 719,163 days and 5 hours give 2 January 1970.
std::chrono::sys_days DayOf(std::int64_t ticks) {
  return std::chrono::sys_days(std::chrono::days(ticks / DateTime::TicksPerDay - DaysBefore1970));
}

}  // namespace

DateTime DateTime::Now() {
  const double seconds = std::floor(Time::calendar);
  const auto whole = static_cast<std::time_t>(seconds);
  std::tm local{};
  localtime_r(&whole, &local);
  // Scaled apart from the whole seconds, which stay integers. A fraction that rounds up to a full
  // second just carries over in the sum.
  const std::int64_t fraction = std::llround((Time::calendar - seconds) * TicksPerSecond);
  const std::int64_t sinceYear1 = whole + local.tm_gmtoff + DaysBefore1970 * 86'400;
  return {std::clamp<std::int64_t>(sinceYear1 * TicksPerSecond + fraction, 0, LastTick), Kind::Local};
}

DateTime DateTime::UniversalNow() {
  const std::int64_t since1970 = std::llround(Time::calendar * TicksPerSecond);
  return {std::clamp<std::int64_t>(since1970 + DaysBefore1970 * TicksPerDay, 0, LastTick), Kind::Universal};
}

// A day past the end of its month runs on, so 30 February 2023 becomes 2 March. The month must be
// 1 to 12.
DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second) {
  const std::chrono::sys_days date = std::chrono::year(year) / month / day;
  const std::int64_t days = date.time_since_epoch().count() + DaysBefore1970;
  return {days * TicksPerDay + (hour * 3600LL + minute * 60LL + second) * TicksPerSecond, Kind::Local};
}

DateTime DateTime::AddSeconds(double seconds) const {
  // Limited before rounding, since llround needs a value that fits; the sum of two numbers up to
  // LastTick then fits too.
  const double moved =
      std::clamp(seconds * TicksPerSecond, -static_cast<double>(LastTick), static_cast<double>(LastTick));
  return {std::clamp<std::int64_t>(ticks + std::llround(moved), 0, LastTick), kind};
}

double DateTime::SecondsUntil(DateTime other) const {
  return static_cast<double>(other.ticks - ticks) / TicksPerSecond;
}

std::string DateTime::ToText(std::string_view pattern) const {
  const std::chrono::year_month_day date(DayOf(ticks));
  const std::int64_t second = ticks % TicksPerDay / TicksPerSecond;
  const struct {
    std::string_view name;
    std::int64_t value;
  } parts[] = {
      {"yyyy", static_cast<int>(date.year())},
      {"MM", static_cast<unsigned>(date.month())},
      {"dd", static_cast<unsigned>(date.day())},
      {"HH", second / 3600},
      {"mm", second / 60 % 60},
      {"ss", second % 60},
  };
  std::string text;
  while (!pattern.empty()) {
    const auto* part =
        std::ranges::find_if(parts, [&](const auto& each) { return pattern.starts_with(each.name); });
    if (part == std::end(parts)) {
      text += pattern.front();
      pattern.remove_prefix(1);
    } else {
      // The name's length is the width, so month 7 under "MM" gives 07.
      text += fmt::format("{:0{}}", part->value, part->name.size());
      pattern.remove_prefix(part->name.size());
    }
  }
  return text;
}
