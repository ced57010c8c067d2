/*
 * Builds a head out of blended, carved and painted pieces, all placed from the middle between the
 * eyes. Heads::Add sets the head's turn and lift, then a short-lived Sculptor adds its three
 * stuffs and lays the features into the same Clay, one group after the other. One of two fixed
 * shapes gives the proportions and the Face scales them. Pieces in the middle are marked Once,
 * while those beside it are given for one side only. Hair on the scalp is a separate step:
 * AddShortHair, which adds a stuff of its own.
 */
#include "content/clay/Heads.h"

using enum Feel;

namespace {

// Centimetres from the middle between the eyes, on the left side.
struct Shape {
  Vector3 skull;                    // half its size
  float cheekbone, jaw, chinWidth;  // how far aside they are
  float nose, mouth, chin;          // how high the nose ends, the lips meet, and the face ends
  float neck;                       // its radius
  float socket;                     // how deep the eyes lie
};
constexpr Shape Woman{{7.0f, 7.5f, 8.9f}, 4.2f, 3.4f, 1.0f, -4.2f, -6.2f, -9.8f, 3.6f, 1.2f},
    Man{{7.4f, 7.8f, 9.1f}, 4.9f, 4.3f, 1.5f, -4.7f, -6.8f, -11.1f, 4.8f, 1.5f};

// The plane that cuts a lid off: so high before the eye's middle, and falling to both corners.
struct Cut {
  // Not of unit length, while at is already divided by that length: it is the distance from the
  // eye's middle along the unit vector.
  Vector3 way;
  float at;
};
// In the plane x = 0 the cut runs through height at z = 1.35 and through 0 at z = 0.42, on the
// side that side (1 or -1) says. With a height of 0.552, rise is 0.552 / 0.93 = 0.594, and a slant
// of 0.14 makes at -0.594 * 0.42 / 1.171 = -0.213. All this is for an eye of size 1, so callers
// multiply at, but not way, by the eye's size.
Cut LidCut(float height, float slant, float side) {
  constexpr float Front = 1.35f, Corner = 0.42f;
  const float rise = height / (Front - Corner);
  const Vector3 way(-slant * side, side, -rise);
  return {way, -rise * Corner / glm::length(way)};
}

using Knots = std::vector<Clay::Knot>;

// Holds references to the clay, the face and one of the constant shapes, so it must not outlive
// the call that makes it.
class Sculptor {
 public:
  // The stuffs enter the table in the order in which the members are declared: skin, eye, lash.
  Sculptor(Clay& clay, const Face& face)
      : clay_(clay),
        face_(face),
        shape_(face.isWoman ? Woman : Man),
        skin_(clay.Add({Skin, face.skin, face.isWoman ? 0.44f : 0.52f, 0.03f})),
        eye_(clay.Add({Eye, face.eyes, 0.1f, 0.05f})),
        lash_(clay.Add({Plain, Heads::Dark * 0.6f, 0.7f, 0.03f})) {}

  // The skull has to come first: the grooves of the mouth are laid along the front that Clay
  // reports, and that needs a face to be there.
  void AddAll() {
    AddSkull();
    AddNose();
    AddEyes();
    AddMouth();
    if (face_.age > 0) AddFolds();
    AddEars();
    AddNeck();
    AddBrows();
    AddTints();
  }

