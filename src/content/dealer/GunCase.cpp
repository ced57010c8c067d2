/*
 * Builds the dealer's wooden cases with their clips, the emblem in the lid, and the cartridges and
 * lamps beside them. Models are measured in hundredths of a decimetre, shown in decimetres, and
 * brought to the shop's scale by AddFrame, which also leans them. The foam insert uses the same
 * AddFrame, SizeOf and heights, so a change to any of these moves both. The meshes of each size of
 * case are built once and shared by all cases of that size.
 */
#include "content/dealer/GunCase.h"

#include <array>

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/armoury/Rounds.h"
#include "content/modelling/Filling.h"
#include "content/modelling/Model.h"
#include "content/pictures/Canvas.h"
#include "engine/Text.h"
#include "engine/animation/Animation.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

using enum Finish;

namespace {

constexpr float Lean = 33;  // degrees
constexpr float UnitsPerDecimetre = 1 / 2.4f;
constexpr float Foot = 60, Lid = 100;  // heights of the rim and of the closed lid's top
constexpr float OpenLid = 160;         // degrees

void AddLatches(Model& model, const GunCase::Size& size) {
  // Both latches are one part, so one curve turns them together. The second argument is the point
  // they turn about, near their lower end; the plates themselves are still given in the whole
  // case's measures.
  Part& latches = model.Add("Latches", {0, Foot - 22, -size.depth / 2});
  for (const float side : {-1.0f, 1.0f}) {
    const float x = side * size.length * 0.3f;
    latches[Brass].Plate(Box(x - 15, Foot - 24, x + 15, Foot + 12, 4), -size.depth / 2 - 5,
                         -size.depth / 2 - 1, {1, 1, 1});
    latches[Brass].Plate(Box(x - 7, Foot - 10, x + 7, Foot + 4, 3), -size.depth / 2 - 9, -size.depth / 2 - 4,
                         {1.5f, 1.5f, 1});
  }
}

// Brass on all corners between two heights.
void AddCorners(Part& part, const GunCase::Size& size, float from, float to) {
  // Each piece lies 13 inside the corner and is 15 wide to either side, so it stands out by 2: on
  // a case 502 long the wall ends at 251 and the brass at 253.
  for (const float x : {-1.0f, 1.0f}) {
    for (const float z : {-1.0f, 1.0f}) {
      const float right = x * (size.length / 2 - 13), back = z * (size.depth / 2 - 13);
      part[Brass].Sheet(Box(right - 15, back - 15, right + 15, back + 15, 6), from, to, {1.5f, 1.5f, 1});
    }
  }
}

Model TableOf(const GunCase::Size& size) {
  constexpr Edge Hidden{0.6f, 0.6f, 1};
  const float right = size.length / 2, back = size.depth / 2;
  const Outline outside = Box(-right, -back, right, back, 9),
                inside = Box(GunCase::Wall - right, GunCase::Wall - back, right - GunCase::Wall,
                             back - GunCase::Wall, 5);
  Model model;
  Part& base = model.Add("Base");
  base[Walnut].Sheet(outside, 0, Foot, {3, 3, 1}, {inside});
  // The floor ends at FoamFrom - 1, exactly where the insert's lower sheet begins.
  base[Walnut].Sheet(inside, 1, GunCase::FoamFrom - 1, Hidden);
  AddCorners(base, size, -0.5f, 16);
  // The wedge is as steep as the case leans, so that its underside comes out nearly level. A depth
  // of 230 gives 200 * tan(33) = about 130.
  const float rise = (size.depth - 30) * std::tan(glm::radians(Lean));  // what it leans on
  base[Mat].Bar({{10 - back, 2}, {back - 20, 2}, {back - 20, -rise}}, 40 - right, right - 40, {2, 2, 1});

  // The hinge is the rear edge at the rim's height. The lid is modelled shut and opened by its
  // clip alone.
  Part& lid = model.Add("Lid", {0, Foot, back});
  lid[Walnut].Sheet(outside, Foot + 2, Lid, {3, 3, 1}, {inside});
  lid[Walnut].Sheet(inside, Lid - 12, Lid - 2, Hidden);
  // The lining overlaps the wood above it by 1, so no slit shows between them.
  lid[Mat].Sheet(inside, Lid - 24, Lid - 11, Hidden);
  AddCorners(lid, size, Lid - 16, Lid + 0.5f);
  lid[Brass].Plate(Box(-48, Foot + 14, 48, Foot + 24, 5), -back - 18, -back - 11, {2, 2, 1});
  for (const float x : {-44.0f, 44.0f})
    lid[Brass].Plate(Circle(x, Foot + 19, 6), -back - 14, 2 - back, {1, 1, 1});
  AddLatches(model, size);
  return model;
}

// The lid is seen from inside, where the closed case would be dark.
void Darken(Model::Built& built) {
  constexpr float Cube = 0.08f;
  // Each piece gets a grid of its own, so that the base does not shade the lid that is modelled
  // shut on top of it.
  for (Model::Built::Piece& piece : built.pieces) {
    Filling filling(piece.low, piece.high, Cube);
    filling.Add(*piece.mesh);
    piece.mesh->occlusion = filling.Blurred();
  }
}

// Built at the first request and then kept for good, so the reference stays valid and cases of one
// type share their meshes.
const Model::Built& BuiltOf(CaseType type) {
  static std::array<std::optional<Model::Built>, 4> kept;
  auto& built = kept.at(static_cast<size_t>(type));
  if (!built) {
    built = TableOf(GunCase::SizeOf(type)).BuildMeshes();
    Darken(*built);
  }
  return *built;
}

// ---- Clips

Clip::Part Turning(std::string_view part, Clip::Curve angles) {
  // The path repeats the names that BuildCase gives: the frame "Case", the model "Wood" and the
  // model's part. Rename one there and the clips no longer find it.
  return {.path = fmt::format("Case/Wood/{}", part), .angles = std::move(angles)};
}

void AddClips(const Ref<SceneObject>& whole) {
  // Clips follow one another as latch, open, close, and each starts in the pose in which the one
  // before ends. Each also names both parts, so the one that rests is held in place.
  constexpr Vector3 Shut{0, 0, 0}, Open{0, 0, -OpenLid}, Loose{0, 0, 55};
  const auto animation = whole->Add<Animation>();
  const auto add = [&](std::string name, float length, std::vector<Clip::Part> parts) {
    animation->Add(
        Shared<Clip>::Make(Clip{.name = std::move(name), .length = length, .parts = std::move(parts)}));
  };
  add("latch", 0.4f, {Turning("Lid", {{0, Shut}}), Turning("Latches", {{0, Shut}, {0.3f, Loose}})});
  // The lid starts slowly, at -12.8 degrees after 0.2 seconds, swings past its end to -163.2 and
  // settles at -160.
  add("open", 1.1f,
      {Turning("Lid",
               {{0, Shut}, {0.2f, Open * 0.08f}, {0.7f, Open * 0.8f}, {0.95f, Open * 1.02f}, {1.1f, Open}}),
       Turning("Latches", {{0, Loose}})});
  // The latches wait until the lid is down at 0.6 seconds, or they would close on nothing.
  add("close", 0.8f,
      {Turning("Lid", {{0, Open}, {0.6f, Shut}}),
       Turning("Latches", {{0, Loose}, {0.6f, Loose}, {0.8f, Shut}})});
}

// A path that names none of the three larger types counts as a pistol's.
CaseType TypeIn(std::string_view path) {
  for (const CaseType type : {CaseType::SMG, CaseType::Rifle, CaseType::Sniper}) {
    if (Contains(path, EnumeratorName(type))) return type;
  }
  return CaseType::Pistol;
}

// What a finger swipes across is wider than a small case.
void AddTouchedPlate(const Ref<SceneObject>& frame, const GunCase::Size& size) {
  constexpr float Widest = 11, Thick = 0.1f;  // decimetres
  const auto plate = NewObject("Touched", frame);
  plate->Retag("WeaponCollider");
  plate->SetLocalPosition({0, Foot / 100 + Thick, 0});
  // The frame turns the case's length onto z, so depth is x here. A case 502 long still gets a
  // plate of 11, and one of 1350 gets 13.5.
  plate->Add<BoxCollider>()->SetSize({size.depth / 100 + 2.5f, Thick, std::max(Widest, size.length / 100)});
}

Ref<SceneObject> BuildCase(const std::string& path) {
  const CaseType type = TypeIn(path);
  const auto whole = NewObject();
  // AddFrame turns its frame by another 90 degrees, which completes the circle, so the case stands
  // upright again.
  whole->SetLocalAngles({270, 0, 0});
  const auto frame = GunCase::AddFrame("Case", whole, type);
  const auto wood = BuiltOf(type).Show("Wood", frame);
  const auto logo =
      NewObject(fmt::format("Z_Case_{}_Foam_PackLogo", EnumeratorName(type)), wood->Find("Lid"));
  const GunCase::Size size = GunCase::SizeOf(type);
  // Measured from the lid's hinge: half the depth inwards brings it to the middle, and 0.15 up
  // puts it 0.01 below the lining, so that the two do not flicker.
  logo->SetLocalPosition({-size.depth / 200, (Lid - 25 - Foot) / 100, 0});
  logo->SetLocalRotation(LookRotation(Up, -Right));
  AddTouchedPlate(frame, size);
  AddClips(whole);
  return whole;
}

// ---- The pack's emblem in the lid

Ref<SceneObject> BuildBadge(const std::string&) {
  constexpr float Side = 1.3f;
  const auto badge = NewObject();
  const auto renderer = badge->Add<MeshRenderer>();
  renderer->mesh = Shared<Mesh>::Make();
  renderer->mesh->AddQuad(Vector2(-Side / 2), Vector2(Side / 2));
  renderer->castsShadow = false;
  return badge;
}

// Later fills cover earlier ones: the dark disc leaves a golden rim from 0.84 to 0.95. The end of
// the path picks a star or two chevrons; any other gets a ring with a cross that is open in the
// middle.
Shared<Material> DrawEmblem(const std::string& path) {
  constexpr Colour Gold{0.62f, 0.46f, 0.21f, 1}, Dark{0.1f, 0.09f, 0.08f, 1};
  Canvas canvas(128);
  canvas.Fill(Canvas::Disc({0, 0}, 0.95f), Gold);
  canvas.Fill(Canvas::Disc({0, 0}, 0.84f), Dark);
  if (path.ends_with("Allied")) {
    canvas.Fill(Canvas::Star({0, 0}, 0.72f), Gold);
  } else if (path.ends_with("Swat")) {
    for (const float y : {-0.25f, 0.15f}) canvas.Fill(Canvas::Chevron({0, y}, {1, 0.5f}, 0.18f), Gold);
  } else {
    canvas.Fill(Canvas::Ring({0, 0}, 0.5f, 0.1f), Gold);
    for (const Vector2& way : {Vector2(1, 0), Vector2(0, 1)}) {
      canvas.Fill(Canvas::Stroke(way * -0.7f, way * -0.2f, 0.1f), Gold);
      canvas.Fill(Canvas::Stroke(way * 0.2f, way * 0.7f, 0.1f), Gold);
    }
  }
  const auto emblem = canvas.ToTexture();
  emblem->repeats = true;  // like the counter's top, or the driver would make another program
  return Shared<Material>::Make("Transparent", emblem);
}

// ---- Beside the case

// A few cartridges in front of the case: standing to its right, or lying to its left. They are there once
// they stand below the weapon's node, whose name tells what it fires.
class CartridgesBeside final : public Component {
 public:
  // Wake reads these fields once, so they must be set before it runs, as BuildProps does.
  CaseType type = CaseType::Pistol;
  bool areLying = false;
  int count = 5;

