// What handling a weapon costs, drawing aside.
#include <benchmark/benchmark.h>

#include "LandingScreen.h"
#include "attachments/SimGUIFunctions.h"
#include "catalogue/WeaponTables.h"
#include "economy/Equipping.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "game/MenuInterface.h"
#include "menu/Ribbons.h"
#include "simulator/SimManager.h"
#include "simulator/SimSceneLoader.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/GameFlow.h"
#include "upgrades/UpgradeModeManager.h"

namespace {

// Brings the game into the simulator with an AK47 ready in hand before each benchmark, and clears
// the world after it. The benchmarks change weapons through TakeUp, which uses the loader kept
// here.
class InHand : public benchmark::Fixture {
 public:
  void SetUp(benchmark::State&) override {
    ReachTheLandingScreen();
    GameFlow::SetGameMode(GameMode::Simulator);
    GameFlow::EnterShowcase(ShowcaseMode::Simulator);
    loader = NewObject("Loader");
    // Equipped before the loader is added, since nothing tells the loader which weapon to load.
    Equipping::EquipWeapon(WeaponTables::weapon_AK47);
    loader->Add<SimSceneLoader>();
    UntilReady();
  }
  void TearDown(benchmark::State&) override { World::Clear(); }

  // Looked up anew on each call, because a change of weapons replaces the object. It is null while
  // nothing carries the tag, so UntilReady asks for that first.
  static Ref<SimWeaponManager> Weapon() {
    const auto control = FindTagged("LocalControl");
    return control ? control->Get<SimWeaponManager>() : nullptr;
  }
  static void UntilReady() {
    PlayUntil([] { return Weapon() && Weapon()->weaponManagerIsSetup; });
    Loop::Frame(FrameLength);
  }
  // The frame between the start and the wait is needed: as long as the old weapon is there,
  // UntilReady would find it set up and return at once. The type is written ::Weapon because the
  // fixture's own Weapon() hides it.
  void TakeUp(const Row<::Weapon>& weapon) const {
    Equipping::EquipWeapon(weapon);
    const auto gun = loader->Get<SimSceneLoader>();
    gun->Start(gun->LoadGun());
    Loop::Frame(FrameLength);  // in which the old one goes
    UntilReady();
  }

