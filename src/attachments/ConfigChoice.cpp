/*
 * Picks the configuration for the active weapon, checks it against the weapon's default one and
 * rebuilds it where it doesn't serve. Reading notes whether a replay or a loan is in play, and
 * these two flags later decide whether a rebuilt configuration may be written to the player's
 * file. The checks log each kind of mismatch they find, so a rejected configuration can be
 * explained from the log.
 */
#include "attachments/ConfigChoice.h"

#include "attachments/mounting/ConfigPoints.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/EventLoans.h"
#include "catalogue/Ladder.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponData.h"
#include "engine/Text.h"
#include "engine/object/EnumeratorName.h"
#include "profile/BrokenSaves.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "range/replays/Recording.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

namespace {

using Texts = WeaponConfig::Texts;

// A list that is null counts as empty, so a missing list and an empty one have equal lengths.
int LengthOf(const Texts& list) { return list ? list.Length() : 0; }

// A reply to a challenge counts even when nothing is being played back; the other two states count
// only during playback.
bool IsReplayed() {
  const PlaybackState state = Recording::PLAYBACK_currentState;
  if (Recording::PLAYBACK_isPlayback) {
    DebugLog("WeaponInit(): Current playback state = {}", EnumeratorName(state));
    if (state == PlaybackState::replayChallenge || state == PlaybackState::replayReply) return true;
  }
  return state == PlaybackState::replyToChallenge;
}

// Hands its first argument back unchanged, so a check can be logged in the middle of an
// expression.
bool IsRight(bool isRight, std::string_view what) {
  if (!isRight) DebugLog("Weapon Config error found in {}", what);
  return isRight;
}

Shared<WeaponConfig> Reported(Shared<WeaponConfig> loaded) {
  if (!loaded) DebugLog("Configuration Failed To Load");
  return loaded;
}

// Compares the first count entries only; whatever follows them in either list is ignored.
bool AreAlike(const Texts& saved, const Texts& original, int count) {
  for (int i = 0; i < count; ++i) {
    if (ConfigPoints::At(saved, i) != ConfigPoints::At(original, i)) return false;
  }
  return true;
}

bool IsBarrel(const std::string& part) { return Contains(part, "BarrelLevel"); }

// Which barrel is fitted is the player's choice.
bool AreSameParts(const Texts& saved, const Texts& original) {
  bool same = true;
  for (int i = 0; i < LengthOf(saved); ++i) {
    const std::string part = ConfigPoints::At(saved, i), usual = ConfigPoints::At(original, i);
    // A difference is forgiven if either side is a barrel. The &= doesn't stop at the first
    // mismatch, so each differing part gets its own line in the log.
    same &= IsRight(part == usual || IsBarrel(part) || IsBarrel(usual), "custom components");
  }
  return same;
}

// Whether it is folded or painted doesn't matter.
std::string StockOf(const WeaponConfig& config) {
  return CatalogueLookups::CleanItemName(config.nativeStock.value_or(""));
}

// The saved rails may outnumber the original ones, but each needs an entry for its attachment.
// With 3 original rails, 5 saved names and 5 attachments pass, while 5 names and 4 attachments
// fail.
bool Fits(const WeaponConfig& saved, const WeaponConfig& original) {
  const int points = LengthOf(original.railNames), mounts = LengthOf(original.upgradeRails);
  const bool areLengthsRight = LengthOf(saved.railNames) >= points &&
                               LengthOf(saved.upgradeRails) == mounts &&
                               LengthOf(saved.railNames) == LengthOf(saved.railAttachmentNames) &&
                               LengthOf(saved.customComponents) == LengthOf(original.customComponents);
  // Lengths come first, because the comparisons below walk both lists by a single count.
  if (!IsRight(areLengthsRight, "array lengths")) return false;
  // All four results are worked out before they are combined, so one failure doesn't keep the
  // others out of the log.
  const bool isStockSame = IsRight(StockOf(saved) == StockOf(original), "native stock"),
             areRailsSame = IsRight(AreAlike(saved.railNames, original.railNames, points), "rail names"),
             areMountsSame =
                 IsRight(AreAlike(saved.upgradeRails, original.upgradeRails, mounts), "upgrade rails"),
             arePartsSame = AreSameParts(saved.customComponents, original.customComponents);
  return isStockSame && areRailsSame && areMountsSame && arePartsSame;
}

void ReportChoice(bool isReplayed) {
  DebugLog("!!!!!!!!!!!!!!!!!!!! Not Loading Deafult Config");
  DebugLog("WeaponConfig(): Playback status = {}", isReplayed ? "True" : "False");
}

}  // namespace

