// What mounted items are drawn with, by the names that the game looks for.
#pragma once

#include <string>

namespace ItemShaders {

inline const std::string InternalSpecular = "Custom/WeaponShader_Normal_IntSpec",
                         ExternalSpecular = "Custom/WeaponShader_Normal_ExtSpec",
                         Camouflaged = "Custom/WeaponShader_Camo_ExtSpec", Reflective = "Custom/GunShader";

}
