/*
 * Gathers what can be seen in the world into a list of things, then draws that list for one camera
 * or a pile of them. The constructor first notes what fades, darkens or cuts off renderers from
 * above, since AddThings() reads those notes. Drawing picks and sorts the things for each camera
 * and hands them to the batches, solid ones before transparent ones. Number() condenses the same
 * list into a number that changes with what the cameras would show. Things point to meshes,
 * surfaces and sides, so these must stay in place as long as the list is used.
 */
#include "engine/render/SceneDrawing.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <array>
#include <functional>

#include "engine/animation/ParticleSystem.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/Brightness.h"
#include "engine/render/Camera.h"
#include "engine/render/Fingerprint.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/MeshBuffers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Opacity.h"
#include "engine/render/Opening.h"
#include "engine/render/Screen.h"
#include "engine/render/ShadowMap.h"
#include "engine/render/TextMesh.h"
#include "engine/render/TextureStore.h"

namespace {

// What drawing keeps in a context, and goes with it.
struct Tools {
  Batches batches;
  ShadowMap shadows;
};

Tools& PresentTools() {
  static std::unique_ptr<Tools> tools;
  static int context = 0;
  // The old number is swapped for the present one in the same step, so the tools are made once for
  // a context and again after it changes.
  if (std::exchange(context, Graphics::Context()) != Graphics::Context()) tools = std::make_unique<Tools>();
  return *tools;
}

Shared<Texture> SoftDot() {
  constexpr int Side = 32;
  std::vector<std::uint8_t> rgba;
  for (int i = 0; i < Side * Side; ++i) {
    // Turns pixels 0 to 31 into -1 to 1: pixel 0 gives 0 / 15.5 - 1 = -1, and pixel 31 gives 2 - 1
    // = 1.
    const Vector2 way = Vector2(i % Side, i / Side) / ((Side - 1) / 2.0f) - 1.0f;
    const int opacity = RoundHalfEven(255 * SmoothStep(1, 0, glm::length(way)));
    // The rim is white too and merely transparent, so a tint doesn't get a dark edge.
    rgba.insert(rgba.end(), {255, 255, 255, static_cast<std::uint8_t>(opacity)});
  }
  return Shared<Texture>::Make(Side, Side, std::move(rgba));
}

// In steps of a millimetre: sprites at one depth keep their order in the scene.
float DistanceFrom(const Camera& camera, Vector3 point) {
  // In an orthographic view a step sideways brings nothing nearer or farther, so only the way
  // along the camera's direction counts there.
  const Vector3 way = point - camera.object->Position();
  const float distance =
      camera.orthographic ? glm::dot(way, camera.object->ForwardDirection()) : glm::length(way);
  return std::round(distance * 1000) / 1000;
}

}  // namespace

SceneDrawing::SceneDrawing() {
  // Without a context there is no lighting_ and the list stays empty. Draw() asks again before it
  // uses either.
  if (!Graphics::IsOpen()) return;
  lighting_ = std::make_unique<Lighting>();
  LookAbove();
  for (const Ref<MeshRenderer>& renderer : FindAll<MeshRenderer>()) {
    if (renderer->IsEnabled() && renderer->mesh) AddThings(*renderer);
  }
  for (const Ref<ParticleSystem>& system : FindAll<ParticleSystem>()) AddParticles(*system);
}

void SceneDrawing::LookAbove() {
  for (const Ref<Opacity>& opacity : FindAll<Opacity>()) {
    if (opacity->Value() == 1) continue;
    for (const Ref<MeshRenderer>& renderer : opacity->object->GetAllBelow<MeshRenderer>(false)) {
      // Multiplied, so the order in which nested ones are found doesn't matter.
      above_[renderer.Get()].opacity *= opacity->Value();
    }
  }
  for (const Ref<Brightness>& brightness : FindAll<Brightness>()) {
    if (brightness->Value() == 1) continue;
    for (const Ref<MeshRenderer>& renderer : brightness->object->GetAllBelow<MeshRenderer>(false)) {
      if (renderer->SharedMaterial() == TextMesh::FontMaterial()) continue;
      above_[renderer.Get()].brightness *= brightness->Value();
    }
  }
  for (const Ref<Opening>& opening : FindAll<Opening>()) {  // outer ones first
    // The address of this element is kept below, so sides_ must be a container that doesn't move
    // its elements when it grows.
    const std::vector<Vector4>& sides = sides_.emplace_back(opening->Sides());
    for (const Ref<MeshRenderer>& renderer : opening->object->GetAllBelow<MeshRenderer>(false)) {
      // Replaced, not joined: Sides() of an inner opening already has the planes of the outer
      // ones. This is why the outer ones must come first.
      above_[renderer.Get()].sides = &sides;
    }
  }
}

