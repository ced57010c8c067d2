// The player's books: all that is kept of him in the save folder, and the stored settings. Whoever pays,
// records and hands over opens a change first:
//
//   const Books change;
//
// What is saved until it ends goes to disk in one, so that a program which ends meanwhile leaves the books as
// they were before. A change never lasts over a wait: what the player sees has been written. A save outside
// of any is a change of its own.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

class Books {
 public:
  Books();
  ~Books();
  Books(const Books&) = delete;

  // Asks for the bytes when the change ends. What the disk refuses is written with the next change.
  static void Save(std::string_view fileName, std::function<std::string()> bytes);

  // What isn't on disk yet counts for whoever reads it.
  static std::optional<std::string> Unwritten(std::string_view fileName);
  static void Forget(std::string_view fileName);
  static void ForgetAll();

  static bool AreWritten();
  static void Write();  // tries again what was refused
};
