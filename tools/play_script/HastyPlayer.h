// Plays as somebody in a hurry, who taps whatever is there, often twice, and presses the back key in between.
// Tells what was done, and what it cost or brought.
#pragma once

#include <fmt/format.h>

#include <array>
#include <random>
#include <string>
#include <utility>
#include <vector>

#include "engine/Loop.h"
#include "engine/Text.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/time/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "profile/Player.h"
#include "screens/TabBar.h"

class HastyPlayer {
 public:
  HastyPlayer(unsigned seed, Finger finger) : luck_(seed), finger_(finger) {}

  void Play(float seconds) {
    constexpr std::array Pauses = {0.0f, 0.02f, 0.05f, 0.15f, 0.4f, 1.0f, 2.5f};
    std::string before = Belongings();
    for (const double end = Time::exactReal + seconds; Time::exactReal < end;) {
      const Buttons buttons = WithinReach();
      const std::string done = buttons.empty() || Choose(7) == 0 ? PressBack() : TapOneOf(buttons);
      fmt::print("  {:.2f} {}\n", Time::exactReal, done);
      const double next = Time::exactReal + Pauses[Choose(Pauses.size())];
      while (Time::exactReal < next) Frame();
      std::string now = Belongings();
      if (now != before) fmt::print("  {}\n", now);
      before = std::move(now);
    }
  }

  // What the player owns, in figures.
  static std::string Belongings() {
    const auto player = Player::Instance();
    const auto& underway = player->storedGatedPurchases;
    return fmt::format("step {}, money {}, coins {}, {} goods, {} on their way, {} rounds",
                       player->tutorialStage, Player::PrizeMoneyOwned(), Player::CoinsOwned(),
                       player->PurchasedProducts().Length(), underway ? underway.Length() : 0,
                       Player::AmmunitionTokens());
  }

  using Buttons = std::vector<std::pair<Vector2, Ref<Control>>>;  // by the pixel of their middle

  // That a finger would reach, but for the one that ends the game.
  static Buttons WithinReach() {
    Buttons reached;
    const auto hand = FindFirst<InputManager>();
    if (!hand || !hand->camera) return reached;
    for (const Ref<Button>& button : FindAll<Button>()) {
      if (button->Text() == "EXIT" && Menu<TabBar>()->IsDialogueActive()) continue;
      const Vector2 middle = button->BottomLeft() + button->Size() / 2.0f;
      const Vector2 pixel(hand->camera->WorldToScreen(button->object->ToWorld({middle, 0})));
      if (hand->ControlAt(pixel) == button) reached.emplace_back(pixel, button);
    }
    return reached;
  }

 private:
  static void Frame() { Loop::Frame(1.0 / 60); }
  size_t Choose(size_t count) { return (luck_() >> 8) % count; }

  static std::string PressBack() {
    InputSource::Key("escape", true);
    Frame();
    InputSource::Key("escape", false);
    return "back key";
  }

  std::string TapOneOf(const Buttons& buttons) {
    const auto isOnBar = [](const auto& each) { return Contains(each.second->Describe(), "/TabBar/"); };
    size_t chosen = Choose(buttons.size());  // the tab bar, which is always there, a third as often
    for (int i = 0; i < 2 && isOnBar(buttons[chosen]); ++i) chosen = Choose(buttons.size());
    const auto& [pixel, button] = buttons[chosen];
    const bool isTwice = Choose(3) == 0;
    const std::string done = fmt::format("{} {}", isTwice ? "tap twice" : "tap", button->Describe());
    for (int tap = 0; tap < (isTwice ? 2 : 1); ++tap) finger_.Tap(pixel);
    while (finger_.IsBusy()) Frame();
    return done;
  }

  std::minstd_rand luck_;
  Finger finger_;
};
