/*
 * Shows the player's gloved hands on a weapon and moves them to the parts that are being worked.
 * Add makes the objects and begins likely meshes on other processors; FirstFrame places the hands
 * by what is really mounted, then lists the works: a part, where it is held, and by which hand. In
 * each LateFrame a work whose part has left its resting pose, or whose charging animation plays,
 * draws its hand there, and lets it go again afterwards. Places are relative to the trigger, where
 * the hands' common object lies.
 */
#include "content/range_weapon/PlayersHands.h"

#include <fmt/format.h>

#include <algorithm>
#include <future>

#include "content/armoury/GunModel.h"
#include "content/armoury/Measures.h"
#include "content/armoury/Mechanics.h"
#include "content/range_weapon/Gloves.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/platform/Processors.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/time/Time.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/PlayerSettings.h"

namespace {

constexpr float Centimetre = 0.1f;                                         // in game units
constexpr const char* Drawn = "Z_SlideRoot/Z_Slide_Range";                 // by hand
// In the order of Side, as are the other arrays that are indexed by it. They are given for a
// right-handed player and mirrored for a left-handed one.
constexpr Vector3 Elbows[] = {{1.9f, -3.4f, 1.2f}, {-1.9f, -3.6f, 1.6f}};  // from the eye

// Made by other processors. Who holds a weapon in the same way again finds them done.
std::shared_future<Shared<Mesh>> MeshOf(const Grasp& grasp) {
  // Kept for good and searched one by one. Results are returned as copies of the future, since a
  // reference into the vector would break when it grows.
  static std::vector<std::pair<Grasp, std::shared_future<Shared<Mesh>>>> all;
  for (const auto& [known, mesh] : all) {
    if (known == grasp) return mesh;
  }
  // The work gets its own copy of the grasp, because the caller's may be gone before the mesh is
  // done.
  return all.emplace_back(grasp, Processors::Make([grasp] { return Gloves::Hand(grasp); })).second;
}
const std::shared_future<Shared<Mesh>>& ForearmMesh() {
  // The same for both arms and all grasps, so it is made only once.
  static const std::shared_future<Shared<Mesh>> mesh = Processors::Make(Gloves::Forearm);
  return mesh;
}

// Which a hand draws, closed. Pumps fill it, and slides that stay open go home by themselves.
bool HasKnob(const Weapon& weapon) {
  // Needs a model for the weapon: what is found is used without a check, here and in the other
  // methods.
  const Model::Built& built = *Weapons::Find(weapon.shortNameOfItem);
  return built.Find("BoltHandle") ||
         (GunModel::Drawn(built) && !built.Find("ForeEnd") && !Mechanics::Of(weapon).staysOpen);
}

// Around what it works.
std::optional<Grasp> Closed(const Grasp& hand, const Weapon& weapon) {
  if (HasKnob(weapon)) return Holding::Closed(hand);
  // Only the left hand brings cartridges to a cylinder. With neither knob nor cylinder there is no
  // second shape, and the hand keeps its resting mesh.
  const bool fills = hand.isLeft && Weapons::Find(weapon.shortNameOfItem)->Find("Cylinder");
  return fills ? std::optional(Holding::Filled(hand)) : std::nullopt;
}

// All at once: each takes a while.
void BeginMeshes(const Holding& holding, const Weapon& weapon) {
  // The futures are dropped here; MeshOf keeps them, and Take fetches them from there.
  for (const Grasp* const grasp : {&holding.shooting, &holding.supporting}) {
    MeshOf(*grasp);
    if (const auto closed = Closed(*grasp, weapon)) MeshOf(*closed);
  }
}

Ref<SceneObject> Show(std::string_view name, const Ref<SceneObject>& parent,
                      std::vector<Shared<Material>> materials) {
  const auto object = NewObject(name, parent);
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = Shared<Mesh>::Make();  // until the real one is there
  renderer->castsShadow = renderer->takesShadow = false;
  renderer->SetSharedMaterials(std::move(materials));
  return object;
}

}  // namespace

void PlayersHands::Add(const Ref<SceneObject>& onModel, Row<Weapon> weapon) {
  // The empty Mounted below is a guess, since attachments aren't known yet. If they change the
  // grasp, FirstFrame asks for other meshes, and these were made early for nothing.
  const auto hands = NewObject("Hands", onModel)->Add<PlayersHands>();
  hands->weapon_ = weapon;
  hands->AddHand(Shooting);
  hands->AddHand(Supporting);
  if (!Graphics::IsOpen()) return;
  const Holding holding = Holding::Of(*weapon, *Weapons::Find(weapon->shortNameOfItem), {});
  ForearmMesh();
  BeginMeshes(holding, *weapon);  // while it is put together
}

