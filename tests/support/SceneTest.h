// A test that owns the clock and the dice, and cleans the world up.
#pragma once

#include <gtest/gtest.h>

#include <algorithm>
#include <string>
#include <vector>

#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"

class SceneTest : public testing::Test {
 protected:
  SceneTest() {
    Log::ShowOnTerminal(false);
    // The same seed for each test, so that random results repeat from run to run.
    Random::Seed(1);
    Time::scale = 1;
    listener_ = Log::Listen([this](const Log::Line& line) { log.push_back(line.text); });
  }
  ~SceneTest() override {
    // The listener holds a pointer to this test, so it has to be gone before the log is destroyed,
    // which happens after this body.
    World::Clear();
    Log::StopListening(listener_);
  }

  static void Frames(int count = 1, double secondsEach = 1.0 / 60) {
    for (int i = 0; i < count; ++i) Loop::Frame(secondsEach);
  }

  bool Logged(std::string_view part) {
    // Hands over lines that still wait, or one just written might be missed.
    Log::Deliver();
    return std::ranges::any_of(log, [&](const std::string& line) { return line.find(part) != line.npos; });
  }

  std::vector<std::string> log;

 private:
  int listener_;
};
