#include "engine/render/TextureStore.h"

#include <epoxy/gl.h>

#include "engine/render/Graphics.h"

TextureStore::TextureStore() : context_(Graphics::Context()) { glGenTextures(1, &handle_); }

TextureStore::~TextureStore() {
  if (context_ != Graphics::Context()) return;
  glDeleteTextures(1, &handle_);
  if (!frameBuffer_) return;
  glDeleteFramebuffers(1, &frameBuffer_);
  glDeleteRenderbuffers(1, &depthBuffer_);
}

TextureStore& TextureStore::Updated(const Texture& texture, int unit) {
  const bool isPresent = texture.store_ && texture.store_->context_ == Graphics::Context();
  if (!isPresent) texture.store_ = std::make_shared<TextureStore>();
  TextureStore& store = *texture.store_;
  glActiveTexture(GL_TEXTURE0 + static_cast<unsigned>(unit));
  glBindTexture(GL_TEXTURE_2D, store.handle_);
  if (!isPresent || texture.isNewer_) store.Upload(texture);
  return store;
}

void TextureStore::Upload(const Texture& texture) {
  if (texture.comesLater && !Texture::allAreAwaited && texture.IsPainting()) {
    texture.number_ = Texture::NextNumber();  // so that the next frame is drawn too
    constexpr std::uint32_t Nothing = 0;
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, 1, 1, 0, GL_RGBA, GL_UNSIGNED_BYTE, &Nothing);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    return;
  }
  if (frameBuffer_ && (width_ != texture.width_ || height_ != texture.height_)) {
    glDeleteFramebuffers(1, &frameBuffer_);
    glDeleteRenderbuffers(1, &depthBuffer_);
    frameBuffer_ = depthBuffer_ = 0;
  }
  width_ = texture.width_;
  height_ = texture.height_;
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE,
               texture.Painted().data());
  const GLint wrap = texture.repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, texture.smooth ? GL_LINEAR : GL_NEAREST);
  const bool shrinks = texture.smooth && !frameBuffer_ && width_ > 1 && height_ > 1;
  if (shrinks) glGenerateMipmap(GL_TEXTURE_2D);
  const GLint plain = texture.smooth ? GL_LINEAR : GL_NEAREST;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, shrinks ? GL_LINEAR_MIPMAP_NEAREST : plain);
  texture.isNewer_ = false;
}

void TextureStore::AddFrameBuffer(const Texture& texture) {
  // From now on its smaller copies would be out of date.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, texture.smooth ? GL_LINEAR : GL_NEAREST);
  glGenFramebuffers(1, &frameBuffer_);
  glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer_);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, handle_, 0);
  glGenRenderbuffers(1, &depthBuffer_);
  glBindRenderbuffer(GL_RENDERBUFFER, depthBuffer_);
  glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, width_, height_);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depthBuffer_);
  glClear(GL_DEPTH_BUFFER_BIT);
}

void TextureStore::DrawInto(const Texture& texture) {
  glBindFramebuffer(GL_FRAMEBUFFER, FrameBufferOf(texture));
  texture.isOlder_ = true;
  texture.number_ = Texture::NextNumber();
}

unsigned TextureStore::FrameBufferOf(const Texture& texture) {
  TextureStore& store = Updated(texture, 0);
  if (!store.frameBuffer_) store.AddFrameBuffer(texture);
  return store.frameBuffer_;
}

void TextureStore::ReadBack(const Texture& texture) {
  texture.isOlder_ = false;
  if (!texture.store_ || texture.store_->context_ != Graphics::Context()) return;
  glBindFramebuffer(GL_FRAMEBUFFER, texture.store_->frameBuffer_);
  glReadPixels(0, 0, texture.width_, texture.height_, GL_RGBA, GL_UNSIGNED_BYTE, texture.rgba_.data());
}
