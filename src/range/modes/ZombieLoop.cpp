#include "range/modes/ZombieLoop.h"

#include "catalogue/Ladder.h"
#include "engine/math/Numbers.h"
#include "range/display/RangeDisplay.h"
#include "range/display/RunDisplay.h"
#include "range/targets/TargetHandler.h"
#include "range/targets/ZombieHandler.h"
#include "state/RangeRunState.h"

Routine ZombieLoop::ReleaseZombies() {
  Menu<RangeDisplay>()->ShowHPBar(true);
  const std::vector<std::string> paths = layout.spawnContainer->Get<Animation>()->Names();
  const float used = layout.Tuned(currentLadder->ladderMinZLength, paths.size());
  const int pathsUsed = std::max(1, std::min(Truncate(used), static_cast<int>(paths.size())));
  float nextRelease = 0;
  // The player's health, and whether the run is decided, are seen only when the next one is due.
  while (HasHealthLeft() && RangeRunState::counters.RANGETARGETSDROPPED < layout.zombieCount) {
    if (run.currentProgress < layout.zombieCount) {
      Release(paths.at(static_cast<size_t>(run.currentProgress % pathsUsed)), RunClock() - nextRelease);
      ++run.currentProgress;
      PutOutLights();
    }
    nextRelease += layout.zombieSpawnTime;
    do {
      As<RunDisplay>()->UpdateTimeDisplayGUI();
      co_await NextFrame();
    } while (RunClock() < nextRelease);
  }
}

void ZombieLoop::Release(const std::string& path, float late) {
  const bool runs = run.currentProgress < layout.zombieRunners;
  const auto number = static_cast<size_t>(run.currentProgress);
  const Ref<Animation> mover = layout.zombieMovers.at(number);
  const Ref<TargetHandler> zombie = layout.liveTargets.at(number);
  ClipState& way = mover->State(path);
  way.speed = runs ? RangeEvent::zombieRunnerSpeed : layout.zombieSpeed;
  mover->object->Get<ZombieHandler>()->zombieAnimationSpeed = way.speed;
  zombie->zombieRunner = runs;
  // The run takes as long as the last one needs to arrive.
  const bool isLast = run.currentProgress + 1 == layout.zombieCount;
  if (isLast) layout.targetUpTime += way.Length() / layout.zombieSpeed;
  mover->Play(path);
  way.time = late * way.speed;  // so that it is where it would be in shorter frames
  Raise(zombie);
}
