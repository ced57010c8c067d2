#include "game/LoadingScreen.h"

#include <limits>

#include "engine/Log.h"
#include "engine/audio/SoundListener.h"
#include "engine/object/Flag.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/Memory.h"
#include "engine/render/Graphics.h"
#include "engine/time/Time.h"
#include "game/GlobalControl.h"
#include "game/InterfaceWarmUp.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

namespace {

constexpr float FadeTime = 1;  // seconds

Ref<Button> ButtonOn(const Ref<SceneObject>& object) { return object ? object->Get<Button>() : nullptr; }

// Calls step with the seconds since the beginning, in every frame of a fade, and once more at its end.
// However long a frame takes in which something is made ready, the player waits no longer for it.
Routine Fade(std::function<void(float)> step) {
  const float begin = Time::real;
  while (Time::real - begin < FadeTime) {
    step(Time::real - begin);
    co_await NextFrame();
  }
  step(FadeTime);
}

// However a change of scene ends, the player sees and hears the game again.
class Curtain {
 public:
  Curtain() = default;
  ~Curtain() {
    if (!LoadingScreen::loadingStub) return;
    LoadingScreen::loadingBackground->object->SetActive(false);
    LoadingScreen::loadingStub->SetActive(false);
    LoadingScreen::loadingCam->SetActive(false);
    SoundListener::volume = 1;
  }
  Curtain(const Curtain&) = delete;
};

// Behind the closed curtain nothing can be seen, so the game works as fast as it can.
class Backstage {
 public:
  Backstage() = default;
  ~Backstage() {
    Graphics::rests = rested_;
    Application::framesPerSecond = usual_;
  }
  Backstage(const Backstage&) = delete;

 private:
  bool rested_ = std::exchange(Graphics::rests, true);
  int usual_ = std::exchange(Application::framesPerSecond, std::numeric_limits<int>::max());
};

Routine FadeOut() {
  LoadingScreen::loadingCam->SetActive(true);
  LoadingScreen::loadingStub->SetActive(true);
  LoadingScreen::loadingStubBtn->SetState(Control::State::Active);
  LoadingScreen::loadingBackground->object->SetActive(true);
  co_await Fade([](float elapsed) {
    LoadingScreen::loadingBackground->SetColour({1, 1, 1, elapsed});
    SoundListener::volume = 1 - elapsed;
  });
}

Routine FadeIn() {
  co_await NextFrame();
  co_await NextFrame();
  Memory::GiveBackAll();  // also what the first picture took, while the curtain still hides it
  LoadingScreen::loadingStubBtn->SetState(Control::State::Normal);
  co_await Seconds(0.3f);
  co_await Fade([](float elapsed) {
    for (const auto& picture : {LoadingScreen::loadingLogo, LoadingScreen::loadingBackground}) {
      if (picture) picture->SetColour({1, 1, 1, 1 - elapsed});
    }
    SoundListener::volume = elapsed;
  });
}

Routine ChangeScene(std::string name) {
  const auto loading = Scenes::LoadInBackground(name);
  while (!loading->done) co_await NextFrame();
}

}  // namespace

void LoadingScreen::InitLoadingGUI() {
  camera_ = Find("/_GlobalControl/_LoadingCamera");
  stub_ = camera_ ? camera_->Find("GUI_LoadingStub") : nullptr;
  stubButton_ = ButtonOn(stub_);
  background_ = camera_ ? ButtonOn(camera_->Find("GUI_Splash")) : nullptr;
  logo_ = camera_ ? ButtonOn(camera_->Find("BR3_Logo")) : nullptr;
  if (!stubButton_ || !background_ || !logo_) {
    if (DebugMode::debugDisplay) Log::Info("GlobalControl.InitLoadingGUI(): Couldn't find loading elements");
  }
  // Without all that the fade needs, scenes change without it.
  if (!stubButton_ || !background_) stub_ = nullptr;
  if (stub_) stub_->SetActive(false);
  if (background_) background_->object->SetActive(false);
  if (camera_) camera_->SetActive(false);
}

Routine LoadingScreen::LoadLevel(std::string levelName) {
  if (GameFlow::isLoading) co_return;
  const Flag loading = GameFlow::BeginLoading();
  const Curtain curtain;
  std::optional<Backstage> backstage;
  if (loadingStub) {
    co_await FadeOut();
    Destroy(FindTagged("LocalControl"));
    co_await NextFrame();
    backstage.emplace();
  }
  co_await ChangeScene("EmptyScene");
  const auto level = Scenes::LoadInBackground(levelName);
  co_await Menu<InterfaceWarmUp>()->InitSpriteUI();
  while (!level->done) co_await NextFrame();
  backstage.reset();
  if (loadingStub) co_await FadeIn();
}

void LoadingScreen::LoadLevel(const std::string& levelName, GameMode gameMode) {
  if (GameFlow::isLoading) return;
  GameFlow::SetGameMode(gameMode);
  GlobalControl::SELFREFERENCE->Start(LoadLevel(levelName));
}
