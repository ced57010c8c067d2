/*
 * Plays a stretch of real time as one or more steps, each running input, physics, routines and
 * animation in a fixed order. Only the last step of a frame is drawn.
 */
#include "engine/Loop.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/animation/Animation.h"
#include "engine/input/Input.h"
#include "engine/object/Routines.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Notifications.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Graphics.h"
#include "engine/time/Time.h"
#include "engine/ui/InputManager.h"

void Loop::Frame(double realSeconds) {
  constexpr double Most = 0.3;  // that is made up for
  // With longestStep at 0.1, a frame of 0.25 plays 0.1, 0.1 and a drawn 0.05. A frame of 1 plays
  // three undrawn steps and a drawn one, and the other 0.6 is dropped.
  for (double made = 0; realSeconds > longestStep && made < Most;) {
    const double step = longestStep;
    Step(step, false);
    made += step;
    realSeconds -= step;
  }
  Step(std::min(realSeconds, longestStep), true);
}

void Loop::Step(double realSeconds, bool isDrawn) {
  Time::Advance(realSeconds);
  Input::TakeFrame();
  InputManager::HandOut();
  World::FirstFrames();
  Physics::Advance(Time::frame);
  World::EveryFrames();
  Routines::Pass();
  Animation::AdvanceAll();
  World::LateFrames();
  World::RemoveDestroyed();
  Scenes::Change();
  if (isDrawn) Graphics::DrawFrame();
  Routines::PassAfterDrawing();
  World::RemoveDestroyed();
  Notifications::ShowDue();
  StoredSettings::Flush();
  Log::Deliver();
}
