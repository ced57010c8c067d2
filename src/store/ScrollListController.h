// Fills a scroll list with what its type says, and answers taps on the rows.
#pragma once

#include "engine/ui/Button.h"
#include "state/ScreenEnums.h"
#include "store/WeaponList.h"

struct Friend;
struct RangeResult;

class ScrollListController final : public WeaponList {
 public:
  ListType listType = ListType::Achievements;
  Ref<Button> closeButton;  // by default that of the child "Button_DestroyRibbon", where there is one

  void FirstFrame() override { Start(Build()); }

  void CreateAchievementList();
  void AchievementChosen(Ref<Control> icon);
  void CreatePackList();
  void PackChosen(Ref<Control> row);
  void CreateStatisticList();  // of the last run
  static std::vector<std::string> GetStatArray(const RangeResult& thisResult, int arraySize);
  void FriendChosen(Ref<Control> row);
  static Routine DelColDelay(Ref<Control> button);  // deaf from the next frame on

 private:
  Routine Build();
  void LinkCloseButton();

  static inline Shared<Friend> ACTIVEFRIEND;  // chosen last
};
