// A material as it is drawn: things with equal surfaces are drawn together.
#pragma once

#include "engine/render/Material.h"
#include "engine/render/Shader.h"

struct Surface {
  const Shader* shader = nullptr;
  const Texture* texture = nullptr;
  Vector2 scale{1, 1}, offset{0, 0};
  const Texture *lightMap = nullptr, *specular = nullptr;
  const Texture* camouflage = nullptr;
  Vector2 camouflageScale{1, 1};
  float blend = 0;
  const Texture* reflection = nullptr;
  glm::mat3 reflectionTurn{1};
  float sway = 0;  // see Wind
  Colour colour;   // already in the vertices of what is drawn together

  // Of a modelled one; see Shader.
  struct Stuff {
    static constexpr float CamouflageSize = 1.4f;  // units that one repetition takes at scale 1

    Vector3 dark, light, mirrored, earth;
    float roughness = 0, bumps = 0, wear = 0, glow = 0;
    const Texture* detail = nullptr;
    float detailSize = 1;
    float shade = 0.5f;  // of the detail's picture on the whole, for when that isn't shown
    enum class Grain { None, Lengthwise, Upright } grain = Grain::None;
    bool isVaried = false, isBaked = false;

    // Anything rougher shows neither highlights nor reflections.
    bool Mirrors() const { return roughness < 0.7f; }
  } stuff;

  explicit Surface(const Material& material);

  bool IsBlended() const {
    return shader->blend == Shader::Blend::Transparent || shader->blend == Shader::Blend::Additive;
  }
  bool LooksLike(const Surface& other) const;
  // Another one whenever it looks different, also when one of its pictures has changed.
  std::uint64_t Number() const;

 private:
  void ReadStuff(const Material& material);
};
