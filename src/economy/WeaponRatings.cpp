/*
 * Rates weapons from parallel arrays indexed by weapon id, one set for bonuses and one for
 * results. Attachments, attribute upgrades and stored configurations write the bonuses;
 * CalculateWeaponStats then combines them with the weapon's physical data and fills the rating
 * arrays. A bonus is overwritten, not summed, so taking something away means resetting the entry
 * and replaying what is left from attachments_ and a configuration. Changes to the active weapon's
 * training also go into its configuration, where a later replay finds them. Calls with
 * calculateAfter set to false leave the ratings as they were until the caller calculates.
 */
#include "economy/WeaponRatings.h"

#include <algorithm>
#include <cmath>

#include "catalogue/Ammunition.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponTables.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"

namespace {

// What a part of each kind adds.
constexpr float defaultBipodStabilityBonus = 0.8f, defaultGripStabilityBonus = 1.2f,
                defaultStockStabilityBonus = 2, defaultSuppressorStabilityBonus = 2;
constexpr float defaultFlashLightAccuracyBonus = 1, defaultLaserAccuracyBonus = 5;
constexpr float defaultLauncherDamageBonus = 500, defaultBayonetDamageBonus = 100;

// Ties a bonus array to its resting value, so that resetting, copying and setting aside can run
// over one list. A new bonus array has to be entered in Bonuses(), or those three pass it by.
struct Bonus {
  const Array<float>& values;
  // Zero for what is added or compared, 1 for what multiplies or divides. Training stability is
  // added yet rests at 1, which keeps the divisor in Stability above zero for a weapon without any
  // support.
  float neutral;
};

// Everything but the penalty of 12-gauge shells, which belongs to the weapon.
const std::vector<Bonus>& Bonuses() {
  static const std::vector<Bonus> bonuses = {
      {Ratings::GRIPSTABILITYBONUS, 0},       {Ratings::BIPODSTABILITYBONUS, 0},
      {Ratings::STOCKSTABILITYBONUS, 0},      {Ratings::HEAVYBARRELSTABILITYBONUS, 0},
      {Ratings::SUPPRESSORSTABILITYBONUS, 0}, {Ratings::TRAININGSTABILITYBONUS, 1},
      {Ratings::LAUNCHERDAMAGEBONUS, 0},      {Ratings::MELEEDAMAGEBONUS, 0},
      {Ratings::AMMUNITIONDAMAGEBONUS, 1},    {Ratings::TRAININGACCURACYBONUS, 0},
      {Ratings::SCOPEACCURACYBONUS, 0},       {Ratings::LASERACCURACYBONUS, 0},
      {Ratings::AMMUNTIONACCURACYBONUS, 0},   {Ratings::BARRELLENGTHACCURACYBONUS, 0},
      {Ratings::FLASHLIGHTACCURACYBONUS, 0},  {Ratings::NEWMAGAZINECAPACITY, 0},
      {Ratings::RELOADSPEEDMULTIPLIER, 1},    {Ratings::SIGHTINGSPEEDMULTIPLIER, 1},
      {Ratings::ACTIONSPEEDMULTIPLIER, 1},
  };
  return bonuses;
}

// The order must be that of CharacteristicType, because CalculateWeaponStats casts a position in
// this list to that type.
const std::vector<const Array<float>*>& RatingArrays() {
  static const std::vector<const Array<float>*> ratings = {
      &Ratings::DAMAGE,   &Ratings::STABILITY,      &Ratings::ACCURACY,
      &Ratings::CAPACITY, &Ratings::OPERATIONSPEED, &Ratings::DAMAGEPERSECOND};
  return ratings;
}

// The comparison slot lies one past the end of WEAPONS, so its record comes from COMPARISONWEAPON,
// which CopyStatsValues sets. Code that may be handed the slot has to look weapons up here rather
// than in the table.
Row<Weapon> WeaponAt(int index) {
  return index == WeaponRatings::ComparisonSlot() ? WeaponRatings::COMPARISONWEAPON
                                                  : WeaponTables::WEAPONS[index];
}

// What steadies the weapon as it comes.
void ApplyStabiliseDefaults(int index) {
  // Only raises the stock and grip entries and clears neither, so callers that want a fresh start
  // set them to neutral first.
  const StabilizeMethod method = WeaponAt(index)->characteristics->stabilizeMethod;
  const bool both = method == StabilizeMethod::Both;
  if (both || method == StabilizeMethod::Stock)
    Ratings::STOCKSTABILITYBONUS[index] = defaultStockStabilityBonus;
  if (both || method == StabilizeMethod::Foregrip)
    Ratings::GRIPSTABILITYBONUS[index] = defaultGripStabilityBonus;
}

float StabilityOfClass(WeaponType type) {
  switch (type) {
    case WeaponType::Pistol:
      return 0.1f;
    case WeaponType::Rifle:
      return 0.3f;
    case WeaponType::Assault:
      return 0.25f;
    default:
      return 0;
  }
}

// Works out the recoil energy as velocity squared times weight over twice the gravitational
// constant, then divides the support by 15 times that. More support or less recoil gives a higher
// rating, on top of a fixed share for the weapon's class.
float Stability(const Weapon& weapon, int w) {
  const WeaponCharacteristics& gun = *weapon.characteristics;
  const Ammunition& round = *gun.ammunition;
  const float recoilVelocity = (round.projectileWeight * gun.muzzleVelocity +
                                Ratings::POWDERESCAPEVELOCITYCONSTANT * round.chargeMass) /
                               (gun.weight * 1000);
  const float recoil = recoilVelocity * recoilVelocity *
                       (gun.weight + Ratings::HEAVYBARRELSTABILITYBONUS[w]) /
                       (Ratings::GRAVITATIONALCONSTANT * 2);
  // A bipod and a grip don't add up; the better one counts. With both fitted (0.8 and 1.2), a
  // stock (2), no suppressor and untrained (1), the support is 1.2 + 2 + 0 + 1 = 4.2.
  const float support = std::max(Ratings::BIPODSTABILITYBONUS[w], Ratings::GRIPSTABILITYBONUS[w]) +
                        Ratings::STOCKSTABILITYBONUS[w] + Ratings::SUPPRESSORSTABILITYBONUS[w] +
                        Ratings::TRAININGSTABILITYBONUS[w];
  // The same as support / (recoil * 15): a recoil of 2 with a support of 3 adds 3 / 30 = 0.1 to
  // the share of the class.
  return StabilityOfClass(weapon.weaponType) + 1 / (recoil * 15 / support);
}

// Adds up points, among them the barrel length itself, and scales them by MAXACCURACY. The result
// isn't clamped, so it can pass 1 or, with a large penalty, drop below 0.
float Accuracy(const Weapon& weapon, int w) {
  const float points = (weapon.weaponType == WeaponType::Pistol ? 5.0f : 0.0f) +
                       Ratings::TRAININGACCURACYBONUS[w] + Ratings::SCOPEACCURACYBONUS[w] +
                       Ratings::AMMUNTIONACCURACYBONUS[w] + Ratings::LASERACCURACYBONUS[w] -
                       Ratings::AMMUNITIONTYPEACCURACYPENALTY[w] + weapon.characteristics->barrelLength +
                       Ratings::BARRELLENGTHACCURACYBONUS[w];
  return points / Ratings::MAXACCURACY;
}

float OperationSpeed(const WeaponCharacteristics& gun, int w) {
  return 0.56f / (gun.reloadTime / Ratings::RELOADSPEEDMULTIPLIER[w] +
                  gun.sightingTime / Ratings::SIGHTINGSPEEDMULTIPLIER[w] +
                  gun.actionTime / Ratings::ACTIONSPEEDMULTIPLIER[w]);
}

// A weapon as it comes, rated; the player's bonuses are put back afterwards.
class NeutralBonuses {
 public:
  // Sets the current bonuses aside in the order of Bonuses(), which the destructor relies on to
  // put each one back in its place.
  explicit NeutralBonuses(int index) : index_(index) {
    for (const Bonus& bonus : Bonuses()) {
      kept_.push_back(bonus.values[index]);
      bonus.values[index] = bonus.neutral;
    }
    // Has to follow the loop, which has just cleared the stock and grip entries. Both are in
    // Bonuses(), so the destructor undoes this as well.
    ApplyStabiliseDefaults(index);
  }
  ~NeutralBonuses() {
    for (size_t i = 0; i < kept_.size(); ++i) Bonuses()[i].values[index_] = kept_[i];
  }
  // A copy would write the kept values back a second time, over whatever had changed in between.
  NeutralBonuses(const NeutralBonuses&) = delete;

