// Opens and closes popups, one at a time. Whoever shows one asks here, and need not know the others.
#pragma once

#include "engine/object/Row.h"
#include "state/MenuDriver.h"

struct StoreItem;

// The popups. Each has its row in game/PopupTable.
enum class PanelType {
  Achievement,
  ChallengeComing,
  ScreenShotConfirm,
  TimeGate,
  TimeGateTimeUp,
  SimWeapons,
  AmmoBox,
  Dialogue,
  Generic,
  InviteFriend,
  Purchase,
  Screenshot,
  TabBar,
  DealerPurchase,
  SimOptions,
  AttachPurchase,
  LoginSelection,
  LoginViaEmail,
  LoginViaEmailPassword,
  LoginViaEmailUsername,
  LoginOffline,
  SimpleUpgrade,
  RangeTutorial,
  ChallengeSent,
  LoginMerge,
  SpeechBubble,
  RangeTutorialThin,
  TrainingCertificate,
  InviteSent,
  DialoguePurchase,
};

class Popups : public virtual MenuDriver {
 protected:
  static inline bool isOneActive_ = false;

 public:
  static inline const bool& popUpActive = isOneActive_;

  virtual void HandlePopUp(PanelType panelType, bool bringIn) = 0;
  // With the item that a purchase popup shows.
  virtual Routine HandlePopUp(PanelType panelType, bool bringIn, Row<StoreItem> storeItem) = 0;

  virtual void ClosePopUp() = 0;                       // the last one brought in
  static void ForgetPopUp() { isOneActive_ = false; }  // which has gone by itself

  virtual bool IsAnyPopupUp() const = 0;  // also one on its way out
  // What comes by itself waits for this: nothing else is up or about to come, and the player isn't on the way
  // to another screen. Ask in a loop: Until() would let two that wait through in the same frame.
  virtual bool IsFree() const = 0;
};
