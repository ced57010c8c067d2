/*
 * Builds an arrow from a turned profile and a mark from particles, and registers both builders as
 * templates under the resource paths that stand for them.
 */
#include "content/armoury/LessonPointers.h"

#include "content/Particles.h"
#include "content/modelling/Model.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

namespace {

// Its tip points forward, so it stands the other way round than what is modelled along a weapon.
Ref<SceneObject> BuildArrow(const std::string&) {
  Model model;
  Part& arrow = model.Add("Arrow");
  arrow[Finish::YellowPaint].Turned(
      {{-55, 0}, {-55, 3.5f, 0.5f}, {-22, 3.5f}, {-22, 9.5f, 0.8f}, {0, 0.6f}, {0, 0}}, 0, 0, 20);
  // Two axes change sign, which is a half turn and no mirroring, so the faces still look outwards.
  // The tip lies at 0 and stays there.
  arrow.Bend(0, [](Vector3 at) { return Vector3(-at.x, at.y, -at.z); });
  return model.BuildMeshes().Show("TutorialArrow", nullptr);
}

Ref<SceneObject> BuildTap(const std::string&) {
  // One particle per loop of 0.6 s that lives 0.9 s: for 0.3 s the old ring still fades while the
  // next one grows from 0.12 to 0.6.
  return Particles::Add(NewObject(), {.loops = true,
                                      .duration = 0.6f,
                                      .burst = 1,
                                      .lifetime = 0.9f,
                                      .speed = 0,
                                      .follows = true,
                                      .size = 0.12f,
                                      .sizeAtEnd = 0.6f,
                                      .colour = {1, 0.8f, 0.3f, 0.9f},
                                      .colourAtEnd = {1, 0.8f, 0.3f, 0}})
      ->object;
}

}  // namespace

void LessonPointers::Register() {
  Resources::RegisterTemplate("Tutorial/Prefabs/TutorialArrow", BuildArrow);
  Resources::RegisterTemplate("Particles/PS_Tutorial_Tap", BuildTap);
}
