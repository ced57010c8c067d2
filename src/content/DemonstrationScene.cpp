/*
 * Builds a small stall out of plain shapes and links its parts by the names of operations. The
 * button in the interface calls "Open" on the shutter, and the bell's clip calls "Strike" on the
 * bell, which plays the sound source beside it. The stall is built before the interface because
 * the button needs the shutter as its target. Two cameras show the scene: one looks at the stall,
 * the other at the interface far away from it.
 */
#include "content/DemonstrationScene.h"

#include "engine/animation/Animation.h"
#include "engine/audio/SoundListener.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/RigidBody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Sky.h"
#include "engine/time/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/Panel.h"

Routine Shutter::Open() {
  // Nothing sets the flag back, so a second press, during the move or after it, ends here and the
  // shutter can't climb twice.
  if (std::exchange(isOpening_, true)) co_return;
  const float closed = object->LocalPosition().y;
  for (float way = 0; way < Height;) {
    co_await NextFrame();
    // At 2 metres a second the 2.2 metres take about 1.1 seconds.
    way = MoveTowards(way, Height, 2 * Time::frame);
    // Counts from the closed height instead of adding to the present one, so that rounding doesn't
    // pile up over the frames.
    object->SetLocalPosition(WithY(object->LocalPosition(), closed + way));
  }
}

void Bell::Strike() {
  ++strikes;
  // Needs a SoundSource on the same object, which BuildBell adds.
  object->Get<SoundSource>()->Play();
}

namespace {

constexpr Colour Wood{0.55f, 0.36f, 0.2f, 1}, DarkWood{0.35f, 0.22f, 0.13f, 1}, Brass{0.85f, 0.65f, 0.25f, 1},
    Red{0.8f, 0.15f, 0.12f, 1}, Steel{0.5f, 0.55f, 0.6f, 1}, Cream{0.95f, 0.9f, 0.75f, 1};

// Place and size count within the parent if there is one. Each shape gets a material of its own,
// so its colour is shared with no other.
Ref<SceneObject> Shape(std::string_view name, const Shared<Mesh>& mesh, Colour colour, Vector3 place,
                       Vector3 size, Ref<SceneObject> parent = nullptr) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition(place);
  object->SetLocalScale(size);
  const auto renderer = object->Add<MeshRenderer>();
  renderer->mesh = mesh;
  const auto material = Shared<Material>::Make();
  material->colour = colour;
  renderer->SetSharedMaterial(material);
  return object;
}

// For things that others can bump into. What comes from Shape alone has no collider.
Ref<SceneObject> Solid(std::string_view name, Colour colour, Vector3 place, Vector3 size) {
  const auto object = Shape(name, Mesh::Box(), colour, place, size);
  object->Add<BoxCollider>();
  return object;
}

Ref<Shutter> BuildStall() {
  Solid("Floor", DarkWood, {0, -0.1f, 0}, {10, 0.2f, 8});
  Solid("Back", Wood, {0, 2.4f, 3}, {10, 4.8f, 0.2f});
  Solid("Counter", Wood, {0, 0.4f, -1.5f}, {6, 0.8f, 0.5f});
  // Stands between the shutter at 2.6 and the back wall at 3, so it comes into view once the
  // shutter is up. Its top, at about 1.55, is below the 2.2 that the shutter clears.
  Shape("Hidden", Mesh::Sphere(), Red, {-2, 1.1f, 2.75f}, {0.9f, 0.9f, 0.2f});
  return Shape("Shutter", Mesh::Box(), Steel, {-2, 1.1f, 2.6f}, {2, 2.2f, 0.1f})->Add<Shutter>();
}

void BuildTarget() {
  const auto target = Solid("Target", Red, {0.6f, 1.2f, 2}, {0.8f, 0.8f, 0.1f});
  target->Retag("Target");
  // As a child it shrinks with the target: 0.4 of 0.8 makes it 0.32 wide, and -0.1 of 0.1 puts it
  // 0.01 nearer to the camera.
  Shape("Middle", Mesh::Box(), Cream, {0, 0, -0.1f}, {0.4f, 0.4f, 1}, target);
  Shape("Post", Mesh::Box(), DarkWood, {0.6f, 0.4f, 2}, {0.1f, 0.8f, 0.1f});
}

void BuildBall() {
  // Has the same depth as the counter and is above it, so that is where it lands.
  const auto ball = Shape("Ball", Mesh::Sphere(), Steel, {-0.8f, 3, -1.5f}, One * 0.4f);
  ball->Add<SphereCollider>();
  ball->Add<RigidBody>();
}

void BuildBell() {
  const auto bell = NewObject("Bell");
  // The object's origin is the point from which the bell hangs. Rope and body are below it, so
  // that turning the object swings them.
  bell->SetPosition({2.6f, 2.6f, 1.5f});
  Shape("Rope", Mesh::Cylinder(), Cream, {0, -0.4f, 0}, {0.05f, 0.8f, 0.05f}, bell);
  Shape("Body", Mesh::Sphere(), Brass, {0, -1, 0}, {0.6f, 0.6f, 0.6f}, bell);
  bell->Add<Bell>();
  const auto sound = bell->Add<SoundSource>();
  sound->Hold(Sound::Tone(880, 0.8f));

  const auto swing = Shared<Clip>::Make();
  swing->name = "Swing";
  swing->length = 2;
  swing->loops = true;
  // The last angle equals the first, so the loop closes without a jump.
  swing->parts = {{.angles = {{0, {0, 0, -25}}, {1, {0, 0, 25}}, {2, {0, 0, -25}}}}};
  // Half a second is midway between the first two angles, where the bell hangs straight. It sounds
  // once in the two seconds, not on the way back. The name has to match the one in OPERATIONS.
  swing->events = {{.time = 0.5f, .operation = "Strike"}};
  const auto animation = bell->Add<Animation>();
  animation->Add(swing);
  animation->playsByItself = true;
}

void BuildView() {
  const auto camera = NewObject("Camera");
  camera->Retag("MainCamera");
  camera->SetPosition({0, 2.2f, -6});
  camera->LookAt({0, 1.4f, 1});
  camera->Add<Camera>();
  camera->Add<SoundListener>();
  const auto sun = NewObject("Sun");
  sun->SetAngles({50, 30, 0});
  sun->Add<Light>()->kind = Light::Kind::Sun;
  NewObject("Sky")->Add<Sky>();
}

// Far from the stall, seen by a camera of its own that draws over the other one's picture.
void BuildInterface(Ref<Shutter> shutter) {
  const auto interface = NewObject("Interface");
  interface->SetPosition({500, 0, 0});
  const auto eye = NewObject("Eye", interface);
  eye->SetLocalPosition({0, 0, -10});
  const auto camera = eye->Add<Camera>();
  camera->orthographic = true;
  camera->depth = 1;
  // Keeps the stall's colours but forgets its depths, which could otherwise hide the interface.
  camera->clear = Camera::Clear::Depth;
  eye->Add<InputManager>();

  const auto panel = NewObject("Panel", interface);
  panel->SetLocalPosition({0, -0.8f, 0});
  panel->Add<Panel>();
  const auto button = NewObject("Open", panel)->Add<Button>();
  button->SetSize({0.9f, 0.2f});
  button->SetText("OPEN THE SHUTTER");
  button->target = shutter;
  // Found by name, so it has to match the operation that Shutter declares.
  button->operation = "Open";
}

}  // namespace

void DemonstrationScene::Build() {
  BuildView();
  const Ref<Shutter> shutter = BuildStall();
  BuildTarget();
  BuildBall();
  BuildBell();
  BuildInterface(shutter);
}