// The answer is the opposite of Fits: true means errors. Nothing is reverted here; ChooseConfig
// does that on a true result.
bool ConfigChoice::TestForConfigErrors(const WeaponConfig& savedConfig, const WeaponConfig& defaultConfig) {
  const bool fits = Fits(savedConfig, defaultConfig);
  if (fits) {
    Log::Info("No errors detected in Weapon Config");
  } else {
    Log::Warning("Weapon Config Saved/Default discrepancy was detected, reverting to default config");
  }
  return !fits;
}

// None when there is none or it can't be read. Mounting changes what it gets, so a loan's is copied.
Shared<WeaponConfig> ConfigChoice::Read() {
  Log::Info("WeaponInit -  Playback handling ");
  playbackWeapon = IsReplayed();
  Log::Info("WeaponInit -  loaned weapon handling ");
  loanedWeapon = EventLoans::isUsingLoanedWeapon;
  Log::Info("WeaponInit -  Weapon Config handling ");
  // A loan goes before a replay when both flags are set. This branch dereferences the active
  // ladder and the loaned configuration, so both must exist by then.
  if (loanedWeapon) {
    DebugLog(" Getting the loanedCOnfig now ");
    ReportChoice(playbackWeapon);
    return ConfigPoints::Separate(*EventLoans::GetLoanedConfig(GameFlow::CURRENTACTIVELADDER->ladderPack));
  }
  if (playbackWeapon) {
    DebugLog("-==--==--========  Loading PlayBack Config");
    ReportChoice(playbackWeapon);
    return Reported(BrokenSaves::LoadOrPutAside(StorageManager::loadConfig, "Config_ReplayTemp"));
  }
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  // Having no file yet is an ordinary case and isn't reported as a failed load.
  if (!StorageManager::FileExists(WeaponConfigFiles::ConfigFile(*weapon))) {
    Log::Info("!!!!!!!!!!!!!!!!!!!! Loading Deafult Config");
    return nullptr;
  }
  ReportChoice(playbackWeapon);
  return Reported(WeaponConfigFiles::FindSavedConfig(weapon));
}

// What the player chose beside the parts survives.
Shared<WeaponConfig> ConfigChoice::Rebuild(const Shared<WeaponConfig>& outdated) {
  // Starts from a separate copy, since the assignments below would otherwise change the weapon's
  // default configuration.
  const auto config = ConfigPoints::Separate(*ActiveEquipment::ACTIVEWEAPON->defaultConfig);
  config->versionReference = WeaponData::VERSIONREFERENCE;
  config->ammunitionUpgrade = "";
  if (!outdated) return config;
  config->ammunitionUpgrade = outdated->ammunitionUpgrade;
  config->camouflageTexture = outdated->camouflageTexture;
  config->camouflageTiling = outdated->camouflageTiling;
  config->reloadSpeedMultiplier = outdated->reloadSpeedMultiplier;
  config->sightingSpeedMultiplier = outdated->sightingSpeedMultiplier;
  config->actionSpeedMultiplier = outdated->actionSpeedMultiplier;
  config->accuracyMultiplier = outdated->accuracyMultiplier;
  config->holdBreathMultiplier = outdated->holdBreathMultiplier;
  return config;
}

void ConfigChoice::ChooseConfig() {
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  auto config = Read();
  // Clearing it here also drops the player's choices, as Rebuild then gets nothing to carry over.
  // With a reference of 5, a saved 7 loses its camouflage, while a saved 4 that no longer fits
  // keeps it. A saved 4 that does fit is used as it is, old version included.
  if (config && config->versionReference > WeaponData::VERSIONREFERENCE) {
    DebugLog("Weapon config is from a newer version, revert to default");
    config = nullptr;
  }
  // The null test must stay on the left, as the right side dereferences the configuration.
  const bool isDefaultDue = !config || TestForConfigErrors(*config, *weapon->defaultConfig);
  Log::Info("WeaponInit -  Default Config handling {}", isDefaultDue ? "True" : "False");
  weaponConfig = isDefaultDue ? Rebuild(config) : config;
  // Comes before saving, because saveConfig is given only the file and not the configuration.
  StorageManager::Use(weaponConfig);
  const bool isPlayersOwn = !playbackWeapon && !loanedWeapon;
  // The file belongs to the active weapon even during a replay or a loan, so saving then would
  // overwrite the player's own setup.
  if (isDefaultDue && isPlayersOwn) StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
}
