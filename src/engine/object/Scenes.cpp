#include "engine/object/Scenes.h"

#include <map>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"

namespace {

std::map<std::string, std::function<void()>, std::less<>> builders;
std::shared_ptr<Scenes::Loading> wanted;
std::string present;

}  // namespace

void Scenes::Register(std::string_view name, std::function<void()> build) {
  builders.insert_or_assign(std::string(name), std::move(build));
}

void Scenes::Load(std::string_view name) { LoadInBackground(name); }

std::shared_ptr<const Scenes::Loading> Scenes::LoadInBackground(std::string_view name) {
  const auto loading = std::make_shared<Loading>(Loading{std::string(name)});
  if (builders.contains(name)) {
    if (wanted) wanted->done = true;  // nobody waits for a scene that another one has overtaken
    wanted = loading;
  } else {
    Log::Error("there is no scene {}", name);
    loading->done = true;
  }
  return loading;
}

const std::string& Scenes::Present() { return present; }

void Scenes::Change() {
  if (!wanted) return;
  const auto loading = std::exchange(wanted, nullptr);
  World::DestroyForNextScene();
  present = loading->name;
  Time::SceneLoaded();
  World::BuildAndBringIn(builders.find(present)->second);
  World::RemoveDestroyed();  // what the new objects did away with as they woke
  loading->progress = 1;
  loading->done = true;
}
