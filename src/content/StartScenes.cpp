/*
 * Builds the starting scenes in code. Register hands a builder for each scene to Scenes, and two
 * object templates to Resources. The builders create named objects, add components and wire these
 * together by hand, mostly through Put, which places an object and dresses it in the theme. The
 * start picture and interface texts lie far from the world's origin, and the loading picture lies
 * apart from both. Init also sets up the global state, the music and a text that outlives the
 * scene.
 */
#include "content/StartScenes.h"

#include "content/TutorialSteps.h"
#include "content/interface/InterfaceScene.h"
#include "content/interface/Theme.h"
#include "content/map/RangePhoto.h"
#include "content/music/Scores.h"
#include "content/pictures/MenuBackdrop.h"
#include "content/pictures/Portraits.h"
#include "content/pictures/StartPicture.h"
#include "device/AsyncLoader.h"
#include "device/CrashReporting.h"
#include "device/QualityHandler.h"
#include "device/WebPages.h"
#include "economy/TimegateController.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "engine/ui/InputManager.h"
#include "game/DownloadOBB.h"
#include "game/GlobalControl.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "game/StartupLoader.h"

namespace {

constexpr Vector3 InterfacePlace{500, 0, 0};  // the interface stands aside from the game's world
constexpr Vector3 LoadingPlace{600, 0, 0};

// Without a parent the place counts from the world's origin. Dress gives the object the components
// of its style, so a Button or SpriteText can be fetched only after this returns.
Ref<SceneObject> Put(std::string_view name, const Ref<SceneObject>& parent, Vector3 place,
                     const Piece& piece) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition(place);
  Theme::Dress(object, piece);
  return object;
}

void BuildGate() {
  StartPicture::Build("Picture", InterfacePlace);
  NewObject("Photographer")->Add<RangePhotographer>();
  MenuBackdrop::BuildWeaponsAhead();
  NewObject("Gate")->Add<DownloadOBB>();
}

// Behind a cover waits what the player sees after too many failures.
void BuildStartup() {
  using namespace StartPicture;
  // Comes before the first piece is dressed.
  Theme::Apply();
  const auto picture = StartPicture::Build("Picture", InterfacePlace);
  picture->Add<InputManager>();
  const auto loader = NewObject("Startup")->Add<StartupLoader>();

  // Without a support page the button is switched off and the plate is shorter. Its centre moves
  // with its height, so the top edge stays at -0.23: -0.56 + 0.33 or -0.48 + 0.25.
  const bool hasSupport = WebPages::IsKnown("Support");
  // A greater depth lies further back: the plate at Front + 2, the advice and button just before
  // it at Front + 1.9, and the ground at Front + 1 covering all three.
  Put("SupportPlate", picture, {0, hasSupport ? -0.56f : -0.48f, Front + 2},
      {.size = {2, hasSupport ? 0.66f : 0.5f}, .style = Style::Panel});
  Put("Advice", picture, {0, -0.55f, Front + 1.9f},
      {.size = {0, StatusHeight},
       .style = Style::Body,
       .text = "Close the game and start it again. The next start works as usual."});
  const auto support = Put("SupportButton", picture, {0, -0.72f, Front + 1.9f},
                           {.size = {0.9f, 0.16f}, .style = Style::MainButton, .text = "CONTACT SUPPORT"});
  support->SetActive(hasSupport);
  support->Get<Button>()->target = loader;
  // The operation is given by name, so it has to match the loader's method exactly.
  support->Get<Button>()->operation = "OpenSupportPage";
  const auto touched = support->Add<BoxCollider>();
  touched->SetSize({support->Get<Button>()->Size(), 0});
  // The button still lies behind the cover, so it starts without taking touches. The loader gets
  // the collider as supportButton.
  touched->SetEnabled(false);
  loader->supportButton = touched;
  loader->bkg = AddGround("Background", picture, Front + 1)->object;

  loader->loadText = Put("Status", picture, StatusPlace, {.size = {0, StatusHeight}, .style = Style::Body})
                         ->Get<SpriteText>();
  const auto bar = NewObject("LoadBar", picture);
  // Minus half of the bar's width of 1.2; change both together.
  bar->SetLocalPosition({-0.6f, -0.56f, Front});
  loader->loadBar = bar->Add<BulgeBar>();
  Theme::Dress(bar, {.size = {1.2f, 0.035f}, .style = Style::Bar});
}

void BuildGlobalState() {
  const auto state = NewObject("_GlobalControl");
  NewObject("TimeGateController", state)->Add<TimegateController>();
  TutorialSteps::BuildHandler("_TutorialHandler", state);
  StartPicture::Build("_LoadingCamera", LoadingPlace, state);
  // Added last, when the objects below it already stand.
  state->Add<GlobalControl>();
}

void BuildMusic() {
  const auto loader = NewObject("AsyncLoader")->Add<AsyncLoader>();
  loader->backgroundGeneral = Resources::Load<Sound>("Audio/DefaultBGM");
  loader->backgroundRangeResults = Resources::Load<Sound>("Audio/DefaultRRM");
  loader->backgroundInRange = Resources::Load<Sound>("Audio/AlliedIRM");
  // The sounds are loaded for their computing alone and the results dropped here.
  for (const Music::Score& score : Music::Scores()) {
    if (score.use == Music::Use::Signal) Resources::Load<Sound>(score.path);  // made before it has to answer
  }
}

void BuildInit() {
  // Until the loading screen has faded in.
  const auto picture = StartPicture::Build("Picture", LoadingPlace + Vector3(0, 10, 0));
  picture->Find("GUI_LoadingStub")->Get<Button>()->SetState(Control::State::Active);
  BuildGlobalState();
  BuildMusic();
  InterfaceScene::Build();
  Portraits::PaintAhead();
  // It has no parent, so its place is in the world, and the spread moves it with the picture's
  // width. Anchored at the upper left, the text grows to the right and downwards.
  const auto log = Put("SpriteUIText", nullptr, InterfacePlace + Vector3(-1.7f * PictureSpread(), 0.9f, -8),
                       {.size = {0, 0.04f}, .style = Style::Small, .anchor = TextStyle::Anchor::UpperLeft});
  log->SurviveSceneLoads();
}

void BuildMenu() {
  const auto constructor = NewObject("Constructor");
  constructor->Add<QualityHandler>();
  constructor->Add<MenuSceneHandler>();
  MenuBackdrop::Build();
}

}  // namespace

void StartScenes::Register() {
  StartPicture::Register();
  Scenes::Register("Gate", BuildGate);
  Scenes::Register("Startup", BuildStartup);
  Scenes::Register("Init", BuildInit);
  Scenes::Register("EmptyScene", [] {});
  // Prepare is called here, at registration, and not when the menu is built.
  Scenes::Register("Menu", BuildMenu, MenuBackdrop::Prepare());
  // This handler has neither name nor parent, unlike the one that Init builds.
  Resources::RegisterTemplate("UI-Prefabs/_TutorialHandler",
                              [](const std::string&) { return TutorialSteps::BuildHandler(); });
  Resources::RegisterTemplate("Reporting/CrashReporter", [](const std::string&) {
    const auto reporter = NewObject();
    reporter->Add<CrashReporting>();
    return reporter;
  });
}
