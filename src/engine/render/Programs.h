// The programs that colour pixels, one for each combination of features in use, made when first needed: on a
// processor that draws in software, every step that is left out counts.
#pragma once

#include <map>
#include <string>

#include "engine/math/Math.h"
#include "engine/render/Surface.h"

// The light of one view and where it is seen from, laid out as the programs read it.
struct ViewFacts {
  static constexpr int MostLights = 4;

  Matrix4 toPicture{1};
  Vector4 eye{0, 0, 0, 1};
  Vector4 ambient{1, 1, 1, 1};
  Vector4 places[MostLights];   // of a sun the way to it; of a lamp its place, and 1 / range squared
  Vector4 colours[MostLights];  // times the intensity; of a spot light also the sharpness of its edge
  Vector4 ways[MostLights];     // where a lamp shines, and the cosine at which its light ends
};

class Programs {
 public:
  // Makes a program the one that draws, with the surface's textures and numbers.
  void Use(const Surface& surface, int suns, int lamps);
  // Where the vertices stand, and the colour that they are multiplied with.
  void Place(const Matrix4& place, Colour colour);

 private:
  struct Program {
    unsigned handle = 0;
    int place = 0, turn = 0, colour = 0, mapping = 0, camouflageMapping = 0, reflectionTurn = 0;
  };
  static Program Build(const std::string& features);

  std::map<std::string, Program> all_;
  const Program* present_ = nullptr;
};