 private:
  int index_;
  std::vector<float> kept_;
};

// Each case assigns instead of adding, so applying the same attachment twice does no harm, and a
// later one of the same kind replaces the earlier.
void ApplyAttachmentType(AttachmentType type, Row<Attachment> attachment, int w) {
  switch (type) {
    case AttachmentType::Scope:
    case AttachmentType::ReflexScope:
    case AttachmentType::SniperScope:
      // Ranges from 5 to 55: a magnification of 4 gives 12 + 5 = 17, while 20 would give 60, is
      // held at 50 and ends as 55. A sight without magnification still earns the 5.
      Ratings::SCOPEACCURACYBONUS[w] = std::clamp(attachment->magnification * 3, 0.0f, 50.0f) + 5;
      break;
    case AttachmentType::Laser:
      Ratings::LASERACCURACYBONUS[w] = defaultLaserAccuracyBonus;
      break;
    case AttachmentType::Flashlight:
      Ratings::FLASHLIGHTACCURACYBONUS[w] = defaultFlashLightAccuracyBonus;
      break;
    case AttachmentType::Launcher:
      Ratings::LAUNCHERDAMAGEBONUS[w] = defaultLauncherDamageBonus;
      break;
    case AttachmentType::Grip:
      Ratings::GRIPSTABILITYBONUS[w] = defaultGripStabilityBonus;
      break;
    case AttachmentType::Bipod:
      Ratings::BIPODSTABILITYBONUS[w] = defaultBipodStabilityBonus;
      break;
    case AttachmentType::Bayonet:
      Ratings::MELEEDAMAGEBONUS[w] = defaultBayonetDamageBonus;
      break;
    case AttachmentType::Suppressor:
      Ratings::SUPPRESSORSTABILITYBONUS[w] = defaultSuppressorStabilityBonus;
      break;
    case AttachmentType::Stock:
      Ratings::STOCKSTABILITYBONUS[w] = defaultStockStabilityBonus;
      break;
    case AttachmentType::Magazine:
      // At native level the magnification counts as extra rounds, so 10 on a weapon of 30 makes
      // 40. Otherwise it is the whole new capacity.
      Ratings::NEWMAGAZINECAPACITY[w] =
          (attachment->IsNativeLevel() ? WeaponAt(w)->characteristics->capacity : 0) +
          attachment->magnification;
      break;
    default:
      break;
  }
}

// The configuration to keep in step: that of the active weapon, once one is held.
WeaponConfig* ConfigOf(int weaponID) {
  const bool isActive = ActiveEquipment::ACTIVEWEAPON && ActiveEquipment::ACTIVEWEAPON->weaponID == weaponID;
  return isActive ? StorageManager::weaponConfig.Get() : nullptr;
}

// One upgrade that sets accuracy, all three speeds and stability together, replacing what single
// upgrades had set. Its amount is the gain alone, so 0.5 becomes a multiplier of 1.5 and a
// stability of 0.25, whereas the single speed upgrades carry the full multiplier.
void ApplyMastery(const AttributeUpgrade& upgrade, int w, WeaponConfig* config) {
  // Levels count from 1, hence the subtraction, and must not exceed the length of the accuracy
  // table. The points are those of the table's last entry plus those of the entry at this level,
  // cut to a whole number.
  const auto& accuracy = UpgradeTables::upgradeGroup_Accuracy;
  const float points = static_cast<float>(Truncate(accuracy[accuracy.Length() - 1]->adjustmentAmount +
                                                   accuracy[upgrade.upgradeLevel - 1]->adjustmentAmount));
  const float amount = upgrade.adjustmentAmount;
  Ratings::TRAININGACCURACYBONUS[w] = points;
  Ratings::SIGHTINGSPEEDMULTIPLIER[w] = Ratings::ACTIONSPEEDMULTIPLIER[w] =
      Ratings::RELOADSPEEDMULTIPLIER[w] = amount + 1;
  Ratings::TRAININGSTABILITYBONUS[w] = amount * amount;
  if (!config) return;
  config->accuracyMultiplier = points;
  config->sightingSpeedMultiplier = config->actionSpeedMultiplier = amount + 1;
  // The configuration holds the weapon's own reload bonus too, while the array holds training
  // alone. ApplyConfig subtracts it again, so the two must change together.
  config->reloadSpeedMultiplier = amount + 1 + WeaponRatings::OwnReloadBonus(w);
  config->holdBreathMultiplier = amount * amount;
}

// Takes back from a configuration what AddAttributeBonus and ApplyMastery store there. With an own
// reload bonus of 0.2, a stored 1.7 returns to the array as 1.5.
void ApplyConfig(const WeaponConfig& config, int w) {
  Ratings::AMMUNITIONDAMAGEBONUS[w] =
      CatalogueLookups::GetAmmoTypeByName(config.ammunitionUpgrade.value_or(""))->adjustmentAmount;
  Ratings::RELOADSPEEDMULTIPLIER[w] = config.reloadSpeedMultiplier - WeaponRatings::OwnReloadBonus(w);
  Ratings::SIGHTINGSPEEDMULTIPLIER[w] = config.sightingSpeedMultiplier;
  Ratings::ACTIONSPEEDMULTIPLIER[w] = config.actionSpeedMultiplier;
  Ratings::TRAININGACCURACYBONUS[w] = config.accuracyMultiplier;
  Ratings::TRAININGSTABILITYBONUS[w] = config.holdBreathMultiplier;
}

// Gives an empty list when nothing is stored, and leaves out entries that are missing or have no
// name left after cleaning.
std::vector<std::string> ItemsOf(const WeaponConfig::Texts& stored) {
  std::vector<std::string> names;
  for (int i = 0; stored && i < stored.Length(); ++i) {
    const std::string name = CatalogueLookups::CleanItemName(stored[i].value_or(""));
    if (!name.empty()) names.push_back(name);
  }
  return names;
}

// Takes out one entry at most, so an item listed twice stays once. A row that isn't listed changes
// nothing.
template <typename T>
void RemoveFirst(std::vector<Row<T>>& rows, Row<T> row) {
  if (const auto found = std::ranges::find(rows, row); found != rows.end()) rows.erase(found);
}

}  // namespace

