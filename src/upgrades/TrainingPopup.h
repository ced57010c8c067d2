// How well the player has been trained on a weapon.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

class TrainingPopup : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> trainingAnimatingBackground{PopUps, "TrainingPopup/BackgroundAnimator_TUP"};
  Bound<TwoStatePanel> trainingPopup{PopUps, "TrainingPopup"};
  Bound<Button> trainingCertBtn{PopUps, "TrainingPopup/TRPP_CERTTXT"};
  Bound<SceneObject> trainingPopUpCollider{PopUps, "TrainingPopup/Alignment/Shown_Both/CertificateCollider"};
  Bound<SceneObject> trainingCertificateBackground{PopUps,
                                                   "TrainingPopup/BackgroundAnimator_TUP/TUP_ScreenDarken"};

  void LinkTrainingPopup();
  void EndTrainingPopup();
  void HideTrainingPopup();
  void DismissTrainingPopUp();
  void OnCertificateColliderInput();
};
