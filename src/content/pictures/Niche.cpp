/*
 * Computes pictures of wood, felt and brass point by point. The boxed ones each hand a light
 * function to Painted, which turns pixels into interface units, has the rows painted in parallel,
 * converts light into shown colours and keeps the texture by function and pixel size. The hollow
 * is a plain round gradient instead, made once. The light functions work on positions from the
 * lower left corner and share Wood, Felt and Rise.
 */
#include "content/pictures/Niche.h"

#include <algorithm>
#include <map>
#include <tuple>

#include "content/clay/StudioLight.h"
#include "content/modelling/DetailPictures.h"
#include "content/pictures/Pictures.h"
#include "engine/math/Numbers.h"

using DetailPictures::Clouds, DetailPictures::Noise;

namespace {

// A control of 1 by 0.5 units gets 360 by 180 pixels.
constexpr float PixelsPerUnit = 360;
constexpr float Board = 0.028f, Post = Board / 2, Lid = Board * 0.55f;  // how thick they are
constexpr float Floor = 0.045f;  // of a niche's lower board, what is seen of its upper side
constexpr Vector3 Lamp{3.4f, 2.35f, 1.25f}, Air{0.10f, 0.11f, 0.13f}, Brass{0.60f, 0.36f, 0.12f};

// Goes smoothly from 0 to 1 and stays there on both sides. The factor in a call sets how wide the
// slope is: with 260 it takes 1/260 of a unit, about 1.4 pixels, which makes a soft edge.
float Rise(float x) { return SmoothStep(0, 1, x); }

// Planks that stand or lie, so wide each.
Vector3 Wood(Vector2 at, bool isUpright, float wide) {
  // All that follows counts planks along x, so lying ones swap the axes.
  if (!isUpright) std::swap(at.x, at.y);
  // The shift differs from plank to plank, so that the grain doesn't run on across a joint.
  const float plank = std::floor(at.x / wide), inside = at.x / wide - plank, shift = plank * 0.37f;
  const float rings = (at.x + shift) * 22 + 1.8f * Clouds(at.x * 0.4f + shift, at.y * 0.12f, 6, 6, 3);
  const float grain = 0.55f + 0.25f * std::sin(rings * 6.28f) * (0.6f + 0.4f * std::sin(plank * 5)) +
                      0.35f * (Noise(at.x * 0.5f + shift, at.y * 0.06f, 96, 12) - 0.5f);
  const float tone = Clamp01(grain + 0.12f * std::sin(plank * 3.7f));
  // Distance to the nearer joint in units. On the joint itself only 0.35 of the brightness is
  // left.
  const float joint = Rise(std::min(inside, 1 - inside) * wide * 260);
  return Lerp(Vector3(0.030f, 0.013f, 0.007f), {0.165f, 0.070f, 0.030f}, tone) * (0.35f + 0.65f * joint);
}

// What the dealer's cases and the workbench are lined with.
Vector3 Felt(Vector2 at) {
  // The colour is so dark because the callers multiply it by light that is well above 1.
  const float cloud = Clouds(at.x * 0.5f, at.y * 0.5f, 6, 6, 4), fibre = Noise(at.x, at.y, 300, 300);
  return Vector3(0.0098f, 0.0150f, 0.0128f) * (0.55f + 0.8f * cloud + 0.25f * (fibre - 0.5f));
}

// Kept, since a shelf has many of one size. The light is told for each place, from the lower left corner.
using Light = Vector3 (*)(Vector2 at, Vector2 size);

Shared<Texture> Painted(Vector2 size, Light light) {
  static std::map<std::tuple<Light, int, int>, Shared<Texture>> kept;
  const int width = RoundHalfEven(size.x * PixelsPerUnit), height = RoundHalfEven(size.y * PixelsPerUnit);
  // The key holds whole pixels, so sizes that round to the same number share the picture of
  // whichever came first.
  Shared<Texture>& picture = kept[{light, width, height}];
  if (picture) return picture;
  picture = Pictures::Of(width, height, [=] {
    std::vector<Colour> colours(static_cast<size_t>(width * height));
    // Painters write at the same time without a lock: the vector has its full size already, and
    // each row is a stretch of its own.
    Pictures::PaintRows(height, [&](int y) {
      for (int x = 0; x < width; ++x) {
        const Vector3 shown = StudioLight::Shown(light((Vector2(x, y) + 0.5f) / PixelsPerUnit, size));
        colours[static_cast<size_t>(y * width + x)] = {shown.x, shown.y, shown.z, 1};
      }
    });
    return colours;
  });
  picture->repeats = false;
  return picture;
}

// The front edges of the boards catch the room's light.
Vector3 FrontOf(Vector2 at, float fromSide) {
  // The lower board runs through to both sides; the posts stand on it and reach up past the lid.
  const bool isPost = fromSide < Post && at.y >= Board;
  const float edge = isPost ? std::min(fromSide, Post - fromSide) : std::min(at.y, Board - at.y);
  // The top 0.006 of the lower board, about two pixels, shines as if worn.
  const float worn = !isPost && at.y < Board && at.y > Board - 0.006f ? 1.7f : 1.0f;
  // The offset keeps the joint at 0 out of the picture. The next one is at 5, so posts show none
  // while the niche is narrower than 2 units.
  return Wood(at + Vector2(3, 1), isPost, 5) * (at.y < Board ? 2.3f : 1.4f) *
         (0.55f + 0.45f * Rise(edge * 260)) * worn;
}

// A template rather than a parameter, so that lit and unlit are two plain functions: both fit
// Light, and each has its own key in Painted.
template <bool IsLit>
Vector3 NicheAt(Vector2 at, Vector2 size) {
  const float fromSide = std::min(at.x, size.x - at.x), fromTop = size.y - at.y;
  if (at.y < Board || fromTop < Lid || fromSide < Post) return FrontOf(at, fromSide);
  constexpr float Strength = IsLit ? 1.0f : 0.12f;
  const float inside = fromSide - Post;
  if (at.y < Board + Floor) {  // what the goods stand on, seen from a little above
    const float back = (at.y - Board) / Floor;
    // Stretching y by 3 squeezes the grain, as a board seen at a flat angle shows it.
    return Wood({at.x, at.y * 3}, false, 5) *
           (Lamp * Strength * (0.95f - 0.35f * back) * Rise(0.35f + inside * 9) + Air * 3.0f);
  }
  const float down = fromTop - Lid, high = size.y - Board;
  // The lamp's light fades downwards from the lid, more slowly in a high niche, but never below a
  // tenth; towards the posts it dims as well.
  const float glow =
      (0.10f + std::exp(-down / (0.38f * high + 0.06f))) * (0.25f + 0.75f * Rise(0.15f + inside * 5));
  // Dark where the felt meets the floor, about 0.16 there and full from 0.068 above it.
  const float corner = Rise(0.25f + (at.y - Board - Floor) * 11);
  const Vector3 felt = Felt(at) * (Lamp * 2.0f * Strength * glow * corner + Air * 5.0f * corner);
  const Vector3 strip =
      Vector3(0.90f, 0.65f, 0.36f) * std::exp(-down * 130) * Rise(inside * 14);  // the lamp itself
  return IsLit ? felt + strip : felt;
}

}  // namespace

