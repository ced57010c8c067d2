#include "content/places/Landscape.h"

#include <algorithm>
#include <glm/gtc/constants.hpp>

#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "content/places/Dice.h"
#include "engine/math/Numbers.h"

using DetailPictures::Clouds, DetailPictures::Noise;

namespace {

constexpr Vector3 Haze{0.74f, 0.82f, 0.88f};

class Canvas {
 public:
  Canvas(int width, int height, Colour background = {})
      : width_(width), height_(height), colours_(static_cast<size_t>(width * height), background) {}

  void Put(int x, int y, Vector3 colour) {
    colours_[static_cast<size_t>(y * width_ + x)] = {colour.x, colour.y, colour.z};
  }

  void Dab(Vector2 middle, Vector2 size, Vector3 colour) {
    const int left = std::max(0, Ceil(middle.x - size.x)),
              right = std::min(width_ - 1, Floor(middle.x + size.x)),
              bottom = std::max(0, Ceil(middle.y - size.y)),
              top = std::min(height_ - 1, Floor(middle.y + size.y));
    for (int y = bottom; y <= top; ++y) {
      for (int x = left; x <= right; ++x) {
        const Vector2 way = (Vector2(x, y) - middle) / size;
        if (glm::dot(way, way) < 1) Put(x, y, colour);
      }
    }
  }

  std::vector<Colour> Finished() { return std::move(colours_); }

