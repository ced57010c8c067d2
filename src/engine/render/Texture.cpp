#include "engine/render/Texture.h"

#include <stb_image.h>
#include <stb_image_write.h>

#include <fstream>
#include <stdexcept>
#include <utility>

#include "engine/Log.h"
#include "engine/platform/Files.h"
#include "engine/render/TextureStore.h"

namespace {

bool IsPossible(int width, int height) {
  constexpr int LargestSide = 8192;
  return width > 0 && height > 0 && width <= LargestSide && height <= LargestSide;
}

size_t ByteCount(int width, int height) {
  if (!IsPossible(width, height)) {
    throw std::invalid_argument(fmt::format("a picture can't be {} by {} pixels large", width, height));
  }
  return static_cast<size_t>(width) * static_cast<size_t>(height) * 4;
}

std::vector<std::uint8_t> Black(int width, int height) {
  std::vector<std::uint8_t> rgba(ByteCount(width, height), 0);
  for (size_t i = 3; i < rgba.size(); i += 4) rgba[i] = 255;
  return rgba;
}

}  // namespace

Texture::Texture(int width, int height) : Texture(width, height, Black(width, height)) {}
Texture::Texture(int width, int height, std::vector<std::uint8_t> rgba) : width_(width), height_(height) {
  SetPixels(std::move(rgba));
}

Shared<Texture> Texture::FromFile(const std::string& path) {
  const std::string bytes = Files::Read(path).value_or("");
  const auto texture = Shared<Texture>::Make(1, 1);
  if (texture->Decode({reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size()})) return texture;
  Log::Error("{} can't be read as a picture", path);
  return nullptr;
}

bool Texture::Decode(std::span<const std::uint8_t> file) {
  if (!std::in_range<int>(file.size())) return false;
  int width = 0, height = 0, channels = 0;
  const int length = static_cast<int>(file.size());
  if (!stbi_info_from_memory(file.data(), length, &width, &height, &channels)) return false;
  if (!IsPossible(width, height)) return false;
  stbi_set_flip_vertically_on_load(1);
  const std::unique_ptr<stbi_uc, decltype(&stbi_image_free)> decoded(
      stbi_load_from_memory(file.data(), length, &width, &height, &channels, 4), stbi_image_free);
  if (!decoded || !IsPossible(width, height)) return false;
  std::vector<std::uint8_t> rgba(decoded.get(), decoded.get() + ByteCount(width, height));
  width_ = width;
  height_ = height;
  SetPixels(std::move(rgba));
  return true;
}

void Texture::SetPixels(std::vector<std::uint8_t> rgba) {
  if (rgba.size() != ByteCount(width_, height_)) {
    throw std::invalid_argument(
        fmt::format("{} bytes are no picture of {} by {} pixels", rgba.size(), width_, height_));
  }
  rgba_ = std::move(rgba);
  isNewer_ = true;
  isOlder_ = false;
}

const std::vector<std::uint8_t>& Texture::Pixels() const {
  if (isOlder_) TextureStore::ReadBack(*this);
  return rgba_;
}

Colour Texture::Pixel(int x, int y) const {
  if (x < 0 || x >= width_) throw IndexOutOfRange(x, width_);
  if (y < 0 || y >= height_) throw IndexOutOfRange(y, height_);
  const std::uint8_t* at =
      &Pixels()[4 * (static_cast<size_t>(y) * static_cast<size_t>(width_) + static_cast<size_t>(x))];
  const auto part = [&](int i) { return static_cast<float>(at[i]) / 255; };
  return {part(0), part(1), part(2), part(3)};
}

std::vector<std::uint8_t> Texture::EncodePng() const {
  std::vector<std::uint8_t> png;
  const auto append = [](void* to, void* data, int size) {
    const auto* bytes = static_cast<const std::uint8_t*>(data);
    static_cast<std::vector<std::uint8_t>*>(to)->insert(static_cast<std::vector<std::uint8_t>*>(to)->end(),
                                                        bytes, bytes + size);
  };
  // From the top down.
  const int stride = width_ * 4;
  const std::uint8_t* top = Pixels().data() + static_cast<ptrdiff_t>(stride) * (height_ - 1);
  if (!stbi_write_png_to_func(append, &png, width_, height_, 4, top, -stride)) {
    throw std::runtime_error("a picture can't be encoded");
  }
  return png;
}

void Texture::WritePng(const std::string& path) const {
  const std::vector<std::uint8_t> png = EncodePng();
  std::ofstream file(path, std::ios::binary);
  file.write(reinterpret_cast<const char*>(png.data()), static_cast<std::streamsize>(png.size()));
  file.close();
  if (!file) throw std::runtime_error(fmt::format("{} can't be written", path));
}
