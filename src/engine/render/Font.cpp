/*
 * Builds one picture of all the letters that a font file and the game's symbols provide, and a
 * table of where each stands in it. stb_truetype packs the letters into a sheet with one byte per
 * pixel, the symbols are painted in a row below them, and the sheet then becomes the transparency
 * of a white texture. The measures leave as parts of a line's height, so text can be laid out at
 * any size. Symbols have to be registered before a font is constructed, for Default() at its first
 * call.
 */
#include "engine/render/Font.h"

#include <stb_truetype.h>

#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "engine/platform/Files.h"
#include "engine/render/Texture.h"

namespace {

constexpr int Width = 2048;     // of the picture, in pixels
constexpr int MostRows = 2048;  // that it may have; it gets those that the letters take
constexpr int Apart = 8;        // pixels, so that small letters don't show their neighbours
constexpr float LineHeight = 88, LetterHeight = 98;  // pixels; only accents and descenders leave their line

struct Range {
  int first, last;
};
// The texts are English, but some players write their names in Greek or Cyrillic letters.
constexpr Range Ranges[] = {{0x20, 0x7E},   {0xA0, 0x17F},    {0x386, 0x3CE},   {0x400, 0x45F},
                            {0x490, 0x491}, {0x2010, 0x2026}, {0x20AC, 0x20AC}, {0x2122, 0x2122}};

// Paints a symbol into the picture and says where it stands there, as if it were a letter of the typeface.
stbtt_packedchar PaintSymbol(std::vector<std::uint8_t>& shapes, const Font::Symbol& symbol, int left,
                             int top) {
  constexpr int Samples = 4;  // along each side of a pixel
  const int width = Ceil(symbol.width * LineHeight), height = Ceil(LineHeight);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      int covered = 0;
      for (int sample = 0; sample < Samples * Samples; ++sample) {
        // The 16 samples lie a quarter of a pixel apart, and their share becomes the grey of the
        // edge: 8 covered ones give 8 * 255 / 16 = 127.
        const Vector2 inPixel = Vector2(sample % Samples, sample / Samples) / float{Samples};
        // Rows of the sheet run downwards, but a symbol is asked from its bottom left, so row 0
        // asks at 87/88 of a line and upwards.
        covered += symbol.covers((Vector2(x, height - 1 - y) + inPixel) / LineHeight) ? 1 : 0;
      }
      shapes[static_cast<size_t>(top + y) * Width + static_cast<size_t>(left + x)] =
          static_cast<std::uint8_t>(covered * 255 / (Samples * Samples));
    }
  }
  const auto pixel = [](int value) { return static_cast<unsigned short>(value); };
  // The zeros are the offsets from the pen, which the constructor fills in once it knows the
  // baseline.
  return {pixel(left), pixel(top), pixel(left + width), pixel(top + height), 0, 0, symbol.width * LineHeight,
          0,           0};
}

Shared<Texture> WhiteWithTransparency(const std::vector<std::uint8_t>& shapes, int height) {
  const auto rows = static_cast<size_t>(height);
  std::vector<std::uint8_t> rgba(rows * Width * 4, 255);
  for (size_t y = 0; y < rows; ++y) {
    // Turns the rows over, as the sheet begins at the top and the texture at the bottom. Only each
    // fourth byte changes, the rest stay white.
    for (size_t x = 0; x < Width; ++x) rgba[4 * ((rows - 1 - y) * Width + x) + 3] = shapes[y * Width + x];
  }
  return Shared<Texture>::Make(Width, height, std::move(rgba));
}

}  // namespace

const Font& Font::Default() {
  static const Font font(DefaultFile);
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
  // How far the baseline lies above the line's bottom. The descent is negative: with 1900 and -500
  // the letters reach 20.4 pixels below it, less the 5 by which they may leave the line on either
  // side, which gives 15.4.
  const float bottom = static_cast<float>(-descent) * LetterHeight / static_cast<float>(ascent - descent) -
                       (LetterHeight - LineHeight) / 2;

  std::vector<std::uint8_t> shapes(static_cast<size_t>(Width) * MostRows);
  std::map<char32_t, stbtt_packedchar> places;
  stbtt_pack_context packing;
  stbtt_PackBegin(&packing, shapes.data(), Width, MostRows, 0, Apart, nullptr);
  for (const Range range : Ranges) {
    std::vector<stbtt_packedchar> packed(static_cast<size_t>(range.last - range.first + 1));
    stbtt_PackFontRange(&packing, bytes, 0, LetterHeight, range.first, static_cast<int>(packed.size()),
                        packed.data());
    auto character = static_cast<char32_t>(range.first);
    for (const stbtt_packedchar& place : packed) places[character++] = place;
  }
  stbtt_PackEnd(&packing);

  int height = 1;
  for (const auto& [character, at] : places) height = std::max<int>(height, at.y1);
  int left = 0;
  const int top = height + Apart;
  for (const Symbol& symbol : symbols) {
    stbtt_packedchar& place = places[symbol.character] = PaintSymbol(shapes, symbol, left, top);
    // Offsets count downwards from the baseline. These put the symbol's bottom at 0 and its top at
    // exactly one line height.
    place.yoff = bottom - LineHeight;
    place.yoff2 = bottom;
    place.xoff2 = place.xadvance;
    left = place.x1 + Apart;
    height = place.y1;
  }
  const auto inPicture = [height](int x, int y) { return Vector2(x, height - y) / Vector2(Width, height); };
  for (const auto& [character, at] : places) {
    letters_[character] = {
        Vector2(at.xoff, bottom - at.yoff2) / LineHeight,
        Vector2(at.xoff2, bottom - at.yoff) / LineHeight,
        inPicture(at.x0, at.y1),
        inPicture(at.x1, at.y0),
        at.xadvance / LineHeight,
    };
  }
  picture = WhiteWithTransparency(shapes, height);
  picture->isShape = true;
}

const Font::Letter& Font::Of(char32_t character) const {
  static const Letter nothing;
  auto found = letters_.find(character);
  // Without a question mark either, as after a failed reading, the answer is an empty letter that
  // takes no room.
  if (found == letters_.end()) found = letters_.find('?');
  return found == letters_.end() ? nothing : found->second;
}
