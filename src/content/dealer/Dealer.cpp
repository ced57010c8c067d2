#include "content/dealer/Dealer.h"

#include "content/dealer/CaseFoam.h"
#include "content/dealer/DealerCards.h"
#include "content/dealer/GunCase.h"
#include "content/dealer/ShopRoom.h"
#include "content/dealer/ThrownMoney.h"
#include "engine/audio/SoundListener.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/resources/Resources.h"
#include "store/dealer/DealerManager.h"

namespace {

Ref<SceneObject> Stand(std::string_view name, const Ref<SceneObject>& parent, Vector3 at,
                       Vector3 angles = {0, 0, 0}) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition(at);
  object->SetLocalAngles(angles);
  return object;
}

// The player walks around the counter and looks at its middle.
Ref<SceneObject> BuildShop(const std::string&) {
  constexpr float Arc = 7;
  const auto shop = NewObject();
  const auto manager = shop->Add<DealerManager>();
  manager->cameraOffset = {0, 1.68f, -4.85f};
  manager->rotationOffset = {31, 0, 0};
  shop->Add<DealerInputManager>();
  const auto pivot = Stand("CameraPivot", shop, {0, 0, -Arc});
  const auto target = Stand("CameraTarget", pivot, {0, 0.5f, Arc - 0.4f});
  const auto eye = Stand("DealerCamera", target, {0, 1.28f, 8.5f}, {8, 180, 0});
  eye->Retag("MainCamera");
  eye->Add<SoundListener>();
  const auto camera = eye->Add<Camera>();
  camera->nearPlane = 0.1f;
  camera->farPlane = 80;

  // They go with the player, so that every weapon is seen in the same light.
  const auto lamp = Stand("Lamp", pivot, {0, 0.4f, Arc});
  lamp->SetLocalRotation(LookRotation({-0.45f, -0.8f, -0.5f}));
  const auto key = lamp->Add<Light>();
  key->kind = Light::Kind::Sun;
  key->colour = {2.5f, 2.2f, 1.75f, 1};
  key->castsShadow = true;
  key->shadowReach = 3.4f;
  key->pool = 100;  // as good as everywhere; so weapons are drawn by the programs that the workbench needed
  const auto plain = Stand("Directional light", pivot, {0, 3, Arc}, {60, 200, 0})->Add<Light>();
  plain->kind = Light::Kind::Sun;
  plain->colour = {0.7f, 0.7f, 0.75f, 1};
  plain->object->SetActive(false);  // until the shop knows that weapons mirror nothing

  Stand("Cash Node", pivot, {1.5f, 0.03f, Arc + 0.95f});
  Stand("Coin Node", pivot, {-1.5f, 0.03f, Arc + 0.95f});
  ShopRoom::Build(shop)->SetLocalPosition({0, 0, -Arc});
  return shop;
}

}  // namespace

void Dealer::Register() {
  Resources::RegisterTemplate("Dealer/Dealer", BuildShop);
  GunCase::Register();
  CaseFoam::Register();
  DealerCards::Register();
  ThrownMoney::Register();
}
