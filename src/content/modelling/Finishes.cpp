/*
 * Turns a table of surface looks into materials for one shader, each made at its first request and
 * then handed out again. A request uses the finish's number as an index into the table, and the
 * row found there becomes a material whose properties hold the row's numbers and its detail
 * picture. The baked variants start from the ordinary material of the same finish and are kept
 * apart from it, so both kinds can be in use at once. Which finishes camouflage covers is decided
 * separately, without the table.
 */
#include "content/modelling/Finishes.h"

#include <array>

#include "content/modelling/DetailPictures.h"

namespace {

// The numbers themselves matter: Make hands them to the shader as the float "_Grain", so
// reordering or renumbering them changes what the shader receives.
enum Grain { NoGrain = 0, AlongWeapon = 1, Upright = 2 };

// One line of the table. Rows are found by position, not by searching, so they must stand in the
// same order as the values of Finish. The assertion behind the table compares only the counts: two
// swapped rows would still compile, and each finish would get the other's look.
struct Row {
  // Plays no part in finding the row. Make reads it to give Turf, Concrete and Grass their
  // additional properties.
  Finish finish;
  const char* name;
  // The two ends of the surface's colour: light becomes the material's own colour, dark its
  // "_DarkColor". Dark need not be lower in each channel: BlueSheet has a red of .075 in dark and
  // .030 in light. Nor is light limited to 1, as Fabric's 1.75 shows.
  Colour dark, light;  // as light, not as shown
  Colour mirrored;
  float roughness;
  Detail detail;
  // A larger number stretches the picture: at 3.0 Bench shows its planks once in three units, at
  // .30 Timber repeats the same picture ten times over that length.
  float size;  // of one repetition, in game units
  // From wear on, members have defaults, so a row may end early. Values are matched by position,
  // though, so a row that needs a later member must write out those before it: Lamp gives 0 and
  // NoGrain to reach its glow of 5.
  float bumps, wear = 0;
  Grain grain = NoGrain;
  float glow = 0;
  // Set for Turf and Concrete, the same two finishes that get an "_Earth" in Make.
  bool isVaried = false;  // ground
};

// clang-format off
const Row Rows[] = {
    {Finish::Blued,      "Blued",      {.010f, .011f, .014f}, {.022f, .024f, .030f}, {.100f, .105f, .120f}, .34f, Detail::Brushed,   .60f, .10f, .80f},
    {Finish::Phosphated, "Phosphated", {.012f, .012f, .012f}, {.026f, .026f, .025f}, {.046f, .046f, .046f}, .50f, Detail::Cast,      .40f, .16f, .45f},
    {Finish::Anodised,   "Anodised",   {.008f, .008f, .009f}, {.017f, .017f, .018f}, {.040f, .041f, .044f}, .42f, Detail::Cast,      .50f, .10f, .45f},
    {Finish::Steel,      "Steel",      {.020f, .020f, .020f}, {.040f, .040f, .040f}, {.480f, .470f, .450f}, .30f, Detail::Brushed,   .40f, .16f},
    {Finish::Stainless,  "Stainless",  {.030f, .030f, .030f}, {.060f, .060f, .058f}, {.330f, .326f, .315f}, .42f, Detail::Brushed,   .50f, .14f},
    {Finish::Polymer,    "Polymer",    {.006f, .006f, .007f}, {.016f, .016f, .018f}, {.036f, .036f, .036f}, .50f, Detail::Cast,      .30f, .30f},
    {Finish::Checkered,  "Checkered",  {.003f, .003f, .003f}, {.019f, .019f, .020f}, {.030f, .030f, .030f}, .55f, Detail::Checkered, .15f, .70f},
    {Finish::Rubber,     "Rubber",     {.009f, .009f, .009f}, {.020f, .019f, .018f}, {.030f, .030f, .030f}, .69f, Detail::Cast,      .30f, .40f},
    {Finish::Walnut,     "Walnut",     {.016f, .0045f, .002f}, {.185f, .060f, .019f}, {.030f, .030f, .030f}, .50f, Detail::Wood,     1.2f, .18f, 0, AlongWeapon},
    {Finish::GripWood,   "GripWood",   {.016f, .0045f, .002f}, {.185f, .060f, .019f}, {.030f, .030f, .030f}, .50f, Detail::Wood,     1.0f, .18f, 0, Upright},
    {Finish::Brass,      "Brass",      {.050f, .030f, .010f}, {.080f, .050f, .015f}, {.780f, .560f, .240f}, .26f, Detail::Brushed,   .30f, .08f},
    {Finish::Copper,     "Copper",     {.050f, .020f, .010f}, {.080f, .030f, .020f}, {.750f, .400f, .250f}, .28f, Detail::Brushed,   .30f, .08f},
    {Finish::Bore,       "Bore",       {.002f, .002f, .002f}, {.004f, .004f, .004f}, {.010f, .010f, .010f}, .69f, Detail::Plain,     .50f, .00f},
    {Finish::RedPlastic, "RedPlastic", {.300f, .015f, .012f}, {.420f, .025f, .020f}, {.040f, .040f, .040f}, .35f, Detail::Cast,      .50f, .10f},
    {Finish::RedPaint,   "RedPaint",   {.620f, .030f, .012f}, {.700f, .040f, .016f}, {.040f, .040f, .040f}, .45f, Detail::Plain,     .50f, .00f},
    {Finish::WhitePaint, "WhitePaint", {.620f, .620f, .580f}, {.720f, .720f, .680f}, {.040f, .040f, .040f}, .50f, Detail::Plain,     .50f, .00f},
    {Finish::Bench,      "Bench",      {.010f, .005f, .003f}, {.115f, .055f, .027f}, {.040f, .040f, .040f}, .75f, Detail::Planks,    3.0f, .30f},
    {Finish::Mat,        "Mat",        {.005f, .008f, .007f}, {.044f, .058f, .050f}, {.020f, .020f, .020f}, .95f, Detail::Cloth,     1.3f, .30f},
    {Finish::Timber,     "Timber",     {.045f, .026f, .015f}, {.300f, .190f, .110f}, {.040f, .040f, .040f}, .60f, Detail::Planks,   .30f, .30f},
    {Finish::Post,       "Post",       {.045f, .026f, .015f}, {.340f, .215f, .125f}, {.040f, .040f, .040f}, .60f, Detail::Wood,     .24f, .30f, 0, Upright},
    {Finish::Paper,      "Paper",      {.620f, .590f, .520f}, {.740f, .710f, .640f}, {.030f, .030f, .030f}, .80f, Detail::Concrete, .60f, .05f},
    {Finish::Ink,        "Ink",        {.012f, .012f, .014f}, {.030f, .030f, .032f}, {.030f, .030f, .030f}, .70f, Detail::Concrete, .60f, .05f},
    {Finish::Iron,       "Iron",       {.030f, .030f, .032f}, {.070f, .070f, .072f}, {.120f, .120f, .120f}, .50f, Detail::Concrete, .30f, .10f},
    {Finish::Board,      "Board",      {.700f, .680f, .620f}, {.850f, .830f, .780f}, {.040f, .040f, .040f}, .50f, Detail::Concrete, .80f, .05f},
    {Finish::Olive,      "Olive",      {.030f, .036f, .018f}, {.085f, .098f, .050f}, {.040f, .040f, .040f}, .45f, Detail::Concrete, .40f, .15f},
    {Finish::YellowPaint,"YellowPaint",{.500f, .330f, .020f}, {.750f, .500f, .040f}, {.040f, .040f, .040f}, .40f, Detail::Concrete, .70f, .10f},
    {Finish::GreenPaint, "GreenPaint", {.020f, .040f, .035f}, {.055f, .092f, .080f}, {.040f, .040f, .040f}, .42f, Detail::Concrete, 2.0f, .12f},
    {Finish::RedBoard,   "RedBoard",   {.400f, .030f, .020f}, {.550f, .050f, .030f}, {.040f, .040f, .040f}, .45f, Detail::Concrete, .40f, .10f},
    {Finish::Lamp,       "Lamp",       {1.00f, .950f, .850f}, {1.00f, .950f, .850f}, {.000f, .000f, .000f}, 1.0f, Detail::Plain,    1.0f, .00f, 0, NoGrain, 5},
    {Finish::Turf,       "Turf",       {.022f, .029f, .010f}, {.112f, .126f, .045f}, {.020f, .020f, .020f}, .95f, Detail::Grass,    2.4f, .35f, 0, NoGrain, 0, true},
    {Finish::Grass,      "Grass",      {.042f, .054f, .015f}, {.066f, .080f, .023f}, {.020f, .020f, .020f}, .95f, Detail::Plain,    1.0f, .00f},
    {Finish::Floor,      "Floor",      {.075f, .078f, .080f}, {.200f, .205f, .205f}, {.040f, .040f, .040f}, .22f, Detail::Concrete, 2.2f, .12f},
    {Finish::Plaster,    "Plaster",    {.340f, .330f, .300f}, {.620f, .600f, .550f}, {.040f, .040f, .040f}, .75f, Detail::Concrete, 2.4f, .15f},
    {Finish::Foam,       "Foam",       {.022f, .024f, .028f}, {.210f, .220f, .240f}, {.020f, .020f, .020f}, .95f, Detail::Foam,     .60f, .60f},
    {Finish::RubberWall, "RubberWall", {.050f, .038f, .028f}, {.260f, .200f, .150f}, {.030f, .030f, .030f}, .80f, Detail::Sand,     .80f, .40f},
    {Finish::Concrete,  "Concrete",   {.080f, .078f, .072f}, {.250f, .243f, .225f}, {.020f, .020f, .020f}, .90f, Detail::Concrete, 3.1f, .25f, 0, NoGrain, 0, true},
    {Finish::Stucco,    "Stucco",     {.200f, .165f, .115f}, {.500f, .430f, .320f}, {.020f, .020f, .020f}, .92f, Detail::Concrete, 3.6f, .30f},
    {Finish::Bricks,    "Bricks",     {.075f, .028f, .018f}, {.290f, .130f, .085f}, {.020f, .020f, .020f}, .90f, Detail::Bricks,   1.0f, .50f},
    {Finish::Tiles,     "Tiles",      {.060f, .022f, .015f}, {.250f, .090f, .050f}, {.020f, .020f, .020f}, .85f, Detail::Tiles,    2.2f, .80f},
    {Finish::Cobbles,   "Cobbles",    {.030f, .028f, .025f}, {.210f, .200f, .180f}, {.020f, .020f, .020f}, .85f, Detail::Bags,     .70f, .35f},
    {Finish::Sacking,   "Sacking",    {.120f, .092f, .052f}, {.400f, .320f, .200f}, {.020f, .020f, .020f}, .95f, Detail::Hide,     .90f, .90f},
    {Finish::YellowBarrel,"YellowBarrel",{.100f,.045f, .020f}, {.330f, .205f, .032f}, {.040f, .040f, .040f}, .45f, Detail::Barrel,   .90f, .60f},
    {Finish::GreenBarrel,"GreenBarrel",{.070f, .036f, .018f}, {.095f, .110f, .055f}, {.040f, .040f, .040f}, .45f, Detail::Barrel,   .90f, .60f},
    {Finish::RedSheet,  "RedSheet",   {.085f, .030f, .016f}, {.285f, .046f, .028f}, {.035f, .035f, .035f}, .60f, Detail::Sheet,    3.0f, .60f},
    {Finish::BlueSheet, "BlueSheet",  {.075f, .036f, .018f}, {.030f, .094f, .180f}, {.035f, .035f, .035f}, .60f, Detail::Sheet,    3.0f, .60f},
    {Finish::GreySheet, "GreySheet",  {.088f, .062f, .044f}, {.212f, .232f, .242f}, {.035f, .035f, .035f}, .60f, Detail::Sheet,    3.0f, .60f},
    {Finish::GreenShutter,"GreenShutter",{.006f,.012f, .010f}, {.055f, .092f, .080f}, {.020f, .020f, .020f}, .80f, Detail::Slats,    .56f, .40f},
    {Finish::GreyShutter,"GreyShutter",{.030f, .032f, .032f}, {.250f, .262f, .250f}, {.020f, .020f, .020f}, .80f, Detail::Slats,    .56f, .40f},
    {Finish::Glove,     "Glove",      {.250f, .250f, .250f}, {1.20f, 1.20f, 1.20f}, {.016f, .016f, .016f}, .74f, Detail::Hide,     .55f, .90f},
    {Finish::Fabric,    "Fabric",     {.450f, .450f, .450f}, {1.75f, 1.75f, 1.75f}, {.016f, .016f, .016f}, .85f, Detail::Cloth,    .28f, .60f},
    {Finish::Drill,     "Drill",      {.014f, .015f, .009f}, {.100f, .104f, .064f}, {.020f, .020f, .020f}, .95f, Detail::Cloth,    .42f, .50f},
    {Finish::Enamel,    "Enamel",     {.650f, .650f, .650f}, {1.05f, 1.05f, 1.05f}, {.045f, .045f, .045f}, .34f, Detail::Concrete, .90f, .06f},
};
// clang-format on
static_assert(std::size(Rows) == static_cast<size_t>(Finish::Count));

// More of each than turf has, or clean concrete.
constexpr Colour Earth{1.8f, 0.45f, 1.2f}, Grime{-0.42f, -0.45f, -0.5f};

// Builds a new material on every call; keeping and sharing it is left to Of. Asking for the detail
// picture here is what causes it to be painted, so the first use of a finish can cost more than
// later ones. A member added to Row has no effect until it is passed on here too.
Shared<Material> Make(const Row& row) {
  const auto material = Shared<Material>::Make("Modelled", nullptr, row.light);
  material->name = row.name;
  material->Set("_DarkColor", row.dark);
  material->Set("_Mirrored", row.mirrored);
  material->Set("_Roughness", row.roughness);
  material->Set("_Bumps", row.bumps);
  material->Set("_Wear", row.wear);
  material->Set("_DetailTex", DetailPictures::Of(row.detail));
  material->Set("_DetailSize", row.size);
  // Belongs to the picture, not to the row: finishes with the same detail get the same value,
  // whatever their colours.
  material->Set("_Shade", DetailPictures::ShadeOf(row.detail));
  material->Set("_Grain", static_cast<float>(row.grain));
  material->Set("_Glow", row.glow);
  material->Set("_Varied", row.isVaried ? 1.0f : 0.0f);
  // Both finishes that set "_Earth" use one property with opposite signs: Turf's three numbers are
  // positive, Concrete's all negative. "_Sway" is set for Turf and Grass alone; the other finishes
  // leave it at whatever the material has without it.
  if (row.finish == Finish::Turf) material->Set("_Earth", Earth), material->Set("_Sway", 0.14f);
  if (row.finish == Finish::Concrete) material->Set("_Earth", Grime);
  if (row.finish == Finish::Grass) material->Set("_Sway", 0.12f);
  return material;
}

}  // namespace

