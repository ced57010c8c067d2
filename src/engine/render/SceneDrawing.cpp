#include "engine/render/SceneDrawing.h"

#include <epoxy/gl.h>

#include <algorithm>

#include "engine/animation/ParticleSystem.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshBuffers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Opacity.h"
#include "engine/render/Opening.h"
#include "engine/render/Sky.h"
#include "engine/render/TextureStore.h"

namespace {

// Those of a context go with it.
Batches& PresentBatches() {
  static std::unique_ptr<Batches> batches;
  static int context = 0;
  if (std::exchange(context, Graphics::Context()) != Graphics::Context())
    batches = std::make_unique<Batches>();
  return *batches;
}

// Whether some of a ball lies within all planes.
bool Touch(std::span<const Vector4> planes, Vector3 centre, float radius) {
  return std::ranges::all_of(
      planes, [&](const Vector4& plane) { return glm::dot(plane, Vector4(centre, 1)) > -radius; });
}

// The sides of the view, each a plane that points inwards.
struct ViewSides {
  explicit ViewSides(const Matrix4& toPicture) {
    const Matrix4 rows = glm::transpose(toPicture);
    for (int i = 0; i < 3; ++i) {
      planes[2 * i] = rows[3] + rows[i];
      planes[2 * i + 1] = rows[3] - rows[i];
    }
    for (Vector4& plane : planes) plane /= glm::length(Vector3(plane));
  }

  bool Touch(Vector3 centre, float radius) const { return ::Touch(planes, centre, radius); }

  Vector4 planes[6];
};

Shared<Texture> SoftDot() {
  constexpr int Side = 32;
  std::vector<std::uint8_t> rgba;
  for (int i = 0; i < Side * Side; ++i) {
    const Vector2 way = Vector2(i % Side, i / Side) / ((Side - 1) / 2.0f) - 1.0f;
    const int opacity = RoundHalfEven(255 * SmoothStep(1, 0, glm::length(way)));
    rgba.insert(rgba.end(), {255, 255, 255, static_cast<std::uint8_t>(opacity)});
  }
  return Shared<Texture>::Make(Side, Side, std::move(rgba));
}

// In steps of a millimetre: sprites at one depth keep their order in the scene.
float DistanceFrom(const Camera& camera, Vector3 point) {
  const Vector3 way = point - camera.object->Position();
  const float distance =
      camera.orthographic ? glm::dot(way, camera.object->ForwardDirection()) : glm::length(way);
  return std::round(distance * 1000) / 1000;
}

}  // namespace

SceneDrawing::SceneDrawing() : sky_(Sky::Day), ambient_(Sky::DayAmbient) {
  if (!Graphics::IsOpen()) return;
  LookAbove();
  for (const Ref<MeshRenderer>& renderer : FindAll<MeshRenderer>()) {
    if (renderer->IsEnabled() && renderer->mesh) AddThings(*renderer);
  }
  for (const Ref<ParticleSystem>& system : FindAll<ParticleSystem>()) AddParticles(*system);
  for (const Ref<Light>& light : FindAll<Light>()) {
    if (light->IsEnabled() && light->intensity > 0) lights_.push_back(light);
  }
  if (const Ref<Sky> sky = FindFirst<Sky>()) {
    sky_ = sky->colour;
    ambient_ = sky->ambient;
  }
}

void SceneDrawing::LookAbove() {
  for (const Ref<Opacity>& opacity : FindAll<Opacity>()) {
    if (opacity->Value() == 1) continue;
    for (const Ref<MeshRenderer>& renderer : opacity->object->GetAllBelow<MeshRenderer>(false)) {
      above_[renderer.Get()].opacity *= opacity->Value();
    }
  }
  for (const Ref<Opening>& opening : FindAll<Opening>()) {  // outer ones first
    const std::vector<Vector4>& sides = sides_.emplace_back(opening->Sides());
    for (const Ref<MeshRenderer>& renderer : opening->object->GetAllBelow<MeshRenderer>(false)) {
      above_[renderer.Get()].sides = &sides;
    }
  }
}

