// The box of ammunition that pays for the ranges and fills up with time.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

class AmmoBox : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> ammoboxBackground{PopUps, "AmmoBoxPopup/BackgroundAnimator_ABP"};
  Bound<TwoStatePanel> ammoBoxPanel{PopUps, "AmmoBoxPopup"};
  Bound<Button> ammoBoxRefillBtn{PopUps, "AmmoBoxPopup/ABP-Button-Refill"};
  Bound<Button> ammoBoxInviteBtn{PopUps, "AmmoBoxPopup/ABP-Button-Invite"};
  Bound<Button> ammoBoxWaitBtn{PopUps, "AmmoBoxPopup/ABP-Button-Wait"};
  Bound<Button> tbAmmoGlow{PopUps, "TabBar/AmmoBkg/TB_AmmoGlow"};

  bool ammoBoxShowing = false;  // on the tab bar
  bool ammoBoxTicking = false;  // it is filling up
  bool ammoBoxRTCounter = false;

  void ShowAmmoBoxUI(Vector3 spawnPos, Vector3 spawnGap, Ref<SceneObject> newParent);
  void BeginAmmoTimer();
  void CloseAmmoBoxWarning();
  void ShowAmmoBoxWarning();
  bool AddAmmoBoxCount();  // false when the box is full
  void RemoveAmmoBoxCount();
  void FlashEntryAmmo(bool isFlash);  // what an event costs, on the event map

  HAS_OPERATIONS(AmmoBox)
};
