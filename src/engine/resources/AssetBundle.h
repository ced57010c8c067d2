// Several files in one, for assets that reach the game over the network.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/object/Shared.h"

struct AssetBundle {
  std::map<std::string, std::string, std::less<>> files;  // bytes by name

  static Shared<AssetBundle> FromBytes(std::string_view bytes);  // none when it is no whole bundle
  std::string ToBytes() const;
};
