// The running program as the game sees it: where it may store things, how it ends, and what it may ask the
// desktop for.
#pragma once

#include <functional>
#include <string>

class Application {
 public:
  // Everything that the game stores lies in or below it. A program that names none, such as a test, gets an
  // empty one that goes with it.
  static const std::string& DataFolder();
  static void SetDataFolder(std::string folder);
  // Raises an error where nothing can be written, or hardly anything any more.
  static void TryDataFolder();
  // Keeps it for this program until it ends. False while another one has it and isn't about to end.
  static bool ClaimDataFolder();

  // The loop ends after this frame.
  static void Quit() { isQuitting = true; }
  static inline bool isQuitting = false;

  // The player isn't at another program's window.
  static inline bool hasFocus = true;

  // That the loop aims at.
  static inline int framesPerSecond = 60;

  // Only web pages are opened, and only where the program has a window.
  static void OpenWebAddress(const std::string& address);
  static inline std::function<void(const std::string& address)> browser;

  // Set by tools that build the game's content. There the game doesn't wait for its expansion file.
  static inline bool isEditor = false;
};
