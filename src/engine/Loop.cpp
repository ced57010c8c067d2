#include "engine/Loop.h"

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
  Graphics::DrawFrame();
  Routines::PassAfterDrawing();
  World::RemoveDestroyed();
  Notifications::ShowDue();
  StoredSettings::Flush();
  Log::Deliver();
}
