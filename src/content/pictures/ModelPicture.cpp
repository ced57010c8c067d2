#include "content/pictures/ModelPicture.h"

#include <chrono>
#include <map>

#include "content/armoury/Measures.h"
#include "content/modelling/ModelsAhead.h"
#include "content/places/Darkness.h"
#include "content/places/Workbench.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/platform/Memory.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Opening.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"
#include "state/MenuDriver.h"

namespace {

constexpr Vector3 Studio{-700, 0, 0};  // far from everything else
constexpr float Distance = 50;         // of the eye
constexpr float Sharpest = 700;        // pixels for each unit of the interface
constexpr int Widest = 512;
constexpr float Margin = 1.05f;  // around a weapon: what is nearer to the eye looks larger

int drawnIn = -1;  // the frame of the last portrait
int sittings = 0;  // that have begun

// Of a frame's time. Whoever has used it up goes on in the next one.
class Share {
 public:
  bool IsUsedUp() const {
    constexpr std::chrono::milliseconds Most(4);
    return Graphics::IsOpen() && !Texture::allAreAwaited && Clock::now() - begin_ > Most;
  }

 private:
  using Clock = std::chrono::steady_clock;
  Clock::time_point begin_ = Clock::now();
};

bool HasTurn(const std::vector<std::string>& models) {
  if (Texture::allAreAwaited) return true;
  if (Graphics::IsOpen() && !ModelsAhead::AreReady(models)) return false;
  return sittings == 0 && drawnIn != Time::frameCount;
}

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

// The models were heavy. What they took goes back once the list rests: until then the next ones need it, and
// it would hold up each frame.
Routine GiveBackAtRest() {
  constexpr float Rest = 1;  // seconds
  const int frame = Time::frameCount;
  co_await Seconds(Rest);
  if (drawnIn != frame) co_return;
  drawnIn = -1;
  Memory::GiveBackAll();
}

}  // namespace

struct ModelPicture::Portrait {
  Shared<Texture> picture;  // none of what isn't modelled
  Vector2 part{1, 1};       // of the control, around its middle
  std::string state;        // of the subject when it was drawn
};

// A model in a studio that nobody else sees, until its portrait is drawn.
class ModelPicture::Sitting {
 public:
  Sitting(const ModelPicture& picture, Vector2 size) : size_(size), pose_(picture.Posed()) {
    ++sittings;
    Memory::KeepWhatIsFreed();
    studio_->SurviveSceneLoads();
    studio_->SetPosition(Studio);
    const Resources::Glimpse weapons(typeid(Model::Built)), items(typeid(SceneObject));
    model_ = picture.Model(studio_);
    if (model_) Place();
    studio_->SetActive(false);
  }
  ~Sitting() {
    --sittings;
    Destroy(studio_);
  }
  Sitting(const Sitting&) = delete;

  // One mesh after the other goes to where it is drawn from. False once all are there.
  bool Prepare() {
    if (meshes_.empty()) return false;
    Graphics::Take(*meshes_.back());
    meshes_.pop_back();
    return true;
  }

  Portrait Draw();

 private:
  void Place();

  const Vector2 size_;  // of the control
  const Pose pose_;
  const Ref<SceneObject> studio_ = NewObject("Portrait");
  Ref<SceneObject> model_;
  Vector3 seen_{0, 0, 0};  // its size
  std::vector<Shared<Mesh>> meshes_;
};

void ModelPicture::Sitting::Place() {
  const Bounds whole = BoundsOf(model_);
  if (whole.IsEmpty()) return;
  const auto stand = NewObject("Stand", studio_);
  stand->SetPosition(whole.Middle());
  model_->SetParent(stand);
  stand->SetLocalAngles(pose_.turn);
  stand->SetPosition(Studio);
  seen_ = pose_.turn == Zero ? whole.Size() : BoundsOf(model_).Size();
  for (const auto& part : model_->GetAllBelow<MeshRenderer>(false)) {
    if (part->mesh) meshes_.push_back(part->mesh);
  }
}

// As large as fits.
ModelPicture::Portrait ModelPicture::Sitting::Draw() {
  drawnIn = Time::frameCount;
  if (seen_ == Zero) return {};
  const Darkness darkness;
  studio_->SetActive(true);
  Workbench::Light(studio_);

  const auto eye = NewObject("Eye", studio_);
  eye->SetLocalPosition({-Distance, 0, 0});
  eye->SetLocalRotation(LookRotation(Right));
  const auto camera = eye->Add<Camera>();
  const float aspect = size_.x / size_.y;
  const float height = std::max(seen_.y / pose_.room.y, seen_.z / aspect / pose_.room.x);
  const float across = std::min(static_cast<float>(Widest), size_.x * Sharpness());
  const Vector2 all{across, across / aspect};
  // Weapons are long, and nothing is kept of the void above and below them.
  const bool isBare = pose_.turn == Zero && pose_.ground.a == 0;
  const Vector2 taken = isBare ? glm::min(all, Vector2(seen_.z, seen_.y) / height * all.y * Margin) : all;
  const auto picture = Shared<Texture>::Make(RoundHalfEven(taken.x), RoundHalfEven(taken.y));
  picture->repeats = false;
  const Vector2 part = Vector2(picture->Width(), picture->Height()) / all;

  camera->target = picture;
  camera->fieldOfView = 2 * glm::degrees(std::atan(height * part.y / 2 / Distance));
  camera->nearPlane = Distance - 20, camera->farPlane = Distance + 20;
  camera->clear = Camera::Clear::Colour;
  camera->background = pose_.ground;
  camera->Draw();
  DestroyNow(studio_);
  return {picture, part};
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
  const std::vector<std::string> models = Models();
  while (!kept.contains(shape) || kept[shape].state != state) {
    if (!IsInSight(*control) || !HasTurn(models)) {
      co_await NextFrame();
      continue;
    }
    Share share;
    Sitting sitting(*this, size);
    for (bool isPrepared = false; !isPrepared;) {
      isPrepared = !sitting.Prepare();
      if (!share.IsUsedUp()) continue;
      co_await NextFrame();
      share = {};
    }
    kept[shape] = sitting.Draw();
    kept[shape].state = state;
  }
  Hang(kept[shape]);
  // Also when the list is left before.
  if (drawnIn == Time::frameCount && MenuDriver::present) MenuDriver::present->Start(GiveBackAtRest());
}