void PlayersHands::AddHand(Side side) {
  const auto fabric = Finishes::Of(Finish::Fabric);
  Hand& hand = hands_[side];
  // The materials follow the parts of the meshes: fabric first, leather second. The forearm hangs
  // below its hand, so it goes wherever the hand goes.
  hand.object =
      Show(side == Shooting ? "Shooting" : "Supporting", object, {fabric, Finishes::Of(Finish::Glove)});
  hand.forearm = Show("Forearm", hand.object, {fabric, Finishes::Of(Finish::Drill)});
}

void PlayersHands::AddWorks(const SceneObject& whole) {
  const Weapon& weapon = *weapon_;
  const Model::Built& built = *Weapons::Find(weapon.shortNameOfItem);
  // Read from the object and the hand, so FirstFrame has to set both before works are sought. All
  // places here are in the model's space, in game units: 5 down are 50 centimetres.
  const Vector3 trigger = object->LocalPosition(), supported = trigger + hands_[Supporting].place,
                away = supported - Up * 5.0f;  // where the player has his cartridges
  if (built.Find("ForeEnd")) works_.push_back({Supporting, Drawn, supported});
  // The last value marks the work as aside: the hand goes to a fixed place by the model and
  // doesn't swing along with the crane.
  if (built.Find("Crane")) works_.push_back({Supporting, "Crane", away, true});
  if (const auto cylinder = built.Find("Cylinder")) {
    // On the cylinder's axis, a little behind its rear end, where cartridges go in.
    works_.push_back({Supporting, "Crane/CylinderAxis/Z_Cylinder/NewCartridges",
                      WithZ(cylinder->hinge, cylinder->high.z + 0.15f)});
  }
  if (const auto cover = built.Find("Cover")) works_.push_back({Supporting, "Z_TopLidRoot", cover->high});
  if (const auto handle = built.Find("BoltHandle")) {
    works_.push_back({Who(true),
                      fmt::format("{}/Z_LeverRoot_Range/Z_Lever_Range", Drawn),
                      {handle->low.x, handle->low.y, handle->high.z}});
  } else if (HasKnob(weapon)) {
    const auto part = built.Find("ChargingHandle");  // the bolt may carry it
    AddChargingWork(part ? *part : *GunModel::Drawn(built));
  }
  if (const auto shell = whole.Find("Z_LoadingShell")) {
    works_.push_back({Supporting, "Z_LoadingShell", shell->LocalPosition() + Vector3(0.1f, -0.1f, -0.3f)});
  }
  AddMagazineWork(supported);
}

// By the hand on whose side it is, or by the one that isn't at the trigger.
void PlayersHands::AddChargingWork(const Model::Built::Piece& handle) {
  constexpr float Even = 0.1f, Least = 0.55f;  // from the middle, or fingers would go through the weapon
  const auto aside = [](const Mesh::Vertex& vertex) { return std::abs(vertex.position.x); };
  // The vertex farthest from the middle plane is where fingers can get hold of the handle.
  Vector3 end = std::ranges::max_element(handle.mesh->vertices, {}, aside)->position;
  // Right is negative x. A handle from -0.40 to 0.42 sums to 0.02 and counts as on both sides;
  // then a right-handed player takes its left end.
  const bool isOnBothSides = std::abs(handle.low.x + handle.high.x) < Even,
             isOnRight = isOnBothSides ? !isRightHanded_ : end.x < 0;
  // An end at 0.3 on the right becomes -0.55; one at 0.8 on the left stays where it is.
  end.x = std::max(std::abs(end.x), Least) * (isOnRight ? -1.0f : 1.0f);
  works_.push_back({Who(isOnRight), Drawn, end});
  // Follows the charging animation instead of the part's movement, as the same part also moves
  // when the weapon fires.
  works_.back().isCharging = true;
}

