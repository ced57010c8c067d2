// All figures of the last run, one below the other, over its results.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/ScrollList.h"

struct RangeResult;

class ResultsDetails final : public Component {
 public:
  Ref<ScrollList> scrollList;

  void FirstFrame() override { Start(CreateStatisticList()); }

  static std::vector<std::string> GetStatArray(const RangeResult& thisResult, int arraySize);

 private:
  Routine CreateStatisticList();
};
