#include "content/targets/Figures.h"

#include "catalogue/RangePacks.h"
#include "content/targets/People.h"
#include "content/targets/Stand.h"
#include "engine/resources/Resources.h"
#include "range/targets/ChristmasHat.h"
#include "range/targets/DestructableHandler.h"

namespace {

using Role = DestructableHandler::Role;

// A part of the figure with its own place, so that it can come off.
Ref<DestructableHandler> AddPart(const Ref<SceneObject>& body, std::string_view name, std::string_view tag,
                                 const Cutout& cutout, const Outline& outline, Role role) {
  const Area area = Area::Around(outline);
  const auto part = NewObject(name, body);
  part->Retag(tag);
  part->SetLocalPosition(area.Middle());
  cutout.Cut(part, outline);
  Stand::AddBox(part, area);
  const auto handler = part->Add<DestructableHandler>();
  handler->role = role;
  return handler;
}

// A steel plate over the chest.
void AddArmour(const Ref<SceneObject>& body) {
  static const Outline plate = Cutout::Mirrored(
      {{21, 84, 3}, {22, 112, 5}, {27, 124, 3}, {26, 142, 4}, {12, 147, 3}, {9, 140, 4}, {0, 138, 4}});
  static const Cutout cutout = [] {
    constexpr Colour Steel{0.5f, 0.54f, 0.58f}, Yellow{1, 0.78f, 0.05f}, Black{0.08f, 0.08f, 0.09f};
    Cutout made({-30, 82}, {30, 149});
    const Canvas::Shape whole = Cutout::Within(plate);
    made.paint.Fill(Canvas::Box({0, 115}, {60, 70}), {0.2f, 0.22f, 0.25f});
    made.paint.Fill(whole, Steel, 1.5f);
    made.paint.Fill(Canvas::Box({0, 113}, {60, 13}), Yellow);
    for (float x = -30; x < 30; x += 11) {
      made.paint.Fill(
          Canvas::Polygon({{x, 106.5f}, {x + 5.5f, 106.5f}, {x + 11, 119.5f}, {x + 5.5f, 119.5f}}), Black);
    }
    for (const Vector2& bolt : {Vector2(17, 89), Vector2(17, 101), Vector2(20, 137), Vector2(20, 125)}) {
      for (const float side : {-1.0f, 1.0f}) {
        made.paint.Fill(Canvas::Disc({bolt.x * side, bolt.y}, 1.6f), {0.85f, 0.88f, 0.9f});
      }
    }
    made.Dry();
    return made;
  }();
  const auto armour = NewObject("BodyArmour", body);
  cutout.Cut(armour, plate, 1.5f, 2.2f);
  armour->SetActive(false);
}

void AddHat(const Ref<SceneObject>& head) {
  static const Outline hat = {{-11, 172, 2}, {11, 172, 2}, {8, 184, 5}, {-14, 196, 3}, {-8, 182, 5}};
  static const Cutout cutout = [] {
    Cutout made({-16, 170}, {12, 198});
    made.paint.Fill(Canvas::Box({0, 184}, {40, 40}), {0.8f, 0.05f, 0.05f});
    made.paint.Fill(Canvas::Box({0, 173}, {40, 7}), {1, 1, 1});
    made.paint.Fill(Canvas::Disc({-13, 195}, 4), {1, 1, 1});
    made.Dry();
    return made;
  }();
  const auto worn = NewObject("Hat", head);
  worn->SetPosition(Zero);
  cutout.Cut(worn, hat, 1.5f, 2);
  worn->Add<ChristmasHat>();
}

Ref<SceneObject> Build(const People::Person& person, TargetType type) {
  const Stand stand(type, person.solid, {0, 1.22f, 0});
  person.cutout.Cut(stand.body, person.body);
  const auto head = AddPart(stand.body, "Head", "TargetHead", person.cutout, person.head, Role::Head);
  head->target = stand.handler;
  int number = 0;
  for (const Outline& outline : person.legs) {
    const auto leg = AddPart(stand.body, fmt::format("Leg_{}", ++number), "Destructable", person.cutout,
                             outline, Role::Limb);
    leg->target = stand.handler;
  }
  if (type == TargetType::Terrorist) AddArmour(stand.body);
  if (person.legs.empty()) AddHat(head->object);
  return stand.root;
}

struct Row {
  std::string path;
  People::Person (*make)(int pack, TargetType type);
  int pack;
  TargetType type;
};

void Add(const Row& row) {
  Resources::RegisterTemplate(
      row.path, [row](const std::string&) { return Build(row.make(row.pack, row.type), row.type); });
}

}  // namespace

void Figures::Register() {
  for (const int pack : {0, 1, 2}) {
    const auto path = [pack](TargetType type) { return RangePacks::GetPrefabToSpawn(pack, type); };
    if (pack > 0) Add({path(TargetType::Default), People::Gunman, pack, TargetType::Terrorist});
    Add({path(TargetType::Civilian), People::Civilian, pack, TargetType::Civilian});
    for (const TargetType zombie : {TargetType::Zombie1, TargetType::Zombie2, TargetType::Zombie3}) {
      Add({path(zombie), People::Zombie, pack, zombie});
    }
  }
  Add({"RangeTargets/Target_Wendle", People::Gunman, 1, TargetType::Terrorist});
  Add({"RangeTargets/Target_Oswick", People::Gunman, 2, TargetType::Terrorist});
  Add({"RangeTargets/Target_Zombie", People::Zombie, 1, TargetType::Zombie});
}
