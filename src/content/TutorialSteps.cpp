#include "content/TutorialSteps.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "tutorials/TutorialHandler.h"

namespace {

// The game knows many of them by their places: map, range, results and simulator open up step by step.
constexpr std::string_view Steps[] = {
    "TutorialAiming",        // 0
    "TutorialShooting",      // 1
    "TutorialBuying",        // 2
    "TutorialFirstPaid",     // 3
    "TutorialUnbeatable",    // 4
    "TutorialUpgrades",      // 5
    "TutorialUpgraded",      // 6
    "TutorialCapacity",      // 7
    "TutorialPistolLadder",  // 8
    "TutorialHostages",      // 9
    "TutorialLevelUp",       // 10
    "TutorialDailyPartTwo",  // 11
    "TutorialEnd",           // 12, of the daily trials
    "TutorialAccuracy",      // 13
    "TutorialTrainEnd",      // 14
    "TutorialActionRange",   // 15
    "TutorialSkipStep",      // 16
    "TutorialSkipStep",      // 17
    "TutorialSurvival",      // 18
    "TutorialSimulator",     // 19
    "TutorialChallenge",     // 20
    "TutorialSkipStep",      // 21
    "TutorialAlliedWeapon",  // 22
    "TutorialExtraWeapons",  // 23
    "TutorialNewRange",      // 24
    "TutorialComplete",      // 25
};

// Stands in for each of them; its moment never comes.
class UnbuiltStep final : public TutorialEvent {
 public:
  bool CheckForActivation() override {
    NotBuilt(object->Name() + "::CheckForActivation");
    return false;
  }
};

}  // namespace

Ref<SceneObject> TutorialSteps::BuildHandler(std::string_view name, Ref<SceneObject> parent) {
  const auto object = NewObject(name, parent);
  const auto handler = object->Add<TutorialHandler>();
  handler->debugSkipAtStartup = areSkipped;
  for (const std::string_view step : Steps)
    handler->tutorialEvents.push_back(NewObject(step, object)->Add<UnbuiltStep>());
  return object;
}
