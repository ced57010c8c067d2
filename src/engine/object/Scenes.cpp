/*
 * Keeps at most one wanted scene and moves it on by one step with each call of Change. While
 * preparation steps are left, Change runs one and returns; after that it destroys the old scene,
 * builds the new one and marks the load as done. Both kinds of load come in through Ask, which
 * replaces a scene that was wanted before.
 */
#include "engine/object/Scenes.h"

#include <map>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"

namespace {

struct Known {
  Scenes::Step build;
  std::vector<Scenes::Step> preparation;
};

std::map<std::string, Known, std::less<>> scenes;
std::shared_ptr<Scenes::Loading> wanted;
size_t stepsDone = 0;
std::string present;

std::shared_ptr<const Scenes::Loading> Ask(std::string_view name, size_t stepsLeftOut) {
  const auto loading = std::make_shared<Scenes::Loading>(Scenes::Loading{std::string(name)});
  if (scenes.contains(name)) {
    if (wanted) wanted->done = true;  // nobody waits for a scene that another one has overtaken
    wanted = loading;
    stepsDone = stepsLeftOut;
  } else {
    Log::Error("there is no scene {}", name);
    loading->done = true;
  }
  return loading;
}

// Whether there was still something to prepare.
bool Prepare(const Known& scene) {
  if (stepsDone >= scene.preparation.size()) return false;
  try {
    scene.preparation[stepsDone]();
  } catch (...) {
    Log::Failure(wanted->name, std::current_exception());
  }
  // The 1 added stands for the building: with three steps the progress reads 0.25, 0.5 and 0.75,
  // and Change sets 1 at the end. A step that failed counts too.
  wanted->progress = static_cast<float>(++stepsDone) / static_cast<float>(scene.preparation.size() + 1);
  return true;
}

}  // namespace

void Scenes::Register(std::string_view name, Step build, std::vector<Step> preparation) {
  scenes.insert_or_assign(std::string(name), Known{std::move(build), std::move(preparation)});
}

// SIZE_MAX is at or above any number of steps, so Prepare finds nothing to do.
void Scenes::Load(std::string_view name) { Ask(name, SIZE_MAX); }

std::shared_ptr<const Scenes::Loading> Scenes::LoadInBackground(std::string_view name) {
  return Ask(name, 0);
}

const std::string& Scenes::Present() { return present; }

void Scenes::Change() {
  if (!wanted) return;
  const Known& scene = scenes.find(wanted->name)->second;
  if (Prepare(scene)) return;
  // Emptied before the building, so a load that the new objects ask for is kept for the next call.
  const auto loading = std::exchange(wanted, nullptr);
  World::DestroyForNextScene();
  present = loading->name;
  Time::SceneLoaded();
  World::BuildAndBringIn(scene.build);
  World::RemoveDestroyed();  // what the new objects did away with as they woke
  loading->progress = 1;
  loading->done = true;
}
