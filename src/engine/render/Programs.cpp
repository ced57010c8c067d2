/*
 * Chooses, makes and feeds the programs that draw surfaces. What the surface, the view and the
 * quality ask for is packed into a number of 32 bits, which is the key under which a program is
 * kept and the source of its definitions. Begin() sets the view, Use() the surface, and Place()
 * one object's matrix and colour, in this order: the later ones read what the earlier ones left.
 * View and surface are kept as pointers, so they must stay where they are until the drawing is
 * done.
 */
#include "engine/render/Programs.h"

#include <epoxy/gl.h>

#include <cmath>
#include <glm/gtc/matrix_inverse.hpp>
#include <glm/gtc/type_ptr.hpp>

#include "engine/Text.h"
#include "engine/render/Graphics.h"
#include "engine/render/Occlusion.h"
#include "engine/render/ProgramBuilder.h"
#include "engine/render/Quality.h"
#include "engine/render/ShadowMap.h"
#include "engine/render/SurfaceSteps.h"
#include "engine/render/TextureStore.h"
#include "engine/render/VolumeStore.h"

namespace {

// Both the texture unit and the index into UnitNames, so the two lists must keep the same order.
enum Unit { Picture, LightMap, Camouflage, Reflection, Specular, Detail, Surroundings, Volume, Shadow };
constexpr const char* UnitNames[] = {"picture", "lightMap",     "camouflage", "reflection", "specular",
                                     "detail",  "surroundings", "volume",     "shadowMap"};

// One bit each; the lowest ones count the suns and the lamps.
enum Feature {
  // Bits 0 to 2 hold the number of suns and bits 3 to 5 that of the lamps, so the first feature is
  // bit 6.
  Textured = 6,
  Cutout,
  Blended,
  Lit,
  BothSides,
  LightMapped,
  Camouflaged,
  Reflecting,
  WithSpecular,
  Exposed,
  Hazy,
  Shadowed,
  Pooled,
  IsModelled,
  Detailed,
  SolidWood,
  Varied,
  Worn,
  Baked,
  Occluded,
  Mirroring,
  LitAtCorners,
  Swaying,
  IsSky,
  FeatureEnd
};
// In the order of Feature, from Textured on: TextOf() takes the name at the bit's number less 6.
constexpr const char* FeatureNames[] = {
    "TEXTURED", "CUTOUT",  "BLENDED", "LIT",      "BOTH_SIDES", "LIGHT_MAPPED",   "CAMOUFLAGED", "REFLECTING",
    "SPECULAR", "EXPOSED", "HAZY",    "SHADOWED", "POOLED",     "MODELLED",       "DETAILED",    "SOLID_WOOD",
    "VARIED",   "WORN",    "BAKED",   "OCCLUDED", "MIRRORING",  "LIT_AT_CORNERS", "SWAYING",     "SKY"};
static_assert(std::size(FeatureNames) == FeatureEnd - Textured && FeatureEnd <= 32);
// A count has three bits. With 8 suns the number would run over into the lamps' bits.
static_assert(ViewFacts::MostLights < 8);

constexpr std::uint32_t If(bool has, Feature feature) { return has ? 1u << feature : 0; }

void SetVector(int uniform, Vector3 value) { glUniform3f(uniform, value.x, value.y, value.z); }

}  // namespace

float LongestAxis(const Matrix4& place) {
  // The columns are where the unit axes end up, so their lengths are the scales: 1, 2 and 3 give
  // 3.
  const glm::mat3 axes(place);
  return std::max({glm::length(axes[0]), glm::length(axes[1]), glm::length(axes[2])});
}

