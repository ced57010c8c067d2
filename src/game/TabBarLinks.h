// What the tab bar shows of other screens, and its way to the store.
#pragma once

#include "screens/TabBar.h"

class TabBarLinks : public TabBar {
 public:
  bool IsWayToStoreOpen() const;  // neither from itself nor, during the tutorial, from a range
  void TabBarStore();
  void DialogueOpenStore();
  Routine RangeStoreDelay();

  HAS_OPERATIONS(TabBarLinks)

 protected:
  void SaveRank() override;
  int RankShown() const override;

 private:
  void EnterStore();

  Running leavingRange_;
};
