#include "engine/render/TextMesh.h"

#include <algorithm>
#include <charconv>
#include <limits>

#include "engine/render/Font.h"

namespace {

struct Letter {
  char32_t character;
  Colour colour;
  size_t index;  // into the text
  float x = 0;
  float advance = 0;
};

struct Line {
  std::vector<Letter> letters;
  float width = 0;  // without blanks at its end
};

// The character at a place in UTF-8, and how long it is; a byte that begins none stands for itself.
char32_t Decode(std::string_view text, size_t& length) {
  const auto byte = [&](size_t i) { return static_cast<unsigned char>(i < text.size() ? text[i] : 0); };
  const unsigned char first = byte(0);
  length = first >= 0xF0 ? 4 : first >= 0xE0 ? 3 : first >= 0xC0 ? 2 : 1;
  char32_t character = length == 1 ? first : first & (0x7Fu >> length);
  for (size_t i = 1; i < length; ++i) {
    if ((byte(i) & 0xC0) != 0x80) {
      length = 1;
      return first;
    }
    character = character << 6 | (byte(i) & 0x3Fu);
  }
  return character;
}

// Takes a colour code at the beginning of a text; 0 when there is none.
size_t TakeColour(std::string_view text, Colour& colour) {
  const size_t end = text.substr(0, 11).find(']');
  if (!text.starts_with("[#") || (end != 8 && end != 10)) return 0;
  const bool hasAlpha = end == 10;
  std::uint32_t value = 0;
  const auto [stop, error] = std::from_chars(text.data() + 2, text.data() + end, value, 16);
  if (error != std::errc() || stop != text.data() + end) return 0;
  if (!hasAlpha) value = value << 8 | 0xFF;
  const auto part = [&](int shift) { return static_cast<float>(value >> shift & 0xFF) / 255; };
  colour = {part(24), part(16), part(8), part(0)};
  return end + 1;
}

// The text's letters with their colours, line by line as they were written.
std::vector<Line> Read(std::string_view text, const TextStyle& style) {
  const Font& font = Font::Default();
  std::vector<Line> lines(1);
  Colour colour = style.colour;
  for (size_t i = 0; i < text.size();) {
    Colour coded;
    if (const size_t length = TakeColour(text.substr(i), coded)) {
      colour = {coded.r, coded.g, coded.b, coded.a * style.colour.a};
      i += length;
      continue;
    }
    size_t length = 1;
    const char32_t character = Decode(text.substr(i), length);
    // A blank behind a line break would only push the line aside.
    const bool isLost = character == ' ' && lines.size() > 1 && lines.back().letters.empty();
    if (character == '\n') {
      lines.emplace_back();
    } else if (character >= ' ' && !isLost) {
      lines.back().letters.push_back(
          {character, colour, i, 0, font.Of(character).advance * style.characterSize});
    }
    i += length;
  }
  return lines;
}

// Breaks a line that is too long between words: into as few lines as will do, which are about as long as each
// other, and end rather where one would pause.
std::vector<Line> Wrap(const Line& line, float maximumWidth) {
  struct Word {
    size_t begin;            // among the letters
    float from = 0, to = 0;  // on the whole line
    bool isBeforePause = false;
  };
  std::vector<Word> words;
  float x = 0;
  for (size_t i = 0; i < line.letters.size(); ++i) {
    const Letter& letter = line.letters[i];
    const char32_t before = i == 0 ? ' ' : line.letters[i - 1].character;  // paths break between folders
    if (i == 0 || (letter.character != ' ' && (before == ' ' || before == '/'))) words.push_back({i, x});
    x += letter.advance;
    if (letter.character == ' ') continue;
    words.back().to = x;
    words.back().isBeforePause =
        std::u32string_view(U".,:;!?").find(letter.character) != std::u32string_view::npos;
  }
  if (maximumWidth <= 0 || words.empty() || words.back().to <= maximumWidth) return {line};

  constexpr float ForLine = 100,
                  ForPause = 0.15f;  // next to the square of the part of a line that stays empty
  struct Way {
    float cost = 0;
    size_t lineBegins = 0;
  };
  std::vector<Way> ways(words.size() + 1);  // to put so many words into lines
  for (size_t end = 1; end <= words.size(); ++end) {
    ways[end].cost = std::numeric_limits<float>::max();
    for (size_t begin = end; begin-- > 0;) {
      const float room = 1 - (words[end - 1].to - words[begin].from) / maximumWidth;
      if (room < 0 && end - begin > 1) break;
      const bool pauses = end < words.size() && words[end - 1].isBeforePause;
      const float cost = ways[begin].cost + ForLine + room * room - (pauses ? ForPause : 0);
      if (cost < ways[end].cost) ways[end] = {cost, begin};
    }
  }
  std::vector<Line> lines;
  size_t letterEnds = line.letters.size();
  for (size_t end = words.size(); end > 0; end = ways[end].lineBegins) {
    const size_t letterBegins = words[ways[end].lineBegins].begin;
    lines.push_back({{line.letters.begin() + static_cast<ptrdiff_t>(letterBegins),
                      line.letters.begin() + static_cast<ptrdiff_t>(letterEnds)}});
    letterEnds = letterBegins;
  }
  std::ranges::reverse(lines);
  return lines;
}

void Place(Line& line) {
  float x = 0;
  for (Letter& letter : line.letters) {
    letter.x = x;
    x += letter.advance;
    if (letter.character != ' ') line.width = x;
  }
}

void AddLetters(Mesh& mesh, const Line& line, Vector2 start, float size, const TextStyle::Layer* layer) {
  const Font& font = Font::Default();
  for (const Letter& letter : line.letters) {
    if (letter.character == ' ') continue;
    const Font::Letter& shape = font.Of(letter.character);
    Vector2 at = start + Vector2(letter.x, 0);
    Colour colour = letter.colour;
    if (layer) {
      at += layer->offset * size;
      colour = {layer->colour.r, layer->colour.g, layer->colour.b, layer->colour.a * letter.colour.a};
    }
    mesh.AddQuad(at + shape.bottomLeft * size, at + shape.topRight * size, colour, shape.textureBottomLeft,
                 shape.textureTopRight);
  }
}

// The style in which no line is longer than it may be.
TextStyle Shrunk(std::string_view text, TextStyle style) {
  float width = 0;
  for (Line& line : Read(text, style)) {
    Place(line);
    width = std::max(width, line.width);
  }
  if (width > style.maximumWidth) style.characterSize *= style.maximumWidth / width;
  style.maximumWidth = 0;
  return style;
}

}  // namespace