  void Wake() override {
    const std::string node = object->Parent() ? object->Parent()->Name() : "";
    const Row<Weapon> weapon = FindWeapon(node.substr(node.find('_') + 1));
    if (!weapon) return;
    // The row starts 0.1 inside the case's end and runs inwards: for a length of 502 at about
    // 0.95, then 0.85 and so on.
    const float side = areLying ? 1.0f : -1.0f,
                aside = GunCase::SizeOf(type).length / 200 * UnitsPerDecimetre - 0.1f;
    for (int i = 0; i < count; ++i) {
      const float x = side * (aside - 0.1f * static_cast<float>(i));
      const auto cartridge = Rounds::ShowOneOf(weapon->Original(), object);
      cartridge->SetLocalScale(One * UnitsPerDecimetre);
      cartridge->SetLocalPosition(areLying ? Vector3(x, 0.025f, 0.95f)
                                           : Vector3(x, 0, 0.85f + 0.03f * (i % 2)));
      // Five lying cartridges fan out from -12 to 12 degrees, with the third one straight;
      // standing ones alternate in depth instead.
      cartridge->SetLocalRotation(areLying ? AroundAxis(Up, 6.0f * (i - 2)) : LookRotation(-Up, Forward));
    }
  }
};

Ref<SceneObject> BuildProps(const std::string& path) {
  const auto whole = NewObject();
  const auto cartridges = whole->Add<CartridgesBeside>();
  cartridges->type = TypeIn(path);
  cartridges->areLying = Contains(path, "_02");
  if (path.ends_with("_LQ")) cartridges->count = 1;
  return whole;
}

// A banker's lamp at either end of the row.
Ref<SceneObject> BuildEnd(const std::string& path) {
  constexpr float Aside = 1.75f;
  // Built once and shared by both ends of the row. The shade runs along x, so each stand is turned
  // by 90 degrees.
  static const Model::Built lamp = [] {
    Model model;
    Part& part = model.Add("Lamp");
    part[Brass].Sheet(Circle(0, 0, 62), 0, 12, {4, 6});
    part[Brass].Sheet(Circle(0, 0, 7), 10, 300, {1, 1});
    const Outline shade = {{-62, 268, 2}, {62, 268, 2},   {56, 310, 18},
                           {24, 335, 20}, {-24, 335, 20}, {-56, 310, 18}};
    part[GreenPaint].Bar(shade, -125, 125, {5, 5});
    part[Lamp].Bar(Box(-50, 262, 50, 269, 1), -115, 115, {1, 1});
    part[Brass].Sheet(Circle(0, 0, 10), 330, 352, {5, 6});
    return model.BuildMeshes();
  }();
  const auto whole = NewObject();
  const auto stand = lamp.Show("Lamp", whole);
  stand->SetLocalRotation(AroundAxis(Up, 90));
  stand->SetLocalScale(One * UnitsPerDecimetre);
  stand->SetLocalPosition({Contains(path, "Left") ? Aside : -Aside, 0, -0.15f});
  return whole;
}

}  // namespace

