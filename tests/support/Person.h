// Plays the game as somebody who knows it only by what it shows: reads the words on the screen, taps them
// where they stand, follows what sparkles, does as an arrow on the weapon does, and shoots at targets.
#pragma once

#include <algorithm>
#include <functional>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "app/Shooter.h"
#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "screens/guidance/HighlightButton.h"
#include "state/RangeRunState.h"
#include "support/LessonPointer.h"
#include "support/Page.h"

class Person {
 public:
  explicit Person(bool hasTouchScreen)
      : hasTouchScreen_(hasTouchScreen), finger_(hasTouchScreen ? Finger() : Finger::OfMouse()) {}
  virtual ~Person() = default;

  bool HasTouchScreen() const { return hasTouchScreen_; }  // or a mouse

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

  // One step further, wherever the game leads.
  void GoOn() { Step(Nothing); }

  void GoOnUntil(std::string_view words) {
    Seek(words, [&](const Page& page) { return page.Find(words) != nullptr; });
  }

  // Taps these words one after the other, and goes on in between until they can be tapped.
  void Follow(std::initializer_list<std::string_view> way) {
    for (const std::string_view words : way) {
      Seek(words, [&](const Page& page) {
        const Words* const found = page.Find(words, true);
        if (found) Tap(*found, page);
        return found != nullptr;
      });
    }
  }

  // During a run.
  void Pause() {
    if (hasTouchScreen_) return Follow({"II"});
    InputSource::Key("escape", true);
    Wait(0.1f);
    InputSource::Key("escape", false);
  }

  // A control that shows a picture rather than words.
  void Press(std::string_view picture) { Tap(Finger::PixelOf(picture)); }

 protected:
  virtual void Read(const Page&) {}  // before it does anything
  virtual void Taps(const Words&, const Page&) {}

 private:
  using Wish = std::function<bool(const Page&)>;  // whether the page fulfils it
  static bool Nothing(const Page&) { return false; }

  void Seek(std::string_view words, const Wish& wish) {
    constexpr double Patience = 600;  // seconds
    for (const double end = Time::exactReal + Patience; Time::exactReal < end;) {
      if (Step(wish)) return;
    }
    throw std::runtime_error(fmt::format("there is no way to \"{}\" from here: {}", words, last_));
  }

  // True once the wish is fulfilled. A tap that changed nothing is tried again only after all others.
  bool Step(const Wish& wish) {
    constexpr double TooLong = 60;  // seconds without any change
    if (IsShooting()) {
      if (wish(Page::Now())) return true;
      Shooter({.hasTouchScreen = hasTouchScreen_, .leavesAfter = 10}).Play();  // some runs have no end
      return false;
    }
    const Page page = Look();
    const std::string before = std::exchange(last_, page.Text());
    if (last_ != before) {
      lastChange_ = Time::exactReal;
      tried_.clear();
    }
    if (Time::exactReal > lastChange_ + TooLong) throw std::runtime_error("nothing goes on here: " + last_);
    Read(page);
    if (wish(page)) return true;
    const bool hasActed = FollowSparks(page) || Answer(page) || LessonPointer::Follow(finger_) ||
                          TryWeapon(page) || TakeTheOnlyWay(page);
    if (hasActed) return false;
    tried_.clear();
    Wait(1);
    return false;
  }

  // What leads on, best first.
  static constexpr const char* Answers[] = {"TAP TO*",    "CLICK TO*", "OKAY",     "OK",      "PAY CASH",
                                            "I CAN WAIT", "THAT'S ME", "COLLECT",  "UPGRADE", "TRAIN",
                                            "NEXT",       "START",     "CONTINUE", "EXIT",    "« BACK",
                                            "BACK",       "×"};

  static bool IsShooting() {
    const auto range = Range();
    return range && range->run.rangeIsActive && !range->run.rangeIsEnding && Time::scale > 0;
  }

  static void Wait(float seconds) {
    for (const double end = Time::exactReal + seconds; Time::exactReal < end;) Loop::Frame(1.0 / 60);
  }
  void Tap(Vector2 pixel) {
    finger_.Tap(pixel);
    while (finger_.IsBusy()) Loop::Frame(1.0 / 60);
    lastTap_ = Time::exactReal;
    Wait(0.5f);
  }
  void Tap(const Words& words, const Page& page) {
    diary_ += fmt::format("{:.0f} s: {}\n", Time::exactReal, words.text);
    Taps(words, page);
    Tap(words.pixel);
  }

  bool FollowSparks(const Page& page) {
    constexpr double LongestAnswer = 5;  // seconds
    const auto hand = FindFirst<InputManager>();
    for (const auto& sparks : FindAll<HighlightButton>()) {
      const auto control = sparks->object->Get<Control>();
      if (!control) continue;
      const Vector2 middle = control->BottomLeft() + control->Size() / 2.0f;
      const Vector2 pixel(hand->camera->WorldToScreen(control->object->ToWorld({middle, 0})));
      if (hand->ControlAt(pixel) != control) continue;
      if (!tried_.insert(control->object->Name()).second) {
        if (Time::exactReal < lastTap_ + LongestAnswer) return Wait(1), true;
        throw std::runtime_error(control->object->Name() + " sparkles, but nothing comes of a tap: " + last_);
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
  // The only button is the right one, whatever it says. During a run there are better things to do.
  bool TakeTheOnlyWay(const Page& page) {
    if (page.Find("II") || page.Text().find("PAUSE |") != std::string::npos) return false;
    const auto isButton = [](const Words& words) { return bool(words.control); };
    if (std::ranges::count_if(page, isButton) != 1) return false;
    Tap(*std::ranges::find_if(page, isButton), page);
    return true;
  }

  // Turns and fires when the game asks for it.
  bool TryWeapon(const Page& page) {
    if (!RangeRunState::CONTROLSENABLED ||
        !(page.Find("Drag your finger*") || page.Find("Hit this button*") || page.Find("Move the mouse*") ||
          page.Find("Press the left mouse button*"))) {
      return false;
    }
    Shooter({.hasTouchScreen = hasTouchScreen_}).TryOut();
    Wait(2);
    return true;
  }

  bool hasTouchScreen_;
  Finger finger_;
  std::string last_, diary_;
  double lastChange_ = Time::exactReal, lastTap_ = 0;
  std::set<std::string> tried_;  // since something changed
};
