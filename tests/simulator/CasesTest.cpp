/*
 * Checks the cases a weapon throws out, the rounds seen on it and the flash at its muzzle. A gun
 * is made of named, empty places, and the manager added to it puts its cases, sounds and rounds
 * there; the tests then call the manager as the weapon would and look at what is shown, where it
 * is and what is heard. The weapon's data and the game mode are set before the manager is added,
 * because they decide what it makes.
 */
#include "catalogue/EjectionProperty.h"
#include "content/armoury/Rounds.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "simulator/parts/AmmoBeltHelper.h"
#include "simulator/parts/CylinderProperties.h"
#include "simulator/rounds/SimShellManager.h"
#include "simulator/weapon/SimPSManager.h"
#include "support/SimulatorTest.h"

namespace {

class CasesTest : public SimulatorTest {
 protected:
  CasesTest() {
    Rounds::Register();
    Resources::Register<Sound>("Audio/Shell_Bounce_01",
                               [](const std::string&) { return Sound::Tone(1000, 0.5f); });
  }

  // A weapon of nothing but the places of its rounds.
  void Take(AmmoTypes ammo, float capacity, std::initializer_list<const char*> places) {
    if (gun) DestroyNow(gun);
    weapon->characteristics->capacity = capacity;
    weapon->ejectionProperty = Row<EjectionProperty>::Make(EjectionProperty{.ammoToUse = ammo});
    gun = NewObject("Unsighted_Pivot");
    for (const char* place : places) NewObject(place, gun)->SetPosition({0, 5, 0});
    shells = gun->Add<SimShellManager>();
    Frames(2);
  }

  // The round is taken to be the last child of its place, so the marker must have at least one
  // child.
  static bool IsShown(std::string_view marker) {
    const auto place = Find(marker);
    return place->Child(place->ChildCount() - 1)->IsActive();
  }

