// What the player asked for on the command line. "./play --help" explains it.
#pragma once

#include <span>
#include <string>

struct Options {
  std::string dataFolder;  // empty for the usual one
  int width = 1280, height = 720;
  bool offScreen = false;
  bool skipTutorial = false;

  // Raises an error that says which argument can't be understood.
  static Options Parse(std::span<const char* const> arguments);
};
