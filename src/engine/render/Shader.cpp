/*
 * Keeps one table of shaders by name, which Register fills or overwrites and Named reads. Map
 * entries stay where they are, so a reference from Named outlives later additions and shows what a
 * later Register assigns.
 */
#include "engine/render/Shader.h"

#include <map>
#include <string>

#include "engine/Log.h"

namespace {

using Blend = Shader::Blend;

// Built at the first call, so it is ready even for a Register that runs during static
// initialisation.
std::map<std::string, Shader, std::less<>>& All() {
  static std::map<std::string, Shader, std::less<>> shaders{
      {"Lit", {}},
      {"Unlit", {.lit = false}},
      {"Transparent", {.blend = Blend::Transparent}},
      {"Sprite", {.blend = Blend::Transparent, .lit = false, .bothSides = true}},
      {"Additive", {.blend = Blend::Additive, .lit = false, .bothSides = true}},
      {"Cutout", {.blend = Blend::Cutout, .bothSides = true}},
      {"Hole", {.blend = Blend::Hole, .lit = false, .bothSides = true}},
      {"Reflective", {.reflects = true}},
      {"Modelled", {.camouflaged = true, .reflects = true, .modelled = true}},
  };
  return shaders;
}

}  // namespace

void Shader::Register(std::string_view name, const Shader& shader) {
  All().insert_or_assign(std::string(name), shader);
}

const Shader& Shader::Named(std::string_view name) {
  const auto found = All().find(name);
  if (found != All().end()) return found->second;
  Log::Warning("there is no shader \"{}\"", name);
  // The default goes in under the unknown name, so the next search finds it and doesn't warn.
  return All().emplace(name, Shader()).first->second;
}
