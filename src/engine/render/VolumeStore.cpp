#include "engine/render/VolumeStore.h"

#include <epoxy/gl.h>

#include <stdexcept>

#include "engine/render/Graphics.h"

namespace {

// With z first: weapons are long along it, and drivers round up each row.
std::vector<std::uint8_t> AlongZ(const Occlusion& occlusion) {
  const auto x = static_cast<size_t>(occlusion.x), layer = x * static_cast<size_t>(occlusion.y);
  std::vector<std::uint8_t> turned;
  turned.reserve(occlusion.filled.size());
  for (size_t column = 0; column < x; ++column) {
    for (size_t row = column; row < layer; row += x) {
      for (size_t at = row; at < occlusion.filled.size(); at += layer) turned.push_back(occlusion.filled[at]);
    }
  }
  return turned;
}

}  // namespace

VolumeStore::VolumeStore(const Occlusion& occlusion) : context_(Graphics::Context()) {
  const auto cells =
      static_cast<size_t>(occlusion.x) * static_cast<size_t>(occlusion.y) * static_cast<size_t>(occlusion.z);
  if (cells == 0 || cells != occlusion.filled.size()) {
    throw std::invalid_argument(fmt::format("{} bytes are no occlusion of {} by {} by {} cells",
                                            occlusion.filled.size(), occlusion.x, occlusion.y, occlusion.z));
  }
  glGenTextures(1, &handle_);
  glBindTexture(GL_TEXTURE_3D, handle_);
  for (const unsigned axis : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T, GL_TEXTURE_WRAP_R}) {
    glTexParameteri(GL_TEXTURE_3D, axis, GL_CLAMP_TO_EDGE);
  }
  glTexParameteri(GL_TEXTURE_3D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_3D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexImage3D(GL_TEXTURE_3D, 0, GL_R8, occlusion.z, occlusion.y, occlusion.x, 0, GL_RED, GL_UNSIGNED_BYTE,
               AlongZ(occlusion).data());
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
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
