/*
 * Puts a random target on a lever that lies flat and swings it upright after a random delay.
 * Wake() finds the lever and the place on it and lays it down, which FirstFrame() relies on when
 * it sets the target and starts the turn.
 */
#include "range/targets/Sideshow_PopUpBoxHandler.h"

#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "range/targets/SideshowMechanismSpawner.h"

namespace {

// Just short of a full turn, so that the angle simply climbs from 270. Towards 0 it would count
// down the long way.
constexpr float Lying = 270, Upright = 359.99f;  // degrees

}  // namespace

void Sideshow_PopUpBoxHandler::Wake() {
  popUpLever = object->Find("PopUpLever");
  targetSpawnPoint = popUpLever->Find("TargetSpawn");
  popUpLever->SetLocalAngles({Lying, 0, 0});
}

void Sideshow_PopUpBoxHandler::FirstFrame() {
  // The upper bound is left out: 0 to 3 for the four templates, and below 5 to 9 seconds.
  SetTargetType(Random::Range(0, 4));
  Start(PopTargetUp(static_cast<float>(Random::Range(5, 10))));
}

void Sideshow_PopUpBoxHandler::SetTargetType(int type) {
  const auto& kinds = SideshowMechanismSpawner::reference->targets;
  const auto target = Instantiate(kinds.at(static_cast<size_t>(type)), targetSpawnPoint->Position(),
                                  targetSpawnPoint->Rotation());
  // Hung beside its spawn point, so it turns with the lever.
  target->SetParent(targetSpawnPoint->Parent());
}

Routine Sideshow_PopUpBoxHandler::PopTargetUp(float delay) { return TurnLever(delay, Upright); }
Routine Sideshow_PopUpBoxHandler::PopTargetDown(float delay) { return TurnLever(delay, Lying); }

Routine Sideshow_PopUpBoxHandler::TurnLever(float delay, float to) {
  constexpr float Speed = 90;  // degrees a second
  co_await Seconds(delay);
  // The exact comparison ends because MoveTowards() stops on the goal itself. The way up of about
  // 90 degrees takes a second.
  for (float angle = popUpLever->LocalAngles().x; angle != to;) {
    angle = MoveTowards(angle, to, Speed * Time::frame);
    popUpLever->SetLocalAngles({angle, 0, 0});
    co_await NextFrame();
  }
}
