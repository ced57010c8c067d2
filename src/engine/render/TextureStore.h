// A texture's copy in the memory of the drawing context, made when something is first drawn with it or into
// it, and gone with the texture or the context.
#pragma once

#include "engine/render/Texture.h"

class TextureStore {
 public:
  TextureStore();
  ~TextureStore();
  TextureStore(const TextureStore&) = delete;

  // Makes the texture the one that is sampled at a unit.
  static void Use(const Texture& texture, int unit) { Updated(texture, unit); }
  // Makes it the one that is drawn into.
  static void DrawInto(const Texture& texture);
  static void ReadBack(const Texture& texture);
  // What a copy onto the screen reads from.
  static unsigned FrameBufferOf(const Texture& texture);

 private:
  static TextureStore& Updated(const Texture& texture, int unit);
  void Upload(const Texture& texture);
  void AddFrameBuffer(const Texture& texture);

  int context_;
  unsigned handle_ = 0, frameBuffer_ = 0, depthBuffer_ = 0;
  int width_ = 0, height_ = 0;
};