// The default configuration holds a multiplier, so 1.2 there means a bonus of 0.2, and 1 means
// none.
float WeaponRatings::OwnReloadBonus(int weaponID) {
  return WeaponAt(weaponID)->defaultConfig->reloadSpeedMultiplier - 1;
}

// The rating and bonus arrays therefore need one entry more than there are weapons.
int WeaponRatings::ComparisonSlot() { return WeaponTables::WEAPONS.Length(); }

float WeaponRatings::CalculateCharacteristic(CharacteristicType characteristicType, int weaponID) {
  const Weapon& weapon = *WeaponAt(weaponID);
  const WeaponCharacteristics& gun = *weapon.characteristics;
  const Ammunition& round = *gun.ammunition;
  // The logarithm makes calibre count less and less: a diameter of 10 gives a factor of 1, and 100
  // only 2. A diameter of 1 would bring the damage to 0.
  const float impact = gun.muzzleVelocity * round.projectileWeight * std::log10(round.diameter) *
                       Ratings::AMMUNITIONDAMAGEBONUS[weaponID];
  switch (characteristicType) {
    case CharacteristicType::Damage:
      return impact / (Ratings::MAXDAMAGE * 100);
    case CharacteristicType::Stability:
      return Stability(weapon, weaponID);
    case CharacteristicType::Accuracy:
      return Accuracy(weapon, weaponID);
    case CharacteristicType::Capacity:
      // The larger value wins, so a magazine smaller than the weapon's own doesn't lower the
      // rating, and 0 stands for no new magazine.
      return std::max(Ratings::NEWMAGAZINECAPACITY[weaponID], gun.capacity) / Ratings::MAXCAPACITY;
    case CharacteristicType::OperationSpeed:
      return OperationSpeed(gun, weaponID);
    case CharacteristicType::DamagePerSecond: {
      const auto wholeRoundsPerSecond = static_cast<float>(gun.rpm / 60);
      // Launcher and bayonet damage join the impact before the rate of fire multiplies it. They
      // count here and not in the Damage rating.
      return (Ratings::LAUNCHERDAMAGEBONUS[weaponID] + Ratings::MELEEDAMAGEBONUS[weaponID] + impact) *
             wholeRoundsPerSecond / (Ratings::MAXDAMAGEPERSECOND * 100);
    }
  }
  return 0;
}

