/*
 * Gathers the wind, the sky and the lights that shine when it is constructed, and works out from
 * them what the programs need for each camera. The constructor sorts the lights so that a sun that
 * casts shadows comes first, and the other methods rely on it by looking only at the front.
 * SeenBy() fills in the camera and the air and then lets AddLights() choose up to four lights.
 * Without an enabled sky the values of the day sky stay.
 */
#include "engine/render/Lighting.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <map>

#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Quality.h"
#include "engine/render/ShadowMap.h"
#include "engine/render/Sky.h"
#include "engine/render/Texture.h"
#include "engine/render/Wind.h"
#include "engine/time/Time.h"

namespace {

// A little darker from below, so that shapes show where no lamp shines.
constexpr float Below = 0.7f;

// Also as grey.
Vector4 LightOf(Colour colour, float times = 1) {
  // The fourth number is the mean of the three, so (1, 0.5, 0) gives 0.5. Several callers put
  // something else in its place.
  return Vector4(colour.r, colour.g, colour.b, (colour.r + colour.g + colour.b) / 3) * times;
}

// How bright a mirror ball is on the whole between two of its rows, as in the copies that rough metal shows.
float BrightnessOf(const Texture& ball, int from, int to) {
  float sum = 0;
  for (int y = from; y < to; ++y) {
    for (int x = 0; x < ball.Width(); ++x) {
      const Colour root = ball.Pixel(x, y);
      sum += root.r + root.g + root.b;
    }
  }
  const float root = sum / static_cast<float>(3 * ball.Width() * (to - from));
  // The pixels hold roots of the light, so their mean is squared and scaled: a mean of 0.5 gives 8
  // * 0.25 = 2.
  return 8 * root * root;
}

// Of its lower and its upper half.
Vector2 HalvesOf(const Texture& ball) {
  static std::map<std::uint64_t, Vector2> known;
  // Reading all the pixels is slow, so each texture number is worked out once and kept for the
  // whole run.
  const auto [found, isNew] = known.try_emplace(ball.Number());
  const int height = ball.Height();
  if (isNew)
    found->second = {BrightnessOf(ball, 0, (height + 1) / 2), BrightnessOf(ball, height / 2, height)};
  return found->second;
}

bool IsSun(const Light& light) { return light.kind == Light::Kind::Sun; }

// How much of its light falls there.
float Reach(const Light& light, Vector3 place) {
  if (IsSun(light)) return 1;
  const Vector3 way = place - light.object->Position();
  // Halfway through the range 1 - 0.25 = 0.75 is left, squared 0.56. The lower limit keeps a range
  // of 0 from dividing by zero.
  const float fading = Clamp01(1 - glm::dot(way, way) / std::max(light.range * light.range, 1e-4f));
  const bool isBeside = light.kind == Light::Kind::Spot &&
                        AngleBetween(way, light.object->ForwardDirection()) > light.spotAngle / 2;
  return isBeside ? 0 : fading * fading;
}

}  // namespace

// The light from below is made from the one above, so above_ must stay declared before below_ in
// the class.
Lighting::Lighting() : background(Sky::Day), above_(LightOf(Sky::DayAmbient)), below_(above_ * Below) {
  for (const Ref<Light>& light : FindAll<Light>()) {
    if (light->IsEnabled() && light->intensity > 0) lights_.push_back(light);
  }
  // Stable, so lights of the same kind keep the order in which they were found.
  std::ranges::stable_sort(lights_, {}, [](const Ref<Light>& light) {
    return !IsSun(*light) ? 2 : light->castsShadow ? 0 : 1;
  });
  if (const Ref<Wind> wind = FindFirst<Wind>()) {
    constexpr double Again = 60;  // seconds, after which all waves have come round
    // The remainder is taken in double, as a float would lose the fractions of a second in a long
    // run. At 90 seconds half a round has passed, an angle of pi.
    const auto passed = static_cast<float>(std::fmod(Time::exactNow, Again) / Again);
    wind_ = {wind->way.x, wind->way.y, wind->strength, passed * glm::two_pi<float>()};
    hasWind_ = true;
  }
  const std::vector<Ref<Sky>> skies = FindAll<Sky>();
  const auto shown = std::ranges::find_if(skies, [](const Ref<Sky>& each) { return each->IsEnabled(); });
  if (shown == skies.end()) return;
  const Ref<Sky>& sky = *shown;
  background = sky->colour;
  above_ = LightOf(sky->above.value_or(sky->ambient));
  // A colour given for below is taken as it is, only the ambient light is darkened.
  below_ = sky->below ? LightOf(*sky->below) : LightOf(sky->ambient, Below);
  haze_ = LightOf(sky->haze);
  // Replaces the grey by the density, whose being above 0 also tells later whether there is haze.
  haze_.w = sky->hazePerMetre;
  isExposed_ = sky->isExposed;
  exposure_ = sky->exposure;
  surroundings_ = sky->surroundings;
  if (!surroundings_) return;
  const Vector2 mirrored = HalvesOf(*surroundings_);
  below_.w = mirrored.x;
  above_.w = mirrored.y;
}