const Surface& SceneDrawing::SurfaceOf(const Material& material) {
  // One surface for each material, made when first asked for. Sorting compares surfaces by
  // address, so things with the same material count as looking alike.
  return surfaces_.try_emplace(&material, material).first->second;
}

void SceneDrawing::AddThings(const MeshRenderer& renderer) {
  // Static because surfaces_ goes by a material's address, which must stay valid.
  static const Material plain;
  const Mesh &mesh = *renderer.mesh, &shadow = renderer.shadow ? *renderer.shadow : mesh;
  const auto& materials = renderer.SharedMaterials();
  const Matrix4 place = renderer.inWorldSpace ? Matrix4(1) : renderer.object->ToWorldMatrix();
  const auto found = above_.find(&renderer);
  const Above above = found == above_.end() ? Above() : found->second;
  const Colour colour =
      renderer.colour * Colour(above.brightness, above.brightness, above.brightness, above.opacity);
  const auto end = static_cast<std::uint32_t>(mesh.triangles.size());
  std::uint32_t from = 0;
  // Two further parts make three parts in all: starts at 6 and 12 in 18 corners give 0 to 6, 6 to
  // 12 and 12 to 18. A start beyond the end is cut to it, and AddThing() drops the empty rest.
  for (size_t part = 0; part <= mesh.furtherParts.size(); ++part) {
    const std::uint32_t to = part == mesh.furtherParts.size() ? end : std::min(mesh.furtherParts[part], end);
    const auto material = materials.empty() ? nullptr : materials[std::min(part, materials.size() - 1)];
    const Surface& surface = SurfaceOf(material ? *material : plain);
    AddThing({&mesh, from, to, &surface, place, colour, above.sides, renderer.takesShadow},
             renderer.object->layer, renderer.castsShadow ? &shadow : nullptr);
    from = to;
  }
}

// A renderer without a mesh beside them says how they look.
void SceneDrawing::AddParticles(const ParticleSystem& system) {
  static const Material glow("Sprite", SoftDot());
  const Ref<MeshRenderer> renderer = system.object->Get<MeshRenderer>();
  const bool hasLook = renderer && !renderer->mesh;
  // Switching off the renderer that gives the look hides the particles too.
  if (hasLook && !renderer->IsEnabled()) return;
  const std::vector<Particle> living = system.Living();
  if (living.empty()) return;
  // Things keep the mesh's address, so it is allocated by itself and stays put when the list
  // grows.
  Mesh& mesh = *particles_.emplace_back(std::make_unique<Mesh>());
  // Light is taken once, at the system's own place, and holds for all its particles.
  Colour tint = system.shines ? Colour() : lighting_->OnDust(system.object->Position());
  // What LookAbove() noted belongs to renderers, and a system may have none, so its opacity is
  // found by going up from the object.
  tint.a = Opacity::Of(*system.object);
  for (const Particle& particle : living) {
    mesh.AddBillboard(particle.place, particle.size, particle.colour * tint);
  }
  const Shared<Material> material = hasLook ? renderer->SharedMaterial() : nullptr;
  const auto end = static_cast<std::uint32_t>(mesh.triangles.size());
  const Surface& surface = SurfaceOf(material ? *material : glow);
  // The billboards are already places in the world, hence the matrix that changes nothing.
  AddThing({&mesh, 0, end, &surface, Matrix4(1), hasLook ? renderer->colour : Colour(), nullptr},
           system.object->layer, nullptr);
}

void SceneDrawing::AddThing(const Batches::Thing& added, int layer, const Mesh* shadow) {
  const MeshBuffers& facts = MeshBuffers::Of(*added.mesh);
  const Colour colour = added.colour * added.surface->colour;
  // An index beyond the vertices would read outside the buffer, so such a mesh isn't drawn at all.
  // An opacity of 0 drops only blended things, as it doesn't hide solid ones.
  if (added.from >= added.to || !facts.isWhole || (added.surface->IsBlended() && colour.a <= 0)) return;
  const Surface& surface = *added.surface;
  // Casters are passed on without the sides that cut them off, so a thing in an opening would cast
  // the shadow of its whole mesh.
  const bool castsShadow = shadow && MeshBuffers::Of(*shadow).isWhole && surface.shader->lit &&
                           !surface.IsBlended() && !surface.stuff.isBaked && !added.mesh->facesCamera &&
                           !added.sides;
  // The radius grows with the longest axis, so the sphere still holds a mesh that is stretched
  // unevenly: radius 2 at a scale of (1, 3, 1) becomes 6.
  Thing thing{added, layer, castsShadow ? shadow : nullptr, Vector3(added.place * Vector4(facts.centre, 1)),
              facts.radius * LongestAxis(added.place)};
  // From here on the colour includes the surface's, for drawing as well as for Number().
  thing.colour = colour;
  // Openings are the same for all cameras, so what lies wholly outside is left out once and for
  // all.
  if (!thing.sides || Touch(*thing.sides, thing.centre, thing.radius)) things_.push_back(thing);
}