// Fills the six ratings from the bonuses in place at this moment, each scaled by the weapon's
// statMultiplier. CAPABILITY isn't among them and needs its own call.
void WeaponRatings::CalculateWeaponStats(int index) {
  const Row<Weapon> weapon = WeaponAt(index);
  for (size_t type = 0; type < RatingArrays().size(); ++type) {
    (*RatingArrays()[type])[index] =
        weapon->statMultiplier * CalculateCharacteristic(static_cast<CharacteristicType>(type), index);
  }
}

// Reads three finished ratings, so CalculateWeaponStats has to run first. Reload time weighs in
// twice, as a divisor here and within the operation speed, and the result is held between 0 and 1.
void WeaponRatings::CalculateCapability(int index) {
  const float reloadTime = WeaponAt(index)->characteristics->reloadTime;
  Ratings::CAPABILITY[index] = Clamp01(Ratings::DAMAGEPERSECOND[index] * Ratings::CAPACITY[index] *
                                       Ratings::OPERATIONSPEED[index] * 10 / reloadTime);
}

// Stores the ratings found at one index as the base of the weapon at another, so the source may be
// the comparison slot. The target may not, as it is looked up in WEAPONS itself.
void WeaponRatings::PopulateBaseWeaponStats(int calculateIndex, int weaponIndex) {
  const int i = calculateIndex;
  WeaponTables::WEAPONS[weaponIndex]->characteristics->baseWeaponStats =
      BaseWeaponStats{Ratings::DAMAGE[i],   Ratings::STABILITY[i],      Ratings::ACCURACY[i],
                      Ratings::CAPACITY[i], Ratings::OPERATIONSPEED[i], Ratings::DAMAGEPERSECOND[i]};
}

