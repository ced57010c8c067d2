/*
 * Paints four boards, cuts the targets and their broken pieces out of them, and registers a
 * template for each. One table row per kind holds its name, colour, outline and painter, and the
 * kind's number is the index into it. Register only stores builders; when one runs, it takes the
 * shared board from Painted, which paints all four on first use. A target in turn loads the word
 * and its four pieces by path.
 */
#include "content/fairground/FairTargets.h"

#include <array>
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "engine/animation/ParticleSystem.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/RigidBody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "engine/ui/SpriteText.h"
#include "range/targets/SideshowBullseyeUIHandler.h"
#include "range/targets/SideshowTargetHandler.h"

namespace {

constexpr const char *Word = "RangePrefabs/Daily/SideshowText", *Folder = "RangePrefabs/Daily/SideshowTarget";
constexpr Colour White{0.97f, 0.95f, 0.9f}, Black{0.08f, 0.07f, 0.08f}, Red{0.86f, 0.1f, 0.07f},
    Yellow{1, 0.78f, 0.1f}, Orange{0.97f, 0.46f, 0.06f}, Green{0.16f, 0.66f, 0.2f},
    DarkGreen{0.05f, 0.4f, 0.13f}, Pink{0.98f, 0.62f, 0.74f}, Rose{0.9f, 0.36f, 0.52f};
constexpr float Rim = 1.1f;  // centimetres that stay white

// ---- What they look like, in centimetres around the middle

void PaintRings(Canvas& paint, Colour colour) {
  constexpr float Bullseye = 8;
  // From large to small, as each disc covers the middle of the one before. Colour is left between
  // 6.7 and 4 cm and inside 2 cm, white everywhere else.
  paint.Fill(Canvas::Disc({0, 0}, Bullseye), White);
  paint.Fill(Canvas::Disc({0, 0}, Bullseye - 1.3f), colour);
  paint.Fill(Canvas::Disc({0, 0}, 4), White);
  paint.Fill(Canvas::Disc({0, 0}, 2), colour);
}

void PaintEye(Canvas& paint, Vector2 place, float size) {
  paint.Fill(Canvas::Oval(place, {size, size * 1.25f}), Black);
  paint.Fill(Canvas::Disc(place + Vector2(0.3f, 0.45f) * size, size * 0.32f), White);
}

void PaintDuck(Canvas& paint) {
  paint.Fill(Canvas::Oval({-12.5f, 3.5f}, {7, 4}), Orange);
  paint.Fill(Canvas::Oval({-12, 4.6f}, {6, 3.3f}), Yellow);
  paint.Fill(Canvas::Polygon({{17, 9}, {26, 12.5f}, {26, 16}, {17, 19}}), Orange, 0.4f);
  paint.Fill(Canvas::Stroke({18, 14}, {25, 14.3f}, 0.7f), Red);
  PaintEye(paint, {11.5f, 18.5f}, 1.9f);
  PaintRings(paint, Red);
}

void PaintRabbit(Canvas& paint) {
  // Each pass paints one half of the face, mirrored by the sign of side. The whiskers come after
  // the white cheek, or it would cover their inner ends.
  for (const float side : {-1.0f, 1.0f}) {
    paint.Fill(Canvas::Stroke({side * 6.2f, 12}, {side * 7.6f, 22}, 3.6f), Rose);
    paint.Fill(Canvas::Disc({side * 8.6f, -4}, 3), Rose);
    PaintEye(paint, {side * 5.4f, 2.5f}, 1.8f);
    paint.Fill(Canvas::Disc({side * 2.6f, -6}, 3.6f), White);
    for (const float y : {-5.0f, -7.2f}) {
      paint.Fill(Canvas::Stroke({side * 3, -6}, {side * 10.5f, y}, 0.45f), Black);
    }
  }
  // Teeth, the gap between them and the nose come last, as they lie over both cheeks.
  paint.Fill(Canvas::Box({0, -10.4f}, {3.6f, 3.6f}), White);
  paint.Fill(Canvas::Stroke({0, -8.8f}, {0, -12}, 0.4f), Black);
  paint.Fill(Canvas::Oval({0, -2.7f}, {2.2f, 1.6f}), Red);
}

void PaintStar(Canvas& paint) {
  paint.Fill(Canvas::Star({0, 0}, 16.5f), DarkGreen);
  paint.Fill(Canvas::Star({0, 0}, 15), Green);
  PaintRings(paint, DarkGreen);
}

void PaintDisc(Canvas& paint) {
  paint.Fill(Canvas::Disc({0, 0}, 13), White);
  paint.Fill(Canvas::Disc({0, 0}, 11), Red);
  PaintRings(paint, Black);
}

Outline StarOutline() {
  constexpr float Tip = 22, Notch = 10.5f;
  Outline star;
  // Ten corners, 36° apart, from the top on: even ones are tips, odd ones notches. Corner 0 lies
  // at (0, 22), corner 1 at (6.2, 8.5).
  for (int i = 0; i < 10; ++i) {
    const float angle = glm::pi<float>() / 5 * static_cast<float>(i), radius = i % 2 ? Notch : Tip;
    star.push_back({radius * std::sin(angle), radius * std::cos(angle), i % 2 ? 1 : 1.8f});
  }
  return star;
}

// One kind of target. The colour fills the board inside its rim and is the confetti's too; paint
// then adds the details on top, and name ends the template's path.
struct Look {
  const char* name;
  Colour colour;
  Outline outline;
  void (*paint)(Canvas& paint);
};

const Look& LookOf(SideshowTargetType kind) {
  // The rows must follow the numbers of SideshowTargetType, since kind is the index; a number past
  // 3 throws. The table is static, so references into it stay valid.
  static const std::array<Look, 4> looks{{{"Standard",
                                           Yellow,
                                           {{-22, 9, 1.6f},
                                            {-17, -7, 7},
                                            {-7, -12, 5},
                                            {9, -12, 6},
                                            {17, -4, 7},
                                            {15.5f, 7, 3},
                                            {17, 10, 1},
                                            {26, 12.8f, 1},
                                            {26, 15.8f, 1},
                                            {19.5f, 18, 1.5f},
                                            {17, 26, 5.5f},
                                            {5, 26.5f, 6},
                                            {2.5f, 17, 5},
                                            {3, 9.5f, 4},
                                            {-9, 8.5f, 6}},
                                           PaintDuck},
                                          {"DontHit", Pink,
                                           Cutout::Mirrored({{0, -15, 4},
                                                             {10, -14, 5},
                                                             {15, -4, 7},
                                                             {11.5f, 8, 4},
                                                             {12, 26, 4},
                                                             {4.5f, 26.5f, 4},
                                                             {2.5f, 9.5f, 1.5f},
                                                             {0, 9, 1}}),
                                           PaintRabbit},
                                          {"Green", Green, StarOutline(), PaintStar},
                                          {"Red", Red, Circle(0, 0, 17), PaintDisc}}};
  return looks.at(static_cast<size_t>(kind));
}

Cutout Paint(const Look& look) {
  // An outline has to stay inside these 56 cm: the duck and the rabbit reach 26.5 up, of 28.
  Cutout board({-28, -28}, {28, 28});
  // White goes over the whole board first, since the rim is just what the colour leaves free.
  board.paint.Fill(Canvas::Box({0, 0}, {60, 60}), White);
  board.paint.Fill(Cutout::Within(look.outline), look.colour, Rim);
  look.paint(board.paint);
  board.Dry();
  return board;
}

// ---- What they are made of

constexpr SideshowTargetType Kinds[] = {SideshowTargetType::standard, SideshowTargetType::dontHit,
                                        SideshowTargetType::green, SideshowTargetType::red};
constexpr int Pieces = 4;

// Registering and loading both go through here, so that the paths agree. The last red piece is
// RangePrefabs/Daily/SideshowTarget_Red_Piece3.
std::string PieceOf(SideshowTargetType kind, int piece) {
  return fmt::format("{}_Piece{}", FairTargets::PathOf(kind), piece);
}

// A quarter of the board, more or less.
Ref<SceneObject> BuildPiece(SideshowTargetType kind, int number) {
  // In centimetres, before the turn by 90° times the number: for piece 1, (11, 1) becomes (-1,
  // 11). The same shards serve every kind; just the paint differs.
  constexpr Vector2 Shard[] = {{0, 0}, {11, 1}, {9, 8}, {-1, 10.5f}};
  // About the mean of the four corners, 4.8 cm each way, but in metres.
  constexpr Vector2 Middle{0.048f, 0.048f};
  const Quaternion turn = AroundAxis(Forward, 90 * static_cast<float>(number));
  Outline outline;
  for (const Vector2& corner : Shard) {
    const Vector3 place = turn * Vector3(corner, 0);
    outline.push_back({place.x, place.y, 0.5f});
  }
  const auto piece = NewObject();
  piece->SetLocalPosition(turn * Vector3(Middle, 0));  // so that the shard lies around the object's place
  FairTargets::Painted(kind).Cut(piece, outline);
  // This has to wait until after the cut, which goes by the object's place.
  piece->SetLocalPosition(Zero);
  piece->Add<BoxCollider>()->SetSize({0.08f, 0.08f, 0.02f});
  piece->Add<RigidBody>()->mass = 0.35f;
  piece->SetActive(false);  // until it is needed
  return piece;
}

Ref<ParticleSystem> AddConfetti(const Ref<SceneObject>& target, Colour colour) {
  const auto confetti = NewObject("Confetti", target)->Add<ParticleSystem>();
  // Replaces all settings at once; what isn't named here gets its default. The burst waits until
  // it is played, and its pieces fade out, as the last colour has an alpha of 0.
  static_cast<ParticleSettings&>(*confetti) = {.playsByItself = false,
                                               .duration = 0.1f,
                                               .burst = 40,
                                               .lifetime = 0.9f,
                                               .speed = 2.2f,
                                               .spread = 120,
                                               .gravity = 5,
                                               .size = 0.035f,
                                               .sizeAtEnd = 0.02f,
                                               .colour = colour,
                                               .colourAtEnd = {colour.r, colour.g, colour.b, 0}};
  return confetti;
}

Ref<SceneObject> BuildTarget(SideshowTargetType kind) {
  const auto target = NewObject();
  target->Retag("SideshowTarget");
  // The cut comes first: the renderer and the mesh that the next lines fetch are there only after
  // it.
  FairTargets::Painted(kind).Cut(target, FairTargets::OutlineOf(kind), 2);
  target->Get<MeshRenderer>()->castsShadow = false;  // as its mechanism
  // The collider takes the visible mesh, so its shape follows the outline and not a box around it.
  target->Add<MeshCollider>()->SetSurface(target->Get<MeshRenderer>()->mesh);
  target->Add<RigidBody>()->isKinematic = true;
  const auto handler = target->Add<SideshowTargetHandler>();
  handler->targetType = kind;
  handler->gibsSpawnDistance = 0.08f;
  handler->gibsParticleSystem = AddConfetti(target, LookOf(kind).colour);
  handler->breakSound = Resources::Load<Sound>("Audio/Hits/Wood");
  handler->popupSound = Resources::Load<Sound>("Audio/Parts/TargetUp");
  handler->bullseyeUIText = Resources::LoadTemplate(Word);
  // In order, so that gibObject[i] is the piece turned by 90° times i.
  for (int piece = 0; piece < Pieces; ++piece) {
    handler->gibObject.push_back(Resources::LoadTemplate(PieceOf(kind, piece)));
  }
  return target;
}

Ref<SceneObject> BuildWord() {
  const auto word = NewObject();
  const auto text = word->Add<SpriteText>();
  text->SetStyle({.characterSize = 0.08f, .layers = {{{0.05f, -0.05f}, {0, 0, 0, 0.7f}}}});
  word->Add<SideshowBullseyeUIHandler>();
  return word;
}

}  // namespace

