// Small values under names that belong to the device rather than to a player's save file. A written value
// counts at once and is on disk from the end of the frame on.
#pragma once

#include <filesystem>
#include <string>
#include <string_view>

#include "engine/platform/Files.h"

class StoredSettings {
 public:
  static std::filesystem::path File();

  static bool Has(std::string_view name);

  // The default also stands in for a value of another kind. A number can be read as either kind.
  static std::string GetText(std::string_view name, std::string_view otherwise = "");
  static int GetInt(std::string_view name, int otherwise = 0);
  static float GetFloat(std::string_view name, float otherwise = 0);

  static void SetText(std::string_view name, std::string_view value);
  static void SetInt(std::string_view name, int value);
  static void SetFloat(std::string_view name, float value);

  static void Delete(std::string_view name);
  static void DeleteAll();

  // Writes what has changed. Every frame ends with it.
  static void Flush();
  // ... together with other files of the data folder. Raises an error when the disk refuses them: then what
  // has changed goes with the next ones.
  static void FlushWith(Files::Batch others);

  static bool AreRefused();  // by a full disk, until the next try

  // Forgets what is in memory, as a new start of the program does.
  static void Reload();
};
