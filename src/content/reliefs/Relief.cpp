/*
 * Turns a Relief into a texture. Struck first presses the plate and its marks into fields of
 * depth, height and enamel, finer than the picture, and blurs the heights to know what surrounds
 * each sample. Only then can Paint light the samples and average them into pixels. Strike wraps
 * this in a job for Pictures::Of, and one semaphore for all reliefs limits how many are struck at
 * once.
 */
#include "content/reliefs/Relief.h"

#include <semaphore>
#include <thread>

#include "content/clay/Noise.h"
#include "content/clay/StudioLight.h"
#include "content/pictures/Pictures.h"
#include "engine/math/Numbers.h"
#include "engine/platform/Processors.h"

namespace {

constexpr float Edge = 0.965f;  // of a round plate
constexpr float Rim = 0.15f;    // between the edge and the enamel
constexpr float Wire = 0.03f;   // around a mark's enamel
// At 2 a picture of 160 has 320 by 320 samples, four to a pixel; the work grows with the square.
constexpr int Fine = 2;         // samples along a pixel's side
constexpr Vector3 KeyLight{-0.60f, 0.62f, 0.50f};

// How far a point is inside the shield, below 0 outside. The lower edges run from the tip at y
// -0.96 up to -0.54 at the sides; as they are slanted, 0.9 brings their value close to a true
// distance.
float Shield(Vector2 point) {
  const float across = std::abs(point.x);
  return std::min({0.84f - across, 0.94f - point.y, (point.y + 0.96f - 0.5f * across) * 0.9f});
}

// How an edge rises: a quarter of a circle, then nearly flat.
float Rise(float depth, float bevel) {
  // With a bevel of 0.045 the curve is complete at a depth of 0.045. The gentle slope goes on to
  // 0.2, after which the result stays at 1.1.
  const float far = 1 - Clamp01(depth / bevel);
  return std::sqrt(1 - far * far) + 0.5f * std::min(depth, 0.2f);
}

// One value for each sample, row by row from the bottom up.
struct Field {
  int side;
  // Needs side, so it has to be declared after it.
  std::vector<float> values = std::vector<float>(static_cast<size_t>(side) * static_cast<size_t>(side));

  float& At(int x, int y) { return values[static_cast<size_t>(y * side + x)]; }
  float Near(int x, int y) const {
    // Past the border the outermost sample repeats, so blurring and slopes need no special case
    // there. At has no such guard.
    return values[static_cast<size_t>(std::clamp(y, 0, side - 1) * side + std::clamp(x, 0, side - 1))];
  }
};

// The mean of each sample's row, so far to both sides.
Field AcrossMean(const Field& from, int reach) {
  Field to{from.side};
  for (int y = 0; y < from.side; ++y) {
    float sum = 0;
    for (int x = -reach; x <= reach; ++x) sum += from.Near(x, y);
    for (int x = 0; x < from.side; ++x) {
      to.At(y, x) = sum / static_cast<float>(2 * reach + 1);  // turned, so that the next time columns follow
      // The window slides: one sample enters and one leaves, so a longer reach costs no more for
      // each sample. With a reach of 2, going from x 0 to 1 adds sample 3 and drops sample -2,
      // which Near takes from the border.
      sum += from.Near(x + reach + 1, y) - from.Near(x - reach, y);
    }
  }
  return to;
}

Field Blurred(Field field, int reach) {
  // Each pass turns the field, so the count must stay even: two passes go along rows, two along
  // columns, and the field ends upright.
  for (int pass = 0; pass < 4; ++pass) field = AcrossMean(field, reach);
  return field;
}

// A relief while it is struck.
class Struck {
 public:
  Struck(const Relief& relief, int side) : relief_(relief), side_(side * Fine) {
    constexpr int Patch = 16;
    for (int y = 0; y < side_; y += Patch) {
      for (int x = 0; x < side_; x += Patch)
        PressPatch({x, y}, {std::min(x + Patch, side_), std::min(y + Patch, side_)});
    }
    // Has to wait until all patches are pressed. For a picture of 160 the reach is 320 / 48, so 6
    // samples.
    around_ = Blurred(heights_, std::max(2, side_ / 48));
  }

  std::vector<Colour> Paint() const {
    std::vector<Colour> colours;
    for (int y = 0; y < side_; y += Fine) {
      for (int x = 0; x < side_; x += Fine) colours.push_back(PixelAt(x, y));
    }
    return colours;
  }

 private:
  Vector2 PointOf(int x, int y) const {
    // The middle of a sample, on a plate from -1 to 1: of 320 samples the first lies at -0.997 and
    // the last at 0.997.
    return (Vector2(x, y) + 0.5f) * 2.0f / static_cast<float>(side_) - 1.0f;
  }

