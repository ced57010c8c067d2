// The letters of one typeface: where each stands in a shared picture, and how much room it takes.
#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"

class Texture;

class Font {
 public:
  struct Letter {
    Vector2 bottomLeft{0, 0}, topRight{0, 0};  // in line heights, from where it stands on the line's bottom
    Vector2 textureBottomLeft{0, 0}, textureTopRight{0, 0};
    float advance = 0;  // to the next letter
  };

  // A sign of the game's own that takes a character's place.
  struct Symbol {
    char32_t character;
    float width;                    // in line heights
    bool (*covers)(Vector2 place);  // in line heights from its bottom left
  };
  static inline std::vector<Symbol> symbols;  // of all fonts that are read from then on

  static constexpr const char* DefaultFile =
      "/usr/share/fonts/truetype/roboto/unhinted/RobotoCondensed-Bold.ttf";

  explicit Font(const std::string& file);  // without letters, and logged, when it can't be read
  static const Font& Default();

  const Letter& Of(char32_t character) const;  // of an unknown one, the question mark

  Shared<Texture> picture;  // white, its transparency has the letters' shapes

 private:
  std::unordered_map<char32_t, Letter> letters_;
};
