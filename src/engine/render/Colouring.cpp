/*
 * Flushes the context once 45,000 corners have gathered, where processors do the colouring.
 */
#include "engine/render/Colouring.h"

#include <epoxy/gl.h>

void Colouring::Sent(std::uint32_t corners) {
  constexpr std::uint32_t MostToWait = 45'000;
  waiting_ += corners;
  if (!isDoneByProcessors_ || waiting_ < MostToWait) return;
  waiting_ = 0;
  glFlush();
}