Colour Lighting::OnDust(Vector3 place) const {
  if (!isExposed_) return {};
  constexpr float Sunny = 2.7f;  // exposed light that falls on what lies in the sun
  Vector4 light = above_;
  for (const Ref<Light>& each : lights_)
    light += LightOf(each->colour, each->intensity * Reach(*each, place));
  // Light of 1.35 at an exposure of 1 is half of what is sunny and gives the root of 0.5, about
  // 0.71. From 2.7 on it stays at 1.
  const Vector4 shown = glm::sqrt(glm::min(light * (exposure_ / Sunny), 1.0f));
  return {shown.x, shown.y, shown.z, 1};
}

Ref<Light> Lighting::ShadowSun() const {
  const bool hasOne = !lights_.empty() && IsSun(*lights_.front()) && lights_.front()->castsShadow;
  return hasOne && Quality::present.shadows ? lights_.front() : nullptr;
}

View Lighting::SeenBy(const Camera& camera, int pictureHeight) const {
  View view;
  view.cameraRight = camera.object->RightDirection();
  view.cameraUp = camera.object->UpDirection();
  view.isExposed = isExposed_ && !camera.orthographic;
  view.hasHaze = haze_.w > 0 && !camera.orthographic;
  view.hasWind = hasWind_ && !camera.orthographic;
  view.surroundings = surroundings_.Get();
  const Matrix4 projection = camera.ProjectionMatrix();
  // For a perspective camera, 2 / projection[1][1] is the height seen at a distance of 1. With an
  // angle of 90 degrees and 1000 rows a pixel shows 0.002.
  view.pixelSize = 2 / projection[1][1] / static_cast<float>(std::max(pictureHeight, 1));

  ViewFacts& facts = view.facts;
  facts.toPicture = projection * camera.ViewMatrix();
  facts.eye = Vector4(camera.object->Position(), exposure_);
  facts.right = Vector4(view.cameraRight, view.pixelSize);
  facts.above = above_;
  facts.below = below_;
  facts.haze = haze_;
  if (view.hasWind) facts.wind = wind_;
  // Needs toPicture, from which it takes the sides of the view.
  AddLights(camera, view);
  return view;
}

void Lighting::AddLights(const Camera& camera, View& view) const {
  ViewFacts& facts = view.facts;
  const Vector3 eye = camera.object->Position();
  const ViewSides sides(facts.toPicture);
  std::vector<Ref<Light>> shining;
  // Haze stands for the open air: with a sun as well, all lamps are left out. Otherwise those stay
  // whose range touches the view.
  const bool isSunny = haze_.w > 0 && !lights_.empty() && IsSun(*lights_.front());
  std::ranges::copy_if(lights_, std::back_inserter(shining), [&](const Ref<Light>& light) {
    return IsSun(*light) || (!isSunny && sides.Touch(light->object->Position(), light->range));
  });
  std::ranges::stable_sort(shining, {}, [&](const Ref<Light>& light) {
    // Below any distance, so suns go ahead of the lamps and, the sort being stable, the one with
    // shadows stays in front. Of one sun and six lamps, the sun and the three nearest lamps
    // remain.
    return IsSun(*light) ? -1 : glm::distance(light->object->Position(), eye);
  });
  if (shining.size() > ViewFacts::MostLights) shining.resize(ViewFacts::MostLights);

  for (size_t i = 0; i < shining.size(); ++i) {
    const Light& light = *shining[i];
    const Vector3 way = light.object->ForwardDirection();
    facts.colours[i] = LightOf(light.colour, light.intensity);
    if (IsSun(light)) {
      ++view.suns;
      // The way to the sun is against the way it shines. The 0 stands where a lamp has its fading,
      // which a sun lacks.
      facts.places[i] = Vector4(-way, 0);
      continue;
    }
    ++view.lamps;
    const float range = std::max(light.range, 0.01f);
    facts.places[i] = Vector4(light.object->Position(), 1 / (range * range));
    const bool isSpot = light.kind == Light::Kind::Spot;
    // A spot of 40 degrees ends at the cosine of 20, about 0.94. No cosine is as low as -2, so a
    // point light shines all around.
    facts.ways[i] = Vector4(way, isSpot ? std::cos(glm::radians(light.spotAngle) / 2) : -2);
    facts.colours[i].w = isSpot ? 10 : 1;
  }
  if (view.suns == 0) return;
  const Light& first = *shining.front();
  const Vector3 middle = first.object->Position();
  view.hasPool = first.pool > 0;
  if (view.hasPool) facts.pool = {middle.x, middle.z, 1 / first.pool, 0};
  // Compared with the front because ShadowSun() gives none when the quality has shadows switched
  // off.
  view.hasShadows = ShadowSun() == shining.front();
  if (view.hasShadows) {
    facts.toShadow = ShadowMap::ToMap(first);
    const float pixel = 1 / static_cast<float>(first.shadowPixels);
    // With 640 pixels over a reach of 5 metres to each side, one is 1/640 of the map and 10 / 640
    // = 0.016 metres wide.
    facts.shadow = {pixel, 2 * first.shadowReach * pixel, 0.75f * pixel, 0};
  }
}
