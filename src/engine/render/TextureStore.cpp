/*
 * Moves pictures between main memory and the drawing context. Use and FrameBufferOf get the store
 * from Of, which makes it when needed and binds its texture; Upload then sends the pixels if
 * isNewer_ is set, and empties rgba_. ReturnPixels goes the other way through Pixels, so that a
 * later context can be filled again. Upload, Put, AddSmallerCopies and AddFrameBuffer work on
 * whatever texture is bound, so Of has to come first.
 */
#include "engine/render/TextureStore.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <set>

#include "engine/render/Graphics.h"

namespace {

// Textures that live until the program ends need it longest.
std::set<TextureStore*>& All() {
  static auto& all = *new std::set<TextureStore*>;
  return all;
}

// Of a picture's 32-bit pixels, each colour by itself.
std::uint32_t Mean(std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d) {
  // Every2nd picks two of the four bytes and leaves 8 free bits above each, so sums can't spill
  // into a neighbour: at most 4 * 255 + 2 = 1022. Half adds 2 to each sum to round the quarter: 1,
  // 2, 2, 2 gives (7 + 2) >> 2 = 2.
  constexpr std::uint32_t Every2nd = 0x00ff00ff, Half = 0x00020002;
  const auto sum = [&](int shift) {
    return ((a >> shift) & Every2nd) + ((b >> shift) & Every2nd) + ((c >> shift) & Every2nd) +
           ((d >> shift) & Every2nd) + Half;
  };
  // The shift comes before the mask, which drops the two bits that slide down from the upper sum.
  return (sum(0) >> 2 & Every2nd) | (sum(8) >> 2 & Every2nd) << 8;
}

}  // namespace

TextureStore::TextureStore(const Texture& owner) : owner_(&owner), context_(Graphics::Context()) {
  glGenTextures(1, &handle_);
  All().insert(this);
}

TextureStore::~TextureStore() {
  All().erase(this);
  // Handles count only in their own context. In another one the same numbers may belong to other
  // textures.
  if (context_ != Graphics::Context()) return;
  glDeleteTextures(1, &handle_);
  FreeFrameBuffer();
}

// GL ignores the name 0, so this may also be called when nothing was drawn into the texture.
void TextureStore::FreeFrameBuffer() {
  glDeleteFramebuffers(1, &frameBuffer_);
  glDeleteRenderbuffers(1, &depthBuffer_);
  frameBuffer_ = depthBuffer_ = 0;
}

// A store of an earlier context is replaced by an empty one. It gets filled only if isNewer_ is
// set, which is why ReturnPixels has to run before a context goes.
TextureStore& TextureStore::Of(const Texture& texture, int unit) {
  if (!texture.store_ || texture.store_->context_ != Graphics::Context()) {
    texture.store_ = std::make_shared<TextureStore>(texture);
  }
  TextureStore& store = *texture.store_;
  glActiveTexture(GL_TEXTURE0 + static_cast<unsigned>(unit));
  glBindTexture(GL_TEXTURE_2D, store.handle_);
  return store;
}

void TextureStore::Use(const Texture& texture, int unit) {
  TextureStore& store = Of(texture, unit);
  if (!texture.isNewer_) return;
  if (!texture.comesLater || Texture::allAreAwaited || !texture.IsPainting()) {
    return store.Upload(texture.Pixels().data());
  }
  // isNewer_ stays true, so each further Use asks again whether the painter is done.
  texture.number_ = Texture::NextNumber();  // so that the next frame is drawn too
  constexpr std::uint32_t Nothing = 0;
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, 1, 1, 0, GL_RGBA, GL_UNSIGNED_BYTE, &Nothing);
  // Without smaller copies GL's default filter would leave the texture incomplete.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
}