// A finish that isn't listed is not covered, so a new one stays bare until it is added here.
// Because of the default, the compiler won't point out that it was forgotten. Similar finishes can
// differ: Stainless is covered, Steel is not.
bool Finishes::TakesPaint(Finish finish) {
  switch (finish) {
    case Finish::Blued:
    case Finish::Phosphated:
    case Finish::Anodised:
    case Finish::Stainless:
    case Finish::Polymer:
    case Finish::Walnut:
    case Finish::Olive:
    case Finish::GreenPaint:
      return true;
    default:
      return false;
  }
}

// The first call for a finish makes its material, later calls return that same one. A property
// changed on the result therefore changes for everything that wears the finish. Finish::Count is
// no finish: its index lies one past the end of both the table and the array.
Shared<Material> Finishes::Of(Finish finish) {
  static std::array<Shared<Material>, std::size(Rows)> kept;
  // A reference, so that the assignment below fills the slot in the array and not a local copy.
  Shared<Material>& material = kept[static_cast<size_t>(finish)];
  if (!material) material = Make(Rows[static_cast<size_t>(finish)]);
  return material;
}

// Has an array of its own, because the result differs from what Of returns for the same finish.
// The first call also makes the ordinary material if nobody has asked for it yet. The same limits
// hold: Finish::Count must not be passed, and the result is shared.
Shared<Material> Finishes::Baked(Finish finish) {
  static std::array<Shared<Material>, std::size(Rows)> kept;
  Shared<Material>& material = kept[static_cast<size_t>(finish)];
  if (!material) {
    // Constructs a second material from the ordinary one instead of changing that in place, which
    // would alter every model that already wears it. What isn't overridden below carries over,
    // such as colours and detail picture.
    material = Shared<Material>::Make(*Of(finish));
    material->Set("_Baked", 1.0f);
    // Too far away to be seen: without them, all that is baked needs the same two programs.
    for (const char* const fine : {"_Wear", "_Grain"}) material->Set(fine, 0.0f);
  }
  // For Walnut, for example, this one has "_Baked" at 1 and "_Grain" at 0, while Of gives a
  // "_Grain" of 1.
  return material;
}