 private:
  void AddSkull() {
    // The face's jaw counts in full for the chin, but only by 0.15 for the jaw's width. At 1.25 a
    // man's chin goes from 1.5 to 1.875, his jaw only from 4.3 to 4.46.
    const float jaw = shape_.jaw * (0.85f + 0.15f * face_.jaw), chin = shape_.chinWidth * face_.jaw,
                low = shape_.chin;
    clay_.Ball(skin_, {0, 3.5f, -1.6f}, shape_.skull).Once();
    // Its half height is chosen so that it ends 0.8 above the chin's end whatever the shape: for
    // -9.8 it is 6.3, and -2.7 - 6.3 = -9.0. The chin's own ball below fills the rest.
    clay_.Ball(skin_, {0, -2.7f, 1.5f}, {jaw + 1.7f, -2.7f - low - 0.8f, 5.7f}).Once().Blend(3);
    clay_.Limb(skin_, {jaw, -6.0f, 0.0f}, {chin, low + 1.5f, 4.6f}, 1.2f, 1.3f).Blend(3);
    clay_.Ball(skin_, {0, low + 1.35f, 5.5f}, {chin + 0.6f, 1.3f, 1.6f}).Once().Blend(2.2f);
    clay_.Ball(skin_, {shape_.cheekbone, -1.8f, 4.0f}, {2.0f, 1.4f, 2.0f}).Blend(3);
    const float lift = face_.open;  // a smile lifts the cheeks
    clay_
        .Ball(skin_, {2.9f + 0.6f * lift, -3.4f + 0.8f * lift, 5.3f}, Vector3(1.7f, 1.6f, 1.5f) + 0.5f * lift)
        .Blend(2.4f);
    clay_.Ball(skin_, {jaw, -4.6f, 2.6f}, {1.7f, 2.4f, 2.6f}).Blend(2.6f);
    // The ridge above the eyes. A woman's has a fixed thickness, so face_.brow changes nothing
    // here for her.
    clay_.Limb(skin_, {1.2f, 2.3f, 6.6f}, {5.3f, 2.2f, 4.2f}, face_.isWoman ? 0.3f : 0.8f * face_.brow, 0.6f)
        .Blend(2.2f);
    clay_.Ball(skin_, {3.2f, 0.2f, 8.4f}, {2.3f, 1.45f, 2.3f}).Carve(shape_.socket);
    clay_.Ball(skin_, {0, shape_.mouth + 0.2f, face_.isWoman ? 4.9f : 4.6f}, {3.0f, 2.5f, 2.2f})
        .Once()
        .Blend(2.4f);
  }

  void AddNose() {
    // The tip's middle rises with the size by about as much as its ball grows, so a stronger nose
    // comes forward without hanging lower. For a man, sizes 1 and 1.3 both end near -4.6.
    const float size = face_.nose * (face_.isWoman ? 0.84f : 1.0f), tip = shape_.nose + 0.8f * size;
    clay_.Limb(skin_, {0, 1.4f, 6.5f}, {0, tip + 0.3f, 7.9f + 0.7f * size}, 0.62f * size, 0.74f * size)
        .Once()
        .Blend(1.5f);
    clay_.Ball(skin_, {0, tip, 8.0f + 0.75f * size}, {0.82f * size, 0.72f * size, 0.78f * size})
        .Once()
        .Blend(0.6f);
    clay_.Ball(skin_, {1.10f * size, tip - 0.2f, 7.4f}, {0.60f * size, 0.60f * size, 0.95f}).Blend(0.7f);
    clay_
        .Ball(skin_, {(face_.isWoman ? 0.72f : 0.55f) * size, tip - 0.85f * size, 7.9f},
              {0.28f * size, 0.20f * size, 0.42f * size})
        .Carve(0.3f);
  }

  // Lids are parts of a larger ball.
  void AddEyes() {
    // The balls around this middle lie in one another like shells: eye 1.24, lower lid 1.37, upper
    // lid 1.40, lashes 1.45, all times size. Keep that order when changing one, or an outer layer
    // sinks into the one below it.
    const Vector3 at{3.15f, 0.1f, face_.isWoman ? 5.35f : 5.5f};
    const float size = face_.isWoman ? 1.27f : 1.0f, slant = face_.isWoman ? 0.14f : 0.08f;
    // The lower lid takes both side and slant negated, which mirrors the upper cut up and down. So
    // both lids open wider towards positive x. Only the upper one follows face_.lids.
    const Cut upper = LidCut(0.60f * face_.lids, slant, 1),
              lower = LidCut(face_.isWoman ? 0.40f : 0.46f, -slant, -1);
    clay_.Ball(eye_, at, Vector3(1.24f * size));
    clay_.Lid(skin_, at, upper.way, 1.40f * size, upper.at * size, 2).Blend(0.3f);
    clay_.Lid(skin_, at, lower.way, 1.37f * size, lower.at * size, 2).Blend(0.3f);
    const float lash = face_.isWoman ? 0.11f : 0.05f;
    // The band starts 0.06 beyond the lid's edge, towards the opening. A man's, 0.05 wide, ends
    // just short of that edge; a woman's, 0.11 wide, overlaps it.
    clay_.Lid(lash_, at, upper.way, 1.45f * size, upper.at * size - 0.06f, upper.at * size - 0.06f + lash);
    if (face_.isWoman) AddLashes(at, upper.way, 1.45f * size, upper.at * size);
  }

