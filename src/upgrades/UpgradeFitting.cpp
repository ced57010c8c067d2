#include "upgrades/UpgradeFitting.h"

#include "attachments/SimGUIFunctions.h"
#include "catalogue/UpgradeAttachment.h"
#include "device/AudioHandler.h"
#include "economy/Equipping.h"
#include "engine/audio/Sound.h"
#include "engine/resources/Resources.h"
#include "menu/SimulatorLaunch.h"
#include "profile/Achievements.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/TrainingPopup.h"

namespace {

// Where an attachment goes, by what it is.
Direction DirectionOf(AttachmentType type) {
  switch (type) {
    case AttachmentType::Laser:
    case AttachmentType::Grip:
    case AttachmentType::Bipod:
    case AttachmentType::Handle:
      return Direction::Down;
    case AttachmentType::Suppressor:
      return Direction::Barrel;
    case AttachmentType::Stock:
      return Direction::Stock;
    case AttachmentType::Magazine:
      return Direction::Magazine;
    default:
      return Direction::Up;
  }
}

// Accessories fit any rail. The one on top is for sights, which make room when there is no other.
bool SelectRailForAccessory(SimGUIFunctions& points) {
  for (const Direction direction : {Direction::Down, Direction::Right, Direction::Left}) {
    if (points.SearchForRailDirection(direction, true)) return true;
  }
  return points.FindFirstAvailableRail() || points.SearchForRailDirection(Direction::Up, true);
}

}  // namespace

void UpgradeFitting::FitUpgrade(Row<StoreItem> item) {
  if (const auto level = item.As<AttributeUpgrade>()) {
    FitLevel(level);
  } else if (const auto mount = item.As<UpgradeAttachment>()) {
    FitMount(mount);
  } else if (const auto attachment = item.As<Attachment>()) {
    FitAttachment(attachment);
  }
  Menu<SimulatorLaunch>()->SaveSimulatedWeapon();
  Achievements::ValidateAll();
}

void UpgradeFitting::FitLevel(Row<AttributeUpgrade> level) {
  AudioHandler::PlayUISound(Resources::Load<Sound>("Audio/TrainingSound"));
  if (level->upgradeType == UpgradeType::AmmunitionType) {
    Equipping::EquipAmmo(level);
  } else {
    ShowCertificate(*level);  // the training itself counts from the purchase on
  }
}

void UpgradeFitting::ShowCertificate(const AttributeUpgrade& level) {
  const TrainingType course = TrainingCourses::CourseOf(level.upgradeType);
  const auto certificate = Menu<TrainingPopup>();
  certificate->ShowTrainingPopup();
  certificate->HideTrainingPopupButton();
  certificate->UpdateTrainingProgressBars();
  certificate->LockInactiveTrainingBars(course);
  certificate->SetTrainingBarSelected(course);
  certificate->HideActiveTrainingButton(course);
  certificate->AnimateActiveTrainingBar(course);
  certificate->Start(certificate->CertificateDismissDelay());
}

void UpgradeFitting::FitMount(Row<UpgradeAttachment> mount) {
  AudioHandler::PlayUISound(AudioHandler::aUIAddUpgradePoint);
  const auto lists = Menu<UpgradeLists>();
  const bool isForGrips = mount == lists->foreUpgrade && mount != lists->scopeUpgrade;
  const auto points = UpgradeLists::WeaponPoints();
  points->GetCompatibleUpgradesForDirection(isForGrips ? Direction::Down
                                                       : Direction::Up);  // selects its place
  points->UpgradeChosen(mount);
  lists->FindRails();
}

void UpgradeFitting::FitAttachment(Row<Attachment> attachment) {
  const auto points = UpgradeLists::WeaponPoints();
  const bool isAccessory = Menu<SimpleUpgradesScreen>()->activeUpgradeMode == UpgradeList::Essential;
  const bool hasPlace = isAccessory
                            ? SelectRailForAccessory(*points)
                            : points->SearchForRailDirection(DirectionOf(attachment->attachmentType), true);
  if (!hasPlace) return;  // it is owned, and waits for a rail
  AudioHandler::PlayUISound(AudioHandler::aUISimAttach);
  points->AttachmentChosen(attachment);
}
