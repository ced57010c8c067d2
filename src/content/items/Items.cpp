#include "content/items/Items.h"

#include <algorithm>

#include "attachments/items/Attachment_BaseLogic.h"
#include "attachments/items/Attachment_MagazineLogic.h"
#include "attachments/items/Attachment_SubstituteMesh.h"
#include "attachments/items/Attachment_Suppressor.h"
#include "catalogue/Attachment.h"
#include "catalogue/CatalogueLookups.h"
#include "content/armoury/Measures.h"
#include "content/items/Grenade.h"
#include "content/items/Handling.h"
#include "content/items/ItemMesh.h"
#include "content/items/OwnParts.h"
#include "content/items/PointMarks.h"
#include "content/modelling/ModelsAhead.h"
#include "engine/animation/Animation.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

namespace {

using Kind = AttachmentConnectionType;

// The letter that both templates' names begin with says where such items are mounted.
const struct Shelf {
  char letter;
  Kind kind;
  std::span<const Item> (*items)();
} Shelves[] = {
    {'P', Kind::Picatinny, ItemTables::Sights},      {'P', Kind::Picatinny, ItemTables::Scopes},
    {'P', Kind::Picatinny, ItemTables::UnderBarrel}, {'B', Kind::Barrel, ItemTables::Muzzles},
    {'S', Kind::Stock, ItemTables::Stocks},          {'M', Kind::Magazine, ItemTables::Magazines},
    {'U', Kind::Upgrade, ItemTables::Mounts},
};

// What is left of the flash comes out there.
void AddMuzzle(const Ref<SceneObject>& suppressor, float end) {
  const auto muzzle = NewObject("PE_MuzzleSuppressed", suppressor);
  muzzle->SetLocalPosition({0, 0, end});
  muzzle->SetLocalAngles({0, 180, 0});
}

// Shows the one of its two shapes that suits the weapon.
class MagazineShape final : public Component {
 public:
  void Wake() override {
    const auto weapon = object->Parent();
    const bool isOnTop = weapon && weapon->Find("Z_MagazineRoot/Z_MagazineTop");
    object->Find("Magazine")->SetActive(!isOnTop);
    object->Find("MagazineOnTop")->SetActive(isOnTop);
  }
};

Model::Built BuildModel(const Item& item, const std::function<void(Model&)>& table) {
  Model model;
  table(model);
  Model::Built built = model.Build();
  if (item.handled == Handled::AsBipodGrip) {
    for (const char* const side : {"Left", "Right"})
      built.DarkenApart([=](const Model::Built::Piece& piece) { return piece.name.ends_with(side); });
  }
  if (built.Find("MagazineOnTop")) {
    for (const bool isOnTop : {false, true})
      built.DarkenApart([=](const auto& piece) { return (piece.name == "MagazineOnTop") == isOnTop; });
  }
  return built;
}

Ref<SceneObject> BuildMesh(const Item& item, const Shelf& shelf, const Model::Built& built) {
  const auto mesh = ItemMesh::Build(
      built, {.motions = item.motions, .isOpen = item.isOpen, .isStock = shelf.kind == Kind::Stock});
  if (shelf.kind == Kind::Barrel) AddMuzzle(mesh, Measures(built).Whole().low.z);
  if (built.Find("MagazineOnTop")) mesh->Add<MagazineShape>();
  if (const auto animation = mesh->Get<Animation>(); item.opensOnRange) {
    animation->Sample(animation->DefaultName(), 0);
  }
  return mesh;
}

bool HangsOnSide(const Item& item) {
  return item.name == "PSO1" || item.name == "SidewinderRDS" || item.name == "ScromeJ8";
}

void AddMagazine(const Ref<SceneObject>& carrier, std::string_view name, bool isLevel) {
  const auto magazine = CatalogueLookups::FetchAttachment(name);
  if (!magazine) return;
  const auto logic = carrier->Add<Attachment_MagazineLogic>();
  logic->myMagazineCapacity = Truncate(magazine->magnification);
  logic->isNativeMag = isLevel;
}

// Where its reticle floats, and what the eye looks through from behind.
void AddSightMarks(const Ref<SceneObject>& carrier, const Model::Built& built) {
  constexpr float BehindLens = 0.04f;
  const Measures measures(built);
  const Bounds lens = measures.Of("M_Lens"), eyepiece = measures.Of("EyeLens");
  const float back = measures.Whole().high.z;
  if (!lens.IsEmpty()) {
    const Vector3 middle = lens.Middle();
    const float place = eyepiece.IsEmpty() ? middle.z : eyepiece.high.z + BehindLens;
    NewObject("Sight_Reticle", carrier)->SetLocalPosition(WithZ(middle, place));
    NewObject("Sight_Centre", carrier)->SetLocalPosition(WithZ(middle, back));
  } else if (built.eye) {
    NewObject("Sight_Centre", carrier)->SetLocalPosition(*built.eye + Forward * -Items::EyeRelief);
  }
}

Ref<SceneObject> BuildCarrier(const Item& item, const Shelf& shelf) {
  Model model;
  item.model(model);
  const Model::Built built = model.BuildMeshes();
  const auto carrier = NewObject();
  const auto logic = carrier->Add<Attachment_BaseLogic>();
  logic->attachmentConnectionType = shelf.kind;
  logic->attachmentToLoad = std::string(1, shelf.letter) + "_" + std::string(item.name);
  const bool isModelledOpen = item.isOpen || item.handled == Handled::AsAdvancedStock;
  logic->isDeployed = isModelledOpen && !item.opensOnRange;
  logic->deployInRange = item.opensOnRange;
  logic->isWarsaw = shelf.kind == Kind::Upgrade && HangsOnSide(item);
  AddSightMarks(carrier, built);
  if (!item.variants.empty()) {
    logic->loadMesh = false;
    carrier->Add<Attachment_SubstituteMesh>();
  }
  if (shelf.kind == Kind::Barrel) carrier->Add<Attachment_Suppressor>();
  if (shelf.kind == Kind::Magazine) AddMagazine(carrier, item.name, false);
  Handling::Add(carrier, item.handled, built);
  return carrier;
}

void Register(const Item& item, const Shelf& shelf) {
  const std::string name = std::string(1, shelf.letter) + "_" + std::string(item.name);
  Resources::RegisterTemplate("pRail/A_" + name,
                              [&](const std::string&) { return BuildCarrier(item, shelf); });
  const auto add = [&](std::string_view suffix, const std::function<void(Model&)>& table) {
    const std::string path = "pRail/" + name + std::string(suffix);
    ModelsAhead::Register(path, [&] { return BuildModel(item, table); });
    Resources::RegisterTemplate(
        path, [&, path](const std::string&) { return BuildMesh(item, shelf, ModelsAhead::Take(path)); });
  };
  add("", item.model);
  for (const Item::Variant& variant : item.variants) add(variant.suffix, variant.model);
}

// More rounds in the weapon's own magazine: the weapon has the model.
Ref<SceneObject> BuildLevel(const std::string& path) {
  const auto carrier = NewObject();
  const auto logic = carrier->Add<Attachment_BaseLogic>();
  logic->attachmentConnectionType = Kind::Magazine;
  logic->loadMesh = false;
  AddMagazine(carrier, path.substr(path.find("Native")), true);
  return carrier;
}

}  // namespace

std::string Items::ModelOf(std::string_view name, bool isMount) {
  for (const Shelf& shelf : Shelves) {
    if ((shelf.kind == Kind::Upgrade) != isMount) continue;
    for (const Item& item : shelf.items()) {
      if (item.name == name) return fmt::format("pRail/{}_{}", shelf.letter, name);
    }
  }
  return "";
}

bool Items::HangsBelow(std::string_view name) {
  return std::ranges::count(ItemTables::UnderBarrel(), name, &Item::name) > 0;
}

void Items::Register() {
  for (const Shelf& shelf : Shelves) {
    for (const Item& item : shelf.items()) ::Register(item, shelf);
  }
  Resources::RegisterTemplate("pRail/A_M_NativeMag*", BuildLevel);
  OwnParts::Register();
  Grenade::Register();
  PointMarks::Register();
}
