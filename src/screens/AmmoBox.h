// The box of ammunition that pays for the ranges. It fills up with time, also while the game isn't running,
// or at once for a few coins.
#pragma once

#include <vector>

#include "engine/time/DateTime.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

class AmmoBox : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> ammoboxBackground{PopUps, "AmmoBoxPopup/BackgroundAnimator_ABP"};
  Bound<TwoStatePanel> ammoBoxPanel{PopUps, "AmmoBoxPopup"};
  Bound<SpriteText> ammoBoxSpeaker{PopUps, "AmmoBoxPopup/ABPH_ImageLabelText"};
  Bound<Button> ammoBoxCoinIcon{PopUps, "AmmoBoxPopup/ABPH_CoinIcon"};
  Bound<Button> ammoBoxRefillBtn{PopUps, "AmmoBoxPopup/ABP-Button-Refill"};
  Bound<Button> ammoBoxInviteBtn{PopUps, "AmmoBoxPopup/ABP-Button-Invite"};
  Bound<Button> ammoBoxWaitBtn{PopUps, "AmmoBoxPopup/ABP-Button-Wait"};
  Bound<Button> tbAmmoGlow{PopUps, "TabBar/AmmoBkg/TB_AmmoGlow"};

  // The row of rounds on the tab bar, built once.
  void ShowAmmoBoxUI(Vector3 spawnPos, Vector3 spawnGap, Ref<SceneObject> newParent);
  bool IsAmmoBoxShowing() const { return !slots_.empty(); }
  void FlashAmmoBox(bool isFlash);
  void FlashEntryAmmo(bool isFlash);  // what an event costs, on the event map

  void BeginAmmoTimer();  // counts what has passed since it last ran
  void StopAmmoTimer() { timer_.Stop(); }

  bool AddAmmoBoxCount();                     // false when the box is full
  void RemoveAmmoBoxCount(int rounds);        // for a run
  static constexpr float RoundsApart = 0.2f;  // seconds, when several are seen to come or to leave
  static std::string WithPrice(const std::string& words, int rounds);  // on a button

  void ShowAmmoBoxWarning();
  void CloseAmmoBoxWarning();
  void RefillAmmoBox();

  HAS_OPERATIONS(AmmoBox)

 private:
  Routine KeepFilling();
  void CountTime();
  Routine ShowTimeLeft();
  Routine AnimateAmmoFill();
  void ShowArrival(int slot);
  Routine ShowDepartures(int before);
  void ShowDeparture(int slot);
  void AnnounceFullBox() const;
  void CountForAchievement(int paid);
  Routine Glow(Ref<Button> light, Colour dark, Colour bright, float up, float down);

  std::vector<Ref<Panel>> slots_;  // brought in as far as there are rounds
  Running timer_, countdown_, filling_;
  double gathered_ = 0;  // seconds towards the next round

  DateTime spendingSince_;  // ten rounds within ten minutes are an achievement
  int spent_ = 0;
};
