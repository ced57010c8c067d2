// Those who speak to the player, as busts of clay.
#pragma once

#include <array>
#include <string_view>

#include "content/clay/ClayPicture.h"

struct Bust {
  std::string_view name;
  void (*model)(Clay&);
  Vector3 backdrop;
  float turn;      // degrees that the eye goes around it
  float rise = 0;  // centimetres: hats need room above

  static const std::array<Bust, 13> All;

  Clay Model() const;
  ClayPicture::View ViewOf(int height) const;  // 0.8 as wide
};
