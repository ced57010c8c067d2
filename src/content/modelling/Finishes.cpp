#include "content/modelling/Finishes.h"

#include <array>

#include "content/modelling/DetailPictures.h"

namespace {

enum Grain { NoGrain = 0, AlongWeapon = 1, Upright = 2 };

struct Row {
  Finish finish;
  const char* name;
  Colour dark, light;  // as light, not as shown
  Colour mirrored;
  float roughness;
  Detail detail;
  float size;  // of one repetition, in game units
  float bumps, wear = 0;
  Grain grain = NoGrain;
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
    {Finish::Walnut,     "Walnut",     {.016f, .0045f, .002f}, {.185f, .060f, .019f}, {.035f, .035f, .035f}, .40f, Detail::Wood,     1.2f, .12f, 0, AlongWeapon},
    {Finish::GripWood,   "GripWood",   {.016f, .0045f, .002f}, {.185f, .060f, .019f}, {.035f, .035f, .035f}, .42f, Detail::Wood,     1.0f, .12f, 0, Upright},
    {Finish::Brass,      "Brass",      {.050f, .030f, .010f}, {.080f, .050f, .015f}, {.780f, .560f, .240f}, .26f, Detail::Brushed,   .30f, .08f},
    {Finish::Copper,     "Copper",     {.050f, .020f, .010f}, {.080f, .030f, .020f}, {.750f, .400f, .250f}, .28f, Detail::Brushed,   .30f, .08f},
    {Finish::Bore,       "Bore",       {.002f, .002f, .002f}, {.004f, .004f, .004f}, {.010f, .010f, .010f}, .70f, Detail::Plain,     .50f, .00f},
    {Finish::RedPlastic, "RedPlastic", {.300f, .015f, .012f}, {.420f, .025f, .020f}, {.040f, .040f, .040f}, .35f, Detail::Cast,      .50f, .10f},
    {Finish::RedPaint,   "RedPaint",   {.620f, .030f, .012f}, {.700f, .040f, .016f}, {.040f, .040f, .040f}, .45f, Detail::Plain,     .50f, .00f},
    {Finish::WhitePaint, "WhitePaint", {.620f, .620f, .580f}, {.720f, .720f, .680f}, {.040f, .040f, .040f}, .50f, Detail::Plain,     .50f, .00f},
    {Finish::Bench,      "Bench",      {.010f, .005f, .003f}, {.115f, .055f, .027f}, {.040f, .040f, .040f}, .75f, Detail::Planks,    3.0f, .30f},
    {Finish::Mat,        "Mat",        {.005f, .008f, .007f}, {.044f, .058f, .050f}, {.020f, .020f, .020f}, .95f, Detail::Cloth,     1.3f, .30f},
};
// clang-format on
static_assert(std::size(Rows) == static_cast<size_t>(Finish::Count));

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
  material->Set("_Grain", static_cast<float>(row.grain));
  return material;
}

}  // namespace

Shared<Material> Finishes::Of(Finish finish) {
  static std::array<Shared<Material>, std::size(Rows)> kept;
  Shared<Material>& material = kept[static_cast<size_t>(finish)];
  if (!material) material = Make(Rows[static_cast<size_t>(finish)]);
  return material;
}
