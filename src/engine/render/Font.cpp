#include "engine/render/Font.h"

#include <stb_truetype.h>

#include "engine/Log.h"
#include "engine/platform/Files.h"
#include "engine/render/Texture.h"

namespace {

constexpr int Side = 2048;                           // of the picture, in pixels
constexpr float LineHeight = 88, LetterHeight = 98;  // pixels; only accents and descenders leave their line

struct Range {
  int first, last;
};
constexpr Range Ranges[] = {
    {0x20, 0x7E}, {0xA0, 0x17F}, {0x2010, 0x2026}, {0x20AC, 0x20AC}, {0x2122, 0x2122}};

Shared<Texture> WhiteWithTransparency(const std::vector<std::uint8_t>& shapes) {
  std::vector<std::uint8_t> rgba(shapes.size() * 4, 255);
  for (size_t y = 0; y < Side; ++y) {
    for (size_t x = 0; x < Side; ++x) rgba[4 * ((Side - 1 - y) * Side + x) + 3] = shapes[y * Side + x];
  }
  return Shared<Texture>::Make(Side, Side, std::move(rgba));
}

}  // namespace

const Font& Font::Default() {
  static const Font font("/usr/share/fonts/truetype/roboto/unhinted/RobotoCondensed-Bold.ttf");
  return font;
}

Font::Font(const std::string& path) {
  const std::string file = Files::Read(path).value_or("");
  const auto* bytes = reinterpret_cast<const unsigned char*>(file.data());
  stbtt_fontinfo info;
  if (file.empty() || !stbtt_InitFont(&info, bytes, 0)) {
    Log::Error("{} can't be read as a font", path);
    return;
  }
  int ascent = 0, descent = 0, gap = 0;
  stbtt_GetFontVMetrics(&info, &ascent, &descent, &gap);
  const float bottom = static_cast<float>(-descent) * LetterHeight / static_cast<float>(ascent - descent) -
                       (LetterHeight - LineHeight) / 2;

  std::vector<std::uint8_t> shapes(static_cast<size_t>(Side) * Side);
  stbtt_pack_context packing;
  stbtt_PackBegin(&packing, shapes.data(), Side, Side, 0, 2, nullptr);
  for (const Range range : Ranges) {
    std::vector<stbtt_packedchar> packed(static_cast<size_t>(range.last - range.first + 1));
    stbtt_PackFontRange(&packing, bytes, 0, LetterHeight, range.first, static_cast<int>(packed.size()),
                        packed.data());
    for (size_t i = 0; i < packed.size(); ++i) {
      const stbtt_packedchar& at = packed[i];
      const auto inPicture = [](int x, int y) {
        return Vector2(static_cast<float>(x), static_cast<float>(Side - y)) / static_cast<float>(Side);
      };
      letters_[static_cast<char32_t>(range.first) + static_cast<char32_t>(i)] = {
          Vector2(at.xoff, bottom - at.yoff2) / LineHeight,
          Vector2(at.xoff2, bottom - at.yoff) / LineHeight,
          inPicture(at.x0, at.y1),
          inPicture(at.x1, at.y0),
          at.xadvance / LineHeight,
      };
    }
  }
  stbtt_PackEnd(&packing);
  picture = WhiteWithTransparency(shapes);
}

const Font::Letter& Font::Of(char32_t character) const {
  static const Letter nothing;
  auto found = letters_.find(character);
  if (found == letters_.end()) found = letters_.find('?');
  return found == letters_.end() ? nothing : found->second;
}
