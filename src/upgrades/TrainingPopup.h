// The certificate of the player's training on a weapon: four courses of five levels. The modification screen
// sells levels on it; the workshop shows on it what was just bought.
#pragma once

#include <array>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"
#include "state/ScreenEnums.h"
#include "upgrades/TrainingUpgradeBar.h"

class TrainingPopup : public virtual MenuDriver {
 public:
  using Bars = std::array<Ref<TrainingUpgradeBar>, TrainingCourses::All.size()>;

  Bound<TwoStatePanel> trainingAnimatingBackground{PopUps, "TrainingPopup/BackgroundAnimator_TUP"};
  Bound<TwoStatePanel> trainingPopup{PopUps, "TrainingPopup"};
  Bound<Button> trainingCertBtn{PopUps, "TrainingPopup/TRPP_CERTTXT"};
  Bound<SceneObject> trainingPopUpCollider{PopUps, "TrainingPopup/Alignment/Shown_Both/CertificateCollider"};
  Bound<SpriteText> tupGunName{PopUps, "TrainingPopup/Alignment/Shown_Both/GunName"};
  Bound<SceneObject> tupShownComplete{PopUps, "TrainingPopup/Alignment/Shown_Complete"};
  Bound<SceneObject> tupShownIncomplete{PopUps, "TrainingPopup/Alignment/Shown_Incomplete"};
  std::array<Bound<SceneObject>, TrainingCourses::All.size()> tupStatPositions{{
      {PopUps, "TrainingPopup/Alignment/Shown_Both/StatReloading"},
      {PopUps, "TrainingPopup/Alignment/Shown_Both/StatSighting"},
      {PopUps, "TrainingPopup/Alignment/Shown_Both/StatAccuracy"},
      {PopUps, "TrainingPopup/Alignment/Shown_Both/StatMastery"},
  }};

  void ShowTrainingPopup() { ShowTrainingPopup(true); }
  void HideTrainingPopup() { ShowTrainingPopup(false); }
  void ShowTrainingPopup(bool isShown);
  void EndTrainingPopup();  // once it has been dismissed
  bool GetTrainingPopupActive() const { return trainingPopup->object->IsActive(); }

  void ShowTrainingPopupButton() { ShowTrainingPopupButton(true); }
  void HideTrainingPopupButton() { ShowTrainingPopupButton(false); }
  void ShowTrainingPopupButton(bool isShow) { trainingCertBtn->Hide(!isShow); }
  void DisplayTrainingCollider(bool display);
  Routine CertificateDismissDelay();  // from then on a tap anywhere closes the certificate
  void OnCertificateColliderInput();  // such a tap, in the workshop
  void DismissTrainingPopUp();        // back to the categories of the modification screen

  // What the bars' buttons buy: the next level of their course, or in the workshop the item that it shows.
  void SetTrainingBarDelegates(GameMode gameMode);
  void SimPurchaseTrainingCertificate(TrainingType trainingType);

  void UpdateTrainingProgressBars();
  static bool TestIfMasteryTrainingAvailable();  // all other courses are complete
  static bool TestIfCertificateComplete();
  const Bars& GetTrainingStatHolders() const { return tupStats; }

  // After a level was bought, in this order.
  void LockInactiveTrainingBars(TrainingType selectedBar);
  void SetTrainingBarSelected(TrainingType selectedBar);
  void HideActiveTrainingButton(TrainingType selectedBar);
  void AnimateActiveTrainingBar(TrainingType selectedBar);
  void DeselectTrainingBars();

  HAS_OPERATIONS(TrainingPopup)

 private:
  const Ref<TrainingUpgradeBar>& Bar(TrainingType course) const {
    return tupStats[static_cast<size_t>(course)];
  }
  void CreateBars();
  void DestroyBars();

  Bars tupStats;  // while the popup is shown
};