const Cutout& FairTargets::Painted(SideshowTargetType kind) {
  // All four are painted on the first call and kept until the program ends. Slot i holds Kinds[i]
  // but is looked up by the kind's number, so Kinds must stay in the order of those numbers.
  static const std::array<Cutout, 4> boards{Paint(LookOf(Kinds[0])), Paint(LookOf(Kinds[1])),
                                            Paint(LookOf(Kinds[2])), Paint(LookOf(Kinds[3]))};
  return boards.at(static_cast<size_t>(kind));
}

const Outline& FairTargets::OutlineOf(SideshowTargetType kind) { return LookOf(kind).outline; }

std::string FairTargets::PathOf(SideshowTargetType kind) {
  return fmt::format("{}_{}", Folder, LookOf(kind).name);
}

// Makes 21 templates: the word, four targets, and four pieces for each target.
void FairTargets::Register() {
  Resources::RegisterTemplate(Word, [](const std::string&) { return BuildWord(); });
  for (const SideshowTargetType kind : Kinds) {
    // The builder runs after this loop is over, so it keeps its own copy of kind.
    Resources::RegisterTemplate(PathOf(kind), [kind](const std::string&) { return BuildTarget(kind); });
    for (int piece = 0; piece < Pieces; ++piece) {
      Resources::RegisterTemplate(PieceOf(kind, piece),
                                  [=](const std::string&) { return BuildPiece(kind, piece); });
    }
  }
}