void PlayersHands::AddMagazineWork(Vector3 supported) {
  const Bounds magazine = Measures(*Weapons::Find(weapon_->shortNameOfItem)).Of("Magazine");
  const Vector3 middle = magazine.Middle();
  // At the bottom of the magazine, 35% of its width from the side with the lower x.
  const Vector3 below(Lerp(magazine.low.x, magazine.high.x, 0.35f), magazine.low.y, middle.z);
  // z grows towards the rear, so this asks whether a pistol's magazine reaches behind the trigger.
  // Then the hand starts from where it supports the grip.
  const bool isInGrip =
                 weapon_->weaponType == WeaponType::Pistol && magazine.high.z > object->LocalPosition().z,
             isUpright = magazine.Size().y > magazine.Size().z;
  const Quaternion fromSide = AroundAxis(Forward, 90);
  switch (Mechanics::Of(*weapon_).magazine) {
    case MagazineType::Top:  // an empty Z_Magazine may move along
      // At most 0.8 above the magazine's lower edge: from 1 to 4 the middle would be 2.5, but the
      // hand takes it at 1.8.
      works_.push_back({Supporting, "Z_MagazineRoot/Z_MagazineTop",
                        WithY(middle, std::min(middle.y, magazine.low.y + 0.8f))});
      // A tall magazine is gripped differently from one that lies flat.
      works_.back().grip =
          isUpright ? AroundAxis(Right, 90) * fromSide : AroundAxis(Up, 60) * AroundAxis(Forward, 50);
      break;
    case MagazineType::Side:
      works_.push_back({Supporting, "Z_MagazineRoot/Z_SideMagazine", WithY(below, middle.y)});
      works_.back().grip = AroundAxis(Up, 90);
      break;
    case MagazineType::Stripper:  // from the right: on the left a stock would go through the arm
      works_.push_back({Who(true), "Z_MagazineRoot/Z_Magazine", middle + Up * 0.55f});
      if (!isRightHanded_) works_.back().grip = fromSide;
      break;
    default:
      works_.push_back({Supporting, "Z_MagazineRoot/Z_Magazine", isInGrip ? supported : below});
  }
}

// What is mounted is in its place by now, and the range is still covered: what is drawn for the first time
// while the player looks makes him wait.
void PlayersHands::FirstFrame() {
  const auto whole = object->Parent()->Parent();  // the model, which has taken them over
  const Model::Built& built = *Weapons::Find(weapon_->shortNameOfItem);
  // Comes first, because the works read this position; then the hands are placed, and only then
  // are the works sought.
  object->SetLocalPosition(WithX(Measures(built).Of("Trigger").Middle(), 0));
  Take(Holding::Of(*weapon_, built, Mounted::On(*whole)));
  if (Mechanics::Of(*weapon_).magazine == MagazineType::Top) magazineOnTop_ = whole->Find("Z_MagazineRoot");
  FindWorks();
}

void PlayersHands::FindWorks() {
  const auto whole = object->Parent()->Parent();
  isRightHanded_ = PlayerSettings::RIGHTHANDED;
  // Begins anew, so every work starts with its hand at rest.
  works_.clear();
  AddWorks(*whole);
  for (Work& work : works_) {
    work.object = whole->Find(work.part);
    if (!work.object) continue;
    // What is found now counts as the resting pose, so this must not run while a part is moved.
    work.place = work.object->LocalPosition();
    work.turn = work.object->LocalRotation();
    work.carrier = work.isAside ? whole : work.object;
    // Turned from the model's space into that of what carries the hand, so that the hold moves
    // with the part, or stays by the model if it is aside.
    work.hold = work.carrier->ToLocal(whole->ToWorld(work.hold));
  }
  // Not every model has all the parts. Works without an object have to go, for the later methods
  // use it unchecked.
  std::erase_if(works_, [](const Work& work) { return !work.object; });
}

void PlayersHands::Take(const Holding& holding) {
  const Grasp* const grasps[] = {&holding.shooting, &holding.supporting};
  for (const Side side : {Shooting, Supporting}) {
    // Set even without graphics, since the works are found from these places.
    hands_[side].place = grasps[side]->at * Centimetre;
    hands_[side].forearm->SetLocalPosition(grasps[side]->wrist * Centimetre);
  }
  if (!Graphics::IsOpen()) return;
  BeginMeshes(holding, *weapon_);
  for (const Side side : {Shooting, Supporting}) {
    Hand& hand = hands_[side];
    // Waits here if the other processors aren't done yet.
    hand.resting = MeshOf(*grasps[side]).get();
    hand.object->Get<MeshRenderer>()->mesh = hand.resting;
    hand.forearm->Get<MeshRenderer>()->mesh = ForearmMesh().get();
    const auto closed = Closed(*grasps[side], *weapon_);
    if (!closed) continue;
    hand.closed = MeshOf(*closed).get();
    // Handed over ahead of its use, as this mesh isn't on any renderer yet.
    Graphics::Take(*hand.closed);
  }
}

