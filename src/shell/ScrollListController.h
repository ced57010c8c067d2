// Fills a scroll list with what its type says, and answers taps on the rows.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/ScrollList.h"
#include "state/BrassmoorEnums.h"

class ScrollListController final : public Component {
 public:
  Ref<ScrollList> scrollList;
  ListType listType = ListType::Achievements;
  Ref<Button> closeButton;  // by default that of the child "Button_DestroyRibbon", where there is one

  void FirstFrame() override { Start(Build()); }

  void CreateAchievementList();
  void AchievementChosen(Ref<Control> icon);

 private:
  Routine Build();
  void LinkCloseButton();
};
