// Plays without a player: shows what it does, checks that each thing happens, and writes pictures.
#pragma once

#include <filesystem>
#include <functional>
#include <string_view>

class Demonstration {
 public:
  explicit Demonstration(std::filesystem::path pictures) : pictures_(std::move(pictures)) {}

  bool Play();  // whether everything happened

 private:
  // Goes on with the game until something has happened, for so many seconds at most.
  void Await(std::string_view what, const std::function<bool()>& happened, float atMost = 5);
  void Report(std::string_view what, bool happened);
  void WritePicture(std::string_view name);

  std::filesystem::path pictures_;
  int failures_ = 0;
};
