// A picture: from a file, from code, or drawn into by a camera.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"

class Texture {
 public:
  Texture(int width, int height);                                  // one to be drawn into, or to be filled
  Texture(int width, int height, std::vector<std::uint8_t> rgba);  // rows from the bottom up
  ~Texture();
  Texture(const Texture&) = delete;

  static Shared<Texture> FromFile(const std::string& path);  // none when it can't be read

  int Width() const { return width_; }
  int Height() const { return height_; }
  Colour Pixel(int x, int y) const;
  void SetPixels(std::vector<std::uint8_t> rgba);
  const std::vector<std::uint8_t>& Pixels() const;  // read back when a camera drew it
  std::vector<std::uint8_t> EncodePng() const;
  void WritePng(const std::string& path) const;  // raises an error when it can't be written

  bool repeats = true;  // outside 0..1, or clamped
  bool smooth = true;

 private:
  friend class Renderer;
  int width_, height_;
  mutable std::vector<std::uint8_t> rgba_;
  mutable unsigned handle_ = 0, frameBuffer_ = 0, depthBuffer_ = 0;
  mutable bool changed_ = true, drawnInto_ = false;
};
