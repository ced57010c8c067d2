#include "content/pictures/MenuBackdrop.h"

#include <algorithm>

#include "content/interface/Layout.h"
#include "content/modelling/ModelsAhead.h"
#include "content/pictures/Pictures.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "events/MapLaunch.h"
#include "state/PlayerSettings.h"

namespace {

constexpr const char* Laid[] = {"M870", "AK47", "M9", "460XVR"};
constexpr Vector3 Place{-500, 0, 0}, BenchPlace{-600, 0, 0};  // far from ranges and the interface

// Its edges are smoothed by drawing it twice as large, unless graphics cards don't know such large pictures.
// One strip after the other: drivers may keep the memory of what was drawn into.
std::vector<std::uint8_t> TakeFinely(Camera& camera, int width, int height) {
  constexpr int Largest = 8192, Strips = 4;
  const int finer = 2 * std::max(width, height) <= Largest ? 2 : 1, rows = (height + Strips - 1) / Strips;
  const auto film = Shared<Texture>::Make(finer * width, finer * rows);
  camera.target = film;
  camera.rect[3] = static_cast<float>(height) / static_cast<float>(rows);
  std::vector<std::uint8_t> picture;
  for (int from = 0; from < height; from += rows) {
    camera.rect[1] = -static_cast<float>(from) / static_cast<float>(rows);
    camera.Draw();
    const auto strip = finer == 1 ? film->Pixels() : Pictures::Halved(*film);
    picture.insert(picture.end(), strip.begin(), strip.begin() + 4 * width * std::min(rows, height - from));
  }
  return picture;
}

// Narrow pictures show as much from left to right as one of 16 to 9 does.
float FieldOfViewAsWide(float degrees) {
  const float half = std::tan(glm::radians(degrees) / 2) / std::min(1.0f, PictureSpread());
  return glm::degrees(2 * std::atan(half));
}

}  // namespace

void MenuBackdrop::BuildWeaponsAhead() {
  if (!Graphics::IsOpen()) return;
  for (const char* const weapon : Laid) ModelsAhead::Begin(Weapons::PathOf(weapon));
}

std::vector<Scenes::Step> MenuBackdrop::Prepare() {
  std::vector<Scenes::Step> steps;
  for (const char* const weapon : Laid) {
    steps.emplace_back([weapon] { Weapons::Find(weapon); });
  }
  return steps;
}

void MenuBackdrop::Build() {
  const auto eye = NewObject("Backdrop");  // the places in front of it have the main camera
  eye->SetPosition(Place);
  const auto camera = eye->Add<Camera>();
  camera->orthographic = true;
  eye->Add<MenuBackdrop>();
}

void MenuBackdrop::Wake() {
  const auto board = NewObject("Picture", object);
  board->SetLocalPosition(Forward);
  const auto renderer = board->Add<MeshRenderer>();
  const Vector2 half{HalfWidth * PictureSpread(), 1};
  renderer->mesh = Shared<Mesh>::Make();
  renderer->mesh->AddQuad(-half, half);
  board_ = Shared<Material>::Make("Unlit", Shared<Texture>::Make(1, 1));
  renderer->SetSharedMaterial(board_);
  TakePicture();
}

void MenuBackdrop::TakePicture() {
  quality_ = PlayerSettings::RENDERQUALITY;
  if (!Graphics::IsOpen()) return;
  const auto bench = Workbench::Build();
  bench->SetPosition(BenchPlace);
  const auto camera = bench->GetBelow<Camera>();
  camera->fieldOfView = FieldOfViewAsWide(camera->fieldOfView);
  const Shared<Texture> screen = Graphics::Picture();
  const int width = screen->Width(), height = screen->Height();
  board_->texture = Shared<Texture>::Make(width, height, TakeFinely(*camera, width, height));
  board_->texture->repeats = false;
  DestroyNow(bench);
  Resources::Unload("Guns/Models/*");  // they are heavy
}

// While the player drags an edge of the window, the old one will do.
bool MenuBackdrop::IsOutdated() {
  constexpr double Rest = 0.5;  // seconds
  if (!Graphics::IsOpen()) return false;
  const int lines = Graphics::Picture()->Height();
  if (std::exchange(lines_, lines) != lines) resizedAt_ = Time::exactReal;
  return quality_ != PlayerSettings::RENDERQUALITY ||
         (lines > board_->texture->Height() && Time::exactReal - resizedAt_ > Rest);
}

void MenuBackdrop::LateFrame() {
  const bool isSeen = !Camera::Main() && !Menu<MapLaunch>()->mapViewObject;
  object->Get<Camera>()->SetEnabled(isSeen);
  if (isSeen && IsOutdated()) TakePicture();
}
