/*
 * Keeps a picture as RGBA bytes with rows from the bottom up, decoded from PNG or JPEG, handed
 * over or painted. The bytes may not be there yet: Pixels() gets them when they are first asked
 * for, from the painting, as plain black or back from the store. Reading a pixel and encoding go
 * through it, so they may have to wait. SetPixels replaces the bytes and gives the picture a new
 * number.
 */
#include "engine/render/Texture.h"

#include <png.h>
#include <stb_image_write.h>
#include <turbojpeg.h>

#include <fstream>
#include <optional>
#include <stdexcept>
#include <utility>

#include "engine/Log.h"
#include "engine/platform/Files.h"
#include "engine/platform/Processors.h"
#include "engine/render/Graphics.h"
#include "engine/render/LargestSide.h"
#include "engine/render/TextureStore.h"

namespace {

// Takes 64 bits so that a file's unsigned size is judged before it is cut down to int, where
// 4,000,000,000 would turn negative.
bool IsPossible(std::int64_t width, std::int64_t height) {
  return width > 0 && height > 0 && width <= LargestSide && height <= LargestSide;
}

size_t ByteCount(int width, int height) {
  if (!IsPossible(width, height)) {
    throw std::invalid_argument(fmt::format("a picture can't be {} by {} pixels large", width, height));
  }
  // Widened before multiplying, so that the product isn't reckoned in int.
  return static_cast<size_t>(width) * static_cast<size_t>(height) * 4;
}

void CheckSize(const std::vector<std::uint8_t>& rgba, int width, int height) {
  if (rgba.size() == ByteCount(width, height)) return;
  throw std::invalid_argument(
      fmt::format("{} bytes are no picture of {} by {} pixels", rgba.size(), width, height));
}

struct Picture {
  int width, height;
  std::vector<std::uint8_t> rgba;  // rows from the bottom up
};

std::optional<Picture> FromPng(std::span<const std::uint8_t> file) {
  png_image header{.version = PNG_IMAGE_VERSION};
  const std::unique_ptr<png_image, decltype(&png_image_free)> reading(&header, png_image_free);
  if (!png_image_begin_read_from_memory(&header, file.data(), file.size())) return std::nullopt;
  // Checked before any memory is taken for the pixels, since the header may claim any size.
  if (!IsPossible(header.width, header.height)) return std::nullopt;
  header.format = PNG_FORMAT_RGBA;
  Picture picture{static_cast<int>(header.width), static_cast<int>(header.height)};
  picture.rgba.resize(ByteCount(picture.width, picture.height));
  // A negative stride makes libpng write the file's top row last: -20 for 5 pixels.
  const int upwards = -4 * picture.width;
  if (!png_image_finish_read(&header, nullptr, picture.rgba.data(), upwards, nullptr)) return std::nullopt;
  return picture;
}

std::optional<Picture> FromJpg(std::span<const std::uint8_t> file) {
  const std::unique_ptr<void, decltype(&tjDestroy)> decoder(tjInitDecompress(), tjDestroy);
  Picture picture{};
  int unusedSampling, unusedColours;
  if (!decoder || tjDecompressHeader3(decoder.get(), file.data(), file.size(), &picture.width,
                                      &picture.height, &unusedSampling, &unusedColours) != 0)
    return std::nullopt;
  if (!IsPossible(picture.width, picture.height)) return std::nullopt;
  picture.rgba.resize(ByteCount(picture.width, picture.height));
  const int result =
      tjDecompress2(decoder.get(), file.data(), file.size(), picture.rgba.data(), picture.width, 0,
                    picture.height, TJPF_RGBA, TJFLAG_BOTTOMUP | TJFLAG_LIMITSCANS);
  // A warning, as for a file that is cut short, still leaves a usable picture; only a fatal error
  // refuses it.
  if (result != 0 && tjGetErrorCode(decoder.get()) == TJERR_FATAL) return std::nullopt;
  return picture;
}

std::vector<std::uint8_t> Black(int width, int height) {
  std::vector<std::uint8_t> rgba(ByteCount(width, height), 0);
  for (size_t i = 3; i < rgba.size(); i += 4) rgba[i] = 255;
  return rgba;
}

}  // namespace

// ByteCount is called only because it throws for impossible sizes.
Texture::Texture(int width, int height) : width_(width), height_(height) { ByteCount(width, height); }
Texture::Texture(int width, int height, std::vector<std::uint8_t> rgba) : width_(width), height_(height) {
  SetPixels(std::move(rgba));
}
Texture::Texture(int width, int height, Painter paint)
    : width_(width), height_(height), painting_(Processors::Make(Graphics::IsOpen(), std::move(paint))) {}

Shared<Texture> Texture::FromFile(const std::string& path) {
  // A file that can't be read becomes no bytes at all, which both decoders refuse, so it ends in
  // the same message and null.
  const std::string bytes = Files::Read(path).value_or("");
  const auto texture = Shared<Texture>::Make(1, 1);
  if (texture->Decode({reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size()})) return texture;
  Log::Error("{} can't be read as a picture", path);
  return nullptr;
}

bool Texture::Decode(std::span<const std::uint8_t> file) {
  std::optional<Picture> picture = FromPng(file);
  if (!picture) picture = FromJpg(file);
  if (!picture) return false;
  // The size has to be set first, as SetPixels checks the bytes against it.
  width_ = picture->width;
  height_ = picture->height;
  SetPixels(std::move(picture->rgba));
  return true;
}

// Begins at 1, which leaves 0 for no picture, as Surface::Number uses it.
std::uint64_t Texture::NextNumber() {
  static std::uint64_t numbers = 0;
  return ++numbers;
}

void Texture::SetPixels(std::vector<std::uint8_t> rgba) {
  // Throws before anything has changed. Then a painting still under way is dropped, or Pixels()
  // would put it over the new bytes.
  CheckSize(rgba, width_, height_);
  number_ = NextNumber();
  painting_ = {};
  rgba_ = std::move(rgba);
  isNewer_ = true;
}

const std::vector<std::uint8_t>& Texture::Pixels() const {
  // Asked first, because rgba_ is also empty while a painting is pending. This waits for the
  // painter and passes on what it throws.
  if (painting_.valid()) {
    rgba_ = painting_.get();
  } else if (rgba_.empty()) {
    rgba_ = isNewer_ ? Black(width_, height_) : store_->Pixels();
  }
  CheckSize(rgba_, width_, height_);
  return rgba_;
}

bool Texture::IsPainting() const {
  // Waiting for no time at all only asks whether the painting is done.
  return painting_.valid() && painting_.wait_for(std::chrono::seconds(0)) == std::future_status::timeout;
}

Colour Texture::Pixel(int x, int y) const {
  if (x < 0 || x >= width_) throw IndexOutOfRange(x, width_);
  if (y < 0 || y >= height_) throw IndexOutOfRange(y, height_);
  // In a picture 10 wide, pixel (2, 1) begins at byte 48.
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
  // The last row in memory is the top one, so the encoder starts there and steps back: from byte
  // 80 to 40 to 0 for 10 by 3 pixels.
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
  // Closed before the check, since buffered bytes may fail to be written only now, as on a full
  // disk.
  file.close();
  if (!file) throw std::runtime_error(fmt::format("{} can't be written", path));
}
