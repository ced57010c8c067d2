/*
 * Turns records into bytes through StreamWriter and back through StreamReader, and adds one rule:
 * a read that throws leaves the session as it was. The template bodies stand here and not in the
 * header, so a kind of record can be linked only if it is instantiated at the end.
 */
#include "profile/save_format/RecordStream.h"

#include "catalogue/WeaponConfig.h"
#include "profile/Challenge.h"
#include "profile/Player.h"
#include "profile/RangeResultSubmit.h"
#include "profile/SaveDataBundle.h"
#include "profile/UserScores.h"
#include "profile/WeaponStatistics.h"
#include "profile/backend/PlayerProgressSubmit.h"
#include "profile/save_format/StreamReader.h"
#include "profile/save_format/StreamWriter.h"

template <typename Record>
std::string RecordStream<Record>::Write(const Shared<Record>& record) {
  // Checked first, because the writer calls Members() on the root without asking whether there is
  // one.
  if (!record) throw SerializerError("no record to write");
  return StreamWriter::Write(record);
}

template <typename Record>
Shared<Record> RecordStream<Record>::Read(std::string_view bytes) {
  // Players bring their session with them, unless what they stand in is refused.
  const Shared<SessionDetail> session = ServerManager::Session;
  try {
    return StreamReader::Read<Shared<Record>>(bytes);
  } catch (...) {
    // Runs for whatever was thrown, bad_alloc as well as SerializerError, and the bare throw
    // passes it on with its type kept.
    ServerManager::Session = session;
    throw;
  }
}

template struct RecordStream<Challenge>;
template struct RecordStream<EventHighScore>;
template struct RecordStream<GatedPurchases>;
template struct RecordStream<PlaybackStorage>;
template struct RecordStream<Player>;
template struct RecordStream<PlayerProgressSubmit>;
template struct RecordStream<RangeResult>;
template struct RecordStream<RangeResultBase>;
template struct RecordStream<RangeResultSubmit>;
template struct RecordStream<SaveDataBundle>;
template struct RecordStream<ServerManager::ResponseModels::Friend>;
template struct RecordStream<UserScores>;
template struct RecordStream<WeaponConfig>;
template struct RecordStream<WeaponStatistics>;