bool SceneDrawing::Thing::IsSeenBy(const Camera& camera, const ViewSides& view) const {
  // The range is checked first because a layer outside it has no bit among the 32.
  const bool isOnLayer = layer >= 0 && layer < 32 && (camera.layers & OnlyLayer(layer));
  return isOnLayer && view.Touch(centre, radius);
}

void SceneDrawing::Thing::AddTo(Fingerprint& all) const {
  // The number of the buffers stands for the vertices, so a change in place counts only after
  // Changed(). The particles' meshes are new in every SceneDrawing and get new numbers, so visible
  // particles count as a change.
  all.Add(MeshBuffers::Of(*mesh).number, from, to, surface->Number(), place, colour, takesShadow,
          mesh->occlusion.Get());
  if (!sides) return;
  for (const Vector4& side : *sides) all.Add(side);
}

std::uint64_t SceneDrawing::Number(std::span<const Ref<Camera>> cameras) const {
  Fingerprint all;
  bool showsShadows = false;
  for (const Ref<Camera>& camera : cameras) {
    const View view = lighting_->SeenBy(*camera, Screen::height);
    all.Add(view.facts, view.suns, view.lamps, view.isExposed, view.hasHaze, view.hasPool, view.hasShadows,
            view.surroundings ? view.surroundings->Number() : 0,
            camera->target ? camera->target->Number() : 0, camera->rect, camera->clear, camera->background,
            lighting_->background);
    const ViewSides sides(view.facts.toPicture);
    for (const Thing& thing : things_) {
      if (thing.IsSeenBy(*camera, sides)) thing.AddTo(all);
    }
    showsShadows |= view.hasShadows;
  }
  // Something out of sight can still throw its shadow into the picture. So once a camera shows
  // shadows, all that cast them count, seen or not.
  for (const Thing& thing : things_) {
    if (!showsShadows || !thing.shadow) continue;
    thing.AddTo(all);
    all.Add(MeshBuffers::Of(*thing.shadow).number);
  }
  return all.Value();
}

void SceneDrawing::Draw(const Camera& camera) {
  if (!Graphics::IsOpen()) return;
  // A camera without a target of its own draws into the common picture.
  const Shared<Texture> picture = camera.target ? camera.target : Graphics::Picture();
  TextureStore::DrawInto(*picture);
  Draw(std::array{&camera}, picture->Width(), picture->Height());
}

void SceneDrawing::Draw(std::span<const Camera* const> pile, int pixelsWide, int pixelsHigh) {
  // The pile must not be empty. Its lowest camera decides the part of the picture and how it is
  // cleared, for all of them.
  const Camera& lowest = *pile.front();
  if (lowest.rect[2] <= 0 || lowest.rect[3] <= 0) return;
  const auto part = [](float of, int size) { return RoundHalfEven(of * static_cast<float>(size)); };
  const int left = part(lowest.rect[0], pixelsWide), bottom = part(lowest.rect[1], pixelsHigh);
  const int width = part(lowest.rect[2], pixelsWide), height = part(lowest.rect[3], pixelsHigh);
  // Before the viewport is set, since UpdateShadows() puts back only what is drawn into.
  UpdateShadows();
  glViewport(left, bottom, width, height);
  // Clearing ignores the viewport but keeps to this, so the rest of the picture is spared.
  glScissor(left, bottom, width, height);
  glEnable(GL_SCISSOR_TEST);
  Clear(lowest);
  glEnable(GL_DEPTH_TEST);

  // What is solid from the top down, so that nothing is coloured that something covers. Each camera has a
  // range of depths of its own, the lowest one nearly all.
  auto& [batches, shadows] = PresentTools();
  // With three cameras the top one gets depths 0 to 0.05, the next 0.05 to 0.1 and the lowest 0.1
  // to 1, so upper things cover lower ones at any distance.
  constexpr float Range = 0.05f;
  std::vector<Seen> all;
  for (const Camera* camera : pile) all.push_back(SeenBy(*camera, height));
  const auto draw = [&](size_t i, const std::vector<const Thing*>& things) {
    const float from = Range * static_cast<float>(all.size() - 1 - i);
    glDepthRangef(from, i == 0 ? 1 : from + Range);
    batches.Begin(all[i].view, shadows);
    for (const Thing* thing : things) batches.Add(*thing);
    batches.Draw();
  };
  // The condition counts down before the body runs, so i goes from the last camera to 0 and the
  // unsigned number doesn't wrap round. The transparent things follow from the bottom up, as they
  // must mix with what is already behind them.
  for (size_t i = all.size(); i-- > 0;) draw(i, all[i].solid);
  for (size_t i = 0; i < all.size(); ++i) draw(i, all[i].blended);
  glDepthRangef(0, 1);
  glDisable(GL_SCISSOR_TEST);
}

