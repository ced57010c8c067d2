#include "content/pictures/Camouflages.h"

#include <algorithm>
#include <string>
#include <vector>

#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"

namespace {

constexpr int Side = 512;

// Spots of one colour over those before them.
struct Spots {
  Colour colour;
  int across, up;  // so many in a picture; more up than across are streaks along the weapon
  float covers;    // part of the picture
  Vector2 shift{0, 0};
};

struct Pattern {
  std::string_view name;
  int squares;  // that it is made of, across and up; 0 for round spots
  Colour ground;
  std::vector<Spots> spots;
};

// clang-format off
const std::vector<Pattern>& Patterns() {
  static const std::vector<Pattern> all = {
      {"Camouflage_1", 0, {.90f, .92f, .94f},
       {{{.62f, .68f, .74f}, 4, 6, .34f}, {{.36f, .42f, .48f}, 5, 9, .14f}}},
      {"Camouflage_2", 0, {.30f, .40f, .20f},
       {{{.14f, .24f, .12f}, 3, 5, .42f}, {{.40f, .28f, .16f}, 4, 6, .22f}, {{.06f, .07f, .05f}, 5, 8, .13f}}},
      {"Camouflage_6", 0, {.66f, .58f, .38f},
       {{{.30f, .40f, .20f}, 3, 4, .48f}, {{.34f, .20f, .11f}, 4, 5, .26f}, {{.05f, .05f, .05f}, 5, 7, .13f}}},
      {"Camouflage_20", 0, {.32f, .50f, .17f},
       {{{.12f, .34f, .12f}, 3, 12, .46f}, {{.58f, .62f, .27f}, 4, 16, .13f}, {{.03f, .09f, .04f}, 4, 14, .20f}}},
      {"Camouflage_3", 0, {.80f, .68f, .48f},
       {{{.60f, .42f, .26f}, 2, 6, .38f}, {{.44f, .28f, .18f}, 3, 9, .13f}}},
      {"Camouflage_11", 0, {.78f, .68f, .50f},
       {{{.60f, .48f, .30f}, 3, 5, .40f}, {{.40f, .26f, .16f}, 4, 6, .16f},
        {{.08f, .06f, .05f}, 14, 16, .060f}, {{.96f, .93f, .86f}, 14, 16, .036f, {.010f, .012f}}}},
      {"Camouflage_12", 0, {.86f, .78f, .60f},
       {{{.72f, .62f, .42f}, 5, 7, .30f}, {{.44f, .46f, .28f}, 9, 13, .13f}}},
      {"Camouflage_15", 0, {.50f, .48f, .28f},
       {{{.30f, .34f, .20f}, 10, 3, .45f}, {{.66f, .62f, .40f}, 18, 3, .14f}, {{.16f, .15f, .09f}, 16, 3, .17f}}},
      {"Digital_Camouflage_1", 48, {.92f, .94f, .96f},
       {{{.66f, .72f, .80f}, 5, 7, .36f}, {{.36f, .44f, .54f}, 7, 10, .14f}}},
      {"Digital_Camouflage_3", 48, {.62f, .63f, .65f},
       {{{.36f, .37f, .39f}, 5, 7, .40f}, {{.88f, .88f, .90f}, 7, 10, .13f}, {{.06f, .06f, .07f}, 6, 9, .18f}}},
      {"Digital_Camouflage_12", 48, {.56f, .54f, .34f},
       {{{.36f, .42f, .26f}, 5, 7, .42f}, {{.74f, .70f, .50f}, 8, 10, .12f}, {{.20f, .22f, .14f}, 6, 9, .16f}}},
      {"Digital_Camouflage_18", 48, {.34f, .44f, .20f},
       {{{.16f, .26f, .12f}, 5, 7, .38f}, {{.48f, .34f, .18f}, 6, 9, .24f}, {{.05f, .06f, .04f}, 7, 10, .14f}}},
      {"Digital_Camouflage_19", 48, {.80f, .10f, .06f},
       {{{.46f, .04f, .03f}, 3, 10, .30f}, {{.03f, .02f, .02f}, 3, 12, .38f}}},
  };
  return all;
}
// clang-format on

// How far inside its spots each place lies; below 0 it lies outside.
class Depths {
 public:
  Depths(const Spots& spots, int places, int octaves) : places_(places) {
    using DetailPictures::Clouds, DetailPictures::Noise;
    for (int y = 0; y < places; ++y) {
      for (int x = 0; x < places; ++x) {
        const Vector2 place = (Vector2(x, y) + 0.5f) / static_cast<float>(places) + spots.shift;
        const Vector2 bend(Noise(place.x, place.y, 7, 7), Noise(place.y, place.x, 6, 6));
        const Vector2 bent = place + 0.07f * bend;
        depths_.push_back(Clouds(bent.x, bent.y, spots.across, spots.up, octaves));
      }
    }
    auto sorted = depths_;
    const auto edge = sorted.begin() + Truncate((1 - spots.covers) * static_cast<float>(sorted.size()));
    std::ranges::nth_element(sorted, edge);
    for (float& depth : depths_) depth -= *edge;
  }

  // How much of a pixel is covered by a square,
  float Square(int x, int y) const { return At(x * places_ / Side, y * places_ / Side) >= 0 ? 1.0f : 0.0f; }

  // or by a round spot, whose edge is one pixel wide.
  float Round(int x, int y) const {
    const float perPixel = static_cast<float>(places_) / Side;
    const Vector2 place = (Vector2(x, y) + 0.5f) * perPixel - 0.5f, corner = glm::floor(place),
                  way = place - corner;
    const int left = Floor(corner.x), below = Floor(corner.y);
    const float a = At(left, below), b = At(left + 1, below), c = At(left, below + 1),
                d = At(left + 1, below + 1);
    const float low = Lerp(a, b, way.x), high = Lerp(c, d, way.x);
    const float change = std::abs(Lerp(b - a, d - c, way.y)) + std::abs(high - low);
    return Clamp01(Lerp(low, high, way.y) / (change * perPixel) + 0.5f);
  }

 private:
  float At(int x, int y) const {
    return depths_[static_cast<size_t>((y + places_) % places_ * places_ + (x + places_) % places_)];
  }

  int places_;
  std::vector<float> depths_;
};

void Lay(const Spots& spots, int squares, std::vector<Colour>& picture) {
  constexpr int Places = 128;
  const bool isRound = squares == 0;
  const Depths depths(spots, isRound ? Places : squares, isRound ? 2 : 4);  // squares may lie scattered
  for (int y = 0; y < Side; ++y) {
    for (int x = 0; x < Side; ++x) {
      Colour& colour = picture[static_cast<size_t>(y * Side + x)];
      colour = Lerp(colour, spots.colour, isRound ? depths.Round(x, y) : depths.Square(x, y));
    }
  }
}

Shared<Texture> Paint(const std::string& path) {
  const auto pattern = std::ranges::find(Patterns(), path.substr(path.rfind('/') + 1), &Pattern::name);
  if (pattern == Patterns().end()) return nullptr;
  return Pictures::Of(Side, Side, [pattern = *pattern] {
    std::vector<Colour> picture(Side * Side, pattern.ground);
    for (const Spots& spots : pattern.spots) Lay(spots, pattern.squares, picture);
    return picture;
  });
}

}  // namespace

void Camouflages::Register() { Resources::Register<Texture>("CamouflageTextures/*", Paint); }
