// A date and time of day on the calendar, counted in ticks of 100 ns since the first of January of year 1.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

struct DateTime {
  static constexpr std::int64_t TicksPerSecond = 10'000'000, TicksPerDay = 86'400 * TicksPerSecond;
  static constexpr std::int64_t LastTick = 3'652'059 * TicksPerDay - 1;  // the end of the year 9999

  // The numbers are stored. A local time may come twice when summer time ends; the second run has its own
  // kind.
  enum class Kind : std::uint8_t { Unspecified, Universal, Local, LocalAgain };

  std::int64_t ticks = 0;
  Kind kind = Kind::Unspecified;

  static DateTime Now();  // local, by Time::calendar
  static DateTime UniversalNow();
  static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);  // local

  DateTime Day() const { return {ticks - ticks % TicksPerDay, kind}; }  // its midnight
  DateTime AddSeconds(double seconds) const;                            // stays within the calendar
  double SecondsUntil(DateTime other) const;

  // A pattern such as "yyyy-MM-dd_HH-mm-ss"; other characters stand for themselves.
  std::string ToText(std::string_view pattern) const;

  friend bool operator==(DateTime a, DateTime b) { return a.ticks == b.ticks; }
  friend auto operator<=>(DateTime a, DateTime b) { return a.ticks <=> b.ticks; }
};
