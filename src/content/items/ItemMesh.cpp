#include "content/items/ItemMesh.h"

#include <algorithm>
#include <array>
#include <map>

#include "content/armoury/Measures.h"
#include "engine/animation/Animation.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"

namespace {

using Piece = Model::Built::Piece;

constexpr int LensLayer = 17;  // where the dots of reflex sights look for their glass

Shared<Material> Glass(Colour colour) {
  const auto glass = Shared<Material>::Make("Transparent", nullptr, colour);
  glass->name = "Glass";
  return glass;
}

Shared<Material> Coating() {
  const auto coating = Shared<Material>::Make(*Finishes::Of(Finish::Bore));
  coating->name = "Coating";
  coating->Set("_Mirrored", Colour{0.20f, 0.17f, 0.42f, 1});
  coating->Set("_Roughness", 0.06f);
  return coating;
}

// On ranges it is looked through: a telescope is a hole as wide as its eyepiece.
Shared<Material> LensOf(const Piece& piece, bool isForRange) {
  static const Shared<Material> hole = Shared<Material>::Make("Hole");
  if (isForRange && piece.finishes.front() == CoatedGlass) return hole;
  static const Shared<Material> tinted = Glass({0.35f, 0.5f, 0.62f, 0.22f}),
                                clear = Glass({0.6f, 0.7f, 0.75f, 0.06f}), coated = Coating();
  if (piece.finishes.front() == CoatedGlass) return coated;
  return isForRange ? clear : tinted;
}

Shared<Mesh> InFrontOf(const Piece& lens) {
  constexpr float Apart = 0.02f;
  const auto mesh = Shared<Mesh>::Make(*lens.mesh);
  for (Mesh::Vertex& vertex : mesh->vertices) vertex.position.z = lens.high.z + Apart;
  return mesh;
}

bool IsMark(const Piece& piece) { return piece.mesh->vertices.empty(); }

class Builder {
 public:
  Builder(const Model::Built& built, const ItemMesh::Look& look)
      : built_(built), look_(look), root_(NewObject()) {}

  Ref<SceneObject> Build() {
    for (const Piece& piece : built_.pieces) {
      bounds_.Take(piece);
      piece.name == "M_Lens" ? AddLens(piece) : AddPart(piece);
    }
    AddClips();
    AddEnd();
    return root_;
  }

 private:
  struct Shown {
    Ref<SceneObject> object;
    std::string path;
    Vector3 hinge;
  };

  void AddLens(const Piece& piece) {
    const auto swung = shown_.find("Z_Hinge");
    for (const bool isForRange : {false, true}) {
      const auto lens = NewObject(isForRange ? "M_Lens_Range" : "M_Lens", root_);
      if (!isForRange && swung != shown_.end()) lens->SetParent(swung->second.object);
      const auto renderer = lens->Add<MeshRenderer>();
      const Piece* const eyepiece = isForRange ? built_.Find("EyeLens") : nullptr;
      renderer->mesh = eyepiece ? InFrontOf(*eyepiece) : piece.mesh;
      renderer->SetSharedMaterial(LensOf(piece, isForRange));
      renderer->castsShadow = !eyepiece;
      if (isForRange || piece.finishes.front() != ClearGlass) continue;
      Bounds glass;
      glass.Take(piece);
      lens->layer = LensLayer;
      const auto collider = lens->Add<BoxCollider>();
      collider->SetTrigger(true);
      collider->SetCentre(glass.Middle());
      collider->SetSize(glass.Size());
    }
  }

  void AddPart(const Piece& piece) {
    const auto carrier = shown_.find(piece.carrier);
    const Shown below = carrier != shown_.end() ? carrier->second : Shown{root_, "", Zero};
    const auto part = NewObject(piece.name, below.object);
    part->SetLocalPosition(piece.hinge - below.hinge);
    if (IsMark(piece)) {
      if (piece.movement) part->SetLocalAngles(piece.movement->turn);
      return;
    }
    const std::string path = below.path.empty() ? piece.name : below.path + "/" + piece.name;
    shown_.emplace(piece.name, Shown{part, path, piece.hinge});
    if (piece.movement) MarkMoved(piece, *part);
    const auto surface = piece.hinge == Zero && !piece.movement ? part : NewObject("Surface", part);
    if (surface != part) surface->SetLocalPosition(-piece.hinge);
    const auto renderer = surface->Add<MeshRenderer>();
    renderer->mesh = piece.mesh;
    renderer->SetSharedMaterials(look_.materials(piece.finishes));
    if (piece.name == "EyeLens") renderer->SetSharedMaterial(LensOf(piece, false));
    if (piece.name == "Beam") AddLight(part, piece);
  }

