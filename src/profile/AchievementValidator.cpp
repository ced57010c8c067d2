#include "profile/AchievementValidator.h"

#include <algorithm>

#include "engine/Log.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponStatistics.h"
#include "range_catalogue/Ladders.h"
#include "state/GlobalControl.h"

namespace {

using G = GlobalControl;

// For the weapon in use.
bool IsBought(Row<StoreItem> item) { return item->itemPurchaseStatus[G::GetActiveWeaponID()] > 0; }

}  // namespace

bool AchievementValidator::AV_MillionMoney() { return Player::PrizeMoneyOwned() > 999999; }
bool AchievementValidator::AV_InviteFriend() { return G::invitedNewFriend; }
bool AchievementValidator::AV_FruitDestroyed() { return Player::Instance()->fruitDestroyed >= 50; }
bool AchievementValidator::AV_HalfAllWeapons() {
  return GetOwnedWeaponCount() * 2 >= G::AVAILABLEWEAPONS.Length();
}
bool AchievementValidator::AV_AllWeapons() { return GetOwnedWeaponCount() == G::AVAILABLEWEAPONS.Length(); }

bool AchievementValidator::AV_AllModPoints() {
  if (!G::ACTIVEWEAPONCONFIG || !G::ACTIVEWEAPONCONFIG->upgradeNames) return false;
  const auto& mounts = G::ACTIVEWEAPONCONFIG->upgradeNames;
  return mounts.Length() > 2 &&
         std::ranges::all_of(mounts, [](const auto& name) { return name && !name->empty(); });
}

bool AchievementValidator::AV_BigDrum() {
  if (!G::ACTIVEWEAPON) return false;
  const Row<Attachment> drums[] = {G::attachment_Drum556, G::attachment_Quad100, G::attachment_SMGDrum,
                                   G::attachment_PistolDrum, G::attachment_XMag};
  return std::ranges::any_of(drums, IsBought);
}

bool AchievementValidator::AV_GrenadePistol() {
  return G::ACTIVEWEAPON && G::ACTIVEWEAPON->weaponType == WeaponType::Pistol &&
         GetGrenadeLauncherCount() > 0;
}

bool AchievementValidator::AV_AllCamouflage() {
  if (!G::ACTIVEWEAPON) return false;
  const Array<int>& isOffered = G::ACTIVEWEAPON->camouflageIndex;
  int offered = 0, bought = 0;
  for (int i = 0; i < G::CAMOUFLAGES.Length() && i < isOffered.Length(); ++i) {
    if (isOffered[i] != 1) continue;
    ++offered;
    if (IsBought(G::CAMOUFLAGES[i])) ++bought;
  }
  return bought >= offered;
}

bool AchievementValidator::AV_50RangeComplete() {
  std::int64_t completed = 0;
  for (const auto& statistic : StorageManager::weaponStatistics->storedWeaponStatistics) {
    if (statistic) completed += statistic->rangesCompleted;
  }
  return completed >= 50;
}

bool AchievementValidator::AV_FourNades() {
  if (G::debugDisplay) Log::Warning(" Checking for the nades");
  return GetGrenadeLauncherCount() > 3;
}

bool AchievementValidator::AV_TrainingBronze() { return CheckTrainingLadderProgress(G::BRONZECUTOFF); }
bool AchievementValidator::AV_TrainingSilver() { return CheckTrainingLadderProgress(G::SILVERCUTOFF); }
bool AchievementValidator::AV_TrainingGold() { return CheckTrainingLadderProgress(G::GOLDCUTOFF); }
bool AchievementValidator::AV_TrainingPlatinum() { return CheckTrainingLadderProgress(G::PLATINUMCUTOFF); }
bool AchievementValidator::AV_AlliedBronze() { return CheckAlliedLadderProgress(G::BRONZECUTOFF); }
bool AchievementValidator::AV_AlliedSilver() { return CheckAlliedLadderProgress(G::SILVERCUTOFF); }
bool AchievementValidator::AV_AlliedGold() { return CheckAlliedLadderProgress(G::GOLDCUTOFF); }
bool AchievementValidator::AV_AlliedPlatinum() { return CheckAlliedLadderProgress(G::PLATINUMCUTOFF); }

int AchievementValidator::GetOwnedWeaponCount() {
  return static_cast<int>(
      std::ranges::count_if(G::WEAPONS, [](const auto& weapon) { return weapon->itemPurchased; }));
}

int AchievementValidator::GetGrenadeLauncherCount() {
  if (!G::ACTIVEWEAPONCONFIG || !G::ACTIVEWEAPONCONFIG->railAttachmentNames) return 0;
  return static_cast<int>(
      std::ranges::count_if(G::ACTIVEWEAPONCONFIG->railAttachmentNames, [](const auto& name) {
        if (!name || name->empty()) return false;
        const Row<Attachment> attachment = G::FetchAttachment(G::CleanItemName(*name));
        return attachment && attachment->attachmentType == AttachmentType::Launcher;
      }));
}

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
  return CheckLadderProgress(1, Ladders::ladder_Default_Daily->ladderNumber, cutoff);
}

bool AchievementValidator::CheckAlliedLadderProgress(int cutoff) {
  return CheckLadderProgress(2, Ladders::ladder_Allied_Daily->ladderNumber, cutoff);
}
