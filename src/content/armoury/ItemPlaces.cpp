#include "content/armoury/ItemPlaces.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <string>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "content/armoury/Barrels.h"
#include "content/armoury/FittingItems.h"
#include "content/armoury/Measures.h"
#include "engine/Text.h"
#include "engine/object/World.h"

namespace {

struct Place {
  Vector3 at{0, 0, 0}, angles{0, 0, 0};
};

class Points {
 public:
  Points(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& whole)
      : weapon_(weapon), built_(built), measures_(built), whole_(whole) {}

  void Add(const std::string& path) {
    const size_t slash = path.rfind('/');
    const std::string name = slash == path.npos ? path : path.substr(slash + 1);
    const bool isMagazine = name.starts_with("Z_");  // the magazine itself is the place
    if (name.empty() || isMagazine) return;
    const auto below = slash == path.npos ? whole_ : whole_->Find(path.substr(0, slash));
    const auto items = FittingItems::For(weapon_.shortNameOfItem, name);
    const float longest = std::ranges::count(items, "RailLong") > 0 ? 0.7f : 0.5f;
    const Place place = PlaceOf(name, {Contains(path, "Z_Slide/"), name.starts_with("Up_"), longest});
    const auto point = NewObject(name, whole_);
    point->SetLocalPosition(place.at);
    point->SetLocalAngles(place.angles);
    if (below) point->SetParent(below);
    for (const std::string_view item : items) NewObject("A_" + std::string(item), point);
    if (Contains(name, "Warsaw")) AddSideMount(point);
  }

  // Other magazines hang by their front upper edge, and lean as the weapon's own one does.
  void PlaceMagazine() {
    const auto piece = built_.Find("Magazine");
    if (!piece) return;
    const bool isDrum = piece->movement && piece->movement->turn.z != 0;  // fixed, and turns
    if (isDrum) return;
    if (const auto tube = whole_->Find("Z_Magazine")) {  // shells go in below the receiver, and so do boxes
      if (const auto shown = tube->Find("M_Magazine"))
        shown->Rename("Tube");  // it stays when a box is mounted
      return MoveTo(tube, measures_.LoadingPort() + Vector3(0, 0.04f, -0.3f));
    }
    if (!piece->movement) return;
    const Vector3 out = Normalised(ToGame(piece->movement->way));
    const float roll = glm::degrees(std::atan2(out.x, -out.y)), lean = -glm::degrees(std::asin(out.z));
    NewObject("Z_RotationOverride", whole_)
        ->SetLocalRotation(AroundAxis(Forward, roll) * AroundAxis(Right, lean));
    if (piece->hinge != Zero) return;
    const auto root = whole_->Find("Z_MagazineRoot");
    for (const char* name : {"Z_Magazine", "Z_MagazineTop", "Z_SideMagazine"}) {
      if (const auto magazine = root->Find(name)) MoveTo(magazine, FrontEdge(out));
    }
    // A slanted magazine slides through its root.
    const Vector3 way = FrontEdge(out) - root->LocalPosition();
    root->SetLocalPosition(root->LocalPosition() + way);
    for (const auto& child : root->Children()) child->SetLocalPosition(child->LocalPosition() - way);
  }

 private:
  struct Seated {
    bool isOnSlide, isMount;
    float longest;  // half of what is mounted there
  };

