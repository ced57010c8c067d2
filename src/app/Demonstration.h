// Plays the game without a player: goes through the menus with a finger, checks that each thing happens, and
// writes pictures.
#pragma once

#include <filesystem>
#include <functional>
#include <string_view>

#include "engine/input/Finger.h"
#include "engine/object/Shared.h"

class Texture;

class Demonstration {
 public:
  explicit Demonstration(std::filesystem::path pictures) : pictures_(std::move(pictures)) {}

  bool Play();  // whether everything happened

 private:
  // Goes on with the game until something has happened, for so many seconds at most.
  void Await(std::string_view what, const std::function<bool()>& happened, float atMost = 10);
  void Wait(float seconds);
  void Tap(std::string_view path);
  void Press(std::string_view key);
  void Report(std::string_view what, bool happened);
  void WritePicture(std::string_view name);
  void Write(const Shared<Texture>& picture, std::string_view name);

  void ShowAllWeapons();
  void MeetANewPlayer();
  void VisitTheScreens();
  void HandleAWeapon();
  void GoToTheRange();
  void LeaveTheGame();

  std::filesystem::path pictures_;
  Finger finger_;
  int failures_ = 0;
};
