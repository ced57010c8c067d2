#include "content/clay/ClayPicture.h"

#include <algorithm>
#include <optional>

#include "content/clay/ClaySurface.h"
#include "content/clay/Noise.h"
#include "content/clay/StudioLight.h"
#include "content/pictures/Pictures.h"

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

// Where a ray meets the clay, and what the clay looks like there.
struct Spot {
  Vector3 place, way;      // of the ray
  Vector3 normal, leaned;  // of the form, and with its grain
  float open;              // how little is near
  ClaySurface surface;
  Feel feel;
};

class Painter {
 public:
  Painter(const Clay& clay, const View& view) : clay_(clay), view_(view) {
    const glm::mat3 turned = Clay::Turned({0, view.turn, 0});
    keyWay_ = turned * glm::normalize(KeyWay);
    rimWay_ = turned * glm::normalize(RimWay);
    turned_ = turned;
  }

  // The picture's light at a point of it, in pixels from the top left. Its alpha is 0 where nothing is.
  Vector4 Look(Vector2 point) {
    const float pixel = view_.span / static_cast<float>(view_.height);
    const Vector2 off = (point - Vector2(view_.width, view_.height) / 2.0f) * Vector2(pixel, -pixel);
    const Vector2 at = off / (view_.span / 2);
    const Vector3 eye = view_.middle + turned_ * Vector3(0, 1, view_.distance);
    const Vector3 way = glm::normalize(view_.middle + turned_ * Vector3(off, 0) - eye);
    const std::optional<Spot> spot = Meet(eye, way);
    if (view_.isCut) return spot ? Vector4(StudioLight::Shown(LightOf(*spot)), 1) : Vector4(0);
    const float corners = 1 - 0.17f * glm::dot(at, at);  // darker
    return {StudioLight::Shown((spot ? LightOf(*spot) : Backdrop(view_, at)) * corners), 1};
  }

 private:
  std::optional<Spot> Meet(Vector3 eye, Vector3 way) {
    const float far = view_.distance + 60;
    clay_.Near(eye, way, far, 0.3f, list_);
    if (list_.empty()) return std::nullopt;
    float travelled = view_.distance - 60;
    for (int step = 0; step < 150 && travelled < far; ++step) {
      const Vector3 place = eye + way * travelled;
      const Clay::Met met = clay_.At(place, list_);
      if (met.distance < 0.015f) return SpotAt(place, way, met.stuff);
      travelled += met.distance * 0.8f;
    }
    return std::nullopt;
  }

  Spot SpotAt(Vector3 place, Vector3 way, int stuff) {
    clay_.Near(place, Forward, 0, 0.1f, around_);
    const Vector3 normal = clay_.Normal(place, around_, 0.03f);
    clay_.Near(place, Forward, 0, 3.2f, around_);
    float open = 0, weight = 1, all = 0;
    for (const float off : {0.25f, 0.7f, 1.5f, 3.0f}) {
      open +=
          weight * glm::clamp(clay_.At(place + normal * off, around_, off < 1).distance / off, 0.0f, 1.0f);
      all += weight;
      weight *= 0.75f;
    }
    open /= all;
    const ClaySurface surface = ClaySurface::At(clay_, stuff, place);
    const Vector3 leaned = glm::normalize(normal - (surface.bump - normal * glm::dot(normal, surface.bump)));
    return {place,
            way,
            normal,
            leaned,
            0.12f + 0.88f * open * open,
            surface,
            clay_.stuffs[static_cast<size_t>(stuff)].feel};
  }

  // How much of a lamp's light arrives, with a wide edge around the shadow.
  float Unshadowed(const Spot& spot, Vector3 lamp, float sharp) {
    constexpr float Far = 26;
    const Vector3 start = spot.place + spot.normal * 0.15f;
    clay_.Near(start, lamp, Far, Far / sharp, list_);
    float light = 1;
    for (float away = 0.3f; away < Far && light > 0.02f;) {
      const float distance = clay_.At(start + lamp * away, list_).distance;
      light = std::min(light, 0.5f + 0.5f * distance * sharp / away);
      away += glm::clamp(distance, 0.25f, 3.0f);
    }
    return Between(0, 1, light);
  }