const Surface& SceneDrawing::SurfaceOf(const Material& material) {
  return surfaces_.try_emplace(&material, material).first->second;
}

void SceneDrawing::AddThings(const MeshRenderer& renderer) {
  static const Material plain;
  const Mesh& mesh = *renderer.mesh;
  const auto& materials = renderer.SharedMaterials();
  const Matrix4 place = renderer.inWorldSpace ? Matrix4(1) : renderer.object->ToWorldMatrix();
  const auto found = above_.find(&renderer);
  const Above above = found == above_.end() ? Above() : found->second;
  Colour colour = renderer.colour;
  colour.a *= above.opacity;
  const auto end = static_cast<std::uint32_t>(mesh.triangles.size());
  std::uint32_t from = 0;
  for (size_t part = 0; part <= mesh.furtherParts.size(); ++part) {
    const std::uint32_t to = part == mesh.furtherParts.size() ? end : std::min(mesh.furtherParts[part], end);
    const auto material = materials.empty() ? nullptr : materials[std::min(part, materials.size() - 1)];
    const Surface& surface = SurfaceOf(material ? *material : plain);
    AddThing({&mesh, from, to, &surface, place, colour, above.sides}, renderer.object->layer);
    from = to;
  }
}

// A renderer without a mesh beside them says how they look.
void SceneDrawing::AddParticles(const ParticleSystem& system) {
  static const Material glow("Sprite", SoftDot());
  const Ref<MeshRenderer> renderer = system.object->Get<MeshRenderer>();
  const bool hasLook = renderer && !renderer->mesh;
  if (hasLook && !renderer->IsEnabled()) return;
  const std::vector<Particle> living = system.Living();
  if (living.empty()) return;
  Mesh& mesh = *particles_.emplace_back(std::make_unique<Mesh>());
  for (const Particle& particle : living) {
    mesh.AddBillboard(particle.place, particle.size, particle.colour);
  }
  const Shared<Material> material = hasLook ? renderer->SharedMaterial() : nullptr;
  const auto end = static_cast<std::uint32_t>(mesh.triangles.size());
  const Surface& surface = SurfaceOf(material ? *material : glow);
  AddThing({&mesh, 0, end, &surface, Matrix4(1), hasLook ? renderer->colour : Colour(), nullptr},
           system.object->layer);
}

void SceneDrawing::AddThing(const Batches::Thing& added, int layer) {
  const MeshBuffers& facts = MeshBuffers::Of(*added.mesh);
  const Colour colour = added.colour * added.surface->colour;
  if (added.from >= added.to || !facts.isWhole || (added.surface->IsBlended() && colour.a <= 0)) return;
  const glm::mat3 axes(added.place);
  const float scale = std::max({glm::length(axes[0]), glm::length(axes[1]), glm::length(axes[2])});
  Thing thing{added, layer, Vector3(added.place * Vector4(facts.centre, 1)), facts.radius * scale};
  thing.colour = colour;
  if (!thing.sides || Touch(*thing.sides, thing.centre, thing.radius)) things_.push_back(thing);
}

void SceneDrawing::Draw(const Camera& camera) {
  const Shared<Texture> picture = camera.target ? camera.target : Graphics::Picture();
  if (!Graphics::IsOpen() || camera.rect[2] <= 0 || camera.rect[3] <= 0) return;
  TextureStore::DrawInto(*picture);
  const auto part = [](float of, int size) { return RoundHalfEven(of * static_cast<float>(size)); };
  const int left = part(camera.rect[0], picture->Width()), bottom = part(camera.rect[1], picture->Height());
  const int width = part(camera.rect[2], picture->Width()), height = part(camera.rect[3], picture->Height());
  glViewport(left, bottom, width, height);
  glScissor(left, bottom, width, height);
  glEnable(GL_SCISSOR_TEST);
  Clear(camera);
  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);

  const Lighting lighting = LightFor(camera);
  Batches& batches = PresentBatches();
  batches.Begin(lighting.view, lighting.suns, lighting.lamps, camera.object->RightDirection(),
                camera.object->UpDirection());
  for (const Thing* thing : InOrder(camera, lighting.view.toPicture)) batches.Add(*thing);
  batches.Draw();
  glDisable(GL_SCISSOR_TEST);
}

