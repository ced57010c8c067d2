/*
 * Draws a range's scenery once into a texture, with a camera built for that one picture, and puts
 * the texture on the control beside the component. An enabled control looks into a store with one
 * place for each view and has its photo taken if that place is empty. The photographer
 * instantiates the map views one after another, a frame apart, destroys each again, and at last
 * itself.
 */
#include "content/map/RangePhoto.h"

#include <array>

#include "catalogue/RangePacks.h"
#include "content/places/Darkness.h"
#include "content/ranges/Scenery.h"
#include "device/QualityHandler.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Control.h"

namespace {

constexpr Vector3 FarAway{0, -3000, 0};  // from everything else

struct View {
  Vector3 at, to;
  float fieldOfView;
};
constexpr View Views[] = {
    {{0, 1.9f, 1.2f}, {0, 1.2f, -12}, 62}, {{0, 13, -10}, {0, -1, 22}, 52}, {{0, 11, -10}, {0, 0, 22}, 52}};

Shared<Texture> Take(int pack, Vector2 size) {
  constexpr int Width = 1280;
  const Darkness darkness;
  const auto range = Scenery::Build(pack);
  const View& view = Views[pack];
  const auto eye = NewObject("Eye", range);
  eye->SetLocalPosition(view.at);
  eye->SetLocalRotation(LookRotation(view.to - view.at));
  range->SetPosition(FarAway);
  const auto camera = eye->Add<Camera>();
  camera->fieldOfView = view.fieldOfView;
  camera->nearPlane = 0.3f, camera->farPlane = 500;
  // The height follows the shape of the control: for one of 1600 by 900 it is 1280 * 900 / 1600 =
  // 720. The first control to show a pack settles this for later ones.
  const auto photo = Shared<Texture>::Make(Width, RoundHalfEven(Width * size.y / size.x));
  photo->repeats = false;
  camera->target = photo;
  camera->Draw();
  DestroyNow(range);
  return photo;
}

}  // namespace

void RangePhoto::Enabled() {
  static std::array<Shared<Texture>, std::size(Views)> kept;
  Shared<Texture>& photo = kept.at(static_cast<size_t>(pack));
  const auto control = object->Get<Control>();
  // Without graphics the place stays empty, so that a later enabling tries again.
  if (!photo && Graphics::IsOpen()) photo = Take(pack, control->Size());
  if (photo) control->SetPicture(photo);
}

void RangePhotographer::FirstFrame() {
  object->SurviveSceneLoads();
  Start(TakeAll());
}

Routine RangePhotographer::TakeAll() {
  QualityHandler::UpdateDrawing();
  for (const std::string& range : RangePacks::rangePrefix) {
    co_await NextFrame();
    Destroy(Instantiate(Resources::LoadTemplate("UI-Prefabs/MapView/MapView-" + range)));
  }
  Destroy(object);
}
