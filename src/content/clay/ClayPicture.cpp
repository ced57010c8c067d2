#include "content/clay/ClayPicture.h"

#include <algorithm>
#include <array>

#include "content/clay/ClaySurface.h"
#include "content/clay/Noise.h"
#include "content/clay/StudioLight.h"
#include "content/pictures/Pictures.h"
#include "engine/platform/Processors.h"

using ClayPicture::View;
using Noise::Between;

namespace {

constexpr Vector3 KeyWay{-0.60f, 0.56f, 0.57f}, RimWay{0.80f, 0.34f, -0.50f};
constexpr Vector3 Key{3.1f, 2.65f, 2.1f}, Rim{1.7f, 2.5f, 3.6f};

Vector3 Backdrop(const View& view, Vector2 at) {  // a room out of focus
  Vector3 light =
      view.backdrop *
      (0.35f + 1.5f * std::exp(-1.6f * glm::dot(at - Vector2(0.25f, 0.2f), at - Vector2(0.25f, 0.2f))));
  for (int i = 0; i < 9; ++i) {
    const int seed = view.seed * 31 + i;
    const Vector2 lamp(Noise::Dice(seed, 1, 0) * 2.2f - 1.1f, Noise::Dice(seed, 2, 0) * 2.0f - 0.6f);
    const float size = 0.10f + 0.14f * Noise::Dice(seed, 3, 0),
                away = glm::length((at - lamp) * Vector2(0.8f, 1));
    const Vector3 colour =
        glm::mix(view.backdrop * 2.2f, Vector3(0.5f, 0.3f, 0.12f), Noise::Dice(seed, 4, 0));
    light += colour * (0.12f + 0.2f * Noise::Dice(seed, 5, 0)) * (1 - Between(size * 0.7f, size, away)) *
             (0.7f + 0.5f * away / size);
  }
  return light;
}

bool IsHair(Feel feel) { return feel == Feel::Hair || feel == Feel::Locks; }

// Where a ray meets the clay, and what the clay looks like there.
struct Spot {
  Vector3 place, way;      // of the ray
  Vector3 normal, leaned;  // of the form, and with its grain
  float open;              // how little is near
  float key, rim;          // how much of both lamps' light arrives
  ClaySurface surface;
  Feel feel;
};

class Painter {
 public:
  using Points = std::array<Vector2, 4>;  // in pixels from the top left

  Painter(const Clay& clay, const View& view) : clay_(clay), view_(view) {}

  // How far all rays around each point, up to so many pixels from it, surely meet nothing.
  Four ClearWay(const Points& points, float around) {
    const FourPlaces ways = WaysTo(points);
    const auto [middle, apart] = Around(ways);
    const float wide = around * pixel_ / view_.distance;  // for each centimetre of the way
    const Clay::Stretch stretch =
        clay_.Near(eye_, glm::normalize(middle), far_, (apart + wide) * far_, list_);
    Four travelled = std::max(view_.distance - 60, stretch.from);
    for (FourWhole isUnderway = -1; Any(isUnderway);) {
      const Four distance = clay_.At(ways * travelled + eye_, list_).distance - travelled * wide;
      isUnderway &= (distance > 0.1f) & (travelled < stretch.to);
      travelled += isUnderway ? distance * 0.8f : Four(0);
    }
    return travelled < stretch.to ? travelled : Four(far_);
  }

  // The picture's light at points close to each other, whose rays meet nothing before they have gone so far.
  // Its alpha is 0 where nothing is.
  std::array<Vector4, 4> Look(const Points& points, float clearWay) {
    std::array<Vector4, 4> lights;
    const FourWhole isMet = clearWay < far_ ? Meet(WaysTo(points), clearWay) : FourWhole(0);
    for (int i = 0; i < 4; ++i) {
      const Vector2 at = OffOf(points[i]) / (view_.span / 2);
      const float corners = view_.isCut ? 1 : 1 - 0.17f * glm::dot(at, at);  // darker
      if (isMet[i]) {
        lights[i] = {StudioLight::Shown(LightOf(spots_[i]) * corners), 1};
      } else {
        lights[i] = view_.isCut ? Vector4(0) : Vector4(StudioLight::Shown(Backdrop(view_, at) * corners), 1);
      }
    }
    return lights;
  }

