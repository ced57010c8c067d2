// The game's version: three numbers with points between them, and a developer build.
#pragma once

#include <optional>
#include <string>

class VersionManager {
 public:
  class VersionInfo {
   public:
    static constexpr const char* EMPTY_VERSION = "0.0.0";

    explicit VersionInfo(std::optional<std::string> versionInfoStr);

    int MajorVersion = 0, MinorVersion = 0, RevisionVersion = 0;

    std::string ToString() const;
    int CompareTo(const VersionInfo& other) const;  // above 0 when this one is newer
  };

  struct Versioning {
    static const VersionInfo& Version();
    static const std::string& DeveloperVersion();
    static std::string FullVersion();
  };
};
