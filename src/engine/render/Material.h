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
  Material() = default;
  explicit Material(std::string shader, Shared<Texture> texture = nullptr, Colour colour = {})
      : shader(std::move(shader)), colour(colour), texture(std::move(texture)) {}

  std::string name;
  std::string shader = "Lit";  // Shader.h
  Colour colour{1, 1, 1, 1};   // also "_Color" and "_TintColor"
  Shared<Texture> texture;     // also "_MainTex"
  Vector2 textureScale{1, 1}, textureOffset{0, 0};

  // A property that was never set reads as 0, no texture, or the identity. The renderer knows "_LightMap",
  // "_SpecTex", and those of Shader.h.
  void Set(std::string_view property, float value);
  void Set(std::string_view property, Colour value);
  void Set(std::string_view property, const Matrix4& value);
  void Set(std::string_view property, Shared<Texture> value);
  float Float(std::string_view property) const;
  Colour NamedColour(std::string_view property) const;
  Matrix4 NamedMatrix(std::string_view property) const;
  Shared<Texture> NamedTexture(std::string_view property) const;

  // How often the named texture repeats over the surface.
  void SetTextureScale(std::string_view property, Vector2 scale);
  Vector2 TextureScale(std::string_view property) const;

 private:
  template <typename T>
  using Named = std::map<std::string, T, std::less<>>;

  Named<float> floats_;
  Named<Colour> colours_;
  Named<Matrix4> matrices_;
  Named<Shared<Texture>> textures_;
  Named<Vector2> scales_;
};
