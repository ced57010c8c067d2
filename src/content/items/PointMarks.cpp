/*
 * Draws small pictures when they are asked for and hands them out by path: marks for a weapon's
 * points, and the dots of sights with the object that shows them. A picture is a list of shapes,
 * functions that give how far inside the edge a point lies, negative outside. A Canvas fills them
 * one after the other, so later ones cover earlier ones. What follows the last underscore in the
 * path chooses the sign or the dot.
 */
#include "content/items/PointMarks.h"

#include "attachments/mounting/PointIndicators.h"
#include "content/interface/Theme.h"
#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"

namespace {

constexpr int Pixels = 96;
using Shapes = std::vector<Canvas::Shape>;

Canvas::Shape Larger(const Canvas::Shape& shape) {
  constexpr float Times = 1.45f;
  return [=](Vector2 point) { return shape(point / Times) * Times; };
}

// What goes there, as a sign. Its pieces overlap.
Shapes SignOf(std::string_view kind) {
  if (kind == "Magazine") {
    return {Canvas::Box({0, 0.06f}, {0.34f, 0.6f}), Canvas::Box({0, -0.28f}, {0.46f, 0.14f})};
  }
  if (kind == "Barrel")
    return {Canvas::Box({-0.1f, 0}, {0.7f, 0.26f}), Canvas::Box({0.32f, 0}, {0.24f, 0.12f})};
  if (kind == "Stock") {
    return {Canvas::Box({0.1f, 0.12f}, {0.6f, 0.18f}), Canvas::Box({-0.28f, -0.06f}, {0.2f, 0.54f})};
  }
  // A bar with three teeth, which is also the sign for any kind not named above. A mount gets a
  // foot on the side away from the teeth.
  Shapes rail{Canvas::Box({0, -0.12f}, {0.78f, 0.16f})};
  for (const float x : {-0.3f, 0.0f, 0.3f}) rail.push_back(Canvas::Box({x, 0.02f}, {0.17f, 0.24f}));
  if (kind == "Mount") rail.push_back(Canvas::Box({0, -0.28f}, {0.3f, 0.28f}));
  return rail;
}

// The name becomes that of the child object that holds the picture.
struct Look {
  const char* name;
  Colour ring, plate, sign;
};

// Sets the opacity and drops the one the colour had; it doesn't multiply them.
constexpr Colour Faint(Colour colour, float opacity) { return {colour.r, colour.g, colour.b, opacity}; }

// Full where something is mounted, and hollow where nothing is.
constexpr Look Looks[] = {
    {"Sel", Theme::Cream, Theme::Brass, Theme::Ink},
    {"SelEmpty", Theme::Brass, Faint(Theme::Ink, 0.8f), Theme::Brass},
    {"Unsel", Faint(Theme::Cream, 0.9f), Faint(Theme::Mist, 0.9f), Theme::Ink},
    {"UnselEmpty", Faint(Theme::Cream, 0.8f), Faint(Theme::Ink, 0.6f), Faint(Theme::Cream, 0.9f)},
    {"Locked", Faint(Theme::Slate, 0.6f), Faint(Theme::Ink, 0.4f), Faint(Theme::Slate, 0.7f)},
};

// Makes all five looks at once as children of one object. None is chosen or hidden here.
Ref<SceneObject> BuildMark(const std::string& path) {
  constexpr float Size = PointIndicators::MarkSize;
  const auto mark = NewObject();
  for (const Look& look : Looks) {
    Canvas canvas(Pixels);
    canvas.Fill(Canvas::Disc({0, 0}, 0.96f), look.ring);
    // Laid over a whole disc of the ring's colour and drawn 0.1 smaller, which leaves the rim.
    canvas.Fill(Canvas::Disc({0, 0}, 0.96f), look.plate, 0.1f);
    for (const Canvas::Shape& shape : SignOf(path.substr(path.rfind('_') + 1)))
      canvas.Fill(Larger(shape), look.sign);
    const auto picture = NewObject(look.name, mark)->Add<Control>();
    picture->takesTouches = false;
    picture->SetSize({Size, Size});
    picture->SetPicture(canvas.ToTexture());
  }
  return mark;
}

// ---- Dots

Canvas::Shape Ring(float radius, float thick) {
  // Greatest in the middle of the line: with a radius of 0.7 and a thickness of 0.08 it is 0.04 at
  // 0.7, and 0 at 0.66 and 0.74.
  return [=](Vector2 point) { return thick / 2 - std::abs(glm::length(point) - radius); };
}

// Taking absolute values and then the larger and the smaller of the two folds all four arms onto
// one. For a cross from 0.25 to 0.9, 0.07 thick, the point (0, -0.5) gives along 0.5 and across 0,
// and so 0.035, which is inside.
Canvas::Shape Cross(float from, float to, float thick) {
  return [=](Vector2 point) {
    const Vector2 out = glm::abs(point);
    const float along = std::max(out.x, out.y), across = std::min(out.x, out.y);
    return std::min({thick / 2 - across, along - from, to - along});
  };
}

// A dot's place in this list, counted from 1, is its number in the path, so reordering them
// changes which dot a path gives.
const Shapes Dots[] = {
    {Canvas::Disc({0, 0}, 0.2f)},
    {Canvas::Disc({0, 0}, 0.09f), Ring(0.7f, 0.08f)},
    {Canvas::Disc({0, 0}, 0.09f), Ring(0.6f, 0.08f), Cross(0.6f, 0.9f, 0.08f)},
    {Cross(0.16f, 0.9f, 0.07f)},
    {Canvas::Disc({0, 0}, 0.08f), Cross(0.25f, 0.9f, 0.07f)},
    {Canvas::Chevron({0, -0.2f}, {0.8f, 0.6f}, 0.16f)},
    {Canvas::Disc({0, 0}, 0.34f)},
    {Ring(0.4f, 0.09f)},
    {Canvas::Disc({0, 0}, 0.1f), Canvas::Box({0, -0.5f}, {0.07f, 0.7f})},
    {Canvas::Oval({0, 0}, {0.4f, 0.4f}, 1)},
};

Shared<Texture> DrawDot(const std::string& path) {
  const std::string number = path.substr(path.rfind('_') + 1);
  for (size_t i = 0; i < std::size(Dots); ++i) {
    // Compared as text: 3 finds the third, while 03 finds nothing and ends in null.
    if (number != std::to_string(i + 1)) continue;
    Canvas canvas(Pixels);
    for (const Canvas::Shape& shape : Dots[i]) canvas.Fill(shape, {1, 1, 1, 0.7f});
    return canvas.ToTexture();
  }
  return nullptr;
}

Ref<SceneObject> BuildDot(const std::string&) {
  constexpr float Size = 0.09f;  // decimetres
  const auto dot = NewObject();
  const auto renderer = dot->Add<MeshRenderer>();
  renderer->mesh = Shared<Mesh>::Make();
  renderer->mesh->AddBillboard(Zero, Size, {1, 1, 1, 1});
  renderer->SetSharedMaterial(Shared<Material>::Make("Sprite"));
  return dot;
}

}  // namespace

void PointMarks::Register() {
  Resources::RegisterTemplate("UI-Prefabs/Simulator/AttachmentPoints/Sim_Attachment_Indicator_*", BuildMark);
  // The bare path is the object and the one with a number is a picture, so the two don't get in
  // each other's way.
  Resources::RegisterTemplate("ScopeHuds/ReflexReticle", BuildDot);
  Resources::Register<Texture>("ScopeHuds/ReflexReticle_*", DrawDot);
}
