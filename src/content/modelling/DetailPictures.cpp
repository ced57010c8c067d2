/*
 * Computes the small repeating pictures that give surfaces their detail. A recipe names a function
 * that gives height, shade and roughness at a place between 0 and 1, and sometimes a second pass
 * that works on the whole picture. Paint fills a grid with these spots, runs that pass, and only
 * then turns differences of height into slopes; a pixel holds two slopes, shade and roughness.
 * Patterns repeat a whole number of times and the noise wraps around, so that opposite edges meet.
 * Finished pictures are kept by detail.
 */
#include "content/modelling/DetailPictures.h"

#include <glm/gtc/constants.hpp>
#include <map>

#include "content/pictures/Pictures.h"
#include "content/places/Dice.h"
#include "engine/math/Four.h"
#include "engine/math/Numbers.h"
#include "engine/math/Scatter.h"

using DetailPictures::Clouds, DetailPictures::Noise;

namespace {

// Heights have no unit: only differences between neighbouring pixels count, multiplied by the
// steepness of the recipe. Shade and roughness go into the picture as they are.
struct Spot {
  float height = 0, shade = 0.5f, roughness = 0.5f;
};
using Surface = Spot (*)(float u, float v);

struct Recipe {
  // The power of two matters because places wrap by masking with side - 1.
  int side;  // pixels, a power of two
  float steepness;
  // Written by hand and handed out by ShadeOf without painting anything, so it has to be adjusted
  // whenever the surface function changes.
  float shade;  // of the whole picture
  Surface at;
  void (*addOnTop)(std::vector<Spot>& rows, int side) = nullptr;
};

// The sum is unsigned, so that it may overflow and wrap. Noises works out the same sum for four
// places at once; change both together, or Noise and Clouds no longer share one pattern.
float Hash(int x, int y) {
  const unsigned mixed =
      Scatter::Mixed(static_cast<unsigned>(x) * Scatter::AlongX + static_cast<unsigned>(y) * Scatter::AlongY);
  return static_cast<float>(mixed) / Scatter::Most;
}

// Noise in four sizes at a place between 0 and 1.
Four Noises(float u, float v, FourWhole across, FourWhole up) {
  const Four x = u * ToFour(across), y = v * ToFour(up);
  const FourWhole left = ToWhole(x), bottom = ToWhole(y);
  // Wraps one step beyond the last cell, and no more, which is why the place must lie between 0
  // and 1. Of 4 cells, the last one has 3 and 0 as its edges, so that the right side of the
  // picture continues on the left.
  const auto next = [](FourWhole place, FourWhole all) { return place + 1 < all ? place + 1 : 0; };
  // The offset depends on the number of cells. Without it, cell 0, 0 would get the same value in
  // every size, and the sizes would add up to a visible spot at the corner.
  const auto column = [&](FourWhole place) { return (FourBits)(place + across * 17) * Scatter::AlongX; };
  const auto row = [&](FourWhole place) { return (FourBits)(place + up * 5) * Scatter::AlongY; };
  // Flat at both ends, so that no creases show along the borders of the cells.
  const auto ease = [](Four in) { return in * in * (3.0f - 2.0f * in); };
  const Four partX = ease(x - ToFour(left)), partY = ease(y - ToFour(bottom));
  const FourBits columns[] = {column(left), column(next(left, across))};
  const auto between = [&](FourBits rows) {
    const Four a = ToFour((FourWhole)Scatter::Mixed(columns[0] + rows)),
               b = ToFour((FourWhole)Scatter::Mixed(columns[1] + rows));
    return a + (b - a) * partX;
  };
  const Four low = between(row(bottom)), high = between(row(next(bottom, up)));
  return (low + (high - low) * partY) / Scatter::Most;
}

// Is 1 at whole numbers and 0 halfway between them: 0.25 gives 0.5, and 0.5 gives 0.
float Zigzag(float value) { return std::abs(value - std::floor(value) - 0.5f) * 2; }

// Fine lines along u, and smudges of handling.
Spot Brushed(float u, float v) {
  // Few cells along u and many along v stretch the noise into lines. The weights add up to 1, so
  // that taking away 0.5 centres the result on 0.
  const float lines = Noise(u, v, 6, 160) * 0.6f + Noise(u, v, 12, 80) * 0.4f - 0.5f;
  const float smudge = Clouds(u, v, 4, 4, 4) - 0.5f;
  return {lines, 0.5f + 0.12f * smudge + 0.08f * lines, 0.5f + 0.32f * smudge + 0.1f * lines};
}

// Moulded, blasted or phosphated.
Spot Cast(float u, float v) {
  const float grain = Noise(u, v, 96, 96) * 0.6f + Noise(u, v, 48, 48) * 0.4f;
  const float smudge = Clouds(u, v, 11, 11, 3) - 0.5f;  // small: large ones show how the picture repeats
  return {grain, 0.5f + 0.12f * smudge, 0.5f + 0.36f * smudge};
}

// Rows of sharp pyramids, cut crosswise and steeper than wide.
Spot Checkered(float u, float v) {
  // Two sets of slanting grooves cross, and the lower one counts at each place, which leaves
  // pyramids between them. Both 8 and 12 are whole numbers, as the edges need.
  const float height = std::min(Zigzag(u * 8 + v * 12), Zigzag(u * 8 - v * 12));
  return {height * 1.6f, 0.28f + 0.3f * height, 0.5f};
}

// Rings: v runs across them.
Spot Wood(float u, float v) {
  const float bent = v * 8 + 0.9f * Clouds(u, v, 3, 3, 3) + 0.25f * Noise(u, v, 8, 8);
  const float ring = bent - std::floor(bent);
  // Darkens slowly through the ring and fades within its last tenth: 0.5 gives 0.18, 0.9 gives
  // 0.77, and 1 is back at 0. The short fade keeps the edge sharp without a jagged step.
  const float late = std::pow(ring, 2.5f) * (1 - SmoothStep(0, 1, (ring - 0.9f) * 10));
  // The high power leaves only the peaks of the noise: 0.5 shrinks to 0.03, while 0.9 still gives
  // 0.59.
  const float pores = std::pow(Noise(u, v, 24, 216), 5.0f), streak = Noise(u, v, 5, 60);
  const float shade = 0.78f - 0.42f * late - 0.3f * pores - 0.22f * streak + 0.2f * Clouds(u, v, 2, 2, 3);
  return {-pores * 0.9f - late * 0.2f, shade, 0.45f + 0.35f * pores};
}

// Two boards of a bench.
Spot Planks(float u, float v) {
  // One random number for each board moves its rings and its clouds, so that the two do not look
  // alike. The break this makes between them is hidden by the dark joint.
  const float plank = std::floor(v * 2), inPlank = v * 2 - plank, shift = Hash(Truncate(plank), 5);
  const float bent = inPlank * 7 + 3 * shift + 1.6f * Clouds(u + shift * 2.3f, v, 3, 3, 4);
  const float ring = bent - std::floor(bent), late = ring * ring * (1 - SmoothStep(0, 1, (ring - 0.88f) * 9));
  const float pores = std::pow(Noise(u, v, 20, 160), 4.0f), streak = Noise(u, v, 6, 90);
  const float joint = SmoothStep(0, 1, std::min(inPlank, 1 - inPlank) * 55);
  const float shade = 0.70f - 0.30f * late - 0.40f * pores - 0.22f * streak + 0.2f * (shift - 0.5f);
  return {joint * 1.5f - pores * 0.6f - late * 0.3f, joint * shade, 0.5f + 0.3f * pores};
}

Spot Cloth(float u, float v) {
  // Squared, each sine has 64 humps that are 0 at multiples of 1/64, which are the borders of the
  // squares below. So a thread goes down to 0 where it passes under the next one.
  const float warp = std::sin(u * 32 * glm::two_pi<float>()), weft = std::sin(v * 32 * glm::two_pi<float>());
  const bool isWarp = (Floor(u * 64) + Floor(v * 64)) % 2 == 0;
  const float thread = isWarp ? warp * warp : weft * weft;
  return {thread * 0.6f + 0.5f * Noise(u, v, 90, 90), 0.36f + 0.12f * thread + 0.25f * Clouds(u, v, 4, 4, 4),
          0.6f};
}

// With small pores, each in a square of its own, and stains.
Spot Concrete(float u, float v) {
  constexpr int Squares = 72;
  const float x = u * Squares, y = v * Squares;
  const int column = Floor(x), row = Floor(y);
  // One square in five or so has a pore, of a size from 0.1 to 0.28. The added numbers draw values
  // for chance that differ from those of the middle.
  const float chance = Hash(column + 3, row + 31), size = chance > 0.8f ? 0.1f + 0.9f * (chance - 0.8f) : 0;
  // Stays 0.3 away from the borders, since neighbouring squares are not looked at and a pore that
  // reached far across would be cut off.
  const Vector2 middle(0.3f + 0.4f * Hash(column, row), 0.3f + 0.4f * Hash(row + 7, column));
  const float away = glm::distance(Vector2(x, y) - Vector2(column, row), middle);
  const float pore = size > 0 ? SmoothStep(1, 0, away / (size + 0.12f)) : 0;
  const float cloud = Clouds(u, v, 3, 3, 7), grain = Noise(u, v, 190, 190);
  return {grain * 0.35f - pore * 0.8f, 0.5f + 0.62f * (cloud - 0.5f) - 0.22f * pore + 0.13f * (grain - 0.5f),
          cloud};
}

// Below all blades. The roughness holds patches, which are also shown much larger: as those of a meadow, and
// where earth lies bare.
Spot Meadow(float u, float v) {
  // Height and shade are merely the ground between the blades, which overwrite both where they
  // lie; the roughness they leave alone.
  return {0, 0.16f, 0.5f + 0.9f * (Clouds(u, v, 5, 5, 4) - 0.5f) + 0.8f * (Clouds(u, v, 41, 41, 4) - 0.5f)};
}

// Blades laid over each other, each dark at its foot and bright at its tip.
void AddBlades(std::vector<Spot>& rows, int side) {
  constexpr int Blades = 15000;
  Dice dice(7);
  for (int i = 0; i < Blades; ++i) {
    const Vector2 foot(dice.Next(), dice.Next());
    const float angle = dice.Next() * glm::two_pi<float>(), bend = (dice.Next() - 0.5f) * 0.12f;
    // Grows from 0 to 1 over all blades. Later ones overwrite earlier ones without any comparison,
    // and since this is part of their height and brightness, they also look as if they lay on top.
    const float length = 9 + 20 * dice.Next(), late = static_cast<float>(i) / Blades;
    const float lush = 0.75f + 0.5f * Clouds(foot.x, foot.y, 9, 9, 3),
                own = (0.75f + 0.5f * dice.Next()) * (0.7f + 0.3f * late) * lush;
    Vector2 at = foot * static_cast<float>(side), way(std::cos(angle), std::sin(angle));
    // One step for each pixel of length, from 9 to 29 of them, with the way kept at length 1 while
    // it turns.
    for (float done = 0; done < 1; done += 1 / length) {
      for (const float aside : {0.8f, 1.0f}) {  // two pixels wide, and round
        const Vector2 point = aside < 1 ? at + Vector2(-way.y, way.x) : at;
        // The mask brings back what grows over an edge, negative places too: in a picture of 512,
        // -1 becomes 511.
        const int x = Floor(point.x) & (side - 1), y = Floor(point.y) & (side - 1);
        Spot& spot = rows[static_cast<size_t>(y * side + x)];
        spot.height = late + done;
        spot.shade = (0.2f + 0.62f * done) * own * aside;
      }
      at += way;
      way = glm::normalize(way + Vector2(-way.y, way.x) * bend);
    }
  }
}

Spot Sand(float u, float v) {
  const float stones = std::pow(Noise(u, v, 50, 50), 4.0f), grain = Noise(u, v, 120, 120);
  const float shade = 0.45f + 0.25f * (grain - 0.5f) + 0.5f * (Clouds(u, v, 4, 4, 5) - 0.5f) + 0.25f * stones;
  return {stones + grain * 0.3f, shade, 0.7f};
}

// Wedges that swallow sound, lengthwise and crosswise by turns.
Spot Foam(float u, float v) {
  // The picture is a board of two by two fields with four wedges in each.
  const bool isLengthwise = (Floor(u * 2) + Floor(v * 2)) % 2 == 0;
  const float height = Zigzag((isLengthwise ? u : v) * 8);
  return {height * 2, 0.2f + 0.35f * height, 0.7f};
}

// Four and a half to the metre, laid half over each other.
Spot Bricks(float u, float v) {
  const int row = Floor(v * 12);
  // Every other row is moved by half a brick. The count of 12 rows is even, so that the pattern
  // still alternates where the picture repeats.
  const float across = u * 4 + (row % 2 ? 0.5f : 0), up = v * 12 - static_cast<float>(row);
  // Wraps, so that a brick cut by the right edge has the same shade as its other half on the left.
  const int brick = Floor(across) % 4;
  const float inBrick = across - std::floor(across), fromEnd = std::min(inBrick, 1 - inBrick);
  // A brick is 128 pixels long and a row about 43 high, so 22 and 8 make the joints nearly equal,
  // between 5 and 6 pixels on each side.
  const float joint = SmoothStep(0, 1, std::min(fromEnd * 22, std::min(up, 1 - up) * 8));
  const float grain = Noise(u, v, 110, 110),
              shade = 0.25f + 0.5f * Hash(brick, row + 7) + 0.2f * (grain - 0.5f);
  return {joint * 1.2f + grain * 0.3f,
          joint * shade + (1 - joint) * 0.8f + 0.3f * (Clouds(u, v, 3, 3, 4) - 0.5f), 0.6f};
}

// Curved ones in rows, each over the edge of the next one down the roof, which is along v.
Spot Tiles(float u, float v) {
  constexpr int Rows = 8, Columns = 10;
  const float down = v * Rows, across = u * Columns;
  const int row = Floor(down), column = Floor(across);
  const float inRow = down - static_cast<float>(row), inTile = across - static_cast<float>(column);
  // At the start of each row this is 0, which drops the height by 1.3 + 1.2 from the end of the
  // row before and darkens the place to a quarter: the step and the shadow of an overlapping tile.
  const float curve = std::sin(inTile * glm::pi<float>()), edge = SmoothStep(0, 1, inRow * 7);
  const float own = Hash(column, row), moss = SmoothStep(0, 1, (Clouds(u, v, 4, 4, 5) - 0.52f) * 5);
  const float shade = 0.42f + 0.4f * own + 0.2f * curve - 0.28f * moss + 0.1f * Noise(u, v, 128, 128);
  return {1.6f * curve + 1.3f * inRow + 1.2f * edge, shade * (0.25f + 0.75f * edge) * (0.6f + 0.4f * curve),
          0.6f};
}

// Round stones, or bags of sand, in rows.
Spot Bags(float u, float v) {
  const int row = Floor(v * 6);
  const float across = u * 3 + (row % 2 ? 0.5f : 0), up = v * 6 - static_cast<float>(row);
  const float inBag = across - std::floor(across), shift = Hash(Floor(across) % 3, row);
  const float x = inBag * 2 - 1, y = up * 2 - 1;
  // Full in the middle and 0 on the border of the bag. The high power along x gives long flat bags
  // with blunt ends; the maximum keeps rounding from putting a negative number under the root.
  const float round =
      std::sqrt(std::max(0.0f, 1 - std::pow(std::abs(x), 3.5f))) * std::sqrt(std::max(0.0f, 1 - y * y));
  const float weave = Noise(u, v, 128, 128);
  return {round * 7 + weave * 0.3f, 0.1f + round * (0.42f + 0.22f * shift) + 0.12f * weave, 0.6f};
}

// Folded steel, dented, with faded paint and rust, which begins near the edges of a container.
Spot Sheet(float u, float v) {
  // Cutting off the zigzag below 0.29 and above 0.71 gives folds with flat tops and bottoms and
  // slanting sides.
  const float fold = Clamp01(Zigzag(u * 12) * 2.4f - 0.7f), faded = Clouds(u, v, 4, 4, 4) - 0.5f;
  const float edges = std::max(SmoothStep(1, 0, std::abs(v - 0.82f) / 0.09f), SmoothStep(1, 0, v / 0.08f));
  const float old = Clouds(u, v, 17, 19, 6) + 0.4f * (Clouds(u, v, 3, 2, 3) - 0.5f) + 0.16f * edges;
  // Rust sets in where the sum exceeds 0.76 and is complete at about 0.84. Both clouds and edges
  // feed that sum, so rust favours the edges without following them exactly.
  const float rust = SmoothStep(0, 1, (old + 0.04f * fold - 0.76f) * 12);
  const float dent = SmoothStep(0, 1, (Clouds(u, v, 3, 5, 2) - 0.55f) * 4);
  return {fold * 3 - dent * 5 - rust * 0.4f, 0.87f + 0.3f * faded - 0.12f * (1 - fold) - 0.75f * rust,
          0.4f + 0.5f * rust};
}

// Rain takes rust along, farther in some places than in others.
void AddRuns(std::vector<Spot>& rows, int side) {
  for (int x = 0; x < side; ++x) {
    const float u = static_cast<float>(x) / static_cast<float>(side);
    // The share of a run that is left one pixel further down, from 0.94 to 0.993 depending on the
    // column: it halves after some 11 pixels or after about 100.
    const float stays = 1 - 0.012f / (0.2f + 1.6f * Noise(u, 0.5f, 110, 1));
    const float colours = 0.2f + 0.6f * Noise(u, 0.3f, 170, 1);
    float run = 0;
    // The first round only finds out what arrives at the upper edge; spots are changed in the
    // second one.
    for (int y = 2 * side - 1; y >= 0; --y) {  // twice, since what runs out below comes in above
      Spot& spot = rows[static_cast<size_t>((y & (side - 1)) * side + x)];
      // Undoes the roughness that Sheet gives, 0.4 + 0.5 * rust, to get the rust back: 0.65 gives
      // 0.5. The two formulas must be changed together.
      const float rust = Clamp01(2 * spot.roughness - 0.8f);
      run = std::max(rust, run * stays);
      // Takes only what has run down from above, as Sheet has already darkened the rust of the
      // spot itself.
      if (y < side) spot.shade -= colours * (run - rust);
    }
  }
}

// Painted steel with two hoops and both rims, where rust begins.
Spot Barrel(float u, float v) {
  const auto ridge = [v](float at, float half) { return SmoothStep(1, 0, std::abs(v - at) / half); };
  // The rims at 0 and 1 are two halves of one ridge when the picture repeats.
  const float hoops = std::max(ridge(0.34f, 0.03f), ridge(0.67f, 0.03f)),
              rims = std::max(ridge(0, 0.035f), ridge(1, 0.035f)), raised = std::max(hoops, rims);
  const float worn = Clouds(u, v, 6, 4, 5) + 0.13f * raised + 0.12f * ridge(0, 0.3f);
  const float rust = SmoothStep(0, 1, (worn - 0.64f) * 9), dirt = Clouds(u, v, 9, 2, 4);
  return {raised * 6 - rust * 0.5f, 0.98f - 0.75f * rust - 0.35f * std::max(0.0f, dirt - 0.45f),
          0.3f + 0.6f * rust};
}

// Of shutters: each slat leans out over the next one below it, and shades that.
Spot Slats(float u, float v) {
  // The height falls from 3 to 0 within a slat and jumps back at the next one. The shadow under
  // that edge starts at 0.6 of the way up and is full at 0.85.
  const float up = v * 8 - std::floor(v * 8), gap = SmoothStep(0, 1, (up - 0.6f) * 4);
  return {(1 - up) * 3, (0.9f + 0.4f * (Clouds(u, v, 3, 3, 4) - 0.5f)) * (1 - 0.85f * gap), 0.7f};
}

// Leather: round grains, and the creases where it was bent.
Spot Hide(float u, float v) {
  constexpr int Grains = 96;
  float nearest = 9, second = 9;
  const int x = Floor(u * Grains), y = Floor(v * Grains);
  for (int i = -1; i <= 1; ++i) {
    for (int j = -1; j <= 1; ++j) {
      // The random values are taken from the wrapped cell but the position from the unwrapped one,
      // so that grains across an edge match and are still measured at their true distance.
      const int column = (x + i + Grains) % Grains, row = (y + j + Grains) % Grains;
      const Vector2 grain(static_cast<float>(x + i) + 0.15f + 0.7f * Hash(column, row),
                          static_cast<float>(y + j) + 0.15f + 0.7f * Hash(row + 91, column));
      const float away = glm::distance(grain, Vector2(u, v) * static_cast<float>(Grains));
      // Must come before the next line, as it needs the old nearest: with 0.3 and 0.6 so far, a
      // grain at 0.2 moves 0.3 to second place.
      second = std::min(second, std::max(nearest, away));
      nearest = std::min(nearest, away);
    }
  }
  const auto bent = [&](int across, int up, float half) {
    // Small where the clouds pass through 0.5, which draws winding lines. The noise in the next
    // line interrupts them, so that creases begin and end.
    const float from = std::abs(Clouds(u, v, across, up, 3) - 0.5f);
    return SmoothStep(1, 0, from / half) * SmoothStep(0, 1, (Noise(u, v, across, across) - 0.25f) * 2);
  };
  const float crease = std::max(bent(2, 7, 0.13f), 0.8f * bent(6, 3, 0.1f));
  // On the border between two grains both are equally far away, so the difference is 0 there and
  // grows inwards.
  const float grain = SmoothStep(0, 1, (second - nearest) * 2.2f), worn = Clouds(u, v, 5, 5, 5);
  return {grain * 0.35f - crease * 2.6f,
          (0.24f + 0.14f * grain + 0.62f * (worn - 0.25f)) * (1 - 0.45f * crease), 0.66f - 0.35f * worn};
}

// clang-format off
Recipe RecipeOf(Detail detail) {
  switch (detail) {
    case Detail::Brushed:   return {512, 0.35f, 0.50f, Brushed};
    case Detail::Cast:      return {512, 0.5f, 0.50f, Cast};
    case Detail::Checkered: return {256, 1.1f, 0.38f, Checkered};
    case Detail::Wood:      return {512, 0.5f, 0.65f, Wood};
    case Detail::Planks:    return {512, 1.2f, 0.44f, Planks};
    case Detail::Cloth:     return {512, 1.1f, 0.55f, Cloth};
    case Detail::Concrete:  return {512, 0.8f, 0.50f, Concrete};
    case Detail::Grass:     return {512, 0.5f, 0.37f, Meadow, AddBlades};
    case Detail::Sand:      return {512, 1.0f, 0.48f, Sand};
    case Detail::Foam:      return {256, 1.5f, 0.38f, Foam};
    case Detail::Bricks:    return {512, 0.8f, 0.57f, Bricks};
    case Detail::Tiles:     return {512, 0.5f, 0.60f, Tiles};
    case Detail::Bags:      return {256, 0.5f, 0.50f, Bags};
    case Detail::Sheet:     return {512, 0.5f, 0.71f, Sheet, AddRuns};
    case Detail::Barrel:    return {256, 0.5f, 0.89f, Barrel};
    case Detail::Slats:     return {128, 0.5f, 0.70f, Slats};
    case Detail::Hide:      return {512, 0.7f, 0.41f, Hide};
    // Any other detail gets a tiny flat picture of medium shade and roughness.
    default:                return {4, 0, 0.5f, [](float, float) { return Spot(); }};
  }
}
// clang-format on

std::vector<Colour> Paint(const Recipe& recipe) {
  // A slope of 0 in whole steps of a byte; 0.5 would fall between 127 and 128 and tilt flat
  // surfaces slightly.
  constexpr float Neutral = 128 / 255.0f;
  const int side = recipe.side;
  const auto index = [side](int x, int y) {  // beyond the edges it goes on from the other side
    return static_cast<size_t>((y & (side - 1)) * side + (x & (side - 1)));
  };
  std::vector<Spot> spots(static_cast<size_t>(side * side));
  Pictures::PaintRows(side, [&](int y) {
    for (int x = 0; x < side; ++x) {
      const Vector2 place = (Vector2(x, y) + 0.5f) / static_cast<float>(side);
      spots[index(x, y)] = recipe.at(place.x, place.y);
    }
  });
  // Before the slopes are taken, since the pass may change heights.
  if (recipe.addOnTop) recipe.addOnTop(spots, side);
  std::vector<Colour> picture;
  picture.reserve(spots.size());
  for (int y = 0; y < side; ++y) {
    for (int x = 0; x < side; ++x) {
      const Spot& spot = spots[index(x, y)];
      // Positive where the surface falls towards the right. Heights of 0.2 on the left and 0.6 on
      // the right at a steepness of 0.5 give -0.2, stored as about 0.40.
      const float right = (spots[index(x - 1, y)].height - spots[index(x + 1, y)].height) * recipe.steepness;
      const float up = (spots[index(x, y - 1)].height - spots[index(x, y + 1)].height) * recipe.steepness;
      picture.push_back({right / 2 + Neutral, up / 2 + Neutral, spot.shade, spot.roughness});
    }
  }
  return picture;
}

}  // namespace

