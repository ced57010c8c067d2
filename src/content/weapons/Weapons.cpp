#include "content/weapons/Weapons.h"

#include <algorithm>
#include <map>

#include "content/weapons/Tables.h"

namespace {

const struct {
  std::string_view name;
  Model (*model)();
} Modelled[] = {
    {"M9", Tables::M9},
    {"460XVR", Tables::XVR460},
    {"AK47", Tables::AK47},
    {"M870", Tables::M870},
    {"9x19", Tables::Cartridge9x19},
    {"460", Tables::Cartridge460},
    {"7.62x39", Tables::Cartridge762x39},
    {"12Gauge", Tables::Shell12},
    {"Screwdriver", Tables::Screwdriver},
    {"OilBottle", Tables::OilBottle},
};

}  // namespace

const Model::Built* Weapons::Find(std::string_view name) {
  static std::map<std::string_view, Model::Built> kept;
  const auto row = std::ranges::find(Modelled, name, [](const auto& each) { return each.name; });
  if (row == std::end(Modelled)) return nullptr;
  const auto found = kept.find(name);
  return found != kept.end() ? &found->second : &kept.emplace(row->name, row->model().Build()).first->second;
}

Ref<SceneObject> Weapons::Show(std::string_view name, Ref<SceneObject> parent) {
  const Model::Built* weapon = Find(name);
  return weapon ? weapon->Show(name, parent) : nullptr;
}