void WeaponRatings::InitialiseCharactericStats(bool calcBaseStats) {
  for (int index = 0; index < WeaponTables::WEAPONS.Length(); ++index) {
    const Row<Weapon> weapon = WeaponTables::WEAPONS[index];
    attachments_.clear();
    // Raises entries still at 0 to the neutral 1 and leaves higher ones alone, so 0 becomes 1 and
    // 1.3 stays. The speeds would otherwise divide by zero.
    for (const auto* values :
         {&Ratings::RELOADSPEEDMULTIPLIER, &Ratings::SIGHTINGSPEEDMULTIPLIER, &Ratings::ACTIONSPEEDMULTIPLIER,
          &Ratings::AMMUNITIONDAMAGEBONUS, &Ratings::TRAININGSTABILITYBONUS}) {
      (*values)[index] = std::max((*values)[index], 1.0f);
    }
    ApplyStabiliseDefaults(index);
    // The penalty takes 35 percent off what the barrel brings: a length of 20 adds 20 points and
    // loses 7. It must be set before either rating below, since both count it.
    if (weapon->characteristics->ammunition->ammoType == AmmoTypes::Ammo_12G_Red) {
      Ratings::AMMUNITIONTYPEACCURACYPENALTY[index] = weapon->characteristics->barrelLength * 0.35f;
    }
    // An alternate finish shares its source weapon's physical data, and with it the base ratings.
    if (calcBaseStats && !weapon->isAlternate) {
      // Lives to the end of this block, so the player's bonuses are back before the weapon is
      // rated again below. That second rating must come last, as both write to the same entries.
      const NeutralBonuses asItComes(index);
      CalculateWeaponStats(index);
      PopulateBaseWeaponStats(index, index);
    }
    CalculateWeaponStats(index);
    CalculateCapability(index);
  }
}