void PlayersHands::CloseHands() {
  for (const Work& work : works_) {
    const Hand& hand = hands_[work.side];
    // Only these works need the closed shape; for the others the hand keeps the mesh it has.
    const bool closes =
        work.isCharging || work.part.ends_with("Z_Lever_Range") || work.part.ends_with("NewCartridges");
    // Changes halfway: about 0.04 s after the hand sets out, and 0.125 s after it begins to let
    // go.
    if (closes && hand.closed)
      hand.object->Get<MeshRenderer>()->mesh = work.held > 0.5f ? hand.closed : hand.resting;
  }
}

bool PlayersHands::Work::IsMoved() const {
  constexpr float Least = 0.01f;
  // Moved means by over a millimetre or turned by over about 1.6 degrees. The absolute value is
  // needed because a quaternion and its negative are the same turn.
  return glm::distance(object->LocalPosition(), place) > Least ||
         std::abs(glm::dot(object->LocalRotation(), turn)) < 1 - Least * Least;
}

void PlayersHands::LateFrame() {
  constexpr float Taken = 0.08f, LetGo = 0.25f;  // seconds
  constexpr float Highest = 1.5f;                // an arm before the eye would hide everything
  const Vector3 mirrored(PlayerSettings::RIGHTHANDED ? 1 : -1, 1, 1);
  object->SetLocalScale(mirrored);
  if (magazineOnTop_) magazineOnTop_->SetLocalScale(mirrored);
  const bool hasChangedHands = isRightHanded_ != PlayerSettings::RIGHTHANDED;
  const auto isBusy = [](const Work& work) { return work.held > 0 || work.IsMoved(); };
  // Waits until all parts are at rest and both hands are back: seeking works takes the present
  // poses as resting ones and drops what is held.
  if (hasChangedHands && std::ranges::none_of(works_, isBusy)) FindWorks();
  const auto gun = RangeGun();
  // Without a gun or its animation nothing counts as charging.
  const bool isCharging = gun && gun->GunAnim && gun->GunAnim->IsPlaying(gun->chargeAnim);
  Vector3 moved[] = {Zero, Zero};
  Quaternion turned[] = {NoTurn, NoTurn};
  for (Work& work : works_) {
    const bool isDone = work.isCharging ? isCharging : work.IsMoved();
    // With frames of 0.016 s a hand gains 0.2 each and arrives after 5; letting go takes 0.064
    // each, so about 16 frames.
    work.held = Clamp01(work.held + (isDone ? Time::frame / Taken : -Time::frame / LetGo));
    if (work.held == 0) continue;
    const Vector3 way = object->ToLocal(work.carrier->ToWorld(work.hold)) - hands_[work.side].place;
    const float part = SmoothStep(0, 1, work.held);
    // Blends from what earlier works have already asked of this hand, so that it glides from one
    // part to the next; a later work that is fully held decides alone.
    moved[work.side] = Lerp(moved[work.side], way, part);
    turned[work.side] = Slerp(turned[work.side], work.grip, part);
  }
  const auto eye = object->GetAbove<Camera>();
  for (const Side side : {Shooting, Supporting}) {
    const auto& [hand, forearm, place, resting, closed] = hands_[side];
    hand->SetLocalRotation(turned[side]);
    // Turns the hand around its own place, not around the trigger, where the mesh has its origin.
    // Without a turn both places cancel out and only the way is left.
    hand->SetLocalPosition(WithY(moved[side], std::min(moved[side].y, Highest)) + place -
                           turned[side] * place);
    if (!eye) continue;
    // Must come after the hand has got its pose, as the elbow is sought in the hand's space.
    const Vector3 elbow = hand->ToLocal(eye->object->ToWorld(Elbows[side] * mirrored));
    // The forearm's mesh runs from the wrist along z, so z is pointed at the elbow.
    forearm->SetLocalRotation(LookRotation(elbow - forearm->LocalPosition()));
  }
  // After the loop above, so that the shapes fit this frame's hold.
  CloseHands();
}
