/*
 * Builds the people and the undead of the range and registers their builders by path. A Stand
 * comes first, with the root, body and handler that the rest hangs on; then come the sculpted
 * looks, the parts that are hit for themselves, and the clips. On the undead, head, arms and legs
 * have their looks and their box on one object, while a person's looks lie in a figure apart.
 * Boxes are in centimetres, places in metres.
 */
#include "content/targets/Figures.h"

#include "catalogue/RangePacks.h"
#include "content/Particles.h"
#include "content/targets/Lifter.h"
#include "content/targets/Sculptures.h"
#include "content/targets/Stand.h"
#include "content/targets/TargetClips.h"
#include "content/targets/WalkingClips.h"
#include "engine/resources/Resources.h"
#include "range/targets/ChristmasHat.h"
#include "range/targets/DestructableHandler.h"
#include "state/RangePack.h"

using Bodies::Kind, Bodies::Part;

namespace {

using Role = DestructableHandler::Role;

constexpr int Allied = 2;  // the pack of an older war

// Seen from the front, none of a figure's areas lies behind another: a round that goes through it hits it
// once. This one turns with a part.
Area Turning(Part part, Area area) {
  area.pivot = Sculptures::PivotOf(part);
  return area;
}

Ref<SceneObject> AddPart(const Ref<SceneObject>& parent, std::string_view name, Kind kind, Part part) {
  const auto object = NewObject(name, parent);
  // Pivots count from the figure's foot and not from the parent, so a shin under its thigh needs
  // no sum here.
  object->SetPosition(Sculptures::PivotOf(part));
  Sculptures::Show(kind, part, object);
  return object;
}

// A part that is hit for itself.
void MakeOwn(const Stand& stand, const Ref<SceneObject>& object, const Area& area, Role role) {
  object->Retag(role == Role::Head ? "TargetHead" : "Destructable");
  Stand::AddBox(object, area);
  const auto handler = object->Add<DestructableHandler>();
  handler->role = role;
  // Ties the part to the whole figure's handler, so the Stand has to be built before.
  handler->target = stand.handler;
}

Ref<SceneObject> AddLoosePart(const Stand& stand, std::string_view name, Kind kind, Part part,
                              const Area& area, Role role) {
  const auto object = AddPart(stand.body, name, kind, part);
  MakeOwn(stand, object, area, role);
  return object;
}

// What is seen where a leg was torn off, metres from the figure's foot. Blood flies.
void AddWound(const Ref<SceneObject>& leg, const Ref<SceneObject>& on, Vector3 place, float turn) {
  constexpr Colour Blood{0.2f, 0.012f, 0.01f, 1};
  const auto wound = NewObject("Wound", on);
  // Taking off the parent's own place turns a point measured from the foot into one within that
  // parent.
  wound->SetLocalPosition(place - on->LocalPosition());
  wound->SetLocalRotation(AroundAxis(Right, turn));
  wound->SetLocalScale(One * 0.95f);
  Sculptures::ShowStump(wound);
  const auto drops = NewObject("Blood", wound);
  // Points the drops along the wound's up, which is down on the body, turned by 180, and up on the
  // leg, turned by 0.
  drops->SetLocalRotation(LookRotation(Up));
  Particles::Add(drops, {.duration = 0.1f,
                         .burst = 26,
                         .lifetime = 0.6f,
                         .speed = 2.4f,
                         .slowest = 0.2f,
                         .spread = 55,
                         .gravity = 9,
                         .size = 0.045f,
                         .sizeAtEnd = 0.015f,
                         .colour = Blood,
                         .colourAtEnd = Blood,
                         .shines = false});
  wound->SetActive(false);
  leg->Get<DestructableHandler>()->wounds.push_back(wound);
}

// On which it walks on: once the leg has come off, its clips find them in its place.
void AddBones(const Ref<SceneObject>& leg, const Ref<SceneObject>& body) {
  // Bears the leg's name under the same body, because clips find limbs by path, such as
  // TargetStrut/Target/Leg_1.
  const auto bones = NewObject(leg->Name(), body);
  bones->SetLocalPosition(leg->LocalPosition());
  Sculptures::ShowBareLeg(bones);
  bones->SetActive(false);
  leg->Get<DestructableHandler>()->wounds.push_back(bones);
}

// Its shin bends at the knee, and falls with it.
void AddLeg(const Stand& stand, std::string_view name, Kind kind, Part thigh, Part shin, const Area& area) {
  const auto leg = AddLoosePart(stand, name, kind, thigh, area, Role::Limb);
  // The shin gets no box or handler: the leg's area goes from the ground to 86 cm and covers it.
  leg->Get<DestructableHandler>()->joint = AddPart(leg, "Shin", kind, shin);
  const float aside = Sculptures::PivotOf(thigh).x;
  // One stump stays with the body, at the upper edge of the leg's box; the other goes with the
  // leg. Both need the handler that AddLoosePart gave it.
  AddWound(leg, stand.body, {aside, 0.86f, 0}, 180);
  AddWound(leg, leg, {aside, 0.93f, 0}, 0);
  AddBones(leg, stand.body);
}

Ref<SceneObject> BuildUndead(Kind kind, TargetType type) {
  // Edges meet without overlap: the legs end at 86, where the trunk begins, the head begins at its
  // top, 151, and the arms lie beyond 18 to either side.
  constexpr Area Trunk{-18, 86, 18, 151, -8, 19};
  const Area solid[] = {Trunk, Turning(Part::RightArm, {18, 106, 33, 147, -2, 30}),
                        Turning(Part::LeftArm, {-33, 106, -18, 147, -2, 30})};
  const Stand stand(type, solid, {0, 1.22f, 0.1f}, "Flesh");
  stand.handler->popdownSound = Resources::Load<Sound>("Audio/BodyFalls");
  Sculptures::Show(kind, Part::Trunk, stand.body);
  // The numbers match the arms' places in solid, counted from 0, and Limbs turns the arms by the
  // same names, so the order there has to stay.
  Sculptures::Show(kind, Part::RightArm, stand.body->Find("Target_Collider_1"));
  Sculptures::Show(kind, Part::LeftArm, stand.body->Find("Target_Collider_2"));
  AddLoosePart(stand, "Head", kind, Part::Head, {-9, 151, 11, 177, 0, 21}, Role::Head);
  AddLeg(stand, "Leg_1", kind, Part::RightThigh, Part::RightShin, {0, 0, 18, 86, -9, 13});
  AddLeg(stand, "Leg_2", kind, Part::LeftThigh, Part::LeftShin, {-18, 0, 0, 86, -9, 13});
  WalkingClips::AddTo(*stand.root->Get<Animation>());
  return stand.root;
}

// Somebody who only stands there: a stiff figure on a strut, drawn apart from the boxes in which it is hit.
Ref<SceneObject> BuildPerson(Kind kind, TargetType type, std::span<const Area> solid) {
  const Stand stand(type, solid, {0, 1.22f, 0});
  const auto figure = NewObject("Figure", stand.body);
  Sculptures::Show(kind, Part::Trunk, figure);
  AddPart(figure, "RightArm", kind, Part::RightArm);
  AddPart(figure, "LeftArm", kind, Part::LeftArm);
  const auto hat = NewObject("Hat", AddPart(figure, "Head", kind, Part::Head));
  hat->SetPosition({0, 1.65f, 0.025f});
  Sculptures::ShowChristmasHat(hat);
  hat->Add<ChristmasHat>();
  // A second head, which is not seen: the one in the figure only shows, this one has the box and
  // the handler.
  const auto head = NewObject("Head", stand.body);
  head->SetPosition(Sculptures::PivotOf(Part::Head));
  MakeOwn(stand, head, {-9, 151, 9, 177, -9, 13}, Role::Head);
  Lifter::AddTo(stand.root);
  Lifter::AddStruts(figure);
  TargetClips::AddToPerson(stand.root);
  return stand.root;
}

Ref<SceneObject> BuildGunman(int pack, TargetType type) {
  constexpr Area Solid[] = {{-19, 84, 19, 151, -11, 14},
                            {-19, 0, 19, 84, -9, 13},
                            {19, 102, 33, 148, -6, 22},
                            {-34, 104, -19, 148, -6, 26}};
  const auto root = BuildPerson(pack == Allied ? Kind::Soldier : Kind::Gunman, type, Solid);
  const auto body = root->Find("TargetStrut/Target");
  // One centimetre before the front of the last box, which ends at 26, and within its width and
  // height.
  body->Find("Muzzle_Transform")->SetLocalPosition({-0.33f, 1.26f, 0.27f});
  const auto armour = NewObject("BodyArmour", body);
  Sculptures::ShowSteelPlate(armour);
  armour->SetActive(false);
  return root;
}

Ref<SceneObject> BuildCivilian(int pack, TargetType type) {
  // The arms are up: their boxes go from 126 to 180, past the top of the head's at 177.
  constexpr Area Solid[] = {{-18, 84, 18, 151, -11, 12},
                            {-16, 0, 16, 84, -9, 13},
                            {18, 126, 40, 180, -4, 18},
                            {-40, 126, -18, 180, -4, 18}};
  return BuildPerson(pack == Allied ? Kind::Villager : Kind::Walker, type, Solid);
}

void Add(const std::string& path, std::function<Ref<SceneObject>()> build) {
  Resources::RegisterTemplate(path, [build = std::move(build)](const std::string&) { return build(); });
}

}  // namespace

