// The steps that place and colour surfaces, in the drawing context's own language. Each program keeps of them
// what its features need, see Programs.
#pragma once

#include <string>

struct SurfaceSteps {
  static std::string Vertex();
  static std::string PlainPixel();     // textures on their coordinates
  static std::string ModelledPixel();  // steel, wood, cloth and stone
};