float DetailPictures::Noise(float u, float v, int across, int up) {
  const float x = u * static_cast<float>(across), y = v * static_cast<float>(up);
  const int left = Floor(x), bottom = Floor(y);
  // Takes places far outside and negative ones too, unlike Noises: of 6 cells, -1 becomes 5. With
  // a single cell both neighbours are the same, so the noise is constant in that direction, as
  // AddRuns uses it.
  const auto wrapped = [](int place, int all) {
    return place >= 0 && place < all ? place : (place % all + all) % all;
  };
  const int columns[] = {wrapped(left, across), wrapped(left + 1, across)},
            rows[] = {wrapped(bottom, up), wrapped(bottom + 1, up)};
  const auto at = [&](int right, int above) {
    return Hash(columns[right] + across * 17, rows[above] + up * 5);
  };
  const float inX = x - static_cast<float>(left), inY = y - static_cast<float>(bottom);
  const float partX = inX * inX * (3 - 2 * inX), partY = inY * inY * (3 - 2 * inY);
  const float low = at(0, 0) + (at(1, 0) - at(0, 0)) * partX, high = at(0, 1) + (at(1, 1) - at(0, 1)) * partX;
  return low + (high - low) * partY;
}

float DetailPictures::Clouds(float u, float v, int across, int up, int octaves) {
  constexpr FourWhole Finer{1, 2, 4, 8};
  u -= std::floor(u), v -= std::floor(v);
  float sum = 0, all = 0, weight = 0.5f;
  // Each octave has cells of half the size and half the weight. Four are computed at once, so the
  // next round starts 16 times finer; for 6 octaves the second round uses two of its four.
  for (int done = 0; done < octaves; done += 4, across *= 16, up *= 16) {
    const Four noises = Noises(u, v, across * Finer, up * Finer);
    for (int i = 0; i < std::min(4, octaves - done); ++i, weight /= 2) {
      sum += weight * noises[i];
      all += weight;
    }
  }
  // Divided by the weights used, which are 0.875 for three octaves, so that the range does not
  // depend on their number.
  return sum / all;
}

float DetailPictures::ShadeOf(Detail detail) { return RecipeOf(detail).shade; }

Shared<Texture> DetailPictures::Of(Detail detail) {
  static std::map<Detail, Shared<Texture>> kept;
  Shared<Texture>& picture = kept[detail];
  if (picture) return picture;
  const Recipe recipe = RecipeOf(detail);
  // The recipe is captured by value, so that painting does not depend on the locals of this call.
  return picture = Pictures::Of(recipe.side, recipe.side, [=] { return Paint(recipe); });
}
