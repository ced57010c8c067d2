#include "content/armoury/LessonMarks.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "content/armoury/GunModel.h"
#include "content/armoury/Specialities.h"
#include "engine/object/World.h"

namespace {

constexpr float Before = 0.1f;  // the part that they point at
constexpr float HalfArrow = 0.27f;

Bounds Moved(Bounds bounds, Vector3 way) {
  bounds.low += way;
  bounds.high += way;
  return bounds;
}

class Marks {
 public:
  Marks(const Ref<SceneObject>& triggers, const Model::Built& built)
      : triggers_(triggers), measures_(built) {}

  void Tap(const std::string& name, const Bounds& touched) const {
    if (!touched.IsEmpty()) Put(name, InFrontOf(touched));
  }

  // The arrow, which is placed by its tip, first lies on the part itself. Ways across the weapon are seen
  // from its front.
  void Drag(const std::string& name, const Bounds& touched, Vector3 way) const {
    if (touched.IsEmpty()) return;
    const bool isAcross = std::abs(way.x) > std::abs(way.y) + std::abs(way.z);
    const Vector3 seen = isAcross ? WithZ(touched.Middle(), touched.low.z - Before) : InFrontOf(touched);
    const Vector3 start = seen + Normalised(way) * HalfArrow;
    Put(name + "A", start);
    Put(name + "B", start + way);
  }

 private:
  // On the side that the player sees first, in front of all that is there.
  Vector3 InFrontOf(const Bounds& touched) const {
    const Vector3 middle = touched.Middle();
    return WithX(middle, std::min(touched.low.x, -measures_.Reach(-Right, middle, {})) - Before);
  }

  void Put(const std::string& name, Vector3 place) const {
    NewObject(name, triggers_)->SetLocalPosition(place);
  }

  Ref<SceneObject> triggers_;
  Measures measures_;
};

constexpr float Farther = 1.4f;  // than what is drawn has to go

// Its handle is lifted, drawn, pushed and lowered.
void AddBolt(const Marks& marks, const Bounds& handle, Vector3 stroke) {
  constexpr Vector3 Lift = Up * 0.5f;
  const Bounds lifted = Moved(handle, Lift);
  marks.Drag("TLiftPos", handle, Lift);
  marks.Drag("TSlidePos", lifted, stroke * Farther);
  marks.Drag("TPushPos", Moved(lifted, stroke), -stroke * Farther);
  marks.Drag("TLowerPos", lifted, -Lift);
}

void AddMagazine(const Marks& marks, const Model::Built& built, MagazineType type, Bounds touched) {
  constexpr float Push = 0.45f, Pull = 0.7f;
  if (type == MagazineType::Shotgun) {
    constexpr float Shell = 0.4f;  // begins its way below the weapon
    touched.high.y = touched.low.y + Shell;
    return marks.Drag("TReloadPos", touched, Up * Push);
  }
  const auto* const magazine = built.Find("Magazine");
  const bool isPushedIn = type == MagazineType::Stripper || !magazine;
  marks.Drag("TReloadPos", touched,
             isPushedIn ? -Up * Push : Normalised(GunModel::WayOut(*magazine, type)) * Pull);
}

}  // namespace

void LessonMarks::Add(const Ref<SceneObject>& triggers, const Model::Built& built, const Mechanics& mechanics,
                      const TouchRooms& rooms) {
  const Marks marks(triggers, built);
  const Measures measures(built);
  marks.Tap("TTriggerPos", measures.Of("Trigger"));
  marks.Tap("TReleasePos", measures.Of(built.Find("Cylinder") ? "CylinderLatch" : "SlideStop"));
  if (const Bounds magazine = rooms.ToReload(); !magazine.IsEmpty()) {
    AddMagazine(marks, built, mechanics.magazine, magazine);
  }
  if (Specialities::HasCrank(built)) {
    marks.Drag("TSafetyPos", measures.Of("EjectionCover"), Up * 0.3f);
    return marks.Drag("TSlidePos", rooms.Grip(), Forward * 0.5f);
  }
  if (rooms.HasLid()) {
    marks.Drag("TLiftPos", measures.Of("Cover"), Up * 0.4f);
    // The open lid is taken at its end, to which these marks swing with it.
    Bounds end = measures.Of("Cover");
    end.low.z = end.high.z - 0.3f;
    marks.Drag("TLowerPos", end, -Up * 0.6f);
    for (const char* const mark : {"TLowerPosA", "TLowerPosB"})
      triggers->Find(mark)->SetParent(triggers->Find("C_Lid"));
  }
  const auto* const part = GunModel::Drawn(built);
  if (!part) return;
  const Vector3 stroke = GunModel::Stroke(*part);
  if (const Bounds handle = measures.Of("BoltHandle"); !handle.IsEmpty()) {
    AddBolt(marks, handle, stroke);
    for (const char* const mark : {"TLiftPosA", "TLiftPosB"})  // it may have been lowered behind its rest
      triggers->Find(mark)->SetParent(triggers->Find("C_Slide"));
    return;
  }
  Bounds drawn = rooms.Grip();
  if (!measures.Of("Slide").IsEmpty()) drawn.high.z = drawn.Middle().z;  // a mount may cover its rear
  marks.Drag("TSlidePos", drawn, stroke * Farther);
  marks.Drag("TPushPos", Moved(rooms.Grip(), stroke), -stroke * Farther);
}
