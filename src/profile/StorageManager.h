// The save store: where the save files live, how a record becomes a file and back, and the one record of each
// kind that is in use. A record text file is one line of base64; the player's file holds the bytes as they
// are.
#pragma once

#include <filesystem>
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

#include "catalogue/WeaponConfig.h"
#include "engine/Log.h"
#include "engine/object/Errors.h"
#include "engine/object/Shared.h"
#include "profile/Base64.h"
#include "profile/save_format/RecordStream.h"

class Player;
struct Challenge;
struct ChallengeDetail;
struct ChallengeResult;
struct GatedPurchase;
struct GatedPurchases;
struct PlaybackStorage;
struct RangeResult;
struct RangeResultBase;
struct UserScores;
struct WeaponStatistic;
struct WeaponStatistics;

// Text that should hold a record holds nothing at all.
struct EmptyRecordText : MissingObject {
  EmptyRecordText() : MissingObject("record") {}
  const char* what() const noexcept override { return "Attempted to desierialize null object"; }
};

// Text that should hold a record is no base64.
struct FormatError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

class StorageManager {
  static inline Shared<Player> player_;
  static inline Shared<RangeResult> rangeResult_;
  static inline Shared<WeaponConfig> weaponConfig_;
  static inline Shared<WeaponStatistics> weaponStatistics_;
  static inline Shared<UserScores> userScores_;
  static inline Shared<Challenge> challenge_;
  static inline Shared<GatedPurchases> gatedpurchases_;
  static inline Shared<PlaybackStorage> playbackStorage_;

 public:
  // Records that belong to this class. Each has a file of its own.
  using Challenge = ::Challenge;
  using ChallengeDetail = ::ChallengeDetail;
  using ChallengeResult = ::ChallengeResult;
  using GatedPurchase = ::GatedPurchase;
  using GatedPurchases = ::GatedPurchases;
  using PlaybackStorage = ::PlaybackStorage;
  using RangeResult = ::RangeResult;
  using RangeResultBase = ::RangeResultBase;
  using UserScores = ::UserScores;
  using WeaponConfig = ::WeaponConfig;
  using WeaponStatistic = ::WeaponStatistic;
  using WeaponStatistics = ::WeaponStatistics;

  // The records in use. Whoever gets one may change what it holds.
  static inline const Shared<Player>& player = player_;
  static inline const Shared<RangeResult>& rangeResult = rangeResult_;
  static inline const Shared<WeaponConfig>& weaponConfig = weaponConfig_;
  static inline const Shared<WeaponStatistics>& weaponStatistics = weaponStatistics_;
  static inline const Shared<UserScores>& userScores = userScores_;
  static inline const Shared<Challenge>& challenge = challenge_;
  static inline const Shared<GatedPurchases>& gatedpurchases = gatedpurchases_;
  static inline const Shared<PlaybackStorage>& playbackStorage = playbackStorage_;

  // Another record takes the place of the one in use.
  static const Shared<Player>& Use(Shared<Player> record) { return player_ = std::move(record); }
  static const Shared<RangeResult>& Use(Shared<RangeResult> record) {
    return rangeResult_ = std::move(record);
  }
  static const Shared<WeaponConfig>& Use(Shared<WeaponConfig> record) {
    return weaponConfig_ = std::move(record);
  }
  static const Shared<WeaponStatistics>& Use(Shared<WeaponStatistics> record) {
    return weaponStatistics_ = std::move(record);
  }
  static const Shared<UserScores>& Use(Shared<UserScores> record) { return userScores_ = std::move(record); }

  static std::string GetSaveLocationPrefix();  // the save folder, with its "/"

  // Where an earlier edition kept its save files; empty where there never was such a place.
  static inline std::string PreviousSaveLocation;

  // A load gives the record in the file, and none when it is of another kind. Without a file a new record is
  // made, which takes the place of the one in use. An unreadable file raises an error. A save writes the
  // record in use.
  static Shared<RangeResult> loadResult(std::string_view fileName);
  static Shared<WeaponConfig> loadConfig(std::string_view fileName);
  static Shared<WeaponStatistics> loadStats(std::string_view fileName);
  static Shared<UserScores> loadScores(std::string_view fileName);
  static Shared<Challenge> loadChallenge(std::string_view fileName);
  static Shared<GatedPurchases> loadGatedPurchases(std::string_view fileName);

  static void saveResult(std::string_view fileName);
  static void saveConfig(std::string_view fileName);
  static void saveStats(std::string_view fileName);
  static void saveScores(std::string_view fileName);
  static void saveChallenge(std::string_view fileName);
  static void saveGatedPurchases(std::string_view fileName);
  static void saveReplay(std::string_view fileName);

  // Files of the save folder, by bare name.
  static bool FileExists(std::string_view fileName);
  static void WriteStringToFile(std::string_view text, std::string_view fileName);  // and a line end
  static std::optional<std::string> ReadStringFromFile(std::string_view fileName);  // the first line
  static void WriteBytesToFile(std::string_view bytes, std::string_view fileName);
  static std::string ReadBytesFromFile(std::string_view fileName);  // must exist
  static void removeFile(std::string_view fileName);
  static void RemoveAllFiles();  // what lies in folders stays

  // A path in "BackedUp/" that no file has yet.
  static std::filesystem::path FreeBackupPath(std::string_view fileName);
  static bool IsSaveFile(std::string_view fileName);  // by its name
  // Whether a name from outside may be given to a file here: a bare name that no save file has.
  static bool IsFreeFileName(std::string_view fileName);

  // For the kinds of record that save files hold. A read gives none when the record is of another kind.
  template <typename Record>
  static std::string SerializeToBytes(const Shared<Record>& record) {
    return record ? RecordStream<Record>::Write(record) : "";
  }
  template <typename Record>
  static Shared<Record> DeserializeBytes(std::string_view bytes) {
    if (!bytes.empty()) return RecordStream<Record>::Read(bytes);
    Log::Error("Data to deserialize can not be null");
    return nullptr;
  }

  // As base64.
  template <typename Record>
  static std::string SerializeToString(const Shared<Record>& record) {
    return Base64::Encode(RecordStream<Record>::Write(record));
  }
  template <typename Record>
  static Shared<Record> Deserialize(std::string_view text) {
    return DeserializeBytes<Record>(BytesOfText(text));
  }

  // Compressed. The safe form mends blanks that stand for "+".
  template <typename Record>
  static std::string CompressToString(const Shared<Record>& record) {
    return Compress(SerializeToBytes(record));
  }
  template <typename Record>
  static Shared<Record> Decompress(std::string_view text) {
    return DeserializeBytes<Record>(Expand(text));
  }
  template <typename Record>
  static Shared<Record> SafeDecompress(std::string text) {
    return Decompress<Record>(WithoutBlanks(std::move(text)));
  }

  static std::string UrlEncodeString(std::string_view text);
  static std::string JsonSerializeZeroAsNull(nlohmann::json value);  // members that are 0 become ""

 private:
  static std::string BytesOfText(std::string_view text);
  static std::string Compress(std::string_view bytes);
  static std::string Expand(std::string_view text);
  static std::string WithoutBlanks(std::string text);
};
