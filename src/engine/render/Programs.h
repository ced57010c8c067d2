// The programs that colour pixels, one for each combination of features in use, made when first needed: on a
// processor that draws in software, every step that is left out counts.
#pragma once

#include <cstdint>
#include <string>
#include <unordered_map>

#include "engine/render/Lighting.h"
#include "engine/render/Surface.h"
#include "engine/render/Texture.h"

class ShadowMap;
struct Occlusion;

// How many times larger things get at a place, at most.
float LongestAxis(const Matrix4& place);

class Programs {
 public:
  Programs();

  // All that follows is seen so.
  void Begin(const View& view, const ShadowMap& shadows);
  // Makes a program the one that draws, with the surface's textures and numbers.
  void Use(const Surface& surface, bool takesShadow, const Occlusion* occlusion);
  // Where the vertices stand, and the colour that they are multiplied with.
  void Place(const Matrix4& place, Colour colour);

 private:
  using Features = std::uint32_t;
  struct Program {
    unsigned handle = 0;
    int usedIn = 0;  // place, by Graphics::placesLeft
    int place = 0, turn = 0, colour = 0, sway = 0, mapping = 0, camouflageMapping = 0, reflectionTurn = 0;
    int darkColour = 0, lightColour = 0, mirroredColour = 0, earth = 0, surface = 0;
    int volumeFrom = 0, volumeScale = 0, volumeCell = 0;
  };

  Features FeaturesOf(const Surface& surface, bool takesShadow, const Occlusion* occlusion) const;
  Features FeaturesOfStuff(const Surface& surface, const Occlusion* occlusion) const;
  static std::string TextOf(Features features);
  static Program Build(const std::string& features);
  void ForgetUnused();
  void UseCamouflage(const Surface& surface);
  void UsePlain(const Surface& surface);
  void UseModelled(const Surface& surface, const Occlusion* occlusion);

  std::unordered_map<Features, Program> all_;
  int place_ = 0;
  const Program* present_ = nullptr;
  const Surface* surface_ = nullptr;
  const View* view_ = nullptr;
  unsigned viewBuffer_ = 0, ballSampler_ = 0;
  Shared<Texture> white_ = Shared<Texture>::Make(4, 4, std::vector<std::uint8_t>(64, 255));
};
