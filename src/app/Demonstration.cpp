#include "app/Demonstration.h"

#include <fmt/format.h>

#include <set>

#include "content/DemonstrationScene.h"
#include "engine/Loop.h"
#include "engine/audio/SoundSource.h"
#include "engine/input/Finger.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/RigidBody.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "state/GlobalControl.h"

namespace {

constexpr double FrameLength = 1.0 / 60;  // of a clock that runs as fast as the frames are done

// Not just a colour or two.
bool ShowsSomething(const Texture& picture) {
  const std::vector<std::uint8_t>& bytes = picture.Pixels();
  std::set<std::array<std::uint8_t, 3>> colours;
  for (size_t i = 0; i + 3 < bytes.size(); i += 4) colours.insert({bytes[i], bytes[i + 1], bytes[i + 2]});
  return colours.size() > 5;
}

}  // namespace

bool Demonstration::Play() {
  Await("the scene is there", [] { return Find("Interface/Panel") != nullptr; });
  if (failures_ > 0) return false;

  const auto ball = Find("Ball"), counter = Find("Counter"), shutter = Find("Shutter"), bell = Find("Bell");
  Await("the bell's clip strikes it", [&] { return bell->Get<Bell>()->strikes > 0; });
  Await("it sounds", [&] { return bell->Get<SoundSource>()->IsPlaying(); });
  WritePicture("closed");

  const float closed = shutter->Position().y;
  Finger().Tap("Interface/Panel/Open");
  Await("a finger on the button opens the shutter",
        [&] { return AboutEqual(shutter->Position().y, closed + Shutter::Height); });
  Await("the ball has fallen onto the counter", [&] {
    return ball->Get<RigidBody>()->velocity == Zero && ball->Position().y > counter->Position().y;
  });
  Await("a shot through the middle of the target's picture hits it", [] {
    const Ref<Camera> camera = Camera::Main();
    const Vector3 pixel = camera->WorldToScreen(Find("Target")->Position());
    const auto hit = Physics::Cast(camera->ScreenRay(Vector2(pixel)), 100);
    return hit && hit->collider->object->Tag() == "Target";
  });
  WritePicture("open");

  Scenes::Load("Init");
  Await("the game starts into its menu",
        [] { return Scenes::Present() == "Menu" && !GlobalControl::isLoading; });
  Await("a new player is kept on disk", [] { return StorageManager::FileExists(Player::PLAYER_FILE_NAME); });

  fmt::print("{} in {:.1f} seconds of play.\n",
             failures_ == 0 ? "Everything happened" : "Not everything happened", Time::real);
  return failures_ == 0;
}

void Demonstration::Await(std::string_view what, const std::function<bool()>& happened, float atMost) {
  const float end = Time::real + atMost;
  while (!happened() && Time::real < end) Loop::Frame(FrameLength);
  Report(what, happened());
}

void Demonstration::Report(std::string_view what, bool happened) {
  fmt::print("  {:4} {}\n", happened ? "yes" : "NO", what);
  std::fflush(stdout);
  if (!happened) ++failures_;
}

void Demonstration::WritePicture(std::string_view name) {
  const std::filesystem::path file = pictures_ / fmt::format("{}.png", name);
  std::filesystem::create_directories(pictures_);
  Loop::Frame(FrameLength);
  const Shared<Texture> picture = Graphics::Picture();
  if (picture) picture->WritePng(file);
  Report(fmt::format("{} shows something", file.string()), picture && ShowsSomething(*picture));
}
