// The large file that some stores deliver apart from the program. Here the program carries all content
// itself, so the file counts as present. Tests take it away.
#pragma once

#include <optional>
#include <string>

class ExpansionFile {
 public:
  static std::optional<std::string> Folder();  // none when there is no place for it
  static std::optional<std::string> Find(const std::optional<std::string>& folder);
  static void StartDownload();

  static inline bool hasFolder = true, isPresent = true;
};
