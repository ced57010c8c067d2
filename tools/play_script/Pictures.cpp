#include "play_script/Pictures.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"
#include "play_script/Hands.h"
#include "range/RangeState.h"
#include "range/targets/RoundPart.h"
#include "range/targets/SideshowTargetHandler.h"
#include "range/targets/TargetHandler.h"
#include "support/Person.h"

std::filesystem::path Script::folder;

namespace {

Ref<SceneObject> aimedAt;

// What can be shot at now, by the point to aim at.
std::vector<Ref<SceneObject>> TargetsThatAreUp() {
  const RangeLayout& layout = Range()->layout;
  std::vector<Ref<SceneObject>> up;
  for (const auto& target : layout.liveTargets) {
    if (!target || !target->isReady) continue;
    const auto body = target->object->Find("TargetStrut/Target");
    up.push_back(body ? body : target->object);
  }
  for (const auto& target : layout.sideshowLiveTargets) {
    if (target && target->GetReadiness()) up.push_back(target->object);
  }
  return up;
}

void Save(const std::string& name) {
  if (const auto picture = Graphics::Picture()) picture->WritePng(Script::folder / (name + ".png"));
}

// Goes on by itself, and takes a picture of every new page.
class Tourist final : public Person {
 public:
  explicit Tourist(std::string name) : Person(!Script::isAtDesk), name_(std::move(name)) {}

 private:
  void Read(const Page& page) override {
    if (page.Text() == last_) return;
    last_ = page.Text();
    const std::string name = fmt::format("{}-{:03}", name_, ++number_);
    Script::TakePicture(name);
    fmt::print("  {}: {}\n", name, last_);
  }
  void Taps(const Words& words, const Page&) override { fmt::print("  -> {}\n", words.text); }

  std::string name_, last_;
  int number_ = 0;
};

}  // namespace

Script::Drawing::Drawing() { Graphics::rests = false; }
Script::Drawing::~Drawing() { Graphics::rests = !neverEnds; }

void Script::TakePicture(const std::string& name) {
  const Drawing now;
  const Flag complete(Texture::allAreAwaited);
  Loop::Frame(FrameLength);
  Save(name);
}

void Script::Aim(const std::string& part) {
  const auto eye = Camera::Main();
  const std::vector<Ref<SceneObject>> targets = TargetsThatAreUp();
  if (targets.empty()) return fmt::print("  no target is up\n");
  const auto nearest = *std::ranges::min_element(targets, {}, [&](const auto& target) {
    return glm::distance(target->Position(), eye->object->Position());
  });
  aimedAt = nearest;
  const auto box = (part.empty() ? nearest : nearest->Find(part))->Get<BoxCollider>();
  for (int i = 0; i < 60; ++i) {
    const Vector3 mark = box ? box->object->ToWorld(box->Centre()) : nearest->Position();
    const Vector3 way = eye->object->ToLocal(mark);
    const Vector2 off{glm::degrees(std::atan2(way.x, way.z)), glm::degrees(std::atan2(way.y, way.z))};
    if (glm::length(off) < 0.05f) break;
    InputSource::MouseMovedBy(off * 5.0f);
    Loop::Frame(FrameLength);
  }
}

// With the player's eye, which is back in its place before the next frame.
void Script::TakePictureFromNear(const std::string& name, const Nearness& from) {
  const auto eye = Camera::Main();
  if (!aimedAt || !eye) return fmt::print("  nothing was aimed at\n");
  const auto figure = aimedAt->GetAbove<TargetHandler>();
  const auto whole = figure ? figure->object : aimedAt;  // which stays upright as it falls
  const float chest = figure ? 0.9f : 0;
  const Vector3 middle = whole->Position() + Up * from.height.value_or(chest),
                place = eye->object->Position();
  const Quaternion turn = eye->object->Rotation();
  const Vector3 way =
      whole->Rotation() * AroundAxis(Up, from.aside) * AroundAxis(Right, -from.above) * Forward;
  const float seen = std::exchange(eye->fieldOfView, 50.0f);
  eye->object->SetPosition(middle + way * from.away);
  eye->object->SetRotation(LookRotation(-way));
  for (const auto& part : FindAll<RoundPart>()) part->LateFrame();
  auto others = FindAll<Camera>();
  std::erase_if(others, [&](const auto& other) { return other == eye || !other->IsEnabled(); });
  for (const auto& other : others) other->SetEnabled(false);
  const Drawing now;
  const Flag complete(Texture::allAreAwaited);
  Graphics::DrawFrame();
  Save(name);
  for (const auto& other : others) other->SetEnabled(true);
  eye->fieldOfView = seen;
  eye->object->SetPosition(place);
  eye->object->SetRotation(turn);
}

void Script::Tour(const std::string& name, double seconds) {
  Tourist tourist(name);
  for (const double end = Time::exactReal + seconds; Time::exactReal < end;) tourist.GoOn();
}
