#include "try_hands/Tally.h"

#include <fmt/format.h>

#include <array>
#include <map>
#include <string>

#include "try_hands/Hand.h"

using namespace Trying;

namespace {

struct Count {
  int right = 0, all = 0;
  void Add(bool isRight) { right += isRight, ++all; }
  std::string Share() const { return all == 0 ? "-" : fmt::format("{:.0f}", 100.0 * right / all); }
};

struct Line {
  Count whole;
  std::array<Count, Speeds.size()> bySpeed;
  std::array<Count, Rates.size()> byRate;

  void Add(int hand, bool isRight) {
    const auto number = static_cast<size_t>(hand);
    whole.Add(isRight);
    bySpeed[number % Speeds.size()].Add(isRight);
    byRate[number / Speeds.size() % Rates.size()].Add(isRight);
  }
  void Print(const std::string& name) const {
    fmt::print("{:32}{:>5} % of {:<7}", name, whole.Share(), whole.all);
    for (const Count& each : bySpeed) fmt::print("{:>6}", each.Share());
    fmt::print("  ");
    for (const Count& each : byRate) fmt::print("{:>6}", each.Share());
    fmt::print("\n");
  }
};

}  // namespace

void Trying::PrintTally(std::FILE* reports) {
  std::map<std::string, Line> lines;
  Line all;
  std::array<char, 200> text;
  while (std::fgets(text.data(), text.size(), reports)) {
    const std::string report = text.data();
    const size_t end = report.find('\t');
    int hand = 0, isRight = 0;
    if (std::sscanf(report.c_str() + end, "%d %d", &hand, &isRight) != 2) continue;
    lines[report.substr(0, end)].Add(hand, isRight != 0);
    all.Add(hand, isRight != 0);
  }
  fmt::print("{:49}{:>6}{:>6}{:>6}{:>6}{:>6}  {:>6}{:>6}{:>6}\n", "", "80", "250", "600", "1200", "2000",
             "60/s", "30/s", "20/s");
  for (const auto& [name, line] : lines) line.Print(name);
  all.Print("all");
}
