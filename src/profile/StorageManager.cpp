/*
 * Loads and saves the game's records as files in the data folder. A save takes the record in use
 * through record bytes and base64 to one line of text, which WriteStringToFile passes on to Books;
 * a load goes the same way back. Reads ask Books for unwritten bytes before they turn to the disk,
 * so a waiting save wins over an older file. Compress and Expand serve a second text form, with
 * LZF and a byte array record between the record bytes and the base64.
 */
#include "profile/StorageManager.h"

#include <liblzf/lzf.h>

#include <algorithm>
#include <cerrno>
#include <filesystem>
#include <nlohmann/json.hpp>
#include <system_error>

#include "engine/Log.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "profile/Base64.h"
#include "profile/Books.h"
#include "profile/Challenge.h"
#include "profile/GatedPurchase.h"
#include "profile/Player.h"
#include "profile/UserScores.h"
#include "profile/WeaponStatistics.h"
#include "profile/save_format/StreamReader.h"
#include "profile/save_format/StreamWriter.h"

namespace {

std::filesystem::path PathOf(std::string_view fileName) {
  return std::filesystem::path(Application::DataFolder()) / fileName;
}

// Without a file the new record takes the place of the one in use.
template <typename Record>
Shared<Record> Load(std::string_view fileName, Shared<Record>& held, Record fresh,
                    std::string_view missing = "", std::string_view found = "") {
  // The two ways differ in what they touch: a missing file changes the record in use, while a
  // record read from a file is just returned, and the caller has to pass it to Use if it is to be
  // saved later.
  if (!StorageManager::FileExists(fileName)) {
    if (!missing.empty()) Log::Info("{}", missing);
    return held = Shared<Record>::Make(std::move(fresh));
  }
  if (!found.empty()) Log::Info("{}", found);
  const std::optional<std::string> text = StorageManager::ReadStringFromFile(fileName);
  // An empty file ends here. One that holds just a line end passes as an empty string and fails in
  // BytesOfText instead.
  if (!text) throw MissingObject("text in a record file");
  return StorageManager::Deserialize<Record>(*text);
}

template <typename Record>
void Save(std::string_view fileName, const Shared<Record>& held) {
  StorageManager::WriteStringToFile(StorageManager::SerializeToString(held), fileName);
}

// For records that carry isNew, so that a caller can tell one made for want of a file from one
// that was loaded.
template <typename Record>
Record New() {
  Record record;
  record.isNew = true;
  return record;
}

// The last buffer size that Expand tries; a record that needs more is refused.
constexpr size_t LargestExpanded = 64 * 1024 * 1024;
constexpr size_t LargestFile = LargestExpanded;  // far more than any save file has

std::optional<std::string> Read(std::string_view fileName) {
  if (auto bytes = Books::Unwritten(fileName)) return bytes;
  return Files::Read(PathOf(fileName), LargestFile);
}

// Goes down through nested objects and arrays but replaces zeros in objects only, since elements
// of an array have no member name. {"a":0,"b":[0,{"c":0}]} becomes {"a":"","b":[0,{"c":""}]}.
void EmptyZeros(nlohmann::json& value) {
  for (auto& member : value) {
    if (member.is_structured()) EmptyZeros(member);
    if (value.is_object() && member.is_number() && member == 0) member = "";
  }
}

}  // namespace

std::string StorageManager::GetSaveLocationPrefix() { return Application::DataFolder() + "/"; }

Shared<RangeResult> StorageManager::loadResult(std::string_view fileName) {
  return Load(fileName, rangeResult_, New<RangeResult>(), "No previous save found, starting new one.");
}
Shared<WeaponConfig> StorageManager::loadConfig(std::string_view fileName) {
  return Load(fileName, weaponConfig_, New<WeaponConfig>());
}
Shared<WeaponStatistics> StorageManager::loadStats(std::string_view fileName) {
  Log::Info("Deserializing WepStats if weaponStatistics: {}", weaponStatistics ? "True" : "False");
  return Load(fileName, weaponStatistics_, New<WeaponStatistics>(),
              "No previous save found, starting new one.", "Loaded Stats file.");
}
Shared<UserScores> StorageManager::loadScores(std::string_view fileName) {
  return Load(fileName, userScores_, {}, "No previous Scores Found, starting new one.", "Loaded Score file.");
}
Shared<Challenge> StorageManager::loadChallenge(std::string_view fileName) {
  return Load(fileName, challenge_, {}, "No previous challenge, creating a new one.",
              "Loaded challenge file.");
}
Shared<GatedPurchases> StorageManager::loadGatedPurchases(std::string_view fileName) {
  return Load(fileName, gatedpurchases_, New<GatedPurchases>(), "No previous save found, starting new one.",
              "Loaded Purchases file.");
}

