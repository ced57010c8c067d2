/*
 * Builds the start screen before an eye of its own: a painted ground far back, the game's name and
 * a loading sign in front. The ground is computed per pixel in the same units as the signs'
 * places, which is how its rings and line sit around the name. Register has to run before Build or
 * AddGround, since these load the picture by its path.
 */
#include "content/pictures/StartPicture.h"

#include "content/interface/Theme.h"
#include "content/pictures/Pictures.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"

namespace {

constexpr float FarAway = 9;  // from the eye
// Twice as wide as high, like the texture, so that pixels are square and Line can use one pixel
// size for both directions.
constexpr Vector2 Size{4.8f, 2.4f};
constexpr Vector3 NamePlace{0, 0.12f, StartPicture::Front};
constexpr int Height = 480;  // pixels
constexpr const char* Path = "Interface/StartPicture";

// How much of a pixel a line covers.
float Line(float distance, float width) {
  constexpr float Pixel = Size.y / Height;
  return Clamp01((width / 2 - std::abs(distance)) / Pixel + 0.5f);
}

// Dark, with the rings of a target behind the name and a line below it.
Colour GroundAt(Vector2 point) {
  const Vector2 way = point - Vector2(NamePlace);
  const float distance = glm::length(way);
  Colour colour = Lerp(Theme::Steel, Theme::Ink, 0.35f + distance * 0.6f);
  // Distance to the nearest ring, whose radii are multiples of 0.4. At 0.9 it is 0.1, from the
  // ring at 0.8. The lower bound of 1 keeps a dot, a ring of radius 0, from the middle.
  const float fromRing = distance - 0.4f * std::max(1.0f, std::round(distance / 0.4f));
  float rings = Line(fromRing, 0.012f);
  // Short marks across each ring where it meets the axes through the name.
  if (std::abs(fromRing) < 0.08f) rings += Line(std::min(std::abs(way.x), std::abs(way.y)), 0.01f);
  colour = Lerp(colour, Theme::Slate, rings * 0.45f);
  // The brass line lies 0.19 below the name's middle and fades out towards 0.95 on either side.
  return Lerp(colour, Theme::Brass, Line(way.y + 0.19f, 0.01f) * (1 - std::abs(way.x) / 0.95f));
}

Shared<Texture> DrawGround(const std::string&) {
  constexpr int Width = 2 * Height;
  return Pictures::Of(Width, Height, [](int x, int y) {
    return GroundAt(((Vector2(x, y) + 0.5f) / Vector2(Width, Height) - 0.5f) * Size);
  });
}

template <typename T>
Ref<T> Add(std::string_view name, const Ref<SceneObject>& parent, Vector3 place) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition(place);
  const auto control = object->Add<T>();
  // This holds for the ground's button too; whoever wants it pressed has to turn touches on.
  control->takesTouches = false;
  return control;
}

// Too small to be seen: whatever it takes to draw what has no picture, such as a crosshair, is made before
// any player looks at it.
void AddPlain(const Ref<SceneObject>& eye) {
  const auto plain = NewObject("Plain", eye);
  plain->SetLocalPosition({0, 0, StartPicture::Front});
  plain->SetLocalScale(One * 1e-5f);
  const auto renderer = plain->Add<MeshRenderer>();
  renderer->mesh = Mesh::Quad();
  renderer->SetSharedMaterial(Shared<Material>::Make("Sprite"));
}

void AddSign(std::string_view name, const Ref<SceneObject>& eye, Vector3 place, std::string letters,
             float height, Colour colour, bool waits) {
  const auto sign = Add<Sign>(name, eye, place);
  sign->letters = std::move(letters);
  sign->style.characterSize = height;
  sign->style.colour = colour;
  sign->waits = waits;
}

}  // namespace

void Sign::Build(Mesh& mesh) {
  // A waiting sign leaves the mesh as it is until its state is active.
  if (!waits || GetState() == State::Active) mesh = *TextMesh(letters, style).mesh;
}

void StartPicture::Register() { Resources::Register<Texture>(Path, DrawGround); }

Ref<Button> StartPicture::AddGround(std::string_view name, const Ref<SceneObject>& eye, float distance) {
  const auto ground = Add<Button>(name, eye, {0, 0, distance});
  ground->SetSize(Size);
  ground->SetPicture(Resources::Load<Texture>(Path));
  return ground;
}

Ref<SceneObject> StartPicture::Build(std::string_view name, Vector3 place, Ref<SceneObject> parent) {
  const auto eye = NewObject(name, parent);
  eye->SetPosition(place);
  const auto camera = eye->Add<Camera>();
  camera->orthographic = true;
  // Only depth is cleared, so nothing of an earlier camera hides this screen, while the ground
  // paints over its colours.
  camera->depth = 100;
  camera->clear = Camera::Clear::Depth;

  // The ground has to be farther away than the signs, which lie at StartPicture::Front, or it
  // would cover them.
  AddGround("GUI_Splash", eye, FarAway);
  AddPlain(eye);
  AddSign("BR3_Logo", eye, NamePlace, "BRASSMOOR", 0.3f, Theme::Brass, false);
  AddSign("GUI_LoadingStub", eye, StatusPlace, "LOADING", StatusHeight, Theme::Cream, true);
  return eye;
}