  float DepthOf(Vector2 point, const std::vector<const Mark*>& marks) const {
    if (relief_.plate == Relief::Plate::Round) return Edge - glm::length(point);
    if (relief_.plate == Relief::Plate::Shield) return Shield(point);
    float deepest = -1;
    for (const Mark* mark : marks) {
      // Without a plate the raised marks are the outline. A cut mark can't add metal where there
      // is none.
      if (mark->height > 0) deepest = std::max(deepest, mark->shape(point));
    }
    return deepest;
  }

  // Most marks are far from most patches, which one look from the middle tells.
  void PressPatch(glm::ivec2 low, glm::ivec2 high) {
    const Vector2 first = PointOf(low.x, low.y), last = PointOf(high.x, high.y);
    std::vector<const Mark*> near;
    for (const Mark& mark : relief_.marks) {
      // A shape's value is about the distance to its edge, and no sample is farther from the
      // middle than half the diagonal. 0.6 leaves some room beyond that half; a smaller factor
      // could cut marks off at the patch's border.
      if (mark.shape((first + last) / 2.0f) > -0.6f * glm::distance(first, last)) near.push_back(&mark);
    }
    for (int y = low.y; y < high.y; ++y) {
      for (int x = low.x; x < high.x; ++x) Press(x, y, near);
    }
  }

  void Press(int x, int y, const std::vector<const Mark*>& marks) {
    const Vector2 point = PointOf(x, y);
    const float depth = DepthOf(point, marks);
    depths_.At(x, y) = depth;
    // The depth is stored first, since PixelAt reads it everywhere. A narrow band outside the edge
    // still gets its height, because LightAt takes slopes from neighbours.
    if (depth < -0.06f) return;
    float height = PlateHeight(point, depth);
    Vector3 enamel = depth < Rim ? Enamels::None : relief_.ground;
    // Order counts: a raised mark replaces the height and enamel before it, while a cut is added
    // to the height that is there.
    for (const Mark* mark : marks) {
      const float within = mark->shape(point);
      const bool isEnamelled = mark->enamel.x >= 0;
      if (within <= 0) continue;
      if (mark->height < 0) {
        height += 0.05f * mark->height * Rise(within, 0.03f);
        if (isEnamelled) enamel = mark->enamel;
      } else if (isEnamelled && within > Wire) {
        // At a height of 1 the enamel lies between 0.045 and 0.07, below the wire, which rises to
        // about 0.075.
        height = 0.045f * mark->height + 0.022f * Rise(within - Wire, 0.1f);
        enamel = mark->enamel;
      } else {
        height = 0.075f * mark->height * Rise(within, isEnamelled ? Wire / 2 : relief_.bevel);
        enamel = Enamels::None;
      }
    }
    heights_.At(x, y) = height;
    // An unfilled relief keeps the heights of its cells and only shows them as metal.
    enamels_[static_cast<size_t>(y * side_ + x)] = relief_.isFilled ? enamel : Enamels::None;
  }

  // Rays engraved below the enamel, a wire around it, beads, and the edge.
  float PlateHeight(Vector2 point, float depth) const {
    if (relief_.plate == Relief::Plate::None) return 0.02f;
    const float out = glm::length(point), angle = std::atan2(point.x, point.y);
    // 36 rays, one every 10 degrees: 0 on the line between two of them and 0.5 halfway. Near the
    // middle, where they crowd together, they are flattened below.
    const float rays = std::abs(std::remainder(angle * 36 / glm::two_pi<float>(), 1.0f));
    float height = 0.02f;
    if (depth > Rim) height += 0.012f * rays * std::min(1.0f, out * 2) - 0.02f * out * out;
    // The wire lies between depths 0.09 and 0.16 and the outer edge between 0 and 0.062. The
    // maximum lets the highest part win.
    height = std::max(height, 0.055f * Rise(0.035f - std::abs(depth - Rim + 0.025f), 0.025f));
    height = std::max(height, 0.085f * Rise(std::min(depth, 0.062f - depth), 0.03f));
    if (relief_.plate != Relief::Plate::Round) return height;
    constexpr float Bead = 0.03f, OnCircle = 0.868f;
    // The way along the circle to the nearest of 56 beads. They stand 0.097 apart and are 0.06
    // wide, so they don't touch.
    const float aside = std::remainder(angle, glm::two_pi<float>() / 56) * OnCircle;
    const float bead = Bead * Bead - aside * aside - (out - OnCircle) * (out - OnCircle);
    return bead > 0 ? std::max(height, 0.02f + 1.2f * std::sqrt(bead)) : height;
  }