void Figures::Register() {
  for (const int pack : {0, 1, 2}) {
    const auto path = [pack](TargetType type) { return RangePacks::GetPrefabToSpawn(pack, type); };
    // The alley gets no gunman under Default. Builders are kept beyond this turn of the loop, so
    // they hold pack by value.
    if (pack != RangePack::Alley)
      Add(path(TargetType::Default), [pack] { return BuildGunman(pack, TargetType::Terrorist); });
    Add(path(TargetType::Civilian), [pack] { return BuildCivilian(pack, TargetType::Civilian); });
    Add(path(TargetType::Zombie1), [] { return BuildUndead(Kind::Teenager, TargetType::Zombie1); });
    Add(path(TargetType::Zombie2), [] { return BuildUndead(Kind::Farmer, TargetType::Zombie2); });
    Add(path(TargetType::Zombie3), [] { return BuildUndead(Kind::Clerk, TargetType::Zombie3); });
  }
  // Here the pack only picks the looks: 1 is not Allied, so it gives Kind::Gunman.
  Add("RangeTargets/Target_Wendle", [] { return BuildGunman(1, TargetType::Terrorist); });
  Add("RangeTargets/Target_Oswick", [] { return BuildGunman(Allied, TargetType::Terrorist); });
  Add("RangeTargets/Target_Zombie", [] { return BuildUndead(Kind::Teenager, TargetType::Zombie); });
}
