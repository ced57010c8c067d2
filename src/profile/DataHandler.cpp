/*
 * Reads and writes named values in the stored settings. Strings and single numbers pass through
 * IsLocal, which logs the access if asked to and turns away storages other than the local one
 * unless forceLocal is set. Int arrays skip that check and are stored as base64 text of a type
 * byte followed by four bytes for each value.
 */
#include "profile/DataHandler.h"

#include <cstring>

#include "engine/Log.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Base64.h"

namespace {

// The value is the one to store, or the one for a name that isn't there.
bool IsLocal(std::string_view operation, std::string_view name, const auto& value,
             DataHandler::StorageType storage) {
  // Indexed by the value of StorageType, so the order must follow the enum.
  constexpr const char* storages[] = {"local", "network", "encryptedLocal", "encryptedNetwork"};
  const bool isLocal = DataHandler::forceLocal || storage == DataHandler::StorageType::local;
  if (DataHandler::debug) {
    Log::Info("{} \"{}\", {}, {}{}", operation, name, value, storages[static_cast<int>(storage)],
              isLocal ? "" : ": there is no such storage");
  }
  return isLocal;
}

}  // namespace

void DataHandler::SetString(std::string_view name, std::string_view value, StorageType storage) {
  // For a storage that is turned away nothing is written, and the caller isn't told.
  if (IsLocal("SetString", name, value, storage)) StoredSettings::SetText(name, value);
}
void DataHandler::SetInt(std::string_view name, int value, StorageType storage) {
  if (IsLocal("SetInt", name, value, storage)) StoredSettings::SetInt(name, value);
}
void DataHandler::SetFloat(std::string_view name, float value, StorageType storage) {
  if (IsLocal("SetFloat", name, value, storage)) StoredSettings::SetFloat(name, value);
}
std::string DataHandler::GetString(std::string_view name, StorageType storage) {
  return IsLocal("GetString", name, "", storage) ? StoredSettings::GetText(name) : "N/A";
}
int DataHandler::GetInt(std::string_view name, int otherwise, StorageType storage) {
  return IsLocal("GetInt", name, otherwise, storage) ? StoredSettings::GetInt(name, otherwise) : 0;
}
float DataHandler::GetFloat(std::string_view name, float otherwise, StorageType storage) {
  return IsLocal("GetFloat", name, otherwise, storage) ? StoredSettings::GetFloat(name, otherwise) : 0;
}

bool DataHandler::SetIntArray(std::string_view key, const Array<int>& values) {
  // Refuses a null or empty array before writing, so an earlier value under the key stays.
  if (!values || !values.Length()) {
    Log::Error("The Int32 array cannot have 0 entries when setting {}", key);
    return false;
  }
  std::string bytes(1, static_cast<char>(ArrayType::Int32));
  for (const int value : values) {
    // Lowest byte first: 258 becomes 2, 1, 0, 0. GetIntArray relies on this order.
    for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(value >> shift);
  }
  StoredSettings::SetText(key, Base64::Encode(bytes));
  return true;
}

Array<int> DataHandler::GetIntArray(std::string_view key) {
  auto values = Array<int>::Empty();
  if (!StoredSettings::Has(key)) return values;
  const std::string bytes = Base64::Decode(StoredSettings::GetText(key)).value_or("");
  // One type byte and four per value leave a remainder of 1: three values make 13 bytes. Text that
  // can't be decoded has length 0 and fails here too, so bytes[0] below exists.
  if (bytes.size() % 4 != 1) {
    Log::Error("Corrupt preference file for {}", key);
    return values;
  }
  if (bytes[0] != static_cast<char>(ArrayType::Int32)) {
    Log::Error("{} is not a Int32 array", key);
    return values;
  }
  for (size_t place = 1; place < bytes.size(); place += 4) {
    unsigned value = 0;
    // Without the cast to unsigned char a byte from 128 up could be negative and fill the higher
    // bits with ones.
    for (size_t i = 0; i < 4; ++i) value |= static_cast<unsigned char>(bytes[place + i]) << 8 * i;
    values.Append(static_cast<int>(value));
  }
  return values;
}

// The substitute is only for a missing key: 7 and 3 give {7, 7, 7}. A stored value that can't be
// read gives an empty array.
Array<int> DataHandler::GetIntArray(std::string_view key, int otherwise, int lengthOtherwise) {
  return StoredSettings::Has(key) ? GetIntArray(key) : Array<int>::OfLength(lengthOtherwise, otherwise);
}