 private:
  int width_, height_;
  std::vector<Colour> colours_;
};

// Clouds lie on a flat ceiling, so they shrink towards the horizon; they are dark where light has a long way.
Vector3 SkyAt(float across, float up) {
  constexpr int Spots = 64;
  const Vector3 blue = Lerp(Haze, Landscape::Zenith, 1 - std::pow(1 - up, 1.7f));
  const float angle = (across - 0.5f) * 2.1f, away = 1.15f / (up * 0.62f + 0.16f);
  const Vector2 place =
      (Vector2(std::sin(angle), std::cos(angle)) * away * 1.5f + 20.0f) / static_cast<float>(Spots);
  const Vector2 sunwards = place - 0.1f / static_cast<float>(Spots);
  const float thickness = Clouds(place.x, place.y, Spots, Spots, 7);
  const float before = Clouds(sunwards.x, sunwards.y, Spots, Spots, 4);
  const float cover =
      SmoothStep(0, 1, (thickness - 0.5f) * 6) * SmoothStep(0, 1, up * 7) * SmoothStep(0, 1, (1 - up) * 5);
  const float bright =
      Clamp01(0.97f - 0.55f * Clamp01((before - 0.52f) * 2.2f) + 0.25f * (thickness - before));
  return Lerp(blue, Lerp(Vector3(0.60f, 0.66f, 0.74f), Vector3(1, 0.985f, 0.95f), bright), cover * 0.92f);
}

struct Tree {
  bool isFir;
  Vector2 foot;
  float height;
  float haze;  // 0 near, 1 lost in it
};

// Leaves are dabs: the inner ones first and dark, then those in the light from the upper left.
void Plant(Canvas& canvas, const Tree& tree, Dice& dice) {
  struct Leaf {
    Vector2 at;  // parts of the height
    float light;
  };
  std::vector<Leaf> leaves;
  const int count = Truncate(tree.height * (tree.isFir ? 4.5f : 6)) + 60;
  if (tree.isFir) {
    for (int i = 0; i < count; ++i) {
      const float up = 0.1f + 0.9f * std::pow(dice.Next(), 1.3f), inTier = up * 9 - std::floor(up * 9);
      const float side = dice.Next() * 2 - 1, reach = (1 - up) * 0.21f * (1.12f - inTier * 0.12f) + 0.008f;
      leaves.push_back({{side * reach, up - std::abs(side) * 0.05f},
                        0.45f - side * 0.4f + 0.25f * dice.Next() - 0.25f * inTier});
    }
  } else {
    Vector3 lobes[7];  // their middles and sizes
    for (Vector3& lobe : lobes) {
      const float x = (dice.Next() - 0.5f) * 0.42f, y = 0.42f + 0.42f * dice.Next();
      lobe = {x, y, 0.14f + 0.1f * dice.Next()};
    }
    for (int i = 0; i < count; ++i) {
      const Vector3 lobe = lobes[i % 7];
      const float angle = dice.Next() * glm::two_pi<float>(), out = std::sqrt(dice.Next());
      const Vector2 way = Vector2(std::cos(angle), std::sin(angle)) * out;
      leaves.push_back({{lobe.x + way.x * lobe.z * 1.15f, lobe.y + way.y * lobe.z},
                        0.42f + 0.36f * way.y - 0.24f * way.x + 0.3f * (dice.Next() - 0.5f)});
    }
  }
  std::ranges::stable_sort(leaves, {}, &Leaf::light);

  const Vector3 dark = tree.isFir ? Vector3(0.07f, 0.12f, 0.10f) : Vector3(0.08f, 0.135f, 0.06f),
                bright = tree.isFir ? Vector3(0.27f, 0.38f, 0.23f) : Vector3(0.40f, 0.48f, 0.23f);
  const Vector3 bark = Lerp(Vector3(0.20f, 0.16f, 0.12f), Haze, tree.haze);
  for (float y = 0; y < tree.height * 0.5f; ++y) {
    canvas.Dab(tree.foot + Vector2(0, y), {std::max(0.8f, tree.height * 0.018f), 1.5f}, bark);
  }
  const float size = std::max(1.1f, tree.height * (tree.isFir ? 0.018f : 0.024f));
  for (const Leaf& leaf : leaves) {
    canvas.Dab(tree.foot + leaf.at * tree.height, {size, size * 0.7f},
               Lerp(Lerp(dark, bright, leaf.light), Haze, tree.haze));
  }
}

std::vector<Colour> PaintAll(int width, int height, float horizon) {
  Canvas canvas(width, height);
  const auto wide = static_cast<float>(width), high = static_cast<float>(height), base = horizon * high;
  Pictures::PaintRows(height, [&](int y) {
    const float up = std::max(0.0f, (static_cast<float>(y) / high - horizon) / (1 - horizon));
    for (int x = 0; x < width; ++x) canvas.Put(x, y, SkyAt(static_cast<float>(x) / wide, up));
  });
  for (int row = 0; row < 2; ++row) {  // hills
    const auto nearness = static_cast<float>(row);
    const Vector3 colour = Lerp(Vector3(0.30f, 0.42f, 0.36f), Haze, 0.70f - 0.25f * nearness);
    for (int x = 0; x < width; ++x) {
      const float rise = 0.35f + 1.1f * Clouds(static_cast<float>(x) / wide, 0.1f + 0.5f * nearness, 6, 4, 5);
      const int top = Truncate(base + (0.072f - 0.026f * nearness) * high * rise);
      for (int y = 0; y < top; ++y) canvas.Put(x, y, colour);
    }
  }
  Dice dice(11);
  for (int row = 0; row < 3; ++row) {  // woods: the nearer, the darker and higher
    const float nearness = static_cast<float>(row) / 2;
    const int count = 150 - 32 * row;
    for (int i = 0; i < count; ++i) {
      const float x = (static_cast<float>(i) + dice.Next()) / static_cast<float>(count) * wide;
      const bool isFir = Noise(x / wide, 0.1f + 0.3f * nearness, 23, 9) > 0.5f;
      const float tall =
          (0.058f + 0.060f * nearness) * high * (0.72f + 0.55f * dice.Next()) * (isFir ? 1.12f : 1);
      Plant(canvas, {isFir, {x, base - 0.012f * high}, tall, 0.42f - 0.30f * nearness}, dice);
    }
  }
  return canvas.Finished();
}

Shared<Texture> WithEdges(const Shared<Texture>& picture) {
  picture->repeats = false;
  return picture;
}

}  // namespace

Shared<Texture> Landscape::Paint(int width, int height, float horizon) {
  return WithEdges(Pictures::Of(width, height, [=] { return PaintAll(width, height, horizon); }));
}

Shared<Texture> Landscape::PaintTree(bool isFir, unsigned seed) {
  constexpr int Side = 256;
  return WithEdges(Pictures::Of(Side, Side, [=] {
    Canvas canvas(Side, Side, {0.16f, 0.22f, 0.11f, 0});
    Dice dice(seed);
    Plant(canvas, {isFir, {Side / 2, 1}, Side * (isFir ? 0.98f : 1.02f), 0}, dice);
    return canvas.Finished();
  }));
}