  static void MarkMoved(const Piece& piece, const SceneObject& part) {
    const bool slides = piece.name == "Z_Stock";
    if (!slides && piece.name != "Z_Hinge") return;
    const auto moved = NewObject(slides ? "Z_StockMax" : "Z_HingeUpRot", part.Parent());
    moved->SetLocalPosition(part.LocalPosition() + ToGame(piece.movement->way));
    moved->SetLocalAngles(piece.movement->turn);
  }

  static void AddLight(const Ref<SceneObject>& beam, const Piece& lamp) {
    Bounds bounds;
    bounds.Take(lamp);
    const auto place = NewObject("Light", beam);
    place->SetLocalPosition(bounds.Middle());
    place->SetLocalAngles({0, 180, 0});  // towards the muzzle
    const auto light = place->Add<Light>();
    light->kind = Light::Kind::Spot;
    light->colour = {1, 0.97f, 0.88f, 1};
    light->intensity = 2.4f;
    light->range = 120;
    light->spotAngle = 34;
  }

  static Clip::Curve Between(Vector3 modelled, Vector3 moved, bool isReturn) {
    if (isReturn) std::swap(modelled, moved);
    return {{0, modelled}, {Takes, moved}};
  }

  void Move(Clip& clip, const Piece& piece, bool isReturn) const {
    const Shown& shown = shown_.at(piece.name);
    Clip::Part part{.path = shown.path};
    const Vector3 place = shown.object->LocalPosition(), way = ToGame(piece.movement->way);
    if (way != Zero) part.positions = Between(place, place + way, isReturn);
    if (piece.movement->turn != Zero) part.angles = Between(Zero, piece.movement->turn, isReturn);
    clip.parts.push_back(std::move(part));
  }

  void AddClips() {
    std::vector<Clip> clips;
    const auto clipOf = [&](std::string_view name) -> Clip& {
      const auto found = std::ranges::find(clips, name, &Clip::name);
      if (found != clips.end()) return *found;
      return clips.emplace_back(Clip{.name = std::string(name), .length = Takes});
    };
    for (const Item::Motion& motion : look_.motions) {
      Move(clipOf(motion.clip), *built_.Find(motion.part), motion.isReturn);
    }
    for (const Piece& piece : built_.pieces) {
      const bool movesByItself = piece.movement && !IsMark(piece) && piece.name != "Z_Stock";
      if (look_.motions.empty() && movesByItself) Move(clipOf("Toggle"), piece, look_.isOpen);
    }
    if (clips.empty()) return;
    const auto animation = root_->Add<Animation>();
    for (Clip& clip : clips) animation->Add(Shared<Clip>::Make(std::move(clip)));
  }

  // How far the view has to reach.
  void AddEnd() {
    if (bounds_.IsEmpty()) return;
    auto stock = shown_.find("Z_Stock");
    if (stock == shown_.end() && look_.isStock) stock = shown_.find("Z_Hinge");
    const auto end = NewObject(look_.isStock ? "Z_AttachStart" : "Z_AttachEnd", root_);
    end->SetLocalPosition({0, bounds_.high.y, look_.isStock ? bounds_.high.z : bounds_.low.z});
    if (stock != shown_.end()) end->SetParent(stock->second.object);
  }

  static constexpr float Takes = 0.3f;  // seconds

  const Model::Built& built_;
  const ItemMesh::Look& look_;
  Ref<SceneObject> root_;
  std::map<std::string, Shown, std::less<>> shown_;
  Bounds bounds_;
};

Shared<Material> Painted(Finish finish) {
  static std::array<Shared<Material>, static_cast<size_t>(Finish::Count)> kept;
  Shared<Material>& material = kept[static_cast<size_t>(finish)];
  if (!material) {
    material = Shared<Material>::Make(*Finishes::Of(finish));
    material->shader = "Custom/GunShader";
  }
  return material;
}

}  // namespace

ItemMesh::Materials ItemMesh::Paint(const std::vector<Finish>& finishes) {
  Materials materials;
  for (const Finish finish : finishes) {
    materials.push_back(Finishes::TakesPaint(finish) ? Painted(finish) : Finishes::Of(finish));
  }
  return materials;
}

Ref<SceneObject> ItemMesh::Build(const Model::Built& built, const Look& look) {
  return Builder(built, look).Build();
}