  Place PlaceOf(std::string_view name, Seated how) const {
    const Bounds whole = measures_.Whole(), trigger = measures_.Of("Trigger"),
                 magazine = measures_.Of("Magazine");
    const float length = whole.Size().z, muzzle = measures_.Muzzle().z;
    const float overGrip = trigger.IsEmpty() ? whole.Middle().z : trigger.Middle().z - 0.04f * length;
    const bool hasTube = weapon_.weaponType == WeaponType::Shotgun;
    const Bounds handguard = measures_.Of("Handguard");
    const bool isAbove = magazine.Middle().y > 0 && Contains(name, "Grip"),
               isBelowBarrel = !handguard.IsEmpty() && magazine.low.z < handguard.Middle().z;
    float inFront = magazine.IsEmpty() || hasTube || isAbove || isBelowBarrel
                        ? overGrip
                        : std::min(magazine.low.z, overGrip);
    const float besideGrip = inFront - 0.1f;
    for (const char* const part : {"Grip", "ForeGrip"}) {
      if (const Bounds grip = measures_.Of(part); !grip.IsEmpty()) inFront = std::min(inFront, grip.low.z);
    }
    if (Contains(name, "Stock")) return {RearEnd()};
    if (Contains(name, "Barrel")) {  // which may end inside a jacket
      return {{0, 0, std::min(muzzle, handguard.low.z)}};
    }
    const float nearest = inFront - 0.1f, under = Lerp(nearest, muzzle, 0.4f);
    const float port = measures_.Chamber().z + 0.2f, beside = std::min(besideGrip, port);
    const Bounds handle = measures_.Of("CarryHandle");  // telescopes on the side stay in front of it
    const float left = handle.IsEmpty() || !how.isMount ? beside : std::min(beside, handle.low.z - 1.6f);
    if (Contains(name, "Down") || Contains(name, "Grip")) {
      return {Seat(-Up, nearest, muzzle, under, how), {0, 0, 180}};
    }
    if (Contains(name, "Left") || Contains(name, "LSide")) {
      return {Seat(-Right, left, muzzle, under, how), {0, 0, 90}};
    }
    if (Contains(name, "Right") || Contains(name, "RSide")) {
      constexpr float Apart = 0.6f;  // and the half of a mount
      Vector3 place = Seat(Right, beside, muzzle, under, how);
      if (IsSecondOnItsSide(name)) place = Seat(Right, place.z - Apart, muzzle, under, how);
      return {place, {0, 0, 270}};
    }
    if (IsHandgun() && Contains(name, "Scope")) return {BeforeGuard()};
    // Long weapons carry sights over their receivers.
    const Bounds receiver = measures_.Of("Receiver");
    const float rear = receiver.IsEmpty() ? whole.high.z : receiver.high.z;
    const float overReceiver = (overGrip + measures_.Chamber().z) / 2;
    return {Seat(Up, rear, muzzle, IsHandgun() ? overGrip : overReceiver, how)};
  }

  bool IsSecondOnItsSide(std::string_view name) const {
    const WeaponConfig::Texts& rails = weapon_.defaultConfig->upgradeRails;
    for (int i = 0; i < rails.Length() && Contains(name, "RSide"); ++i) {
      if (rails[i] && Contains(*rails[i], "RSide")) return !rails[i]->ends_with(name);
    }
    return false;
  }

  // Those that are held by a grip alone.
  bool IsHandgun() const { return weapon_.weaponType == WeaponType::Pistol && !built_.Find("Handguard"); }

  // On the slide, where a mount that reaches around it leaves the trigger free.
  Vector3 BeforeGuard() const {
    constexpr float Mount = 0.24f, SightsHigh = 0.046f;
    const float height = measures_.Of("Trigger").Middle().y;
    float guard = 0;
    for (const Mesh::Vertex& vertex : built_.Find("Frame")->mesh->vertices) {
      if (vertex.position.y < height) guard = std::min(guard, vertex.position.z);
    }
    return {0, built_.eye->y - SightsHigh, guard - Mount};
  }

  // Where something lies best on the weapon: on the flattest stretch near the wanted place. Mounts want one
  // as long as the longest of them, and take a shorter one.
  Vector3 Seat(Vector3 facing, float from, float to, float wanted, Seated how) const {
    constexpr float Step = 0.1f, Barrel = 0.15f, Flat = 1.2f;
    std::vector<float> heights;
    for (float z = from; z > to; z -= Step) heights.push_back(Height(facing, z, how.isOnSlide));
    Vector3 best = measures_.Surface(facing, wanted);
    float least = 1e9f;
    for (int half = how.isMount ? 8 : 4; half >= 4 && least > Flat; half -= 2) {  // steps
      for (int i = half; i + half < std::ssize(heights); ++i) {
        const std::span<const float> under(heights.data() + i - half, static_cast<size_t>(2 * half + 1));
        const float top = std::ranges::max(under), z = from - static_cast<float>(i) * Step;
        if (top >= Blocked ||
            (how.isMount && facing.x == 0 && (z > from - how.longest || IsTaken(facing, z))))
          continue;
        float gaps = 0;
        for (const float height : under) gaps += top - height;
        const bool isBareBarrel = heights[static_cast<size_t>(i)] < Barrel;
        const bool hidesSights = how.isMount && facing == Up && HidesSights(top);
        const float cost =
            gaps + 0.5f * std::abs(z - wanted) + (isBareBarrel ? 3 : 0) + (hidesSights ? 5 : 0);
        if (cost >= least) continue;
        least = cost;
        best = WithZ(
            facing * (how.isMount ? WithEnds(heights, i, top, how.longest / Step) : top) + Middle(facing), z);
      }
    }
    return best;
  }

