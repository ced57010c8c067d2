/*
 * Ties each weapon's, cartridge's or tool's short name to the function that describes its model,
 * and offers the built result as a resource. Register files a builder with ModelsAhead and a
 * loader with Resources under one path, and the loader takes what ModelsAhead built. Find and Show
 * form that path with the same PathOf, so they find names only after Register has run.
 */
#include "content/weapons/Weapons.h"

#include "content/modelling/ModelsAhead.h"
#include "content/weapons/Tables.h"
#include "engine/resources/Resources.h"

namespace {

// The name becomes the end of the resource path and may differ from the function's: "460XVR"
// stands for XVR460, as no C++ identifier begins with a digit.
const struct {
  std::string_view name;
  Model (*model)();
} Modelled[] = {
    {"DESERTEAGLE", Tables::DesertEagle},
    {"G17", Tables::G17},
    {"G18", Tables::G18},
    {"M1911", Tables::M1911},
    {"MP7A1", Tables::MP7A1},
    {"P556", Tables::P556},
    {"PP2000", Tables::PP2000},
    {"TMP", Tables::TMP},
    {"M9", Tables::M9},
    {"460XVR", Tables::XVR460},
    {"AK47", Tables::AK47},
    {"KSG", Tables::KSG},
    {"M1897", Tables::M1897},
    {"BrenMkII", Tables::BrenMkII},
    {"M870", Tables::M870},
    {"M1891", Tables::M1891},
    {"AWSM", Tables::AWSM},
    {"Delisle", Tables::Delisle},
    {"FAMASG2", Tables::FAMASG2},
    {"FRF2", Tables::FRF2},
    {"G36K", Tables::G36K},
    {"GalilAce", Tables::GalilAce},
    {"SCARH", Tables::SCARH},
    {"Vintorez", Tables::Vintorez},
    {"M249", Tables::M249},
    {"MP5A3", Tables::MP5A3},
    {"P90", Tables::P90},
    {"PP19", Tables::PP19},
    {"Striker", Tables::Striker},
    {"Vector", Tables::Vector},
    {"M1918A2", Tables::M1918A2},
    {"M1928A1", Tables::M1928A1},
    {"M1GARAND", Tables::M1GARAND},
    {"M3", Tables::M3},
    {"PPSH41", Tables::PPSH41},
    {"STENMKIIS", Tables::STENMKIIS},
    {"9x19", Tables::Cartridge9x19},
    {"460", Tables::Cartridge460},
    {"7.62x39", Tables::Cartridge762x39},
    {"12Gauge", Tables::Shell12},
    {"Screwdriver", Tables::Screwdriver},
    {"OilBottle", Tables::OilBottle},
};

// What is taken out or opened isn't in the dark any more.
Model::Built Build(Model (*model)()) {
  Model::Built weapon = model().Build();
  for (const std::string_view part : {"Magazine", "Cover", "EjectionCover", "Crane"}) {
    // Looks one carrier up and no further: "Crane" takes in a cylinder that it carries, but not
    // the cartridges that the cylinder carries.
    weapon.DarkenApart([=](const auto& piece) { return piece.name == part || piece.carrier == part; });
  }
  return weapon;
}

}  // namespace

void Weapons::Register() {
  for (const auto& [name, model] : Modelled) {
    const std::string path = PathOf(name);
    ModelsAhead::Register(path, [model] { return Build(model); });
    // The loader holds its own copy of the path, because it runs after this loop's string is gone.
    Resources::Register<Model::Built>(path, [path](const std::string&) {
      return Shared<Model::Built>::Make(ModelsAhead::Take(path));
    });
  }
}

std::string Weapons::PathOf(std::string_view name) { return fmt::format("Guns/Models/{}", name); }

const Model::Built* Weapons::Find(std::string_view name) {
  const std::string path = PathOf(name);
  return Resources::Has<Model::Built>(path) ? Resources::Load<Model::Built>(path).Get() : nullptr;
}

Ref<SceneObject> Weapons::Show(std::string_view name, Ref<SceneObject> parent) {
  const Model::Built* weapon = Find(name);
  return weapon ? weapon->Show(name, parent) : nullptr;
}
