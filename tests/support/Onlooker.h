// Notes what keeps a player waiting for the next picture. While a cover hides the screen, nobody sees that it
// stands still.
#pragma once

#include <algorithm>
#include <ctime>
#include <string>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/ui/Panel.h"
#include "state/BrassmoorEnums.h"
#include "state/GameFlow.h"

class Onlooker final : public Component {
 public:
  double longest = 0;    // frame in view: milliseconds of this thread, whatever else the machine does
  std::string programs;  // for drawing that were made in view: where, and what they can draw
  bool tells = false;    // at once, on the terminal

  static Ref<Onlooker> Begin() {
    const auto onlooker = NewObject("Onlooker")->Add<Onlooker>();
    onlooker->object->SurviveSceneLoads();
    return onlooker;
  }

  void EveryFrame() override {
    const double now = ThreadTime(), frame = now - std::exchange(lastTime_, now);
    if (std::exchange(isInView_, !IsCovered())) {
      longest = std::max(longest, frame);
      programs += made_;
      if (tells && (frame > Noticed || !made_.empty())) fmt::print("  {:.0f} ms in view {}\n", frame, made_);
    }
    made_.clear();
  }

  void Destroyed() override { Log::StopListening(listener_); }

 private:
  void Hear(const std::string& line) {
    constexpr std::string_view Sign = "A program for drawing is made: ";
    if (!line.starts_with(Sign)) return;
    made_ += fmt::format("{} in {}; ", line.substr(Sign.size()), NameOf(GameFlow::CURRENTGAMEMODE));
  }

  static double ThreadTime() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
  }

  static bool IsCovered() {
    const Ref<SceneObject> fade = Find("Pop-Ups/_MainFade");
    const Ref<Panel> panel = fade ? fade->Get<Panel>() : nullptr;
    return GameFlow::isLoading || (panel && panel->IsIn() && !panel->IsMoving());
  }

  static constexpr double Noticed = 50;  // milliseconds
  int listener_ = Log::Listen([this](const Log::Line& line) { Hear(line.text); });
  std::string made_;
  bool isInView_ = false;
  double lastTime_ = ThreadTime();
};