void StorageManager::saveResult(std::string_view fileName) {
  Log::Info("Saving Results");
  Save(fileName, rangeResult);
}
void StorageManager::saveConfig(std::string_view fileName) {
  Log::Info("Attempting to save config for {}", fileName);
  // Nothing is written without a record, so a file from an earlier save stays as it is.
  if (!weaponConfig) return Log::Warning("No weapon configuration for {}", fileName);
  Save(fileName, weaponConfig);
}
void StorageManager::saveStats(std::string_view fileName) {
  Log::Info("Saving Statistics");
  if (!weaponStatistics) return Log::Info("There are no statistics to save.");
  Save(fileName, weaponStatistics);
}
void StorageManager::saveScores(std::string_view fileName) {
  Log::Info("Saving Scores");
  Save(fileName, userScores);
}
void StorageManager::saveChallenge(std::string_view fileName) {
  Log::Info("Saving challenge.");
  Save(fileName, challenge);
}
void StorageManager::saveGatedPurchases(std::string_view fileName) {
  Log::Info("Saving Gated Purchases");
  Save(fileName, gatedpurchases);
}
void StorageManager::saveReplay(std::string_view fileName) {
  Log::Info("Saving Results");
  Save(fileName, playbackStorage);
}

bool StorageManager::FileExists(std::string_view fileName) {
  // A save that Books has not written yet counts too; otherwise Load would replace a record just
  // saved with a new one.
  return Books::Unwritten(fileName) || Files::Exists(PathOf(fileName));
}

void StorageManager::WriteStringToFile(std::string_view text, std::string_view fileName) {
  WriteBytesToFile(std::string(text) + "\n", fileName);
}

std::optional<std::string> StorageManager::ReadStringFromFile(std::string_view fileName) {
  std::optional<std::string> text = Read(fileName);
  if (!text || text->empty()) return std::nullopt;
  // Without a line end the search gives npos, the largest size there is, and min then keeps the
  // whole text. "QUJD\n" is cut at 4 and gives "QUJD".
  text->resize(std::min(text->find_first_of("\r\n"), text->size()));
  return text;
}

void StorageManager::WriteBytesToFile(std::string_view bytes, std::string_view fileName) {
  // The callback gets its own copy, because the view may point to memory that is gone by the time
  // the callback runs.
  Books::Save(fileName, [bytes = std::string(bytes)] { return bytes; });
}

std::string StorageManager::ReadBytesFromFile(std::string_view fileName) {
  if (auto bytes = Read(fileName)) return *std::move(bytes);
  throw std::filesystem::filesystem_error("can't read", PathOf(fileName),
                                          std::make_error_code(std::errc::io_error));
}

void StorageManager::removeFile(std::string_view fileName) {
  // The unwritten bytes have to go as well as the file, or Read and FileExists would still find
  // them after the removal. Removing a file that does not exist is no error.
  Books::Forget(fileName);
  Files::Settle();
  std::filesystem::remove(PathOf(fileName));
}

void StorageManager::RemoveAllFiles() {
  Books::ForgetAll();
  Files::Settle();
  for (const auto& entry : std::filesystem::directory_iterator(Application::DataFolder())) {
    if (!entry.is_directory()) std::filesystem::remove(entry);
  }
}

std::filesystem::path StorageManager::FreeBackupPath(std::string_view fileName) {
  const std::filesystem::path folder = PathOf("BackedUp");
  std::filesystem::create_directories(folder);
  return Files::Free(folder / fileName);
}