Programs::Programs() {
  glGenBuffers(1, &viewBuffer_);
  // A ball's smaller copies are soft reflections, so they run into each other.
  glGenSamplers(1, &ballSampler_);
  // A sampler bound to a unit overrules the texture's own settings there, so the same texture can
  // be read differently elsewhere.
  glSamplerParameteri(ballSampler_, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
  glSamplerParameteri(ballSampler_, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glSamplerParameteri(ballSampler_, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glSamplerParameteri(ballSampler_, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

Programs::Features Programs::FeaturesOf(const Surface& surface, bool takesShadow,
                                        const Occlusion* occlusion) const {
  const Shader& shader = *surface.shader;
  // What shines by itself always has a picture, if only a white one: so the interface's programs do for it.
  Features features = If((surface.texture || !shader.lit) && !shader.modelled, Textured) |
                      If(shader.blend == Shader::Blend::Cutout, Cutout) | If(surface.IsBlended(), Blended) |
                      If(shader.isSky, IsSky);
  const bool mayMove = !shader.modelled || Quality::present.details;  // grass is one of these
  features |= If(surface.sway > 0 && view_->hasWind && mayMove, Swaying);
  // Leaving before the lights are counted gives unlit surfaces the same key whatever light the
  // view has.
  if (!shader.lit) return features;
  features |= If(true, Lit) | If(view_->isExposed, Exposed) | If(view_->hasHaze, Hazy) |
              If(surface.camouflage, Camouflaged);
  if (!surface.stuff.isBaked) {  // or the same programs do in the light of every place
    // Two suns and three lamps give 2 + 3 * 8 = 26.
    features |= static_cast<Features>(view_->suns) | static_cast<Features>(view_->lamps) << 3 |
                If(view_->hasShadows && takesShadow, Shadowed) | If(view_->hasPool, Pooled);
  }
  if (shader.modelled) return features | FeaturesOfStuff(surface, occlusion);
  return features | If(shader.bothSides, BothSides) | If(surface.lightMap, LightMapped) |
         If(surface.reflection, Reflecting) | If(surface.specular, WithSpecular);
}

Programs::Features Programs::FeaturesOfStuff(const Surface& surface, const Occlusion* occlusion) const {
  const Quality& quality = Quality::present;
  const Surface::Stuff& stuff = surface.stuff;
  const bool isOccluded = occlusion && quality.occlusion;
  Features features = If(true, IsModelled) | If(isOccluded, Occluded) | If(stuff.isBaked, Baked);
  // Weapons and what is mounted on them are ready for paint: the player doesn't wait when he puts it on.
  features |= If(occlusion, Camouflaged);
  if (stuff.Mirrors()) {
    const bool hasSurroundings = surface.reflection || view_->surroundings;
    features |= If(true, Mirroring) | If(hasSurroundings && quality.reflections, Reflecting);
  }
  // With neither, only a baked surface's corners differ, and there are far fewer of them than pixels.
  features |= If(stuff.isBaked && !quality.details && !quality.reflections, LitAtCorners);
  // What follows describes the detail picture, so without it the key stays smaller and more
  // surfaces share a program.
  if (!stuff.detail || !quality.details) return features;
  const bool isWood = stuff.grain != Surface::Stuff::Grain::None;
  // A model's worn and new metal share a program: making one takes longer than it ever saves.
  const bool isWorn = stuff.Mirrors() && !isWood && (stuff.wear > 0 || isOccluded);
  return features | If(true, Detailed) | If(isWood, SolidWood) | If(stuff.isVaried, Varied) |
         If(isWorn, Worn);
}

std::string Programs::TextOf(Features features) {
  // The reverse of the packing in FeaturesOf(): 26 gives 2 suns and 3 lamps.
  std::string text = fmt::format("#define SUNS {}\n#define LAMPS {}\n", features & 7, features >> 3 & 7);
  for (int i = Textured; i < FeatureEnd; ++i) {
    if (features >> i & 1) text += fmt::format("#define {}\n", FeatureNames[i - Textured]);
  }
  return text;
}

Programs::Program Programs::Build(const std::string& features) {
  // No other feature's name contains this word, so the text is enough to tell.
  const bool isModelled = Contains(features, "MODELLED");
  Program program;
  program.handle = BuildProgram(features, SurfaceSteps::Vertex(),
                                isModelled ? SurfaceSteps::ModelledPixel() : SurfaceSteps::PlainPixel());
  // glUniform1i below writes to the program in use, so this has to come first.
  glUseProgram(program.handle);
  // Block 0 is where Begin() binds the buffer with the view's facts.
  glUniformBlockBinding(program.handle, glGetUniformBlockIndex(program.handle, "View"), 0);
  const auto uniform = [&](const char* name) { return glGetUniformLocation(program.handle, name); };
  for (int unit = Picture; unit <= Shadow; ++unit) glUniform1i(uniform(UnitNames[unit]), unit);
  // A uniform that this combination doesn't have gets -1, which the context ignores when it is
  // set. So Use() and Place() needn't ask which ones exist.
  program.place = uniform("place");
  program.turn = uniform("turn");
  program.colour = uniform("colour");
  program.sway = uniform("sway");
  program.mapping = uniform("mapping");
  program.camouflageMapping = uniform("camouflageMapping");
  program.reflectionTurn = uniform("reflectionTurn");
  program.darkColour = uniform("darkColour");
  program.lightColour = uniform("lightColour");
  program.mirroredColour = uniform("mirroredColour");
  program.earth = uniform("earth");
  program.surface = uniform("surface");
  program.volumeFrom = uniform("volumeFrom");
  program.volumeScale = uniform("volumeScale");
  program.volumeCell = uniform("volumeCell");
  return program;
}

// Each takes more than a megabyte, and drivers make one that they have made before in little time. The few
// without light stay: the interface and effects may need them at any moment.
void Programs::ForgetUnused() {
  std::erase_if(all_, [&](const auto& each) {
    const auto& [features, program] = each;
    // At place 5, a program last used in place 3 stays, since 3 + 2 isn't less than 5; one last
    // used in place 2 goes.
    const bool isUnused = features & If(true, Lit) && program.usedIn + 2 < place_;
    if (isUnused) glDeleteProgram(program.handle);
    return isUnused;
  });
}

void Programs::Begin(const View& view, const ShadowMap& shadows) {
  view_ = &view;
  // Cleared before programs may be erased, as it points into the map. Adding programs later
  // doesn't move those that are there.
  present_ = nullptr;
  // place_ holds the new number by the time ForgetUnused() compares with it.
  if (std::exchange(place_, Graphics::placesLeft) != Graphics::placesLeft) ForgetUnused();
  // This also binds the buffer to the general target, which the next line fills. The facts must
  // lie in memory just as the shaders' block "View" expects them.
  glBindBufferBase(GL_UNIFORM_BUFFER, 0, viewBuffer_);
  glBufferData(GL_UNIFORM_BUFFER, sizeof view.facts, &view.facts, GL_STREAM_DRAW);
  if (view.hasShadows) shadows.Use(Shadow);
  // Holds for the unit, whichever ball is put there later.
  glBindSampler(Surroundings, ballSampler_);
}

void Programs::Use(const Surface& surface, bool takesShadow, const Occlusion* occlusion) {
  const Features features = FeaturesOf(surface, takesShadow, occlusion);
  auto found = all_.find(features);
  // The first use of a combination compiles and links here, in the middle of drawing.
  if (found == all_.end()) found = all_.emplace(features, Build(TextOf(features))).first;
  found->second.usedIn = place_;
  present_ = &found->second;
  surface_ = &surface;
  glUseProgram(present_->handle);
  glUniform1f(present_->sway, surface.sway);
  if (features & If(true, Camouflaged)) UseCamouflage(surface);
  // The features were chosen with the occlusion itself, since it makes a model ready for paint
  // even at a quality that doesn't show it. From here on it matters only if it is shown.
  if (surface.shader->modelled) return UseModelled(surface, Quality::present.occlusion ? occlusion : nullptr);
  UsePlain(surface);
}

// Reading no picture at all costs least.
void Programs::UseCamouflage(const Surface& surface) {
  if (surface.camouflage) return TextureStore::Use(*surface.camouflage, Camouflage);
  // A model with occlusion has the feature even without paint. The unit must not keep the picture
  // of the surface before it.
  glActiveTexture(GL_TEXTURE0 + Camouflage);
  glBindTexture(GL_TEXTURE_2D, 0);
}

void Programs::UsePlain(const Surface& surface) {
  // Scale and offset of the texture. For modelled surfaces Place() fills the same uniform with
  // other numbers.
  glUniform4f(present_->mapping, surface.scale.x, surface.scale.y, surface.offset.x, surface.offset.y);
  // An unlit surface has the feature Textured even without a picture, so white stands in and
  // leaves its colours as they are.
  TextureStore::Use(surface.texture ? *surface.texture : *white_, Picture);
  if (surface.lightMap) TextureStore::Use(*surface.lightMap, LightMap);
  if (surface.camouflage) {
    glUniform4f(present_->camouflageMapping, surface.camouflageScale.x, surface.camouflageScale.y,
                surface.blend, 0);
  }
  if (surface.reflection) {
    TextureStore::Use(*surface.reflection, Reflection);
    glUniformMatrix3fv(present_->reflectionTurn, 1, GL_FALSE, glm::value_ptr(surface.reflectionTurn));
  }
  if (surface.specular) TextureStore::Use(*surface.specular, Specular);
}

void Programs::UseModelled(const Surface& surface, const Occlusion* occlusion) {
  const Surface::Stuff& stuff = surface.stuff;
  const bool isDetailed = stuff.detail && Quality::present.details;
  // Without the detail picture nothing chooses between dark and light, so both become one mixture:
  // 0.2 and 0.6 at a shade of 0.5 give 0.4.
  const Vector3 everywhere = Lerp(stuff.dark, stuff.light, stuff.shade);
  SetVector(present_->darkColour, isDetailed ? stuff.dark : everywhere);
  SetVector(present_->lightColour, isDetailed ? stuff.light : everywhere);
  SetVector(present_->mirroredColour, stuff.mirrored);
  SetVector(present_->earth, stuff.earth);
  glUniform4f(present_->surface, stuff.roughness, stuff.bumps, stuff.wear, stuff.glow);
  if (stuff.detail) TextureStore::Use(*stuff.detail, Detail);
  const Vector2 repetitions = surface.camouflageScale / Surface::Stuff::CamouflageSize;
  // A blend of 0.5 gives 1 - 0.5^4, about 0.94, while 0 and 1 stay as they are. Without a
  // camouflage it is 0, which goes with the empty unit that UseCamouflage() leaves.
  const float painted = surface.camouflage ? 1 - std::pow(1 - surface.blend, 4.0f) : 0;  // a thin coat covers
  glUniform4f(present_->camouflageMapping, repetitions.x, repetitions.y, painted, 0);
  // The surface's own reflection goes before that of the surroundings. Place() must choose in the
  // same way, since it measures the same ball.
  if (const Texture* ball = surface.reflection ? surface.reflection : view_->surroundings) {
    TextureStore::Use(*ball, Surroundings);
    glUniformMatrix3fv(present_->reflectionTurn, 1, GL_FALSE, glm::value_ptr(surface.reflectionTurn));
  }
  if (occlusion) {
    VolumeStore::Use(*occlusion, Volume);
    SetVector(present_->volumeFrom, occlusion->from);
    // A box of size 2 with 8 cells along an axis gives a scale of 0.5 and cells of 0.25. Neither
    // the size nor the number of cells may be 0.
    SetVector(present_->volumeScale, 1.0f / occlusion->size);
    SetVector(present_->volumeCell, occlusion->size / Vector3(occlusion->x, occlusion->y, occlusion->z));
  }
}

void Programs::Place(const Matrix4& place, Colour colour) {
  glUniformMatrix4fv(present_->place, 1, GL_FALSE, glm::value_ptr(place));
  // Keeps normals at right angles to surfaces that are stretched unevenly: a scale of (2, 1, 1)
  // turns them by (0.5, 1, 1). Their length isn't kept, and a scale of 0 has no inverse.
  const glm::mat3 turn = glm::inverseTranspose(glm::mat3(place));
  glUniformMatrix3fv(present_->turn, 1, GL_FALSE, glm::value_ptr(turn));
  glUniform4f(present_->colour, colour.r, colour.g, colour.b, colour.a);
  if (!surface_->shader->modelled) return;
  const Surface::Stuff& stuff = surface_->stuff;
  const Texture* ball = surface_->reflection ? surface_->reflection : view_->surroundings;
  // A missing picture counts as 1 wide, which keeps the logarithm below finite and makes softest
  // 0. A ball 64 wide gives 6 - 1.7 = 4.3, between its copies of 4 and of 2 elements.
  const auto side = [](const Texture* texture) { return texture ? static_cast<float>(texture->Width()) : 1; };
  // How many elements of the detail picture are in a pixel at a distance of 1.
  const float elements = view_->pixelSize * side(stuff.detail) / (stuff.detailSize * LongestAxis(place));
  // Of the ball's copies, the roughest surfaces show one of 3 by 3 elements.
  const float softest = std::max(0.0f, std::log2(side(ball)) - 1.7f);
  const float upright = stuff.grain == Surface::Stuff::Grain::Upright ? 1 : 0;
  // This depends on the object's scale, so it is set here for each place and not once for the
  // surface.
  glUniform4f(present_->mapping, 1 / stuff.detailSize, elements, softest, upright);
}
