/*
 * Turns two text resources into the game's version, as numbers that can be compared and as text.
 * Both are loaded on first use and kept in statics, so a later change to them shows only after a
 * restart. A missing version counts as 0.0.0, while a malformed one is logged.
 */
#include "state/VersionManager.h"

#include <charconv>

#include "engine/Log.h"
#include "engine/resources/Resources.h"

namespace {

// A whole number with spaces around it and a sign before it, or none.
std::optional<int> ReadNumber(std::string_view text) {
  constexpr std::string_view blanks = " \t\r\n";
  const size_t begin = text.find_first_not_of(blanks);
  if (begin == text.npos) return std::nullopt;
  text = text.substr(begin, text.find_last_not_of(blanks) + 1 - begin);
  // from_chars accepts a minus but no plus, so a plus is cut off first. "+-5" keeps its plus and
  // is refused.
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  int number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // Text left over refuses the whole, so "3b" gives none instead of 3.
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

std::optional<std::string> TextOf(std::string_view path) {
  const auto file = Resources::Load<TextFile>(path);
  return file ? std::optional(file->text) : std::nullopt;
}

}  // namespace

VersionManager::VersionInfo::VersionInfo(std::optional<std::string> versionInfoStr) {
  const std::string text = !versionInfoStr || *versionInfoStr == "0" ? EMPTY_VERSION : *versionInfoStr;
  if (std::ranges::count(text, '.') != 2) {
    Log::Error("Your Version is not in valid format, eg 1.2.3.");
    return;
  }
  size_t begin = 0;
  // For the last part no point is found, and substr cuts the huge length down to the end of the
  // text. Parts read before a failure stay: "1.4.x" leaves 1.4.0.
  for (int* part : {&MajorVersion, &MinorVersion, &RevisionVersion}) {
    const size_t point = text.find('.', begin);
    const std::optional<int> number = ReadNumber(std::string_view(text).substr(begin, point - begin));
    if (!number) {
      Log::Error("Your Version is not in valid format, eg 1.2.3.");
      return;
    }
    *part = *number;
    begin = point + 1;
  }
}

std::string VersionManager::VersionInfo::ToString() const {
  return fmt::format("{}.{}.{}", MajorVersion, MinorVersion, RevisionVersion);
}

int VersionManager::VersionInfo::CompareTo(const VersionInfo& other) const {
  // The weights rank major over minor over revision as long as the last two stay within 0 to 99.
  // 1.2.3 against 1.1.50 gives 100 - 47 = 53, so it is newer.
  return (MajorVersion - other.MajorVersion) * 10000 + (MinorVersion - other.MinorVersion) * 100 +
         RevisionVersion - other.RevisionVersion;
}

const VersionManager::VersionInfo& VersionManager::Versioning::Version() {
  static const VersionInfo version(TextOf("VersionInfo"));
  return version;
}

const std::string& VersionManager::Versioning::DeveloperVersion() {
  static const std::string version = TextOf("DeveloperVersionInfo").value_or("00");
  return version;
}

std::string VersionManager::Versioning::FullVersion() {
  return Version().ToString() + "." + DeveloperVersion();
}
