// How a surface looks: a shader by name and the textures, colours, numbers and matrices that the game sets on
// it. Changing a loaded material changes it for every user.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"

class Texture;

class Material {
 public:
  std::string name;
  std::string shader = "Lit";  // "Lit", "Unlit", "Transparent", "Additive", "Cutout", "Reflective"
  Colour colour{1, 1, 1, 1};
  Shared<Texture> texture;
  Vector2 textureScale{1, 1}, textureOffset{0, 0};

  void Set(std::string_view property, float value) { floats_.insert_or_assign(std::string(property), value); }
  void Set(std::string_view property, Colour value) {
    colours_.insert_or_assign(std::string(property), value);
  }
  void Set(std::string_view property, const Matrix& value) {
    matrices_.insert_or_assign(std::string(property), value);
  }
  void Set(std::string_view property, Shared<Texture> value) {
    textures_.insert_or_assign(std::string(property), std::move(value));
  }
  float Float(std::string_view property) const { return Find(floats_, property); }
  Colour NamedColour(std::string_view property) const { return Find(colours_, property); }
  Matrix NamedMatrix(std::string_view property) const { return Find(matrices_, property); }
  Shared<Texture> NamedTexture(std::string_view property) const { return Find(textures_, property); }

 private:
  template <typename T>
  using Named = std::map<std::string, T, std::less<>>;
  template <typename T>
  static T Find(const Named<T>& all, std::string_view property) {
    const auto found = all.find(property);
    return found == all.end() ? T() : found->second;
  }

  Named<float> floats_;
  Named<Colour> colours_;
  Named<Matrix> matrices_;
  Named<Shared<Texture>> textures_;
};
