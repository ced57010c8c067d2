// A texture's copy in the memory of the drawing context, made when something is first drawn with it or into
// it, and gone with the texture or the context. From then on nobody else keeps its pixels.
#pragma once

#include "engine/render/Texture.h"

class TextureStore {
 public:
  explicit TextureStore(const Texture& owner);
  ~TextureStore();
  TextureStore(const TextureStore&) = delete;

  // Makes the texture the one that is sampled at a unit.
  static void Use(const Texture& texture, int unit);
  // Makes it the one that is drawn into.
  static void DrawInto(const Texture& texture);
  // Frees what only drawing into it takes.
  static void EndDrawing(const Texture& texture);
  // What a copy onto the screen reads from.
  static unsigned FrameBufferOf(const Texture& texture);

  std::vector<std::uint8_t> Pixels() const;
  // Before the context closes: hands all textures their pixels back.
  static void ReturnPixels();

 private:
  static TextureStore& Of(const Texture& texture, int unit);
  void Upload(const std::uint8_t* pixels);  // nullptr for none yet
  void Put(int copy, int width, int height, const std::uint8_t* pixels) const;
  void AddSmallerCopies(const std::uint8_t* pixels) const;
  void AddFrameBuffer();
  void FreeFrameBuffer();

  const Texture* owner_;
  int context_;
  unsigned handle_ = 0, frameBuffer_ = 0, depthBuffer_ = 0;
  int width_ = 0, height_ = 0;
};