  // They reach beyond the outer corner.
  void AddLashes(Vector3 eye, Vector3 way, float radius, float high) {
    // Axes around the lid's own direction: up stands on the plane of the cut, aside and out lie in
    // it.
    const Vector3 up = glm::normalize(way), aside = glm::normalize(glm::cross(up, Forward)),
                  out = glm::cross(aside, up);
    // Radius of the circle in which the plane cuts the ball. The root stays real because high is
    // less than 0.42 times the eye's size, far below the radius. With 1.84 and -0.27 it is 1.82.
    const float ring = std::sqrt(radius * radius - high * high);
    const auto at = [&](float turn) {
      return eye + up * high + (aside * std::sin(turn) + out * std::cos(turn)) * ring;
    };
    clay_.Limb(lash_, at(1.0f), at(1.35f) + aside * 0.45f + up * 0.3f, 0.09f, 0.02f);
  }

  void AddMouth() {
    // Smile moves a lip's knots more the farther they are from the middle, and a negative one
    // pulls them down. Open lowers only the lower lip, and its last knot stays by the upper lip's
    // corner.
    const float middle = shape_.mouth, smile = face_.smile, open = face_.open,
                full = face_.isWoman ? 1.0f : 0.85f, wide = face_.isWoman ? 2.4f : 2.5f;
    // They begin beyond the middle, or a crease would run down there.
    const Knots upper{{-0.5f, middle + 0.36f * full, -0.32f, 0.30f * full},
                      {0, middle + 0.28f * full, -0.32f, 0.30f * full},
                      {0.5f, middle + 0.36f * full, -0.32f, 0.30f * full},
                      {wide * 0.62f, middle + 0.18f * full + smile * 0.35f, -0.32f, 0.22f * full},
                      {wide, middle + smile, -0.24f, 0.06f}};
    const Knots lower{
        {-wide * 0.45f, middle - 0.36f * full - open * 0.8f, -0.36f, 0.38f * full},
        {0, middle - 0.42f * full - open, -0.36f, 0.42f * full},
        {wide * 0.45f, middle - 0.36f * full + smile * 0.2f - open * 0.8f, -0.40f, 0.38f * full},
        {wide * 0.95f, middle + smile * 0.9f, -0.24f, 0.06f}};
    clay_.Strip(skin_, upper, 0.3f);
    clay_.Strip(skin_, lower, 0.3f);
    // The line between the lips: half lies on it part of the way, corner just beyond the lips'
    // ends. The grooves and the dark line share both points, so that they meet.
    const Vector2 half{wide * 0.55f, middle + smile * 0.32f}, corner{wide * 1.04f, middle + smile};
    Carve({{0, middle - 0.02f}, half, corner}, {0.10f, 0.10f, 0.10f}, 0.08f, 0.12f);
    const Vector3 red = face_.isWoman ? Vector3(0.72f, 0.37f, 0.43f) : Vector3(0.84f, 0.62f, 0.58f);
    PaintLip(upper, red * 0.86f);  // it leans out of the light
    PaintLip(lower, red);
    // An open mouth gets its own dark inside, so the thin line painted below is for closed lips
    // only.
    if (open > 0) return AddTeeth(half, corner);
    clay_.Paint({.colour = face_.skin * Vector3(0.30f, 0.13f, 0.12f), .soft = 0.16f, .rough = 0.5f},
                {{0, middle - 0.02f, 0, 0.05f}, {half.x, half.y, 0, 0.05f}, {corner.x, corner.y, 0, 0.03f}});
  }