  // A rail on this height does, unless one looks along a channel below it.
  bool HidesSights(float height) const {
    constexpr float Rail = 0.086f, Wall = 0.05f;
    return built_.eye && height + Rail > built_.eye->y && height < built_.eye->y + Wall;
  }

  // The longest mounts also lie on what is a little higher at their ends.
  static float WithEnds(std::span<const float> heights, ptrdiff_t middle, float top, float steps) {
    const auto half = static_cast<ptrdiff_t>(std::lround(steps));
    const float highest = top + 0.08f;
    for (ptrdiff_t i = std::max(middle - half, ptrdiff_t{0});
         i <= std::min(middle + half, std::ssize(heights) - 1); ++i) {
      const float height = heights[static_cast<size_t>(i)];
      if (height < highest) top = std::max(top, height);
    }
    return top;
  }

  // Nothing long can lie where a handle slides by, or between the legs of a folded bipod.
  bool IsTaken(Vector3 facing, float z) const {
    constexpr float Half = 0.8f;
    return std::ranges::any_of(built_.pieces, [&](const Model::Built::Piece& piece) {
      const bool slides = piece.name == "ChargingHandle" && piece.movement,
                 isLeg = piece.name.ends_with("Leg");
      const float way = slides ? ToGame(piece.movement->way).z : 0;
      if (!(slides || isLeg) || z - Half > piece.high.z + way || z + Half < piece.low.z) return false;
      const float end = facing == Up ? piece.high.y : -piece.low.y;
      return end > Height(facing, (piece.low.z + piece.high.z) / 2, false) + 0.02f;
    });
  }

  static constexpr float Blocked = 100;  // by a magazine on top

  // Sights that stand aside of such a magazine take others with them. What hangs on a side is as high as the
  // handguard's middle.
  Vector3 Middle(Vector3 facing) const {
    if (facing == Up) return built_.eye ? Right * built_.eye->x : Zero;
    const Bounds handguard = measures_.Of("Handguard");
    return facing.x == 0 || handguard.IsEmpty() ? Zero : Up * handguard.Middle().y;
  }

  float Height(Vector3 facing, float z, bool isOnSlide) const {
    static constexpr std::string_view Loose[] = {
        "ForeEnd", "ChargingHandle", "BoltHandle", "Bipod",        "LeftLeg", "RightLeg", "Foregrip",
        "Trigger", "RearSight",      "FrontSight", "OperatingRod", "Magazine"};  // which is the last one
    const std::span<const std::string_view> loose(Loose + (isOnSlide ? 1 : 0), std::end(Loose));
    const Vector3 across = glm::cross(facing, Forward), middle = Middle(facing);
    float highest = 0;
    for (const float aside : {-0.12f, -0.06f, 0.0f, 0.06f, 0.12f}) {
      for (const float along : {0.0f, 0.05f}) {  // the slots of a rail are as far apart as the places
        highest =
            std::max(highest, measures_.Reach(facing, WithZ(middle + across * aside, z - along), loose));
      }
    }
    const float withMagazine = measures_.Reach(facing, WithZ(Zero, z), loose.first(loose.size() - 1));
    return facing == Up && withMagazine > highest ? Blocked : highest;
  }

  // The stock's joint leans against a pistol's grip, and touches it all along.
  Vector3 BehindGrip() const {
    constexpr float Height = -0.55f, Lean = 0.375f, Deep = 0.08f;
    float back = 1e9f;
    for (const float up : {-0.22f, -0.15f, -0.08f, 0.0f, 0.08f, 0.15f, 0.22f})
      back = std::min(back, GripEnd(Height + up) + Deep + Lean * up);
    return {0, Height, back};
  }

  float GripEnd(float height) const {
    constexpr std::string_view Parts[] = {"Frame", "Grips", "GripSafety"};
    float end = -1e9f;
    for (const Model::Built::Piece& piece : built_.pieces) {
      if (std::ranges::find(Parts, piece.name) == std::end(Parts)) continue;
      const Mesh& mesh = *piece.mesh;
      for (size_t i = 0; i < mesh.triangles.size(); ++i) {
        const size_t next = i % 3 == 2 ? i - 2 : i + 1;
        const Vector3 from = mesh.vertices[mesh.triangles[i]].position,
                      to = mesh.vertices[mesh.triangles[next]].position;
        if ((from.y < height) == (to.y < height)) continue;
        end = std::max(end, Lerp(from.z, to.z, (height - from.y) / (to.y - from.y)));
      }
    }
    return end;
  }

