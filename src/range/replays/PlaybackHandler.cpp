/*
 * Keeps the last run in a file and brings it back. InitRecording empties the buffer and attaches a
 * recorder to the camera, and SaveRecording adds weapon, ladder, event and configuration before
 * writing it all. On the way back FindLastRun reads the file and looks up what its indices stand
 * for, yielding nothing if a step fails. LoadRecording then plays the run, while GetReplayEvent
 * sets up the same event for the player to answer the challenge.
 */
#include "range/replays/PlaybackHandler.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <utility>

#include "catalogue/EventLoans.h"
#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "device/DebugOverlay.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "range/AroundRun.h"
#include "range/LoanedWeapon.h"
#include "range/replays/PlaybackInstance.h"
#include "range/replays/PlaybackRecorder.h"
#include "screens/ScreenRequests.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

// ---- Recording

void PlaybackHandler::InitRecording(Ref<SceneObject> activeCam, int recordTime) {
  isRecording_ = true;
  isPlayback_ = false;
  startingTime = Time::exactNow;
  recording_ = {};
  // Only memory set aside in advance. The clamp keeps a negative time from turning into a huge
  // size and caps the reservation at 600 seconds' worth of views.
  recording_.views.reserve(static_cast<size_t>(std::clamp(recordTime, 0, 600)) * ReplayFile::recordFPS);
  DebugOverlay::DebugShow("Recording Player Movement!");
  DestroyNow(activeCam->Get<PlaybackRecorder>());  // of a countdown that was broken off
  activeCam->Add<PlaybackRecorder>();
}

void PlaybackHandler::SaveRecording() {
  if (PLAYBACK_ramOnly) return;
  isRecording_ = false;
  ReplayFile& run = recording_;
  // A run without views writes nothing, so the earlier replay file stays as it is.
  if (run.views.empty()) return;
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  run.weapon = weapon->weaponID;
  run.ladderPack = GameFlow::CURRENTACTIVELADDER->ladderPack;
  run.ladderNumber = GameFlow::CURRENTACTIVELADDER->ladderNumber;
  // Events hold their index as a float but the replay needs a whole number. Open turns it back
  // into a float.
  run.eventListIndex = RoundHalfEven(GameFlow::CURRENTACTIVEEVENT->eventListIndex);
  if (EventLoans::isUsingLoanedWeapon) run.loan = EventLoans::GetLoanedWeaponPos();
  // The views of an endless run break off, and keep their pace.
  const bool isFull = run.views.size() == ReplayFile::View::Most;
  run.duration = isFull ? static_cast<float>(ReplayFile::View::Most) / ReplayFile::recordFPS : RecordedTime();

  const bool isAnswer = PLAYBACK_currentState == PlaybackState::replyToChallenge;
  // An answer is shot with the challenge's weapon, whose configuration Open has written to
  // ConfigFile; otherwise the weapon's own file counts.
  const std::string config = isAnswer ? ConfigFile : WeaponConfigFiles::ConfigFile(*weapon);
  if (const auto line = StorageManager::ReadStringFromFile(config)) {
    // The line break ends the configuration; ConfigFor cuts the text at the first one when reading
    // it back.
    run.weaponConfig = *line + "\n";
  } else if (PLAYBACK_verboseDebug) {
    Log::Info("There's no weapon config to save? HELP!");
  }
  StorageManager::WriteBytesToFile(run.ToBytes(), File);
}

// ---- Playing

