/*
 * Tells how one place on the clay looks before it is lit: colour, roughness, mirroring and the
 * lean of its normal. ClaySurface::At lets Bare start from the plain values of the stuff and
 * change them by its feel, then lays stains over that and paints eyes last. The painters share one
 * ClaySurface and multiply or mix what they find in it, so their order shows in the result. What
 * belongs to the head is worked out at the place as InHead gives it, while clothes and stains use
 * the place itself.
 */
#include "content/clay/ClaySurface.h"

#include <algorithm>

#include "content/clay/Noise.h"

using Noise::Between;

namespace {

// Which way a height rises, and how high it is.
struct Slope {
  Vector3 up;
  float here;

  // Asks for four heights in a single call, at p and one step along each axis, and divides the
  // rises by the step. Heights of 0.5 at p and 0.53 a step of 0.02 along x give up.x = 1.5.
  template <typename Height>
  Slope(Vector3 p, float step, Height height) {
    const Four heights =
        height(FourPlaces(p, p + Vector3(step, 0, 0), p + Vector3(0, step, 0), p + Vector3(0, 0, step)));
    here = heights[0];
    up = (Vector3(heights[1], heights[2], heights[3]) - here) / step;
  }
};

Four Sine(Four of) { return {std::sin(of[0]), std::sin(of[1]), std::sin(of[2]), std::sin(of[3])}; }

void PaintStroke(const Stroke& stroke, Vector3 p, ClaySurface& surface) {
  const float edge = stroke.soft / 2;
  // Starting at the edge lets IsBeyond pass over lumps that cannot matter. With soft 0.4 the edge
  // is 0.2, and a place 0.2 or more from the nearest lump keeps its colour.
  float away = edge;
  const Vector3 folded(std::abs(p.x), p.y, p.z);
  for (const Lump& lump : stroke.lumps) {
    if (!lump.IsBeyond(away, folded)) away = std::min(away, lump.DistanceTo(folded)[0]);
  }
  if (away >= edge) return;
  float part = 1 - Between(-edge, edge, away);
  if (stroke.isHair) {
    part *= 0.55f +
            0.45f * Between(0.05f, 0.5f, Noise::At(folded * Vector3(3, 14, 2) + folded.x * Vector3(0, 5, 0)));
  } else {
    surface.rough = glm::mix(surface.rough, stroke.rough, part);
  }
  surface.colour = glm::mix(surface.colour, stroke.colour, part);
}

Vector3 FromMiddle(const Tint& tint, Vector3 p) {
  // A mirrored tint is measured from |x|, so its middle must have x at or above 0: with 3, both x
  // = 3 and x = -3 are no way off.
  return (tint.mirrored ? Vector3(std::abs(p.x), p.y, p.z) : p) - tint.at;
}

void PaintSkin(const Clay& clay, Vector3 p, ClaySurface& surface) {
  for (const Tint& tint : clay.tints) {
    const float away = glm::length(FromMiddle(tint, p) / tint.size);
    const float part = tint.strength * (1 - Between(0.55f, 1.1f, away));
    surface.colour = glm::mix(surface.colour, surface.colour * tint.colour, part);
  }
  surface.colour *= 0.86f + 0.28f * Noise::Clouds(p * 1.1f, 3);
  surface.colour *= glm::mix(Vector3(0.94f, 1.03f, 1.05f), Vector3(1.07f, 0.95f, 0.92f), Noise::At(p * 0.7f));
  surface.rough += 0.25f * (Noise::At(p * 6.0f) - 0.5f);
  // Strokes follow the mottling, so their own colour is not mottled in turn.
  for (const Stroke& stroke : clay.strokes) PaintStroke(stroke, p, surface);
  surface.bump = 0.012f * Slope(p, 0.03f, [](FourPlaces q) { return Noise::Clouds(q * Four(7), 2); }).up;
}

void PaintLocks(const Clay& clay, const Lump& lump, Vector3 p, ClaySurface& surface) {
  const Slope strands(p, 0.02f, [&](const FourPlaces& q) {
    const auto [way, across] = Clay::StrandAt(lump, q);
    // Slope calls this once, with p as the first of the four places, so way[0] is the strand at p.
    // It was found in the head, hence headTurn.
    surface.strand = clay.headTurn * way[0];
    return Noise::At(across * Four(4)) * 0.7f + Noise::At(across * Four(9)) * 0.3f;
  });
  surface.colour *= (0.25f + 1.4f * strands.here) * (0.7f + 0.6f * Noise::Dice(lump.row, 0));
  surface.bump = 0.045f * strands.up;
}

void PaintStains(const Clay& clay, Vector3 place, ClaySurface& surface) {
  for (const Tint& stain : clay.stains) {
    // Clouds fray the rim. At 0.8 of the size, clouds of 0.3 give 0.62, which is well inside the
    // stain, while clouds of 0.7 give 0.98, past its end at 0.95.
    const float away =
        glm::length(FromMiddle(stain, place) / stain.size) + 0.9f * (Noise::Clouds(place * 0.35f, 3) - 0.5f);
    surface.colour =
        glm::mix(surface.colour, stain.colour, stain.strength * (1 - Between(0.75f, 0.95f, away)));
  }
}

ClaySurface Bare(const Clay& clay, int index, Vector3 place) {
  const Stuff& stuff = clay.stuffs[static_cast<size_t>(index)];
  ClaySurface surface{stuff.colour, stuff.rough, stuff.mirror};
  const Vector3 p = clay.InHead(place);
  switch (stuff.feel) {
    case Feel::Skin:
      PaintSkin(clay, p, surface);
      break;
    case Feel::Locks:
      PaintLocks(clay, clay.NearestOf(index, p), p, surface);
      break;
    case Feel::Hair: {
      const float strand =
          Noise::At(p * Vector3(3, 0.4f, 8)) * 0.5f + Noise::At(p * Vector3(9, 0.7f, 21)) * 0.5f;
      surface.colour *= 0.5f + 1.0f * strand;
      surface.bump =
          0.035f * Slope(p, 0.02f, [](FourPlaces q) { return Noise::At(q * Vector3(12, 0.6f, 12)); }).up;
      break;
    }
    case Feel::Fur:
      surface.colour *= 0.5f + Noise::Clouds(p * 3.0f, 3);
      surface.bump = 0.06f * Slope(p, 0.03f, [](FourPlaces q) { return Noise::Clouds(q * Four(5), 2); }).up;
      break;
    case Feel::Cloth: {
      const Slope weave(place, 0.02f, [](const FourPlaces& q) {
        return Sine(q.x * 21.0f) * Sine(q.y * 21.0f + q.z * 9.0f);
      });
      const Slope waves(place, 0.1f, [](const FourPlaces& q) { return Noise::Clouds(q * Four(1.4f), 2); });
      surface.colour *= 0.82f + 0.36f * Noise::Clouds(place * 0.35f, 3) + 0.03f * weave.here;
      surface.bump = 0.0015f * weave.up + 0.02f * waves.up;
      for (const Stroke& seam : clay.seams) PaintStroke(seam, place, surface);
      break;
    }
    case Feel::Felt:
      surface.colour *= 0.8f + 0.4f * Noise::Clouds(place * 0.5f, 3);
      surface.bump =
          0.03f * Slope(place, 0.05f, [](FourPlaces q) { return Noise::Clouds(q * Four(3), 2); }).up;
      break;
    case Feel::Knit: {
      const Slope ribs(p, 0.02f,
                       [](const FourPlaces& q) { return Sine(q.x * 7.0f) + 0.3f * Sine(q.y * 12.0f); });
      surface.colour *= 0.85f + 0.12f * ribs.here;
      surface.bump = 0.035f * ribs.up;
      break;
    }
    case Feel::Leather:
      surface.colour *= 0.6f + 0.8f * Noise::Clouds(p * 0.6f, 4);
      surface.rough += 0.3f * (Noise::Clouds(p * 0.9f, 3) - 0.5f);
      surface.bump = 0.05f * Slope(p, 0.03f, [](FourPlaces q) { return Noise::Clouds(q * Four(4), 3); }).up;
      break;
    case Feel::Metal:
      surface.isMetal = true;
      surface.rough += 0.2f * (Noise::Clouds(p * 1.2f, 3) - 0.5f);
      break;
    case Feel::Card:
      surface.colour *= 0.9f + 0.12f * Noise::Clouds(p * 0.8f, 3) + 0.04f * std::sin(p.x * 12);
      break;
    default:
      break;
  }
  return surface;
}

// White, iris and pupil, told by the way from the ball's middle.
void PaintEye(const Clay& clay, int index, Vector3 place, ClaySurface& surface) {
  const Vector3 p = clay.InHead(place), at = clay.NearestOf(index, p).at;
  // The ball's middle is moved to the side where p lies, whichever side the lump was given on:
  // at.x = 3 with p.x = -2.8 becomes -3.
  const Vector3 way = glm::normalize(p - Vector3(std::copysign(at.x, p.x), at.y, at.z));
  // Rounding can bring the product just above 1, for which acos has no answer.
  const float angle = std::acos(glm::clamp(glm::dot(way, glm::normalize(clay.gaze)), -1.0f, 1.0f));
  const Vector3 iris = surface.colour;
  surface.colour =
      glm::mix(Vector3(0.50f, 0.45f, 0.41f), Vector3(0.34f, 0.17f, 0.13f), 0.5f * Between(0.7f, 1.3f, angle));
  const float rays = 0.65f + 0.7f * Noise::At(way * Vector3(30, 30, 1));
  const float inIris = 1 - Between(0.47f, 0.53f, angle);
  surface.colour = glm::mix(surface.colour, iris * rays * (1 - 0.75f * Between(0.36f, 0.5f, angle)), inIris);
  // Blackens the pupil. At 0.1 radians from the gaze 0.015 of the colour is left, at 0.3 the iris
  // shows in full, and at 0.6 the white does.
  surface.colour *= Between(0.17f, 0.23f, angle) * 0.985f + 0.015f;
  surface.colour *= 1 - 0.6f * Between(0.05f, 0.45f, way.y);  // the upper lid and its lashes shade it
  surface.rough = 0.08f;
  // The iris lies below a smaller ball, which mirrors the lamp beside the pupil.
  const Vector3 gaze = glm::normalize(clay.gaze);
  const float dome = 1 - Between(0.4f, 0.6f, angle);
  // The brackets hold the sideways part of way, reversed, so the normal leans towards the gaze. It
  // is nothing at the pupil's middle and 0.30 long at 0.3 radians, the sine of that angle.
  surface.bump = (gaze * glm::dot(way, gaze) - way) * (1.1f * dome);
  surface.mirror = 0.05f + 0.2f * dome;
}

}  // namespace

ClaySurface ClaySurface::At(const Clay& clay, int index, Vector3 place) {
  ClaySurface surface = Bare(clay, index, place);
  PaintStains(clay, place, surface);
  // Comes last because it takes the colour so far for the iris and then replaces it. A stain on an
  // eye therefore shows through the iris, not on the white.
  if (clay.stuffs[static_cast<size_t>(index)].feel == Feel::Eye) PaintEye(clay, index, place, surface);
  return surface;
}