  Ref<SceneObject> gun;
  Ref<SimShellManager> shells;
};

TEST_F(CasesTest, AWeaponHasAsManyCasesAsAreSeenAtOnce) {
  // There are half as many sounds as cases, rounded down: 25 cases give 12, and a single case
  // gives none. The number of cases depends on the mode as well as on the capacity.
  const struct {
    GameMode mode;
    float capacity;
    const char* cylinder;
    size_t cases, sounds;
  } rows[] = {{GameMode::Simulator, 30, "", 25, 12},
              {GameMode::Upgrades, 7, "", 10, 5},
              {GameMode::SimpleRange, 20, "", 8, 4},
              {GameMode::Simulator, 1, "", 1, 0},
              {GameMode::Simulator, 6, "Z_Cylinder", 6, 3}};
  for (const auto& row : rows) {
    GameFlow::SetGameMode(row.mode);
    Take(AmmoTypes::Ammo_9x19, row.capacity, {"Z_AmmoEjection", row.cylinder});
    EXPECT_EQ(shells->ammoCase.size(), row.cases);
    EXPECT_EQ(shells->shellAudioSources.size(), row.sounds);
  }
}

TEST_F(CasesTest, CasesFlyOutOneAfterTheOtherOverAndOver) {
  Take(AmmoTypes::Ammo_9x19, 2, {"Z_AmmoEjection"});
  const auto first = shells->ammoCase[0]->object;
  EXPECT_FALSE(first->IsActive());
  shells->EjectShell(ChamberState::Fired);
  EXPECT_TRUE(first->IsActive());
  Frames(12);
  EXPECT_GT(first->Position().z, 0.2f);
  EXPECT_NE(first->Angles(), Zero);
  // Enough to use up the cases and begin again with the first. No frame runs afterwards, so it is
  // still exactly at the port.
  for (int i = 0; i < 3; ++i) shells->EjectShell(ChamberState::Fired);
  EXPECT_EQ(first->Position(), Vector3(0, 5, 0));
  shells->HideAllShells();
  for (const auto& body : shells->ammoCase) EXPECT_FALSE(body->object->IsActive());
}

TEST_F(CasesTest, OnlyALiveRoundHasItsBulletAndOnlyASpentShellIsOpen) {
  // The child means opposite things: on a cartridge it is the bullet, which is gone after the
  // shot, and on a shotgun shell it is the opened end, which appears with the shot.
  const struct {
    AmmoTypes ammo;
    ChamberState state;
    bool isChildShown;
  } rows[] = {{AmmoTypes::Ammo_9x19, ChamberState::Fired, false},
              {AmmoTypes::Ammo_9x19, ChamberState::Loaded, true},
              {AmmoTypes::Ammo_12G_Red, ChamberState::Fired, true},
              {AmmoTypes::Ammo_12G_Red, ChamberState::Loaded, false}};
  for (const auto& row : rows) {
    Take(row.ammo, 5, {"Z_AmmoEjection"});
    shells->EjectShell(row.state);
    EXPECT_EQ(shells->ammoSlug[0]->IsActive(), row.isChildShown);
  }
}

TEST_F(CasesTest, AChamberHoldsOneRound) {
  const auto cylinder = NewObject("Z_Cylinder"), chamber = NewObject("Bullet", cylinder);
  // This puts a round into the chamber before the shell manager is added, which then must not add
  // a second one.
  const CylinderProperties rounds(cylinder, 1, "Ammo_9x19");
  Take(AmmoTypes::Ammo_9x19, 1, {"Z_AmmoEjection"});
  EXPECT_EQ(chamber->ChildCount(), 1) << "of two, one would still show its bullet after the shot";
}

TEST_F(CasesTest, ACaseIsHeardWhenItLands) {
  // The pitch of the first source that is playing, or 0 if all are silent.
  const auto heard = [&] {
    const auto source = std::ranges::find_if(shells->shellAudioSources, &SoundSource::IsPlaying);
    return source == shells->shellAudioSources.end() ? 0 : (*source)->pitch;
  };
  for (const auto& [speed, seconds, pitch] : {std::tuple(1.0f, 1, 1.0f), std::tuple(0.33f, 3, 0.7f)}) {
    Take(AmmoTypes::Ammo_9x19, 5, {"Z_AmmoEjection"});
    Time::scale = speed;
    shells->EjectShell(ChamberState::Fired);
    // Stops 0.1 seconds before the expected landing; the two frames after it pass that moment. At
    // a speed of 0.33 the fall takes three real seconds, about one of game time, and the sound is
    // lower.
    Frames(seconds * 10 - 1, 0.1);
    EXPECT_EQ(heard(), 0);
    Frames(2, 0.1);
    EXPECT_EQ(heard(), pitch);
  }
}

TEST_F(CasesTest, RoundsAreSeenWhereTheyWait) {
  Take(AmmoTypes::Ammo_9x19, 5, {"Z_AmmoFeed", "Z_AmmoSlide"});
  EXPECT_TRUE(IsShown("Z_AmmoFeed"));
  EXPECT_FALSE(shells->slideShell->IsActive());
  shells->OnMagEmpty();
  EXPECT_FALSE(IsShown("Z_AmmoFeed"));
  shells->OnMagReload();
  EXPECT_TRUE(IsShown("Z_AmmoFeed"));
  shells->OnFeedComplete();
  EXPECT_TRUE(shells->slideShell->IsActive());
  // Throwing out the round that waits in the slide has to hide it there, or it would be seen
  // twice.
  shells->EjectShell(ChamberState::Loaded);
  EXPECT_FALSE(shells->slideShell->IsActive());
  EXPECT_EQ(shells->ammoCase[0]->object->Position(), Vector3(0, 5, 0)) << "without a port it leaves there";

  Take(AmmoTypes::Ammo_12G_Red, 5, {"Z_LoadingShell", "Z_LoadingShell2"});
  for (const bool loads : {false, true, false}) {
    EXPECT_EQ(IsShown("Z_LoadingShell"), loads);
    EXPECT_EQ(IsShown("Z_LoadingShell2"), loads);
    // Each pass checks what the one before has set, so the shells start hidden, appear and are
    // hidden again.
    gun->Broadcast("ToggleShotgunLoading", !loads);
  }
}

TEST_F(CasesTest, ABeltIsAsLongAsItsRounds) {
  // The belt's rounds need a MeshRenderer, because the test tells by it which of them are shown.
  Resources::RegisterTemplate("Ammunition/Ammo_9x19_Belt", [](const std::string&) {
    const auto round = NewObject();
    round->Add<MeshRenderer>();
    return round;
  });
  weapon->ejectionProperty = Row<EjectionProperty>::Make();
  GameFlow::SetGameMode(GameMode::Upgrades);
  Build([this] {
    const auto root = NewObject("Z_BeltRoot", marks);
    for (int i = 0; i < 5; ++i) NewObject(fmt::format("Z_Belt_{}", i), root);
    NewObject("Z_Feeder", root);
  });
  const auto belt = control->Add<AmmoBeltHelper>();
  control->Send("InitCustom");
  const auto shown = [&] {
    std::string all;
    for (const auto& round : belt->beltAmmo) all += round->Get<MeshRenderer>()->IsEnabled() ? '|' : '.';
    return all;
  };
  // The rounds that remain are the last ones in the list. An emptied belt stays bare when the
  // count goes back to 30; it takes the call after the loop, with true, to fill it.
  for (const auto& [rounds, rest] : {std::pair(30, "|||||"), {3, "..|||"}, {0, "....."}, {30, "....."}}) {
    manager->SetAmmo(rounds);
    EXPECT_EQ(shown(), rest);
  }
  belt->AdjustBeltAmmo(30, true);
  EXPECT_EQ(shown(), "|||||");
  manager->SetAmmo(0);
  manager->LimitAmmo(false);
  EXPECT_EQ(shown(), "|||||") << "what never runs out isn't fired from an empty belt";
}

class MuzzleTest : public CasesTest {
 protected:
  // Hides the Take of the base class, so `shells` stays unset in these tests. The muzzle's place
  // is made before the manager is added.
  void Take(GameMode mode, float chargeMass) {
    if (gun) DestroyNow(gun);
    GameFlow::SetGameMode(mode);
    weapon->characteristics->ammunition->chargeMass = chargeMass;
    gun = NewObject("Gun");
    NewObject("PS_Muzzle", NewObject("PS_Root", gun));
    flashes = gun->Add<SimPSManager>();
  }
  // Fires the flash and names the effect that is playing, or returns an empty string if there is
  // none.
  std::string Flash() const {
    flashes->EmitMuzzle();
    const auto flash = flashes->psActiveMuzzle;
    return flash && flash->IsPlaying() ? flash->object->Name() : "";
  }