  Colour PixelAt(int left, int bottom) const {
    const float grain = Noise::Clouds(Vector3(PointOf(left, bottom) * 9.0f, 1), 3) - 0.5f;
    Vector3 sum(0);
    float cover = 0;
    for (int y = bottom; y < bottom + Fine; ++y) {
      for (int x = left; x < left + Fine; ++x) {
        // Fades the outline over half a pixel: at 160 a depth of 0.00625 counts fully.
        const float within = Clamp01(depths_.Near(x, y) * static_cast<float>(side_) / Fine);
        if (within <= 0) continue;
        sum += StudioLight::Shown(LightAt(x, y, grain)) * within;
        cover += within;
      }
    }
    if (cover <= 0) return {0, 0, 0, 0};
    // Divided by the cover, so empty samples don't darken the edge. With two of four samples fully
    // inside, the colour is the mean of those two and the alpha is 0.5.
    sum /= cover;
    return {sum.x, sum.y, sum.z, cover / (Fine * Fine)};
  }

  Vector3 LightAt(int x, int y, float grain) const {
    const Vector2 point = PointOf(x, y);
    const Vector2 rise(heights_.Near(x + 1, y) - heights_.Near(x - 1, y),
                       heights_.Near(x, y + 1) - heights_.Near(x, y - 1));
    // The two neighbours are 4 / side_ apart, so this gives height per distance whatever the
    // picture's size.
    const Vector2 slope = rise * static_cast<float>(side_) / 4.0f;
    const Vector3 normal = glm::normalize(Vector3(-slope * 0.95f, 1));
    const Vector3 eye =
        glm::normalize(Vector3(point * 0.35f, 3));  // near: flat parts mirror different things
    // Below 0 in hollows, which makes them darker: at -0.05 open is 0.45.
    const float out = heights_.Near(x, y) - around_.Near(x, y);
    const float open = std::clamp(1 + 11 * out, 0.12f, 1.12f);
    const Vector3 key = glm::normalize(KeyLight);
    const float toKey = std::max(0.0f, glm::dot(normal, key));
    const Vector3& enamel = enamels_[static_cast<size_t>(y * side_ + x)];
    // None is marked by its negative red, so a real enamel must not have one.
    if (enamel.x < 0) {
      const Vector3 mirrored = StudioLight::Mirrored(glm::reflect(-eye, normal), 0.30f + 0.2f * grain);
      const float dirt = Noise::Between(0.95f, 0.45f, open);  // stays in the corners
      const Vector3 clean = relief_.metal * (mirrored * 0.85f + 0.30f * toKey + 0.05f);
      return clean * open * glm::mix(Vector3(1), Vector3(0.34f, 0.26f, 0.20f), dirt) * (1 + 0.3f * grain);
    }
    const float shade = (1.05f - 0.45f * glm::dot(point, point)) * (0.75f + 22 * out + 0.25f * grain);
    // Divided by key.z a flat surface gets 1, so flat enamel is lit with 2.8 wherever the key
    // light stands.
    const float lit = 2.3f * glm::mix(1.0f, toKey / key.z, 0.5f) + 0.5f;
    const Vector3 smooth = glm::normalize(Vector3(-slope * 0.25f - point * 0.10f, 1));
    return enamel * std::max(shade, 0.0f) * lit * std::min(open, 1.0f) +
           StudioLight::Mirrored(glm::reflect(-eye, smooth), 0.12f) * 0.055f;
  }

  const Relief& relief_;
  int side_;
  // These take their size from side_, and enamels_ takes its own from heights_, so the order of
  // the members matters.
  Field heights_{side_}, depths_{side_}, around_{side_};
  std::vector<Vector3> enamels_ = std::vector<Vector3>(heights_.values.size(), Enamels::None);
};

}  // namespace

// What is added last is pressed last and so lies on top.
Marks operator+(Marks below, const Marks& above) {
  below.insert(below.end(), above.begin(), above.end());
  return below;
}

Shared<Texture> Relief::Strike(int side) const {
  // A screen may ask for dozens at once, while the other processors draw.
  static std::counting_semaphore<> presses(std::max(1u, std::thread::hardware_concurrency() / 2));
  // Copies the relief, since the job may run after the caller's has gone. Struck only refers to
  // that copy.
  const auto texture = Pictures::Of(side, side, [=, relief = *this] {
    Processors::StandBack();
    presses.acquire();
    std::vector<Colour> picture;
    // Asked after the wait, so that jobs still queued when the program ends leave with an empty
    // picture instead of striking.
    if (!Processors::hasEnded) picture = Struck(relief, side).Paint();
    presses.release();
    return picture;
  });
  texture->repeats = false;
  texture->comesLater = true;
  return texture;
}