 private:
  // From the picture's middle, in centimetres.
  Vector2 OffOf(Vector2 point) const {
    return (point - Vector2(view_.width, view_.height) / 2.0f) * Vector2(pixel_, -pixel_);
  }
  FourPlaces WaysTo(const Points& points) const {
    const auto way = [this](Vector2 point) {
      return glm::normalize(view_.middle + turned_ * Vector3(OffOf(point), 0) - eye_);
    };
    return {way(points[0]), way(points[1]), way(points[2]), way(points[3])};
  }

  // Follows the rays to where they meet the clay, if they do, and looks at it there.
  FourWhole Meet(const FourPlaces& ways, float clearWay) {
    const auto [middle, apart] = Around(ways);
    const Clay::Stretch stretch = clay_.Near(eye_, glm::normalize(middle), far_, 0.3f + apart * far_, list_);
    Four travelled = std::max(clearWay, stretch.from);
    Four before = 1e9f, stride = 1;
    FourWhole isUnderway = travelled < stretch.to, isMet = 0, lumps = 0;
    for (int step = 0; step < 150 && Any(isUnderway); ++step) {
      const Clay::Met met = clay_.At(ways * travelled + eye_, list_);
      // Some only go to and fro where two locks begin, until they may end inside one.
      const Four off = step < 40 ? Size(met.distance) : met.distance;
      const FourWhole isHere = isUnderway & (off < 0.015f);
      lumps = isUnderway ? met.lump : lumps;
      isMet |= isHere;
      isUnderway &= ~isHere & (travelled < stretch.to);
      // Close to the surface it goes on as it came nearer, and back when that was too far.
      const Four nearer = Least(Most((before - met.distance) / stride, 0.4f), 1.25f);
      stride = met.distance / (met.distance < 0.3f ? nearer : Four(1.25f));
      before = met.distance;
      travelled += isUnderway ? stride : Four(0);
    }
    isMet |= isUnderway;
    if (Any(isMet)) LookAt(ways * travelled + eye_, ways, lumps, isMet);
    return isMet;
  }

  // The middle of four places, and how far they are from it at most.
  static std::pair<Vector3, float> Around(const FourPlaces& places) {
    const Vector3 middle = (places[0] + places[1] + places[2] + places[3]) / 4.0f;
    const Four apart = Length(places - middle);
    return {middle, std::max({apart[0], apart[1], apart[2], apart[3]})};
  }

  void LookAt(FourPlaces places, const FourPlaces& ways, FourWhole lumps, FourWhole isMet) {
    int one = 0;
    while (!isMet[one]) ++one;
    for (int i = 0; i < 4; ++i) {
      if (!isMet[i]) places.Set(i, places[one]);  // or it would be far from the others
    }
    const auto [middle, apart] = Around(places);
    clay_.Near(middle, Forward, 0, 0.1f + apart, list_);
    const FourPlaces normals = NormalsAt(places);
    const Four open = OpenAt(places, normals);
    FourPlaces leaned = normals;
    for (int i = 0; i < 4; ++i) {
      if (!isMet[i]) continue;
      const int stuff = clay_.StuffOf(lumps[i]);
      Spot& spot = spots_[i];
      spot = {.place = places[i],
              .way = ways[i],
              .normal = normals[i],
              .open = open[i],
              .surface = ClaySurface::At(clay_, stuff, places[i]),
              .feel = clay_.stuffs[static_cast<size_t>(stuff)].feel};
      const Vector3 bump = spot.surface.bump;
      spot.leaned = glm::normalize(spot.normal - (bump - spot.normal * glm::dot(spot.normal, bump)));
      leaned.Set(i, spot.leaned);
    }
    const FourPlaces starts = places + normals * Four(0.15f);
    const Four key = Unshadowed(starts, keyWay_, 9, isMet & (Dot(leaned, keyWay_) > -0.3f)),
               rim = Unshadowed(starts, rimWay_, 12, isMet & (Dot(leaned, rimWay_) > 0.0f));
    for (int i = 0; i < 4; ++i) {
      if (!isMet[i]) continue;
      Spot& spot = spots_[i];
      spot.key = key[i], spot.rim = rim[i];
      if (IsHair(spot.feel)) {  // light comes through it
        spot.key = glm::mix(0.12f, 1.0f, spot.key), spot.open = glm::mix(0.45f, 1.0f, spot.open);
      }
    }
  }

