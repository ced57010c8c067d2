/*
 * Builds the steel below and behind a target: a foot with bearings, a trolley with its rails, and
 * the struts of a figure. Pieces are gathered in a Joinery, which is then shown on one object;
 * axles, tracks and buffers get objects of their own, kept in the Trolley. AddTo needs a target
 * that has its TargetHandler already, as this is given the trolley.
 */
#include "content/targets/Lifter.h"

#include "content/places/Joinery.h"
#include "engine/audio/Distance.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/TargetHandler.h"
#include "range/targets/Trolley.h"

namespace {

constexpr Finish Painted = Finish::YellowBarrel, Bare = Finish::Stainless;
constexpr float Aside = 0.3f;  // the bearings, from the middle

// What lies so low has no shadow that is worth its time.
Ref<SceneObject> Show(Joinery& steel, std::string_view name, const Ref<SceneObject>& parent) {
  const auto object = NewObject(name, parent);
  steel.Show(object);
  for (const auto& renderer : object->GetAllBelow<MeshRenderer>()) renderer->castsShadow = false;
  return object;
}

void AddFoot(const Ref<SceneObject>& target) {
  Joinery foot;
  foot.Box(Painted, {0, 0.02f, 0}, {0.74f, 0.042f, 0.24f}, 0, 0);
  for (const float side : {-Aside, Aside}) {
    foot.Box(Painted, {side, 0.065f, 0}, {0.06f, 0.12f, 0.17f}, 0, 0.008f);
  }
  Show(foot, "Foot", target);
}

void AddAxle(Trolley& trolley, Vector3 place, float gauge) {
  constexpr float Wide = 2 * Trolley::Radius;
  Joinery wheels;
  wheels.Box(Finish::Iron, Zero, {0.03f, 0.03f, gauge}, 0, 0);
  for (const float rail : {-gauge / 2, gauge / 2}) {
    // The cylinder's length is along y, so it is turned by 90 to lie along the axle.
    wheels.Add(Finish::Iron, *Mesh::Cylinder(), Forward * rail, {Wide, 0.035f, Wide}, AroundAxis(Right, 90));
  }
  wheels.Box(Bare, Forward * (gauge / 2), {0.07f, 0.018f, 0.045f}, 0, 0);  // shows that it turns
  trolley.axles.push_back(Show(wheels, "Axle", trolley.object));
  // Built around the origin and moved only now, so that the axle can turn about its own middle.
  trolley.axles.back()->SetLocalPosition(place);
}

void AddRails(Trolley& trolley, float high, float gauge) {
  trolley.ground = NewObject("Rails", trolley.object);
  // The first rail lies at -0.21 for a gauge of 0.42 and the next at 0.21, right under the wheels.
  float beside = -gauge / 2;
  for (Trolley::Rail& rail : trolley.rails) {
    Joinery track;
    track.Box(Bare, {0, high / 2, 0}, {1, high, 0.03f}, 0, 0);
    rail.track = Show(track, "Track", trolley.ground);
    rail.track->SetLocalPosition({0, 0, beside});
    for (Ref<SceneObject>& end : rail.ends) {
      Joinery buffer;
      buffer.Box(Painted, {0, 0.07f, 0}, {0.05f, 0.14f, 0.07f}, 0, 0.008f);
      end = Show(buffer, "Buffer", trolley.ground);
    }
    beside += gauge;
  }
}

// A hostage is held so far before its captor that its foot is on the front rail.
void AddTrolley(const Ref<SceneObject>& target) {
  constexpr float High = 0.055f, Gauge = 0.42f;
  const auto object = NewObject("Trolley", target);
  const auto trolley = object->Add<Trolley>();
  // The wheels rest on the rails: their middle is one radius above the top of the track.
  for (const float side : {-Aside, Aside}) AddAxle(*trolley, {side, High + Trolley::Radius, 0}, Gauge);
  AddRails(*trolley, High, Gauge);
  const auto sound = object->Add<SoundSource>();
  sound->loops = sound->positional = true;
  sound->maximumDistance = Distance::Earshot;
  sound->Hold(Resources::Load<Sound>("Audio/TargetRolls"));
  object->SetActive(false);
  target->Get<TargetHandler>()->trolley = trolley;
}

}  // namespace

void Lifter::AddTo(const Ref<SceneObject>& target) {
  AddFoot(target);
  AddTrolley(target);
}

void Lifter::AddStruts(const Ref<SceneObject>& figure) {
  Joinery struts;
  const auto add = [&](Vector3 from, Vector3 to, float thick) {
    const Vector3 way = to - from;
    // A box stretched along z to the distance, then turned so that z goes the way; from and to
    // must differ, or there is no direction.
    struts.Add(Bare, *Mesh::Box(), (from + to) / 2.0f, {thick, thick, glm::length(way)}, LookRotation(way));
  };
  const auto across = [&](float half, float high, float back, float thick) {
    add({-half, high, -back}, {half, high, -back}, thick);
  };
  // Its ends at 0.28 reach 1 cm into the bearings, which begin at 0.27.
  across(0.28f, 0.04f, 0.03f, 0.04f);  // the axle
  for (const float side : {-1.0f, 1.0f}) {
    add({side * 0.235f, 0.04f, -0.05f}, {side * 0.12f, 0.98f, -0.15f}, 0.032f);
  }
  // The crossbars meet the struts: at a height of 0.33 these have come in from 0.235 to about 0.2,
  // and gone back from 0.05 to about 0.08.
  across(0.2f, 0.33f, 0.08f, 0.03f);
  across(0.13f, 0.95f, 0.14f, 0.03f);
  struts.Show(NewObject("Struts", figure));
}