  // They lie deeper than the lips, and the upper one shades them.
  void AddTeeth(Vector2 half, Vector2 corner) {
    const float open = face_.open, smile = face_.smile, low = shape_.mouth - open * 0.5f;
    Carve({{0, low}, {half.x, half.y - open * 0.3f}, corner}, {open * 0.5f, open * 0.4f, 0.08f}, 0.10f,
          0.15f);
    const auto paint = [&](Vector3 colour, float wide, float thick) {
      clay_.Paint({.colour = colour, .soft = 0.15f, .rough = 0.3f},
                  {{-wide * 0.25f, low, 0, thick},
                   {wide * 0.25f, low + smile * 0.05f, 0, thick},
                   {wide * 0.62f, low + open * 0.14f + smile * 0.36f, 0, thick * 0.75f},
                   {wide, shape_.mouth + smile * 0.42f * wide, 0, 0.05f}});
    };
    // The dark goes on first, and the teeth over it are narrower and 0.14 thinner, which leaves a
    // dark rim. With open at 0.5 the two are 0.32 and 0.18 thick.
    paint(face_.skin * Vector3(0.26f, 0.09f, 0.08f), 2.35f, open * 0.5f + 0.07f);
    paint({0.34f, 0.295f, 0.245f}, 2.0f, open * 0.5f - 0.07f);
  }

  void PaintLip(Knots knots, Vector3 red) {
    // The knots are a copy. The colour lies on the surface itself, and 0.06 wider than the lip, so
    // that no bare edge shows.
    for (Clay::Knot& knot : knots) knot.off = 0, knot.radius += 0.06f;
    clay_.Paint({.colour = face_.skin * red, .soft = 0.16f, .rough = 0.28f}, knots);
  }

  // A groove along the surface, on both sides.
  void Carve(const std::vector<Vector2>& through, const std::vector<float>& thick, float off, float blend) {
    // All places are taken from the front before the first limb is carved, so none of them is
    // measured inside this groove. Thick needs a value for each place.
    std::vector<Vector3> places;
    for (const Vector2& at : through) places.emplace_back(at, clay_.Front(at.x, at.y) + off);
    for (size_t i = 0; i + 1 < places.size(); ++i) {
      clay_.Limb(skin_, places[i], places[i + 1], thick[i], thick[i + 1]).Carve(blend);
    }
  }

  // From the nose to beside the mouth, below the eyes, and on the forehead.
  void AddFolds() {
    const Stroke fold{.colour = face_.skin * Vector3(0.62f, 0.50f, 0.46f), .soft = 0.5f, .rough = 0.52f};
    // At an age of 1 deep is 0.12 and fine 0.06, which leaves 0.01 for the outer end of the
    // forehead's line.
    const float deep = 0.12f * face_.age, fine = deep - 0.06f;
    clay_.Paint(fold, {{1.9f, shape_.nose + 0.3f, 0, deep},
                       {2.9f, shape_.nose - 1.0f, 0, deep},
                       {3.3f, shape_.mouth - 0.6f, 0, fine}});
    clay_.Paint(fold, {{1.7f, -1.3f, 0, fine}, {3.0f, -1.9f, 0, fine}, {4.4f, -1.4f, 0, fine}});
    clay_.Paint(fold, {{-1, 4.1f, 0, fine}, {2.0f, 4.3f, 0, fine}, {4.4f, 3.9f, 0, fine - 0.05f}});
  }

  void AddEars() {
    const float aside = shape_.skull.x;
    // Ear and hollow are turned by the same angles. Change them together, or the hollow leaves the
    // ear's middle.
    clay_.Ball(skin_, {aside - 0.15f, -0.9f, -1.8f}, {0.55f, 2.6f, 1.5f}).Turn({-8, 16, -7}).Blend(0.5f);
    clay_.Ball(skin_, {aside + 0.45f, -0.5f, -1.5f}, {0.4f, 1.4f, 0.75f}).Turn({-8, 16, -7}).Carve(0.5f);
  }

