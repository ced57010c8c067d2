#include "content/targets/Figures.h"

#include "content/targets/TargetClips.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range_catalogue/PackHandler.h"
#include "targets/TargetHandler.h"

namespace {

struct Figure {
  std::string path;
  TargetType type;
  Colour colour;
};

void Show(const Ref<SceneObject>& part, Vector3 middle, Vector3 size, Colour colour) {
  const auto board = NewObject("Board", part);
  board->SetLocalPosition(middle);
  board->SetLocalScale(size);
  const auto renderer = board->Add<MeshRenderer>();
  renderer->mesh = Mesh::Box();
  renderer->SetSharedMaterial(Shared<Material>::Make("Lit"));
  renderer->colour = colour;
}

void AddBox(const Ref<SceneObject>& part, Vector3 middle, Vector3 size) {
  const auto collider = part->Add<BoxCollider>();
  collider->SetCentre(middle);
  collider->SetSize(size);
}

Ref<SceneObject> Build(const Figure& figure) {
  const auto target = NewObject();
  const auto body = NewObject("Target", NewObject("TargetStrut", target));
  body->Retag("Target");
  AddBox(body, {0, 0.75f, 0}, {0.5f, 1.5f, 0.04f});
  Show(body, {0, 0.75f, 0}, {0.5f, 1.5f, 0.02f}, figure.colour);
  NewObject("Indicator_Transform", body)->SetLocalPosition({0, 2, 0});
  NewObject("Muzzle_Transform", body)->SetLocalPosition({-0.2f, 1.2f, 0.05f});
  const auto centre = NewObject("Centre", body);
  centre->SetLocalPosition({0, 1.2f, 0});
  const auto armour = NewObject("BodyArmour", body);
  Show(armour, {0, 1.1f, 0.03f}, {0.4f, 0.5f, 0.04f}, {0.1f, 0.1f, 0.12f, 1});
  armour->SetActive(false);

  TargetClips::AddTo(target);
  const auto handler = target->Add<TargetHandler>();
  handler->targetType = figure.type;
  handler->targetCentre = centre;
  handler->hitSound = {Resources::Load<Sound>("Audio/Hits/Wood")};
  handler->popupSound = Resources::Load<Sound>("Audio/Parts/TargetUp");
  handler->popdownSound = Resources::Load<Sound>("Audio/Parts/TargetDown");
  return target;
}

}  // namespace

void Figures::Register() {
  const auto add = [](const Figure& figure) {
    Resources::RegisterTemplate(figure.path, [figure](const std::string&) { return Build(figure); });
  };
  constexpr Colour Hostile{0.7f, 0.15f, 0.1f, 1}, Harmless{0.2f, 0.4f, 0.8f, 1}, Undead{0.3f, 0.5f, 0.25f, 1},
      Plain{0.8f, 0.8f, 0.75f, 1};
  for (const int pack : {1, 2}) {
    add({PackHandler::GetPrefabToSpawn(pack, TargetType::Default), TargetType::Terrorist, Hostile});
    add({PackHandler::GetPrefabToSpawn(pack, TargetType::Civilian), TargetType::Civilian, Harmless});
    for (const TargetType undead : {TargetType::Zombie1, TargetType::Zombie2, TargetType::Zombie3}) {
      add({PackHandler::GetPrefabToSpawn(pack, undead), undead, Undead});
    }
  }
  add({"RangeTargets/Target_Wendle", TargetType::Terrorist, Hostile});
  add({"RangeTargets/Target_Oswick", TargetType::Terrorist, Hostile});
  add({"RangeTargets/Target_Circle", TargetType::Circle, Plain});
  add({"RangeTargets/Target_Clamp", TargetType::Clamp, Plain});
  add({"RangeTargets/Target_Clamp2", TargetType::Clamp2, Plain});
}
