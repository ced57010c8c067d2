/*
 * Ties the names of mechanisms to the rides that build them. Register stores one builder per row
 * of the table; when a path is asked for, Build sets up a stage facing the player, reads the pace
 * from the path and lets the row's ride fill the stage. The pop-up box has a template of its own
 * and uses no stage.
 */
#include "content/fairground/Mechanisms.h"

#include <fmt/format.h>

#include "content/fairground/Booth.h"
#include "content/fairground/Machinery.h"
#include "content/fairground/Rides.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/Sideshow_PopUpBoxHandler.h"

namespace {

// For decoys.
Ref<SceneObject> BuildPopUpBox() {
  const auto box = NewObject();
  Machinery wood;
  wood.Board(Machinery::Red, Box(-25, 0, 25, 22), {0, 0, 0.16f}, 2);
  // The thickness of 50 is the depth of the box: around z = -0.1 it runs from -0.35 to 0.15, where
  // the back of the front board lies.
  for (const float side : {-0.24f, 0.24f})
    wood.Board(Machinery::Gold, Box(-1, 0, 1, 22), {side, 0, -0.1f}, 50);
  wood.Show(box);
  const auto lever = NewObject("PopUpLever", box);
  lever->SetLocalPosition({0, 0.05f, 0.1f});
  // With the lever's 5 cm this is 41 cm over the foot of the box, well above the 22 cm front.
  NewObject("TargetSpawn", lever)->SetLocalPosition({0, 0.36f, 0});
  box->Add<Sideshow_PopUpBoxHandler>();
  return box;
}

// The series picks a variant within one ride, so that several rows can share a build function.
struct Mechanism {
  std::string_view names;
  void (*build)(const Ref<SceneObject>& stage, int series, float pace);
  int series = 1;
};
// Full names stand ahead of a wildcard that covers them too, as SpinnerMulti before Spinner*; keep
// to that with new rows.
constexpr Mechanism All[] = {{"A1_*", Rides::Wheels, 1},
                             {"A2_*", Rides::Wheels, 2},
                             {"A3_*", Rides::Wheels, 3},
                             {"B1_*", Rides::Rails, 1},
                             {"B2_*", Rides::Rails, 2},
                             {"B3_*", Rides::Rails, 3},
                             {"B4_*", Rides::Rails, 4},
                             {"C1_*", Rides::Pendulums, 1},
                             {"C2_*", Rides::Pendulums, 2},
                             {"D1_*", Rides::Carousel, 1},
                             {"D3_*", Rides::Carousel, 2},
                             {"E1_*", Rides::Seesaws},
                             {"F2_*", Rides::Hedges},
                             {"G1_*", Rides::Shelves},
                             {"SpinnerConcentric", Rides::Wheels, 3},
                             {"SpinnerMulti", Rides::Wheels, 2},
                             {"Spinner*", Rides::Wheels, 1},
                             {"Mixer*", Rides::Carousel, 1},
                             {"Drifter*", Rides::Rails, 1},
                             {"TwirlerRubiks", Rides::Turners},
                             {"TwirlerSlider", Rides::Pendulums, 1},
                             {"Twirler*", Rides::Wheels, 2},
                             {"GridLarge*", Rides::Shelves},
                             {"GridSmall", Rides::Nine},
                             {"GridSpinner*", Rides::Wheels, 2},
                             {"Teeter*", Rides::Seesaws},
                             {"Swirler*", Rides::Pendulums, 2},
                             {"Rubiks", Rides::Turners},
                             {"Cylinder*", Rides::Carousel, 2},
                             {"Concentric", Rides::Wheels, 3}};

Ref<SceneObject> Build(const Mechanism& mechanism, const std::string& path) {
  const auto root = NewObject(), stage = NewObject("Stage", root);
  stage->SetLocalPosition({0, 0, Booth::StageAt});
  // Half a turn, so that the stage's z, which the boards face, points at the player.
  stage->SetLocalRotation(AroundAxis(Up, 180));
  // The last character sets the pace: 3 gives 1.2 and 9 gives 1.8, while a 0 or a letter counts as
  // 1. The path must not be empty.
  const int number = path.back() >= '1' && path.back() <= '9' ? path.back() - '0' : 1;
  mechanism.build(stage, mechanism.series, 1 + 0.1f * static_cast<float>(number - 1));  // ever faster
  // What always moves would have all shadows drawn anew in every frame.
  for (const auto& piece : root->GetAllBelow<MeshRenderer>()) piece->castsShadow = false;
  return root;
}

}  // namespace

void Mechanisms::Register() {
  for (const Mechanism& mechanism : All) {
    // The builder keeps a reference to its row, which holds because All lasts as long as the
    // program.
    Resources::RegisterTemplate(fmt::format("RangePrefabs/Daily/Prefab_SideshowRange_{}", mechanism.names),
                                [&mechanism](const std::string& path) { return Build(mechanism, path); });
  }
  Resources::RegisterTemplate("RangePrefabs/Daily/Prefab_SideshowPopUpBox",
                              [](const std::string&) { return BuildPopUpBox(); });
}
