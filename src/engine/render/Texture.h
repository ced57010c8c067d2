// A picture: from a file, from code, or drawn into by a camera.
#pragma once

#include <cstdint>
#include <functional>
#include <future>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"

class TextureStore;

class Texture {
 public:
  Texture(int width, int height);                                  // black, to be drawn into or to be filled
  Texture(int width, int height, std::vector<std::uint8_t> rgba);  // rows from the bottom up
  // Painted when its pixels are needed, or on another processor right now while there is drawing. So the
  // painter keeps all that it uses, and shares nothing that changes.
  using Painter = std::function<std::vector<std::uint8_t>()>;
  Texture(int width, int height, Painter paint);
  Texture(const Texture&) = delete;

  std::string name;  // the last part of its path

  // These count from when it is first drawn or its pixels are set.
  bool repeats = true;  // outside 0..1, or clamped
  bool smooth = true;
  bool shrinks = true;   // evenly, by smaller copies. What is never seen much smaller is drawn faster without
  bool isShape = false;  // white everywhere, as letters are: the renderer keeps only how transparent it is

  // Until it is painted nothing is drawn with it, in place of a frame that waits.
  bool comesLater = false;
  static inline bool allAreAwaited = false;  // while a picture of the screen is taken

  // A PNG or JPG; none, and logged, when it can't be read.
  static Shared<Texture> FromFile(const std::string& path);
  // Takes the picture and size of a PNG or JPG. False, and unchanged, when the bytes are neither.
  bool Decode(std::span<const std::uint8_t> file);

  int Width() const { return width_; }
  int Height() const { return height_; }
  Colour Pixel(int x, int y) const;  // from the bottom left
  void SetPixels(std::vector<std::uint8_t> rgba);
  const std::vector<std::uint8_t>& Pixels() const;  // read back when only the renderer has them
  // Of this picture: another one as soon as its pixels are set or a camera draws it.
  std::uint64_t Number() const { return number_; }
  std::vector<std::uint8_t> EncodePng() const;
  void WritePng(const std::string& path) const;  // raises an error when it can't be written

 private:
  friend class TextureStore;
  bool IsPainting() const;
  static std::uint64_t NextNumber();

  int width_, height_;
  mutable std::future<std::vector<std::uint8_t>> painting_;
  mutable std::vector<std::uint8_t> rgba_;       // none while the renderer has them, or nobody yet
  mutable std::shared_ptr<TextureStore> store_;  // the renderer's
  mutable bool isNewer_ = true;                  // than what the renderer has
  mutable std::uint64_t number_ = NextNumber();
};