void SceneDrawing::Clear(const Camera& camera) const {
  if (camera.clear == Camera::Clear::Nothing) return;
  if (camera.clear == Camera::Clear::Depth) return glClear(GL_DEPTH_BUFFER_BIT);
  const Colour colour = camera.clear == Camera::Clear::Sky ? sky_ : camera.background;
  glClearColor(colour.r, colour.g, colour.b, colour.a);
  glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

SceneDrawing::Lighting SceneDrawing::LightFor(const Camera& camera) const {
  Lighting result;
  ViewFacts& view = result.view;
  const Vector3 eye = camera.object->Position();
  view.toPicture = camera.ProjectionMatrix() * camera.ViewMatrix();
  view.eye = Vector4(eye, 1);
  view.ambient = {ambient_.r, ambient_.g, ambient_.b, 1};

  const ViewSides sides(view.toPicture);
  std::vector<Ref<Light>> shining;
  std::ranges::copy_if(lights_, std::back_inserter(shining), [&](const Ref<Light>& light) {
    return light->kind == Light::Kind::Sun || sides.Touch(light->object->Position(), light->range);
  });
  std::ranges::stable_sort(shining, {}, [&](const Ref<Light>& light) {
    return light->kind == Light::Kind::Sun ? -1 : glm::distance(light->object->Position(), eye);
  });
  if (shining.size() > ViewFacts::MostLights) shining.resize(ViewFacts::MostLights);

  for (size_t i = 0; i < shining.size(); ++i) {
    const Light& light = *shining[i];
    const Vector3 way = light.object->ForwardDirection();
    const Colour colour = light.colour;
    view.colours[i] = Vector4(colour.r, colour.g, colour.b, 0) * light.intensity;
    if (light.kind == Light::Kind::Sun) {
      ++result.suns;
      view.places[i] = Vector4(-way, 0);
      continue;
    }
    ++result.lamps;
    const float range = std::max(light.range, 0.01f);
    view.places[i] = Vector4(light.object->Position(), 1 / (range * range));
    const bool isSpot = light.kind == Light::Kind::Spot;
    view.ways[i] = Vector4(way, isSpot ? std::cos(glm::radians(light.spotAngle) / 2) : -2);
    view.colours[i].w = isSpot ? 10 : 1;
  }
  return result;
}

// What the camera sees: the opaque by surface, the nearest first, so that little is painted over; then the
// transparent, the farthest first.
std::vector<SceneDrawing::Thing*> SceneDrawing::InOrder(const Camera& camera, const Matrix4& toPicture) {
  const ViewSides sides(toPicture);
  std::vector<Thing*> seen;
  for (Thing& thing : things_) {
    const bool isOnLayer = thing.layer >= 0 && thing.layer < 32 && (camera.layers & OnlyLayer(thing.layer));
    if (!isOnLayer || !sides.Touch(thing.centre, thing.radius)) continue;
    thing.distance = DistanceFrom(camera, thing.centre);
    seen.push_back(&thing);
  }
  const auto blended =
      std::ranges::stable_partition(seen, [](const Thing* thing) { return !thing->surface->IsBlended(); });
  std::ranges::stable_sort(seen.begin(), blended.begin(), [](const Thing* a, const Thing* b) {
    if (a->surface != b->surface) return std::less<>()(a->surface, b->surface);
    return a->distance < b->distance;
  });
  std::ranges::stable_sort(blended, [](const Thing* a, const Thing* b) { return a->distance > b->distance; });
  return seen;
}
