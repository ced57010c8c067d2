#include "engine/render/VolumeStore.h"

#include <epoxy/gl.h>

#include <stdexcept>

#include "engine/render/Graphics.h"

VolumeStore::VolumeStore(const Occlusion& occlusion) : context_(Graphics::Context()) {
  const auto cells =
      static_cast<size_t>(occlusion.x) * static_cast<size_t>(occlusion.y) * static_cast<size_t>(occlusion.z);
  if (cells == 0 || cells != occlusion.filled.size()) {
    throw std::invalid_argument(fmt::format("{} bytes are no occlusion of {} by {} by {} cells",
                                            occlusion.filled.size(), occlusion.x, occlusion.y, occlusion.z));
  }
  glGenTextures(1, &handle_);
  glBindTexture(GL_TEXTURE_3D, handle_);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexImage3D(GL_TEXTURE_3D, 0, GL_R8, occlusion.x, occlusion.y, occlusion.z, 0, GL_RED, GL_UNSIGNED_BYTE,
               occlusion.filled.data());
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
  for (const unsigned axis : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T, GL_TEXTURE_WRAP_R}) {
    glTexParameteri(GL_TEXTURE_3D, axis, GL_CLAMP_TO_EDGE);
  }
  glTexParameteri(GL_TEXTURE_3D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_3D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
}

VolumeStore::~VolumeStore() {
  if (context_ == Graphics::Context()) glDeleteTextures(1, &handle_);
}

void VolumeStore::Use(const Occlusion& occlusion, int unit) {
  glActiveTexture(GL_TEXTURE0 + static_cast<unsigned>(unit));
  if (!occlusion.store || occlusion.store->context_ != Graphics::Context()) {
    occlusion.store = std::make_shared<VolumeStore>(occlusion);
  }
  glBindTexture(GL_TEXTURE_3D, occlusion.store->handle_);
}
