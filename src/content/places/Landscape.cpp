/*
 * Paints hills, woods and single trees pixel by pixel and hands them over as textures. Paint and
 * PaintTree give Pictures::Of a function that fills a Canvas; for a tree, Plant lets a Planting
 * break it down into limbs and foliage, and those into elliptical dabs. Later dabs cover earlier
 * ones, so the order of drawing makes the depth and the light. All chance comes from one Dice
 * passed on by reference: one more draw changes whatever is painted after it.
 */
#include "content/places/Landscape.h"

#include <algorithm>
#include <glm/gtc/constants.hpp>

#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "content/places/Dice.h"
#include "engine/math/Numbers.h"

using DetailPictures::Clouds, DetailPictures::Noise, Landscape::Haze;

namespace {

// Rows count upwards from the lower edge. A painted pixel replaces what was there and doesn't mix
// with it.
class Canvas {
 public:
  Canvas(int width, int height, Colour background = {})
      : width_(width), height_(height), colours_(static_cast<size_t>(width * height), background) {}

  // Checks no bounds: the caller keeps x and y inside, as Dab does by clipping.
  void Put(int x, int y, Vector3 colour) {
    colours_[static_cast<size_t>(y * width_ + x)] = {colour.x, colour.y, colour.z};
  }

  void Dab(Vector2 middle, Vector2 size, Vector3 colour) {
    // Only pixels within the ellipse's bounds and the canvas are tried, so trees may reach over
    // the edges. With middle 10.5 and size 0.8, x runs from Ceil(9.7) = 10 to Floor(11.3) = 11.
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

  // Moves the pixels out, so it has to come last.
  std::vector<Colour> Finished() { return std::move(colours_); }

 private:
  int width_, height_;
  std::vector<Colour> colours_;
};

struct Tree {
  bool isFir;
  // In pixels, as is the height. Planting measures in parts of the height from here.
  Vector2 foot;
  float height;
  float haze;  // 0 near, 1 lost in it
};

// Leaves are dabs. Those in the light, from the upper left, lie on the dark ones.
class Planting {
 public:
  // Keeps references: canvas, tree and dice must outlive it, as they do in Plant.
  Planting(Canvas& canvas, const Tree& tree, Dice& dice) : canvas_(canvas), tree_(tree), dice_(dice) {}

  void AddFir() {
    constexpr float Lowest = 0.08f;
    const int count = 40 + Truncate(tree_.height * 0.26f);
    AddLimb({0, 0}, {0, 0.9f}, 0.012f);
    // From the bottom up, so that higher branches hang over lower ones and over the trunk. The
    // power below 1 sets them closer towards the top: halfway through, up is already 0.57.
    for (int i = 0; i < count; ++i) {
      const float up =
          Lowest + (1 - Lowest) * std::pow(static_cast<float>(i) / static_cast<float>(count), 0.9f);
      AddBranch(up, (dice_.Next() * 2 - 1));
    }
  }

  void AddBroadleaf() {
    struct Bough {
      Vector2 at;
      float size, depth;
    };
    const bool isNear = tree_.height > 200;
    std::vector<Bough> boughs(isNear ? 32 : 8);
    // Each crown is an egg of its own, wider above or below.
    const float wide = 0.25f + 0.08f * dice_.Next(), high = 0.36f - 0.3f * (wide - 0.25f),
                middle = 0.9f - high, taper = dice_.Next() - 0.3f;
    for (Bough& bough : boughs) {
      // The root spreads boughs evenly over the disc; without it they would crowd in the middle.
      const float angle = dice_.Next() * glm::two_pi<float>(), out = std::sqrt(dice_.Next());
      const float up = std::sin(angle) * out;
      // A positive taper narrows the crown above and widens it below, a negative one does the
      // opposite.
      bough.at = {std::cos(angle) * out * wide * (1 - taper * up), middle + up * high};
      bough.depth = dice_.Next();
      bough.size = (isNear ? 0.05f : 0.10f) + 0.04f * dice_.Next() + 0.07f * (1 - bough.depth);
    }
    // Low depth is painted first and ends up behind. Such boughs are larger and darker.
    std::ranges::sort(boughs, {}, &Bough::depth);
    AddLimb({0, 0}, {0.01f, 0.55f}, 0.017f);
    for (const Bough& bough : boughs) AddLimb({0, 0.3f + 0.2f * dice_.Next()}, bough.at, 0.006f);
    for (const Bough& bough : boughs) {
      const float light = 0.40f + 0.14f * bough.depth + 0.45f * (bough.at.y - middle) - 0.3f * bough.at.x;
      // The nearer boughs share the leaves among more of them: a tree 522 pixels high has 32
      // boughs with 319 + 24 = 343 leaves each.
      AddLeaves(
          bough.at, bough.size, light,
          Truncate(tree_.height * (6 + tree_.height * 0.026f) / static_cast<float>(boughs.size())) + 24);
    }
  }

