#include "content/interface/Symbols.h"

#include "engine/render/Font.h"

namespace {

constexpr float Width = 0.2f;  // of a cartridge with the gap beside it, in line heights

// A case with its rim and groove, and a bullet in its mouth.
bool CoversCartridge(Vector2 place) {
  constexpr float Bottom = 0.12f, Rim = 0.17f, Groove = 0.2f, Mouth = 0.6f, Bullet = 0.63f, Tip = 0.92f;
  const float beside = std::abs(place.x - Width / 2), up = place.y;
  if (up < Bottom || up > Tip || (up > Mouth && up < Bullet)) return false;
  if (up < Rim) return beside < 0.08f;
  if (up < Groove) return beside < 0.06f;
  if (up < Mouth) return beside < 0.075f;
  const float towardsTip = (up - Bullet) / (Tip - Bullet);
  return beside < 0.062f * std::sqrt(1 - towardsTip * towardsTip);
}

}  // namespace

void Symbols::Register() { Font::symbols = {{'{', Width, CoversCartridge}, {'}', Width, CoversCartridge}}; }
