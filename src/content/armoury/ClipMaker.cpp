/*
 * Turns lists of times and shares of a way into position and angle tracks, and hands the finished
 * clips to the model's Animation. A subclass takes a clip from New, fills it through Slide, Turn
 * and MoveBolt, and gives it up to Keep. The keys are added to where a part stands at that moment,
 * so the markers must be in place, and at rest, before a clip is made.
 */
#include "content/armoury/ClipMaker.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/animation/Animation.h"

namespace {

constexpr const char *CrankedBolt = "Z_BoltRoot/Z_Bolt", *RangeBolt = "Z_BoltRoot/Z_Bolt_Range";

std::string FromRoot(const std::string& path) { return path.empty() ? "Z_Weapon" : "Z_Weapon/" + path; }

}  // namespace

ClipMaker::ClipMaker(const Weapon& weapon, const Model::Built& built, const Ref<SceneObject>& model)
    : weapon_(weapon),
      mechanics_(Mechanics::Of(weapon)),
      built_(built),
      whole_(model->Find("Z_Weapon")),
      animation_(model->Get<Animation>()) {
  if (!animation_) animation_ = model->Add<Animation>();
  // A slide's end marker goes before a bolt's. With neither, the stroke stays zero and MoveBolt
  // holds its parts still.
  if (const auto end = whole_->Find("Z_SlideRoot/Z_SlideMax")) {
    stroke_ = end->LocalPosition() - whole_->Find(Slide_)->LocalPosition();
  } else if (const auto crankedEnd = whole_->Find("Z_BoltRoot/Z_BoltMax")) {
    stroke_ = crankedEnd->LocalPosition() - whole_->Find(CrankedBolt)->LocalPosition();
  }
}

Clip ClipMaker::New(std::string name, float length) {
  Clip clip;
  clip.name = std::move(name);
  clip.length = length;
  return clip;
}

void ClipMaker::Keep(Clip clip) {
  // Clips may push their events in any order; those at the same time stay in the order they were
  // pushed.
  std::ranges::stable_sort(clip.events, {}, &Clip::Event::time);
  animation_->Add(Shared<Clip>::Make(std::move(clip)));
}

Ref<SceneObject> ClipMaker::PartAt(const std::string& path) const {
  return path.empty() ? whole_ : whole_->Find(path);
}

void ClipMaker::Slide(Clip& clip, const std::string& path, Vector3 way, const Times& times) const {
  const auto moving = PartAt(path);
  // No track is made for a part that isn't there, so callers can name bolts and range copies that
  // only some weapons have.
  if (!moving) return;
  Clip::Part part{.path = FromRoot(path)};
  for (const auto& [time, much] : times) {
    part.positions.push_back({time, moving->LocalPosition() + way * much});
  }
  clip.parts.push_back(std::move(part));
}

void ClipMaker::Turn(Clip& clip, const std::string& path, Vector3 degrees, const Times& times) const {
  const auto moving = PartAt(path);
  if (!moving) return;
  Clip::Part part{.path = FromRoot(path)};
  for (const auto& [time, much] : times) {
    part.angles.push_back({time, moving->LocalAngles() + degrees * much});
  }
  clip.parts.push_back(std::move(part));
}

// What the hand draws stays where it is when the weapon works by itself, if it is a part of its own. But
// where it holds an open bolt back, that would be drawn twice as far.
void ClipMaker::MoveBolt(Clip& clip, const Times& times) const {
  if (!built_.Find("Slide") && !built_.Find("Bolt")) return;
  const bool isOpenBolt = weapon_.characteristics->action == ReceiverType::OpenBolt;
  Slide(clip, CrankedBolt, stroke_, times);
  Slide(clip, RangeBolt, stroke_, times);
  for (const std::string slide : {Slide_, RangeSlide}) {
    // The range copy of a slide keeps the plain name of its "Bolt" child, so the same ending works
    // for both paths.
    const bool hasBolt = !isOpenBolt && whole_->Find(slide + "/Bolt");
    Slide(clip, hasBolt ? slide + "/Bolt" : slide, stroke_, times);
  }
}

std::vector<std::string> ClipMaker::Cartridges() const {
  std::vector<std::string> paths;
  for (const auto& part : whole_->Find(Cylinder)->Children()) {
    if (part->Name().starts_with("Bullet")) paths.push_back(Cylinder + ("/" + part->Name()));
  }
  return paths;
}

void ClipMaker::SlideCartridges(Clip& clip, const Times& times) const {
  const auto cylinder = whole_->Find(Cylinder);
  // Cartridges move in the cylinder's own axes, which are turned from the weapon's, so the way to
  // the rear is converted first.
  const Vector3 back = cylinder->ToLocal(cylinder->Position() + Forward);
  for (const std::string& cartridge : Cartridges()) Slide(clip, cartridge, back, times);
}
