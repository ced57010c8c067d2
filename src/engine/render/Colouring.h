// Without a graphics card one processor places the triangles and the others colour them. They needn't wait
// for the last triangle, and what they are done with takes no memory any more.
#pragma once

#include <cstdint>

#include "engine/platform/Device.h"

class Colouring {
 public:
  void Sent(std::uint32_t corners);  // of triangles

 private:
  const bool isDoneByProcessors_ = !Device::HasGraphicsCard();
  std::uint32_t waiting_ = 0;  // corners that were sent and aren't coloured yet
};
