/*
 * Checks what changes when NightController turns the range dark, which events do so, and how music
 * and steps are heard. The fixture builds a small scene of a sun, a torch, a wall and lamps, and
 * ExpectNight looks at all four together. The night tests change the state through SetTorchState
 * or CheckNightMode and then compare the scene. The sound tests bring their own sources and count
 * on 60 frames to a second.
 */
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Ratings.h"
#include "device/AmbientSoundHandler.h"
#include "device/AudioHandler.h"
#include "economy/WeaponRatings.h"
#include "engine/animation/Animation.h"
#include "engine/audio/SoundSource.h"
#include "engine/math/Numbers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/NightController.h"
#include "range/TorchSwapper.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "support/GameTest.h"

namespace {

class NightTest : public GameTest {
 protected:
  NightTest() {
    WeaponRatings::InitialiseCharactericStats(false);
    // The torch's brightness depends on the weapon in hand, so there must be one before the torch
    // is lit.
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
    sun = AddLight("Sun", true);
    torch = AddLight("Torch", false);
    torch->SetEnabled(false);
    const auto object = NewObject("Wall");
    wall = object->Add<MeshRenderer>();
    wall->SetSharedMaterial(byDay);
    object->Add<TorchSwapper>()->torchMaterials = {byTorch};
    lamps = NewObject("Lamps");
    // Objects with this tag are switched off as a whole in the dark.
    lamps->Retag("Exclude_NightMode");
    Frames();
  }

  static Ref<Light> AddLight(std::string_view name, bool isSun) {
    const auto object = NewObject(name);
    // One of the swapper's two flags is set, and it decides whether the light goes out or comes on
    // at night.
    const auto swapper = object->Add<TorchSwapper>();
    (isSun ? swapper->directionLight : swapper->torchLight) = true;
    return object->Add<Light>();
  }

  // Sun and lamps go opposite to the torch, and the wall changes its material along with them.
  void ExpectNight(bool isNight) const {
    EXPECT_EQ(sun->IsEnabled(), !isNight);
    EXPECT_EQ(torch->IsEnabled(), isNight);
    EXPECT_EQ(lamps->IsActive(), !isNight);
    EXPECT_EQ(wall->SharedMaterial(), isNight ? byTorch : byDay);
  }

  const Shared<Material> byDay = Shared<Material>::Make(), byTorch = Shared<Material>::Make();
  Ref<Light> sun, torch;
  Ref<MeshRenderer> wall;
  Ref<SceneObject> lamps;
};

TEST_F(NightTest, TheTorchReplacesTheRangesLight) {
  NightController::SetTorchState(true);
  ExpectNight(true);
  EXPECT_FLOAT_EQ(torch->intensity, 0.125f);
  // The torch is already on, so the second SetTorchState(true) changes no state. It must still
  // take up the new bonus, which raises the intensity from 0.125 to 2.5.
  Ratings::FLASHLIGHTACCURACYBONUS[ActiveEquipment::ACTIVEWEAPON->weaponID] = 1;
  NightController::SetTorchState(true);
  EXPECT_FLOAT_EQ(torch->intensity, 2.5f);

  // Of the next player, who steps into the dark.
  Destroy(torch->object);
  // No SetTorchState follows: a light that joins while it is dark has to fall in with the state by
  // itself.
  torch = AddLight("Torch", false);
  Frames(2);
  ExpectNight(true);
  NightController::SetTorchState(false);
  ExpectNight(false);
}

TEST_F(NightTest, SomeEventsArePlayedAtNight) {
  // Copies, because the loop below changes the pack and the index, and the catalogue's own rows
  // must keep theirs.
  const Row<Ladder> ladder = Row<Ladder>::Make(*Ladders::ladder_Default_SMG);
  const Row<LadderEvent> event = Row<LadderEvent>::Make(*ladder->ladderEvents[0]);
  const auto night = static_cast<float>(ladder->ladderNightEvents[1]);
  // In pack 1 a night event is dark at once and leaves no trigger. In pack 0 the same event counts
  // as night too, but the light stays on and the trigger is 4 for the 17 passed in. The event
  // after it is an ordinary one.
  const struct {
    int pack;
    float event;
    bool isNight, isDark;
    int trigger;
  } cases[] = {{1, night, true, true, -1}, {1, night + 1, false, false, -1}, {0, night, true, false, 4}};
  GameFlow::SelectEvent(ladder, event);
  for (const auto& [pack, index, isNight, isDark, trigger] : cases) {
    // The first case leaves the range dark, which would spoil the ones after it.
    NightController::SetTorchState(false);
    ladder->ladderPack = pack;
    event->eventListIndex = index;
    EXPECT_EQ(NightController::CheckNightMode(17), isNight);
    EXPECT_EQ(NightController::nightModeTrigger, trigger);
    ExpectNight(isDark);
  }
}

TEST_F(NightTest, MusicFadesInWheneverItIsSwitchedOn) {
  const auto object = NewObject("Music");
  object->Retag("AmbientSource");
  const auto source = object->Add<SoundSource>();
  source->loops = true;
  source->volume = 0.6f;
  source->Hold(Resources::Load<Sound>("Audio/Ambience/Field"));
  const auto music = object->Add<AmbientSoundHandler>();
  music->isMusic = true;
  music->fadeInTime = 2;
  // After 60 frames, one second of the two that the fade takes, the volume must be half of 0.6.
  // The second call shows that the fade starts from silence again, and 120 frames later it has
  // reached the full 0.6.
  const auto expectFadingIn = [&] {
    Frames(60);
    EXPECT_TRUE(source->IsPlaying());
    EXPECT_NEAR(source->volume, 0.3f, 0.02f);
  };
  expectFadingIn();
  PlayerSettings::AUDIO_DISABLE_MUSIC.Choose(true);
  AudioHandler::UpdateAudioSources();
  EXPECT_FALSE(source->IsPlaying());
  PlayerSettings::AUDIO_DISABLE_MUSIC.Choose(false);
  AudioHandler::UpdateAudioSources();
  expectFadingIn();
  Frames(120);
  EXPECT_FLOAT_EQ(source->volume, 0.6f);
}

TEST_F(NightTest, StepsAreHeardWhileAClipCarriesThePlayer) {
  GameFlow::SetGameMode(GameMode::ActionRange);
  const auto rig = Instantiate(Resources::LoadTemplate("Interface/FirstPersonControls"), Zero);
  const auto flights =
      Instantiate(Resources::LoadTemplate("RangePrefabs/CameraAnimations/Default_CameraAnims"));
  // The flight's default clip is moved over to the controls' own Animation, so that it carries the
  // player and not the object it came with.
  const Shared<Clip> clip = flights->Get<Animation>()->State(flights->Get<Animation>()->DefaultName()).clip;
  const auto way = rig->Get<Animation>();
  way->Add(clip);
  way->Play(clip->name);
  Frames(10);
  ASSERT_TRUE(AudioHandler::audioSourcePlayer);
  EXPECT_TRUE(AudioHandler::audioSourcePlayer->IsPlaying());
  // The clip's length in frames and some to spare, on top of the 10 already run, so it has surely
  // ended by then.
  Frames(RoundHalfEven(clip->length * 60) + 10);
  EXPECT_FALSE(way->IsPlaying());
  EXPECT_FALSE(AudioHandler::audioSourcePlayer->IsPlaying());
}

}  // namespace