  Ref<SimPSManager> flashes;
};

TEST_F(MuzzleTest, AStrongerChargeFlashesMore) {
  // On the range there are three sizes, with the step from medium to large between 1.8 and 1.9.
  // The other two modes are checked for a small and a large one.
  const struct {
    GameMode mode;
    float chargeMass;
    const char* flash;
  } rows[] = {{GameMode::Simulator, 1.4f, "PS_Muzzle_Small(Clone)"},
              {GameMode::Upgrades, 1.5f, "PS_Muzzle_Large(Clone)"},
              {GameMode::SimpleRange, 0.8f, "PS_Muzzle_Range_Small(Clone)"},
              {GameMode::SimpleRange, 1.8f, "PS_Muzzle_Range_Medium(Clone)"},
              {GameMode::SimpleRange, 1.9f, "PS_Muzzle_Range_Large(Clone)"}};
  for (const auto& row : rows) {
    Take(row.mode, row.chargeMass);
    EXPECT_EQ(Flash(), row.flash);
  }
}

TEST_F(MuzzleTest, ASuppressorHidesTheFlash) {
  for (const GameMode mode : {GameMode::Simulator, GameMode::SimpleRange}) {
    Take(mode, 1);
    // Remembers the bare muzzle's flash, which has to come back once the suppressor is off. With
    // it on, the simulator shows a flash of its own kind and the range shows none.
    const std::string own = Flash();
    NewObject("PE_MuzzleSuppressed", gun);
    flashes->UpdateSuppressor(true);
    EXPECT_EQ(Flash(), mode == GameMode::Simulator ? "PS_Muzzle_Suppressed(Clone)" : "");
    flashes->UpdateSuppressor(false);
    EXPECT_EQ(Flash(), own);
  }
}

}  // namespace
