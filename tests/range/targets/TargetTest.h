// A test with the controller of a range, and targets and other things to shoot at on it.
#pragma once

#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"
#include "game/SpawnedRangeHandler.h"
#include "profile/Achievements.h"
#include "range/RangeState.h"
#include "range/targets/TargetHandler.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "support/GameTest.h"
#include "support/Given.h"

// Builds the scene that a target needs: a new player, a main camera, a container and an active
// range that is also entered as the current one. Put makes a target from its template, hangs it in
// the container and lets frames run before it hands it over, and Raise goes on to pop it up. What
// a test changes on a target between the two steps is in force when it rises.
class TargetTest : public GameTest {
 protected:
  TargetTest() {
    GameFlow::SetGameMode(GameMode::SimpleRange);
    RangeRunState::BeginCounting();
    Player::SetInstance(Shared<Player>::Make());
    Achievements::Container().clear();  // their rules ask for all that a player has done
    const auto eye = NewObject("Eye");
    eye->Retag("MainCamera");
    eye->Add<Camera>();
    container = NewObject("TargetContainer");
    range = NewObject("Range")->Add<SpawnedRangeHandler>();
    range->run.rangeIsActive = true;
    Given(RangeState::CURRENTRANGEHANDLER) = range;
  }

  Ref<TargetHandler> Put(const char* path, Vector3 place = {0, 0, 10}) {
    const auto target = Instantiate(Resources::LoadTemplate(path), place)->Get<TargetHandler>();
    target->object->SetParent(container);
    target->targetContainer = container;
    Frames();
    return target;
  }
  Ref<TargetHandler> Raise(const char* path, Vector3 place = {0, 0, 10}) {
    const auto target = Put(path, place);
    target->TargetPopup();
    return target;
  }
  // Time goes by in steps of 0.02 s, 50 to the second, so 0.1 s makes 5 frames.
  static void Pass(float seconds) { Frames(RoundHalfEven(seconds * 50), 0.02); }

  Ref<SceneObject> container;
  Ref<SpawnedRangeHandler> range;
};
