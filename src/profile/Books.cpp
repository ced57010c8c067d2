#include "profile/Books.h"

#include <map>
#include <utility>

#include "engine/Log.h"
#include "engine/platform/StoredSettings.h"

namespace {

int changes = 0;  // that are open, one in another

// By the file's name.
std::map<std::string, std::function<std::string()>, std::less<>> unwritten;

}  // namespace

Books::Books() { ++changes; }

Books::~Books() {
  if (--changes == 0) Write();
}

void Books::Save(std::string_view fileName, std::function<std::string()> bytes) {
  const Books change;
  unwritten.insert_or_assign(std::string(fileName), std::move(bytes));
}

std::optional<std::string> Books::Unwritten(std::string_view fileName) {
  const auto found = unwritten.find(fileName);
  return found == unwritten.end() ? std::nullopt : std::optional(found->second());
}

void Books::Forget(std::string_view fileName) {
  if (const auto found = unwritten.find(fileName); found != unwritten.end()) unwritten.erase(found);
}

void Books::ForgetAll() { unwritten.clear(); }

bool Books::AreWritten() { return unwritten.empty() && !StoredSettings::AreRefused(); }

// Saves are on the way to something else, like the next screen: the player goes on all the same.
void Books::Write() {
  if (AreWritten()) return;
  auto saves = std::exchange(unwritten, {});
  try {
    Files::Batch files;
    for (const auto& [name, bytes] : saves) files[name] = bytes();
    StoredSettings::FlushWith(std::move(files));
  } catch (const std::exception& error) {
    Log::Error("Not saved: {}", error.what());
    unwritten.merge(saves);
  }
}