 private:
  struct Leaf {
    Vector2 at;  // parts of the height
    float light;
  };

  Vector3 Misty(Vector3 colour) const { return Lerp(colour, Haze, tree_.haze); }
  void Dab(Vector2 at, Vector2 size, Vector3 colour) {
    canvas_.Dab(tree_.foot + at * tree_.height, size, Misty(colour));
  }

  void AddLimb(Vector2 from, Vector2 to, float thick) {
    constexpr Vector3 Bark{0.23f, 0.19f, 0.15f};
    const float steps = glm::distance(from, to) * tree_.height;
    // One dab for each pixel of length. A limb without length gets none, so nothing is divided by
    // zero.
    for (float step = 0; step < steps; ++step) {
      const float part = step / steps, size = std::max(0.8f, tree_.height * thick * (1 - 0.6f * part));
      const Vector2 at = Lerp(from, to, part);
      Dab(at, {size, 1.5f}, Bark * 0.6f);
      // A lighter strip over the left of the dark dab. The shift is in pixels, hence divided by
      // the height.
      Dab(at - Vector2(0.35f * size / tree_.height, 0), {size * 0.55f, 1.5f}, Bark);
    }
  }

  // Hangs, and is thick with needles.
  void AddBranch(float up, float side) {
    const float reach = (0.19f * std::pow(1 - up, 0.8f) + 0.008f) * (0.75f + 0.4f * dice_.Next());
    // Side runs from left to right, so a branch at -1 gets 0.72 and one at 1 gets 0.28.
    const float size = std::max(1.0f, tree_.height * 0.0055f), bright = 0.5f - 0.22f * side;
    const int count = 4 + Truncate(reach * tree_.height * 0.85f);
    // First a dark layer, slightly lower, then the lit needles over it. Both scatter anew, so the
    // dark shows through in places.
    for (const float shade : {0.0f, 1.0f}) {
      for (int i = 0; i < count; ++i) {
        const float out = static_cast<float>(i) / static_cast<float>(count), scatter = dice_.Next() - 0.5f;
        const Vector2 at(side * reach * out,
                         up - out * out * reach * 0.55f + scatter * 0.022f * (1.2f - out));
        const float light = shade * (bright * (0.45f + 0.55f * out) + 0.3f * (dice_.Next() - 0.5f));
        Dab(at - Vector2(0, (1 - shade) * 0.012f), {size * 1.5f, size},
            Lerp(Vector3(0.075f, 0.125f, 0.09f), Vector3(0.36f, 0.47f, 0.27f), light));
      }
    }
  }