GunCase::Size GunCase::SizeOf(CaseType type) {
  // Length and depth, picked by the enumerator's value, so the order must match CaseType.
  constexpr Size Sizes[] = {{502, 230}, {784, 280}, {1067, 300}, {1350, 300}};
  return Sizes[static_cast<size_t>(type)];
}

Ref<SceneObject> GunCase::AddFrame(std::string_view name, const Ref<SceneObject>& root, CaseType type) {
  const Quaternion back = FromAngles({90, 0, 0});
  // Half the depth times the sine of the lean lifts the middle so far that the lower front edge
  // stays at the counter's height: for a depth of 230 about 0.26.
  const float rise = SizeOf(type).depth / 200 * UnitsPerDecimetre * std::sin(glm::radians(Lean));
  const auto frame = NewObject(name, root);
  frame->SetLocalPosition(back * Vector3(0, rise, 0));
  frame->SetLocalRotation(back * AroundAxis(Right, Lean) * AroundAxis(Up, 90));
  frame->SetLocalScale(One * UnitsPerDecimetre);
  return frame;
}

void GunCase::Register() {
  // This name also fits "Case_*", and the lamps' pattern also fits that of the other props. The
  // narrower one is registered first in both pairs; keep that order for new ones.
  Resources::RegisterTemplate("StoreScene/Case_PackLogo", BuildBadge);
  Resources::RegisterTemplate("StoreScene/Case_*", BuildCase);
  Resources::Register<Material>("StoreScene/PackLogo_*", DrawEmblem);
  Resources::RegisterTemplate("StoreScene/Props/Store_Scene_Prop_End_*", BuildEnd);
  Resources::RegisterTemplate("StoreScene/Props/Store_Scene_Prop_*", BuildProps);
}