void SceneDrawing::Clear(const Camera& camera) const {
  // The colours stay, so the camera draws over what the picture already shows.
  if (camera.clear == Camera::Clear::Depth) return glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
  const Colour colour = camera.clear == Camera::Clear::Sky ? lighting_->background : camera.background;
  glClearColor(colour.r, colour.g, colour.b, colour.a);
  glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

// Once for all cameras, and it leaves what is drawn into as it was.
void SceneDrawing::UpdateShadows() {
  // Yields the earlier value, so every call after the first ends here, even when no sun was found.
  if (std::exchange(hasShadows_, true)) return;
  const Ref<Light> sun = lighting_->ShadowSun();
  if (!sun) return;
  std::vector<ShadowMap::Caster> casters;
  for (const Thing& thing : things_) {
    if (!thing.shadow) continue;
    // The bounds of a part are indices into the drawn mesh and mean nothing in another one, so a
    // separate shadow mesh is cast whole.
    const bool isOther = thing.shadow != thing.mesh;
    const auto end = static_cast<std::uint32_t>(thing.shadow->triangles.size());
    casters.push_back({thing.shadow, isOther ? 0 : thing.from, isOther ? end : thing.to, thing.place,
                       thing.centre, thing.radius});
  }
  int drawnInto = 0;
  glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &drawnInto);
  PresentTools().shadows.Update(*sun, casters);
  glBindFramebuffer(GL_FRAMEBUFFER, static_cast<unsigned>(drawnInto));
}

// What is solid: holes, then the nearest first, so that little is painted over; what is large reaches far and
// comes late, then the ground, which costs most and lies under all that stands on it, and last the sky. Plain
// things go by surface, since those that look alike are drawn as one. Of the transparent, the farthest comes
// first.
SceneDrawing::Seen SceneDrawing::SeenBy(const Camera& camera, int pictureHeight) {
  Seen seen{lighting_->SeenBy(camera, pictureHeight), {}, {}};
  const ViewSides sides(seen.view.facts.toPicture);
  for (Thing& thing : things_) {
    if (!thing.IsSeenBy(camera, sides)) continue;
    // The distance is kept in the thing itself and the next camera overwrites it, so both lists
    // must be sorted before this method returns.
    thing.distance = DistanceFrom(camera, thing.centre);
    (thing.surface->IsBlended() ? seen.blended : seen.solid).push_back(&thing);
  }
  // Something 10 away with a radius of 8 counts as 14 and comes after something 12 away with a
  // radius of 1, which counts as 12.5.
  const auto reach = [](const Thing* thing) { return thing->distance + thing->radius / 2; };
  std::unordered_map<const Surface*, float> nearest;
  for (const Thing* thing : seen.solid) {
    float& value = nearest.try_emplace(thing->surface, reach(thing)).first->second;
    // The nearest thing of a surface decides when all that share it are drawn, which keeps them
    // side by side.
    value = std::min(value, reach(thing));
  }
  std::ranges::stable_sort(seen.solid, {}, [&](const Thing* thing) {
    const Shader& shader = *thing->surface->shader;
    const bool isGround = thing->surface->stuff.isVaried && !thing->shadow;
    const int late = shader.isSky ? 2 : isGround ? 1 : 0;
    const float first = shader.modelled ? reach(thing) : nearest[thing->surface];
    // Compared from left to right, and false comes before true, so holes lead. The surface's
    // address separates two surfaces that are equally near, and within one the nearer things come
    // first.
    return std::tuple(shader.blend != Shader::Blend::Hole, late, first, thing->surface, reach(thing));
  });
  // Stable, so those at the same rounded distance keep the order of the scene.
  std::ranges::stable_sort(seen.blended, std::greater(), &Thing::distance);
  return seen;
}