void TextureStore::Put(int copy, int width, int height, const std::uint8_t* pixels) const {
  if (!owner_->isShape) {
    return glTexImage2D(GL_TEXTURE_2D, copy, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
  }
  std::vector<std::uint8_t> shape(static_cast<size_t>(width) * static_cast<size_t>(height));
  for (size_t i = 0; i < shape.size(); ++i) shape[i] = pixels[4 * i + 3];
  // Rows are now one byte per pixel, while GL expects each to start at a multiple of 4: a row of 5
  // would be read as 8. The default is put back afterwards for the other uploads.
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexImage2D(GL_TEXTURE_2D, copy, GL_R8, width, height, 0, GL_RED, GL_UNSIGNED_BYTE, shape.data());
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
}

// For what is seen from farther away. The driver could make them too, but needs a program for each kind of
// size.
void TextureStore::AddSmallerCopies(const std::uint8_t* pixels) const {
  // Halves the picture down to 1 by 1, as GL wants the whole chain: 5 by 3 gives 2 by 1, then 1 by
  // 1. Of an odd side the last row or column is left out.
  int width = width_, height = height_;
  std::vector<std::uint32_t> larger, smaller;
  const auto* from = reinterpret_cast<const std::uint32_t*>(pixels);
  for (int copy = 1; width > 1 || height > 1; ++copy) {
    // Steps to the neighbours in the larger copy. Along a side of 1 the step is 0, so Mean counts
    // the same pixel twice and nothing beyond the end is read.
    const int row = width, right = width > 1 ? 1 : 0, up = height > 1 ? row : 0;
    width = std::max(width / 2, 1), height = std::max(height / 2, 1);
    smaller.resize(static_cast<size_t>(width) * static_cast<size_t>(height));
    std::uint32_t* to = smaller.data();
    for (int y = 0; y < height; ++y, to += width) {
      const std::uint32_t* const first = from + static_cast<std::ptrdiff_t>(2 * y) * row;
      for (int x = 0; x < width; ++x) {
        const std::uint32_t* const at = first + 2 * x;
        to[x] = Mean(at[0], at[right], at[up], at[up + right]);
      }
    }
    Put(copy, width, height, reinterpret_cast<const std::uint8_t*>(smaller.data()));
    // What was just made is the source of the next copy, and the older buffer is written over.
    larger.swap(smaller);
    from = larger.data();
  }
}

void TextureStore::Upload(const std::uint8_t* pixels) {
  const Texture& texture = *owner_;
  // The depth buffer has the old size. AddFrameBuffer makes one that fits when it is next needed.
  if (width_ != texture.width_ || height_ != texture.height_) FreeFrameBuffer();
  width_ = texture.width_;
  height_ = texture.height_;
  const GLint wrap = texture.repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, texture.smooth ? GL_LINEAR : GL_NEAREST);
  // Before the pixels: drivers then take memory for all copies at once.
  const bool shrinks =
      texture.shrinks && pixels && texture.smooth && !frameBuffer_ && width_ > 1 && height_ > 1;
  // A texture with a frame buffer gets no smaller copies, since drawing changes only the largest.
  const GLint plain = texture.smooth ? GL_LINEAR : GL_NEAREST;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, shrinks ? GL_LINEAR_MIPMAP_NEAREST : plain);
  // The one stored channel is red. Shaders read it as alpha, and get 1 for each colour.
  if (texture.isShape) {
    for (const GLenum colour : {GL_TEXTURE_SWIZZLE_R, GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B})
      glTexParameteri(GL_TEXTURE_2D, colour, GL_ONE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_A, GL_RED);
  }
  Put(0, width_, height_, pixels);
  if (shrinks) AddSmallerCopies(pixels);
  // Only after the copies are made, as pixels may point into this very vector.
  texture.rgba_ = std::vector<std::uint8_t>();  // gives its memory back, too
  texture.isNewer_ = false;
}

// Needs Upload before it, for the size and for the texture's own memory. The new frame buffer
// stays bound.
void TextureStore::AddFrameBuffer() {
  // From now on its smaller copies would be out of date.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, owner_->smooth ? GL_LINEAR : GL_NEAREST);
  glGenFramebuffers(1, &frameBuffer_);
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer_);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, handle_, 0);
  glGenRenderbuffers(1, &depthBuffer_);
  glBindRenderbuffer(GL_RENDERBUFFER, depthBuffer_);
  glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width_, height_);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depthBuffer_);
  // New depth memory holds anything. The colours are left alone, for what was uploaded is drawn
  // over.
  glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void TextureStore::DrawInto(const Texture& texture) {
  glBindFramebuffer(GL_FRAMEBUFFER, FrameBufferOf(texture));
  // After FrameBufferOf, which may still have to upload these pixels. Once drawn over they would
  // be out of date, and ReturnPixels would take them for the current ones.
  texture.rgba_ = std::vector<std::uint8_t>();  // gives its memory back, too
  texture.number_ = Texture::NextNumber();
}

void TextureStore::EndDrawing(const Texture& texture) {
  if (texture.store_ && texture.store_->context_ == Graphics::Context()) texture.store_->FreeFrameBuffer();
}

unsigned TextureStore::FrameBufferOf(const Texture& texture) {
  TextureStore& store = Of(texture, 0);
  // Asked before Upload, which resets isNewer_. Blank means that nobody has set pixels and no
  // painter is at work; such a texture starts as opaque black.
  const bool isBlank = texture.isNewer_ && texture.rgba_.empty() && !texture.painting_.valid();
  if (texture.isNewer_) store.Upload(isBlank ? nullptr : texture.Pixels().data());
  if (!store.frameBuffer_) store.AddFrameBuffer();
  if (isBlank) {
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
  }
  return store.frameBuffer_;
}

// Reads through a frame buffer of its own, so it works for textures that were never drawn into.
// Deleting it while bound leaves the default one bound.
std::vector<std::uint8_t> TextureStore::Pixels() const {
  std::vector<std::uint8_t> rgba(static_cast<size_t>(width_) * static_cast<size_t>(height_) * 4);
  unsigned reader = 0;
  glGenFramebuffers(1, &reader);
  glBindFramebuffer(GL_FRAMEBUFFER, reader);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, handle_, 0);
  glReadPixels(0, 0, width_, height_, GL_RGBA, GL_UNSIGNED_BYTE, rgba.data());
  glDeleteFramebuffers(1, &reader);
  for (size_t i = 0; owner_->isShape && i < rgba.size(); i += 4) {
    // Reading back ignores the swizzle, so the shape arrives in red. It has to move to alpha
    // before red is overwritten.
    rgba[i + 3] = rgba[i];
    rgba[i] = rgba[i + 1] = rgba[i + 2] = 255;
  }
  return rgba;
}

void TextureStore::ReturnPixels() {
  for (const TextureStore* store : All()) {
    const Texture& texture = *store->owner_;
    // The exchange comes first so that it runs for every store: each texture is then uploaded anew
    // in the next context. Those that were newer already, or still have pixels here, need no
    // reading back.
    if (std::exchange(texture.isNewer_, true) || !texture.rgba_.empty()) continue;
    texture.rgba_ = store->Pixels();
  }
}
