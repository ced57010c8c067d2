#include "play_script/Reports.h"

#include <epoxy/gl.h>
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <ctime>
#include <fstream>
#include <string>
#include <thread>
#include <vector>

#include "engine/Loop.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/render/Graphics.h"
#include "engine/time/Time.h"
#include "play_script/Hands.h"
#include "play_script/Pictures.h"
#include "profile/Player.h"
#include "range/RangeState.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/RangeGunState.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/BrassmoorEnums.h"
#include "state/GameFlow.h"
#include "state/MenuDriver.h"
#include "state/RangeRunState.h"
#include "support/Crowding.h"
#include "support/Onlooker.h"
#include "support/Page.h"

namespace {

// Milliseconds, of the whole program or of the present thread.
double ProcessorTime(clockid_t clock = CLOCK_PROCESS_CPUTIME_ID) {
  timespec now{};
  clock_gettime(clock, &now);
  return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

// Pictures that the game still paints in the meantime would count too.
void AwaitQuiet() {
  constexpr std::chrono::milliseconds Moment(200);
  double before = 0;
  do {
    before = ProcessorTime();
    std::this_thread::sleep_for(Moment);
  } while (ProcessorTime() - before > 2);
}

void PrintWeapon(const SimWeaponManager& weapon) {
  const auto touches = weapon.object->Get<SimManager>();
  const bool isLocked = touches->inputLocked || touches->inputLockedUntilRelease;
  fmt::print("- {} in the magazine, chamber {}, slide {}, hammer {}, {}{}{}{}", weapon.GetAmmo(),
             EnumeratorName(weapon.receiverProperties.chamberState),
             EnumeratorName(weapon.slideClass.position), EnumeratorName(weapon.hammerClass.hammerState),
             EnumeratorName(weapon.receiverProperties.fireMode),
             weapon.safetyProperties.safetyEngaged ? ", safe" : "",
             weapon.slideClass.releaseEngaged ? ", held open" : "", isLocked ? ", can't be touched" : "");
}

}  // namespace

void Script::Read() {
  for (const auto& [text, pixel, control] : Page::Now()) {
    fmt::print("  {:.0f} {:.0f}  {}{}\n", pixel.x, pixel.y, text, control ? " - " + control->Describe() : "");
  }
}

void Script::PrintFaults() { fmt::print("{}", Crowding::Now()); }

void Script::PrintState() {
  const auto range = Range();
  fmt::print("  {:.2f} s, {}, ", Time::now, NameOf(GameFlow::CURRENTGAMEMODE));
  for (const auto& screen : MenuDriver::present->object->Children()) {
    if (screen->IsActive() && screen->Get<Panel>()) fmt::print("{} ", screen->Name());
  }
  if (range) {
    fmt::print(
        "- active {}, progress {}/{}, score {}, shots {}, hits {}, down {}, missed {}, rounds {}, "
        "perfect reloads {}/{}",
        range->run.rangeIsActive, range->run.currentProgress, range->layout.currentRangeSequence.size(),
        range->run.runningScore, range->run.totalShotsFired, range->run.shotsOnActiveTargetFired,
        RangeRunState::counters.RANGETARGETSHIT, range->run.targetsMissed, RangeGunState::ammo,
        range->run.perfectReloads, range->run.totalReloads);
  }
  if (const auto control = FindTagged("LocalControl")) PrintWeapon(*control->Get<SimWeaponManager>());
  fmt::print(", tokens {}, money {}, coins {}, experience {}\n", Player::AmmunitionTokens(),
             Player::PrizeMoneyOwned(), Player::CoinsOwned(), Player::Instance()->Score());
}

// The middle one of many, since others may use the machine too.
void Script::PrintFrameTime() {
  const Drawing now;
  AwaitQuiet();
  std::vector<double> frames(80);
  double all = 1e9, own = 1e9;  // which other programs hardly change
  for (double& frame : frames) {
    Graphics::drawsAnyway = 1;
    const double allBefore = ProcessorTime(), ownBefore = ProcessorTime(CLOCK_THREAD_CPUTIME_ID);
    const auto start = std::chrono::steady_clock::now();
    Loop::Frame(FrameLength);
    glFinish();
    const std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
    frame = taken.count();
    all = std::min(all, ProcessorTime() - allBefore);
    own = std::min(own, ProcessorTime(CLOCK_THREAD_CPUTIME_ID) - ownBefore);
  }
  const auto middle = frames.begin() + static_cast<std::ptrdiff_t>(frames.size() / 2);
  std::ranges::nth_element(frames, middle);
  fmt::print("  a frame takes {:.1f} ms, at least {:.1f} ms of all processors together, {:.1f} of the first\n",
             *middle, all, own);
}

void Script::PrintMemory() {
  std::ifstream facts("/proc/self/smaps_rollup");
  for (std::string line; std::getline(facts, line);) {
    if (!line.starts_with("Private_Dirty:")) continue;
    fmt::print("  {} MB\n", std::stoi(line.substr(line.find(':') + 1)) / 1024);
  }
}

void Script::Watch() {
  Drawing::neverEnds = true;
  const Drawing now;
  Onlooker::Begin()->tells = true;
}
