// Several fingers at once that press, drag, hold and tap whatever is there, parts of a weapon above all. Now
// and then the phone rings, or somebody presses the back key. In the end all fingers are lifted.
#pragma once

#include <array>
#include <optional>
#include <random>
#include <vector>

#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/time/Time.h"
#include "play_script/HastyPlayer.h"

class ManyFingers {
 public:
  explicit ManyFingers(unsigned seed) : luck_(seed) {}

  void Play(float seconds) {
    for (const double end = Time::exactReal + seconds; Time::exactReal < end;) {
      for (Hand& hand : hands_) Guide(hand);
      const size_t chance = Choose(900);  // either comes every 15 seconds
      if (chance == 0) Ring();
      if (chance == 1) PressBack();
      Frame();
    }
    for (Hand& hand : hands_) {
      if (hand.isDown) hand.finger.Lift();
      hand.isDown = false;
      while (hand.finger.IsBusy()) Frame();
    }
  }

 private:
  struct Hand {
    Finger finger;
    Vector2 place{0, 0};  // where it was pressed
    bool isDown = false;
    int frames = 0;  // until it does something else
  };

  static void Frame() { Loop::Frame(1.0 / 60); }
  size_t Choose(size_t count) { return (luck_() >> 8) % count; }

  void Guide(Hand& hand) {
    if (hand.finger.IsBusy() || hand.frames-- > 0) return;
    constexpr std::array Held = {0, 1, 3, 10, 30, 60}, Rests = {0, 2, 20, 60, 150, 250};
    hand.frames = (hand.isDown ? Held : Rests)[Choose(Held.size())];
    if (!hand.isDown) {
      hand.place = Place();
      hand.finger.Press(hand.place);
      hand.isDown = true;
    } else if (Choose(2) == 0) {
      hand.finger.MoveTo(Choose(3) == 0 ? Place() : hand.place + Aside(), static_cast<int>(1 + Choose(20)));
    } else {
      hand.finger.Lift();
      hand.isDown = false;
    }
  }

  Vector2 Aside() { return {static_cast<float>(Choose(600)) - 300, static_cast<float>(Choose(300)) - 150}; }

  Vector2 Place() {
    const size_t kind = Choose(8);
    if (kind < 5) {
      if (const auto part = Part()) return *part;
    }
    if (kind < 7) {
      const auto buttons = HastyPlayer::WithinReach();
      if (!buttons.empty()) return buttons[Choose(buttons.size())].first;
    }
    return {Choose(static_cast<size_t>(Screen::width)), Choose(static_cast<size_t>(Screen::height))};
  }

  std::optional<Vector2> Part() {
    const auto eye = Camera::Main();
    const auto control = FindTagged("LocalControl");
    if (!eye || !control) return std::nullopt;
    std::vector<Vector2> reached;
    for (const auto& box : control->GetAllBelow<BoxCollider>()) {
      const Vector2 pixel(eye->WorldToScreen(box->object->ToWorld(box->Centre())));
      const auto hit = Physics::Cast(eye->ScreenRay(pixel), 200);
      if (hit && hit->collider->object == box->object) reached.push_back(pixel);
    }
    if (reached.empty()) return std::nullopt;
    return reached[Choose(reached.size())];
  }

  static void PressBack() {
    InputSource::Key("escape", true);
    Frame();
    InputSource::Key("escape", false);
  }

  void Ring() {
    InputSource::LetGo();
    World::TellFocus(false);
    Frame();
    World::TellFocus(true);
    for (Hand& hand : hands_) hand.isDown = false;
  }

  std::mt19937 luck_;
  std::array<Hand, 3> hands_{Hand{Finger(1)}, Hand{Finger(2)}, Hand{Finger(3)}};
};