  // In the middle of the end, or at the bore's height if that lies well on it.
  Vector3 RearEnd() const {
    if (IsHandgun()) return BehindGrip();
    constexpr float Low = -0.15f, High = 0.3f, Near = 0.06f, JointBelow = 0.2f, JointAbove = 0.16f;
    float back = -1e9f;
    ForEachBodyVertex([&](Vector3 at) {
      if (at.y > Low && at.y < High) back = std::max(back, at.z);
    });
    if (back < -1e8f) return {0, 0, measures_.Whole().high.z};
    Bounds end;
    ForEachBodyVertex([&](Vector3 at) {
      if (at.z > back - Near) end.Take(at);
    });
    const float lowest = end.low.y + JointBelow, highest = end.high.y - JointAbove;
    float height = lowest < highest ? std::clamp(0.0f, lowest, highest) : end.Middle().y;
    // A handle there is drawn back over the stock.
    constexpr float StockHigh = 0.21f;
    const Bounds handle = measures_.Of("ChargingHandle");
    if (!handle.IsEmpty() && handle.high.z > back) height = std::min(height, handle.low.y - StockHigh);
    return {0, height, back};
  }

  void ForEachBodyVertex(const std::function<void(Vector3)>& act) const {
    constexpr float Broad = 0.09f;  // unlike a sling's loop
    constexpr std::string_view Bodies[] = {"Receiver", "Frame", "Grip", "EndCap"};
    for (const Model::Built::Piece& piece : built_.pieces) {
      if (std::ranges::find(Bodies, piece.name) == std::end(Bodies)) continue;
      for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
        if (std::abs(vertex.position.x) > Broad) act(vertex.position);
      }
    }
  }

  // Of the weapon's own magazine, where it goes in first.
  Vector3 FrontEdge(Vector3 out) const {
    constexpr float Near = 0.12f;
    const Mesh& mesh = *built_.Find("Magazine")->mesh;
    const auto depth = [out](const Mesh::Vertex& vertex) { return glm::dot(vertex.position, out); };
    const float top = depth(*std::ranges::min_element(mesh.vertices, {}, depth));
    Vector3 edge(0, 0, 1e9f);
    for (const Mesh::Vertex& vertex : mesh.vertices) {
      if (depth(vertex) < top + Near && vertex.position.z < edge.z) edge = vertex.position;
    }
    return std::abs(out.x) > 0.7f ? WithY(edge, 0) : WithX(edge, 0);
  }

  // What it carries, and the way that it goes, stay where they are.
  void MoveTo(const Ref<SceneObject>& magazine, Vector3 place) {
    const Vector3 way = place - magazine->LocalPosition();
    magazine->SetLocalPosition(place);
    for (const auto& child : magazine->Children()) child->SetLocalPosition(child->LocalPosition() - way);
    const auto threshold = whole_->Find("Z_MagazineRoot/Z_MagThreshold");
    const bool isOwn = magazine->Find("M_Magazine") != nullptr;
    if (threshold && isOwn) threshold->SetLocalPosition(threshold->LocalPosition() + way);
  }

  // A plate on the receiver's left side takes it.
  void AddSideMount(const Ref<SceneObject>& point) {
    const auto mount = NewObject("A_WarsawMount", whole_);
    mount->SetLocalPosition(measures_.Surface(Right, point->LocalPosition().z));
    mount->SetParent(point);
  }

  const Weapon& weapon_;
  const Model::Built& built_;
  Measures measures_;
  Ref<SceneObject> whole_;
};

}  // namespace

void ItemPlaces::Add(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& whole) {
  Points points(weapon, built, whole);
  const WeaponConfig& config = *weapon.defaultConfig;
  for (const WeaponConfig::Texts& names : {config.railNames, config.upgradeRails}) {
    for (int i = 0; i < names.Length(); ++i) {
      if (names[i]) points.Add(*names[i]);
    }
  }
  points.PlaceMagazine();
  Barrels::Add(weapon.shortNameOfItem, whole);
}
