/*
 * Gathers a run in memory and writes it to a file. InitRecording empties the recording and starts
 * its clock, the Record methods add to it with times from that clock, and SaveRecording completes
 * and stores it.
 */
#include "range_modes/PlaybackHandler.h"

#include "catalogue/Weapon.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "range_catalogue/Ladder.h"
#include "range_catalogue/LadderEvent.h"
#include "range_catalogue/LoanedWeapon.h"
#include "range_modes/PlaybackRecorder.h"
#include "state/GlobalControl.h"

using G = GlobalControl;

// ---- Recording

void PlaybackHandler::InitRecording(Ref<SceneObject> activeCam, int recordTime) {
  PLAYBACK_isRecording = true;
  PLAYBACK_isPlayback = false;
  startingTime = Time::exactNow;
  PLAYBACK_recording = {};
  // Room for the expected views is taken at the start; the clamp keeps a negative or huge time
  // from asking for an absurd amount.
  PLAYBACK_recording.views.reserve(static_cast<size_t>(std::clamp(recordTime, 0, 600)) * Replay::recordFPS);
  G::DebugShow("Recording Player Movement!");
  // The old recorder has to be gone before the new one is added, or two would sit on one camera.
  DestroyNow(activeCam->Get<PlaybackRecorder>());  // of a countdown that was broken off
  activeCam->Add<PlaybackRecorder>();
}

// Seconds since InitRecording, subtracted before the narrowing to float so that a large clock
// value costs no precision.
float PlaybackHandler::RecordedTime() { return static_cast<float>(Time::exactNow - startingTime); }

void PlaybackHandler::RecordHit(Vector3 firePos, Vector3 hitPos) {
  if (PLAYBACK_isRecording) Replay::Add(PLAYBACK_recording.hits, {firePos, hitPos, RecordedTime()});
}

void PlaybackHandler::RecordGunAction(GunAction action) {
  if (PLAYBACK_isRecording) Replay::Add(PLAYBACK_recording.actions, {action, RecordedTime()});
}

void PlaybackHandler::RecordDrop(int targetType, int targetID) {
  if (PLAYBACK_isRecording) Replay::Add(PLAYBACK_recording.drops, {targetType, targetID, RecordedTime()});
}

void PlaybackHandler::SaveRecording() {
  PLAYBACK_isRecording = false;
  Replay& run = PLAYBACK_recording;
  // With no views no file is written. Otherwise the active weapon, ladder and event must still be
  // set, as they are read unchecked.
  if (run.views.empty()) return;
  const Row<Weapon> weapon = G::ACTIVEWEAPON;
  run.weapon = weapon->weaponID;
  run.ladderPack = G::CURRENTACTIVELADDER->ladderPack;
  run.ladderNumber = G::CURRENTACTIVELADDER->ladderNumber;
  // Halves go to the even number: 2.5 is stored as 2, and 3.5 as 4.
  run.eventListIndex = RoundHalfEven(G::CURRENTACTIVEEVENT->eventListIndex);
  if (LoanedWeapon::isUsingLoanedWeapon) run.loan = LoanedWeapon::GetLoanedWeaponPos();
  // The views of an endless run break off, and keep their pace.
  const bool isFull = run.views.size() == Replay::View::Most;
  // A full recording lasts as long as its views do, not as long as the clock ran: 6000 views at 10
  // a second would make 600 seconds.
  run.duration = isFull ? static_cast<float>(Replay::View::Most) / Replay::recordFPS : RecordedTime();

  const bool isAnswer = PLAYBACK_currentState == PlaybackState::replyToChallenge;
  // An answer to a challenge takes its configuration from ConfigFile, not from the weapon's own
  // file; if there is none, weaponConfig stays empty.
  const std::string config = isAnswer ? ConfigFile : WeaponConfigFiles::ConfigFile(*weapon);
  if (StorageManager::FileExists(config)) run.weaponConfig = StorageManager::ReadBytesFromFile(config);
  StorageManager::WriteBytesToFile(run.ToBytes(), File);
}

// ---- Playing

void PlaybackHandler::LoadRecording(PlaybackState) { NotBuilt("PlaybackHandler::LoadRecording"); }

void PlaybackHandler::InitPlayback(Ref<SceneObject>) { NotBuilt("PlaybackHandler::InitPlayback"); }

void PlaybackHandler::GetReplayEvent(bool) { NotBuilt("PlaybackHandler::GetReplayEvent"); }