  Vector3 LightOf(const Spot& spot) {
    const auto& [place, way, flat, normal, open, surface, feel] = spot;
    const bool isSkin = feel == Feel::Skin, isHair = feel == Feel::Hair || feel == Feel::Locks;
    const float toKey = glm::dot(normal, keyWay_), toRim = std::max(glm::dot(normal, rimWay_), 0.0f);
    const float key = toKey > -0.3f ? Unshadowed(spot, keyWay_, 9) : 0;
    const float rim = toRim > 0 ? Unshadowed(spot, rimWay_, 12) : 0;
    const float facing = std::max(0.0f, -glm::dot(normal, way)), grazing = std::pow(1 - facing, 5.0f);

    // Light goes a little way under skin, the red furthest.
    const Vector3 under =
        isSkin ? Vector3(0.34f, 0.13f, 0.08f) : Vector3(isHair || feel == Feel::Fur ? 0.2f : 0.02f);
    const Vector3 wrapped = glm::clamp((toKey + under) / (1.0f + under), 0.0f, 1.0f);
    const Vector3 shadow = isSkin ? glm::pow(Vector3(key), Vector3(0.6f, 1.0f, 1.15f)) : Vector3(key);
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
  glm::mat3 turned_;
  Vector3 keyWay_, rimWay_;
  Clay::List list_, around_;
};

}  // namespace

// One ray for each pixel first; where neighbours differ, a few more.
std::vector<std::uint8_t> ClayPicture::Paint(const Clay& clay, const View& view, int rowsAtOnce) {
  const int width = view.width, height = view.height;
  std::vector<Vector4> first(static_cast<size_t>(width * height));
  const auto at = [&](int x, int y) -> Vector4& {
    return first[static_cast<size_t>(std::clamp(y, 0, height - 1) * width + std::clamp(x, 0, width - 1))];
  };
  const auto lookOnce = [&](int y) {
    Painter painter(clay, view);
    for (int x = 0; x < width; ++x) at(x, y) = painter.Look(Vector2(x, y) + 0.5f);
  };
  Pictures::PaintRows(height, lookOnce, rowsAtOnce);

  std::vector<std::uint8_t> rgba(first.size() * 4);
  const auto lookCloser = [&](int y) {
    Painter painter(clay, view);
    for (int x = 0; x < width; ++x) {
      Vector4 sum = at(x, y);
      float differs = 0;
      for (const Vector4& neighbour : {at(x + 1, y), at(x - 1, y), at(x, y + 1), at(x, y - 1)}) {
        const Vector4 apart = glm::abs(neighbour - sum);
        differs = std::max({differs, apart.r, apart.g, apart.b, apart.a});
      }
      // Along an outline in four places, within a surface in two.
      constexpr Vector2 Places[] = {{0.125f, 0.375f}, {0.875f, 0.625f}, {0.375f, 0.875f}, {0.625f, 0.125f}};
      const int more = differs > 0.25f ? 4 : differs > 0.12f ? 2 : 0;
      for (int i = 0; i < more; ++i) sum += painter.Look(Vector2(x, y) + Places[i]);
      const int looks = 1 + more;
      const Vector3 colour = Vector3(sum) / std::max(sum.a, 1.0f);
      std::uint8_t* const to = &rgba[static_cast<size_t>(((height - 1 - y) * width + x) * 4)];
      for (int i = 0; i < 3; ++i) to[i] = static_cast<std::uint8_t>(255 * colour[i] + 0.5f);
      to[3] = static_cast<std::uint8_t>(255 * sum.a / static_cast<float>(looks) + 0.5f);
    }
  };
  Pictures::PaintRows(height, lookCloser, rowsAtOnce);
  return rgba;
}
