// Plays the game without a player: goes from screen to screen with the mouse and from range to range with a
// weapon, checks that each thing happens, and writes pictures of the best moments.
#pragma once

#include <filesystem>
#include <functional>
#include <limits>
#include <string_view>

#include "engine/input/Finger.h"

class Demonstration {
 public:
  explicit Demonstration(std::filesystem::path pictures) : pictures_(std::move(pictures)) {}

  bool Play();  // whether everything happened

 private:
  // The next event of a ladder, and the moment of its run that is worth a picture.
  struct Visit {
    size_t pack;
    std::string_view ladder, picture;
    int hits;                                               // so far
    float within = std::numeric_limits<float>::infinity();  // metres, the last one
    bool usesSights = false;
  };

  void MeetANewPlayer();
  void BecomeAVeteran();
  void ShowTheWeapons();
  void VisitTheDealer();
  void HandleAPistol();
  void DressARifle();
  void VisitTheWorkshop();
  void VisitTheAlley();
  void VisitTheRanges();
  void LeaveTheGame();

  void TakeInHand(std::string_view weapon);
  void OpenTheSimulator();
  void LookAround();
  void BuyForWeapon(std::string_view category, std::string_view item);
  void OpenTheMap();
  void ChooseLadder(size_t pack, std::string_view ladder);
  void Shoot(const Visit& visit);
  void LeaveTheRun();
  void GoBackTo(std::string_view screen);

  // Each raises an error when the game doesn't do so within so many seconds.
  void Await(std::string_view what, const std::function<bool()>& happened, float atMost = 10);
  void AwaitScreen(std::string_view screen);
  void Wait(float seconds);
  void Tap(std::string_view path);
  void Press(std::string_view key);
  void WritePicture(std::string_view name);
  bool SavePicture(std::string_view name);

  std::filesystem::path pictures_;
  Finger hand_ = Finger::OfMouse();
  int pictureNumber_ = 0;
};
