// A ribbon of weapons or of range packs, as its type says.
#pragma once

#include "engine/ui/Button.h"
#include "state/ScreenEnums.h"
#include "store/WeaponList.h"

struct Friend;

class ScrollListController final : public WeaponList {
 public:
  ListType listType = ListType::Guns;
  Ref<Button> closeButton;  // by default that of the child "Button_DestroyRibbon", where there is one

  void FirstFrame() override { Start(Build()); }

  void CreatePackList();
  void PackChosen(Ref<Control> row);
  void FriendChosen(Ref<Control> row);
  static Routine DelColDelay(Ref<Control> button);  // deaf from the next frame on

 private:
  Routine Build();
  void LinkCloseButton();

  static inline Shared<Friend> ACTIVEFRIEND;  // chosen last
};
