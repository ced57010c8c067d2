#include "app/Demonstration.h"

#include <fmt/format.h>

#include "content/DemonstrationScene.h"
#include "engine/Loop.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/World.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"

namespace {
constexpr double FrameLength = 1.0 / 60;  // of a clock that runs as fast as the frames are done
}

bool Demonstration::Play() {
  const auto find = [](std::string_view name) { return Find(name); };
  Await("the scene is there", [&] { return find("Target") != nullptr; });

  const auto bell = Find("Bell");
  Await("the bell's clip rings it", [&] { return bell->Get<Bell>()->strikes > 0; });
  Await("the bell sounds", [&] { return bell->Get<SoundSource>()->IsPlaying(); });
  WritePicture("stall");

  fmt::print("{} after {:.1f} seconds of play.\n",
             failures_ == 0 ? "Everything happened" : fmt::format("{} things did not happen", failures_),
             Time::real);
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
  Report(fmt::format("a picture is written to {}", file.string()), picture != nullptr);
}
