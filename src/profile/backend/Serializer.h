// The save store as the cache of downloaded assets sees it: whole files in the save folder. How saves are
// written stands in profile/save_format.
#pragma once

#include "engine/Log.h"
#include "profile/StorageManager.h"

class Serializer {
 public:
  static std::string SaveLocationPrefix() { return StorageManager::GetSaveLocationPrefix(); }
  static constexpr std::string_view BundleLocationPrefix = "LocalBundles/Android/";

  template <typename Record>
  static std::string SerializeToBytes(const Shared<Record>& record) {
    return StorageManager::SerializeToBytes(record);
  }
  template <typename Record>
  static Shared<Record> DeserializeBytes(std::string_view bytes) {
    if (!bytes.empty()) return StorageManager::DeserializeBytes<Record>(bytes);
    Log::Warning("Serializer: Data to deserialize cannot be null.");
    return nullptr;
  }

  static void WriteBytesToFile(std::string_view bytes, std::string_view fileName) {
    StorageManager::WriteBytesToFile(bytes, fileName);
  }
  static std::string ReadBytesFromFile(std::string_view fileName) {  // must exist
    return StorageManager::ReadBytesFromFile(fileName);
  }

  static void SetNoBackupFlag(std::string_view /*path*/) {}  // nothing is backed up here
};