  Ref<SceneObject> loader;
};

// Goal: under 30 ms, its mesh included.
BENCHMARK_DEFINE_F(InHand, WeaponForTheFirstTime)(benchmark::State& state) {
  // Four different weapons, since each can be shown for the first time only once. The AK47 isn't
  // among them, as SetUp has already taken it up.
  const Row<::Weapon> weapons[] = {WeaponTables::weapon_G36K, WeaponTables::weapon_M9,
                                   WeaponTables::weapon_MP5A3, WeaponTables::weapon_AWSM};
  size_t next = 0;
  for (auto _ : state) TakeUp(weapons[next++]);
}
// As many iterations as there are weapons in the array; a fifth would read past its end.
BENCHMARK_REGISTER_F(InHand, WeaponForTheFirstTime)->Iterations(4)->Unit(benchmark::kMillisecond);

// Goal: under 5 ms.
BENCHMARK_DEFINE_F(InHand, WeaponOnceMore)(benchmark::State& state) {
  // SetUp has shown this weapon before, so what is made only for its first showing isn't in the
  // figure.
  for (auto _ : state) TakeUp(WeaponTables::weapon_AK47);
}
BENCHMARK_REGISTER_F(InHand, WeaponOnceMore)->Unit(benchmark::kMillisecond);

// Goal: under 0.1 ms.
BENCHMARK_DEFINE_F(InHand, FrameWithAMovingSlide)(benchmark::State& state) {
  // The slide's place is read once, before the finger touches it. The path of the finger is thus
  // fixed and doesn't follow the slide as it moves.
  const Vector3 slide = Find("C_Slide")->Position();
  const auto pixel = [&](float back) {
    return Vector2(SimManager::simCamera->WorldToScreen(slide + Forward * back));
  };
  InputSource::FingerDown(1, pixel(0));
  for (int i = 0; i < 4; ++i) Loop::Frame(FrameLength);
  int step = 0;
  for (auto _ : state) {
    step = (step + 1) % 40;
    // Moves the finger back and forth in a cycle of 40 frames: step 10 is 0.1 away from the start,
    // step 20 is 0.2, and step 30 is on the way back at 0.1 again.
    InputSource::FingerMoved(1, pixel(0.01f * static_cast<float>(std::min(step, 40 - step))));
    Loop::Frame(FrameLength);
  }
}
BENCHMARK_REGISTER_F(InHand, FrameWithAMovingSlide)->Unit(benchmark::kMillisecond);

// Goal: under 0.05 ms.
BENCHMARK_DEFINE_F(InHand, ShotWithCaseFlashAndSound)(benchmark::State& state) {
  const auto weapon = Weapon();
  for (auto _ : state) {
    weapon->Start(weapon->PlayFireSound());
    weapon->PlayFireAnimation(FireAnimation::Fire);
    weapon->RequestMuzzleFlash();
    weapon->HandleShellEjection();
    // The frame that carries the effects on runs off the clock, so the figure holds only the four
    // calls that set them off.
    state.PauseTiming();
    Loop::Frame(FrameLength);
    state.ResumeTiming();
  }
}
BENCHMARK_REGISTER_F(InHand, ShotWithCaseFlashAndSound)->Iterations(2000)->Unit(benchmark::kMillisecond);

// Goal: under 8 ms, with all its items. Their pictures are made once, as the player first sees them.
BENCHMARK_DEFINE_F(InHand, ListOfSights)(benchmark::State& state) {
  TakeUp(WeaponTables::weapon_G36K);
  Menu<SimulatorMenus>()->HandleSimInterface(ModMode::Attach);
  Loop::Frame(FrameLength);
  const auto screen = Menu<Ribbons>()->currentSelectionRibbon->Get<UpgradeModeManager>();
  // Scrolls to the end again and again until no more items are added. The count begins at -1, so
  // there is at least one round. If the list holds 10 items, then 20 after scrolling, and stays at
  // 20, it takes two rounds.
  const auto open = [&] {
    screen->CategorySelected("Scopes");
    for (int count = -1; count != screen->activeScrollList->Count();) {
      count = screen->activeScrollList->Count();
      screen->activeScrollList->SetPosition(1);
      for (int i = 0; i < 2; ++i) Loop::Frame(FrameLength);
    }
  };
  // The first opening and a second's worth of frames come before the timing, so that pictures made
  // only once don't count.
  open();
  for (int i = 0; i < 60; ++i) Loop::Frame(FrameLength);
  for (auto _ : state) open();
  state.counters["items"] = screen->activeScrollList->Count();
}
BENCHMARK_REGISTER_F(InHand, ListOfSights)->Unit(benchmark::kMillisecond);

// Goal: under 1 ms for each of the two.
BENCHMARK_DEFINE_F(InHand, MountPutOnAndTakenOff)(benchmark::State& state) {
  TakeUp(WeaponTables::weapon_MP5A3);
  const auto points = FindTagged("LocalControl")->Get<SimGUIFunctions>();
  // The point has to be chosen first, as the next call takes none and asks for the upgrades of the
  // current one.
  points->SetUpgradeAttachmentIndex(Find("Up_1Scope"));
  const auto mounts = points->GetUpgradesForCurrentPoint();
  // Nothing may be taken from the front of an empty list, so the benchmark ends here with a
  // message instead.
  if (mounts.empty()) return state.SkipWithError("nothing fits there");
  for (auto _ : state) {
    // On and off in one iteration, so that each begins with the mount taken off again. The figure
    // is the sum of both, which makes the goal 2 ms for the pair.
    points->AddUpgrade(mounts.front());
    points->RemoveUpgrade();
    state.PauseTiming();
    Loop::Frame(FrameLength);
    state.ResumeTiming();
  }
}
BENCHMARK_REGISTER_F(InHand, MountPutOnAndTakenOff)->Iterations(300)->Unit(benchmark::kMillisecond);

}  // namespace