  FourPlaces NormalsAt(const FourPlaces& places) const {
    FourPlaces normals(Zero);
    for (const Vector3& corner : {Vector3(1, -1, -1), {-1, -1, 1}, {-1, 1, -1}, {1, 1, 1}}) {
      normals = normals + FourPlaces(corner) * clay_.At(places + corner * 0.03f, list_).distance;
    }
    const Four length = Length(normals);
    normals.y = length > 0.0f ? normals.y : Four(1);
    return normals * (1.0f / (length > 0.0f ? length : Four(1)));
  }

  // Only what is nearer than the surface itself counts, and all of that is near the farthest place.
  Four OpenAt(const FourPlaces& places, const FourPlaces& normals) {
    constexpr float Far = 3;
    const auto [middle, apart] = Around(places + normals * Four(Far));
    clay_.Near(middle, Forward, 0, Far + apart, list_);
    Four open = 0;
    float weight = 1, all = 0;
    for (const float off : {0.25f, 0.7f, 1.5f, Far}) {
      open += weight * Between01(clay_.At(places + normals * Four(off), list_, off < 1, off).distance / off);
      all += weight;
      weight *= 0.75f;
    }
    open /= all;
    return 0.12f + 0.88f * open * open;
  }

  // How much of a lamp's light arrives, with a wide edge around the shadow; 0 where nobody asks.
  Four Unshadowed(const FourPlaces& starts, Vector3 lamp, float sharp, FourWhole isAsked) {
    if (!Any(isAsked)) return 0;
    constexpr float Far = 26, Stride = 3;
    const auto [middle, apart] = Around(starts);
    const float end = std::min(Far, clay_.Near(middle, lamp, Far, Far / sharp + apart, list_).to);
    Four light = 1, away = 0.3f;
    for (FourWhole isUnderway = isAsked; Any(isUnderway); isUnderway &= (away < end) & (light > 0.02f)) {
      const Four distance = clay_.At(starts + FourPlaces(lamp) * away, list_, true, Stride).distance;
      light = isUnderway ? Least(light, 0.5f + 0.5f * distance * sharp / away) : light;
      away += Most(distance, 0.25f);
    }
    light = Between01(light);
    return isAsked ? light * light * (3.0f - 2.0f * light) : Four(0);
  }

