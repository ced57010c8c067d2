#include "content/StartScenes.h"

#include "content/TutorialSteps.h"
#include "content/interface/InterfaceScene.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "menu/MenuInterface.h"
#include "shell/AsyncLoader.h"
#include "shell/MenuSceneHandler.h"
#include "state/GlobalControl.h"

namespace {

constexpr Vector3 InterfacePlace{500, 0, 0};  // the interface stands aside from the game's world
constexpr Vector3 LoadingPlace{600, 0, 0};
constexpr float EyeDistance = 10;
constexpr Colour Night{0.06f, 0.07f, 0.09f, 1};

void AddInterfaceCamera(const Ref<SceneObject>& eye, float depth) {
  const auto camera = eye->Add<Camera>();
  camera->orthographic = true;
  camera->depth = depth;
  camera->clear = Camera::Clear::Depth;
}

// A picture that takes no taps.
Ref<Button> Picture(std::string_view name, const Ref<SceneObject>& parent, Vector3 place, Vector2 size) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition(place);
  const auto picture = object->Add<Button>();
  picture->SetSize(size);
  picture->takesTouches = false;
  return picture;
}

Ref<SpriteText> Text(std::string_view name, const Ref<SceneObject>& parent, Vector3 place,
                     const std::string& text, float height) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition(place);
  const auto sprite = object->Add<SpriteText>();
  sprite->SetCharacterSize(height);
  sprite->SetText(text);
  return sprite;
}

void BuildLoadingCamera(const Ref<SceneObject>& state) {
  const auto eye = NewObject("_LoadingCamera", state);
  eye->SetPosition(LoadingPlace);
  AddInterfaceCamera(eye, 100);
  Picture("GUI_Splash", eye, {0, 0, EyeDistance}, {8, 4})->SetColour(Night);
  Picture("BR3_Logo", eye, {0, 0.3f, EyeDistance - 1}, {1.6f, 0.4f})->SetText("BRASSMOOR");
  Picture("GUI_LoadingStub", eye, {0, -0.6f, EyeDistance - 1}, {0.8f, 0.15f})->SetText("LOADING");
}

void BuildGlobalState() {
  const auto state = NewObject("_GlobalControl");
  NewObject("TimeGateController", state)->Add<TimegateController>();
  TutorialSteps::BuildHandler("_TutorialHandler", state);
  BuildLoadingCamera(state);
  state->Add<GlobalControl>();
}

void BuildMusic() {
  const auto loader = NewObject("AsyncLoader")->Add<AsyncLoader>();
  loader->backgroundGeneral = Resources::Load<Sound>("Audio/DefaultBGM");
  loader->backgroundRangeResults = Resources::Load<Sound>("Audio/DefaultRRM");
  loader->backgroundInRange = Resources::Load<Sound>("Audio/AlliedIRM");
}

void BuildInit() {
  BuildGlobalState();
  BuildMusic();
  InterfaceScene::Build();
  const auto log = Text("SpriteUIText", nullptr, InterfacePlace + Vector3(-1.7f, 0.9f, -8), "", 0.04f);
  log->SetAnchor(TextStyle::Anchor::UpperLeft);
  log->object->SurviveSceneLoads();
}

void BuildMenu() { NewObject("Constructor")->Add<MenuSceneHandler>(); }

}  // namespace

void StartScenes::Register() {
  Scenes::Register("Init", BuildInit);
  Scenes::Register("EmptyScene", [] {});
  Scenes::Register("Menu", BuildMenu);
  Resources::RegisterTemplate("UI-Prefabs/_TutorialHandler",
                              [](const std::string&) { return TutorialSteps::BuildHandler(); });
}