  void AddNeck() {
    clay_.Limb(skin_, {0, -6.5f, -2.8f}, {0, -19, -4.5f}, shape_.neck, shape_.neck * 1.15f)
        .Once()
        .Blend(2.2f);
    clay_.Limb(skin_, {shape_.neck - 0.6f, -7, -2.6f}, {1.5f, -18, shape_.neck - 5.0f}, 0.8f, 0.8f)
        .Blend(2.4f);
  }

  void AddBrows() {
    // As with the ridge below them, face_.brow counts only for men: 1.3 makes theirs 0.546 thick.
    const float thick = face_.isWoman ? 0.33f : 0.42f * face_.brow, arch = face_.isWoman ? 0.35f : 0.05f;
    clay_.Paint({face_.hair, 0.25f, true}, {{1.6f, 2.1f + 0.4f * arch, 0, thick * 0.9f},
                                            {3.6f, 2.45f + arch, 0, thick},
                                            {5.5f, 1.8f + arch * 0.5f, 0, 0.08f}});
  }

  void AddTints() {
    // This replaces the whole list, so tints of a caller's own have to be set or added after
    // Heads::Add.
    clay_.tints = {
        {{4.0f, -3.0f, 6.2f}, {2.7f, 2.1f, 3.0f}, {1.08f, 0.76f, 0.72f}, 0.5f},                   // cheeks
        {{0, shape_.nose + 0.8f, 9.2f}, {1.6f, 1.4f, 1.6f}, {1.08f, 0.78f, 0.74f}, 0.5f, false},  // nose
        {{shape_.skull.x, -1, -1.5f}, {1.6f, 3.2f, 2.4f}, {1.05f, 0.88f, 0.86f}, 0.5f},           // ears
        {{3.15f, 0.7f, 7},
         {2.1f, 1.2f, 2},
         face_.isWoman ? Vector3(0.72f, 0.58f, 0.56f) : Vector3(0.9f, 0.78f, 0.76f),
         0.5f}};
    if (face_.stubble <= 0) return;
    const Vector3 shade = Vector3(0.5f, 0.52f, 0.56f);
    clay_.tints.push_back({{2.6f, -8.2f, 4.5f}, {4.6f, 3.8f, 6.0f}, shade, face_.stubble});
    clay_.tints.push_back({{0, shape_.nose - 0.8f, 8.0f}, {2.6f, 0.7f, 1.6f}, shade, face_.stubble, false});
  }

  Clay& clay_;
  const Face& face_;
  const Shape& shape_;
  const int skin_, eye_, lash_;
};

}  // namespace

void Heads::Add(Clay& clay, const Face& face) {
  // Both are plain settings of the clay, and a caller can still overwrite them afterwards.
  clay.headTurn = Clay::Turned(face.turn);
  clay.lift = face.isWoman ? 2.6f : 3.0f;
  Sculptor(clay, face).AddAll();
}

void Heads::AddShortHair(Clay& clay, Vector3 colour, float thickness) {
  clay.Apart();
  const int hair = clay.Add({Hair, colour, 0.5f, 0.04f});
  // Its middle is 1.1 higher and 1 farther back than the skull's, which keeps the forehead bare.
  // At a thickness of 0.5 it stands 1.2 above a man's skull, but ends at z = 6.4 where his reaches
  // 7.5.
  clay.Ball(hair, {0, 4.6f, -2.6f}, {7.35f + thickness, 7.4f + thickness, 8.5f + thickness}).Once();
  clay.Limb(hair, {6.7f, 3.5f, 1.6f}, {6.9f, -0.8f, 0.6f}, 0.6f, 0.2f).Blend(1);
  clay.Ball(hair, {0, -1, -6.5f}, {6.2f, 6, 4.6f}).Once().Blend(2);
}
