/*
 * Keeps a builder for each registered path and the models that are being built ahead. Begin()
 * starts one, AreReady() watches a list and starts what it lacks, and Take() hands a model out and
 * forgets it here. A list starts only when nothing but its own models is left in `begun`, so that
 * lists don't compete for the processors.
 */
#include "content/modelling/ModelsAhead.h"

#include <algorithm>
#include <chrono>
#include <map>

#include "engine/platform/Processors.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"

namespace {

struct Begun {
  std::future<Model::Built> model;
  int askedIn;  // the last frame in which somebody did

  bool IsDone() const { return model.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }
};

std::map<std::string, std::function<Model::Built()>> builders;
std::map<std::string, Begun> begun;

bool IsLoaded(const std::string& path) {
  return Resources::IsLoaded<Model::Built>(path) || Resources::IsLoaded<SceneObject>(path);
}

}  // namespace

void ModelsAhead::Register(const std::string& path, std::function<Model::Built()> build) {
  builders[path] = std::move(build);
}

void ModelsAhead::Begin(const std::string& path) {
  const auto found = builders.find(path);
  if (found == builders.end() || begun.contains(path)) return;
  begun.emplace(path, Begun{Processors::Make(found->second), Time::frameCount});
}

// Waits if the model isn't done yet. A path that was neither begun nor registered throws.
Model::Built ModelsAhead::Take(const std::string& path) {
  auto ahead = begun.extract(path);
  return ahead ? ahead.mapped().model.get() : builders.at(path)();
}

bool ModelsAhead::AreReady(const std::vector<std::string>& paths) {
  std::vector<std::string> missing = paths;
  std::erase_if(missing, [](const std::string& path) { return !builders.contains(path) || IsLoaded(path); });
  bool areBegun = true, areDone = true;
  for (const std::string& path : missing) {
    const auto found = begun.find(path);
    areBegun &= found != begun.end();
    if (found == begun.end()) continue;
    found->second.askedIn = Time::frameCount;
    areDone &= found->second.IsDone();
  }
  if (areBegun) return areDone;
  std::erase_if(begun, [](const auto& each) {
    // In frame 100, a finished one last asked for in 98 goes, and one from 99 stays.
    return each.second.askedIn < Time::frameCount - 1 && each.second.IsDone();
  });
  const auto isOurs = [&](const auto& each) { return std::ranges::count(missing, each.first) > 0; };
  // Begin() skips those that are begun already.
  if (std::ranges::all_of(begun, isOurs)) std::ranges::for_each(missing, Begin);
  return false;
}
