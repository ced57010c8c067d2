/*
 * Lays a lever down, puts a random target on it and swings it up after a random wait.
 */
#include "range_modes/Sideshow_PopUpBoxHandler.h"

#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range_modes/SideshowMechanismSpawner.h"

void Sideshow_PopUpBoxHandler::Wake() {
  popUpLever = object->Find("PopUpLever");
  targetSpawnPoint = popUpLever->Find("TargetSpawn");
  popUpLever->SetLocalAngles({270, 0, 0});  // it lies on its back
}

void Sideshow_PopUpBoxHandler::FirstFrame() {
  SetTargetType(Random::Range(0, 4));
  Start(PopTargetUp(static_cast<float>(Random::Range(5, 10))));
}

void Sideshow_PopUpBoxHandler::SetTargetType(int type) {
  const auto& kinds = SideshowMechanismSpawner::reference->targets;
  const auto target = Instantiate(kinds.at(static_cast<size_t>(type)), targetSpawnPoint->Position(),
                                  targetSpawnPoint->Rotation());
  // Made where the spawn point lies now and put under the same parent, the target moves with that
  // point from here on.
  target->SetParent(targetSpawnPoint->Parent());
}

Routine Sideshow_PopUpBoxHandler::PopTargetUp(float delay) {
  constexpr float Upright = 359.99f, Speed = 90;  // degrees, and degrees a second
  co_await Seconds(delay);
  // The angle is kept here and not read back from the lever. MoveTowards stops exactly on Upright,
  // so the test for inequality ends the loop: from 270 that takes just under a second.
  for (float angle = popUpLever->LocalAngles().x; angle != Upright;) {
    angle = MoveTowards(angle, Upright, Speed * Time::frame);
    popUpLever->SetLocalAngles({angle, 0, 0});
    co_await NextFrame();
  }
}
