/*
 * Puts a bought item on the weapon in use, by its kind: ammunition is equipped, training brings up
 * the certificate, and mounts and attachments go to a point on the weapon. Points are selected
 * first and used afterwards, so the calls that look for a place also decide where the item ends
 * up.
 */
#include "upgrades/UpgradeFitting.h"

#include <algorithm>

#include "attachments/SimGUIFunctions.h"
#include "attachments/mounting/Fit.h"
#include "catalogue/UpgradeAttachment.h"
#include "device/AudioHandler.h"
#include "economy/Equipping.h"
#include "engine/audio/Sound.h"
#include "engine/resources/Resources.h"
#include "menu/SimulatorLaunch.h"
#include "profile/Achievements.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeLists.h"

void UpgradeFitting::FitUpgrade(Row<StoreItem> item) {
  if (const auto level = item.As<AttributeUpgrade>()) {
    FitLevel(level);
  } else if (const auto mount = item.As<UpgradeAttachment>()) {
    FitMount(mount);
  } else if (const auto attachment = item.As<Attachment>()) {
    FitAttachment(attachment);
  }
  UpgradeLists::WeaponPoints()->SetIndicatorDisplay(false);  // mounting showed them
  // Saved even when no place was found and the weapon is unchanged.
  Menu<SimulatorLaunch>()->SaveSimulatedWeapon();
  Achievements::ValidateAll();
}

Row<Attachment> UpgradeFitting::ReplacedBy(const Attachment& attachment) {
  const auto points = UpgradeLists::WeaponPoints();
  // The order matters: GetAttachmentOnRail takes no point and answers for the one just selected.
  // Null means no fitting point or an empty one.
  return Fit::SelectPointFor(attachment.attachmentType, *points) ? points->GetAttachmentOnRail() : nullptr;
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
  // Has to follow the showing, which makes new bars at progress 0. The steps after it count on the
  // bought level being included.
  certificate->UpdateTrainingProgressBars();
  certificate->LockInactiveTrainingBars(course);
  certificate->SetTrainingBarSelected(course);
  certificate->HideActiveTrainingButton(course);
  certificate->AnimateActiveTrainingBar(course);
  certificate->Start(certificate->CertificateDismissDelay());
}

// Where the weapon lacks a rail: the one that it was offered for, or first on top.
void UpgradeFitting::FitMount(Row<UpgradeAttachment> mount) {
  const auto points = UpgradeLists::WeaponPoints();
  const auto isFor = [&](Direction side) {
    // A side that already has a rail is ruled out before anything is selected there.
    if (points->SearchForRailDirection(side, false)) return false;
    const auto fitting = points->GetCompatibleUpgradesForDirection(side);  // selects its place
    return std::ranges::count(fitting, mount) > 0;
  };
  const auto offers = Menu<UpgradeLists>();
  const bool isForBelow = mount == offers->foreUpgrade && mount != offers->scopeUpgrade;
  // The search stops at the first hit, which leaves that side selected for UpgradeChosen. A mount
  // offered only as the fore upgrade tries below first, any other starts on top.
  const bool hasPlace =
      (isForBelow && isFor(Direction::Down)) || isFor(Direction::Up) || isFor(Direction::Down);
  if (!hasPlace) return;
  AudioHandler::PlayUISound(AudioHandler::aUIAddUpgradePoint);
  points->UpgradeChosen(mount);
  // The new mount changes which rails there are, so they are looked up again.
  Menu<UpgradeLists>()->FindRails();
}

void UpgradeFitting::FitAttachment(Row<Attachment> attachment) {
  const auto points = UpgradeLists::WeaponPoints();
  if (!Fit::SelectPointFor(attachment->attachmentType, *points)) return;  // it is owned, and waits for a rail
  AudioHandler::PlayUISound(AudioHandler::aUISimAttach);
  points->AttachmentChosen(attachment);
}
