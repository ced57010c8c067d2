/*
 * Builds the parts that a weapon's default assembly names as its own, each as a carrier and as the
 * mesh that the carrier asks for. The end of the path gives the part's name, OwnerOf finds its
 * weapon, and PiecesOf copies the fitting pieces out of that weapon's model. It also renames those
 * that move, and HandledAs reads these names to tell how the part is worked. Both builders take
 * this same way, so that the carrier and the mesh agree. A name that no weapon has gives null.
 */
#include "content/items/OwnParts.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "content/armoury/GunModel.h"
#include "content/armoury/Paint.h"
#include "content/items/Handling.h"
#include "content/items/ItemMesh.h"
#include "content/weapons/Weapons.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

using enum Finish;

namespace {

// Without a slash, rfind gives npos, and adding 1 wraps it to 0, so the whole path is returned.
std::string LastPart(const std::string& path) { return path.substr(path.rfind('/') + 1); }

// Compares without regard to case. An empty entry matches nothing.
bool IsCalled(const WeaponConfig::Text& stored, const std::string& name) {
  return stored && ToLower(CatalogueLookups::CleanItemName(*stored)) == ToLower(name);
}

// The weapon that has a part of that name in its default assembly.
Row<Weapon> OwnerOf(const std::string& name) {
  // The first match wins. Empty rows and alternates are passed over, so a part shared with an
  // alternate belongs to the main weapon.
  for (int i = 0; i < WeaponTables::WEAPONS.Length(); ++i) {
    const Row<Weapon> weapon = WeaponTables::WEAPONS[i];
    if (!weapon || weapon->isAlternate) continue;
    const WeaponConfig& config = *weapon->defaultConfig;
    if (IsCalled(config.nativeStock, name)) return weapon;
    for (int part = 0; part < config.customComponents.Length(); ++part) {
      if (IsCalled(config.customComponents[part], name)) return weapon;
    }
  }
  return nullptr;
}

constexpr std::string_view ShoulderRest = "ShoulderRest";

bool IsStock(const std::string& name) { return ToLower(name).ends_with("stock"); }

// In the bay over the barrel.
Model VectorLamp() {
  constexpr float Height = 31, Mouth = 337;
  Model model;
  model.Add("Flashlight")[Anodised].Turned(
      {{324, 0}, {324, 7.6f}, {Mouth, 7.6f, 0.6f}, {Mouth, 6.4f, 0.3f}, {Mouth - 2, 6.2f}, {Mouth - 2, 0}},
      Height, 0, 24);
  // Lies in the housing's recess and ends 0.6 behind its rim.
  model.Add("Beam")[Lamp].Turned({{Mouth - 2, 0}, {Mouth - 2, 6.1f}, {Mouth - 1, 5.8f, 1}, {Mouth - 0.6f, 0}},
                                 Height, 0, 20);
  return model;
}

// Moves with its carrier, and by itself besides.
bool UnfoldsToo(const Model::Built::Piece& piece) {
  return piece.carrier == "Bipod" || piece.name == "ButtPlate";
}

// How a part moves is known by its name.
std::string NameInGame(const Model::Built::Piece& piece) {
  // These keep their names even if they move, so they must be picked out before the movement is
  // looked at.
  const bool isKept = UnfoldsToo(piece) || piece.name == "CheekPiece" || piece.name == ShoulderRest;
  if (!piece.movement || isKept) return piece.name;
  // A turn counts before a shift: a piece that does both becomes a hinge.
  if (piece.movement->turn != Zero) return "Z_Hinge";
  return piece.movement->way.x > 0 ? "Z_Stock" : piece.name;  // others only come off
}

// A stock's name gets the pieces of the stock, and any other name gets the rest of what is mounted
// on its own.
Model::Built PiecesOf(const Weapon& weapon, const std::string& name) {
  Model::Built own;
  for (Model::Built::Piece piece : Weapons::Find(weapon.shortNameOfItem)->pieces) {
    if (!GunModel::IsMountedOnItsOwn(weapon, piece) || GunModel::IsOfStock(piece) != IsStock(name)) continue;
    const std::string inGame = NameInGame(piece);
    // A piece that keeps its name stays still, unless it unfolds besides. This must come before
    // the two lines that change the name and the carrier, since it reads both as the weapon's
    // model has them.
    if (inGame == piece.name && !UnfoldsToo(piece)) piece.movement.reset();
    piece.name = inGame;
    // All later pieces hang on the first, under its new name, and so move along with it.
    if (!own.pieces.empty()) piece.carrier = own.pieces.front().name;
    own.pieces.push_back(piece);
  }
  // The Vector's lamp isn't among its model's pieces and is made here instead.
  if (own.pieces.empty() && weapon.shortNameOfItem == "Vector") return VectorLamp().Build();
  return own;
}

// The first piece with a telling name decides. A hinge alone doesn't say enough, so there the
// part's own name tells a stock from a bipod, and whatever else has a hinge opens by a tap.
Handled HandledAs(const Model::Built& own, const std::string& name) {
  for (const Model::Built::Piece& piece : own.pieces) {
    if (piece.name == "Z_Stock") return Handled::AsSlidingStock;
    if (piece.name == ShoulderRest) return Handled::AsShoulderRest;
    if (piece.name != "Z_Hinge") continue;
    if (IsStock(name)) return Handled::AsFoldingStock;
    return name.ends_with("Bipod") ? Handled::AsOwnBipod : Handled::ByTap;
  }
  return Handled::NotAtAll;
}

// Its hinge turns about an axis across the weapon.
void HangShoulderRest(const Ref<SceneObject>& stock, const Ref<SceneObject>& rest) {
  // The two poses share one place and differ by 90 degrees about one axis.
  constexpr Vector3 Hanging{0, 270, 20}, Raised{0, 270, 110};
  const auto root = NewObject("Z_StockRoot", stock);
  for (const auto& [name, angles] : {std::pair("Z_Hinge", Hanging), std::pair("Z_HingeUpRot", Raised)}) {
    const auto pose = NewObject(name, root);
    pose->SetLocalPosition(rest->LocalPosition());
    pose->SetLocalAngles(angles);
  }
  // Comes last, since both poses take their place from where the rest was under its former parent.
  rest->SetParent(root->Find("Z_Hinge"));
}

Ref<SceneObject> BuildMesh(const std::string& path) {
  // The mesh's path has an M where the weapon's record has an A: M_Some_Stock is looked up as
  // A_Some_Stock.
  const std::string name = "A" + LastPart(path).substr(1);
  const Row<Weapon> weapon = OwnerOf(name);
  if (!weapon) return nullptr;
  const Model::Built& whole = *Weapons::Find(weapon->shortNameOfItem);
  Model::Built own = PiecesOf(*weapon, name);
  own.DarkenApart([](const Model::Built::Piece& piece) { return piece.movement.has_value(); });
  const auto paint = [&](const std::vector<Finish>& finishes) {
    return Paint::MaterialsOf(*weapon, whole, finishes);
  };
  const bool isOpen = HandledAs(own, name) == Handled::ByTap;
  const auto mesh = ItemMesh::Build(own, {.materials = paint, .isOpen = isOpen, .isStock = IsStock(name)});
  if (const auto rest = mesh->Find(fmt::format("Stock/{}", ShoulderRest))) HangShoulderRest(mesh, rest);
  // Weapons are modelled with their stocks drawn out, and are handed over with them pushed in.
  if (const auto stock = mesh->Find("Z_Stock")) {
    // The two change places. The end's place must be kept first, as it is overwritten before the
    // stock gets it. Afterwards Z_StockMax marks the drawn-out position.
    const auto end = mesh->Find("Z_StockMax");
    const Vector3 pushedIn = end->LocalPosition();
    end->SetLocalPosition(stock->LocalPosition());
    stock->SetLocalPosition(pushedIn);
  }
  return mesh;
}

Ref<SceneObject> BuildCarrier(const std::string& path) {
  const std::string name = LastPart(path);
  const Row<Weapon> weapon = OwnerOf(name);
  if (!weapon) return nullptr;
  const auto carrier = NewObject();
  const auto logic = carrier->Add<Attachment_BaseLogic>();
  const Model::Built own = PiecesOf(*weapon, name);
  const Handled handled = HandledAs(own, name);
  logic->attachmentConnectionType = AttachmentConnectionType::Native;
  // The reverse of what BuildMesh does with the first letter.
  logic->attachmentToLoad = "M" + name.substr(1);
  // As it is modelled. Some weapons' records don't call an unfolded stock deployed.
  const bool isMarked =
      handled == Handled::AsFoldingStock && weapon->defaultConfig->nativeStock->starts_with('!');
  // Parts that open by a tap start open, as BuildMesh also makes them.
  logic->isDeployed = isMarked || handled == Handled::ByTap;
  Handling::Add(carrier, handled, own);
  if (handled == Handled::AsSlidingStock) {
    // Follows the mesh, which is handed over pushed in. It needs the child to be there, so it
    // comes after Handling::Add.
    const auto box = carrier->Child(0);
    box->SetLocalPosition(box->LocalPosition() + ToGame(own.pieces.front().movement->way));
  }
  return carrier;
}

}  // namespace

void OwnParts::Register() {
  Resources::RegisterTemplate("pRail/A_*_Stock", BuildCarrier);
  Resources::RegisterTemplate("Guns/*/A_*", BuildCarrier);
  Resources::RegisterTemplate("Guns/*/M_*", BuildMesh);
}