  void AddLeaves(Vector2 middle, float size, float light, int count) {
    constexpr Vector3 Dark{0.07f, 0.115f, 0.05f}, Bright{0.45f, 0.53f, 0.25f};
    const float within = size * tree_.height;
    for (int i = 0; i < 16; ++i) {  // what is seen between the leaves
      const Vector2 way = Scattered(0.72f) * size;
      Dab(middle + way, Vector2(within * 0.2f), Lerp(Dark, Bright, Clamp01(light * 0.5f)));
    }
    std::vector<Leaf> leaves;
    for (int i = 0; i < count; ++i) {
      const Vector2 way = Scattered(1.12f);
      const float lit = 0.30f * way.y - 0.18f * way.x;
      leaves.push_back(
          {middle + way * size * Vector2(1.12f, 0.95f), light + lit + 0.26f * (dice_.Next() - 0.5f)});
    }
    // Brighter leaves go on top. Stable, so that equally bright ones keep their order and the same
    // seed gives the same tree.
    std::ranges::stable_sort(leaves, {}, &Leaf::light);
    // Even the smallest leaf, 1.05 by 0.63, hits a pixel wherever it falls: half a pixel off both
    // ways gives 0.23 + 0.63 = 0.86, still below 1.
    const float wide = std::max(1.05f, 0.8f + tree_.height * 0.005f);
    for (const Leaf& leaf : leaves) {
      Dab(leaf.at, {wide, wide * (0.6f + 0.3f * dice_.Next())}, Lerp(Dark, Bright, Clamp01(leaf.light)));
    }
  }

  Vector2 Scattered(float farthest) {
    const float angle = dice_.Next() * glm::two_pi<float>(), out = std::sqrt(dice_.Next()) * farthest;
    return Vector2(std::cos(angle), std::sin(angle)) * out;
  }

  Canvas& canvas_;
  const Tree& tree_;
  Dice& dice_;
};

void Plant(Canvas& canvas, const Tree& tree, Dice& dice) {
  Planting planting(canvas, tree, dice);
  tree.isFir ? planting.AddFir() : planting.AddBroadleaf();
}

std::vector<Colour> PaintAll(int width, int height, int horizon) {
  Canvas canvas(width, height, {0.45f, 0.54f, 0.50f, 0});  // clear, in the colour of its edges
  // Heights follow from the width, not from the picture's height.
  const auto wide = static_cast<float>(width), high = wide / 2, base = static_cast<float>(horizon);
  for (int row = 0; row < 2; ++row) {  // hills
    const auto nearness = static_cast<float>(row);
    const Vector3 colour = Lerp(Vector3(0.30f, 0.42f, 0.36f), Haze, 0.70f - 0.25f * nearness);
    for (int x = 0; x < width; ++x) {
      const float rise = 0.35f + 1.1f * Clouds(static_cast<float>(x) / wide, 0.1f + 0.5f * nearness, 6, 4, 5);
      // Nothing is clipped here, so the picture needs room above the horizon: at a width of 2048,
      // far hills rise about 107 pixels where Clouds gives 1. Nearer hills stay lower, so that the
      // far ones show above them.
      const int top = Truncate(base + (0.072f - 0.026f * nearness) * high * rise);
      for (int y = 0; y < top; ++y) canvas.Put(x, y, colour);
    }
  }
  Dice dice(11);
  for (int row = 0; row < 3; ++row) {  // woods: the nearer, the darker and higher
    const float nearness = static_cast<float>(row) / 2;
    const int count = 150 - 32 * row;
    for (int i = 0; i < count; ++i) {
      // Each tree has a strip of its own and stands somewhere in it, which leaves neither large
      // gaps nor heaps.
      const float x = (static_cast<float>(i) + dice.Next()) / static_cast<float>(count) * wide;
      // Taken from the place instead of the dice, so neighbours tend to be of one kind.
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

Shared<Texture> Landscape::Paint(int width, int height, int horizon) {
  const auto picture =
      WithEdges(Pictures::Of(width, height, [=] { return PaintAll(width, height, horizon); }));
  picture->shrinks = false;
  return picture;
}

Shared<Texture> Landscape::PaintTree(bool isFir, unsigned seed) {
  constexpr int Side = 512;
  return WithEdges(Pictures::Of(Side, Side, [=] {
    Canvas canvas(Side, Side, {0.16f, 0.22f, 0.11f, 0});
    Dice dice(seed);
    // A broadleaf is 522 pixels high in a picture of 512, but its boughs' middles end at 0.9 of
    // that, 470. Only leaves can go beyond, and Dab cuts them off.
    Plant(canvas, {isFir, {Side / 2, 1}, Side * (isFir ? 0.98f : 1.02f), 0}, dice);
    return canvas.Finished();
  }));
}
