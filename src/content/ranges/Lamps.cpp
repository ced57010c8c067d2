#include "content/ranges/Lamps.h"

#include <map>

#include "content/places/Stage.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/TorchSwapper.h"
#include "targets/RangeExtrasHandler.h"

namespace {

constexpr ParticleSettings Sparks{.playsByItself = false,
                                  .duration = 0.3f,
                                  .burst = 40,
                                  .lifetime = 0.7f,
                                  .speed = 3,
                                  .spread = 110,
                                  .gravity = 9,
                                  .size = 0.05f,
                                  .sizeAtEnd = 0.01f,
                                  .colour = {1, 0.9f, 0.6f, 1},
                                  .colourAtEnd = {1, 0.4f, 0.1f, 0}};

// Held beside the weapon, wherever the player looks.
class HeldTorch final : public Component {
 public:
  void LateFrame() override {
    const auto view = Camera::Main();
    if (!view) return;
    object->SetRotation(view->object->Rotation());
    object->SetPosition(view->object->ToWorld({0.15f, -0.2f, 0.1f}));
  }
};

}  // namespace

void Lamps::MakeShootable(const Ref<SceneObject>& object, const std::string& what, Vector3 size) {
  object->Retag("RangeExtra");
  const auto collider = object->Add<BoxCollider>();
  collider->SetSize(size);
  const auto sparks = NewObject("Sparks", object->Parent());  // outlive the lamp
  sparks->SetPosition(object->Position());
  sparks->SetRotation(LookRotation(-Up, Forward));
  const auto effect = sparks->Add<ParticleSystem>();
  static_cast<ParticleSettings&>(*effect) = Sparks;
  const auto handler = object->Add<RangeExtrasHandler>();
  handler->miscInfo = what;
  handler->particleEffect = effect;
  handler->audioClip = Resources::Load<Sound>(what == "alarm" ? "Audio/Buzzer" : "Audio/Hits/Glass");
}

void Lamps::AddNight(const Ref<SceneObject>& range, Colour sky, Colour ambient, float exposure) {
  const auto night = Stage::AddSky(range, "Night", nullptr);
  night->colour = sky;
  night->ambient = ambient;
  night->exposure = exposure;

  const auto torch = NewObject("Torch", range);
  const auto light = torch->Add<Light>();
  light->kind = Light::Kind::Spot;
  light->colour = {2.6f, 2.5f, 2.2f, 1};
  light->range = 49;
  light->spotAngle = 46;
  light->SetEnabled(false);
  torch->Add<TorchSwapper>()->torchLight = true;
  torch->Add<HeldTorch>();
}

void Lamps::SwapByTorch(const Ref<SceneObject>& place, ByTorch look) {
  static std::map<std::pair<ByTorch, const Material*>, Shared<Material>> kept;
  for (const auto& renderer : place->GetAllBelow<MeshRenderer>()) {
    const auto byDay = renderer->SharedMaterial();
    const auto [found, isNew] = kept.try_emplace({look, byDay.Get()});
    if (isNew) found->second = look(*byDay);
    if (found->second) renderer->object->Add<TorchSwapper>()->torchMaterials = {found->second};
  }
}