bool StorageManager::IsSaveFile(std::string_view fileName) {
  constexpr std::string_view names[] = {Player::PLAYER_FILE_NAME, "WeaponStatistics", "UserScores",
                                        "SavedReplay.dat"};
  // Configurations and range results have one file per name, so their beginnings decide:
  // "Config_M9" is a save file, "M9" is not.
  return std::ranges::find(names, fileName) != std::end(names) || fileName.starts_with("Config_") ||
         fileName.starts_with("RangeResult_");
}

bool StorageManager::IsFreeFileName(std::string_view fileName) {
  // The length of 3 is given because the list ends in a null character, which a plain literal
  // would lose. Names with a null are refused, as are those with either kind of slash.
  const bool isBare =
      !fileName.empty() && fileName.find_first_of(std::string_view("/\\\0", 3)) == fileName.npos;
  // The folder test comes last, when the name is known to be bare: joining a path that starts with
  // "/" would drop the data folder in front of it.
  return isBare && !IsSaveFile(fileName) && !fileName.starts_with(".") &&
         !fileName.ends_with(Files::BesideEnding) && !std::filesystem::is_directory(PathOf(fileName));
}

std::string StorageManager::BytesOfText(std::string_view text) {
  if (text.empty()) throw EmptyRecordText();
  if (auto bytes = Base64::Decode(text)) return *std::move(bytes);
  throw FormatError(fmt::format("The text is no base64. {}", text.size()));
}

std::string StorageManager::Compress(std::string_view bytes) {
  // LZF makes data that doesn't repeat slightly longer, by one control byte for up to 32 literal
  // bytes. A sixteenth more plus 64 leaves room for that: 1600 bytes get a buffer of 1764.
  std::vector<std::uint8_t> packed(bytes.size() + bytes.size() / 16 + 64);
  packed.resize(lzf_compress(bytes.data(), static_cast<unsigned>(bytes.size()), packed.data(),
                             static_cast<unsigned>(packed.size())));
  return Base64::Encode(StreamWriter::Write(Array(std::move(packed))));
}

std::string StorageManager::Expand(std::string_view text) {
  const auto packed = StreamReader::Read<Array<std::uint8_t>>(BytesOfText(text));
  if (!packed || !packed.Length()) throw SerializerError("no compressed record");
  const auto length = static_cast<unsigned>(packed.Length());
  // The expanded size isn't stored with the data, so the buffer grows fourfold from 64 KB until
  // the result fits: 256 KB, 1 MB, 4 MB, 16 MB and at last 64 MB.
  for (size_t room = 64 * 1024; room <= LargestExpanded; room *= 4) {
    std::string bytes(room, '\0');
    const unsigned size = lzf_decompress(&packed[0], length, bytes.data(), static_cast<unsigned>(room));
    // A size of 0 with E2BIG means that the buffer was too small. With another error the result is
    // an empty string, which DeserializeBytes logs and answers with none.
    if (!size && errno == E2BIG) continue;
    bytes.resize(size);
    return bytes;
  }
  throw SerializerError("a compressed record of more than 64 MB");
}

std::string StorageManager::WithoutBlanks(std::string text) {
  if (text.find(' ') == text.npos) return text;
  Log::Error("Server returned corrupt serialized string, attempting to fix.");
  // Base64 has "+" but no blank, and form decoding turns "+" into a blank, so each blank can be
  // turned back.
  std::ranges::replace(text, ' ', '+');
  return text;
}

// Replaces just the plus sign and the two quotes, so "a+b" becomes "a%2Bb". Other characters pass
// unchanged, "%" and "&" among them, so this is no general URL encoding.
std::string StorageManager::UrlEncodeString(std::string_view text) {
  std::string encoded;
  for (const char letter : text) {
    switch (letter) {
      case '+':
        encoded += "%2B";
        break;
      case '"':
        encoded += "%22";
        break;
      case '\'':
        encoded += "%27";
        break;
      default:
        encoded += letter;
    }
  }
  return encoded;
}

std::string StorageManager::JsonSerializeZeroAsNull(nlohmann::json value) {
  EmptyZeros(value);
  return value.dump();
}
