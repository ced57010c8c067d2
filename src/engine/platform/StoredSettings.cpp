/*
 * Holds the settings as one JSON object that is read from disk at first use and changed in memory
 * from then on. Setting or deleting a value marks the object as changed, and Flush then hands all
 * of it to Files::Replace by way of FlushWith, which can take other files along. After a failed
 * write Flush does nothing until a value changes again, while FlushWith tries each time.
 */
#include "engine/platform/StoredSettings.h"

#include <algorithm>
#include <filesystem>
#include <nlohmann/json.hpp>
#include <optional>

#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"

namespace {

using nlohmann::json;

std::optional<json> values;  // an object; none until first used
enum { Written, Changed, Refused } state = Written;

// In a folder of its own, since the game empties the data folder when a player is deleted.
constexpr const char* Name = "Settings/StoredSettings.json";

bool ArePlainValues(const json& read) {
  return read.is_object() &&
         std::ranges::none_of(read, [](const json& value) { return value.is_structured(); });
}

json Load() {
  const std::filesystem::path file = StoredSettings::File();
  // Either way the disk is left as it is, and the settings start empty.
  if (Files::WhyClosed(file) || (!Files::Exists(file) && !std::filesystem::exists(file)))
    return json::object();
  // Parsing without exceptions gives a discarded value on bad input, which is no object and so
  // fails the check below.
  json read = json::parse(Files::Read(file).value_or(""), nullptr, false);
  if (ArePlainValues(read)) return read;
  try {
    Files::PutAside(file, Files::Free(file.string() + ".damaged"));
  } catch (const std::filesystem::filesystem_error& error) {
    Log::Error("the stored settings are damaged: {}", error.what());
  }
  return json::object();
}

json& Values() {
  if (!values) values = Load();
  return *values;
}

const json* Find(std::string_view name) {
  const auto found = Values().find(name);
  return found == Values().end() ? nullptr : &*found;
}

void Set(std::string_view name, json value) {
  json& place = Values()[std::string(name)];
  // The types are compared too, since 1 and 1.0 are equal in JSON. A new name starts as null,
  // which differs from whatever the setters pass.
  if (place == value && place.type() == value.type()) return;
  place = std::move(value);
  state = Changed;
}

}  // namespace

std::filesystem::path StoredSettings::File() {
  return std::filesystem::path(Application::DataFolder()) / Name;
}

bool StoredSettings::Has(std::string_view name) { return Find(name) != nullptr; }

std::string StoredSettings::GetText(std::string_view name, std::string_view otherwise) {
  const json* value = Find(name);
  return value && value->is_string() ? value->get<std::string>() : std::string(otherwise);
}

int StoredSettings::GetInt(std::string_view name, int otherwise) {
  const json* value = Find(name);
  // A double holds every int exactly, which a float wouldn't.
  return value && value->is_number() ? Truncate(value->get<double>()) : otherwise;
}

float StoredSettings::GetFloat(std::string_view name, float otherwise) {
  const json* value = Find(name);
  return value && value->is_number() ? value->get<float>() : otherwise;
}

void StoredSettings::SetText(std::string_view name, std::string_view value) { Set(name, value); }
void StoredSettings::SetInt(std::string_view name, int value) { Set(name, value); }
void StoredSettings::SetFloat(std::string_view name, float value) { Set(name, value); }

void StoredSettings::Delete(std::string_view name) {
  if (Values().erase(std::string(name)) > 0) state = Changed;
}

void StoredSettings::DeleteAll() {
  // An empty object rather than none, or the next use would load the old file again.
  values = json::object();
  state = Changed;
}

void StoredSettings::Flush() {
  if (state != Changed) return;  // on a full disk it would fail in every frame
  try {
    FlushWith({});
  } catch (...) {
    Log::Failure("storing the settings", std::current_exception());
  }
}

void StoredSettings::FlushWith(Files::Batch others) {
  // Text that isn't valid UTF-8 gets replacement characters here instead of raising an error.
  if (state != Written) others[Name] = Values().dump(1, ' ', false, json::error_handler_t::replace);
  if (others.empty()) return;
  // Set before the write, because an error from Replace skips the last line and has to leave this
  // state behind.
  if (state != Written) state = Refused;
  Files::Replace(Application::DataFolder(), others);
  state = Written;
}

bool StoredSettings::AreRefused() { return state == Refused; }

void StoredSettings::Reload() {
  values.reset();
  state = Written;
}
