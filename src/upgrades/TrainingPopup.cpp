#include "upgrades/TrainingPopup.h"

#include "engine/Log.h"

void TrainingPopup::LinkTrainingPopup() { NotBuilt("MenuInterface::LinkTrainingPopup"); }

void TrainingPopup::EndTrainingPopup() { NotBuilt("MenuInterface::EndTrainingPopup"); }

void TrainingPopup::HideTrainingPopup() { NotBuilt("MenuInterface::HideTrainingPopup"); }

void TrainingPopup::DismissTrainingPopUp() { NotBuilt("MenuInterface::DismissTrainingPopUp"); }

void TrainingPopup::OnCertificateColliderInput() { NotBuilt("MenuInterface::OnCertificateColliderInput"); }
