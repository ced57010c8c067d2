// The menu driver: everything that the game shows or asks through screens and popups. It is the sum of its
// families; each family stands in the folder of its subject.
#pragma once

#include "menu/DialoguePopups.h"
#include "menu/InterfaceWarmUp.h"
#include "menu/LogInFlow.h"
#include "menu/OptionsScreens.h"
#include "menu/PopupSwitch.h"
#include "menu/ProcessingWatch.h"
#include "menu/TabBar.h"
#include "menu/TutorialLink.h"
#include "range_ui/WeaponOffers.h"
#include "store/DeliveryPopups.h"

class MenuInterface final : public DeliveryPopups,
                            public DialoguePopups,
                            public InterfaceWarmUp,
                            public LogInFlow,
                            public OptionsScreens,
                            public PopupSwitch,
                            public ProcessingWatch,
                            public TabBar,
                            public TutorialLink,
                            public WeaponOffers {
 public:
  static inline Ref<MenuInterface> selfReference;  // set when the driver wakes

  static Ref<MenuInterface> GetInstance();  // none when no scene holds the driver

  void Wake() override { selfReference = this; }
  void FirstFrame() override {
    LinkTutorialHandler();
    SetReflectionWarning();
  }
  void EveryFrame() override { WatchProcessing(); }

  // What buttons of the scene name.
  OPERATIONS(MenuInterface, SimulateProcessing, UsernameTapped, UsernameNext, UsernameBack, LoginOffline)
};
