// weapon_picture FILE.png NAME...: draws one weapon from its sides and from above, or several side by side in
// the same scale. "MP5A3:Up_1Scope=MP5Mount,A_UPRail1Up_1Scope=ACOG" draws one as the simulator assembles it,
// with things mounted on its points, and "pRail/P_ACOG" any template.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "MountedItem.h"
#include "catalogue/Catalogue.h"
#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/Content.h"
#include "content/armoury/Measures.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "economy/TimegateController.h"
#include "economy/WeaponRatings.h"
#include "engine/Loop.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "profile/Player.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

Bounds SizeOf(const Ref<SceneObject>& shown) {
  Bounds bounds;
  for (const auto& renderer : shown->GetAllBelow<MeshRenderer>(false)) {
    constexpr float Away = 100;  // where sights leave dots that nobody sees
    const bool isAway = glm::length(renderer->object->Position()) > Away;
    if (!renderer->mesh || !renderer->IsEnabled() || isAway) continue;
    for (const Mesh::Vertex& vertex : renderer->mesh->vertices) {
      bounds.Take(shown->ToLocal(renderer->object->ToWorld(vertex.position)));
    }
  }
  return bounds;
}

// "point=item,point=item"
void Mount(std::string_view items) {
  while (!items.empty()) {
    const std::string_view item = items.substr(0, items.find(','));
    items.remove_prefix(std::min(items.size(), item.size() + 1));
    const size_t equals = item.find('=');
    const MountedItem mounted{std::string(item.substr(equals + 1)), std::string(item.substr(0, equals))};
    Find(mounted.point) ? mounted.PutOn() : fmt::print(stderr, "There is no point for {}\n", item);
  }
}

Ref<SceneObject> Assemble(std::string_view name, std::string_view items) {
  Player::SetInstance(Shared<Player>::Make());
  GameFlow::SetGameMode(GameMode::Simulator);
  WeaponRatings::InitialiseCharactericStats(true);
  WeaponRatings::ResetCachedUpgrades();
  const Row<Weapon> weapon = FindWeapon(name);
  if (!weapon) return nullptr;
  ActiveEquipment::TakeWeapon(weapon);
  const auto control =
      Instantiate(Resources::LoadTemplate(fmt::format("Guns/{}/SimControl_{}", weapon->packPath, name)));
  for (int i = 0; i < 5; ++i) Loop::Frame(1.0 / 60);
  Mount(items);
  for (int i = 0; i < 5; ++i) Loop::Frame(1.0 / 60);
  const auto shown = Find("Z_Weapon");
  shown->SetParent(nullptr);
  shown->SetLocalPosition(Zero);
  shown->SetLocalRotation(NoTurn);
  DestroyNow(control);
  shown->Rename("Shown");  // so that the next weapon finds its own parts
  for (const auto& part : shown->AllBelow()) part->Rename("Part"), part->Retag("Untagged");
  return shown;
}

Ref<SceneObject> Show(std::string_view name) {
  if (name.find('/') != name.npos) return Instantiate(Resources::LoadTemplate(name));
  const size_t colon = name.find(':');
  if (colon == name.npos) return Weapons::Show(name);
  return Assemble(name.substr(0, colon), name.substr(colon + 1));
}

// Hangs a weapon in front of the camera, which looks along x, so that its middle is at a place of the
// picture.
void Hang(const Ref<SceneObject>& weapon, Vector2 at, Quaternion turn = NoTurn) {
  const auto frame = NewObject("Frame");
  const Vector3 middle = SizeOf(weapon).Middle();
  weapon->SetParent(frame, false);
  weapon->SetLocalPosition(-middle);
  frame->SetLocalRotation(turn);
  frame->SetPosition({0, at.y, -at.x});
}

Vector2 HangOne(const char* name) {
  const auto weapon = Show(name);
  const Vector3 size = SizeOf(weapon).Size();
  const float row = size.y * 1.15f;
  Hang(Instantiate(weapon), {-size.z * 0.52f, -row / 2}, AroundAxis(Up, 180));
  Hang(Instantiate(weapon), {size.z * 0.52f, -row / 2}, AroundAxis(Forward, -20) * AroundAxis(Up, 40));
  Hang(weapon, {0, row / 2});
  return {size.z * 2.15f, row * 2.2f};
}

Vector2 HangAll(char** names, int count) {
  std::vector<Ref<SceneObject>> shown;
  Vector3 largest = Zero;
  for (int i = 0; i < count; ++i) {
    shown.push_back(Show(names[i]));
    largest = glm::max(largest, SizeOf(shown.back()).Size());
  }
  const float wide = 1.08f * largest.z, high = 1.15f * largest.y;
  const int columns = std::max(1, static_cast<int>(std::lround(std::sqrt(count * high / wide * 1.6f))));
  const int rows = (count + columns - 1) / columns;
  const auto middle = [](int index, int all) {
    return static_cast<float>(index) - static_cast<float>(all - 1) / 2;
  };
  for (int i = 0; i < count; ++i) {
    Hang(shown[static_cast<size_t>(i)],
         {middle(i % columns, columns) * wide, -middle(i / columns, rows) * high});
  }
  return {static_cast<float>(columns) * wide, static_cast<float>(rows) * high};
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 3 || !Graphics::OpenOffScreen()) return 2;
  BuildCatalogue();
  Content::Register();
  NewObject("TimeGateController")->Add<TimegateController>();  // what is mounted has to be bought
  for (int i = 2; i < count; ++i) {
    const std::string_view name = arguments[i];
    if (name.find_first_of(":/") == name.npos && !Weapons::Find(name)) {
      return fmt::print(stderr, "There is no {}\n", name), 1;
    }
  }
  Quality::present = {true, true, true, true, true, 0};
  const auto room = NewObject("Studio");
  Workbench::Light(room);
  const Vector2 seen = count == 3 ? HangOne(arguments[2]) : HangAll(arguments + 2, count - 2);

  const auto eye = NewObject("Eye");
  eye->SetPosition({-100, 0, 0});
  eye->SetRotation(LookRotation(Right));
  const auto camera = eye->Add<Camera>();
  constexpr int Width = 1800;
  const int height = std::clamp(static_cast<int>(Width * seen.y / seen.x), 300, 2400);
  camera->fieldOfView = 2 * glm::degrees(std::atan(seen.x * static_cast<float>(height) / Width / 2 / 100));
  camera->fieldOfView = std::max(camera->fieldOfView, 2 * glm::degrees(std::atan(seen.y / 2 / 100)));
  camera->nearPlane = 50, camera->farPlane = 200;
  camera->clear = Camera::Clear::Colour;
  camera->background = {0.36f, 0.38f, 0.42f, 1};
  const auto picture = Shared<Texture>::Make(Width, height);
  camera->target = picture;
  camera->Draw();
  picture->WritePng(arguments[1]);
  World::Clear();
  Graphics::Close();
}
