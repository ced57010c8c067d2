#include "content/pictures/ModelPicture.h"

#include <map>

#include "content/armoury/Measures.h"
#include "content/places/Darkness.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/platform/Memory.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Opening.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"

namespace {

constexpr Vector3 Studio{-700, 0, 0};  // far from everything else
constexpr float Distance = 50;         // of the eye
constexpr float Sharpest = 700;        // pixels for each unit of the interface
constexpr int Widest = 512;
constexpr float Margin = 1.05f;  // around a weapon: what is nearer to the eye looks larger

int drawnIn = -1;  // the frame of the last portrait

// One and a half times what the screen shows.
float Sharpness() {
  const Shared<Texture> screen = Graphics::Picture();
  return screen ? std::min(Sharpest, 0.75f * static_cast<float>(screen->Height())) : Sharpest;
}

Bounds BoundsOf(const Ref<SceneObject>& model) {
  Bounds bounds;
  for (const auto& part : model->GetAllBelow<MeshRenderer>(false)) {
    if (!part->mesh) continue;
    for (const Mesh::Vertex& vertex : part->mesh->vertices)
      bounds.Take(part->object->ToWorld(vertex.position));
  }
  return bounds;
}

// Lists scroll, and most of their rows may never be seen.
bool IsInSight(const Control& control) {
  const Vector2 low = control.BottomLeft(), high = low + control.Size();
  for (const Vector2& corner : {low, high, Vector2(low.x, high.y), Vector2(high.x, low.y)}) {
    if (Opening::Shows(*control.object, control.object->ToWorld(Vector3(corner, 0)))) return true;
  }
  return false;
}

}  // namespace

struct ModelPicture::Portrait {
  Shared<Texture> picture;  // none of what isn't modelled
  Vector2 part{1, 1};       // of the control, around its middle
  std::string state;        // of the subject when it was drawn
};

// As large as fits.
ModelPicture::Portrait ModelPicture::Draw(Vector2 size) const {
  drawnIn = Time::frameCount;
  const Darkness darkness;
  const Weapons::Glimpse glimpse;
  const auto studio = NewObject("Portrait");
  studio->SetPosition(Studio);
  const auto model = Model(studio);
  const Bounds whole = model ? BoundsOf(model) : Bounds();
  if (whole.IsEmpty()) {
    DestroyNow(studio);
    return {};
  }
  const Pose pose = Posed();
  const auto stand = NewObject("Stand", studio);
  stand->SetPosition(whole.Middle());
  model->SetParent(stand);
  stand->SetLocalAngles(pose.turn);
  stand->SetPosition(Studio);
  Workbench::Light(studio);

  const auto eye = NewObject("Eye", studio);
  eye->SetLocalPosition({-Distance, 0, 0});
  eye->SetLocalRotation(LookRotation(Right));
  const auto camera = eye->Add<Camera>();
  const float aspect = size.x / size.y;
  const Vector3 seen = pose.turn == Zero ? whole.Size() : BoundsOf(model).Size();
  const float height = std::max(seen.y / pose.room.y, seen.z / aspect / pose.room.x);
  const float across = std::min(static_cast<float>(Widest), size.x * Sharpness());
  const Vector2 all{across, across / aspect};
  // Weapons are long, and nothing is kept of the void above and below them.
  const bool isBare = pose.turn == Zero && pose.ground.a == 0;
  const Vector2 taken = isBare ? glm::min(all, Vector2(seen.z, seen.y) / height * all.y * Margin) : all;
  const auto picture = Shared<Texture>::Make(RoundHalfEven(taken.x), RoundHalfEven(taken.y));
  picture->repeats = false;
  const Vector2 part = Vector2(picture->Width(), picture->Height()) / all;

  camera->target = picture;
  camera->fieldOfView = 2 * glm::degrees(std::atan(height * part.y / 2 / Distance));
  camera->nearPlane = Distance - 20, camera->farPlane = Distance + 20;
  camera->clear = Camera::Clear::Colour;
  camera->background = pose.ground;
  camera->Draw();
  DestroyNow(studio);
  return {picture, part};
}

bool ModelPicture::HasTurn() const {
  if (Texture::allAreAwaited) return true;
  if (Graphics::IsOpen() && !IsReady()) return false;
  return drawnIn != Time::frameCount;
}

void ModelPicture::Hang(const Portrait& portrait) const {
  const auto control = object->Get<Control>();
  control->SetPicture(portrait.picture, portrait.part);
  if (isShadow) control->SetColour({0, 0, 0, 1});
  control->SetAlpha(!portrait.picture ? 0.0f : isShadow ? 0.5f : 1.0f);
}

Routine ModelPicture::Show() {
  using Shape = std::pair<std::string, int>;  // the subject, and the width in parts of the height
  static std::map<Shape, Portrait> kept;
  const auto control = object->Get<Control>();
  const Vector2 size = control->Size();
  const Shape shape(Subject(), RoundHalfEven(100 * size.x / size.y));
  if (kept.contains(shape)) Hang(kept[shape]);
  while (!IsInSight(*control)) co_await NextFrame();
  const std::string state = State();
  while (!kept.contains(shape) || kept[shape].state != state) {
    if (IsInSight(*control) && HasTurn()) {
      kept[shape] = Draw(size);
      kept[shape].state = state;
    } else {
      co_await NextFrame();
    }
  }
  Hang(kept[shape]);
  if (drawnIn != Time::frameCount) co_return;
  // The models were heavy. What they took goes back once the list rests: until then the next ones need it,
  // and it would hold up each frame.
  constexpr float Rest = 1;  // seconds
  const int frame = Time::frameCount;
  co_await Seconds(Rest);
  if (drawnIn != frame) co_return;
  drawnIn = -1;
  Memory::GiveBackAll();
}
