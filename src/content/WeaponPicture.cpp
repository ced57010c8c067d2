#include "content/WeaponPicture.h"

#include <map>

#include "content/armoury/Measures.h"
#include "content/places/Darkness.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"

namespace {

constexpr Vector3 Studio{-700, 0, 0};  // far from everything else
constexpr int Pixels = 512;            // across

std::map<std::pair<std::string, int>, Shared<Texture>> kept;  // by weapon, and width in parts of the height

// Its right side, as large as fits.
Shared<Texture> Draw(const Model::Built& model, Vector2 size) {
  const Darkness darkness;
  const auto studio = NewObject("Portrait");
  Workbench::Light(studio);
  const auto weapon = model.Show("Weapon", studio);
  const Bounds whole = Measures(model).Whole();
  weapon->SetLocalPosition(-whole.Middle());
  studio->SetPosition(Studio);

  const auto eye = NewObject("Eye", studio);
  eye->SetLocalPosition({-50, 0, 0});
  eye->SetLocalRotation(LookRotation(Right));
  const auto camera = eye->Add<Camera>();
  const float aspect = size.x / size.y, seen = std::max(whole.Size().y, whole.Size().z / aspect) * 1.04f;
  camera->fieldOfView = 2 * glm::degrees(std::atan(seen / 2 / 50));
  camera->nearPlane = 30, camera->farPlane = 70;
  camera->clear = Camera::Clear::Colour;
  camera->background = {0, 0, 0, 0};
  const auto picture = Shared<Texture>::Make(Pixels, RoundHalfEven(Pixels / aspect));
  picture->repeats = false;
  camera->target = picture;
  camera->Draw();
  DestroyNow(studio);
  return picture;
}

}  // namespace

Routine WeaponPicture::Show() {
  static int lastFrame = -1;
  const auto control = object->Get<Control>();
  const Vector2 size = control->Size();
  const auto shape = std::pair(weapon, RoundHalfEven(100 * size.x / size.y));
  while (!kept.contains(shape)) {
    if (std::exchange(lastFrame, Time::frameCount) == Time::frameCount) {
      co_await NextFrame();
      continue;
    }
    const Model::Built* const model = Weapons::Find(weapon);
    kept[shape] = model ? Draw(*model, size) : nullptr;
  }
  control->SetPicture(kept[shape]);
  control->SetAlpha(kept[shape] ? 1 : 0);
}