  Vector3 LightOf(const Spot& spot) {
    const auto& [place, way, flat, normal, open, key, rim, surface, feel] = spot;
    const bool isSkin = feel == Feel::Skin, isHair = IsHair(feel);
    const float toKey = glm::dot(normal, keyWay_), toRim = std::max(glm::dot(normal, rimWay_), 0.0f);
    const float facing = std::max(0.0f, -glm::dot(normal, way)), grazing = std::pow(1 - facing, 5.0f);

    // Light goes a little way under skin, the red furthest.
    const Vector3 under =
        isSkin ? Vector3(0.29f, 0.17f, 0.13f) : Vector3(isHair || feel == Feel::Fur ? 0.2f : 0.02f);
    const Vector3 wrapped = glm::clamp((toKey + under) / (1.0f + under), 0.0f, 1.0f);
    const Vector3 shadow = isSkin ? glm::pow(Vector3(key), Vector3(0.9f, 1.0f, 1.05f)) : Vector3(key);
    const Vector3 ambient =
        glm::mix(Vector3(0.20f, 0.14f, 0.10f), Vector3(0.36f, 0.42f, 0.54f), normal.y * 0.5f + 0.5f) * open;
    const Vector3 bounced = isSkin ? glm::pow(Vector3(open), Vector3(-0.15f, 0.05f, 0.1f)) : One;
    const Vector3 fromEye = Vector3(0.42f, 0.40f, 0.40f) * facing * open;  // no face drowns below a brim
    const Vector3 diffuse =
        fromEye + Key * 0.72f * wrapped * shadow + Rim * toRim * rim * 0.55f + ambient * bounced;

    // Softly to where no light of a lamp arrives, or the grain of cloth would be seen as dots.
    const float byRim = rim * Between(0, 0.3f, toRim),
                lit = std::max(key * Between(-0.3f, 0.1f, toKey), byRim);
    const Vector3 mirrored = StudioLight::Mirrored(glm::reflect(way, normal) * turned_, surface.rough) *
                             open * (0.35f + 0.65f * lit);
    if (surface.isMetal) return surface.colour * (mirrored * 1.15f + 0.12f * diffuse);
    const float atEdges = std::max((1 - surface.rough) * 0.8f, surface.mirror);
    Vector3 light = surface.colour * diffuse * (feel == Feel::Glass ? 0.3f : 1.0f) +
                    mirrored * glm::mix(surface.mirror, atEdges, grazing);
    if (isHair) light += AcrossStrands(spot, key * std::max(toKey, 0.0f), rim);
    if (feel == Feel::Cloth || feel == Feel::Felt || feel == Feel::Fur || feel == Feel::Knit) {
      light += surface.colour * grazing * 1.2f * (ambient + Rim * byRim * 0.5f);
    }
    return light;
  }

  // The bands of light on hair.
  Vector3 AcrossStrands(const Spot& spot, float key, float rim) const {
    const Vector3 strand =
        glm::normalize(spot.surface.strand - spot.leaned * glm::dot(spot.leaned, spot.surface.strand) +
                       spot.surface.bump * 2.0f + Vector3(1e-3f));
    const auto band = [&](Vector3 lamp, float sharp) {
      const float along = glm::dot(strand, glm::normalize(lamp - spot.way));
      return std::pow(std::max(0.0f, 1 - along * along), sharp);
    };
    return (spot.surface.colour + 0.02f) *
           (Key * key * band(keyWay_, 60) * 0.9f + Rim * rim * band(rimWay_, 30) * 0.6f);
  }

  const Clay& clay_;
  const View& view_;
  const float pixel_ = view_.span / static_cast<float>(view_.height);  // centimetres
  const float far_ = view_.distance + 60;
  const glm::mat3 turned_ = Clay::Turned({0, view_.turn, 0});
  const Vector3 eye_ = view_.middle + turned_ * Vector3(0, 1, view_.distance);
  const Vector3 keyWay_ = turned_ * glm::normalize(KeyWay), rimWay_ = turned_ * glm::normalize(RimWay);
  Clay::List list_;
  std::array<Spot, 4> spots_;
};

// The parts of a square.
Painter::Points Quarters(Vector2 middle, float apart) {
  return {middle + Vector2(-apart, -apart), middle + Vector2(apart, -apart), middle + Vector2(-apart, apart),
          middle + Vector2(apart, apart)};
}

// A picture is painted in three passes, each on all processors.
class Passes {
 public:
  Passes(const Clay& clay, const View& view, int rowsAtOnce)
      : clay_(clay), view_(view), rowsAtOnce_(rowsAtOnce) {}

