/*
 * Decides whether each achievement has been earned, by comparing the player's stored progress with
 * the catalogue. The AV_ methods each answer one question with yes or no and leave the counting to
 * a few shared helpers. Several look only at the weapon in use or its stored configuration, so
 * their answer can change with the equipped weapon. The ladder methods differ only in the range
 * and the medal cutoff they pass on.
 */
#include "profile/AchievementValidator.h"

#include <algorithm>

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Ladders.h"
#include "catalogue/Medals.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponStatistics.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/InterfaceFlags.h"

namespace {

// For the weapon in use.
bool IsBought(Row<StoreItem> item) {
  // Purchases are kept per weapon, with the active weapon's ID as the index. Callers make sure
  // there is an active weapon first.
  return item->itemPurchaseStatus[CatalogueLookups::GetActiveWeaponID()] > 0;
}

}  // namespace

// True from 1,000,000 upwards.
bool AchievementValidator::AV_MillionMoney() { return Player::PrizeMoneyOwned() > 999999; }
bool AchievementValidator::AV_InviteFriend() { return InterfaceFlags::invitedNewFriend; }
bool AchievementValidator::AV_FruitDestroyed() { return Player::Instance()->fruitDestroyed >= 50; }
bool AchievementValidator::AV_HalfAllWeapons() {
  // Doubling avoids the rounding of an integer half: of 7 weapons, 3 give 6 and fail, while 4 give
  // 8 and pass.
  return GetOwnedWeaponCount() * 2 >= WeaponTables::AVAILABLEWEAPONS.Length();
}
bool AchievementValidator::AV_AllWeapons() {
  return GetOwnedWeaponCount() == WeaponTables::AVAILABLEWEAPONS.Length();
}

bool AchievementValidator::AV_AllModPoints() {
  if (!StorageManager::weaponConfig || !StorageManager::weaponConfig->upgradeNames) return false;
  const auto& mounts = StorageManager::weaponConfig->upgradeNames;
  // At least three mounts are needed, each with a name. The length test also matters because
  // all_of is true for an empty list.
  return mounts.Length() > 2 &&
         std::ranges::all_of(mounts, [](const auto& name) { return name && !name->empty(); });
}

bool AchievementValidator::AV_BigDrum() {
  if (!ActiveEquipment::ACTIVEWEAPON) return false;
  const Row<Attachment> drums[] = {AttachmentTables::attachment_Drum556, AttachmentTables::attachment_Quad100,
                                   AttachmentTables::attachment_SMGDrum,
                                   AttachmentTables::attachment_PistolDrum,
                                   AttachmentTables::attachment_XMag};
  // One of the drums is enough, bought for the weapon in use.
  return std::ranges::any_of(drums, IsBought);
}

bool AchievementValidator::AV_GrenadePistol() {
  return ActiveEquipment::ACTIVEWEAPON && ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Pistol &&
         GetGrenadeLauncherCount() > 0;
}

bool AchievementValidator::AV_AllCamouflage() {
  if (!ActiveEquipment::ACTIVEWEAPON) return false;
  // Runs parallel to CAMOUFLAGES, with 1 marking a camouflage this weapon offers. For 1, 0, 1 the
  // first and third must be bought and the second is ignored. The loop stops at the shorter of the
  // two lists.
  const Array<int>& isOffered = ActiveEquipment::ACTIVEWEAPON->camouflageIndex;
  int offered = 0, bought = 0;
  for (int i = 0; i < CamouflageTables::CAMOUFLAGES.Length() && i < isOffered.Length(); ++i) {
    if (isOffered[i] != 1) continue;
    ++offered;
    if (IsBought(CamouflageTables::CAMOUFLAGES[i])) ++bought;
  }
  return bought >= offered;
}

bool AchievementValidator::AV_50RangeComplete() {
  std::int64_t completed = 0;
  for (const auto& statistic : StorageManager::weaponStatistics->storedWeaponStatistics) {
    // Adds up the ranges of all weapons, so 30 with one and 20 with another reach the 50. Empty
    // entries are skipped.
    if (statistic) completed += statistic->rangesCompleted;
  }
  return completed >= 50;
}

bool AchievementValidator::AV_FourNades() {
  if (DebugMode::debugDisplay) Log::Warning(" Checking for the nades");
  // More than 3 means four launchers fitted on the rails of one weapon.
  return GetGrenadeLauncherCount() > 3;
}

bool AchievementValidator::AV_TrainingBronze() { return CheckTrainingLadderProgress(Medals::BRONZECUTOFF); }
bool AchievementValidator::AV_TrainingSilver() { return CheckTrainingLadderProgress(Medals::SILVERCUTOFF); }
bool AchievementValidator::AV_TrainingGold() { return CheckTrainingLadderProgress(Medals::GOLDCUTOFF); }
bool AchievementValidator::AV_TrainingPlatinum() {
  return CheckTrainingLadderProgress(Medals::PLATINUMCUTOFF);
}
bool AchievementValidator::AV_AlliedBronze() { return CheckAlliedLadderProgress(Medals::BRONZECUTOFF); }
bool AchievementValidator::AV_AlliedSilver() { return CheckAlliedLadderProgress(Medals::SILVERCUTOFF); }
bool AchievementValidator::AV_AlliedGold() { return CheckAlliedLadderProgress(Medals::GOLDCUTOFF); }
bool AchievementValidator::AV_AlliedPlatinum() { return CheckAlliedLadderProgress(Medals::PLATINUMCUTOFF); }

int AchievementValidator::GetOwnedWeaponCount() {
  return static_cast<int>(
      std::ranges::count_if(WeaponTables::WEAPONS, [](const auto& weapon) { return weapon->itemPurchased; }));
}

int AchievementValidator::GetGrenadeLauncherCount() {
  if (!StorageManager::weaponConfig || !StorageManager::weaponConfig->railAttachmentNames) return 0;
  return static_cast<int>(
      std::ranges::count_if(StorageManager::weaponConfig->railAttachmentNames, [](const auto& name) {
        if (!name || name->empty()) return false;
        // The stored name is cleaned before the lookup. A name that finds no attachment isn't
        // counted, and neither is an empty rail.
        const Row<Attachment> attachment =
            CatalogueLookups::FetchAttachment(CatalogueLookups::CleanItemName(*name));
        return attachment && attachment->attachmentType == AttachmentType::Launcher;
      }));
}

// True when each score of a range, apart from its daily ladder, reaches the cutoff. The first
// missing or lower score ends the search: at a cutoff of 80, a score of 80 passes and 79 fails.
// The range ID indexes the player's scores directly, so it must be one they contain.
bool AchievementValidator::CheckLadderProgress(int rangeId, int dailyLadder, int cutoff) {
  const auto& ladders = Player::LadderEventScores()[rangeId];
  for (int i = 0; i < ladders.Length(); ++i) {
    if (i == dailyLadder) continue;
    for (const auto& score : ladders[i]) {
      if (!score || score->scorePercent < cutoff) return false;
    }
  }
  return true;
}

bool AchievementValidator::CheckTrainingLadderProgress(int cutoff) {
  // The training ladders are kept under range 1 and the allied ones under range 2, each with a
  // daily ladder of its own to leave out.
  return CheckLadderProgress(1, Ladders::ladder_Default_Daily->ladderNumber, cutoff);
}

bool AchievementValidator::CheckAlliedLadderProgress(int cutoff) {
  return CheckLadderProgress(2, Ladders::ladder_Allied_Daily->ladderNumber, cutoff);
}