// Copies results and bonuses alike, so the copy can go on being changed and recalculated like the
// weapon itself.
void WeaponRatings::CopyStatsValues(int weaponID, bool restoreStats) {
  if (restoreStats && DebugMode::debugDisplay) Log::Info(" Restoring Stats from cache");
  // Set in both directions, and before anything rates the slot, because WeaponAt reads the slot's
  // physical data from it.
  comparisonWeapon_ = WeaponTables::WEAPONS[weaponID];
  const int from = restoreStats ? ComparisonSlot() : weaponID,
            to = restoreStats ? weaponID : ComparisonSlot();
  for (const Array<float>* rating : RatingArrays()) (*rating)[to] = (*rating)[from];
  for (const Bonus& bonus : Bonuses()) bonus.values[to] = bonus.values[from];
  // Copied by itself because Bonuses() leaves it out.
  Ratings::AMMUNITIONTYPEACCURACYPENALTY[to] = Ratings::AMMUNITIONTYPEACCURACYPENALTY[from];
}

// Leaves the ratings at 0 until the next calculation. The shell penalty stays, since it comes from
// the weapon and not from anything fitted.
void WeaponRatings::ResetStatsValues(int weaponID) {
  DebugLog("resetting Stats Values for {}", weaponID);
  for (const Bonus& bonus : Bonuses()) bonus.values[weaponID] = bonus.neutral;
  for (const Array<float>* rating : RatingArrays()) (*rating)[weaponID] = 0;
  ApplyStabiliseDefaults(weaponID);
}

// Builds the bonuses up from nothing: first the weapon's defaults, then the listed attachments,
// then training and ammunition from a configuration. CURRENTUPGRADES isn't consulted. The ratings
// are calculated once at the end, also when there is no configuration.
void WeaponRatings::RecalculateStatsFromArrays(int weaponID, bool usePreviousConfig) {
  DebugLog("repopulating from arrays with weaponID : {}", weaponID);
  ResetStatsValues(weaponID);
  for (const Row<Attachment> attachment : attachments_) AddAttachmentBonus(attachment, weaponID, false);
  if (const auto& config = usePreviousConfig ? previousConfig_ : StorageManager::weaponConfig) {
    ApplyConfig(*config, weaponID);
  } else
    DebugLog(" No Config To reset from");
  // Good for one use, so a caller that still needs the configuration has to hold on to it
  // beforehand.
  if (usePreviousConfig) previousConfig_ = nullptr;
  CalculateWeaponStats(weaponID);
}

void WeaponRatings::AddAttachmentBonus(Row<Attachment> attachment, int weaponID, bool calculateAfter) {
  ApplyAttachmentType(attachment->attachmentType, attachment, weaponID);
  if (attachment->additionalTypes) {
    // An item of several kinds uses the same row for each, so one magnification serves as both
    // scope power and magazine size where it is both.
    for (const AttachmentType type : attachment->additionalTypes)
      ApplyAttachmentType(type, attachment, weaponID);
  }
  if (calculateAfter) CalculateWeaponStats(weaponID);
}

// Adds to the bonuses in place without resetting them, and leaves attachments_ alone. Rail
// attachments come second, so they win over an upgrade's embedded attachment of the same kind.
// Names that aren't in the catalogue are passed over.
void WeaponRatings::CountMountedItems(const WeaponConfig& config, int weaponID) {
  for (const std::string& name : ItemsOf(config.upgradeNames)) {
    const auto mount = CatalogueLookups::FetchUpgrade(name);
    if (mount) AddAttachmentBonus(mount->embeddedAttachment, weaponID, false);
  }
  for (const std::string& name : ItemsOf(config.railAttachmentNames)) {
    const auto item = CatalogueLookups::FetchAttachment(name);
    if (item) AddAttachmentBonus(item, weaponID, false);
  }
  CalculateWeaponStats(weaponID);
}

void WeaponRatings::RemoveAttachmentBonus(Row<Attachment> attachment, int weaponID) {
  // The bonus can't simply be cleared, as another item may supply the same kind. With a 4x scope
  // (17) and a 2x sight (11) listed, removing the sight brings back the 17.
  RemoveFromAttachmentArray(attachment);
  RecalculateStatsFromArrays(weaponID);
}