namespace {

// A replay with what its places stand for.
struct Found {
  ReplayFile replay;
  Row<Ladder> ladder;
  Row<LadderEvent> event;
  Row<Weapon> weapon;
  Shared<WeaponConfig> config;
};

// Tells whether a configuration read from a replay stays within plain limits: finite multipliers,
// at most 64 texts in a list and at most 128 characters in a text. Absent lists and texts pass.
bool IsOrdinary(const WeaponConfig& config) {
  constexpr int MostTexts = 64;
  constexpr size_t LongestText = 128;
  const auto fits = [](const WeaponConfig::Text& text) { return !text || text->size() <= LongestText; };
  const auto areFew = [&](const WeaponConfig::Texts& texts) {
    return !texts || (texts.Length() <= MostTexts && std::ranges::all_of(texts, fits));
  };
  const float numbers[] = {config.camouflageTiling,        config.reloadSpeedMultiplier,
                           config.sightingSpeedMultiplier, config.actionSpeedMultiplier,
                           config.accuracyMultiplier,      config.holdBreathMultiplier};
  // Infinity or NaN would spread through every calculation that uses the multiplier.
  return std::ranges::all_of(numbers, [](float number) { return std::isfinite(number); }) &&
         areFew(config.railNames) && areFew(config.railAttachmentNames) && areFew(config.upgradeNames) &&
         areFew(config.upgradeRails) && areFew(config.upgradeRailAttachmentNames) &&
         areFew(config.customComponents) && fits(config.nativeStock) && fits(config.ammunitionUpgrade) &&
         fits(config.camouflageTexture);
}

// As it came with the replay, else as the player has assembled that weapon.
Shared<WeaponConfig> ConfigFor(Row<Weapon> weapon, std::string_view file) {
  constexpr size_t LongestFile = 64 * 1024;
  try {
    // Without a line break the search gives npos, and substr then takes the whole text.
    const std::string_view text = file.substr(0, file.find_first_of("\r\n"));
    if (!text.empty() && text.size() <= LongestFile) {
      const auto config = StorageManager::Deserialize<WeaponConfig>(text);
      // A configuration beyond the limits falls through to the player's own without a log entry;
      // only an exception is logged.
      if (config && IsOrdinary(*config)) return config;
    }
  } catch (const std::exception& error) {
    Log::Warning("The weapon's configuration in the replay is refused: {}", error.what());
  }
  const auto own = WeaponConfigFiles::FindSavedConfig(weapon);
  return own ? own : weapon->defaultConfig;
}

// Turns the indices of the replay into table rows. It has no checks of its own: a lookup that
// raises an error ends in FindLastRun, which then reports no run.
Found Find(ReplayFile replay) {
  const Row<Ladder> ladder = Ladders::LADDERS[replay.ladderPack][replay.ladderNumber];
  const Row<LadderEvent> event = ladder->ladderEvents[replay.eventListIndex];
  const Row<Weapon> weapon = WeaponTables::WEAPONS[replay.weapon];
  // Only to raise an error unless there is such a loan.
  if (replay.loan != ReplayFile::OwnWeapon) EventLoans::loanedWeapons[replay.ladderPack][replay.loan];
  // Must be done before the replay is moved below, as it reads the replay's text.
  const auto config = ConfigFor(weapon, replay.weaponConfig);
  return {std::move(replay), ladder, event, weapon, config};
}

// None unless the last run can be played.
std::optional<Found> FindLastRun() {
  // One try around reading, parsing and looking up, so that callers need to handle only an empty
  // result and not exceptions.
  try {
    const std::string bytes = PlaybackHandler::LoadReplayFile();
    if (bytes.empty()) return std::nullopt;
    // Checked before parsing, so that a file of another kind is turned away without an exception.
    if (!bytes.starts_with(ReplayFile::Magic)) {
      if (PlaybackHandler::PLAYBACK_verboseDebug)
        Log::Info("Incorrect file header: {}", bytes.substr(0, ReplayFile::Magic.size()));
      return std::nullopt;
    }
    return Find(ReplayFile::FromBytes(bytes));
  } catch (const std::exception& error) {
    Log::Warning("The replay can't be played: {}", error.what());
    return std::nullopt;
  }
}

void Open(const Found& found) {
  // Changes the event's own row, so the index remains there after the replay.
  found.event->eventListIndex = static_cast<float>(found.replay.eventListIndex);
  GameFlow::SelectEvent(found.ladder, found.event);
  // Written out because SaveRecording reads this file again when the run is an answer.
  StorageManager::WriteStringToFile(StorageManager::SerializeToString(found.config),
                                    PlaybackHandler::ConfigFile);
}

void DescribeChallenge(const Found& found) {
  Log::Info("EventListIndex: {}", found.replay.eventListIndex);
  Log::Info("Ammo Upgrade: {}", found.config->ammunitionUpgrade.value_or(""));
  // The list may be absent altogether, and so may each entry in it.
  if (!found.config->railAttachmentNames) return;
  for (const auto& item : found.config->railAttachmentNames) Log::Info("Attachment: {}", item.value_or(""));
}

void TakeWeapon(Row<Weapon> weapon) {
  // A loan is given back first, so that the weapon borrowed next isn't mixed up with it.
  if (EventLoans::isUsingLoanedWeapon) LoanedWeapon::ResetLoanedWeapon();
  ActiveEquipment::BorrowWeapon(weapon);
}

}  // namespace

std::string PlaybackHandler::LoadReplayFile() {
  std::string bytes;
  if (StorageManager::FileExists(File)) bytes = StorageManager::ReadBytesFromFile(File);
  // A missing file and an empty one look the same to callers: both give an empty string and this
  // warning.
  if (bytes.empty()) Log::Warning(" File doesn't Exist");
  return bytes;
}

int PlaybackHandler::FetchEventListIndex() {
  const auto found = FindLastRun();
  // Zero is also the index of the first event, so callers can't tell from it whether there is a
  // replay.
  return found ? found->replay.eventListIndex : 0;
}

void PlaybackHandler::LoadRecording(PlaybackState state) {
  auto found = FindLastRun();
  // Nothing has been changed up to here, so a replay that can't be played leaves event, weapon and
  // flags as they were.
  if (!found) return;
  Open(*found);
  isRecording_ = false;
  isPlayback_ = true;
  state_ = state;
  const int loan = found->replay.loan, pack = found->replay.ladderPack;
  if (loan == ReplayFile::OwnWeapon) {
    TakeWeapon(found->weapon);
  } else {
    EventLoans::UseLoan(true);
    // The loan comes before the pack here, the reverse of the order in the loanedWeapons table.
    EventLoans::SetLoanedWeapon(loan, pack);
    LoanedWeapon::EquipLoanedWeapon();
  }
  // Moves the replay alone; the event row in found is still good for the next line. Loading comes
  // last, when weapon, state and replay are all in place.
  replay_ = std::move(found->replay);
  Menu<AroundRun>()->LoadRange(found->event);
}

void PlaybackHandler::InitPlayback(Ref<SceneObject> activeCam) { activeCam->Add<PlaybackInstance>(); }

void PlaybackHandler::GetReplayEvent(bool restart) {
  const auto found = FindLastRun();
  if (!found) return;
  Open(*found);
  isChallenge_ = true;
  state_ = PlaybackState::replyToChallenge;
  // On a restart the player already holds the weapon, so it isn't borrowed again. Unlike
  // LoadRecording, this takes the plain weapon even if the replay was shot with a loan.
  if (!restart) TakeWeapon(found->weapon);
  // Follows Open, which has selected the event and set its index.
  EventRules::CalculateAmmoRequirement(found->replay.eventListIndex, found->ladder);
  if (DebugMode::challengeDebug) DescribeChallenge(*found);
  Menu<AroundRun>()->LoadRange(found->event);
  Menu<ScreenRequests>()->DestroyChallengeRibbon();
}
