// The figures of a run in the order in which they are listed: RANGESTATISTICSCATEGORIES.
#pragma once

#include <string>
#include <vector>

struct RangeResult;

namespace RunStatistics {

std::vector<std::string> WithUnits(const RangeResult& result);
std::vector<std::string> Plain(const RangeResult& result);

}  // namespace RunStatistics
