/*
 * Copies an occlusion into a 3D texture with its axes turned: the texture's first axis is the
 * occlusion's z, its third is x, so it has to be sampled in the order z, y, x. Use makes the store
 * when there is none for the current context; the constructor checks the size and takes the
 * memory, and UploadAlongZ fills it.
 */
#include "engine/render/VolumeStore.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <stdexcept>

#include "engine/render/Graphics.h"

namespace {

// With z first: weapons are long along it, and drivers round up each row. A few layers after the other, so
// that a processor has at hand what it turns, and no large copy takes memory that is new to it.
void UploadAlongZ(const Occlusion& occlusion) {
  // The source runs along x first, then y, then z. An x of 20 goes up in three parts, with 8, 8
  // and 4 layers.
  constexpr int AtOnce = 8;
  const auto x = static_cast<size_t>(occlusion.x), y = static_cast<size_t>(occlusion.y),
             z = static_cast<size_t>(occlusion.z);
  std::vector<std::uint8_t> turned(AtOnce * y * z);
  for (int first = 0; first < occlusion.x; first += AtOnce) {
    const int layers = std::min(AtOnce, occlusion.x - first);
    // One step of x leads to the next row, and past the last row to the next z, as nothing lies
    // between them.
    const std::uint8_t* from = &occlusion.filled[static_cast<size_t>(first)];
    for (size_t along = 0; along < z; ++along) {
      for (size_t row = 0; row < y; ++row, from += x) {
        // With y = 2 and z = 3, layer 1, row 1, along 2 lands at 6 + 3 + 2 = 11, the last byte of
        // two layers.
        std::uint8_t* const to = &turned[row * z + along];
        for (int layer = 0; layer < layers; ++layer) to[static_cast<size_t>(layer) * y * z] = from[layer];
      }
    }
    glTexSubImage3D(GL_TEXTURE_3D, 0, 0, 0, first, occlusion.z, occlusion.y, layers, GL_RED, GL_UNSIGNED_BYTE,
                    turned.data());
  }
}

}  // namespace

VolumeStore::VolumeStore(const Occlusion& occlusion) : context_(Graphics::Context()) {
  const auto cells =
      static_cast<size_t>(occlusion.x) * static_cast<size_t>(occlusion.y) * static_cast<size_t>(occlusion.z);
  // Before any texture is made: when a constructor throws, its destructor doesn't run and the
  // handle would be lost. UploadAlongZ relies on this check for its indices.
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
  // Rows are z bytes long, which need not be a multiple of 4.
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexImage3D(GL_TEXTURE_3D, 0, GL_R8, occlusion.z, occlusion.y, occlusion.x, 0, GL_RED, GL_UNSIGNED_BYTE,
               nullptr);
  UploadAlongZ(occlusion);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
}

VolumeStore::~VolumeStore() {
  if (context_ == Graphics::Context()) glDeleteTextures(1, &handle_);
}

void VolumeStore::Use(const Occlusion& occlusion, int unit) {
  // Before the constructor, which binds its texture too and would otherwise displace that of
  // another unit.
  glActiveTexture(GL_TEXTURE0 + static_cast<unsigned>(unit));
  if (!occlusion.store || occlusion.store->context_ != Graphics::Context()) {
    occlusion.store = std::make_shared<VolumeStore>(occlusion);
  }
  glBindTexture(GL_TEXTURE_3D, occlusion.store->handle_);
}
