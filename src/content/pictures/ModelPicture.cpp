#include "content/pictures/ModelPicture.h"

#include <map>

#include "content/armoury/Measures.h"
#include "content/places/Darkness.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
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
constexpr float Sharpness = 700;       // pixels for each unit of the interface
constexpr int Widest = 512;

std::map<std::pair<std::string, int>, Shared<Texture>> kept;  // by subject, and width in parts of the height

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

// As large as fits.
Shared<Texture> ModelPicture::Draw(Vector2 size) const {
  const Darkness darkness;
  const Weapons::Glimpse glimpse;
  const auto studio = NewObject("Portrait");
  studio->SetPosition(Studio);
  const auto model = Model(studio);
  const Bounds whole = model ? BoundsOf(model) : Bounds();
  if (whole.IsEmpty()) {
    DestroyNow(studio);
    return nullptr;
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
  camera->fieldOfView = 2 * glm::degrees(std::atan(height / 2 / Distance));
  camera->nearPlane = Distance - 20, camera->farPlane = Distance + 20;
  camera->clear = Camera::Clear::Colour;
  camera->background = pose.ground;
  const int across = std::min(Widest, RoundHalfEven(size.x * Sharpness));
  const auto picture = Shared<Texture>::Make(across, RoundHalfEven(static_cast<float>(across) / aspect));
  picture->repeats = false;
  camera->target = picture;
  camera->Draw();
  DestroyNow(studio);
  return picture;
}

bool ModelPicture::HasTurn() const {
  static int lastFrame = -1;
  if (Texture::allAreAwaited) return true;
  if (Graphics::IsOpen() && !IsReady()) return false;
  return std::exchange(lastFrame, Time::frameCount) != Time::frameCount;
}

Routine ModelPicture::Show() {
  const auto control = object->Get<Control>();
  const Vector2 size = control->Size();
  const auto shape = std::pair(Subject(), RoundHalfEven(100 * size.x / size.y));
  while (!kept.contains(shape)) {
    if (IsInSight(*control) && HasTurn()) {
      kept[shape] = Draw(size);
    } else {
      co_await NextFrame();
    }
  }
  control->SetPicture(kept[shape]);
  if (isShadow) control->SetColour({0, 0, 0, 1});
  control->SetAlpha(!kept[shape] ? 0.0f : isShadow ? 0.5f : 1.0f);
}
