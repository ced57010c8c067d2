// Plays the game as somebody who knows it only by what it shows: reads the words on the screen, taps them
// where they stand, follows what sparkles, does as an arrow on the weapon does, and shoots at targets.
#pragma once

#include <algorithm>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "app/Shooter.h"
#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "shell/HighlightButton.h"
#include "support/LessonPointer.h"
#include "support/Page.h"

class Person {
 public:
  explicit Person(bool hasTouchScreen) : hasTouchScreen_(hasTouchScreen) {}
  virtual ~Person() = default;

  // What it has tapped so far.
  const std::string& Diary() const { return diary_; }

  // What stands there once nothing moves any more.
  Page Look() {
    constexpr int Glances = 30, Still = 4;  // so many that show the same
    Page page = Page::Now();
    for (int i = 0, still = 0; i < Glances && still < Still; ++i) {
      Wait(0.3f);
      Page next = Page::Now();
      still = next.Text() == page.Text() ? still + 1 : 0;
      page = std::move(next);
    }
    return page;
  }

  // One step further, wherever the game leads. What has changed nothing isn't tried again before the rest.
  void GoOn() {
    if (IsShooting()) return Shooter({.hasTouchScreen = hasTouchScreen_}).Play();
    const Page page = Look();
    const std::string text = page.Text();
    if (text != last_) {
      last_ = text;
      lastChange_ = Time::exactReal;
      tried_.clear();
    }
    if (Time::exactReal > lastChange_ + 60) throw std::runtime_error("nothing goes on here: " + text);
    Read(page);
    if (FollowSparks(page) || Answer(page) || LessonPointer::Follow() || TryWeapon(page) ||
        TakeTheOnlyWay(page))
      return;
    tried_.clear();
    Wait(1);
  }

  // Taps these words one after the other, and goes on in between until they can be tapped.
  void Follow(std::initializer_list<std::string_view> way) {
    for (const std::string_view words : way) Choose(words);
  }

  // For somebody who doesn't wait for the end of a run.
  void ShootFor(float seconds) {
    while (!IsShooting()) Wait(0.1f);
    Shooter({.hasTouchScreen = hasTouchScreen_, .leavesAfter = seconds}).Play();
  }

  // A control that shows a picture rather than words.
  void Press(std::string_view picture) { Tap(Finger::PixelOf(picture)); }

 protected:
  virtual void Read(const Page&) {}  // before it does anything
  virtual void Taps(const Words&, const Page&) {}

 private:
  void Choose(std::string_view words) {
    constexpr double Patience = 600;  // seconds
    for (const double end = Time::exactReal + Patience; Time::exactReal < end; GoOn()) {
      const Page page = Look();
      const Words* const found = page.Find(words, true);
      if (!found) continue;
      Read(page);
      return Tap(*found, page);
    }
    throw std::runtime_error(fmt::format("there is no way to \"{}\" from here: {}", words, last_));
  }

  // What leads on, best first.
  static constexpr const char* Answers[] = {"TAP TO*",   "OKAY",     "OK",      "PAY CASH", "I CAN WAIT",
                                            "THAT'S ME", "COLLECT",  "UPGRADE", "TRAIN",    "NEXT",
                                            "START",     "CONTINUE", "EXIT",    "« BACK",   "BACK"};

  static bool IsShooting() {
    const auto range = Range();
    return range && range->run.rangeIsActive && !range->run.rangeIsEnding && Time::scale > 0;
  }

  static void Wait(float seconds) {
    for (const double end = Time::exactReal + seconds; Time::exactReal < end;) Loop::Frame(1.0 / 60);
  }
  void Move() {
    while (finger_.IsBusy()) Loop::Frame(1.0 / 60);
    Wait(0.5f);
  }
  void Tap(Vector2 pixel) {
    finger_.Tap(pixel);
    Move();
  }
  void Tap(const Words& words, const Page& page) {
    diary_ += fmt::format("{:.0f} s: {}\n", Time::exactReal, words.text);
    Taps(words, page);
    Tap(words.pixel);
  }

  bool FollowSparks(const Page& page) {
    const auto hand = FindFirst<InputManager>();
    for (const auto& sparks : FindAll<HighlightButton>()) {
      const auto control = sparks->object->Get<Control>();
      if (!control) continue;
      const Vector2 middle = control->BottomLeft() + control->Size() / 2.0f;
      const Vector2 pixel(hand->camera->WorldToScreen(control->object->ToWorld({middle, 0})));
      if (hand->ControlAt(pixel) != control) continue;
      if (!tried_.insert(control->object->Name()).second) {
        throw std::runtime_error(control->object->Name() + " sparkles, but nothing comes of a tap");
      }
      const auto label = std::ranges::find(page, control, &Words::control);
      Tap(label == page.end() ? Words{.pixel = pixel, .control = control} : *label, page);
      return true;
    }
    return false;
  }
  bool Answer(const Page& page) {
    for (const char* const answer : Answers) {
      const Words* const words = page.Find(answer, true);
      if (!words || !tried_.insert(answer).second) continue;
      Tap(*words, page);
      return true;
    }
    return false;
  }
  // The only button is the right one, whatever it says, unless it stops the run.
  bool TakeTheOnlyWay(const Page& page) {
    const auto isButton = [](const Words& words) { return words.control && words.text != "II"; };
    if (std::ranges::count_if(page, isButton) != 1) return false;
    Tap(*std::ranges::find_if(page, isButton), page);
    return true;
  }

  // Turns and fires when the game asks for it.
  bool TryWeapon(const Page& page) {
    if (!RangeRunState::CONTROLSENABLED ||
        !(page.Find("Drag your finger*") || page.Find("Hit this button*"))) {
      return false;
    }
    Shooter({.hasTouchScreen = hasTouchScreen_}).TryOut();
    Wait(2);
    return true;
  }

  bool hasTouchScreen_;  // to shoot with; or a mouse
  Finger finger_;
  std::string last_, diary_;
  double lastChange_ = Time::exactReal;
  std::set<std::string> tried_;  // since something changed
};
