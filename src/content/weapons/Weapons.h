// The weapons that players see and handle, as trees of scene objects. Their meshes are built when they are
// first shown, and kept as "Guns/Models/M9" until that is unloaded.
#pragma once

#include <cstddef>
#include <string_view>

#include "content/modelling/Model.h"

namespace Weapons {

void Register();

// By the catalogue's short name, such as "M9", or that of a cartridge or tool, such as "9x19"; none when it
// isn't modelled.
const Model::Built* Find(std::string_view name);

// On another processor, for the next one who asks for it.
void BuildAhead(std::string_view name);
// Whether nobody has to wait for it any more. If not, its turn comes to be built ahead, one after the other.
// What nobody has fetched by then is forgotten: a list that scrolls passes many.
bool IsBuilt(std::string_view name);

// For a picture: models that are built while it lives are forgotten at its end.
class Glimpse {
 public:
  Glimpse();
  ~Glimpse();
  Glimpse(const Glimpse&) = delete;

 private:
  size_t builtBefore_;
};

// An object of that name with a child for each part: "Slide", "Barrel", "Trigger", "Magazine" ... A part
// stands at its hinge, so turning its object swings it. The muzzle points towards -z. None for an unknown
// name.
Ref<SceneObject> Show(std::string_view name, Ref<SceneObject> parent = nullptr);

}  // namespace Weapons
