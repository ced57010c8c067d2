// The one material of a weapon that finishes and camouflage replace: that of its largest painted surface.
#pragma once

#include <string>
#include <vector>

#include "content/modelling/Model.h"

struct Weapon;

namespace Paint {

std::vector<Shared<Material>> MaterialsOf(const Weapon& weapon, const Model::Built& built,
                                          const std::vector<Finish>& finishes);
void Register();  // "Guns/<folder>/Materials/<name>"

}  // namespace Paint