void WeaponRatings::AddAttributeBonus(Row<AttributeUpgrade> attributeUpgrade, int weaponID,
                                      bool calculateAfter) {
  const int w = weaponID;
  const float amount = attributeUpgrade->adjustmentAmount;
  WeaponConfig* config = ConfigOf(w);
  // The comparison slot has no entry in WEAPONS to take a name from.
  if (DebugMode::debugDisplay && w < ComparisonSlot()) {
    Log::Info("Adding {} to : {}", attributeUpgrade->shortNameOfItem,
              WeaponTables::WEAPONS[w]->shortNameOfItem);
  }
  switch (attributeUpgrade->upgradeType) {
    case UpgradeType::ReloadSpeed:
      Ratings::RELOADSPEEDMULTIPLIER[w] = amount;
      // An amount of 1.5 on a weapon with an own bonus of 0.2 is stored as 1.7, while the array
      // keeps 1.5.
      if (config) config->reloadSpeedMultiplier = amount + OwnReloadBonus(w);
      break;
    case UpgradeType::SightingSpeed:
      // Sets the action speed as well, so an action speed upgrade only lasts if it is added after
      // this one.
      Ratings::SIGHTINGSPEEDMULTIPLIER[w] = Ratings::ACTIONSPEEDMULTIPLIER[w] = amount;
      if (config) config->sightingSpeedMultiplier = config->actionSpeedMultiplier = amount;
      break;
    case UpgradeType::ActionSpeed:
      Ratings::ACTIONSPEEDMULTIPLIER[w] = amount;
      if (config) config->actionSpeedMultiplier = amount;
      break;
    case UpgradeType::Accuracy:
      Ratings::TRAININGACCURACYBONUS[w] = amount;
      if (config) config->accuracyMultiplier = amount;
      break;
    case UpgradeType::AmmunitionType:
      Ratings::AMMUNITIONDAMAGEBONUS[w] = amount;
      // Stored by name, from which ApplyConfig looks up the amount again.
      if (config) config->ammunitionUpgrade = attributeUpgrade->shortNameOfItem;
      break;
    case UpgradeType::Mastery:
      ApplyMastery(*attributeUpgrade, w, config);
      break;
    default:
      break;
  }
  if (calculateAfter) CalculateWeaponStats(w);
}

// Only lists the attachment for later replays; its bonus takes effect through AddAttachmentBonus.
void WeaponRatings::AddToAttachmentArray(Row<Attachment> attachment) {
  attachments_.push_back(attachment);
  if (!DebugMode::debugDisplay) return;
  for (const Row<Attachment>& each : attachments_) {
    Log::Info("attachment attached by attaching : {}", each->nameOfItem);
  }
}

void WeaponRatings::RemoveFromAttachmentArray(Row<Attachment> attachment) {
  RemoveFirst(attachments_, attachment);
}
void WeaponRatings::AddToAttributeUpgradeArray(Row<AttributeUpgrade> attributeUpgrade) {
  CURRENTUPGRADES.push_back(attributeUpgrade);
}
void WeaponRatings::RemoveFromAttributeUpgradeArray(Row<AttributeUpgrade> attributeUpgrade) {
  RemoveFirst(CURRENTUPGRADES, attributeUpgrade);
}

// Empties the lists but not the bonus arrays, which ResetStatsValues clears for one weapon at a
// time.
void WeaponRatings::ResetCachedUpgrades() {
  ActiveEquipment::Fit({});
  attachments_.clear();
  CURRENTUPGRADES.clear();
}

void WeaponRatings::SaveExistingConfig(Row<Weapon> newWeapon) {
  previousConfig_ = WeaponConfigFiles::FindSavedConfig(newWeapon);
  if (DebugMode::debugDisplay && previousConfig_) {
    Log::Info(" Saving Previously Found Config called {}Config_{}", StorageManager::GetSaveLocationPrefix(),
              newWeapon->shortNameOfItem);
  } else
    DebugLog(" Saving Default Config");
  // Falls back on the weapon's default, so that a weapon without a saved configuration can be
  // restored too.
  if (!previousConfig_) previousConfig_ = newWeapon->defaultConfig;
}

void WeaponRatings::ResetLoanedWeaponStats(int weaponID) {
  ResetStatsValues(weaponID);
  attachments_.clear();
  CURRENTUPGRADES.clear();
  // Held here because the recalculation below clears previousConfig_, while the mounted items are
  // still to be read from it.
  const auto own = previousConfig_;
  // With attachments_ just emptied, this restores training and ammunition only. The weapon's own
  // attachments follow from the names in its configuration.
  RecalculateStatsFromArrays(weaponID, true);
  if (own) CountMountedItems(*own, weaponID);
}