TextMesh::TextMesh(std::string_view text, const TextStyle& wanted) : mesh(Shared<Mesh>::Make()) {
  const TextStyle style = wanted.shrinks && wanted.maximumWidth > 0 ? Shrunk(text, wanted) : wanted;
  std::vector<Line> lines;
  for (const Line& written : Read(text, style)) {
    for (Line& line : Wrap(written, style.maximumWidth)) lines.push_back(std::move(line));
  }
  for (Line& line : lines) {
    Place(line);
    size.x = std::max(size.x, line.width);
  }
  const float height = style.characterSize;
  size.y = height * static_cast<float>(lines.size());

  // How much of the text lies left of and above the anchor.
  const float left = static_cast<float>(static_cast<int>(style.anchor) % 3) / 2;
  const float above = static_cast<float>(static_cast<int>(style.anchor) / 3) / 2;
  const auto startOf = [&](size_t line) {
    return Vector2(-lines[line].width * left, size.y * above - height * static_cast<float>(line + 1));
  };
  for (const TextStyle::Layer& layer : style.layers) {
    for (size_t i = 0; i < lines.size(); ++i) AddLetters(*mesh, lines[i], startOf(i), height, &layer);
  }
  places_.assign(text.size() + 1, startOf(lines.size() - 1) + Vector2(lines.back().width, height / 2));
  size_t next = 0;
  for (size_t i = 0; i < lines.size(); ++i) {
    AddLetters(*mesh, lines[i], startOf(i), height, nullptr);
    for (const Letter& letter : lines[i].letters) {
      // Colour codes stand where the letter after them does.
      const Vector2 middle = startOf(i) + Vector2(letter.x + letter.advance / 2, height / 2);
      while (next <= letter.index) places_[next++] = middle;
    }
  }
}

Vector3 TextMesh::PlaceOf(int index) const {
  const int last = static_cast<int>(places_.size()) - 1;
  return {places_[static_cast<size_t>(std::clamp(index, 0, last))], 0};
}

Shared<Material> TextMesh::FontMaterial() {
  static const auto material = Shared<Material>::Make("Sprite", Font::Default().picture);
  return material;
}
