// The profile's list of achievements, several in a column. One that isn't earned yet is black.
#pragma once

#include "engine/ui/ScrollList.h"

class AchievementList final : public Component {
 public:
  Ref<ScrollList> scrollList;

  void FirstFrame() override { Start(CreateAchievementList()); }

 private:
  Routine CreateAchievementList();
  void AchievementChosen(Ref<Control> icon);
};