  // How far the eye sees nothing yet, for each tile.
  void FindClearWays() {
    PaintRows((height_ + 2 * Tile - 1) / (2 * Tile), [this](Painter& painter, int row) {
      const int y = 2 * Tile * row;
      for (int x = 0; x < width_; x += 2 * Tile) {
        const Four ways = painter.ClearWay(Quarters(Vector2(x, y) + float{Tile}, Tile / 2.0f), Tile * 0.71f);
        for (int i = 0; i < 4; ++i) ClearWay(x + i % 2 * Tile, y + i / 2 * Tile) = ways[i];
      }
    });
  }

  // One ray for each pixel.
  void LookOnce() {
    PaintRows((height_ + 1) / 2, [this](Painter& painter, int row) {
      const int y = 2 * row;
      for (int x = 0; x < width_; x += 2) {
        const auto lights = painter.Look(Quarters(Vector2(x + 1, y + 1), 0.5f), ClearWay(x, y));
        for (int i = 0; i < 4; ++i) {
          if (x + i % 2 < width_ && y + i / 2 < height_) At(x + i % 2, y + i / 2) = lights[i];
        }
      }
    });
  }

  // A few more where neighbours differ.
  std::vector<std::uint8_t> LookCloser() {
    std::vector<std::uint8_t> rgba(lights_.size() * 4);
    PaintRows(height_, [&](Painter& painter, int y) {
      for (int x = 0; x < width_; ++x) {
        Vector4 sum = At(x, y);
        float looks = 1;
        if (Difference(x, y) > 0.12f) {
          const auto within = [x, y](float right, float down) { return Vector2(x + right, y + down); };
          const Painter::Points places{within(0.125f, 0.375f), within(0.875f, 0.625f), within(0.375f, 0.875f),
                                       within(0.625f, 0.125f)};
          for (const Vector4& light : painter.Look(places, ClearWay(x, y))) sum += light, ++looks;
        }
        const Vector3 colour = Vector3(sum) / std::max(sum.a, 1.0f);
        std::uint8_t* const to = &rgba[static_cast<size_t>(((height_ - 1 - y) * width_ + x) * 4)];
        for (int i = 0; i < 3; ++i) to[i] = static_cast<std::uint8_t>(255 * colour[i] + 0.5f);
        to[3] = static_cast<std::uint8_t>(255 * sum.a / looks + 0.5f);
      }
    });
    return rgba;
  }

 private:
  static constexpr int Tile = 8;  // pixels

  void PaintRows(int count, const std::function<void(Painter& painter, int row)>& paint) const {
    const auto paintRow = [&](int row) {
      Painter painter(clay_, view_);
      paint(painter, row);
    };
    Pictures::PaintRows(count, paintRow, rowsAtOnce_);
  }

  float& ClearWay(int x, int y) { return clearWays_[static_cast<size_t>(y / Tile * tiles_ + x / Tile)]; }
  Vector4& At(int x, int y) {
    const int column = std::clamp(x, 0, width_ - 1), row = std::clamp(y, 0, height_ - 1);
    return lights_[static_cast<size_t>(row * width_ + column)];
  }
  float Difference(int x, int y) {
    float most = 0;
    for (const Vector4& neighbour : {At(x + 1, y), At(x - 1, y), At(x, y + 1), At(x, y - 1)}) {
      const Vector4 apart = glm::abs(neighbour - At(x, y));
      most = std::max({most, apart.r, apart.g, apart.b, apart.a});
    }
    return most;
  }

  const Clay& clay_;
  const View& view_;
  const int rowsAtOnce_, width_ = view_.width, height_ = view_.height, tiles_ = width_ / Tile + 2;
  std::vector<float> clearWays_ = std::vector<float>(static_cast<size_t>(tiles_ * (height_ / Tile + 2)));
  std::vector<Vector4> lights_ = std::vector<Vector4>(static_cast<size_t>(width_ * height_));
};

}  // namespace

std::vector<std::uint8_t> ClayPicture::Paint(const Clay& clay, const View& view, int rowsAtOnce) {
  Processors::StandBack();
  Passes passes(clay, view, rowsAtOnce);
  passes.FindClearWays();
  passes.LookOnce();
  return passes.LookCloser();
}