Shared<Texture> Niche::Of(Vector2 size, bool isLit) {
  return Painted(size, isLit ? NicheAt<true> : NicheAt<false>);
}

Shared<Texture> Niche::Wall(Vector2 size) {
  return Painted(size, [](Vector2 at, Vector2 whole) {
    // Runs from -1 to 1 on both axes, so its square is 2 in the corners: the light falls from 1.15
    // in the middle to 0.40 there.
    const Vector2 out = at / whole * 2.0f - 1.0f;
    return Wood(at, false, 0.24f) * (Vector3(0.60f, 0.50f, 0.40f) * (1.15f - 0.375f * glm::dot(out, out)));
  });
}

Shared<Texture> Niche::Tray(Vector2 size) {
  return Painted(size, [](Vector2 at, Vector2 whole) {
    constexpr float Rim = 0.022f;
    const Vector2 inside = glm::min(at, whole - at), out = at / whole * 2.0f - 1.0f;
    const float edge = std::min(inside.x, inside.y), fromTop = whole.y - at.y;
    // The grain follows whichever side is nearer, so the rim's boards meet at a slant in the
    // corners.
    if (edge < Rim)
      return Wood(at, inside.x < inside.y, 5) * (1.2f + 0.8f * Rise(std::min(edge, Rim - edge) * 260));
    const float shade =
        Rise((edge - 0.012f) * 9) * Rise(fromTop * 8);  // of the rim, which the lamp stands behind
    return Felt(at) * Vector3(3.4f, 3.0f, 2.6f) * (0.25f + 0.75f * shade) *
           (1.15f - 0.35f * glm::dot(out, out));
  });
}

Shared<Texture> Niche::Hollow() {
  static const auto hollow = Pictures::Round(128, [](float out) {
    // What fills 0.94 ends halfway down the slope, where the shadow still has 0.35 of opacity, so
    // a soft rest of it shows around the edge.
    constexpr float Edge = 0.99f, Floor = 0.89f;
    return Colour{0, 0, 0, 0.7f * Rise((Edge - out) / (Edge - Floor))};
  });
  hollow->repeats = false;
  return hollow;
}

Shared<Texture> Niche::Label(Vector2 size) {
  return Painted(size, [](Vector2 at, Vector2 whole) {
    const float edge = std::min({at.x, at.y, whole.x - at.x, whole.y - at.y});
    // Stretched along x and dense along y, which gives the streaks of brushed metal.
    const float brushed = Noise(at.x * 0.2f, at.y * 2, 8, 160) - 0.5f;
    const float bright = 0.55f + 0.2f * std::sin(at.x / whole.x * 5 + 0.7f) + 0.25f * brushed;
    // A bright edge 0.007 wide, then a dark groove up to 0.011, then the plate.
    return Brass * 1.03f * bright * (edge < 0.007f ? 1.5f : edge < 0.011f ? 0.45f : 1.0f);
  });
}
