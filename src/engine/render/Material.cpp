/*
 * Keeps the properties of a material by name, one map for each type of value. The names of the
 * main colour and texture lead to the public members instead, so that a value set by name and one
 * set directly are the same. Setters replace what was there, and reading a missing name adds
 * nothing.
 */
#include "engine/render/Material.h"

#include "engine/render/Texture.h"

namespace {

bool IsMainColour(std::string_view property) { return property == "_Color" || property == "_TintColor"; }
bool IsMainTexture(std::string_view property) { return property == "_MainTex"; }

template <typename Named, typename T>
T ValueOr(const Named& all, std::string_view property, T otherwise) {
  // The maps compare with std::less<>, so a string_view is looked up without making a string of
  // it.
  const auto found = all.find(property);
  return found == all.end() ? otherwise : found->second;
}

}  // namespace

void Material::Set(std::string_view property, float value) {
  floats_.insert_or_assign(std::string(property), value);
}
void Material::Set(std::string_view property, Colour value) {
  // Both names mean the one member: what is set as "_TintColor" is also read as "_Color", and the
  // later one wins.
  if (IsMainColour(property)) {
    colour = value;
  } else {
    colours_.insert_or_assign(std::string(property), value);
  }
}
void Material::Set(std::string_view property, const Matrix4& value) {
  matrices_.insert_or_assign(std::string(property), value);
}
void Material::Set(std::string_view property, Shared<Texture> value) {
  if (IsMainTexture(property)) {
    texture = std::move(value);
  } else {
    textures_.insert_or_assign(std::string(property), std::move(value));
  }
}

float Material::Float(std::string_view property) const { return ValueOr(floats_, property, 0.0f); }
Colour Material::NamedColour(std::string_view property) const {
  return IsMainColour(property) ? colour : ValueOr(colours_, property, Colour{0, 0, 0, 0});
}
Matrix4 Material::NamedMatrix(std::string_view property) const {
  return ValueOr(matrices_, property, Matrix4(1));
}
Shared<Texture> Material::NamedTexture(std::string_view property) const {
  return IsMainTexture(property) ? texture : ValueOr(textures_, property, Shared<Texture>());
}

void Material::SetTextureScale(std::string_view property, Vector2 scale) {
  if (IsMainTexture(property)) {
    textureScale = scale;
  } else {
    scales_.insert_or_assign(std::string(property), scale);
  }
}
Vector2 Material::TextureScale(std::string_view property) const {
  // A scale that was never set is 1, which leaves the texture as it is.
  return IsMainTexture(property) ? textureScale : ValueOr(scales_, property, Vector2(1, 1));
}
