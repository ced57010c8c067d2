// Stored settings by kind of storage, and arrays of whole numbers among them. Only the local storage exists.
#pragma once

#include <string>
#include <string_view>

#include "engine/object/Array.h"

class DataHandler {
 public:
  enum class StorageType { local, network, encryptedLocal, encryptedNetwork };
  // The first byte of a stored array.
  enum class ArrayType { Float, Int32, Bool, String, Vector2, Vector3, Quaternion, Color };

  static inline bool debug = false;      // logs every request
  static inline bool forceLocal = true;  // whatever storage a request names
  static inline StorageType defaultStorage = StorageType::local;

  static void SetString(std::string_view name, std::string_view value, StorageType storage = defaultStorage);
  static void SetInt(std::string_view name, int value, StorageType storage = defaultStorage);
  static void SetFloat(std::string_view name, float value, StorageType storage = defaultStorage);
  static std::string GetString(std::string_view name, StorageType storage = defaultStorage);
  static int GetInt(std::string_view name, int otherwise = 0, StorageType storage = defaultStorage);
  static float GetFloat(std::string_view name, float otherwise = 0, StorageType storage = defaultStorage);

  // Kept as base64. An empty array is refused; one that can't be read comes back empty.
  static bool SetIntArray(std::string_view key, const Array<int>& values);
  static Array<int> GetIntArray(std::string_view key);
  static Array<int> GetIntArray(std::string_view key, int otherwise, int lengthOtherwise);
};
